// Things placed, flung and blown up for scripts, traps and deaths.
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooled_things.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/physics/named_layers.h"
#include "items/item_database.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/spawning.h"

namespace {

constexpr Color charred{0.2f, 0.2f, 0.2f};
constexpr float second_trap = 0.075f;                       // beside the first one
constexpr float blast_across = 70, blast_up = 170;
// See ReportDMG for how these two are used.
constexpr float damage_record_rises = 0.15f, damage_record_falls = 0.33f;   // of the difference, with each report
constexpr float even = 50;                                  // percent
constexpr float test_experience = 30;

constexpr float stalkers_start = 2, free_around = 1, walls_end_the_way = 3;   // from the player; around that spot
constexpr float stalkers_elite_chance = 25;                 // percent
// Whole division again: nothing is added below level 20, and level 39 gives 1.
constexpr int levels_per_stalker = 20;

struct Fling {
    Vec2 size;                                              // of its box
    int across, lowest, highest;                            // forces; across to either side
    float spin;
};
constexpr Fling debris{{0.1f, 0.025f}, 75, 150, 250, 10}, gore{{0.025f, 0.025f}, 45, 95, 155, 20};

// It leaves its parent, and the physics takes over.
void fling(Object& thing, const Fling& how) {
    // Only what is lacking is added, so a thing that already has a collider keeps its own size and
    // the box given in Fling goes unused.
    if (!thing.get<Body>()) thing.add<Body>();
    if (!thing.get<Collider>()) thing.add<Collider>().size = how.size;
    Body& body = *thing.get<Body>();
    thing.setParent(nullptr);
    thing.setLayer(Layer::Debris);
    body.simulated = true;
    // The sideways force may go either way, up to 75 for debris and 45 for gore, while the upward
    // one always has the given minimum.
    body.addForce({static_cast<float>(Random::below(-how.across, how.across)), static_cast<float>(Random::below(how.lowest, how.highest))});
    body.addTorque(how.spin);
}

// A hazard that isn't set is passed over without a word, so the summoning methods below need no
// check of their own.
void place(Ref<Object> hazard, Vec2 point) {
    if (hazard) copy(hazard, Vec3{point});
}

// Beside the player, where nobody stands whom they would fight, and from no side on which a wall is near.
std::vector<Vec2> waysToThePlayer(int team) {
    // Tries the spots two units to the right and left of the player and returns those that pass,
    // so the list holds two, one or none.
    GameManager& game = *GameManager::instance;
    const Vec2 player = thePlayer()->position().xy();
    const std::vector<Ref<Object>> walls = game.GetWalls(player, walls_end_the_way);
    std::vector<Vec2> ways;
    for (const float side : {stalkers_start, -stalkers_start}) {
        const Vec2 spot = player + Vec2{side, 0};
        // A wall within three units closes only its own side: with the player at 10, one at 12
        // closes the right and one at 8 the left. A wall at exactly his x counts for the left.
        const bool isWalledOff = std::ranges::any_of(walls, [&](const Ref<Object>& wall) { return (wall->position().x > player.x) == (side > 0); });
        if (!isWalledOff && game.GetEnemyUnitsInThisArea(spot, free_around, team).empty() && game.GetWalls(spot, free_around).empty()) ways.push_back(spot);
    }
    return ways;
}

}  // namespace

// A copy of the group comes; the original stays what it is. None when there is no way to the player.
Ref<RandomEncounterScript> GameManager::StalkPlayer(Ref<RandomEncounterScript> RES_To_Use) {
    // The order matters: front() may be called only on a list that isn't empty, so each list is
    // checked before its first entry is used.
    if (!RES_To_Use || SceneLoader::instance->StalkDisabled || RES_To_Use->Spawns.empty() || RES_To_Use->Spawns.front().UnitTypes.empty()) return nullptr;
    // The first unit type of the first spawn stands for the whole group when it comes to who
    // counts as an enemy.
    const std::vector<Vec2> ways = waysToThePlayer(RES_To_Use->Spawns.front().UnitTypes.front()->MyUnitData->Team);
    if (ways.empty()) return nullptr;
    return sendGroup(RES_To_Use, Random::pick(ways), stalkers_elite_chance, PlayerUnit->MyUnitData->Level / levels_per_stalker);
}

void GameManager::SummonDynamite(Vec2 Pos) { place(Dynamite, Pos); }
void GameManager::SummonMine(Vec2 Pos) { place(Mine, Pos); }
void GameManager::SummonPoisonGas(Vec2 Pos) { place(PoisonGas, Pos); }
void GameManager::SummonPoisonGas_Mutagen(Vec2 Pos) { place(PoisonGas_Mutagen, Pos); }

void GameManager::SummonMine_Trapper(Vec2 Pos) {
    // Half of the time a single mine, otherwise two bear traps, the second a little to the left of
    // the first.
    if (!succeeds(even)) return place(Trapper_Mine, Pos);
    place(Trapper_BearTrap, Pos);
    place(Trapper_BearTrap, Pos - Vec2{second_trap, 0});
}

void GameManager::SummonTentacle(float x, float y) { SummonUnit(Tentalcle, {x, y}, nullptr); }

Ref<Unit> GameManager::SummonVirusTentacle(Vec2 Pot, Ref<Unit> Master) {
    const Ref<Unit> tentacle = SummonUnit(VirusTentacle, Pot, Master);
    showAt(Pot, &NamedEffects::DustBurst);
    return tentacle;
}

