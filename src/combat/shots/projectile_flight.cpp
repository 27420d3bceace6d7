// Launch and flight. A shot moves along its own up axis and looks for hits on the whole way of each frame, so that it hits the
// same at any frame rate.
#include "buffs/buff.h"
#include "combat/deeds.h"
#include "combat/hits/effect.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/fx.h"
#include "combat/shots/pooler_manager.h"
#include "combat/shots/projectile.h"
#include "core/showing.h"
#include "engine/animation/animator.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/time.h"
#include "engine/drawing/lines.h"
#include "engine/drawing/particles.h"
#include "engine/drawing/shapes.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "engine/physics/collider.h"
#include "engine/physics/named_layers.h"
#include "engine/physics/physics.h"
#include "engine/sound/sound_source.h"
#include "items/item_data.h"
#include "ui/audio/sound_manager.h"
#include "ui/camera/camera_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/life/units_in_play.h"
#include "unit/stats/unit_data.h"
#include "world/blocks/moving.h"

#include <algorithm>
#include <cmath>

namespace {

// Cover stands with the ground in both masks, so a shot that minds the ground minds cover too.
constexpr LayerMask ground{Layer::Ground, Layer::Cover}, units_and_ground{Layer::Units, Layer::Ground, Layer::Cover};

// Used in two ways: Movement holds it against the whole way flown, Contact_Check against the
// sideways distance of a hit from Start_Pos.
constexpr float pierced_range = 0.25f;             // as far as some shots pierce
constexpr float look_back = 0.15f;               // for those who stand nearer than the muzzle
// With One_Frame_Hide the picture stays hidden until the shot has flown farther than this.
constexpr float hidden_distance = 0.05f;
constexpr float second_pistol_shift = 0.03f;
constexpr float freak_size = 1.35f;              // others carry it so much smaller

// Shots of others that fly far are slow enough to be dodged.
constexpr float far_life_time = 0.5f, fast_speed = 1.5f, slowing = 2.5f, least_speed = 0.875f;
constexpr float elite_speed = 1.25f, boss_speed = 1.5f;

constexpr float struck_by_turret_angle = 76;     // degrees

// Shots are used again, so the old points are cleared before the trail draws; otherwise it could
// stretch from the last flight's end to the new start.
void begin(Ref<Trail> trail) {
    if (!trail) return;
    trail->clear();
    trail->setOn(true);
    trail->emitting = true;
}

void stop(Ref<Trail> trail) {
    if (trail) trail->emitting = false;
}

// How far the barrel points down, whichever way its owner looks.
Vec3 turretAim(const Unit* owner) {
    return owner && owner->AimScript && owner->AimScript->LookAtter ? owner->AimScript->LookAtter->localRotation() * -1.f : Vec3{};
}

// A low of 0 or less means that no range is given, and otherwise is taken. A high below low is
// raised to it: 50 and 0 give 50.
float drawBetween(float low, float high, float otherwise) { return low > 0 ? Random::real(low, std::max(low, high)) : otherwise; }

}  // namespace

