/*
 * Turns the gain that a Perk_Gain names into changes on the unit, and fills the numbers into the
 * perk's description. Both look the gain up in the rules table: Apply2 runs its writes over the
 * unit, while Give_Me_Desc2 replaces its marks in the translated text and then those of the
 * odd_marks table. The tables hold pointers to members, not amounts of a particular perk, so perks
 * with the same gain share a row and bring their own figures. Bonuses and auras add to what the
 * unit already has, so applying twice without a reset counts them twice.
 */
#include "perks/perk_gains.h"

#include "buffs/buff.h"
#include "combat/orvik_color_packer.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "engine/numbers/text.h"
#include "ui/color_manager.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"

namespace {

using U = Unit;
using G = Perk_Gain;
using enum PerkGain;

// An empty tag that picks the aura constructor of Write, so that a row says the buff goes to
// AuraBuffz and not into a slot of the unit.
constexpr struct {} aura{};
// Short names for the rows below. They are pointers to members, not numbers: a row says which
// figure to read, and the reading waits until a gain is at hand.
constexpr auto Value = &G::Value, Value2 = &G::Value2, Value3 = &G::Value3;
constexpr auto BuffToApply = &G::BuffToApply, Buff2 = &G::Buff2;

// One thing that a gain writes on the unit: a bonus of so much, or of a figure of the gain; a flag; a buff to give at its
// moment; an aura for those around.
struct Write {
    // A fixed amount is kept in times and figure stays null, so on() computes 1 * amount * level.
    // The data can't change such an amount.
    Write(float U::*bonus, float amount) : bonus(bonus), times(amount) {}
    // A negative times turns a figure that the data gives as a positive share into a reduction:
    // Value 0.2 with times -1 adds -0.2 to the bonus. Another factor lets one figure feed two
    // bonuses, as PE_Cunning does: Value 0.05 gives 0.05 crit chance and 0.1 dodge chance.
    Write(float U::*bonus, float G::*figure, float times = 1) : bonus(bonus), figure(figure), times(times) {}
    Write(bool U::*flag) : flag(flag) {}
    // A slot takes BuffToApply without the row naming it. Buff2 can reach a unit only through an
    // aura row.
    Write(Ref<Buff> U::*slot) : slot(slot), buff(BuffToApply) {}
    Write(decltype(aura), Ref<Buff> G::*buff) : buff(buff) {}

    // Does the one thing this Write was built for. The level scales bonuses alone; a flag, a slot
    // or an aura comes out the same at level 1 and at level 30.
    void on(U& unit, const G& gain, float level) const {
        // The order of the tests matters only at its end: a Write with neither bonus, flag nor
        // slot is taken for an aura, so a new kind of write needs its own test before the last
        // else. A slot is overwritten, so of two gains that write the same slot the later one
        // stays, while bonuses and auras pile up.
        if (bonus) unit.*bonus += (figure ? gain.*figure : 1) * times * level;
        else if (flag) unit.*flag = true;
        else if (slot) unit.*slot = gain.*buff;
        else unit.AuraBuffz.push_back(gain.*buff);
    }