// The direction follows where FromUnit looks, not where the target stands: a force of 50 becomes
// -50 when he looks left.
void GameManager::PushThisUnit(Ref<Unit> Target, Ref<Unit> FromUnit, float Force) { Target->Dragged(FromUnit->LookingRight ? Force : -Force); }

void GameManager::LaunchThisUnit(Ref<Unit> Target, Ref<Unit> FromUnit, float XForce, float YForce) {
    Target->Launched_Into_Sky(FromUnit->LookingRight ? "RIGHT" : "LEFT", XForce, YForce);
}

void GameManager::LaunchThisObject(Ref<Object> Target, bool Option_Make_It_Black) {
    // Done while the thing still hangs on its parent; fling then takes it off.
    if (Option_Make_It_Black) MakeThisObjectDark(Target);
    fling(*Target, debris);
}

void GameManager::LaunchThisObject_Gore(Ref<Object> Target) {
    Target->setName("WEET");
    fling(*Target, gore);
}

void GameManager::MakeThisObjectDark(Ref<Object> Target) {
    // Only the first sprite found is darkened, and a thing without sprites is left alone.
    if (const std::vector<Ref<SpriteRenderer>> looks = Target->allBelow<SpriteRenderer>(); !looks.empty()) looks.front()->color = charred;
}

// Hurts the enemies of FromUnit's team within the radius, and his allies too if TeamKill is set.
// FromUnit must be there, since his team decides who is who. The victims are gathered before
// anybody is hurt, so those flung about by the blast neither drop out of the list nor enter it.
void GameManager::ExplosionDAMAGE(float DMG, Vec2 Pot, Ref<Unit> FromUnit, float Rad, bool TeamKill) {
    const int team = FromUnit->MyUnitData->Team;
    std::vector<Ref<Unit>> victims = GetEnemyUnitsInThisArea(Pot, Rad, team);
    if (TeamKill)
        for (Ref<Unit> ally : GetAllyUnitsInThisArea(Pot, Rad, team)) victims.push_back(ally);
    for (Ref<Unit> victim : victims) {
        if (!victim) continue;
        hurt(victim, DMG, FromUnit, {.type = DamageType::Physical, .sort = DamageSort::Explosion, .from = Pot});
        // Away from the centre: whoever stands to its right flies right. Someone at exactly the
        // same x flies left.
        victim->Launched_Into_Sky(Pot.x < victim->position().x ? "RIGHT" : "LEFT", blast_across, blast_up);
    }
}

// Starts the routine below for callers that want a plain method and don't wait for it.
void GameManager::WaitAndMakeItThrowableAgain(Ref<Object> ThisObject, float Wait) { WaitAndMakeItThrowableAgainf(ThisObject, Wait); }

Routine GameManager::WaitAndMakeItThrowableAgainf(Ref<Object> ThisObject, float Wait) {
    co_await seconds(Wait);
    // The thing may have been destroyed during the wait, so it is checked before it is touched.
    if (!ThisObject) co_return;
    // Without gravity it stays at the height where it has come to lie, instead of being pulled
    // down further.
    if (const Ref<Body> body = ThisObject->get<Body>()) body->gravityScale = 0;
    ThisObject->setLayer(Layer::Throwables2);
    if (const Ref<Throwable> thing = ThisObject->get<Throwable>())
        for (Ref<SpriteRenderer> part : thing->MySRz) part->sortingLayer = SortingLayer::Ground;   // people walk before it again
}

// How hard the player hits these days: better news counts slowly, worse news fast.
void GameManager::ReportDMG(float ReportedValue) {
    const float more = ReportedValue - Current_Highest_Player_DMG_Ratio;
    // Moves part of the way towards the report. From 1, a report of 3 leads to 1.3, while a report
    // of 0 leads to 0.67. An equal report changes nothing.
    Current_Highest_Player_DMG_Ratio += more * (more > 0 ? damage_record_rises : damage_record_falls);
    // Only a rise is written to the game data; a fall changes just the running value. There may be
    // no game data yet, hence the check.
    if (more > 0 && myData) myData->HighestDMGRatio = Current_Highest_Player_DMG_Ratio;
}

// --- for debug buttons

void GameManager::FLY() { PlayerUnit->Launched_Into_Sky(succeeds(even) ? "LEFT" : "RIGHT", 40, 220); }
void GameManager::Stalk_Test() { StalkPlayer(RES_Test); }
void GameManager::Exp_Test() { Gain_EXP(test_experience); }
void GameManager::Test_EnchantShield() { ItemDataManager::instance->EnchantThisItem(PlayerUnit->Shield, PlayerUnit, PrefixClass::None, 0); }

// Takes one entry off the kill list so that its owner no longer counts as killed, then logs the
// length of the list in use and of the one in the current save slot, for comparison.
void GameManager::Test_Heldoggy() {
    // std::erase returns how many entries it removed, which tells whether there was one.
    const bool wasDead = std::erase(myData->Kill_List, "U_3176") > 0;
    logInfo((wasDead ? "U_3176 Removed... Count : " : "Not Exists... Count : ") + std::to_string(myData->Kill_List.size()));
    for (const Shared<GameData_Pack>& slot : ALL_Datas)
        if (slot && slot->My_Data_Index == Current_Data_Index) logInfo("Target Data Kill List Count : " + std::to_string(slot->MyGameData->Kill_List.size()));
}
