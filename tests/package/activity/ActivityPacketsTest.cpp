/*
 * Covers the work done between a packet's arrival and its use: sharing flat lists out to rows,
 * sorting, choosing between a message and a screen, and holding back requests. Data comes in
 * through a pushed packet or a controller call and is read back from the event it fires, from the
 * family's model, from the screen or from the request sent. Heard keeps an event's last argument,
 * while EventLog shows how many events came and in which order. Both must exist before the packet
 * is pushed, or they would miss it.
 */
#include "core/utils/ServerClock.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/collection/ActivityCollectionEvents.h"
#include "package/activity/exchange/ActivityExchangeController.h"
#include "package/activity/exchange/ActivityExchangeEvents.h"
#include "package/activity/exchange/model/ActivityExchangeModel.h"
#include "package/activity/score/ActivityScoreController.h"
#include "package/activity/score/ActivityScoreEvents.h"
#include "package/activity/view/OfferRow.h"
#include "package/activity/wish/ActivityWishController.h"
#include "package/activity/wish/ActivityWishEvents.h"
#include "package/activity/wish/ActivityWishScreens.h"
#include "package/activity/wish/model/ActivityWishModel.h"
#include "package/chat/ChatController.h"
#include "package/guild/GuildEvents.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "support/EventLog.h"
#include "support/Steps.h"
#include "support/TestGame.h"

// What the families of activities do with their packets besides passing them on.

using testing::ElementsAre;

