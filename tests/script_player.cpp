/*
 * Lets Script play short commands such as read, choose, go, use and fight in a small scene and
 * looks at what became of the game. play() writes the lines to a file, has Script read it and then
 * alternates between the script and one frame of the game. It reports whether the script came to
 * its end without failing; expectError names the complaint a test counts on. The last test runs
 * code in a copy, whose changes must not reach the game that started it.
 */
#include "core/scenes/scene_loader.h"
#include "engine/platform/files.h"
#include "engine/program/script.h"
#include "script_player/copies.h"
#include "tests/ui/screen_game.h"
#include "ui/dialogue/conversation.h"
#include "unit/actor/controller.h"
#include "unit/actor/radar.h"
#include "unit/stats/unit_data.h"
#include "world/triggers/interactable.h"

#include <filesystem>
#include <fstream>
#include <functional>

namespace {

class ScriptedPlayer : public testing::Test {
protected:
    // The wall stands between the player and Beyond, while the gate and the merchant can be walked
    // to. Offer ends in a choice: the first answer ends the talk, the second leads to Price, and
    // the end of Price switches Told on.
    ScriptedPlayer() : game("player; merchant at 0.5 team 1") {
        game.add(R"(
            - Gate  at -0.8 0
            - Wall  at 1.2 0  layer 9
                Collider  size = [0.1, 2]
            - Beyond  at 2 0
            - Answers
                OptionV2  Choices = [{ChoiceSD = "싫소.", Event = UIManager.EndConversation}, {ChoiceSD = "얼마요?", Event = Price.StartThisConv}]
            - Offer
                Conversation  Conv = [{Speaker_ID = merchant, Context = "물 사시오. 오늘은 싸오."}, {Context = "..."}, {Option = Answers}]
            - Price
                Conversation  OnEndEvent = Told.on, Conv = [{Speaker_ID = merchant, Context = "가진 것 전부."}]
            - Told  off
        )");
        EXPECT_EQ(game.problems, "");
        Controller::instance->MyStick = game.get<Joystick>("Controller_Joy");
        Controller::instance->Activated = true;
    }
    // Puts the thing into the radar's list by hand and runs the check at once, so that the player
    // has it in reach without walking there.
    void reachFor(const char* thing) {
        game.add("- Reach\n    Interaction_Radar  Owner = player\n");
        game.player()->PlayerUnit_Interaction_Radar = game.get<Interaction_Radar>("Reach");
        game.player()->PlayerUnit_Interaction_Radar->MyInteracts = {game.get<Interactable>(thing)};
        game.player()->Interaction_Check();
    }
    bool play(const std::string& lines, const std::function<void(double now)>& meanwhile = nullptr) {
        // The process number keeps tests that run side by side from overwriting each other's file.
        const std::string file = testing::TempDir() + "played-" + std::to_string(::getpid()) + ".txt";
        std::ofstream(file) << lines;
        Script script(file, "");
        // Script has read the file by now, so nothing is left behind even if a test fails later.
        std::filesystem::remove(file);
        // The limit makes a script that never ends return false instead of hanging the test.
        for (int frames = 0; frames < 6000 && !script.ended(); ++frames) {
            // Runs ahead of the script in each frame and is given the script's own time in
            // seconds.
            if (meanwhile) meanwhile(frames * Script::frame_seconds);
            script.beforeFrame();
            game.frame(Script::frame_seconds);
        }
        return script.ended() && !script.failed();
    }

