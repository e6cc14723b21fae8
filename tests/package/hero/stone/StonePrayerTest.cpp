/*
 * Drives the stone and gem prayer screens through their buttons and judges them by the requests
 * sent, the texts shown and the diamonds left. The fixture has already opened the hall of prayers,
 * so a test goes on by tapping one of its two entries. `stonePrayers` and `gemPrayers` read back
 * the requests in the order they were sent, and as no test here clears that log, the expected
 * lists grow as a test proceeds. A ten-fold prayer waits behind an animation, so its request
 * appears only once time has passed, the animation is cut short or the screen is closed.
 */
#include "package/activity/ActivityScreens.h"
#include "package/common/MilestoneBox.h"
#include "package/global/KingData.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/stone/HeroStoneProtocol.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/hero/stone/HeroStoneTables.h"
#include "package/shop/ShopScreens.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "support/Steps.h"

using enum PrayKind;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int kIncense = 17041;

/// The veteran in the hall of prayers, where the stone prayer comes first and the gem prayer second.
class Prayers : public HeroFixture {
protected:
    Prayers() {
        tapAndSettle(game, "btn_lottery");
        EXPECT_TRUE(game.isOpen(UI::LotteryEnterView));
    }

    std::vector<PrayKind> stonePrayers() const {
        return mapped(game.sent<CS_MAGIC_STONE_PRAY>(), &CS_MAGIC_STONE_PRAY::kind);
    }
    std::vector<PrayKind> gemPrayers() const { return mapped(game.sent<CS_GEMSTONE_PRAY>(), &CS_GEMSTONE_PRAY::kind); }
    // Sets the amount instead of adding to it: whatever is held is taken first, then `count` is
    // given. Zero skips the giving and leaves none.
    void holdIncense(Amount count) {
        standin::Session& session = game.server().session();
        standin::takeCost(session, {{kIncense, standin::heldCount(session, kIncense)}});
        if (count > 0) standin::giveItems(session, {{kIncense, count}});
        game.settle();
    }
};

}  // namespace

TEST_F(Prayers, TheFirstStonePrayerIsFreeAndTenPlayTheirAnimation) {
    EXPECT_TRUE(hasRedDot(game.findAll("wt_prayer")[0]));
    tapAndSettle(game, "wt_prayer", 0);
    // Read before the free prayer, so one starting value serves both to show that it cost nothing
    // and to add up the two ten-fold prayers at the end.
    const Amount diamonds = KingData::get().getDiamond();
    tapAndSettle(game, "btn_lotterOne");
    EXPECT_TRUE(game.isOpen(UI::RewardDisplayView));
    EXPECT_EQ(KingData::get().getDiamond(), diamonds);
    tapAndSettle(game, "btn_left");
    EXPECT_FALSE(game.isVisible("lab_freeTime"));

    tapAndSettle(game, "btn_LotterTen");
    confirm(game);
    // The confirmed ten-fold prayer has not been sent yet, because its animation is still playing.
    EXPECT_THAT(stonePrayers(), ElementsAre(One));
    EXPECT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::RewardDisplayView); }));
    EXPECT_THAT(stonePrayers(), ElementsAre(One, Ten));
    EXPECT_EQ(game.findAll("wt_award").size(), 10u);

    // The result repeats the prayer unasked.
    tapAndSettle(game, "btn_right");
    EXPECT_THAT(stonePrayers(), ElementsAre(One, Ten, Ten));
    EXPECT_TRUE(game.isOpen(UI::RewardDisplayView));
    EXPECT_EQ(KingData::get().getDiamond(), diamonds - 2 * ConfigManager::getMagicStonePrayConfig(1)->ten_discount);
}

TEST_F(Prayers, ATapEndsTheAnimationAndTheSkipBoxLeavesItOut) {
    tapAndSettle(game, "wt_prayer", 0);
    tapAndSettle(game, "btn_LotterTen");
    confirm(game);
    // A bare tap without settling, so that the request checked next comes from the tap and not
    // from the animation running out.
    game.tap("wt_lotteryPanle");
    EXPECT_THAT(stonePrayers(), ElementsAre(Ten));
    game.settle();
    tapAndSettle(game, "btn_left");
    // Long enough for the animation to have ended by itself, which would show up as a second `Ten`
    // if the tap had not called it off.
    game.advance(10);
    EXPECT_THAT(stonePrayers(), ElementsAre(Ten));

    tapAndSettle(game, "wt_skip");
    tapAndSettle(game, "btn_LotterTen");
    confirm(game);
    EXPECT_THAT(stonePrayers(), ElementsAre(Ten, Ten));

    // Five diamonds cannot pay for ten prayers, so the tap is answered with a message.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 5);
    tapAndSettle(game, "btn_left");
    tapAndSettle(game, "btn_LotterTen");
    EXPECT_TRUE(toasts("diamonds"));
}

