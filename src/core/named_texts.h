// The texts that the code itself shows. They are written in data/templates/texts/translator.txt.
#pragma once
#include "engine/engine.h"

// Gathers the texts that code shows to the player as one flat set of references, with no logic of
// its own. Code picks a text by its member name, as NewGame does through Translator::instance, and
// then either asks it for its translation or passes on its text field. The forward declaration is
// enough to hold the references, but a source file that reaches into a text needs
// core/string_data.h as well, as game_flow.cpp does.
class StringData;

// Every member has the same type, so the compiler can't notice when one text is used in place of
// another; only a name that doesn't exist stops the build.
struct NamedTexts {
    Ref<StringData> Quest_Continue_Message, AttributePoints, Strength, Constitution, Dexterity, Inteligence, Wisdom, Charisma;
    Ref<StringData> P1_Male, P1_FeMale, P2_Male, P2_FeMale, LoadRecent, ExitToMain, MaxEnhanced, Missed, CanNotUse_While_Combat;
    Ref<StringData> Cooldown, Resisted, Immune, Deflected, EXP, HP, Level, BonusStat, SPR_Level, Required_Level;
    Ref<StringData> CanNotFastTravelHere, HPGen, PhysicalThornDMG, ElementalThornDMG, ShieldGain, PhysicalDMG, ElementalDMG;
    Ref<StringData> Rarity, DropChance, ALL_DMG, WeekLater, CanNotTD, AutoLootMessage, SuccessChance, Success, Fail, DMG;
    Ref<StringData> PhysicalResistance, ElementalResistance, CritChance, CritMultiplier, TumbleCooldown, Crit, TIP, Empty;
    Ref<StringData> Durability, RepairAvaiable, Gear_UnEquiped, Repair, AcutalDamage, ItemLevel, TumbleCooldownReduction;
    Ref<StringData> DodgeChance, MovementSpeed, AttackSpeed, WaterGain, Vamp, PhysicalPen, HealingRatio, ReloadRatio, Price_Sell;
    Ref<StringData> Rare, Epic, Unique, Legendary, Artifact, Unidentified, NO_SnipeTarget, Elemental, Resurrect, Price, Water;
    // NewGame shows No_More_Data and returns before it picks a slot once ALL_Datas holds five
    // games: with 4 it goes on, with 5 it stops there.
    Ref<StringData> Style, Name, Chogi, Attack, Steal, Lose_Rep, Gain_Rep, Hacked, Un_Hacked, Diplomant, No_More_Data;
    Ref<StringData> PerkPointGain, CharPerk, Companion, Mutated, Scrap, Reputation, ElePen, PGO_Male, PGO_FeMale, SnipeMult;
    Ref<StringData> CurrentLevelEffect, NextLevelEffect, MaxLevel, Item, PistolDMG, RifleDMG, SMGDMG, HeavyWeaponDMG, ShotgunDMG;
    // Current_Thirst is a text here; the number that StartGame_CC sets to 0 is the field of the
    // same name in the player's MyUnitData.
    Ref<StringData> SwordDMG, AxeDMG, BluntDMG, BowDMG, SpearDMG, Hungry, Hunger, Thirst, Current_Thirst, Current_HP;
    Ref<StringData> AP_Button_UIString, AP_Remaining, ScrapMessage, NotEnoughMoney, Buy, BuyMessage, SellMessage, DoggyBuffDetail;
    Ref<StringData> DoggyTrainDetail, DoggyPlayDetail, LastStand, ReactiveArmor, KeyUsed, WaterGainDD, WaterLostDD, TanyaLeft;
    Ref<StringData> Current_Reputation, Reputation_Effect, DMG_Taken, Purchase_Price, NoEffect, Unequiped, Round, FreedSlave;
    // NewGame asks DeleteQuestion only if ALL_Datas isn't empty; otherwise it goes straight to
    // GoTo_CC. By the time the question appears, StartFromInitialData has already run.
    Ref<StringData> Tip_Directed, AlreadyStolen, DeleteQuestion, NewMap, NewArea, Reward, RewardEXP, Objective, OverCarrying;
    Ref<StringData> Quest_Completed_Message, SameTier, SameTier2, CanNotRevive, ReviveAvailable, Current_DMG_Stolen;
    // GoHome and Retry are texts, while GameManager has methods of the same names that carry out
    // the journey and the reload.
    Ref<StringData> Current_HP_Stolen, Locked, Exh, Supported, GoHome, Retry, DMG_TO_HP, HEAL_HP, THIRST_INC, THIRST_DEC;
    Ref<StringData> HUNGER_INC, HUNGER_DEC, SEC, AbilityCooldown, AbilityDMG, CritDMG, PhysicalDefense, ElementalDefense;
    Ref<StringData> ReloadSpeed, Healing, Interact_Normal, Interact_Normal_Hold, Hold, AlreadyRead, AlreadyLearned;
    Ref<StringData> Remaining_Cooldown, Required_Resources, Wood, Steel, MechanicalComponent, Chemicals, Just_Cooldown, Fabric;
    Ref<StringData> Katia, Wardiv, BaseDamage, BasicStat, Required_Resources_ForConstruction, Required_Resources_ForUpgrade;
    Ref<StringData> SendButtonText, SendButtonText_NoMoney, SendButtonText_AlreadySent, SelectPlace, WaitABit, ReturnTime;
    Ref<StringData> GetYourReward, Max3, Max3_Mine, CanNotSummon, Armor, CanNotChagneShieldInCombat, CanNotChagneOutfitInCombat;
    Ref<StringData> CanNotChagneHelmatInCombat, ItemGainDebug, CanNotSave_Normal, CanNotSave_InCombat, Boss, Resqued, Citizen;
    Ref<StringData> SoulAbsorbed, SoulCount, StatikCharged, AmmoType, Interact_Hold, Interact, Blueprint, BluePrintUnlockedMessage;
    Ref<StringData> BluePrintUnlockedMessage2, ResistDeath, TS_BonusString, PS_BonusString, Kill, Kills, Follower_Of_PAZUZU;
    Ref<StringData> Vanquiser_Of_PAZUZU, Dodger_Of_PAZUZU, Hybrid, NothingIsSaved, GameSetAside, AutoLooted;
};
