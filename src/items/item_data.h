// ItemData: what an item is. One definition per kind of thing, on a template object, filled from data and never changed in play;
// the pieces that units carry (item.h) point to it.
#pragma once
#include "engine/engine.h"
#include "items/item_enums.h"

class Buff;
class Effect;
class Flame;
class FX;
class ItemData;
class Projectile;
class StringData;
enum class CamShakeLevel;

// One further ingredient of a recipe, beside the five resources.
struct Recipe {
    Ref<ItemData> NeededItem;
    int NeededItem_Count = 0;
};

// How it is named, priced and found.
struct ItemIdentity {
    std::string ID;   // unique; saved games know the item by it
    std::string Name;   // notes of the authors, never shown
    Ref<StringData> Item_Name, Item_Lore, Item_SpecialDetail;
    Ref<StringData> Document_Title, Document_Content;

    ItemType MyType{};
    WeaponType MyWeaponType{};
    ArmorType My_Armor_Typle{};
    ComponentType MyComponentType{};

    float Price = 0;
    bool Stackable = false;
    bool isQuestItem = false;        // marked " ◈", never sold, never enchanted
    bool isUniqueWeapon = false;

    int DropLevelCap = 0;            // the player level from which it may turn up
    bool CAN_NOT_DROP = false;       // only given by hand: no random loot, no rolled bonuses
    int MinDrop = 1, MaxDrop = 1;    // pieces in a stack, both included
    float DropChance = 0;            // 0 to 1

    // kept, and used by nothing
    std::string Lore, Special_Detail, Document_Detail;
    bool isPremiumWeapon = false;
    std::vector<GearRequestType> Distribution_Table;
};

// What it takes to make one.
struct CraftingNeeds {
    int Craft_Count = 1;   // pieces made at once
    int Wood_Requirement = 0, Steel_Requirement = 0, MechanicalComponent_Requirement = 0, Chemical_Requirement = 0, Fabric_Requirement = 0;
    std::vector<Recipe> MyRecipe;
    Ref<ItemData> MyOrigin;                  // the item that this one is derived from
    std::vector<Ref<ItemData>> Variables;    // crafting makes one of these instead
};

// What using it, hitting with it or throwing it does.
struct ItemUse {
    std::vector<Ref<Effect>> Effects;   // a weapon's first one carries its damage
    float Cooldown = 0;                 // seconds
    float AI_Throw_WaitSec = 0;
    Ref<Projectile> Proj, Proj_Laser_Lv2, Proj_Laser_Lv3;
    Ref<Projectile> Strong_Attack_Proj, Strong_Attack_Proj_Puke;
    Ref<Effect> Strong_Attack_Effect, Strong_Attack_Effect_Puke;
    AmmoType Ammo_Type{};               // on ammunition: the kind it is
    EventList On_Accquire_Event;        // whenever any unit receives it
    EventList On_Read_Event;            // when the document is read

    // kept, and used by nothing
    Ref<Projectile> Proj_Mag44_Special;
};

// How a weapon is held, fired, reloaded and heard.
struct WeaponHandling {
    WeaponAnimationType MyAnimationType{};
    Melee_Special_Type My_Melee_Special_Type{};
    AmmoType Weapon_Ammo_Type{};        // `None` needs no ammunition, `Self` makes its own
    bool Melee = false, Can_Thrust = false, SpearButSlash = false;
    bool CanUseRainArrow = false, GunButCanStrong = false;

    int Max_Magazine_Capacity = 0;
    bool Reload_By_Shall = false;       // shell by shell
    bool isInfiniteAmmo = false;
    float Reload_Speed = 1, Attack_Speed = 1, Forced_Attack_Cooldown = 0, Recoil = 0, DurabilityLost_PerShot = 0;
    Vec2 Muzz_Position;

    bool CanSnipe = false, BurstSnipe = false, LaserDotSight = false;
    int BurstSnipeCount = 3;
    float Snipe_Cooldown = 0, Snipe_Multiplier_ = 0;

    CamShakeLevel OnShoot_CamShake{};
    Ref<FX> BD_FX;                      // the case that drops
    Ref<Buff> OnReloadBuff, OnLaunchBuff;

    Sound AttackSound_0, AttackSound_1, AttackSound_2, AttackSound_3;
    Sound ReloadSound, BoltSound, FinalRound_EjectSound;
    float BoltSoundDelay = 0.5f;        // seconds
    Sound AttackSound_Loop, AttackSound_Loop_Cancel, AttackSound_Loop_Rewind;
    Ref<FX> AttackSound_Loop_Cancel_FX;
    bool Rewind_Needed = false;         // spins up before it fires
    int Needed_Rewind_Stack = 0;
    Ref<Line> LR_To_Use;                // the beam of a laser
    Ref<Flame> MyFlame;                 // the fire of a flamethrower

    // kept, and used by nothing
    bool Can_Override_AttackSpeed_Player = false;
};

// What it looks like in the bag, in the hand and on the body.
struct ItemLooks {
    Sprite ItemImage;
    float ItemImage_CustomScale = 0;
    bool NeedExtraLightOnIID = false;   // a dark picture gets a lamp behind it
    bool CustomSizeEnabled = false;
    Vec2 CustomSize;

    Sprite WeaponSprite, WeaponSprite_Empty, ThrowIcon;
    float CustomScale = 0;
    bool AttachAtBACK = false;

