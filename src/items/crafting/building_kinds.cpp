// What happens when a building is used, and what each of its levels says.
#include "items/crafting/building_kinds.h"

#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "core/string_data.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "engine/numbers/text.h"
#include "items/crafting/construction_panel.h"
#include "items/crafting/craft_panel.h"
#include "items/item.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "ui/audio/at_camera.h"
#include "ui/dialogue/expedition_panel.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <algorithm>
#include <span>

namespace {

constexpr float chance_of_a_gear_component = 25;   // percent, at the best scrap dump
constexpr int level_of_fresh_crops = 4, level_of_strength = 5, level_of_glowing_mushrooms = 10;

// What comes from farm and pump, from which level on, and how much of it at most.
struct Yield {
    int fromLevel;
    // A member of StandardItems, not an item: the tables can be constants, and give() looks the
    // item up in the manager when it is needed.
    Shared<Item> StandardItems::* kind;
    int most;
};
using S = StandardItems;
// One of these is picked per harvest: level 2 gives MutatedVege or MutatedFruit, and all four are
// possible from level 3.
constexpr Yield crops[] = {{1, &S::MutatedVege, 3}, {2, &S::MutatedFruit, 3}, {3, &S::MutatedGrain, 3}, {3, &S::MutatedMeat, 3}};
// All four count from level 1; level_of_fresh_crops is what holds them back.
constexpr Yield fresh_crops[] = {{1, &S::FreshVege, 2}, {1, &S::FreshFruit, 2}, {1, &S::FreshGrain, 2}, {1, &S::FreshMeat, 2}};
// Not a choice: a level gets every drink it has reached, at level 7 up to 3 dirty, 2 clean and 1
// cool.
constexpr Yield drinks[] = {{1, &S::DirtyWater, 3}, {4, &S::CleanWater, 2}, {7, &S::CoolWater, 1}, {10, &S::AquaKola, 1}};

// --- what a level says

enum class Shown { AsIs, Percent };
constexpr Shown as_is = Shown::AsIs, percent = Shown::Percent;

// Its text, with the level's values in their places: [N], [N2] and so on.
std::string describe(const Building& building, int level, std::initializer_list<Shown> values) {
    // The building's own level decides here, not the one asked for: an unbuilt building has no
    // text even for level 1.
    if (building.MyBuildingData->Level <= 0) return "";
    // Level 1 is entry 0. A level of 0, or one beyond the lists, makes at() throw.
    const std::size_t index = static_cast<std::size_t>(level - 1);
    const BuildingEffect& effect = building.Effects.at(index);
    const float figures[] = {effect.Value1, effect.Value2, effect.Value3, effect.Value4, effect.Value5};
    std::string text = building.Effect_Descs.at(index)->Give_Me_Translation();
    int place = 0;
    for (const Shown as : values) {
        const float figure = figures[place++];
        // The first value fills [N], the second [N2]; as a percentage, 0.25 is written as 25.
        replaceAll(text, place == 1 ? "[N]" : "[N" + std::to_string(place) + "]", Numbers::general(as == Shown::Percent ? figure * 100 : figure));
    }
    return text;
}

// --- what using it does

const BuildingEffect& effectOf(const Building& building) { return building.Effects.at(static_cast<std::size_t>(building.MyBuildingData->Level - 1)); }
int levelOf(const Building& building) { return building.MyBuildingData->Level; }
bool isFinished(const Building& building) { return levelOf(building) == building.MaxLevel; }

void sound(const Building& building) {
    if (building.OnUseSound) playAtCamera(building.OnUseSound);
}

// Shortens a cooldown, it doesn't start one: a share of 0.25 with a BaseCooldown of 3600 takes off
// 900 seconds. The result may fall below 0, which CooldownLoop leaves alone.
void readySooner(Building& building, float share) {
    building.MyBuildingData->CurrentCooldown -= Numbers::cut(share * static_cast<float>(building.BaseCooldown));
}

void give(Ref<ItemData> kind, int count) { ItemDataManager::instance->Gainitem_Player(newItem(kind, count), {}); }
void give(const Shared<Item>& piece, int count) { give(piece->MyItemData, count); }

void give(const Yield& yield) { give((*ItemDataManager::instance).*yield.kind, Random::whole(1, yield.most)); }

// One kind of those that grow by now.
void harvest(std::span<const Yield> kinds, int level) {
    // Needs at least one kind to pick from. Both tables have one for level 1, so a built farm
    // finds some.
    std::vector<Yield> grown;
    std::ranges::copy_if(kinds, std::back_inserter(grown), [level](const Yield& one) { return level >= one.fromLevel; });
    give(Random::pick(grown));
}

void strengthen(Ref<Buff> buff) {
    const Ref<Unit> player = thePlayer();
    if (buff) player->AddBuff(buff, player);
}

// A template because the two workshops share these members by name only, not through Building.
// LoadedItems has to be filled before the call, as the craft panel is given it here before it is
// shown.
template <class Workshop> void openRecipes(Workshop& shop, WorkbenchType kind) {
    shop.ConsturctionPanel->setOn(false);
    shop.MyCraftPanel->Open(kind, shop.LoadedItems);
    shop.WorkbenchCraftMain->setOn(true);
}

}  // namespace

