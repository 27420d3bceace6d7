#include "script_player/surroundings.h"

#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/saves/scene_records.h"
#include "core/scenes/scene_loader.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "engine/widgets/widgets.h"
#include "story/arenas/mini_games.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/environment/door.h"
#include "world/triggers/interactable.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {

// A blast moves the dead, but not their spoils.
Ref<Object> himOrHisSpoils(Unit& one) { return !one.MyUnitData->Alive && one.Lootable && one.LootBox ? &one.LootBox->object() : &one.object(); }

bool isBehindWall(const Unit& one, const Unit& player) {
    const float way = one.position().x - player.position().x;
    return !rayCast(player.MidPoint->position().xy(), {way > 0 ? 1.f : -1.f, 0}, std::abs(way), solid_layers).empty();
}

}  // namespace

bool steer(float way) { return Widgets::set("Controller_Joy", way > 0 ? "1 0" : way < 0 ? "-1 0" : "0 0"); }

void letGo() {
    for (const char* button : {"Attack", "StrongAttackButton", "Button_Trigger", "Button_Portal", "Button_Talk", "Button_Loot", "Button_Hack", "Button_Harvest", "Button_RemoveMine"})
        Widgets::release(button);
    steer(0);
}

Ref<Object> thingNamed(const std::string& name) {
    const Ref<SceneLoader> place = SceneLoader::instance;
    if (!place) return nullptr;
    if (const Ref<Unit> unit = place->GetActorViaID(name)) return himOrHisSpoils(*unit);
    for (Ref<Unit> body : place->object().allBelow<Unit>())   // the dead are no actors any more
        if (body->MyUnitData && !body->MyUnitData->Alive && body->MyUnitData->Unique_ID == name) return himOrHisSpoils(*body);
    if (const Ref<Object> there = place->object().find(name)) return there;   // "Cellar/WayBack", where there are several
    const Ref<Object> below = place->object().findBelow(name);
    return below ? below : Scenes::find(name);
}

Ref<Unit> nearestEnemy(const Unit& player, float sight) {
    const auto far = [&](Ref<Unit> one) { return distance(*one, player); };
    const auto isNearer = [&](Ref<Unit> one, Ref<Unit> other) {   // through a wall nobody strikes
        return std::pair(isBehindWall(*one, player), far(one)) < std::pair(isBehindWall(*other, player), far(other));
    };
    Ref<Unit> nearest;
    if (!SceneLoader::instance) return nearest;   // he is on his way to the next place
    for (Ref<Unit> one : SceneLoader::instance->Active_Units) {
        if (!one || !one->object().isActive() || !one->MyUnitData->Alive || one->isGhost || one->isDummy || one->isDecoUnit) continue;
        if (std::abs(one->position().y - player.position().y) > out_of_reach) continue;
        const bool isEnemy = one->MyUnitData->Team != player.MyUnitData->Team && far(one) < sight;
        if (!isEnemy && std::ranges::count(player.MyRadar->Enemy, one) == 0) continue;
        if (!nearest || isNearer(one, nearest)) nearest = one;
    }
    return nearest;
}

bool isPlaying() {
    const Ref<SceneLoader> place = SceneLoader::instance;
    return place && place->Can_Be_Played && place->SceneLoadingCompleted_After;
}

std::vector<Ref<Interactable>> waysOut() {
    std::vector<Ref<Interactable>> ways = SceneLoader::instance->Portals;
    std::erase_if(ways, [](const Ref<Interactable>& way) { return !way || !way->object().isActive(); });
    return ways;
}

bool hasArrived(double waited) {
    if (waited > patience) throw std::runtime_error("he doesn't arrive");
    const Ref<SceneLoader> place = SceneLoader::instance;
    return place && place->SceneLoadingCompleted_After && (Widgets::findShown("Menu_Button") || GameManager::instance->PlayerIsTalking);
}

bool isAttacked() {
    const Ref<Unit> enemy = nearestEnemy(*thePlayer());
    return enemy && (thePlayer()->InCombat || enemy->InCombat);
}

bool standsAtAShutDoor() {
    return std::ranges::any_of(GameManager::instance->GetDoors(thePlayer()->position().xy(), arm_length), [](const Ref<Door>& door) { return !door->MyDoorData->Opend; });
}

bool arrowRuns() {
    const Ref<MiniGame> game = GameManager::instance->MG;
    return game && game->object().isActive();
}

bool isOverTheGreen(const MiniGame& game) { return std::abs(game.Arrow->offset.x - game.SafeZone->offset.x) < game.SafeZone->width() / 4; }
