// What moves without hands: the unit itself, and things that it lifts and throws.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/pooled_things.h"
#include "combat/shots/projectile.h"
#include "combat/signs.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/log.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "engine/physics/named_layers.h"
#include "ui/audio/sound_manager.h"
#include "unit/abilities/using_abilities.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"
#include "world/blocks/moving.h"

#include <algorithm>
#include <cmath>
#include <ranges>
#include <utility>

namespace {

// the shift
constexpr double shift_seconds = 0.35;
constexpr float shift_force = 105, shift_drag = 3;                       // force x the speed of a roll
constexpr float others_shot = 0.25f, others_explosion = 0.5f;            // share of the player's
constexpr float explosion_radius = 0.35f, explosion_share = 0.5f;        // of what the shots of these shifts did
constexpr float explosion_damage = 0.5f, explosion_per_level = 0.15f;
constexpr float explosion_throws = 30, explosion_push = 70, explosion_lift = 150;   // the first in percent

// what any roll sets off
constexpr int mac10_rounds = 12;
constexpr float ranger_rage = 0.2f;                                      // of a strong attack's cost
constexpr float guerilla_hides = 25, guerilla_seconds = 3;               // percent

// telekinesis
constexpr float reach = 0.3f, reach_of_others = 0.5f;
constexpr float others_throw = 1 / 3.f;
constexpr double lock_out_seconds = 1, second_throw_seconds = 0.15, held_seconds = 2.5;
constexpr float second_damage = 6.5f, second_per_level = 0.35f, second_per_step = 0.2f;
constexpr float lift_again_seconds = 1.5f;

float levelOf(const Unit& unit) { return static_cast<float>(unit.MyUnitData->Level); }
std::string eitherSide() { return flipCoin() ? "RIGHT" : "LEFT"; }

// --- the shift

// However it ends, the body gets its weight and its colours back.
class Shift {
public:
    // While this object lives, Shifting is up, which keeps PhaseShift from starting a second
    // shift, and the body has a drag that wears down the push.
    explicit Shift(Unit& unit) : unit_(&unit), up_(unit.Shifting) {
        unit.MyRB->drag = shift_drag;
        unit.ChangeMAT(GameManager::instance->PhaseShiftMat);
    }
    ~Shift() {
        // The unit can be gone before the shift is over; unit_ is then empty, and there is nothing
        // to restore.
        if (!unit_) return;
        if (unit_->MyRB) unit_->MyRB->drag = 0;
        unit_->ChangeMAT(unit_->MyDefaultMat);
    }
    // A copy would end too, and take drag and colours back in the middle of the shift.
    Shift(const Shift&) = delete;

private:
    Ref<Unit> unit_;
    FlagUp up_;
};

void leaveShot(Unit& unit) {
    if (!unit.PS_Proj || !PoolerManager::instance) return;
    const Ref<Effect> effects[] = {unit.PS_Effect_Lv1, unit.PS_Effect_Lv2, unit.PS_Effect_Lv3, unit.PS_Effect_Lv4, unit.PS_Effect_Lv5};
    // A level outside 1 to 5 gets the first effect; the index below is level - 1 and would
    // otherwise leave the array.
    const int level = unit.Current_PS_Level >= 1 && unit.Current_PS_Level <= 5 ? unit.Current_PS_Level : 1;
    // At level 10 the player's shot starts from 2.5 and anybody else's from 0.625, before
    // strengthened.
    const float base = unit.GiveMeBasicPSDMG() * (unit.isPlayer ? 1 : others_shot);
    PoolerManager::instance->Summon_Projectile(unit.PS_Proj, &unit, unit.LookingRight, effects[level - 1], middleOf(unit), false, {},
                                               strengthened(&unit, base, DamageType::Elemental, DamageSort::Ability), unit.Current_Elemental_Penetration, 0,
                                               Melee_Special_Type::None);
}

void explode(Unit& unit) {
    // At level 10 with 10 stored in PhaseShift_DMG_Stack this is 5 + 0.5 + 1.5 = 7, and 3.5 for
    // others than the player.
    float base = explosion_share * unit.PhaseShift_DMG_Stack + explosion_damage + explosion_per_level * levelOf(unit);
    if (!unit.isPlayer) base *= others_explosion;
    const float damage = strengthened(&unit, base, DamageType::True, DamageSort::Ability);
    for (Ref<Unit> enemy : enemiesAround(unit, explosion_radius)) {
        // One hit can set off more and take away others on the list before their turn.
        if (!enemy) continue;
        hurt(enemy, damage, &unit, {.sort = DamageSort::Explosion});
        if (unit.isPlayer && succeeds(explosion_throws)) enemy->Launched_Into_Sky(eitherSide(), explosion_push, explosion_lift);
    }
    showAt(middleOf(unit), &NamedEffects::VoidExplosion);
    // Spent even if nobody stood near, so the next explosion starts from what is stored after this
    // one.
    unit.PhaseShift_DMG_Stack = 0;
}

void refillMac10(Unit& unit, const ItemData& weapon) {
    // 15 rounds with a bonus of 1.5 make 22.5, rounded up to 23.
    const int magazine = static_cast<int>(std::ceil(unit.Current_BonusMag * static_cast<float>(weapon.Max_Magazine_Capacity)));
    int& inserted = unit.CurrentWeapon->Inserted_Ammo;
    // The least of the room left, 12, and what is carried: with 18 of 23 loaded and 40 carried, 5
    // rounds go in.
    const int rounds = std::min({magazine - inserted, mac10_rounds, unit.CurrentAmmo->Stack});
    // A magazine filled beyond its size gives a number below zero, which would move rounds back
    // into the stack.
    if (rounds <= 0) return;
    inserted += rounds;
    unit.CurrentAmmo->Stack -= rounds;
}

// --- telekinesis

void setAfloat(Throwable& thing, bool on) {
    if (thing.MySelfRot) thing.MySelfRot->setOn(on);
    if (!thing.MyRB) return;
    // Physics lets go of the thing while it hangs, so the follower alone moves it; dropping it
    // gives it body and weight back.
    thing.MyRB->simulated = !on;
    thing.MyRB->gravityScale = on ? 0 : 1;
}

// The thing hangs on a follower, which flies to `hand`: the point beside the unit where lifted things hover.
Ref<FollowPlayer> lift(Throwable& thing, Ref<Object> hand) {
    Object& body = thing.object();
    const Ref<FollowPlayer> follower = PoolerManager::instance->Summon_Follower(body.position().xy());
    if (!follower) return nullptr;   // it stays where it is
    setAfloat(thing, true);
    if (thing.MySRz.empty()) thing.MySRz = body.allBelow<SpriteRenderer>();
    for (Ref<SpriteRenderer> part : thing.MySRz) part->sortingLayer = SortingLayer::FX;
    follower->TargetTransfrom = hand;
    // This link is what WaitAndDoubleThrow compares to see whether the follower still carries the
    // same thing.
    follower->MyChiled = &body;
    body.setParent(&follower->object());
    follower->object().setOn(true);
    follower->setOn(true);
    return follower;
}

void drop(Throwable& thing, Ref<FollowPlayer> follower) {
    const Ref<Object> scene = &SceneLoader::instance->object();
    // Out of the follower first, or the thing would go back to the pool with it.
    thing.object().setParent(scene);
    setAfloat(thing, false);
    thing.object().setLayer(Layer::Thrown);
    if (follower) {
        follower->MyChiled = nullptr;
        follower->GoBackToPooler();
    }
    GameManager::instance->WaitAndMakeItThrowableAgain(&thing.object(), lift_again_seconds);
}

std::vector<Ref<Buff>> buffsOf(const Unit& unit, const Throwable& thing) {
    const BuffManager& buffs = *BuffManager::instance;
    std::vector<Ref<Buff>> carried;
    if (thing.Throwable_Bonus_OnHitBuff) carried.push_back(thing.Throwable_Bonus_OnHitBuff);
    if (unit.Kine_BreakArmor_Enabled) carried.push_back(buffs.Kine_Breaker);
    if (unit.Kine_Elemental_Enabled) carried.push_back(Random::pick(std::vector{buffs.Kine_Ignite, buffs.Kine_Freeze, buffs.Kine_Electricute}));
    // Buffs that are not set drop out here instead of travelling with the shot.
    std::erase(carried, nullptr);
    return carried;
}

// The thing rides on the shot that strikes for it.
void hurl(Unit& unit, Throwable& thing, Ref<FollowPlayer> follower, float base, float penetration) {
    PoolerManager& pool = *PoolerManager::instance;
    if (!unit.KineProj) unit.KineProj = pool.Kine_Proj;
    if (!unit.KineProj_Effect) unit.KineProj_Effect = pool.Kine_Effect;
    float damage = strengthened(&unit, base, DamageType::Physical, DamageSort::Ability);
    // For those whom the player does not steer, 9 becomes 3.
    if (unit.MyAI != AI::None) damage *= others_throw;
    const Ref<Projectile> shot = unit.KineProj ? pool.Summon_Projectile(unit.KineProj, &unit, unit.LookingRight, unit.KineProj_Effect, follower->position().xy(), false,
                                                                        buffsOf(unit, thing), damage, penetration, 0, Melee_Special_Type::None)
                                               : nullptr;
    // Without a shot the thing falls where it hangs and can be lifted again after 1.5 s.
    if (!shot) return drop(thing, follower);
    follower->object().setPosition(shot->position());
    follower->object().setParent(&shot->object());
    // Switched off, so that it no longer flies to the hand but goes along with the shot, its new
    // parent.
    follower->setOn(false);
    shot->Kine_Attached_Follower = follower;
    if (SoundManager::instance) play(SoundManager::instance->OnKineLaunch, unit);
}

// Needs at least two things, since things[1] is read; liftSomething asks for that before the call.
void tellSecondChoice(const std::vector<Ref<Object>>& things) {
    logInfo("세컨드 파인드 스타트디드 리스트 수 : " + std::to_string(things.size()));
    logInfo("세컨드 파인드 스타트디드 리스트 수 (after) : " + std::to_string(things.size() - 1));
    for (Ref<Object> thing : things | std::views::drop(1)) logInfo(thing->name());
    logInfo("서치 컴플리티드 제 2 쓰로워블 : " + things[1]->name());
}

void liftSomething(Unit& unit) {
    std::vector<Ref<Object>> things = GameManager::instance->GetThrowables(middleOf(unit), unit.MyAI == AI::None ? reach : reach_of_others);
    // Height is left out: only the distance to the side counts. Equal ones keep the order in which
    // GetThrowables gave them.
    std::ranges::stable_sort(things, {}, [&](Ref<Object> thing) { return std::abs(thing->position().x - unit.position().x); });
    // The slots are emptied first, so a lift that fails leaves nothing old behind for the next
    // throw.
    unit.Current_Kine_ThrowableGameObject = unit.Current_Kine_ThrowableGameObject_2 = nullptr;
    unit.Current_Kine_Throwable = unit.Current_Kine_Throwable_2 = nullptr;
    // With nothing in reach a rock is summoned at the unit's own place; the next line covers the
    // case that there is none either.
    if (things.empty()) things.push_back(PoolerManager::instance->SummonRock(unit.position().xy()));
    if (!things.front()) return;

    const auto take = [&](Ref<Object> thing, Ref<Object> hand, Ref<Object>& held, Ref<Throwable>& throwable, Ref<FollowPlayer>& follower) {
        // Without a spot of its own the thing hovers at MidPoint. The slots are filled only after
        // the lift has worked.
        follower = lift(*thing->get<Throwable>(), hand ? hand : unit.MidPoint);
        if (!follower) return;
        held = thing;
        throwable = thing->get<Throwable>();
    };
    take(things[0], unit.KinePot, unit.Current_Kine_ThrowableGameObject, unit.Current_Kine_Throwable, unit.Follower);
    if (!unit.Current_Kine_Throwable) return;
    if (unit.Kine_Double_Enabled && things.size() > 1) {
        tellSecondChoice(things);
        take(things[1], unit.KinePot_2, unit.Current_Kine_ThrowableGameObject_2, unit.Current_Kine_Throwable_2, unit.Follower_2);
    }

    if (SoundManager::instance) play(SoundManager::instance->OnKine, unit);
    // Makes the next call of Kine throw instead of lift. The charge is not spent until then.
    unit.ReadyToThrow = true;
    if (unit.Kine_Shield_Enabled) unit.AddBuff(BuffManager::instance->Kine_Shield, &unit);
    if (unit.Kine_BreakArmor_Enabled) unit.AddBuff(BuffManager::instance->Kine_IncArmor, &unit);
    openThirdEye(unit);
}

void throwIt(Unit& unit, bool paid) {
    Throwable& thing = *unit.Current_Kine_Throwable;
    // Damage_Ratio counts only above 1: at level 10 the base is 10, a thing of 0.5 leaves it
    // there, and one of 1.5 makes it 15.
    hurl(unit, thing, unit.Follower, unit.GiveMeBasicKINEDMG() * std::max(thing.Damage_Ratio, 1.f), unit.Current_Physical_Penetration);
    if (unit.Kine_Double_Enabled && unit.Current_Kine_Throwable_2) unit.WaitAndDoubleThrow();
    if (paid) unit.Current_KineStack -= 1;
    unit.KineAvailableCheck();
    unit.ReadyToThrow = false;
    // The thing now belongs to the shot; left in this slot, it would be pulled out of the air by
    // ReleaseKineObject.
    unit.Current_Kine_Throwable = nullptr;
    unit.Goto_Combat_State();
    openThirdEye(unit);
    unit.OnAbilityUse(unit.MyUnitData->Origin_KineCooldown);
}

}  // namespace

