// The fight for the mountain: waves of believers, the player himself three times, and the nerves of the mountain.
#include "story/bosses/lamb_boss_fight.h"

#include "combat/orvik_chance_maker.h"
#include "combat/shots/pooler_manager.h"
#include "core/game_manager.h"
#include "core/showing.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "items/item.h"
#include "items/item_data.h"
#include "story/helpers/common_steps.h"
#include "story/services/waiting.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/radar.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr int mountains_side = 17;
constexpr double breath = 1.5, between_arrivals = 1, between_nerves = 0.5;        // seconds
constexpr double between_looks = 1, between_counts = 2, between_fittings = 0.5;
constexpr double between_guard_cycles = 8, after_last_nerve = 2.5, until_all_have_told = 6;
// With five points the first three arrivals each use one up; the last two stay, and later arrivals
// share them.
constexpr std::size_t fewest_points = 2;                     // of those that a wave uses up
constexpr int copies_of_player = 3, nerves = 5, most_guards = 10;
constexpr int nerves_until_elite_guard = 3;
constexpr float zombie_chance = 50;                          // percent

// What a copy has over the player.
constexpr float more_health = 1, more_damage = 0.25f;

using Points = std::vector<Ref<Object>>;
using Units = std::vector<Ref<Unit>>;

void showArrival(Vec2 place) { PoolerManager::instance->Summon_FX(PoolerManager::instance->TeleportFX, place); }

// None when the place is full.
Ref<Unit> summon(Ref<Unit> kind, Vec2 place) {
    // The effect is shown even if nobody could be summoned, so callers must test what they get.
    const Ref<Unit> unit = GameManager::instance->SummonUnit(kind, place, nullptr);
    showArrival(place);
    return unit;
}

bool nobodyTalks() { return !GameManager::instance->PlayerIsTalking; }

void setOnPlayer(const Units& units) {
    // Those who fell or vanished before the attack are passed over. The side is changed before the
    // order to attack.
    for (const Ref<Unit>& unit : units) {
        if (!isInPlay(unit)) continue;
        GameManager::instance->SwitchThisUnitTeam_Perma(unit, mountains_side);
        unit->AttackPlayer();
    }
}

// Bare fists are an item too, so an empty hand alone would not tell.
bool isUnarmed(const Unit& unit) { return !unit.CurrentWeapon || unit.CurrentWeapon->MyItemData->isFist; }

// He looks and strikes like the player, but nobody remembers him, and nothing of the player's screen is his.
void makeItsOwn(Unit& copy, Vec3 place) {
    UnitData& record = *copy.MyUnitData;
    record.Unique_ID.clear();
    record.isPlayer = false;
    copy.MyHPBar = nullptr;
    copy.isCopy = true;
    // These may still point at the player's own light and pick-up object. Only what hangs below
    // the copy is turned off, or the player would lose his.
    for (const Ref<Object>& own : {copy.MyLight, copy.PickUpMachine})
        if (own && own->isBelow(copy.object())) own->setOn(false);

    copy.Destroy_OnDeath = true;
    // Both bonuses are added to the ratio: a health ratio of 1 becomes 2, a damage ratio of 1
    // becomes 1.25.
    record.Origin_HP_Ratio += more_health;
    copy.Current_Companion = nullptr;
    record.Origin_DMG_Ratio += more_damage;
    copy.Oblivious = true;
    copy.MyRadar->Forget_On_Exit = copy.MyRadar->DistanceRemoval = false;
    copy.RemoveAbilityPerks();
    copy.object().setPosition(place);
    copy.SetALL_SR();
    copy.ResetMaterial();
    record.Team = mountains_side;
    copy.isPlayer = false;
    copy.MyAI = AI::Zombie;
    copy.Start_AI();
    copy.Can_Doppel = copy.Can_PhaseShfit = copy.Can_Revive = copy.Can_Kine = false;
    copy.NO_LOOT = copy.No_Mutation = true;
    if (copy.MutationFX) copy.MutationFX->setOn(false);
    copy.AE_ForceIdle();
    copy.CurrentState = UnitState::Idle;
    copy.Can_Control = copy.isRobot = true;
    restart(&copy.object());
    if (copy.AbilityPointGainFX) copy.AbilityPointGainFX->setOn(false);
}

}  // namespace

void LambBossFight::StartWave() {
    // A second call during the fight changes nothing; two fights would share the same lists.
    if (!Fight.running()) Fight = Wavef();
}

