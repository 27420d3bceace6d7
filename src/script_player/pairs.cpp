//     pairs 60 7       two things at once, 60 times, each time from this very moment: two buttons in one frame or within some, or one of them
//                      just as somebody falls, a film begins or a chapter ends. "pairs 60 8" tries others
//     both Button_Talk (a death)   these two, with each time between them
//     amid 3 use Maru  does what the line says, and tries three pairs now and then meanwhile
// After each pair he must get away, play on and save, with all that he had and nothing twice. The run names every pair that stops him, and
// leaves the game that it happened in beside his saved ones.
#include "core/game_manager.h"
#include "core/saves/game_data.h"
#include "engine/core/lists.h"
#include "engine/core/log.h"
#include "engine/core/time.h"
#include "engine/core/world.h"
#include "engine/input/input.h"
#include "engine/program/script.h"
#include "engine/widgets/widgets.h"
#include "script_player/belongings.h"
#include "script_player/copies.h"
#include "script_player/happenings.h"
#include "script_player/screen.h"
#include "script_player/surroundings.h"
#include "script_player/taps.h"
#include "unit/actor/unit.h"
#include "unit/stats/unit_data.h"
#include "world/quests/quest.h"

#include <algorithm>
#include <iostream>
#include <map>
#include <random>
#include <sstream>
#include <stdexcept>

