// The arena: the player in the pit, and others in the ring for his bet.
#include "core/scenes/loading_screen.h"
#include "core/scenes/scene_loader.h"
#include "engine/sound/sound_assets.h"
#include "engine/sound/sound_source.h"
#include "story/arenas/betting_ring.h"
#include "story/arenas/pit_fight.h"
#include "tests/ui/screen_game.h"
#include "ui/audio/sound_manager.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/controller.h"
#include "world/quests/choices.h"

namespace {

// Drives the pit and the betting ring on one small stage and checks what they do to money, teams,
// ghosts, music and companions. Arena writes the scene as text, with both scripts in it; the tests
// set water and pit level, call a script's methods directly and let time run so that it can react.
// No fight is really fought: fell() marks the losers as dead and the script has to notice. A whole
// visit to the pit goes enterPit, fell, run, EndConversation, ReallyOut, run.
const SoundAsset song{"song", "", 100};
// Added to a case's lowest level it gives the highest one accepted: in the first round, 11 to 19.
constexpr int luckiest_growth = 8;   // levels that anybody may bring along

// Hands out the unit's own data by reference, so tests can write to it as well as read. Neither
// pointer is checked: the unit must exist and have its data.
UnitData& record(Ref<Unit> unit) { return *unit->MyUnitData; }

struct Arena : ScreenGame {
    Arena() : ScreenGame("player; friend at 0.2 team 1; master at 1 team 1; guest at 4 team 1; fan at 5 team 1") {
        // Within either script each outcome has a talk of its own, so Current_Conv is enough to
        // tell which branch was taken.
        addTalks({"Begin", "Verdict", "Champion", "Poor", "Alone", "Deal"});
        add(R"(
            - EastCorner  at 11 0
            - WestCorner  at 13 0
            - Outside  at 1 0
            - RingFence  off
            - Chooser
                ChoiceEventManager
            - Pit
                PitScript  PitMaster = master, PitEnemy_Type1 = Human, PitEnemy_Type2 = [Human], PitPosition1 = EastCorner, PitPosition1a = EastCorner, PitPosition2 = WestCorner
                    PitMasterPosition = WestCorner, PitMasterPosition_Origin = Outside, OutPosition = Outside, LetsGetStartConv = Begin, VictorConv = Verdict
                    VictorConv_50 = Champion, NoMoneyConv = Poor, NoCompConv = Alone, GameStartConv = Deal, SD_50_Bonus = "챔피언"
            - BetRing
                PitScript2  CEM = Chooser, BettingPot = EastCorner, NewCamPoint = EastCorner, WatchingPoint = EastCorner, OutPoint = Outside, Block = RingFence
                    SpawnPoint1 = EastCorner, SpawnPoint1_ = EastCorner, SpawnPoint2 = WestCorner, SpawnPoint2_ = WestCorner, SpawnType1 = Human, SpawnType2_Rand = [Human]
                    Betting_LR = Begin, NoMoneyConv = Poor, NoCompanionConv = Alone, GoodLuckConv1 = Deal
        )");
        object("LoadingScreen")->setOn(true);
        frame();
    }
    PitScript& pit() { return *get<PitScript>("Pit"); }
    PitScript2& ring() { return *get<PitScript2>("BetRing"); }
    // The bond has two ends: the player names his companion, and the companion knows whom he
    // defends. Call it before a script looks for company, or the answer is Alone.
    void bringFriend() {
        player()->Current_Companion = unit("friend");
        unit("friend")->isCompanion = true;
        unit("friend")->Master_To_Defend = player();
    }
    void fell(const std::vector<Ref<Unit>>& units) {
        for (Ref<Unit> one : units) record(one).Alive = false;
    }
    // from the fee to the bell
    void enterPit(int round) {
        // Give 0 for somebody who starts afresh. One round won from there leaves him at 2, as the
        // test of the payment shows.
        record(player()).CurrentPitLevel = round;
        pit().LetTheGameBegin();
        run(6);
        ui().EndConversation();
        pit().Fight();
    }
};

}  // namespace

TEST(Pit, FillsWithEveryRound) {
    // The level is the lowest accepted, with the player at 10. Alone it is 10 plus the round: 55
    // gives 65. With a companion the rows lie higher, 14 instead of 11 in the first round.
    struct Case { int round; bool two; std::vector<EnemyClass> ranks; int level; };
    using enum EnemyClass;
    for (const Case& one : {Case{1, false, {Normal}, 11}, {2, false, {Normal}, 12}, {3, false, {Normal, Normal}, 13}, {1, true, {Normal, Normal}, 14},
                            {7, true, {Elite, Normal}, 22}, {55, false, {Elite, Elite, Elite, Boss}, 65}, {80, false, {Boss, Boss, Boss, Boss}, 90}}) {
        SCOPED_TRACE("round " + std::to_string(one.round));
        Arena game;
        record(game.player()).Level = 10;
        record(game.player()).CurrentPitLevel = one.round;
        game.pit().WithCompanion = one.two;
        game.pit().CreatePitEnemy();
        std::vector<EnemyClass> ranks;
        for (Ref<Unit> enemy : game.pit().CurrentPitEnemies) {
            ranks.push_back(record(enemy).MyEnemyClass);
            EXPECT_GE(record(enemy).Level, one.level);
            EXPECT_LE(record(enemy).Level, one.level + luckiest_growth);
            // They wait as ghosts on the player's own side; after Fight, the payment test finds
            // them on another.
            EXPECT_EQ(record(enemy).Team, player_team);
            EXPECT_TRUE(enemy->isGhost);
        }
        EXPECT_EQ(ranks, one.ranks);
    }
}