// The order is waves, copies, a talk, the nerves, then guards for as long as a nerve lives. Each
// stage is waited for before the next begins. Testing skips straight to the talk.
Routine LambBossFight::Wavef() {
    co_await seconds(breath);
    if (!Testing) {
        for (const Wave& wave : Wavez) co_await finished(SendWave(wave));
        co_await finished(SendCopies());
    }
    Lamb2->Activate();
    LambPissed->StartThisConv();
    co_await until(nobodyTalks, seconds(between_looks));
    co_await seconds(breath);
    co_await finished(GrowNerves());

    attackPlayer(FakeParticleCannon);
    NerveGuards.clear();
    while (true) {
        std::erase_if(NerveGuards, [](const Ref<Unit>& guard) { return !guard || !guard->MyUnitData->Alive; });
        std::erase_if(Nervez, [](const Ref<Unit>& nerve) { return !nerve || !nerve->MyUnitData->Alive; });
        if (Nervez.empty()) break;
        // Tops the guards up to ten, counting the living. With seven alive it asks for three, and
        // chance may add up to three zombies; at thirteen the next count is below zero and nobody
        // is sent. The routine is kept so that OnNerveDeath can stop it.
        co_await finished(GuardsArrive = SendGuards(most_guards - static_cast<int>(NerveGuards.size())));
        co_await seconds(between_guard_cycles);
    }
    // A nerve that was torn to pieces, or frozen, never tells of its death.
    co_await seconds(until_all_have_told);
    // If all five deaths had been told, OnNerveDeath would have stopped this routine before it got
    // here. Setting the full count means that a late report makes six, not five, and cannot finish
    // the fight twice.
    NerveDeathCount = nerves;
    WaitAndFinish();
}

// The wave is taken by value, because the routine goes on using it after its caller's line has
// been left.
Routine LambBossFight::SendWave(Wave wave) {
    CreatedForces.clear();
    Points points = SpawnPointz;
    for (const Ref<Unit>& kind : wave.Unitz) {
        const Ref<Object> point = Random::pick(points);
        if (points.size() > fewest_points) std::erase(points, point);
        // A believer who finds the place full is left out, and the wave goes on without him.
        if (const Ref<Unit> believer = summon(kind, point->position().xy())) {
            believer->Destroy_OnDeath = believer->Oblivious = true;
            believer->CombatChat.clear();
            CreatedForces.push_back(believer);
        }
        co_await seconds(between_arrivals);
    }
    // One of those who did arrive, chosen by chance, becomes the elite; if none came, there is
    // nobody to promote.
    if (const Ref<Unit> leader = Random::pick(CreatedForces)) leader->MyUnitData->MyEnemyClass = EnemyClass::Elite;
    co_await until([this] { return areReady(CreatedForces); }, seconds(between_looks));
    setOnPlayer(CreatedForces);
    co_await until([this] { return areBeaten(CreatedForces); }, seconds(between_counts));
    if (wave.AfterTalk) {
        ActivateLamb2();
        wave.AfterTalk->StartThisConv();
    }
    co_await until(nobodyTalks, seconds(between_looks));
}

Routine LambBossFight::SendCopies() {
    Playerz.clear();
    for (int i = 0; i < copies_of_player; ++i) {
        const Vec3 place = Random::pick(SpawnPointz)->position();
        // This only starts the copying, which can take longer than the pause below.
        CopyPlayer(place);
        showArrival(place.xy());
        co_await seconds(between_arrivals);
    }
    // A copy joins the list when it is fitted out, so the list can still be empty here, and an
    // empty one must not pass for a ready one.
    co_await until([this] { return !Playerz.empty() && areReady(Playerz); }, seconds(between_looks));
    setOnPlayer(Playerz);
    for (const Ref<Unit>& copy : Playerz) {
        if (!isInPlay(copy) || !(isUnarmed(*copy) || !copy->Outfit)) continue;
        copy->AI_AutoEquipGears();
        copy->AI_AutoEquipWeapon(true);
    }
    co_await until([this] { return areBeaten(Playerz); }, seconds(between_counts));
}

void LambBossFight::CopyPlayer(Vec3 SummonPot) { CopyPlayerf(SummonPot); }

// Summons a second player at the fight's own place, makes him an enemy, moves him to the given
// point and dresses him. He joins Playerz last, so SendCopies never finds a half-made copy there.
Routine LambBossFight::CopyPlayerf(Vec3 SummonPot) {
    const Ref<Unit> player = thePlayer();
    // The player himself is the template, so whatever he holds in the air is let go before he is
    // copied.
    if (player->Current_Kine_Throwable) player->ReleaseKineObject();
    Ref<Unit> copy;
    while (!(copy = GameManager::instance->SummonUnit(player, position().xy(), nullptr))) co_await seconds(between_fittings);   // the place is full
    makeItsOwn(*copy, SummonPot);
    // The gear is put on again each half second until he is fully operatable. He may vanish during
    // a pause, so he is tested after each one.
    while (copy && !copy->ThisUnit_Is_Fully_Operatable) {
        co_await seconds(between_fittings);
        if (copy) copy->EquipGear();
    }
    if (!copy) co_return;
    copy->DoppelSetRandomAbility();
    // The stats come before the healing, so that he is filled up to his new maximum.
    copy->UpdateStat();
    copy->RestoreFullHP();
    Playerz.push_back(copy);
}

