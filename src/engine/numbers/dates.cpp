/*
 * Turns local time into text of one fixed form and back, and tells how long ago such a text was.
 * Whatever needs the present asks WallClock, which answers with the time that was set, or else
 * with the system's. Times are whole seconds without a time zone, so a change to or from summer
 * time shows up as an hour in the differences.
 */
#include "engine/numbers/dates.h"

#include <charconv>
#include <cstdio>
#include <ctime>

namespace engine {
namespace {
using namespace std::chrono;

std::optional<LocalTime> fixedTime;

LocalTime systemTime() {
    const std::time_t seconds = std::time(nullptr);
    std::tm local{};
    localtime_r(&seconds, &local);
    // The C library counts years from 1900 and months from 0. A leap second may come as 60; it is
    // held at 59, the highest that dateFromText takes.
    return local_days{year{local.tm_year + 1900} / (local.tm_mon + 1) / local.tm_mday} + hours{local.tm_hour} + minutes{local.tm_min} +
           std::chrono::seconds{std::min(local.tm_sec, 59)};
}
}  // namespace

std::string dateText(LocalTime time) {
    // Rounds down rather than towards zero, so that before 1970, too, the rest is a time of day
    // from 0:00 on.
    const auto days = floor<std::chrono::days>(time);
    const year_month_day date{days};
    const hh_mm_ss clock{time - days};
    char text[64];
    std::snprintf(text, sizeof text, "%04d-%02u-%02u %02d:%02d:%02d", static_cast<int>(date.year()), static_cast<unsigned>(date.month()),
                  static_cast<unsigned>(date.day()), static_cast<int>(clock.hours().count()), static_cast<int>(clock.minutes().count()),
                  static_cast<int>(clock.seconds().count()));
    return text;
}

std::optional<LocalTime> dateFromText(std::string_view text) {
    constexpr std::string_view form = "0000-00-00 00:00:00";
    if (text.size() != form.size()) return std::nullopt;
    // The form serves as a mask: a 0 stands for any digit, and every other character must match
    // exactly. "2031-4-09" already fails by its length.
    for (std::size_t i = 0; i < form.size(); i++)
        if (form[i] == '0' ? text[i] < '0' || text[i] > '9' : text[i] != form[i]) return std::nullopt;

    const auto number = [&](std::size_t at, std::size_t digits) {
        int value = 0;
        // Can't fail, as the mask has let only digits through at these places.
        std::from_chars(text.data() + at, text.data() + at + digits, value);
        return value;
    };
    const year_month_day date = year{number(0, 4)} / number(5, 2) / number(8, 2);
    const int hour = number(11, 2), minute = number(14, 2), second = number(17, 2);
    // The mask knows nothing of calendars: "2031-02-30" passes it and is turned down here.
    if (!date.ok() || hour > 23 || minute > 59 || second > 59) return std::nullopt;
    return local_days{date} + hours{hour} + minutes{minute} + std::chrono::seconds{second};
}

// A date that lies ahead comes from a clock that went wrong. Once it is set right, nobody should have to wait until then.
long long secondsFrom(std::string_view text) {
    const std::optional<LocalTime> date = dateFromText(text);
    // A date an hour ahead gives 3600, just like one an hour ago. Text that is no date gives 0,
    // the same as this very second.
    return date ? std::abs((WallClock::now() - *date).count()) : 0;
}

int dayOfMonth(LocalTime time) { return static_cast<int>(static_cast<unsigned>(year_month_day{floor<days>(time)}.day())); }

LocalTime WallClock::now() { return fixedTime ? *fixedTime : systemTime(); }
void WallClock::set(LocalTime time) { fixedTime = time; }
void WallClock::useSystem() { fixedTime.reset(); }

}  // namespace engine
