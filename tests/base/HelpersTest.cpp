/*
 * Tests the small helpers for text, numbers and lists at their edges: partial and empty input,
 * negative and overflowing numbers, equal sort keys, and positions past the end of a list.
 */
#include "base/Error.h"
#include "base/Numbers.h"
#include "base/Ranges.h"
#include "base/Ref.h"
#include "base/Text.h"

using testing::ElementsAre;

// 0.1 + 0.2 differs from 0.3 only in the seventeenth digit, so the rounding hides it. 1e14 has
// fifteen digits before the point, one too many, and is written with an exponent.
TEST(Text, WritesNumbersWithFourteenDigits) {
    const std::pair<double, const char*> cases[] = {{5, "5"},        {0.1 + 0.2, "0.3"},
                                                    {-0.0, "0"},     {1.0 / 3, "0.33333333333333"},
                                                    {1e14, "1e+14"}, {12345678.5, "12345678.5"}};
    for (const auto& [number, text] : cases) EXPECT_EQ(toText(number), text);
}

TEST(Text, ParsesOnlyWholeTexts) {
    EXPECT_EQ(parseNumber(" +1.5e2 "), 150);
    EXPECT_EQ(parseInteger("-9000000000"), -9'000'000'000);
    for (const char* bad : {"", "12a", "nan", "inf", "+-1", "1 2"}) EXPECT_FALSE(parseNumber(bad)) << bad;
    // 9000000000 is a whole number but above the 2147483647 that an `int` holds, so it is refused,
    // not cut.
    for (const char* bad : {"1.5", "9000000000"}) EXPECT_FALSE(parseInt(bad)) << bad;
}

TEST(Text, SplitsAndReplaces) {
    EXPECT_THAT(split("&a&", "&"), ElementsAre("", "a", ""));
    // The limit is the number of parts, and what follows them is dropped, here the `c`.
    EXPECT_THAT(split("a<br/>b<br/>c", "<br/>", 2), ElementsAre("a", "b"));
    EXPECT_THAT(split("abc", ""), ElementsAre("abc"));
    EXPECT_THAT(splitAny(",a,#b,", ",#"), ElementsAre("a", "b"));
    // The search goes on behind the inserted text. Looking at it again would find `a` without end.
    EXPECT_EQ(replaceAll("aXa", "a", "aa"), "aaXaa");
    EXPECT_EQ(trim(" \n"), "");
}

TEST(Numbers, DivisionRoundsDownAndNeverTraps) {
    constexpr std::int64_t kLowest = std::numeric_limits<std::int64_t>::min();
    // Each row holds a, b, the quotient rounded down, the rest and the quotient rounded up. For -7
    // and 2, -3.5 goes down to -4, and the rest is -7 + 8 = 1, with the sign of the divisor. In
    // the last row the true quotient is one above the largest value, so the lowest comes back.
    const std::array<std::int64_t, 5> cases[] = {{7, 2, 3, 1, 4},
                                                 {-7, 2, -4, 1, -3},
                                                 {7, -2, -4, -1, -3},
                                                 {-6, 2, -3, 0, -3},
                                                 {kLowest, -1, kLowest, 0, kLowest}};
    for (const auto& [a, b, down, rest, up] : cases)
        EXPECT_EQ(std::tuple(floorDiv(a, b), floorMod(a, b), ceilDiv(a, b)), std::tuple(down, rest, up));
    EXPECT_THROW(floorDiv(1, 0), Error);
    EXPECT_EQ(realMod(-1.25, 1), 0.75);
}

TEST(Numbers, ConversionsRoundHalfUpAndSaturate) {
    // Halves go up, not away from zero, so -2.5 gives -2. The fourth number is the last below one
    // half: adding 0.5 and rounding down would give 1, as the sum itself rounds to 1.
    const std::pair<double, int> cases[] = {{2.5, 3}, {-2.5, -2},       {-2.7, -3},          {0.49999999999999994, 0},
                                            {NAN, 0}, {1e300, INT_MAX}, {-INFINITY, INT_MIN}};
    for (const auto& [number, whole] : cases) EXPECT_EQ(roundToInt(number), whole) << number;
    EXPECT_EQ(toInt64(0x1p63), std::numeric_limits<std::int64_t>::max());
    // When the bounds are crossed, the upper one wins.
    EXPECT_EQ(clampTo(5, 10, 1), 1);
}

TEST(Ranges, KeysReachThroughRefsAndSortsAreStable) {
    struct Hero {
        int id, level;
        int getLevel() const { return level; }
    };
    std::vector heroes{make<Hero>(1, 5), make<Hero>(2, 9), make<Hero>(3, 5)};
    sortByDescending(heroes, &Hero::getLevel);
    EXPECT_THAT(mapped(heroes, &Hero::id), ElementsAre(2, 1, 3));
    EXPECT_EQ(sumOf(heroes, &Hero::level), 19);
    // Of the two heroes at level 5 the first is found, and the pointer leads into the vector
    // itself, so it is compared before the erasing moves the elements.
    EXPECT_EQ(findBy(heroes, &Hero::level, 5), &heroes[1]);
    EXPECT_TRUE(eraseFirstIf(heroes, [](const auto& hero) { return hero->level == 5; }));
    EXPECT_THAT(mapped(heroes, &Hero::id), ElementsAre(2, 3));
}

TEST(Ranges, SlicesReversesAndShuffles) {
    Context context;
    std::vector list{1, 2, 3, 4, 5, 6};
    // Positions count from 1 and include the end, so 5 to 9 is cut to the last two elements.
    EXPECT_THAT(subTable(list, 5, 9), ElementsAre(5, 6));
    EXPECT_THAT(subTable(list, 2, 0), ElementsAre(2));
    EXPECT_THAT(subTable(list, 7, 9), ElementsAre());
    // The list is handed over to `reverseTable` and is empty afterwards.
    std::vector reversed = reverseTable(list);
    EXPECT_THAT(list, ElementsAre());
    EXPECT_THAT(reversed, ElementsAre(6, 5, 4, 3, 2, 1));
    randSort(reversed);
    EXPECT_THAT(reversed, testing::AllOf(testing::UnorderedElementsAre(1, 2, 3, 4, 5, 6),
                                         testing::Not(ElementsAre(6, 5, 4, 3, 2, 1))));
}
