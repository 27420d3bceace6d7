// Whom a shot meets on its way, who gets out of it, and what happens when it arrives.
#include "buffs/buff.h"
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/hits/effect.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooled_things.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "core/translator.h"
#include "engine/animation/animator.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/drawing/lines.h"
#include "engine/drawing/particles.h"
#include "engine/drawing/shapes.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "items/item_database.h"
#include "ui/audio/sound_manager.h"
#include "ui/floating_text.h"
#include "ui/ui_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"
#include "world/blocks/moving.h"
#include "world/environment/door.h"

#include <cmath>
#include <utility>

namespace {

// getting out of the way
constexpr float musket_sure_distance = 0.3f, musket_miss_chance = 33;   // percent
constexpr float friendly_fire_share = 0.5f;                             // of the shooter's chance to miss
constexpr float blind_miss_chance = 50;
constexpr float heavy_gun_swing_miss = 0.5f;
constexpr float badly_hurt = 0.33f;                                     // share of the health
constexpr float heard_from = 0.25f;                                     // blows that reach no further make no whistle
constexpr float pass_by_volume = 2;

// arrival
constexpr float strong_foe_haste = 0.75f;                               // elites and bosses wait less
constexpr float deflection_distance = 0.15f, deflected_share = 0.5f, racket_wear = 0.125f;
constexpr int most_hit_sights = 2;
constexpr float fast_shot = 5;                                          // is put back to where it hit
constexpr float thunder_line_seconds = 0.25f;
constexpr float first_burst_share = 0.66f;
constexpr float lift_again_seconds = 1.5f;
constexpr float deepest_fall = 2;

using Units = std::vector<Ref<Unit>>;

// The unit must have its data: nothing here checks for it.
int teamOf(const Unit& unit) { return unit.MyUnitData->Team; }

// The words are named by a pointer to a member of Translator, so they are looked up only once both
// managers are known to exist.
void say(Ref<StringData> Translator::* words, Vec2 place) {
    if (FloatingTextManager::instance && Translator::instance) FloatingTextManager::instance->DisplayThisText((*Translator::instance).*words, Vec3{place});
}

// Empty slots may be passed in, since Summon_FX answers a missing template with nothing. The pool
// itself must exist.
void show(Ref<FX> sight, Vec2 place) { PoolerManager::instance->Summon_FX(sight, place); }

// A sight that follows people follows the one whom the shooter is after.
Ref<FX> showOnTrail(Ref<FX> sight, Vec2 place, const Unit* shooter) {
    Ref<FX> shown = PoolerManager::instance->Summon_FX(sight, place);
    if (shown && shown->TrackTarget && shooter && shooter->Current_Target) shown->TrackTargetf(shooter->Current_Target);
    return shown;
}

void addBuff(Unit& unit, Ref<Buff> buff, Ref<Unit> from) {
    if (buff) unit.AddBuff(buff, from);
}

// The buff comes only outside the cooldown, which is started along with it, so a shot that passes
// for several frames does not renew it each time.
void beCunning(Unit& unit) {
    if (!unit.Perk_Status_Cunning_Master || unit.Cunning_IsInCooldown) return;
    addBuff(unit, BuffManager::instance->CunningMasterBuff, &unit);
    unit.Start_Cunning_Cooldown();
}

// Effects are compared by identity: the shot must carry the very first effect in the list of the
// weapon held now. Evades lets such a shot skip all dodging.
bool firesFirstEffectOfPrecisionWeapon(const Unit& shooter, Ref<Effect> effect) {
    if (!holds(shooter, &ItemData::isPercisionWeapon)) return false;
    const std::vector<Ref<Effect>>& effects = weaponInHand(shooter)->Effects;
    return !effects.empty() && effects.front() == effect;
}

// The result may fall below zero: 10 to dodge and 5 to miss, less 20 against dodging, make -5,
// which Evades takes as a sure hit. The extra for the badly hurt counts from 33% of health
// downwards.
float dodgeChance(const Unit& unit, const Unit& shooter, Melee_Special_Type blow) {
    float chance = unit.Current_DodgeChance + shooter.Current_MissChance - shooter.Current_AntiDodge;
    if (blow == Melee_Special_Type::LMG) chance += heavy_gun_swing_miss;
    if (unit.Current_33Dodge_Ratio > 0 && healthShare(unit) <= badly_hurt) chance += unit.Current_33Dodge_Ratio;
    return chance;
}

// What sticks in somebody can often be taken from him later.
void leaveSpentShot(const Projectile& shot, Unit& unit) {
    const ItemDataManager* items = ItemDataManager::instance.get();
    if (!items) return;
    // Each row is a flag of the shot, the item it leaves and the chance for that in percent. A row
    // whose flag is unset costs no roll.
    const struct { bool is; Shared<Item> item; float chance; } spent[] = {
        {shot.isArrow, items->Arrow, 60},
        {shot.isBolt, items->Bolt, 70},
        {shot.isThrowingDagger, items->ThrowingDagger, 85},
        {shot.isThrowingAxe, items->ThrowingAxe, 75},
    };
    for (const auto& one : spent) {
        if (!one.is || !one.item || !succeeds(one.chance)) continue;
        // The stack is set on a copy, because the item in the database is the pattern for all
        // later ones.
        const Shared<Item> left = one.item->ShallowCopy();
        left->Stack = 1;
        unit.AddItem(left);
    }
}

// Whoever sees badly may hit his friends.
bool isMeant(const Unit& unit, const Unit& shooter) {
    if (&unit == &shooter) return false;
    // The player never fires blindly. Another shooter with a chance of 40 to miss is tested at 20,
    // and the test is made anew at each call.
    const bool firesBlindly = shooter.Current_MissChance > 0 && !shooter.isPlayer &&
                              Orvik_ChanceMaker::GetThisChanceResult(shooter.Current_MissChance * friendly_fire_share);
    if (!firesBlindly && teamOf(unit) == teamOf(shooter)) return false;
    // Firing blindly lifts only the rule about teams. The truce with the player, which either side
    // may hold, and the cloak still protect.
    const bool haveTruce = (teamOf(unit) == player_team && shooter.IgnorePlayer) || (unit.IgnorePlayer && teamOf(shooter) == player_team);
    return !haveTruce && !unit.Cloaked;
}

// What burns on goes on burning there, and not at the chest that it hit.
Vec2 groundBelow(Vec2 here) {
    const std::vector<RayHit> ground = rayCast(here, {0, -1}, deepest_fall, solid_layers);
    // With no ground within 2 units below, the given place itself is used.
    return ground.empty() ? here : ground.front().point;
}

}  // namespace

