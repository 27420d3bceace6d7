// Whether a unit dies, and everything that its death sets off.
#include "buffs/buff_manager.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/translator.h"
#include "engine/core/not_built.h"
#include "items/item.h"
#include "items/item_data.h"
#include "ui/floating_text.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

// The player can't die in the middle of a talk or a film.
bool isSpared(const Unit& unit) {
    return unit.isPlayer && (GameManager::instance->PlayerIsTalking || (SceneLoader::instance && SceneLoader::instance->Cinematic_Is_Playing));
}

// Zealots' armour saves its wearer once in a fight, for a few seconds.
void resistDeath(Unit& unit) {
    const Ref<ItemData> outfit = unit.Outfit ? unit.Outfit->MyItemData : nullptr;
    if (!outfit || !outfit->isCOLZealotArmor || unit.COLZealotPassive_Already_Triggered) return;
    unit.COLZealotPassive_Already_Triggered = true;
    unit.Start_COLZealotPassiveTimer();
    if (BuffManager::instance->ZealotBuff) unit.AddBuff(BuffManager::instance->ZealotBuff, &unit);
    if (FloatingTextManager::instance) FloatingTextManager::instance->DisplayThisText(Translator::instance->ResistDeath, unit.MidPoint->position());
}

// False when the victim is being raised: then nobody dies.
bool rewardKiller(Unit& victim, Unit& killer, DamageSort sort, Melee_Special_Type blow) {
    notBuilt("rewardKiller");
    return !victim.Necroing;
}

void giveExperience(Unit& victim, Ref<Unit> killer) { notBuilt("giveExperience"); }
void showDeath(Unit& victim, Ref<Unit> killer, DamageSort sort) { notBuilt("showDeath"); }
void leaveThings(Unit& victim) { notBuilt("leaveThings"); }
void comeBack(Unit& victim) { notBuilt("comeBack"); }

}  // namespace

void Unit::DeathCheck(Ref<Unit> FromUnit, Vec2 FromPosition, DamageSort DS, Melee_Special_Type MST) {
    float& health = MyUnitData->Current_HP;
    if (!MyUnitData->Alive || health > 0) return;
    const bool spared = isSpared(*this);
    if (!spared) resistDeath(*this);
    if (spared || COLZealotPassive_Triggered) {
        health = 1;
        return;
    }
    if (FromUnit && !rewardKiller(*this, *FromUnit, DS, MST)) return;

    RemoveAllBuffs();
    ResetRot();
    MyUnitData->Alive = false;
    if (!NoDeathAnim) {
        BirthAnimationDone = true;
        ChangeState(UnitState::Death, true);
    }
    showDeath(*this, FromUnit, DS);
    Conv_Available_Check();
    ShutDown_Reload();
    ShutDownMiniGunSound();
    leaveThings(*this);
    AllyHPBarCheck();
    giveExperience(*this, FromUnit);
    GameManager::instance->This_Unit_Is_Dead(this);
    comeBack(*this);
}
