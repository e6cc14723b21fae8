/*
 * Sets up the team arena views in named states, one block for each view or variant of it. A block
 * first brings the model into shape, by a console command, a request or a packet pushed as if from
 * the server, and then opens the view, so that it is drawn from finished data. Where a later step
 * reads the answer to a request or taps the new view, the block settles in between.
 */
#include "TeamArenaTestKit.h"
#include "support/Scenario.h"

using namespace teamarenatest;

SCENARIO(TeamArenaView, .season = Season::Contests) {
    controller().openTeamArenaView();
}

SCENARIO(TeamArenaView, .variant = "challenges", .season = Season::Contests) {
    beginChallenges(game);
    controller().openTeamArenaView();
}

SCENARIO(TeamArenaView, .variant = "over") {
    // The request has to be ignored before the view opens. Otherwise the server's own answer could
    // compete with the packet pushed below, which holds no teams.
    game.server().ignore<CS_GET_TEAM_ARENA_INFO>();
    controller().openTeamArenaView();
    game.push(SC_GET_TEAM_ARENA_INFO{TeamArena_Info_Type::Main});
}

SCENARIO(TeamArenaHallView, .season = Season::Contests) {
    controller().openTeamArenaView();
    controller().openTeamHallView(TeamHallTab::Teams);
}

SCENARIO(TeamArenaHallView, .variant = "invitations", .season = Season::Contests) {
    controller().openTeamArenaView();
    controller().openTeamHallView(TeamHallTab::Invitations);
}

SCENARIO(TeamArenaHallView, .variant = "myTeam", .season = Season::Contests) {
    controller().reqCreateTeam("Oath Brothers", {2, 3, true});
    // The application list is filled only after the team exists, and at(0) below needs an entry.
    game.settle();
    controller().reqAgreeTeam(true, arena().getApplyList().at(0).player_id);
    game.settle();
    controller().openTeamHallView(TeamHallTab::MyTeam);
}

SCENARIO(TeamArenaCreateView, .season = Season::Contests) {
    Game().UI.openUI(UI::TeamArenaCreateView);
}

SCENARIO(TeamArenaCreateView, .variant = "limits", .season = Season::Contests) {
    Game().UI.openUI(UI::TeamArenaCreateView);
    game.settle();
    game.tap("wt2.btn_change");
}

SCENARIO(TeamArenaChangeNameView, .season = Season::Contests) {
    leadTeam(game);
    Game().UI.openUI(UI::TeamArenaChangeNameView);
}

SCENARIO(TeamArenaChangeConditionView, .season = Season::Contests) {
    leadTeam(game);
    Game().UI.openUI(UI::TeamArenaChangeConditionView);
}

SCENARIO(TeamArenaKickView, .season = Season::Contests) {
    leadTeam(game);
    // leadTeam gives a team of three, so there is a member at index 1.
    Game().UI.openUI(UI::TeamArenaKickView, arena().getMyTeamVo().player_list.at(1));
}

SCENARIO(TeamArenaInviteView, .season = Season::Contests) {
    controller().reqCreateTeam("Oath Brothers", {});
    game.settle();
    Game().UI.openUI(UI::TeamArenaInviteView);
}

SCENARIO(TeamArenaInviteView, .variant = "players", .season = Season::Contests) {
    controller().reqCreateTeam("Oath Brothers", {});
    game.settle();
    Game().UI.openUI(UI::TeamArenaInviteView);
    game.settle();
    game.tap("sc_tab2");
}

SCENARIO(TeamArenaFormView, .season = Season::Contests) {
    leadTeam(game);
    Game().UI.openUI(UI::TeamArenaFormView);
}

SCENARIO(TeamArenaFormView, .variant = "twoMembers", .season = Season::Contests) {
    controller().reqCreateTeam("Oath Brothers", {});
    game.settle();
    // One accepted application beside the leader makes two members and leaves the third place
    // empty.
    controller().reqAgreeTeam(true, arena().getApplyList().at(0).player_id);
    game.settle();
    Game().UI.openUI(UI::TeamArenaFormView);
}

SCENARIO(TeamArenaChallengeView, .season = Season::Contests) {
    beginChallenges(game);
    Game().UI.openUI(UI::TeamArenaChallengeView);
}

SCENARIO(TeamArenaChallengeInfoView, .season = Season::Contests) {
    beginChallenges(game);
    // The confirmation is reached through the list, so its opponent comes from there and none has
    // to be made up.
    Game().UI.openUI(UI::TeamArenaChallengeView);
    game.settle();
    game.tap("btn_battle");
}

SCENARIO(TeamArenaAwardView, .season = Season::Contests) {
    beginChallenges(game);
    game.push(SC_TEAM_ARENA_UPDATE_ATTR_VALUE{{{{Attribute::Challenge_Times, "7"}}}});
    using enum ITEM_AWARD_STATE;
    // The states go by position: the first award is taken, the next two can be claimed and the
    // last three are not reached. They are pushed before the view opens, as is the count of seven
    // challenges.
    game.push(SC_GET_ZHLS_AWARD_STATE{0, {Got, CanGet, CanGet, NotGet, NotGet, NotGet}});
    Game().UI.openUI(UI::TeamArenaAwardView);
}

SCENARIO(TeamArenaRankAwardView, .season = Season::Contests) {
    beginChallenges(game);
    game.push(SC_TEAM_ARENA_UPDATE_ATTR_VALUE{{{{Attribute::Rank, "8"}}}});
    Game().UI.openUI(UI::TeamArenaRankAwardView);
}