// The same object flies many times, so each launch must set anew whatever an earlier flight
// changed. The order counts: the owner, crit and place are set before Face, TakeLook and
// ChooseSpeed read them.
Ref<Projectile> Projectile::Launch(Ref<Unit> Owner, bool MoveRight, Ref<Effect> ThisEffect, Vec2 StartPosition, bool Crit,
                                   std::vector<Ref<Buff>> Buffs_To_Apply, float FromDMG, float MyPEN, float BS, Melee_Special_Type MST) {
    stopRoutines();
    // onFrame, Contact_Check and onContactBegin keep this number while they call out. If it
    // differs afterwards, the shot is already on another flight and they must leave it alone.
    ++Flight;
    Unit* owner = Owner.get();
    if (isMine_Really && owner && owner->isPlayer) {
        logInfo("마인 디텍디드! adding..");
        owner->Mines.push_back(this);
    }

    // what it carries
    Current_Owner = Owner;
    Current_Effect = ThisEffect;
    Current_MST = MST;
    isCrit = Crit;
    MyFromDMG = FromDMG;
    MyPen = MyPEN;
    MyBS = BS;
    My_Buffs_To_Apply = std::move(Buffs_To_Apply);
    const bool chills = std::ranges::any_of(My_Buffs_To_Apply, [](Ref<Buff> buff) { return buff && buff->isChilling; });
    // The ALT buff takes the place of InsertedBuff: without an InsertedBuff nothing is added here,
    // and InsertedBuff2 is left out on this way.
    if (chills && InsertedBuff_ALT && owner && holds(*owner, &ItemData::isCryonator)) {
        if (InsertedBuff) My_Buffs_To_Apply.push_back(InsertedBuff_ALT);
    } else if (InsertedBuff) {
        My_Buffs_To_Apply.push_back(InsertedBuff);
        if (InsertedBuff2) My_Buffs_To_Apply.push_back(InsertedBuff2);
    }

    // a new flight
    AlreadyContacted_Dic.clear();
    Targets.clear();
    CollUnit = Current_TrackingUnit = Missed = nullptr;
    HookReturning = SecondaryBurn = OneTimeFXDisplayed = First_Target_Accquired = false;
    Contacted = Grounded = Arriving = AtEndOfRange = Start_Backward_Check_ = false;
    How_Many_Time_OnEffectFX = Current_BackWardShoot = Current_Pierced_Count = 0;
    Traveled_Distance = 0;
    Moving_Right = MoveRight;
    // Without Coll_With_Ground just units are met, whatever ONLY_Coll_With_Ground says. The bits
    // are kept as an int, and Contact_Check turns them back into a mask.
    MyLayermask = static_cast<int>((!Coll_With_Ground ? unit_layers : ONLY_Coll_With_Ground ? ground : units_and_ground).bits);
    // The target is picked once, at launch, and must be alive at that moment.
    if (TrackTarget && owner && owner->Current_Target && owner->Current_Target->MyUnitData->Alive) Current_TrackingUnit = owner->Current_Target;
    // Movement and Contact_Check switch Pierce off during a close-range flight, so it has to be
    // switched on again here.
    if (Pierce_OnlyCloseRange || Pierce_Limit > 0) Pierce = true;
    // This roll comes last and so overrules the line above; a chance that comes true means that
    // the shot does not pierce.
    if (NOT_PierChance > 0) Pierce = !Orvik_ChanceMaker::GetThisChanceResult(NOT_PierChance);

    // to its place, before anything of it shows
    object().setParent(nullptr);
    const bool fromMuzzle = ForceLaunchPoint_OriginalShootingPosition && owner && owner->Projectile_Shoot_Point;
    const Vec2 start = fromMuzzle ? owner->Projectile_Shoot_Point->position().xy() : StartPosition;
    // Both keep the StartPosition that was passed in, even if the shot leaves from
    // Projectile_Shoot_Point. The line drawn in Movement and the close range in Contact_Check
    // count from here.
    StartedPosition = Start_Pos = Vec3{StartPosition};
    object().setPosition(Vec3{start});
    if (VisualPart) {
        // A zero scale means that none has been noted yet. The first launch notes it and later
        // ones restore it, before Face mirrors the picture by the sign of x.
        if (OriginalScale == Vec3{}) OriginalScale = VisualPart->localScale();
        VisualPart->setLocalScale(OriginalScale);
    }
    if (!NoLookAt) Face(MoveRight, true);
    object().setOn(true);

    TakeLook();
    // ShowMuzzle uses the owner and this point without asking again, so both are checked here.
    if (owner && owner->Current_Launch_FX_Point) ShowMuzzle();
    // Until this is set, onFrame and onContactBegin do nothing.
    Activated = true;
    Current_Speed = ChooseSpeed();
    // A barrel this steep strikes the target at once, without waiting for the flight to reach it.
    // The target is noted as contacted before the effect is done.
    if (isWarbotBasicProj && owner && owner->Current_Target && turretAim(owner).z >= struck_by_turret_angle) {
        const Ref<Unit> target = owner->Current_Target;
        const Vec2 middle = target->MidPoint->position().xy();
        AlreadyContacted_Dic.push_back(target);
        ThisEffect->Do(target, Owner, middle, middle, Crit, FromDMG, MyPEN, BS, MST);
    }
    CR_LifeTimer = LifeTimer();
    if (!Do_Not_GoBack_To_Parent) addOnce(PoolerManager::instance->ActiveAgent_Proj, Ref(this));
    if (owner && owner->isPlayer && OnLaunchCamShake != CamShakeLevel::None && CameraManager::instance) CameraManager::instance->ShakeItOff(OnLaunchCamShake);
    if (CustomOnLaunchSound && SoundManager::instance) SoundManager::instance->PlayThis(CustomOnLaunchSound, start, 1);
    if (FallOB || OnStart_Pop) Throw();

    // Such an effect works on the owner itself, without crit or special type, and the flight ends
    // at once. The caller still gets the shot back, though it has already been returned to the
    // pool.
    if (ThisEffect && ThisEffect->isOnLaunchEffect && owner) {
        const Vec2 middle = owner->MidPoint->position().xy();
        ThisEffect->Do(Owner, Owner, middle, middle, false, FromDMG, MyPEN, BS, Melee_Special_Type::None);
        GoBackToPooler(true);
    }
    return this;
}

