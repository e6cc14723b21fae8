/*
 * Opens the activity pages where things are exchanged, bought or collected, first as scenarios
 * that bring a view into a given state, then as tests that play through it. A test picks a season
 * in which its activity runs, opens the page by id or link, taps, and compares row texts, red dots
 * and the JSON of the last message sent. Popups come one after another, so awards and skin tips
 * have to be closed before the page below can be used again. Rows are addressed by an index that
 * starts at zero, and without an index the first one is taken.
 */
#include "core/utils/ServerClock.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/collection/ActivityCollectionProtocol.h"
#include "package/activity/collection/ActivityCollectionScreens.h"
#include "package/activity/exchange/ActivityExchangeProtocol.h"
#include "package/activity/exchange/ActivityExchangeScreens.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactScreens.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/common/MilestoneBox.h"
#include "package/fashion/FashionScreens.h"
#include "package/link/LinkController.h"
#include "package/props/PropsScreens.h"
#include "package/shop/ShopProtocol.h"
#include "package/shop/ShopScreens.h"
#include "package/task/TaskScreens.h"
#include "platform/qx/Checkbox.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

constexpr auto kAndroid = R"({"platform": "android"})";

// Lets a second of game time pass, so that what the page asks of the server can be answered and
// shown before a test reads it.
void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.advance(1);
}

