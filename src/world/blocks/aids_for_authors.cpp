// For whoever builds scenes. Nothing in the game needs them.
#include "world/blocks/aids_for_authors.h"

#include "engine/core/log.h"
#include "engine/core/object.h"
#include "engine/core/time.h"
#include "engine/data/record_json.h"
#include "engine/numbers/text.h"
#include "engine/platform/files.h"

#include <algorithm>
#include <numbers>

namespace {
constexpr double seconds_per_report = 2;
}

void PositionTracker::onFrame() { logInfo(std::to_string(object().position().y)); }

// The sort works on a copy, so Test_List keeps its order. Equal texts stay in the order they had
// there.
void SortingTestor::onStart() {
    Result_List = Test_List;
    std::ranges::stable_sort(Result_List, {}, &TestOB::text);
}

// Its upper side points at the target.
void LookAtTestScript::onFrame() {
    const Vec2 way = (Target->position() - position()).xy();
    // The angle counts from the right and the upper side is a quarter turn ahead, hence the 90: a
    // target straight above gives 0, one to the right -90.
    object().setRotation(std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float> - 90);
}

void corotester::Start_coro() { CR = TheRoutine(); }

// Waits first, so a routine stopped within two seconds logs nothing.
Routine corotester::TheRoutine() {
    while (true) {
        co_await seconds(seconds_per_report);
        logInfo("Running");
    }
}

void corotester::Stop_coro() { CR.stop(); }

void Logger::Log_Start() { Started = Time::real(); }

void Logger::Log_End() {
    // Only the first end is logged; starting again does not clear the flag.
    if (LogDone) return;
    LogDone = true;
    logInfo("로그 완료! 지난 시간 : " + Numbers::general(static_cast<float>(Time::real() - Started)));
}

void SaveMemoryTester::SaveObject() {
    try {
        const auto file = dataFolder() / "Test";
        replaceWhole(file, toJson(OB));
        // Asking the disk for the size shows that the file is really there; a failure lands in the
        // log too.
        logInfo(std::to_string(std::filesystem::file_size(file)));
    } catch (const std::exception& error) {
        logError(error.what());
    }
}