// Takes a contact from flight and decides whether it counts. A unit goes through Evades and then
// HitUnit, the ground through HitGround; a collider on the ground layer that belongs to a unit can
// go through both.
void Projectile::OnContact(Vec2 ThisHit, Ref<Collider> collision, bool OverlapContact) {
    const Vec2 place = OverlapContact ? position().xy() : ThisHit;
    const bool isGround = collision->object().layer() == Layer::Ground;
    // A shot with a limit of 3 ignores further units after its third, but the ground still stops
    // it.
    if (Pierce_Limit > 0 && Current_Pierced_Count >= Pierce_Limit && !isGround) return;
    // A shot that doesn't pierce is spent with its first hit, even while it still waits for its
    // effect.
    if (!Pierce && (Contacted || Arriving)) return;
    // The reach is measured along x from Start_Pos, and its end is excluded: with a reach of 0.9,
    // a contact 0.9 away is already too far.
    if (std::abs(Start_Pos.x - place.x) >= Max_Distance_To_Travel_) return;

    const Ref<Unit> unit = unitOf(*collision);
    if (Detonate_On_Unit_Impact_ButDoNotGoback && unit == CollUnit) return;
    if (unit && (unit->isDummy || unit->isGhost || unit->CanNotHitByProj || contains(AlreadyContacted_Dic, unit))) return;

    // HitUnit may send the shot back to the pool or out again. The count then differs, and this
    // ground belongs to a flight that is over.
    const int flight = Flight;
    // A shot that lies on the ground hurts nobody by touch, and without an owner there is nobody
    // to judge friend and foe by.
    if (!Grounded && unit && Current_Owner && unit->MyUnitData->Alive && unit->ThisUnit_Is_Fully_Operatable) {
        if (Evades(*unit, place)) return;
        HitUnit(unit, place);
    }
    if (isGround && Flight == flight) HitGround(*collision, place);
}

