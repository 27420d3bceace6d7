// The second blow: what they eat. The roaches were there first.
#include "combat/orvik_chance_maker.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "core/showing.h"
#include "engine/core/object.h"
#include "world/encounters/retaliation.h"
#include "world/encounters/retaliation_private.h"
#include "world/quests/quest_manager.h"

namespace {
constexpr const char* quest = "Retaliation-Food";
constexpr float roaches_chance = 60;   // percent
}

void Retaliation_FoodScript::QuestCheck() { prepareBlow(quest, Package, GameObjects_To_Disable); }

// A single kettle that is still inactive sends the call to the roach roll instead. Only with all
// of them active is the quest completed and the flag set; an empty list counts as all active.
void Retaliation_FoodScript::Contaminant_Check() {
    if (!std::ranges::all_of(Contaminants, [](const Ref<Object>& kettle) { return kettle->isActive(); })) return OnCompleteRoachAttack();
    QuestManager::instance->CompleteThisQuest_Wait(quest);
    soFar().PlayerTactic_Destroyed_Food = true;
}

void Retaliation_FoodScript::OnCompleteRoachAttack() {
    // A failed roll leaves RoachRES as it is, and the quest stays open.
    if (!succeeds(roaches_chance)) return;
    restart(RoachRES);
}