// --- the shift

void Unit::PhaseShift(bool ApplyCooldown) {
    if (Shifting || !isWorking()) return;
    if (PhaseShift_Attack_Enabled) leaveShot(*this);
    // Must come before the charge is taken off below: the routine reads the count at its start,
    // and 1 tells it that this is the last shift.
    Shiftf();
    showOn(this, &NamedEffects::PhaseShift);
    // At a speed of 2, looking left, this is 105 * 2 * -1 = -210.
    MyRB->addForce({shift_force * Current_Tumble_Speed * (LookingRight ? 1.f : -1.f), 0});

    if (ApplyCooldown) MyUnitData->Current_TumbleStack -= 1;
    if (MyUnitData->Current_TumbleStack == 0 && Perk_Status_Ninja_Master && !NinjaBuff_Blocked) {
        AddBuff(BuffManager::instance->Njnja_MASTER_Buff, this);
        WaitAndEnableNjnjaMasterBuff();
    }
    Start_Loop_TumbleCooldown();
    TumbleAvailableCheck();
    AddBuff(On_Tumble_Buff, this);
    openThirdEye(*this);
    OnTumbleEffect();
    OnAbilityUse(MyUnitData->Origin_TumbleCooldown);
}

Routine Unit::Shiftf() {
    const bool isLast = MyUnitData->Current_TumbleStack == 1;
    {
        // The block ends before the explosion, so Shifting is down and drag and colours are back
        // by then.
        Shift shift(*this);
        co_await seconds(shift_seconds);
    }
    if (isLast && PhaseShift_Explosion_Enabled) explode(*this);
}

