// Four deserters sit on the town's supper, and the Skull band has smelt it.
#include "story/quests/hunger.h"
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "engine/core/object.h"
#include "items/item.h"
#include "items/item_database.h"
#include "items/item_enums.h"
#include "items/new_items.h"
#include "story/helpers/common_steps.h"
#include "ui/audio/sound_manager.h"
#include "unit/actor/standing_room.h"
#include "unit/actor/unit.h"
#include "world/quests/quest_manager.h"

#include <cmath>

namespace {

constexpr int skull_team = machines_team;   // there are none: the tribe fights for itself
constexpr double between_looks = 3, before_the_drums = 3, before_the_gift = 2;   // seconds
constexpr float within_one_picture = 0.95f;                                      // units

void setOnPlayer(const std::vector<Ref<Unit>>& people, int team) {
    for (const Ref<Unit>& one : people) {
        if (!isInPlay(one)) continue;
        one->DE_Ghostfy();
        GameManager::instance->SwitchThisUnitTeam_Perma(one, team);
        one->AttackThisUnit(thePlayer());
    }
}

}  // namespace

void DoYouRemeberHunger::Install() {
    if (!soFar().PlayerChoice02_YouLet_GSU_Bois_Go_InBoneplain) return;
    for (const Ref<Unit>& deserter : BadGuys) removeForGood(deserter);
}

void DoYouRemeberHunger::StartCombat() {
    setOnPlayer(BadGuys, hostile_team);
    CombatCheck();
}

Routine DoYouRemeberHunger::CombatCheck() {
    do co_await seconds(between_looks);
    while (!GameManager::instance->ALL_Dead_Check(BadGuys));
    talkWhenQuiet(*this, TheyWereRight, before_the_drums);
}

// The band has watched from its den. Its leader alone steps up to the player, so that one sees who talks to whom.
void DoYouRemeberHunger::DrummerComes() {
    const Ref<Unit> drummer = BadGuys_SkullTribe.front();
    if (!isInPlay(drummer)) return;
    const Vec3 player = thePlayer()->position();
    const float way = drummer->position().x - player.x;
    if (std::abs(way) <= within_one_picture) return;
    drummer->object().setPosition({player.x + std::copysign(within_one_picture, way), drummer->position().y, drummer->position().z});
    stepOutOfTheCrowd(*drummer);   // one of his own may sit there
}

void DoYouRemeberHunger::Ok_I_LetUGo() { soFar().PlayerChoice02_YouLet_GSU_Bois_Go_InBoneplain = true; }

void DoYouRemeberHunger::StartSkullTribeFight() {
    if (soFar().PlayerChoice02_YouLet_GSU_Bois_Go_InBoneplain)
        for (const Ref<Unit>& deserter : BadGuys)
            if (deserter) deserter->object().setOn(false);
    setOnPlayer(BadGuys_SkullTribe, skull_team);
}

void DoYouRemeberHunger::CompleteQuest() { QuestManager::instance->CompleteThisQuest("Hunger"); }

void DoYouRemeberHunger::WaitAndGiveBonusItem() { WaitAndGiveBonusItemf(); }

// A better one for whoever spared those who gave up in the town.
Routine DoYouRemeberHunger::WaitAndGiveBonusItemf() {
    GameManager::instance->DisableSave();
    co_await seconds(before_the_gift);
    GameManager::instance->EnableSave();   // the talk with the deserters has switched it off
    ItemDataManager& items = *ItemDataManager::instance;
    const Shared<Item> baton = newItem(RiotBaton);
    if (!soFar().PlayerChoice01_Exectued_GSU_Bois_InVavizIduz) items.EnchantThisItem(baton, thePlayer(), PrefixClass::Rare, 1);
    items.Gainitem_Player(baton, SoundManager::instance->RandomItemGain);
}
