#include "ui/dialogue/talk_places.h"

#include "combat/deeds.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "story/cinematics/actors.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/standing_room.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float arms_length = 0.25f, half_a_body = 0.08f, side_by_side = 0.6f;   // units, as all that follow
constexpr float within_one_picture = 0.9f;
constexpr float companion_behind_player = 0.25f, close_behind_him = 0.18f, pushed_so_far = 0.25f;
constexpr float too_near_to_talk = 0.33f, push_from_speaker = 50;
constexpr float enemies_in_the_way = 1, push_of_enemies = 250;

// Of somebody twice as tall, half is behind the one who stands an arm's length before him.
float armsLengthFrom(const Unit& speaker) { return arms_length * std::max(1.f, tallness(speaker)); }

bool isOpen(float side, float way) { return rayCast(thePlayer()->MidPoint->position().xy(), {side, 0}, way, solid_layers).empty(); }

// Whoever is forced to a place stands well there, and Zovade, who comes beside the player, has made room already.
bool isSetUp(const Conversation& conversation) {
    return conversation.ForcedPlayerPostion || std::ranges::any_of(conversation.Conv, [](const Shared<Talk>& talk) { return talk->Speaker_Is_Zovade; });
}

Ref<Unit> firstSpeaker(const Conversation& conversation) {
    if (conversation.Conv.empty()) return nullptr;
    const Talk& first = *conversation.Conv.front();
    if (first.Diretect_Speaker || first.Speaker_ID.empty()) return first.Diretect_Speaker;
    return SceneLoader::instance->GetActorViaID(first.Speaker_ID);
}

// Whoever is stopped in the middle of a fight is seen beside him who speaks, wherever he fought.
void takePlaceBefore(const Unit& speaker, const Conversation& conversation, bool isInFight) {
    Unit& player = *thePlayer();
    const float way = speaker.position().x - player.position().x, tooFar = std::abs(way) - within_one_picture;
    const bool isFree = isOpen(way > 0 ? 1.f : -1.f, std::abs(way));
    if (isInFight && tooFar > 0 && isFree) player.object().setPosition(player.position() + Vec3{way > 0 ? tooFar : -tooFar, 0, 0});
    else stepBackFrom(speaker, conversation);
}

// Beside whoever speaks, and within nobody who stays there. All others make room for the two.
bool standsWell(const Unit& player, const Unit& speaker) {
    return std::abs(player.position().x - speaker.position().x) > armsLengthFrom(speaker) - half_a_body && !isTaken(player.position(), player);
}

void pushFrom(Unit& speaker) {
    const Ref<Unit> player = thePlayer();
    speaker.LookAtThisUnit(player);
    const float way = player->position().x - speaker.position().x;
    if (std::abs(way) < too_near_to_talk) GameManager::instance->PushThisUnit_Forced(player, way > 0 ? push_from_speaker : -push_from_speaker);
}

}  // namespace

void putInPlace(const Conversation& conversation) {
    Unit& player = *thePlayer();
    if (conversation.ForcedPlayerPostion) {
        standAt(player, conversation.ForcedPlayerPostion->position());
        if (const Ref<Unit> host = conversation.ForcedPlayerPostion->get<Unit>()) stepBackFrom(*host, conversation);   // beside him, not within him
    }
    if (conversation.PushPlayer && !conversation.Conv.empty())
        if (const Ref<Unit> speaker = SceneLoader::instance->GetActorViaID(conversation.Conv[0]->Speaker_ID)) pushFrom(*speaker);
    for (const Shared<ForceActorPostion>& place : conversation.FAPs) {
        standAt(*place->Actor, place->ForcePostion->position());
        place->Actor->MyUnitData->isConv_FAP_Actor = true;
        if (place->LookAtPlayer) place->Actor->LookAtThisUnit(&player);
    }
}

void letActorsGo(const Conversation& conversation) {
    for (const Shared<ForceActorPostion>& place : conversation.FAPs)
        if (place->Actor) place->Actor->MyUnitData->isConv_FAP_Actor = false;
}