// Waits a second for the server's answer to bring up the awards, then closes them. Unlike a check,
// it does not report when no popup came, so a test has to notice that by what it expects next.
void closeAwards(TestGame& game) {
    game.advance(1);
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

void closeSkinTips(TestGame& game) {
    Game().UI.closeUI(UI::FashionTipsView);
    game.settle();
}

/// In the question how often.
void exchangeTwice(TestGame& game) {
    // The question starts at one, so a single tap on btn_add makes it two. The store test below
    // sees this as "count":2 in the message.
    tapAndSettle(game, "btn_add");
    tapAndSettle(game, "btn_ok");
    closeAwards(game);
}

SCENARIO(ActivityExchangeView, .season = Season::Summer) {
    openPage(game, 569);
}
SCENARIO(ActivityExchangeView, .variant = "material", .season = Season::Winter) {
    openPage(game, 511);
}
SCENARIO(ActivityGroceryStoreView, .season = Season::Winter) {
    openPage(game, 708);
}
SCENARIO(ActivityLimitChangeView, .season = Season::Winter) {
    openPage(game, 101);
}
SCENARIO(ActivityGroupBuyView, .season = Season::Summer) {
    openPage(game, 717);
}
SCENARIO(ActivityGroupBuyView, .variant = "score", .season = Season::Summer) {
    openPage(game, 717);
    tapAndSettle(game, "sc_tab2");
}
SCENARIO(ActivityCavesTreasureView, .season = Season::Games) {
    openPage(game, 624);
}
SCENARIO(ActivityDragonsDayZongZiEverywhereView, .season = Season::Summer) {
    openPage(game, 607);
    game.advance(1);
}
SCENARIO(ActivityDragonsDayZongZiEverywhereView, .variant = "tasks", .season = Season::Summer) {
    openPage(game, 607);
    tapAndSettle(game, "sc_tab2");
}
SCENARIO(ActivityDragonsDayZongZiFragrantView, .season = Season::Summer) {
    openPage(game, 610);
}
SCENARIO(ActivityDragonsDayZongZiFragrantView, .variant = "exchange", .season = Season::Summer) {
    openPage(game, 610);
    tapAndSettle(game, "sc_tab2");
}
SCENARIO(ActivityHeroSkinView, .season = Season::Autumn) {
    openPage(game, 658);
}
// Claiming the skin shows the awards first and the skin's own popup after them. Both are closed,
// in that order, to leave the page in its claimed state.
SCENARIO(ActivityHeroSkinView, .variant = "won", .season = Season::Autumn) {
    openPage(game, 678);
    tapAndSettle(game, "btn_get");
    closeAwards(game);
    closeSkinTips(game);
}
SCENARIO(ActivityArtifactManualView, .season = Season::Autumn) {
    openPage(game, 603);
}
SCENARIO(ActivityArtifactManualView, .variant = "awakened", .season = Season::Autumn) {
    openPage(game, 629);
}

TEST(ExchangeStore, AReminderIsSetAndCostsAndLimitFollowAnExchange) {
    TestGame game({.season = Season::Summer});
    LinkController::get().openView(LinkId::LaborExchange);
    game.advance(1);
    ASSERT_TRUE(game.isOpen(UI::ActivityExchangeView));
    EXPECT_FALSE(game.isVisible("wt_material")) << "the costs differ";
    EXPECT_EQ(textsOf(game, "lab_left").front(), "Left: 5/5");

    tapAndSettle(game, "cb_remind");
    // The state sent is 0 although the box ends up ticked, so in this message 0 goes with a
    // reminder that is on.
    EXPECT_EQ(game.lastSent<CS_YUNYING_EXCHANGE_REMIND>(), R"({"activityId":569,"exchangeId":56901,"remindState":0})");
    EXPECT_TRUE(game.find<Checkbox>("cb_remind")->isChecked());

    tapAndSettle(game, "btn_exchange");
    exchangeTwice(game);
    EXPECT_EQ(game.lastSent<CS_EXCHANGE>(), R"({"exchangeId":56901,"count":2})");
    // Two of the five went with one message, which leaves three.
    EXPECT_EQ(textsOf(game, "lab_left").front(), "Left: 3/5");

    // The third row asks for a higher VIP level. The count of one message below shows that the
    // refusal came before anything was sent.
    tapAndSettle(game, "btn_exchange", 2);
    EXPECT_TRUE(game.shows("Your VIP level is too low"));
    EXPECT_THAT(game.sent<CS_EXCHANGE>(), SizeIs(1));
}

TEST(ExchangeStore, ACommonMaterialStandsAboveAndUsedUpRowsBelow) {
    TestGame game({.season = Season::Winter});
    openPage(game, 511);
    EXPECT_EQ(game.text("wt_held"), "4");
    // Builds a row that differs from the others in id, cost and uses so far. With max_time at 3, a
    // time of 3 reads "Left: 0/3" and a time of 0 reads "Left: 3/3".
    const auto row = [](int id, ItemCounts cost, int time = 0) {
        return ActivityExchangeVo{.id = id,
                                  .need_list = cost,
                                  .target_list = {{3, 1}},
                                  .max_time = 3,
                                  .time = time,
                                  .name = TextId{1083020 + id}};
    };
    // The used-up row is pushed first but expected last, which proves that the page sorts the rows
    // itself. All three cost the same item, so that item can be shown once above them.
    game.push(SC_YUNYING_EXCHANGE_INFO{511, {row(1, {{11013, 1}}, 3), row(4, {{11013, 1}}), row(0, {{11013, 1}})}});
    EXPECT_THAT(textsOf(game, "lab_left"), ElementsAre("Left: 3/3", "Left: 3/3", "Left: 0/3"));
    EXPECT_TRUE(game.isVisible("wt_material"));
    // The second row now needs a further item. The costs no longer agree, and the common display
    // has to go.
    game.push(SC_YUNYING_EXCHANGE_INFO{511, {row(1, {{11013, 1}}), row(4, {{11013, 1}, {11012, 1}})}});
    EXPECT_FALSE(game.isVisible("wt_material"));
}

TEST(GroceryStore, OnlyTheStoreItselfAsksHowOften) {
    TestGame game({.season = Season::Winter});
    openPage(game, 708);
    tapAndSettle(game, "btn_exchange", 2);
    EXPECT_TRUE(game.shows("Something is still missing"));
    tapAndSettle(game, "btn_exchange");
    ASSERT_TRUE(game.isOpen(UI::ActivityBatchExchangeView));
    exchangeTwice(game);
    EXPECT_EQ(textsOf(game, "lab_left").front(), "Left: 4");

    // This page shares the exchange button with the store but skips the question: each tap
    // exchanges one, and the awards follow directly.
    openPage(game, 516);
    for (const char* left : {"Left: 1", "Left: 0"}) {
        tapAndSettle(game, "btn_exchange");
        closeAwards(game);
        EXPECT_EQ(textsOf(game, "lab_left").front(), left);
    }
    EXPECT_FALSE(game.findAll("btn_exchange").front()->isEnabledInTree());
    // An update for an id that no row has must neither add a row nor change the numbers of the
    // others.
    game.push(SC_VARIETY_STORE_INFO_UPDATE{516, {{.id = 99, .remain_num = 7}}});
    EXPECT_THAT(textsOf(game, "lab_left"), ElementsAre("Left: 0", "Left: 9")) << "a row that is not there";
}

TEST(LimitedExchange, LeadsToTheShopOfItsCurrency) {
    TestGame game({.season = Season::Winter});
    openPage(game, 101);
    EXPECT_THAT(game.sent<CS_LIMIT_EXCHANGE_HIT>(), SizeIs(1));
    // The held amount follows the player's attribute while the page is open, and is written with a
    // thousands separator.
    setPlayer(game, AttributeDefine::KING_MYSTERY_BADGE, 1234);
    EXPECT_EQ(game.text("wt_held"), "1,234");
    tapAndSettle(game, "btn_change");
    EXPECT_TRUE(game.isOpen(UI::ShopLimitChange));
}

TEST(GroupBuy, AGiftIsBoughtItsBoxOpenedAndTheScoreSpent) {
    TestGame game({.season = Season::Summer, .settings = kAndroid});
    LinkController::get().openView(LinkId::GroupBuy);
    game.advance(1);
    EXPECT_TRUE(hasRedDot(game.find("sc_tab2")));
    // The visit is held back while the second tab has a red dot. It is reported once that tab is
    // opened, which is checked further down.
    EXPECT_THAT(game.sent<CS_ACTIVITY_YUNYING_HIT>(), IsEmpty()) << "the second tab has something to see";
    EXPECT_EQ(textsOf(game, "lab_need").front(), "1 sold");

    for (const char* bought : {"Bought: 1/2", "Bought: 2/2"}) {
        // A purchase leaves two things to dismiss: the awards, and then the payment report with
        // its btn_ok.
        tapAndSettle(game, "btn_buy");
        closeAwards(game);
        tapAndSettle(game, "btn_ok");
        EXPECT_EQ(textsOf(game, "lab_limit").front(), bought);
    }
    // Gray here is not the same as disabled: the button still takes the tap and answers with the
    // reason.
    EXPECT_TRUE(game.findAll("btn_buy").front()->isGray());
    tapAndSettle(game, "btn_buy");
    EXPECT_TRUE(game.shows("You have bought as many as you may"));

    const Ref<Widget> gift = game.findAll("wt_boxes").front();
    // The chest is tapped in the gift's row, and then again in the larger row of boxes while the
    // first is still opening. After the opening time one message must have gone out, for box 2.
    game.tap(gift->find("wt_box2.wt_chest"));
    game.tap(game.find("wt_wholeBoxes.wt_box2.wt_chest"));
    game.advance(AwardChests::kOpeningSeconds);
    EXPECT_EQ(game.lastSent<CS_YUNYING_GROUP_BUY_GET>(), R"({"activityId":717,"giftId":1,"boxIndex":2})");
    EXPECT_THAT(game.sent<CS_YUNYING_GROUP_BUY_GET>(), SizeIs(1)) << "one box opens at a time";
    closeAwards(game);

    tapAndSettle(game, "sc_tab2");
    EXPECT_THAT(game.sent<CS_ACTIVITY_YUNYING_HIT>(), SizeIs(1));
    EXPECT_EQ(game.text("lab_curScore"), "370");
    tapAndSettle(game, "btn_exchange");
    // The first row stands at 1 after two exchanges, so 3 were left when the question was open,
    // and yet it names 5.
    EXPECT_TRUE(game.shows("Limit: 5")) << "all that is allowed, not what is left";
    exchangeTwice(game);
    // Two exchanges took the score from 370 to 170, so one costs 100.
    EXPECT_EQ(game.text("lab_curScore"), "170");
    EXPECT_THAT(textsOf(game, "lab_left"), ElementsAre("1", "20", "1", "0"));
    // Row 2 still has 1 left and fails on the score, while row 3 has 0 left and fails on its
    // limit. Each refusal has to name its own reason.
    for (const auto& [row, refusal] : {std::pair(2, "Your score is too low"), {3, "You have used up this exchange"}}) {
        tapAndSettle(game, "btn_exchange", row);
        EXPECT_TRUE(game.shows(refusal)) << row;
    }
}

TEST(GroupBuy, ASaleEndsWhileThePageIsOpen) {
    TestGame game({.season = Season::Summer});
    openPage(game, 717);
    // The end is set from the server's clock, three seconds ahead. Advancing by four passes it
    // without another message, so the page has to turn the button gray by its own timing.
    game.push(SC_YUNYING_GROUP_BUY_INFO{
        717, {{.id = 1, .end_time = serverTime() + 3, .limit = 2, .gb_list = {{.index = 1, .target = 9}}}}});
    EXPECT_FALSE(game.find("btn_buy")->isGray());
    game.advance(4);
    EXPECT_TRUE(game.find("btn_buy")->isGray());
    tapAndSettle(game, "btn_buy");
    EXPECT_TRUE(game.shows("This sale is over"));
}

TEST(CavesTreasure, EachShopTakesItsOwnCurrency) {
    TestGame game({.season = Season::Games});
    // The link leads straight to the second shop, which is why shop 46 is asked for and its own
    // currency is shown.
    LinkController::get().openView(LinkId::CavesShop2);
    game.advance(1);
    EXPECT_TRUE(game.shows("Cave Crystals:"));
    EXPECT_EQ(game.text("img_money"), "240");
    EXPECT_EQ(game.lastSent<CS_SHOP_INFO>(), R"({"shopId":46})");
    EXPECT_THAT(game.sent<CS_ACTIVITY_YUNYING_HIT>(), SizeIs(1));
    tapAndSettle(game, "img_money");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    Game().UI.closeUI(UI::ProItemSourceView);

    game.clearSent();
    tapAndSettle(game, "sc_tab1");
    tapAndSettle(game, "btn_buy");
    tapAndSettle(game, "btn_buy");  // of the question how many
    EXPECT_EQ(game.lastSent<CS_SHOP_BUY>(), R"({"shopId":40,"goodsId":1,"count":1})");
    // The amount is now that of the first shop's currency, not the 240 crystals seen on the other
    // tab.
    EXPECT_EQ(game.text("img_money"), "740");
    EXPECT_TRUE(game.shows("Bought: 1/5"));

    tapAndSettle(game, "sc_tab2");
    tapAndSettle(game, "btn_buy", 3);
    EXPECT_TRUE(game.shows("Top up now?")) << "the price in diamonds is compared with the crystals";
}

TEST(Recipes, IngredientsMakeAProductAndTasksBringMore) {
    TestGame game({.season = Season::Summer});
    openPage(game, 607);
    EXPECT_THAT(textsOf(game, "lab_count"), ElementsAre("×12", "×5", "×1", "×0"));
    EXPECT_TRUE(hasRedDot(game.findAll("btn_make").front()));
    // The third recipe lacks an ingredient, so it has no red dot, and tapping it leads to where
    // the ingredient can be found.
    EXPECT_FALSE(hasRedDot(game.findAll("btn_make").at(2)));
    tapAndSettle(game, "btn_make", 2);
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView)) << "of the sugar that is missing";
    Game().UI.closeUI(UI::ProItemSourceView);
    game.settle();

    tapAndSettle(game, "btn_make");
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(game.lastSent<CS_EXCHANGE>(), R"({"exchangeId":60701,"count":1})");
    closeAwards(game);
    // Making one product took two of the first ingredient, from 12 down to 10.
    EXPECT_EQ(textsOf(game, "lab_count").front(), "×10");

    tapAndSettle(game, "sc_tab2");
    tapAndSettle(game, "btn_claim");
    closeAwards(game);
    EXPECT_FALSE(hasRedDot(game.find("sc_tab2")));
    EXPECT_EQ(textsOf(game, "lab_goalCount").front(), "2/5") << "what was claimed goes to the end";
    // Goes to another activity and back, to see that the page remembers which tab was open.
    openPage(game, 569);
    openPage(game, 607);
    EXPECT_TRUE(game.isVisible("pgv_task")) << "the tab that was left";
    tapAndSettle(game, "btn_go");
    EXPECT_FALSE(game.isOpen(UI::ActivityDragonsDayZongZiEverywhereView)) << "the hall closes";
}

