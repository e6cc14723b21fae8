#include "package/common/Holdings.h"
#include "package/hero/HeroController.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/model/HeroModel.h"
#include "standin/Server.h"
#include "support/Steps.h"

namespace {

/// The page of the holies, at a camp.
class HeroHolyPageTest : public testing::Test {
protected:
    HeroHolyPageTest() {
        HeroController::get().openHeroBagView(HeroBagPage::Holy);
        game.settle();
    }

    // The pictures are numbered one ahead of the enum, so a camp of value 1 is wt_camps.img2.
    void choose(CAMP camp) { tapAndSettle(game, fmt::format("wt_camps.img{}", static_cast<int>(camp) + 1)); }
    bool toasts(std::string_view text) {
        return game.advanceUntil([&] { return game.shows(text); }, 3);
    }
    void closePopup() {
        game.tapAt({360, 1100});
        game.settle();
    }

    TestGame game;
};

}  // namespace

TEST_F(HeroHolyPageTest, AHolyIsUnlockedRaisedSteppedUpAndReset) {
    choose(CAMP::WU);
    game.tap("btn_unloc");
    EXPECT_TRUE(toasts("Choose a hero to offer first."));
    tapAndSettle(game, "wt_res");
    tapAndSettle(game, "wt_has");
    tapAndSettle(game, "btn_choose");
    EXPECT_EQ(game.text("wt_res.lab_num"), "1/1");
    const int heroes = HeroController::get().getModel().getHeroCount();
    tapAndSettle(game, "btn_unloc");
    EXPECT_EQ(HeroController::get().getModel().getHeroCount(), heroes - 1);
    ASSERT_TRUE(game.isOpen(UI::HeroHolyUnlockResultView));
    closePopup();

    // The number of presses is left open but capped at ten, so a level that is never reached fails
    // the test instead of looping for ever.
    for (int press = 0; !game.isOpen(UI::HeroHolyUpLvResultView); ++press) {
        ASSERT_LT(press, 10);
        tapAndSettle(game, "wt_uplevel.btn_zhuneng");
    }
    closePopup();
    EXPECT_EQ(game.text("lab_level"), "Lv.2");

    game.tap("wt_tabs.btn_upstep");
    game.tap("btn_reset");
    EXPECT_TRUE(toasts("There are no steps to reset."));
    tapAndSettle(game, "wt_upstep.btn_upstep");
    EXPECT_TRUE(toasts("Attack+2%")) << "only each fifth step has a screen of its own";
    // Counted after the step is paid and before the reset, so the 5 is what the reset alone gives
    // back.
    const Amount crystals = Holdings::count(17011);
    tapAndSettle(game, "btn_reset");
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(Holdings::count(17011), crystals + 5);
    closePopup();

    // With the request left unanswered, the second tap meets a step still under way. The log is
    // emptied because the step taken above is in it too.
    game.server().ignore<CS_HOLY_UP_STEP>();
    game.clearSent();
    game.tap("wt_upstep.btn_upstep");
    game.tap("wt_upstep.btn_upstep");
    EXPECT_EQ(game.sent<CS_HOLY_UP_STEP>().size(), 1) << "two quick taps pay once";
}

TEST_F(HeroHolyPageTest, TheArrowsGoRoundTheCampsAndKeepTheTab) {
    tapAndSettle(game, "wt_tabs.btn_upstep");
    game.tap("btn_left");
    EXPECT_TRUE(game.shows("White Tiger"));
    game.tap("btn_right");
    EXPECT_TRUE(game.shows("Black Tortoise"));
    game.tap("btn_right");
    EXPECT_TRUE(game.shows("Azure Dragon") && game.isVisible("btn_reset"));
    EXPECT_TRUE(game.shows("Stage 0"));

    // Level 10, experience 0, step 7. Five steps make a stage, so step 7 is in stage 1, and the
    // level bar reads 50/50 in spite of the experience.
    game.push(SC_UPDATE_HOLY{{{CAMP::SHU, 1, 10, 0, 7}}});
    game.settle();
    EXPECT_EQ(game.text("lab_stage"), "Stage 1");
    EXPECT_TRUE(game.shows("Needs player level 300"));
    game.tap("wt_tabs.btn_zhuneng");
    EXPECT_TRUE(game.shows("Complete") && game.shows("50/50")) << "at the top level the bar is full";
    EXPECT_FALSE(game.isVisible("rlab_toswornhall"));
    game.push(SC_UPDATE_HOLY{{{CAMP::SHU, 1, 9, 0, 7}}});
    game.frames(1);
    EXPECT_TRUE(game.shows("Needs Sworn Hall level 350"));
}

TEST_F(HeroHolyPageTest, ATotemsResetAlsoAsksWhileTheBagIsClosed) {
    HeroController::get().closeHeroBagView();
    // With the bag closed, the preview for a holy opens no dialog. That for a totem does, and its
    // type 3 comes back in the request.
    game.push(SC_RESET_HOLY_STEP_PREVIEW{2, {{1, 5}}});
    EXPECT_FALSE(game.isOpen(UI::HeroHolyResetTipsView));
    game.push(SC_RESET_TOTEM_PREVIEW{3, {{1, 5}}});
    game.settle();
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(game.lastSent<CS_RESET_TOTEM>(), R"({"type":3})");
}
