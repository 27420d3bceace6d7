/*
 * Plays out the meeting with Jeina and her guard. Convince, Bribe and Attack each only start a
 * talk; the fights are separate entry points, one with both as enemies and one in which she flees
 * and the quest is completed. Her death is written to the saved story, where
 * JosephScripter::Install looks for it.
 */
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "story/helpers/common_steps.h"
#include "story/quests/sister.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"

namespace {
constexpr float debt = 50000;                           // water
constexpr int her_team = mountain_team;                  // nobody of the mountain is near
constexpr float hardened = 0.33f, recovers = 0.02f;     // what her anger adds
}

void SisterScript::Install() {
    // The objects are set both ways, so a finished or failed quest also switches them off again.
    for (const Ref<Object>& thing : GOs_To_Activate) thing->setOn(isQuestUnderWay("Sis") && !isQuestFailed("Sis"));
}

// --- the player's word, his purse, his weapon

void SisterScript::Convince() {
    // Having no companion and having the wrong one both end in Convince_Fail.
    const Ref<Unit> companion = thePlayer()->Current_Companion;
    (companion && companion == GameManager::instance->Isabella ? Convince_Success : Convince_Fail)->StartThisConv();
}

void SisterScript::Bribe() { (GameManager::instance->MoneyCheck_HasMoney(debt) ? YesMoneyConv : NoMoneyConv)->StartThisConv(); }
void SisterScript::Attack() { AttackConv->StartThisConv(); }

// --- the two fights

void SisterScript::StartFight_JeinaIsEnemy() {
    Guard->DE_Ghostfy();
    Jeina->DE_Ghostfy();
    // the guard is on her side: else the two would fight each other
    for (const Ref<Unit>& one : {Guard, Jeina}) GameManager::instance->SwitchThisUnitTeam_Perma(one, her_team);
    attackPlayer(Guard);
    attackPlayer(Jeina);
    // Added to what she already has, so a second call would add another 0.33 and 0.02. UpdateStat
    // comes after both changes so that it works from the new ratios.
    Jeina->MyUnitData->Origin_33DMGReduction_Ratio += hardened;
    Jeina->MyUnitData->Origin_LHPGen_Ratio += recovers;
    Jeina->UpdateStat();
    Guard->OnDeathEvent = UE_OnGuardDeath;
    Jeina->OnDeathEvent = UE_OnJeinaDeath;
}

void SisterScript::StartFight_JeinaRun() {
    attackPlayer(Guard);
    // The quest is completed at once, without waiting for the guard to fall or for her to reach
    // RunPoint.
    CompleteQuest();
    JeinaRunaway();
    Jeina->Disintegrate_Gradually(true);
}

void SisterScript::CompleteQuest() { QuestManager::instance->CompleteThisQuest("Sis"); }

void SisterScript::OnGuardDeath() {
    // The talk is hers, so it is left out if she died before him.
    if (isAlive(Jeina)) You_Killed_Him->StartThisConv();
}

void SisterScript::JeinaRunaway() { Jeina->AI_Order_MoveToDestination(RunPoint->position().xy()); }

void SisterScript::OnJeinaDead() {
    soFar().Jeina_Is_Dead = true;
    QuestManager::instance->FailThisQuest("Sis");
    logInfo("제이나가 죽음!!");
}