TEST(DragonBoat, BoxesOpenByTheHistoryAndExchangesByWhatIsHeld) {
    TestGame game({.season = Season::Summer});
    openPage(game, 610);
    // A piece's image covers what has not been reached yet, so a hidden one means that the goal is
    // met.
    EXPECT_FALSE(game.isVisible("imgPiece3")) << "reached, whatever the server says of its state";
    EXPECT_TRUE(game.isVisible("imgPiece4"));
    // This box cannot be claimed yet, so the tap shows what is inside instead of asking the server
    // for it.
    tapAndSettle(game, "wt_box", 3);
    EXPECT_TRUE(game.isOpen(UI::WishAwardView));
    tapAndSettle(game, "btn_sure");
    for (const int box : {1, 2}) {
        // Checked before each claim: the dot has to stay on after the first box, as the second is
        // still waiting, and go out only after both.
        EXPECT_TRUE(hasRedDot(game.find("sc_tab1")));
        tapAndSettle(game, "wt_box", box);
        closeAwards(game);
    }
    EXPECT_FALSE(hasRedDot(game.find("sc_tab1")));

    EXPECT_TRUE(hasRedDot(game.find("sc_tab2")));
    tapAndSettle(game, "sc_tab2");
    tapAndSettle(game, "btn_exchange");
    EXPECT_TRUE(game.shows("Limit: 5"));
    exchangeTwice(game);
    // Two are left after two exchanges, so 4 were left when the question named 5. Here too it
    // shows the full limit.
    EXPECT_EQ(textsOf(game, "lab_left").front(), "Left: 2/5");
    EXPECT_EQ(game.text("wt_held"), "26");
    tapAndSettle(game, "cb_remind");
    EXPECT_EQ(game.lastSent<CS_YUNYING_BOAT_COLLECT_EXCHANGE_REMIND>(),
              R"({"activityId":610,"exchangeId":1,"remindState":0})");
    EXPECT_FALSE(hasRedDot(game.find("sc_tab2")));
}

