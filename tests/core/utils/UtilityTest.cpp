/*
 * Pins down the edge cases of the small helpers for text, geometry, colours, paths, screen sizes
 * and logging. Most calls are plain functions whose result is compared at once. ScreenAdapter is
 * tested on objects of its own instead of the shared one, and the log test puts a sink into the
 * Logger to collect the lines that get through.
 */
#include "core/utils/ColorUtil.h"
#include "core/utils/LogUtil.h"
#include "core/utils/MathUtil.h"
#include "core/utils/PathUtil.h"
#include "core/utils/ScreenAdapter.h"
#include "core/utils/Utility.h"

using testing::FieldsAre;

TEST(Utility, FormatsAndEncodes) {
    Context context;
    // Placeholders count from 1, so {0}, {3} and the lone brace stay as they are. An inserted text
    // isn't searched again: the "{2}" put in for {1} survives.
    EXPECT_EQ(utility::format("{0}{{1}}{2}{3}{", {"{2}", "b"}), "{0}{{2}}b{3}{");
    EXPECT_EQ(utility::format_t("{who} {what}", {{"who", "Lu Bu"}}), "Lu Bu {what}");
    // A space becomes a plus, so a real plus has to be escaped. The Chinese character is escaped
    // as its three UTF-8 bytes.
    EXPECT_EQ(utility::urlEncode("a b+_.-汉"), "a+b%2B%5F.-%E6%B1%89");
    EXPECT_THAT(utility::gen_uuid(),
                testing::MatchesRegex("[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}"));
    EXPECT_EQ(utility::getRounding(-2.7), -3);
    EXPECT_EQ(utility::getRounding(1.236, 2), 1.24);
    // 3725 seconds are 1:02:05, and the flag leaves out the hour.
    EXPECT_EQ(utility::turnSecondToString(3725, true), "02:05");
    EXPECT_EQ(utility::formatAboutTime(86399), "23小时");
    // 86000 + 400 is 86400, the moment when it is 08:00 on January 2 at UTC+8.
    EXPECT_EQ(utility::formatTimeFromConfig({1970, 1, 2, 8}, 400), 86000);
}

TEST(Utility, CountsCutsAndFiltersByCharacter) {
    EXPECT_THAT(utility::countCharacters("关羽ab12"), FieldsAre(6, 2, 2));
    EXPECT_EQ(utility::GetMaxLenStrWithDot("关羽ab", 4), "关羽ab");
    EXPECT_EQ(utility::GetMaxLenStrWithDot("关羽ab", 1), "关...");
    // The character that reaches the width is still taken, so a width of 0 gives one byte, and 3
    // takes in the three bytes of the last character. With -1 the text is measured to its end.
    for (const auto& [width, bytes] : {std::pair{0, 1}, {2, 2}, {3, 5}, {-1, 5}})
        EXPECT_EQ(utility::GetUTFLenWithCount("ab汉", width), bytes);
    // A stray continuation byte and the overlong pair C0 80 are dropped, and reading goes on
    // behind them.
    EXPECT_THAT(utility::StringToTable("\x80x\xC0\x80汉"), testing::ElementsAre("x", "汉"));
    EXPECT_EQ(utility::filter_spec_chars("a汉。°，é😀\xE6\xB1"), "a汉，é");
    // At the first letter "ab" is taken although "abc" would fit too. The search goes on behind
    // it, so "bc" is not found, and a hit becomes three stars whatever its length.
    EXPECT_THAT(utility::filterSensitiveWords("abcd汉ab", {"ab", "abc", "bc"}), FieldsAre("***cd汉***", 2));
}

TEST(MathUtil, HeadingsAndDirections) {
    using namespace SceneDefine;
    // Headings run clockwise from straight up. Straight left comes out as -90, so the check
    // against get_angle_from_2point first passes the heading through clamp_degree_in_360.
    const std::tuple<Vec2, double, Direction> cases[] = {
        {{0, 1}, 0, DIRECTION_UP},      {{1, 1}, 45, DIRECTION_RIGHT_UP},
        {{1, 0}, 90, DIRECTION_RIGHT},  {{1, -1}, 135, DIRECTION_RIGHT_DOWN},
        {{0, -5}, 180, DIRECTION_DOWN}, {{-1, -1}, 225, DIRECTION_LEFT_DOWN},
        {{-1, 0}, -90, DIRECTION_LEFT}, {{-1, 1}, 315, DIRECTION_LEFT_UP}};
    for (const auto& [to, heading, direction] : cases) {
        EXPECT_DOUBLE_EQ(MathUtil::point2PointAngle({}, to), heading);
        EXPECT_DOUBLE_EQ(utility::get_angle_from_2point({}, to).value(), MathUtil::clamp_degree_in_360(heading));
        EXPECT_EQ(MathUtil::getDirectionByPoint({}, to), direction);
    }
    // The way is (-6, 8) with length 10, so 5 units along it add (-3, 4) to the start. Equal
    // points give no direction, and the start comes back.
    EXPECT_EQ(MathUtil::getDistantPoint({1, 1}, {-5, 9}, 5), Vec2(-2, 5));
    EXPECT_EQ(MathUtil::getDistantPoint({1, 1}, {1, 1}, 5), Vec2(1, 1));
    EXPECT_EQ(utility::get_normal(-45), Vec2(-1, 0));
    // This is exactly the sine of -270 degrees; the extra half degree would give about 0.99996.
    EXPECT_EQ(CosSinUtil::sin(-270.5), 1);
}

