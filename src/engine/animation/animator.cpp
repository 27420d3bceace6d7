/*
 * Moves a figure through clips: a motion has layers, a layer plays one state at a time, and the
 * clip of a state drives channels of the figure's parts. Writing a parameter marks the animator as
 * changed. Once a frame, advanceAll lets the running animators bind their motion, choose states by
 * conditions, pass time, fire clip events and write the pose into the objects. Events can call
 * back into play, set or halt, or switch the figure off, which drops the binding in the middle of
 * a step; so bound_ is tested again after such calls.
 */
#include "engine/animation/animator.h"

#include "engine/core/log.h"
#include "engine/core/time.h"
#include "engine/core/world.h"
#include "engine/drawing/darkness.h"
#include "engine/drawing/sprite_renderer.h"
#include "engine/drawing/world_text.h"
#include "engine/reflection/class_info.h"
#include "engine/widgets/picture.h"
#include "engine/widgets/widget.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <typeinfo>

namespace engine {
namespace {

std::vector<Animator*> running;   // in the order in which they became active; holes where one stopped

// Further on, a loop's time would grow coarser than a frame: after days in one place nothing would move any more.
constexpr float an_hour = 3600;   // seconds

constexpr std::size_t index(Channel channel) { return static_cast<std::size_t>(channel); }
constexpr unsigned bit(Channel channel) { return 1u << index(channel); }
constexpr unsigned position_bits = bit(Channel::X) | bit(Channel::Y);
constexpr unsigned scale_bits = bit(Channel::ScaleX) | bit(Channel::ScaleY);
constexpr unsigned tint_bits = bit(Channel::Red) | bit(Channel::Green) | bit(Channel::Blue);

// What hangs loose comes to rest within about two swings.
constexpr float swing_damping = 0.32f, longest_swing_step = 0.01f;   // share of the damping that stops all swinging; seconds

// Pictures and switches change at once, everything else glides out of the former pose.
constexpr bool glides(std::size_t channel) { return channel != index(Channel::On) && channel != index(Channel::Sprite); }

// By exact class: asked for each part that moves, in every frame.
Ref<Widget> widgetOf(const Object& object) {
    for (const auto& component : object.components())
        if (const Component& one = *component; typeid(one) == typeid(Widget) && !one.isRemoved()) return static_cast<Widget*>(component.get());
    return nullptr;
}

// What a clip tints and fades.
Color* colorOf(const Object& object) {
    // The first of these that the object has wins. The pointer leads into the component, so
    // callers fetch it anew and don't keep it.
    if (Ref<SpriteRenderer> renderer = object.get<SpriteRenderer>()) return &renderer->color;
    if (Ref<Picture> picture = object.get<Picture>()) return &picture->color;
    if (Ref<WorldText> text = object.get<WorldText>()) return &text->color;
    if (Ref<Darkness> darkness = object.get<Darkness>()) return &darkness->color;
    return nullptr;
}

// On a screen its widget fades, with all that lies below. A night over the world fades by itself, wherever it hangs.
Ref<Widget> fadedWidget(const Object& object) { return object.get<Darkness>() ? nullptr : widgetOf(object); }

// Turns the written argument into the type that the method takes: 2.7 for an Int arrives as 2. A
// method without a parameter gets an empty Value, even if the clip wrote one down.
Value constantFor(const MethodInfo& method, const DataValue& data) {
    if (!method.parameter) return {};
    switch (method.parameter->kind) {
        case Kind::Bool: return data.text == "true";
        case Kind::Int: case Kind::Enum: return static_cast<int>(data.number);
        case Kind::Float: case Kind::Double: return static_cast<float>(data.number);
        case Kind::Sprite: return Sprite::named(data.text);
        case Kind::Sound: return Sound::named(data.text);
        default: return data.text;
    }
}

}  // namespace

// A copy takes over settings and parameters but not the binding, which points to the parts of the
// original's figure. It binds to its own parts when it first advances or plays.
Animator::Animator(const Animator& original)
    : Component(original), motion(original.motion), speed(original.speed), realTime(original.realTime), parameters_(original.parameters_) {}

Animator::~Animator() {
    // Leaves a hole instead of erasing: advanceAll may be walking the list by index, and erasing
    // would shift the others under it.
    if (place_ >= 0) running[static_cast<std::size_t>(place_)] = nullptr;
}

void Animator::onActivate() {
    place_ = static_cast<int>(running.size());
    running.push_back(this);
}

// Back to the entry state at this very moment, so that whoever switches it on again can already play another.
void Animator::onDeactivate() {
    running[static_cast<std::size_t>(place_)] = nullptr;
    place_ = -1;
    rebind();
}

void Animator::advanceAll() {
    // Closing the holes shifts entries, so their places are numbered anew before an animator can
    // use an old one: of A, hole, B the last moves from 2 to 1.
    std::erase(running, nullptr);
    for (std::size_t i = 0; i < running.size(); ++i) running[i]->place_ = static_cast<int>(i);
    const std::size_t count = running.size();
    for (std::size_t i = 0; i < running.size(); ++i) {
        Animator* animator = running[i];
        const bool justSwitchedOn = i >= count;   // by a clip's event: it takes its pose, or would be seen without it for a frame
        if (animator) animator->advance(justSwitchedOn ? 0 : (animator->realTime ? Time::realDelta() : Time::delta()) * animator->speed);
    }
}

// --- parameters

float Animator::number(std::string_view name) const {
    for (const Parameter& parameter : parameters_)
        if (parameter.name == name) return parameter.value;
    return 0;
}

void Animator::set(std::string_view name, float value) {
    auto at = std::ranges::find_if(parameters_, [name](const Parameter& p) { return p.name == name; });
    if (at == parameters_.end()) {
        // number gives 0 for a parameter that isn't there, so writing 0 to it changes nothing and
        // needs no entry.
        if (value == 0) return;
        at = parameters_.insert(at, {std::string(name), 0});
    }
    if (at->value == value) return;
    at->value = value;
    changed_ = true;
    // Remembers that the conditions of the current state failed, even if they hold again before
    // the next frame. When a parameter goes 1, 0, 1 between two frames, chooseStates finds the
    // same state as before; left lets it start a finished clip again.
    for (std::size_t i = 0; i < layers_.size(); ++i)
        if (const MotionLayer::State* state = stateOf(i); state && !holds(*state)) layers_[i].left = true;
}

bool Animator::holds(const MotionLayer::State& state) const {
    return std::ranges::all_of(state.conditions, [this](const Condition& condition) {
        const float value = number(condition.parameter);
        switch (condition.test) {
            case Condition::Test::Equal: return value == condition.value;
            case Condition::Test::Unequal: return value != condition.value;
            case Condition::Test::Less: return value < condition.value;
            case Condition::Test::More: return value > condition.value;
        }
        return false;
    });
}

// --- states

bool Animator::mayFollow(std::size_t layer, const MotionLayer::State& state) const {
    // A state with an after can be chosen from the state that it names and then fits until its
    // clip has been through once. Past that it no longer fits, which lets the layer move on.
    if (state.after.empty()) return true;
    const MotionLayer::State* now = stateOf(layer);
    if (now == &state) return layers_[layer].time < state.clip->length;
    return now && now->name == state.after;
}

const MotionLayer::State* Animator::stateOf(std::size_t layer) const {
    const int state = layers_[layer].state;
    return state < 0 ? nullptr : &bound_->layers[layer].states[static_cast<std::size_t>(state)];
}

void Animator::bind() {
    if (bound_ || motion.empty()) return;
    bound_ = Motion::named(motion);
    if (!bound_) {
        logError(object().path() + ": there is no motion \"" + motion + "\"");
        // Without its name the motion isn't looked for again, so the error isn't logged in every
        // frame.
        motion.clear();
        return;
    }
    layers_.assign(bound_->layers.size(), {});
    parts_.clear();
    // Makes one entry per name, in the order of bound_->parts, even where the object is missing,
    // because bindings refer to parts by this index.
    for (const std::string& name : bound_->parts) {
        Part& part = parts_.emplace_back();
        part.object = name == "self" ? Ref<Object>(&object()) : name.find('/') == name.npos ? object().findBelow(name) : object().find(name);
        if (part.object) captureRest(part);   // a wolf has no arms: what a figure lacks stays still
    }
    for (const Motion::Loose& loose : bound_->loose)
        for (std::size_t i = 0; i < parts_.size(); ++i)
            if (bound_->parts[i] == loose.part && parts_[i].object) {
                parts_[i].swings = loose.swings;
                parts_[i].mirrored = isMirrored(*parts_[i].object);
            }
    // bindings_[layer][state] lists what the clip of that state drives, so pose needs no search by
    // name. bound_->parts must name each part that a clip uses, as the index is taken from there.
    bindings_.clear();
    for (const MotionLayer& layer : bound_->layers) {
        auto& states = bindings_.emplace_back();
        for (const MotionLayer::State& state : layer.states) {
            auto& bindings = states.emplace_back();
            for (const Clip::Part& tracks : state.clip->parts) {
                const auto at = std::ranges::find(bound_->parts, tracks.name);
                const auto part = static_cast<std::size_t>(at - bound_->parts.begin());
                for (std::size_t c = 0; c < channel_count; ++c) {
                    if (!tracks.tracks[c]) continue;
                    bindings.push_back({part, c, tracks.tracks[c].get()});
                    // Gathers the channels over the clips of all states. show writes just these
                    // and leaves the rest to whatever else moves the object.
                    parts_[part].used |= 1u << c;
                }
            }
        }
    }
    changed_ = true;
}

void Animator::captureRest(Part& part) const {
    part.restPosition = part.object->localPosition();
    part.restTurn = part.object->localRotation().z;
    part.restScale = part.object->localScale();
    if (!widgetOf(*part.object)) part.picture = part.object->get<SpriteRenderer>();
    auto& rest = part.rest.value;
    // Scale in a pose is a factor on restScale, so it is 1 at rest, while position and turn are
    // offsets from restPosition and restTurn. Opacity and colour get their real values below.
    rest[index(Channel::ScaleX)] = rest[index(Channel::ScaleY)] = rest[index(Channel::Alpha)] = 1;
    rest[index(Channel::Red)] = rest[index(Channel::Green)] = rest[index(Channel::Blue)] = 1;
    rest[index(Channel::On)] = part.object->isOn();
    const Color* own = colorOf(*part.object);
    Color color = own ? *own : Color{};
    if (Ref<SpriteRenderer> renderer = part.object->get<SpriteRenderer>()) part.restSprite = renderer->sprite;
    else if (Ref<Picture> picture = part.object->get<Picture>()) part.restSprite = picture->sprite;
    if (Ref<Widget> widget = fadedWidget(*part.object)) color.a = widget->opacity;
    rest[index(Channel::Alpha)] = color.a;
    rest[index(Channel::Red)] = color.r;
    rest[index(Channel::Green)] = color.g;
    rest[index(Channel::Blue)] = color.b;
    // show moves a widget by the difference to shown, so shown has to begin with the pose in which
    // the part stands now.
    part.from = part.shown = part.rest;
}

void Animator::enter(std::size_t layer, int state, float fromShare) {
    Layer& one = layers_[layer];
    // Starts a glide from the pose shown at present. The parts of the old state are touched too,
    // since those that the new clip doesn't drive have to glide back to rest. A part in both is
    // touched twice, with the same result.
    const auto touch = [&](int which, float blend) {
        if (which < 0) return;
        for (const Binding& binding : bindings_[layer][static_cast<std::size_t>(which)]) {
            Part& part = parts_[binding.part];
            part.from = part.shown;
            part.blendLeft = part.blendLength = blend;
        }
    };
    const Clip& clip = *bound_->layers[layer].states[static_cast<std::size_t>(state)].clip;
    const float blend = one.state < 0 ? 0 : clip.blend;   // a figure that just appeared stands in its pose already
    touch(one.state, blend);
    touch(state, blend);
    one.state = state;
    one.time = fromShare * clip.length;
    // Lets events at the very starting time fire, and tells runEvents that the layer was entered
    // anew.
    one.fresh = true;
    one.left = false;
    one.byCode = false;
}

void Animator::play(std::string_view state, int layer, float fromShare) {
    bind();
    if (!bound_ || layer < 0 || static_cast<std::size_t>(layer) >= layers_.size()) return;
    const int found = bound_->layers[static_cast<std::size_t>(layer)].find(state);
    if (found < 0) return logWarning(object().path() + ": the motion " + motion + " has no state \"" + std::string(state) + "\"");
    enter(static_cast<std::size_t>(layer), found, fromShare);
    // Has to follow enter, which clears the mark. By it advance knows that an event chose this
    // state.
    layers_[static_cast<std::size_t>(layer)].byCode = true;
    changed_ = false;   // what was written before this call is no reason to leave the state again
}

// The longer halt wins, and they don't add up: 0.2 asked for while 0.3 are left leaves 0.3. A halt
// holds back the pose, while time and events go on.
void Animator::halt(float seconds) { haltLeft_ = std::max(haltLeft_, seconds); }

void Animator::rebind() {
    haltLeft_ = 0;
    if (!bound_) return;
    // Goes back to rest before the binding is dropped: the next bind takes the pose that it finds
    // as rest, so one left standing would become the new rest.
    for (Part& part : parts_)
        if (part.object) show(part, part.rest, nullptr);
    bound_ = nullptr;
    layers_.clear();
    changed_ = true;
}

Animator::Playing Animator::playing(int layer) const {
    if (!bound_ || layer < 0 || static_cast<std::size_t>(layer) >= layers_.size()) return {};
    const MotionLayer::State* state = stateOf(static_cast<std::size_t>(layer));
    if (!state) return {};
    // The share of a loop goes on beyond 1: a clip of 2 seconds at time 5 gives 2.5, the middle of
    // its third pass.
    return {state->name, layers_[static_cast<std::size_t>(layer)].time / state->clip->length, state->clip->length};
}

int Animator::stateThatFits(std::size_t layer) const {
    const auto& states = bound_->layers[layer].states;
    // The first state that fits wins, so their order in the motion is their priority. The current
    // state gets no preference.
    const auto fits = std::ranges::find_if(states, [&](const MotionLayer::State& s) { return holds(s) && mayFollow(layer, s); });
    return fits == states.end() ? -1 : static_cast<int>(fits - states.begin());
}

void Animator::chooseStates() {
    changed_ = false;
    for (std::size_t i = 0; i < layers_.size(); ++i) {
        const int wanted = stateThatFits(i);
        if (wanted < 0) continue;
        const Clip& clip = *bound_->layers[i].states[static_cast<std::size_t>(wanted)].clip;
        // A clip that doesn't loop stops at its end, and choosing its state again would show
        // nothing new. It starts over if its conditions failed in between; one that is still
        // playing isn't cut short.
        const bool endedAndAskedForAgain = layers_[i].left && !clip.loop && layers_[i].time >= clip.length;
        layers_[i].left = false;
        if (wanted != layers_[i].state || endedAndAskedForAgain) enter(i, wanted, 0);
        layers_[i].byCode = false;
    }
}

// --- time

void Animator::advance(float seconds) {
    bind();
    if (!bound_) return;
    if (changed_) chooseStates();
    // With 0 seconds the pose is still written, but no event fires and fresh stays set, so events
    // at the start wait for the first real step.
    if (seconds != 0) {
        bool hadEvents = false;
        for (std::size_t i = 0; i < layers_.size(); ++i) {
            hadEvents |= passTime(i, seconds);
            if (!bound_) return;   // an event switched this figure off
        }
        // A state that an event played stays; all others answer to what the events changed.
        const bool playedByEvent = hadEvents && std::ranges::any_of(layers_, [](const Layer& l) { return l.byCode && l.fresh; });
        if (hadEvents && !playedByEvent) chooseStates();
    }
    haltLeft_ -= std::abs(seconds);
    if (haltLeft_ <= 0) pose(seconds);
}

// Returns whether states have to be chosen again: an event was due, or a clip whose state has an
// after reached its end.
bool Animator::passTime(std::size_t at, float seconds) {
    const MotionLayer::State* state = stateOf(at);
    if (!state) return false;
    const Clip& clip = *state->clip;
    Layer& layer = layers_[at];
    if (!clip.speedParameter.empty()) seconds *= number(clip.speedParameter);
    const bool withStart = layer.fresh;
    layer.fresh = false;
    // Keeps one full length in the time, because mayFollow and leadsOn ask whether the clip has
    // been through once. With a length of 2, the time 3601 becomes 3.
    if (clip.loop && layer.time > an_hour) layer.time = clip.length + std::fmod(layer.time, clip.length);
    const float from = layer.time;
    layer.time += seconds;
    if (!clip.loop) layer.time = std::min(layer.time, clip.length);
    const bool leadsOn = !state->after.empty() && layer.time >= clip.length;
    if (clip.events.empty()) return leadsOn;
    return runEvents(at, from, layer.time, withStart) || leadsOn;
}

// The events after `from` up to `to`, once for every pass of a loop. A loop that one of them ended doesn't start over: a gun
// would fire once more after its last shot.
bool Animator::runEvents(std::size_t layer, float from, float to, bool withStart) {
    const Clip& clip = *stateOf(layer)->clip;
    // True when an event entered a state or the parameters now lead to another one. It is asked
    // between passes, so the remaining events of the same pass still fire.
    const auto isOver = [this, layer] {
        const int next = stateThatFits(layer);
        return layers_[layer].fresh || (next >= 0 && next != layers_[layer].state);
    };
    bool any = false;
    // Walks the passes that this step touches. With a length of 1 and a step from 2.9 to 3.2 they
    // begin at 2 and 3: an event at 0.95 fires at 2.95, one at 0.1 fires at 3.1.
    for (float pass = std::floor(from / clip.length) * clip.length; pass <= to; pass += clip.length) {
        if (any && isOver()) break;
        for (const ClipEvent& event : clip.events) {
            const float time = pass + event.time;
            // The start of the step is left out and its end included, so an event on the border of
            // two frames fires once. A state just entered has no step before it and includes its
            // start.
            if (time > to || time < from || (time == from && !withStart)) continue;
            any = true;
            bool known = false;
            if (event.method == "on" || event.method == "off") known = callMethod(&object(), event.method);
            else
                for (Ref<Component> component : object().all<Component>()) {
                    const MethodInfo* method = component ? component->classInfo().method(event.method) : nullptr;
                    if (method) known |= callMethod(component, event.method, event.hasArgument ? constantFor(*method, event.argument) : Value{});
                }
            if (!known) logWarning(object().path() + ": nothing here knows the clip event " + event.method + " of " + clip.name);
            if (!bound_) return true;
        }
        if (!clip.loop) break;
    }
    return any;
}

// --- the pose

void Animator::pose(float seconds) {
    struct Target { Pose pose; const Track* pictures = nullptr; };
    static thread_local std::vector<Target> targets;
    targets.clear();
    // Begins with rest, so what no playing clip drives returns there. Later layers then overwrite
    // earlier ones, channel by channel.
    for (const Part& part : parts_) targets.push_back({part.rest, nullptr});
    for (std::size_t i = 0; i < layers_.size(); ++i) {
        const MotionLayer::State* state = stateOf(i);
        if (!state) continue;
        const Clip& clip = *state->clip;
        const float time = clip.loop ? std::fmod(layers_[i].time, clip.length) : layers_[i].time;
        for (const Binding& binding : bindings_[i][static_cast<std::size_t>(layers_[i].state)]) {
            const auto& [part, channel, track] = binding;
            float value = track->at(time);
            if (channel == index(Channel::Sprite)) {
                // The value is an index into the pictures of this very track, so the track has to
                // go along with it; 2.7 means picture 2.
                targets[part].pictures = track;
                value = std::floor(value);
            } else if (channel == index(Channel::Alpha) || track->multiplies) value *= parts_[part].rest.value[channel];
            // Opacity has become a share of rest by now: 0.5 on a part that rests at 0.5 gives
            // 0.25.
            targets[part].pose.value[channel] = value;
        }
    }
    const float passed = std::abs(seconds);
    for (std::size_t i = 0; i < parts_.size(); ++i) {
        Part& part = parts_[i];
        if (!part.object) continue;
        Pose& pose = targets[i].pose;
        if (part.blendLeft > 0) {
            part.blendLeft = std::max(0.f, part.blendLeft - passed);
            // The share of the old pose that is left: 0.05 seconds into a blend of 0.2 it is 0.75.
            const float old = part.blendLeft / part.blendLength;
            for (std::size_t c = 0; c < channel_count; ++c)
                if (glides(c)) pose.value[c] = lerp(pose.value[c], part.from.value[c], old);
        }
        if (part.swings > 0) pose.value[index(Channel::Turn)] = swing(part, pose.value[index(Channel::Turn)], passed);
        show(part, pose, targets[i].pictures);
        if (!bound_) return;   // a clip hid its own figure
    }
}

// A scarf is drawn to where its clip wants it, comes too late and swings beyond. It stays behind when its bearer turns around.
float Animator::swing(Part& part, float turn, float seconds) const {
    float now = part.shown.value[index(Channel::Turn)];
    // Once mirrored, the same angle leans to the other side on the screen. Angle and speed change
    // their signs together, so the part keeps its lean and its movement as they were seen.
    if (const bool mirrored = isMirrored(*part.object); mirrored != part.mirrored) {
        part.mirrored = mirrored;
        now = -now;
        part.swingSpeed = -part.swingSpeed;
    }
    const float pull = part.swings * 2 * std::numbers::pi_v<float>;
    // A spring reckoned in large steps overshoots more and more, so a long frame is split: 0.025
    // seconds become 0.01, 0.01 and 0.005.
    for (float left = seconds; left > 0; left -= longest_swing_step) {
        const float step = std::min(left, longest_swing_step);
        // A damped spring: the pull grows with the distance to the wanted turn, the brake with the
        // speed. The angle then moves with the speed just renewed, which keeps the swing steady.
        part.swingSpeed += (pull * pull * (turn - now) - 2 * swing_damping * pull * part.swingSpeed) * step;
        now += part.swingSpeed * step;
    }
    return now;
}

// Two mirrored levels cancel each other. The animator's own object isn't counted, so a flip of its
// own scale goes unnoticed here.
bool Animator::isMirrored(const Object& part) const {
    bool mirrored = false;
    for (const Object* at = &part; at && at != &object(); at = at->parent())
        if (at->localScale().x < 0) mirrored = !mirrored;
    return mirrored;
}

void Animator::show(Part& part, const Pose& pose, const Track* pictures) {
    Object& target = *part.object;
    const auto& value = pose.value;
    if (part.used & position_bits) {
        const Ref<Widget> widget = part.picture ? nullptr : widgetOf(target);
        // A widget moves by the difference to what was last shown, from 4 to 7 by 3, while other
        // objects are placed outright from their rest position.
        const Vec2 way{value[index(Channel::X)], value[index(Channel::Y)]};
        const Vec2 before{part.shown.value[index(Channel::X)], part.shown.value[index(Channel::Y)]};
        if (!widget) target.setLocalPosition(part.restPosition + Vec3{way});
        else if (way != before) widget->moveBy(way - before);   // its layout may have moved it meanwhile
    }
    if (part.used & bit(Channel::Turn)) {
        Vec3 turn = target.localRotation();
        turn.z = part.restTurn + value[index(Channel::Turn)];
        target.setLocalRotation(turn);
    }
    if (part.used & scale_bits)
        target.setLocalScale({part.restScale.x * value[index(Channel::ScaleX)], part.restScale.y * value[index(Channel::ScaleY)], part.restScale.z});
    if (part.used & (tint_bits | bit(Channel::Alpha) | bit(Channel::Sprite))) {
        Color* color = part.picture ? &part.picture->color : colorOf(target);
        if (color && part.used & tint_bits)
            *color = Color{value[index(Channel::Red)], value[index(Channel::Green)], value[index(Channel::Blue)], color->a};
        if (part.used & bit(Channel::Alpha)) {
            if (const Ref<Widget> widget = part.picture ? nullptr : fadedWidget(target)) widget->opacity = value[index(Channel::Alpha)];
            else if (color) color->a = value[index(Channel::Alpha)];
        }
        if (part.used & bit(Channel::Sprite)) {
            // When no playing clip drives the picture, the part returns to the one it had at rest.
            const Sprite sprite = pictures ? pictures->sprites[static_cast<std::size_t>(value[index(Channel::Sprite)])] : part.restSprite;
            if (part.picture) part.picture->sprite = sprite;
            else if (Ref<Picture> picture = target.get<Picture>()) picture->sprite = sprite;
        }
    }
    // Stored before setOn, which may run code that rebinds this figure and so puts rest into
    // shown; storing afterwards would overwrite that. The animator's own object is left out, as
    // clips switch it by the events "on" and "off".
    part.shown = pose;
    if (part.used & bit(Channel::On) && part.object.get() != &object()) target.setOn(value[index(Channel::On)] != 0);
}

}  // namespace engine
