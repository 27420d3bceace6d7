/*
 * Reads a script into steps and plays them between the game's frames. The constructor fills
 * steps_; beforeFrame() then carries out one step after another until one isn't finished, and asks
 * that one again before the next frame. Most verbs come from the table behind verbs(): beginning a
 * step yields a deed, which is told the seconds spent in the step and says whether it is done.
 * Those seconds are summed frame lengths, not a clock's. Whatever goes wrong is thrown and ends in
 * carryOut(), which hands it to fail().
 */
#include "engine/program/script.h"

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/drawing/drawing.h"
#include "engine/drawing/shapes.h"
#include "engine/input/input.h"
#include "engine/widgets/script_hands.h"
#include "engine/widgets/widgets.h"

#include <algorithm>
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
    // A quoted word starts behind its quote and ends before the next: in ` "Big Button" x` start
    // is 2 and end 12, and 13 characters are erased, which leaves ` x`. Without a closing quote
    // the word runs to the end of the line.
    const std::size_t start = from + quoted, end = std::min(quoted ? line.find('"', start) : line.find_first_of(" \t\r", start), line.size());
    std::string word = line.substr(start, end - start);
    line.erase(0, end + quoted);
    return word;
}

std::map<std::string_view, ScriptVerb::Begin>& verbs() {
    // Made on first use, because a global ScriptVerb in another source may register before this
    // one's globals exist. The keys are only views, so a verb's text has to outlive the table.
    static std::map<std::string_view, ScriptVerb::Begin> all;
    return all;
}

constexpr double default_patience = 10;   // seconds that `until` waits when the line doesn't say
constexpr double reading_seconds = 0.5;   // before he answers a question that has just come
constexpr double key_seconds = 0.1;       // a quick press
constexpr double film_seconds = 0.1;      // from one picture of a film to the next, when the line doesn't say
// Frames longer than key_seconds could leap over the time in which pressKey() lets its key go. At
// 10 a second a frame lasts just those 0.1 seconds.
constexpr double slowest_frames = 10, fastest_frames = 1000;   // a second

double number(const std::string& word) {
    double value = 0;
    const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), value);
    // The whole word has to be used up: "5s" is refused, and so is an empty one.
    if (error != std::errc{} || end != word.data() + word.size()) throw std::runtime_error("\"" + word + "\" is not a number");
    return value;
}

std::string knownVerbs() {
    std::string known = "frames, picture, film";
    for (const auto& [verb, begin] : verbs()) known += ", " + std::string(verb);
    return known;
}

// --- the verbs that every game knows; `frames`, `picture` and `film` belong to the script itself

bool atOnce(double) { return true; }

ScriptDeed wait(const std::string& time, const std::string&) {
    // The seconds are a sum of frame lengths: sixty times 1/60 may end a hair below 1, which would
    // cost one more frame without the tolerance.
    return [wanted = number(time)](double passed) { return passed >= wanted - 1e-6; };
}

ScriptDeed until(const std::string& widget, const std::string& time) {
    return [widget, patience = time.empty() ? default_patience : number(time)](double passed) {
        // Looked for before the time is checked, so a widget that appears in the last moment still
        // counts.
        if (Widgets::findShown(widget)) return true;
        if (passed >= patience) throw std::runtime_error("it was not shown in time");
        return false;
    };
}

ScriptDeed touched(bool found) {
    if (!found) throw std::runtime_error("no such widget is shown and free to be used");
    return atOnce;
}
ScriptDeed press(const std::string& widget, const std::string&) {
    return [widget, begun = false](double passed) mutable {
        // Tries again each frame until the press is accepted, then never presses twice: begun
        // lives on in the deed. With ScriptHands::instead the step also lasts until those hands
        // are no longer busy, and the patience for a first success is 10 seconds instead of half a
        // one.
        if (!begun) begun = Widgets::press(widget);
        if (!begun && passed > (ScriptHands::instead ? default_patience : reading_seconds)) touched(false);
        return begun && !(ScriptHands::instead && ScriptHands::instead->isBusy());
    };
}
// These four act while the step begins; the deed they return has nothing left to do.
ScriptDeed hold(const std::string& widget, const std::string&) { return touched(Widgets::hold(widget)); }
ScriptDeed release(const std::string& widget, const std::string&) { return touched(Widgets::release(widget)); }
ScriptDeed type(const std::string& text, const std::string&) { return touched(Widgets::type(text)); }
ScriptDeed set(const std::string& widget, const std::string& value) { return touched(Widgets::set(widget, value)); }

struct NamedKey {
    std::string_view name;
    Key key;
};
constexpr NamedKey named_keys[] = {
    {"Left", Key::Left}, {"Right", Key::Right}, {"Up", Key::Up}, {"Down", Key::Down}, {"Home", Key::Home}, {"End", Key::End},
    {"Space", Key::Space}, {"Enter", Key::Enter}, {"Escape", Key::Escape}, {"Tab", Key::Tab}, {"Backspace", Key::Backspace},
    {"Ctrl", Key::LeftControl}, {"Shift", Key::LeftShift}, {"Alt", Key::LeftAlt},
};

Key keyCalled(const std::string& name) {
    const auto found = std::ranges::find(named_keys, name, &NamedKey::name);
    if (found != std::end(named_keys)) return found->key;
    // Relies on Key having A to Z and Digit0 to Digit9 in unbroken order: "C" becomes Key::A + 2.
    const auto counted = [&](char first, Key key) { return static_cast<Key>(static_cast<int>(key) + name[0] - first); };
    if (name.size() == 1 && name[0] >= 'A' && name[0] <= 'Z') return counted('A', Key::A);
    if (name.size() == 1 && name[0] >= '0' && name[0] <= '9') return counted('0', Key::Digit0);
    throw std::runtime_error("no key is called so");
}