TEST(Pit, WantsItsFee) {
    // Each pair lies just below and exactly at the fee: 1000 for one, 2000 for two. Nobody
    // accompanies this player, yet 1999 is answered with Poor and not Alone, so money comes before
    // company.
    for (const auto& [water, two, answer] : {std::tuple{999.f, false, "Poor"}, {1000.f, false, "Deal"}, {1999.f, true, "Poor"}, {2000.f, true, "Alone"}}) {
        Arena game;
        record(game.player()).Current_Water = water;
        if (two) game.pit().MoneyCheckV2();
        else game.pit().MoneyCheck();
        EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>(answer)) << water;
    }
}

TEST(Pit, TellsWhoeverMayLeaveWhatHeHasWon) {
    Arena game;
    game.add(R"(
        - Doors
            OptionV2  Choices = [{ChoiceSD = "나갈래.", Has_Special = true, SpecialOrder = PS, PS = Pit}]
    )");
    record(game.player()).CurrentPitLevel = 1;
    game.ui().Open_OptionsV2(game.get<OptionV2>("Doors"));
    // The choice's own text holds no number, so the sum has to be put in from the script named as
    // PS. A leftover [N] would mean that a placeholder was shown to the player.
    const std::string& offer = game.ui().MyOptionDisplayer->CBz.front()->MyText->text;
    EXPECT_NE(offer.find(std::to_string(game.pit().GiveMeCurrentReward())), offer.npos) << offer;
    EXPECT_EQ(offer.find("[N]"), offer.npos) << offer;
}

TEST(Pit, PaysForEachRoundAndLetsEverybodyGoAsHeWas) {
    Arena game;
    game.unit("master")->Basic_Talk = game.get<Conversation>("Deal");
    // Both flags are set: a ghost for good has to stay one when the others are released at the
    // end.
    record(game.unit("fan")).PermaGhost = game.unit("fan")->isGhost = true;
    record(game.player()).Current_Water = 1000;
    game.pit().PitFightSongs = {Sound(&song)};
    game.enterPit(0);
    EXPECT_EQ(record(game.player()).Current_Water, 0);
    EXPECT_TRUE(game.unit("guest")->isGhost);
    EXPECT_FALSE(game.player()->isGhost);
    EXPECT_FALSE(game.unit("master")->Basic_Talk) << "he would take the fee again";
    ASSERT_EQ(game.pit().CurrentPitEnemies.size(), 1u);
    EXPECT_NE(record(game.pit().CurrentPitEnemies[0]).Team, player_team);

    game.fell(game.pit().CurrentPitEnemies);
    game.run(5);
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("Verdict"));
    EXPECT_EQ(game.pit().GiveMeCurrentReward(), 500);
    EXPECT_TRUE(SoundManager::instance->CombatBGM_Player->isPlaying());
    game.ui().EndConversation();
    game.pit().ReallyOut();
    game.run(4);
    EXPECT_FALSE(SoundManager::instance->CombatBGM_Player->isPlaying()) << "outside, the place's own music goes on alone";
    EXPECT_EQ(record(game.player()).Current_Water, 500);
    EXPECT_EQ(record(game.player()).CurrentPitLevel, 2);
    EXPECT_FALSE(record(game.player()).PitFighting);
    for (const char* one : {"guest", "player"}) EXPECT_FALSE(game.unit(one)->isGhost) << one;
    EXPECT_TRUE(game.unit("fan")->isGhost) << "he has nothing to do with any fight";
    EXPECT_EQ(game.unit("master")->Basic_Talk, game.get<Conversation>("Deal"));
    EXPECT_TRUE(Controller::instance->Activated);
}

TEST(Pit, WhoeverLeavesItTogetherStandsSideBySide) {
    Arena game;
    game.bringFriend();
    record(game.player()).Current_Water = 2000;
    game.pit().WithCompanion = true;
    game.enterPit(0);
    game.fell(game.pit().CurrentPitEnemies);
    game.run(5);
    game.ui().EndConversation();
    game.pit().ReallyOut();
    game.run(4);
    const float apart = std::abs(game.unit("friend")->position().x - game.player()->position().x);
    EXPECT_GT(apart, 0.1f);
    EXPECT_LT(apart, 0.6f);
}

TEST(Pit, ItsChampionStaysStronger) {
    Arena game;
    record(game.player()).Current_Water = 1000;
    game.enterPit(50);
    game.fell(game.pit().CurrentPitEnemies);
    game.run(5);
    EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>("Champion"));
    game.ui().EndConversation();
    // Taken before he leaves, since the bonus of 0.1 is expected from leaving. UpdateStat below
    // works the ratio out anew, so a bonus added to the ratio alone would be lost there.
    const float damage = game.player()->Current_DMG_Ratio;
    game.pit().ReallyOut();
    game.run(6);
    game.player()->UpdateStat();
    EXPECT_NEAR(game.player()->Current_DMG_Ratio, damage + 0.1f, 1e-4);
}

