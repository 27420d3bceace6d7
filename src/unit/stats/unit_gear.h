// Equipment, bag, ammunition and what the weapon in hand shoots.
#pragma once
#include "engine/engine.h"

class Effect;
class Flame;
class Item;
class ItemData;
class Laser44;
class Projectile;
enum class GearRequestType;

struct UnitGear {
    // what it wears: items of the bag, by their marks
    Shared<Item> Weapon_0, Weapon_1, Helmat, Outfit, Trinket1, Trinket2, Trinket3, ThrowingWeapon, Shield;
    Ref<ItemData> Basic_Attack_Item;   // its fists
    Shared<Item> Hands_0, Hands_1;     // the same in the slots that hold no weapon
    bool Can_Swap = false, DoNotSwap = false;
    Shared<Item> NextWeapon;

    // the bag
    std::vector<Shared<Item>> Inventory;
    std::vector<Shared<Item>> ExtraBag;   // added once at set-up
    std::vector<Shared<Item>> DropTable;
    std::vector<Ref<ItemData>> Unlocked_BluePrints;
    std::vector<Shared<Item>> ItemRemoveList;
    bool OverCarrying = false, ignoreHeavyPenalty = false, Just_Sell_Or_Buy = false;

    // the quick item and items that cool down
    Shared<Item> Current_Fav, AutoConsumeTarget, CurrentlyConsumedFoodItem;
    std::vector<Shared<Item>> CoolDownList;
    bool ItemTimerOn = false;
    Routine CR_ItemTimer;

    // the weapon in hand
    Shared<Item> CurrentWeapon, CurrentAmmo;
    bool CurrentAmmo_Is_Empty = false, MaxAmmo_Is_Empty = false, Reloading = false, Auto_Reloading = false,
        StartWithFullAmmoInserted = false, Dual_Pistol_OnOff = false;
    Ref<Projectile> Current_Projectile, Current_Projectile_Strong;
    Ref<Effect> Current_BasicAttackEffect, Current_BasicAttackEffect_Strong, Current_TumbleAttackEffect;
    Ref<Object> Projectile_Shoot_Point, Projectile_Shoot_Point_StrongAttack, Current_Launch_FX_Point, Directed_Fire_Point,
        Directed_TumbleFire_Point, Directed_BD_Point;
    Ref<Flame> CurrentFlame;
    Ref<Laser44> Laser44_Using;
    std::vector<Ref<Projectile>> Mines;   // laid by the player, oldest first

    // attacks of special bodies
    Ref<Projectile> Special_Tumble_Proj, Hydra_Special_Tumble_Proj;
    Ref<Effect> Hydra_Special_Tumble_Proj_Effect;
    Ref<Projectile> Tentacle_Proj;
    Ref<Effect> Tentacle_Effect;
    Ref<Projectile> Zovade_Close_StrongProj;
    Ref<Effect> Zovade_Close_StrongEffect, AirBorn;

    // what the template says about gear
    bool Can_Not_Use_Gear = false, NoGear = false, Can_Not_Use_ThrowingWeapon = false, BlockAutoEquipThrowWeapon = false,
         DecoUnit_NoWeaponEquip = false, Zombie_Give_Random_Outfit = false, Fist_Already_Initialized = false;
    GearRequestType MyGRT{};   // the kit that the item database hands out
    bool GRT_Gunslinger_Secondary_Mask = false, GRT_but_CouldBeDregmoorer = false, GRT_but_NOWeapon = false,
        GRT_but_YesWeapon = false, GRT_but_OnlyMeleeWeapon = false;

    // what it leaves
    bool NO_LOOT = false, NO_ONDEATH_ITEM_REMOVAL = false, RemoveMostItemOnDeath = false, AlreadyInvRemoved = false,
        isRandomLootBox = false, isRandomLootBox_Enchant = false, isRandomLootBox_Enchant_IWANTLine = false;
    int CustomScrapDropz = 0, Special_Reward_Num = 0;

    // the mark restriction's timer
    bool MRT_Overrided = false;
    Routine CR_MRT;

    // kept, and used by nothing
    bool No_Hat = false;
    Ref<ItemData> CustomDesign_Outfit, CustomDesign_Hat, CustomDesign_Weapon1, CustomDesign_Weapon2, CustomDesign_ThrowingWeapon;
};
