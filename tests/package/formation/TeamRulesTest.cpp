/*
 * Checks the rules for placing heroes, testing conditions, filling a team automatically and
 * grading camp bonuses. The heroes come from the test game's own roster, so a TestGame must exist
 * before hero() or strongestFirst() is called. The expected ids and cells depend on that roster
 * and on its order of strength.
 */
#include "FormationTestKit.h"
#include "package/formation/model/CampBonus.h"
#include "package/formation/model/TeamRules.h"

namespace {

using namespace formationtest;
using enum FormationCondition::Kind;
using testing::ElementsAre;

// Camps run up to kGod and jobs follow, each with its own numbering, so kWei and kMage are both 2.
constexpr int kWu = 1, kWei = 2, kShu = 3, kGod = 4, kMage = 2, kWarrior = 3, kTank = 4;

Cells cellsOf(const TeamDraft& team) {
    return formationtest::cellsOf(team.toTeam(Formation_Type::Main).list);
}

std::vector<int> idsOf(const TeamDraft& team) {
    return mapped(team.getHeroes(), [](const Ref<HeroVo>& each) { return std::stoi(each->getId().value); });
}

HeroList heroes(const std::vector<int>& ids) {
    return mapped(ids, hero);
}

HeroList strongestFirst() {
    HeroList all = HeroController::get().getModel().getHeroList();
    TeamRules::sortStrongestFirst(all);
    return all;
}

TEST(FormationRules, AHeroTakesTheFirstFreeCellOfItsColumns) {
    TestGame game;
    TeamDraft team;
    // Two of the back row, two of the middle, and then three of the front.
    EXPECT_THAT(mapped(heroes({103, 104, 101, 102, 111, 113, 120}), [&](const auto& each) { return team.place(each); }),
                ElementsAre(8, 2, 4, 5, 6, 11, std::nullopt));
    // Five cells and the substitute's cell 11 hold six heroes; the seventh gets no cell.
    EXPECT_EQ(team.size(), 6);

    // Everyone moves to the matching cell of the new formation, such as 103 from 8 to 7, but the
    // substitute stays on 11.
    team.changeFormation(2);
    EXPECT_EQ(cellsOf(team), (Cells{{7, 103}, {9, 104}, {5, 101}, {1, 102}, {3, 111}, {11, 113}}));
    // A formation that does not exist has no cells, so just the substitute is left.
    team.changeFormation(99);
    EXPECT_EQ(cellsOf(team), (Cells{{11, 113}}));
}

TEST(FormationRules, ConditionsCountCampsAndJobs) {
    TestGame game;
    const HeroList shuWarriors = heroes({101, 102}), mixed = heroes({101, 102, 103});
    // Each row gives a condition, then the answer for 101 and 102, then the answer once 103 of Wu
    // joins. An Only condition also needs its number: two warriors pass for 2 and fail for 3. A
    // Prefer condition passes even without a single god.
    const std::tuple<FormationCondition, bool, bool> cases[] = {
        {{AtMostOfCamp, kWu, 0}, true, false},  {{AtLeastOfCamp, kWu, 1}, false, true},
        {{AtMostOfJob, kMage, 0}, true, false}, {{AtLeastOfJob, kWarrior, 3}, false, false},
        {{PreferCamp, kGod, 5}, true, true},    {{OnlyCamp, kShu, 2}, true, false},
        {{OnlyJob, kWarrior, 2}, true, false},  {{OnlyJob, kWarrior, 3}, false, false},
    };
    for (const auto& [condition, forShu, forMixed] : cases) {
        SCOPED_TRACE(static_cast<int>(condition.type));
        EXPECT_EQ(TeamRules::meets(shuWarriors, condition), forShu);
        EXPECT_EQ(TeamRules::meets(mixed, condition), forMixed);
    }
}

TEST(FormationRules, FillsTryToMeetTheirConditions) {
    TestGame game;
    struct Case {
        std::string_view what;
        std::optional<FormationCondition> first, second;
        std::vector<int> ids;
    };
    // With one mage at most, 103 uses up the allowance and 104 is passed over. When three gods are
    // wanted but just 105 and 110 exist, the strongest others fill the remaining places; under
    // OnlyCamp those places stay empty.
    const Case cases[] = {
        {"none", {}, {}, {101, 102, 103, 104, 105}},
        {"no Shu", {{AtMostOfCamp, kShu, 0}}, {}, {103, 104, 105, 106, 108}},
        {"one mage at most", {{AtMostOfJob, kMage, 1}}, {}, {101, 102, 103, 105, 106}},
        {"more gods than there are", {{AtLeastOfCamp, kGod, 3}}, {}, {105, 110, 101, 102, 103}},
        {"two tanks", {{AtLeastOfJob, kTank, 2}}, {}, {111, 113, 101, 102, 103}},
        {"Wei preferred", {{PreferCamp, kWei}}, {}, {104, 108, 113, 120, 125}},
        {"only gods", {{OnlyCamp, kGod, 3}}, {{AtLeastOfJob, kTank, 1}}, {105, 110}},
        {"two lower bounds", {{AtLeastOfJob, kTank, 1}}, {{AtLeastOfCamp, kGod, 2}}, {111, 105, 110, 101, 102}},
        {"the lower bound first", {{AtMostOfJob, kWarrior, 1}}, {{AtLeastOfCamp, kShu, 2}}, {107, 111, 101, 103, 104}},
        {"two upper bounds", {{AtMostOfJob, kMage, 2}}, {{AtMostOfCamp, kShu, 1}}, {101, 103, 104, 105, 106}},
    };
    for (const auto& [what, first, second, ids] : cases) {
        TeamDraft team;
        // This substitute appears in none of the expected lists, so a fill has to clear cell 11 as
        // well.
        team.put(11, hero(126));
        TeamRules::mixCondSelect(team, {strongestFirst()}, first, second);
        EXPECT_EQ(idsOf(team), ids) << what;
    }
}

TEST(FormationRules, AFillSkipsTheDeadAndEndsWithTheSubstitute) {
    TestGame game;
    TeamDraft team;
    // Asks for six heroes, the last of whom becomes the substitute. The predicate makes the fill
    // pass over 104 and 105, whom the plain fill above takes.
    const TeamRules::ConditionFill fill{strongestFirst(), 6, [](const HeroVo& each) { return each.getStar() == 10; }};
    TeamRules::singCondOneKey(team, fill, {});
    EXPECT_THAT(idsOf(team), ElementsAre(101, 102, 103, 106, 107, 108));
    EXPECT_EQ(team.heroAt(11), hero(108));

    TeamRules::singCondOneKey(team, fill, {{OnlyCamp, kShu, 1}});
    // The earlier six are not kept when the second fill finds nobody.
    EXPECT_EQ(team.size(), 0);
}

TEST(FormationRules, CampBonusLevels) {
    TestGame game;
    using Levels = std::vector<std::pair<int, int>>;
    const auto levelsOf = [](const std::vector<int>& ids) {
        TeamDraft team;
        for (const int id : ids) team.place(hero(id));
        Levels levels;
        for (const CampBonusGroup& group : getCampBonusGroups(team.getHeroes()))
            if (group.level != 0) levels.emplace_back(group.quality, group.level);
        return levels;
    };
    // Three Shu heroes reach level 2 and two of Wei level 1. In the next line a lone god is enough
    // for level 1.
    EXPECT_EQ(levelsOf({104, 108, 101, 102, 107}), (Levels{{kShu, 2}, {kWei, 1}}));
    EXPECT_EQ(levelsOf({105, 103, 109, 114, 115}), (Levels{{kWu, 3}, {kGod, 1}}));
    // The sixth is the substitute.
    EXPECT_EQ(levelsOf({101, 103, 104, 105, 106, 102}), (Levels{{6, 1}}));
}

}  // namespace
