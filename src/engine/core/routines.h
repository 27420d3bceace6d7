// The scheduler of timed routines: who waits for what, in the order in which they were started.
#pragma once
#include "engine/core/routine.h"

#include <deque>
#include <vector>

namespace engine {

class Routines {
public:
    Routines();
    ~Routines();

    detail::RoutineState* begin(Component& owner);
    detail::RoutineState* find(std::uint32_t slot, std::uint32_t generation);
    void stop(detail::RoutineState&);
    void stopAllOf(Component&);

    void resumeDue();
    void resumeEndOfFrame();
    void bury(std::coroutine_handle<> frame) { buried_.push_back(frame); }
    void freeBuried();   // only between stretches: frames are never freed while they run

    std::size_t count() const { return order_.size(); }
    static Routines& current();

private:
    friend void detail::leaveFrame(detail::RoutineState&);
    bool isDue(detail::RoutineState&) const;
    void resume(detail::RoutineState&);
    void forget(detail::RoutineState&);

    std::deque<detail::RoutineState> states_;           // never moves: running frames point here
    std::vector<std::uint32_t> free_;
    std::vector<detail::RoutineState*> order_;          // by start; ended ones leave holes until the next pass
    std::vector<std::coroutine_handle<>> buried_;
};

}  // namespace engine
