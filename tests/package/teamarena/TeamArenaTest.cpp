/*
 * Checks the rules of the team arena one at a time: default values, the red dot, the order of
 * lists, paging, the leader's rights and the redrawing of open views. Most tests push packets as
 * the server would and then read the model, the screen texts or the messages the client sent.
 * Where a test must decide itself when an answer comes, it first makes the server ignore that
 * request. Messages sent pile up over a test, so clearSent marks the point from which they are
 * counted.
 */
#include "TeamArenaTestKit.h"
#include "base/Ranges.h"
#include "package/battle/BattleProtocol.h"
#include "package/chat/ChatController.h"
#include "package/global/KingData.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "platform/qx/Checkbox.h"
#include "platform/qx/List.h"
#include "support/EventLog.h"

namespace {

using namespace teamarenatest;
using testing::ElementsAre;
using testing::HasSubstr;

class TeamArena : public testing::Test {
protected:
    // Sends one attribute by the same packet the server uses, so the model and any open view react
    // as they would in play. The tests read the result right after it, without settling.
    void setAttr(Attribute key, const std::string& value) {
        game.push(SC_TEAM_ARENA_UPDATE_ATTR_VALUE{{{{key, value}}}});
    }

    // The test framework builds a new fixture for every test, so each starts with its own game.
    TestGame game{{.season = Season::Contests}};
};

TEST_F(TeamArena, ATeamsAttributesAreReadWithTheirDefaults) {
    const auto fightIndexOf = [](const std::string& value) {
        return teamNamed("A", {{Attribute::Limit_Fight, value}}).getLimitFightIndex();
    };
    EXPECT_EQ(fightIndexOf("3"), 3);
    // Zero, negative, empty and non-numeric values all fall back to 1, the index that stands for
    // "any".
    for (const char* value : {"0", "-2", "", "many"}) EXPECT_EQ(fightIndexOf(value), 1) << value;
    EXPECT_EQ(teamNamed("A", {{Attribute::Limit_Fight, "2"}}).getLimitFightStr(), "500K");
    EXPECT_EQ(teamNamed("A").getLimitFightStr(), "any");
    // Values above 1 count as signed up too, while an empty value does not.
    for (const auto& [value, isSigned] : {std::pair{"0", false}, {"1", true}, {"2", true}, {"", false}})
        EXPECT_EQ(teamNamed("A", {{Attribute::Sign, value}}).getIsSign(), isSigned) << value;

    // The leader comes first whatever the position: with leader 3 and positions 1, 2, 3 the order
    // is 3, 1, 2.
    TeamArenaVo team{.team_leader_id = PlayerId("3")};
    for (const int id : {1, 2, 3}) team.player_list.push_back({.player_id = PlayerId(std::to_string(id)), .pos = id});
    EXPECT_THAT(mapped(team.getSortPlayerList(), &TeamArenaPlayerInfoVo::pos), ElementsAre(3, 1, 2));
}

TEST_F(TeamArena, TheTaskGuideSaysWhatTheTeamCanDo) {
    const auto state = [] {
        const FeatureState found = controller().getTeamArenaState().value();
        return std::pair(static_cast<int>(found.state), found.notice.value);
    };
    EXPECT_EQ(state(), std::pair(1, 614406));
    runCommand(game, "team_arena team");
    EXPECT_EQ(state(), std::pair(2, 52029));
    runCommand(game, "team_arena 1");
    EXPECT_EQ(state(), std::pair(1, 614401));
    // Battle_Time is the number of challenges left. At zero the guide moves from state 1 to state
    // 2 with another notice.
    setAttr(Attribute::Battle_Time, "0");
    EXPECT_EQ(state(), std::pair(2, 614407));
    // A missing sign-up outweighs the spent challenges: the answer is the same as for a player
    // with no team.
    setAttr(Attribute::Sign, "0");
    EXPECT_EQ(state(), std::pair(1, 614406));
}

TEST_F(TeamArena, ACallForMembersInTheChatLeadsIntoItsTeam) {
    ChatController::get().onOpenChatViewHandler(ChatDefine::channelID::world);
    game.settle();
    // Both texts are read before the tap, because the tap leaves the chat and opens the hall.
    const std::string power = game.text("lab_power"), sender = game.text("wt_team.rlab_name");
    tapAndSettle(game, "wt_box");
    EXPECT_TRUE(game.isOpen(UI::TeamArenaHallView));
    const TeamArenaPlayerInfoVo& leader = *arena().getMyTeamVo().getLeaderInfo();
    EXPECT_THAT(sender, HasSubstr(leader.player_name));
    EXPECT_THAT(power, HasSubstr(std::to_string(leader.fight)));
    EXPECT_THAT(arena().getMyTeamVo().player_list,
                testing::Contains(testing::Field(&TeamArenaPlayerInfoVo::player_id, KingData::get().getPlayerId())));
}

TEST_F(TeamArena, EachCauseLightsTheRedDot) {
    EXPECT_TRUE(arena().getTeamArenaRed()) << "no team";
    runCommand(game, "team_arena team");
    // Waiting applications are cleared so that they cannot light the dot. From here each cause is
    // put out before the next is tried, or a passing check would not show which one lit it.
    arena().clearApplyList();
    EXPECT_FALSE(arena().getTeamArenaRed());
    setAttr(Attribute::Battle_Time, "2");
    EXPECT_TRUE(arena().getTeamArenaRed());
    setAttr(Attribute::Battle_Time, "0");
    game.push(SC_GET_ZHLS_AWARD_STATE{0, {ITEM_AWARD_STATE::CanGet}});
    EXPECT_TRUE(arena().getTeamArenaRed());
    game.push(SC_GET_ZHLS_AWARD_STATE{});
    EventLog reds(Event::Update_TeamArena_Red);
    // A challenge in another kind of battle must neither raise the event nor light this dot.
    game.push(SC_BE_CHALLENGE{{{BATTLE_TYPE::PVP}}});
    EXPECT_TRUE(reds.take().empty());
    game.push(SC_BE_CHALLENGE{{{BATTLE_TYPE::TeamArena}}});
    EXPECT_EQ(reds.take().size(), 1u);
    EXPECT_TRUE(arena().getTeamArenaRed());
}

TEST_F(TeamArena, AwardsAreListedClaimableFirst) {
    using enum ITEM_AWARD_STATE;
    // Claimable awards come first, then those not reached, then those taken, each group by id.
    // Here 2 and 4 can be claimed, 3, 5 and 6 are not reached and 1 is taken.
    game.push(SC_GET_ZHLS_AWARD_STATE{0, {Got, CanGet, NotGet, CanGet, NotGet, NotGet}});
    EXPECT_THAT(mapped(arena().getAwardList(), &TeamArenaAward::id), ElementsAre(2, 4, 3, 5, 6, 1));
    // Rank 0 has no awards, and rank 2 finds its awards in the second entry of the table, at index
    // 1.
    EXPECT_TRUE(TeamArenaModel::getRankAwardList(0).empty());
    EXPECT_EQ(TeamArenaModel::getRankAwardList(2), TeamArenaModel::getAwardCfgList()[1].rank_awards);
}

TEST_F(TeamArena, TheRankingAsksForEachMissingPageOnceAndInOrder) {
    // Page requests go unanswered, so a page arrives only when the test pushes it and the order of
    // requests can be checked step by step.
    game.server().ignore<CS_TEAM_ARENA_PAGE_INFO>();
    controller().openTeamArenaView();
    game.settle();
    game.server().ignore<CS_GET_TEAM_ARENA_INFO>();  // the new link asks for the ranking anew
    // Builds one page whose teams are named after their ranks. With 50 teams and 20 to a page, the
    // pages start at ranks 1, 21 and 41, and only the one starting at 1 is marked as the first.
    const auto page = [](int from, int count) {
        SC_GET_TEAM_ARENA_INFO packet{.type = TeamArena_Info_Type::Main, .totle_num = 50};
        for (int rank = from; rank < from + count; ++rank)
            packet.team_list.push_back(
                teamNamed(fmt::format("Team {}", rank), {{Attribute::Rank, std::to_string(rank)}}));
        packet.sub_type = from == 1 ? SC_GET_TEAM_ARENA_INFO::kFirstPage : SC_GET_TEAM_ARENA_INFO::kFurtherPage;
        return packet;
    };
    const auto asked = [&] { return mapped(game.sent<CS_TEAM_ARENA_PAGE_INFO>(), &CS_TEAM_ARENA_PAGE_INFO::page); };
    game.push(page(1, 20));
    EXPECT_THAT(asked(), ElementsAre());

    const auto list = game.find<List>("pgv1");
    // Items count from zero, so item 44 is rank 45 on page 3. Two pages are missing at this point,
    // and only the nearer one may be asked for.
    list->scrollToItem(44);
    game.frames(5);
    EXPECT_THAT(asked(), ElementsAre(2)) << "page 3 waits for page 2";
    EXPECT_FALSE(list->getItem(44)->isVisible());
    // The arrival of page 2 is what releases the request for page 3, without another scroll.
    game.push(page(21, 20));
    game.frames(5);
    EXPECT_THAT(asked(), ElementsAre(2, 3));
    game.push(page(41, 10));
    EXPECT_TRUE(list->getItem(44)->isVisible());
    EXPECT_THAT(TestGame::text(list->getItem(44)), HasSubstr("Team 45"));
    list->scrollToItem(0);
    game.frames(5);
    EXPECT_THAT(asked(), ElementsAre(2, 3));

    // An answer that went with the link is asked for again; one that comes twice counts once.
    game.push(page(1, 20));
    list->scrollToItem(44);
    game.frames(5);
    // Page 2 has been asked for by now. Clearing the log means that the 2 found below can only be
    // the repeat after the cut.
    game.clearSent();
    game.server().cutLinks();
    game.advance(2);
    EXPECT_THAT(asked(), ElementsAre(2));
    game.push(page(21, 20));
    EXPECT_THAT(asked(), ElementsAre(2, 3));
    game.push(page(41, 10));
    // The repeated last page must not be added again: 50 rows stay, not 60.
    game.push(page(41, 10));
    EXPECT_EQ(list->getItemCount(), 50);

    // A page that was under way when the ranking began anew is none of its own.
    game.push(page(1, 20));
    list->scrollToItem(44);
    game.frames(5);
    // This makes the client ask for page 3, which is then still unanswered when the new first page
    // arrives.
    game.push(page(21, 20));
    game.clearSent();
    game.push(page(1, 20));
    list->scrollToItem(25);
    // The late page 3 belongs to the earlier ranking. It must neither fill row 25 nor count as the
    // awaited page 2, which is still the only one asked for.
    game.push(page(41, 10));
    EXPECT_FALSE(list->getItem(25)->isVisible());
    EXPECT_THAT(asked(), ElementsAre(2));
    game.push(page(21, 20));
    EXPECT_THAT(TestGame::text(list->getItem(25)), HasSubstr("Team 26"));
}

TEST_F(TeamArena, OnlyTheLeaderLeads) {
    // Accepting an invitation makes the player a plain member of somebody else's team.
    controller().reqAgreeInvite(true, arena().getInviteList().front().team_id);
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::TeamArenaHallView));
    EXPECT_FALSE(arena().getIsLeader());
    EXPECT_FALSE(game.isVisible("btn_kick"));
    game.clearSent();
    for (const char* button : {"btn_changeName", "btn_adjustment", "btn_sign"}) {
        tapAndSettle(game, button);
        EXPECT_TRUE(game.shows("Only the leader can do this")) << button;
        // The pause lets the message fade, so that the next button cannot pass on the text left by
        // the one before.
        game.advance(3);
    }
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_form");
    for (const char* control : {"btn1", "btn_save", "cb1"}) {
        tapAndSettle(game, control);
        EXPECT_TRUE(game.shows("Only the leader can do this")) << control;
        game.advance(3);
    }
    // The refusal must come before anything is sent, so the server never sees these requests.
    EXPECT_TRUE(game.sent<CS_TEAM_ARENA_FORMATION_POS>().empty());
    EXPECT_TRUE(game.sent<CS_TEAM_ARENA_SIGN_BATTLE>().empty());
}

