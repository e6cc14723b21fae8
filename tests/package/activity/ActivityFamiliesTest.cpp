/*
 * Feeds server packets of several activity families into a running TestGame and checks what comes
 * out without any page open. The controllers turn flat packet lists into grouped, sorted data and
 * announce it as events or keep it in their models. A Heard or EventLog collects the events and
 * must exist before the packet is pushed. The rest covers state that has to outlast an update or a
 * new login, and actions that need a page.
 */
#include "core/config/Lang.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/board/ActivityBoardController.h"
#include "package/activity/board/ActivityBoardEvents.h"
#include "package/activity/board/model/ActivityBoardModel.h"
#include "package/activity/boss/ActivityBossEvents.h"
#include "package/activity/games/ActivityGamesEvents.h"
#include "package/activity/lottery/ActivityLotteryEvents.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/pick/ActivityPickController.h"
#include "package/activity/pick/ActivityPickEvents.h"
#include "package/activity/pick/model/ActivityPickModel.h"
#include "package/activity/recruit/ActivityRecruitEvents.h"
#include "package/props/ItemSources.h"
#include "package/props/RepeatableDraws.h"
#include "support/EventLog.h"
#include "support/TestGame.h"

// What the families do with packets whose pages are still to come.

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

const ItemCount kCoins{3, 100}, kStones{11003, 5}, kTokens{11004, 1};

TEST(ActivityFamilies, EachSpringCombinationHasItsOwnCardsAndAwards) {
    TestGame game;
    const Heard heard(Event::EventActivityCfgSpringPlace);
    // The lists are flat: comNum says how many cards belong to each combination, and awardNum does
    // the same for awards. The six cards are cut as 3, 2 and then the one that is left, although
    // three are wanted. The third combination has no award count and gets none.
    game.push(SC_CFG_SPRING_PLACE_BACK{.activityId = 1,
                                       .comID = {7, 8, 9},
                                       .comNum = {3, 2, 3},
                                       .cards = {1, 1, 1, 2, 2, 3},
                                       .awardNum = {1, 2},
                                       .awards = {kCoins, kStones, kTokens}});
    const std::vector<SpringPlaceCombination>& combinations = heard.last().comList;
    ASSERT_THAT(combinations, SizeIs(3));
    EXPECT_THAT(combinations[0].cards, ElementsAre(1, 1, 1));
    EXPECT_THAT(combinations[0].awards, ElementsAre(kCoins));
    EXPECT_THAT(combinations[1].cards, ElementsAre(2, 2));
    EXPECT_THAT(combinations[1].awards, ElementsAre(kStones, kTokens));
    EXPECT_THAT(combinations[2].cards, ElementsAre(3)) << "the list is too short";
    EXPECT_THAT(combinations[2].awards, IsEmpty());
}

TEST(ActivityFamilies, TheCounselsPreviewGroupsItsAwards) {
    TestGame game;
    const Heard heard(Event::EventPocketIdeaAwardPreviewBack);
    // awardNums cuts the flat award list into 1 and 2. The 2 in completed counts from 1 and so
    // marks the second group.
    game.push(SC_YUNYING_POCKET_IDEA_AWARD_PREVIEW_BACK{.activityId = 1,
                                                        .groups = {0, 0},
                                                        .targetNums = {10, 20},
                                                        .awardNums = {1, 2},
                                                        .awards = {kCoins, kStones, kTokens},
                                                        .completed = {2}});
    const std::vector<PocketIdeaAwards>& groups = heard.last().awardList;
    ASSERT_THAT(groups, SizeIs(2));
    EXPECT_THAT(groups[0].list, ElementsAre(kCoins));
    EXPECT_FALSE(groups[0].completed);
    EXPECT_THAT(groups[1].list, ElementsAre(kStones, kTokens));
    EXPECT_EQ(groups[1].targetNum, 20);
    EXPECT_TRUE(groups[1].completed);
}

TEST(ActivityFamilies, TheTaotiesAwardsFindTheirRows) {
    TestGame game;
    const Heard ranks(Event::EventTaotieComeDailyRankInfo);
    const Heard goals(Event::EventTaotieComeHurtAwardnfo);
    // The first number of an award is the row it belongs to, counted from 1, then come item and
    // amount. Row 9 does not exist, so its award is dropped.
    const Columns<RowAward> awards{{2, 3, 100}, {1, 11003, 5}, {2, 11004, 1}, {9, 3, 1}};
    // Awards must be matched before the rows are sorted. Row 2 holds the rank with id 1, which
    // gets coins and tokens and then moves to the front. Matched after sorting, it would get the
    // stones.
    game.push(SC_TAOTIE_COME_DAILY_RANK_INFO{1, {{2, 2, 10}, {1, 1, 1}, {3, 11, 50}}, awards});
    game.push(SC_TAOTIE_COME_HURT_AWARD_INFO{1, {{41, 1000, 1}, {42, 5000, 0}}, awards});
    ASSERT_THAT(ranks.last().rankData, SizeIs(3));
    EXPECT_EQ(ranks.last().rankData[0].max_rank, 1) << "by their ids, while awards go by their rows";
    EXPECT_THAT(ranks.last().rankData[0].award_list, ElementsAre(kCoins, kTokens));
    EXPECT_THAT(ranks.last().rankData[1].award_list, ElementsAre(kStones));
    EXPECT_THAT(ranks.last().rankData[2].award_list, IsEmpty());
    ASSERT_THAT(goals.last().hurtAwardData, SizeIs(2));
    EXPECT_EQ(goals.last().hurtAwardData[1].id, 42);
    EXPECT_THAT(goals.last().hurtAwardData[1].awardList, ElementsAre(kCoins, kTokens));
}

