/*
 * Checks the sentences made from one config row holding three kinds of star condition.
 */
#include "package/dup/StarConditions.h"
#include "package/formation/model/FormationDefine.h"

TEST(StarConditions, EachReadsAsItsKindWantsIt) {
    TestGame game({.boot = Boot::Loaded});
    const StarConditionsCfg row{.type1 = 2, .num1 = 3599, .type2 = 4, .num2 = 2, .type3 = 23, .num3 = 3};
    const auto conditions = row.list();
    // 3599 stands for 35.99%, and the fraction is cut, not rounded up to 36.
    EXPECT_EQ(conditions[0].getText(), "At least 35% of your health is left");
    EXPECT_EQ(conditions[1].getText(), "Line up as " + FormationDefine::getFormationName(2));
    EXPECT_EQ(conditions[2].getText(), "Demon heroes: at least 3");
}
