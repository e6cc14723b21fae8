/*
 * Checks the rules of the arena on a running client. A test pushes what the server says, taps or
 * calls the controller, and then looks at the model, the texts on screen or the messages sent.
 * Each test has its own game, so it starts from the sample player, who is at dan 2 with no defence
 * teams and an unseen challenge against him. Sent messages pile up, which is why some tests clear
 * them before the step that they judge.
 */
#include "JZArenaTestKit.h"
#include "base/Ranges.h"
#include "package/arena/ArenaProtocol.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/model/BattleModel.h"
#include "package/common/MilestoneBox.h"
#include "package/video/VideoProtocol.h"
#include "support/Steps.h"

namespace {

using namespace jzarenatest;
using testing::ElementsAre;
using testing::IsEmpty;

class JZArena : public testing::Test {
protected:
    void open() {
        controller().openJZArenaView();
        game.settle();
    }
    // Settles after the push, so that open screens have taken in the message before anything is
    // checked.
    void put(const SC_JZ_ARENA_INFO& info) {
        game.push(info);
        game.settle();
    }

    TestGame game;
};

TEST_F(JZArena, EachCauseLightsTheRedDot) {
    // The sample player starts with an unseen challenge, which would light the dot by itself.
    BattleController::get().getModel().setBeChallengeChecked(BATTLE_TYPE::JZ_Arena1);
    // Takes away the other causes: no progress towards a chest, no points for a promotion, and
    // both awards up to dan 2 claimed.
    SC_JZ_ARENA_INFO calm = infoAt(2);
    calm.boxProgress = calm.integral = 0;
    calm.claimedDanAwards = {1, 2};
    put(calm);
    EXPECT_FALSE(arena().getIsRed());

    // Each change is made to a new copy of the calm state, so no cause carries over to the next.
    const auto isRedWith = [&](auto change) {
        SC_JZ_ARENA_INFO info = calm;
        change(info);
        put(info);
        return arena().getIsRed();
    };
    // infoAt() has chest 1 claimed, so a later chest must be the one that 5 reaches.
    EXPECT_TRUE(isRedWith([](SC_JZ_ARENA_INFO& info) { info.boxProgress = 5; }));
    // Exactly the points that the promotion from dan 2 needs; 599 are too few.
    EXPECT_TRUE(isRedWith([](SC_JZ_ARENA_INFO& info) { info.integral = 600; }));
    EXPECT_TRUE(isRedWith([](SC_JZ_ARENA_INFO& info) { info.claimedDanAwards = {2}; }));
    EXPECT_FALSE(isRedWith([](SC_JZ_ARENA_INFO& info) {
        info.dan = 4;
        info.integral = 99'999;
        info.claimedDanAwards = {1, 2, 3, 4};
    })) << "nothing is above the top dan";
    // Back to the calm state, so that only the pushed challenge can light the dot.
    put(calm);
    game.push(SC_BE_CHALLENGE{{{BATTLE_TYPE::JZ_Arena1}}});
    EXPECT_TRUE(arena().getIsRed());
}

TEST_F(JZArena, ARankEarnsItsFirstBandOrNothing) {
    // The bands overlap and are listed out of order. Rank 4 lies in both and earns 2, from the
    // band that begins at rank 1 though it is listed second. The limits are inclusive: 9 still
    // earns 1, while 10 and 0 lie outside both bands.
    game.setTable("jz_arena_config", R"({"1": {"rank_list": [
        {"min": 3, "max": 9, "rank_awards": [[3, 1]]}, {"min": 1, "max": 5, "rank_awards": [[3, 2]]}]}})");
    const auto earned = [](int rank) { return mapped(JZArenaModel::getRankAwardList(1, rank), &ItemCount::num); };
    EXPECT_THAT(earned(4), ElementsAre(2));
    EXPECT_THAT(earned(9), ElementsAre(1));
    EXPECT_THAT(earned(10), IsEmpty());
    EXPECT_THAT(earned(0), IsEmpty());

    // The tables know no dan 7, so the number of teams falls back to one and no promotion is
    // offered.
    put(infoAt(7));
    EXPECT_EQ(controller().getTeamNum(), 1) << "a dan without a row";
    EXPECT_FALSE(arena().getIsCanUpBattle());
}

