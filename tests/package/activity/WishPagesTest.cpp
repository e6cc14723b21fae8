/*
 * Plays the red bags, the carnival packet draw and the wish wall, with the season in each TestGame
 * chosen to suit the activity. Scenarios put a screen into one state, and tests follow a player
 * from opening a page to the request sent and the screen that results. Much of it concerns timing:
 * a spinning strip, a falling packet or sliding wishes must hold back a second tap. Those checks
 * count sent requests, so a tap that is let through too early shows up even when the screen looks
 * right.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/wish/ActivityWishController.h"
#include "package/activity/wish/ActivityWishScreens.h"
#include "package/chat/ChatController.h"
#include "package/props/PropsScreens.h"
#include "package/rank/RankScreens.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

constexpr int kWall = 542, kRedBags = 707, kCarnival = 578;

void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.settle();
}

// Leaves the game at the moment the packet appears, with the packet still falling. Callers that
// want to open it must let more time pass first.
void drawPacket(TestGame& game) {
    openPage(game, kCarnival);
    game.tap("btn_draw");
    game.advance(0.5);
    // Half a second into the spin, this tap must send nothing, so the count below stays at one.
    game.tap("btn_draw");
    EXPECT_EQ(game.sent<CS_GET_RED_PACKET_TYPE>().size(), 1) << "the strip still spins";
    EXPECT_TRUE(game.advanceUntil([&] { return game.isVisible("btn_packet"); }, 20)) << "the spin ends";
}

}  // namespace

SCENARIO(ActivityRedBagNoticeView, .season = Season::Spring) {
    openPage(game, kRedBags);
}
SCENARIO(ActivityRedBagListView, .season = Season::Spring) {
    ActivityWishController::get().openActivityRedBagListView();
}
SCENARIO(ActivityRedBagView, .season = Season::Spring) {
    ActivityWishController::get().openActivityRedBag(53);
}
// Goes straight to the open request for the same bag, 53, that the scenario above merely shows.
SCENARIO(ActivityRedBagView, .variant = "opened", .season = Season::Spring) {
    ActivityWishController::get().reqOpenRedBag(53);
}
SCENARIO(CarnivalRedPacketView, .season = Season::Summer) {
    openPage(game, kCarnival);
}
SCENARIO(CarnivalRedPacketView, .variant = "drawn", .season = Season::Summer) {
    drawPacket(game);
    game.advance(1);
}
SCENARIO(CarnivalRedPacketView, .variant = "opened", .season = Season::Summer) {
    drawPacket(game);
    game.advance(1);
    game.tap("btn_packet");
}
SCENARIO(CarnivalRedPacketRecordView, .season = Season::Summer) {
    ActivityWishController::get().reqCarnivalRedRecord(kCarnival, CarnivalRecordKind::RedPackets);
}
SCENARIO(CarnivalRedPacketRecordView, .variant = "luck", .season = Season::Summer) {
    ActivityWishController::get().reqCarnivalRedRecord(kCarnival, CarnivalRecordKind::LuckyNumbers);
}
SCENARIO(SpringFestivalVovView, .season = Season::Spring) {
    openPage(game, kWall);
}
SCENARIO(WishCommitView, .season = Season::Spring) {
    ActivityWishController::get().reqRefreshMyVov(kWall);
}
SCENARIO(WishLikeView, .season = Season::Spring) {
    ActivityWishController::get().openWishLikeView(PlayerId("7003"));
}

TEST(RedBags, AnAnnouncedOneIsSharedWithOthers) {
    TestGame game({.season = Season::Spring});
    ChatController::get().onOpenChatViewHandler(ChatDefine::channelID::guild);
    game.settle();
    EXPECT_TRUE(game.isVisible("btn_redBags"));
    // Two bags carry a state and cannot be opened any more. The last one in the chat is the one
    // left for the player.
    EXPECT_THAT(textsOf(game, "lab_state"), ElementsAre("Claimed", "All shares taken"));
    game.tap(game.findAll("wt_bag").back());
    game.settle();
    // The shares stay hidden until the player has opened the bag.
    EXPECT_FALSE(game.isVisible("pgv_shares"));
    game.tap("btn_open");
    game.settle();
    EXPECT_EQ(textsOf(game, "lab_num").front(), "30");
    EXPECT_EQ(game.findAll("img_own").size(), 1u);
    EXPECT_EQ(game.text("lab_endTime"), "Time left: 05:00:00");
    tapAndSettle(game, "btn_close");
    EXPECT_FALSE(game.isVisible("btn_redBags")) << "none is left to open";

    // One that is over by the time the player opens it.
    runCommand(game, "red_bag");
    game.tap(game.findAll("wt_bag").back());
    game.settle();
    // An empty info reaches the view that is already open, which is how it learns that the bag is
    // over.
    game.push(SC_GET_ACTIVITY_RED_BAG_INFO{});
    // Forgets the earlier opening, so that the check for no open request concerns this bag alone.
    game.clearSent();
    tapAndSettle(game, "btn_open");
    EXPECT_TRUE(game.shows("This red bag is gone."));
    EXPECT_TRUE(game.sent<CS_OPEN_ACTIVITY_RED_BAG>().empty());
    EXPECT_FALSE(game.isOpen(UI::ActivityRedBagView));
}

TEST(RedBags, TheListOpensEachInItsState) {
    TestGame game({.season = Season::Spring});
    ActivityWishController::get().openActivityRedBagListView();
    game.settle();
    // Two bags are masked at the start. Opening the first item below adds a third, which shows
    // that the list refreshes while it lies under the bag's own view.
    EXPECT_EQ(game.findAll("img_mask").size(), 2u);
    tapAndSettle(game, "wt_item", 2);
    EXPECT_EQ(game.findAll("img_own").size(), 0u) << "the player has no share of an empty one";
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "wt_item", 0);
    tapAndSettle(game, "btn_open");
    tapAndSettle(game, "btn_close");
    EXPECT_EQ(game.findAll("img_mask").size(), 3u);
}

TEST(CarnivalRedPacket, ADrawnPacketDropsInAndIsOpened) {
    TestGame game({.season = Season::Summer});
    drawPacket(game);
    // The packet is visible here but has not landed, so the tap has to be dropped and not kept for
    // later.
    game.tap("btn_packet");
    EXPECT_TRUE(game.sent<CS_OPEN_RED_PACKET>().empty()) << "it is still falling";
    game.advance(1.5);
    game.tap("btn_packet");
    game.settle();
    // The player's number and the lucky number come from different fields and differ here, so a
    // mix-up of the two labels would be noticed.
    EXPECT_EQ(game.text("rlab_ownNumber"), "Your number: 207");
    EXPECT_EQ(game.text("lab_luckyNumber"), "318");
}

// The strip has to stop for short and long lists alike. With 3 kinds the first push carries
// award_type 4 and no stage, and the second carries award_type 3, the last kind, with packet_stage
// 1. Only the second has to run a spin that ends in a packet.
TEST(CarnivalRedPacket, TheSpinEndsWhateverTheNumberOfKinds) {
    TestGame game({.season = Season::Summer});
    openPage(game, kCarnival);
    for (int kinds = 1; kinds <= 12; ++kinds) {
        SCOPED_TRACE(kinds);
        // Closing everything and opening the page again keeps the packet left by one count from
        // being seen in the next.
        Game().UI.closeAllDialogOpenUI2();
        openPage(game, kCarnival);
        // Drawn already on opening, and drawn anew.
        game.push(SC_CARNIVAL_RED_PACKET{
            .activityId = kCarnival, .award_type = kinds + 1, .type_count = kinds, .lucky_item_tid = 3});
        game.push(SC_CARNIVAL_RED_PACKET{
            .activityId = kCarnival, .award_type = kinds, .type_count = kinds, .packet_stage = 1, .lucky_item_tid = 3});
        // Without this check the wait below could be met at once by a packet that was there before
        // the spin.
        EXPECT_FALSE(game.isVisible("btn_packet"));
        EXPECT_TRUE(game.advanceUntil([&] { return game.isVisible("btn_packet"); }, 20));
    }
}

TEST(WishWall, APlayerPostsAWishAndLikesOthers) {
    TestGame game({.season = Season::Spring});
    openPage(game, kWall);
    tapAndSettle(game, "btn_wish");
    EXPECT_EQ(game.text("rlab_wish"), "Long life");
    tapAndSettle(game, "btn_change");
    // The change moves from the first wish to the second, which is the wishId 2 that the post then
    // sends.
    EXPECT_EQ(game.text("rlab_wish"), "New friends");
    tapAndSettle(game, "btn_post");
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_WISH_WELL>(), R"({"activityId":542,"wishId":2})");
    // Three seconds let the award view come up before it is closed through the UI manager.
    game.advance(3);
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
    EXPECT_EQ(game.text("btn_wish"), "My Wish");

    tapAndSettle(game, "btn_wish");
    tapAndSettle(game, "btn_like");
    EXPECT_TRUE(game.shows("This is your own wish."));
    // The refusal is made on the client: the player's own wish never leads to a praise request.
    EXPECT_TRUE(game.sent<CS_WISH_WELL_PRAISE>().empty());
    tapAndSettle(game, "btn_close");

    tapAndSettle(game, "wt_card3");
    EXPECT_TRUE(game.shows("This wish is everybody's."));
    // The count is read beforehand and compared with one more, so the test does not depend on how
    // many likes the wish starts with.
    const std::string before = game.text("wt_card2.lab_num");
    tapAndSettle(game, "wt_card2");
    tapAndSettle(game, "btn_like");
    tapAndSettle(game, "btn_close");
    EXPECT_EQ(game.text("wt_card2.lab_num"), std::to_string(std::stoi(before) + 1));
}

TEST(WishWall, NewWishesSlideIn) {
    TestGame game({.season = Season::Spring});
    openPage(game, kWall);
    const std::string before = game.text("wt_card1.lab_nameInRow");
    game.tap("btn_refresh");
    // There is no settling between the two taps, so the second meets cards in motion. It must be
    // answered with a message and leave the request count at one.
    game.tap("btn_refresh");
    EXPECT_TRUE(game.shows("The wishes are still moving."));
    EXPECT_EQ(game.sent<CS_CHANGE_ALL_WISH>().size(), 1u);
    game.advance(4);
    EXPECT_NE(game.text("wt_card1.lab_nameInRow"), before);
    // Once the cards have come to rest the button works again, which shows that the block is
    // lifted and not just set.
    tapAndSettle(game, "btn_refresh");
    EXPECT_EQ(game.sent<CS_CHANGE_ALL_WISH>().size(), 2u);
}

// The view opens before its wish has arrived. The first visit gets an answer and shows the like
// button, and the second gets none, yet the player must still be able to leave.
TEST(WishWall, AWishThatNeverComesCanBeLeft) {
    TestGame game({.season = Season::Spring});
    openPage(game, kWall);
    tapAndSettle(game, "btn_rank");
    tapAndSettle(game, "btn_lookWish");
    EXPECT_TRUE(game.isVisible("btn_like"));
    tapAndSettle(game, "btn_close");

    game.server().ignore<CS_PLAYER_WISH_INFO>();
    tapAndSettle(game, "btn_lookWish");
    EXPECT_FALSE(game.isVisible("btn_like"));
    EXPECT_TRUE(game.isOpen(UI::WishLikeView));
    // A tap on the screen away from a named button closes the unanswered view. The ranking beneath
    // it must stay open.
    game.tapAt({360, 640});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::WishLikeView));
    EXPECT_TRUE(game.isOpen(UI::RankWishHotView));
}
