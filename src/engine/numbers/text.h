// Numbers as the player reads them. Every number that reaches a text goes through here, so that the whole game
// rounds alike: halves go away from zero, as a reader expects of 2.5 and of 0.35.
#pragma once
#include "engine/numbers/dates.h"

#include <string>

namespace engine {

class Numbers {
public:
    static std::string general(float value);             // up to 7 significant digits, no needless zeros: 15, 0.75
    static std::string whole(float value);               // to the nearest: 3 for 2.5
    static std::string atMostOneDecimal(float value);    // 2.3, 2
    static std::string atMostTwoDecimals(float value);   // 2.35, 2.3, 2
    static std::string grouped(long long value);         // 1,234,567

    static int cut(float value);                         // toward zero, for amounts that are stored or shown as whole numbers
    static int nearestEven(float value);                 // to the nearest, halves to the even neighbour, for shares in percent

    static std::string stopwatch(double seconds);        // minutes:seconds:hundredths, 02:05:37
    static std::string hoursMinutesSeconds(double seconds);   // 01:02:05; a day and more count as hours
};

}  // namespace engine