void shoveEnemiesAside() {
    GameManager& game = *GameManager::instance;
    const Unit& player = *thePlayer();
    for (Ref<Unit> enemy : game.GetEnemyUnitsInThisArea(player.position().xy(), enemies_in_the_way, player.MyUnitData->Team))
        if (!enemy->isGhost) game.PushThisUnit_Forced(enemy, enemy->position().x < player.position().x ? -push_of_enemies : push_of_enemies);
}

Ref<Unit> meetSpeaker(const Conversation& conversation, bool isInFight) {
    if (isSetUp(conversation)) return nullptr;
    Unit& player = *thePlayer();
    const Ref<Unit> speaker = firstSpeaker(conversation);
    const bool isMet = speaker && speaker != &player && !conversation.PushPlayer;
    if (isMet) takePlaceBefore(*speaker, conversation, isInFight);
    // In a crowd he doesn't look where his companion stands: when she speaks, he would step into her. Whoever is pushed away would
    // come back from the other side.
    const bool staysThere = speaker && (speaker->isCompanion || conversation.PushPlayer || standsWell(player, *speaker));
    if (!staysThere) stepOutOfTheCrowd(player);
    return isMet && isInFight ? speaker : nullptr;
}

// An arm's length between those who talk shows them all. Two who speak by turns stand on the same side of the player,
// and with a wall behind him, or somebody who stays there, he goes round to the other.
void stepBackFrom(const Unit& speaker, const Conversation& conversation) {
    Unit& player = *thePlayer();
    const float here = player.position().x;
    float left = speaker.position().x, right = left, nearest = std::abs(here - left);
    for (const Shared<Talk>& talk : conversation.Conv) {
        const Ref<Unit> another = talk->Speaker_ID.empty() ? nullptr : SceneLoader::instance->GetActorViaID(talk->Speaker_ID);
        if (!another || another == &player || distance(*another, speaker) > side_by_side) continue;
        left = std::min(left, another->position().x);
        right = std::max(right, another->position().x);
        nearest = std::min(nearest, std::abs(here - another->position().x));
    }
    const float apart = armsLengthFrom(speaker);
    if (nearest >= apart) return;
    const float middle = (left + right) / 2;
    const bool leftFirst = here == middle ? player.LookingRight : here < middle;
    for (const bool besideWhoeverStays : {false, true})
        for (const bool toTheLeft : {leftFirst, !leftFirst}) {
            const float step = (toTheLeft ? left - apart : right + apart) - here;
            const Vec3 place = player.position() + Vec3{step, 0, 0};
            if (!isOpen(toTheLeft ? -1.f : 1.f, std::abs(step) + half_a_body) || (!besideWhoeverStays && isTaken(place, player))) continue;
            return player.object().setPosition(place);
        }
}

// Behind the player, as somebody who lets the other do the talking. He may still be on his way there.
void lineUpCompanion(const Conversation& conversation, Ref<Unit> partner) {
    const Unit& player = *thePlayer();
    const Ref<Unit> companion = player.Current_Companion;
    if (!companion || companion == partner || !companion->Master_To_Defend || companion->MyUnitData->isConv_FAP_Actor) return;
    const float behind = player.LookingRight ? -1.f : 1.f, pushed = conversation.PushPlayer ? pushed_so_far : 0;
    for (const float way : {companion_behind_player + pushed, close_behind_him + pushed}) {   // before a wall there is less room
        if (!isOpen(behind, way + half_a_body)) continue;
        companion->object().setPosition(player.position() + Vec3{behind * way, 0, 0});
        break;
    }
    stepOutOfTheCrowd(*companion);
    companion->LookAtThisUnit(thePlayer());   // also when he has come from the other side
}

std::vector<Ref<Unit>> talkersOf(const Conversation& conversation, Ref<Unit> partner) {
    std::vector<Ref<Unit>> talkers{thePlayer(), partner};
    for (const Shared<Talk>& talk : conversation.Conv) {
        addOnce(talkers, talk->Speaker_Is_Zovade ? GameManager::instance->Universal_Zovade : talk->Diretect_Speaker);
        if (!talk->Speaker_ID.empty()) addOnce(talkers, SceneLoader::instance->GetActorViaID(talk->Speaker_ID));
    }
    std::erase(talkers, Ref<Unit>());
    return talkers;
}
