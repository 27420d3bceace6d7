// Timed routines: work spread over time, written from top to bottom.
//
//     Routine Unit::Stun_Endf(float duration) {
//         co_await seconds(duration);
//         Stuned = false;
//     }
//
// Calling it starts it and runs its first stretch inside the caller. It belongs to the component and ends for good
// when that component's object is switched off or destroyed. Pass parameters by value.
#pragma once
#include "engine/core/ref.h"

#include <coroutine>
#include <type_traits>

namespace engine {

class Component;

struct Wait {
    enum class Clock { Game, Real, Frame, EndOfFrame };
    Clock clock;
    double duration;
};

constexpr Wait seconds(double duration) { return {Wait::Clock::Game, duration}; }
constexpr Wait realSeconds(double duration) { return {Wait::Clock::Real, duration}; }
constexpr Wait nextFrame() { return {Wait::Clock::Frame, 0}; }
constexpr Wait endOfFrame() { return {Wait::Clock::EndOfFrame, 0}; }

template <class Condition> struct Until {
    Condition condition;
    Wait interval;
};

// Tests at once, then again after every interval.
template <class Condition> Until<Condition> until(Condition condition, Wait interval = nextFrame()) { return {condition, interval}; }

class Routine {
public:
    struct promise_type;

    bool running() const;
    explicit operator bool() const { return running(); }
    void stop();   // harmless on an empty or finished one

    bool operator==(const Routine&) const = default;

private:
    std::uint32_t slot_ = 0, generation_ = 0;
};

// Waits until another routine has ended, however it ends.
inline auto finished(Routine routine) { return until([routine] { return !routine.running(); }); }

// A flag that is up as long as this guard lives, so it also comes down when its routine is cut off.
class FlagUp {
public:
    explicit FlagUp(bool& flag) : flag_(flag) { flag_ = true; }
    ~FlagUp() { flag_ = false; }
    FlagUp(const FlagUp&) = delete;

private:
    bool& flag_;
};

namespace detail {
struct RoutineState {
    std::coroutine_handle<> frame;
    Component* owner = nullptr;
    RoutineState *nextOfOwner = nullptr, *previousOfOwner = nullptr;
    bool (*test)(void*) = nullptr;   // the condition of an until, kept in the coroutine's frame
    void* condition = nullptr;
    Wait interval{};
    double due = 0;
    std::uint64_t waitingSince = 0;   // frame number
    std::uint32_t slot = 0, generation = 0;
    bool executing = false, ended = false;
};
RoutineState* beginRoutine(Component& owner);   // none on an inactive object, with a log line
void beginWait(RoutineState&, Wait);
void failRoutine(RoutineState&);                // logs the current exception
void leaveFrame(RoutineState&);                 // the coroutine stands at its end or was stopped while it ran
bool wasStopped(const RoutineState&);
}  // namespace detail

struct Routine::promise_type {
    detail::RoutineState* state;

    template <class Self, class... Parameters>
        requires std::is_base_of_v<Component, std::remove_cvref_t<Self>>
    explicit promise_type(Self& self, const Parameters&...) : state(detail::beginRoutine(const_cast<std::remove_cvref_t<Self>&>(self))) {}

    Routine get_return_object() {
        Routine r;
        if (state) {
            r.slot_ = state->slot;
            r.generation_ = state->generation;
            state->frame = std::coroutine_handle<promise_type>::from_promise(*this);
            state->executing = true;
        }
        return r;
    }

    struct Start {
        promise_type& promise;
        bool await_ready() const noexcept { return promise.state != nullptr; }
        void await_suspend(std::coroutine_handle<> refused) const;
        void await_resume() const noexcept {}
    };
    Start initial_suspend() noexcept { return {*this}; }

    struct Finish {
        bool await_ready() const noexcept { return false; }
        void await_suspend(std::coroutine_handle<promise_type> done) const noexcept { detail::leaveFrame(*done.promise().state); }
        void await_resume() const noexcept {}
    };
    Finish final_suspend() noexcept { return {}; }

    void return_void() {}
    void unhandled_exception() { detail::failRoutine(*state); }

    struct Pause {
        detail::RoutineState& state;
        Wait wait;
        bool await_ready() const noexcept { return false; }
        void await_suspend(std::coroutine_handle<>) const { detail::beginWait(state, wait); }
        void await_resume() const noexcept {}
    };
    Pause await_transform(Wait wait) { return {*state, wait}; }

    template <class Condition> struct Watch {
        detail::RoutineState& state;
        Until<Condition> until;
        // A routine stopped from inside is over at its next wait, even one that would not have to wait; its condition may stop it too.
        bool await_ready() { return !detail::wasStopped(state) && until.condition() && !detail::wasStopped(state); }
        void await_suspend(std::coroutine_handle<>) {
            state.test = [](void* condition) -> bool { return (*static_cast<Condition*>(condition))(); };
            state.condition = &until.condition;
            state.interval = until.interval;
            detail::beginWait(state, until.interval);
        }
        void await_resume() const noexcept {}
    };
    template <class Condition> Watch<Condition> await_transform(Until<Condition> until) { return {*state, until}; }
};

}  // namespace engine
