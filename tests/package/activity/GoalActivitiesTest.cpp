/*
 * Follows the limited purchase, the new server shop and the magic box from goals to awards. A
 * claim is tapped, the request that went out is compared as JSON, the award popup is closed, and
 * then labels and red dots are read for the new state. States that the running game does not offer
 * are pushed as server packets. The popup has to be closed between two claims, for which
 * closeAward is shared.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/limitbuy/ActivityLimitBuyController.h"
#include "package/activity/limitbuy/ActivityLimitBuyProtocol.h"
#include "package/activity/limitbuy/ActivityLimitBuyScreens.h"
#include "package/activity/magicbox/ActivityMagicBoxController.h"
#include "package/activity/magicbox/ActivityMagicBoxProtocol.h"
#include "package/activity/magicbox/ActivityMagicBoxScreens.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/props/PropsScreens.h"
#include "package/recruit/RecruitScreens.h"
#include "support/Steps.h"

namespace {

using enum ITEM_AWARD_STATE;
using testing::ElementsAre;

// Settling comes first because the popup opens only once the claim has been answered.
void closeAward(TestGame& game) {
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

// The id becomes part of the widget's name, so 12 gives "btn_func12". Callers append ".img_red" to
// reach the red dot inside that icon.
std::string iconOf(int funcId) {
    return fmt::format("btn_func{}", funcId);
}

TEST(LimitPurchase, ThreeGoalsLeadToAHero) {
    TestGame game;
    // Kept as a lambda because claiming a goal closes the view, and the test has to come back to
    // it for the hero.
    const auto open = [&game] {
        ActivityLimitBuyController::get().openActivityLimitPurchaseView();
        game.settle();
    };
    EXPECT_TRUE(game.isVisible(iconOf(Func_ID_KingWindComes) + ".img_red"));
    open();
    EXPECT_EQ(game.text("lab_progress"), "Goals reached: 2/3");
    game.tap("wt_item3.btn_get");
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), R"({"activityId":702,"itemId":3})");
    EXPECT_FALSE(game.isOpen(UI::ActivityLimitPurchaseView));
    closeAward(game);
    EXPECT_FALSE(game.isVisible(iconOf(Func_ID_KingWindComes) + ".img_red"));

    open();
    // The goals arrive out of order, as 3, 1, 2. The CanGet behind the list is the state of the
    // final award, which sc_get claims with a request of its own.
    game.push(
        SC_LIMIT_BUY_INFO{{{.id = 3, .state = Got}, {.id = 1, .state = Got}, {.id = 2, .state = CanGet}}, CanGet});
    game.tap("sc_get.btn_get");
    EXPECT_EQ(game.sent<CS_LIMIT_BUY_AWARD>().size(), 1u);
    // The answer names a hero the player already owns, so the id is certain to exist in the model
    // when the recruit screen shows it.
    game.push(SC_LIMIT_BUY_AWARD{HeroController::get().getModel().getAllHeroes().front()->getId()});
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::RecruitAwardView2));
}

TEST(NewServerShop, IsNewUntilItIsOpened) {
    TestGame game({.boot = Boot::NewPlayer});
    game.push(SC_UPDATE_MODULE_LIST{{{.id = Func_ID_NewServerShop, .state = 1}}});
    game.advance(1);
    const std::string icon = iconOf(Func_ID_NewServerShop);
    EXPECT_TRUE(game.isVisible(icon + ".img_red"));
    tapAndSettle(game, icon);
    // Progress 1 of 1 means that the limit is used up, so the tap must end in a message.
    game.push(SC_ACTIVITY_YUNYING_PROGRESS_INFO{
        ActivityDefine::ACTIVITY_ID_NewServerShop, 0, {{.id = 1, .cur_progress = 1, .max_progress = 1}}});
    game.tap("btn_buy");
    EXPECT_TRUE(game.shows("No more can be bought."));
    tapAndSettle(game, "btn_close");
    EXPECT_FALSE(game.isVisible(icon + ".img_red"));
}

TEST(MagicBox, TasksAndBothKindsOfAwardsAreClaimed) {
    TestGame game;
    tapAndSettle(game, iconOf(Func_ID_MagicBox));
    game.tap("pgv1.btn_get");
    closeAward(game);
    EXPECT_EQ(game.text("img_task.lab_num"), "14");
    game.tap("img_charge.btn_get");
    EXPECT_EQ(game.lastSent<CS_MAGIC_BOX_RECHARGE_AWARD>(), R"({"activityId":704,"id":2})");
    closeAward(game);
    // Award 2 has been claimed, so the panel moves on to the goal of 98, of which 30 are paid.
    EXPECT_EQ(game.text("img_charge.lab_title"), "Top up ¥98\nProgress 30/98") << "the next one";

    tapAndSettle(game, "img_task.btn_more");
    EXPECT_TRUE(game.isOpen(UI::ActivityMagicBoxRewardView));
    game.tap("btn_claim");
    EXPECT_EQ(game.lastSent<CS_MAGIC_BOX_LV_AWARD>(), R"({"activityId":704,"id":1})");
    closeAward(game);
    // The goal of 10 was claimed last and therefore stands behind 30 and 60, which are still open.
    EXPECT_THAT(textsOf(game, "lab_goal"), ElementsAre("Collect 30", "Collect 60", "Collect 10"));
}

TEST(MagicBox, TheListOfAwardsWorksAlsoWithoutTheScreen) {
    TestGame game;
    ActivityMagicBoxController::get().openMagicBoxView();
    game.settle();
    tapAndSettle(game, "img_charge.btn_more");
    // The list of awards stays open while the screen beneath it goes. Its claim must still carry
    // the right activity and id.
    Game().UI.closeUI(UI::ActivityMagicBoxView);
    game.settle();
    game.tap("btn_claim");
    EXPECT_EQ(game.lastSent<CS_MAGIC_BOX_RECHARGE_AWARD>(), R"({"activityId":704,"id":2})");
}

TEST(MagicBox, TheRechargePanelShowsTheAwardThatMatters) {
    TestGame game({.boot = Boot::NewPlayer});
    ActivityMagicBoxController::get().openAdvanceLogView();
    game.settle();
    // Pushes two goals, of 10 and 30, and returns the panel's title and button text as one string.
    // The goal with id 2 is sent first, so the panel cannot rely on the order of arrival. Both
    // goals share one name, which leaves the target as the sign of which one is shown.
    const auto shown = [&game](ITEM_AWARD_STATE first, ITEM_AWARD_STATE last, Amount recharge) {
        const auto goal = [](int id, Amount target, ITEM_AWARD_STATE state) {
            return ActivityProgressVo{.id = id, .name = TextId(944407), .max_progress = target, .state = state};
        };
        game.push(SC_MAGIC_BOX_INFO{
            .activityId = 705, .rechargeList = {goal(2, 30, last), goal(1, 10, first)}, .recharge = recharge});
        return game.text("img_charge.lab_title") + " " + game.text("img_charge.sc_btn");
    };
    // Both can be claimed, and the lower goal wins: 40/10.
    EXPECT_EQ(shown(CanGet, CanGet, 40), "Top up ¥6\nProgress 40/10 Claim");
    EXPECT_EQ(shown(Got, NotGet, 10), "Top up ¥6\nProgress 10/30 Go");
    // The state decides and not the amount: 40 is more than 30, yet the button says Go while the
    // goal is NotGet.
    EXPECT_EQ(shown(Got, NotGet, 40), "Top up ¥6\nProgress 40/30 Go");
    // With nothing left to claim the last goal stays on show, its button disabled.
    EXPECT_EQ(shown(Got, Got, 40), "Top up ¥6\nProgress 40/30 Claimed");
    EXPECT_FALSE(game.find("img_charge.sc_btn")->isEnabledInTree());
}

}  // namespace
