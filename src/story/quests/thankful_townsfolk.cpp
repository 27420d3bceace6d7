// Once Abad is dead, now and then somebody in Little Rock says thank you.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "core/saves/so_far.h"
#include "engine/core/object.h"
#include "engine/numbers/random.h"
#include "items/item_database.h"
#include "items/item_enums.h"
#include "story/helpers/common_steps.h"
#include "story/quests/isabella.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

namespace {

// 36000 / 3600 = 10 hours.
constexpr int seconds_between_gifts = 36000;   // of the real day
// Counts 0, 1, 2 and 3 pass, so there are four gifts, and at 4 the search is refused.
constexpr int last_gift = 3;                   // counted from 0
constexpr float town_square = 5;               // units around the search point
constexpr std::size_t fewest_people = 6;
constexpr double between_looks = 3;

// The one chosen has his ID and his words replaced, so whoever has a master, a talk or a role of
// his own is left out.
bool mayThank(const Ref<Unit>& one) {
    return !one->Master_To_Defend && !one->Basic_Talk && !one->isPlayer && !one->isEseential && !one->isCompanion && !one->isRobot && one->isHuman &&
           one->MyGRT != GearRequestType::Merchant;
}

}  // namespace

void IsabellaQuestStarter::PlayerKilledAbad() {
    soFar().PlayerKilledAbad = true;
    // Comes after the flag, because the search returns at once without it.
    OnLoadSearchThanker();
}

void IsabellaQuestStarter::OnLoadSearchThanker() {
    const GameData& story = soFar();
    if (!GameManager::instance->CheckTimePass(story.LRGTime, seconds_between_gifts) || !story.PlayerKilledAbad || story.SorchedLandRewardedCount > last_gift) return;
    // A search still waiting is stopped, so that two never run side by side and pick a thanker
    // each.
    LRS.stop();
    LRS = SearchThanker();
}

Routine IsabellaQuestStarter::SearchThanker() {
    std::vector<Ref<Unit>> people;
    do {
        // Waits before each look and draws up the list anew. Five suitable people aren't enough,
        // six are.
        co_await seconds(between_looks);
        people = GameManager::instance->GetAllyUnitsInThisArea(SearchPoint->position().xy(), town_square, player_team);
        std::erase_if(people, [](const Ref<Unit>& one) { return !mayThank(one); });
    } while (people.size() < fewest_people);
    CurrentThanker = Random::pick(people);
    // The exchange writes the new ID and hands back the old one, which AfterGiftGiven needs to
    // restore him.
    ThankersOwnID = std::exchange(CurrentThanker->MyUnitData->Unique_ID, "Thanker");   // his talk finds him by it
    CurrentThanker->ChangeSomethingToSay(GiftConv);
    ThankerAssigned = true;
}

void IsabellaQuestStarter::AfterGiftGiven() {
    // If he is no longer in play there is no gift, and neither the time nor the count moves.
    if (!isInPlay(CurrentThanker)) return;
    GameData& story = soFar();
    ItemDataManager::instance->DoggyGiveRandomItemToPlayer();
    CurrentThanker->ChangeSomethingToSay(nullptr);
    CurrentThanker->MyUnitData->Unique_ID = ThankersOwnID;
    // The ten hours run from the gift, not from the moment he was chosen.
    story.LRGTime = GameManager::instance->RecordCurrentTime();
    ++story.SorchedLandRewardedCount;
}