TEST_F(Prayers, AGemPrayerIsFreeThenTakesIncenseThenDiamonds) {
    tapAndSettle(game, "wt_prayer", 1);
    const auto priceOf = [&](std::string_view button) { return game.text(fmt::format("{}.lab_cost", button)); };
    // Nine is one short of ten: the ten-fold button asks for 900 diamonds, while the single one
    // will take incense once the free prayer is used. The count then goes 9, still 9 after the
    // free prayer, 8 after the paid one.
    holdIncense(9);
    EXPECT_FALSE(game.isVisible("btn_lotterOne.lab_cost"));
    EXPECT_EQ(priceOf("btn_LotterTen"), "900");
    tapAndSettle(game, "btn_lotterOne");
    tapAndSettle(game, "btn_sure");
    EXPECT_EQ(game.text("lbl_pray_num"), "9");
    EXPECT_EQ(priceOf("btn_lotterOne"), "1");

    tapAndSettle(game, "btn_lotterOne");
    tapAndSettle(game, "btn_sure");
    EXPECT_EQ(game.text("lbl_pray_num"), "8");
    holdIncense(0);
    EXPECT_EQ(priceOf("btn_lotterOne"), "100");
    tapAndSettle(game, "btn_lotterOne");
    // The third tap has sent nothing so far, since a prayer paid in diamonds waits for the
    // confirmation.
    EXPECT_THAT(gemPrayers(), ElementsAre(One, One));
    confirm(game);
    EXPECT_THAT(gemPrayers(), ElementsAre(One, One, One));
    // So does the result's own button, which knows no free prayers.
    tapAndSettle(game, "btn_pray_again");
    confirm(game);
    EXPECT_EQ(gemPrayers().size(), 4u);
}

TEST_F(Prayers, TenGemPrayersGoOutOnceAlsoWhenTheScreenCloses) {
    tapAndSettle(game, "wt_prayer", 1);
    tapAndSettle(game, "btn_LotterTen");
    // Tapped while the ten-fold animation runs, this button must add no request, so the list below
    // holds a single `Ten`.
    tapAndSettle(game, "btn_lotterOne");
    EXPECT_THAT(gemPrayers(), IsEmpty());
    EXPECT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::LotteryGemResultView); }));
    tapAndSettle(game, "btn_sure");
    EXPECT_THAT(gemPrayers(), ElementsAre(Ten));

    holdIncense(10);
    tapAndSettle(game, "btn_LotterTen");
    // Closing in mid-animation must not lose the prayer, and the ten seconds after it would reveal
    // a second sending.
    tapAndSettle(game, "btn_close");
    game.advance(10);
    EXPECT_THAT(gemPrayers(), ElementsAre(Ten, Ten));
}

TEST_F(Prayers, AReachedBoxIsOpenedAndClaimedOnce) {
    tapAndSettle(game, "wt_prayer", 1);
    game.tap("wt_times3.img_award_anim");
    EXPECT_TRUE(game.isOpen(UI::WishAwardView)) << "what a later one holds";
    game.advance(0.5);
    game.tap("btn_sure");
    game.tap("wt_times2.img_award_anim");
    // The second tap falls into the opening of the box and must not claim it again.
    game.tap("wt_times2.img_award_anim");
    EXPECT_THAT(game.sent<CS_GEMSTONE_PRAY_TARGET_GET>(), IsEmpty());
    // The player need not wait for it.
    game.tap("btn_close");
    game.advance(AwardChests::kOpeningSeconds);
    EXPECT_THAT(mapped(game.sent<CS_GEMSTONE_PRAY_TARGET_GET>(), &CS_GEMSTONE_PRAY_TARGET_GET::index), ElementsAre(2));
}
