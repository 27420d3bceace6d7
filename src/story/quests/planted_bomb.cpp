/*
 * Runs the agent's quest from his offer to the planted bomb, and its cost with Tanya. Accepting
 * opens the place for the parcel, attacking him fails the quest, and the cinematic's aftermath
 * completes it, fails both counter offers and sets the flag that Install reads on later visits.
 * Tanya is handled twice over: as the unit standing here, who gets new talks, and as the companion
 * held by GameManager, who leaves or turns hostile.
 */
#include "story/quests/planted_bomb.h"
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/translator.h"
#include "engine/core/object.h"
#include "items/item.h"
#include "items/item_database.h"
#include "story/cinematics/cinematic.h"
#include "story/helpers/common_steps.h"
#include "story/quests/tanya.h"
#include "story/scenes/scrap_town.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest_manager.h"

#include <algorithm>

namespace {

constexpr const char* tanya = "타냐";
constexpr double seconds_until_she_asks = 4;
constexpr float reputation_of_an_opinion = 10;

// What she came with. The player has the rest.
void takeOwnArms(Unit& companion) {
    for (const Shared<Item>& own : Templates::find<Unit>("Tanya")->Inventory) {
        // A copy is handed over so that the template keeps its own items.
        companion.AddItem(own->ShallowCopy());
        // Relies on AddItem having put the copy last, so nothing may be added in between.
        // EquipGear follows once every slot is set.
        companion.Inventory.back()->Equiped_Slot = own->Equiped_Slot;
    }
    companion.EquipGear();
}

}  // namespace

void JDScript::Install() {
    if (isQuestCompleted("JD") || isQuestFailed("JD")) {
        removeForGood(Agent);
    } else if (isQuestActive("JD")) {
        offer(Agent, AfterAcceptConv);
    }
    // Independent of how the agent's quest stands above; without the deed Tanya's talk stays as it
    // was.
    if (!soFar().PlayerChoice06_Commited_Bioterrorism) return;
    offer(Tanya, Tanya_Fuck_You);
    if (isCompanionWithPlayer(tanya)) talkWhenQuiet(*this, Companion_Tanya_Mad);
}

void JDScript::JDQuestAccepted() {
    QuestManager::instance->AddThisQuest("JD");
    offer(Agent, AfterAcceptConv);
    ItemDataManager::instance->Mask_Given();
    // Returns at its first wait, so the place for the parcel is switched on now and not four
    // seconds later.
    WTF_TANYA();
    InteractOB->setOn(true);
}

Routine JDScript::WTF_TANYA() {
    co_await seconds(seconds_until_she_asks);
    // Asked after the wait, because she may have left the player in those four seconds.
    if (isCompanionWithPlayer(tanya)) talkWhenQuiet(*this, TanyaAngry);
}

void JDScript::Attacked() {
    const ItemDataManager& items = *ItemDataManager::instance;
    Agent->AddItem(items.PipeShotgun);
    Agent->AddItem(items.ShotgunAmmo_);
    const auto isShotgun = [&](const Shared<Item>& item) { return item->MyItemData == items.PipeShotgun->MyItemData; };
    // The gun is found in his inventory by its item data, not by pointer, and must have its slot
    // before EquipGear runs. If there is no match, no slot is set.
    if (const auto shotgun = std::ranges::find_if(Agent->Inventory, isShotgun); shotgun != Agent->Inventory.end()) (*shotgun)->Equiped_Slot = EquipedSlot::Weapon_0;
    Agent->EquipGear();
    turnOnPlayer(Agent);
    QuestManager::instance->FailThisQuest("JD");
    thePlayer()->Gain_Reputation(reputation_of_an_opinion);
}

void JDScript::Tanya_Hostile() {
    GameManager& game = *GameManager::instance;
    // She leaves the player's service and loses her master before changing sides, so that no tie
    // to him is left when she becomes hostile.
    leaveService(*game.Tanya);
    takeOwnArms(*game.Tanya);
    game.Tanya->isCompanion = game.Tanya->isEseential = false;
    game.Tanya->Master_To_Defend = nullptr;
    game.SwitchThisUnitTeam_Perma(game.Tanya, hostile_team);
    // Until the town is liberated its occupiers turn hostile along with her; empty entries in the
    // list are skipped.
    if (!game.myData->VaviziduzLiberated)
        for (const Ref<Unit>& occupier : GSU->GSUUnits)
            if (occupier) game.SwitchThisUnitTeam_Perma(occupier, hostile_team);
    PA->Tanya_Attacked();
}

void JDScript::BombHasBeenPlanted() { BombCinmatic->Activate(); }

// Whoever is along says it to his face; from afar she only goes.
void JDScript::AfterBombCinematic() {
    GameManager& game = *GameManager::instance;
    QuestManager& quests = *QuestManager::instance;
    game.myData->PlayerChoice06_Commited_Bioterrorism = true;
    if (isCompanionWithPlayer(tanya)) {
        // Three cases: at the player's side she speaks up; unlocked but elsewhere she leaves
        // service and a message tells of it; never unlocked, neither happens. The quests and the
        // new talk below follow in each case.
        talkWhenQuiet(*this, Companion_Tanya_Mad);
    } else if (game.Tanya->MyUnitData->Companion_Unlocked) {
        leaveService(*game.Tanya);
        UIManager::instance->DebugDisplayThis(Translator::instance->TanyaLeft);
    }
    quests.CompleteThisQuest("JD");
    quests.FailThisQuest("CounterOffer");
    quests.FailThisQuest("CounterOffer2");
    offer(Tanya, Tanya_Fuck_You);
}
