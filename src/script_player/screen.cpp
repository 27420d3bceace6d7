#include "script_player/screen.h"

#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/widgets/widgets.h"
#include "script_player/surroundings.h"
#include "script_player/taps.h"
#include "story/arenas/mini_games.h"

namespace {

int answersShown() {
    const auto answer = [](int number) { return "Choice" + std::to_string(number); };
    int count = 0;
    while (Widgets::findShown(answer(count + 1))) ++count;
    return count;
}

bool isTaught() { return SceneLoader::instance->Tutoring || Widgets::findShown("Tutorial6_Arrow"); }   // the last lesson comes when he has his buttons again

// At the end of a chapter one chest opens, then the way on. Of two ways one has to be taken.
bool pressWhatGoesOn(const std::function<int(int)>& choose) {
    if (Widgets::findShown("Dilemma_GO")) return Widgets::press(choose(2) == 0 ? "First" : "Second");
    if (Widgets::find("Yes") && Widgets::find("No")) return Widgets::press(choose(2) == 0 ? "Yes" : "No");
    return Widgets::press("Continue") || Widgets::press("Box") || closeWindow();
}

}  // namespace

bool isFree() { return bool(Widgets::find("Menu_Button")); }

ScriptDeed whatIsWanted(const std::function<int(int)>& choose) {
    const GameManager& game = *GameManager::instance;
    if (Widgets::findShown("ConfirmButton") && !Widgets::find("Choice1") && closeWindow()) return tapped({});   // a page lies over the answers
    if (Widgets::findShown("ConfirmButton")) return ScriptVerb::deed("choose", std::to_string(1 + choose(answersShown())));
    if (Widgets::find("GoOn")) return ScriptVerb::deed("read");   // not below a page
    if (isTaught()) return ScriptVerb::deed("learn");
    if (arrowRuns()) return ScriptVerb::deed("strike");
    if (game.MyBGM && game.MyBGM->object().isActive()) return ScriptVerb::deed("beat");
    if (!isFree() && pressWhatGoesOn(choose)) return tapped({});
    return nullptr;
}
