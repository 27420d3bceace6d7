// The game's log: lines kept exactly as written, so that tests and the console can read them back.
#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class LogLevel { Info, Warning, Error };

struct LogLine {
    LogLevel level;
    std::string text;
};

void logInfo(std::string_view text);
void logWarning(std::string_view text);
void logError(std::string_view text);

// The newest lines, oldest first; a long game keeps the last few thousand.
const std::vector<LogLine>& logLines();
void clearLog();

}  // namespace engine
