/*
 * Sets what Joseph offers from the state of Sis and Sis2, and handles the start of his quest, its
 * reward and the fight with him. Install goes from the bad ending through the start and the
 * failure to the second quest, and a later offer replaces an earlier one.
 */
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "items/item.h"
#include "items/item_database.h"
#include "items/item_enums.h"
#include "items/new_items.h"
#include "story/helpers/common_steps.h"
#include "story/quests/sister.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/unit.h"
#include "world/quests/quest_manager.h"

void JosephScripter::Install() {
    const GameData& record = soFar();
    if (record.JosephBadEnding) return removeForGood(Joseph);
    if (!isQuestActive("Sis")) offer(Joseph, StartConv);
    // Overrides the StartConv offered just above, and returns so that Sis2 is not looked at.
    if (record.Jeina_Is_Dead || isQuestFailed("Sis")) return offer(Joseph, FailConv);
    if (!isQuestActive("Sis2")) return;
    bringIn(Jeina);
    // Sis2 can be completed and still count as active, so this keeps the reward from being offered
    // twice.
    offer(Joseph, isQuestCompleted("Sis2") ? nullptr : CompleteConv);
}

void JosephScripter::StartJosephQuest() {
    QuestManager::instance->AddThisQuest("Sis");
    offer(Joseph, nullptr);
}

void JosephScripter::CompleteQuestAndReward() {
    QuestManager::instance->CompleteThisQuest("Sis2");
    ItemDataManager& items = *ItemDataManager::instance;
    const Shared<Item> weapon = newItem(RewardWeapon);
    items.EnchantThisItem(weapon, thePlayer(), PrefixClass::Rare, 1);
    items.Gainitem_Player(weapon, SoundManager::instance->RandomItemGain);
    offer(Joseph, nullptr);
    // Saved last, so that the record holds both the completed quest and the weapon.
    GameManager::instance->Save(true);
}

void JosephScripter::JoshepBandEnding() { soFar().JosephBadEnding = true; }

void JosephScripter::AttackPlayer() {
    Joseph->isEseential = false;
    attackPlayer(Joseph);
    // The flag makes the next Install remove him for good.
    JoshepBandEnding();
}
