/*
 * Plays the ladder from its main window to challenges, purchases of tries, ranks, awards, likes
 * and fight records. State reaches the client as pushed messages: SC_CHALLENGE_INFO sets the whole
 * standing, while SC_UPDATE_INFO carries pairs of a key and a value, where key 2 is the number of
 * tries left. The tests push these, tap, and compare the texts and the requests sent. A challenge
 * without tries is the longest path, since it buys a try first and fights once the count has
 * risen.
 */
#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/friend/FriendScreens.h"
#include "package/link/LinkController.h"
#include "package/link/LinkDefine.h"
#include "package/skyladder/SkyladderController.h"
#include "package/skyladder/SkyladderScreens.h"
#include "package/skyladder/model/SkyladderModel.h"
#include "package/waractivity/WarActivityProtocol.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using SkyladderDefine::RankListType;
using SkyladderDefine::ReportList;

namespace {

SkyladderModel& ladder() {
    return SkyladderController::get().getModel();
}

void closeLadder(TestGame& game) {
    // The ladder learns that it is closed from the list of war activities, not from a message of
    // its own.
    game.push(SC_WAR_ACTIVITY_LIST{{{WarActivityDefine::Type::Ladder, false, 0}}});
}

void finishFight(TestGame& game) {
    // The first settle lets the challenge be answered and the fight begin; without a running fight
    // the test stops here. The second brings up the result window.
    game.settle();
    require(BattleController::get().getIsInBattleTime(BATTLE_TYPE::Tianti), "no ladder fight runs");
    BattleController::get().skipBattle(BATTLE_TYPE::Tianti);
    game.settle();
}

std::string describe(const std::optional<FeatureState>& state) {
    // Joins state, times and notice number into one text, so a single comparison covers all three;
    // no state gives an empty text.
    return state ? fmt::format("{} {} {}", static_cast<int>(state->state), state->times, state->notice.value) : "";
}

}  // namespace

SCENARIO(SkyladderView) {
    SkyladderController::get().openUI();
}
SCENARIO(SkyladderView, .variant = "closed") {
    closeLadder(game);
    SkyladderController::get().openUI();
}
SCENARIO(SkyladderTop3View) {
    Game().UI.openUI(UI::SkyladderTop3View);
}
SCENARIO(SkyladderRankView) {
    // The window is not opened directly: it comes up with the answer to this request.
    SkyladderController::get().reqRankList();
}
SCENARIO(SkyladderRankAwardView) {
    Game().UI.openUI(UI::SkyladderRankAwardView);
}
SCENARIO(SkyLadderVideoView) {
    SkyladderController::get().reqVideoList(ReportList::Own);
}
SCENARIO(SkyLadderVideoView, .variant = "top") {
    SkyladderController::get().reqVideoList(ReportList::Top);
}

TEST(Skyladder, WithoutTriesAChallengeBuysOneAndThenFights) {
    TestGame game;
    LinkController::get().openView(LinkId::Ladder);
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::SkyladderView));
    game.push(SC_UPDATE_INFO{{{2, 0}}});
    EXPECT_EQ(game.text("lbl_count"), "Challenges left: 0");

    tapAndSettle(game, "wt_item5");
    ASSERT_TRUE(game.isOpen(UI::LadderPlayerInfoView));
    // In this window btn_addFriend leads to the fight. With no tries left it raises a question
    // first, and nothing is sent until that is confirmed.
    tapAndSettle(game, "btn_addFriend");
    EXPECT_TRUE(game.shows("fight at once?"));
    EXPECT_TRUE(game.sent<CS_CHALLENGE>().empty());
    confirm(game);
    EXPECT_EQ(game.sent<CS_BUY>().size(), 1u);
    // The stand-in still has tries of its own, so the count rises.
    EXPECT_EQ(game.sent<CS_CHALLENGE>().size(), 1u);
    finishFight(game);
    EXPECT_TRUE(game.isOpen(UI::BattleArenaSuccView));
    EXPECT_EQ(game.text("wt_my.lbl_score"), "Rank: 36");
    tapAndSettle(game, "btn_back_arena");
    EXPECT_TRUE(game.isOpen(UI::SkyladderView));
}

TEST(Skyladder, APurchaseEndsWithTheLinkAndWithAnAnswerThatBringsNone) {
    TestGame game;
    const LadderOpponent opponent = ladder().getHeroList().front();
    const auto buyForFight = [&] {
        // The purchase stays unanswered, so the updates pushed by the test decide how it ends.
        game.server().ignore<CS_BUY>();
        game.push(SC_UPDATE_INFO{{{2, 0}}});
        SkyladderController::get().reqChallenge(opponent.player_id, opponent.rank);
        confirm(game);
    };
    buyForFight();
    // An update without key 2 brings no try and so ends the purchase. The try that comes
    // afterwards must not start a fight that is no longer expected.
    game.push(SC_UPDATE_INFO{{{3, 25}}});
    game.push(SC_UPDATE_INFO{{{2, 1}}});
    EXPECT_TRUE(game.sent<CS_CHALLENGE>().empty());

    buyForFight();
    game.server().cutLinks();
    // Time for the link to be lost and come back. The nine tries pushed then belong to no
    // purchase, so they start nothing.
    game.advance(5);
    game.push(SC_UPDATE_INFO{{{2, 9}}});
    EXPECT_TRUE(game.sent<CS_CHALLENGE>().empty()) << "nobody asked for a fight any more";
}

