/*
 * Small actions for interface events: timing a stretch of real time into the log, switching an
 * animator between two states, opening an address and trying out a file write. They keep no state
 * in common.
 */
#include "core/scenes/small_behaviours.h"
#include "engine/animation/animator.h"
#include "engine/core/log.h"
#include "engine/core/time.h"
#include "engine/data/record_json.h"
#include "engine/numbers/text.h"
#include "engine/platform/device.h"
#include "engine/platform/files.h"

void Logger::Log_Start() { Started = Time::real(); }

// Logs once per object: LogDone stays set, and Log_Start doesn't clear it, so a second round stays
// silent.
void Logger::Log_End() {
    if (LogDone) return;
    LogDone = true;
    logInfo("로그 완료! 지난 시간 : " + Numbers::general(static_cast<float>(Time::real() - Started)));
}

void Console::Activate() { MyAnimator->setInteger("AnimInt", 1); }
void Console::DeActivate() { MyAnimator->setInteger("AnimInt", 0); }

void OpenURL::Open() { Device::openAddress(Target); }

void SaveMemoryTester::SaveObject() {
    try {
        // Reading the size back after the write shows that the file is really there; a failure of
        // either is logged.
        const auto file = dataFolder() / "Test";
        replaceWhole(file, toJson(OB));
        logInfo(std::to_string(std::filesystem::file_size(file)));
    } catch (const std::exception& error) {
        logError(error.what());
    }
}
