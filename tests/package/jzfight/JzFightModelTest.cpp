/*
 * Checks the rules behind the JzFight screens without opening one. Models are fed with server
 * messages and with small tables that replace the game's own, and their answers are compared with
 * values worked out by hand.
 */
#include "core/utils/ServerClock.h"
#include "package/jzfight/JzFightTables.h"
#include "package/jzfight/model/JzFightBuffChoice.h"
#include "package/jzfight/model/JzFightModel.h"
#include "support/TableTest.h"
#include "support/TestGame.h"

using testing::ElementsAre;

namespace {

constexpr Timestamp kDay = 86400;

// Joins the state and the text of the tries, so "1 " with its trailing space means state 1 and no
// text.
std::string stateOf(const SC_JOURNEY_INFO& info) {
    JzFightModel model;
    model.parseJzFightInfo(info);
    const FeatureState state = *model.getJzFightState();
    return fmt::format("{} {}", static_cast<int>(state.state), state.times);
}

TEST(JzFightRules, TheDailyListCountsTriesButForTheLastDays) {
    TestGame game;
    const Timestamp now = serverTime();
    EXPECT_EQ(stateOf({}), "1 ") << "nothing has come yet";
    // Three of five tries are left, so two are used. Without leftTimes none is left, which gives
    // state 3. Once fewer than three days remain, the count is dropped and the state is 1 even
    // with no try left.
    EXPECT_EQ(stateOf({.resetTime = now + 3 * kDay + 1, .leftTimes = 3, .totalNum = 5}), "1 (2/5)");
    EXPECT_EQ(stateOf({.resetTime = now + 3 * kDay + 1, .totalNum = 5}), "3 (5/5)");
    EXPECT_EQ(stateOf({.resetTime = now + 3 * kDay - 60, .totalNum = 5}), "1 ");
}

TEST(JzFightRules, AwardsFollowRouteAndDifficulty) {
    TestGame game;
    game.setTable("journey_floor_config", R"({"1": {"award_coef_list": [[0, 10000], [1, 11500]]}})");
    game.setTable("journey_difficulty_config", R"({"1": {"award_coef": 10000}, "2": {"award_coef": 15000}})");
    JzFightModel model;
    model.parseJzFightInfo({.level = 1});
    // Coefficients count in ten-thousandths: 100 times 1.15 is 115, and 3 gives 3.45, cut to 3. At
    // level 2 the difficulty adds a factor of 1.5, so 100 becomes 172.5, cut to 172.
    EXPECT_EQ(model.getRewardRatio(1, 1).of(100), 115);
    EXPECT_EQ(model.getRewardRatio(1, 1).of(3), 3);
    EXPECT_EQ(model.getRewardRatio(1, 2).of(100), 0) << "no such route";
    EXPECT_EQ(model.getRewardRatio(9, 1).of(100), 0);
    model.parseJzFightInfo({.level = 2});
    EXPECT_EQ(model.getRewardRatio(1, 1).of(100), 172);
}

TEST(JzFightRules, MonstersKeepTheirPlaces) {
    TestGame game;
    // There is no second monster, so its slot stays empty and the third keeps its own, the boss
    // slot.
    game.setTable("pass_formation_config", R"({"1": {"monster1": 5, "monster3": 6}})");
    game.setTable("pass_hero_config", R"({"5": {"tid": 20401, "star": 4, "lev": 60}, "6": {"tid": 50509}})");
    JzFightModel model;
    model.parseJzFightInfo({.level = 2});
    const auto monsters = model.getMonsterData(1);
    // Level 60 from the table, raised by 2 at level 2.
    EXPECT_EQ(monsters[0]->hero_level, 62);
    EXPECT_FALSE(monsters[1]);
    EXPECT_EQ(monsters[JzFightModel::kBossSlot]->hero_tid, 50509);
}

TEST(JzFightRules, OneBuffOfEachTypeIsChosen) {
    TestGame game;
    JzFightBuffChoice choice({1102}, 2);
    EXPECT_TRUE(choice.choose(2101));
    // 1203 pushes out 1102, which is of the same type, and joins at the end. 3101 is of a new type
    // and has to wait until one of the two places is free.
    EXPECT_TRUE(choice.choose(1203)) << "in place of the first, though the list is full";
    EXPECT_THAT(choice.getIds(), ElementsAre(2101, 1203));
    EXPECT_FALSE(choice.choose(3101));
    choice.unchoose(2101);
    EXPECT_TRUE(choice.choose(3101));
    EXPECT_EQ(JzFightModel::countStars(choice.getIds()), 4);
}

}  // namespace
