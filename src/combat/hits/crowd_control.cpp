// What throws somebody off balance: staggering, pushes, flights through the air, and the white flash of a hit.
// Everybody resists by a chance of his own, which grows for a while each time that he gave way.
#include "buffs/buff_manager.h"
#include "buffs/running_buffs.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/projectile.h"
#include "core/game_manager.h"
#include "engine/animation/animator.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

constexpr float player_stands_firm = 70;               // percent of all staggers
constexpr float melee_staggers = 2;                    // times as often
constexpr double ai_staggered_seconds = 3;

constexpr float highest_start = 1.5f;                  // above it nobody is thrown up again
constexpr float highest_throw = 1.3f;                  // of the force upward
constexpr float dragged_instead = 0.5f;                // of the force across, for whoever stays on the ground
constexpr int eyes_shut = 3;

constexpr double look_seconds = 0.33;
constexpr float look_step = 0.33f;
constexpr float player_lies = 1.5f, others_lie = 3;    // seconds
constexpr float stands_up = 2;                         // counted on from there: those who lay longer are up at once

constexpr double flash_seconds = 0.1;

constexpr float pull = 2, big_pull = 0.5f;             // units a second
constexpr double pull_look = 0.16, big_are_pulled = 2; // seconds

bool rollsOn(const Unit& unit) { return unit.CurrentState == UnitState::Tumbling && unit.Can_Not_Interupt_Tumble; }

// A bolt may still be on its way when somebody begins to speak: it doesn't hurt him, nor does it carry him off. The fallen still fly,
// and so does the player where the story strikes him.
bool isSparedByTalk(const Unit& unit) {
    const GameManager& game = *GameManager::instance;
    return unit.MyUnitData->Alive && game.PlayerIsTalking && !(unit.isPlayer && game.Cinematic_Override_Player_CanTakeDamage);
}

float felt(const Unit& unit, float force) { return unit.PhysicsForce_Resistance > 0 ? force * (1 - unit.PhysicsForce_Resistance) : force; }

bool givesWay(const Unit& unit) {
    if (!unit.MyUnitData->Alive) return true;
    if (unit.Perk_Status_HeavyArmorMaster_Master || unit.Immune_Airborn || unit.Unstopable) return false;
    return Orvik_ChanceMaker::GetThisChanceResult(unit.Current_Airborn_Chance);
}

// White, and its own colours again even when the flash is cut off.
class WhiteLook {
public:
    explicit WhiteLook(Unit& unit) : unit_(unit) {
        unit.flashing = true;
        unit.ChangeMAT(GameManager::instance->FlashMAT);
    }
    ~WhiteLook() {
        unit_.flashing = false;
        const Look look = unit_.Frozen ? cold_ : unit_.MyDefaultMat;
        for (Ref<SpriteRenderer> renderer : unit_.ALL_SR)
            if (renderer) renderer->look = look;
    }
    WhiteLook(const WhiteLook&) = delete;

private:
    Unit& unit_;
    const Look cold_ = GameManager::instance->ColdMat;
};

}  // namespace

void Unit::Stagger(Ref<Unit>, DamageSort DS) {
    if ((isPlayer && succeeds(player_stands_firm)) || rollsOn(*this)) return;
    const float chance = (Current_Stagger_Chance + Current_ExtraStaggerChance) * (DS == DamageSort::Melee ? melee_staggers : 1);
    if (!Orvik_ChanceMaker::GetThisChanceResult(chance) || CurrentState == UnitState::Attacking_Strong) return;
    if (Current_Stagger_Chance > 0) AddBuff(BuffManager::instance->Stagger_Resist_15, this);
    ChangeState(UnitState::Staggering, true);
    if (MyAI != AI::None && !Just_Staggered_AI) AI_StaggerFlag();
}

Routine Unit::AI_StaggerFlag() { return Hold(&Just_Staggered_AI, seconds(ai_staggered_seconds)); }

