// What animators play. Clips move the parts of a figure around their resting pose, so one set of clips serves a child
// and a brute alike; a motion tells by rules which clip an animator plays. Both lie in data/motion:
//
//     - Human                                       a motion: its layers play together
//         Layer
//             Roll  = "AnimInt 5"                   the first rule that fits picks the clip
//             Run   = "AnimInt 1, isRunner, RunVarInt < 2"
//             Halt  = "AnimInt 0, after Run"        plays once between the two
//             Idle  = ""
//         Layer
//             Blink = "EyeAnimInt 1"
//             Open  = ""
//         Loose  Scarf = 2.4                        follows its clip's turns late, and swings so often a second till it rests
//
//     - Nun  use Human                              all of the other's rules; in every layer its own are asked first
//         Layer
//             Curse = "AnimInt 6"
//
//     - Run                                         a clip
//         Clip  length = 0.6, loop = true, speed = MoveAnimSpeed, blend = 0.1
//         Events  0.1 = AE_FootSound, 0.4 = AE_FootSound
//         ArmFront  turn = {0 = 25, 0.3 = -25, 0.6 = 25}
//         Body      y = {0 = 0, 0.15 = 0.01, 0.3 = 0}, ease = linear
//
// A part is an object below the animator's, or "self". It can have x, y, turn, scaleX, scaleY, scale, alpha, on (0 or 1),
// tint or shade (colours) and sprite (pictures). Positions and turns are added to the pose, scales, alpha and shade multiply it.
#pragma once
#include "engine/core/assets.h"
#include "engine/core/math.h"
#include "engine/data/document.h"

#include <array>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class Channel { X, Y, Turn, ScaleX, ScaleY, Alpha, On, Red, Green, Blue, Sprite };
constexpr std::size_t channel_count = 11;

struct Track {
    struct Key { float time, value; };
    std::vector<Key> keys;
    bool linear = false;
    bool multiplies = false;       // the part's own value
    std::vector<Sprite> sprites;   // a picture track's values are places in here

    float at(float time) const;
};

struct ClipEvent {
    float time;
    std::string method;
    DataValue argument;
    bool hasArgument = false;
};

struct Clip {
    std::string name;
    float length = 0;
    bool loop = false;
    std::string speedParameter;    // the animator's number that its speed is multiplied with
    float blend = 0.08f;           // seconds over which the figure comes out of its former pose
    std::vector<ClipEvent> events; // by time
    struct Part {
        std::string name;
        std::array<std::shared_ptr<Track>, channel_count> tracks;
    };
    std::vector<Part> parts;
};

struct Condition {
    enum class Test { Equal, Unequal, Less, More };
    std::string parameter;
    Test test = Test::Equal;
    float value = 1;
};

struct MotionLayer {
    struct State {
        std::string name;
        std::vector<Condition> conditions;   // all of them must hold
        std::string after;                   // the state that it leads out of; once its clip has ended it fits no more
        const Clip* clip = nullptr;
    };
    std::vector<State> states;
    int find(std::string_view name) const;
};

struct Motion {
    std::string name;
    std::vector<MotionLayer> layers;
    struct Loose { std::string part; float swings; };   // a second
    std::vector<Loose> loose;
    std::vector<std::string> parts;          // all that any of its clips moves
    std::vector<std::string> parameters;     // all that its rules ask for

    static const Motion* named(std::string_view name);
    static const std::vector<std::string>& problems();   // of all files, with file and line
    static std::vector<const Motion*> all();
    static void addForTests(const DataDocument& document);
};

}  // namespace engine
