// What a place does to whoever enters it: sends him elsewhere, or sets off what hangs on it.
#include "world/triggers/trigger.h"

#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/physics/collider.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "story/services/waiting.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double between_looks = 0.25, between_slow_looks = 0.5;   // seconds
constexpr float too_near = 0.66f, aside = 2;
constexpr float room_before_wall = 0.2f, eye_height = 0.1f;
constexpr float storey = 2;               // the rooms of a place lie farther below one another

// Aids in slowed time touch for the player: they stand below him.
Ref<Unit> unitBehind(const Collider& part) {
    if (!part.object().hasTag("MyParentIsUnit") || !part.object().parent()) return nullptr;
    logInfo("Detected By PP");
    return part.object().parent()->get<Unit>();
}

// To the left, but through no wall: nobody could reach him behind it.
void pushAside(Ref<Unit> enemy) {
    const Vec3 place = enemy->position();
    float way = aside;
    for (const RayHit& hit : rayCast(place.xy() + Vec2{0, eye_height}, {-1, 0}, aside + room_before_wall, solid_layers)) {
        const Object& met = hit.collider->object();
        if (met.hasTag("Wall") || met.hasTag("Door")) way = std::min(way, std::max(0.f, hit.distance - room_before_wall));
    }
    enemy->object().setPosition({place.x - way, place.y, place.z});
}

}  // namespace

void Trigger::onTriggerEnter(Ref<Collider> other) {
    const Ref<SceneLoader> scene = SceneLoader::instance;
    if (scene && !scene->SceneLoadingCompleted) return;
    if (!(Trigger_Only_Once && Triggered)) Triggerf(other);
}

Routine Trigger::Triggerf(Ref<Collider> other) {
    GameManager& game = *GameManager::instance;
    while (game.Saving) {
        logInfo("게임 세이브 기다리는 중...");
        co_await seconds(between_looks);
    }
    co_await until([] { return !SceneLoader::instance || SceneLoader::instance->SceneOnEnterSaveDone; }, seconds(between_looks));
    if (!other) co_return;

    Ref<Unit> unit = other->get<Unit>();
    if (unit && MoveAnyUnitsOnEnter) {
        unit->object().setPosition(Destination->position());
        if (unit->isPlayer) UIManager::instance->ActiveBlink();
        if (OnMoveFX) PoolerManager::instance->Summon_FX(OnMoveFX, Destination->position().xy());
        co_return;
    }
    if (unit && unit->isPlayer && !unit->MyUnitData->Alive) co_return;
    if (IS_IMPORTATNT) {
        if (!unit) unit = unitBehind(*other);
        if (game.TimeDelayed) game.Test_Time_Normal();
    }
    if (!unit || !Allows()) co_return;

    if (unit->isPlayer) {
        if (OnlyInPiece) {
            CombatCheck();
            co_return;
        }
        if (NoEnemyNear)
            for (Ref<Unit> enemy : game.GetEnemyUnitsInThisArea(position().xy(), too_near, unit->MyUnitData->Team)) pushAside(enemy);
        Triggered = true;
        Fire();
    }
    if (object().isActive() && Hazard_Box && !Hazard_Loopy_Started) HazardLoopy();
}

// A condition that no quest knows holds nobody up.
bool Trigger::Allows() const {
    if (TriggerConditionQuestID.empty()) return true;
    const Ref<Quest> quest = QuestManager::instance->QueryThisQuest(TriggerConditionQuestID);
    return !quest || quest->Activated;
}

void Trigger::Fire() {
    if (Delay != 0) WaitAndInvoke();
    else Invoke();
}

void Trigger::Invoke() {
    UE.invoke();
    if (Trigger_Only_Once) object().setOn(false);
}

Routine Trigger::WaitAndInvoke() {
    co_await seconds(Delay);
    if (NotWhileTutorial) co_await until([] {
        const GameManager& game = *GameManager::instance;
        return !game.DoingBothTutorial && !game.DoingHealTutorial && !game.DoingThrowTutorial && !game.DoingStrongAttackTutorial;
    }, seconds(between_slow_looks));
    Invoke();
}

// Nor does it cut off a talk, whose end would never come. Whoever has gone on into another room meanwhile is waited for: what begins
// without him might shut him in there. And as long as he defends a guest, the next raiders are on their way.
Routine Trigger::CombatCheck() {
    const auto isHere = [this] { return std::abs(thePlayer()->position().y - position().y) < storey; };
    const auto isPeace = [] { return !thePlayer()->InCombat && !GameManager::instance->AttackVIP_Running; };
    co_await until([&] { return isQuiet() && isPeace() && isHere(); }, seconds(between_slow_looks));
    Fire();
}