TEST(MathUtil, HitTests) {
    // The distance is 5, equal to 2 + 3, so circles that just touch don't count as a hit.
    EXPECT_FALSE(MathUtil::isInCircle({}, {3, 4}, 2, 3));
    // The point lies 5 to the side of the line, so the last argument decides: 5.01 takes it in and
    // 4.99 does not.
    EXPECT_TRUE(MathUtil::isInRectangle({}, {0, 10}, {5, 14}, 4, 5.01));
    EXPECT_FALSE(MathUtil::isInRectangle({}, {0, 10}, {5, 14}, 4, 4.99));
    // The distance is about 6.4, within 6 + 1. The extra 1 does not widen the angle: (5, 4) is 39
    // degrees off the axis and inside the half angle of 45, (4, 5) is 51 degrees off and outside.
    EXPECT_TRUE(MathUtil::isInSector({}, {1, 0}, {5, 4}, 6, 90, 1));
    EXPECT_FALSE(MathUtil::isInSector({}, {1, 0}, {4, 5}, 6, 90, 1));
    EXPECT_EQ(MathUtil::lineCrossPt({}, {4, 4}, {1, 0}, {1, 9}), Vec2(1, 1));
    EXPECT_FALSE(MathUtil::lineCrossPt({}, {4, 4}, {1, 2}, {1, 9}));
    EXPECT_TRUE(utility::is_segment_rect_intersect({-5, 0}, {15, 10}, {0, 0, 10, 10}));
    // The segment lies on x + y = 21 and passes the corner (10, 10), whose sum is 20, although the
    // bounding boxes overlap.
    EXPECT_FALSE(utility::is_segment_rect_intersect({8, 13}, {13, 8}, {0, 0, 10, 10}));
    // Despite the name this rounds to the nearest: 12.5 tenths become 13, and 12.05 become 12.
    EXPECT_EQ(MathUtil::getFloorDecimal(1.25, 1), 1.3);
    EXPECT_EQ(MathUtil::getFloorDecimal(1.205, 1), 1.2);
}

TEST(ColorUtil, FindsAColourAnywhereInAText) {
    // A broken "#x" is skipped, digits after the sixth are ignored, two numbers alone are no
    // colour, and a hex colour wins over a triple that stands before it.
    for (const char* text : {"#67de45", "#x#67DE45ff", "1,2 rgb(103,222,69)", "1,2,3 #67de45"})
        EXPECT_EQ(ColorUtil::parseStr(text), ColorUtil::GREEN2) << text;
    EXPECT_THAT([] { ColorUtil::parseStr("red"); }, testing::ThrowsMessage<Error>("parse color str fail: red"));
    EXPECT_FALSE(ColorUtil::TINT_COLOR_LIST[0]);
    EXPECT_EQ(ColorUtil::TINT_COLOR_LIST[5], ColorUtil::TINT_RED);
}

TEST(PathUtil, FillsItsPatterns) {
    EXPECT_EQ(PathUtil::getBattleBg(12), "battle/battle_bg/12/b_bg.jpg");
    EXPECT_EQ(PathUtil::getHeroQualityIcon(5), "common_1009.png");
    EXPECT_EQ(PathUtil::getHeroQualityIcon(7), "common_1010.png");
}

TEST(ScreenAdapter, FitsTallAndWideScreens) {
    ScreenAdapter tall, wide;
    // The smaller ratio to 720 by 1280 sets the scale. Here that is 1080 / 720 = 1.5, leaving a
    // height of 2340 / 1.5 = 1560, and 1560 / 1280 gives 1.21875. The wide screen gets 1024 / 1280
    // = 0.8 and a width of 768 / 0.8 = 960.
    tall.fit({1080, 2340});
    EXPECT_EQ(std::tuple(tall.UIScale, tall.noborderScale, tall.moneyBarHeight), std::tuple(1.5, 1.21875, 60));
    EXPECT_EQ(tall.adjustDesignSize, Size(720, 1560));
    wide.fit({768, 1024});
    EXPECT_DOUBLE_EQ(wide.adjustDesignSize.width, 960);
    EXPECT_DOUBLE_EQ(wide.moneyBarHeight, 80);
    // The notch adds to the height found by fit, here 60 + 48 and below 80 + 30, so fit has to
    // come first.
    tall.makeRoomForNotch(1080);
    EXPECT_EQ(std::pair(tall.moneyBarHeight, tall.mainuiBottomHeight), std::pair(108.0, 148.0));
    wide.makeRoomForNotch(828);
    EXPECT_DOUBLE_EQ(wide.moneyBarHeight, 110);
}

TEST(LogUtil, TheFilterPassesOnlyItsKeyword) {
    Context context;
    std::vector<std::string> lines;
    context.emplace<Logger>().sink = [&](LogLevel, std::string_view line) { lines.emplace_back(line); };
    LogUtil::logInfo("in every build");
    LogUtil::logBattleTrace("off");
    // From here on the keyword must match. Even errors are held back if they have none or another
    // one, while before this call a line without a keyword passed and the battle trace did not.
    LogUtil::init(LogUtil::kBattleTraceKeyword, true);
    LogUtil::logError("no keyword");
    LogUtil::logError("another keyword", "net");
    LogUtil::logBattleTrace("round 1");
    EXPECT_THAT(lines, testing::ElementsAre("in every build", "[battle] round 1"));
}
