// The buildings of the home base: what they cost, what they do, how long they rest, and how they are saved.
#pragma once
#include "engine/engine.h"

class Buff;
class ConstructionPanel;
class ExpeditionPanel;
class StringData;

// A building as saved games write it. The names and their order are the file format.
struct BuildingData {
    std::string ID;                  // unique over all settlements
    int Level = 0;                   // 0: not built
    int CurrentCooldown = 0;         // seconds
    bool Initialized = false;        // the figures below have been taken from the building
    int BaseCooldown = 0;
    int Current_BuildCost_Wood = 0, Current_BuildCost_Steel = 0, Current_BuildCost_Fabric = 0;   // of the next level
    int Current_BuildCost_MechanicalComponent = 0, Current_BuildCost_Chemicals = 0;
    std::string LastSavedTime;       // local date and time
    int Expedition_Index = 0;
    bool Expedition_Loot_Generated = false;

    Shared<BuildingData> ShallowCopy() const { return makeShared<BuildingData>(*this); }
};

// What a building does at one of its levels; each kind gives the values their meaning.
struct BuildingEffect {
    float Value1 = 0, Value2 = 0, Value3 = 0, Value4 = 0, Value5 = 0;
    Ref<Buff> BuffToApply;
    Ref<StringData> Extra_BuffInfo;
    float Value_For_Extra = 0;
};

class Building : public Behaviour {
public:
    Shared<BuildingData> MyBuildingData;
    Ref<StringData> BuildingName, Desc;
    std::vector<BuildingEffect> Effects;             // by level, the first for level 1
    std::vector<Ref<StringData>> Effect_Descs;
    int MaxLevel = 10;
    int BaseCooldown = 0;                            // seconds; 0: always ready
    bool Can_Be_Used = false, isBarrack = false, isSafe = false, IsExpeditionBase = false;

    int Initiail_BuildCost_Wood = 0, Initiail_BuildCost_Steel = 0, Initiail_BuildCost_Fabric = 0;
    int Initiail_BuildCost_MechanicalComponent = 0, Initiail_BuildCost_Chemicals = 0;
    int Upgrade_BuildCost_Wood = 0, Upgrade_BuildCost_Steel = 0, Upgrade_BuildCost_Fabric = 0;   // growth per level
    int Upgrade_BuildCost_MechanicalComponent = 0, Upgrade_BuildCost_Chemicals = 0;

    Sprite Icon;
    Color Icon_Color;
    Sound OnUseSound;

    virtual void Use() {}
    virtual std::string Give_Me_Desc(int /*Level*/) { return {}; }

    // kept, and used by nothing
    bool OnUseSaveGame = false;
};

std::string timeLeft(const Building& building);   // until it is ready: hours, minutes, seconds

class BuildingManager : public Behaviour {
public:
    static inline Ref<BuildingManager> instance;

    std::vector<Ref<Building>> ALL_Buildings;        // of every settlement
    Ref<Building> Safe, WaterPump, Farm, CookingPot, ReconBase, Barrack;
    Ref<ConstructionPanel> MyCP;
    Ref<ExpeditionPanel> MyEP;

    // buildings.cpp
    void onStart() override;
    Ref<Building> QueryBuilding(const std::string& ID);
    void Save_Buildings();
    void Load_Buildings();
    void UpdateBuildingManager();
    Routine CooldownLoop();
};
