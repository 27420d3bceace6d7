/*
 * Plays through three kinds of bonus in a headless game: an offer that fills the luck bar, a
 * present delivered by system message, and the refill of a chapter's chests. Each test builds a
 * small scene, runs one frame so that it is set up, triggers the bonus and then lets game time
 * pass in steps, checking what holds between them. Repeated calls and popups that come late are
 * the main concern, so the order of runs and checks matters.
 */
#include "core/bonus_offers.h"
#include "core/scenes/scene_loader.h"
#include "items/inventory/reward_chests.h"
#include "tests/ui/screen_game.h"
#include "world/quests/quest.h"
#include "world/quests/quest_manager.h"

namespace {

TEST(Bonuses, AFullBarBringsLuckAndTheBonusComesOnce) {
    ScreenGame game;
    game.add(R"(
        - Offer
            RewardOffer  OnComplete = [Gift.on], Give_SPR_EXP = true, Pause_OnLoad = true
        - Gift  off
    )");
    game.frame();
    GameData& data = *game.manager().myData;
    data.SPR_EXP = 9;
    const float luck = game.player()->MyUnitData->Origin_Rarity_;
    RewardOffer& offer = *game.get<RewardOffer>("Offer");
    offer.Grant_Reward();
    // A second grant while the first is still playing must add nothing: starting from 9, the bar
    // has to end at exactly level 2 with 0 over, and luck may rise by 0.01 only once.
    offer.Grant_Reward();
    EXPECT_TRUE(game.manager().Paused);
    EXPECT_TRUE(game.shows("SPR_PopUp"));
    game.run(1);
    EXPECT_FALSE(game.object("Gift")->isOn()) << "first the bar fills";
    game.run(10);
    EXPECT_TRUE(game.object("Gift")->isOn());
    EXPECT_EQ(data.SPR_Level_, 2);
    EXPECT_EQ(data.SPR_EXP, 0);
    EXPECT_FLOAT_EQ(game.player()->MyUnitData->Origin_Rarity_, luck + 0.01f);
    EXPECT_FALSE(game.manager().Paused);
    EXPECT_FALSE(game.shows("SPR_PopUp"));
}

TEST(Bonuses, APresentWaitsForWhoeverHasLeftTheDark) {
    ScreenGame game;
    game.add(R"(
        - Road
            QuestManager
            - FromTheAshes3
                Quest  Quest_ID = FromTheAshes3
        - Bonuses  use BonusOffers
    )");
    game.frame();
    game.manager().PlayBonusReward = game.get<RewardOffer>("TradersBundle");
    SceneLoader::instance->SceneLoadingCompleted_After = true;
    game.manager().Start_PlayBonusReward();
    // Started twice on purpose; the message list further down must hold a single PBR.
    game.manager().Start_PlayBonusReward();
    game.run(250);
    EXPECT_FALSE(game.shows("SystemMessageButton"));
    game.get<Quest>("FromTheAshes3")->Completed = true;
    game.run(730);
    EXPECT_EQ(game.ui().Current_System_Messages, std::vector<std::string>{"PBR"});

    const std::size_t before = game.player()->Inventory.size();
    game.press("SystemMessageButton");
    game.press("No");   // left where it lies
    game.press("SystemMessageButton");
    game.press("Yes");
    // Steps by tenths, for at most 15 seconds, and stops as soon as the pause lifts. The item must
    // be in the inventory at that moment, though its popup comes only later.
    for (int tenth = 0; tenth < 150 && game.manager().Paused; ++tenth) game.run(0.1);
    EXPECT_EQ(game.player()->Inventory.size(), before + 1) << "also for whoever leaves at once";
    EXPECT_FALSE(game.shows("ItemGainPopUp"));
    game.run(3);
    EXPECT_TRUE(game.shows("ItemGainPopUp"));
}

TEST(Bonuses, TheChestsOfAChapterAreRefilledOnce) {
    ScreenGame game;
    game.add("- Bonuses  use BonusOffers\n");
    game.frame();
    game.manager().ChestBonusOffer = game.get<RewardOffer>("ChestBonus");
    MissionSuccessScreen& screen = *game.ui().MyMSS;
    screen.object().setOn(true);
    screen.InitializeMSS();
    game.expectError("메인 퀘스트가 널임");   // no chapter has ended here
    // Locked first, so that an interactable loot button afterwards can only be the work of the
    // offer.
    for (Ref<Chest> chest : screen.MyChests) chest->Lock();
    const float luck = screen.Current_MSS_Bonus_Rarity;
    game.press("AskForMore");
    game.run(15);
    EXPECT_FLOAT_EQ(screen.Current_MSS_Bonus_Rarity, luck + 0.5f);
    EXPECT_TRUE(screen.MyChests.front()->LootButton->interactable);
    EXPECT_FALSE(game.shows("AskForMore"));
    EXPECT_TRUE(game.manager().Paused) << "the chapter's end stands still";
    screen.InitializeMSS();
    game.expectError("메인 퀘스트가 널임");
    EXPECT_TRUE(game.shows("AskForMore")) << "another chapter";
}

}  // namespace