TEST(HeroSkin, PiecesAndSkinAreClaimed) {
    TestGame game({.season = Season::Autumn});
    openPage(game, 658);
    tapAndSettle(game, "btn_skin3");
    // The third piece is not reached yet, and a tap shows its award. After the command below it
    // can be claimed.
    EXPECT_TRUE(game.isOpen(UI::TaskAwardView));
    Game().UI.closeUI(UI::TaskAwardView);
    game.settle();
    // The piece that can be claimed is drawn above its neighbour, so that the overlap does not
    // hide it.
    EXPECT_GT(game.find("btn_skin2")->getZOrder(), game.find("btn_skin4")->getZOrder());
    tapAndSettle(game, "btn_skin2");
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), R"({"activityId":658,"itemId":2})");
    closeAwards(game);
    EXPECT_FALSE(game.isVisible("img_get"));
    tapAndSettle(game, "btn_skin_preview");
    EXPECT_TRUE(game.shows("Moonlit Frost"));
    EXPECT_TRUE(game.isOpen(UI::FashionTipsView));
    closeSkinTips(game);

    // Brings the total to 330 of 400, which is enough for the third piece. Its img_get appears
    // without the page being opened again.
    runCommand(game, "collect 100");
    EXPECT_TRUE(game.shows("330/400"));
    EXPECT_TRUE(game.isVisible("btn_skin3.img_get"));

    // The total here is already past its goal, 620 of 600, so the skin itself can be claimed. The
    // figure stays hidden until that is done.
    openPage(game, 678);
    EXPECT_TRUE(game.shows("620/600"));
    EXPECT_FALSE(game.isVisible("img_figure"));
    tapAndSettle(game, "btn_get");
    closeAwards(game);
    closeSkinTips(game);
    EXPECT_TRUE(game.isVisible("img_figure"));
    EXPECT_FALSE(game.find("btn_get")->isEnabledInTree());
}

