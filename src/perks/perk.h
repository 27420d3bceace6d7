// Perks: what a unit has learned. A perk's template carries the effects of its levels; units keep only which perk, which
// level, and whether an ability is active.
#pragma once
#include "engine/engine.h"

class Perk;
class Perk_CharInfo_Manager;
class Perk_Effect;
class StringData;
class Unit;

class Perk : public Component {
public:
    // perk.cpp
    void Apply(int Level, Ref<Unit> Target);     // in every stat rebuild

    std::string id;                              // saved games name perks by it
    Sprite Icon;
    Ref<StringData> Perk_Name, LastDesc;
    int Needed_Invested_Perk_Amount = 0;         // its tier: points spent before it can be learned
    std::vector<Ref<Perk_Effect>> Perk_Effects_PerLevel;
    Ref<Perk_Effect> ALL_Level_Effect;           // one effect that grows with the level, in place of the list
    int ALE_Max_Level = 30;
    bool isAbilityPerk = false;                  // counts only while it is active
    bool isInitialPerk = false;                  // offered with a new character, never on the tree
    bool isTH = false;                           // its page shows what it has stolen so far
};

class PerkManager : public Behaviour {
public:
    static inline Ref<PerkManager> instance;

    // perk_manager.cpp
    void onActivate() override;
    void Construct_Dic();
    Ref<Perk> QueryPerk(const std::string& ID);  // none, with a warning, for an id that no perk has
    void Update_Perk_List();

    std::map<std::string, Ref<Perk>> Perk_Dic;
    std::vector<Ref<Object>> ALL_PERK_ASSETS;
    std::vector<Ref<Perk>> ALL_Perks, Initial_Perks;
    Ref<Perk_CharInfo_Manager> PCM;
    Ref<Perk> Charge;

    // abilities that other people than the player may have too
    Ref<Perk> Kine, Control, Doppel, Lightening, Prison, PhaseShift, Shield, Virus, TimeDilation;
};