// Whether the shot goes past somebody: friends, the unseen, and those who roll, dodge or are lucky.
bool Projectile::Evades(Unit& unit, Vec2 place) {
    // OnContact has made sure that there is an owner. The checks run from the certain to the
    // lucky, and the first that applies decides.
    Unit& shooter = *Current_Owner;
    if (!isMeant(unit, shooter)) return true;
    // Standing before the rest, this overrides the musket's miss, rolling, blindness and luck, but
    // not friendship, truce or cloak.
    if (firesFirstEffectOfPrecisionWeapon(shooter, Current_Effect)) return false;

    // From 0.3 units on, a musket misses one time in three. That is the shooter's failure, so the
    // target gets no reward for dodging.
    if (std::abs(Start_Pos.x - place.x) > musket_sure_distance && holds(shooter, &ItemData::isMusket) && succeeds(musket_miss_chance)) {
        say(&Translator::Missed, place);
        return true;
    }
    const auto getAway = [&] {
        beCunning(unit);
        // A shot meets the same unit for several frames while it flies past. Missed remembers whom
        // it passed last, so the whistle sounds once and not in each of those frames.
        if (std::exchange(Missed, Ref(&unit)) != &unit && Max_Distance_To_Travel_ > heard_from) PlayPassBySound(unit.position().xy());
        unit.Try_OnDodgeEffect();
        return true;
    };
    const bool dodges = unit.Dodging || unit.CurrentState == UnitState::Tumbling || unit.CurrentState == UnitState::Attacking_Strong;
    if (unit.isPlayer && unit.CanDodge && dodges) {
        // Those same frames would stack up messages, so one is shown and the next must wait until
        // the manager allows it. The dodge itself counts regardless.
        if (const Ref<FloatingTextManager> texts = FloatingTextManager::instance; texts && !texts->PlayerJustDisplayedMiss) {
            say(&Translator::Missed, place);
            texts->WaitAndEnableMissMessage();
        }
        return getAway();
    }
    if (shooter.Blineded && succeeds(blind_miss_chance)) {
        say(&Translator::Missed, place);
        return getAway();
    }
    const float chance = dodgeChance(unit, shooter, Current_MST);
    // The roll stands last, so it is made only when luck can decide at all. A unit that is blocked
    // or afraid can't dodge by luck, though the player can still roll away above.
    if (chance <= 0 || unit.Passive_Dodge_Blocked || unit.Feared || !Orvik_ChanceMaker::GetThisChanceResult(chance)) return false;
    say(&Translator::Missed, place);
    const BuffManager& buffs = *BuffManager::instance;
    addBuff(unit, buffs.Passive_DodgeBlock_3sec, &unit);
    addBuff(unit, buffs.OnAutoDodgeDebuff, &unit);
    addBuff(shooter, buffs.AntiBlind, &shooter);
    // One lucky roll settles the whole flight. Without this entry the next frame would roll again,
    // and the shot would probably hit after all.
    AlreadyContacted_Dic.push_back(&unit);
    return getAway();
}

