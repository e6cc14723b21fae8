/*
 * Checks how the land of a camp is raised, limited and reset, and how that reaches the heroes.
 * Levels come from pushed server messages or from taps on the upgrade button, and the results are
 * read from the screen, the hero's strength, the holdings and the red dots. The fixture starts a
 * fresh game for each test and keeps the controller at hand. The scenarios before it show the land
 * and its reset dialog in their special states.
 */
#include "package/common/Holdings.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/landStrength/LandStrengthController.h"
#include "package/landStrength/LandStrengthProtocol.h"
#include "package/landStrength/LandStrengthScreens.h"
#include "package/landStrength/model/LandStrengthModel.h"
#include "package/props/PropsScreens.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

SCENARIO(LandStrengthView) {
    game.push(SC_DISHA_INFO{{{CAMP::WEI, 8}}});
    LandStrengthController::get().openView();
}
SCENARIO(LandStrengthView, .variant = "hallNeeded") {
    // At 12 the next step also asks for a level of the Sworn Hall, which blocks the upgrade.
    game.push(SC_DISHA_INFO{{{CAMP::WEI, 12}}});
    LandStrengthController::get().openView();
}
SCENARIO(RestartTipsView) {
    // The preview from the server opens the dialog by itself, so no open call follows.
    game.push(SC_RESET_DISHA_BACK_PREVIEW{CAMP::WEI, {{17016, 1002}, {1, 400400}}});
}
SCENARIO(RestartTipsView, .variant = "empty") {
    game.push(SC_RESET_DISHA_BACK_PREVIEW{CAMP::WEI, {}});
}

namespace {

class LandStrength : public testing::Test {
protected:
    void setLevel(CAMP camp, int level, int costFlag = 0) { game.push(SC_DISHA_INFO{{{camp, level, costFlag}}}); }
    bool isRed(CAMP camp) const { return lands.getRedStateByCamp(camp); }

    // Declared before the controller, since members are set up in this order and the game should
    // run before the controller is fetched.
    TestGame game;
    LandStrengthController& lands = LandStrengthController::get();
};

}  // namespace

TEST_F(LandStrength, ACampIsRaisedFromItsHeroesTipsAndReset) {
    const Ref<HeroVo> zhaoYun = HeroController::get().getModel().getHeroById(HeroId{"101"});
    const Amount before = zhaoYun->getFight();
    HeroController::get().openHeroView(zhaoYun);
    game.settle();
    const std::string shownBefore = game.text("blab_fight");
    tapAndSettle(game, "btn_tips");
    ASSERT_TRUE(game.isOpen(UI::HeroAttrTipsView));
    tapAndSettle(game, "wt_add4");
    ASSERT_TRUE(game.isOpen(UI::LandStrengthView));

    tapAndSettle(game, "img2");
    EXPECT_TRUE(game.shows("Western Ridges") && !game.isVisible("btn_restart"));
    // Counted before the two upgrades, so that the reset can be shown to give all of them back.
    const Amount sigils = Holdings::count(17017);
    for (int level = 1; level <= 2; ++level) tapAndSettle(game, "btn_upLvl");
    EXPECT_EQ(game.text("lab_lv"), "Lv.2");
    EXPECT_GT(zhaoYun->getFight(), before);

    tapAndSettle(game, "btn_restart");
    ASSERT_TRUE(game.isOpen(UI::RestartTipsView));
    // The reset button counts down first. After 8 seconds it still shows 2, and a tap does nothing
    // until the number is gone.
    game.advance(8);
    EXPECT_EQ(game.text("btn_ok"), "Reset (2)");
    game.tap("btn_ok");
    EXPECT_TRUE(game.sent<CS_RESET_DISHA>().empty());
    game.advance(1.5);
    EXPECT_EQ(game.text("btn_ok"), "Reset");
    // Only the land closes; the reset dialog stays open for the tap below. That uncovers the
    // hero's screen, which must show the raised strength before the reset takes it back.
    Game().UI.closeUI(UI::LandStrengthView);
    EXPECT_NE(game.text("blab_fight"), shownBefore) << "the hero's screen follows";
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(Holdings::count(17017), sigils);
    EXPECT_EQ(zhaoYun->getFight(), before);
}

TEST_F(LandStrength, OnlyTheNextAttributeShowsItsGain) {
    lands.openView();
    game.settle();
    game.tap("btn_left");
    EXPECT_TRUE(game.shows("Shadow Marshes"));
    game.tap("btn_right");
    EXPECT_TRUE(game.shows("Northern Plains"));
    // Exactly one gain may show, that of the next step. Step 6, from level 5, brings more than the
    // others here, and from level 6 on the gain is back at that of level 0.
    for (const auto& [level, gain] : {std::pair{0, "+0.18%"}, {5, "+0.24%"}, {6, "+0.18%"}}) {
        setLevel(CAMP::WEI, level);
        game.frames(2);
        EXPECT_EQ(textsOf(game, "lab_num"), std::vector<std::string>{gain}) << level;
    }

    setLevel(CAMP::WEI, 12);
    EXPECT_TRUE(game.shows("Needs Sworn Hall level 360"));
    EXPECT_FALSE(game.find("btn_upLvl")->isEnabled());
    // 18 is the top: there is no next step, so neither a gain nor a demand is left to show.
    setLevel(CAMP::WEI, 18);
    EXPECT_EQ(game.text("btn_upLvl"), "Level limit reached");
    EXPECT_FALSE(game.isVisible("lab_num") || game.isVisible("wt_entry1"));
}

TEST_F(LandStrength, ALackingItemLeadsToItsSources) {
    lands.openView();
    game.settle();
    // Too few coins for a step: the tap shows where to get them, and no request goes out.
    setPlayer(game, AttributeDefine::KING_COIN, 10);
    tapAndSettle(game, "btn_upLvl");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    EXPECT_TRUE(game.sent<CS_DISHA_UP_LV>().empty());
}

TEST_F(LandStrength, ACampFarAheadOfAnotherHasNoRedDot) {
    EXPECT_TRUE(lands.checkRedDot());
    for (const CAMP camp : HeroDefine::kCampTabs) setLevel(camp, 6);
    setLevel(CAMP::WU, 10);
    // The lead over the lowest camp decides: 10 - 6 = 4 still keeps the dot.
    EXPECT_TRUE(isRed(CAMP::WU));
    // Now the lead is 10 - 5 = 5, which is too much. WU loses its dot without a change of its own,
    // and the camp that lags behind has one.
    setLevel(CAMP::GOD, 5);
    EXPECT_FALSE(isRed(CAMP::WU));
    EXPECT_TRUE(isRed(CAMP::GOD));
    setLevel(CAMP::GOD, 18);
    EXPECT_FALSE(isRed(CAMP::GOD)) << "it is at the top";
}
