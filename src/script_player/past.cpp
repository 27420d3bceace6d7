// Scripts whose player begins far down the road:
//
//     past Threat 12      he has done what comes before this quest, and is at that level, with what one finds on the way
//     carry MedKit 5      he has so many of them
//     treasure Katana 2   and one that is enchanted: rare is 1, legendary 4
//     arm RoyalDuckGun 200   he shoots: a gun as good of its kind as his blade, which stays at his belt, and all his points to spend anew
//     gifted 20           so many points of each kind to spend
//     rich 5000           and so much water
//     quest Hunger           he is given it
//     done Hunger            and has done it
//     friend Gana            she comes along
//     mighty                 nobody stands up to him: for roads that are longer than one good fight
//     mighty 500 1           so much more health and damage, where others are as strong as he is
//     day 3                  he plays on the day after tomorrow: merchants have new goods, and foes are back on the roads
//     see AnchorFilm         and is shown this film of the place, to its end
//     eat                    he eats and drinks his fill
//     listen                 until somebody talks to him, however long that takes
//     tell "the first pyramid"   how far he is by then: level, water, health, what he has to fight and to heal with, time played
#include "combat/hits/effect.h"
#include "core/feature_panel.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/lists.h"
#include "engine/numbers/dates.h"
#include "engine/numbers/text.h"
#include "engine/program/script.h"
#include "items/crafting/materials.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "script_player/gear.h"
#include "story/cinematics/cinematic.h"
#include "story/services/waiting.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

#include <chrono>
#include <cmath>
#include <iostream>
#include <stdexcept>
#include <utility>