void Projectile::HitUnit(Ref<Unit> unit, Vec2 place) {
    Unit& shooter = *Current_Owner;
    // Having struck a friend through bad sight, the shooter gets the same buff as after a lucky
    // dodge.
    if (shooter.Current_MissChance > 0 && teamOf(*unit) == teamOf(shooter)) addBuff(shooter, BuffManager::instance->AntiBlind, &shooter);
    ImpactPoint = place;
    shooter.RecentlyHitPosition = Vec3{place};
    // The count is compared before it is raised: 0 and 1 show the sight, 2 no longer does.
    if (How_Many_Time_OnEffectFX++ < most_hit_sights) show(OnEffectFX, place);

    // A hook keeps its speed and is not marked as arriving, since it still has its way back.
    const bool stops = !Pierce && !IsHook;
    if (stops) Current_Speed = 0;
    // The first unit is always pierced; the roll starts with the second. With a limit of 3, a
    // failure sets the count to 3 and the next line makes it 4: this unit is still struck, and
    // OnContact turns later ones away.
    if (Pierce_Fail_Chance > 0 && Current_Pierced_Count >= 1 && Orvik_ChanceMaker::GetThisChanceResult(Pierce_Fail_Chance)) Current_Pierced_Count = Pierce_Limit;
    ++Current_Pierced_Count;
    // Set before the arrival begins, so that contacts during the delay are refused.
    Arriving = stops;
    if (Detonate_On_Unit_Impact || Effect_DelayTime == 0) Arrivef_NoDelay(unit);
    else Arrivef(Effect_DelayTime, unit);
}

void Projectile::HitGround(Collider& wall, Vec2 place) {
    if (Grounded && OnGroundColl_Death) return;   // lies there until it bursts
    const int flight = Flight;
    I_Hit_The_Wall = Grounded = true;
    if (!Pierce) Current_Speed = 0;
    const Ref<Unit> shooter = Current_Owner;
    // What doesn't die on the ground merely stops here, unless it pierces, and lies there as
    // Grounded.
    if (OnGroundColl_Death) {
        const Ref<FX> hitEffect = Current_Effect ? Current_Effect->HitEffect : nullptr;
        const Ref<GroundOnCollisionFXContainer> answer = wall.get<GroundOnCollisionFXContainer>();
        // NoEffect_IfCollWithWall silences the effect's sight on plain ground, but ground with an
        // answer of its own shows it anyway. The second sight is that answer, or else the common
        // Ting_FX.
        if (hitEffect && (answer || !NoEffect_IfCollWithWall)) show(hitEffect, place);
        if (hitEffect) show(answer ? answer->GOCFX : PoolerManager::instance->Ting_FX, place);
        ImpactPoint = place;
        if (shooter) shooter->RecentlyHitPosition = Vec3{place};
        Arrivef_NoDelay(nullptr);
        if (!isAOE) {   // a burst has its own sights, and its own end
            show(OnDeathFX, place);
            show(OnDeathFX2, place);
            // Arrived puts most shots away by itself, but leaves a piercing one flying; this sends
            // that one back. The count keeps a shot whose flight has ended from being returned
            // twice.
            if (Flight == flight) GoBackToPooler(false);
        }
        Current_Speed = 0;
        // Counting the pierces as used up makes OnContact refuse units from now on, where there is
        // a limit.
        Current_Pierced_Count = Pierce_Limit;
        if (object().isActive()) object().setPosition(Vec3{place});
    }
    if (!wall.object().hasTag("Door")) return;
    logInfo("도어샷");
    // A shooter without an AI has no use for the news. For the others, a shot that meets a door
    // tells them that one is in the way.
    if (!shooter || shooter->MyAI == AI::None) return;
    shooter->AI_Door_Detected_Far = true;
    shooter->DetectedDoor = wall.object().getUpward<Door>();
}

void Projectile::PlayPassBySound(Vec2 Pot) {
    if (OnDodge_PlayBulletPassBy && SoundManager::instance) SoundManager::instance->PlayThis_Random(SoundManager::instance->PassBySounds, Pot, pass_by_volume);
}

void Projectile::Arrivef_NoDelay(Ref<Unit> CU) {
    // False means that the shot was deflected and is already on a new flight, which the old
    // arrival must not touch.
    if (BeginArrival(CU)) EndArrival(CU);
}

Routine Projectile::Arrivef(float Wait, Ref<Unit> CU) {
    if (!BeginArrival(CU)) co_return;
    if (CU) AlreadyContacted_Dic.push_back(CU);   // while it waits, nobody is met twice
    // A delay of 1 second becomes 0.75 for elites and bosses.
    co_await seconds(Current_Owner && isEliteOrBoss(*Current_Owner) ? Wait * strong_foe_haste : Wait);
    // The entry must go before the arrival ends, because Arrived strikes only those who are not in
    // the list.
    std::erase(AlreadyContacted_Dic, CU);
    EndArrival(CU);
}