TEST(Skyladder, AClosedLadderRefusesAndSaysSo) {
    TestGame game;
    closeLadder(game);
    SkyladderController::get().openUI();
    game.settle();
    EXPECT_EQ(game.text("lbl_state"), "The ladder is closed.");
    EXPECT_EQ(game.text("wt_item1.lbl_name"), "Vacant");
    // One tap for each way to send something: an opponent, a new draw of opponents, the fight by
    // one key and the purchase of tries.
    for (const auto button : {"wt_item1", "btn_refresh", "btn_onekeypk", "btn_add"}) tapAndSettle(game, button);
    EXPECT_TRUE(game.sent<CS_REFRESH>().empty());
    EXPECT_TRUE(game.sent<CS_BUY>().empty());
    EXPECT_TRUE(game.sent<CS_ONE_KEY>().empty());
}

TEST(Skyladder, TheMainScreenCountsTriesThenPurchases) {
    TestGame game;
    const auto after = [&](int count, int purchases) {
        game.push(SC_CHALLENGE_INFO{.rank = 5, .count = count, .buyCount = purchases});
        return describe(SkyladderController::get().getSkyLadderState());
    };
    // The message holds what remains and the text what is used. With 3 of 10 tries left it reads
    // 7/10; with none left and 15 of 20 purchases it reads 5/20; with nothing left the two add up
    // to 30/30.
    EXPECT_EQ(after(3, 20), "1 (7/10) 614401");
    EXPECT_EQ(after(0, 15), "2 (5/20) 614402");
    EXPECT_EQ(after(0, 0), "3 (30/30) 614409");
}

TEST(Skyladder, TheRefreshButtonRestsAndARedrawCountsToo) {
    TestGame game;
    SkyladderController::get().openUI();
    game.settle();
    game.server().ignore<CS_REFRESH>();
    game.tap("btn_refresh");
    EXPECT_EQ(game.text("btn_refresh"), "00:00:03");
    // The update redraws the window and takes one off the countdown, from 3 to 2, so a further 2.1
    // s are enough to free the button.
    game.push(SC_UPDATE_INFO{{{1, 19}}});
    EXPECT_EQ(game.text("btn_refresh"), "00:00:02");
    game.advance(2.1);
    EXPECT_EQ(game.text("btn_refresh"), "Refresh");
    EXPECT_EQ(game.sent<CS_REFRESH>().size(), 1u);
}

TEST(Skyladder, ALikeCountsAtOnce) {
    TestGame game;
    setPlayer(game, AttributeDefine::KING_LADDER_LIKE_NUM, 1);
    // Without an answer from the server, the higher count and the disabled button can come from
    // the client alone.
    game.server().ignore<CS_FAVOURS>();
    Game().UI.openUI(UI::SkyladderTop3View);
    game.settle();
    const std::string before = game.text("wt_item1.btn_like");
    tapAndSettle(game, "wt_item1.btn_like");
    EXPECT_EQ(game.lastSent<CS_FAVOURS>(), R"({"place":1})");
    EXPECT_EQ(game.text("wt_item1.btn_like"), std::to_string(std::stoi(before) + 1));
    EXPECT_FALSE(game.find("wt_item1.btn_like")->isEnabled());
}

TEST(Skyladder, TheUnrankedGetNoAwardAndTheKingTierNoBestRank) {
    TestGame game;
    // Rank 1001 already counts as unranked, so the award line stays empty.
    game.push(SC_CHALLENGE_INFO{.rank = 1001});
    Game().UI.openUI(UI::SkyladderRankAwardView);
    game.settle();
    EXPECT_EQ(game.text("wt_own.lbl_rank"), "Unranked");
    EXPECT_EQ(game.text("wt_own.lv_awardList"), "");

    // For this list the best rank is left blank, while the player's own place, 4, is still shown.
    Game().UI.openUI(UI::SkyladderRankView, {.rankType = RankListType::KingUncommonStepRank, .rank = 4});
    game.settle();
    EXPECT_EQ(game.text("lbl_bestRank"), "");
    EXPECT_EQ(game.text("wt_my_rank.lbl_rank"), "4");
}

TEST(Skyladder, TheRecordsOfTheBestAreAskedForOnTheirTab) {
    TestGame game;
    SkyladderController::get().reqVideoList(ReportList::Own);
    game.settle();
    EXPECT_EQ(game.findAll("btn_share").size(), 4u);
    tapAndSettle(game, "sc_tab1");
    // The one request is that of the opening; this tab needs no other. The records of the best are
    // fetched when their tab is first tapped, and they cannot be shared.
    EXPECT_EQ(game.sent<CS_REPORT_LIST>().size(), 1u);
    tapAndSettle(game, "sc_tab2");
    EXPECT_EQ(game.lastSent<CS_REPORT_LIST>(), R"({"list":2})");
    EXPECT_FALSE(game.isVisible("btn_share"));
    EXPECT_TRUE(game.isVisible("wt_left"));
}

TEST(Skyladder, ANewPlayerHasNeitherRankNorGuild) {
    TestGame game({.boot = Boot::NewPlayer});
    SkyladderController::get().reqRankList();
    game.settle();
    // Each missing value has a text of its own, so no zero or empty label shows.
    EXPECT_EQ(game.text("lbl_bestRank"), "None");
    EXPECT_EQ(game.text("wt_my_rank.lbl_guild"), "No guild");
    EXPECT_EQ(game.text("wt_my_rank.lbl_rank"), "Unranked");
}