// --- food and water

void Building_CornFarm::Use() {
    // Effects are stored from level 1 on, so Use needs a built building: at level 0, effectOf
    // throws.
    const BuildingEffect& effect = effectOf(*this);
    const int level = levelOf(*this);
    sound(*this);
    // A share of the present hunger: at 80, a Value1 of 0.5 takes off 40.
    thePlayer()->ReduceHunger(thePlayer()->MyUnitData->Current_Hunger * effect.Value1);

    harvest(crops, level);
    // Fresh crops come on top of the first harvest; Value2 is the chance for them.
    if (level >= level_of_fresh_crops) {
        logInfo("깨끗한 음식 확률 : " + Numbers::general(effect.Value2));
        if (Orvik_ChanceMaker::GetThisChanceResult(effect.Value2)) {
            logInfo("성공!");
            harvest(fresh_crops, level);
        }
    }

    if (level >= level_of_strength) strengthen(effect.BuffToApply);
    readySooner(*this, effect.Value5);
    GameManager::instance->Save(true);
}

void Building_WaterPump::Use() {
    const BuildingEffect& effect = effectOf(*this);
    const int level = levelOf(*this);
    sound(*this);
    thePlayer()->ReduceThirst(thePlayer()->MyUnitData->Current_Thirst * effect.Value1);

    for (const Yield& drink : drinks)
        if (level >= drink.fromLevel) give(drink);

    if (level >= level_of_strength) strengthen(effect.BuffToApply);
    readySooner(*this, effect.Value4);
}

// --- materials

void Building_LumberMil::Use() {
    const BuildingEffect& effect = effectOf(*this);
    give(ItemDataManager::instance->Wood, Numbers::cut(effect.Value1));
    readySooner(*this, effect.Value2);
    sound(*this);
    if (isFinished(*this)) soFar().Player_Is_Lumberjack = true;
}

void Building_MushroomFarm::Use() {
    const BuildingEffect& effect = effectOf(*this);
    give(ItemDataManager::instance->Chemical, Numbers::cut(effect.Value1));
    if (levelOf(*this) >= level_of_glowing_mushrooms) give(ItemDataManager::instance->RadiatedMushroom, 1);
    readySooner(*this, effect.Value2);
    sound(*this);
    if (isFinished(*this)) soFar().Player_Is_MushroomMaster = true;
}

void Building_Dump::Use() {
    ItemDataManager& items = *ItemDataManager::instance;
    const BuildingEffect& effect = effectOf(*this);
    give(items.Steel, Numbers::cut(effect.Value1));
    give(items.MechanicalComponent, Numbers::cut(effect.Value2));
    give(items.Fabric, Numbers::cut(effect.Value3));
    readySooner(*this, effect.Value4);
    if (isFinished(*this)) {
        // Rolled only at MaxLevel. Even a success announces nothing when Give_Component returns
        // none.
        if (succeeds(chance_of_a_gear_component))
            if (const Shared<Item> component = items.Give_Component(thePlayer())) items.InformItemGain_Queue(component);
        // Saves whether or not the roll succeeded; below MaxLevel the dump doesn't save here.
        GameManager::instance->Save(true);
    }
    sound(*this);
}

