// What weapons, clothes and perks do whenever their bearer attacks, in the order of a launch.
#include "buffs/buff_manager.h"
#include "combat/deeds.h"
#include "combat/launch/launch_private.h"
#include "combat/orvik_chance_maker.h"
#include "combat/shots/fx.h"
#include "combat/shots/projectile.h"
#include "combat/signs.h"
#include "core/game_manager.h"
#include "core/translator.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/numbers/random.h"
#include "engine/physics/body.h"
#include "perks/perk.h"
#include "perks/perk_records.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"

#include <algorithm>

namespace {

constexpr float rambo_chance = 25, gun_nut_chance = 10;                 // percent
constexpr int last_rounds_of_two_magnums = 2, last_rounds_of_aug = 10;
constexpr int famas_burst = 3, tt21_burst = 5;                          // shots
constexpr float famas_pause = 0.5f, tt21_pause = 0.75f;                 // seconds
constexpr double goes_on_hitting = 1, goes_on_missing = 2;
constexpr float ghost_blade_cloak = 3;

constexpr float kukri_reach = 0.05f, kukri_pause = 3;
constexpr float thrown_kukri_per_level = 0.25f, soft_kukri_per_level = 0.1f;   // damage; the second without a strong blow

constexpr double twin_delay = 0.3;
constexpr int archers_series = 4;                                       // every so many shots one more follows
constexpr float katana_dash = 210, katana_drag = 4, katana_dash_seconds = 0.4f;

constexpr float heal_needs_enemy_within = 1, heal_reach = 0.33f;
constexpr float static_per_attack = 5, full_static = 100;
constexpr float lift_reach = 0.3f, control_reach = 0.5f, thunder_reach = 0.65f;
constexpr double chaotic_dilation_mark = 0.25;                          // seconds

// A row ties a flag in the weapon's data to a buff slot of the manager. A weapon that matches
// several rows gets several buffs, as isHKG36 does.
struct WeaponGift {
    bool ItemData::* weapon;
    Ref<Buff> BuffManager::* buff;
};
constexpr WeaponGift gifts_of_weapons[] = {
    {&ItemData::isAK47, &BuffManager::AK_Buff},
    {&ItemData::isAK74, &BuffManager::AK74_DeBuff},
    {&ItemData::isHKG36, &BuffManager::G36_DeBuff},
    {&ItemData::isHKG36, &BuffManager::G36_Buff},
    {&ItemData::M870, &BuffManager::M870DMG_Buff},
    {&ItemData::isRepeater, &BuffManager::RepaeterBuff_CritChance},
    {&ItemData::isFlintlockPistol, &BuffManager::Flintlock_Buff},
    {&ItemData::isBeneli, &BuffManager::Beneli_CritDMGBuff},
};

// Both rolls come last in their conditions, so a failed one costs nothing: the Rambo cooldown
// starts with success alone, and the next attack may try again.
void getExcited(Unit& unit, const ItemData& weapon) {
    if (!unit.Ramboing && !unit.Rambo_IsInCooldown && unit.Current_RamboBuff && weapon.Weapon_Ammo_Type != AmmoType::None && succeeds(rambo_chance)) {
        unit.AddBuff(unit.Current_RamboBuff, &unit);
        unit.RamboCooldownf();
    }
    if (unit.isGunNut && !weapon.Melee && succeeds(gun_nut_chance)) giveItself(unit, &BuffManager::GunNutBuff);
}

// Two quick shots give a roll back.
void openWindowOfSawedOff(Unit& unit) {
    // The bonus is collected before the last line can open a window, so a shot is not paid for a
    // window it opens itself.
    if (unit.WinchestBonusActivated_SawedOff && !unit.SawedOffBuff_IsInCooldown) {
        unit.SawedOffBuffCooldownf();
        unit.RestoreTumbleStack(1);
        unit.WinchestBonusActivated_SawedOff = false;
    }
    if (!unit.SawedOffBuff_IsInCooldown) unit.WaitAndDisableWinchestBonus_SawedOff();
}

// The counter is the unit's own, changed through the reference, so each kind of weapon keeps its
// count between calls. With a burst of 3, two shots return early and the third resets the count
// and suspends attacks.
void pauseAfterBurst(Unit& unit, int& shots, int burst, float pause) {
    if (++shots < burst) return;
    shots = 0;
    unit.Attack_suspended(pause);
}

// The last rounds of some weapons are always critical.
bool isSureCrit(Unit& unit, const ItemData& weapon) {
    const int loaded = unit.CurrentWeapon->Inserted_Ammo;
    if (weapon.is44Mag && !unit.Mag44Cooldown) {
        // The cooldown begins at the last round and not before, so a pair gets both its criticals:
        // at 2 rounds no timer starts, at 1 it does.
        if (loaded == 1) unit.Mag44CooldowTimer();
        if (loaded == 1 || (weapon.Dual_Pistol && loaded <= last_rounds_of_two_magnums)) return true;
    }
    return (weapon.isAUG && loaded <= last_rounds_of_aug) || (weapon.isWhisper && loaded == 1);
}

// --- more than one shot

struct TwinShot {
    Ref<Projectile> model;
    Ref<Effect> effect;
    Vec2 from;
    bool crit;
    float damage, penetration, backstab;
};

// The twin comes by value because the routine goes on after its caller has returned. Place, damage
// and critical result are those of the first shot; direction, debuffs and special type are read
// after the wait, so a unit that has turned shoots the other way.
Routine sendTwin(Unit& unit, TwinShot twin) {
    co_await seconds(twin_delay);
    const Ref<ItemData> weapon = weaponInHand(unit);
    PoolerManager::instance->Summon_Projectile(twin.model, &unit, unit.LookingRight, twin.effect, twin.from, twin.crit, unit.OnHitDeBuffs, twin.damage,
                                               twin.penetration, twin.backstab, weapon ? weapon->My_Melee_Special_Type : Melee_Special_Type::None);
    playOneOf(unit.CurrentAttackSounds, unit);
}

void dashWithKatana(Unit& unit) {
    unit.WaitAndResetDrag(katana_dash_seconds);
    unit.MyRB->addForce({unit.LookingRight ? katana_dash : -katana_dash, 0});
    showOn(&unit, &NamedEffects::KatanaSlash);
}

// --- after the launch

void healAround(Unit& unit) {
    if (unit.Current_OnAttack_Healing_Ratio <= 0 || unit.OnAttackHeal_IsInCooldown) return;
    // The cooldown starts before anybody is looked for, so an attack with no enemy within 1 uses
    // it up without healing.
    unit.OnAttackHealCooldownf();
    const Vec2 place = unit.position().xy();
    const int team = unit.MyUnitData->Team;
    if (GameManager::instance->GetEnemyUnitsInThisArea(place, heal_needs_enemy_within, team).empty()) return;
    for (Ref<Unit> ally : GameManager::instance->GetAllyUnitsInThisArea(place, heal_reach, team)) {
        showOn(ally, &NamedEffects::HealFX);
        // The heal is a share of what the ally has lost: with a ratio of 0.1, one who lacks 200 is
        // given 20.
        ally->TakeHeal(missingHealth(*ally) * unit.Current_OnAttack_Healing_Ratio, &unit);
    }
}

// The price is a share of the present health and shrinks with it: at a ratio of 0.1, 200 health
// costs 20 and 180 costs 18. The same ratio goes into the cut of the ability cooldown.
bool sacrifice(Unit& unit) {
    if (unit.Current_Sacrifice <= 0 || unit.OnAttackSacrifice_IsInCooldown) return false;
    unit.OnAttackSacrificeCooldownf();
    hurt(&unit, unit.MyUnitData->Current_HP * unit.Current_Sacrifice, GameManager::instance->Fake_Enemy);
    showOn(&unit, &NamedEffects::Sacrifce);
    unit.ReduceCurrentAbilityCooldown(unit.Current_Sacrifice);
    return true;
}

// --- chaos: an attack may set off one of the learned abilities, free of its own cooldown

struct ChaosOption {
    Ref<Perk> PerkManager::* perk;
    bool (*ready)(Unit& unit);
    void (*use)(Unit& unit);
    float (*pause)(const Unit& unit);   // until chaos may strike again
};

// Rows that need a target look for one first, so chaos does not pick Kine without throwables or
// Prison without enemies in reach. The tests read flags that checkAbilities has just refreshed, so
// a row with a new flag needs a line there too. TimeDilation is for the player alone, and not
// while time is already delayed.
constexpr ChaosOption chaos_options[] = {
    {&PerkManager::Kine, [](Unit& unit) { return unit.Can_Kine_AV && !GameManager::instance->GetThrowables(middleOf(unit), lift_reach).empty(); },
     [](Unit& unit) { unit.Kine(false); unit.WaitAndKine(); }, [](const Unit& unit) { return unit.Current_KineCooldown; }},
    {&PerkManager::PhaseShift, [](Unit& unit) { return unit.Can_Tumble; }, [](Unit& unit) { unit.PhaseShift(false); }, [](const Unit& unit) { return unit.Current_TumbleCooldown / 2; }},
    {&PerkManager::Shield, [](Unit& unit) { return unit.Can_Shield_AV; }, [](Unit& unit) { unit.Shield_Ability(false); }, [](const Unit& unit) { return unit.Current_ShieldCooldown; }},
    {&PerkManager::Control, [](Unit& unit) { return unit.Can_Control_AV && !enemiesAround(unit, control_reach).empty(); },
     [](Unit& unit) { unit.Control_Ability(false); }, [](const Unit& unit) { return unit.Current_ControlCooldown; }},
    {&PerkManager::Doppel, [](Unit& unit) { return unit.Can_Doppel_AV; }, [](Unit& unit) { unit.Doppelganger(false); }, [](const Unit& unit) { return unit.Current_DoppelCooldown; }},
    {&PerkManager::TimeDilation, [](Unit& unit) { return unit.Can_TimeDilation_AV && thePlayer() == &unit && !GameManager::instance->TimeDelayed; },
     [](Unit& unit) { unit.Start_TimeDialationUsedByChaos(); unit.TimeDilation(false); }, [](const Unit& unit) { return unit.Current_TimeDilationCooldown; }},
    {&PerkManager::Lightening, [](Unit& unit) { return unit.Can_ThunderStruck_AV && !enemiesAround(unit, thunder_reach).empty(); },
     [](Unit& unit) { unit.Thunderstruck(false); }, [](const Unit& unit) { return unit.Current_ThunderStruckCooldown; }},
    {&PerkManager::Prison, [](Unit& unit) { return unit.Can_Prison_AV && !enemiesAround(unit, thunder_reach).empty(); },
     [](Unit& unit) { unit.Prison(false); }, [](const Unit& unit) { return unit.Current_PrisonCooldown; }},
    {&PerkManager::Virus, [](Unit& unit) { return unit.Can_Virus_AV; }, [](Unit& unit) { unit.Virus(false); },
     [](const Unit& unit) { return unit.MyUnitData->CurrentVirusCooldownTimer; }},
};

// Works out the flags anew, as they may be out of date when an attack comes. Shield goes by the
// stacks left, Control and Doppel by timers that have run down to 0.
void checkAbilities(Unit& unit) {
    const UnitData& record = *unit.MyUnitData;
    unit.KineAvailableCheck();
    unit.TumbleAvailableCheck();
    unit.ThunderStruckAVCheck();
    unit.Can_Shield_AV = record.Current_ShieldStack > 0;
    unit.Can_Control_AV = record.CurrentControlCooldownTimer <= 0;
    unit.Can_Doppel_AV = record.CurrentDoppelCooldownTimer <= 0;
    unit.Can_TimeDilation_AV = record.CurrentTimeDilationCooldownTimer <= 0;
    unit.Can_Prison_AV = record.CurrentPrisonCooldownTimer <= 0;
    unit.Can_Virus_AV = record.CurrentVirusCooldownTimer <= 0;
}

void strikeWithChaos(Unit& unit) {
    if (unit.Current_ChaosChance <= 0 || unit.OnAttackChaos_IsInCooldown || unit.OnAttackChaos_IsInCooldown_Mini) return;
    logInfo("카오스 어택!");
    // The short cooldown starts before the roll, so a failed attempt counts too. The long one
    // follows only when an ability has been used.
    unit.OnAttackChaosCooldownf_Mini();
    if (!Orvik_ChanceMaker::GetThisChanceResult(unit.Current_ChaosChance)) return;
    logInfo("카오스 확률 성공!");

    checkAbilities(unit);
    std::vector<std::size_t> options;
    std::string numbers;
    for (std::size_t i = 0; i < std::size(chaos_options); ++i) {
        const Ref<Perk> perk = (*PerkManager::instance).*chaos_options[i].perk;
        // The perk must be among those in Perks_Use. An empty slot is sorted out first, since it
        // could match an entry without data, and the test that may search the surroundings comes
        // last.
        if (!perk || std::ranges::find(unit.Perks_Use, perk, &Perk_Use::Perk_Data) == unit.Perks_Use.end() || !chaos_options[i].ready(unit)) continue;
        options.push_back(i);
        numbers += std::to_string(i + 1) + " / ";
    }
    if (options.empty()) return;
    logInfo("어빌리티 사용 준비완료!");
    logInfo(" 옵션들 : " + numbers);
    const std::size_t chosen = Random::pick(options);
    logInfo("선택된 인트 : " + std::to_string(chosen + 1));
    chaos_options[chosen].use(unit);
    unit.OnAttackChaosCooldownf(chaos_options[chosen].pause(unit));
}

}  // namespace