TEST_F(JZArena, AChallengeSaysWhatIsMissing) {
    open();
    // Tells whether this tap sent a request. Older messages are cleared first, or an earlier
    // challenge would count again.
    const auto challenge = [&] {
        game.clearSent();
        game.tap("wt_player1.btn_challenge");
        game.settle();
        return !game.sent<CS_JZ_ARENA_CHALLENGE_PLAYER_INFO>().empty();
    };
    EXPECT_FALSE(challenge());
    EXPECT_TRUE(game.shows("Set up your defence teams first."));

    put(infoAt(1));
    controller().reqJZArenaFormation(FormationType::Defence, {{{.positions = {2}, .heroIds = {HeroId("101")}}}}, true);
    game.settle();
    EXPECT_TRUE(challenge()) << "one team is enough for the first dan";
    // The accepted challenge opened its own screen, which has to go before the arena can be tapped
    // again.
    game.tap("btn_close");

    // The time is already five seconds past, yet the pause holds until the server sends word.
    game.push(SC_JZ_ARENA_UPDATE_CD{serverTime() - 5});
    EXPECT_FALSE(challenge()) << "only the server ends the pause";
    EXPECT_TRUE(game.shows("Your teams are still resting."));

    SC_JZ_ARENA_INFO closed = infoAt(1);
    // With an end time of 0 the arena is over. Refreshing leaves the screen open; the next
    // challenge closes it.
    closed.endTime = 0;
    put(closed);
    tapAndSettle(game, "btn_refresh");
    EXPECT_TRUE(game.isOpen(UI::JZArenaView));
    EXPECT_FALSE(challenge());
    EXPECT_FALSE(game.isOpen(UI::JZArenaView));
}

TEST_F(JZArena, APlaceThatNobodyHoldsAnswersNoTap) {
    open();
    // Only one opponent is left, so the third place is empty.
    game.push(SC_JZ_ARENA_REFERSH_CHALLENGE{{arena().getVsList().front()}});
    game.settle();
    game.clearSent();
    game.tap("wt_player3.btn_challenge");
    game.settle();
    EXPECT_EQ(game.text("wt_player3.lab_rank"), "Rank 0");
    // The player has no defence teams, so a tap that was taken up would have brought this message.
    EXPECT_FALSE(game.shows("Set up your defence teams first."));
}

TEST_F(JZArena, ThePromotionNeedsPointsAndADanAbove) {
    open();
    SC_JZ_ARENA_INFO info = infoAt(2);
    // One point short of the 600 that suffice.
    info.integral = 599;
    put(info);
    tapAndSettle(game, "btn_up");
    EXPECT_TRUE(game.shows("You need more points for the promotion match."));
    put(infoAt(4));
    EXPECT_EQ(game.text("lab_up"), "max");
    tapAndSettle(game, "btn_up");
    EXPECT_TRUE(game.shows("You are in the top league already."));
    // Neither refusal has sent anything, over the whole test.
    EXPECT_THAT(game.sent<CS_JZ_ARENA_CHALLENGE_PLAYER_INFO>(), IsEmpty());
}

TEST_F(JZArena, AChestIsOpenedOnceTheBarReachesIt) {
    open();
    // The bar has not reached this chest, so the tap shows its content instead of opening it.
    game.tap("wt_box4.wt_chest");
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::JZArenaBoxAwardTipView));
    // A tap beside the window closes it and frees the chests below.
    game.tapAt({20, 1200});
    game.settle();
    game.tap("wt_box2.wt_chest");
    // The opening takes its time; half a second more makes sure that it has ended before the claim
    // is checked.
    game.advance(AwardChests::kOpeningSeconds + 0.5);
    EXPECT_EQ(game.lastSent<CS_JZ_ARENA_BOX_GET>(), R"({"index":2})");
    EXPECT_TRUE(arena().getIsReceive(2));

    SC_JZ_ARENA_INFO info = infoAt(2);
    // Progress beyond the end of the bar is shown as its full length.
    info.boxProgress = 77;
    put(info);
    EXPECT_EQ(game.text("lab_boxProgress"), "20/20");
}

TEST_F(JZArena, TicketsAreBoughtInAnyNumberUpToForty) {
    open();
    // One diamond short of the 20 that a single ticket costs, so the offer to top up comes instead
    // of the shop.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 19);
    tapAndSettle(game, "btn_add");
    EXPECT_FALSE(game.isOpen(UI::JZArenaBuyItemView));
    EXPECT_TRUE(game.shows("Top up now?"));
    tapAndSettle(game, "btn_cancel");

    setPlayer(game, AttributeDefine::KING_DIAMOND, 5000);
    tapAndSettle(game, "btn_add");
    EXPECT_EQ(game.text("lab_total"), "20");
    EXPECT_FALSE(game.isVisible("lab_max"));
    game.tap("btn_max");
    EXPECT_EQ(game.text("lab_count"), "40");
    EXPECT_TRUE(game.isVisible("lab_max"));
    tapAndSettle(game, "btn_buy");
    // All forty tickets go in one message.
    ASSERT_EQ(game.sent<CS_ARENA_BUY_ITEM>().size(), 1);
}

