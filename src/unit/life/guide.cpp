// The guide appears as a hologram, makes room for herself, and talks.
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "engine/physics/body.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "story/cinematics/actors.h"
#include "story/cinematics/cinematic.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/elbow_room.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <utility>

namespace {
constexpr float clear_radius = 1.5f, clear_force = 250;
constexpr float beside_player = 0.34f, half_a_body = 0.08f;

// She faces the player, and doesn't stand in a wall.
float sideOf(Vec3 place, bool looksRight) {
    const float side = looksRight ? -1.f : 1.f;
    const bool isWall = !rayCast({place.x, place.y + half_a_body}, {side, 0}, beside_player + half_a_body, solid_layers).empty();
    return isWall ? -side : side;
}

}  // namespace

void GameManager::SummonZovade(Ref<Conversation> ConvToPlay, Vec3 Pos, bool LookRight) {
    if (const Ref<Object> place = std::exchange(ConvToPlay->ForcedPlayerPostion, nullptr)) {
        Pos = place->position();
        PlayerUnit->object().setPosition(Pos);
    } else if (Pos == PlayerUnit->position()) {
        stepOutOfTheCrowd(*PlayerUnit);   // she comes beside him, not within somebody
        Pos = PlayerUnit->position();
    }
    Universal_Zovade->Remove_SomethingToSay();
    ZovadeCinematic->object().setOn(false);
    ZovadeCinematic->object().setOn(true);
    for (Ref<Unit> enemy : GetEnemyUnitsInThisArea(Pos.xy(), clear_radius, PlayerUnit->MyUnitData->Team))
        PushThisUnit_Forced(enemy, enemy->position().x > Pos.x ? clear_force : -clear_force);
    if (LookRight) Universal_Zovade->LookAt("RIGHT");
    ZovadeCinematic->object().setPosition(Pos);
    const float aside = beside_player * sideOf(Pos, LookRight);
    for (Ref<Object> part : {Ref<Object>(&Universal_Zovade->object()), Ref<Object>(&Universal_Zovade_Projector->object())}) part->setLocalPosition({aside, 0, 0});
    ZovadeCinematic->OnEndConv = ConvToPlay;
    ZovadeCinematic->Activate();
}

void GameManager::UnSummonZovade() { Universal_Zovade_Projector->DeActivate(); }

void GameManager::Test_SummonZovade() { SummonZovade(TestConv, PlayerUnit->position(), false); }

void GameManager::PushThisUnit_Forced(Ref<Unit> Target, float Force) { Target->MyRB->addForce({Force, 0}); }