void beforeLaunch(Shot& shot) {
    // The weapon of the shot is the one in hand even when something is thrown; without this test a
    // throw would set off the gun's buffs and count in its burst.
    if (shot.throws) return;
    Unit& unit = shot.unit;
    const ItemData& weapon = shot.weapon;
    if (isSureCrit(unit, weapon)) shot.crit = true;
    getExcited(unit, weapon);

    for (const WeaponGift& gift : gifts_of_weapons)
        if (weapon.*gift.weapon) giveItself(unit, gift.buff);
    unit.AddBuff(weapon.OnLaunchBuff, &unit);
    if (weapon.isLumberjackAxe) ++unit.Lumberjack_Stack;
    if (unit.CurrentArcherBuff && !unit.Archer_IsInCooldown) {
        unit.ArcherCooldownf();
        unit.AddBuff(unit.CurrentArcherBuff, &unit);
    }
    if (weapon.M21_SawedOff) openWindowOfSawedOff(unit);
    if (weapon.isFAMAS) pauseAfterBurst(unit, unit.FAMAS_Stack, famas_burst, famas_pause);
    if (weapon.isTT21) pauseAfterBurst(unit, unit.TT21_Stack, tt21_burst, tt21_pause);
    if (wears(unit.Outfit, &ItemData::GunslingerOutfit)) giveItself(unit, &BuffManager::Gunslinger_OnAttack);
}

