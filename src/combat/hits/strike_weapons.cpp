// What single weapons do when they hit, each by the flag on its effect. A row: its step, the flag, what happens.
// A counter counts on whoever the row names, and is compared after it grew.
#include "buffs/buff_manager.h"
#include "combat/hits/deal_damage_private.h"
#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "items/item.h"
#include "items/item_database.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/in_hand.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float well_kept = 90;          // durability
constexpr float out_of_sight = 1.5f;     // farther shots of the roach launcher gain nothing more

using D = Deal_Damage;
using B = BuffManager;
using N = NamedEffects;

void healAndHit(Strike& s, float amount) {
    heal(s.source, amount);
    s.damage += amount;
}

// True at every nth call; then the count starts over.
bool counts(int& stack, int goal) {
    if (++stack < goal) return false;
    stack = 0;
    return true;
}

bool isRestless(const Unit& unit) { return unit.CurrentState == UnitState::Attacking || unit.CurrentState == UnitState::Attacking_Strong; }

int wellKeptPieces(const Unit& unit) {
    int count = 0;
    for (const Shared<Item>& piece : {unit.Helmat, unit.Outfit, unit.Shield}) count += piece && piece->Current_Durability >= well_kept;
    const Shared<Item>& weapon = unit.CurrentWeapon;
    return count + (weapon && weapon->Current_Durability >= well_kept && weapon->MyItemData != unit.Basic_Attack_Item);
}

void bringDeath(Strike& s) {
    int& stack = s.source.DeathBringerStack;
    s.damage += full(s.target) * 0.01f * std::min(1 + 0.1f * static_cast<float>(stack), 3.f);
    if (s.source.DeathBringer_Target == &s.target) {
        ++stack;
    } else {
        s.source.DeathBringer_Target = &s.target;
        stack = 0;
    }
}

void hitWithSig(Strike& s) {
    if (!counts(s.target.SigStack, 15)) return;
    if (s.distance() < 0.2f) {
        s.give(&B::Sig1);
        s.give(&B::Sig2);
        showAt(middleOf(s.target), &N::ArmorBroken);
    } else {
        showAt(s.impact, &N::RedSlash);
        s.damage += full(s.target) * 0.08f;
    }
}

// The farther the roach has flown, the more it eats.
void launchRoach(Strike& s) {
    const float distance = std::min(s.distance(), out_of_sight);
    float bite = distance / out_of_sight * 0.2f * missingHealth(s.target);
    if (distance > 0.85f) {
        if (s.source.isPlayer && SoundManager::instance) SoundManager::instance->PlayThis(SoundManager::instance->Crit, s.source.position().xy(), 1);
        bite += full(s.target) * 0.05f;
    }
    s.damage += bite;
}

void playGuitar(Strike& s) {
    if (s.source.GuitarPassive_IsInCooldown) return;
    for (Ref<Unit> one : GameManager::instance->GetAllyUnitsInThisArea(s.source.position().xy(), 0.33f, s.source.MyUnitData->Team))
        one->AddBuff(B::instance->GuitarBuff, &s.source);
    s.source.Start_GuitarPassive_Cooldown(2);
}

void huntDemons(Strike& s) {
    if (!counts(s.target.DeamonHunterStack, 3)) return;
    showAt(s.impact, &N::DeamonHunterHit);
    s.source.RestoreTumbleStack(1);
    s.damage += full(s.target) * 0.12f;
}

void fellTree(Strike& s) {
    if (s.source.LumberjackBonus_IsInCooldown || s.source.Lumberjack_Stack <= 9) return;
    s.source.Start_LumberjackBonusTimer();
    s.source.Lumberjack_Stack = 0;
    s.give(&B::Stun_1);
    GameManager::instance->LaunchThisUnit(&s.target, &s.source, 30, 40);
    showAt(s.impact, &N::StrongHit);
    const float strength = hp(s.source);
    heal(s.source, full(s.source) * 0.1f);
    s.damage += strength * 0.1f;
}

