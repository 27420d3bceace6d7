// crack: stops the arrow over the green. It opens a console, or gives a fallen player another life.
#include "core/game_manager.h"
#include "engine/program/script.h"
#include "engine/widgets/widgets.h"
#include "story/arenas/mini_games.h"

#include <cmath>
#include <stdexcept>

namespace {

constexpr double patience = 20, seconds_of_the_banner = 3.5;

ScriptDeed crack(const std::string&, const std::string&) {
    return [stopped = -1.0](double now) mutable {
        if (now > patience) throw std::runtime_error("there is no arrow to stop");
        if (stopped >= 0) return now - stopped > seconds_of_the_banner;
        const Ref<MiniGame> game = GameManager::instance->MG;
        if (game && game->object().isActive() && std::abs(game->Arrow->offset.x - game->SafeZone->offset.x) < game->SafeZone->width() / 4 && Widgets::press("Stop"))
            stopped = now;
        return false;
    };
}

const ScriptVerb verbs[] = {{"crack", crack}};

}  // namespace
