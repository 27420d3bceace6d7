// What the buildings of the base are good for.
#pragma once
#include "engine/engine.h"
#include "items/crafting/buildings.h"

class CraftPanel;
class Item;
class ItemData;
struct Place;

// Calls for help: crafts signal flares.
class Building_Barrack : public Building {
public:
    Ref<CraftPanel> MyCraftPanel;
    // Refilled at each Use with the signals of all levels reached.
    std::vector<Shared<Item>> LoadedItems;
    // openRecipes finds these by name, so they must match those of Building_CookingStation.
    Ref<Object> WorkbenchCraftMain, ConsturctionPanel;
    std::vector<Ref<ItemData>> Lv1Signals, Lv2Signals, Lv3Signals, Lv4Signals, Lv5Signals, Lv6Signals, Lv7Signals;   // added by each level

    void Use() override;
    std::string Give_Me_Desc(int Level) override;
};

// Offers all foods whatever its level; level and quality extra go to SceneLoader.
class Building_CookingStation : public Building {
public:
    Ref<CraftPanel> MyCraftPanel;
    std::vector<Shared<Item>> LoadedItems;
    Ref<Object> WorkbenchCraftMain, ConsturctionPanel;

    void Use() override;
    std::string Give_Me_Desc(int Level) override;
};

// Hands itself and its level's figures to the expedition panel, then activates it.
class Building_ExpeditionBase : public Building {
public:
    Ref<ExpeditionPanel> MyEP;
    std::vector<Shared<Place>> ALL_Places;

    void Use() override;
    std::string Give_Me_Desc(int Level) override;
};

// Lessens hunger and yields one kind of crop per use, at times a fresh one too.
class Building_CornFarm : public Building {
public:
    void Use() override;
    std::string Give_Me_Desc(int Level) override;
};

// Yields three materials; at MaxLevel it also rolls for a component and saves.
class Building_Dump : public Building {
public:
    void Use() override;
    std::string Give_Me_Desc(int Level) override;
};

// Yields wood; a use at MaxLevel sets Player_Is_Lumberjack.
class Building_LumberMil : public Building {
public:
    void Use() override;
    std::string Give_Me_Desc(int Level) override;
};

class Building_MushroomFarm : public Building {
public:
    void Use() override;
    std::string Give_Me_Desc(int Level) override;
};

class Building_Safe : public Building {
public:
    void Use() override;
    std::string Give_Me_Desc(int Level) override;
};

// Lessens thirst and yields every drink its level has reached.
class Building_WaterPump : public Building {
public:
    void Use() override;
    std::string Give_Me_Desc(int Level) override;
};

// Leaves its level and extras in SceneLoader before its panel opens.
class Building_Workbench : public Building {
public:
    void Use() override;
    std::string Give_Me_Desc(int Level) override;
};
