// Prefixes: what makes an enchanted item "Burning" or "Swift", and the buff that its wearer gets for it.
#pragma once
#include "core/heavy_manager.h"
#include "engine/engine.h"
#include "items/item_enums.h"

#include <unordered_map>

class Buff;
class StringData;
class Unit;

class PrefixData : public Component {
public:
    std::string ID;   // unique; saved items know the prefix by it
    EnchantPossibleTarget MyEnchantTargetType{};
    Ref<StringData> Adjective;
    Ref<Buff> Buff_To_Add;   // for rare items; the others by name
    Ref<Buff> Buff_To_Add_Epic, Buff_To_Add_Unique, Buff_To_Add_Legendary;

    // enchanting.cpp
    void Apply(Ref<Unit> Target, PrefixClass PC);
    std::string Give_Me_Desc(PrefixClass PC);

    // kept, and used by nothing
    float Price_Multiplier = 2;
};

class PrefixDataManager : public HeavyManager {
public:
    static inline Ref<PrefixDataManager> instance;

    std::unordered_map<std::string, Ref<PrefixData>> Prefix_Dic;   // built at the start
    std::vector<Ref<Object>> ALL_Prefix_Assets;
    std::vector<Ref<PrefixData>> ALL_PrefixDatas;

    // prefixes.cpp
    void onStart() override;
    void Construct_Dic();
    Ref<PrefixData> QueryPrefix(const std::string& ID);   // warns and gives none for an unknown one

    // enchanting.cpp
    void Update_Prefix_List();
};
