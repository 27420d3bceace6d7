/*
 * Carries out what follows when the player answers a bagger who asks for food. Give_Food,
 * No_Give_Food and Attack each hand answerWith a set of conversations and then call DE_Ghostfy on
 * Bagger1. Ambush turns him hostile and summons his friends, whom WaitAndLookAtPlayer then faces
 * to the player through the shared list Friends. Bagger1 has to be set before any of these run.
 */
#include "world/encounters/bagger.h"
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "items/item.h"
#include "items/item_data.h"
#include "items/item_database.h"
#include "unit/actor/unit.h"
#include "world/encounters/roadside.h"

#include <algorithm>

namespace {
constexpr double second_look = 0.25;   // seconds: by then they are set up
}

// What is given is given whole.
void EncounterScript_Bagger::Give_Food() {
    const std::vector<Shared<Item>>& bag = thePlayer()->Inventory;
    // The first food in the bag is taken: from a knife, bread and an apple, the bread goes.
    const auto food = std::ranges::find_if(bag, [](const Shared<Item>& item) { return item->MyItemData->isFood; });
    if (food == bag.end()) {
        answerWith({WTF_NO_Food, WTF_NO_Food_NoWar});
    } else {
        answerWith({Thanks_But, Thanks_1, Thanks_2});
        // This comes last because food points into the player's own bag, and removing the item can
        // make that iterator invalid.
        thePlayer()->RemoveItem(*food);
    }
    Bagger1->DE_Ghostfy();
}

void EncounterScript_Bagger::No_Give_Food() {
    answerWith({ATTACK, Dissappointed1, Dissappointed2});
    Bagger1->DE_Ghostfy();
}

void EncounterScript_Bagger::Attack() {
    answerWith({Fighttt, Fighttt, Surrender});
    Bagger1->DE_Ghostfy();
}

void EncounterScript_Bagger::Ambush() {
    GameManager& game = *GameManager::instance;
    // He changes sides before the summons, so SummonUnit is handed a Bagger1 who is already
    // hostile.
    game.SwitchThisUnitTeam_Perma(Bagger1, hostile_team);
    Friends.clear();
    for (const Ref<Object>& place : {AmbushPosition1, AmbushPosition2})
        if (const Ref<Unit> one = game.SummonUnit(BaggerUnitType, place->position().xy(), Bagger1)) Friends.push_back(one);
    WaitAndLookAtPlayer();
    Bagger1->DE_Ghostfy();
}

// Looks twice, at once and a quarter of a second later, because the first look may come before the
// friends are set up. Each is tested again, since one may be gone in between.
Routine EncounterScript_Bagger::WaitAndLookAtPlayer() {
    const auto look = [this] {
        for (const Ref<Unit>& one : Friends)
            if (one) one->LookAtThisUnit(thePlayer());
    };
    look();
    co_await seconds(second_look);
    look();
}

void EncounterScript_Bagger::Give_Present() { ItemDataManager::instance->GiveRandomItemToPlayer_ButNoFood(); }
void EncounterScript_Bagger::Bagger_BecomeAlly() { Bagger1->MakeThisUnitFollowPlayer(false); }