    // At most one of bonus, flag and slot is set, by the constructor that was chosen. The figure
    // goes with bonus, and buff goes with slot or with an aura.
    float U::*bonus = nullptr;
    float G::*figure = nullptr;
    float times = 1;
    bool U::*flag = nullptr;
    Ref<Buff> U::*slot = nullptr;
    Ref<Buff> G::*buff = nullptr;
};

// A mark in a description, and the number that it stands for.
struct Mark {
    const char* mark;
    float G::*figure;
    // The factor from the stored figure to the number in the text: 0.25 reads as 25. A mark with 1
    // shows the figure as it stands, and 50 tells half of a share, so that a Value of 0.3 gives
    // 15.
    float times = 100;   // most figures are told in percent
};

// What a gain does and how it is told. The writes in always run whenever the gain is applied,
// those in mastered only when its Final is set, and then in addition to the others.
struct Rule {
    std::vector<Write> always, mastered;
    // A row that leaves its marks out gets these three. A row that names its own gets nothing but
    // those, and an explicit {} means none, which keeps [N] in the text for odd_marks to fill from
    // the buff, as for PE_Healer.
    std::vector<Mark> marks = {{"[N]", Value}, {"[N2]", Value2}, {"[N3]", Value3}};
};

// One row for each gain: first what it writes at any level, then what mastery adds, then its marks
// if the usual ones don't fit. A new PerkGain needs a row even if it writes nothing, because the
// lookups use at(), which throws for a missing key. The row of PE_BigBoss is empty, and as that is
// also the default of Perk_Gain::Gain, a gain whose data names no row changes nothing on the unit.
// The text of an effect must use the marks of its row, since an unknown mark stays in it as
// written.
const std::map<PerkGain, Rule> rules = {
    // striking harder
    {PE_AbilitySword, {{{&U::Bonus_AbilitySwordRatio, Value}}, {&U::Perk_Status_AbilitySword_Master}}},
    {PE_Archer, {{&U::CurrentArcherBuff}, {&U::Perk_Status_Archer_Master}}},
    {PE_Assassin, {{{&U::Bonus_BackStabMultiplier, Value}}, {&U::Perk_Status_Assassin_Master}}},
    {PE_Barbarian, {{{&U::Bonus_StrongAttackDMGRatio, Value}}, {&U::Perk_Status_Barbarian_Master}}},
    {PE_BattleRoar, {{{&U::Bonus_BattleRoarRatio, Value}}, {&U::Perk_Status_BattleRoar_Master}}},
    {PE_BloodLust, {{&U::Current_BloodLustBuff}, {&U::Perk_Status_BloodLustMaster}}},
    {PE_BountyHunter, {{{&U::Bonus_BountyHunter_Ratio, Value}, {&U::Bonus_OnScrapGain_LHPHeal, Value2}}, {&U::Perk_Status_Bounty_Master}}},
    {PE_Brawler, {{{&U::Bonus_Melee_Damage_Multiplier, Value}}, {&U::Perk_Status_Brawler_Master}, {{"[RATIO]", Value}}}},
    {PE_Bruiser, {{{&U::Bonus_BruiserRatio, Value}}, {&U::Perk_Status_Bruiser_Master}}},
    {PE_Cleave, {{{&U::Bonus_CleaveRatio, Value}, {&U::Bonus_CleaveChance, Value2}}, {&U::Perk_Status_Cleave_Master},
                 {{"[N]", Value, 1}, {"[N2]", Value2}}}},
    {PE_CoinBullet, {{{&U::Bonus_CoinBullet, Value}}, {&U::Perk_Status_CoinBulletMaster}}},
    {PE_Cunning, {{{&U::Bonus_CritChance, Value}, {&U::Bonus_DodgeChance, Value, 2}}, {&U::Perk_Status_Cunning_Master}}},
    {PE_EE, {{{&U::Bonus_Explosion_Damage_Multiplier, Value}}, {&U::Perk_Status_EE_Master}}},
    {PE_Elementalist, {{{&U::Bonus_Elemental_DMG_Ratio, Value}}, {&U::Perk_Status_Elementalist_Master, {&U::Bonus_ElementalDefence, 0.4f}}}},
    {PE_EliteSniper, {{{&U::Bonus_SnipeDMGRatio, Value}}, {&U::Perk_Status_EliteSniper_Master}}},
    {PE_Enforcer, {{&U::Current_EnforcerBuff, {&U::Bonus_Enforcer, Value2}}, {&U::Perk_Status_EnforcerMaster},
                   {{"[N1]", Value, 1}, {"[N2]", Value2}}}},
    {PE_Engraver, {{&U::Current_EngraverBuff}, {&U::Perk_Status_Engraver_Master}}},
    {PE_FastHand, {{{&U::Bonus_ReloadRatio, Value}}, {&U::Perk_Status_FastHand_Master}}},
    {PE_Fighter, {{{&U::Bonus_FighterRatio, Value}}, {&U::Perk_Status_Fighter_Master}}},
    {PE_GiantSlayer, {{{&U::Bonus_GiantSlayer_Ratio, Value}}, {&U::Perk_Status_GiantSlayer_Master}}},
    {PE_Gunslinger, {{{&U::Bonus_PistolDMG, Value}, {&U::Bonus_SMGDMG, Value, 1.33f}}, {&U::Perk_Status_Pistol_Master}}},
    {PE_Gurilla, {{{&U::Bonus_Guerilla_Ratio, Value}}, {&U::Perk_Status_Guerilla_Master}}},
    {PE_HeavyWeaponMaster, {{{&U::Bonus_HeavyWeaponDMG, Value}}, {&U::Perk_Status_Heavy_Master}}},
    {PE_Kiter, {{&U::CurrentKiterBuff}, {&U::Perk_Status_Kiter_Master}}},
    {PE_MH, {{{&U::Bonus_AntiBoss, Value}}, {&U::Perk_Status_MH_Master}}},
    {PE_MindHunter, {{{&U::Bonus_MindHunterRatio, Value}}, {&U::Perk_Status_MindHunterMaster}}},
    {PE_MonsterYeager, {{{&U::Bonus_AntiBoss, Value}}, {&U::Perk_Status_MonsterYeager_Master}}},
    {PE_Necro, {{{&U::Bonus_NecroRatio, Value}}, {&U::Perk_Status_Necro_Master}}},
    {PE_PlagueDoctor, {{{&U::Bonus_PoisonDMGRatio, Value}}, {&U::Perk_Status_PlagueDoctor_Master}}},
    {PE_Rambo, {{&U::Current_RamboBuff}, {&U::Perk_Status_RamboMaster}, {{"[N]", Value, 1}}}},
    {PE_Ranger, {{{&U::Bonus_Ranged_Damage_Multiplier, 0.1f}}}},
    {PE_Reaper, {{&U::isReaper, &U::CurrentReaperBuff}, {&U::Perk_Status_Reaper_Master}}},
    {PE_Rifleman, {{{&U::Bonus_RifleDMG, Value}}, {&U::Perk_Status_Rifle_Master}}},
    {PE_SharpShooter, {{{&U::Bonus_Ranged_Damage_Multiplier, Value}}, {&U::Perk_Status_SharpShooter_Master}, {{"[RATIO]", Value}}}},
    {PE_ShieldBreaker, {{{&U::Bonus_Def_Ignorance_Ratio, Value}}, {&U::Perk_Status_ShieldBreaker_Master}}},
    {PE_ShotgunShogun, {{{&U::Bonus_ShotgunDMG, Value, -1}}, {&U::Perk_Status_Shotgun_Master}}},
    {PE_SpecialOps, {{{&U::Bonus_ExtraAmmoGainRatio, Value}}, {&U::Perk_Status_BulletExpert}}},
    {PE_ThridEye, {{{&U::Bonus_Ability_Damage_Multiplier, Value}}, {&U::Perk_Status_ThirdEye_Master, {&U::Bonus_AbilityCooldown_Ratio, -0.2f}}}},
    {PE_Trapper, {{{&U::Bonus_TrapDMG_Ratio, Value}}, {&U::Perk_Status_Trapper_Master, {&U::Bonus_LingeringRatio, 0.5f}}}},
    {PE_TribalWarrior, {{{&U::Bonus_BluntDMG, Value}, {&U::Bonus_SwordDMG, Value}, {&U::Bonus_AxeDMG, Value}, {&U::Bonus_BowDMG, Value},
                         {&U::Bonus_SpearDMG, Value}}, {&U::Perk_Status_Tribal_Master}}},
    {PE_TrophyHunter, {{{&U::Bonus_Rarity, Value2}, {&U::Bonus_TrophyHunter_Ratio, Value}}, {&U::Perk_Status_TrophyHunter_Master}}},
    {PE_Trueman, {{{&U::Bonus_TrueDamageRatio, Value}}, {&U::Perk_Status_Trueman_Master}}},
    {PE_Warrior, {{{&U::Bonus_Melee_Damage_Multiplier, 0.2f}}}},
    {PE_ZetaDarkMatter, {{{&U::Bonus_DarkMatterRatio, Value}}, {&U::Perk_Status_ZetaDarkMatter_Master}, {{"[N]", Value, 1}}}},

    // lasting longer, and helping others to
    {PE_Agility, {{{&U::Bonus_TumbleCooldown_Ratio, Value, -1}, {&U::Bonus_MovmentSpeed_Ratio, Value2}},
                  {&U::Perk_Status_SpecialOps_Master, {&U::Bonus_TumbleMaxStack, 1.f}, &U::Perk_Status_AG_Master},
                  {{"[N]", Value}, {"[C]", Value2}}}},
    {PE_BattleCommander, {{{aura, BuffToApply}}, {&U::Perk_Status_BattleCommander_Master}}},
    {PE_CombackKing, {{{&U::Bonus_33DMGReduction_Ratio, 0.33f}, &U::isCombackKing}}},
    {PE_EternalBond, {{&U::Current_EternalBondBuff, {&U::Bonus_EBRatio, Value}, {&U::Bonus_EBRatio2, Value2}}, {&U::Perk_Status_EternalBondMaster}}},
    {PE_Fortification, {{{&U::Bonus_PhysicalDefence, Value}, {&U::Bonus_ShieldR_Ratio, Value2}, {&U::Bonus_DefConvert_Ratio, Value3}},
                        {&U::Perk_Status_Fortification_Master, {&U::Bonus_Retaliation_Ratio, 0.5f}}}},
    {PE_Ghost, {{{&U::Bonus_DodgeChance, Value}}, {&U::Perk_Status_Ghost_Master, {&U::Bonus_SlowResist_Ratio, 0.5f}}}},
    {PE_GiantBlood, {{&U::Current_GB_Buff}, {&U::Perk_Status_GiantBlood_Master}, {}}},
    {PE_Gourmet, {{&U::Current_GourmetBuff}, {&U::Perk_Status_Gourmet_Master}, {{"[N1]", Value, 1}, {"[N2]", Value2, 1}}}},
    {PE_GuardianAngel, {{{&U::Bonus_GNRatio, Value}}, {&U::Perk_Status_GuardianAngel_Master}}},
    {PE_Healer, {{{aura, BuffToApply}}, {&U::Perk_Status_Healer_Master}, {}}},
    {PE_HealingWave, {{&U::Current_HealingWaveBuff, {&U::Bonus_HW_Chance, Value}, {&U::Bonus_MedkitCDR, Value2, -1}}, {&U::Perk_Status_HealingWave_Master}}},
    {PE_Healthy, {{{&U::Bonus_HP_Ratio, Value}},
                  {{&U::Bonus_DMGTaken_Ratio, -0.05f}, {&U::Bonus_ElementalDefence, 0.15f}, {&U::Bonus_5Sec_Regen, 0.005f}}}},
    {PE_HeavyArmorMaster, {{{&U::Bonus_Def_Ratio, Value}}, {&U::Perk_Status_HeavyArmorMaster_Master, {&U::Bonus_DamageBlock_Chance, 0.1f}}}},
    {PE_LastStand, {{{&U::Bonus_LastStand, Value}}, {&U::Perk_Status_LastStand_Master}, {{"[N]", Value, 1}}}},
    {PE_Leader, {{{aura, BuffToApply}, {aura, Buff2}}}},
    {PE_LifeCycle, {{&U::Current_LifeCycle_Buff}, {&U::Perk_Status_LifeCycleMaster}}},
    {PE_Lord, {{{aura, BuffToApply}}, {&U::Perk_Status_Lord_Master}}},
    {PE_Lylandry, {{{&U::Bonus_RylandryRatio, Value}}, {&U::Perk_Status_Rylandry_Master}}},
    {PE_MK, {{{&U::Bonus_Healing_Ratio, Value}}, {&U::Perk_Status_MK_Master, {&U::Bonus_MedkitCDR, -0.2f}}}},
    {PE_MovingFortress, {{{&U::Bonus_MFT_Ratio, Value}}, {&U::Perk_Status_MFT_Master}}},
    {PE_NIN, {{&U::On_Tumble_Buff}, {&U::Perk_Status_Ninja_Master}}},
    {PE_Rampart, {{{&U::Bonus_RampartRatio, Value}}, {&U::Perk_Status_Rampart_Master, {&U::Bonus_Retaliation_Ratio, 0.5f}}}},
    {PE_ReactiveArmor, {{{&U::Bonus_ReactiveArmorRatio, Value}, &U::CurrentReactiveArmorBuff}, {&U::Perk_Status_ReactiveArmor_Master},
                        {{"[N1]", Value}, {"[N2]", Value, 50}}}},
    {PE_RootedOne, {{&U::CurrentRootedOneBuff}, {&U::Perk_Status_RootedOne_Master}}},
    {PE_SG, {{{&U::Bonus_MedkitCDR, Value}}, {&U::Perk_Status_SG_Master}, {{"[N]", Value, 1}}}},
    {PE_ShieldBash, {{{&U::Bonus_ShieldBash, Value}}, {&U::Perk_Status_ShieldBashMaster}}},
    {PE_Shielder, {{{&U::Bonus_ShieldR_Ratio, Value}, &U::CurrentShielderBuff}, {&U::Perk_Status_Shielder_Master}}},
    {PE_SpikedCrab, {{{&U::Bonus_SpikedCrabRatio, Value}}, {&U::Perk_Status_SpikedCrab_Master}, {{"[N]", Value}, {"[N2]", Value, 25}}}},
    {PE_Tenacity, {{{&U::Bonus_DMGTaken_Ratio, Value, -1}}, {&U::Perk_Status_Tenacity_Master, {&U::Bonus_DebuffResistRatio, 0.35f}}}},
    {PE_Vampire, {{{&U::Bonus_Vamp, Value}}, {&U::Perk_Status_Vampire_Master}}},
    {PE_Vanguard, {{{&U::Bonus_DMGTaken_Ratio, -0.1f}}}},
    {PE_ZetaPotion, {{{&U::Bonus_ZetaPotionRatio, Value}, &U::CurrentZPBuff}, {&U::Perk_Status_ZetaPotion_Master}}},

    // who one is
    {PE_Bandit, {{&U::isBandit}}},
    {PE_BigBoss, {}},
    {PE_Cannibal, {{&U::isCannibal, {&U::Bonus_Vamp, 0.02f}, {&U::Bonus_DMGTaken_Elemental_Ratio, 0.25f}}}},
    {PE_Collectior, {{{&U::Bonus_Rarity, 0.5f}, &U::isCollector}}},
    {PE_Creator, {{&U::isCreator, {&U::Bonus_DMGTaken_Ratio, 0.15f}, {&U::Bonus_DMG_Ratio, -0.15f}}}},
    {PE_Diplomat, {{&U::isDiplomat}}},
    {PE_Engineer, {{&U::isEngineer}}},
    {PE_Gambler, {{{&U::Bonus_CritMultiplier, 0.5f}, {&U::Bonus_CritChance, 0.05f}, {&U::Bonus_DMGTaken_Ratio, 0.15f}}}},
    {PE_Genius, {{&U::isGenius}}},
    {PE_GunNut, {{&U::isGunNut}}},
    {PE_Hacker, {{&U::isHacker}}},
    {PE_Kami, {{&U::isKamikaze}}},
    {PE_Marauder, {{{&U::Bonus_OnKill_LHP_Restore, 0.05f}, &U::isMarauder}}},
    {PE_Medic, {{&U::isMedic}}},
    {PE_Mercenary, {{&U::isMercenary}}},
    {PE_Merchant, {{&U::isMerchant}}},
    {PE_Perfectionist, {{&U::isPerfectionist}}},
    {PE_Thief, {{&U::isTheif}}},
    {PE_Tinker, {{&U::isTinker}}},

    // crafting, looting, learning
    {PE_Alch, {{{&U::Bonus_AlchemyRatio, Value}}, {&U::Perk_Status_Alch_Master}}},
    {PE_Craftman, {{{&U::Bonus_CraftingRatio, Value}}, {&U::Perk_Status_Craftman_Master}}},
    {PE_DarkPhotonCore, {{&U::CurrentDPCBuff}, {&U::Perk_Status_DarkPhotonCore_Master}, {}}},
    {PE_Experienced, {{}, {&U::Perk_Status_EXP_Master}}},
    {PE_HOA, {{{&U::Bonus_Rarity, Value}}, {&U::Perk_Status_HOA_Master}}},

    // growing with every level
    {PE_Attack, {{{&U::Bonus_DMG_Ratio, Value}}}},
    {PE_Defense, {{{&U::Bonus_DMGTaken_Ratio, Value, -1}}}},
    {PE_Focus, {{{&U::Bonus_CritChance, Value}}}},
    {PE_Heal, {{{&U::Bonus_HealRatio, Value}, {aura, BuffToApply}}}},
    {PE_Health, {{{&U::Bonus_HP_Ratio, Value}}}},
    {PE_Hunter, {{{&U::Bonus_HunterRatio, Value}}}},
    {PE_Rage, {{{&U::Bonus_StrongAttackDMGRatio, Value}}}},
    {PE_Support, {{{&U::Bonus_SupportRatio, Value}, {aura, BuffToApply}}, {}, {{"[N1]", Value}, {"[N2]", Value, 50}}}},
};

// --- what a few descriptions tell beyond the figures of their gain

U& player() { return *thePlayer(); }
// The level of the player's character, not of the perk. It needs a player with MyUnitData, so it
// can't be asked before there is one.
float playerLevel() { return static_cast<float>(player().MyUnitData->Level); }
std::string percent(float share) { return Numbers::general(share * 100); }

// The boost is already in percent, so it isn't multiplied by 100 again: a companion with 40 and a
// Value of 0.5 give "20%". Without a companion it reads "0%".
std::string companionsBoost(const G& gain) {
    const Ref<Unit> companion = player().Current_Companion;
    return coloured(Numbers::atMostOneDecimal(companion ? companion->GiveMe_ALL_BONUS_DMG_BOOST_Percentage() * gain.Value : 0) + "%", "yellow");
}
// Defence and Value2 are both shares, hence the 100: a defence of 0.4 and a Value2 of 0.25 give
// 10. No percent sign is added, so the text has to bring its own.
std::string sharedDefence(const G& gain, float defence, Color color) { return coloured(Numbers::whole(defence * gain.Value2 * 100), color); }
// Grows with the player's level and not with the perk's: a Value of 3 at character level 10 tells
// 30.
std::string damageByLevel(const G& gain) { return coloured(Numbers::atMostTwoDecimals(gain.Value * playerLevel()), gain.DMGColor); }

// A mark whose number can't be had from a figure and a factor alone. The meaning is worked out
// anew for each description, so it follows the player's present level, defence and companion.
struct OddMark {
    PerkGain gain;
    const char* mark;
    std::string (*meaning)(const G&);
};
// A gain may have several rows here, one for each mark. Where a mark such as [N] is also among the
// usual ones, the rule of that gain must leave it out, or it is replaced by a plain figure before
// this table is looked at.
const OddMark odd_marks[] = {
    {PE_Cleave, "[X]", damageByLevel},
    {PE_FastHand, "[X]", damageByLevel},
    {PE_ZetaDarkMatter, "[X]", [](const G& gain) { return coloured(Numbers::general(gain.Value * playerLevel()), "yellow"); }},
    {PE_EternalBond, "[X]", companionsBoost},
    {PE_EternalBond, "[X2]", [](const G& gain) { return sharedDefence(gain, player().Current_PhysicalDefence, ColorManager::instance->Physical_DMG_Color); }},
    {PE_EternalBond, "[X3]", [](const G& gain) { return sharedDefence(gain, player().Current_ElementalDefence, ColorManager::instance->Elemental_DMG_Color); }},
    {PE_GiantBlood, "[N]", [](const G& gain) { return percent(gain.BuffToApply->Value); }},
    {PE_Healer, "[N]", [](const G& gain) { return percent(gain.BuffToApply->Value); }},
    {PE_DarkPhotonCore, "[N]", [](const G& gain) { return percent(gain.BuffToApply->Value); }},
    {PE_DarkPhotonCore, "[N2]", [](const G& gain) { return percent(gain.BuffToApply->Value_2); }},
    {PE_ReactiveArmor, "[N3]", [](const G& gain) { return Numbers::general(gain.BuffToApply->Duration); }},
    {PE_NIN, "[R]", [](const G& gain) { return gain.BuffToApply->Give_Me_Desc(); }},
};

}  // namespace

