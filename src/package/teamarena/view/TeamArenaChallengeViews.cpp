/*
 * Lets a team leader pick an opponent and start a match. The first window asks the controller for
 * teams when it opens and fills its list when the answer comes back as an event; a row's button
 * then opens the second window with a copy of that team. There the own order can be changed
 * locally, and it reaches the server only together with the battle request. Both windows share the
 * skip setting, which lives in the model and not in either checkbox.
 */
#include "package/teamarena/view/TeamArenaChallengeViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/TeamRow.h"
#include "package/formation/FormationController.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "package/teamarena/TeamArenaProtocol.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "package/teamarena/view/TeamArenaParts.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"

using namespace TeamArenaDefine;

namespace {

constexpr TextId kRank{31007}, kUnranked{12007}, kOwnScore{54077}, kBattlesLeft{54078}, kScore{54030};
constexpr TextId kNoBattlesLeft{17095}, kNotNow{54073};
constexpr Color kPlain = Color::hex(0x412f1f);
/// An opponent with more than 1.2 times the own power is marked.
constexpr Amount kStrongerTenths = 12;

TeamArenaController& controller() {
    return TeamArenaController::get();
}

const TeamArenaModel& arena() {
    return controller().getModel();
}

// The conditions are tested at the click and not when the row is filled, because battles left and
// stage can change while the list is open. The first one that fails ends the call, so a member who
// does not lead never gets as far as the other two messages.
void openOpponent(const TeamArenaVo& team) {
    if (!checkIsTeamLeader()) return;
    if (arena().getMyTeamVo().getBattleTime() <= 0) return TipsController::get().showTips(kNoBattlesLeft);
    if (!arena().getIsBattleStage()) return TipsController::get().showTips(kNotNow);
    Game().UI.openUI(UI::TeamArenaChallengeInfoView, team);
}

void fillOpponent(Widget& row, const TeamArenaVo& team) {
    showTeamHeads(row, team, {.hidesFree = true});
    row.find<Label>("lab_teamName")->setText(team.getTeamName());
    row.find<Label>("lab_score")->setText(lang(kScore) + toText(team.getScore()));
    const auto fight = row.find<Label>("lab_fight");
    // Both sides are scaled to whole tenths, which avoids a fraction. With an own power of 1000
    // the limit is 12000: an opponent of 1200 gives exactly 12000 and stays plain, one of 1201
    // gives 12010 and turns red.
    const bool isStronger = team.getTotleFight() * 10 > arena().getMyTeamVo().getTotleFight() * kStrongerTenths;
    fight->setText(team.getTotleFight());
    fight->setTextColor(isStronger ? ColorUtil::TINT_RED : kPlain);
    row.find("btn_battle")->setClickHandler(detached([team] { openOpponent(team); }));
}

// Writes the state of the box to the model on a click. The other direction, from model to box, is
// up to each window when it opens.
void bindSkipBox(const Ref<Checkbox>& box) {
    box->setClickHandler(detached([&box = *box] { TeamArenaModel::updateSkipState(box.isChecked()); }));
}

void showHeader(const Widget& panel, const TeamArenaVo& team) {
    panel.find<Label>("lab_teamName")->setText(nameWithServer(team));
    panel.find<Label>("lab_score")->setText(lang(kScore) + toText(team.getScore()));
    panel.find<Label>("lab_totleFight")->setText(team.getTotleFight());
}

// Draws all places of a team, free ones included. Heads are shown by the number of members, while
// the text lines follow the order, where a null player leaves an empty line. The first place
// counts as the leader's for the head.
void showMembers(const Widget& panel, const TeamOrder& order, std::ptrdiff_t members, const PlayerId& hidden = {}) {
    const auto rows = panel.findNumbered("wt_team"), heads = panel.findNumbered("wt_head");
    for (int place = 0; place < kTeamSize; ++place) {
        const TeamArenaPlayerInfoVo* player = order.at(place);
        heads.at(place)->setVisible(place < members);
        showTeamHead(*heads.at(place), player, {.isLeader = place == 0});
        TeamLine line;
        if (player) line = {.name = player->player_name, .fight = toText(player->fight), .heroes = heroesOf(*player)};
        // Replaces the line built just above, so that neither the power nor the heroes of the
        // hidden player remain in it. Without a hidden id this is skipped, which is how the own
        // team is shown in full.
        if (player && hidden && player->player_id == hidden)
            line = {.name = player->player_name, .fight = "???", .isHidden = true};
        showTeam(*rows.at(place), line);
    }
}

}  // namespace

void TeamArenaChallengeView::bindAllEvents() {
    onClick("btn_refresh", [this] {
        if (!checkIsTeamLeader()) return;
        controller().reqTeamArenaInfo(TeamArena_Info_Type::Challenge_Refresh);
        // Locked only after a request was really sent; a click by somebody who does not lead
        // returns earlier and leaves the button usable. Opening the window again releases it.
        _refresh->lock();
    });
    bindSkipBox(find<Checkbox>("cb1"));
}

