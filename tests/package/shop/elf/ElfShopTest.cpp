/*
 * Plays through the elf shop: buying a slot after a question, refreshing the slots for free or for
 * diamonds, and the tutorial's purchase without a question. ElfGame opens the shop from the city
 * and empties the log, so purchases() and refreshes() start at zero. Prices and discounts are
 * checked on ElfVo directly.
 */
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/shop/elf/ElfShopController.h"
#include "package/shop/elf/ElfShopProtocol.h"
#include "package/shop/elf/ElfShopScreens.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

SCENARIO(ElfShopView) {
    ElfShopController::get().openElfShopView();
}

namespace {

struct ElfGame : TestGame {
    ElfGame() {
        tapAndSettle(*this, "btn_spriteShop");
        clearSent();
    }
    std::size_t purchases() const { return sent<CS_ELF_BUY>().size(); }
    std::size_t refreshes() const { return sent<CS_ELF_REFRESH>().size(); }
};

}  // namespace

TEST(ElfShop, SellsASlotOnce) {
    ElfGame game;
    const Amount held = BagController::get().getModel().getBagItemNumByTID(11003);
    tapAndSettle(game, "wt_slot2");
    EXPECT_TRUE(game.shows(fmt::format("Buy Book of Tactics? You have {} so far.", held)));
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_ELF_BUY>(), R"({"goodsId":2})");
    EXPECT_EQ(KingData::get().getDiamond(), 8880 - 48);
    EXPECT_EQ(BagController::get().getModel().getBagItemNumByTID(11003), held + 5);
    EXPECT_TRUE(game.isVisible("wt_slot2.img_bought"));
}

TEST(ElfShop, CountsOfASpecialItemOnlyItsOwnKind) {
    ElfGame game;
    tapAndSettle(game, "wt_slot4");
    EXPECT_TRUE(game.shows("Buy Fine Rune? You have 3 so far."));
}

TEST(ElfShop, OkBuysOnlyWhatTheQuestionNamed) {
    ElfGame game;
    tapAndSettle(game, "wt_slot2");
    // Slot 2 keeps its id but now holds another item at 900 diamonds while the question is still
    // open. A request carries the id alone, so confirming must send nothing.
    game.push(SC_ELF_REFRESH{{{.id = 2, .item_tid = 11104, .num = 1, .pay_type = MoneyType::Diamond, .price = 900}}});
    confirm(game);
    EXPECT_EQ(game.purchases(), 0);
}

TEST(ElfShop, RefreshesForFreeAndThenForDiamondsUpToTheVipLimit) {
    ElfGame game;
    // One free refresh of two is left, which is why the next label already asks for 20 diamonds.
    EXPECT_EQ(game.text("rlab_refresh"), "Refresh for free (1/2)");
    EXPECT_EQ(game.text("wt_slot2.lab_discount"), "-20%");
    game.tap("btn_refresh");
    game.tap("btn_refresh");
    EXPECT_EQ(game.refreshes(), 1) << "the flip is still going on";
    game.advance(1);
    EXPECT_EQ(game.text("wt_slot3.lab_name"), "Book of Tactics");
    EXPECT_EQ(game.text("rlab_refresh"), "Refresh 20");
    // Each second lets the flip end, as a tap during it is dropped. The ninth tap is one too many:
    // one free and eight paid refreshes make 9 requests and cost 160 diamonds.
    for (int paid = 1; paid <= 9; ++paid) {
        game.tap("btn_refresh");
        game.advance(1);
    }
    EXPECT_EQ(game.refreshes(), 9) << "VIP 6 may pay for eight";
    EXPECT_EQ(KingData::get().getDiamond(), 8880 - 8 * 20);
    EXPECT_TRUE(game.shows("You have no refreshes left today"));
}

TEST(ElfShop, ARefusalFreesTheNextPurchase) {
    ElfGame game;
    game.server().ignore<CS_ELF_BUY>();
    // Both rounds go through the question, but the second meets the unanswered first request and
    // sends nothing.
    for (int tap = 0; tap < 2; ++tap) {
        tapAndSettle(game, "wt_slot2");
        confirm(game);
    }
    EXPECT_EQ(game.purchases(), 1);
    EXPECT_TRUE(game.shows("Your last request is still being handled"));
    game.push(SC_ELF_BUY{2, 2});
    tapAndSettle(game, "wt_slot2");
    confirm(game);
    EXPECT_EQ(game.purchases(), 2);
}

TEST(ElfShop, APriceIsShortenedFromAHundredThousandOn) {
    TestGame game;
    EXPECT_EQ((ElfVo{.price = 99'999}.getPriceStr()), "99,999");
    EXPECT_EQ((ElfVo{.price = 120'000}.getPriceStr()), "120K");
    // A discount of 10,000 is the full price.
    EXPECT_FALSE((ElfVo{.discount = 10'000}.isHaveDiscount()));
}

TEST(ElfShop, TheTutorialBuysTheFirstSlotUnasked) {
    TestGame game({.settings = R"({"showGuide": true})"});
    GuideController& guide = GuideController::get();
    guide.startGuideById(GuideId::ElfShop);
    // Steps forward to step 3, where the shop is to be opened; the check of isGuiding ends the
    // loop if the guide stops earlier.
    game.settle();
    while (guide.getCurStep() < 3 && guide.isGuiding()) guide.updateStepIndex();
    game.clearSent();
    ElfShopController::get().openElfShopView();
    game.advance(1);
    // Tapped by position, so the tap reaches whatever lies on top there. The purchase goes out
    // without a question and moves the guide to step 4.
    game.tapAt(game.find("guideBtn")->getScreenRect().center());
    EXPECT_EQ(game.lastSent<CS_ELF_BUY>(), R"({"goodsId":1})");
    EXPECT_EQ(guide.getCurStep(), 4);
}
