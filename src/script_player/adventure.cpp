//     adventure 72000 7   a whole life by chance, until it rains: he follows his quests, or doesn't, gives any answer, runs away and comes
//                         back, sleeps, trades, makes, takes people along and sends them away, and fights with what he finds. Another
//                         number is another life. It is an error when he can't go on, when the story doesn't for too long, when his
//                         seconds are over, and when a night has changed what he owns. His diary stands in the output
#include "core/game_manager.h"
#include "core/saves/so_far.h"
#include "core/scenes/scene_loader.h"
#include "engine/core/object.h"
#include "engine/numbers/text.h"
#include "engine/widgets/widgets.h"
#include "script_player/belongings.h"
#include "script_player/journeys.h"
#include "script_player/screen.h"
#include "script_player/surroundings.h"
#include "script_player/taps.h"
#include "script_player/whims.h"
#include "story/helpers/common_steps.h"
#include "unit/actor/unit.h"
#include "unit/life/the_player.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest.h"

#include <algorithm>
#include <iostream>
#include <stdexcept>

namespace {

constexpr double between_thoughts = 0.3;          // seconds
constexpr double longest_page = 240;              // seconds that something may lie over his buttons before he looks up
constexpr double longest_captivity = 600;         // seconds without his buttons
constexpr double longest_standstill = 2 * 3600;   // seconds in which no quest is done
constexpr double long_enough = 1200;              // seconds in which no quest is done, until he gives the first answer more often: it leads on
constexpr int falls_before_he_arms = 4;

bool canStandUp() { return arrowRuns() || soFar().ReviveCount > 0; }

std::ptrdiff_t questsDone() {
    return std::ranges::count_if(GameManager::instance->Enabled_Quests, [](const Ref<Quest>& one) { return one && one->Completed; });
}

class Adventure {
public:
    Adventure(const std::string& seconds, const std::string& life) : longest_(std::stod(seconds)) { beginLife(life.empty() ? 1 : static_cast<unsigned>(std::stoul(life))); }

    bool operator()(double now) {
        if (isQuestActive("Supper")) return true;
        if (now > longest_) throw std::runtime_error("his time is up");
        const bool looksUp = now - lookedUp_ > between_thoughts && isPlaying();
        if (looksUp) lookedUp_ = now, watch(now);
        if (deed_) carryOn(now);
        else if (looksUp) think(now);
        return false;
    }

private:
    void think(double now) {
        lookAround();
        // What he was given before he fell is told him now, and lies over his second chance.
        if (!thePlayer()->MyUnitData->Alive && Widgets::find("Understood")) return begin({"reads what he was given", [] { return tapped({{"Understood"}}); }}, now);
        if (!thePlayer()->MyUnitData->Alive) return begin(canStandUp() && below(5) > 0 ? to("fight") : to("despair"), now);
        const auto answer = [&](int answers) { return now - ledOn_ > long_enough && below(2) == 0 ? 0 : below(answers); };
        if (const ScriptDeed wanted = whatIsWanted(answer)) return begin({"does what is wanted", [=] { return wanted; }, true}, now);
        if (!isFree()) return;
        if (isAttacked()) return begin(below(8) == 0 ? to("flee") : to("fight"), now);
        Thought thought;
        if (falls_ >= falls_before_he_arms && below(2) == 0) thought = arm();   // he may be locked in
        if (thought && thought->converses) falls_ = 0;   // he is there, and does it
        if (!thought) thought = whim();
        if (thought) begin(*thought, now);
    }

    void begin(const Plan& plan, double now) {
        plan_ = plan;
        began_ = now;
        std::cout << "  " << Numbers::hoursMinutesSeconds(now) << ' ' << plan.name << '\n';
        before_ = belongings();
        wasAlive_ = thePlayer()->MyUnitData->Alive;
        try {
            deed_ = plan.begin();
        } catch (const std::exception& why) {
            breakOff(why.what());
        }
    }

    void carryOn(double now) {
        if (!plan_.converses && GameManager::instance->PlayerIsTalking) return breakOff("somebody talks to him");
        if (!plan_.converses && Widgets::findShown("MyMSS")) return breakOff("a chapter ends");
        if (now - free_ > longest_page) return breakOff("something lies over everything");
        if (wasAlive_ && !thePlayer()->MyUnitData->Alive && !plan_.sleeps) return ++falls_, breakOff("he falls");
        try {
            if (!deed_(now - began_)) return;
        } catch (const std::exception& why) {
            return breakOff(why.what());
        }
        deed_ = nullptr;
        const std::string changed = plan_.sleeps ? changes(before_, belongings()) : "";
        if (!changed.empty()) throw std::runtime_error("the night has changed what he owns: " + changed);
    }

    void breakOff(const std::string& why) {
        std::cout << "    " << why << '\n';
        deed_ = nullptr;
        letGo();
    }

    // He stands still for good: nothing can be done any more, or nothing that he does leads on.
    void watch(double now) {
        if (isFree() || Widgets::findShown("GoOn")) free_ = now;
        if (const std::ptrdiff_t done = questsDone(); done != done_) {
            done_ = done;
            ledOn_ = now;
            std::cout << "AFTER " << Numbers::hoursMinutesSeconds(now) << ": " << done << " quests done, level " << thePlayer()->MyUnitData->Level << '\n';
        }
        if (now - free_ > longest_captivity) throw std::runtime_error("he is caught");
        if (now - ledOn_ > longest_standstill) throw std::runtime_error("the story doesn't go on");
    }

    double longest_;
    Plan plan_;
    ScriptDeed deed_;
    Belongings before_;      // what he owned when he began it
    bool wasAlive_ = true;   // then
    int falls_ = 0;          // since he has armed himself
    std::ptrdiff_t done_ = 0;
    double began_ = 0, lookedUp_ = 0, free_ = 0, ledOn_ = 0;
};
ScriptDeed adventure(const std::string& seconds, const std::string& life) { return Adventure(seconds, life); }

const ScriptVerb verb{"adventure", adventure};

}  // namespace
