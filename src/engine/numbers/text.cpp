/*
 * Turns numbers into the text the player sees. A float is spelled out in decimal digits first, and
 * all rounding is then done on those digits, so that halves are judged as a reader sees them and
 * not by the binary value. From there it is written without needless zeros. Whole-number results
 * go through one clamping cast, and times are split up by integer division.
 */
#include "engine/numbers/text.h"

#include <charconv>
#include <limits>

namespace engine {
namespace {

constexpr int significant_digits = 7;   // all that a 32-bit value can hold for sure

// 0.d1d2d3... times ten to the power of `point`.
struct Decimal {
    std::string digits;
    int point = 0;
    bool negative = false;
};

// Keeps the first `count` digits and looks only at the one after them. A count of 0 can still
// round up: 0.5 as a whole number drops its 5 and becomes "1" with the point one further, so 1. A
// negative count leaves nothing, which is written as 0.
void roundTo(Decimal& number, int count) {
    if (count >= static_cast<int>(number.digits.size())) return;
    const bool up = count >= 0 && number.digits[static_cast<std::size_t>(count)] >= '5';
    number.digits.resize(static_cast<std::size_t>(std::max(count, 0)));
    if (!up) return;
    while (!number.digits.empty() && number.digits.back() == '9') number.digits.pop_back();
    // Only nines were left, so the carry makes a new leading digit: 9.96 to one decimal keeps
    // "99", which becomes "1" with the point at 2, that is 10.
    if (number.digits.empty()) {
        number.digits = "1";
        number.point++;
    } else {
        // This digit is not a nine, as those were dropped above, so it cannot run past '9'. The
        // dropped nines need no zeros here, since write() fills up to the point.
        number.digits.back()++;
    }
}

// Rounding to 7 digits here, before any rounding to decimals, is what brings 0.35 to 0.4: the
// float holds 0.34999999..., which becomes 0.3500000 first. Rounded straight to one decimal it
// would give 0.3.
Decimal decimalOf(float value) {
    // More digits than are kept, so that the last one is rounded here, halves upward.
    constexpr int exact_digits = 24;
    char text[exact_digits + 16];
    // At most 30 characters come out (digit, point, 24 digits, e, sign, two digits of exponent),
    // so the buffer is large enough and the error code needs no look.
    const char* end = std::to_chars(text, text + sizeof text, std::abs(static_cast<double>(value)), std::chars_format::scientific, exact_digits).ptr;
    const std::string_view written(text, static_cast<std::size_t>(end - text));
    const std::size_t e = written.find('e');

    Decimal number{.digits = written[0] + std::string(written.substr(2, e - 2)), .negative = std::signbit(value)};
    const std::size_t sign = e + 1;
    // from_chars reads a minus but refuses a plus, so a plus is stepped over.
    std::from_chars(written.data() + sign + (written[sign] == '+'), end, number.point);
    // Scientific form has one digit before the point and Decimal has none: 15 comes as 1.5e+01 and
    // becomes "15" with the point at 2.
    number.point++;
    roundTo(number, significant_digits);
    return number;
}

std::string write(Decimal number) {
    while (!number.digits.empty() && number.digits.back() == '0') number.digits.pop_back();
    // Nothing but zeros: the sign goes too, so -0.4 as a whole number reads 0 and not -0.
    if (number.digits.empty()) return "0";
    std::string text = number.negative ? "-" : "";
    // The point lies before the digits, behind them or among them. 0.05 is "5" with point -1 and
    // gets one zero in front; 1500 is "15" with point 4 and gets two behind.
    if (number.point <= 0) return text + "0." + std::string(static_cast<std::size_t>(-number.point), '0') + number.digits;
    const auto point = static_cast<std::size_t>(number.point);
    if (number.digits.size() <= point) return text + number.digits + std::string(point - number.digits.size(), '0');
    return text + number.digits.substr(0, point) + "." + number.digits.substr(point);
}

std::string withDecimals(float value, int decimals) {
    // Infinity and NaN have no digits or exponent for decimalOf() to take apart.
    if (!std::isfinite(value)) return Numbers::general(value);
    Decimal number = decimalOf(value);
    roundTo(number, number.point + decimals);
    return write(number);
}

// Cuts toward zero. NaN and values beyond int must be caught before the cast, which is undefined
// for them. The clamp works in double because a float cannot hold the largest int exactly.
int held(double value) {
    if (std::isnan(value)) return 0;
    return static_cast<int>(std::clamp<double>(value, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

std::string twoDigits(long long value) { return (value < 10 ? "0" : "") + std::to_string(value); }

}  // namespace

std::string Numbers::general(float value) {
    if (std::isnan(value)) return "?";
    if (std::isinf(value)) return value < 0 ? "-∞" : "∞";
    return write(decimalOf(value));
}

std::string Numbers::whole(float value) { return withDecimals(value, 0); }
std::string Numbers::atMostOneDecimal(float value) { return withDecimals(value, 1); }
std::string Numbers::atMostTwoDecimals(float value) { return withDecimals(value, 2); }

std::string Numbers::grouped(long long value) {
    std::string text = std::to_string(value);
    const std::size_t first = value < 0 ? 1 : 0;
    // Goes from the right in steps of three: 1234567 gets a comma at 4, then at 1. `first` keeps
    // the minus out of the count, so -123456 becomes -123,456 without a comma after the sign.
    for (std::size_t at = text.size(); at > first + 3;) text.insert(at -= 3, ",");
    return text;
}

int Numbers::cut(float value) { return held(value); }
// nearbyint follows the rounding mode, by default halves to even: 2.5 gives 2, 3.5 gives 4.
int Numbers::nearestEven(float value) { return held(std::nearbyint(value)); }

std::string Numbers::stopwatch(double seconds) {
    // Rounded once, before the split, so that a carry reaches the minutes: 59.999 s is 6000
    // hundredths and reads 01:00:00, not 00:60:00. Negative times count as 0.
    const long long hundredths = std::llround(std::max(seconds, 0.0) * 100);
    return twoDigits(hundredths / 6000) + ":" + twoDigits(hundredths / 100 % 60) + ":" + twoDigits(hundredths % 100);
}

std::string Numbers::hoursMinutesSeconds(double seconds) {
    // The fraction is dropped, not rounded: 3725.9 reads 01:02:05.
    const auto whole = static_cast<long long>(std::max(seconds, 0.0));
    return twoDigits(whole / 3600) + ":" + twoDigits(whole / 60 % 60) + ":" + twoDigits(whole % 60);
}

}  // namespace engine