    Sprite Helmat_Sprite;
    Helmat_HairHide_Type Hair_Hide_Option{};
    float CustomScale_Helamt = 0;
    bool OV_Color = false;              // tint the helmet
    Color New_OV_Color;

    Sprite Body_Sprite_Male, Body_Sprite_Female;
    Sprite Arm1_Sprite, Arm1_L_Sprite, Arm2_Sprite, Arm2_L_Sprite, Leg1_Sprite, Leg2_Sprite;
    Sprite Arm1_Sprite_FemaleOV, Arm1_L_Sprite_FemaleOV, Arm2_Sprite_FemaleOV, Arm2_L_Sprite_FemaleOV;
    Sprite Leg1_Sprite_FemaleOV, Leg2_Sprite_FemaleOV;

    Sprite Shield_Sprite;
    float Shield_Sprite_Scale = 0;

    // kept, and used by nothing
    bool Outfit_OV_Color = false;   // tint the outfit
    Color Outfit_New_OV_Color;
};

// Kinds of thing that cut across the item types.
struct ItemKinds {
    bool isFood = false, isLegendaryFood = false, isCraftableFood = false, isWater = false, isMedicine = false;
    bool isRare = false;                // a food that merchants don't stock up on
    bool isThrowingWeapon = false, isMine = false, isSignalFlare = false;
    bool isMaterial = false, isDocument = false, IsArtifact = false;
    bool isBluePrint = false, NoDoubleBluePrint = false;   // the second: its blueprint turns up only once
    bool isComponent = false, isMeleeComponent = false;
    bool isChaosComponent = false;      // nobody knows what it does; fits anything
    bool isFist = false;                // bare hands
    bool MerchantCloth = false;         // better prices for the wearer
    bool Can_NotUse_InCombat = false, isSlaveExclusive = false;

    bool isShotgun = false, isMinigun = false, isLMG = false, isFlamethrower = false, isLaserBeamWeapon = false, isCrossBow = false;
    bool isRevolver = false, isCylinderRevolver = false, isMusket = false, isFlintlockPistol = false, isRepeater = false;
    bool isHeavy = false, isLeftHanded = false, isPercisionWeapon = false, isSilencer = false, isPipeWeapon = false, isDagger = false;
    bool Dual_Pistol = false;           // one in each hand
    bool Can_Strong_Wtih_ThisWeapon = false, StrongAttack_Is_CloseRanaged = false, LaserWeapon_Can_Be_Charged = false;

    // kept, and used by nothing
    bool ScaleResourceRequirement = false;
};

// Single things with a trick of their own; the rules of combat, perks and buffs ask for them by name.
struct SpecialItems {
    // pistols and submachine guns
    bool isBeneli = false, isCobra = false, isWhisper = false, isTT21 = false, isMX8 = false, isDevilsRevolver = false, is44Mag = false;
    bool Mac10 = false, CZ75 = false;

    // rifles and machine guns
    bool isAUG = false, isAK47 = false, isAK74 = false, isScout = false, isFAMAS = false, isGarand = false, isHKG36 = false, isK2 = false;
    bool isM60 = false, isMosin = false, isZastava = false, isBastard = false;
    bool Kar98K = false, Kar98K_SN = false, AWM = false, M1A1 = false, M21 = false, M21_SawedOff = false;

    // shotguns
    bool isSawedOff = false, isUSAS = false, isSPAS12 = false, isM870Classic = false, M870 = false, RoachGN = false;

    // bows, cold and fire
    bool isRangerBow = false, isDeamonHunterCrossBow = false, isCryonator = false;

    // blades, axes and clubs
    bool isGolfClub = false, isCombatSword = false, isIronHammer = false, isKatana = false, isLumberjackAxe = false;
    bool isThrowingDagger = false, isThrowingAxe = false, isMonkeySpanner = false, isSledgeHammer = false, isChainsaw = false;
    bool isLongScythe = false, isPickAxe = false, isTenis = false, isFryingPan = false, isGhostBlade = false;
    bool HookAxe = false, SwordFishDagger = false, Trenchclub = false, MalacMace = false, Kukri = false;

    // shields
    bool isBigWoodenShield = false, isPotCover = false, ScrapShield = false, TataniumShield = false;

    // hats and masks
    bool isBrodie = false, isTinfoil = false, isWrestlingMask = false, isSteelSkullMask = false, isAsianConicalHat = false;
    bool isSunglass = false, isStahlhelm = false, isCOLMask = false, isCOLLeatherHood = false, isYankeeHat = false, isMafiaHat = false;
    bool CowBoyHat = false, MarshalHat = false, PoliceHat = false, Crown = false;

    // clothes and armour
    bool isCOLCloth = false, isCOLZealotArmor = false, isCOLRepentingCloth = false, isMafiaOutfit = false;
    bool GunslingerOutfit = false, MarshalOutfit = false, PoliceOutfit = false, LillithArmor = false, HCSuit = false;
};

class ItemData : public Component, public ItemIdentity, public CraftingNeeds, public ItemUse, public WeaponHandling,
                 public ItemLooks, public ItemKinds, public SpecialItems {
public:
    // item_names.cpp
    std::string Give_Me_Name();
};

// What is worn or held, and wears out.
inline bool isGear(const ItemData& data) {
    switch (data.MyType) {
        case ItemType::Weapon: case ItemType::Outfit: case ItemType::Helmat: case ItemType::Trinket: case ItemType::Shield: return true;
        default: return false;
    }
}
