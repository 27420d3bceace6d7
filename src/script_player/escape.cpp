// leave: whatever was done to him or around him, he gets away: closes what is open, hears out who talks, does what a lesson asks, and
// takes the nearest way out that lets him through. Where the story has locked him in, he loads his last game and tries again. Who has
// fallen, and who stands in the main menu, is away already. It fails where a player would be stuck for good.
#include "combat/deeds.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/program/script.h"
#include "engine/widgets/widgets.h"
#include "script_player/screen.h"
#include "script_player/surroundings.h"
#include "script_player/taps.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/triggers/interactable.h"

#include <algorithm>
#include <stdexcept>

namespace {

constexpr double between_touches = 0.3, longest_escape = 600;   // seconds: a fight may come first
constexpr int most_answers = 4;                                  // some lead back to the question
constexpr std::size_t rounds = 2;                                // what was shut may have opened meanwhile

bool isAway() {
    return !thePlayer()->object().isActive() || (!thePlayer()->MyUnitData->Alive && Widgets::findShown("YOU_DIED")) || Widgets::findShown("MainMenu");
}

class Leave {
public:
    bool operator()(double now) {
        if (place_ != SceneLoader::instance && !loads_) return isThere();
        if (!place_ || !SceneLoader::instance) return comeBack(), false;
        if (isAway()) return true;
        if (now > longest_escape) throw std::runtime_error("he doesn't get away." + tried_);
        const bool isAsked = bool(Widgets::findShown("ConfirmButton"));
        if (isAsked && !answers_) deed_ = nullptr;   // on his way he would always say the same
        if (deed_) return carryOn(now), false;
        answers_ = isAsked;
        if (now - touched_ < between_touches) return false;
        touched_ = now;
        if (loads_) load();
        else if (ScriptDeed wanted = whatIsWanted([this](int) { return answered_++ % most_answers; })) begin(std::move(wanted), now);
        else if (isFree()) takeNextWay(now);
        return false;
    }

private:
    static bool isThere() { return SceneLoader::instance && SceneLoader::instance->SceneLoadingCompleted_After; }
    void begin(ScriptDeed deed, double now) {
        deed_ = std::move(deed);
        began_ = now;
    }
    void carryOn(double now) {
        try {
            if (deed_(now - began_)) deed_ = nullptr;
        } catch (const std::exception& why) {
            tried_ += std::string(" ") + why.what() + ".";
            deed_ = nullptr;
        }
    }
    void takeNextWay(double now) {
        std::vector<Ref<Interactable>> ways = waysOut();
        if (next_ >= ways.size() * rounds) {
            if (std::exchange(hasLoaded_, true)) throw std::runtime_error("no way leads out." + tried_);
            loads_ = true;
            return;
        }
        std::ranges::sort(ways, {}, [](Ref<Interactable> way) { return distance(*way, *thePlayer()); });
        const std::string& way = ways[next_++ % ways.size()]->object().name();
        tried_ += " " + way + ":";
        begin(ScriptVerb::deed("use", way), now);
    }
    static void load() {
        for (const char* button : {"Yes", "LoadGame", "Menu_Button"})
            if (Widgets::press(button)) return;
        if (!Widgets::findShown("Yes")) closeWindow();   // else it rests for a moment, until he has read the question
    }
    void comeBack() {
        if (!isThere()) return;
        place_ = SceneLoader::instance;
        loads_ = false;
        next_ = 0;
        tried_ += " He loads.";
    }

    Ref<SceneLoader> place_ = SceneLoader::instance;   // another one, or none, once he is leaving it
    ScriptDeed deed_;
    double touched_ = 0, began_ = 0;
    std::size_t next_ = 0;
    int answered_ = 0;
    bool answers_ = false, loads_ = false, hasLoaded_ = false;
    std::string tried_;
};
ScriptDeed leave(const std::string&, const std::string&) { return Leave(); }

const ScriptVerb verb{"leave", leave};

}  // namespace
