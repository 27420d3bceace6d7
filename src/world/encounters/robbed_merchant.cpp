/*
 * Stages a robbery on the road, from two sides that start as ghosts to peace, a fight or a flight.
 * onActivate makes them ghosts and starts a check that waits for the scene, sets up whoever isn't
 * operable yet, and picks up the thread if the place was already played out. The three choices
 * only start a random conversation; changing sides, running away and the ambushes are separate
 * methods that the choices don't call themselves. Merchant is used without a check in several of
 * them, so those need him present.
 */
#include "world/encounters/robbed_merchant.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "story/cinematics/cinematic.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/roadside.h"
#include "world/encounters/summoned.h"

#include <algorithm>

namespace {

constexpr int merchants_team = 6;   // against the player and the bandits: nobody else has this side
constexpr int bandits_worth_thanks = 2;
constexpr float thankful_discount = 0.1f, beaten_health = 6;
constexpr double between_looks = 0.5;   // seconds

void switchSides(const std::vector<Ref<Unit>>& units, int team) {
    for (const Ref<Unit>& unit : units)
        if (unit) GameManager::instance->SwitchThisUnitTeam_Perma(unit, team);
}

}  // namespace

void EncounterScript_MerchantAndBandit::onActivate() {
    // Done before the check is started, because the check may lift it again for those who are
    // left.
    Merchant->isGhost = true;
    for (const Ref<Unit>& bandit : Bandits) bandit->isGhost = true;
    AlreadyTriggeredCheck();
}

// Whom the save brought back, the place has set up itself; a second time would raise its dead.
Routine EncounterScript_MerchantAndBandit::AlreadyTriggeredCheck() {
    co_await until([] { return SceneLoader::instance && SceneLoader::instance->SceneLoadingCompleted; }, seconds(between_looks));
    // A copy, so that the merchant joins this round without becoming one of the Bandits.
    std::vector<Ref<Unit>> everybody = Bandits;
    everybody.push_back(Merchant);
    for (const Ref<Unit>& one : everybody) {
        if (!one || one->ThisUnit_Is_Fully_Operatable) continue;
        GameManager::instance->InitializeThisUnit(one);
        one->AI_MET_PLAYER_ = true;
    }
    // With no box, or with one still on, nothing has happened yet, and everybody stays a ghost.
    if (!TriggerBox || TriggerBox->isOn()) co_return;
    // All this has happened: whoever is left goes on where the player left him, the fight included.
    if (Merchant) Merchant->ChangeSomethingToSay(MerchantGenericTalk);
    // PermaGhost marks those whom Bandit_Ghost took out for good; they are left as they are.
    for (const Ref<Unit>& one : everybody)
        if (one && !one->MyUnitData->PermaGhost) one->DE_Ghostfy();
    if (std::ranges::none_of(Bandits, isInPlay)) letStandUp(Merchant);   // nobody trades on his knees once the robbers are gone
}

void EncounterScript_MerchantAndBandit::Choice1_Help() { answerWith(Choice1_PossibleResults); }
void EncounterScript_MerchantAndBandit::Choice2_Ignore() { answerWith(Choice2_PossibleResults); }
void EncounterScript_MerchantAndBandit::Choice3_Join() { answerWith(Choice3_PossibleResults); }

void EncounterScript_MerchantAndBandit::BanditDead() {
    // Each death from the second on brings the thanks again. That does no harm to the price, since
    // the discount is set to 0.1 and not added up.
    if (++CurrentBanditKillCount >= bandits_worth_thanks) MerchantThank();
}

void EncounterScript_MerchantAndBandit::MerchantThank() {
    Merchant->MyUnitData->DiscountRatio = thankful_discount;
    Merchant->ChangeSomethingToSay(Thank);
    letStandUp(Merchant);
}

void EncounterScript_MerchantAndBandit::TurnBanditEnemy() { switchSides(Bandits, hostile_team); }
// Here the merchant stands alone against both others; in the next method he shares the bandits'
// hostile side.
void EncounterScript_MerchantAndBandit::TurnMerchantEnemy() { switchSides({Merchant}, merchants_team); }
void EncounterScript_MerchantAndBandit::TurnMerchantEnemy_BanditSide() { switchSides({Merchant}, hostile_team); }
void EncounterScript_MerchantAndBandit::LowerMerchantHP() { Merchant->MyUnitData->Current_HP = beaten_health; }

// They get the order to run first, and are then written off and fade on the way. The kill count
// isn't touched here, so a flight by itself earns no thanks.
void EncounterScript_MerchantAndBandit::BanditDisappear() {
    for (const Ref<Unit>& bandit : Bandits) {
        if (!bandit) continue;
        bandit->Goto_Combat_State();
        bandit->isGhost = true;
        bandit->AI_Order_MoveToDestination(BanditRunPoint->position().xy());
        bandit->MyUnitData->Alive = false;
        bandit->Disintegrate_Gradually(false);
    }
    letStandUp(Merchant);
}

void EncounterScript_MerchantAndBandit::Bandit_Ghost() {
    // isGhost alone would be lifted by AlreadyTriggeredCheck; PermaGhost is what holds it off.
    for (const Ref<Unit>& bandit : Bandits)
        if (bandit) bandit->isGhost = bandit->MyUnitData->PermaGhost = true;
}

void EncounterScript_MerchantAndBandit::Bandit_IgnorePlayerTeam() {
    for (const Ref<Unit>& bandit : Bandits)
        if (bandit) bandit->IgnorePlayerf();
}

void EncounterScript_MerchantAndBandit::Merchant_IgnorePlayerTeam() { Merchant->IgnorePlayerf(); }
void EncounterScript_MerchantAndBandit::Ambush() { AmbushCinematic->Activate(); }
void EncounterScript_MerchantAndBandit::Ambush_Zombie() { AmbushCinematic_Zombie->Activate(); }
void EncounterScript_MerchantAndBandit::Ambush_Mercenary() { AmbushCinematic_Mercenary->Activate(); }
