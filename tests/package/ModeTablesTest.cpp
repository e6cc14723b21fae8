/*
 * Checks lookups and choices in the tables of several game modes: which row applies, in which
 * order rows come, and what happens just outside a range. Questions about the player's state are
 * passed in as lambdas or plain numbers, so no running game is needed. Rows are mostly compared by
 * their keys, which keysIn collects in the order in which the rule returned them.
 */
#include "base/Ranges.h"
#include "package/activity/exchange/ExchangeTables.h"
#include "package/adventure/AdventureTables.h"
#include "package/arena/ArenaTables.h"
#include "package/common/RankBands.h"
#include "package/crossboss/CrossBossTables.h"
#include "package/crosswar/CrossWarTables.h"
#include "package/dup/daily/DupDailyTables.h"
#include "package/excursion/ExcursionTables.h"
#include "package/hotupdate/ExtTables.h"
#include "package/task/TaskTables.h"
#include "package/uncommonstep/DanTables.h"
#include "support/TableTest.h"

namespace {

using namespace ConfigManager;
using testing::ElementsAre;
using ModeTablesTest = TableTest;

template <class Rows>
std::vector<int> keysIn(const Rows& rows) {
    return mapped(rows, [](auto row) { return row.key(); });
}

TEST_F(ModeTablesTest, PacksComeInTableOrderOnceTheirLevelIsReached) {
    // Stands for the packs the player already has: substr drops "ext", and numbers up to 60 count
    // as present.
    const auto upToSixty = [](const std::string& pack) { return std::stoi(pack.substr(3)) <= 60; };
    EXPECT_FALSE(ExtRules::getNextPack(9, upToSixty));
    // At level 10 ext92 is the first pack that is open and missing. At 15 ext61 is open too and
    // wins, because it comes earlier in the table.
    EXPECT_EQ(ExtRules::getNextPack(10, upToSixty)->name, "ext92");
    EXPECT_EQ(ExtRules::getNextPack(15, upToSixty)->name, "ext61");
    EXPECT_EQ(ExtRules::getPackOfAnimation("E24161_QM"), "ext51");
    EXPECT_EQ(ExtRules::getPackOfAnimation("E1"), std::nullopt);
}

TEST_F(ModeTablesTest, CalendarDays) {
    // Just function 38 is reported as closed, so an activity that depends on it must not be
    // listed.
    const auto allButWorldBoss = [](int func) { return func != 38; };
    EXPECT_THAT(keysIn(TaskCalendarRules::getActivities(2, allButWorldBoss, 5)), ElementsAre(5));
    EXPECT_THAT(keysIn(TaskCalendarRules::getActivities(6, allButWorldBoss, std::nullopt)), ElementsAre(2, 3, 4));
}

TEST_F(ModeTablesTest, AdventureQuizAndPictures) {
    using namespace AdventureRules;
    EXPECT_EQ(getQuizReward(getAdventureFloorCfg(10)->brains_coin, {3, 2, 5}), 52883);
    // A result of {5, 0, 5} pays the 900 in full.
    EXPECT_EQ(getQuizReward(900, {5, 0, 5}), 900);
    // Picture numbers start again after nine: 18 gives picture 9, and 19 gives picture 1.
    EXPECT_EQ(getGridPicture(12, 18), "png/adventure/img/2/9.png");
    EXPECT_EQ(getGridPicture(999, 19), "png/adventure/img/1/1.png");
    // The sets keep each different order once. Twenty draws at 29 must give more than one, and a
    // shuffle that repeats itself twenty times is next to impossible. From 30 on the options stay
    // in table order.
    std::set<std::vector<int>> low, high;
    for (int i = 0; i < 20; ++i) {
        low.insert(drawOptionOrder(*getAdventureAnswerCfg(1), 29));
        high.insert(drawOptionOrder(*getAdventureAnswerCfg(1), 30));
    }
    EXPECT_GT(low.size(), 1u);
    EXPECT_THAT(high, ElementsAre(ElementsAre(1, 2, 3, 4)));
}

TEST_F(ModeTablesTest, DailyDungeonTriesAndRecommendation) {
    using namespace DailyDupRules;
    const DailyDupCfg& coins = *getDailyDupCfg(1);
    // Five tries at VIP level 5, less the one already used.
    EXPECT_EQ(getTriesLeft(coins, 5, 1), 4);
    EXPECT_EQ(getNextVip(coins, 5), 7);
    // No VIP level above 18 brings more tries, which is told by an empty result and not by a zero.
    EXPECT_EQ(getNextVip(coins, 18), std::nullopt);
    EXPECT_EQ(getRecommendedStage(coins, 0, 50, 0), 101);
    // Moving on takes more than 163000: the exact number stays at 104, and one more reaches 105.
    EXPECT_EQ(getRecommendedStage(coins, 104, 50, 163000), 104);
    EXPECT_EQ(getRecommendedStage(coins, 104, 50, 163001), 105);
    // Stage 109 is kept however large the last number is.
    EXPECT_EQ(getRecommendedStage(coins, 109, 50, 9999999), 109);
}

TEST_F(ModeTablesTest, ExcursionBoxesAndExchanges) {
    // The id is 3 * 10000 + 13, and the cell behind it counts from zero, so 13 becomes 12.
    EXPECT_EQ(ExcursionGrid::fromId(30013), (ExcursionGrid{3, 12}));
    // The bound itself isn't enough: 360 is still locked.
    EXPECT_FALSE(getExcursionCfg(1)->isUnlocked(360));
    EXPECT_TRUE(getExcursionCfg(1)->isUnlocked(361));
    const ItemCounts awards = ExcursionRules::getBoxAwards(*getExcursionCfg(1));
    EXPECT_EQ(awards.front(), (ItemCount{41, 1}));
    EXPECT_EQ(awards.back(), (ItemCount{17009, 60}));
    // The answer is how many times the whole need fits into the stock, so one missing item makes
    // it zero.
    EXPECT_EQ(ExchangeRules::getMaxCount(getExchangeConfig(1)->need_item, holding({{40101, 10}, {1, 250}})), 2);
    EXPECT_EQ(ExchangeRules::getMaxCount(getExchangeConfig(1)->need_item, holding({})), 0);
}

TEST_F(ModeTablesTest, RanksDansAndWarsAreFound) {
    // Ranks 0 and 100000 lie outside the bands and give key 0. Rank 5 shows that a band covers
    // several ranks, as its key is 4.
    for (const auto& [rank, key] : std::map<int, int>{{0, 0}, {1, 1}, {5, 4}, {99999, 12}, {100000, 0}})
        EXPECT_EQ(findRankBand(getArenaAwardCfg(), rank).key(), key) << rank;
    EXPECT_EQ(findRankBand(getArenaAwardCfg(), 3)->getWeekly(true), (ItemCounts{{50003, 1}, {3, 364}, {8, 3636}}));
    // The pointer to member chooses which reward column a dan must have filled. The highest dan
    // comes first.
    const auto dans = keysIn(DanRules::getAwardDans(&DanCfg::first_reward));
    EXPECT_EQ(std::pair(dans.front(), dans.back()), std::pair(22, 2));
    EXPECT_DOUBLE_EQ(DanRules::getSeasonBars(*getArenaEliteCfg(2), 20, 13).value, 30);
    EXPECT_EQ(DanRules::getSeasonBars(*getArenaEliteCfg(2), 0, 13).label, "13");
    // The argument isn't the key: 0 finds the row with key 2, and 1 finds none.
    EXPECT_EQ(getCrossWarCfg(0).key(), 2);
    EXPECT_FALSE(getCrossWarCfg(1));
    // The lambda opens just the mode with key 4, which moves to the front. Closed modes stay in
    // the list and keep their order.
    EXPECT_THAT(keysIn(CrossHubRules::getModes([](int func) { return func == 62; })), ElementsAre(4, 1, 2, 3, 5));
}

}  // namespace
