/*
 * Covers the championship from the arena's entry to its last ceremony. The scenarios bring up
 * single screens; the tests walk through them by taps, server commands and pushed messages. Much
 * of it is about screens lying over each other: flying comments, invitations, the shop, and the
 * results at the end, which follow one another in a fixed order. Tests that need a running
 * championship start in the contests season, while those about one screen's contents use a plain
 * game and push the data themselves.
 */
#include "ChampionTestKit.h"
#include "package/arena/ArenaProtocol.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/champion/ChampionController.h"
#include "package/champion/ChampionEvents.h"
#include "package/champion/model/ChampionModel.h"
#include "package/chat/ChatProtocol.h"
#include "package/global/KingData.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopScreens.h"
#include "package/tips/TipsController.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/ProgressBar.h"
#include "support/Scenario.h"

using namespace ChampionDefine;
using Stage = Champion_Battle_Stage;
using testing::ElementsAre;

namespace {

ChampionController& championship() {
    return ChampionController::get();
}

/// The arena's building leads to the championship while one is fought.
void openEntry(TestGame& game) {
    tapAndSettle(game, "btn_pk");
}

// Score and worship count are the same for each entry, so a 7 on a like button can be traced back
// to the pushed ranking.
ChampionRankEntry ranked(int rank, const PlayerId& id) {
    return {.rank = rank, .player_id = id, .player_name = "P" + toText(rank), .score = 10, .worship_count = 7};
}

void showReport() {
    championship().reqChampionReport(BattleId("77"));
}

}  // namespace

SCENARIO(ChampionEnterView, .season = Season::Contests) {
    openEntry(game);
}
SCENARIO(ChampionView) {
    Game().UI.openUI(UI::ChampionView);
}
SCENARIO(ArenaChampionTop3View) {
    game.settle();
    Game().UI.openUI(UI::ArenaChampionTop3View);
}
SCENARIO(ChampionRankView, .season = Season::Contests) {
    openHall(game, HallTab::Rank);
}
SCENARIO(BarrageView, .season = Season::Contests) {
    openHall(game);
    // The comments need time to fly in; right after opening, the screen could still be without
    // any.
    game.advance(9);
}
SCENARIO(BarrageEditView) {
    championship().openBarrageEditView();
}
SCENARIO(ArenaChampionRankView, .season = Season::Contests) {
    championship().openArenaChanpionRankView();
}
SCENARIO(ChampionRankAwardView) {
    championship().openChampionRankAwardView();
}
SCENARIO(ChampionMatchLogView, .season = Season::Contests) {
    runCommand(game, "champion 9");
    // Lets the command's answer arrive before the log is opened.
    game.advance(3);
    championship().openChampionMatchLogView();
}
SCENARIO(ChampionReportView) {
    showReport();
}
SCENARIO(ActivitySignView, .season = Season::Contests) {
    // The invitation is not opened by a call: it comes as the result of this command.
    runCommand(game, "champion next");
    game.advance(3);
}
SCENARIO(ChampionTop3View, .season = Season::Contests) {
    runCommand(game, "champion end");
    game.advance(3);
    // The first three have their turn after the result, so closing it brings them up. The next
    // scenario stops one step earlier and shows the result itself.
    Game().UI.closeUI(UI::ChampionResultView);
}
SCENARIO(ChampionResultView, .season = Season::Contests) {
    runCommand(game, "champion end");
    game.advance(3);
}

TEST(ChampionHall, AWorshipCountsAtOnceAndNeedsALike) {
    TestGame game({.season = Season::Contests});
    openEntry(game);
    ASSERT_TRUE(game.isOpen(UI::ChampionEnterView));
    // The number comes from the test server, so the test compares with what is shown instead of a
    // fixed count.
    const Amount likes = parseInt(game.text("wt_rank1.btn_like")).value();
    game.tap("wt_rank1.btn_like");
    // There is no settle before this, so the view has raised the number by itself at the tap.
    EXPECT_EQ(game.text("wt_rank1.btn_like"), toText(likes + 1));
    EXPECT_TRUE(game.find("wt_rank1.btn_like")->isGray());
    // Sets the likes left to zero. The next tap is then refused on the spot, and the count of
    // requests stays at one.
    game.push(SC_ARENA_LIKE_INFO{0, {}});
    game.tap("wt_rank2.btn_like");
    EXPECT_TRUE(game.shows("You have no likes left today."));
    EXPECT_EQ(game.sent<CS_WORSHIP_PLAYER>().size(), 1u);
}

