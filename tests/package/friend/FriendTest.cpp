#include "package/chat/ChatProtocol.h"
#include "package/common/Holdings.h"
#include "package/friend/FriendController.h"
#include "package/friend/FriendEvents.h"
#include "package/friend/FriendScreens.h"
#include "package/friend/model/FriendModel.h"
#include "package/friend/model/vo/FriendVo.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/GameData.h"
#include "package/viewmaster/ViewMasterEvents.h"
#include "standin/Server.h"
#include "support/EventLog.h"
#include "support/Steps.h"
#include "support/TestGame.h"

using testing::ElementsAre;
using enum FriendListType;

namespace {

constexpr int kFriendPointTid = 14, kCoinTid = 1;
/// Long enough for others to act.
constexpr double kHeartbeat = 6;

struct Friends : testing::Test {
    // The button's name ends in the number of the function it opens.
    void openFromCity() { tapAndSettle(game, fmt::format("btn_func{}", static_cast<int>(Func_ID_Friend))); }
    void chooseTab(std::string_view name) {
        game.tapText(name);
        game.settle();
    }
    /// The button in the row of that player.
    void tapInRow(std::string_view player, std::string_view button) {
        const auto names = textsOf(game, "lab_name");
        const auto row = indexOf(names, player);
        ASSERT_TRUE(row) << player;
        tapAndSettle(game, button, *row);
    }
    std::vector<std::string> idsOf(const FriendModel::Friends& players) {
        return mapped(players, [](const Ref<FriendVo>& player) { return player->getId().value; });
    }

    // Must stay the first member: members are built in order of declaration, and the controller
    // and model below belong to the running game.
    TestGame game;
    FriendController& controller = FriendController::get();
    FriendModel& model = controller.getModel();
};

/// Ignores the stand-in's lists, for tests with rows of their own.
struct FriendLists : Friends {
    FriendLists() {
        for (const auto list : {FRIEND, GIFT, APPLY, BLACK}) game.push(SC_GET_ONE_LIST{list, {}});
    }
};

}  // namespace

TEST_F(Friends, APlayerIsFoundByNameAskedAndThenAFriend) {
    openFromCity();
    tapAndSettle(game, "btn_add");
    const std::string before = game.text("lab_count");
    game.type("hedit_name", "  ");
    game.tap("btn_search");
    EXPECT_TRUE(game.shows("Enter a name first"));
    game.tap("btn_search");
    game.advance(2);
    // Spaces are removed inside the name as well as around it, so the request asks for
    // SleepyPanda.
    game.type("hedit_name", " Sleepy  Panda ");
    game.tap("btn_search");
    game.settle();
    EXPECT_EQ(game.lastSent<CS_FIND_FRIEND_BY_NAME>(), R"({"name":"SleepyPanda"})");
    ASSERT_THAT(textsOf(game, "lab_name"), ElementsAre("SleepyPanda"));

    tapAndSettle(game, "btn_add");
    EXPECT_EQ(game.text("btn_add"), "Asked");
    // Gives the asked player time to accept, which clears the row and raises the count from 12 to
    // 13.
    game.advance(kHeartbeat);
    EXPECT_FALSE(game.shows("Asked"));
    EXPECT_NE(game.text("lab_count"), before);
    tapAndSettle(game, "btn_close");
    EXPECT_EQ(model.getFriendCount(), 13);
}

TEST_F(Friends, PointsAreGivenTakenAndGivenBack) {
    openFromCity();
    // Read before anything is given, because the checks below compare against these amounts.
    const Amount coins = Holdings::count(kCoinTid), points = Holdings::count(kFriendPointTid);
    tapAndSettle(game, "btn_giveAll");
    EXPECT_GT(Holdings::count(kCoinTid), coins);
    EXPECT_TRUE(game.shows("You receive"));
    // Everyone has a gift by now, so the second tap brings a notice and the number of requests
    // stays at one.
    tapAndSettle(game, "btn_giveAll");
    EXPECT_TRUE(game.shows("have their gift"));
    EXPECT_EQ(game.sent<CS_ALL_FRIEND_POINT>().size(), 1u);

    chooseTab("Gifts");
    const std::string waiting = game.text("lab_count");
    // Takes a single gift, worth 5 points; btn_takeAll then empties the rest and puts out the red
    // mark.
    tapAndSettle(game, "btn_get");
    EXPECT_EQ(Holdings::count(kFriendPointTid), points + 5);
    EXPECT_NE(game.text("lab_count"), waiting);
    tapAndSettle(game, "btn_takeAll");
    EXPECT_TRUE(game.shows("No gifts have come yet"));
    EXPECT_EQ(model.getGiftRed(), 0);
    tapAndSettle(game, "btn_takeAll");
    EXPECT_TRUE(game.shows("no gifts to take"));
}

