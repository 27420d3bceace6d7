/*
 * Carries out the steps that story scripts share: bringing people in or removing them, making
 * enemies, hiring and dismissing companions, handing out items, holding back a talk and asking
 * after quests. The work goes through the single instances of the managers, which must exist by
 * then. Bigger steps are built from smaller ones, as hire is from removeForGood and the quest
 * questions are from isQuest. A decisive fight needs its begin and its end called as a pair.
 */
#include "story/helpers/common_steps.h"
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "items/item.h"
#include "items/item_database.h"
#include "items/new_items.h"
#include "story/services/waiting.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "ui/ui_manager.h"
#include "unit/actor/radar.h"
#include "unit/actor/standing_room.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

constexpr double between_looks = 0.25;   // seconds

// The member pointer picks which flag is read. An id that finds no quest answers false, so a
// misspelt one looks like a quest never given.
bool isQuest(const char* id, bool Quest::*state) {
    const Ref<Quest> quest = QuestManager::instance->QueryThisQuest(id);
    return quest && (*quest).*state;
}

}  // namespace

void offer(Ref<Unit> person, Ref<Conversation> talk) {
    if (!person) return;
    person->ChangeSomethingToSay(talk);
    // Saved after the change, so that it is the new talk which is kept.
    person->Save_SomethingToSay();
}

void bringIn(Ref<Unit> person) {
    if (!person) return;
    person->object().setOn(true);
    GameManager::instance->InitializeThisUnit(person);
}

void removeForGood(Ref<Unit> person) {
    if (!person) return;
    person->isEseential = false;   // else the save takes him for one who will get up again
    person->MakeItDead();
}

// Beyond the change of team, he stops being a ghost, and his radar is told of the player at once.
// setAfterPlayer gives the order to attack instead.
void turnOnPlayer(Ref<Unit> person) {
    if (!isInPlay(person)) return;
    person->DE_Ghostfy();
    GameManager::instance->SwitchThisUnitTeam_Perma(person, hostile_team);
    person->AI_MET_PLAYER_ = true;
    person->MyRadar->Detected(thePlayer());
}

void setAfterPlayer(Ref<Unit> person) {
    if (!isInPlay(person)) return;
    GameManager::instance->SwitchThisUnitTeam_Perma(person, hostile_team);
    attackPlayer(person);
}

bool isPlayersEnemy(const Ref<Unit>& person) { return isInPlay(person) && person->MyUnitData->Team == hostile_team; }

void hire(const char* companion, Ref<Unit> person) {
    // Read before he is removed, because the companion appears on the same spot. Unlike the other
    // steps, this one needs a person who is there.
    const Vec2 place = person->position().xy();
    removeForGood(person);
    GameManager::instance->SummonCompanion(place, companion);
    UIManager::instance->DisplayNewCompanionMessage();
}

bool isCompanionWithPlayer(const char* companion) {
    const Ref<Unit> along = thePlayer()->Current_Companion;
    return along && along->MyUnitData->Unique_ID == companion;
}

void bringCompanionInside() {
    if (const Ref<Unit> companion = thePlayer()->Current_Companion) standBeside(*companion, *thePlayer());
}

void leaveService(Unit& companion) {
    // Goes through a copy, so that the loop holds even if handing over an item changes the
    // inventory.
    for (const Shared<Item>& item : std::vector(companion.Inventory)) ItemDataManager::instance->Gainitem_Player(item, SoundManager::instance->RandomItemGain);
    companion.Inventory.clear();   // he isn't undressed before everybody's eyes
    companion.MyUnitData->Companion_Unlocked = false;
    Unit& player = *thePlayer();
    // One who isn't along at present only gives up his things and his place among the unlocked;
    // the player's buffs and his present companion stay untouched.
    if (player.Current_Companion != &companion) return;
    player.RemoveCompanionBuffs();
    player.Current_Companion = nullptr;
    // The id goes together with the reference, else the player's data would still name him.
    player.MyUnitData->Current_Companion_ID.clear();
}

void riseAgain(Unit& fallen, float healthShare, EventList onNextDeath) {
    fallen.ReviveThisUnit(healthShare);
    // Replaces the old event, so what has called this at the present death won't be called at the
    // next one unless it is passed in again.
    fallen.OnDeathEvent = onNextDeath;
}

void riseForTheLastTime(Unit& fallen, float healthShare, EventList onNextDeath) {
    riseAgain(fallen, healthShare, onNextDeath);
    // With this gone, his next death is no longer that of somebody essential.
    fallen.isEseential = false;
}

// Fast travel hangs on a plain flag and not on a count: a single end lifts it, however often a
// fight was begun.
void beginDecisiveFight() {
    GameManager::instance->DisableSave();
    SceneLoader::instance->Can_Not_Use_Fast_Travel = true;
}

void endDecisiveFight() {
    GameManager::instance->EnableSave();
    SceneLoader::instance->Can_Not_Use_Fast_Travel = false;
}

void giveOne(Ref<ItemData> kind) { ItemDataManager::instance->Gainitem_Player(newItem(kind), SoundManager::instance->RandomItemGain); }

void giveRemedy(Ref<ItemData> kind) {
    const std::vector<Sound>& clinks = SoundManager::instance->EquipSounds_Trinket;
    // If no trinket sounds are set, it sounds like giveOne.
    ItemDataManager::instance->Gainitem_Player(newItem(kind), clinks.empty() ? SoundManager::instance->RandomItemGain : clinks.front());
}

Routine talkWhenQuiet(Component& /*owner*/, Ref<Conversation> talk, double secondsBefore) {
    if (secondsBefore > 0) co_await seconds(secondsBefore);
    // Asked only after the delay, so a talk that began meanwhile is waited for as well. It looks
    // again every quarter of a second, and without a delay the first look comes at once.
    co_await until(isQuiet, seconds(between_looks));
    talk->StartThisConv();
}

bool isQuestActive(const char* id) { return isQuest(id, &Quest::Activated); }
bool isQuestCompleted(const char* id) { return isQuest(id, &Quest::Completed); }
bool isQuestFailed(const char* id) { return isQuest(id, &Quest::Failed); }
bool isQuestUnderWay(const char* id) { return isQuestActive(id) && !isQuestCompleted(id); }