namespace {

TEST(ActivityExchange, CountsWhatThePlayerCanPayFor) {
    TestGame game;
    // The score is 250 at 100 each, which pays for 2, and 5 are allowed in all. The smallest limit
    // wins: with 4 done only 1 is left, and with 6 done the result stops at 0 instead of going to
    // -1.
    const auto most = [](int done, int vipLevel = 0) {
        return Exchange{.score = ScoreCost{100, 250}, .done = done, .allowed = 5, .vipLevel = vipLevel}.getMost();
    };
    EXPECT_EQ(most(2), 2) << "as many as the score pays for";
    EXPECT_EQ(most(4), 1) << "as many as are left";
    EXPECT_EQ(most(6), 0);
    EXPECT_EQ(most(0, 99), 0) << "for a higher VIP level";
}

TEST(ActivityExchange, EachRowOfTheBoatGetsItsOwnItems) {
    TestGame game;
    const Heard info(Event::EventBoatCollectInfo);
    // Items come as one flat list plus a count for each row. Row 0 takes the first two needs and
    // row 1 takes none. Row 2 asks for five but gets the single one that remains. The awards are
    // dealt out in the same way, one each to the first two rows.
    game.push(SC_YUNYING_BOAT_COLLECT_INFO{.activityId = 7,
                                           .exchangeList = {{.id = 1, .state = 1}, {.id = 2}, {.id = 3}},
                                           .needItemNum = {2, 0, 5},
                                           .needList = {{1, 10}, {3, 20}, {1, 30}},
                                           .awardItemNum = {1, 1},
                                           .awardList = {{11003, 1}, {11104, 2}}});
    const auto& rows = info.last().exchangeList;
    ASSERT_EQ(rows.size(), 3u);
    EXPECT_EQ(rows[0].need_list, (ItemCounts{{1, 10}, {3, 20}}));
    EXPECT_TRUE(rows[1].need_list.empty());
    EXPECT_EQ(rows[1].target_list, (ItemCounts{{11104, 2}}));
    EXPECT_EQ(rows[2].need_list, (ItemCounts{{1, 30}})) << "as far as they go";
    // State 1 switches the reminder on; the second row, which was sent without a state, has it
    // off.
    EXPECT_TRUE(rows[0].getIsRemind());
    EXPECT_FALSE(rows[1].getIsRemind());
}

TEST(ActivityExchange, TheTwoRemindersAreWrittenTheOppositeWay) {
    TestGame game;
    // The same true goes out as remindState 0 here and as 1 for the boat. Making the two alike
    // would tell the server the opposite of what the player chose.
    ActivityExchangeController::get().reqYunyingExchangeRemind(7, 1, true);
    EXPECT_EQ(game.lastSent<CS_YUNYING_EXCHANGE_REMIND>(), R"({"activityId":7,"exchangeId":1,"remindState":0})");
    ActivityExchangeController::get().reqYunyingBoatCollectExchangeRemind(7, 1, true);
    EXPECT_EQ(game.lastSent<CS_YUNYING_BOAT_COLLECT_EXCHANGE_REMIND>(),
              R"({"activityId":7,"exchangeId":1,"remindState":1})");
}

TEST(ActivityExchange, KeepsShopsAndRedDotsUntilTheLoginScreen) {
    TestGame game;
    // The model is fetched anew at each use and not held, so the checks after backLogin() read
    // whatever the controller has by then.
    const auto model = []() -> ActivityExchangeModel& { return ActivityExchangeController::get().getModel(); };
    game.push(SC_SEND_YUNYING_SHOP_INFO{624, {12, 11}, 1});
    // A second packet for the same activity replaces its shops and does not add to them, so only
    // 13 is left of 12, 11 and 13.
    game.push(SC_SEND_YUNYING_SHOP_INFO{624, {13}, 0});
    EXPECT_THAT(model().getActivityShopInfoById(624)->shopIds, ElementsAre(13));
    EXPECT_EQ(model().getActivityShopInfoById(625), nullptr);

    EventLog events;
    events.hear(Event::Update_GroupBuyRedPt);
    // The value is set twice but one event is expected: only a change is announced. The flag
    // therefore starts as true, which is also what it must return to after backLogin().
    for (int i = 0; i < 2; ++i) model().setShowBuyRedPt(false);
    EXPECT_THAT(events.take(), ElementsAre("Update_GroupBuyRedPt"));
    ActivityExchangeController::get().backLogin();
    EXPECT_TRUE(model().getShowBuyRedPt());
    EXPECT_EQ(model().getActivityShopInfoById(624), nullptr);
}

TEST(ActivityExchange, TheCavesTreasureOpensAtItsSecondShop) {
    TestGame game;
    const Heard chosen(Event::CavesTreasureChoose);
    // The player is told that the event is not running, and the choice of the second shop is still
    // announced.
    ActivityExchangeController::get().openCaveShop2();
    EXPECT_TRUE(game.shows("This event is not running"));
    game.settle();
    EXPECT_EQ(chosen.last(), 2);
}

TEST(ActivityScore, TheDragonBlessingSortsItsBoxesAndListsItsRecords) {
    TestGame game;
    const Heard info(Event::EventDragonBlessingInfo);
    game.push(
        SC_YUNYING_DRAGON_BLESSING_INFO{.activityId = 7, .boxList = {{.need = 300}, {.need = 100}, {.need = 200}}});
    EXPECT_THAT(mapped(info.last().boxList, &ScoreTarget::need), ElementsAre(100, 200, 300));

    // Without records a message takes the place of the screen. The next packet holds a single
    // record, which is enough to open it.
    game.push(SC_YUNYING_DRAGON_BLESSING_RECORD{});
    EXPECT_TRUE(game.shows("No records yet."));
    EXPECT_FALSE(game.isOpen(UI::MagicStonePrepRecordView));
    game.push(SC_YUNYING_DRAGON_BLESSING_RECORD{.all = {{"CedarWolf", 11003, 5}}});
    EXPECT_TRUE(game.isOpen(UI::MagicStonePrepRecordView));
    EXPECT_TRUE(game.shows("Blessing Records"));
}

TEST(ActivityCollection, TheWayHomeIsSortedIntoItsStages) {
    TestGame game;
    const Heard home(Event::EventWenjiGoHomeInit);
    using enum ITEM_AWARD_STATE;
    // Tasks find their stage by keyIndex, but boxes find theirs by position counted from 1, so box
    // 1 belongs to the stage with key 5. Box 8 and the task with key 6 fit no stage and must add
    // none. The total of 50 just reaches target 1 and falls one short of target 2.
    game.push(SC_SEND_YUNYING_WEN_JI_BACK{
        .activityId = 7,
        .total = 50,
        .targets = {{.targetId = 3}, {.targetId = 1, .targetNeed = 50}, {.targetId = 2, .targetNeed = 51}},
        .stages = {{.keyIndex = 5, .tabState = 1}, {.keyIndex = 7, .tabState = 1}, {.keyIndex = 9}},
        .boxes = {{1, 0, 3, 100}, {1, 1, 11003, 1}, {2, 0, 3, 200}, {8, 0, 3, 1}},
        .tasks = {{.keyIndex = 7, .taskId = 4, .taskState = Got},
                  {.keyIndex = 5, .taskId = 2, .taskState = Got},
                  {.keyIndex = 7, .taskId = 3, .taskState = CanGet},
                  {.keyIndex = 6, .taskId = 1}}});
    const WenjiHome& shown = home.last();
    EXPECT_THAT(mapped(shown.targets, &WenjiTarget::targetId), ElementsAre(1, 2, 3));
    EXPECT_TRUE(shown.canClaim(shown.targets[0]));
    EXPECT_FALSE(shown.canClaim(shown.targets[1]));
    ASSERT_EQ(shown.stages.size(), 3u);
    EXPECT_THAT(mapped(shown.stages[1].tasks, &WenjiTask::taskId), ElementsAre(3, 4));
    EXPECT_EQ(shown.stages[0].box, (ItemCounts{{3, 100}, {11003, 1}}));
    // A box can be claimed once the stage is open and each of its tasks is Got. The first stage
    // has only task 2, which is; the second still has task 3 at CanGet.
    EXPECT_TRUE(shown.stages[0].canClaimBox());
    EXPECT_FALSE(shown.stages[1].canClaimBox()) << "one of its tasks is unclaimed";
    // Stages count from 0 here, so 1 is the one with key 7.
    EXPECT_EQ(shown.getCurrentStage(), 1);
}

TEST(ActivityWish, ARedBagWaitsUntilTheServerSaysOtherwise) {
    TestGame game;
    const ActivityWishModel& redBags = ActivityWishController::get().getModel();
    EventLog events;
    events.hear(Event::UpdateRedPackageData);
    events.hear(Event::ActivityRedBag);
    using enum RedBagState;
    // The bags arrive as Empty, NotOpen, Got and are listed with the unopened first and the empty
    // last, hence ids 2, 3, 1. One packet fires both events, in this order.
    game.push(SC_GET_ACTIVITY_RED_BAG_INFO{{{1, 1, Empty, {}}, {2, 1, NotOpen, {}}, {3, 1, Got, {}}}});
    EXPECT_THAT(events.take(), ElementsAre("UpdateRedPackageData", "ActivityRedBag"));
    EXPECT_THAT(mapped(redBags.getRedBagList(), &ActivityRedBagVo::id), ElementsAre(2, 3, 1));
    EXPECT_TRUE(redBags.hasActivityRedBag());
    // The new list replaces the old one. Bag 2 was the only unopened one, so with it gone nothing
    // is waiting.
    game.push(SC_GET_ACTIVITY_RED_BAG_INFO{{{3, 1, Got, {}}}});
    EXPECT_FALSE(redBags.hasActivityRedBag());
    // This packet sets only whether something waits. It overrules what the list says but leaves
    // the list itself alone, which still holds one bag.
    game.push(SC_GET_ACTIVITY_RED_BAG_STATE{true});
    EXPECT_TRUE(redBags.hasActivityRedBag());
    EXPECT_EQ(redBags.getRedBagList().size(), 1u);
    EXPECT_EQ(redBags.getRedBagInfo(2), nullptr);
}

TEST(ActivityWish, TheChatShowsWhatHasBecomeOfEachRedBag) {
    TestGame game;
    ChatController::get().onOpenChatViewHandler(ChatDefine::channelID::guild);
    game.settle();
    EXPECT_THAT(textsOf(game, "lab_state"), ElementsAre("Claimed", "All shares taken"));
    tapAndSettle(game, "wt_bag");
    EXPECT_EQ(game.lastSent<CS_OPEN_ACTIVITY_RED_BAG>(), R"({"redBagId":51})");
    tapAndSettle(game, "btn_close");
    // The list now names bag 52 alone and has it unopened, so a single state label remains, for a
    // bag that is no longer listed.
    game.push(SC_GET_ACTIVITY_RED_BAG_INFO{{{52, 2, RedBagState::NotOpen, {}}}});
    EXPECT_THAT(textsOf(game, "lab_state"), ElementsAre("This red bag is gone."));
    tapAndSettle(game, "btn_redBags");
    EXPECT_TRUE(game.isOpen(UI::ActivityRedBagListView));
}

TEST(ActivityWish, TheRedBagsAreAskedForOnlyWhileTheirActivityRuns) {
    TestGame game;
    ActivityWishController::get().reqGetActivityRedBagInfo();
    EXPECT_TRUE(game.sent<CS_GET_ACTIVITY_RED_BAG_INFO>().empty());
    // Only the id and an end 60 seconds ahead are given, and that is enough for the request to go
    // out. The count of 1 below also proves that the first call sent nothing.
    game.push(SC_ACTIVITY_YUNYING_LIST{{{.id = ActivityDefine::ACTIVITY_ID_REDBAG, .end_time = serverTime() + 60}}});
    ActivityWishController::get().reqGetActivityRedBagInfo();
    EXPECT_EQ(game.sent<CS_GET_ACTIVITY_RED_BAG_INFO>().size(), 1u);
}

}  // namespace
