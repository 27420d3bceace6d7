// Who fights in the betting ring, and who watches.
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "items/item_enums.h"
#include "story/arenas/betting_ring.h"
#include "story/arenas/contestants.h"
#include "story/arenas/crowd.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/standing_room.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

// Added to the ratios in a fighter's record, not multiplied with them.
constexpr float toughness = 0.33f, strength = 0.66f, strength_without_kit = 0.33f;   // what the ring adds
constexpr float levels_of_partner = 1.5f, levels_of_rival = 3;                       // for each win of the companion
constexpr float gets_up_with = 0.1f;                                                  // of his health

int levelOf(float levelsForEachWin) {
    return thePlayer()->MyUnitData->Level + static_cast<int>(levelsForEachWin * static_cast<float>(companion()->MyUnitData->CurrentPitLevel));
}

// May return null. The callers pass that on to Enter, which copes with it.
Ref<Unit> summon(Ref<Unit> kind, Ref<Object> point) {
    const Ref<Unit> fighter = GameManager::instance->SummonUnit(kind, point->position().xy(), nullptr);
    if (fighter) fighter->isGhost = true;
    return fighter;
}

// Works on the record itself, and a second call would add everything again. For the companion
// TakeCompanionHome has to undo it; the summoned fighters die with theirs in RemoveALL.
void strengthenForTheRing(Unit& fighter) {
    fighter.Gladiating = fighter.NO_LOOT = true;
    UnitData& record = *fighter.MyUnitData;
    record.Origin_33DMGReduction_Ratio += toughness;
    record.Origin_33DMG_Ratio += strength;
    if (fighter.MyGRT == GearRequestType::None) record.Origin_DMG_Ratio += strength_without_kit;
}

}  // namespace

// With a null fighter the crowd still cheers, but the team gets no new member.
void PitScript2::Enter(std::vector<Ref<Unit>>& team, Ref<Unit> fighter, const char* direction) {
    CrowdGoCrazy();
    if (fighter) {
        fighter->LookAt(direction);
        strengthenForTheRing(*fighter);
        team.push_back(fighter);
    }
    SoundManager::instance->PlayCheerSound();
}

void PitScript2::Spawn1() {
    // Empties the team, so this has to run before Spawn1_, which just adds to it.
    Team1.clear();
    if (!CompanionWoot) return Enter(Team1, summon(SpawnType1, SpawnPoint1), "RIGHT");
    const UnitData& record = *companion()->MyUnitData;
    // Has to be noted before Enter strengthens him. The order of the three is the one in which
    // TakeCompanionHome reads them back.
    CompanionsOwn = {record.Origin_33DMGReduction_Ratio, record.Origin_33DMG_Ratio, record.Origin_DMG_Ratio};
    CompanionsOwnLoot = companion()->NO_LOOT;
    CompanionsMaster = std::exchange(companion()->Master_To_Defend, nullptr);   // he would run to him
    companion()->Stop_AI();
    companion()->AE_ForceIdle();
    companion()->MoveUnitToThisTransform(SpawnPoint1);
    Enter(Team1, companion(), "RIGHT");
}

void PitScript2::Spawn1_() {
    const Ref<Unit> fighter = summon(Random::pick(SpawnType2_Rand), SpawnPoint1_);
    // Without the companion in the ring the fighter keeps the level he was summoned with.
    if (fighter && CompanionWoot) fighter->MyUnitData->Level = levelOf(levels_of_partner);
    Enter(Team1, fighter, "RIGHT");
}

void PitScript2::Spawn2() {
    // As with the first team, Spawn2 starts the list afresh and Spawn2_ adds to it.
    Team2.clear();
    const Ref<Unit> fighter = summon(SpawnType1, SpawnPoint2);
    if (fighter && CompanionWoot) fighter->MyUnitData->Level = levelOf(levels_of_rival);
    Enter(Team2, fighter, "LEFT");
}

void PitScript2::Spawn2_() {
    const Ref<Unit> fighter = summon(Random::pick(SpawnType2_Rand), SpawnPoint2_);
    if (fighter && CompanionWoot) fighter->MyUnitData->Level = levelOf(levels_of_rival);
    Enter(Team2, fighter, "LEFT");
}

// Puts both teams on the same side, which leaves nobody in the ring to fight. The loops run over
// copies of the lists.
void PitScript2::ALL_Ally() {
    constexpr int nobodys_enemy = 4;
    for (const std::vector<Ref<Unit>>* team : {&Team1, &Team2})
        for (Ref<Unit> fighter : std::vector(*team))
            if (fighter) GameManager::instance->SwitchThisUnitTeam_Perma(fighter, nobodys_enemy);
}

// The companion leaves the ring as he came; only his wins stay with him.
void PitScript2::TakeCompanionHome(Unit& fighter) {
    UnitData& record = *fighter.MyUnitData;
    record.Origin_33DMGReduction_Ratio = CompanionsOwn[0];
    record.Origin_33DMG_Ratio = CompanionsOwn[1];
    record.Origin_DMG_Ratio = CompanionsOwn[2];
    fighter.NO_LOOT = CompanionsOwnLoot;
    fighter.Master_To_Defend = CompanionsMaster;
    leaveTheRing(fighter);
    GameManager::instance->SwitchThisUnitTeam_Perma(&fighter, player_team);
    // Has to follow the return of the three ratios, or his stats would still be reckoned with what
    // the ring added.
    fighter.UpdateStat();
    standBeside(fighter, *thePlayer());
    if (!record.Alive) fighter.ReviveThisUnit(gets_up_with);
}

void PitScript2::RemoveALL() {
    // The members are emptied before anybody is touched, so whatever a death sets off finds no
    // teams, and a second call has no fighters left to remove.
    for (const std::vector<Ref<Unit>>& team : {std::exchange(Team1, {}), std::exchange(Team2, {})})
        for (Ref<Unit> fighter : team) {
            if (!fighter) continue;
            if (fighter->isCompanion) TakeCompanionHome(*fighter);
            else fighter->MakeItDead();
        }
    thePlayer()->DE_Ghostfy();
    if (companion()) companion()->DE_Ghostfy();
}

void PitScript2::CrowdGoCrazy() {
    // About half the spectators are picked. Those who change their mind do nothing more; the rest
    // dance or cheer with even chances.
    for (Ref<Unit> spectator : Crowds)
        if (spectator && flipCoin() && !changesItsMind(*spectator)) letThem({spectator}, flipCoin() ? "Dance" : "Cheer");
}

void PitScript2::CrowdSettleDown() { letThem(Crowds, ""); }