TEST(ChampionHall, TheEntryLeadsToTheReportOfAMatchAndItsReplay) {
    TestGame game({.season = Season::Contests});
    openEntry(game);
    tapAndSettle(game, "btn_enter");
    tapAndSettle(game, "btn_record");
    tapAndSettle(game, "btn_report");
    // The rows of the match log have a btn_watch too, so the report has to be open before that is
    // tapped.
    ASSERT_TRUE(game.isOpen(UI::ChampionReportView));
    tapAndSettle(game, "btn_watch");
    EXPECT_TRUE(game.isOpen(UI::BattleScene));
}

TEST(ChampionHall, AnInvitationLeadsOutOfAFightToTheBets) {
    TestGame game({.season = Season::Contests});
    // The player is in a replay when the invitation comes. Accepting has to close both the fight
    // and the invitation, or they would lie over the hall.
    BattleController::get().reqBattleVideo(BattleId("77"));
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::BattleScene));
    runCommand(game, "champion next");
    ASSERT_TRUE(game.isOpen(UI::ActivitySignView));
    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(game.isOpen(UI::BattleScene) || game.isOpen(UI::ActivitySignView));
    EXPECT_TRUE(game.isOpen(UI::ChampionMatchView));
}

TEST(ChampionHall, NoDialogCoversTheHallToWhichAnInvitationLeads) {
    TestGame game({.season = Season::Contests});
    // The shop is open before the invitation comes and would otherwise cover the hall afterwards.
    ShopController::get().openShopView();
    runCommand(game, "champion next");
    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(game.isOpen(UI::DialogTabShopView));
    EXPECT_TRUE(game.isOpen(UI::ChampionMatchView));
}

TEST(ChampionHall, AnInvitationClosesByItselfUnlessItMayWait) {
    TestGame game;
    int accepted = 0;
    // Two frames let the texts appear but take too little time for the countdown to leave its
    // first number.
    const auto invite = [&](int seconds) {
        championship().openActivitySignView({.okFunc = detached([&accepted] { ++accepted; }), .cancelTime = seconds});
        game.frames(2);
    };
    invite(3);
    EXPECT_EQ(game.text("btn_cancel"), "Cancel (3)");
    EXPECT_EQ(game.text("btn_ok"), "Go There");
    // Just past the three seconds, so the invitation has run out.
    game.advance(3.2);
    EXPECT_FALSE(game.isOpen(UI::ActivitySignView));
    // Zero means no time limit: the button has no number, and the invitation is still there 15
    // seconds later.
    invite(0);
    EXPECT_EQ(game.text("btn_cancel"), "Cancel");
    game.advance(15);
    EXPECT_TRUE(game.isOpen(UI::ActivitySignView));
    // Running out of time counts as a refusal, so okFunc has not been called for either
    // invitation.
    EXPECT_EQ(accepted, 0);
}

TEST(ChampionHall, CommentsFlyOverThePagesButNotOverTheRankingOrAShop) {
    TestGame game({.season = Season::Contests});
    openHall(game);
    // The comments may be closed or merely hidden, and both give false. The view is checked for
    // null first, since it may not be open at all.
    const auto flies = [] {
        const Ref<BaseView> barrage = Game().UI.getOpenUI(UIName(UI::BarrageView));
        return barrage && barrage->getRoot()->isVisible();
    };
    EXPECT_TRUE(flies());
    tapAndSettle(game, "sc_tab4");
    EXPECT_FALSE(flies());
    EXPECT_FALSE(game.isVisible("lab_title")) << "the ranking belongs to no stage";
    // A dialog that opens and closes over the ranking must not bring the comments back, because
    // the selected tab still forbids them.
    championship().openChampionRankAwardView();
    Game().UI.closeUI(UI::ChampionRankAwardView);
    EXPECT_FALSE(flies());
    tapAndSettle(game, "sc_tab3");
    EXPECT_TRUE(flies());

    tapAndSettle(game, "btn_shop");
    EXPECT_FALSE(flies());
    // The same with two dialogs: closing the upper one leaves the shop open, and the comments
    // return only when that has gone too.
    championship().openChampionRankAwardView();
    Game().UI.closeUI(UI::ChampionRankAwardView);
    EXPECT_FALSE(flies()) << "the shop is still open";
    Game().UI.closeUI(UI::DialogTabShopView);
    EXPECT_TRUE(flies());
    // Leaving the hall closes the comments, where the earlier steps only hid them.
    Game().UI.closeUI(UI::ChampionMatchView);
    EXPECT_FALSE(game.isOpen(UI::BarrageView));
}

