// The workbench: first the kind of thing, then the crafting panel.
#pragma once
#include "engine/engine.h"

class CraftPanel;
class Item;
class Workbench;

enum class WorkbenchType { None, Ammo, Throwable, Armor, MeleeWeapon, RangeWeapon, Medicine, Food, SignalFlare };

class Workbench_TypeSelector : public Behaviour {
public:
    Ref<Workbench> MyWB;
    WorkbenchType MyType{};
    Ref<Button> MyButton;
    Ref<Picture> LockedImage;
    Ref<Label> MyText;
    Ref<Object> Chosen;                 // with the keyboard, or the last time

    // workbench.cpp
    void Clicked();
};

class Workbench : public Behaviour {
public:
    std::vector<Ref<Workbench_TypeSelector>> ALL_TypeButtons;
    WorkbenchType Current_WorkbenchType{};
    Ref<Object> WorkbenchTypeSelector;
    Ref<Object> WorkbenchCraftMain;     // the crafting screen; the cooking station and the barrack use it too
    Ref<Object> ConsturctionPanel;
    Ref<CraftPanel> MyCraftPanel;
    std::vector<Shared<Item>> LoadedItems;

    // workbench.cpp
    void Activate();
    void ThisTypeButtonClicked(Ref<Workbench_TypeSelector> ThisONE);
    void Choose_Next(std::string Direction);
    void Press_Chosen();
    void Close_Craft();
    void Close_Selector();
};
