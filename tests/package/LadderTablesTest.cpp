/*
 * Checks the rules that climb level tables, such as costs, gains, limits and the end of a ladder,
 * against the numbers in the game's own tables. A test gets a row or level, hands the rule a stock
 * of items and compares the answer. Where a rule refuses although the stock is plenty, something
 * other than the price stands in the way. A change in the tables can therefore change the expected
 * numbers.
 */
#include "package/artifact/ArtifactTables.h"
#include "package/beauty/BeautyTables.h"
#include "package/dragon/DragonTables.h"
#include "package/hero/vein/HeroVeinTables.h"
#include "package/landStrength/LandStrengthTables.h"
#include "support/TableTest.h"

namespace {

using namespace ConfigManager;
using LadderTablesTest = TableTest;

TEST_F(LadderTablesTest, LandStrengthRaisesSixAttributesInTurn) {
    using namespace LandStrengthRules;
    const DishaCampCfg& camp = *getDishaCampCfg(2);
    // Each level raises one attribute and the six take turns. Level 1 has raised just the first,
    // and level 7 is one full round plus the first again, 18 + 18 = 36. Attributes not yet raised
    // are listed with zero.
    EXPECT_EQ(getAttrs(camp, 1), (AttrValues{{172, 18}, {118, 0}, {176, 0}, {120, 0}, {103, 0}, {146, 0}}));
    EXPECT_EQ(getAttrs(camp, 7), (AttrValues{{172, 36}, {118, 12}, {176, 18}, {120, 12}, {103, 2}, {146, 24}}));
    // Thirteen levels are two rounds and one more, so the next gain falls to the second attribute.
    EXPECT_EQ(getNextGain(camp, 13), (AttrValue{118, 12}));
    EXPECT_EQ(getNextStep(camp, 0)->getCost(true), (ItemCounts{{17016, 504}, {1, 201600}}));
    EXPECT_EQ(getNextStep(camp, camp.up.back().lv), nullptr);
}

TEST_F(LadderTablesTest, ArtifactLimitsRefundsAndFusion) {
    using namespace ArtifactRules;
    const ArtifactCfg& artifact = *getArtifactCfg(1);
    // The stock is exactly the price, which is enough; one coin less is refused.
    EXPECT_TRUE(canLevelUp(artifact, {.level = 2}, holding({{72001, 4}, {1, 9800}})));
    EXPECT_FALSE(canLevelUp(artifact, {.level = 2}, holding({{72001, 4}, {1, 9799}})));
    // Goods don't help here: a hall of 19 is too low for the step after level 11.
    EXPECT_FALSE(canLevelUp(artifact, {.level = 11, .hall = 19}, plenty));
    EXPECT_FALSE(canRefine(artifact, {.level = 2}, plenty));
    EXPECT_TRUE(canRefine(artifact, {.level = 3}, plenty));
    // The offer stops at 11, although 99 is passed in.
    EXPECT_EQ(getSealsOffered(artifact, 3, 4, 99), 11);
    EXPECT_EQ(getFixedAttrs(artifact, 1, 2),
              (AttrValues{{102, 476}, {100, 56}, {118, 100}, {120, 100}, {119, 100}, {121, 100}}));
    EXPECT_EQ(getModelId(artifact, 2), 60006);
    EXPECT_FALSE(canRaiseForm(*getArtifactMagicCfg(1), 0, plenty));
    EXPECT_TRUE(canRaiseForm(*getArtifactMagicCfg(2), 7, holding({{38185, 700}, {1, 4000000}})));
    EXPECT_EQ(getRefundForTimeLeft(*getArtifactMagicCfg(4), 8 * 86400), (ItemCount{38185, 400}));
    EXPECT_EQ(getFusion(holding({{38225, 3}})).value().product, (ItemCount{38185, 90}));
}

TEST_F(LadderTablesTest, BeautyLaddersAreSearchedByBeautyAndLevel) {
    using namespace BeautyRules;
    EXPECT_EQ(getSkill(2, 11)->skill_id, 700111);
    EXPECT_FALSE(canRaiseSkill(1, 99, 11, plenty));
    EXPECT_TRUE(canRaiseFavor(1, 4, 5, plenty));
    EXPECT_FALSE(canRaiseFavor(1, 9, 6, plenty));
    EXPECT_EQ(attrValueOf(getFavorAttrs(1, 7), 118), 60);
    // Level 1 takes 80, so 10 were missing at 70, and 6 more lie in the next level.
    EXPECT_EQ(getExpGained(1, {1, 70}, {2, 6}), 16);
    // Levels that are skipped count in full: 128 for level 2 and 159 for level 3 lie between the
    // two remainders.
    EXPECT_EQ(getExpGained(1, {1, 70}, {4, 6}), 10 + 128 + 159 + 6);
    const auto allRead = [](int) { return true; };
    // The first chapter opens at 50. If nothing has been read, even 99 leads no further than that
    // chapter.
    EXPECT_EQ(getCurrentChapter(49, allRead), std::nullopt);
    EXPECT_EQ(getCurrentChapter(50, allRead), 1);
    EXPECT_EQ(getCurrentChapter(99, [](int) { return false; }), 1);
}

TEST_F(LadderTablesTest, TheVeinScalesTheDragonButNotItsBalls) {
    // After the tenth rung of step 0 the ladder goes on in step 1, while 210 in step 3 is its end.
    EXPECT_EQ(DragonRules::getNextRung(0, 10)->step, 1);
    EXPECT_FALSE(DragonRules::getNextRung(3, 210));
    EXPECT_EQ(DragonRules::getUpgradeCost(0, 2), (ItemCounts{{10425, 6}, {1, 120000}}));
    EXPECT_EQ(DragonRules::getDecomposeYield(*DragonRules::getEvolution(5110, 5), 2), (ItemCount{10425, 5660}));

    using namespace DragonVeinRules;
    const AttrValues vein = getAttrs(*getDragonDestinyCfg(1), 9);
    EXPECT_EQ(attrValueOf(vein, 100), 2200);
    EXPECT_EQ(attrValueOf(vein, 102), 11000);
    // The vein's bonus applies to the rung alone. What ball 1001 gives is added unscaled, so the
    // sum is written in two parts.
    const AttrValues dragon = DragonRules::getAttrs(*DragonRules::getRung(0, 1), getDragonBonus(9), std::array{1001});
    EXPECT_EQ(attrValueOf(dragon, 100), 159 + 1328);
    EXPECT_EQ(getStepState(8, 200, plenty), StepState::PlayerTooLow);
    // The end of the ladder is found before the player's level matters: even level 1 gets Top
    // here.
    EXPECT_EQ(getStepState(24, 1, plenty), StepState::Top);
}

}  // namespace