TEST_F(JZArena, HonouredPlayersAreLikedOnce) {
    open();
    game.tapText("Honours");
    game.settle();
    EXPECT_TRUE(hasRedDot(game.find("sc_tab2")));
    const std::vector<std::string> likes = textsOf(game, "lab_likes");
    // Each of the five honoured players gets his like; the dot on the tab goes out once none is
    // left to be liked.
    for (int place = 0; place < 5; ++place) tapAndSettle(game, "btn_thumb", place);
    EXPECT_NE(textsOf(game, "lab_likes"), likes);
    EXPECT_FALSE(hasRedDot(game.find("sc_tab2")));

    // Likes for a player who is not among the honoured must not bring the dot back.
    game.push(SC_JZ_ARENA_GIVE_THUMBS{PlayerId("stranger"), 5, 1});
    EXPECT_FALSE(arena().getIsHaveLike());
}

TEST_F(JZArena, SwappedTeamsLeaveTheirCompanionsBehind) {
    JZArenaTeams teams{{{.positions = {2}, .heroIds = {HeroId("101")}, .artifactId = 1},
                        {.formationId = 2, .positions = {1}, .heroIds = {HeroId("102")}, .artifactId = 2}}};
    controller().reqJZArenaFormation(FormationType::Attack, teams, false);
    game.settle();
    // The 4 is the opponent's place, which comes back as the id of the battle message below.
    controller().reqJZArenaChallengeInfo(ChallengeType::Player, PlayerId("7003"), 4);
    game.settle();
    EXPECT_EQ(textsOf(game, "lab_fight").at(1), "Hidden");
    // Two teams have only one pair to swap, so there is no second button.
    EXPECT_FALSE(game.isVisible("btn2"));
    tapAndSettle(game, "btn1");
    put(infoAt(1));  // where only one team fights; this match goes on with two
    tapAndSettle(game, "btn_battle");

    const CS_JZ_ARENA_FORMATION sent = game.sent<CS_JZ_ARENA_FORMATION>().back();
    // Formation and heroes have changed places, while each artifact stays with its slot: the first
    // slot now has formation 2 and hero 102 but still artifact 1.
    EXPECT_EQ(std::tuple(sent.formationId1, sent.heroIds1.front().value, sent.artifactId1), std::tuple(2, "102", 1));
    EXPECT_EQ(std::tuple(sent.formationId2, sent.heroIds2.front().value, sent.artifactId2), std::tuple(1, "101", 2));
    // The third team was never set and goes out with the default formation 1.
    EXPECT_EQ(std::tuple(sent.formationId3, sent.fromDefenceEditor), std::tuple(1, false));
    const CS_BATTLE battle = game.sent<CS_BATTLE>().back();
    EXPECT_EQ(std::tuple(battle.battleType, battle.id, battle.target), std::tuple(BATTLE_TYPE::JZ_Arena1, 4, "7003"));
}

TEST_F(JZArena, AMatchNeedsAHeroInEveryTeam) {
    // Only the first of two teams gets a hero, so the message names team 2 and no battle is sent.
    controller().reqJZArenaFormation(FormationType::Attack, {{{.positions = {2}, .heroIds = {HeroId("101")}}}}, false);
    game.settle();
    controller().reqJZArenaChallengeInfo(ChallengeType::Player, PlayerId("7003"), 4);
    game.settle();
    tapAndSettle(game, "btn_battle");
    EXPECT_TRUE(game.shows("Every team needs a hero. Teams: 2"));
    EXPECT_THAT(game.sent<CS_BATTLE>(), IsEmpty());
}

TEST_F(JZArena, TheOverviewHidesAndMovesWholeTeams) {
    // Dan 3 fields three teams, the number that the overview needs here.
    put(infoAt(3, 0));
    const JZArenaTeams teams{{{.positions = {2}, .heroIds = {HeroId("101")}},
                              {.formationId = 2, .positions = {1}, .heroIds = {HeroId("102")}},
                              {.positions = {4}, .heroIds = {HeroId("103")}}}};
    controller().reqJZArenaFormation(FormationType::Defence, teams, true);
    game.settle();
    Game().UI.openUI(UI::JZArenaOverView, {controller().getFormationList(FormationType::Defence)});
    game.settle();
    game.clearSent();
    tapAndSettle(game, "btn_save");
    // Saving is refused while no team is hidden.
    EXPECT_TRUE(game.shows("Teams to hide: 1"));
    // Only one team may be hidden, so ticking the second releases the first. btn2 then swaps the
    // second and third teams, and the mark moves along with its team.
    tapAndSettle(game, "cb1", 0);
    tapAndSettle(game, "cb1", 1);
    tapAndSettle(game, "btn2");
    tapAndSettle(game, "btn_save");

    // The refused save must have sent nothing, or the first message would hold the old order.
    const CS_JZ_ARENA_FORMATION sent = game.sent<CS_JZ_ARENA_FORMATION>().at(0);
    EXPECT_EQ(std::tuple(sent.isHidden1, sent.isHidden2, sent.isHidden3), std::tuple(false, false, true));
    EXPECT_EQ(std::tuple(sent.formationId3, sent.heroIds3.front().value), std::tuple(2, "102"));
    EXPECT_TRUE(arena().getIsHide(Formation_Type::JZArena_Def_3));
}

