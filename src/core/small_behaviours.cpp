/*
 * Writes a small test object into the data folder and logs the file's size, or the error if that
 * fails.
 */
#include "core/small_behaviours.h"
#include "engine/core/log.h"
#include "engine/data/record_json.h"
#include "engine/platform/files.h"

void SaveMemoryTester::SaveObject() {
    try {
        const auto file = dataFolder() / "Test";
        replaceWhole(file, toJson(OB));
        logInfo(std::to_string(std::filesystem::file_size(file)));
    } catch (const std::exception& error) {
        logError(error.what());
    }
}
