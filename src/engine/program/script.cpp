#include "engine/program/script.h"

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/drawing/drawing.h"
#include "engine/widgets/widgets.h"

#include <charconv>
#include <cmath>
#include <filesystem>
#include <fstream>
#include <map>
#include <stdexcept>

namespace engine {
namespace {

// The next word of a line, or a text in quotes.
std::string takeWord(std::string& line) {
    const std::size_t from = line.find_first_not_of(" \t\r");
    if (from == line.npos) return line.clear(), "";
    const bool quoted = line[from] == '"';
    const std::size_t start = from + quoted, end = std::min(quoted ? line.find('"', start) : line.find_first_of(" \t\r", start), line.size());
    std::string word = line.substr(start, end - start);
    line.erase(0, end + quoted);
    return word;
}

std::map<std::string_view, ScriptVerb::Begin>& learnedVerbs() {
    static std::map<std::string_view, ScriptVerb::Begin> all;
    return all;
}

constexpr double default_patience = 10;   // seconds that `until` waits when the line doesn't say
constexpr double film_seconds = 0.1;      // from one picture of a film to the next, when the line doesn't say

}  // namespace

ScriptVerb::ScriptVerb(std::string_view verb, Begin begin) {
    if (!learnedVerbs().emplace(verb, begin).second) throw std::logic_error("two script verbs are called " + std::string(verb));
}

ScriptDeed ScriptVerb::deed(std::string_view verb, const std::string& name, const std::string& value) { return learnedVerbs().at(verb)(name, value); }

Script::Script(const std::string& file, std::string pictureFolder) : file_(file), pictureFolder_(std::move(pictureFolder)) {
    std::ifstream in(file);
    if (!in) throw std::runtime_error("the script " + file + " can't be read");
    std::string line;
    for (int number = 1; std::getline(in, line); ++number) {
        Step step{number, takeWord(line), "", ""};
        if (step.verb.empty() || step.verb[0] == '#') continue;
        step.name = takeWord(line);
        const std::size_t rest = line.find_first_not_of(" \t");
        if (rest != line.npos && line[rest] != '#') step.value = line[rest] == '"' ? takeWord(line) : line.substr(rest, line.find_last_not_of(" \r") + 1 - rest);
        steps_.push_back(std::move(step));
    }
}

void Script::fail(const Step& step, const std::string& why) {
    if (failed_) return;   // what follows from the first mistake helps nobody
    logError(file_ + ":" + std::to_string(step.line) + ": " + step.verb + " " + step.name + ": " + why);
    failed_ = true;
    std::error_code ignored;
    std::filesystem::create_directories(pictureFolder_, ignored);
    Drawing::savePicture(pictureFolder_ + "/failed.png");   // what he saw then
}

void Script::beforeFrame() {
    film();
    while (!ended()) {
        if (!carryOut(steps_[next_])) {
            secondsInStep_ += frame_;
            return;
        }
        ++next_;
        secondsInStep_ = 0;
    }
}

// Goes on beside whatever the player does meanwhile.
void Script::film() {
    if (filmed_.empty() || --framesToPicture_ > 0) return;
    framesToPicture_ = std::max(1, static_cast<int>(std::lround(filmSeconds_ / frame_)));
    std::filesystem::create_directories(pictureFolder_);
    std::string number = std::to_string(++filmPictures_);
    number.insert(0, number.size() < 4 ? 4 - number.size() : 0, '0');
    if (!Drawing::savePicture(pictureFolder_ + "/" + filmed_ + "_" + number + ".png")) fail(steps_[next_], "the film's picture could not be written");
}

bool Script::carryOut(const Step& step) {
    const double passed = secondsInStep_;
    const auto number = [&](const std::string& word) {
        double value = 0;
        const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), value);
        if (error != std::errc{} || end != word.data() + word.size()) fail(step, "\"" + word + "\" is not a number");
        return value;
    };
    const auto demand = [&](bool done) {
        if (!done) fail(step, "no such widget is shown and free to be used");
        return true;
    };
    if (step.verb == "wait") return passed >= number(step.name) - 1e-6;
    if (step.verb == "until") {
        if (Widgets::findShown(step.name)) return true;
        const double patience = step.value.empty() ? default_patience : number(step.value);
        if (passed >= patience) fail(step, "it was not shown in time");
        return false;
    }
    if (step.verb == "press") return demand(Widgets::press(step.name));
    if (step.verb == "hold") return demand(Widgets::hold(step.name));
    if (step.verb == "release") return demand(Widgets::release(step.name));
    if (step.verb == "type") return demand(Widgets::type(step.name));
    if (step.verb == "set") return demand(Widgets::set(step.name, step.value));
    if (step.verb == "screen") {
        const int width = static_cast<int>(number(step.name)), height = static_cast<int>(number(step.value));
        if (width < 1 || height < 1) fail(step, "a screen is some pixels wide and high");
        else Drawing::setPictureSize(width, height);
        return true;
    }
    if (step.verb == "frames") {
        const double rate = number(step.name);
        if (rate < 10 || rate > 1000) fail(step, "a game runs at 10 to 1000 frames a second");
        else frame_ = 1 / rate;
        return true;
    }
    if (step.verb == "picture") {
        std::filesystem::create_directories(pictureFolder_);
        if (!Drawing::savePicture(pictureFolder_ + "/" + step.name + ".png")) fail(step, "the picture could not be written");
        return true;
    }
    if (step.verb == "film") {
        filmed_ = step.name == "off" ? "" : step.name;
        filmSeconds_ = step.value.empty() ? film_seconds : number(step.value);
        filmPictures_ = framesToPicture_ = 0;
        return true;
    }
    if (step.verb == "buttons") {
        for (const std::string& line : Widgets::pressable()) logInfo(line);
        return true;
    }
    if (step.verb == "quit") {
        World::current().quitRequested = true;
        return true;
    }
    const auto learned = learnedVerbs().find(step.verb);
    if (learned == learnedVerbs().end()) {
        std::string known = "a script knows wait, until, press, hold, release, type, set, buttons, screen, frames, picture, film, quit";
        for (const auto& [verb, begin] : learnedVerbs()) known += ", " + std::string(verb);
        fail(step, known);
        return false;
    }
    try {
        if (passed == 0) deed_ = learned->second(step.name, step.value);
        return deed_(passed);
    } catch (const std::exception& error) {
        fail(step, error.what());
        return false;
    }
}

}  // namespace engine
