// Raiders' cages. Whoever sits inside is only a figure: who comes out is his living copy.
#include "world/triggers/cages.h"

#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/animation/animator.h"
#include "engine/core/lists.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "items/item_enums.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/summoned.h"
#include "world/triggers/interactable.h"

namespace {

constexpr float way_out = 3, wall_looks = 1.5f;   // units
constexpr double between_looks = 0.5;             // seconds

// The save sets up those whom it knows.
void setUpOnce(const std::vector<Ref<Unit>>& units) {
    const std::vector<Ref<Unit>>& saved = SceneLoader::instance->Unit_To_Save_Scene;
    for (const Ref<Unit>& unit : units)
        if (unit && !unit->ThisUnit_Is_Fully_Operatable && !contains(saved, unit)) GameManager::instance->InitializeThisUnit(unit);
}

// Done to the figure before SummonUnit takes him as its model, so that the copy doesn't start out
// as an unarmed decoration.
void becomeLiving(Unit& captive) {
    captive.object().setParent(nullptr);
    captive.MyUnitData->Already_Radomized = true;   // looks and gear stay
    captive.MyUnitData->Special_IdleAnimCommand.clear();   // he has sat long enough
    captive.isDecoUnit = captive.DecoUnit_NoWeaponEquip = captive.isDummy = false;
    captive.MyGRT = GearRequestType::None;
}

// To the right; where a wall ends the way he stays, or runs past it.
float wayOutFor(const Unit& unit) {
    // From x = 10 he aims for 13, and walls are sought within 1.5 of that point. With none he goes
    // to 13; if the first one found stands at 14 he stays at 10, and if it stands at 12 he runs on
    // to 16.
    const float x = unit.position().x, target = x + way_out;
    const std::vector<Ref<Object>> walls = GameManager::instance->GetWalls({target, unit.position().y}, wall_looks);
    if (walls.empty()) return target;
    return walls.front()->position().x > target ? x : target + way_out;
}

void switchOnOneOf(const std::vector<Ref<Object>>& groups) {
    if (const Ref<Object> group = Random::pick(groups)) group->setOn(true);
}

}  // namespace

void Cage_Simple::onActivate() { InitializeCage(); }

Routine Cage_Simple::InitializeCage() {
    // Looks every half second until the scene is loaded, because setUpOnce needs the loader's list
    // of saved units to know whom to leave alone.
    co_await until([] { return SceneLoader::instance && SceneLoader::instance->SceneLoadingCompleted; }, seconds(between_looks));
    // The first captive speaks for the whole cage. If he is missing or switched off, it counts as
    // empty and its guards aren't set up from here either.
    const bool isFull = !Units_To_Release.empty() && Units_To_Release.front() && Units_To_Release.front()->object().isActive();
    if (!isFull) co_return;
    setUpOnce(Units_To_Release);
    for (const Ref<Unit>& captive : Units_To_Release)
        if (captive) captive->Set_SortOrder(behind_bars);
    setUpOnce(Guards_To_Initialize);
}

// Each captive is readied, copied to the release point and then removed as a figure. The copies
// are gathered in CreatedUnits, which the thanks and the running away read later.
void Cage_Simple::Release() {
    GameManager& game = *GameManager::instance;
    const Ref<Unit> player = thePlayer();
    // Those of an earlier release are forgotten here, so later steps concern the latest group
    // alone.
    CreatedUnits.clear();
    if (MyTrigger) MyTrigger->object().setParent(nullptr);
    // Walks over a copy of the list, so that a change made to it by the calls below can't upset
    // the loop.
    for (const Ref<Unit>& captive : std::vector(Units_To_Release)) {
        if (!captive) continue;
        becomeLiving(*captive);
        const Ref<Unit> freed = game.SummonUnit(captive, Release_Point->position().xy(), OnRelease_Follow_Player ? player : nullptr);
        if (!freed) continue;   // the place is full: he stays where he is
        // Asked before the copy is added, or it would never be true. It means the first who really
        // came out: if the first captive finds no room, the second one gives the thanks and takes
        // the new id.
        const bool isFirst = CreatedUnits.empty();
        CreatedUnits.push_back(freed);
        if (OnRelease_Follow_Player) {
            freed->MakeThisUnitFollowPlayer(false);
            if (!freed->MyUnitData->Carbon_Copy_Unit_ID.empty()) freed->MakeThisUnitHyperSave();   // he waits here when the player leaves without him
            freed->MyUnitData->isFreedPrisoner = true;
            player->PrisonersToRelease.push_back(freed);
        }
        freed->MyRB->simulated = true;
        if (!isHostile) game.SwitchThisUnitTeam_Perma(freed, player_team);
        // Only once the copy exists. Were the figure removed earlier, a full place would lose the
        // captive altogether.
        captive->MakeItDead();
        if (isFirst && !isHostile && ThankYou) WaitAndSayThanks();
        if (captive->Basic_Talk) freed->Conv_Available_Check();
        freed->IdleChat.clear();
        if (OnRelease_Runaway) freed->isGhost = true;
        // Given to one unit only, so that a cage of several doesn't let out many with the same id.
        if (isFirst && !ReleasedOne_New_ID.empty()) freed->MyUnitData->Unique_ID = ReleasedOne_New_ID;
    }
    if (OnRelease_Runaway && !CreatedUnits.empty()) WaitAndSendAway();
    OnRelase_UE.invoke();
}

Routine Cage_Simple::WaitAndSayThanks() {
    co_await seconds(1);
    // Checked anew after the second has passed: he may be gone by then, or another release may
    // have emptied the list.
    if (!CreatedUnits.empty() && isInPlay(CreatedUnits.front())) CreatedUnits.front()->Say_This(ThankYou);
}

// Sends away those already freed, whatever OnRelease_Runaway says, so it has an effect only after
// Release. The thanks come at once here, without the second's delay.
void Cage_Simple::Runaway() {
    if (CreatedUnits.empty()) return;
    if (CreatedUnits.front() && ThankYou) CreatedUnits.front()->Say_This(ThankYou);
    WaitAndSendAway();
}

Routine Cage_Simple::WaitAndSendAway() {
    co_await until([this] { return areReady(CreatedUnits); }, seconds(between_looks));
    for (const Ref<Unit>& unit : std::vector(CreatedUnits)) {
        if (!isInPlay(unit)) continue;
        // To the left he always goes the plain 3 units, from 10 to 7, with no look for walls; only
        // the way to the right is checked.
        const float target = Directed_Run_Left ? unit->position().x - way_out : wayOutFor(*unit);
        unit->AI_Order_MoveToDestination({target, unit->position().y});
        unit->Disintegrate_Gradually(true);
    }
}

void Cage_Simple::Spawn_Reinforcement() { switchOnOneOf(ReinforcementList); }
void Cage_Simple::Spawn_Reinforcement2() { switchOnOneOf(ReinforcementList2); }

// The first of two steps: 1 is set on opening, and AE_OpeningDone moves the animator on to 2.
void Cell::Open() { MyAnimator->setInteger("AnimInt", 1); }
void Cell::AE_OpeningDone() { MyAnimator->setInteger("AnimInt", 2); }