namespace {

constexpr int gaps[] = {0, 1, 5, 8, 9, 10, 11, 20, 45};   // frames between the two; a tap lasts nine
constexpr double a_moment = 2, one_by_one = 3;            // seconds: until both have had their way, and between two that are not at once
constexpr double longest_way = 900;                       // seconds
constexpr unsigned soonest = 5, latest = 35;              // seconds between the moments amid a deed

// --- what he has: " 6 MedKit, Hunger,"

std::string whatHeHas() {
    std::string all;
    for (const auto& [kind, count] : inHisBag()) all += " " + std::to_string(count) + " " + kind + ",";
    for (const Ref<Quest>& quest : GameManager::instance->Enabled_Quests)
        if (quest->Completed) all += " " + quest->Quest_ID + ",";
    return all;
}

// The hero of each, and his level.
using SavedGames = std::map<std::pair<int, std::string>, int>;
SavedGames savedGames() {
    GameManager& game = *GameManager::instance;
    game.FinishSlotWriting();
    game.InitialLoad_ALL_DataPacks();
    SavedGames all;
    for (const Shared<GameData_Pack>& pack : game.ALL_Datas) {
        const std::string& hero = pack->MyGameData->PlayerUnit_Name;
        int& level = all[{pack->My_Data_Index, hero}];
        for (const Shared<UnitData>& unit : pack->MyGameData->UnitData_DB)
            if (unit->UnitName == hero) level = std::max(level, unit->Level);
    }
    return all;
}

std::string lostGames(const SavedGames& before, const SavedGames& now) {
    std::string lost;
    for (const auto& [game, level] : before)
        if (!now.contains(game) || now.at(game) < level) lost += " no game of " + game.second + " in " + std::to_string(game.first) + ",";
    return lost;
}

// --- in a copy of the game

void wait(double seconds) {
    for (double passed = 0; passed < seconds; passed += Script::frame_seconds) World::current().frame(Script::frame_seconds);
}

void carryOut(const ScriptDeed& deed) {
    for (double now = 0; !deed(now); now += Script::frame_seconds) {
        if (now > longest_way) throw std::runtime_error("it never ends");
        World::current().frame(Script::frame_seconds);
    }
}

void pressOneOf(std::initializer_list<const char*> buttons) {
    if (std::ranges::none_of(buttons, [](const char* button) { return Widgets::press(button); })) closeWindow();
}

// Whoever has fallen, or left for the main menu, goes on with his game.
ScriptDeed goesOn(bool hasSavedGame) {
    return [=, touched = 0.0, answers = 0, wanted = ScriptDeed()](double now) mutable {
        if (wanted && !wanted(now - touched)) return false;   // somebody has waited for him there
        wanted = nullptr;
        const bool plays = thePlayer()->MyUnitData->Alive && isFree() && hasArrived(0) && Time::scale() > 0;
        if (plays && (GameManager::instance->CheckCanSave() || nearestEnemy(*thePlayer(), whole_place))) return true;
        if (!hasSavedGame && Widgets::findShown("MainMenu")) return true;
        if (now > patience) throw std::runtime_error(plays ? "he can't save any more" : "he finds no way back into his game");
        if (plays || now - touched < between_taps) return false;
        touched = now;
        if (Widgets::findShown("ConfirmButton")) wanted = whatIsWanted([&](int number) { return answers++ % number; });
        else pressOneOf({"GoOn", "Stop", "LeaveDeath", "Box", "Continue", "ContinueButtonReal", "Game1", "ContinueButton"});
        return false;
    };
}

std::string firstError() {
    const auto error = std::ranges::find(logLines(), LogLevel::Error, &LogLine::level);
    return error == logLines().end() ? "" : error->text;
}

Outcome live(const std::vector<Happening>& happenings, double between) {
    clearLog();
    const SavedGames before = savedGames();
    wait(between_taps);   // what the player is pressing in the game itself is pressed before, not by the pair
    Input::clear();
    Widgets::set("Controller_Joy", "0 0");
    Outcome outcome;
    try {
        const bool isPlaying = thePlayer()->MyUnitData->Alive && !Widgets::findShown("MainMenu");
        if (isPlaying) carryOut(ScriptVerb::deed("mighty"));   // or he might fall on his way out
        for (const Happening& one : happenings) {
            if (!one.begin()) break;
            wait(&one == &happenings.back() ? a_moment : between);
        }
        outcome.has = whatHeHas();
        carryOut(ScriptVerb::deed("despair"));
        carryOut(ScriptVerb::deed("leave"));
        carryOut(goesOn(!before.empty()));
        outcome.has += lostGames(before, savedGames());
        outcome.fault = firstError();
    } catch (const std::exception& why) {
        outcome.fault = why.what();
    }
    return outcome;
}

// --- beside it

std::mt19937 dice;   // its own: the game's fall as they would without it
int faults = 0;

std::vector<std::string> things(const Outcome& outcome) {
    std::vector<std::string> all;
    std::istringstream has(outcome.has);
    for (std::string thing; std::getline(has, thing, ',');) all.push_back(thing);
    return all;
}

// What one of them brings or costs alone, or one after the other, is no matter of pairs.
bool isUsual(const Outcome& together, const std::vector<Outcome>& usual) {
    if (!together.fault.empty()) return std::ranges::any_of(usual, [](const Outcome& one) { return !one.fault.empty(); });
    const auto has = [](const std::string& thing) { return [&thing](const Outcome& one) { return contains(things(one), thing); }; };
    const auto isNew = [&](const std::string& thing) { return std::ranges::none_of(usual, has(thing)); };
    const auto isLost = [&](const std::string& thing) { return !has(thing)(together) && std::ranges::all_of(usual, has(thing)); };
    return std::ranges::none_of(things(together), isNew) && std::ranges::none_of(things(usual.front()), isLost);
}

void tryPair(const Happening& first, const Happening& second, int gap) {
    const std::string name = "copy " + std::to_string(faults + 1);
    const Outcome together = inACopy(name, [&] { return live({first, second}, gap * Script::frame_seconds); });
    std::vector<Outcome> usual{{"", whatHeHas()}};
    if (isUsual(together, usual)) return forgetCopy(name);
    for (const std::vector<Happening>& others : std::vector<std::vector<Happening>>{{}, {first}, {second}, {first, second}, {second, first}}) {
        usual.push_back(inACopy("usual", [&] { return live(others, one_by_one); }));
        forgetCopy("usual");
        if (isUsual(together, usual)) return forgetCopy(name);
    }
    ++faults;
    std::cout << "stopped: " << first.name << ", " << second.name << " after " << gap << " frames: "
              << (together.fault.empty() ? "he has" + together.has + "\n  else" + usual.back().has : together.fault) << " (" << name << ")\n";
}

void tryPairs(int number) {
    const std::vector<Happening> all = happeningsNow();
    if (all.empty()) return;   // the main menu is just coming up
    const auto any = [](const auto& from) { return from[dice() % std::size(from)]; };
    for (int i = 0; i < number; ++i) tryPair(any(all), any(all), any(gaps));
}

void demandNoFaults() {
    if (faults > 0) throw std::runtime_error(std::to_string(faults) + " pairs stopped him");
}

ScriptDeed pairs(const std::string& number, const std::string& seed) {
    return [=](double) {
        dice.seed(seed.empty() ? 1 : std::stoul(seed));
        tryPairs(std::stoi(number));
        demandNoFaults();
        return true;
    };
}

ScriptDeed both(const std::string& first, const std::string& second) {
    return [=](double) {
        const std::vector<Happening> all = happeningsNow();
        const auto named = [&](const std::string& name) {
            const auto found = std::ranges::find(all, name, &Happening::name);
            if (found == all.end()) throw std::runtime_error("nothing that could happen now is called " + name);
            return *found;
        };
        for (const int gap : gaps) tryPair(named(first), named(second), gap);
        demandNoFaults();
        return true;
    };
}

ScriptDeed amid(const std::string& number, const std::string& line) {
    return [=, deed = ScriptVerb::deedOf(line), next = static_cast<double>(dice() % soonest)](double now) mutable {
        if (now >= next) {
            tryPairs(std::stoi(number));
            next = now + soonest + dice() % (latest - soonest);
        }
        if (!deed(now)) return false;
        demandNoFaults();
        return true;
    };
}

const ScriptVerb verbs[] = {{"pairs", pairs}, {"both", both}, {"amid", amid}};

}  // namespace