    ScreenGame game;
};

TEST_F(ScriptedPlayer, ReadsAnswersAndReadsOn) {
    game.get<Conversation>("Offer")->StartThisConv();
    EXPECT_TRUE(play("read"));
    EXPECT_TRUE(game.manager().PlayerIsTalking);
    // Answers count from 1. Had the first been taken, the talk would be over too, but Told would
    // still be off.
    EXPECT_TRUE(play("choose 2\nread"));
    EXPECT_FALSE(game.manager().PlayerIsTalking);
    EXPECT_TRUE(game.object("Told")->isOn());
}

TEST_F(ScriptedPlayer, SeesWhoStandsInWhoeverSpeaks) {
    game.enter("sleeper at 2 team 1");
    // Without an AI he stays where the test puts him.
    game.unit("sleeper")->MyAI = AI::None;
    game.get<Conversation>("Offer")->StartThisConv();
    EXPECT_TRUE(play("wait 1"));
    game.unit("sleeper")->object().setPosition({0.52f, 0, 0});   // whoever stood there before has made room
    EXPECT_TRUE(play("read"));
    game.expectError("Offer.0: sleeper stands in merchant");
}

TEST_F(ScriptedPlayer, FightsUntilNobodyIsLeft) {
    game.enter("left at -0.7; right at 0.9");
    // Little health keeps the fight well within the limit of frames.
    for (const char* raider : {"left", "right"}) game.unit(raider)->MyUnitData->Current_HP = 3;
    EXPECT_TRUE(play("fight"));
    EXPECT_FALSE(game.unit("left")->MyUnitData->Alive || game.unit("right")->MyUnitData->Alive);
    EXPECT_TRUE(game.unit("merchant")->MyUnitData->Alive);
    // The script has to let go of the button when the fight is over.
    EXPECT_FALSE(Controller::instance->Attack_Button_Clicked);
}

TEST_F(ScriptedPlayer, WalksToWhatIsNamedAndTellsWhenHeCannot) {
    EXPECT_TRUE(play("go merchant"));
    EXPECT_NEAR(game.player()->position().x, 0.5, 0.1);
    EXPECT_TRUE(play("go Gate\nwait 1"));
    EXPECT_NEAR(game.player()->position().x, -0.8, 0.1);
    // Gate is a mere place with nothing to use, so arriving there isn't enough.
    EXPECT_FALSE(play("use Gate"));
    game.expectError("use Gate: nothing comes of it");
    EXPECT_FALSE(play("go Beyond"));
    game.expectError("go Beyond: he doesn't get there");
}

TEST_F(ScriptedPlayer, OpensDoorsOnHisWayAndTouchesNothingElse) {
    // Using the cart would switch Told on, which is how the test would notice a hand laid on it
    // along the way.
    game.add("- Cart\n    Interactable  MyType = Trigger_Hold, UE = Told.on\n");
    reachFor("Cart");
    EXPECT_FALSE(play("go Beyond"));
    game.expectError("go Beyond: he doesn't get there");
    EXPECT_FALSE(game.object("Told")->isOn());
}

TEST_F(ScriptedPlayer, SpeaksAgainToWhomHeSpokeAsSomebodyStruckHim) {
    game.add("- Notice\n    Interactable  MyType = Conv, Conv = Offer\n");
    reachFor("Notice");
    // The fight begins shortly after the script does and lasts until the first second is over, so
    // a talk broken off by it has to be started again.
    EXPECT_TRUE(play("use Notice", [&](double now) { game.player()->InCombat = now > 0.25 && now < 1; }));
    game.run(0.1);
    EXPECT_TRUE(game.manager().PlayerIsTalking);
}

TEST_F(ScriptedPlayer, TriesInACopyWhatTheGameNeverLearnsOf) {
    const std::filesystem::path home = testing::TempDir() + "copied-" + std::to_string(::getpid());
    // The copies keep their files under the data folder, so it is moved to a place the test can
    // delete.
    setDataFolder(home);
    float& water = game.player()->MyUnitData->Current_Water;
    water = 42;
    const auto spendAll = [&] {
        water -= 42;
        // Water is 0 only where spendAll has run. The answer thus proves that it did run, and the
        // 42 checked below that it ran elsewhere.
        return Outcome{water == 0 ? "he is thirsty" : "", "nothing"};
    };
    // The second round uses the same name again and must start from 42 as the first did.
    for (int i = 0; i < 2; ++i) {
        const Outcome told = inACopy("copy", spendAll);
        EXPECT_EQ(told.fault + ", " + told.has, "he is thirsty, nothing");
        EXPECT_EQ(water, 42);
    }
    EXPECT_TRUE(std::filesystem::exists(home / "copy" / "log"));
    forgetCopy("copy");
    EXPECT_FALSE(std::filesystem::exists(home / "copy"));
    // The exit ends just the copy. The test lives on and is told of a crash, as no Outcome came
    // back.
    EXPECT_EQ(inACopy("copy", []() -> Outcome { ::_exit(1); }).fault, "the game crashes");
    std::filesystem::remove_all(home);
}

}  // namespace
