// ItemDataManager: every definition of the game by its identifier, the lists that random items are drawn from,
// and the named things that rules and stories hand out.
#pragma once
#include "core/heavy_manager.h"
#include "engine/engine.h"
#include "items/gear_kits.h"
#include "items/item_enums.h"

#include <unordered_map>

class Effect;
class Item;
class ItemData;
class PrefixData;
class PrefixDataManager;
class Unit;

// All there is, and what a random draw picks from. In a list of items only the definitions matter, except for food.
struct ItemCatalogue {
    std::unordered_map<std::string, Ref<ItemData>> ALL_Items_Dic;   // built at the start
    std::vector<Ref<ItemData>> ALL_Items;
    std::vector<Ref<ItemData>> ALL_Possible_BluePrint_Dataz;        // what a blueprint may teach
    std::vector<Ref<ItemData>> ALL_Resources, ChaosComponents;

    std::vector<Shared<Item>> ALL_REALLY_ITEMS, ALL_REALLY_ITEMS_GEARS;
    std::vector<Shared<Item>> ALL_REALLY_ITEMS_WEAPONS, ALL_REALLY_ITEMS_WEAPONS_Melee, ALL_REALLY_ITEMS_WEAPONS_Bows;
    std::vector<Shared<Item>> ALL_REALLY_ITEMS_WEAPONS_Ranged, ALL_REALLY_ITEMS_Rifles, ALL_REALLY_ITEMS_SniperRifle;
    std::vector<Shared<Item>> ALL_REALLY_ITEMS_SMGandShotgun, ALL_REALLY_ITEMS_Pistols, ALL_REALLY_ITEMS_HeavyWeapons;
    std::vector<Shared<Item>> ALL_REALLY_ITEMS_THROWINGWEAPONS, ALL_REALLY_ITEMS_AMMO, ALL_REALLY_ITEMS_SIGNALFLARE;
    std::vector<Shared<Item>> ALL_REALLY_ITEMS_OUTFITS, ALL_REALLY_ITEMS_HELMATS, ALL_REALLY_ITEMS_TRINKETS;
    std::vector<Shared<Item>> ALL_REALLY_ITEMS_SHIELDS, ALL_REALLY_ITEMS_SHIELDS_Light;
    std::vector<Shared<Item>> ALL_REALLY_ITEMS_FOODS, ALL_REALLY_ITEMS_MEDICINE;
    std::vector<Shared<Item>> ALL_REALLY_ITEMS_COMPONENTS, ALL_REALLY_ITEMS_DOCUMENTS, ALL_REALLY_ITEMS_MATERIALS;

    // kept, and used by nothing
    std::vector<Ref<ItemData>> ALL_ItemDatas;
    std::vector<Ref<Object>> ALL_Item_Assets;
};

// Kits that units are dressed from.
struct GearKits {
    std::vector<ItemPackage> Packs;
    std::vector<Sprite> Masks;                    // the second mask of gunslingers
    Ref<ItemData> Raider_Weapon_Test_Subject;     // when set, everybody carries this

    // an older kit of the raiders; an encounter still arms itself from its weapons
    std::vector<Ref<ItemData>> Raider_WeaponsDatas;

    // kept, and used by nothing
    std::vector<Ref<ItemData>> Raider_TrinketDatas, Raider_OutfitsDatas, Raider_HelmatDatas, Raider_ThrowingWeaponDatas, Raider_ShieldDatas;
    std::vector<Shared<Item>> Raider_Outfits, Raider_Weapons, Raider_Trinkets, Raider_Helmats, Raider_ThrowingWeapon, Raider_Shields;
};

// Definitions and pieces that rules and stories know by name. Whoever receives a piece stores a copy.
struct StandardItems {
    Ref<ItemData> Poop;   // stands in for whatever can't be found

    // the five resources
    Ref<ItemData> Wood, Steel, MechanicalComponent, Chemical, Fabric;

    // ammunition
    Shared<Item> Arrow, Bolt, PistolAmmo, Missle, RifleAmmo, ShotgunAmmo, SniperRifleAmmo, ShotgunAmmo_, PistolAmmo_60, Oil, Nitro;
    Ref<ItemData> Arrow_Data, Bolt_Data, PistolAmmo_Data, RifleAmmo_Data, ShotgunAmmo_Data, SniperRifleAmmo_Data;
    Ref<ItemData> LMGAmmo_Data, MissleAmmo_Data, GasAmmo_Data, EnergyAmmo_Data, Gren40_Data;
    bool BulletFarmBonusEnabled = false;   // while a story hands out its reward, every box of rounds is fuller

    // tools, medicine, food and drink
    Ref<ItemData> Repair_Kit, MedKit, Water;
    Shared<Item> Repair_Kit_Item, MedKit_Item, BluePrint_Item, CockMeat, HumanFlesh;
    Shared<Item> DirtyWater, CleanWater, CoolWater, AquaKola, RadiatedMushroom;
    Shared<Item> MutatedVege, MutatedGrain, MutatedFruit, MutatedMeat, FreshVege, FreshGrain, FreshFruit, FreshMeat;