TEST(ChampionHall, TheButtonsOfTheCommentsFoldAway) {
    TestGame game({.season = Season::Contests});
    openHall(game);
    game.tap("btn_show");
    EXPECT_FALSE(game.isVisible("wt_barrage"));
    game.tap("btn_show");
    EXPECT_TRUE(game.isVisible("wt_barrage"));
    const Ref<Widget> buttons = game.find("wt_buttons");
    // Kept to show that unfolding leads back to exactly this place, with no offset left over.
    const Vec2 home = buttons->getPosition();
    tapAndSettle(game, "btn_shrink");
    EXPECT_EQ(buttons->getAlpha(), 0);
    // Folding moves the buttons 200 to the right and makes them fully transparent.
    EXPECT_EQ(buttons->getPosition(), home + Vec2(200, 0));
    tapAndSettle(game, "btn_shrink");
    EXPECT_EQ(buttons->getAlpha(), 1);
    EXPECT_EQ(buttons->getPosition(), home);
    tapAndSettle(game, "btn_send");
    EXPECT_TRUE(game.isOpen(UI::BarrageEditView));
}

TEST(ChampionHall, ACommentNeedsCoinsAndWords) {
    TestGame game({.season = Season::Contests});
    openHall(game);
    const auto write = [&game](const std::string& text) {
        tapAndSettle(game, "btn_send");
        game.type("hedit_text", text);
        tapAndSettle(game, "btn_ok");
    };
    // One coin short of the price of 500.
    setPlayer(game, AttributeDefine::KING_COIN, 499);
    write("Onwards!");
    EXPECT_TRUE(game.shows("You need 500 coins to write a comment."));
    // Closed and opened again with the refused text still in it, since only a sent comment is
    // dropped.
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_send");
    EXPECT_EQ(game.find<EditBox>("hedit_text")->getText(), "Onwards!") << "what was not sent is kept";
    // The coins now suffice, even for two comments, so the missing words are the only reason left
    // for a refusal.
    setPlayer(game, AttributeDefine::KING_COIN, 1000);
    game.type("hedit_text", "");
    game.tap("btn_ok");
    EXPECT_TRUE(game.shows("Please write something."));
    // Neither the missing coins nor the empty text has let a message through.
    EXPECT_TRUE(game.sent<CS_CHAT_SEND>().empty());
    game.type("hedit_text", "Onwards!");
    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(game.isOpen(UI::BarrageEditView));
    // The editor has closed by now, so these words can only be the comment on its way across the
    // screen. It takes a while to appear, hence the waiting.
    EXPECT_TRUE(game.advanceUntil([&game] { return game.shows("Onwards!"); }));

    // The kind of championship chooses the channel: the hall's comment went to champion, and this
    // one goes to Uncommon.
    championship().openBarrageEditView(InfoType::UncommonStep);
    game.type("hedit_text", "Hello");
    game.tap("btn_ok");
    ASSERT_EQ(game.sent<CS_CHAT_SEND>().size(), 2u);
    EXPECT_EQ(game.sent<CS_CHAT_SEND>()[0].channel, ChatDefine::channelID::champion);
    EXPECT_EQ(game.sent<CS_CHAT_SEND>()[1].channel, ChatDefine::channelID::Uncommon);
}

TEST(ChampionHall, ANewStageMarksTheTabThatHasSomethingToSee) {
    TestGame game({.season = Season::Contests});
    openHall(game);
    // Gives the marks of the first three tabs in their order; the ranking's tab is left out.
    const auto dots = [&game] {
        std::vector<bool> marked;
        for (const auto* tab : {"sc_tab1", "sc_tab2", "sc_tab3"}) marked.push_back(hasRedDot(game.find(tab)));
        return marked;
    };
    game.push(SC_UPDATE_CHAMPION_STAGE{Stage::GUESS, 5, serverTime() + 60});
    EXPECT_THAT(dots(), ElementsAre(false, true, false));
    // Looking at the tab removes its mark at once.
    game.tap("sc_tab2");
    EXPECT_THAT(dots(), ElementsAre(false, false, false));
    // The new stage marks the third tab and leaves the second one, already seen, without a mark.
    game.push(SC_UPDATE_CHAMPION_STAGE{Stage::READY, 7, serverTime() + 60});
    EXPECT_THAT(dots(), ElementsAre(false, false, true));
}

