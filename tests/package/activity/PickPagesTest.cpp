/*
 * Drives the activity pages on which a player picks, draws or turns cards, first as scenarios that
 * set up a screen and then as tests of whole rounds of play. The helpers open a page, choose a
 * grand prize or wishes and close award windows, while game time moves on only when a step
 * advances it. The tests compare what the page shows with the requests recorded by game.sent. Many
 * of them tap during an animation on purpose, so the lengths of the advances and their order
 * matter.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/lottery/ActivityLotteryScreens.h"
#include "package/activity/pick/ActivityPickScreens.h"
#include "package/common/Holdings.h"
#include "package/fashion/FashionScreens.h"
#include "package/props/PropsScreens.h"
#include "package/tips/TipsScreens.h"
#include "package/tips/view/TipsItemView.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

// The season given to the game goes with the id: kChess is opened under Summer, for example, but
// kStarChess under Autumn.
constexpr int kSoldiers = 630, kOtherSoldiers = 593, kDragon = 589, kWolong = 661, kTaotie = 620, kWishes = 567;
constexpr int kChess = 583, kStarChess = 637, kSpring = 672, kWill = 563;

void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.advance(1);
}

// Waits for the screen, lets it finish opening, closes it and lets the page beneath react. A
// failed ASSERT returns from this helper only, so the calling test runs on; the text on screen is
// printed to show where it stood.
void closeWhenOpen(TestGame& game, UIName screen) {
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(screen); })) << game.screenText();
    game.settle();
    Game().UI.closeUI(screen);
    game.settle();
}

/// Chooses the offer of that place in the chooser of grand prizes.
void choosePrize(TestGame& game, int offer) {
    tapAndSettle(game, "btn_choose");
    // Offers count from 0, so choosePrize(game, 1) takes the second item found.
    game.tap(game.findAll("wt_item").at(static_cast<std::size_t>(offer)));
    tapAndSettle(game, "btn_ok");
}

// Chooses the first eight items in the list. Each is scrolled to before it is fetched, so that its
// button is on show for the tap. List places count from 0 and item ids from 1, so places 0 to 7
// are sent as ids 1 to 8.
void makeWishes(TestGame& game) {
    tapAndSettle(game, "wt_heart");
    const auto items = game.find<List>("pgv_items");
    for (int wish = 0; wish < 8; ++wish) {
        items->scrollToItem(wish);
        game.tap(items->getItem(wish)->find("btn_toggle"));
    }
    tapAndSettle(game, "btn_ok");
}

/// Toasts wait for each other.
bool showsSoon(TestGame& game, std::string_view text) {
    // The last argument, 5, bounds the wait, so a toast that never comes gives false and not an
    // endless loop.
    return game.advanceUntil([&] { return game.shows(text); }, 5);
}

/// Turns the cards one after another.
void turnCards(TestGame& game, std::initializer_list<int> cards) {
    for (const int card : cards) {
        game.tap(fmt::format("wt_card{}", card));
        // The pause lets a card get on with its turn before the next is tapped.
        game.advance(0.7);
    }
}

/// Cards that show their face.
int openCards(const TestGame& game) {
    // Cast to int so that EXPECT_EQ can compare it with plain numbers without mixing signed and
    // unsigned.
    return static_cast<int>(game.findAll("wt_face").size());
}

}  // namespace

SCENARIO(ActivitySoldierTreasureView, .season = Season::Treasures) {
    openPage(game, kSoldiers);
    choosePrize(game, 1);
    game.advance(3);
}
SCENARIO(ActivitySoldierTreasureChooseAwardsView, .season = Season::Treasures) {
    openPage(game, kSoldiers);
    game.tap("btn_choose");
}
SCENARIO(ActivitySoldierTreasureDetailView, .season = Season::Treasures) {
    openPage(game, kOtherSoldiers);
    game.tap("btn_help");
}
SCENARIO(ActivityBlackDragonLotteryView, .season = Season::Games) {
    openPage(game, kDragon);
}
SCENARIO(ActivityBlackDragonLotteryView, .variant = "dealt", .season = Season::Games) {
    openPage(game, kWolong);
    choosePrize(game, 0);
    // The cards turn down and are dealt after the choice. The BlackDragon test finds them back in
    // place after 1.2 + 2 = 3.2, so 4 leaves room before card_9 is tapped.
    game.advance(4);
    game.tap("card_9");
    closeWhenOpen(game, UI::GetItemView);
}
SCENARIO(ActivityBlackDragonLotteryChooseAwardsView, .season = Season::Games) {
    openPage(game, kDragon);
    game.tap("btn_choose");
}
SCENARIO(ActivityBlackDragonLotteryDetailView, .season = Season::Games) {
    openPage(game, kWolong);
    game.tap("btn_help");
}
SCENARIO(ActivityTaotieProbeView, .season = Season::Games) {
    openPage(game, kTaotie);
    game.tap("btn_three");
    closeWhenOpen(game, UI::GetItemView);
    game.advance(1);
}
SCENARIO(ActivityWishTreasureView, .season = Season::Summer) {
    openPage(game, kWishes);
    makeWishes(game);
}
SCENARIO(ActivityWishTreasureOptionalView, .season = Season::Summer) {
    openPage(game, kWishes);
    game.tap("wt_slot1");
}
SCENARIO(ActivityNewYearsDayFlipCard, .season = Season::Summer) {
    openPage(game, kChess);
    game.tap("wt_card1");
    game.tap("wt_card7");
    game.advance(2);
}
SCENARIO(ActivityNewYearsDayFlipCardTask, .season = Season::Summer) {
    openPage(game, kChess);
    game.tap("btn_more");
}
// Cards 1, 2 and 3 make up the top line, which brings the congratulations. They are closed here so
// that the board with its marked line stays as the final picture.
SCENARIO(ActivitySpringPlaceFlipCard, .season = Season::Treasures) {
    openPage(game, kSpring);
    turnCards(game, {1, 2, 3});
    closeWhenOpen(game, UI::ActivitySpringPlaceFlipCardCongratulationsView);
    game.advance(1);
}
SCENARIO(ActivitySpringPlaceFlipCardAwardList, .season = Season::Treasures) {
    openPage(game, kSpring);
    game.tap("btn_award");
}
// Turns the whole board at once and leaves the congratulations open, as they are the screen wanted
// here.
SCENARIO(ActivitySpringPlaceFlipCardCongratulationsView, .season = Season::Treasures) {
    openPage(game, kSpring);
    game.tap("btn_all");
    game.advance(4);
}
SCENARIO(ActivitySpringPlaceFlipCardTask, .season = Season::Treasures) {
    openPage(game, kSpring);
    game.tap("btn_more");
}
SCENARIO(ActivityRoyalDragonWillView, .season = Season::Summer) {
    openPage(game, kWill);
    game.tap("btn_all");
    closeWhenOpen(game, UI::GetItemView);
}
SCENARIO(ActivityRoyalDragonWillTaskView, .season = Season::Summer) {
    openPage(game, kWill);
    game.tap("btn_more");
}

// Plays one chest from the first refusal to the refill. The upper bound on draws starts at 10 and
// must fall by exactly one per prize drawn.
TEST(SoldierTreasure, EachTapSendsOneDrawAndTheGrandPrizeOffersAReset) {
    TestGame game({.season = Season::Treasures});
    openPage(game, kSoldiers);
    game.tap("btn_one");
    EXPECT_TRUE(game.shows("Choose a grand prize first."));
    choosePrize(game, 1);
    EXPECT_EQ(game.text("lab_certain"), "Draws until the grand prize: 10 at most");

    game.tap("btn_one");
    // Tapped while the single draw is still under way, so it must be dropped. One request is sent
    // and the bound goes from 10 to 9, not to 4.
    game.tap("btn_five");
    closeWhenOpen(game, UI::GetItemView);
    game.advance(4);
    EXPECT_EQ(game.sent<CS_WISH_DRAW_ONE>().size(), 1u);
    EXPECT_EQ(game.text("lab_certain"), "Draws until the grand prize: 9 at most");

    game.tap("btn_five");
    closeWhenOpen(game, UI::GetItemView);
    EXPECT_TRUE(game.shows("You have won the grand prize! Fill the chest again?")) << game.screenText();
    // Agreeing to the question sends the reset, and the mark of the won prize goes away with it.
    confirm(game);
    EXPECT_EQ(game.sent<CS_WISH_DRWA_RESET>().size(), 1u);
    EXPECT_FALSE(game.isVisible("img_won"));
    // Compared with the number of draw requests instead of a fixed total: over the whole test,
    // four more looks than draws are expected.
    EXPECT_EQ(game.sent<CS_ACTIVITY_YUNYING_HIT>().size(), game.sent<CS_WISH_DRAW_ONE>().size() + 4)
        << "this activity reports each look";
}

TEST(SoldierTreasure, ADrawFromARenewedChestChangesNothing) {
    TestGame game({.season = Season::Treasures});
    openPage(game, kSoldiers);
    choosePrize(game, 3);
    // Replaces the usual answer with one whose last value is true, which the page takes as a draw
    // from a renewed chest. It shows a toast and leaves the bound at 10, where an ordinary draw
    // would make it 9.
    game.server().on<CS_WISH_DRAW_ONE>([](standin::Session& session, const CS_WISH_DRAW_ONE& request) {
        session.send(SC_WISH_DRAW_ONE_RESULT{request.activityId, {11}, true});
    });
    game.tap("btn_one");
    EXPECT_TRUE(showsSoon(game, "The chest has been renewed. Please draw again."));
    EXPECT_EQ(game.text("lab_certain"), "Draws until the grand prize: 10 at most");
}

TEST(SoldierTreasure, RefusesWhatThePoolOrThePlayerLacks) {
    TestGame game({.season = Season::Treasures});
    openPage(game, kOtherSoldiers);
    game.tap("btn_reset");
    EXPECT_TRUE(game.shows("Choose a grand prize before you refill the chest."));
    tapAndSettle(game, "btn_choose");
    game.tap(game.findAll("wt_item").at(2));
    EXPECT_TRUE(game.shows("You have done this as often as you can."));
    // A long press shows what the item is and must not choose it, which is why no selection has
    // been sent afterwards.
    game.longPress(game.findAll("wt_item").at(1));
    closeWhenOpen(game, UI::TipsItemView);
    EXPECT_TRUE(game.sent<CS_SELECT_WISH_ID>().empty());

    // Four prizes in the pool at a cost of 30 each separate the two refusals. Five draws fail on
    // the size of the pool, while one draw passes that check and then fails on what the player
    // owns, which opens the source window.
    SC_WISH_DRAW_PANEL info{
        .activityId = kOtherSoldiers, .drawCostTid = 89001, .drawCostNum = 30, .selectWish = 1, .maxMustBingo = 10};
    for (int id = 1; id <= 4; ++id) info.awardList.push_back({id, 3, 10, 0, id == 1, 1});
    // The chooser is still open from the steps above and has to go before the buttons of the page
    // can be tapped.
    Game().UI.closeUI(UI::ActivitySoldierTreasureChooseAwardsView);
    game.settle();
    game.push(info);
    game.tap("btn_five");
    EXPECT_TRUE(game.shows("Fewer than 5 prizes are left."));
    game.tap("btn_one");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    EXPECT_TRUE(game.sent<CS_WISH_DRAW_ONE>().empty());
}

// Follows a board from the choice of the grand prize through the deal and the draws to the second
// board.
TEST(BlackDragon, LeadsFromTheGrandPrizeToTheNextBoard) {
    TestGame game({.season = Season::Games});
    openPage(game, kDragon);
    EXPECT_EQ(openCards(game), 35);
    // Noted before the deal moves the cards, to compare with the place that card_1 has afterwards.
    const Vec2 place = game.find("card_1")->getPosition();
    choosePrize(game, 1);
    game.advance(1.2);
    EXPECT_EQ(openCards(game), 0) << "they turn down";
    game.advance(2);
    EXPECT_EQ(game.find("card_1")->getPosition(), place) << "each comes back to its own place";

    // The second card is tapped without waiting for the first. Both requests must have gone out
    // before any time passes.
    for (const char* card : {"card_1", "card_2"}) game.tap(card);
    EXPECT_EQ(game.sent<CS_BD_HERO_DRAW>().size(), 2u) << "several at once";
    closeWhenOpen(game, UI::GetItemView);
    EXPECT_EQ(openCards(game), 2);
    game.tap("card_3");
    closeWhenOpen(game, UI::GetItemView);
    // An ordinary prize must not offer the next board; that comes only with the grand prize, which
    // card_35 brings below.
    EXPECT_FALSE(game.isVisible("btn_next"));
    game.tap("card_35");
    closeWhenOpen(game, UI::GetItemView);
    EXPECT_TRUE(game.isVisible("img_won"));
    confirm(game);
    game.advance(4);
    EXPECT_EQ(game.text("lab_round"), "Board 2");
    EXPECT_EQ(openCards(game), 35);
    game.tap("card_1");
    // Still the four requests for cards 1, 2, 3 and 35. The new board lies face up until a prize
    // is chosen, so this tap sends nothing.
    EXPECT_EQ(game.sent<CS_BD_HERO_DRAW>().size(), 4u) << "no card turns before the next choice";
}

TEST(BlackDragon, ARecordOfTheSameBoardOnlyLaysItOut) {
    TestGame game({.season = Season::Games});
    openPage(game, kWolong);
    choosePrize(game, 0);
    game.advance(4);
    game.tap("card_4");
    closeWhenOpen(game, UI::GetItemView);
    // Asks for the record again in the middle of a board. The page must keep the one open card and
    // skip the deal, so that card_5 can be tapped straight away.
    ActivityController::get().reqActivityInfo(kWolong);
    game.settle();
    EXPECT_EQ(openCards(game), 1);
    game.tap("card_5");
    EXPECT_EQ(game.sent<CS_BD_HERO_DRAW>().size(), 2u) << "nothing is dealt";
    game.advance(0.2);
    // Closes the page while card_5 is still turning. The award must be shown all the same, even
    // though its page has gone.
    Game().UI.closeUI(UI::ActivityBlackDragonLotteryView);
    closeWhenOpen(game, UI::GetItemView);

    openPage(game, kWolong);
    tapAndSettle(game, "btn_skin");
    EXPECT_TRUE(game.isOpen(UI::FashionTipsView));
    EXPECT_TRUE(game.shows("Sleeping Dragon"));
}

TEST(BlackDragon, IsFinishedWithTheLastGrandPrize) {
    TestGame game({.season = Season::Games});
    openPage(game, kDragon);
    // The only grand prize in this record has state 2, so nothing is left to choose and btn_choose
    // answers with a toast instead of opening the chooser.
    game.push(SC_BD_HERO_ULTIMATE_INFO{kDragon, 9999, {{.ultimate_id = 1, .tid = 3, .num = 1, .state = 2}}});
    EXPECT_TRUE(game.isVisible("img_finished"));
    game.tap("btn_choose");
    EXPECT_TRUE(game.shows("You have won every grand prize."));
}

TEST(TaotieProbe, TheLightStopsAndARenewedBoardWaits) {
    TestGame game({.season = Season::Games});
    openPage(game, kTaotie);
    // Counts afresh at each call, so the same lambda serves before and after the board changes.
    const auto marks = [&] { return game.findAll("wt_drawn").size(); };
    game.tap("btn_three");
    // None of these taps may count while the light runs: one request stays one, and the prizes are
    // marked only once the award window has been closed.
    for (const char* button : {"btn_one", "btn_three", "btn_reset"}) game.tap(button);
    EXPECT_EQ(game.sent<CS_TAOTIE_DRAW_ONE>().size(), 1u);
    EXPECT_EQ(marks(), 0u);
    closeWhenOpen(game, UI::GetItemView);
    EXPECT_EQ(marks(), 3u);
    game.advance(1);
    game.tap("btn_three");
    closeWhenOpen(game, UI::GetItemView);
    game.advance(2);
    EXPECT_EQ(marks(), 0u) << "the special prize renews the board";
    EXPECT_TRUE(game.shows("New prizes lie on the board.")) << game.screenText();

    // Uses up both refreshes. The third tap needs no confirm, because it is refused before any
    // question is asked.
    for (int reset = 1; reset <= 2; ++reset) {
        game.tap("btn_reset");
        confirm(game);
    }
    game.tap("btn_reset");
    EXPECT_TRUE(showsSoon(game, "No refresh is left."));
    EXPECT_EQ(game.text("lab_resets"), "Left: 0/2");

    // A board with two prizes left lies just below what btn_three needs, but still allows a single
    // draw.
    SC_TAOTIE_DRAW_PANEL info{.activityId = kTaotie, .costTid = 89003, .costNum = 1};
    for (int id = 1; id <= 2; ++id) info.showData.push_back({.showId = id, .tid = 3, .num = 10});
    game.push(info);
    game.tap("btn_three");
    EXPECT_TRUE(showsSoon(game, "Fewer than three prizes are left."));
    game.tap("btn_one");
    game.advance(0.3);
    // Leaves while the light is on its way. The total of three requests is made up of two draws of
    // three and this single one; the refused tap added none.
    Game().UI.closeUI(UI::ActivityTaotieProbeView);
    game.settle();
    EXPECT_EQ(game.sent<CS_TAOTIE_DRAW_ONE>().size(), 3u);
}

TEST(WishTreasure, DrawsWhatWasWishedForAndFillsTheBar) {
    TestGame game({.season = Season::Summer});
    openPage(game, kWishes);
    game.tap("btn_one");
    EXPECT_TRUE(game.shows("Tap the heart and make your wishes first."));
    makeWishes(game);
    EXPECT_EQ(game.lastSent<CS_WISH_TREASURE_CHOOSE>(), R"({"activityId":567,"itemIds":[1,2,3,4,5,6,7,8]})");
    tapAndSettle(game, "wt_heart");
    const auto items = game.find<List>("pgv_items");
    // Place 8 is the ninth item. With eight wishes made, it must be refused and not replace an
    // earlier wish.
    items->scrollToItem(8);
    game.tap(items->getItem(8)->find("btn_toggle"));
    EXPECT_TRUE(showsSoon(game, "You have made eight wishes already."));
    tapAndSettle(game, "btn_close");

    game.tap("btn_ten");
    // Dropped because the draw of ten is still running, so only one request goes out.
    game.tap("btn_one");
    EXPECT_EQ(game.sent<CS_WISH_TREASURE_DRAW>().size(), 1u);
    // This ASSERT ends the test if no award appears; the one inside closeWhenOpen would leave only
    // the helper.
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GetItemView); }));
    closeWhenOpen(game, UI::GetItemView);
    EXPECT_EQ(game.text("lab_points"), "20/20");
    tapAndSettle(game, "wt_best");
    // The full bar of 20/20 is claimed with item id 0, and the claimed mark follows once the award
    // has been shown.
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), R"({"activityId":567,"itemId":0})");
    closeWhenOpen(game, UI::GetItemView);
    EXPECT_TRUE(game.isVisible("img_claimed"));
    game.tap("btn_ten");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView)) << "three are left";
}

TEST(ChessCards, PairsPayAndAFullBoardTurnsBack) {
    TestGame game({.season = Season::Autumn});
    openPage(game, kStarChess);
    for (const char* card : {"wt_card1", "wt_card2", "wt_card3"}) game.tap(card);
    EXPECT_EQ(game.sent<CS_YUNYING_TWICE_DRAW>().size(), 3u) << "several at once";
    closeWhenOpen(game, UI::GetItemView);
    // Twelve draws fit the twelve cards: three are spent here, which leaves nine.
    EXPECT_EQ(game.text("lab_draws"), "Draws left: 9");
    for (int card = 4; card <= 11; ++card) {
        game.tap(fmt::format("wt_card{}", card));
        game.advance(2);
        // Not every card completes a pair, so the award window is closed only if it has come up.
        if (game.isOpen(UI::GetItemView)) closeWhenOpen(game, UI::GetItemView);
    }
    EXPECT_EQ(openCards(game), 11);
    game.tap("wt_card12");
    // The full board is looked at twice. After 1 all twelve cards are open, and after 1 + 1.5 =
    // 2.5 they have turned back.
    game.advance(1);
    EXPECT_EQ(openCards(game), 12) << "until the last has been seen";
    game.advance(1.5);
    if (game.isOpen(UI::GetItemView)) closeWhenOpen(game, UI::GetItemView);
    EXPECT_EQ(openCards(game), 0);
    game.tap("wt_card1");
    EXPECT_TRUE(game.shows("None is left."));
    game.tap("btn_refresh");
    EXPECT_TRUE(game.shows("No card lies open yet."));
    // One request for each of the twelve cards; the tap with no draws left has sent none.
    EXPECT_EQ(game.sent<CS_YUNYING_TWICE_DRAW>().size(), 12u);
}

TEST(ChessCards, ARefreshTurnsTheOpenCardsAndLeavesThePageFree) {
    TestGame game({.season = Season::Summer});
    openPage(game, kChess);
    game.tap("wt_card5");
    // Must be dropped while wt_card5 turns. The same tap works once the card has come to rest.
    game.tap("btn_refresh");
    EXPECT_TRUE(game.sent<CS_YUNYING_TWICE_REFRESH>().empty()) << "while a card turns";
    game.advance(1);
    game.tap("btn_refresh");
    game.advance(1);
    EXPECT_EQ(openCards(game), 0);
    // A refresh answer that finds no open card has nothing to turn. The page must still accept the
    // next tap and not wait for a turn that never ends.
    game.push(SC_YUNYING_TWICE_REFRESH{kChess, 0});
    game.tap("wt_card5");
    EXPECT_EQ(game.sent<CS_YUNYING_TWICE_DRAW>().size(), 2u) << "also when no card lies open";
}

TEST(ChessCards, TasksBringDrawsAndAreExchangedOnce) {
    TestGame game({.season = Season::Summer});
    openPage(game, kChess);
    EXPECT_TRUE(hasRedDot(game.find("btn_more")));
    tapAndSettle(game, "btn_more");
    game.tap("btn_refreshTask");
    confirm(game);
    // The second tap shows the toast without a question, as the exchange can be used only once.
    game.tap("btn_refreshTask");
    EXPECT_TRUE(game.shows("The tasks have been exchanged already."));
    tapAndSettle(game, "btn_claim");
    closeWhenOpen(game, UI::GetItemView);
    tapAndSettle(game, "btn_close");
    EXPECT_EQ(game.text("lab_draws"), "Draws left: 9");
    // The red dot goes out once the finished task has been claimed.
    EXPECT_FALSE(hasRedDot(game.find("btn_more")));
}

TEST(SpringCards, ALineIsCongratulatedAndTheBoardIsRenewed) {
    TestGame game({.season = Season::Treasures});
    openPage(game, kSpring);
    turnCards(game, {1, 2, 3});
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::ActivitySpringPlaceFlipCardCongratulationsView); }));
    EXPECT_THAT(textsOf(game, "lab_name"), testing::Contains("Grand Prize"));
    closeWhenOpen(game, UI::ActivitySpringPlaceFlipCardCongratulationsView);
    EXPECT_TRUE(game.isVisible("imgLineTop"));
    // Nine cards less the three open ones leaves 6 for btn_all to turn.
    EXPECT_EQ(game.text("lab_all"), "6");

    game.tap("btn_all");
    // The server has renewed the board by now, but the nine open cards stay until the
    // congratulations are closed. Only then do they turn down and the line marks disappear.
    game.advance(0.7);
    EXPECT_EQ(openCards(game), 9) << "the renewed board waits";
    closeWhenOpen(game, UI::ActivitySpringPlaceFlipCardCongratulationsView);
    game.advance(1);
    EXPECT_EQ(openCards(game), 0);
    EXPECT_FALSE(game.isVisible("imgLineTop"));

    game.tap("btn_reset");
    EXPECT_TRUE(game.shows("No card lies open yet."));
    game.tap("wt_card5");
    game.advance(1);
    game.tap("btn_all");
    EXPECT_TRUE(game.shows("You do not have enough for this.")) << "eight cards, and one letter";
    game.tap("wt_card6");
    game.advance(1);
    game.tap("wt_card7");
    // Three single cards, one btn_all and cards 5 and 6 make six. Card 6 takes the last letter, so
    // the tap on card 7 sends nothing.
    EXPECT_EQ(game.sent<CS_SPRING_PLACE_DRAW>().size(), 6u);
    game.tap("btn_source");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
}

TEST(SpringCards, ACardTurnsWhicheverComesFirstOfItsAnswerAndTheRecord) {
    TestGame game({.season = Season::Treasures});
    openPage(game, kSpring);
    // Sends the record, which already has the card open, ahead of the answer to the draw. For a
    // tap on card 5 only index 5 is marked as open, and the late answer must neither turn it back
    // nor open another.
    game.server().on<CS_SPRING_PLACE_DRAW>([](standin::Session& session, const CS_SPRING_PLACE_DRAW& request) {
        SC_SEND_SPRING_PLACE_INFO info{.activityId = kSpring, .costTid = 89005, .resetCostTid = 3};
        for (int index = 1; index <= 9; ++index) info.cardList.push_back({index, 1, index == request.pos});
        session.send(info);
        session.send(SC_SPRING_PLACE_DRAW{kSpring, {{request.pos, 1, 1}}});
    });
    game.tap("wt_card5");
    game.advance(1);
    EXPECT_EQ(openCards(game), 1);
}

TEST(SpringCards, WhoLeavesIsCongratulatedAtOnce) {
    TestGame game({.season = Season::Treasures});
    openPage(game, kSpring);
    game.tap("btn_all");
    // Short enough that the cards are still turning when the page closes, so the congratulations
    // cannot depend on the page finishing its animation.
    game.advance(0.3);
    Game().UI.closeUI(UI::ActivitySpringPlaceFlipCard);
    game.settle();
    closeWhenOpen(game, UI::ActivitySpringPlaceFlipCardCongratulationsView);

    openPage(game, kSpring);
    tapAndSettle(game, "btn_more");
    tapAndSettle(game, "btn_claim");
    EXPECT_EQ(game.lastSent<CS_GET_SPRING_PLACE_TASK_AWARD>(), R"({"activityId":672,"taskId":1})");
}

// Uncovers the picture in three stages, namely one piece, all that can be paid for and then the
// rest, before the same button claims the grand award.
TEST(RoyalDragonWill, UncoversThePictureForTheGrandAward) {
    TestGame game({.season = Season::Summer});
    openPage(game, kWill);
    game.tap("card_6");
    EXPECT_TRUE(game.sent<CS_YUNYING_YLSJ_CARD_AWARD>().empty()) << "the piece turns first";
    closeWhenOpen(game, UI::GetItemView);
    EXPECT_EQ(openCards(game), 1);
    // One request covers all pieces that can be uncovered, with card id 0 in place of a single
    // card. Four more open, which makes five with card_6.
    game.tap("btn_all");
    closeWhenOpen(game, UI::GetItemView);
    EXPECT_EQ(game.lastSent<CS_YUNYING_YLSJ_CARD_AWARD>(), R"({"activityId":563,"cardId":0})");
    EXPECT_EQ(openCards(game), 5);
    // The means are used up by now, so another piece leads to the source window, which has to be
    // closed before the page can be used again.
    game.tap("card_12");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    Game().UI.closeUI(UI::ProItemSourceView);
    game.settle();

    tapAndSettle(game, "btn_more");
    // Buys as often as allowed. Each purchase opens its own award window, which must be closed
    // before btn_buy can be tapped again.
    for (int purchase = 0; purchase < 2; ++purchase) {
        game.tap("btn_buy");
        closeWhenOpen(game, UI::GetItemView);
    }
    EXPECT_EQ(game.text("lab_purchases"), "Purchases left: 0");
    EXPECT_FALSE(game.find("btn_buy")->isEnabled());
    tapAndSettle(game, "btn_claim");
    closeWhenOpen(game, UI::GetItemView);
    tapAndSettle(game, "btn_close");
    // Purchases and the task reward pay for the remaining pieces. With the picture complete,
    // btn_all changes its label, and the next tap claims the gift and leaves the button disabled.
    game.tap("btn_all");
    closeWhenOpen(game, UI::GetItemView);
    EXPECT_EQ(game.text("rlab_all"), "Claim the Gift");
    game.tap("btn_all");
    closeWhenOpen(game, UI::GetItemView);
    EXPECT_TRUE(game.isVisible("img_hero"));
    EXPECT_FALSE(game.find("btn_all")->isEnabled());
}
