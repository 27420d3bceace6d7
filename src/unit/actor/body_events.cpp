// Moments of an animation that change the body itself: digging in, coming out again, and the head that a nemesis loses.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/hits/area_attacks.h"
#include "combat/shots/pooler_manager.h"
#include "core/showing.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "items/item_enums.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"
#include "world/blocks/moving.h"

namespace {

constexpr int underground_order = -1;

// A scorpion strikes as it breaks out of the ground, and eats what it finds.
constexpr float breakout_radius = 0.25f, breakout_damage = 1.5f, breakout_base_share = 2;
constexpr float breakout_heal = 0.2f, breakout_heal_of_the_strong = 0.1f;

constexpr float head_push_min = 10.5f, head_push_max = 50.5f, head_lift_min = 50.5f, head_lift_max = 70.5f;
constexpr int head_spin_min = 500, head_spin_max = 1054;   // degrees a second
constexpr double head_spin_seconds = 0.75;
constexpr float headless_health_min = 0.5f, headless_health_max = 0.75f;

// Gives all renderers one layer and one order, so differences between them are lost.
void drawAt(Unit& unit, SortingLayer layer, int order) {
    for (Ref<SpriteRenderer> renderer : unit.ALL_SR) {
        renderer->sortingLayer = layer;
        renderer->order = order;
    }
}

}  // namespace

void Unit::AE_BurrowFX() {
    // With nothing to draw the whole burrowing is skipped, and the body stays in the physics.
    if (ALL_SR.empty()) return;
    showAt(position().xy(), BurrowFX);
    AE_BACKKKK();
    hide(EliteAura);
    hide(BossAura);
    // Out of the physics until AE_UnBurrowFX turns it on again.
    MyRB->simulated = false;
}

void Unit::AE_BACKKKK() {
    SetALL_SR();
    if (ALL_SR.empty()) return;
    // Has to be read before drawAt overwrites it with -1. One number stands for all renderers, so
    // after coming out they share the order of the first.
    Sort_Stored = ALL_SR.front()->order;
    drawAt(*this, SortingLayer::Ground, underground_order);
}

void Unit::AE_SR_ToBG() { AE_BACKKKK(); }

void Unit::AE_UnBurrowFX() {
    showAt(position().xy(), UnBurrowFX);
    SetAuraEffect();
    if (isScorpion) {
        const float base = breakout_base_share * MyUnitData->Current_DMG;
        // With Current_DMG 10 a base of 20 goes into Give_Me_FromDMG, and what comes back is
        // multiplied by 1.5.
        Slam({.Radius = breakout_radius,
              .HitFX = PoolerManager::instance->Just_Hit,
              .DMG = breakout_damage * Give_Me_FromDMG(base, DamageSort::Explosion, false, DamageType::Physical, WeaponType::None, nullptr),
              .SlamAtSelfPoint = true,
              .ExtraEffect = AirBorn});
        AddBuff(BuffManager::instance->Tribal_Shield, this);
        const bool strong = isEliteOrBoss(*this);
        // Of 200 maximum health an elite or boss regains 20, others 40.
        TakeHeal(Current_Max_HP * (strong ? breakout_heal_of_the_strong : breakout_heal), this);
    }
    drawAt(*this, SortingLayer::Default, Sort_Stored);
    MyRB->simulated = true;
}

void Unit::AE_CutoffHead() {
    if (Head_To_Remove) {
        show(Head_Bleed);
        Experimental_CutoffHead(this);
        PoolerManager::instance->Summon_FX(DamagedFX_Big, Head_To_Remove->position().xy());
    }
    // Shown even when there is no head to remove.
    show(TentacleHead);
    if (isNemesis) {
        // Scales the ratio rather than the health itself: 0.8 becomes something between 0.4 and
        // 0.6, and UpdateStat has to follow for the change to take hold.
        MyUnitData->Origin_HP_Ratio *= Random::real(headless_health_min, headless_health_max);
        UpdateStat();   // he gets up with what is left of it
        hide(Head_To_Remove);
    }
    SoundManager& sounds = *SoundManager::instance;
    AttackNoises = StaggerNoises = DeathNoises = sounds.Nemesis_Sound_Pack;
    sounds.PlayThis(sounds.Nemesis_Transformed, position().xy());
}

// The head flies away from whoever struck it.
Routine Unit::Experimental_CutoffHead(Ref<Unit> FromUnit) {
    // Cut loose first, so that the body's later moves no longer drag the head along.
    Head_To_Remove->setParent(nullptr);
    HeadRB->simulated = true;
    // An attacker at x 1 and a body at x 2 give 1, a push to the right; equal places give -1.
    const float side = FromUnit->position().x < position().x ? 1.f : -1.f;
    HeadRB->addForce({side * Random::real(head_push_min, head_push_max), Random::real(head_lift_min, head_lift_max)});
    HTR_SR->Speed = static_cast<float>(Random::whole(head_spin_min, head_spin_max));
    HTR_SR->setOn(true);
    // The turning ends after this, but HeadRB stays simulated.
    co_await seconds(head_spin_seconds);
    HTR_SR->setOn(false);
}