// Whoever deflects sends the shot back at half its strength.
bool Projectile::BeginArrival(Ref<Unit> unit) {
    // Otherwise the life time could run out between the contact and its effect.
    CR_LifeTimer.stop();
    // Also set to nobody when the ground is hit, which is how the burst later knows that there is
    // no unit for a second one.
    CollUnit = unit;
    ReleaseKineticObject();
    if (!ParticlesToTurnOff.empty()) {
        logInfo("NO EMIIT!");
        for (Ref<Particles> particles : ParticlesToTurnOff) particles->stop();
    }

    const Ref<Unit> shooter = Current_Owner;
    // Only an enemy's shot can be deflected, and only once: Deflected is checked here so that two
    // deflecting units can't send it to and fro.
    if (!unit || !shooter || !unit->Deflecting || teamOf(*unit) == teamOf(*shooter) || Deflected || Can_Not_Be_Deflected) return true;
    // At 0.15 units or nearer, the blow lands in spite of the deflecting.
    if (distance(*unit, *shooter) <= deflection_distance) return true;
    std::vector<Ref<Buff>> buffs = My_Buffs_To_Apply;
    for (Ref<Buff> inserted : {InsertedBuff, InsertedBuff2, InsertedBuff_ALT})   // the new launch inserts them again
        if (inserted) std::erase(buffs, inserted);
    // Copied because Launch starts a new flight in this same object, while the old place is still
    // needed for the words and the sight.
    const Vec2 place = ImpactPoint;
    // The deflector becomes the owner, and the shot flies towards the old shooter: right if the
    // deflector stands to his left. Damage of 20 goes back as 10, with the penetration unchanged.
    Launch(unit, unit->position().x < shooter->position().x, Current_Effect, place, isCrit, buffs, MyFromDMG * deflected_share, MyPen, 0, Melee_Special_Type::None);
    // Set after the launch, so that it marks the new flight.
    Deflected = true;
    say(&Translator::Deflected, place);
    show(PoolerManager::instance->Ting_FX, place);
    if (holds(*unit, &ItemData::isTenis)) unit->ReduceDurability(racket_wear, unit->CurrentWeapon);
    return false;
}

void Projectile::EndArrival(Ref<Unit> unit) {
    // All that is needed after the arrival is read first, since the arrival may put the shot away
    // or send it out anew and so change its fields.
    const bool thunders = OnColl_Create_ThunderLine;
    const Vec3 from = StartedPosition, to{ImpactPoint};
    const Ref<Unit> shooter = Current_Owner;
    // The exchange stands last in the chain, so the mark is set only by a player's shot that is
    // not grounded. Later hits of a piercing shot then leave the displayed unit alone.
    const bool namesTarget = shooter && shooter->isPlayer && !Grounded && !std::exchange(First_Target_Accquired, true);
    if (isAOE) Arrived_AOE();
    else Arrived(unit);
    if (namesTarget && shooter && unit) {
        shooter->Recently_Attacked_Unit = unit;
        if (UIManager::instance) UIManager::instance->DisplayThisUnitHP(unit);
    }
    if (thunders) PoolerManager::instance->SummonLightning(from, to, thunder_line_seconds);
}

void Projectile::Arrived(Ref<Unit> Contacted_Unit) {
    const int flight = Flight;
    const bool stuck = Contacted_Unit && Attach_On_Collision;
    if (Contacted_Unit && !contains(AlreadyContacted_Dic, Contacted_Unit)) {
        StrikeUnit(Contacted_Unit);
        if (Flight != flight) return;   // the blow has ended it: the scene was left, or its bearer is gone
    }
    if (IsHook) return CatchWithHook(Contacted_Unit);
    if (Pierce) return;
    // A fast shot may have moved past the point of contact within one frame, so it is put back
    // there for its end. One that sticks is placed there too, after StrikeUnit has tied it to the
    // body.
    if ((Effect_DelayTime == 0 && Speed >= fast_shot) || Attach_On_Collision) object().setPosition(Vec3{ImpactPoint});
    // What sticks stays visible in the body for this time; everything else goes back now.
    if (stuck && CurrentlyAttachedUnit && Disappear_Later_Time > 0) WaitAndGoBackToPooler(Disappear_Later_Time);
    else GoBackToPooler(false);
}

