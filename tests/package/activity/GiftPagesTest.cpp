/*
 * Plays through activity pages that sell packs or pieces as a player would: a fresh TestGame
 * starts in summer, the page is opened by its id or by a link, buttons are tapped or the row is
 * dragged, and the labels are read back. Purchases go through the shared steps of buy, which need
 * the page to be open already. Where play alone does not bring about a state, a server packet is
 * pushed into the game and the open page has to follow it.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/gift/ActivityGiftProtocol.h"
#include "package/activity/gift/ActivityGiftScreens.h"
#include "package/common/Holdings.h"
#include "package/link/LinkController.h"
#include "package/props/PropsScreens.h"
#include "package/vip/PayRecords.h"
#include "support/Steps.h"

namespace {

constexpr auto kAndroid = R"({"platform": "android"})";

void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.advance(1);
}

// The award popup is closed before btn_ok is tapped, and the page is left open so that its labels
// can be read at once.
void buy(TestGame& game) {
    game.tap("btn_buy");
    game.advance(1);
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
    tapAndSettle(game, "btn_ok");
}

TEST(GiftShelf, APackIsBoughtUntilItIsSoldOutAndTheNextIsChosen) {
    TestGame game({.season = Season::Summer, .settings = kAndroid});
    LinkController::get().openView(LinkId::KeepingTheSupreme);
    game.advance(1);
    ASSERT_TRUE(game.isOpen(UI::ActivityKeepingTheSupremeView));
    // The limit is two, so the button must still be enabled before each purchase and is found
    // disabled after the second.
    for (const char* bought : {"Bought: 1/2", "Bought: 2/2"}) {
        EXPECT_TRUE(game.find("btn_buy")->isEnabledInTree());
        buy(game);
        EXPECT_EQ(game.text("lab_limit"), bought);
    }
    EXPECT_FALSE(game.find("btn_buy")->isEnabledInTree());
    // The index counts from zero, so 2 picks the third pack. It is the last one, hence no arrow
    // leads further, and the arrow back brings ¥68.
    tapAndSettle(game, "img1", 2);
    EXPECT_TRUE(game.shows("Buy for ¥128")) << "the third pack";
    EXPECT_TRUE(game.find("btn_buy")->isEnabledInTree());
    EXPECT_FALSE(game.isVisible("imgArrows3"));
    tapAndSettle(game, "imgArrows2");
    EXPECT_TRUE(game.shows("Buy for ¥68"));
}

TEST(GiftShelf, TheChoiceFollowsADragAndSettlesInTheMiddle) {
    TestGame game({.season = Season::Summer});
    openPage(game, 720);
    const double middle = game.find("pgv_Line")->getScreenRect().center().x;
    const Vec2 from = game.findAll("img1").at(1)->getScreenRect().center();
    EXPECT_NEAR(from.x, middle, 1);
    game.drag(from, from + Vec2(100, 0));
    // Read before any time passes, so the choice changes during the drag itself. The second of
    // time that follows lets the row snap to the middle.
    EXPECT_TRUE(game.shows("Buy for ¥30")) << "the first pack";
    game.advance(1);
    EXPECT_NEAR(game.findAll("img1").at(0)->getScreenRect().center().x, middle, 1);

    // The first pack is still chosen, so its new price of ¥1 must appear and not the ¥2 of the
    // second.
    game.push(SC_YUNYING_SUPER_GIFT_INFO{720, {{.pay_id = 141, .price = 1}, {.pay_id = 142, .price = 2}}});
    EXPECT_TRUE(game.shows("Buy for ¥1")) << "the choice stays";
    game.push(SC_YUNYING_SUPER_GIFT_INFO{720});
    EXPECT_FALSE(game.find("btn_buy")->isEnabledInTree()) << "there is nothing to buy";
}

TEST(GiftCarousel, ButtonsAndSwipesBringThePacksToTheFront) {
    TestGame game({.season = Season::Summer});
    openPage(game, 642);
    const auto price = [&game] { return game.text("lab_price"); };
    EXPECT_EQ(price(), "Buy for ¥30");
    tapAndSettle(game, "btnRight");
    EXPECT_EQ(price(), "Buy for ¥98") << "the last, by way of the first";
    tapAndSettle(game, "btnLeft");
    EXPECT_EQ(price(), "Buy for ¥30");

    const Vec2 from = game.find("wt_touch")->getScreenRect().center();
    // The swipe has to be long enough: 40 to the left changes nothing, 60 goes on to the next
    // pack, and 60 to the right comes back.
    for (const auto& [way, shown] : {std::pair(-40, "Buy for ¥30"), {-60, "Buy for ¥68"}, {60, "Buy for ¥30"}}) {
        game.drag(from, from + Vec2(way, 0));
        game.settle();
        EXPECT_EQ(price(), shown) << way;
        EXPECT_NEAR(game.find(price() == "Buy for ¥30" ? "wt_card1" : "wt_card2")->getScreenRect().center().x, from.x,
                    1);
    }
}

TEST(SkinInPieces, IsBoughtUncoveredAndClaimed) {
    TestGame game({.season = Season::Summer, .settings = kAndroid});
    openPage(game, 619);
    buy(game);
    EXPECT_EQ(game.findAll("btn_divination").size(), 1u);
    // Four answers about the activity are needed after the purchase. The button is checked before
    // each request, so it may not open early.
    for (std::size_t left = 4; left > 0; --left) {
        EXPECT_FALSE(game.find("btn_divination")->isEnabledInTree());
        ActivityController::get().reqActivityInfo(619);
        game.settle();
    }
    EXPECT_TRUE(hasRedDot(game.find("btn_divination")));
    game.tap("btn_divination");
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::GetItemView));

    Game().UI.closeUI(UI::GetItemView);
    // Pushed after the claim, this packet makes the page show the buy button again, disabled.
    game.push(SC_YUNYING_MMYJ_PAY_PANEL{.activityId = 619, .buyTime = 0});
    EXPECT_FALSE(game.find("btn_buy")->isEnabledInTree()) << "the last packet chooses the panel";
}

}  // namespace