void showCrit(Unit& unit) {
    // Crit_Cooldown is up during a run, so a run is announced by the shot that starts it and not
    // by its followers.
    if (unit.Crit_Message_Cooldown || unit.Crit_Cooldown) return;
    unit.CritMessageCooldownf();
    if (Translator::instance) say(Translator::instance->Crit, unit);
    if (SoundManager::instance) play(SoundManager::instance->Crit, unit);
}

// Machine guns are critical in runs: each shot is like the one before for a while, critical or not.
void settleCrit(Shot& shot) {
    Unit& unit = shot.unit;
    if (shot.crit) showCrit(unit);
    // Inside a run the shot's own result gives way to Auto_Crit, and the rest of the method is
    // left out.
    if (unit.Crit_Cooldown) {
        shot.crit = unit.Auto_Crit;
        return;
    }
    // The AUG starts no run: an ordinary shot at 11 rounds would hold for 2 seconds and overrule
    // the sure criticals of its last ten.
    if (shot.weapon.MyAnimationType == WeaponAnimationType::MachineGun && !shot.weapon.isAUG) {
        // The old routine goes first, so that its hold on Crit_Cooldown is gone before the new one
        // takes the flag.
        unit.CR_AutoCrit.stop();
        unit.CR_AutoCrit = unit.Auto_Crit_Cooldown(shot.crit);
    }
    if (unit.Cloaked) {
        unit.Cloak_Disenaged();
        if (unit.isCaveDweller) shot.crit = true;
    }
    if (shot.weapon.isCrossBow) unit.MyAnimator->setInteger("CrossBowInt", 0);
}