void Unit::OnTumbleEffect() {
    if (const Ref<ItemData> weapon = weaponInHand(*this)) {
        if (weapon->Mac10 && CurrentAmmo) refillMac10(*this, *weapon);
        if (weapon->isRangerBow) Generate_Rage(Current_Rage_Cost * ranger_rage);
        if (weapon->isDeamonHunterCrossBow) AddBuff(BuffManager::instance->DeamonHunterBuff, this);
        AmmoCheck();
    }
    // The chance is drawn last, so a roll during the pause costs no draw, and the pause starts
    // only after a success.
    if (Perk_Status_Guerilla_Master && !GuerillaLastTumble_IsInCooldown && succeeds(guerilla_hides)) {
        GuerillaLastTumbleCooldownf();
        Cloak_Engaged(guerilla_seconds);
    }
    if (!isPlayer) return;
    Try_Combat_Hunger_Thirst();
    if (InCombat) Add_Combat_Fatigue();
}

void Unit::AE_FX_Charged() { showOn(this, &NamedEffects::Charged); }

// --- telekinesis

void Unit::Kine(bool ApplyCooldown) {
    if (AbilityBlocked || !Can_Kine || Kine_Cooldown || !Can_Kine_AV || !PoolerManager::instance) return;
    // One lock-out for both halves: a throw can follow its lift after a second at the earliest.
    KineCooldownf();
    if (ReadyToThrow && Current_Kine_Throwable && Follower) throwIt(*this, ApplyCooldown);
    else liftSomething(*this);   // also when what it held went with its place
}