void Projectile::StrikeUnit(Ref<Unit> unit) {
    const int flight = Flight;
    const Ref<Unit> shooter = Current_Owner;
    const Vec2 here = position().xy();
    // Entered before the blow, so that nothing the blow sets off can make this flight strike the
    // unit again.
    AlreadyContacted_Dic.push_back(unit);
    Contacted = true;
    if (Current_Effect) Current_Effect->Do(unit, shooter, ImpactPoint, here, isCrit, MyFromDMG, MyPen, MyBS, Current_MST);
    // The effect may have ended the flight or removed the unit, and then neither may be touched.
    if (Flight != flight || !unit) return;

    if (Attach_On_Collision && unit->object().isActive()) {
        const bool grows = unit->HasBirthAnimation && !unit->BirthAnimationDone;   // a part that swells would carry it off
        object().setParent(unit->BodySR && !grows ? &unit->BodySR->object() : &unit->object());   // in the body, with which it falls
        unit->Attached_Projectiles.push_back(this);
        CurrentlyAttachedUnit = unit;
        for (Ref<SpriteRenderer> part : SRs) {
            // Order -1 puts it behind whatever has order 0 on the same layer, so it seems to stick
            // inside the body.
            part->sortingLayer = SortingLayer::Default;
            part->order = -1;
        }
        // Without this, the trails would go on drawing lines behind the body as it moves.
        for (Ref<Trail> trail : {MyTrail, Visual_Normal_TR, Visual_Crit_TR}) {
            if (!trail) continue;
            trail->clear();
            trail->emitting = false;
        }
    }
    if (shooter && shooter->isPlayer) leaveSpentShot(*this, *unit);
    const std::vector<Ref<Buff>> buffs = My_Buffs_To_Apply;
    for (Ref<Buff> buff : buffs) {
        if (!buff || !unit) continue;
        // Here such a buff both acts on the hit and is added to the unit; in a burst,
        // StrikeTargets does one or the other.
        if (buff->OnProjApply) buff->OnProjectileHit(unit, shooter, ImpactPoint, MyFromDMG, isCrit);
        addBuff(*unit, buff, shooter);
    }
    showOnTrail(isCrit ? OnDeathFX_Crit : OnDeathFX, here, shooter.get());
    show(OnDeathFX2, here);
}

void Projectile::Arrived_AOE() {
    // A mine that is touched starts its armed loop instead of bursting, and the flag keeps a
    // second loop from starting beside the first.
    if (!isMine) Arrived_AOEf();
    else if (!MineArmedLoopRunning) MineArmed();
}

// The burst. Some burst twice: the first time weaker.
Routine Projectile::Arrived_AOEf() {
    while (true) {
        // A burst on contact with a unit doesn't wait, but its second one does: with a delay of
        // 0.4, the first comes at once and the second 0.4 seconds later, or 0.3 for elites and
        // bosses.
        const bool atOnce = Detonate_On_Unit_Impact && !Grounded && !SecondaryBurn;
        const float wait = atOnce ? 0 : Effect_DelayTime * (Current_Owner && isEliteOrBoss(*Current_Owner) ? strong_foe_haste : 1);
        if (wait > 0) co_await seconds(wait);
        const int flight = Flight;
        FindTargets();
        const Ref<FX> sight = ShowBlast();
        if (sight && Current_Effect && Current_Effect->is_Areal_DOT) {
            if (Current_Effect->isStrongAttack && Current_Owner) MyFromDMG *= Current_Owner->Current_StrongAttackDMGRatio;
            sight->Deal_AOE_Damage_OverTime(Current_Effect, MyFromDMG, Current_Effect->Areal_DOT_Radius, Current_Effect->Areal_DOT_Time,
                                            Current_Effect->Areal_DOT_TickTime, Current_Owner, Current_Effect->DT, Current_Effect->Areal_DOT_FX);
        }
        Contacted = true;
        StrikeTargets();
        if (Flight != flight) co_return;
        if (TrapAnimator) TrapAnimator->setInteger("AnimInt", 1);

        // This is checked first, so a shot that is to linger doesn't burst a second time.
        if (Disappear_Later_Time > 0) {
            WaitAndGoBackToPooler(Disappear_Later_Time);
            co_return;
        }
        // The second burst needs a unit that was hit. Against the ground CollUnit is empty, so one
        // burst is all.
        if (!Detonate_On_Unit_Impact_ButDoNotGoback || SecondaryBurn || !CollUnit) {
            GoBackToPooler(Detonate_On_Unit_Impact_ButDoNotGoback);
            co_return;
        }
        SecondaryBurn = true;
    }
}

