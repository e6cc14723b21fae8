/*
 * Checks the ranking boards from two sides: the lists that the rank model keeps and the screens
 * that show them. Some tests push server messages and read the model, others open a screen, push
 * or request data and read its labels. Full answers, partial answers and updates are merged by
 * different rules, and an open board follows the data for its own type. Requests that were sent
 * are recorded by the game, so a test clears them before it counts.
 */
#include "package/activity/ActivityEvents.h"
#include "package/friend/FriendScreens.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/RankScreens.h"
#include "package/rank/model/RankModel.h"
#include "package/rank/model/vo/RankInfoVo.h"
#include "standin/Server.h"
#include "support/EventLog.h"
#include "support/Steps.h"

namespace {

using enum RankAttrKey;

RankModel& ranks() {
    return RankController::get().getModel();
}

// Builds a server row whose player name and id both come from the given id. The rank is added to
// the values here, so callers pass only the others.
ServerRankRow rowOf(int rank, const char* id, std::vector<RankNumber> values = {}) {
    values.push_back({Rank, rank});
    return {.attr_list = std::move(values),
            .string_attr_list = {{PlayerName, fmt::format("Player {}", id)}},
            .int64_attr_list = {{PlayerId, Id<"rank value">(id)}}};
}

// Joins the player ids in list order, so with one-letter ids "bacd" reads as the order of the
// board. A list that was never received makes value() throw, while an empty one gives "".
std::string idsOn(RankType type, RankSubtype subtype = RankSubtype::All) {
    std::string ids;
    const auto list = ranks().getRankList(type, subtype);
    for (const Ref<RankInfoVo>& entry : list.value()) ids += entry->getPlayerId().value;
    return ids;
}

TEST(Rank, TheHallLeadsToAwardsABoardAndAPlayersCard) {
    TestGame game;
    const std::string entrance = fmt::format("btn_func{}", static_cast<int>(Func_ID_Rank));
    EXPECT_TRUE(hasRedDot(game.find(entrance)));
    tapAndSettle(game, entrance);
    ASSERT_TRUE(game.isOpen(UI::RankView));
    ASSERT_EQ(game.findAll("btn_award").size(), 3u);

    tapAndSettle(game, "btn_award");
    // The count of claims below starts from zero only if earlier requests are forgotten.
    game.clearSent();
    for (int claimed = 0; claimed < 2; ++claimed) {
        // The first red dot is looked up anew in each round, since a claimed award loses its dot.
        // The award's image is found through the dot's parent and then turned into its index,
        // because tapAndSettle picks among equal names by number.
        const Ref<Widget> dot = game.findAll("img_red_dot").front();
        tapAndSettle(game, "img_item", *indexOf(game.findAll("img_item"), dot->getParentWidget()->find("img_item")));
        ASSERT_EQ(game.sent<CS_RANK_TASK_AWARD_GET>().size(), claimed + 1u);
        game.tapText("Tap to continue");
        game.settle();
    }
    EXPECT_TRUE(game.findAll("img_red_dot").empty());
    tapAndSettle(game, "btn_look");
    ASSERT_TRUE(game.isOpen(UI::RankTopFiveView));
    EXPECT_EQ(game.findAll("lbl_time").size(), 5u);
    // Two screens lie on top of the hall, the top five and the awards, so closing is needed twice.
    // The hall must have lost its own dot by then.
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_close");
    EXPECT_FALSE(hasRedDot(game.findAll("btn_award").front()));

    tapAndSettle(game, "wt_item");
    ASSERT_TRUE(game.isOpen(UI::RankDramaView));
    EXPECT_EQ(game.text("wt_my_rank.lbl_rank"), "47");
    EXPECT_EQ(game.text("wt_my_rank.lbl_drama_name"), "Huarong Trail 49");
    tapAndSettle(game, "wt_item", 3);
    ASSERT_TRUE(game.isOpen(UI::SamplePlayerInfoView));
    EXPECT_TRUE(game.shows("NightCrane"));
    EXPECT_TRUE(game.isVisible("btn_battle"));
}

TEST(Rank, AnAnswerReplacesTheRowsThatItCovers) {
    TestGame game;
    const RankType type = RankType::Heaven;
    // Before the first answer there is no list at all, which differs from the empty list at the
    // end of this test.
    EXPECT_FALSE(ranks().getRankList(type, RankSubtype::All));
    game.push(SC_RANK_INFO{
        type, RankSubtype::All, {rowOf(1, "a", {{Heaven, 9}}), rowOf(2, "b"), rowOf(3, "c"), rowOf(4, "d")}});
    // A top-three answer replaces the first three rows and leaves the fourth, turning abcd into
    // bacd.
    game.push(SC_RANK_INFO{type, RankSubtype::TopThree, {rowOf(1, "b"), rowOf(2, "a"), rowOf(3, "c")}});
    EXPECT_EQ(idsOn(type), "bacd");
    EXPECT_EQ(idsOn(type, RankSubtype::TopThree), "bac");
    // Rows are merged by place: the first row now names b, but keeps the 9 that came with a,
    // because the new row sends no such value.
    EXPECT_EQ(ranks().getRankList(type, RankSubtype::All)->front()->getValueByKey(Heaven), 9)
        << "an absent value stays";

    // A full answer sets the length too, so c and d disappear although nothing was sent about
    // them.
    game.push(SC_RANK_INFO{type, RankSubtype::All, {rowOf(1, "a"), rowOf(2, "b")}});
    EXPECT_EQ(idsOn(type), "ab") << "a season's end leaves nobody of the last one";

    EventLog events(Event::RANK_INFO_UPDATE);
    // An update finds its row by player, not by rank: b is sent with rank 1 but stays second and
    // receives the 30, and x is not added. The update for a board without a list changes nothing,
    // yet it is announced, which makes two events.
    game.push(SC_RANK_INFO_UPDATE{type, {rowOf(1, "b", {{Heaven, 30}}), rowOf(7, "x")}});
    game.push(SC_RANK_INFO_UPDATE{RankType::YearBeast, {rowOf(1, "b")}});
    EXPECT_EQ(idsOn(type), "ab");
    EXPECT_EQ(ranks().getRankList(type, RankSubtype::All)->back()->getValueByKey(Heaven), 30);
    EXPECT_EQ(events.take().size(), 2u);

    game.push(SC_RANK_INFO{type, RankSubtype::All, {}});
    EXPECT_EQ(idsOn(type), "");
}

TEST(Rank, AnOpenBoardIsAskedForAgainAfterALostLinkWhoeverAskedForIt) {
    TestGame game;
    RankController& ranking = RankController::get();
    ranking.openRankActivityView(RankType::ActivityVoyage);
    game.settle();
    Game().UI.closeUI(UI::RankActivityView);
    // While the server is silent, both boards stay without an answer. It must speak again before
    // the links are cut, so that the repeated requests can be answered.
    game.server().isSilent = true;
    ranking.openRankFightView();
    ranking.openRankActivityView(RankType::ActivityQuickFight);
    game.settle();
    game.server().isSilent = false;
    game.clearSent();
    game.server().cutLinks();
    game.advance(2);
    const auto asked = mapped(game.sent<CS_RANK_INFO>(), &CS_RANK_INFO::rankType);
    // Other requests may be repeated too, so only these two are required. The closed voyage board
    // must be absent.
    EXPECT_THAT(asked, testing::IsSupersetOf({RankType::Fight, RankType::ActivityQuickFight}));
    EXPECT_THAT(asked, testing::Not(testing::Contains(RankType::ActivityVoyage))) << "nobody looks at it any more";
    EXPECT_EQ(textsOf(game, "lbl_name").size(), 7u);
}

TEST(Rank, ChangedGuildsAreFoundByTheirOwnId) {
    TestGame game;
    // The leader differs between the list and the update, so only the guild id can link the two
    // rows. The guild board finds its row that way and takes 20; the cross board does not and
    // keeps 10.
    const auto guild = [](const char* leader, const char* id, Amount fight) {
        ServerRankRow row = rowOf(1, leader, {{GuildFight, fight}});
        row.int64_attr_list.push_back({GuildID, Id<"rank value">(id)});
        return row;
    };
    for (const auto& [type, isChanged] : {std::pair(RankType::Guild, true), std::pair(RankType::CrossGuild, false)}) {
        game.push(SC_RANK_INFO{type, RankSubtype::All, {guild("old leader", "5", 10)}});
        game.push(SC_RANK_INFO_UPDATE{type, {guild("new leader", "5", 20)}});
        EXPECT_EQ(ranks().getRankList(type, RankSubtype::All)->front()->getValueByKey(GuildFight), isChanged ? 20 : 10);
    }
}

TEST(Rank, TheOwnRowOfATowerHasItsOwnKeyAndIsBlankWithoutARank) {
    TestGame game;
    RankController::get().openRankTrialTowerView(RankScope::Cross);
    game.settle();
    EXPECT_EQ(textsOf(game, "lbl_name").front(), "S1 CedarWolf");
    EXPECT_EQ(textsOf(game, "lbl_role_name"), (std::vector<std::string>{"CedarWolf", "LadyPlum", "IronReed"}));
    EXPECT_EQ(game.text("wt_my_rank.lbl_rank"), "Unranked");
    // Joining both texts checks in one step that the number and the time are blank.
    EXPECT_EQ(game.text("wt_my_rank.lab_num") + game.text("wt_my_rank.lab_time"), "");

    const RankType type = RankType::CrossTrialTower;
    // The row shows 35, the value of TrailPassFloor, and not the 40 of TowerFloor. The second
    // place is drawn as a picture, so the rank label is empty, and 3600 seconds are written as one
    // hour.
    game.push(SC_RANK_MY_INFO{type, rowOf(2, "me", {{TowerFloor, 40}, {TrailPassFloor, 35}, {PassTime, 3600}})});
    EXPECT_EQ(game.text("wt_my_rank.lbl_rank"), "");
    EXPECT_TRUE(game.isVisible("wt_my_rank.img_rank"));
    EXPECT_EQ(game.text("wt_my_rank.lab_num"), "35");
    EXPECT_EQ(game.text("wt_my_rank.lab_time"), "01:00:00");

    // The top places are filled in list order, not by rank: the only row takes the first one
    // although its rank is 5, and the other two are vacant.
    game.push(SC_RANK_INFO{type, RankSubtype::All, {rowOf(5, "a")}});
    EXPECT_EQ(textsOf(game, "lbl_role_name"), (std::vector<std::string>{"Player a", "Vacant", "Vacant"}));
    EXPECT_EQ(textsOf(game, "lbl_rank").front(), "5");
    game.push(SC_RANK_INFO{type, RankSubtype::All, {}});
    EXPECT_TRUE(game.shows("Nobody is on this board yet"));
}

TEST(Rank, AnActivitysBoardTakesOnlyTheTypesOfActivities) {
    TestGame game;
    RankController::get().openRankActivityTwoView(RankType::TIME_LIMIT_TASK);
    game.settle();
    EXPECT_EQ(game.text("lab_title"), "Adventurers");
    // The answer for a board that is not an activity must leave the open screen as it was, both
    // title and own row.
    RankController::get().reqRankInfo(RankType::Drama, RankSubtype::All);
    game.settle();
    EXPECT_EQ(game.text("lab_title"), "Adventurers");
    EXPECT_EQ(game.text("wt_my_rank.rlab_value2"), "5460");

    // Another activity's answer does switch the screen. The second value must be cleared then, or
    // the old 5460 would remain beside the new one.
    RankController::get().reqRankInfo(RankType::ActivityVoyage, RankSubtype::All);
    game.settle();
    EXPECT_EQ(game.text("lab_title"), "Voyagers");
    EXPECT_EQ(game.text("wt_my_rank.lab_value"), "156");
    EXPECT_EQ(game.text("wt_my_rank.rlab_value2"), "");
}

TEST(Rank, TheWishBoardHidesTheOwnRowBehindItsAwardsAndEndsWithItsActivity) {
    TestGame game;
    Game().UI.openUI(UI::RankWishHotView);
    RankController::get().reqRankInfo(RankType::WishLike, RankSubtype::All);
    game.settle();
    EXPECT_EQ(game.text("wt_my_rank.lbl_name"), "AzureDragon");
    EXPECT_TRUE(game.isVisible("btn_myVov"));

    tapAndSettle(game, "wt_rankType2");
    EXPECT_TRUE(game.shows("11~20"));
    // Both answers arrive while the awards are shown. They must bring back neither the own row nor
    // the notice of an empty board, and their effect appears only after the first tab is chosen
    // again.
    game.push(SC_RANK_MY_INFO{RankType::WishLike, rowOf(0, "10001", {{LikeNum, 8}})});
    game.push(SC_RANK_INFO{RankType::WishLike, RankSubtype::All, {}});
    EXPECT_FALSE(game.isVisible("wt_my_rank") || game.shows("Nobody is on this board yet"));

    tapAndSettle(game, "wt_rankType1");
    EXPECT_TRUE(game.shows("Nobody is on this board yet"));
    EXPECT_EQ(game.text("wt_my_rank.lab_fight"), "");
    EXPECT_FALSE(game.isVisible("btn_myVov"));

    // The board belongs to activity 542: the end of 541 alone leaves it open, and a list that
    // contains 542 in any company closes it.
    fireGlobalEvent(Event::DeleteActivity, {541});
    EXPECT_TRUE(game.isOpen(UI::RankWishHotView));
    fireGlobalEvent(Event::DeleteActivity, {541, 542});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::RankWishHotView));
}

}  // namespace
