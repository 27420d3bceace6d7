// Local date and time, for what goes on while the game is closed: gifts, cool-downs, crops.
#pragma once
#include <chrono>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

using LocalTime = std::chrono::local_seconds;   // subtract two of them for the seconds between

std::string dateText(LocalTime time);                            // "2031-04-09 17:05:00"
std::optional<LocalTime> dateFromText(std::string_view text);    // nothing when the text is no such date
long long secondsFrom(std::string_view text);                    // between that date and now; none when the text is no date
int dayOfMonth(LocalTime time);

class WallClock {
public:
    static LocalTime now();
    static void set(LocalTime time);        // stands still until it is set again
    static void useSystem();
};

}  // namespace engine
