// What a unit is doing. Every change of it goes through ChangeState: from standing and walking anything may begin,
// everything else is left only by force, which the end of its clip, a hit or a script uses.
#include "combat/deeds.h"
#include "combat/orvik_chance_maker.h"
#include "engine/animation/animator.h"
#include "engine/numbers/random.h"
#include "unit/actor/in_hand.h"
#include "unit/actor/who.h"
#include "unit/stats/unit_data.h"

#include <utility>

namespace {

// "AnimInt" of the states; those of attacks stand in attack_poses.cpp.
constexpr int stand = 0, stand_with_two_pistols = 3942, walk = 1, stagger = 3, roll = 4, die = 5, get_up = 7, throw_weapon = 77,
              be_born = 370, fly = 133, charge = 128;
constexpr int robot_roll = 44, robot_leap = 444;
constexpr int eyes_open = 0, eyes_dead = 3;

constexpr int first_dance = 220, last_dance = 222, first_cheer = 330, last_cheer = 331;

// What somebody does all day while nobody fights, by the word in his data.
struct Pastime {
    std::string_view command;
    int animation;
};
// A word that isn't here leaves the unit standing. Dance and Cheer are missing because BeginIdle
// takes their animations from a draw.
constexpr Pastime pastimes[] = {{"Surrender", 400}, {"Talk", 500}, {"Sit", 501}, {"Sleep", 502}, {"Drink", 503},
                                {"Hammer", 504}, {"Wave", 505}, {"Point", 506}, {"Mourn", 507}};

constexpr float shortest_run_noise_pause = 2, longest_run_noise_pause = 5;   // seconds
constexpr float cave_dweller_cloak_seconds = 3;
constexpr float robot_roll_distance = 0.25f;

// How likely it goes on attacking when a blow or a shot is over, in percent.
constexpr float go_on_with_beam = 100, elite_goes_on = 88, robot_goes_on = 25, others_go_on = 55;
constexpr int tt21_burst = 5, famas_burst = 3;

// What happens to a unit that can't act of its own will.
bool isSuffered(UnitState state) {
    // Idle counts too, so that a unit without Can_Control can still be brought to rest.
    return state == UnitState::Idle || state == UnitState::Staggering || state == UnitState::Death || state == UnitState::Fall ||
           state == UnitState::Recovering;
}

}  // namespace

// A refused request is dropped silently, so a caller learns from CurrentState alone whether it was
// taken. The order of the tests matters, as some of them change flags or the target on the way.
void Unit::ChangeState(UnitState TargetState, bool Forced) {
    if (!MyAnimator || (NoRecovry && CurrentState == UnitState::Fall)) return;
    // Until the birth is done every request turns into Birth. The swap comes first, so the tests
    // below judge Birth and not what was asked for.
    if (HasBirthAnimation && !BirthAnimationDone) TargetState = UnitState::Birth;
    if (!object().isActive()) return;
    if (TargetState != UnitState::Death) {
        // A custom animation holds off even forced changes; death alone gets past it.
        if (DoingCustomAnim) return;
        if (Forced && TargetState == UnitState::Staggering && CurrentState == UnitState::Tumbling) return;   // no hit breaks a roll
    }
    if (!Can_Control && !isSuffered(TargetState) && Current_AI_Order != AI_Order_State::GoToDestination) return;

    // Both flags are set before the next test, so they are brought up to date even when that test
    // refuses the change. A bow in hand hides the shield.
    MyAnimator->setFlag("InCombat", InCombat);
    MyAnimator->setFlag("HasShield", Shield && !holds(*this, WeaponAnimationType::Bow));
    if (!Forced && CurrentState != UnitState::Idle && CurrentState != UnitState::Moving) return;

    // This compares with the old state and so has to stand before the assignment below: the noise
    // belongs to setting off, not to every renewed order to walk.
    if (TargetState == UnitState::Moving && CurrentState != UnitState::Moving && !OnRunNoises.empty() && !OnRunNoise_IsInCooldown) {
        Start_OnRunNoise_Cooldown();
        PlayOneOf(OnRunNoises);
    }
    CurrentState = TargetState;
    // Without ammunition a charge becomes a plain attack, and so does a strong attack with a
    // weapon that shoots arrows; other strong attacks stay strong. Only CurrentState is changed,
    // and the laser test below still goes by TargetState.
    if (CurrentAmmo_Is_Empty) {
        const bool shootsArrows = holds(*this, &ItemData::isCrossBow) || holds(*this, &ItemData::CanUseRainArrow);
        if (TargetState == UnitState::Charging || (TargetState == UnitState::Attacking_Strong && shootsArrows))
            CurrentState = UnitState::Attacking;
    }

    if (TargetState != UnitState::Attacking_Strong && CanLaser && Laser) Laser->setOn(false);
    if (Reloading || Stuned || Frozen) {
        ShutDownMiniGunSound();
        Rewind_Completed = false;
        Rewind_Stack = 0;
        MinigunDamageStack = 0;
    }
    BeginState();
}

