/*
 * Checks the attribute tips of an own hero, fed by pushed server answers, and those of another
 * player's hero, fed by the arguments given at opening. The same screen is filled several times in
 * a row, because values or rows of the previous filling must not remain.
 */
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

constexpr int kZhouYu = 10501;

class HeroAttrTips : public HeroFixture {
protected:
    // Rows count from 1; the pushes below show attack in row 1, health in row 2 and the critical
    // rate in row 5.
    std::string value(int row) const { return game.text(fmt::format("wt_attr{}.lab_value", row)); }
};

}  // namespace

SCENARIO(HeroAttrTipsView) {
    HeroDetailController::get().CSGetHeroAttr(HeroId{"103"});
}

// Opened by template id instead of the id of an owned hero, so no server answer is needed.
SCENARIO(HeroAttrTipsView, .variant = "template") {
    HeroController::get().openHeroAttrTipsView(kZhouYu, 10);
}

SCENARIO(OtherHeroAttrTipsView) {
    Game().UI.openUI(UI::OtherHeroAttrTipsView, {.hero_tid = kZhouYu,
                                                 .attr_list = {{ATTR::ATK, 4210}, {ATTR::NATION_BRAINS, 30}},
                                                 .swornSkillLV = 15,
                                                 .guild_skill_lv = 12,
                                                 .holy_lv = 40,
                                                 .holy_step = 2,
                                                 .dishaLv = 7});
}

TEST_F(HeroAttrTips, AMissingAttributeReadsZeroAlsoAfterAnotherHero) {
    game.push(SC_GET_HERO_ATTR{HeroId{"103"}, {{ATTR::ATK, 100}, {ATTR::CRITICAL, 150}}});
    game.settle();
    // Rates arrive in hundredths of a percent: 150 / 100 = 1.5%. Attack is printed as it comes.
    EXPECT_EQ(value(1) + " " + value(5), "100 1.5%");
    // Only health is sent for the second hero, so rows 1 and 5 must fall back to zero instead of
    // keeping 100 and 1.5%.
    game.push(SC_GET_HERO_ATTR{HeroId{"104"}, {{ATTR::HP, 99}}});
    game.settle();
    EXPECT_EQ(value(1) + " " + value(2) + " " + value(5), "0 99 0.0%");
}

TEST_F(HeroAttrTips, TheRelicsComeBeforeTheHeroScreen) {
    tapAndSettle(game, "btn_hero");
    tapAndSettle(game, "wt_cell");
    tapAndSettle(game, "wt_levelPage.btn_tips");
    // This row leads to another place, and the tips must close on the way.
    tapAndSettle(game, "wt_add2");
    EXPECT_FALSE(game.isOpen(UI::HeroAttrTipsView));
    game.tap("wt_tabs.btn_upstep");
}

TEST_F(HeroAttrTips, AnOwnersUnknownBonusesAreLeftOut) {
    // Opens the tips and returns the height of the background, which tells whether the sheet
    // shrank with its rows.
    const auto open = [this](const OtherHeroAttrTipsArgs& args) {
        Game().UI.openUI(UI::OtherHeroAttrTipsView, args);
        game.settle();
        return game.find("img_bg")->getHeight();
    };
    const double whole = open({.hero_tid = kZhouYu, .swornSkillLV = 15, .guild_skill_lv = -1, .dishaLv = -1});
    EXPECT_EQ(game.text("wt_add1.lab_value"), "Not unlocked");
    EXPECT_EQ(game.text("wt_add3.lab_value"), "Lv.1");
    EXPECT_EQ(game.text("wt_add4.lab_value"), "Lv.0");
    // With a sworn level of -1 the third row disappears and the background gets lower, so no blank
    // space is kept for it.
    EXPECT_LT(open({.hero_tid = kZhouYu, .swornSkillLV = -1}), whole);
    EXPECT_FALSE(game.isVisible("wt_add3"));
}