void strongPassives(Shot& shot) {
    Unit& unit = shot.unit;
    if (wears(unit.Helmat, &ItemData::isWrestlingMask)) giveItself(unit, &BuffManager::WrestlingBuff);
    if (unit.Perk_Status_ThirdEye_Master) giveItself(unit, &BuffManager::ThirdEyeMaster_Inc_Ability);
    if (unit.Perk_Status_Tribal_Master && !unit.Tribal_IsInCooldown) {
        unit.TribalCooldownf();
        giveItself(unit, &BuffManager::Tribal_Shield);
    }
    if (!shot.weapon.isGhostBlade) return;
    giveItself(unit, &BuffManager::GBBuff);
    // In a launch settleCrit comes earlier and breaks the old cloak; in the other order this new
    // one would be gone at once.
    unit.Cloak_Engaged(ghost_blade_cloak);
}

// Every shot soon after the one that opened the window hits harder.
void basicPassives(Shot& shot) {
    Unit& unit = shot.unit;
    if (!shot.weapon.M21) return;
    // Copied before the window opens, so the opening shot has no bonus itself. A window is started
    // only while the flag is down, so later shots do not lengthen it.
    unit.WinchestBonusTrulyActivated = unit.WinchestBonusActivated;
    if (!unit.WinchestBonusActivated) unit.WaitAndDisableWinchestBonus();
}