TEST_F(JZArena, DanAwardsMoveToTheEndOnceClaimed) {
    Game().UI.openUI(UI::JZArenaDanAwardView);
    game.settle();
    const auto titles = [&] { return textsOf(game, "lab_goal"); };
    // The Bronze award is claimed already and so stands last. Claiming the first of the open ones,
    // Silver with id 2, puts that one at the very end.
    EXPECT_THAT(titles(), ElementsAre("Reach the Silver League", "Reach the Gold League", "Reach the Jade League",
                                      "Reach the Bronze League"));
    tapAndSettle(game, "btn_claim");
    EXPECT_EQ(game.lastSent<CS_JZ_ARENA_GET_DAN_AWARD>(), R"({"id":2})");
    EXPECT_EQ(titles().back(), "Reach the Silver League");
}

TEST_F(JZArena, ARankingIsThatOfTheChosenDan) {
    Game().UI.openUI(UI::JZArenaRankView);
    game.settle();
    EXPECT_EQ(game.lastSent<CS_JZ_ARENA_RANK_INFO>(), R"({"dan":2})");
    const std::vector<std::string> shown = textsOf(game, "lbl_name");
    // A late answer for dan 3 must not replace the list of dan 2 on the screen.
    game.push(SC_JZ_ARENA_RANK_INFO{3, {{.player_name = "Too Late"}}});
    EXPECT_EQ(textsOf(game, "lbl_name"), shown);
    // An entry without a guild, so the fallback text has to appear.
    game.push(SC_JZ_ARENA_RANK_INFO{2, {{.player_id = PlayerId("7009"), .player_name = "Lone Wolf", .rank = 1}}});
    game.settle();
    EXPECT_TRUE(game.shows("Lone Wolf"));
    EXPECT_TRUE(game.shows("No guild"));
    tapAndSettle(game, "img_head");
    EXPECT_EQ(game.lastSent<CS_JZ_ARENA_PLAYER_INFO>(), R"({"playerId":"7009","dan":2,"source":1})");
}

TEST_F(JZArena, RecordsLeadToTheBattlesOfAMatch) {
    EXPECT_TRUE(arena().getIsBeChallenge());
    Game().UI.openUI(UI::JZArenaRecordView);
    game.settle();
    // Looking at the records counts as having seen the challenge.
    EXPECT_FALSE(arena().getIsBeChallenge());
    game.tapText("Challenges");
    EXPECT_EQ(game.sent<CS_JZ_ARENA_VIDEO>().size(), 1) << "the chosen list is not asked for again";
    tapAndSettle(game, "btn_data");
    EXPECT_TRUE(game.isOpen(UI::JZArenaRecordDetailView));
    EXPECT_EQ(game.findAll("btn_review").size(), 2);
    const std::string result = game.text("lab_result");
    // The same kind of message serves several modes, so the type decides whether this screen takes
    // it.
    game.push(SC_VIDEO_LIST{TeamVideoFunType::EquityPvp, {{.result = 1}, {.result = 1}, {.result = 1}}});
    EXPECT_EQ(game.text("lab_result"), result) << "another mode's records";
    game.push(SC_VIDEO_LIST{TeamVideoFunType::Jz, {{.result = 1}, {.result = 2}, {.result = 3}}});
    EXPECT_EQ(game.text("lab_result"), "1/2");
}

TEST_F(JZArena, AListThatOpensAgainWaitsForItsAnswer) {
    Game().UI.openUI(UI::JZArenaRankView);
    game.settle();
    EXPECT_GT(game.findAll("lbl_name").size(), 1);
    tapAndSettle(game, "btn_close");
    Game().UI.openUI(UI::JZArenaRankView);
    // There is no settling after the second opening, so the answer is still on its way. Rows of
    // the first visit must not show in the meantime.
    EXPECT_EQ(game.findAll("lbl_name").size(), 1) << "the player's own row";
    tapAndSettle(game, "btn_close");

    const JZArenaRecordDetailArgs match{RecordList::First, BattleId("590010")};
    Game().UI.openUI(UI::JZArenaRecordDetailView, match);
    game.settle();
    EXPECT_EQ(game.findAll("btn_review").size(), 2);
    tapAndSettle(game, "btn_close");
    Game().UI.openUI(UI::JZArenaRecordDetailView, match);
    // The details follow the same rule: until the answer comes, no battles of the earlier visit
    // are listed.
    EXPECT_THAT(game.findAll("btn_review"), IsEmpty());
}

}  // namespace
