#include "engine/core/log.h"

#include <cstdio>
#include <mutex>

namespace engine {
namespace {
constexpr std::size_t lines_kept = 4000;

std::vector<LogLine> lines;

void write(LogLevel level, std::string_view text) {
    static std::mutex oneAtATime;   // drawings and sounds are read beside the game, and some can't be
    const std::lock_guard lock(oneAtATime);
    if (lines.size() >= 2 * lines_kept) lines.erase(lines.begin(), lines.end() - lines_kept);
    lines.push_back({level, std::string(text)});
    std::FILE* out = level == LogLevel::Info ? stdout : stderr;
    if (out == stderr) std::fflush(stdout);   // where both go into one file, an error begins a line of its own
    std::fprintf(out, "%s%.*s\n", level == LogLevel::Error ? "error: " : level == LogLevel::Warning ? "warning: " : "",
                 static_cast<int>(text.size()), text.data());
}
}  // namespace

void logInfo(std::string_view text) { write(LogLevel::Info, text); }
void logWarning(std::string_view text) { write(LogLevel::Warning, text); }
void logError(std::string_view text) { write(LogLevel::Error, text); }
const std::vector<LogLine>& logLines() { return lines; }
void clearLog() { lines.clear(); }

}  // namespace engine
