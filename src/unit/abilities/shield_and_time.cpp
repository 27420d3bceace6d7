// What protects a unit: a shield, clean blood, and all the time in the world.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr double lock_out_seconds = 0.2;
constexpr float friends_radius = 0.35f;

}  // namespace

void Unit::Shield_Ability(bool ApplyCooldown) {
    // Can_Shield_AV means that a charge is left; the lock-out keeps two uses in quick succession
    // from spending two.
    if (AbilityBlocked || !MyUnitData->Alive || !Can_Shield_AV || Shield_Internal_Cooldown) return;
    Shield_Internal_Cooldownf();
    const Ref<Buff> shield = BuffManager::instance->Shield_Basic;
    AddBuff(shield, this);
    // Shield_AV_Check and the display read this number, so the charge goes first.
    if (ApplyCooldown) MyUnitData->Current_ShieldStack -= 1;
    Shield_AV_Check();
    if (isPlayer && UIManager::instance) UIManager::instance->UpdatePlayerShieldStack();
    OnAbilityUse(MyUnitData->Origin_ShieldCooldown);
    if (Shield_Lv2_Enabled) Cleanse();
    if (!Shield_Lv4_Enabled || Shield_Lv4_BonusTriggered) return;
    Shield_Lv4_BonusTriggered = true;   // once in a fight
    for (Ref<Unit> one : friendsAround(*this, friends_radius)) one->AddBuff(shield, this);
}

Routine Unit::Shield_Internal_Cooldownf() { return Hold(&Shield_Internal_Cooldown, seconds(lock_out_seconds)); }

// Whatever strangers have done to it, good or bad, and whatever is marked as dirt.
void Unit::Cleanse() {
    // A buff without a giver, from Fake_Enemy or from the unit's own team is no stranger's and
    // stays, unless it is marked Must_Be_Cleansed.
    const auto isFromStranger = [this](const Buff_Use& buff) {
        return buff.FromUnit && buff.FromUnit != GameManager::instance->Fake_Enemy && buff.FromUnit->MyUnitData->Team != MyUnitData->Team;
    };
    // Gathered first, because ending buffs changes the list that is being walked. The shared
    // pointers keep them alive meanwhile.
    std::vector<Shared<Buff_Use>> dirt;
    for (const Shared<Buff_Use>& buff : Buffs)
        if (buff->BuffData->Must_Be_Cleansed || isFromStranger(*buff)) dirt.push_back(buff);
    endBuffs(*this, dirt);
}

void Unit::TimeDilation(bool ApplyCooldown) {
    GameManager& game = *GameManager::instance;
    const Ref<SceneLoader> scene = SceneLoader::instance;
    if (AbilityBlocked || !Grounded || (scene && scene->CanNotUse_TD_Here) || !Can_TimeDilation_AV) return;
    // The first two belong to the game and not to the unit: while one unit has slowed time, no
    // other can begin.
    if (game.TimeDelayed || game.TimeDilationRunning || TimeDilation_Internal_Cooldown) return;
    TimeDilation_Internal_Cooldownf();
    game.BeginTimeDilation();
    if (ApplyCooldown) {
        // letTimePass lets this timer rest while time is slowed, so the full wait still lies ahead
        // when time runs normally again.
        MyUnitData->CurrentTimeDilationCooldownTimer = Current_TimeDilationCooldown;
        TimeDilation_AV_Check();
        if (const Ref<UIManager> screen = UIManager::instance; screen && isPlayer) screen->UpdateAbilityCooldownDisplay();   // its next look comes late now
    }
    OnAbilityUse(MyUnitData->Origin_TimeDilationCooldown);
}

Routine Unit::TimeDilation_Internal_Cooldownf() { return Hold(&TimeDilation_Internal_Cooldown, seconds(lock_out_seconds)); }
