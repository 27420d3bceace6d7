// The third blow: their officer. He can be shot, paid by, or paid.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/retaliation.h"
#include "world/encounters/retaliation_private.h"

namespace {

constexpr float his_price = 25000;

}  // namespace

void Retaliation_Assassination::QuestCheck() {
    if (!prepareBlow("Retaliation-Commander", Package, GameObjects_To_Disable)) return;
    if (!Commander->ThisUnit_Is_Fully_Operatable) GameManager::instance->InitializeThisUnit(Commander);
    Commander->NO_IMMD_DIS = true;
}

// --- his end

void Retaliation_Assassination::Choice1_Fight() { FightConv->StartThisConv(); }

void Retaliation_Assassination::StartFight() {
    Commander->MyUnitData->Perma_NO_LOOT = false;
    Commander->DE_Ghostfy();
    Commander->MyRadar->Detected(thePlayer());
}

void Retaliation_Assassination::CommanderKilled() { soFar().PlayerTactic_Destroyed_Commander = true; }

// --- his bribe

void Retaliation_Assassination::Choice2_TakeBribe() {
    BribeConv->StartThisConv();
    soFar().PlayerTactic_Destroyed_Commander = true;
}

// --- his rent. He has heard what became of the prisoners; only who let the deserters go can talk that away.

void Retaliation_Assassination::Choice3_Recruit() {
    if (!GameManager::instance->MoneyCheck_HasMoney(his_price)) return RecruitConv_Fail_NoMoney->StartThisConv();
    const bool isFeared = soFar().PlayerChoice01_Exectued_GSU_Bois_InVavizIduz && !soFar().PlayerChoice02_YouLet_GSU_Bois_Go_InBoneplain;
    (isFeared ? RecruitConv_Fail : RecruitConv)->StartThisConv();
}

void Retaliation_Assassination::Recruited() {
    Commander->MyUnitData->Perma_NO_LOOT = true;
    soFar().PlayerChoice07_RecruitedGSUOfficer = true;
    soFar().PlayerTactic_Destroyed_Commander = true;
}