TEST(ArtifactChart, BoxesAreClaimedAndTheFormAwakens) {
    TestGame game({.season = Season::Autumn});
    openPage(game, 603);
    // Neither tap settles, so the second falls while the first chest is still opening and has to
    // be ignored. One message is expected.
    game.tap(game.findAll("btn_award_anim").at(1));
    game.tap(game.findAll("btn_award_anim").at(2));
    game.advance(AwardChests::kOpeningSeconds);
    EXPECT_THAT(game.sent<CS_ACTIVITY_YUNYING_AWARD>(), SizeIs(1));
    closeAwards(game);
    tapAndSettle(game, "imgBigAward");
    EXPECT_TRUE(game.isOpen(UI::WishAwardView));
    tapAndSettle(game, "btn_sure");

    // Drops the requests made so far, so that the count of one below belongs to the awakening.
    game.clearSent();
    EXPECT_TRUE(hasRedDot(game.find("btn_active")));
    tapAndSettle(game, "btn_active");
    EXPECT_TRUE(game.isOpen(UI::ArtifactMagicAwardView));
    EXPECT_TRUE(ArtifactController::get().getModel().getArtifactMagicVoByID(2)->getIsActivate());
    EXPECT_THAT(game.sent<CS_ACTIVITY_YUNYING_THEME_INFO>(), SizeIs(1)) << "the bag has fewer of the item";
    Game().UI.closeUI(UI::ArtifactMagicAwardView);
    // The same news arrives again after the popup was closed. It must not open a second time.
    game.push(SC_YUNYING_ARTIFACT_CHART_ACTIVE{603, true});
    EXPECT_FALSE(game.isOpen(UI::ArtifactMagicAwardView)) << "only once";
    EXPECT_FALSE(game.isVisible("btn_active"));
}

}  // namespace
