/*
 * Checks the gift packs from the city icon to the purchase, and the model behind them. The
 * scenarios open the screens in fixed states. The tests then take a free pack, buy a priced one,
 * are refused for level and diamonds, and push SC_SUPER_GIFT_INFO and SC_SUPER_GIFT_BUY to see how
 * the model sorts, merges and counts down. Times follow the game's own clock, which the tests move
 * with advance().
 */
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/props/PropsScreens.h"
#include "package/supergift/SuperGiftController.h"
#include "package/supergift/SuperGiftProtocol.h"
#include "package/supergift/SuperGiftScreens.h"
#include "package/supergift/model/SuperGiftModel.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::StartsWith;

SCENARIO(SuperGiftView) {
    SuperGiftController::get().openSuperGift();
}
SCENARIO(SuperGiftView, .variant = "priced") {
    SuperGiftController::get().openSuperGift();
    game.settle();
    // Index 1 is the second pack, which has a price; the screen opens on another one.
    game.tap(game.findAll("img_icon").at(1));
}
SCENARIO(SuperGiftBuyTips) {
    Game().UI.openUI(UI::SuperGiftBuyTips, {*SuperGiftController::get().getModel().getSuperGiftVoByID(2)});
}

namespace {

SuperGiftModel& gifts() {
    return SuperGiftController::get().getModel();
}

}  // namespace

TEST(SuperGift, TheFreePackIsTakenAndAPricedOneBought) {
    TestGame game;
    game.advance(2);
    const std::string icon = fmt::format("btn_func{}", static_cast<int>(Func_ID_SuperGift));
    EXPECT_TRUE(game.isVisible(icon + ".img_red"));
    // Only the start is compared, since the last digit moves with the clock: anything from
    // 50:59:50 to 50:59:59 passes.
    EXPECT_THAT(game.text(icon + ".lab_time"), StartsWith("50:59:5"));
    tapAndSettle(game, icon);
    EXPECT_TRUE(game.shows("Ends in 50:59:5"));
    tapAndSettle(game, "btn_free");
    EXPECT_EQ(game.lastSent<CS_SUPER_GIFT_BUY>(), R"({"giftId":1,"price":0})");
    EXPECT_TRUE(game.isVisible("btn_soldOut"));
    // The award popup has to go before the city icon and the tabs are looked at again.
    Game().UI.closeUI(UI::GetItemView);
    game.advance(1);
    EXPECT_FALSE(game.isVisible(icon + ".img_red"));

    tapAndSettle(game, "pgv_tabs.img_icon", 1);
    EXPECT_EQ(game.text("lab_discount"), "70%");
    tapAndSettle(game, "btn_buy");
    tapAndSettle(game, "btn_use");
    EXPECT_EQ(game.lastSent<CS_SUPER_GIFT_BUY>(), R"({"giftId":2,"price":300})");
    EXPECT_EQ(KingData::get().getDiamond(), 8880 - 300);
}

TEST(SuperGift, RefusesWhomTheLevelOrTheDiamondsAreShort) {
    TestGame game;
    SuperGiftController::get().openSuperGift();
    game.settle();
    game.clearSent();
    tapAndSettle(game, "pgv_tabs.img_icon", 3);
    game.tap("btn_buy");
    EXPECT_TRUE(game.shows("Unlocks at Lv.300"));
    // One diamond less than the 300 which the second pack costs, so the check is tried right at
    // its edge.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 299);
    tapAndSettle(game, "pgv_tabs.img_icon", 1);
    game.tap("btn_buy");
    EXPECT_TRUE(game.shows("Not enough diamonds"));
    EXPECT_EQ(game.lastSent<CS_SUPER_GIFT_BUY>(), "");
}

TEST(SuperGift, AnUpdateChangesOnlyWhatItNames) {
    TestGame game;
    setPlayer(game, AttributeDefine::KING_LEVEL, 30);
    const auto gift = [](int id, int level, Amount price = 5) {
        return SuperGiftVo{.id = id, .item_id = 11101, .cost = 1000, .cost_buy = price, .level_limit = level};
    };
    // At level 30 packs 2 and 3 are within reach, 1 and 4 are not; the expected order 2, 3, 1, 4
    // follows the limits 10, 20, 40, 50. The end lies 3725 seconds ahead, which is 1 h 2 min 5 s.
    // A price of 450 out of 1000 gives 4.5.
    game.push(SC_SUPER_GIFT_INFO{serverTime() + 3725, {gift(3, 20), gift(1, 40), gift(2, 10, 450), gift(4, 50)}});
    EXPECT_THAT(mapped(gifts().getSuperGiftList(), &SuperGiftVo::id), ElementsAre(2, 3, 1, 4));
    EXPECT_EQ(SuperGiftController::get().getFundEndTime(), "01:02:05");
    EXPECT_EQ(gifts().getSuperGiftVoByID(2)->getLocalCountDiscount(), 4.5);

    SuperGiftVo soldOut = gift(2, 10, 333);
    // Zero is the mark for sold out here. Records made by gift() do not set the field, and the
    // model must tell the two apart.
    soldOut.isSellEnd = 0;
    // The last value is the result: 2 is a refusal and 1 a success.
    game.push(SC_SUPER_GIFT_BUY{{soldOut}, 2});
    EXPECT_FALSE(gifts().getSuperGiftVoByID(2)->getIsSellEnd()) << "a refusal changes nothing";
    game.push(SC_SUPER_GIFT_BUY{{soldOut}, 1});
    game.push(SC_SUPER_GIFT_BUY{{gift(2, 10, 333)}, 1});
    EXPECT_TRUE(gifts().getSuperGiftVoByID(2)->getIsSellEnd()) << "a record without the mark leaves it";
    // 333 of 1000 would be 3.33; one decimal is kept. The price came with the later record, though
    // the sold-out mark stayed.
    EXPECT_EQ(gifts().getSuperGiftVoByID(2)->getLocalCountDiscount(), 3.3);
    EXPECT_EQ(gifts().getSuperGiftList().size(), 4u);

    // Of 3725 seconds 65 remain, shown as 01:05 without hours. Another 70 go past the end, where
    // the text stays at 00:00 and does not turn negative.
    game.advance(3660);
    EXPECT_EQ(SuperGiftController::get().getFundEndTime(), "01:05");
    game.advance(70);
    EXPECT_EQ(SuperGiftController::get().getFundEndTime(), "00:00");
}