void Unit::Dragged(float Force) {
    if (immune_Drag || (isPlayer && isSparedByTalk(*this))) return;
    const bool gaveWay = Orvik_ChanceMaker::GetThisChanceResult(Current_Drag_Chance);
    if (MyUnitData->Alive && !gaveWay) return showWord(*this, &NamedTexts::Resisted);
    if (MyRB) MyRB->addForce({felt(*this, Force), 0});
    AddBuff(BuffManager::instance->Drag_Resist_10, this);
}

void Unit::Launched_Into_Sky(const std::string& Direction, float X_Force, float Y_Force) {
    if (rollsOn(*this) || position().y > highest_start || isSparedByTalk(*this)) return;
    const float across = felt(*this, X_Force) * (Direction == "RIGHT" ? 1.f : -1.f), up = felt(*this, Y_Force);
    ShutDownMiniGunSound();
    if (!givesWay(*this)) {
        showWord(*this, &NamedTexts::Resisted);
        return Dragged(across * dragged_instead);
    }

    const BuffManager& buffs = *BuffManager::instance;
    AddBuff(MyUnitData->MyEnemyClass == EnemyClass::Normal ? buffs.Airborn_Resist_20 : buffs.Airborn_Resist_40, this);
    if (Eye1SR && MyAnimator) MyAnimator->setInteger("EyeAnimInt", eyes_shut);
    AE_ForceIdle();
    Can_Control = false;
    ShutDown_Reload();
    if (MyRB) MyRB->addForce({across, Random::real(up, up * highest_throw)});
    ComboStage = 0;
    if (!Stuned) AddBuff(buffs.Stun_2, thePlayer());
    if (MyUnitData->Alive && Can_Be_Rot_OnAirborn) ChangeState(UnitState::Fall, true);
    WaitAndRecovery();
}

// Whoever is thrown again lies down anew: the old recovery would stand him up in the air.
void Unit::WaitAndRecovery() {
    if (NoRecovry) return;
    CR_Recovery.stop();
    RecoveryLoopIsRunning = false;
    if (MyAnimator) AE_EyeBlinkDone();
    CR_Recovery = WaitAndRecoveryf();
}

// The flag stays up when all is over: who was thrown once is not staggered again before he is revived.
Routine Unit::WaitAndRecoveryf() {
    RecoveryLoopIsRunning = true;
    float lain = 0;
    for (const float goal = isPlayer ? player_lies : others_lie; RecoveryLoopIsRunning && lain <= goal; lain += look_step) co_await seconds(look_seconds);
    while (RecoveryLoopIsRunning && (Frozen || Stuned || Prisoned)) co_await seconds(look_seconds);
    if (RecoveryLoopIsRunning && MyUnitData->Alive && Can_Be_Rot_OnAirborn) ChangeState(UnitState::Recovering, true);
    for (; RecoveryLoopIsRunning && lain <= stands_up; lain += look_step) co_await seconds(look_seconds);
    ResetRot();
}

void Unit::Flash() {
    GameManager& game = *GameManager::instance;
    if (Frozen || game.flashing_Cooldown) return;
    game.StartFlashTimer();
    if (!flashing) Flashf();
}

Routine Unit::Flashf() {
    if (!isWorking()) co_return;
    WhiteLook white(*this);
    co_await seconds(flash_seconds);
}

// Pulled over the ground to whoever threw the hook. The big are soon let go, and what is rooted there stays.
Routine Unit::Hooked(Ref<Unit> FromUnit, Ref<Projectile> HookProj) {
    if (!FromUnit || !MyRB || Can_Not_Move) co_return;
    const bool right = FromUnit->position().x > position().x;
    const float speed = (isBigBoy ? big_pull : pull) * (right ? 1.f : -1.f);
    {
        FlagUp hooked(Im_Hooked);
        for (double pulled = 0; Im_Hooked && FromUnit && !(isBigBoy && pulled > big_are_pulled); pulled += pull_look) {
            const float x = position().x, goal = FromUnit->position().x;
            if (right ? x >= goal : x <= goal) break;
            MyRB->setVelocity({speed, 0});
            co_await seconds(pull_look);
        }
    }
    MyRB->setVelocity({});
    if (HookProj && HookProj->HookedTarget == this) HookProj->GoBackToPooler(false);
}