TEST_F(TeamArena, AnApplicationSaysWhatIsMissing) {
    game.server().ignore<CS_GET_TEAM_ARENA_INFO>();
    game.server().ignore<CS_TEAM_ARENA_APPLY_TEAM>();
    controller().openTeamHallView(TeamHallTab::Teams);
    game.settle();
    TeamArenaVo full = teamNamed("Full");
    // Three members make a full team. The two added entries are blank, as only their number
    // matters.
    full.player_list.resize(3);
    game.push(SC_GET_TEAM_ARENA_INFO{
        .type = TeamArena_Info_Type::TeamHell,
        .team_list = {full, teamNamed("Proud", {{Attribute::Limit_Fight, "7"}}), teamNamed("Open")}});
    setPlayer(game, AttributeDefine::KING_FIGHT, 1000);
    // The full team was pushed first but is listed last, so the rows below are 0 for Proud, 1 for
    // Open and 2 for Full.
    EXPECT_THAT(textsOf(game, "lab_teamName"), ElementsAre("Proud", "Open", "Full"));
    // Row 1 comes twice: the blank entry is the application that goes out, and the repeat is
    // answered with a message.
    for (const auto& [row, toast] :
         {std::pair{0, "Your power is too low"}, {2, "That team is full"}, {1, ""}, {1, "You have applied"}}) {
        tapAndSettle(game, "btn_apply", row);
        EXPECT_TRUE(game.shows(toast)) << toast;
    }
    EXPECT_EQ(game.lastSent<CS_TEAM_ARENA_APPLY_TEAM>(), R"({"team_id":"Open"})");

    // A name of blanks sends nothing but still starts the pause, so the valid search right after
    // it is held back too. After two seconds the same search goes out, with its outer and inner
    // spaces removed.
    game.type("hedit_name", "  ");
    game.tap("btn_search");
    game.type("hedit_name", " Two  Oxen ");
    game.tap("btn_search");
    EXPECT_TRUE(game.sent<CS_TEAM_ARENA_SEARCH_TEAM>().empty()) << "the empty search began the pause";
    game.advance(2);
    game.tap("btn_search");
    EXPECT_EQ(game.lastSent<CS_TEAM_ARENA_SEARCH_TEAM>(), R"({"team_name":"TwoOxen"})");
}