// Its up axis shows the way. A turret's shots leave at the angle of its barrel.
void Projectile::Face(bool right, bool asTurret) {
    const Vec3 aim = asTurret ? turretAim(Current_Owner.get()) : Vec3{};
    // Turning by -90 lays the up axis to the right, by 90 to the left. A barrel pointing 30
    // degrees down gives -120 or 120, which is 30 below level on either side.
    object().setLocalRotation(right ? Vec3{-aim.x, -aim.y, -90 - aim.z} : Vec3{aim.x, aim.y, aim.z + 90});
    if (!VisualPart) return;
    Vec3 scale = VisualPart->localScale();
    const bool mirrored = right ? FlipOnRightMovement : FlipOnLeftMovement, mirroredBack = right ? FlipOnLeftMovement : FlipOnRightMovement;
    // The sign is set rather than flipped, so calling this each frame for a tracking shot does not
    // make the picture flicker.
    if (mirrored && scale.x > 0) scale.x = -scale.x;
    if (mirroredBack && scale.x < 0) scale.x = -scale.x;
    VisualPart->setLocalScale(scale);
}

// Runs after the shot is in its place, because the trails begin here and the follower effect is
// summoned at its attach point.
void Projectile::TakeLook() {
    const Unit* owner = Current_Owner.get();
    // With MineLightAllyEnemyColor the crit picture marks the player's team instead of a crit; a
    // shot without an owner gets the normal one.
    const bool showsCrit = MineLightAllyEnemyColor ? owner && owner->MyUnitData->Team == player_team : isCrit;
    show(Visual_Crit, showsCrit);
    show(Visual_Normal, !showsCrit);
    show(VisualPart, !One_Frame_Hide);
    for (Ref<SpriteRenderer> part : SRs) {
        part->sortingLayer = SortingLayer::FX;
        part->order = 0;
    }
    if (MainSR && !Random_Sprites.empty()) MainSR->sprite = Random::pick(Random_Sprites);
    // Each shot takes the next lower number from the shared counter. This must follow the loop
    // above, which would set the order back to 0 if MainSR is among SRs.
    if (MainSR && AlignSR) MainSR->order = PoolerManager::instance->Current_Proj_Align_Int--;
    if (Freak && Visual_Normal) {
        // The scale is noted once and always multiplied from there. Multiplying the current scale
        // would shrink the shot at each launch: 0.74, then 0.55 of its size.
        if (Original_Scale == Vec3{}) Original_Scale = Visual_Normal->localScale();
        const float size = owner && owner->isPlayer ? 1 : 1 / freak_size;
        for (Ref<Object> look : {Visual_Normal, Visual_Crit})
            if (look) look->setLocalScale(Original_Scale * size);
    }
    if (!Random_Rot_Speed_List.empty()) Current_Rot_Speed = Random::pick(Random_Rot_Speed_List);

    if (HookLR) HookLR->setOn(true);
    if (LineToCreate) CreatedLine = copy(LineToCreate);
    if (TrapAnimator) TrapAnimator->setInteger("AnimInt", 0);
    hide(Armed_Effect);
    if (FALL_AS) FALL_AS->object().setOn(false);
    if (MineLight1 && MineLight2) {
        Mine_Detection_Stack = 0;
        hide(MineLight1);
        hide(MineLight2);
    }
    for (Ref<Particles> particles : ParticlesToTurnOff) particles->play();
    begin(MyTrail);
    begin(isCrit ? Visual_Crit_TR : Visual_Normal_TR);
    // On a crit this halts the MyTrail begun just above; otherwise it halts a crit trail left over
    // from an earlier flight.
    stop(isCrit ? MyTrail : Visual_Crit_TR);
    if (Follower_FX && Follower_FXAttachPosition) {
        Current_Follower_FX = PoolerManager::instance->Summon_FX(Follower_FX, Follower_FXAttachPosition->position().xy());
        // As a child of the attach point, the effect travels along with the shot.
        if (Current_Follower_FX) Current_Follower_FX->object().setParent(Follower_FXAttachPosition);
    }
    if (Loop_Sound && MyAS) {
        MyAS->setOn(true);
        MyAS->clip = Loop_Sound;
        MyAS->play();
    }
}