void throwKukri(Shot& shot) {
    Unit& unit = shot.unit;
    if (!shot.weapon.Kukri || unit.Kukri_Throw_Passive_IsInCooldown) return;
    // With an enemy this close the blade strikes instead of flying, and neither the cooldown nor
    // the kill bonus is spent.
    if (!GameManager::instance->GetEnemyUnitsInThisArea(middleOf(unit), kukri_reach, unit.MyUnitData->Team).empty()) return;
    const bool strong = unit.Doing_Strong_Attack && !shot.throws;
    // At level 10 a strong throw adds 2.5 and a soft one 1. The kill bonus then doubles the whole,
    // so 20 damage becomes 22.5 and then 45.
    shot.damage += static_cast<float>(unit.MyUnitData->Level) * (strong ? thrown_kukri_per_level : soft_kukri_per_level);
    if (std::exchange(unit.KukriKillBonusEnabled, false)) shot.damage *= 2;
    if (PoolerManager::instance->Kukri) shot.model = PoolerManager::instance->Kukri;
    if (!strong) shot.effect = unit.Current_BasicAttackEffect;
    unit.Kukri_Throw_PassiveCooldownf(kukri_pause);
}

void secondShots(const Shot& shot) {
    Unit& unit = shot.unit;
    const TwinShot twin{shot.model, shot.effect, shot.from, shot.crit, shot.damage, shot.penetration, shot.backstab};
    // The shot counts itself before the test below: starting from 0, the fourth reaches 4 and
    // sends one more. Counting goes on during the cooldown. Chance and series are separate, so one
    // shot can earn a twin from each.
    if (unit.Perk_Status_Archer_Master) ++unit.ArcherTwinfangAttackStack;
    if (unit.Current_TwinFangChance > 0 && !shot.throws && !shot.weapon.Melee && Orvik_ChanceMaker::GetThisChanceResult(unit.Current_TwinFangChance))
        sendTwin(unit, twin);
    if (unit.Perk_Status_Archer_Master && unit.ArcherTwinfangAttackStack >= archers_series && !unit.ArcherTwinFang_IsInCooldown) {
        unit.ArcherTwinFangCooldownf();
        unit.ArcherTwinfangAttackStack = 0;
        sendTwin(unit, twin);
    }
    if (unit.Doing_Strong_Attack && !shot.throws && shot.weapon.isKatana) dashWithKatana(unit);
}