// An effect of one level holds the whole sum for that level, so it counts once. Perk::Apply calls
// just the entry of the current level: if level 3 has a Value of 0.15, the unit gets 0.15, and
// nothing of levels 1 and 2 is added.
void Perk_Gain::Apply(Ref<Unit> Target) { Apply2(1, Target); }

// Here the figures are meant per level: a Value of 0.02 at level 5 adds 0.1. Fixed amounts in
// always are multiplied by the level as well.
void Perk_Gain::Apply2(int Level, Ref<Unit> Target) {
    const Rule& rule = rules.at(Gain);
    for (const Write& write : rule.always) write.on(*Target, *this, static_cast<float>(Level));
    // Mastery is written with level 1, so its amounts are not scaled however high the level is:
    // PE_Elementalist adds its 0.4 of elemental defence just once.
    if (Final)
        for (const Write& write : rule.mastered) write.on(*Target, *this, 1);
}

std::string Perk_Gain::Give_Me_Desc() { return Give_Me_Desc2(1); }

// Builds the text in two passes, the usual marks first and the odd ones after. The level
// multiplies the usual marks just as Apply2 multiplies the bonuses, so the told number matches the
// given one; the odd marks don't depend on it.
std::string Perk_Gain::Give_Me_Desc2(int CurrentPerkLevel) {
    // Effect_Desc must be set by now. For a level without its own, readLevels in perk_manager.cpp
    // can hand down that of the level before.
    std::string text = Translator::instance->TranslateThis(Effect_Desc->text);
    // The closing bracket belongs to the mark, so replacing [N] leaves [N2] alone and the order of
    // the marks doesn't matter.
    for (const Mark& one : rules.at(Gain).marks)
        replaceAll(text, one.mark, Numbers::general(this->*one.figure * one.times * static_cast<float>(CurrentPerkLevel)));
    // The meaning is asked for only if its mark is in the text. Some of them reach through the
    // player or BuffToApply, which a description without the mark can do without.
    for (const OddMark& one : odd_marks)
        if (one.gain == Gain && text.find(one.mark) != text.npos) replaceAll(text, one.mark, one.meaning(*this));
    return text;
}