void Projectile::ShowMuzzle() {
    const Unit& owner = *Current_Owner;
    // Later choices overrule earlier ones: directed point, then tumble point, then strong attack.
    // The last falls back to Current_Launch_FX_Point, which the caller has checked, so muzzle is
    // not null below.
    Ref<Object> muzzle = owner.Directed_Fire_Point ? owner.Directed_Fire_Point : owner.Current_Launch_FX_Point;
    if (Current_Effect && Current_Effect == owner.Current_TumbleAttackEffect && owner.Directed_TumbleFire_Point) muzzle = owner.Directed_TumbleFire_Point;
    if (Current_Effect && Current_Effect == owner.Current_BasicAttackEffect_Strong) {
        muzzle = ForceLaunchPoint_OriginalShootingPosition ? owner.Projectile_Shoot_Point : owner.Projectile_Shoot_Point_StrongAttack;
        if (Current_Effect->Launch_Point_Is_SameAsNormalAttack || !muzzle) muzzle = owner.Current_Launch_FX_Point;
    }
    Vec2 place = muzzle->position().xy();
    // The shift goes against the way the owner looks: to the left when looking right.
    if (owner.Dual_Pistol_OnOff) place.x += owner.LookingRight ? -second_pistol_shift : second_pistol_shift;

    PoolerManager& pool = *PoolerManager::instance;
    const bool mirrored = On_Launch_FX && On_Launch_FX->FlipWithUser && !owner.LookingRight;
    pool.Summon_FX(isCrit ? On_Launch_FX_Crit : On_Launch_FX, place, nullptr, mirrored);
    // The aligned effect starts at Current_Launch_FX_Point, whichever muzzle was chosen above.
    if (Ref<FX> aligned = pool.Summon_FX(isCrit ? On_Launch_FX_Align_Crit : On_Launch_FX_Align, owner.Current_Launch_FX_Point->position().xy()))
        aligned->FlipWithThisUnit(Current_Owner);
}