// --- workshops

void Building_Workbench::Use() {
    const BuildingEffect& effect = effectOf(*this);
    SceneLoader& scene = *SceneLoader::instance;
    // The level and both extras are left in SceneLoader before the panel opens, so they are in
    // place when it activates.
    scene.Current_Workbench_Level = levelOf(*this);
    scene.Craft_Extra_QualityRatio = effect.Value1;
    scene.Craft_Extra_ResourceRatio = effect.Value2;
    UIManager::instance->ConstructionPanel->Activate_Workbench();
}

void Building_CookingStation::Use() {
    // Assigned, not appended, so repeated use doesn't grow the list. The level doesn't limit it.
    LoadedItems = ItemDataManager::instance->ALL_REALLY_ITEMS_FOODS;
    SceneLoader::instance->Craft_Extra_Food_QualityRatio = effectOf(*this).Value1;
    SceneLoader::instance->Current_CookingStation_Level = static_cast<float>(levelOf(*this));
    openRecipes(*this, WorkbenchType::Food);
}

void Building_Barrack::Use() {
    // Without this, a second use would list each signal twice.
    LoadedItems.clear();
    int level = 0;
    // level goes up by one per list, so a barrack at level 3 loads the first three. From level 7
    // on, all are loaded.
    for (const auto* signals : {&Lv1Signals, &Lv2Signals, &Lv3Signals, &Lv4Signals, &Lv5Signals, &Lv6Signals, &Lv7Signals})
        if (levelOf(*this) >= ++level)
            for (Ref<ItemData> signal : *signals) LoadedItems.push_back(newItem(signal));
    openRecipes(*this, WorkbenchType::SignalFlare);
    sound(*this);
}

// --- the others

void Building_Safe::Use() {
    UIManager::instance->OpenSafeOption();
    sound(*this);
}

void Building_ExpeditionBase::Use() {
    const BuildingEffect& effect = effectOf(*this);
    MyEP->object().setOn(true);
    MyEP->CurrentExpeditionBuilding = this;
    MyEP->Current_MaxLevel = Numbers::cut(effect.Value1);
    MyEP->Current_ExtraDropChance = effect.Value2;
    MyEP->Current_ExtraRarity = effect.Value3;
    // Runs after the figures are set, so the panel starts with those of this building and level.
    MyEP->Activate();
}

// Entry by entry these stand for Value1 to Value5 and tell how each is written. An entry whose
// place isn't in the text changes nothing.
std::string Building_CornFarm::Give_Me_Desc(int Level) { return describe(*this, Level, {percent, percent, as_is, percent, percent}); }
std::string Building_WaterPump::Give_Me_Desc(int Level) { return describe(*this, Level, {percent, as_is, percent, percent}); }
std::string Building_LumberMil::Give_Me_Desc(int Level) { return describe(*this, Level, {as_is, percent, percent, percent}); }
std::string Building_MushroomFarm::Give_Me_Desc(int Level) { return describe(*this, Level, {as_is, percent, percent, percent}); }
// Value1 to Value3 are item counts here; Value4 is the share taken off the cooldown.
std::string Building_Dump::Give_Me_Desc(int Level) { return describe(*this, Level, {as_is, as_is, as_is, percent}); }
std::string Building_Workbench::Give_Me_Desc(int Level) { return describe(*this, Level, {percent, percent}); }
std::string Building_CookingStation::Give_Me_Desc(int Level) { return describe(*this, Level, {percent, percent}); }
std::string Building_Barrack::Give_Me_Desc(int Level) { return describe(*this, Level, {percent, as_is, percent, percent}); }
std::string Building_Safe::Give_Me_Desc(int Level) { return describe(*this, Level, {percent, as_is, percent, percent}); }
// Value1 goes to the panel as Current_MaxLevel, a whole number, so it isn't turned into a
// percentage.
std::string Building_ExpeditionBase::Give_Me_Desc(int Level) { return describe(*this, Level, {as_is, percent, percent}); }