TEST_F(TeamArena, AttributesRedrawTheOwnTeamWhereverItIsShown) {
    beginChallenges(game);
    controller().openTeamArenaView();
    game.settle();
    EXPECT_TRUE(game.isVisible("sc_challenge.btn_challenge"));
    setAttr(Attribute::Rank, "3");
    setAttr(Attribute::Score, "1777");
    EXPECT_EQ(game.text("wt_team.lab_score"), "Score: 1777");
    EXPECT_TRUE(game.isVisible("rlab_recovery"));
    // Zero means that no challenge is being restored, so the line about it disappears while the
    // view stays open.
    setAttr(Attribute::Recovery_Time, "0");
    EXPECT_FALSE(game.isVisible("rlab_recovery")) << "no battle is on its way";
    game.tap("sc_challenge.btn_challenge");
    game.settle();
    setAttr(Attribute::Battle_Time, "4");
    EXPECT_EQ(game.text("lab_times"), "Challenges: 4");
    game.tap("btn_close");
    // Losing the sign-up swaps the challenge button for the team button without reopening the
    // view.
    setAttr(Attribute::Sign, "0");
    EXPECT_FALSE(game.isVisible("sc_challenge.btn_challenge"));
    EXPECT_TRUE(game.isVisible("btn_team"));
}

