/*
 * Tests the notices, questions, messages and banners that the interface puts over the game. Most
 * of them have to wait: for the one before, or for the end of a talk, a fight or a menu. The tests
 * therefore raise a notice while something is in its way, let more time pass than it would be
 * shown for, and then clear the way to see that its time hasn't run out unseen.
 */
#include "core/showing.h"
#include "core/string_data.h"
#include "core/translator.h"
#include "items/item.h"
#include "items/item_database.h"
#include "tests/ui/screen_game.h"
#include "world/blocks/on_screens.h"

namespace {

TEST(Notices, TakeTurnsEvenWhileTheGameIsPaused) {
    ScreenGame game;
    game.manager().PauseGame();
    const Ref<StringData> refusal = Translator::instance->CanNotUse_While_Combat;
    game.ui().DebugDisplayThis("first");
    // Five equal refusals take one turn between them, so three notices are seen in the end.
    for (int i = 0; i < 5; ++i) game.ui().DebugDisplayThis(refusal);
    game.ui().DebugDisplayThis("last");
    EXPECT_EQ(game.ui().DebugDisplay->text, "first");
    EXPECT_EQ(game.ui().WaitingList_DD.size(), 1u);

    std::vector<std::string> seen{"first"};
    for (int i = 0; i < 600; ++i) {
        game.frame();
        // Notes a text when it differs from the last one noted, so one that stands for many frames
        // counts once.
        if (game.ui().DebugDisplay_Parent->isOn() && game.ui().DebugDisplay->text != seen.back()) seen.push_back(game.ui().DebugDisplay->text);
    }
    ASSERT_EQ(seen.size(), 3u);
    // Which of the two waiting notices comes first is left open; exactly one of them has to be the
    // refusal.
    EXPECT_TRUE((seen[1] == refusal->text) != (seen[2] == refusal->text));
    EXPECT_FALSE(game.ui().DebugDisplay_Parent->isOn());
    EXPECT_FALSE(game.ui().WaitingLoopRunning || game.ui().WaitingLoopRunning2);
}

TEST(Notices, WaterLinesTellWholeAmounts) {
    ScreenGame game;
    // The fraction is dropped and not rounded: 12.9 is told as 12. The placeholder [N] has to be
    // gone from the line.
    game.ui().DD_DisplayWaterGain(12.9f);
    const std::string& line = game.ui().DebugDisplay->text;
    EXPECT_NE(line.find("12"), line.npos) << line;
    EXPECT_EQ(line.find("[N]"), line.npos) << line;
}

TEST(Notices, AnAnswerMayAskTheNextQuestion) {
    ScreenGame game;
    EventList next;
    // The event calls a method by its name when the answer is given, so it can open another window
    // while the question is closing.
    next.add({nullptr, "UIManager.EnableSeason1CompleteMessage", {}});
    game.ui().Open_YesNoPopUp("하나?", {}, {});
    // Empty lists are allowed: an answer without events just closes the question.
    game.press("No");
    EXPECT_FALSE(game.shows("MyYesNoPopUp"));
    game.ui().Open_YesNoPopUp("둘?", next, {});
    game.press("Yes");
    EXPECT_FALSE(game.shows("MyYesNoPopUp"));
    EXPECT_TRUE(game.shows("Season1CompletePopUp"));
}

TEST(Notices, SystemMessagesWaitUntilTheFightIsOver) {
    ScreenGame game;
    // BUG, like PBR further down, opens a page of its own; other words are shown as a plain
    // message.
    game.ui().Send_System_Message("BUG");
    game.ui().Send_System_Message("안녕");
    game.player()->InCombat = true;
    game.press("SystemMessageButton");
    // The press during the fight must not use up a message: both are still waiting.
    EXPECT_EQ(game.ui().Current_System_Messages.size(), 2u);

    game.player()->InCombat = false;
    game.ui().DisplayCurrentMessage();
    EXPECT_TRUE(game.shows("Bug_PopeUp"));
    // One more is waiting, so the button stays; it goes with the last.
    EXPECT_TRUE(game.shows("SystemMessageButton"));
    game.ui().DisplayCurrentMessage();
    EXPECT_EQ(game.ui().MP_Text->text, "안녕");
    EXPECT_FALSE(game.shows("SystemMessageButton"));

    game.ui().Send_System_Message("PBR");
    game.ui().DisplayCurrentMessage();
    EXPECT_TRUE(game.shows("PBR_PopeUp"));
}

// Over a talk they would cover whoever speaks.
TEST(Notices, WhatWasFoundWaitsBehindTalksAndGoesByItself) {
    ScreenGame game;
    const auto found = makeShared<Item>();
    found->MyItemData = ItemDataManager::instance->QueryItem("MedKit");
    found->Stack = 1;
    game.manager().PlayerIsTalking = true;
    const auto isSeen = [&] { return game.ui().ItemGainPopUpText->object().isActive(); };
    ItemDataManager::instance->InformItemGain(found, {});
    // One item is told directly and one through the queue, and both have to outlast the talk.
    ItemDataManager::instance->InformItemGain_Queue(found);
    // Longer than both together are shown afterwards, so time spent waiting would be noticed.
    game.run(20);
    EXPECT_FALSE(isSeen());

    game.manager().PlayerIsTalking = false;
    game.run(0.1);
    EXPECT_TRUE(isSeen());
    game.run(5);
    EXPECT_TRUE(isSeen()) << "the next one has its own time";
    game.run(10);
    EXPECT_FALSE(game.shows("ItemGainPopUp"));
}

// Over the menu it would lie on what he wants to press. Where he makes things he sees at once what came of it.
TEST(Notices, WhatWasFoundWaitsBehindTheMenuAndStandsBelowTheBag) {
    ScreenGame game;
    const auto found = makeShared<Item>();
    found->MyItemData = ItemDataManager::instance->QueryItem("MedKit");
    found->Stack = 1;
    game.ui().OpenMenu();
    ItemDataManager::instance->InformItemGain(found, {});
    // Longer than a notice stands, so one whose time ran on behind the menu would be gone by the
    // end.
    game.run(20);
    const auto list = [&] { return game.ui().ItemGainPopUpText->object().isActive(); };
    EXPECT_FALSE(list());

    // In the bag the news stands below the page, and the usual list stays away until bag and menu
    // are closed.
    game.ui().Open_Player_Inventory();
    game.run(0.1);
    EXPECT_TRUE(game.shows("BelowThePage"));
    EXPECT_FALSE(list());
    game.ui().Close_Inventory();
    game.ui().CloseMenu();
    game.run(0.1);
    EXPECT_TRUE(list());
}

TEST(Notices, NewsAboutQuestsIsToldAfterTheTalk) {
    ScreenGame game;
    game.ui().HideAllUI();
    // Switched on while the interface is hidden: they may neither show nor use up their time
    // before it returns.
    game.ui().NewQuest_Alerter->setOn(true);
    game.ui().LevelUp_Tutorial->setOn(true);
    game.run(10);
    EXPECT_FALSE(game.shows("NewQuest_Alerter") || game.shows("LevelUp_Tutorial"));
    game.ui().UnHideUI();
    game.run(0.5);
    EXPECT_TRUE(game.shows("NewQuest_Alerter") && game.shows("LevelUp_Tutorial"));
    game.run(5);
    EXPECT_FALSE(game.shows("NewQuest_Alerter"));
}

TEST(Banners, AreThereAtOnceOneBelowTheOther) {
    ScreenGame game;
    restart(game.ui().LevelUpMessage);
    restart(game.ui().BossKillScreen);
    game.run(1);
    EXPECT_TRUE(game.shows("LevelUpMessage") && game.shows("BossKillScreen"));
    const Widget &level = Widget::of(*game.ui().LevelUpMessage), &bonus = Widget::of(*game.ui().BossKillScreen);
    // Each box is in its widget's own coordinates, so both edges are brought into those of the
    // interface first. y goes upwards: the lower banner's top has to be less than the upper one's
    // bottom.
    EXPECT_LT(bonus.toInterface({0, bonus.box().top()}).y, level.toInterface({0, level.box().bottom}).y);
}

TEST(Banners, ComeAgainAfterATalkOnlyIfNobodyHadTimeToReadThem) {
    ScreenGame game;
    restart(game.ui().EliteKillScreen);
    // By the time the interface is hidden, this banner has stood for 2.1 seconds and the level-up
    // for 0.5, so just the second one is owed to him again.
    game.run(1.6);
    restart(game.ui().LevelUpMessage);
    game.run(0.5);
    game.ui().HideAllUI();
    game.run(1);
    game.ui().UnHideUI();
    EXPECT_TRUE(game.shows("LevelUpMessage"));
    EXPECT_FALSE(game.shows("EliteKillScreen"));
}

}  // namespace
