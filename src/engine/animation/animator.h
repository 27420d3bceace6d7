// Animator: plays the clips of a motion on the parts below its object and calls the methods that clips name.
// It runs and sends its events with and without a screen, in view or not: deaths, loot and doors hang on them.
#pragma once
#include "engine/animation/motion.h"
#include "engine/core/component.h"
#include "engine/core/object.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Animator : public Component {
public:
    std::string motion;         // which one; see data/motion
    float speed = 1;
    bool realTime = false;      // goes on while the game is paused, as interfaces must

    // parameters; setting one that no rule asks for is harmless
    void setInteger(std::string_view name, int value) { set(name, static_cast<float>(value)); }
    void setNumber(std::string_view name, float value) { set(name, value); }
    void setFlag(std::string_view name, bool value) { set(name, value ? 1.f : 0.f); }
    int integer(std::string_view name) const { return static_cast<int>(number(name)); }
    float number(std::string_view name) const;
    bool flag(std::string_view name) const { return number(name) != 0; }

    // A state that code plays stays until a parameter changes or a clip event ran.
    void play(std::string_view state, int layer = 0, float fromShare = 0);
    void Play(std::string state) { play(state); }   // for event lists
    void rebind();              // back to the resting pose and the entry state
    void halt(float seconds);   // the pose stands still for so long; time and events go on, so nothing comes later

    struct Playing {
        std::string_view state;
        float share = 0;        // of the clip's length; a loop counts on beyond 1
        float length = 0;
    };
    Playing playing(int layer = 0) const;

    void onActivate() override;
    void onDeactivate() override;

    Animator() = default;
    Animator(const Animator& original);
    ~Animator() override;

    static void advanceAll();   // the frame's step for animators, in the order in which they became active

private:
    struct Layer {
        int state = -1;
        float time = 0;
        bool byCode = false;     // stays whatever the rules say, until they are looked at again
        bool fresh = true;       // the events of its very first moment are still to come
        bool left = false;       // its rule stopped fitting for a moment: once it has ended it starts anew
    };
    struct Pose {
        std::array<float, channel_count> value{};
    };
    struct Part {
        Ref<Object> object;
        Ref<SpriteRenderer> picture;         // most parts are one, and in a fight thousands are posed in each frame
        Pose rest, from, shown;              // positions and turns relative to the rest
        Vec3 restPosition, restScale;
        float restTurn = 0, blendLeft = 0, blendLength = 0;
        Sprite restSprite;
        float swings = 0, swingSpeed = 0;    // of what hangs loose: times a second, degrees a second
        bool mirrored = false;
        unsigned used = 0;                   // channels that some clip of the motion moves; code owns the others
    };

    void set(std::string_view name, float value);
    void bind();
    void captureRest(Part& part) const;
    void advance(float seconds);
    void chooseStates();
    void enter(std::size_t layer, int state, float fromShare);
    bool passTime(std::size_t layer, float seconds);
    bool runEvents(std::size_t layer, float from, float to, bool withStart);
    int stateThatFits(std::size_t layer) const;
    void pose(float seconds);
    float swing(Part& part, float turn, float seconds) const;
    bool isMirrored(const Object& part) const;
    void show(Part& part, const Pose& pose, const Track* pictures);
    bool holds(const MotionLayer::State& state) const;
    bool mayFollow(std::size_t layer, const MotionLayer::State& state) const;
    const MotionLayer::State* stateOf(std::size_t layer) const;

    struct Parameter {
        std::string name;
        float value;
    };
    std::vector<Parameter> parameters_;
    const Motion* bound_ = nullptr;
    std::vector<Layer> layers_;
    std::vector<Part> parts_;
    // For every state of every layer: which track moves which channel of which part.
    struct Binding { std::size_t part, channel; const Track* track; };
    std::vector<std::vector<std::vector<Binding>>> bindings_;
    bool changed_ = true;
    float haltLeft_ = 0;         // seconds
    int place_ = -1;
};

}  // namespace engine
