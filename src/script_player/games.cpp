// What scripts need to play the story's games.
#include "core/game_manager.h"
#include "engine/core/object.h"
#include "engine/program/script.h"
#include "engine/widgets/widgets.h"
#include "script_player/surroundings.h"
#include "story/arenas/mini_games.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"

#include <stdexcept>

namespace {

constexpr double longest_dance = 60;           // seconds
constexpr float frames_of_a_finger = 2;        // a press counts that many frames later

// own 5000: has so much water, as those do who come to a place late.
ScriptDeed own(const std::string& water, const std::string&) {
    return [water = std::stof(water)](double) {
        thePlayer()->MyUnitData->Current_Water = water;
        return true;
    };
}

// beat: dances, and taps each ring when it meets its disc, until the game is over. "beat badly" taps at once.
ScriptDeed beat(const std::string& how, const std::string&) {
    return [misses = how == "badly", began = false](double now) mutable {
        ButtonGameManager& game = *GameManager::instance->MyBGM;
        if (now > longest_dance) throw std::runtime_error("the dance doesn't end");
        if (!game.object().isActive()) return began;
        began = true;
        const ButtonGameUnit& beat = *game.BGUs.front();
        const float ring = beat.GO_To_Shrink->localScale().x, disc = beat.GO_Origin->localScale().x;
        if (beat.CurrentStatus == MiniGameStatus::None && (misses || ring - frames_of_a_finger * beat.Speed <= disc)) Widgets::press("Beat");
        return false;
    };
}

// strike: stops the arrow of a console, or of his last moment, over the green.
ScriptDeed strike(const std::string&, const std::string&) {
    return [began = false](double now) mutable {
        const MiniGame& game = *GameManager::instance->MG;
        if (now > longest_dance) throw std::runtime_error("the arrow never comes to the green");
        if (!game.object().isActive()) return began;
        began = true;
        if (!game.Stoped && isOverTheGreen(game)) Widgets::press("Stop");
        return false;
    };
}

const ScriptVerb verbs[] = {{"own", own}, {"beat", beat}, {"strike", strike}};

}  // namespace