    // a new game
    std::vector<Shared<Item>> Starter_Pack;
    Ref<ItemData> Tutorial_Gun, Tutorial_BB, Unarmed_Universal;
    Shared<Item> BasicWeapon1_PipePistol, BasicWeapon2_BaseballBat;

    // stories
    Ref<ItemData> Password_BestFriend, DororeZodPassword, PowerSourceBar, SlaverSig, FoodSack;
    Shared<Item> DororeZod_AssassinTool, GranmaShotgun, PipeShotgun, GasMask, ThrowingDagger, ThrowingAxe;

    Ref<Effect> CobraAltEffect, MRIV_Effect;

    // kept, and used by nothing
    Ref<Effect> UpperCut;
};

class ItemDataManager : public HeavyManager, public ItemCatalogue, public GearKits, public StandardItems {
public:
    static inline Ref<ItemDataManager> instance;

    std::vector<Ref<PrefixData>> Prefix_List;     // what enchanting draws from
    std::vector<Shared<Item>> InformList;         // gains that wait for the pop-up to close

    // the authors' test kit
    Ref<Unit> TestTarget;
    std::vector<Ref<ItemData>> TestItem;

    // item_database.cpp
    void onStart() override;
    void Construct_Dic();
    Ref<ItemData> QueryItem(const std::string& ID);   // warns and gives `Poop` for an unknown one

    // item_catalogue.cpp
    void FillCatalogue();                             // the lists above, from the definitions

    // item_gains.cpp: telling the player what he got
    void InformItemGain(Shared<Item> ItemToDisplay, Sound InformSound);
    void InformItemGain_Queue(Shared<Item> ItemToDisplay);
    void OnCloseInformPopUp();
    void Gainitem_Player(Shared<Item> TargetItem, Sound GainSound);
    void DoNothing();
    void Test();

    // item_rolls.cpp: the figures of new items
    void InitializeItem(Shared<Item> ThisItem, int Level);
    void UpgradeItem(Shared<Item> ThisItem, int TargetLevel);
    void SetRandomDurability(Shared<Item> Target);
    float GiveMeQualityRatio(Ref<ItemData> ThisItem);
    std::string GiveMe_New_BluePrint_ID();
    void Set_Random_Actual_Stat(Ref<Unit> Target, const std::vector<Shared<Item>>& Target_Inventory, int Level);
    void InitializeALLItemInThisUnit(Ref<Unit> Target);

    // enchanting.cpp
    void EnchantThisItem(Shared<Item> TargetItem, Ref<Unit> TargetUnit, PrefixClass DirectedPrefixClass, float RarityModifier);
    void EnchantThisNPC_Inv(Ref<Unit> ThisNPC);

    // random_items.cpp: each gives the unit one item and returns it; none when nothing qualifies
    Shared<Item> Give_Random_Weapon(Ref<Unit> Target);
    Shared<Item> Give_Random_Helmat(Ref<Unit> Target);
    Shared<Item> Give_Random_Outfit(Ref<Unit> Target);
    Shared<Item> Give_Random_Trinket(Ref<Unit> Target);
    Shared<Item> Give_Random_ThrowingWeapon(Ref<Unit> Target);
    Shared<Item> Give_Random_Ammo(Ref<Unit> ThisNPC);
    Shared<Item> Give_Random_Food(Ref<Unit> Target);
    Shared<Item> Give_Random_Gear(Ref<Unit> Target);
    Shared<Item> Give_Material(Ref<Unit> Target);
    Shared<Item> Give_Component(Ref<Unit> Target);
    Shared<Item> Give_Medicine(Ref<Unit> Target);
    Shared<Item> Give_Document(Ref<Unit> Target);
    Shared<Item> Give_RepairKit(Ref<Unit> Target);
    Shared<Item> Give_MedKit(Ref<Unit> Target);
    Shared<Item> Give_BluePrint(Ref<Unit> Target);

    // loot.cpp: what bodies carry, loot boxes, gifts
    void Add_Random_Item(Ref<Unit> Target);
    Shared<Item> GenerateOneRandomItemForLootBox(int Level_, bool FinalReward);
    Shared<Item> Give_One_Gear(Ref<Unit> C, int Level);
    void DoggyGiveRandomItemToPlayer();
    void GiveRandomItemToPlayer_ButNoFood();
    void GiveRandomComponent();
    void UnearthGiveRandomTrinketToPlayer();
    void DororeZod_AssassinTool_Given();
    void Steve_Shotgun_Given();
    void Mask_Given();

    // gear_kits.cpp
    void Request_Gear(Ref<Unit> TargetUnit, GearRequestType GRT, int Level);
    Shared<Item> GiveThisNPC_ThisTypeAmmo(Ref<Unit> ThisNPC, AmmoType AT);
    void Add_ExtraBag(Ref<Unit> Target);

    // kept, and used by nothing
    Ref<PrefixDataManager> MyPDM;
};