void findFood(Strike& s) {
    if (s.target.CookingTriggered || s.target.isPlayer || !succeeds(5)) return;
    s.target.CookingTriggered = true;
    if (ItemDataManager::instance) ItemDataManager::instance->Give_Random_Food(&s.target);
}

void useStaffOfTruth(Strike& s) {
    if (s.source.StaffOfTruthInCooldown) return;
    s.source.Start_StaffOfTruthTimer();
    s.source.Cleanse();
}

void frighten(Strike& s) {
    if (!counts(s.target.MGStack, 10)) return;
    s.damage += full(s.target) * 0.03f;
    if (succeeds(33)) s.give(&B::Fear_Of_Fire);
}

// The mace remembers whom it has killed, and wants its share.
void feedMalac(Strike& s) {
    const float kills = static_cast<float>(s.source.MyUnitData->MalacKillCount);
    if (kills <= 0) return;
    hurt(&s.source, kills * 0.2f, &s.source, {.type = DamageType::Physical, .sort = DamageSort::Melee, .penetration = s.source.Current_Physical_Penetration});
    s.damage += kills * 0.1f;
}

void sting(Strike& s) {
    if (std::abs(s.source.position().x - s.impact.x) <= 0.15f) return;
    s.give(&B::Poison_2);
    const Shared<Buff_Use> poison = s.target.CurrentlyAppliedPoison;
    healAndHit(s, missingHealth(s.target) * 0.03f * (poison && poison->Current_Buff_Stack > 39 ? 2.f : 1.f));
}

void infest(Strike& s) {
    if (s.source.InfestedCleaverTriggered) return;
    s.source.Start_InfestedCleaverTimer();
    s.target.TakeDamage(hp(s.target) * 0.08f, DamageType::Elemental, DamageSort::Melee, &s.source, s.impact, s.origin, false, 0, 0, Melee_Special_Type::None, nullptr);
}

void hitWithHK(Strike& s) {
    if (s.target.HKTriggered || !counts(s.target.HK_Stack, 5)) return;
    s.target.Start_HKTimer();
    s.give(&B::HK_DeBuff);
    s.damage += full(s.target) * 0.03f;
}

void humble(Strike& s) {
    if (s.target.DGHammerDeDuffCooldown || healthShare(s.target) <= healthShare(s.source)) return;
    s.target.Start_DGHammerDeDuffCooldown();
    s.give(&B::Stun_1);
    s.give(&B::DGDebuff);
}

void boneClub(Strike& s) {
    s.damage += full(s.source) * 0.01f;
    if (!s.target.Stuned || s.source.BoneClubIsInCooldwon) return;
    s.source.Start_BoneClubTimer();
    healAndHit(s, full(s.source) * 0.05f);
}

void huntWounded(Strike& s) {
    if (s.target.Current_Healing_Ratio >= 1 || s.target.HuntingBowPassive_IsInCooldown) return;
    s.target.Start_HuntingBowPassive_Cooldown();
    s.damage += missingHealth(s.target) * (1 - s.target.Current_Healing_Ratio) * 0.15f;
}

void openWound(Strike& s) {
    if (!s.target.Bleeding || !succeeds(25)) return;
    showAt(s.impact, &N::RedSlash);
    s.target.AddBuff(s.effect.SpikedStickDeBuff, &s.source);
    s.damage += hp(s.target) * 0.12f;
}

// A hook pulls harder from afar, but never less than its own weight.
void hook(Strike& s) {
    const float least = s.carried * (s.effect.isTentacle ? 2.f : 1.f);
    s.damage = std::max(s.damage * std::min(s.distance() / 0.75f, 1.f) * 5, least);
}

void stabAndRun(Strike& s) {
    if (!s.isFromBehind()) return;
    const float lost = missingHealth(s.target);
    heal(s.source, lost * 0.005f);
    s.damage += lost * 0.03f;
    if (s.source.KG9BuffCooldown) return;
    s.source.Start_KG9BuffCooldown();
    s.giveSelf(&B::KG9_MOVEMENTBuff);
}

