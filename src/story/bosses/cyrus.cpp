// The evening on which somebody opens a window: the patients wake, the club takes offence, and its host is served by his cook.
#include "story/bosses/cyrus.h"

#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "story/cinematics/cinematic.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/unit.h"
#include "unit/stats/gains.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr float beside_the_vent = 0.33f, beside_the_first = 0.25f;   // units
constexpr int walkers = 2;
constexpr float cooks_damage = 0.1f, cooks_blow = 0.02f, patients_blow = 0.01f;   // they hold him up, and leave him to the player

// Each entry pairs a field of the record with its amount, and grow applies the whole list to one
// unit.
constexpr Gain of_jackson[] = {{&UnitData::Origin_HP_Ratio, 3.5f}, {&UnitData::Origin_DMG_Ratio, 1}, {&UnitData::Origin_MovmentSpeed_Ratio, 0.5f},
                                 {&UnitData::Origin_Bonus_AttackSpeed, 0.5f}, {&UnitData::Origin_ReloadRatio, 1}};
constexpr Gain of_patients[] = {{&UnitData::Origin_HP_Ratio, 2}};
constexpr Gain of_cyrus[] = {{&UnitData::Origin_HP_Ratio, 3.5f}, {&UnitData::Origin_LHPGen_Ratio, 0.01f}, {&UnitData::Origin_33DMGReduction_Ratio, 0.25f},
                               {&UnitData::Origin_ReloadRatio, 1}, {&UnitData::Origin_PhysicalDefence, 0.5f}, {&UnitData::Origin_ElementalDefence, 0.5f}};

// The order matters: the stats are reckoned from the new ratios first, and the health is filled
// afterwards, so that it reaches the raised maximum.
void grow(Unit& unit, std::span<const Gain> growth) {
    add(growth, *unit.MyUnitData);
    unit.UpdateStat();
    unit.RestoreFullHP();
}

void breatheOut(Ref<FX> gas, Ref<Object> vent) {
    // Three clouds for each vent: one in the middle and one 0.33 to either side.
    for (const float aside : {0.f, beside_the_vent, -beside_the_vent}) PoolerManager::instance->Summon_FX(gas, vent->position().xy() + Vec2{aside, 0});
}

// Cyrus is handed to the summons as the third argument, where the walkers of StartRevolutionFight
// get the player.
void ringFor(const TarsusScript& town, Vec2 place) {
    GameManager::instance->SummonUnit(town.SpecialForce, place, town.Cyrus);
    PoolerManager::instance->Summon_FX(town.TeleFX, place);
}

}  // namespace

void TarsusScript::RevolutionBegin() {
    beginDecisiveFight();
    AirbentInstallTrigger->setOn(false);   // a second time nobody would be there whose fall ends it
    // The way out stays shut through the whole evening, until CyrusIsDead opens it again.
    ElevPortal->setOn(false);
    AntiDotCine->Activate();
}

void TarsusScript::SummonAntiDotGas1() { breatheOut(AntiDotFX, Pot1); }
void TarsusScript::SummonAntiDotGas2() { breatheOut(AntiDotFX, Pot2); }
void TarsusScript::SummonAntiDotGas3() { breatheOut(AntiDotFX, Pot3); }

void TarsusScript::StartRevolutionFight() {
    JackSon->isEseential = false;
    grow(*JackSon, of_jackson);
    // The walkers join Zombies before the loop below, so they grow with the other patients and are
    // handled with them in StartCyrusBossFight. One that can't be summoned is left out, which
    // keeps null out of the list.
    for (int i = 0; i < walkers; ++i)
        if (const Ref<Unit> walker = GameManager::instance->SummonUnit(Walker, Pot1->position().xy(), thePlayer())) Zombies.push_back(walker);
    for (const Ref<Unit>& patient : Zombies) grow(*patient, of_patients);
    for (const Ref<Unit>& member : TarsusClubMembers) GameManager::instance->SwitchThisUnitTeam_Perma(member, hostile_team);
    QuestManager::instance->CompleteThisQuest("Revolution");
    BetrayalConvTrigger->setOn(true);
}

// Both wake before they are set on each other: nobody can be told to fight a ghost.
void TarsusScript::StartCyrusBossFight() {
    FatOne->DE_Ghostfy();
    Cyrus->DE_Ghostfy();

    FatOne->AttackThisUnit(Cyrus);
    // Assigned, not added as in grow: whatever ratio the cook had before is replaced, and so is
    // his melee multiplier on the next line.
    FatOne->MyUnitData->Origin_DMG_Ratio = cooks_damage;
    FatOne->MyUnitData->Origin_Melee_Damage_Multiplier = cooks_blow;
    FatOne->UpdateStat();

    Cyrus->AttackThisUnit(FatOne);
    // Adds to what Cyrus already has and fills his health, so he enters the fight at full
    // strength.
    grow(*Cyrus, of_cyrus);

    for (const Ref<Unit>& patient : Zombies) {
        // Patients may have fallen in the fight before, and those are passed over.
        if (!isInPlay(patient)) continue;
        patient->MyUnitData->Origin_Melee_Damage_Multiplier = patients_blow;
        patient->UpdateStat();
        patient->Coward = true;
    }
}

void TarsusScript::SummonReinforcement_1() { ringFor(*this, Re_Pot1->position().xy()); }
void TarsusScript::SummonReinforcement_2() { ringFor(*this, Re_Pot2->position().xy()); }
void TarsusScript::SummonReinforcement_3() {
    ringFor(*this, Re_Pot3->position().xy());
    // The third call brings two, the second of them 0.25 to the side so that they don't stand in
    // one spot.
    ringFor(*this, Re_Pot3->position().xy() + Vec2{beside_the_first, 0});
}

// UE_Ondeath goes along with the last rising, and the talk waits for a quiet moment.
void TarsusScript::Call_Reinforcement() {
    riseForTheLastTime(*Cyrus, 1, UE_Ondeath);
    talkWhenQuiet(*this, ReinforcementConv);
}

// Closes what RevolutionBegin opened: the decisive fight ends and the portal is back. The second
// quest is completed here, the first already was when the fight with the club began.
void TarsusScript::CyrusIsDead() {
    QuestManager::instance->CompleteThisQuest("Revolution2");
    endDecisiveFight();
    ElevPortal->setOn(true);
}