TEST(ChampionHall, TheRankingShowsThePlayerOnlyWhileHeIsInIt) {
    TestGame game({.season = Season::Contests});
    // The player is third in the list but ranked fifth, which keeps place and rank apart in the
    // checks below.
    const std::vector<ChampionRankEntry> ranking{ranked(1, PlayerId("7001")), ranked(2, PlayerId("7002")),
                                                 ranked(5, KingData::get().getPlayerId())};
    struct Case {
        UIName screen;
        bool hasThirdMedal;
    };
    for (const Case& expected : {Case{UI::ChampionRankView, false}, Case{UI::ArenaChampionRankView, true}}) {
        if (expected.hasThirdMedal)
            championship().openArenaChanpionRankView();
        else
            openHall(game, HallTab::Rank);
        game.settle();
        // Comes after the settle, so that an answer of the test server to the opening does not
        // replace this ranking.
        game.push(SC_GET_CHAMPION_RANK{ranking});
        const Ref<Widget> third = game.find<List>("pgv_rank")->getItem(2);
        // The hall goes by the rank, so the third row shows a 5 and no medal. The other screen
        // goes by the place in the list and gives the row a medal and no number.
        EXPECT_EQ(third->find("img_rank")->isVisible(), expected.hasThirdMedal);
        EXPECT_EQ(TestGame::text(third->find("lbl_rank")), expected.hasThirdMedal ? "" : "5");
        EXPECT_TRUE(third->find("btn_like")->isGray()) << "nobody likes himself";
        EXPECT_EQ(game.text("wt_my_rank.lbl_rank"), "5");
        EXPECT_EQ(game.text("wt_my_rank.btn_like"), "7");
        // Only the first entry is left. The player's own row has to drop the 5 and the 7 and not
        // keep them from the last message.
        game.push(SC_GET_CHAMPION_RANK{{ranking.front()}});
        EXPECT_EQ(game.text("wt_my_rank.lbl_rank"), "");
        EXPECT_EQ(game.text("wt_my_rank.btn_like"), "0");
        game.push(SC_GET_CHAMPION_RANK{});
        EXPECT_TRUE(game.shows("Nobody is ranked yet"));
    }
}

TEST(ChampionHall, EachMatchOfTheLogSaysWhatItsRoundHas) {
    TestGame game;
    championship().openChampionMatchLogView();
    game.settle();
    const ChampionPlayer rival{PlayerId("7002"), "BronzeOx"};
    // One match for each case: a lost one in round 9, one in round 4 that has not been decided and
    // has no battle, and a won one in round 3.
    game.push(SC_GET_MY_CHAMPION_VS_LOG{{{9, BattleId("12"), ChampionMatchLog::Lost, 5, rival},
                                         {4, BattleId("0"), ChampionMatchLog::Undecided, 0, rival},
                                         {3, BattleId("11"), ChampionMatchLog::Won, 32, rival}}});
    const auto isShown = [&game](int row, const char* name) {
        return game.find<List>("pgv1")->getItem(row)->find(name)->isVisible();
    };
    EXPECT_EQ(textsOf(game, "lab_match"),
              (std::vector<std::string>{"Top 8", "Qualifiers, round 4", "Qualifiers, round 3"}));
    // Three rows but two scores: the Top 8 match shows none although it carries a 5. The undecided
    // one has the label without a number.
    EXPECT_EQ(textsOf(game, "lab_score"), (std::vector<std::string>{"Score: ", "Score: 32"}));
    // The mark for the winner is on the right after a defeat and on the left after a victory. An
    // undecided match has neither, and no report to open.
    EXPECT_TRUE(isShown(0, "btn_watch") && isShown(0, "img_succRight") && !isShown(0, "img_succLeft"));
    EXPECT_FALSE(isShown(1, "btn_report") || isShown(1, "img_succRight") || isShown(1, "img_succLeft"));
    EXPECT_TRUE(isShown(2, "img_succLeft"));
}

