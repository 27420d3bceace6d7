// The guide appears as a hologram, makes room for herself, and talks.
#include "core/game_manager.h"
#include "core/showing.h"
#include "engine/core/object.h"
#include "engine/physics/body.h"
#include "story/cinematics/actors.h"
#include "story/cinematics/cinematic.h"
#include "story/cinematics/hologram.h"
#include "story/services/waiting.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <cmath>
#include <utility>

namespace {
// Sets the guide and her projector down beside the player, drives enemies off the spot and starts
// her scene. SummonZovade settles the place first, since the push and the cinematic both depend on
// it. The conversation is handed over in OnEndConv before Activate.
constexpr float clear_radius = 1.5f, clear_force = 250;
constexpr float beside_player = 0.34f;
}  // namespace

void GameManager::SummonZovade(Ref<Conversation> ConvToPlay, Vec3 Pos, bool LookRight) {
    if (waitsUntilHeStands([=, this] { SummonZovade(ConvToPlay, Pos, LookRight); })) return;
    // The forced place is used once and then emptied. This must follow the wait above, or the
    // repeated call would no longer find it.
    if (const Ref<Object> place = std::exchange(ConvToPlay->ForcedPlayerPostion, nullptr)) {
        Pos = place->position();
        standAt(*PlayerUnit, Pos);
    }
    const Vec3 beside{LookRight ? -beside_player : beside_player, 0, 0};   // she faces him
    const float his = PlayerUnit->position().x;
    // With Pos.x 10 and LookRight she would stand at 9.66. If he is at 9.5, that is too near, so
    // Pos.x becomes 9.5 and she appears at 9.16.
    if (std::abs(his - (Pos.x + beside.x)) < beside_player) Pos.x = his;   // a fight has carried him to where she appears
    Universal_Zovade->Remove_SomethingToSay();
    restart(&ZovadeCinematic->object());
    for (Ref<Unit> enemy : GetEnemyUnitsInThisArea(Pos.xy(), clear_radius, PlayerUnit->MyUnitData->Team))
        PushThisUnit_Forced(enemy, enemy->position().x > Pos.x ? clear_force : -clear_force);
    if (LookRight) Universal_Zovade->LookAt("RIGHT");
    ZovadeCinematic->object().setPosition(Pos);
    for (Ref<Object> part : {Ref<Object>(&Universal_Zovade->object()), Ref<Object>(&Universal_Zovade_Projector->object())}) part->setLocalPosition(beside);
    ZovadeCinematic->OnEndConv = ConvToPlay;
    ZovadeCinematic->Activate();
}

void GameManager::UnSummonZovade() { Universal_Zovade_Projector->DeActivate(); }

void GameManager::Test_SummonZovade() { SummonZovade(TestConv, PlayerUnit->position(), false); }

void GameManager::PushThisUnit_Forced(Ref<Unit> Target, float Force) { Target->MyRB->addForce({Force, 0}); }