bool afterLaunch(const Shot& shot) {
    Unit& unit = shot.unit;
    healAround(unit);
    unit.BuildUpStatik(static_per_attack);
    const bool sacrificed = sacrifice(unit);
    if (!shot.throws) strikeWithChaos(unit);
    return sacrificed;
}

// The drag also ends when the unit leaves in the middle of its dash.
Routine Unit::WaitAndResetDrag(float Wait) {
    // The guard lives in the routine's frame, so its destructor runs after the wait and also when
    // the routine is cut short. The drag goes to 0, not to an earlier value. A copy is forbidden
    // because its end would release the drag too early.
    struct Drag {
        Ref<engine::Body> body;
        explicit Drag(Ref<engine::Body> body) : body(body) { body->drag = katana_drag; }
        ~Drag() {
            if (body) body->drag = 0;
        }
        Drag(const Drag&) = delete;
    } dash(MyRB);
    co_await seconds(Wait);
}

// The guard keeps Crit_Cooldown up as long as the routine lives, and settleCrit repeats Auto_Crit
// during that time. A critical run lasts 1 second, an ordinary one 2.
Routine Unit::Auto_Crit_Cooldown(bool Crit) {
    FlagUp held(Crit_Cooldown);
    Auto_Crit = Crit;
    co_await seconds(Crit ? goes_on_hitting : goes_on_missing);
    Auto_Crit = false;
}

void Unit::Start_TimeDialationUsedByChaos() { TimeDialationUsedByChaosf(); }
Routine Unit::TimeDialationUsedByChaosf() { return Hold(&TimeDialationUsedByChaos, seconds(chaotic_dilation_mark)); }

// At 5 an attack, an empty stack is full after 20. Without a lightning ratio nothing is gathered.
void Unit::BuildUpStatik(float Amount) {
    if (Current_LightningRatio <= 0) return;
    MyUnitData->StatikStack += Amount;
    StatikCheck();
}

void Unit::StatikCheck() {
    if (MyUnitData->StatikStack < full_static) return;
    // Clipped so that further attacks do not pile up: 100 plus 5 is 100 again.
    MyUnitData->StatikStack = full_static;
    if (!CurrentStatikFX) CurrentStatikFX = PoolerManager::instance->Summon_FX(PoolerManager::instance->StatikCharged, middleOf(*this), this);
}

void Unit::ResetStatik() {
    // The pointer is cleared as the effect goes back to the pool; one left behind would keep
    // StatikCheck from summoning the next.
    if (const Ref<FX> charge = std::exchange(CurrentStatikFX, nullptr)) charge->GoBackToPooler();
    MyUnitData->StatikStack = 0;
}
