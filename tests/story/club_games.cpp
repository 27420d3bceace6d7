// The games of the Airplane Club: rings to tap, and dice.
#include "core/saves/game_data.h"
#include "story/arenas/airplane_club.h"
#include "story/arenas/dice_gamble.h"
#include "story/arenas/mini_games.h"
#include "story/services/waiting.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"

namespace {

// Dances until its rings are spent, each tapped when it is so many times as large as its disc.
struct Dance : ScreenGame {
    // HasWon and HasLost start switched off; whichever goes on shows how the dance ended. MyBGM is
    // set by hand before a test begins, because rhythm() follows it unchecked.
    Dance() {
        add("- HasWon  off\n- HasLost  off");
        manager().MyBGM = get<ButtonGameManager>("RhythmGame");
    }
    void begin(int hits) { rhythm().StartGame(hits, events("HasWon"), events("HasLost"), 0); }
    // Borrows a ready event list: the conversation isn't started, it just holds an OnEndEvent read
    // from text. For "HasWon" an object HasWonEvents is added whose list switches HasWon on. Each
    // call adds one more object, so ask once for each name in a game.
    EventList events(const char* name) {
        add(std::string("- ") + name + "Events\n    Conversation  OnEndEvent = " + name + ".on");
        return get<Conversation>(std::string(name) + "Events")->OnEndEvent;
    }
    ButtonGameManager& rhythm() { return *manager().MyBGM; }
    ButtonGameUnit& ring() { return *rhythm().BGUs.front(); }
    // Sizes the ring to a share of its disc and taps at once, with no frame between in which it
    // could shrink on.
    void tapAt(float share) {
        const float disc = ring().GO_Origin->localScale().x;
        ring().GO_To_Shrink->setLocalScale({disc * share, disc * share, 1});
        ring().OnButtonClick();
    }
};

}  // namespace

TEST(Dancing, ATapCountsWhenRingAndDiscAreNearlyAsLarge) {
    // Nearly a quarter either way is allowed: 0.76 and 1.24 count, 0.74 and 1.26 don't. Two hits
    // are asked for, so that one tap doesn't end the dance.
    for (const auto& [share, hits] : {std::pair{0.74f, false}, {0.76f, true}, {1.f, true}, {1.24f, true}, {1.26f, false}}) {
        Dance game;
        game.begin(2);
        game.tapAt(share);
        EXPECT_EQ(game.rhythm().CurrentScore, hits ? 1 : 0) << share;
        EXPECT_EQ(game.ring().CurrentStatus, hits ? MiniGameStatus::None : MiniGameStatus::Fail) << share;
    }
}

TEST(Dancing, GetsFasterAndEndsAfterItsLastHit) {
    Dance game;
    game.begin(3);
    EXPECT_FALSE(isQuiet()) << "nobody speaks to him, and he can't save and leave";
    const float first = game.ring().Speed;
    game.tapAt(1);
    EXPECT_NEAR(game.ring().Speed, first * 1.075f, 1e-5);
    game.tapAt(1);
    // The second hit speeds it up by 1.075 squared, on top of the first 1.075: three powers in
    // all, about 1.242 times the start.
    EXPECT_NEAR(game.ring().Speed, first * std::pow(1.075f, 3.f), 1e-5);
    game.tapAt(1);
    game.tapAt(1);   // too much
    EXPECT_EQ(game.rhythm().CurrentScore, 3);
    // The outcome is held back for a while after the last hit: not yet at 2.4, but by 2.7.
    game.run(2.4);
    EXPECT_FALSE(game.object("HasWon")->isOn());
    game.run(0.3);
    EXPECT_TRUE(game.object("HasWon")->isOn());
    EXPECT_FALSE(game.object("HasLost")->isOn());
    EXPECT_FALSE(game.rhythm().object().isActive());
    EXPECT_TRUE(isQuiet());
}

TEST(Dancing, ARingThatNobodyTapsIsLost) {
    Dance game;
    game.begin(1);
    game.run(20);
    EXPECT_TRUE(game.object("HasLost")->isOn());
}

TEST(Dancing, GivesBackControlHoweverItEnds) {
    // Four ways out, as pointers to methods, each tried in a fresh game. Every one has to undo
    // both things that Challenge_1 did.
    for (const auto end : {&DanceBattle::Challenge1_Reward, &DanceBattle::Challenge2_Reward, &DanceBattle::AfterFail, &DanceBattle::BattleIsFinished}) {
        Dance game;
        game.enter("dancer at 1 team 1");
        game.add("- Battle\n    DanceBattle  Dancer = dancer");
        DanceBattle& battle = *game.get<DanceBattle>("Battle");
        battle.Challenge_1();
        EXPECT_FALSE(game.player()->Can_Control);
        EXPECT_EQ(game.player()->MyUnitData->Special_IdleAnimCommand, "Dance");
        (battle.*end)();
        EXPECT_TRUE(game.player()->Can_Control);
        EXPECT_EQ(game.player()->MyUnitData->Special_IdleAnimCommand, "");
    }
}

