// What happens as soon as an object shows.
#include "world/blocks/when_shown.h"

#include "combat/orvik_chance_maker.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "items/item_enums.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/encounters/spawning.h"

#include <algorithm>

namespace {

constexpr float seconds_per_fading_step = 0.1f, alpha_per_step = 0.1f;
constexpr float seen = 0.999f;   // ten steps of 0.1 don't quite add up

// Works on its own copy of SRZ, so later changes to that list don't touch a fade that is under
// way. From alpha 0 it takes about ten steps, a second in all.
Routine fadeIn(OnEnableReIntergrate& thing) {
    std::vector<Ref<SpriteRenderer>> parts = thing.SRZ;
    std::erase(parts, nullptr);
    for (Ref<SpriteRenderer> part : parts) part->color.a = 0;
    // Parts may disappear during the waits. One that is gone no longer counts as unfinished, so it
    // can't keep the loop going.
    while (std::ranges::any_of(parts, [](Ref<SpriteRenderer> part) { return part && part->color.a < seen; })) {
        co_await seconds(seconds_per_fading_step);
        for (Ref<SpriteRenderer> part : parts)
            if (part) part->color.a = std::min(part->color.a + alpha_per_step, 1.f);
    }
}

constexpr double seconds_to_read = 1.5;              // real ones
constexpr float usual_interval = 3;                  // seconds between two looks at the list of the dead
constexpr float falls_with_them = 3;                 // units
constexpr float tentacle_seconds = 20;
constexpr double between_steps = 0.5;                // seconds, of the scuffle behind the menu
constexpr float infected_within = 0.35f, infected_chance = 75;   // units; percent

constexpr auto scene_is_there = [] { return static_cast<bool>(SceneLoader::instance); };

// The unit must not be null. The player and his companions are left out here, whatever team the
// search found them in.
bool canTurn(const Ref<Unit>& unit) { return unit->isHuman && !unit->isZombie && !unit->isPlayer && !unit->isCompanion; }

}  // namespace

void OnEnableDisableThis::onActivate() {
    if (Target) Target->setOn(false);
}

void OnDisable_EnableThis::onActivate() { Target->setOn(false); }
void OnDisable_EnableThis::onDeactivate() {
    if (Target) Target->setOn(true);
}

void GoneOnceRead::onActivate() { shownAt = Time::real(); }
// Hidden after one second, it leaves its own switch alone and can come back with its screen. After
// two seconds it turns itself off as well. Real time is used so that slowed game time doesn't
// stretch the limit.
void GoneOnceRead::onDeactivate() {
    if (Time::real() - shownAt >= seconds_to_read) object().setOn(false);
}

void OnEnableSynker::onActivate() {
    for (Ref<Object> one : ObjectsToSync)
        if (one) one->setOn(true);
}

void OnEnableSynker::onDeactivate() {
    for (Ref<Object> one : ObjectsToSync)
        if (one) one->setOn(false);
}

void OnEnableObjectLauncher::onActivate() {
    for (Ref<Object> one : Obz)
        if (one) GameManager::instance->LaunchThisObject(one, false);
}

void OnEnableReIntergrate::onActivate() { fadeIn(*this); }

// The whole local rotation is replaced: x and y become 0, and only z is drawn between Min and Max.
void OnEnableSetRandomRot::onActivate() { object().setLocalRotation({0, 0, Random::real(Min, Max)}); }

void OnEnableSummonFX::onActivate() {
    if (FX_To_Summon) PoolerManager::instance->Summon_FX(FX_To_Summon, object().position().xy());
}

void OnEnableCamShake::onActivate() { CameraManager::instance->CamShake_APOCALYPES(); }

void OnEnableCamShake2::onActivate() { CameraManager::instance->ShakeItOff(MyCamShakeLevel); }

void OnEnableTentalce::onActivate() { WaitAndTenta(); }

Routine OnEnableTentalce::WaitAndTenta() {
    // The object can show before there is a SceneLoader, so this looks for one at intervals of a
    // second before anything is summoned.
    co_await until(scene_is_there, seconds(1));
    GameManager& game = *GameManager::instance;
    const Vec2 place = position().xy();
    PoolerManager::instance->Summon_FX(PoolerManager::instance->CorpseEXP, place);
    // Both ends of the range get the same value, which leaves no room for chance: the lifetime is
    // 20 seconds. Nothing is set if no unit came.
    if (const Ref<Unit> tentacle = game.SummonUnit(game.VirusTentacle, place, nullptr)) tentacle->LifeTime_Min = tentacle->LifeTime_Max = tentacle_seconds;
}

