/*
 * Checks the texts and calendar sums of TimeUtil against two clocks that disagree: the server's
 * stands still at kMonday, and the device's is seven days later. An expected value therefore also
 * tells which of the two clocks a function reads. Both clocks are placed in the fixture's Context
 * before a test body runs.
 */
#include "base/Clock.h"
#include "base/Error.h"
#include "core/utils/TimeUtil.h"

using namespace TimeUtil;

namespace {

// Read as UTC, this is 29103 seconds into the day, which makes 8 hours, 5 minutes and 3 seconds.
constexpr Timestamp kMonday = 1'749'456'303;  // 2025-06-09 08:05:03

struct FixedServerClock : ServerClock {
    Timestamp getServerTime() const override { return kMonday; }
};

/// The device is a week ahead of the server.
struct TimeUtilTest : testing::Test {
    TimeUtilTest() {
        context.emplace<Clock, VirtualClock>(kMonday + 7 * kDay);
        context.emplace<ServerClock, FixedServerClock>();
    }
    Context context;
};

}  // namespace

TEST_F(TimeUtilTest, DurationsChooseTheirFormByTheLargestUnit) {
    // The durations nest: 93784 is a day plus 7384, 7384 is two hours plus 184, and 184 is three
    // minutes plus 4. Each row thus shows one form per largest unit.
    const std::pair<std::string (*)(Seconds), const char*> cases[] = {
        {getHMSByTime2, "26:03:04 02:03:04 03:04 00:04"},
        {getTimeInShow2, "1天2小时 2小时 3分钟 4秒"},
        {getUITimeStr, "1天 2时 3分 4秒"},
        {getRemainTime2, "1天2小时 2小时3分4秒 0小时3分4秒 0小时0分4秒"},
        {getRemainTime3, "1天02时 02时03分 03分04秒 00分04秒"},
        {getRemainTime12, "1天02:03:04 02:03:04 00:03:04 00:00:04"},
        {getRemainTime13, "1天 2小时 3分 0分"},
        {getRemainTime15, "02:03:04 02:03:04 00:03:04 00:00:04"},
        {getRemainTime17, "1天02:03 02:03:04 00:03:04 00:00:04"},
        {getRemainTime18, "1天02小时 02小时03分 03分04秒 00分04秒"},
        {getMSByTime2, "1563分04秒 123分04秒 03分04秒 00分04秒"},
    };
    for (const auto& [write, texts] : cases)
        EXPECT_EQ(fmt::format("{} {} {} {}", write(93784), write(7384), write(184), write(4)), texts);
    // A negative duration borrows a whole day: -86400 + 86395 is -5, and 86395 seconds are
    // 23:59:55.
    EXPECT_THAT(getDHMSByTime(-5), testing::FieldsAre(-1, 23, 59, 55));
}

TEST_F(TimeUtilTest, AgesAndRemaindersCountFromTheServersTime) {
    EXPECT_EQ(getRemainTime(kMonday + 3661), "1时1分1秒");
    EXPECT_EQ(getRemainTime(kMonday - 5), "0时0分0秒");
    EXPECT_EQ(getTimeDescToDate2(kMonday + 500), "刚刚");
    EXPECT_EQ(getTimeDescToDate2(kMonday - 2 * kDay), "2天前");
    EXPECT_EQ(getTimeDescToMail2(kMonday - 30), "1分钟前");
    // 86399 seconds still count as hours, while a full 86400 switch to the date, written without
    // leading zeros.
    EXPECT_EQ(getTimeDescToDate(kMonday - kDay + 1), "23小时前");
    EXPECT_EQ(getTimeDescToDate(kMonday - kDay), "6-8  8:5");
    // These two go by the device's date, June 16, so the next day is June 17.
    EXPECT_FALSE(isToday(kMonday));
    EXPECT_EQ(getNextDayTime(5), getTimeByDate(2025, 6, 17, 5));
}

TEST_F(TimeUtilTest, TheCalendarRollsOver) {
    EXPECT_EQ(getTimeDesc(kMonday), "2025年6月9日 08时05分(星期一)");
    EXPECT_EQ(getWeekStr(kMonday - kDay), "周日");
    EXPECT_EQ(getTimeStrYMDHMS(getNextDayZeroTime(getTimeByDate(2024, 12, 31, 23))), "2025-01-01 00:00:00");
    EXPECT_EQ(getCurMonthDays(getTimeByDate(2024, 2, 10)), 29);
    // Ten digits give year, month, day and hour, so the 303 seconds past eight drop out.
    EXPECT_EQ(getTimeByString("2025060908").first, kMonday - 303);
    EXPECT_THROW(getTimeByString("2025"), Error);
    EXPECT_THROW(getTimeYMDHM(std::numeric_limits<Timestamp>::max()), Error);
}