TEST(BettingRing, PaysWhoeverWasRight) {
    // A bet on a healthy friend pays less. The rows fit 1000 - 500 x health for a bet on him and
    // 500 x health for one against him: at 0.4 that is 800 and 200. Without him it is 750. The
    // taxed rows keep two fifths: 750 becomes 300, 500 becomes 200.
    struct Case { bool withFriend, onLeft; float health, pays; bool taxed = false; };
    for (const Case& one : {Case{false, true, 1, 750}, {true, true, 1, 500}, {true, true, 0.4f, 800}, {true, false, 1, 500}, {true, false, 0.4f, 200},
                            {false, true, 1, 300, true}, {true, true, 1, 200, true}}) {
        Arena game;
        game.bringFriend();
        record(game.player()).Current_Water = 0;
        game.manager().myData->PlayerChoice04_ALLY_WITH_KING = one.taxed;
        game.ring().CompanionWoot = one.withFriend;
        game.ring().InitialRatio = one.health;
        game.ring().PlayerBetOnLeft = one.onLeft;
        if (one.onLeft) game.ring().Team1_Victory();
        else game.ring().Team2_Victory();
        game.run(6);
        EXPECT_NEAR(record(game.player()).Current_Water, one.pays, 0.01);
        // The friend rises when he fought and won, which means that he was in the ring and the
        // left side, his, had the victory.
        EXPECT_EQ(record(game.unit("friend")).CurrentPitLevel, one.withFriend && one.onLeft ? 1 : 0);
    }
}

// He may still lie there: he gets up in a few seconds. The prize counts no health that he hasn't, however hard he was struck down.
TEST(Arenas, WhoeverIsAccompaniedMayPayForTwo) {
    for (const bool isAccompanied : {false, true}) {
        Arena game;
        record(game.player()).Current_Water = 2000;
        if (isAccompanied) {
            game.bringFriend();
            game.fell({game.unit("friend")});
            // Far below zero on purpose: a plain quotient would be negative, and the ratio checked
            // at the end has to be 0.
            record(game.unit("friend")).Current_HP = -5000;
        }
        // The ring asks first and may not take anything yet, or the 2000 would no longer cover the
        // pit's fee for two. Its talk is closed before the pit asks.
        for (const bool inThePit : {false, true}) {
            if (inThePit) game.pit().MoneyCheckV2();
            else game.ring().MoneyCheck2();
            EXPECT_EQ(game.ui().Current_Conv, game.get<Conversation>(isAccompanied ? "Deal" : "Alone"));
            game.ui().EndConversation();
        }
        EXPECT_EQ(game.ring().InitialRatio, 0);
    }
}

TEST(BettingRing, TheCompanionLeavesItAsHeCame) {
    Arena game;
    game.bringFriend();
    record(game.player()).Current_Water = 250;
    record(game.player()).Level = 12;
    record(game.unit("friend")).CurrentPitLevel = 4;
    // Noted before the ring touches him. The second ratio is raised for the fight, and both must
    // come back to the very same values, hence EXPECT_EQ further down.
    const float damage = record(game.unit("friend")).Origin_DMG_Ratio, extra = record(game.unit("friend")).Origin_33DMG_Ratio;
    game.ring().MoneyCheck2();
    game.ui().EndConversation();
    game.ring().Betting1();
    game.run(16);
    EXPECT_EQ(record(game.player()).Current_Water, 0);
    EXPECT_GT(record(game.unit("friend")).Origin_33DMG_Ratio, extra);
    EXPECT_GE(record(game.ring().Team2[0]).Level, 24);
    EXPECT_NEAR(game.unit("friend")->position().x, 11, 0.1) << "he waits in the ring for the bell";
    game.ring().OnLeftTeam();
    game.run(2.5);
    EXPECT_NE(record(game.unit("friend")).Team, player_team);
    // A copy, because the rivals are looked at once more after the ring has closed, when its own
    // list may have changed.
    const std::vector<Ref<Unit>> rivals = game.ring().Team2;
    game.fell(rivals);
    game.run(9);
    EXPECT_EQ(record(game.unit("friend")).Team, player_team);
    EXPECT_EQ(record(game.unit("friend")).Origin_DMG_Ratio, damage);
    EXPECT_EQ(record(game.unit("friend")).Origin_33DMG_Ratio, extra);
    EXPECT_EQ(game.unit("friend")->Master_To_Defend, game.player());
    const float apart = std::abs(game.unit("friend")->position().x - game.player()->position().x);
    EXPECT_GT(apart, 0.1f);
    EXPECT_LT(apart, 0.6f);
    EXPECT_FALSE(rivals[0]->object().isOn());
    EXPECT_FALSE(game.manager().PlayerIsWatching);
    EXPECT_FALSE(game.player()->isGhost);
}
