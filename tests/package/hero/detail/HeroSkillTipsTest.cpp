/*
 * These tests open the skill tip for a skill id, with or without a hero, and read the condition
 * text it shows. The text depends on the hero that is passed along, so the same skill can read
 * differently. The scenarios show the tip and the unlock notice, which a server message brings up.
 */
#include "package/hero/HeroFixture.h"
#include "package/hero/HeroTables.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "support/Scenario.h"

namespace {

constexpr int kGift = 810001;

class HeroSkillTips : public HeroFixture {
protected:
    // With no hero given, an empty reference goes through and the tip has nobody's growth to refer
    // to.
    std::string tipOf(int skillId, const Ref<HeroVo>& hero = {}) {
        heroes.openHeroSkillTipsView(skillId, hero);
        game.settle();
        return game.text("wt1");
    }
};

}  // namespace

SCENARIO(HeroSkillTipsView) {
    const Ref<HeroVo> hero = HeroController::get().getModel().getHeroById(HeroId{"112"});
    HeroController::get().openHeroSkillTipsView(hero->getCfgSkillByIndex(2), hero);
}

SCENARIO(HeroUnlockSkillTipsView) {
    game.push(SC_HERO_TALENT_ACTIVE{.talentId = 800201, .result = 1});
}

TEST_F(HeroSkillTips, TheConditionFollowsTheHerosGrowth) {
    const Ref<HeroVo> grown = roster.getHeroById(HeroId{"109"}), young = roster.getHeroById(HeroId{"118"});
    const int second = grown->getSkillList().at(1)->getId();
    EXPECT_THAT(tipOf(second, grown), testing::HasSubstr("The next level needs 10 stars."));
    EXPECT_THAT(tipOf(young->getCfgSkillByIndex(3), young), testing::HasSubstr("Unlocks at 4 stars."));
    EXPECT_THAT(tipOf(kGift, grown), testing::HasSubstr("exclusive equipment"));
    // The same skill as above but without a hero: the hint at the equipment has to come from the
    // hero.
    EXPECT_THAT(tipOf(kGift), testing::Not(testing::HasSubstr("exclusive equipment")));
}