void boneDagger(Strike& s) {
    if (s.isFromBehind()) s.give(&B::Poison_Basic);
    if (!s.target.Poisoned || s.source.BoneDaggerStrikeIsInCooldwon || !counts(s.target.BoneDaggerStack, 5)) return;
    s.source.Start_BoneDaggerStrikeTimer();
    showAt(s.impact, &N::BoneDaggerStrikeFX);
    const Shared<Buff_Use> poison = s.target.CurrentlyAppliedPoison;
    if (poison) s.damage += full(s.target) * 0.0033f * static_cast<float>(poison->Current_Buff_Stack);
}

void desertEagle(Strike& s) {
    if (s.distance() >= 0.2f) {
        s.damage += hp(s.target) * 0.015f;
        return;
    }
    const float lost = missingHealth(s.target);
    if (succeeds(15)) GameManager::instance->LaunchThisUnit(&s.target, &s.source, 25, 35);
    s.damage += lost * 0.04f;
}

void strikeFromTheShift(Strike& s) {
    if (s.source.PhaseShift_OnHitStun_Enabled && succeeds(30)) s.give(&B::Stun_2);
    if (s.source.PhaseShift_Explosion_Enabled) s.source.PhaseShift_DMG_Stack += s.damage;
}

// The ghost blade cuts both ways.
void payGhostBlade(Strike& s) {
    hurt(&s.source, hp(s.source) * 0.15f, GameManager::instance->Fake_Enemy, {.type = DamageType::Physical, .sort = DamageSort::Melee});
    s.damage += missingHealth(s.target) * 0.1f;
}