// Goes by CurrentState, not by the request, since ChangeState may have swapped one for the other.
// Each case sets AnimInt itself or hands over to a method of its own.
void Unit::BeginState() {
    // For rolling, throwing, being born and charging, which also end a strong attack. Staggering,
    // Fall and Recovering set their animation directly and leave Doing_Strong_Attack as it is.
    const auto act = [this](int animation) {
        Doing_Strong_Attack = false;
        MyAnimator->setInteger("AnimInt", animation);
        ShutDownMiniGunSound();
    };
    switch (CurrentState) {
        case UnitState::Idle: return BeginIdle();
        case UnitState::Moving:
            MyAnimator->setInteger("AnimInt", walk);
            if (isCaveDweller && !CaveDwellerCloak_IsInCooldown) CloakInTheDark();
            return;
        case UnitState::Attacking: return BeginAttack();
        case UnitState::Attacking_Strong: return BeginStrongAttack();
        case UnitState::Staggering:
            MyAnimator->setInteger("AnimInt", stagger);
            // Only x is zeroed: whoever is hit stops walking, while Current_Speed.y is left as it
            // was.
            Current_Speed.x = 0;
            ApplySpeed();
            return CloakIfTentacled();
        case UnitState::Tumbling:
            CloakIfTentacled();
            act(ChooseRoll());
            ComboStage = 0;
            return;
        case UnitState::Death: return BeginDeath();
        case UnitState::Recovering:
            MyAnimator->setInteger("AnimInt", get_up);
            ShutDownMiniGunSound();
            // One who isn't alive keeps the eyes that BeginDeath gave him.
            if (MyUnitData->Alive) MyAnimator->setInteger("EyeAnimInt", eyes_open);
            return;
        case UnitState::Fall:
            MyAnimator->setInteger("AnimInt", fly);
            return ShutDownMiniGunSound();
        case UnitState::Throw: return act(throw_weapon);
        case UnitState::Birth: return act(be_born);
        case UnitState::Charging: return act(charge);
    }
}

void Unit::BeginIdle() {
    int animation = holds(*this, &ItemData::Dual_Pistol) ? stand_with_two_pistols : stand;
    if (!InCombat) {
        const std::string& command = MyUnitData->Special_IdleAnimCommand;
        if (command == "Dance") {
            // The draw is made on the first idle only; later ones return to the same dance instead
            // of changing it after every step. Cheering works alike.
            if (!std::exchange(DanceInitialized, true)) RandomizeDanceInt();
            animation = CurrentDanceInt;
        } else if (command == "Cheer") {
            if (!std::exchange(CheerInitialized, true)) RandomizeCheerInt();
            animation = CurrentCheerInt;
        } else {
            for (const Pastime& pastime : pastimes)
                if (pastime.command == command) animation = pastime.animation;
        }
        // The combo starts over only outside a fight, so the short idle between two blows doesn't
        // break it.
        ComboStage = 0;
    }
    MyAnimator->setInteger("AnimInt", animation);
    if (isPlayer) TryBlink();
}

void Unit::BeginDeath() {
    // Whatever speed was set before, dying runs at the normal one.
    MyAnimator->speed = 1;
    ShutDownMiniGunSound();
    Cloak_Disenaged();
    // The side is settled before AnimInt asks for the fall.
    MyAnimator->setFlag("FallRight", AlwaysFallRight || flipCoin());
    ComboStage = 0;
    MyAnimator->setInteger("AnimInt", die);
    PlayOneOf(DeathNoises);
    if (Eye1SR) MyAnimator->setInteger("EyeAnimInt", eyes_dead);
}