// Real seconds, so slowed time does not stretch it.
Routine Unit::KineCooldownf() { return Hold(&Kine_Cooldown, realSeconds(lock_out_seconds)); }

// By then it may hold other things, or have dropped this one.
Routine Unit::WaitAndDoubleThrow() {
    // Kept in the routine, because the members can point elsewhere when the wait is over.
    const Ref<Throwable> thing = Current_Kine_Throwable_2;
    const Ref<FollowPlayer> follower = Follower_2;
    co_await seconds(second_throw_seconds);
    if (!thing || !follower || follower->MyChiled != &thing->object()) co_return;
    follower->object().setPosition(Vec3{middleOf(*this)});
    // At level 10 with a ratio of 1 the base is 6.5 + 3.5 = 10; with Current_KN_Level at 3 the
    // next line makes it 14.
    const float base = thing->Damage_Ratio * (second_damage + second_per_level * levelOf(*this));
    hurl(*this, *thing, follower, base * (1 + static_cast<float>(Current_KN_Level - 1) * second_per_step), Give_Me_PEN(DamageType::Physical));
    // A newer lift may have filled the slot meanwhile, and that thing must stay.
    if (Current_Kine_Throwable_2 == thing) Current_Kine_Throwable_2 = nullptr;
}

Routine Unit::WaitAndKine() {
    co_await seconds(held_seconds);
    // What is still held after 2.5 s is thrown without costing a charge.
    if (ReadyToThrow) Kine(false);
}

void Unit::ReleaseKineObject() {
    if (!Current_Kine_Throwable && !Current_Kine_Throwable_2) return;
    // The slot is emptied before drop runs. There the follower also loses its MyChiled, which
    // calls off a second throw that is still waiting.
    if (const Ref<Throwable> thing = std::exchange(Current_Kine_Throwable, nullptr)) drop(*thing, Follower);
    if (const Ref<Throwable> thing = std::exchange(Current_Kine_Throwable_2, nullptr)) drop(*thing, Follower_2);
    ReadyToThrow = false;
}
