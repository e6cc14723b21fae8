/*
 * Checks how a guild skill turns its count of steps into attributes and an upgrade state: the
 * skill gets its id and attributes first, then a step count.
 */
#include "package/global/KingData.h"
#include "package/guild/model/vo/GuildSkillVo.h"
#include "support/TestGame.h"

TEST(GuildSkill, TakesSixStepsALevelAndMayNotRunAhead) {
    const TestGame game{{.boot = Boot::Loaded}};
    using enum GuildSkillVo::UpState;
    GuildSkillVo skill;
    skill.initSkillData(3, {100, 102});
    skill.parseServerData(3, 13);
    EXPECT_EQ(skill.getAttrValueList(), (AttrMap{{100, 90}, {102, 600}}));
    KingData::get().coin = 28000;
    KingData::get().guildContribute = 90;
    // The purse stays the same while the steps rise. Step 13 is two full levels of six and one
    // step more, and 96, 108 and 120 are full levels 16, 18 and 20.
    for (const auto& [steps, state] :
         {std::pair{13, Ready}, {14, LacksItems}, {96, TooFarAhead}, {108, LevelTooLow}, {120, Top}}) {
        skill.parseServerData(3, steps);
        EXPECT_EQ(skill.getUpLvlState(), state) << steps;
    }
}