// Some robots have rolls of their own for an enemy at a distance.
int Unit::ChooseRoll() {
    if (!isRobot || (!Can_Robot_SpecialTumble && !Can_Robot_SpecialTumble2)) return roll;
    std::vector<int> rolls;
    // The plain roll is offered only when the target is near. With both special rolls and a target
    // at 0.4 the list is {44}, or {44, 444} if the coin allows the leap. With the leap alone and
    // the coin against it, the list stays empty and the plain roll steps in.
    if (Current_Target && distance(*Current_Target, *this) < robot_roll_distance) rolls.push_back(roll);
    if (Can_Robot_SpecialTumble) rolls.push_back(robot_roll);
    if (Can_Robot_SpecialTumble2 && flipCoin()) rolls.push_back(robot_leap);
    return rolls.empty() ? roll : Random::pick(rolls);   // a roll without a clip would never end
}

// A hit or a roll cloaks only with Tentacle_Activated; walking, in BeginState, doesn't ask for it.
void Unit::CloakIfTentacled() {
    if (isCaveDweller && Tentacle_Activated && !CaveDwellerCloak_IsInCooldown) CloakInTheDark();
}

void Unit::CloakInTheDark() {
    // The timer starts even for one who is cloaked already; only the second cloak is left out, so
    // the running one isn't begun anew.
    Start_CaveDwellerCloakTimer();
    if (!Cloaked) Cloak_Engaged(cave_dweller_cloak_seconds);
}

// Unforced, so it ends walking but no blow, roll or fall.
void Unit::Stop() { ChangeState(UnitState::Idle, false); }

// Has to force the change, since an unforced one can't leave an attack. When GoOnAttacking returns
// true it has already begun what comes next, and Idle would cut that off.
void Unit::AE_ForceIdle() {
    if (!MyUnitData->Alive || CurrentState == UnitState::Tumbling) return;
    if (CurrentState == UnitState::Attacking && GoOnAttacking()) return;
    ChangeState(UnitState::Idle, true);
}

// Bursts run their course; a computer-controlled unit in reach of its target often strikes again at once.
bool Unit::GoOnAttacking() {
    if (Attack_Is_In_Cooldown || !Can_Control) return false;   // a talk or a film ends the fight in the middle of a blow
    // With TT21_Stack at 4 the burst goes on, at 5 it is over. This stands before the test of
    // MyAI, so bursts run on for the player too.
    const bool inBurst = (holds(*this, &ItemData::isTT21) && TT21_Stack < tt21_burst) || (holds(*this, &ItemData::isFAMAS) && FAMAS_Stack < famas_burst);
    if (inBurst && !CurrentAmmo_Is_Empty) {
        Attack();
        return true;
    }

    const bool canReach = isAlive(Current_Target) && AI_InRange && !AI_Getting_Close;
    if (MyAI == AI::None || !canReach || Reloading) return false;
    if (needsAmmunition(*this) && CurrentAmmo_Is_Empty) {
        // The blow is still the current state here, so Idle is forced before reloading. Returning
        // true keeps AE_ForceIdle from forcing Idle once more over the reload.
        ChangeState(UnitState::Idle, true);
        Reload();
        return true;
    }
    // The first match wins: an elite robot goes on in 88 percent of cases, not 25, and with a beam
    // weapon in all of them.
    const float chance = holds(*this, &ItemData::isLaserBeamWeapon)         ? go_on_with_beam
                         : isEliteOrBoss(*this)                             ? elite_goes_on
                         : isRobot                                          ? robot_goes_on
                                                                            : others_go_on;
    if (!succeeds(chance)) return false;
    const float way = Current_Target->position().x - position().x;
    // At exactly the same x there is no side to turn to, so he keeps the one he has.
    if (way != 0) LookAt(way > 0 ? "RIGHT" : "LEFT");
    Attack();
    return true;
}

void Unit::RandomizeDanceInt() {
    CurrentDanceInt = Random::whole(first_dance, last_dance);
    // A coin also decides whether he turns round, so dancers placed alike needn't all face the
    // same way.
    if (flipCoin()) LookAt(LookingRight ? "LEFT" : "RIGHT");
}

void Unit::RandomizeCheerInt() {
    CurrentCheerInt = Random::whole(first_cheer, last_cheer);
    if (flipCoin()) LookAt(LookingRight ? "LEFT" : "RIGHT");
}

void Unit::Start_OnRunNoise_Cooldown() { OnRunNoiseCooldownf(); }

Routine Unit::OnRunNoiseCooldownf() {
    // The pause is drawn anew each time, between 2 and 5 seconds; while the flag is up,
    // ChangeState lets him set off without a noise.
    return Hold(&OnRunNoise_IsInCooldown, seconds(Random::real(shortest_run_noise_pause, longest_run_noise_pause)));
}