void TeamArenaChallengeView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_TeamArena_List, &TeamArenaChallengeView::onTeams);
    addGlobalEventHandlers(&TeamArenaChallengeView::showOwnTeam, Event::Update_TeamArena_MyTeam,
                           Event::Update_TeamArena_Attr);
    // The confirmation above the list has the same box.
    addGlobalEventHandler(Event::TeamArena_SkipBattle_Change, &TeamArenaChallengeView::showSkipBox);
}

// Own team and box are drawn at once from what the model holds. The list has to wait for the
// answer to the request, which arrives in onTeams.
void TeamArenaChallengeView::active() {
    _refresh->release();
    showOwnTeam();
    showSkipBox();
    controller().reqTeamArenaInfo(TeamArena_Info_Type::Challenge);
}

void TeamArenaChallengeView::showSkipBox() {
    find<Checkbox>("cb1")->setChecked(TeamArenaModel::getIsSkipBattle());
}

void TeamArenaChallengeView::showOwnTeam() {
    const TeamArenaVo& team = arena().getMyTeamVo();
    find<Label>("lab_rank")->setText(team.getRank() > 0 ? lang(kRank, team.getRank()) : lang(kUnranked));
    find<Label>("lab_score")->setText(lang(kOwnScore, team.getScore()));
    find<Label>("lab_times")->setText(lang(kBattlesLeft, team.getBattleTime()));
}

void TeamArenaChallengeView::onTeams(const SC_GET_TEAM_ARENA_INFO& packet) {
    const auto list = find<List>("pgv1");
    if (packet.type == TeamArena_Info_Type::Challenge || packet.type == TeamArena_Info_Type::Challenge_Refresh) {
        // Pairs compare by score first and by power only on a tie: (100, 900) comes before (120,
        // 300), and (100, 500) before both.
        const auto strength = [](const TeamArenaVo& team) { return std::pair(team.getScore(), team.getTotleFight()); };
        list->setItems(sortedBy(packet.team_list, strength), &fillOpponent, ScrollPosition::Reset);
    }
    // Runs for other packet types too, so it goes by the rows now in the list and not by the teams
    // in the packet.
    find("img_empty")->setVisible(list->getItemCount() == 0);
}

void TeamArenaChallengeInfoView::bindAllEvents() {
    onClick("btn1", [this] { swapMembers(0); });
    onClick("btn2", [this] { swapMembers(1); });
    onClick("btn_form", [] { FormationController::get().openFormationView2(Formation_Tab_Type::Team_Arena); });
    onClick("btn_battle", &TeamArenaChallengeInfoView::startBattle);
    bindSkipBox(find<Checkbox>("cb1"));
}

void TeamArenaChallengeInfoView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_TeamArena_MyTeam, &TeamArenaChallengeInfoView::loadOwnTeam);
}

// Keeps a copy of the opponent, whose id startBattle needs later. The enemy's order is only loaded
// for display, so a local one is enough, and the player whom that team hides is masked.
void TeamArenaChallengeInfoView::active(const TeamArenaVo& opponent) {
    _opponent = opponent;
    find<Checkbox>("cb1")->setChecked(TeamArenaModel::getIsSkipBattle());
    TeamOrder order;
    order.load(opponent);
    showHeader(*find("wt_enemy"), opponent);
    showMembers(*find("wt_enemy"), order, std::ssize(opponent.player_list), opponent.getHidePlayerId());
    loadOwnTeam();
}

// Also runs when the own team changes while the window is open. The order is then loaded anew,
// which drops swaps that were not sent yet.
void TeamArenaChallengeInfoView::loadOwnTeam() {
    _order.load(arena().getMyTeamVo());
    showHeader(*find("wt_own"), arena().getMyTeamVo());
    showOwnMembers();
}

void TeamArenaChallengeInfoView::showOwnMembers() {
    showMembers(*find("wt_own"), _order, std::ssize(arena().getMyTeamVo().player_list));
}

// Exchanges the place with the one below it: 0 swaps the first two members, 1 the last two. Only
// the local order changes.
void TeamArenaChallengeInfoView::swapMembers(int upper) {
    _order.swap(upper);
    showOwnMembers();
}

void TeamArenaChallengeInfoView::startBattle() {
    // Tested again because the stage may have ended since the window was opened.
    if (!arena().getIsBattleStage()) return TipsController::get().showTips(kNotNow);
    // The order goes out before the battle request, since swaps have been local until now and the
    // match should use them. The hidden player is passed on unchanged from the model.
    controller().reqFormationPos(_order.getIds(), arena().getMyTeamVo().getHidePlayerId());
    controller().reqReqBattle(_opponent.team_id);
    close();
}