namespace {

struct Piece {
    const char* id;
    EquipedSlot slot;
    int stack = 1;
};
// What a careful player wears from this level on. A later kit replaces the one before.
struct Kit {
    int level;
    std::vector<Piece> pieces;
};
const Kit kits[] = {
    {1, {{"Machete", EquipedSlot::Weapon_0}, {"ServicePistol", EquipedSlot::Weapon_1}, {"PistolRounds", EquipedSlot::None, 150}, {"LeatherJacket", EquipedSlot::Outfit}}},
    {6, {{"FireAxe", EquipedSlot::Weapon_0}, {"PumpShotgun", EquipedSlot::Weapon_1}, {"ShotgunShells", EquipedSlot::None, 80}, {"PoliceUniform", EquipedSlot::Outfit},
         {"PoliceCap", EquipedSlot::Helmat}}},
    {11, {{"SpikedMace", EquipedSlot::Weapon_0}, {"AkRifle", EquipedSlot::Weapon_1}, {"RifleRounds", EquipedSlot::None, 300}, {"GuardArmour", EquipedSlot::Outfit},
          {"SteelHelmet", EquipedSlot::Helmat}}},
    {16, {{"SludgeHammer", EquipedSlot::Weapon_0}, {"StormRifle", EquipedSlot::Weapon_1}, {"RifleRounds", EquipedSlot::None, 600}, {"MarshalsCoat", EquipedSlot::Outfit},
          {"IronSkull", EquipedSlot::Helmat}}},
    {22, {{"FinalDemand", EquipedSlot::Weapon_0}, {"BurstRifle", EquipedSlot::Weapon_1}, {"RifleRounds", EquipedSlot::None, 600}, {"PlateArmour", EquipedSlot::Outfit},
          {"SludgeHat", EquipedSlot::Helmat}}},
};
constexpr double longest_wait = 60;   // seconds
constexpr int medkits = 6;
constexpr float perk_damage = 0.04f, perk_health = 0.02f;   // what a level's perk is worth to him, on the whole
constexpr float mighty_health = 20000, mighty_damage = 4;

Ref<ItemData> kindOf(const std::string& id) {
    ItemDataManager& items = *ItemDataManager::instance;
    if (!items.ALL_Items_Dic.contains(id)) throw std::runtime_error("there is no such thing as " + id);
    return items.QueryItem(id);
}

void give(const std::string& id, int stack, EquipedSlot slot = EquipedSlot::None) {
    thePlayer()->AddItem(newItem(kindOf(id), stack));
    thePlayer()->Inventory.back()->Equiped_Slot = slot;
}

void dress(int level) {
    const Kit* kit = kits;
    for (const Kit& better : kits)
        if (better.level <= level) kit = &better;
    Unit& player = *thePlayer();
    player.RemoveALLItems();
    for (const Piece& piece : kit->pieces) give(piece.id, piece.stack, piece.slot);
    give("MedKit", medkits);
    player.Inventory.back()->Favorite = true;
    player.MyUnitData->Current_Weapon_Index = 0;
    player.EquipGear();
}

void growTo(int level) {
    GameManager& game = *GameManager::instance;
    UnitData& record = *thePlayer()->MyUnitData;
    for (; record.Level < level; game.LevelUp(), --record.Current_Perk_Points) {
        record.Origin_DMG_Ratio += perk_damage;
        record.Origin_HP_Ratio += perk_health;
    }
    for (int* attribute = &record.Strength; record.Current_Attribute_Points > 0; --record.Current_Attribute_Points) {
        ++*attribute;
        attribute = attribute == &record.Strength ? &record.Constitution : &record.Strength;
    }
}

void recall(const std::string& quest) {
    GameData& data = soFar();
    data.Player_Progression_Stage = 2;
    std::vector<Ref<Quest>> recalled;
    for (const Ref<Quest>& earlier : QuestManager::instance->ALL_Quests) {
        if (earlier->Quest_ID == quest) return;
        if (!earlier->Main) continue;
        earlier->Activated = earlier->Completed = true;
        for (const Ref<Quest>& older : recalled) older->Converted |= older->Quest_Name == earlier->Quest_Name;
        recalled.push_back(earlier);
        addOnce(GameManager::instance->Enabled_Quests, earlier);   // a save knows these only
        data.VaviziduzLiberated |= earlier->Quest_ID == "Liberation";
    }
    throw std::runtime_error("there is no such quest");
}

ScriptDeed past(const std::string& quest, const std::string& level) {
    return [=](double) {
        recall(quest);
        QuestManager::instance->StopTrackingCurrentQuest();
        growTo(std::stoi(level));
        dress(std::stoi(level));
        thePlayer()->UpdateStat();
        thePlayer()->RestoreFullHP();
        return true;
    };
}

ScriptDeed carry(const std::string& item, const std::string& number) {
    return [=](double) {
        give(item, number.empty() ? 1 : std::stoi(number));
        return true;
    };
}

ScriptDeed treasure(const std::string& item, const std::string& rarity) {
    return [=](double) {
        const Shared<Item> piece = newItem(kindOf(item));
        ItemDataManager::instance->EnchantThisItem(piece, thePlayer(), static_cast<PrefixClass>(rarity.empty() ? 1 : std::stoi(rarity)), 0);
        thePlayer()->AddItem(piece);
        return true;
    };
}

ScriptDeed arm(const std::string& id, const std::string& rounds) {
    return [=](double) {
        Unit& player = *thePlayer();
        ItemDataManager& items = *ItemDataManager::instance;
        const Item& blade = *player.CurrentWeapon;
        const Ref<ItemData> kind = kindOf(id);
        if (kind->Effects.empty()) throw std::runtime_error(id + " is no weapon");
        const Shared<Item> gun = newItem(kind);
        gun->Initialized = true;
        gun->ItemLevel = blade.ItemLevel;
        gun->Actual_Damage = kind->Effects.front()->Damage * blade.Actual_Damage / blade.MyItemData->Effects.front()->Damage;
        gun->Current_Durability = blade.Current_Durability;
        if (blade.MyPrefixClass != PrefixClass::None) items.EnchantThisItem(gun, &player, blade.MyPrefixClass, 0);
        gun->Un_Identified = false;
        int& inHand = player.MyUnitData->Current_Weapon_Index;
        inHand = 1 - inHand;
        const EquipedSlot slot = inHand == 0 ? EquipedSlot::Weapon_0 : EquipedSlot::Weapon_1;
        for (const Shared<Item>& item : player.Inventory)
            if (item->Equiped_Slot == slot) item->Equiped_Slot = EquipedSlot::None;
        player.AddItem(gun);
        player.Inventory.back()->Equiped_Slot = slot;
        for (const Shared<Item>& one : items.ALL_REALLY_ITEMS_AMMO)
            if (one->MyItemData->Ammo_Type == kind->Weapon_Ammo_Type) player.AddItem(newItem(one->MyItemData, std::stoi(rounds)));
        player.EquipGear();
        FeaturePanel& panel = *UIManager::instance->object().allBelow<FeaturePanel>().front();
        panel.ResetPerks();
        panel.ResetAttributes();
        return true;
    };
}

ScriptDeed gifted(const std::string& points, const std::string&) {
    return [=](double) {
        UnitData& record = *thePlayer()->MyUnitData;
        for (int* kind : {&record.Current_Perk_Points, &record.Current_Ability_Points, &record.Current_Attribute_Points}) *kind += std::stoi(points);
        soFar().InGameMenu_SpeicalAbility_Unlocked = true;
        return true;
    };
}

ScriptDeed rich(const std::string& water, const std::string&) {
    return [=](double) {
        thePlayer()->MyUnitData->Current_Water += std::stof(water);
        return true;
    };
}

ScriptDeed quest(const std::string& id, const std::string&) {
    return [=](double) {
        QuestManager::instance->AddThisQuest(id);
        return true;
    };
}

ScriptDeed done(const std::string& id, const std::string&) {
    return [=](double) {
        QuestManager::instance->CompleteThisQuest(id);
        return true;
    };
}

ScriptDeed companion(const std::string& id, const std::string&) {
    return [=](double) {
        GameManager::instance->SummonCompanion(thePlayer()->position().xy(), id);
        return true;
    };
}

ScriptDeed mighty(const std::string& health, const std::string& damage) {
    return [=](double) {
        UnitData& record = *thePlayer()->MyUnitData;
        record.Origin_Max_HP += health.empty() ? mighty_health : std::stof(health);
        record.Origin_DMG_Ratio += damage.empty() ? mighty_damage : std::stof(damage);
        thePlayer()->UpdateStat();
        thePlayer()->RestoreFullHP();
        return true;
    };
}

ScriptDeed day(const std::string& number, const std::string&) {
    return [=](double) {
        WallClock::set(WallClock::now() + std::chrono::days(std::stoi(number) - 1));
        return true;
    };
}

ScriptDeed see(const std::string& film, const std::string&) {
    return [film, begun = false](double now) mutable {
        if (now > longest_wait) throw std::runtime_error("it doesn't end");
        if (std::exchange(begun, true)) return !filmRuns();
        const Ref<Object> found = SceneLoader::instance->object().findBelow(film);
        if (!found || !found->get<Cinematic>()) throw std::runtime_error("there is no such film here");
        found->get<Cinematic>()->Activate();
        return false;
    };
}

ScriptDeed eat(const std::string&, const std::string&) {
    return [](double) {
        thePlayer()->ReduceHunger(thePlayer()->MyUnitData->Current_Hunger);
        thePlayer()->ReduceThirst(thePlayer()->MyUnitData->Current_Thirst);
        thePlayer()->RestoreFullHP();
        return true;
    };
}

ScriptDeed listen(const std::string&, const std::string&) {
    return [](double now) {
        if (now > longest_wait) throw std::runtime_error("nobody has anything to say");
        return GameManager::instance->PlayerIsTalking;
    };
}

// "FireAxe 12": its kind and level.
std::string inFigures(const Shared<Item>& gear) { return gear && gear->MyItemData ? gear->MyItemData->ID + " " + std::to_string(gear->ItemLevel) : "nothing"; }

ScriptDeed tell(const std::string& when, const std::string&) {
    return [=](double) {
        const UnitData& record = *thePlayer()->MyUnitData;
        const Unit& player = *thePlayer();
        const ItemData& weapon = *player.CurrentWeapon->MyItemData;
        std::cout << when << ": level " << record.Level << ", " << std::lround(record.Current_Water) << " water, "
                  << std::lround(record.Current_HP) << " of " << std::lround(player.Current_Max_HP) << " health, "
                  << inFigures(player.CurrentWeapon) << " in hand, " << inFigures(player.Outfit) << " and " << inFigures(player.Helmat) << " on, "
                  << (weapon.Melee ? "" : std::to_string(roundsFor(weapon)) + " rounds, ")
                  << (player.Current_Companion ? record.Current_Companion_ID : "nobody") << " along, "
                  << carriedBy(player, ItemDataManager::instance->MedKit) << " medkits, "
                  << Numbers::hoursMinutesSeconds(soFar().Game_Played_Time_Sec) << " played\n";
        return true;
    };
}

const ScriptVerb verbs[] = {
    {"past", past}, {"carry", carry}, {"treasure", treasure}, {"arm", arm}, {"gifted", gifted}, {"rich", rich}, {"quest", quest}, {"done", done},
    {"friend", companion}, {"mighty", mighty}, {"day", day}, {"see", see}, {"eat", eat}, {"listen", listen}, {"tell", tell}};

}  // namespace
