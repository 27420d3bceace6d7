// What strikes or heals everybody around a point, and two deeds that last: dark matter going off, and the laying of eggs.
#include "combat/hits/area_attacks.h"

#include "combat/deeds.h"
#include "combat/shots/pooled_things.h"
#include "core/game_manager.h"
#include "engine/drawing/shapes.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

// The 3.f keeps this a division of floats; 1 / 3 in integers would be 0.
constexpr float friends_share = 1 / 3.f, own_damage = 0.1f;   // of an explosion that spares them
constexpr float sting_radius = 0.085f;
constexpr double detonation_seconds = 0.2;                    // from one orb to the next
constexpr double laying_seconds = 1.5, egg_seconds = 0.25;
constexpr float heal_for_an_egg = 0.005f;                     // of the missing health

std::vector<Ref<Unit>> victimsOf(const Unit& unit, const AreaDamage& area) {
    GameManager& game = *GameManager::instance;
    const int team = unit.MyUnitData->Team;
    Shapes::reach(area.Center, area.Radius);
    std::vector<Ref<Unit>> victims = game.GetEnemyUnitsInThisArea(area.Center, area.Radius, team);
    if (area.TeamKill)
        for (Ref<Unit> one : game.GetAllyUnitsInThisArea(area.Center, area.Radius, team)) victims.push_back(one);
    // Done after both searches, so friends can dodge as well as enemies, but only a strike marked
    // CanDodge.
    if (area.CanDodge) std::erase_if(victims, [](Ref<Unit> one) { return one->Dodging || one->CurrentState == UnitState::Tumbling; });
    return victims;
}

// However it ends, no orb stays behind.
class Detonation {
public:
    // The flag is what Detonate_DM looks at, so it goes up before the first orb explodes.
    explicit Detonation(Unit& unit) : unit_(unit) { unit.DM_Exploding = true; }
    ~Detonation() {
        // After a full run the list is empty already. Orbs are left here only when the routine is
        // cut short, and those are recalled unexploded.
        for (Ref<DarkMatter> orb : unit_.MyDarkMastters)
            if (orb && PoolerManager::instance) orb->Just_Recall();
        unit_.MyDarkMastters.clear();
        unit_.DM_Exploding = false;
    }
    // A copy would run the destructor a second time and lower the flag while the first still
    // counts on it.
    Detonation(const Detonation&) = delete;

private:
    Unit& unit_;
};

// The layer hangs still meanwhile.
class BodyAtRest {
public:
    explicit BodyAtRest(Ref<Body> body) : body_(body) { set(false); }
    ~BodyAtRest() { set(true); }
    BodyAtRest(const BodyAtRest&) = delete;

private:
    void set(bool simulated) { if (body_) body_->simulated = simulated; }
    Ref<Body> body_;
};

}  // namespace

void Unit::DealDamageAround(const AreaDamage& Damage) {
    const int team = MyUnitData->Team;
    // Worked out once before the first hit, so whatever the hits set off doesn't change the damage
    // for later victims.
    const float full = strengthened(this, Damage.DMG, Damage.DT, Damage.DS);
    for (Ref<Unit> victim : victimsOf(*this, Damage)) {
        if (!victim) continue;
        const bool isFriend = victim->MyUnitData->Team == team;
        // With a full damage of 30, a friend takes 10 if the reduction is on. The unit itself
        // counts as a friend too, so its own immunity comes afterwards and replaces the result
        // with 0.1.
        float damage = Damage.TeamKillDMGReduction && isFriend ? full * friends_share : full;
        if (Damage.SelfDMGImmune && victim == this) damage = own_damage;
        hurt(victim, damage, this, {.type = Damage.DT, .sort = Damage.DS, .penetration = Give_Me_PEN(Damage.DT), .from = Damage.Center});
        if (Damage.OnHitBuff && !isFriend) victim->AddBuff(Damage.OnHitBuff, this);
        showAt(middleOf(*victim), Damage.HitFX);
        // Away from the centre; somebody exactly on it goes to the left.
        if (Damage.LaunchedInToSky) victim->Launched_Into_Sky(Damage.Center.x < victim->position().x ? "RIGHT" : "LEFT", Damage.XForce, Damage.YForce);
    }
    // Shown once, even when nobody was hit.
    showAt(Damage.Center, Damage.ExtraFX);
}

// Claws snap at whatever is in front; vermin without them share the clip.
void Unit::AE_Scorpion_DealDMGAround() {
    if (!ScorpionDMGPoint) return;
    AreaDamage sting{.Center = ScorpionDMGPoint->position().xy(), .Radius = sting_radius, .DMG = 1, .DS = DamageSort::Melee, .CanDodge = true};
    if (PoolerManager::instance) sting.HitFX = PoolerManager::instance->JustSlash;
    DealDamageAround(sting);
}

void Unit::AOE_Heal_LHP_Percentage(float Radius, Vec2, Ref<FX> ImpactFX, float Heal_Percentage, bool IncludeSelf) {
    // Each is healed by a share of his own missing health: at 40 of 100, a percentage of 0.5 asks
    // for 30.
    for (Ref<Unit> one : GameManager::instance->GetAllyUnitsInThisArea(position().xy(), Radius, MyUnitData->Team))
        if (one != this || IncludeSelf) one->TakeHeal(missingHealth(*one) * Heal_Percentage, this);
    showAt(middleOf(*this), ImpactFX);
}

void Unit::Detonate_DM() {
    // A second run would take orbs from the same list, and the first to end would clear it under
    // the other.
    if (!DM_Exploding && isWorking()) DM_EXP();
}

Routine Unit::DM_EXP() {
    Detonation detonation(*this);
    while (!MyDarkMastters.empty()) {
        const Ref<DarkMatter> orb = MyDarkMastters.front();
        // Off the list before it explodes, so the clean-up can't recall it as well. The list is
        // read afresh each round, so orbs added during the wait go off too.
        MyDarkMastters.erase(MyDarkMastters.begin());
        if (orb) orb->Explode(Current_DarkMatterRatio, this);
        co_await seconds(detonation_seconds);
    }
}

void Unit::Eggy(Ref<Unit> Egg) {
    if (isWorking()) Start_Egging(Egg);
}

Routine Unit::Start_Egging(Ref<Unit>) {
    // Lives as long as the routine, so the body rests between the eggs too: four eggs take 1.5 + 4
    // * 0.25 = 2.5 seconds.
    BodyAtRest rest(MyRB);
    co_await seconds(laying_seconds);
    // Draws from a copy, which keeps Possible_Eggs whole for the next laying. Each entry is taken
    // out once drawn, so all are laid once, in random order.
    for (std::vector<Ref<Unit>> eggs = Possible_Eggs; !eggs.empty();) {
        const auto next = eggs.begin() + Random::below(static_cast<int>(eggs.size()));
        const Ref<Unit> egg = *next;
        eggs.erase(next);
        GameManager::instance->SummonUnit(egg, EggPosition->position().xy(), this);
        if (SoundManager::instance) SoundManager::instance->PlayThis(SoundManager::instance->EggSound, position().xy(), 1);
        // Measured anew for each egg: with 200 missing the first asks for 1, and the next for less
        // if that was healed.
        TakeHeal(missingHealth(*this) * heal_for_an_egg, this);
        co_await seconds(egg_seconds);
    }
}