ScriptDeed pressKey(const std::string& name, const std::string& time) {
    const Key key = keyCalled(name);
    Input::press(key);
    return [key, held = time.empty() ? key_seconds : number(time)](double passed) {
        if (passed < held) return false;
        // With the usual 0.1 seconds the key is down from 0, let go from 0.1, and the step ends at
        // 0.2. In between, each frame releases it again.
        if (passed < held + key_seconds) return Input::release(key), false;   // and some time until the next one
        return true;
    };
}

ScriptDeed screen(const std::string& wide, const std::string& high) {
    const int width = static_cast<int>(number(wide)), height = static_cast<int>(number(high));
    // Checked after the fraction is cut off, so 0.5 counts as 0 and is refused.
    if (width < 1 || height < 1) throw std::runtime_error("a screen is some pixels wide and high");
    Drawing::setPictureSize(width, height);
    return atOnce;
}

ScriptDeed buttons(const std::string&, const std::string&) {
    for (const std::string& line : Widgets::pressable()) logInfo(line);
    return atOnce;
}

ScriptDeed shapes(const std::string& on, const std::string&) {
    if (on != "on" && on != "off") throw std::runtime_error("shapes are on or off");
    Shapes::show(on == "on");
    return atOnce;
}

ScriptDeed quit(const std::string&, const std::string&) {
    World::current().quitRequested = true;
    return atOnce;
}

const ScriptVerb common_verbs[] = {{"wait", wait}, {"until", until}, {"press", press}, {"hold", hold}, {"release", release}, {"type", type}, {"key", pressKey},
                                   {"set", set},   {"screen", screen}, {"buttons", buttons}, {"shapes", shapes}, {"quit", quit}};

}  // namespace

ScriptVerb::ScriptVerb(std::string_view verb, Begin begin) {
    // A name that is taken is not replaced. The names `frames`, `picture` and `film` would be
    // accepted here, but carryOut() looks for those first and never gets to the table.
    if (!verbs().emplace(verb, begin).second) throw std::logic_error("two script verbs are called " + std::string(verb));
}

ScriptDeed ScriptVerb::deed(std::string_view verb, const std::string& name, const std::string& value) { return verbs().at(verb)(name, value); }

ScriptDeed ScriptVerb::deedOf(std::string line) {
    // The value is a single word or quoted text here, whereas in a script's file it may be the
    // whole rest of the line.
    const std::string verb = takeWord(line), name = takeWord(line), value = takeWord(line);
    return deed(verb, name, value);
}

Script::Script(const std::string& file, std::string pictureFolder) : file_(file), pictureFolder_(std::move(pictureFolder)) {
    std::ifstream in(file);
    if (!in) throw std::runtime_error("the script " + file + " can't be read");
    std::string line;
    for (int number = 1; std::getline(in, line); ++number) {
        Step step{number, takeWord(line), "", ""};
        if (step.verb.empty() || step.verb[0] == '#') continue;
        step.name = takeWord(line);
        const std::size_t rest = line.find_first_not_of(" \t");
        // Unquoted, the value keeps its inner blanks and loses those at the end: `set Name two
        // words  ` gives "two words". A # counts as a remark only where the value would begin;
        // further on it belongs to the value.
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
            // The step stays the same, and the time added here tells carryOut() that it has begun
            // already.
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
    // At 60 frames a second and 0.1 seconds between pictures this is 6 frames. At least 1, however
    // short the wish.
    framesToPicture_ = std::max(1, static_cast<int>(std::lround(filmSeconds_ / frame_)));
    std::filesystem::create_directories(pictureFolder_);
    std::string number = std::to_string(++filmPictures_);
    // Padded to four digits, 7 becoming 0007, so that sorting by name keeps the order up to 9999.
    number.insert(0, number.size() < 4 ? 4 - number.size() : 0, '0');
    if (!Drawing::savePicture(pictureFolder_ + "/" + filmed_ + "_" + number + ".png")) fail(steps_[next_], "the film's picture could not be written");
}

bool Script::carryOut(const Step& step) {
    try {
        if (step.verb == "frames") {
            const double rate = number(step.name);
            if (rate < slowest_frames || rate > fastest_frames) throw std::runtime_error("a game runs at 10 to 1000 frames a second");
            frame_ = 1 / rate;
            return true;
        }
        if (step.verb == "picture") {
            std::filesystem::create_directories(pictureFolder_);
            if (!Drawing::savePicture(pictureFolder_ + "/" + step.name + ".png")) throw std::runtime_error("the picture could not be written");
            return true;
        }
        if (step.verb == "film") {
            filmed_ = step.name == "off" ? "" : step.name;
            filmSeconds_ = step.value.empty() ? film_seconds : number(step.value);
            // The zeros start the numbering anew and make the first picture due at the next frame.
            filmPictures_ = framesToPicture_ = 0;
            return true;
        }
        const auto verb = verbs().find(step.verb);
        if (verb == verbs().end()) throw std::runtime_error("a script knows " + knownVerbs());
        // Only the first try makes the deed, because making it may already act, as pressKey()
        // does. The comparison with 0 is exact: beforeFrame() sets that very value when a step
        // ends, and adds to it after each try that didn't finish.
        if (secondsInStep_ == 0) deed_ = verb->second(step.name, step.value);
        return deed_(secondsInStep_);
    } catch (const std::exception& error) {
        fail(step, error.what());
        // Not finished, so beforeFrame() doesn't go on to the steps behind the failed one.
        return false;
    }
}

}  // namespace engine