#define DO [](Strike& s)
constexpr StrikeRow rows[] = {
    {1, &D::isMinigun, DO { s.damage *= 1 + s.source.MinigunDamageStack; s.source.MinigunDamageStack += 0.01f; }},
    {2, &D::isIronHammer, DO { s.damage *= 1 + 0.1f * static_cast<float>(wellKeptPieces(s.source)); }},
    {3, &D::DeathBringer, bringDeath},
    {4, &D::Colt45, DO { healAndHit(s, missingHealth(s.source) * 0.05f); }},
    {5, &D::Shovel, DO { if (counts(s.target.ShovelStack, 5)) { s.giveSelf(&B::Shovel_Buff); s.give(&B::Shovel_DeBuff); } }},
    {6, &D::CombatMace, DO {
        if (!succeeds(25)) return;
        s.give(&B::Stun_1);
        s.damage += full(s.source) * 0.01f;
        if (counts(s.target.CombatMaceStack, 3)) s.give(&B::CombatMaceDebuff);
    }},
    {8, &D::CombatSword, DO { s.damage *= 1 + s.source.Current_DodgeChance * 0.5f; }},
    {9, &D::PitchFork, DO { s.damage *= (s.target.isHuman ? 1 : 1.33f) * (s.target.Ignited ? 1.33f : 1); }},
    {10, &D::G3SG1, DO { if (s.target.Current_PhysicalDefence <= 0) s.damage += full(s.target) * 0.02f; }},
    {11, &D::FireAxe, DO { if (s.target.Ignited) s.damage = s.damage * 1.5f + missingHealth(s.target) * 0.05f; }},
    {12, &D::isSigP320, DO {
        if (!holds(s.target, &ItemData::Melee) || s.distance() >= 0.2f) return;
        const float health = hp(s.target);
        s.give(&B::SigP320Debuff);
        s.damage = s.damage * 2.5f + health * 0.035f;
    }},
    {13, &D::isTrap, DO { s.damage *= s.source.Current_TrapDMG_Ratio; }},
    {14, &D::luger, DO { if (isRestless(s.target)) s.damage *= 1.5f; }},
    {15, &D::isSig, hitWithSig},
    {16, &D::isZastava, DO { s.damage *= 1 + std::max(s.source.Current_MovmentSpeed_Ratio - 1, 0.f) * 0.35f; }},
    {17, &D::isMS, DO {
        if (!counts(s.target.MSStack, 5)) return;
        const float lost = missingHealth(s.target);
        s.give(&B::MSDebuff);
        s.damage += lost * 0.07f;
    }},
    {19, &D::RoachGNL, launchRoach},
    {20, &D::DregmoorMace, DO { s.damage += (s.target.Current_PhysicalDefence + s.target.Current_ElementalDefence) * 0.025f; }},
    {21, &D::Barret, DO { if (s.target.isBigBoy) s.damage += full(s.target) * 0.12f; }},
    {22, &D::HuntingSniperRifle, DO { if (s.target.isBeast) s.damage *= 1.33f; }},
    {23, &D::UZI, DO { if (!s.source.UZICooldown) { s.source.Start_UZICooldownTimer(); s.giveSelf(&B::UZI_Buff); } }},
    {24, &D::isStG44, DO { if (s.crit) s.damage += full(s.target) * 0.01f; }},
    {25, &D::isFNSCAR, DO { if (counts(s.target.FNSCAR_Stack, 10)) { s.give(&B::FNSCAR_Debuff); s.damage += full(s.target) * 0.05f; } }},
    {26, &D::isRangerBow, DO { if (succeeds(20)) s.source.RestoreTumbleStack(1); }},
    {27, &D::isGuitar, playGuitar},
    {34, &D::isCombatCrossbow, DO { s.damage *= std::min(s.distance() + 1, 2.5f); }},
    {35, &D::SavageAxe, DO { s.damage += missingHealth(s.source) * 0.08f; }},
    {36, &D::isDeamonHunterCrossbow, huntDemons},
    {37, &D::isMonkey, DO { if (s.target.isRobot) s.damage *= 1.5f; }},
    {38, &D::isLumberjackAxe, fellTree},
    {39, every_hit, findFood},
    {40, &D::isStaffOfTruth, useStaffOfTruth},
    {41, &D::isM249, DO { if (s.source.CurrentWeapon && s.source.CurrentWeapon->Inserted_Ammo <= 10) s.damage += missingHealth(s.target) * 0.025f; }},
    {42, &D::isMG42, frighten},
    {43, &D::MaceOfMalac, feedMalac},
    {44, &D::isProtonGun, DO {
        const bool isUncanny = s.target.Invisible || s.target.isZombie || s.target.isCaveDweller;
        s.damage = (s.damage + missingHealth(s.target) * 0.01f) * (isUncanny ? 2.5f : 0.5f);
    }},
    {45, &D::isHuntingCrossbow, DO {
        if (s.target.MyUnitData->MyEnemyClass == EnemyClass::Normal) return;
        s.target.MyUnitData->Origin_PhysicalDefence -= 0.03f;
        s.target.MyUnitData->Origin_ElementalDefence -= 0.03f;
    }},
    {46, &D::BoneSpear, sting},
    {47, &D::is44Mag, DO { if (s.distance() < 0.25f) { GameManager::instance->PushThisUnit(&s.target, &s.source, 33); s.damage *= 1.33f; } }},
    {48, &D::InfestedCleaver, infest},
    {49, &D::HK417, hitWithHK},
    {50, &D::DregmoorHammer, humble},
    {51, &D::isRustyPipe, DO { if (s.target.Stuned) { s.give(&B::TommyDebuff); s.damage *= 1.75f; } }},
    {52, &D::isSBS, DO { if (succeeds(10)) { s.give(&B::Bleed1); s.give(&B::SBS_BleedDebuff); } }},
    {53, &D::isScrapBladePolearm, DO { if (s.target.CurrentState == UnitState::Moving) { s.give(&B::ScrapBladePolearm_Debuff); s.damage *= 1.5f; } }},
    {54, &D::BAZOOKA, DO { s.damage += hp(s.target) * 0.06f; }},
    {55, &D::isTommyGun, DO {
        if (healthShare(s.target) > healthShare(s.source) && succeeds(15)) s.give(&B::Stun_1);
        if (s.target.Stuned) s.damage *= 2;
    }},
    {56, &D::isJustScythe, DO { if (s.target.Bleeding) s.target.AddBuff(s.effect.JustScytheSlow, &s.source); }},
    {57, &D::isWoodenStick, DO { if (!s.source.Outfit) s.damage *= 2.5f; }},
    {58, &D::isCrowbar, DO { if (s.target.isZombie) s.damage *= 1.5f; }},
    {59, &D::isBren, DO { s.damage *= 1 + std::clamp(s.target.Current_MovmentSpeed_Ratio - 1, 0.f, 0.66f); }},
    {60, &D::Musket, DO { if (s.distance() > 0.3f) { s.give(&B::Stun_1); s.damage = s.damage * 1.5f + full(s.target) * 0.07f; } }},
    {61, &D::BoneClub, boneClub},
    {62, &D::isHuntingBow, huntWounded},
    {63, &D::isSpikedStick, openWound},
    {67, &D::isM4, DO { if (healthShare(s.source) < healthShare(s.target)) s.damage += full(s.target) * 0.015f; }},
    {68, every_hit, DO { if (s.effect.Lost_HP_BonusDamage_Ratio > 0) s.damage += s.effect.Lost_HP_BonusDamage_Ratio * missingHealth(s.target); }},
    {69, every_hit, DO { if (s.effect.Max_Hp_DMG_Ratio > 0) s.damage = s.effect.Max_Hp_DMG_Ratio * full(s.target); }},
    {70, &D::isCombatKnife, DO { if (weaponInHand(s.target) && !holds(s.target, &ItemData::Melee)) s.damage *= 1.3f; }},
    {71, &D::isM16, DO { s.damage += hp(s.target) * 0.01f; }},
    {72, &D::isXM8, DO { s.damage += hp(s.target) * 0.005f + full(s.target) * 0.0033f; }},
    {73, &D::isCombatAxe, DO {
        if (healthShare(s.target) < 0.5f) return;
        s.target.AddBuff(B::instance->CombatAxeBleedingDebuff, &s.target);
        s.damage *= 1.33f;
    }},
    {74, &D::isWiredBaseballBat, DO { if (s.target.Bleeding) s.damage *= 1.5f; }},
    {75, &D::ishalberd, DO { if (missingHealth(s.target) >= 1) s.damage += missingHealth(s.target) * 0.05f; }},
    {79, &D::isWoodenBow, DO { heal(s.source, full(s.source) * 0.005f); }},
    {80, &D::isWoodenCrossbow, DO { s.damage += full(s.target) * 0.005f; }},
    {82, &D::Bash, DO { if (succeeds(15)) { s.give(&B::Stun_2); s.damage *= 1.5f; } }},
    {83, &D::isHook, hook},
    {84, &D::isSilencer, DO { s.damage *= s.isFromBehind() ? 1.25f : 0.25f; }},
    {85, &D::isRPG7, DO { if (s.isFromBehind()) s.damage *= 2; }},
    {86, &D::isKG_9, stabAndRun},
    {87, &D::BoneDagger, boneDagger},
    {88, &D::isMP5, DO { if (s.isFromBehind()) s.damage *= 1.66f; }},
    {89, &D::isP90, DO { if (succeeds(5)) s.source.RestoreTumbleStack(1); }},
    {90, &D::isDesertEagle, desertEagle},
    {91, &D::isMP40, DO { if (succeeds(2)) s.damage *= 3; }},
    {92, &D::isThrowingDagger, DO { s.damage = s.damage * (s.isFromBehind() ? 2.f : 1.f) + missingHealth(s.target) * 0.05f; }},
    {93, &D::isThrowingAxe, DO { s.damage += hp(s.target) * 0.1f; }},
    {101, &D::isPPSH, DO { if (s.distance() < 0.3f) s.damage *= 2; }},
    {104, &D::isPhaseShiftAttack, strikeFromTheShift},
    {108, &D::isGhostBlade, payGhostBlade},
    {110, &D::isHatchet, DO { if (healthShare(s.source) <= 0.33f) heal(s.source, s.damage * 0.1f); }},
};
#undef DO

}  // namespace

std::span<const StrikeRow> weaponRows() { return rows; }
