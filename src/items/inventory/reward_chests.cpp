// The chests at the end of a chapter. All of it runs in real time: the game is paused behind them.
#include "items/inventory/reward_chests.h"

#include "combat/orvik_chance_maker.h"
#include "core/game_manager.h"
#include "core/showing.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/widgets/widgets.h"
#include "items/gain_line.h"
#include "items/item.h"
#include "items/item_database.h"
#include "ui/audio/at_camera.h"
#include "ui/ui_manager.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest.h"

#include <algorithm>

namespace {

// Runs the choice among the chests: InitializeMSS fills and unlocks them, and Loot gives the
// player one item and locks them all. After a pause WaitAndDisplayItemName shows what it was and
// rolls for another chance, which unlocks the chests and draws their contents anew. The screen
// holds what the chests share: the lock, the rarity bonus and whether a looting is under way.
constexpr float seconds_until_it_shows = 2;   // what was in a chest
constexpr float chance_of_another = 33;       // percent
constexpr float luckier = 0.5f;
constexpr Color white{1, 1, 1};

MissionSuccessScreen& theScreen() { return *UIManager::instance->MyMSS; }
Shared<Item> draw() { return ItemDataManager::instance->GenerateOneRandomItemForLootBox(thePlayer()->MyUnitData->Level, true); }

// Without any chests this is false, as all_of is true for an empty list.
bool anyLeft(const MissionSuccessScreen& screen) { return !std::ranges::all_of(screen.MyChests, &Chest::Looted); }

void giveAnotherChance(MissionSuccessScreen& screen) {
    screen.ChooseOneMessage->setOn(false);
    screen.YouAreLuckyMessage->setOn(anyLeft(screen));
    if (!anyLeft(screen)) return;
    // This unlocks the opened chests as well, but Loot turns those away by their Looted flag.
    screen.UnlockALLChest();
    // Raised before ReDrop, so that it is in place when the new items are drawn. Two lucky rolls
    // make it 1.
    screen.Current_MSS_Bonus_Rarity += luckier;
    screen.ReDrop();
}

}  // namespace

// --- one chest

void Chest::InitializedBox() {
    Looted = false;
    Contained_Item = draw();
    ClosedBox->object().setOn(true);
    OpenedBox->object().setOn(false);
    OpenedBox->color = white;
    LootedItemDisplayer->object().parent()->setOn(false);
    MyAnimator->setInteger("AnimInt", 0);
    Unlock();
}

void Chest::GiveMeAnotherItem() { Contained_Item = draw(); }

void Chest::Loot() {
    // The button may be active again after a lucky roll, so this check is what keeps a chest from
    // paying out twice.
    if (Looted) return;
    thePlayer()->AddItem(Contained_Item);
    OpenedBox->object().setOn(true);
    ClosedBox->object().setOn(false);
    SoundManager::instance->PlayThis_UnMixed(ChestOpenSound, cameraPlace(), 1);
    MyAnimator->setInteger("AnimInt", 1);
    // The routine keeps its own pointer to the item. A later draw may replace Contained_Item
    // without changing the name that is shown.
    WaitAndDisplayItemName(Contained_Item);

    // Set before anyLeft is asked, so that this chest counts as opened. With the last one anyLeft
    // turns false and the refill button goes.
    Looted = true;
    MissionSuccessScreen& screen = theScreen();
    screen.Looting_In_Progress = true;
    screen.LockALLChest();
    if (!anyLeft(screen)) screen.Refill_Button->setOn(false);   // nobody is given anything twice by the same chest
    screen.ActivateLightFX(LightFX->position());
}

Routine Chest::WaitAndDisplayItemName(Shared<Item> This) {
    co_await realSeconds(seconds_until_it_shows);
    OpenedBox->color = DeactivatedColor;
    DisplayThisLoot(This);
    theScreen().Looting_In_Progress = false;
    // Succeeds about one time in three. If it fails, the chests stay locked from Loot and the
    // choice is over.
    if (succeeds(chance_of_another)) giveAnotherChance(theScreen());
}

void Chest::DisplayThisLoot(Shared<Item> This) {
    LootedItemDisplayer->object().parent()->setOn(true);
    LootedItemDisplayer->setText(gainLine(*This));
}

void Chest::Lock() { LootButton->setInteractable(false); }
void Chest::Unlock() { LootButton->setInteractable(true); }

// --- all of them

void MissionSuccessScreen::InitializeMSS() {
    // Back to 0 before the chests are filled, so that the first draws don't carry over the bonus
    // of an earlier chapter.
    Current_MSS_Bonus_Rarity = 0;
    for (Ref<Chest> chest : MyChests) chest->InitializedBox();
    for (Ref<Object> part : {YouAreLuckyMessage, LightFX, HiddenBonusMessage, Home_Button}) part->setOn(false);
    for (Ref<Object> part : {ChooseOneMessage, Continue_Button, Refill_Button}) part->setOn(true);
    Continue_Button->get<Button>()->rest();   // it lies where the last blow was struck
    Looting_In_Progress = Opend_ALL = false;

    // The quest is needed only for the log. By now the screen is already set up, so a missing one
    // doesn't stop the player.
    const Ref<Quest> quest = GameManager::instance->Recently_Finished_Main_Quest;
    if (!quest) return logError("<color=red>치명적인 오류! 메인 퀘스트가 널임!</color>");
    logInfo("현재 퀘스트 : " + quest->Quest_ID);
    logInfo("다음 씬 : " + quest->Scene_To_Continue);
}

void MissionSuccessScreen::ReDrop() {
    // Opened chests draw too, though Loot never hands that item out.
    for (Ref<Chest> chest : MyChests) chest->GiveMeAnotherItem();
}

void MissionSuccessScreen::UnlockALLChest() {
    for (Ref<Chest> chest : MyChests) chest->Unlock();
}

void MissionSuccessScreen::LockALLChest() {
    for (Ref<Chest> chest : MyChests) chest->Lock();
}

void MissionSuccessScreen::ActivateLightFX(Vec3 Position) {
    restart(LightFX);
    LightFX->setPosition(Position);
}

void MissionSuccessScreen::LootableCheck() {}   // bodies ask it of their lists; chests have none