// The steps build on or replace each other, so their order matters. Directed_AI_Speed replaces the
// slowed speed but is still raised for elites and bosses: 4 becomes 6 for a boss. A random speed
// or a bio bomb discards all that came before.
float Projectile::ChooseSpeed() const {
    const Unit* owner = Current_Owner.get();
    float speed = Speed;
    if (owner) {
        // Speed 5 becomes 2, or 4 on a crit; speed 2 would become 0.8 and is lifted to 0.875.
        // Shots with a short life or a speed up to 1.5 keep theirs.
        if (LifeTime > far_life_time && Speed > fast_speed && owner->MyUnitData->Team != player_team)
            speed = std::max(Speed / slowing * (isCrit ? 2 : 1), least_speed);
        if (Directed_AI_Speed > 0 && !owner->isPlayer) speed = Directed_AI_Speed;
        if (owner->MyUnitData->MyEnemyClass == EnemyClass::Elite) speed *= elite_speed;
        if (owner->MyUnitData->MyEnemyClass == EnemyClass::Boss) speed *= boss_speed;
    }
    if (RAND_Speed_Max > 0) speed = Random::real(RAND_Speed_Min, RAND_Speed_Max);
    // Twice the distance per second: a target 3 away gives speed 6, so that way takes half a
    // second.
    if (isBioBomb && owner && owner->Current_Target) speed = 2 * distance(*owner->Current_Target, *owner);
    return speed;
}

void Projectile::Throw() {
    if (!MyRB) return logError(object().path() + ": what falls or pops needs MyRB");
    MyRB->simulated = true;
    // The body may still carry motion from its last flight, which would add to the new push.
    MyRB->setVelocity({});
    MyRB->setAngularVelocity(0);
    if (FallOB) {
        const float across = drawBetween(Start_RAND_X_Force, Start_RAND_X_Force_MAX, Start_X_Force);
        MyRB->addForce({Moving_Right ? across : -across, drawBetween(Start_RAND_Y_Force, Start_RAND_Y_Force_MAX, Start_Y_Force)});
    }
    // This push comes on top of the one for FallOB and goes to either side, whatever Moving_Right
    // says.
    if (OnStart_Pop) MyRB->addForce({Random::real(-25, 25), Random::real(75, 135)});
}

// The step must lie between the two noted positions, since Contact_Check searches the way from one
// to the other. The end of the range is dealt with after that, so hits on the last step still
// count.
void Projectile::onFrame() {
    if (!Activated || (Contacted && !Pierce && !IsHook) || Time::delta() <= 0) return;
    const int flight = Flight;
    BeforePosition = position();
    if (Pierce || IsHook || !Grounded) Movement();
    AfterPosition = position();
    Contact_Check();
    // A hit may have started another flight, an arrival or a landing; then the end of the range is
    // no longer this call's business.
    if (!AtEndOfRange || Flight != flight || Arriving || (Grounded && !Pierce)) return;
    if (!IsHook) return GoBackToPooler(Attach_On_Collision);
    AtEndOfRange = false;
    // A hook turns round instead of ending. Contacted keeps a hook that does not pierce from
    // hitting anyone on its way back, and it returns at plain Speed, without the changes of
    // ChooseSpeed.
    HookReturning = Contacted = true;
    Current_Speed = Speed;
}

// The last step ends at the range: whoever stands just before it is still hit.
void Projectile::Movement() {
    // The physics body carries what pops. Its Traveled_Distance stays 0, so it does not end by
    // range.
    if (OnStart_Pop) return;
    // Tracking just picks left or right anew each frame; it does not steer up or down.
    if (TrackTarget && Current_TrackingUnit) {
        Moving_Right = Current_TrackingUnit->position().x > position().x;
        Face(Moving_Right, false);
    }
    if (Pierce_OnlyCloseRange && Traveled_Distance > pierced_range && Pierce) {
        Pierce = false;
        // Without Pierce, onFrame would no longer move a shot that has made contact, and it would
        // hang in the air.
        if (Contacted) return GoBackToPooler(false);   // it has done its work on the way
    }

    float step = Time::delta() * Current_Speed;
    const float left = Max_Distance_To_Travel_ - Traveled_Distance;
    // With a range of 5, 4.9 flown and a step of 0.2, the shot moves 0.1 and is at its end. A
    // returning hook is exempt, because its way back is added to Traveled_Distance as well.
    if (step > left && !HookReturning) {
        step = std::max(left, 0.f);
        AtEndOfRange = true;
    }
    // A returning hook slides backwards along its axis without being turned.
    const Vec2 way = object().up() * (HookReturning ? -step : step);
    object().setPosition(position() + Vec3{way});
    Traveled_Distance += step;

    if (One_Frame_Hide && Traveled_Distance > hidden_distance) show(VisualPart);
    if (CreatedLine) CreatedLine->setEnds(StartedPosition.xy(), position().xy());
    if (SelfRot && Spin_Object) {
        Vec3 turn = Spin_Object->localRotation();
        turn.z += Time::delta() * (Moving_Right ? Current_Rot_Speed : -Current_Rot_Speed);
        Spin_Object->setLocalRotation(turn);
    }
    if (IsHook) FlyAsHook();
}