// Each has a place of its own. The fight would never end with fewer: a place that is full gets empty.
Routine LambBossFight::GrowNerves() {
    Nervez.clear();
    // It takes at least as many spawn points as nerves, five, since each success uses one up.
    Points points = SpawnPointz;
    while (Nervez.size() < nerves) {
        const Ref<Object> point = Random::pick(points);
        if (const Ref<Unit> nerve = summon(Nerve, point->position().xy())) {
            // The point is used up only when a nerve really grew. After a failure it stays in the
            // draw and can be tried again.
            std::erase(points, point);
            Nervez.push_back(nerve);
            nerve->OnDeathEvent = UE_NerveDeath;
        }
        co_await seconds(between_nerves);
    }
}

// The count is of tentacles; each has an even chance of bringing a zombie along. Zero or less
// sends nobody and returns at once.
Routine LambBossFight::SendGuards(int count) {
    const auto send = [this](const Ref<Unit>& kind) {
        const Ref<Unit> guard = summon(kind, Random::pick(SpawnPointz)->position().xy());
        if (!guard) return;
        guard->Destroy_OnDeath = true;
        NerveGuards.push_back(guard);
    };
    for (int i = 0; i < count; ++i) {
        send(BlueTentacle);
        co_await seconds(between_arrivals);
        if (!succeeds(zombie_chance)) continue;
        send(BlueZombie);
        co_await seconds(between_arrivals);
    }
    if (count <= 0) co_return;
    co_await until([this] { return areReady(NerveGuards); }, seconds(between_looks));
    // This goes through the whole list, so guards from earlier rounds are set on the player again
    // as well.
    for (const Ref<Unit>& guard : NerveGuards) {
        if (!isInPlay(guard)) continue;
        guard->AttackPlayer();
        // Guards are replaced as long as a nerve lives, so paying for them would make experience
        // without end.
        guard->EXP_OnDeath = 0;
    }
}

void LambBossFight::OnNerveDeath() {
    ++NerveDeathCount;
    // The third death calls the elite guard, and the flag keeps it to one call. The fifth ends the
    // fight.
    if (NerveDeathCount == nerves_until_elite_guard && !std::exchange(EliteGuardSummoned, true)) Summon_EliteGuard();
    if (NerveDeathCount != nerves) return;
    Fight.stop();
    GuardsArrive.stop();   // nobody comes to a fight that is over
    WaitAndFinish();
}

void LambBossFight::Summon_EliteGuard() { Summon_EliteGuardf(); }

// The guard appears right where the player stands. If the place is full nobody comes, and it isn't
// tried again.
Routine LambBossFight::Summon_EliteGuardf() {
    const Ref<Unit> guard = summon(EliteGuard2, thePlayer()->position().xy());
    if (!guard) co_return;
    guard->Destroy_OnDeath = true;
    // On this list the guard counts towards the ten and is removed with the others at the end.
    NerveGuards.push_back(guard);
    co_await until([guard] { return areReady({guard}); }, seconds(between_fittings));
    if (isInPlay(guard)) guard->AttackPlayer();
}

// Reached from the last reported death or from the end of Wavef. The cannon and the guards go
// first, so that it can become quiet and the final conversation can start.
Routine LambBossFight::WaitAndFinish() {
    co_await seconds(after_last_nerve);
    DIsableParticleCannon();
    for (const Ref<Unit>& guard : NerveGuards) removeForGood(guard);
    co_await until(isQuiet, seconds(between_looks));
    FinalConv->StartThisConv();
}

void LambBossFight::DIsableParticleCannon() {
    FakeParticleCannon->object().setOn(false);
    PoolerManager::instance->Massive_Recall();
}

void LambBossFight::TestParticleCannon() { FakeParticleCannon->AttackPlayer(); }

void LambBossFight::ActivateLamb2() {
    // The object is turned on before it is activated, since it may still be off at the first talk.
    Lamb2->object().setOn(true);
    Lamb2->Activate();
}

void LambBossFight::DeactiveLamb2() { Lamb2->DeActivate(); }