void OnEnableUnitActivater::onActivate() {
    MoJoDone = false;
    // Reads the old flag and raises it in one go. The first activation finds false and goes on; a
    // later one finds true and switches the object off before MOJO can start. The flag lives in
    // GameManager, so it is shared by all objects of this class.
    if (std::exchange(GameManager::instance->MOJO_Done, true)) return object().setOn(false);
    MOJO();
}

// Counted from the moment the scene is there: U1 is initialized at once, U2 after 0.5 seconds, the
// first of RES_Tests shows after 1 second and OET after 1.5. U1, U2 and OET must be set; RES_Tests
// may be empty.
Routine OnEnableUnitActivater::MOJO() {
    GameManager& game = *GameManager::instance;
    co_await until(scene_is_there, seconds(between_steps));
    // Both are marked before either is initialized, so InitializeThisUnit already finds the mark.
    for (const Ref<Unit>& fighter : {U1, U2}) fighter->AI_MET_PLAYER_ = true;
    game.InitializeThisUnit(U1);
    co_await seconds(between_steps);
    game.InitializeThisUnit(U2);
    co_await seconds(between_steps);
    if (!RES_Tests.empty()) RES_Tests.front()->object().setOn(true);
    co_await seconds(between_steps);
    OET->setOn(true);
    MoJoDone = true;
}

void OnEnableDeathChecker::onActivate() {
    // The usual value is stored in the field, so it stays there for later activations.
    if (Interval == 0) Interval = usual_interval;
    // An older loop has to end first, or UE could be invoked once by each of them.
    LOOP.stop();
    LOOP = Checkf();
}

Routine OnEnableDeathChecker::Checkf() {
    FlagUp running(Loop_Running);
    // Somebody essential who lies there will get up once more.
    const auto rises = [](const Ref<Unit>& unit) { return unit && unit->isEseential && unit->object().isActive(); };
    // Three things must hold in the same look: there is a GameManager, the list passes its check,
    // and no essential unit on it still has an active object. Empty entries don't hold it up.
    co_await until([&] {
        const Ref<GameManager> game = GameManager::instance;
        return game && game->ALL_Dead_Check(Units_To_Check) && std::ranges::none_of(Units_To_Check, rises);
    }, seconds(Interval));
    GameManager& game = *GameManager::instance;
    if (OnTrigger_Kill_All_Enemies)
        for (Ref<Unit> enemy : game.GetEnemyUnitsInThisArea(position().xy(), falls_with_them, player_team)) {
            // The health goes below zero first, so DeathCheck already meets a unit with nothing
            // left.
            enemy->MyUnitData->Current_HP = -1;
            enemy->DeathCheck(game.Fake_Enemy, position().xy(), DamageSort::None, Melee_Special_Type::None);
        }
    if (UE_Wait > 0) co_await seconds(UE_Wait);
    // The routine ends here: one activation invokes the events at most once, and another
    // activation starts the watch anew.
    UE.invoke();
}

void OnEnableZombify::onActivate() { WaitAndZV(); }

Routine OnEnableZombify::WaitAndZV() {
    GameManager& game = *GameManager::instance;
    const Vec2 middle = position().xy();
    // Two searches, one for each team, are joined into one list before those who can't turn are
    // struck off. The list is then fixed: whoever comes near later isn't in it.
    std::vector<Ref<Unit>> people = game.GetAllyUnitsInThisArea(middle, infected_within, player_team);
    for (Ref<Unit> one : game.GetAllyUnitsInThisArea(middle, infected_within, hostile_team)) people.push_back(one);
    std::erase_if(people, [](const Ref<Unit>& unit) { return !canTurn(unit); });

    for (Ref<Unit> person : people) {
        co_await seconds(1);
        // The second before this is long enough for somebody to disappear or die, so both are
        // asked again. Whoever is passed over has still used up his second: four people take four
        // seconds, however many of them turn.
        if (!person || !person->MyUnitData->Alive || !succeeds(infected_chance)) continue;
        // Kept before MakeItDead, since the effect and the new unit both need the place where the
        // person stood.
        const Vec2 place = person->position().xy();
        person->OnDeathEvent.invoke();
        if (!Scream.empty()) SoundManager::instance->PlayThis(Random::pick(Scream), middle);
        if (ExplosionFX) PoolerManager::instance->Summon_FX(ExplosionFX, place);
        person->MakeItDead();
        if (const Ref<Unit> kind = Random::pick(ZombieVariants)) game.SummonUnit(kind, place, nullptr);
    }
}
