/*
 * Runs coroutines in stretches. Starting one calls begin, which hands out a state from states_;
 * each wait ends in beginWait, which notes the clock and due time, and resumeDue or
 * resumeEndOfFrame later carries the frame on. A routine that reaches its end, or was stopped
 * while it ran, buries its frame through leaveFrame, to be destroyed between stretches; one
 * stopped while it waits is destroyed at once. A Routines must exist before a routine starts,
 * since current() dereferences the global pointer.
 */
#include "engine/core/routines.h"

#include "engine/core/component.h"
#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/core/time.h"

#include <algorithm>
#include <exception>
#include <string>

namespace engine {
namespace {
// Eight frames of 0.02 s are to make 0.16 s, whatever the sum of their binary fractions says.
constexpr double time_tolerance = 1e-6;

Routines* running = nullptr;
}  // namespace

Routines::Routines() {
    running = this;
    states_.emplace_back();   // slot 0 is "no routine"
}

Routines::~Routines() {
    // Forgotten states have a null frame, so a frame already buried is not destroyed twice. The
    // global pointer is cleared last because destructors of locals may still use handles.
    for (detail::RoutineState* state : order_)
        if (state && state->frame) state->frame.destroy();
    freeBuried();
    running = nullptr;
}

Routines& Routines::current() { return *running; }

detail::RoutineState* Routines::begin(Component& owner) {
    // With a null state the promise's Start suspends the coroutine before its first line and the
    // caller gets an empty handle.
    if (!owner.object().isActive() || owner.object().isDestroyed()) {
        logWarning("a routine of " + owner.object().path() + " was not started: the object is not active");
        return nullptr;
    }
    std::uint32_t slot;
    if (free_.empty()) {
        slot = static_cast<std::uint32_t>(states_.size());
        states_.emplace_back();
    } else {
        slot = free_.back();
        free_.pop_back();
    }
    detail::RoutineState& state = states_[slot];
    // The generation survives the reset below, so old handles to a reused slot fail: after
    // generation 1 comes 2, and a handle holding 1 finds nothing.
    const std::uint32_t generation = state.generation + 1;
    state = {};
    state.slot = slot;
    state.generation = generation;
    state.owner = &owner;
    // Goes in at the front, so stopAllOf meets the newest routine first.
    state.nextOfOwner = owner.firstRoutine_;
    if (owner.firstRoutine_) owner.firstRoutine_->previousOfOwner = &state;
    owner.firstRoutine_ = &state;
    order_.push_back(&state);
    return &state;
}

detail::RoutineState* Routines::find(std::uint32_t slot, std::uint32_t generation) {
    if (slot == 0 || slot >= states_.size()) return nullptr;
    detail::RoutineState& state = states_[slot];
    return state.generation == generation && state.owner && !state.ended ? &state : nullptr;
}

void Routines::stop(detail::RoutineState& state) {
    if (state.ended) return;
    if (state.executing) {   // the stretch under way goes on to its next wait
        state.ended = true;
        return;
    }
    // Copied because forget clears it. Forgetting comes first so that a local's destructor which
    // stops this routine again finds it ended.
    const std::coroutine_handle<> frame = state.frame;
    forget(state);
    // Its locals end here and now, guards of flags among them.
    if (frame) frame.destroy();
}

void Routines::stopAllOf(Component& owner) {
    for (detail::RoutineState* state = owner.firstRoutine_; state;) {
        // Read before the stop, which clears the links.
        detail::RoutineState* next = state->nextOfOwner;
        const std::uint32_t nextGeneration = next ? next->generation : 0;
        stop(*state);
        // A guard that came down may have ended the next one too.
        state = next && next->generation == nextGeneration && next->owner == &owner ? next : nullptr;
    }
}

// Takes the state out of all lists; the slot serves again, the handle is over.
void Routines::forget(detail::RoutineState& state) {
    // order_ keeps its pointer, so a pass under way is undisturbed; resumeDue drops it later and
    // only then gives the slot back.
    if (state.previousOfOwner) state.previousOfOwner->nextOfOwner = state.nextOfOwner;
    else if (state.owner && state.owner->firstRoutine_ == &state) state.owner->firstRoutine_ = state.nextOfOwner;
    if (state.nextOfOwner) state.nextOfOwner->previousOfOwner = state.previousOfOwner;
    state.previousOfOwner = state.nextOfOwner = nullptr;
    state.owner = nullptr;
    state.ended = true;
    state.executing = false;
    state.frame = nullptr;
}

bool Routines::isDue(detail::RoutineState& state) const {
    // A wait begun in frame 10 is due in frame 11 at the earliest, even with a duration of zero.
    if (state.executing || state.waitingSince >= Time::frame()) return false;
    switch (state.interval.clock) {
        case Wait::Clock::Frame: return true;
        case Wait::Clock::Game: return state.due <= Time::now() + time_tolerance;
        case Wait::Clock::Real: return state.due <= Time::real() + time_tolerance;
        case Wait::Clock::EndOfFrame: return false;
    }
    return false;
}

void Routines::resume(detail::RoutineState& state) {
    if (state.test) {
        bool met = true;
        state.executing = true;   // the condition lives in the frame, which must stay if the condition ends its own routine
        try {
            met = state.test(state.condition);
        } catch (...) {
            detail::failRoutine(state);
            state.ended = true;
        }
        state.executing = false;
        // Either the condition threw or it stopped its own routine, which only set the mark
        // because executing was true.
        if (state.ended) return detail::leaveFrame(state);
        if (!met) {
            // Counts from now: an interval of 0.5 tested at 3.0 is due again at 3.5.
            detail::beginWait(state, state.interval);
            return;
        }
        // Otherwise the next plain wait would call a condition that no longer exists.
        state.test = nullptr;
    }
    state.executing = true;
    state.frame.resume();
}

void Routines::resumeDue() {
    // Those started during this pass stand at the end and wait at least until the next frame.
    const std::size_t started = order_.size();
    for (std::size_t i = 0; i < started; ++i)
        if (detail::RoutineState* state = order_[i]; !state->ended && isDue(*state)) resume(*state);
    freeBuried();

    // Frees the slot as a side effect, which works because remove_if asks once per element. The
    // order of starting is kept.
    auto isOver = [this](detail::RoutineState* state) {
        if (!state->ended || state->executing) return false;
        free_.push_back(state->slot);
        return true;
    };
    order_.erase(std::remove_if(order_.begin(), order_.end(), isOver), order_.end());
}

// Has no frame check, unlike isDue, so a wait begun in this frame can end in it.
void Routines::resumeEndOfFrame() {
    const std::size_t started = order_.size();
    for (std::size_t i = 0; i < started; ++i) {
        detail::RoutineState* state = order_[i];
        if (!state->ended && !state->executing && state->interval.clock == Wait::Clock::EndOfFrame) resume(*state);
    }
    freeBuried();
}

void Routines::freeBuried() {
    while (!buried_.empty()) {
        const std::coroutine_handle<> frame = buried_.back();
        // Taken off before the destroy, since destructors of locals may bury further frames.
        buried_.pop_back();
        frame.destroy();
    }
}

bool Routine::running() const { return engine::running && engine::running->find(slot_, generation_); }

void Routine::stop() {
    if (!engine::running) return;
    if (detail::RoutineState* state = engine::running->find(slot_, generation_)) engine::running->stop(*state);
}

void Routine::promise_type::Start::await_suspend(std::coroutine_handle<> refused) const { Routines::current().bury(refused); }

namespace detail {

RoutineState* beginRoutine(Component& owner) { return Routines::current().begin(owner); }

void beginWait(RoutineState& state, Wait wait) {
    if (state.ended) return leaveFrame(state);
    state.executing = false;
    state.interval = wait;
    state.waitingSince = Time::frame();
    // Frame and EndOfFrame waits get a due time too, but it is not read for them.
    state.due = (wait.clock == Wait::Clock::Real ? Time::real() : Time::now()) + wait.duration;
}

void failRoutine(RoutineState& state) {
    const std::string where = state.owner ? state.owner->object().path() : "an object that is gone";
    try {
        // Rethrows the current exception to sort it by type, so this must be called while one is
        // being handled.
        throw;
    } catch (const std::exception& error) {
        logError("a routine of " + where + " ended: " + error.what());
    } catch (...) {
        logError("a routine of " + where + " ended by an unknown error");
    }
}

void leaveFrame(RoutineState& state) {
    Routines& routines = Routines::current();
    // Buried before forget clears the handle, and not destroyed here, because the caller may still
    // be working inside that frame.
    routines.bury(state.frame);
    routines.forget(state);
}

bool wasStopped(const RoutineState& state) { return state.ended; }

}  // namespace detail
}  // namespace engine