TEST(ChampionHall, TheReportMeasuresHeroesByTheirOwnSide) {
    TestGame game;
    // The units share one hero id and differ only in side, damage and kind.
    const auto unit = [](BattleSide side, Amount hurt, BattleUnitKind kind = BattleUnitKind::Hero) {
        return BattleReportUnit{.type = kind, .side = side, .tid = 10507, .hurt = hurt};
    };
    for (int time = 0; time < 2; ++time)  // a second report replaces the first
        game.push(SC_BATTLE_ELEMENT{BattleDefine::Battle_Report_Type1,
                                    BattleId("5"),
                                    "Ann",
                                    "Bob",
                                    BATTLE_RIGHT,
                                    {unit(BATTLE_LEFT, 300), unit(BATTLE_LEFT, 100), unit(BATTLE_RIGHT, 50),
                                     unit(BATTLE_LEFT, 900, BattleUnitKind::Dragon)}});
    game.settle();
    std::vector<double> shares;
    for (const Ref<Widget>& cell : game.findAll("wt_hurt"))
        shares.push_back(cell->find<ProgressBar>("pb_value")->getRatio());
    // Each bar is the hero's part of the damage done by the heroes of his side: 300 and 100 of
    // 400, then 50 of 50. The dragon's 900 is left out, or the first would fall to 300 of 1300.
    // Three bars in all also show that the second report was not added to the first.
    EXPECT_THAT(shares, ElementsAre(0.75, 0.25, 1));
    // The right side has won, and that is the defender.
    EXPECT_FALSE(game.isVisible("wt_attacker.img_succ"));
    EXPECT_TRUE(game.isVisible("wt_defender.img_succ"));
}

TEST(ChampionHall, AwardsAreListedByBandWithTheLastOneFirst) {
    TestGame game;
    championship().openChampionRankAwardView();
    game.settle();
    const auto list = game.find<List>("pgv_rank");
    // The first row leaves its number empty. Row 3 is a single place and shows 4, while row 4
    // covers several and shows both ends, 5-8.
    EXPECT_EQ(TestGame::text(list->getItem(0)->find("lbl_rank")), "");
    EXPECT_EQ(TestGame::text(list->getItem(3)->find("lbl_rank")), "4");
    EXPECT_EQ(TestGame::text(list->getItem(4)->find("lbl_rank")), "5-8");
    EXPECT_EQ(TestGame::text(list->getItem(3)->find<List>("lv_awardList")->getItem(0)), "161K");
    EXPECT_FALSE(game.isVisible("btn_tip")) << "the server is not merged";
}

TEST(ChampionHall, AtTheEndComeThePayoutTheOwnResultAndTheFirstThreeInTurn) {
    TestGame game({.season = Season::Contests});
    openHall(game, HallTab::Guess, {"11", "next"});
    // Places a bet, without which the end would have no payout to announce.
    tapAndSettle(game, "btn_left");
    tapAndSettle(game, "btn_ok");
    runCommand(game, "champion end");
    game.settle();
    // A tap near the corner of the screen moves on to the next part.
    const auto next = [&game] {
        game.tapAt({20, 20});
        game.settle();
    };
    // The payout comes alone. The first tap adds the player's own rank, and the second closes the
    // result and uncovers the first three.
    EXPECT_TRUE(game.shows("Your bet has paid off: Final"));
    EXPECT_FALSE(game.isVisible("lab_rank") || game.isVisible("wt_place1"));
    next();
    EXPECT_EQ(game.text("lab_rank"), "12");
    EXPECT_FALSE(game.isVisible("wt_place1"));
    next();
    EXPECT_FALSE(game.isOpen(UI::ChampionResultView));
    ASSERT_TRUE(game.isVisible("wt_place1"));

    // The second comes before the first in this message, so the names have to be placed by rank.
    // Nobody is third, and that place has to be cleared.
    game.push(SC_CHAMPION_TOP3_RESULT{InfoType::UncommonStep, serverTime(), {{2, "Second"}, {1, "First"}}});
    EXPECT_EQ(game.text("wt_place1.lab_name"), "First");
    EXPECT_EQ(game.text("wt_place3.lab_name"), "");
    // The ceremony is the last part, so this tap closes it.
    game.tapAt({20, 20});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ChampionTop3View));
}