TEST_F(Friends, ApplicationsAreAnsweredOneByOneAndAllAtOnce) {
    openFromCity();
    chooseTab("Requests");
    // One of four requests is accepted and one refused, so there are 13 friends and 2 requests
    // left.
    tapAndSettle(game, "btn_agree");
    tapAndSettle(game, "btn_refuse");
    EXPECT_EQ(model.getFriendCount(), 13);
    EXPECT_EQ(game.text("lab_count"), "2/20");
    tapAndSettle(game, "btn_oneKeyAgree");
    EXPECT_EQ(model.getFriendCount(), 15);
    tapAndSettle(game, "btn_oneKeyAgree");
    EXPECT_TRUE(game.shows("Nobody has asked"));
    EXPECT_EQ(game.sent<CS_ONE_KEY_AGREE_ADD_FRIEND>().size(), 1u);

    game.push(SC_FRIEND_UPDATE{.list = APPLY, .added = {{.id = PlayerId("1"), .name = "Late"}}});
    // Fills the list up to 30 friends. The ids start at 100 to stay clear of those already there,
    // since a known id would not raise the count.
    for (int id = 100; model.getFriendCount() < 30; ++id)
        game.push(SC_FRIEND_UPDATE{.list = FRIEND, .added = {{.id = PlayerId(std::to_string(id))}}});
    tapAndSettle(game, "btn_agree");
    EXPECT_TRUE(game.shows("list is full"));
    // These two are the answers from the start of the test; the full list stopped the third.
    EXPECT_EQ(game.sent<CS_ADD_FRIEND_REPLY>().size(), 2u);
}

TEST_F(Friends, AFriendIsRemovedAndAPlayerBlockedAndUnblocked) {
    openFromCity();
    tapAndSettle(game, "btn_delete");
    EXPECT_FALSE(game.isVisible("btn_gift"));
    tapAndSettle(game, "btn_remove");
    confirm(game);
    EXPECT_EQ(model.getFriendCount(), 11);
    tapAndSettle(game, "btn_cancel");
    EXPECT_TRUE(game.isVisible("btn_gift"));

    // Copied before the block, which takes this player out of the friend list.
    const PlayerId next = model.getFriendList().front()->getId();
    tapAndSettle(game, "wt_head");
    ASSERT_TRUE(game.isOpen(UI::SamplePlayerInfoView));
    tapAndSettle(game, "btn_black");
    EXPECT_TRUE(model.isMyBlack(next));
    EXPECT_FALSE(model.isMyFriend(next));

    // A blocked player cannot be asked: the notice appears and no request is sent.
    controller.reqAddFriend(next);
    EXPECT_TRUE(game.shows("You have blocked this player"));
    EXPECT_TRUE(game.sent<CS_ADD_FRIEND>().empty());

    // The same button now leads to the list, where the player can be taken off it.
    controller.reqPlayerInfo(next);
    game.settle();
    tapAndSettle(game, "btn_black");
    ASSERT_TRUE(game.isOpen(UI::FriendBlackView));
    EXPECT_FALSE(game.isOpen(UI::SamplePlayerInfoView));
    while (model.isMyBlack(next)) tapAndSettle(game, "btn_remove");
}

