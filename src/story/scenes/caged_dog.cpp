// A card, a cell, and who waits in it.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "engine/core/object.h"
#include "items/item.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "story/scenes/power_hall.h"
#include "ui/audio/at_camera.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "world/environment/door.h"
#include "world/quests/quest_manager.h"
#include "world/triggers/cages.h"

#include <algorithm>

namespace {

// Finds the first item in the player's bag whose data is Password_BestFriend, or gives null when
// there is none. CardCheck needs only the yes or no; OpenCage needs the item itself, to take it
// away.
Shared<Item> cardInTheBag() {
    const std::vector<Shared<Item>>& bag = thePlayer()->Inventory;
    const auto card = std::ranges::find_if(bag, [](const Shared<Item>& item) { return item->MyItemData == ItemDataManager::instance->Password_BestFriend; });
    return card == bag.end() ? nullptr : *card;
}

}  // namespace

void Interact_Custom01::GainKey() {
    // The list of trinket sounds may be empty, and front() of an empty vector is undefined, so a
    // default Sound stands in.
    const std::vector<Sound>& sounds = SoundManager::instance->EquipSounds_Trinket;
    ItemDataManager::instance->Gainitem_Player(newItem(ItemDataManager::instance->Password_BestFriend), sounds.empty() ? Sound{} : sounds.front());
}

void Interact_Custom01::GainKeyCard() {
    soFar().Quest_BF_KeyCardAccquired = true;
    QuestManager::instance->CompleteThisQuest("BestFriend");
}

void Interact_Custom01::OpenWarehouse() {
    WarehouseDoor->Open();
    WarehouseOpenedConv->StartThisConv();
}

void Interact_Custom01::FakeDoggyLookAtPlayer() { Doggyy->LookAtThisUnit(thePlayer()); }

void Interact_Custom01::CardCheck() {
    if (cardInTheBag()) {
        // The conversation that is open ends before the cage does, since OpenCage starts none in
        // its place.
        UIManager::instance->EndConversation();
        return OpenCage();
    }
    BF_NO->StartThisConv();
    playAtCamera(SoundManager::instance->ErrorSound);
}

// Behind the bars stood only his picture: the real one comes out.
void Interact_Custom01::OpenCage() {
    GameManager& game = *GameManager::instance;
    DogCell->Open();
    FakeDogObject->setOn(false);
    // The companion appears where the picture stood, so the picture is switched off and not
    // destroyed: its position is still needed here.
    game.SummonCompanion(FakeDogObject->position().xy(), "Doggy");
    QuestManager::instance->CompleteThisQuest("BestFriend2");
    // Looked up again, because OpenCage can also be called without CardCheck, and then there may
    // be no card to take.
    if (const Shared<Item> card = cardInTheBag()) thePlayer()->RemoveItem(card);
    for (const Ref<Object>& box : {DogyTalkBox, DogyTalkBox2})
        if (box) box->setOn(false);
    game.Doggy->ChangeSomethingToSay(DoggyThanksU);
}
