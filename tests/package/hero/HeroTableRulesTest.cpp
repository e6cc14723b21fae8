/*
 * Checks rule functions for fight power, suits, chips, exclusive equipment and treasures against
 * exact figures. No table is replaced here, so the expected numbers rest on the loaded config
 * tables and have to follow when those change.
 */
#include "package/equip/EquipTables.h"
#include "package/formation/FormationTables.h"
#include "package/hero/AttributeTables.h"
#include "package/hero/HeroBonusTables.h"
#include "package/hero/detail/HeroDetailTables.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"
#include "package/hero/stone/HeroStoneTables.h"
#include "package/props/PropsTables.h"
#include "support/TableTest.h"

namespace {

using namespace ConfigManager;
using HeroTableRulesTest = TableTest;

TEST_F(HeroTableRulesTest, FightPowerCountsCriticalDamageFromItsBase) {
    using namespace AttributeRules;
    // Attribute 105 is measured from 15000 at two points a unit: 14000 gives -2000.
    EXPECT_EQ(getAttrFight(105, 14000), -2000);
    EXPECT_DOUBLE_EQ(getAttrFight(101, 100.5), 268.458);
    EXPECT_DOUBLE_EQ(getAttrFight(104, 0.5), 0.7);
    EXPECT_EQ(getFight({{105, 15000}, {100, 1000}, {101, 500}, {102, 10002}, {118, 900}}), 7329);
    // A missing 105 counts as 0, which lies 15000 below the base and gives -30000. The list above
    // holds exactly 15000, so it adds nothing there.
    EXPECT_EQ(getFight({}), -30000);
    // Attribute 100 does not enter a stone's score; the sum comes from 151 and 170 alone.
    EXPECT_EQ(getStoneScore({{151, 250}, {170, 3}, {100, 999}}), 1175 + 27);
}

TEST_F(HeroTableRulesTest, StoneArrayAndSubstituteSlotOpenAtTheirThresholds) {
    EXPECT_EQ(StoneArrayRules::getAttrs(19), (AttrValues{{118, 500}, {120, 500}}));
    // The count is capped in the text: 45 against a need of 20 reads 20/20.
    EXPECT_THAT(StoneArrayRules::getTitle(*getArraySuitConfig(2), 45), testing::HasSubstr("20/20"));
    EXPECT_EQ(StoneArrayRules::getJobSkill(*getArraySuitConfig(3), 4), 400003);
    using namespace AlternateRules;
    // Below the threshold of 90 the slot stays hidden even when the report says it is unlocked.
    EXPECT_EQ(getSlotState(11, 89, SlotReport{.isUnlocked = true}), SlotState::Hidden);
    EXPECT_EQ(getSlotState(11, 90, SlotReport{.hasClaimableTask = true}), SlotState::Claimable);
}

TEST_F(HeroTableRulesTest, SuitBonusesAddUp) {
    EXPECT_EQ(EquipRules::getSuitAttrs(std::array{40107, 40207, 40307, 40407}), (AttrValues{{120, 300}, {118, 300}}));
    EXPECT_EQ(EquipRules::getSuitAttrs(std::array{40109, 40209, 40311, 40411}), (AttrValues{{120, 1300}}));
    // Both pieces carry attribute 100, and their values are added under one key.
    EXPECT_EQ(EquipRules::getEquipAttrs(std::array{40101, 40114}), (AttrValues{{100, 44 + 1739}, {118, 100}}));
}

TEST_F(HeroTableRulesTest, AChipWithoutARowMakesNoHero) {
    EXPECT_EQ(ChipRules::getHeroCount(24500, 25), 2);
    // An item without a row needs 0 chips, so the count must come out as 0 and not be divided by
    // that need.
    EXPECT_EQ(ChipRules::getNeedNum(10001), 0);
    EXPECT_EQ(ChipRules::getHeroCount(10001, 25), 0);
    EXPECT_EQ(ChipRules::getOnlyHero(24500), 10101);
    EXPECT_EQ(ChipRules::getOnlyHero(29905), std::nullopt);
    // For the same arguments the plain lookup finds nothing while the star-up lookup has an item,
    // so the two are not interchangeable.
    EXPECT_EQ(HeroTableRules::getAnyHeroItem(2, 6), std::nullopt);
    EXPECT_EQ(HeroTableRules::getStarUpAnyHeroItem(2, 6), 29905);
}

TEST_F(HeroTableRulesTest, TheWornPieceLimitsAnExclusiveLevel) {
    using namespace ExclusiveRules;
    constexpr int kOrange = 40111, kRedTwoStars = 40113, kRedSixStars = 40117;
    // The worn piece caps what counts: level 3 on a two-star red piece counts as 2, and on an
    // orange piece as 0.
    EXPECT_EQ(getCountedLevel(3, kRedTwoStars), 2);
    EXPECT_EQ(getCountedLevel(3, kOrange), 0);
    EXPECT_TRUE(canUpgrade(1, kRedTwoStars, plenty));
    EXPECT_FALSE(canUpgrade(2, kRedTwoStars, plenty));
    // Level 5 cannot rise even on a six-star piece with enough material.
    EXPECT_FALSE(canUpgrade(5, kRedSixStars, plenty));
    EXPECT_EQ(getExclusiveCfg().keys().front(), -1);
    EXPECT_EQ(getExclusiveCfg(3)->recast, (ItemCounts{{17014, 300}, {17013, 1200}}));
}

TEST_F(HeroTableRulesTest, ATreasureKeepsItsLevelOverAStepUp) {
    using namespace ExclusiveTreasureRules;
    const ExclusiveTreasureCfg& treasure = *getExclusiveTreasureCfg(1001);
    // The arguments are step, then level. Level 5 ends step 0, so the next entry is step 1 at the
    // same level 5, not at a lower one.
    EXPECT_EQ(getNextLevel(treasure, 0, 5), getLevel(treasure, 1, 5));
    // The last level of the last step has no successor, which is reported as null.
    EXPECT_EQ(getNextLevel(treasure, 3, 15), nullptr);
    EXPECT_EQ(attrValueOf(getAttrs(treasure, 0, 5), 103), 0);
    EXPECT_EQ(getAttrs(treasure, 1, 7),
              (AttrValues{{102, 31820}, {101, 80}, {100, 1591}, {111, 100}, {112, 100}, {103, 5}}));
}

}  // namespace
