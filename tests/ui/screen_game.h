// A test game with the whole interface, as a player has it in play.
#pragma once
#include "engine/input/input.h"
#include "engine/widgets/widgets.h"
#include "tests/support/test_game.h"
#include "ui/ui_manager.h"

class ScreenGame : public TestGame {
public:
    explicit ScreenGame(std::string_view people = "player") : TestGame(people) {
        add(R"(
            - Others
                CameraManager  My_V_Cam = self, MyAnimator = self
                Camera
                Animator  off
                WeatherSystem
                SoundManager
                Controller
            - Words  use Translator
            - Interface  use InterfaceTree
        )");
        frame();
    }

    // What a script refers to and a test doesn't look into: quests that can be begun and ended, and talks of one line.
    void addQuests(std::initializer_list<std::string> ids) {
        std::string scene = "- Quests\n    QuestManager\n";
        for (const std::string& id : ids) scene += "    - " + id + "\n        Quest  Quest_ID = " + id + ", Quest_Name = \"일\", Quest_Desc = \"일\"\n";
        add(scene);
    }
    void addTalks(std::initializer_list<std::string> names) {
        for (const std::string& name : names) add("- " + name + "\n    Conversation  Conv = [{Context = \"...\"}]\n");
    }

    UIManager& ui() { return *UIManager::instance; }
    bool shows(std::string_view name) { return object(name)->isActive(); }
    void press(std::string_view name) {
        if (!Widgets::find(name)) run(0.3);   // he reads a question before he answers
        EXPECT_TRUE(Widgets::press(name)) << name << " can't be pressed";
        run(0.3);
    }
    void tap(Vec2 place) {   // in haste
        Input::pressPointer(place);
        run(0.06);
        Input::releasePointer();
        run(0.06);
    }
    void tap(Key key) {
        Input::press(key);
        run(0.1);
        Input::release(key);
        run(0.1);
    }

    float& water() { return player()->MyUnitData->Current_Water; }   // the player's
    int sideOf(std::string_view name) { return unit(name)->MyUnitData->Team; }
};