TEST(Dancing, MakesAProfessionalOnce) {
    Dance game;
    game.add("- Battle\n    DanceBattle  You_Are_Pro = \"춤꾼\"");
    const float speed = game.player()->MyUnitData->Origin_MovmentSpeed_Ratio;
    for (int i = 0; i < 2; ++i) game.get<DanceBattle>("Battle")->You_Are_ProfessionalDancer();
    EXPECT_NEAR(game.player()->MyUnitData->Origin_MovmentSpeed_Ratio, speed + 0.01f, 1e-5);
}

// ---- dice

namespace {

struct Dice : ScreenGame {
    Dice() : ScreenGame("player; gambler at 0.5 team 1") {
        addTalks({"Offer", "Broke", "Ruined", "Gloats", "Result", "Poor"});
        add(R"(
            - Buildings
                BuildingManager
            - Table
                DiceGambleScript  Gambler = gambler, Tied = "비김", GamebleOptionConv = Offer, Conv_NoMoney_Gamebler = Broke, IMRUINED = Ruined
                    HAHAHA_I_WIN = Gloats, Conv_Result = Result, Conv_NoMoney = Poor
        )");
        frame();
    }
    DiceGambleScript& table() { return *get<DiceGambleScript>("Table"); }
    // Skips the throw: writes both numbers, the player's first, and has the table judge them.
    void play(int own, int his) {
        manager().CurrentDiceNumber1 = own;
        manager().CurrentDiceNumber2 = his;
        table().Conclude();
    }
};

}  // namespace

TEST(Dice, HeIsBrokeAfterFiveMoreLossesThanWins) {
    Dice game;
    game.water() = 5000;
    // Each win brings 1000, the loss takes it and the tie changes nothing: 5000 + 4000 - 1000 + 0
    // + 1000 = 9000. The gambler is then four behind; one more win makes it five and he is broke.
    for (int i = 0; i < 4; ++i) game.play(6, 1);
    game.play(1, 6);
    game.play(3, 3);
    game.play(6, 1);
    EXPECT_EQ(game.water(), 9000);
    EXPECT_FALSE(game.unit("gambler")->Basic_Talk);
    game.play(6, 1);
    EXPECT_EQ(game.unit("gambler")->Basic_Talk, game.get<Conversation>("Broke"));
}

TEST(Dice, TheLastGameWantsItsStake) {
    Dice game;
    game.water() = 9999;
    game.table().MoneyCheck2();
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("Poor"));
    EXPECT_EQ(game.water(), 9999);
    // The stake is taken at the check, not when the dice are judged, so he has 0 throughout the
    // tie. The win then leaves him with 10000.
    game.water() = 10000;
    game.table().MoneyCheck2();
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("Result"));
    EXPECT_EQ(game.water(), 0);
    game.play(2, 2);   // kept, until there is a winner
    EXPECT_EQ(game.water(), 0);
    EXPECT_EQ(game.unit("gambler")->Basic_Talk, game.get<Conversation>("Offer"));
    game.play(5, 2);
    EXPECT_EQ(game.water(), 10000);
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("Ruined"));
}

TEST(Dice, AProvokedGamblerHuntsThePlayer) {
    Dice game;
    game.table().AttackPlayer();
    EXPECT_EQ(game.sideOf("gambler"), hostile_team);
    EXPECT_TRUE(game.unit("gambler")->StalkPlayer);
}

// ---- the way in

TEST(AirplaneClub, LetsInWhoPaysOrWhoseTownItIs) {
    // Builds a game of its own for each question. The belt being off means that the way is free.
    const auto isOpen = [](float owned, bool free) {
        ScreenGame game;
        game.addTalks({"Paid", "Poor"});
        game.add(R"(
            - Belt
            - Door
                AirplaneClubScript  EntranceTrigger = Belt, PaidConv = Paid, NoMoneyConv = Poor
        )");
        game.water() = owned;
        game.manager().myData->VaviziduzLiberated = free;
        AirplaneClubScript& door = *game.get<AirplaneClubScript>("Door");
        door.Install();
        // In a liberated town Install has opened the way already, so nobody is asked for money and
        // 0 is enough. Otherwise it costs 250.
        if (game.object("Belt")->isOn()) door.EntranceMoneyCheck();
        return !game.object("Belt")->isOn();
    };
    EXPECT_TRUE(isOpen(250, false));
    EXPECT_FALSE(isOpen(249, false));
    EXPECT_TRUE(isOpen(0, true));
}
