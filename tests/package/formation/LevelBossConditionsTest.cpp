/*
 * Checks which of a level boss's conditions a team fails, using drafts built from star counts. The
 * result holds a text for each failed condition, so an unset field means that the condition is
 * met.
 */
#include "package/formation/model/LevelBossConditions.h"
#include "package/formation/model/TeamDraft.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/hero/vein/HeroVeinTables.h"
#include "support/TestGame.h"

namespace {

constexpr int kShuGeneral = 30508, kWuGeneral = 10501;
constexpr TextId kStars{1}, kCamp{2};

class LevelBossConditions : public testing::Test {
protected:
    /// The first stands on cell 1 and so on; the sixth is the substitute.
    static TeamDraft teamOf(const std::vector<int>& stars, int tid = kShuGeneral) {
        TeamDraft team;
        int cell = 0;
        for (const int star : stars) team.put(++cell == 6 ? 11 : cell, make<HeroDemoVo>(tid, star));
        return team;
    }

    TestGame game{{.boot = Boot::Loaded}};
    // The star condition asks for two heroes of at least 6 stars and one of at least 10.
    const LevelBossCfg boss{.condition_list = {{1, {{2, 6}, {1, 10}}, kStars}, {2, {{2, 3, 2}}, kCamp}}};
};

}  // namespace

// A 10-star hero cannot fill both entries: {10, 7} leaves one hero where two are needed, while
// {10, 7, 7} is enough.
TEST_F(LevelBossConditions, TheStrongestHeroesServeOneEntryOnly) {
    for (const auto& [stars, isMet] : {std::pair<std::vector<int>, bool>{{10, 7, 7}, true},
                                       {{10, 7}, false},
                                       {{10, 10}, false},
                                       {{10, 10, 10}, true},
                                       {{7, 7, 7}, false}})
        EXPECT_EQ(!checkCondition(teamOf(stars), boss).star, isMet) << stars.size() << " from " << stars.front();
}

TEST_F(LevelBossConditions, TheSubstituteCountsForNothing) {
    TeamDraft team = teamOf({10, 7});
    // On a counted cell this hero would complete {10, 7, 7}.
    team.put(11, make<HeroDemoVo>(kShuGeneral, 7));
    EXPECT_EQ(checkCondition(team, boss).star, kStars);
    EXPECT_EQ(checkCondition(team, boss).jobOrCamp, std::nullopt);
    EXPECT_EQ(checkCondition(teamOf({10, 7, 7}, kWuGeneral), boss).jobOrCamp, kCamp);
}