// Somebody with several boxes in reach is hit by each of them.
void Projectile::FindTargets() {
    Targets.clear();
    Ally.clear();
    Enemy.clear();
    const Unit* shooter = Current_Owner.get();
    // The lists are already cleared, so a burst without a shooter finds nobody and hurts nobody.
    if (!shooter) return;
    const bool sparesPlayer = teamOf(*shooter) == player_team && shooter->IgnorePlayer;
    Shapes::reach(position().xy(), Areal_Range);
    for (Ref<Collider> part : overlapCircle(position().xy(), Areal_Range, unit_layers)) {
        const Ref<Unit> unit = part->get<Unit>();
        // The player's side is spared only if shooter and target both keep the truce. Whoever
        // dodges at this moment escapes the burst altogether.
        if (!unit || unit->isDummy || unit->Dodging || (sparesPlayer && teamOf(*unit) == player_team && unit->IgnorePlayer)) continue;
        Targets.push_back(unit);
        (teamOf(*unit) == teamOf(*shooter) ? Ally : Enemy).push_back(unit);
    }
}

// Gives the sight that goes on hurting, should the effect want one.
Ref<FX> Projectile::ShowBlast() {
    const Vec2 here = position().xy();
    const Unit* shooter = Current_Owner.get();
    // The first of two bursts has a sight of its own, and none of the others is shown with it.
    if (!SecondaryBurn && OnDeathFX_BeforeSecondaryBurn && CollUnit) return PoolerManager::instance->Summon_FX(OnDeathFX_BeforeSecondaryBurn, here);

    Ref<FX> lasting;
    // The critical sight is not put into lasting, so only the ordinary one is given back to carry
    // damage over time.
    if (isCrit) showOnTrail(OnDeathFX_Crit && OnDeathFX_Crit_MidAir && !Grounded ? OnDeathFX_Crit_MidAir : OnDeathFX_Crit, here, shooter);
    else if (OnDeathFX) {
        lasting = showOnTrail(OnDeathFX_MidAir && !Grounded ? OnDeathFX_MidAir : OnDeathFX, here, shooter);
        show(OnDeathFX2, here);
    }
    // The exchange marks it as shown, so a second burst doesn't repeat it.
    if (!std::exchange(OneTimeFXDisplayed, true)) show(OneTimeFX, here);
    if (!HazardFX_OnDeath) return lasting;
    // The hazard gets its lasting damage right here, apart from the sight that is given back to
    // Arrived_AOEf.
    if (Ref<FX> hazard = PoolerManager::instance->Summon_FX(HazardFX_OnDeath, groundBelow(here)); hazard && Current_Effect)
        hazard->Deal_AOE_Damage_OverTime(Current_Effect, MyFromDMG, Current_Effect->Areal_DOT_Radius, Current_Effect->Areal_DOT_Time,
                                         Current_Effect->Areal_DOT_TickTime, Current_Owner, Current_Effect->DT, Current_Effect->Areal_DOT_FX);
    return lasting;
}

