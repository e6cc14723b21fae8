/*
 * Puts the client into one guild screen per scenario, mostly by calling the guild controller,
 * elsewhere through the UI manager or by taps. The NewPlayer scenarios show the screens for a
 * player with no guild, and a variant gives a second state of a screen under the same name.
 */
#include "package/guild/GuildFixture.h"

using namespace guild_test;

namespace {

GuildController& guild() {
    return GuildController::get();
}

}  // namespace

SCENARIO(GuildNotMainView, .boot = Boot::NewPlayer) {
    guild().clickMainUIGuildBtn();
}
SCENARIO(GuildListView, .boot = Boot::NewPlayer) {
    guild().openGuildNotMainView();
}
SCENARIO(GuildCreateView, .boot = Boot::NewPlayer) {
    Game().UI.openUI(UI::GuildNotMainView, {.tabIndex = UI::GuildCreateView});
}
SCENARIO(GuildSearchView, .boot = Boot::NewPlayer) {
    Game().UI.openUI(UI::GuildNotMainView, {.tabIndex = UI::GuildSearchView});
}
// The call is the same as in GuildNotMainView; the boot state decides which screen the button
// leads to.
SCENARIO(GuildView) {
    guild().clickMainUIGuildBtn();
}
SCENARIO(GuildView, .variant = "member") {
    // Rank and guild level are set before the view opens, so that it is built from them.
    setPosition(game, GUILD_POSITION::MASS);
    setPlayer(game, AttributeDefine::KING_GUILD_LVL, 2);
    guild().openGuildView();
}
SCENARIO(GuildMemberView) {
    guild().openGuildMemberView();
}
SCENARIO(GuildManagerView) {
    // Index 1 is the second member, so the list must hold at least two.
    guild().openGuildManagerView(guild().getModel().getGuildMemberList()[1]);
}
SCENARIO(GuildApplyView) {
    guild().openGuildApplyView();
}
SCENARIO(GuildSettingView) {
    guild().openGuildSettingView();
}
SCENARIO(GuildChangeNameView) {
    guild().openGuildChangeNameView();
}
SCENARIO(GuilChangedSignView) {
    guild().openGuilChangedSignView();
}
SCENARIO(GuildMailView) {
    guild().openGuildMailView();
}
SCENARIO(GuildLogView) {
    guild().openGuildLogView();
}
SCENARIO(GuildLogCheckMemberView) {
    guild().openGuildLogCheckMemberView(GUILD_LOG_TYPE::CONTRIBUTE);
}
SCENARIO(GuildDupView) {
    guild().openGuildDupView();
}
SCENARIO(GuildDupView, .variant = "defeated") {
    guild().openGuildDupView();
    // The view has to settle before its buttons can be found and tapped.
    game.settle();
    tapAndSettle(game, "btn_gather");
    confirm(game);
    game.drag(game.find("img_look"), game.find("btn_help"));
    game.settle();
    tapAndSettle(game, "pgv_boss.wt_boss", 0);
}
SCENARIO(GuildDupRankView) {
    guild().openGuildDupRankView(3);
}
SCENARIO(GuildDupRankAwardView) {
    guild().openGuildDupView();
    game.settle();
    game.tap("btn_rankAward");
}
SCENARIO(GuildDupBattleSuccView) {
    guild().openGuildDupView();
    game.settle();
    tapAndSettle(game, "btn_challenge");
    winBossFight(game);
}
