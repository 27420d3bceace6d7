#include "engine/program/program.h"

#include "engine/animation/motion.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/data/template_library.h"
#include "engine/drawing/drawing.h"
#include "engine/drawing/pictures.h"
#include "engine/numbers/dates.h"
#include "engine/numbers/random.h"
#include "engine/platform/device.h"
#include "engine/platform/files.h"
#include "engine/platform/window.h"
#include "engine/program/script.h"
#include "engine/sound/loudspeaker.h"
#include "engine/widgets/widgets.h"

#include <algorithm>
#include <charconv>
#include <chrono>
#include <functional>
#include <iostream>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>

#include <malloc.h>

namespace engine {
namespace {

constexpr const char* title = "물값";
constexpr const char* title_abroad = "The Price of Water";
constexpr const char* usage =
    "play                     opens the game\n"
    "  --home FOLDER          where its saved games are\n"
    "  --language ko|en\n"
    "  --script FILE          plays by itself, without a window; docs/ENGINE.md tells how. With it go\n"
    "  --pictures FOLDER, --sound FILE, --seed NUMBER, --date \"2031-04-09 17:05:00\", --device ID\n";
constexpr const char* first_scene = "Boot";
constexpr double longest_frame = 0.1;   // seconds: after a hiccup the game goes on where it was instead of leaping

LocalTime dateIn(const std::string& text) {
    const std::optional<LocalTime> date = dateFromText(text);
    if (!date) throw std::runtime_error("--date wants one like \"2031-04-09 17:05:00\", not \"" + text + "\"");
    return *date;
}

struct Options {
    std::string script, pictures = "pictures";
    std::string sound;                // what a script's player hears is written into this file
    std::optional<LocalTime> date;   // on which a script begins; without one it is the machine's, and no two runs are the same
};

std::uint64_t seedIn(std::string_view text) {
    std::uint64_t seed = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), seed);
    if (error != std::errc{} || end != text.data() + text.size()) throw std::runtime_error("--seed wants a whole number, not \"" + std::string(text) + "\"");
    return seed;
}

const std::string& languageIn(const std::string& language) {
    if (language != "ko" && language != "en") throw std::runtime_error("--language wants ko or en, not \"" + language + "\"");
    return language;
}

Options takeOptions(int count, char** arguments) {
    Options options;
    const std::pair<std::string_view, std::function<void(const std::string&)>> known[] = {
        {"--script", [&](const std::string& file) { options.script = file; }},
        {"--home", [](const std::string& folder) { setDataFolder(folder); }},
        {"--pictures", [&](const std::string& folder) { options.pictures = folder; }},
        {"--sound", [&](const std::string& file) { options.sound = file; }},
        {"--seed", [](const std::string& number) { Random::seed(seedIn(number)); }},
        {"--date", [&](const std::string& text) { options.date = dateIn(text); }},
        {"--device", Device::setIdentifier},
        {"--language", [](const std::string& language) { Device::setLanguage(languageIn(language)); }},
    };
    for (int i = 1; i < count; i += 2) {
        const std::string_view name = arguments[i];
        const auto option = std::ranges::find(known, name, [](const auto& one) { return one.first; });
        if (option == std::end(known))
            throw std::runtime_error("the game knows --script, --home, --pictures, --sound, --seed, --date, --device and --language, not " + std::string(name));
        if (i + 1 == count || !*arguments[i + 1]) throw std::runtime_error(std::string(name) + " needs a value behind it");
        option->second(arguments[i + 1]);
    }
    return options;
}

// A player who starts a game with broken data learns what is wrong instead of seeing it go wrong.
void demandSoundData() {
    TemplateLibrary::scene();
    if (!TemplateLibrary::problems().empty()) throw std::runtime_error(TemplateLibrary::problems().front());
    if (!Motion::problems().empty()) throw std::runtime_error(Motion::problems().front());
    if (!Scenes::exists(first_scene)) throw std::runtime_error("the scene " + std::string(first_scene) + " is missing");
    TemplateLibrary::forgetLines();
}

// Whatever ends the game, an error included: the sound device's thread ends before that which it plays.
struct ScreenAndSound {
    ScreenAndSound() {
        Window::open(Device::language() == "ko" ? title : title_abroad);
        Window::setIcon(imageOf(Sprite::named("ui_water"), 1));
        Loudspeaker::open();
    }
    ~ScreenAndSound() {
        Loudspeaker::close();
        Window::close();
    }
};

void playInWindow(World& world, const WindowManners& manners) {
    // What all games share would be written over with what the other one remembers.
    if (!keepForOneGame()) throw std::runtime_error("the game is open already, in another window");
    const ScreenAndSound open;
    using Clock = std::chrono::steady_clock;
    auto last = Clock::now();
    bool closing = false, rests = false;
    while (!world.quitRequested && Window::handleEvents()) {
        using enum WindowManners::Answer;
        closing |= Window::wasToldToClose();
        const WindowManners::Answer answer = closing ? manners.onClose() : NotYet;
        if (answer == Close) break;
        if (answer == Asks) Window::comeForward();
        // As on a phone: whoever looks elsewhere isn't killed meanwhile. Only a question is painted before it waits.
        if (Window::isAway() && !closing) {
            if (!std::exchange(rests, true)) manners.beforeRest();
            Loudspeaker::rest(true);
            Window::rest();
            last = Clock::now();
            continue;
        }
        closing &= answer != Asks;
        rests = false;
        Loudspeaker::rest(false);
        const auto now = Clock::now();
        const double passed = std::chrono::duration<double>(now - last).count();
        last = now;
        world.frame(std::min(passed, longest_frame));
        Drawing::draw();
        Loudspeaker::follow();
    }
}

// The C library would give each thread a heap of its own, with gaps that no other can use: 30 MB and more. It would also give back what
// is free amid the game, which takes longer than a frame; we do so on the way to another place.
void keepMemoryTogether() {
    constexpr int heaps = 2, largest_piece_of_a_heap = 32 << 20, never = 1 << 30;   // bytes
    mallopt(M_ARENA_MAX, heaps);
    mallopt(M_MMAP_THRESHOLD, largest_piece_of_a_heap);
    mallopt(M_TRIM_THRESHOLD, never);
}

bool playScript(World& world, const Options& options) {
    Script script(options.script, options.pictures);
    if (!options.sound.empty()) Loudspeaker::record(options.sound);
    for (double played = 0; !world.quitRequested && !script.ended(); played += script.frameLength()) {
        if (options.date) WallClock::set(*options.date + std::chrono::seconds(static_cast<int>(played)));
        script.beforeFrame();
        world.frame(script.frameLength());
        Loudspeaker::follow();
    }
    Loudspeaker::close();
    return !script.failed();
}

}  // namespace

bool hasScript(int count, char** arguments) {
    return std::any_of(arguments, arguments + count, [](const char* argument) { return std::string_view(argument) == "--script"; });
}

int runGame(int count, char** arguments, const WindowManners& manners) {
    if (count == 2 && arguments[1] == std::string_view("--help")) {
        std::cout << usage;
        return 0;
    }
    keepMemoryTogether();
    try {
        const Options options = takeOptions(count, arguments);
        World world;
        Drawing::setInterface(Widgets::draw);
        demandSoundData();
        Scenes::load(first_scene);
        if (options.script.empty()) playInWindow(world, manners);
        else if (!playScript(world, options)) return 1;
        return 0;
    } catch (const std::exception& error) {
        logError(error.what());
        return 1;
    }
}

}  // namespace engine