TEST(ActivityFamilies, TaibaisPrizesComeInOrder) {
    TestGame game;
    const Heard prizes(Event::EventDivineDataInit);
    const Heard awards(Event::EventDivineAwardInfo);
    // Sorted by the second number and then by id: 9 has a 1, while 1 and 3 share a 2.
    game.push(SC_TAI_BAI_DRAW_INFO{.activityId = 1, .showList = {{3, 2}, {1, 2}, {9, 1}}});
    // Here the second numbers are equal and the third decides, so 5 comes before 8.
    game.push(SC_CFG_TAI_BAI_DRAW_BACK{1, {{1, 1, 8}, {2, 1, 5}}});
    EXPECT_THAT(mapped(prizes.last().showList, &TaibaiPrize::id), ElementsAre(9, 1, 3));
    EXPECT_THAT(mapped(awards.last().awardList, &TaibaiAward::id), ElementsAre(2, 1));
}

TEST(ActivityFamilies, AnUpdateOfTheMonopolyChangesOnlyItsCells) {
    TestGame game;
    // A reference into the model, so the checks below see what later packets change.
    const auto& board = ActivityBoardController::get().getModel().getMonoplyData();
    EventLog events(Event::EventAAMonoplyInit, Event::EventAAMonoplyUpdate);
    // Names one cell and no activity id. It is sent once before the board exists and once after.
    const SC_UPDATE_YUNGYING_ARTIFACT_BEFALL update{
        .unread = 2, .curPos = 5, .cells = {{.pos = 5, .state = MonopolyBuilding::Taken}}};
    game.push(update);
    // The early update is announced but creates no board.
    EXPECT_FALSE(board) << "there is no board yet";
    game.push(SC_SEND_YUNGYING_ARTIFACT_BEFALL{
        .activityId = 1,
        .curPos = 3,
        .cells = {{.pos = 5, .state = MonopolyBuilding::Open}, {.pos = 6, .state = MonopolyBuilding::Open}}});
    game.push(update);
    EXPECT_THAT(events.take(), ElementsAre("EventAAMonoplyUpdate", "EventAAMonoplyInit", "EventAAMonoplyUpdate"));
    // The id comes from the first packet; the update must not overwrite it with its own unset one.
    EXPECT_EQ(board->activityId, 1);
    EXPECT_EQ(board->curPos, 5);
    EXPECT_EQ(board->posDic.at(5).state, MonopolyBuilding::Taken);
    EXPECT_EQ(game.lastSent<CS_SEND_POS_AWARD>(), R"({"activityId":1,"pos":5})")
        << "of the board, whatever the update says";
    // Cells that the update leaves out keep their state.
    EXPECT_EQ(board->posDic.at(6).state, MonopolyBuilding::Open);
}

TEST(ActivityFamilies, TheBlackDragonsCardsAreShuffledOnce) {
    TestGame game;
    ActivityPickController& controller = ActivityPickController::get();
    // Copied, because a reference would compare the list with itself after the new login.
    const std::vector<int> order = controller.getModel().getLotteryList();
    // The set drops duplicates, so a size of 35 means 35 different cards. That a shuffle leaves so
    // many in sorted order is practically impossible.
    EXPECT_THAT(std::set(order.begin(), order.end()), SizeIs(35));
    EXPECT_FALSE(std::ranges::is_sorted(order));
    // A new login while the game runs must keep the order, or the cards would change places under
    // the player.
    static_cast<BaseController&>(controller).backLogin();
    EXPECT_EQ(controller.getModel().getLotteryList(), order);
}

TEST(ActivityFamilies, DrawingAgainNeedsThePage) {
    TestGame game;
    using namespace ITEM_SOURCE_TYPE;
    using namespace ITEM_CLIENT_SOURCE_TYPE;
    EventLog events(Event::HandleBeautyDraw, Event::EventTeamTreasureTreasureTenth, Event::Solo_Draw_Again,
                    Event::EventGodsAndDevilsAgain);
    // Pairs each draw with the notice expected when its page is closed. The events above are what
    // the draws would send to an open page, and none may appear.
    const std::map<int, TextId> notices{{SOURCE_BEAUTY_DRAW_FIVE, TextId(614211)},
                                        {SOURCE_ACTIVITY_RAIDERS_TENTH, TextId(12217)},
                                        {SOURCE_ACTIVITY_SOLO_ONE, TextId(56010)},
                                        {SOURCE_GODSANDDEVILS_TREASURE_ONE, TextId(615117)}};
    for (const auto& [source, notice] : notices) {
        findRepeatableDraw(source)->again();
        game.advance(0.5);
        EXPECT_TRUE(game.shows(lang(notice))) << source;
        // Without the wait, a notice could still be on screen when the next draw is checked.
        game.advance(4);  // until it has gone
    }
    EXPECT_THAT(events.take(), IsEmpty());
}

TEST(ActivityFamilies, TheTanabatasTimeStopsAtZero) {
    TestGame game;
    const ActivityModel& model = ActivityController::get().getModel();
    // Moves the end of activity 650 to the given distance from the server's time and reads the
    // text at once, so no time passes in between.
    const auto timeLeft = [&](Seconds left) {
        game.push(SC_ACTIVITY_YUNYING_UPDATE{{{.id = 650, .end_time = serverTime() + left}}});
        return model.getQixiTimeStr();
    };
    EXPECT_EQ(timeLeft(3600), "01:00:00");
    // An end one hour ago gives zero and not a negative time.
    EXPECT_EQ(timeLeft(-3600), "00:00:00");
}

}  // namespace