TEST_F(TeamArena, TheListFollowsTheSkipBoxOfTheConfirmation) {
    beginChallenges(game);
    Game().UI.openUI(UI::TeamArenaChallengeView);
    Game().UI.openUI(UI::TeamArenaChallengeInfoView, teamNamed("Shy"));
    game.settle();
    // Both open views have a control of this name, and the tap reaches the confirmation on top.
    // Once that is closed, the look-up below finds the box of the list.
    game.tap("cb1");
    Game().UI.closeUI(UI::TeamArenaChallengeInfoView);
    EXPECT_TRUE(game.find<Checkbox>("cb1")->isChecked());
}

TEST_F(TeamArena, AHiddenMemberShowsNeitherPowerNorHeroes) {
    beginChallenges(game);
    // teamNamed gives the team a single member with this id, so hiding the id hides its whole
    // line-up.
    TeamArenaVo opponent = teamNamed("Shy", {{Attribute::Hide_PlayerId, "7002"}});
    Game().UI.openUI(UI::TeamArenaChallengeInfoView, opponent);
    game.settle();
    EXPECT_EQ(game.text("wt_enemy.wt_team1.lab_fight"), "???");
    // The member has no heroes in the data, so the five items are placeholders that give nothing
    // away.
    EXPECT_EQ(game.find<List>("wt_enemy.wt_team1.pgv_heroes")->getItemCount(), 5);

    // The swaps move each member by name; an update of the team undoes them.
    const auto order = [&] { return textsOf(game, "lab_team"); };
    const std::vector<std::string> before = order();
    game.tap("btn1");
    game.tap("btn2");
    // The own team fills labels 4 to 6. From a, b, c the first button makes b, a, c and the second
    // b, c, a, which is before[4], before[5], before[3].
    EXPECT_THAT(subTable(order(), 4, 6), ElementsAre(before[4], before[5], before[3]));
    // The swaps live only in the view until a battle or a save, so an update from the server
    // restores the team's order.
    game.push(SC_GET_TEAM_ARENA_INFO{.type = TeamArena_Info_Type::My, .team_list = {arena().getMyTeamVo()}});
    EXPECT_EQ(order(), before);
    game.tap("btn1");
    game.tap("btn_battle");
    const auto sent = game.sent<CS_TEAM_ARENA_FORMATION_POS>().at(0);
    // One swap has moved the leader from first to second place, and starting the battle sends that
    // order. The id "0" below means that no member is hidden.
    EXPECT_EQ(sent.pos2_player_id, arena().getMyTeamVo().team_leader_id);
    EXPECT_EQ(sent.hide_player_id, PlayerId("0"));
}

}  // namespace