// Any hit may end this flight or begin another: the rest of the hits belongs to the old one.
void Projectile::Contact_Check() {
    const int flight = Flight;
    // Meets the hits along one ray in turn; false means that a hit changed the flight and the
    // caller must stop too.
    const auto meet = [&](Vec2 direction, float length, LayerMask layers) {
        Shapes::reach(BeforePosition.xy(), BeforePosition.xy() + direction * length);
        for (const RayHit& hit : rayCast(BeforePosition.xy(), direction, length, layers)) {
            if (!hit.collider) continue;
            // One long step can pass the close range before Movement checks it again. With hits
            // 0.2 and 0.6 from the start, the first is still pierced and the second finds Pierce
            // off.
            if (Pierce_OnlyCloseRange && std::abs(hit.point.x - Start_Pos.x) > pierced_range) Pierce = false;
            OnContact(hit.point, hit.collider, false);
            if (Flight != flight) return false;
        }
        return true;
    };
    if (!Contacted && Current_BackWardShoot < Max_BackWardShoot && BackWard_Extra_Length > 0 && !Deflected && Current_Owner) {
        // Adding 99 uses up the look back for this launch, unless Max_BackWardShoot is above 99.
        Current_BackWardShoot += 99;
        Start_Backward_Check_ = true;
        // Looks no farther back than the owner: 0.1 if the owner is 0.1 away, 0.15 if 0.4 away.
        // Just units are sought, so ground behind the muzzle does not stop the shot.
        const float length = std::min(distance(BeforePosition.xy(), Current_Owner->position().xy()), look_back);
        if (!meet(-object().up(), length, unit_layers)) return;
    }
    // The look back may already have stopped a shot that does not pierce, or a hit may have left
    // it without an owner.
    if ((Contacted && !Pierce) || !Current_Owner) return;
    meet(object().up(), distance(BeforePosition.xy(), AfterPosition.xy()), LayerMask::ofBits(static_cast<std::uint32_t>(MyLayermask)));
}

Routine Projectile::LifeTimer() {
    // A LifeTime of 0 or less sets no time limit; range or a hit must end the flight.
    if (LifeTime <= 0) co_return;
    co_await seconds(LifeTime);
    GoBackToPooler(false);
}

Routine Projectile::LifeTimer_Disable() {
    // Counts a full LifeTime from the landing, not from the launch.
    co_await seconds(LifeTime);
    GoBackToPooler(true);
}

// What falls lands once.
void Projectile::onContactBegin(const Contact& contact) {
    // Landing needs the Ground layer; cover does not count here, though the rays do meet it.
    if (!FallOB || !Activated || Contacted || contact.other->object().layer() != Layer::Ground) return;
    const int flight = Flight;
    // Set before the arrival, so that a further touch during it is turned away by the check above.
    Contacted = Grounded = true;
    ImpactPoint = contact.point;
    if (Detonate_On_Ground_Impact) return Arrivef_NoDelay(nullptr);
    if (isAOE) {
        ReleaseKineticObject();
        Arrived_AOE();
    }
    // The arrival may have sent the shot off on a new flight, whose particles and time must not be
    // touched from here.
    if (Flight != flight) return;
    for (Ref<Particles> particles : ParticlesToTurnOff) particles->stop();
    if (LifeTime > 0) LifeTimer_Disable();
}
