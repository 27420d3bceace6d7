// tomorrow: the player saves, leaves the game, and goes on the next day where he was. When he couldn't save now he plays on:
// any script can be full of it, to see what doesn't outlast a night. `tomorrow 0` doesn't wait for what has just been begun.
#include "core/game_manager.h"
#include "core/scenes/scene_loader.h"
#include "engine/program/script.h"
#include "script_player/surroundings.h"
#include "story/services/waiting.h"
#include "ui/ui_manager.h"
#include "ui/window_keys.h"

#include <stdexcept>

namespace {

constexpr double before_bed = 2, longest_night = 60;   // seconds

bool canLeave() {
    const UIManager& ui = *UIManager::instance;
    return isPlaying() && isQuiet() && !windowIsOpen() && !ui.PortalMoving && ui.Menu_Button->isActive() && GameManager::instance->CheckCanSave();
}

class Night {
public:
    explicit Night(const std::string& seconds) : begins_(seconds.empty() ? before_bed : std::stod(seconds)) {}

    bool operator()(double now) {
        if (now > longest_night) throw std::runtime_error("he doesn't find back into his game");
        GameManager& game = *GameManager::instance;
        const Ref<SceneLoader> place = SceneLoader::instance;
        if (now < begins_) return false;
        if (!left_) {
            if (!canLeave()) return true;
            UIManager::instance->OpenMenu();
            if (!windowIsOpen()) return true;   // not now
            game.QuitGame();
            return left_ = true, false;
        }
        if (!back_) {
            if (!place || place->Can_Be_Played || !place->SceneLoadingCompleted_After) return false;
            game.ContinueGame();
            game.ContinueGame_Real();
            return back_ = true, false;
        }
        return isPlaying();
    }

private:
    double begins_;
    bool left_ = false, back_ = false;
};

ScriptDeed tomorrow(const std::string& seconds, const std::string&) { return Night(seconds); }
const ScriptVerb verb{"tomorrow", tomorrow};

}  // namespace
