// Pod, once he is out: with the player or against him.
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "story/helpers/common_steps.h"
#include "story/quests/howling_man.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr int devils_team = 999;   // his alone
constexpr Vec3 out_of_the_scene{999, 999, 999};
constexpr double between_looks = 2.5, seconds_before_his_gift = 2.5;

// The other side is there to be fought by the player, not for him.
constexpr float strength_beside_player = 0.025f, strength_of_believers = 0.033f, harm_to_jerom = 0.25f;

void weaken(Unit& unit, float share) {
    unit.MyUnitData->Origin_DMG_Ratio *= share;
    unit.UpdateStat();
}

void showCloak(Vec2 place) { PoolerManager::instance->Summon_FX(PoolerManager::instance->VoidCloak, place); }

}  // namespace

void HowlingManQuestScript::POD_Teleport1() {
    showCloak(POD->MidPoint->position().xy());
    POD->object().setPosition(out_of_the_scene);
}

void HowlingManQuestScript::POD_Teleport2() {
    POD->MoveUnitToThisTransform(RelesePoint);
    showCloak(POD->MidPoint->position().xy());
    POD->CustomReaderPot = nullptr;   // whoever hears him looks at him, and no longer at the door
}

void HowlingManQuestScript::Arm_POD() {
    POD->AddItem(newItem(DevilsRevolver));
    POD->AddItem(ItemDataManager::instance->PistolAmmo_60);
    POD->AI_AutoEquipWeapon(false);
}

// --- against the player

void HowlingManQuestScript::POD_Attack() {
    Arm_POD();
    TurnPodOnAll();
    POD->OnDeathEvent = UE_OnAttack_PODOnDeath;
}

void HowlingManQuestScript::TurnPodOnAll() {
    POD->DE_Ghostfy();
    GameManager::instance->SwitchThisUnitTeam_Perma(POD, devils_team);
    POD->AttackPlayer();
}

// He is awake and everybody's enemy before they are set on him.
void HowlingManQuestScript::StartDevilFight() {
    Jerom->MyUnitData->Origin_DMGTaken_Ratio = harm_to_jerom;
    TurnPodOnAll();
    for (const Ref<Unit>& fanatic : Fnatics) {
        if (!isInPlay(fanatic)) continue;
        fanatic->DE_Ghostfy();
        weaken(*fanatic, strength_of_believers);
        fanatic->AttackThisUnit(POD);
    }
    POD->OnDeathEvent = UE_OnAttack_PODOnDeath_TOGETHER;
}

void HowlingManQuestScript::FightTogether_DevilDead() {
    if (isInPlay(Jerom)) talkWhenQuiet(*this, SpecialThanks);
    else WaitAndCompleteQuest();
}

void HowlingManQuestScript::Give_SpecialReward() {
    giveOne(SOT);
    WaitAndCompleteQuest();
}

// --- beside him

void HowlingManQuestScript::Attack_Betray() {
    TurnFanaticsOnPlayer();
    Arm_POD();
    POD->DE_Ghostfy();
    POD->Master_To_Defend = thePlayer();
    weaken(*POD, strength_beside_player);
    CheckLoop();
}

Routine HowlingManQuestScript::CheckLoop() {
    co_await until([this] { return GameManager::instance->ALL_Dead_Check(Fnatics); }, seconds(between_looks));
    PODGoodBye();
}

void HowlingManQuestScript::PODGoodBye() {
    if (isInPlay(POD)) talkWhenQuiet(*this, POD_GoodBye);
}

void HowlingManQuestScript::POD_Gift() { WaitAndPODReward(); }

Routine HowlingManQuestScript::WaitAndPODReward() {
    co_await seconds(seconds_before_his_gift);
    giveOne(ChaosWeapon_Data);
    WaitAndCompleteQuest();
}

void HowlingManQuestScript::POD_Disappear() {
    showCloak(POD->MidPoint->position().xy());
    POD->MyUnitData->Alive = false;
    POD->Disintegrate_Gradually(false);
}

// The fights keep the game from saving. Each road ends here, also for whoever had completed the quest before he changed his mind.
void HowlingManQuestScript::WaitAndCompleteQuest() {
    GameManager::instance->EnableSave();
    QuestManager::instance->CompleteThisQuest_Wait("Rose1_2");
}
