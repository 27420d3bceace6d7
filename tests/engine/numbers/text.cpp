/*
 * Checks how numbers, time spans and dates become text, and how dates are read back. Most tests
 * are tables of a value and the text expected for it. The clock is static, so the test that sets
 * it hands it back to the system.
 */
#include "engine/numbers/text.h"

#include <gtest/gtest.h>

namespace {

struct Row {
    float value;
    const char *general, *whole, *oneDecimal, *twoDecimals;
};

TEST(Numbers, ReadAsAPlayerWouldWriteThem) {
    // Halves go away from zero, as 2.5 to 3 and -2.25 to -2.3. The decimal text is rounded and not
    // the float behind it, hence 0.35 gives 0.4. Seven digits are kept, zeros at the end of a
    // fraction fall away, and what rounds to zero loses its minus.
    const Row rows[] = {
        {0, "0", "0", "0", "0"},
        {0.15f * 100, "15", "15", "15", "15"},   // the product lies a little above 15
        {0.0075f * 100, "0.75", "1", "0.8", "0.75"},
        {2.5f, "2.5", "3", "2.5", "2.5"},
        {0.35f, "0.35", "0", "0.4", "0.35"},     // the float lies a little below 0.35
        {-2.25f, "-2.25", "-2", "-2.3", "-2.25"},
        {-0.04f, "-0.04", "0", "0", "-0.04"},
        {9.996f, "9.996", "10", "10", "10"},
        {1.f / 3, "0.3333333", "0", "0.3", "0.33"},
        {0.0000125f, "0.0000125", "0", "0", "0"},
        {12345678, "12345680", "12345680", "12345680", "12345680"},
        {3e9f, "3000000000", "3000000000", "3000000000", "3000000000"},
    };
    for (const Row& row : rows) {
        EXPECT_EQ(Numbers::general(row.value), row.general);
        EXPECT_EQ(Numbers::whole(row.value), row.whole) << row.general;
        EXPECT_EQ(Numbers::atMostOneDecimal(row.value), row.oneDecimal) << row.general;
        EXPECT_EQ(Numbers::atMostTwoDecimals(row.value), row.twoDecimals) << row.general;
    }
}

TEST(Numbers, GroupThousands) {
    const std::pair<long long, const char*> rows[] = {{0, "0"}, {999, "999"}, {1000, "1,000"}, {1234567, "1,234,567"}, {-123456, "-123,456"}};
    for (const auto& [value, text] : rows) EXPECT_EQ(Numbers::grouped(value), text);
}

TEST(Numbers, BecomeWholeWithoutOverflow) {
    EXPECT_EQ(Numbers::cut(-2.9f), -2);
    // Too large for an int, it stops at the greatest one.
    EXPECT_EQ(Numbers::cut(1e20f), 2147483647);
    // Halves go to the even neighbour here, while whole makes 3 of the same 2.5.
    EXPECT_EQ(Numbers::nearestEven(2.5f), 2);
    EXPECT_EQ(Numbers::nearestEven(3.5f), 4);
}

TEST(Numbers, ShowTimeSpans) {
    // Minutes, seconds and hundredths: 2 * 60 + 5 and 0.37. Negative time shows as zero.
    EXPECT_EQ(Numbers::stopwatch(125.37), "02:05:37");
    EXPECT_EQ(Numbers::stopwatch(-1), "00:00:00");
    // 25 * 3600 + 61 seconds: hours go on past a day, and the 0.9 is cut off.
    EXPECT_EQ(Numbers::hoursMinutesSeconds(90061.9), "25:01:01");
}

TEST(Dates, AreReadBackAsWritten) {
    for (const char* text : {"2031-04-09 17:05:00", "2024-02-29 23:59:59", "1999-12-31 00:00:00"}) {
        const auto time = dateFromText(text);
        ASSERT_TRUE(time) << text;
        EXPECT_EQ(dateText(*time), text);
    }
    // One second to midnight and nine after it, with no day between, as 2024 is a leap year.
    EXPECT_EQ(*dateFromText("2024-03-01 00:00:09") - *dateFromText("2024-02-29 23:59:59"), std::chrono::seconds{10});
}

TEST(Dates, SayWhenATextIsNone) {
    // The whole text must fit the one form, so a space at the end or a T in the middle is enough
    // to refuse it, as is a day that 2023 does not have.
    for (const char* text : {"", "soon", "2023-02-29 10:00:00", "2023-13-01 10:00:00", "2023-01-01 24:00:00", "2023-01-01 10:00:00 ", "2023-01-01T10:00:00",
                             "4/9/2031 5:05:00 PM"})
        EXPECT_FALSE(dateFromText(text)) << text;
}

TEST(Dates, FollowTheClockThatIsSet) {
    WallClock::set(*dateFromText("2031-04-09 17:05:00"));
    EXPECT_EQ(dateText(WallClock::now()), "2031-04-09 17:05:00");
    EXPECT_EQ(dayOfMonth(WallClock::now()), 9);
    // Later tests in the same process would otherwise still read the set time.
    WallClock::useSystem();
    EXPECT_NE(dateText(WallClock::now()), "2031-04-09 17:05:00");
}

}  // namespace