// Its blows may kill, end the scene or send this very shot out again; so it goes by copies.
void Projectile::StrikeTargets() {
    const int flight = Flight;
    const Ref<Unit> shooter = Current_Owner;
    const Ref<Effect> effect = Current_Effect;
    const Vec2 here = position().xy();
    if (!effect || !shooter) return;
    // An effect on oneself reaches the shooter alone, with no damage, and the targets found are
    // left out.
    if (effect->isSelfEffect) return effect->Do(shooter, shooter, here, here, false, 0, 0, 0, Melee_Special_Type::None);

    const std::vector<Ref<Buff>> buffs = My_Buffs_To_Apply;
    if (Team_Kill) {
        for (Ref<Unit> ally : Units(Ally)) {
            // Once the flight has changed, the rest are passed over, because the load now belongs
            // to another launch.
            if (!ally || Flight != flight) continue;
            effect->Do(ally, shooter, ally->MidPoint->position().xy(), here, isCrit, MyFromDMG, MyPen, MyBS, Current_MST);
            for (Ref<Buff> buff : buffs)
                if (ally) addBuff(*ally, buff, shooter);
        }
    }
    const Units enemies = Enemy;
    bool first = true;
    for (Ref<Unit> enemy : enemies) {
        if (!enemy || Flight != flight) continue;
        float damage = MyFromDMG;
        // Damage of 30 becomes 19.8 in the first of two bursts.
        if (Detonate_On_Unit_Impact_ButDoNotGoback && !SecondaryBurn) damage *= first_burst_share;
        // The doubling counts entries, not people. A lone enemy with one box takes 40 instead of
        // 20; one with two boxes makes two entries and takes 20 twice.
        if (effect->GNLauncher && enemies.size() == 1) damage *= 2;
        effect->Do(enemy, shooter, enemy->MidPoint->position().xy(), here, isCrit, damage, MyPen, MyBS, Current_MST);
        if (!enemy) continue;
        if (first && shooter && shooter->isPlayer) {
            shooter->Recently_Attacked_Unit = enemy;
            if (UIManager::instance) UIManager::instance->DisplayThisUnitHP(enemy);
        }
        for (Ref<Buff> buff : buffs) {
            if (!buff || !enemy) continue;
            // For the first enemy such a buff acts on the hit instead of being added; the others
            // simply receive it.
            if (first && buff->OnProjApply) buff->OnProjectileHit(enemy, shooter, ImpactPoint, MyFromDMG, isCrit);
            else addBuff(*enemy, buff, shooter);
        }
        // An enemy who is gone after the blow never gets here, so the next one still counts as the
        // first and is shown to the player.
        first = false;
    }
}

// A thing that telekinesis has thrown falls to the ground where it hits.
void Projectile::ReleaseKineticObject() {
    // The link is cut before anything else, so a later arrival finds no follower and does nothing.
    const Ref<FollowPlayer> follower = std::exchange(Kine_Attached_Follower, nullptr);
    if (!follower) return;
    const Ref<Throwable> thing = follower->MyChiled ? follower->MyChiled->get<Throwable>() : nullptr;
    if (thing) {
        if (const Ref<SoundManager> sounds = SoundManager::instance) {
            // Whatever is neither metal nor wood sounds like stone.
            const std::vector<Sound>& crash = thing->MyThrowableMaterialType == ThrowableMaterialType::Metal  ? sounds->Metal_Crash_Sounds
                                              : thing->MyThrowableMaterialType == ThrowableMaterialType::Wood ? sounds->Wood_Crash_Sounds
                                                                                                              : sounds->Stone_Crash_Sounds;
            sounds->PlayThis_Random(crash, position().xy(), 1);
        }
        // The thing moves into the scene before its follower goes back, or it would be carried off
        // to the pool with it.
        thing->object().setParent(&SceneLoader::instance->object());
        if (thing->MySelfRot) thing->MySelfRot->setOn(false);
        if (thing->MyRB) {
            // The body is handed back to the physics with normal gravity, so that it falls from
            // here.
            thing->MyRB->simulated = true;
            thing->MyRB->gravityScale = 1;
        }
        thing->object().setLayer(Layer::Thrown);
        GameManager::instance->WaitAndMakeItThrowableAgain(&thing->object(), lift_again_seconds);
    }
    // Let go first, so that the follower returns empty-handed.
    follower->MyChiled = nullptr;
    follower->GoBackToPooler();
    // From now on OnContact refuses further hits, unless the shot pierces.
    Contacted = true;
}
