// For whoever builds scenes. Nothing in the game needs them.
#include "engine/core/object.h"
#include "ui/scene/scene_behaviours.h"

#include <algorithm>

void PositionTracker::onFrame() { logInfo(std::to_string(object().position().y)); }

void SortingTestor::onStart() {
    Result_List = Test_List;
    std::ranges::stable_sort(Result_List, {}, &TestOB::text);
}