TEST_F(FriendLists, OnlineFriendsLeadAndThenThoseWhoLeftLast) {
    const auto online = [](const char* id, int level, Amount fight) {
        return ServerFriend{.id = PlayerId(id), .level = level, .fight = fight, .is_online = true};
    };
    const auto away = [](const char* id, std::int64_t since, int level) {
        return ServerFriend{.id = PlayerId(id), .level = level, .offline_time = since};
    };
    game.push(SC_GET_ONE_LIST{FRIEND,
                              {away("1", 100, 90), away("2", 300, 10), away("3", 300, 20), online("10", 5, 7),
                               online("9", 5, 7), online("8", 5, 8), online("7", 6, 1)}});
    // Online friends go by level, then fight, then id. 7 leads with level 6, 8 has the higher
    // fight, and 9 comes before 10, so ids compare as numbers and not as text. Absent friends go
    // by the latest departure, then level: 3 and 2 both left at 300, and 1 comes last despite
    // level 90.
    EXPECT_THAT(idsOf(model.getFriendList()), ElementsAre("7", "8", "9", "10", "3", "2", "1"));
}

TEST_F(FriendLists, AnAbsenceIsToldInItsLargestUnit) {
    const auto lineAfter = [](Seconds away) {
        return FriendVo({.offline_time = GameData::get().getServerTime() - away}).getOnLineStr();
    };
    // Less than a minute counts as one, a remainder such as the 5 seconds below is dropped, and
    // days stop at 3.
    EXPECT_EQ(lineAfter(30), "Away for 1 min");
    EXPECT_EQ(lineAfter(2 * 3600 + 5), "Away for 2 h");
    EXPECT_EQ(lineAfter(10 * 86400), "Away for 3 d");
    EXPECT_EQ(FriendVo({.is_online = true}).getOnLineStr(), "Online");
}

TEST_F(FriendLists, EachChangeTellsWhomItConcerns) {
    const ServerFriend one{.id = PlayerId("1")}, two{.id = PlayerId("2")};
    EventLog events;
    // Writes each event as its name followed by the ids it carries, so that one line shows both.
    for (const auto* event : {&Event::Add_New_Friend, &Event::Update_Friend_INFO, &Event::DEL_Friend,
                              &Event::Update_FRIEND_APPLY, &Event::Add_FRIEND_APPLY, &Event::Update_FRIEND_GIFT})
        events.describe(*event, [event](const std::vector<PlayerId>& players) {
            std::string line(event->name);
            for (const PlayerId& player : players) line += " " + player.value;
            return line;
        });
    events.hear(Event::FRIEND_REFRESH, Event::UPDATE_FRIEND_RED);

    // The lists are those added, updated and removed. Player 2 is updated without being known, so
    // he is reported as new, and both additions come before the update of player 1.
    game.push(SC_FRIEND_UPDATE{FRIEND, {one}, {one, two}, {}});
    EXPECT_THAT(events.take(),
                ElementsAre("Add_New_Friend 1", "Add_New_Friend 2", "Update_Friend_INFO 1", "UPDATE_FRIEND_RED"));
    // A full list replaces the old one: 1 and 2 are reported as removed, then 2 as new, even
    // though he was there before.
    game.push(SC_GET_ONE_LIST{FRIEND, {two}});
    EXPECT_THAT(events.take(), ElementsAre("DEL_Friend 1 2", "UPDATE_FRIEND_RED", "Add_New_Friend 2",
                                           "UPDATE_FRIEND_RED", "FRIEND_REFRESH", "UPDATE_FRIEND_RED"));
    // Removing player 2, who has not applied, raises no event of its own.
    game.push(SC_FRIEND_UPDATE{APPLY, {}, {one}, {two}});
    EXPECT_THAT(events.take(), ElementsAre("Update_FRIEND_APPLY 1", "UPDATE_FRIEND_RED"));
    // An unknown list changes no players, but the red mark is still refreshed.
    game.push(SC_FRIEND_UPDATE{FriendListType{9}, {one}, {}, {}});
    EXPECT_THAT(events.take(), ElementsAre("UPDATE_FRIEND_RED"));
    controller.reqSendFriendPoint(PlayerId("2"));
    EXPECT_EQ(events.take().front(), "Update_FRIEND_GIFT 2");
}

TEST_F(FriendLists, TheGiftLimitItselfStillAllowsToGive) {
    game.push(SC_UPDATE_GIVE_TIMES{30});
    EXPECT_TRUE(model.getIsCanGive());
    // The limit is inclusive: 30 given still allows another, 31 does not.
    game.push(SC_UPDATE_GIVE_TIMES{31});
    EXPECT_FALSE(model.getIsCanGive());
}
