/*
 * Shows the stage of the league, the ranking and the player's own team, and opens the screens
 * around them. Nearly all of it is read from the shared model: update events and opening the
 * screen call refreshAll, which redraws each part from there. The ranking is the exception. It is
 * requested from the server, arrives page by page in onTeams and is held by the paged list. A
 * timer redraws the countdowns between events.
 */
#include "package/teamarena/view/TeamArenaView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/RankBoard.h"
#include "package/formation/FormationController.h"
#include "package/login/LoginEvents.h"
#include "package/shop/ShopScreens.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "package/teamarena/TeamArenaProtocol.h"
#include "package/teamarena/TeamArenaTables.h"
#include "package/teamarena/model/TeamArenaModel.h"
#include "package/teamarena/view/TeamArenaParts.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StateContainer.h"
#include "platform/qx/StatePicture.h"

using namespace TeamArenaDefine;

namespace {

constexpr ParamId<RuleSections> kRules{311};
constexpr double kRankingRefresh = 300;

// Indexed by the numeric value of the stage in refreshClock, so the order has to follow the Stage
// enum.
constexpr std::array kStages{TextId{54025}, TextId{54026}, TextId{54027}};
constexpr TextId kColon{54028}, kScore{54030}, kBattlesLeft{17040}, kNextBattle{54029};
constexpr TextId kSignedUp{52029}, kNotSignedUp{52040}, kUnranked{12007}, kNoTeam{54071};
constexpr Color kPlain = Color::hex(0x412f1f);

// The values are state numbers of the container "sc_state", so reordering them would show the
// wrong panel.
enum TeamPanel { kEnded, kTeam, kNone };
// State numbers of the container "sc_challenge".
enum MainButton { kChallenge, kTeams };

TeamArenaController& controller() {
    return TeamArenaController::get();
}

const TeamArenaModel& arena() {
    return controller().getModel();
}

void requestRanking() {
    controller().reqTeamArenaInfo(TeamArena_Info_Type::Main);
}

// With a team the order of its members is edited; without one the player can only set his own
// formation.
void openLineUp() {
    if (arena().getHasTeam())
        Game().UI.openUI(UI::TeamArenaFormView);
    else
        FormationController::get().openFormationView2(Formation_Tab_Type::Team_Arena);
}

void fillRanked(Widget& row, const TeamArenaVo& team) {
    showRank(row, team.getRank());
    row.find<Label>("lab_teamName")->setText(nameWithServer(team));
    row.find<Label>("lab_score")->setText(lang(kScore) + toText(team.getScore()));
    row.find<Label>("lab_fight")->setText(team.getTotleFight());
    const auto fill = [](Widget& place, const TeamArenaPlayerInfoVo& player, int index) {
        // Marks the first head as the leader by position alone, so it relies on getSortPlayerList
        // putting the leader first. showTeamHeads compares ids instead.
        showTeamHead(place, &player, {.isLeader = index == 0, .opensCard = true});
    };
    row.find<List>("lv1")->setItems(team.getSortPlayerList(), fill, ScrollPosition::Reset);
}

}  // namespace

std::string TeamArenaView::getPanelBg() const {
    return PathUtil::getJpgPath("team_arena_bg");
}

void TeamArenaView::bindAllEvents() {
    onClick("btn_warReport", [] { controller().openWarReportView(); });
    onClick("btn_form", &openLineUp);
    onClick("btn_battleAward", [] { Game().UI.openUI(UI::TeamArenaAwardView); });
    onClick("btn_rankAward", [] { Game().UI.openUI(UI::TeamArenaRankAwardView); });
    onClick("btn_shop", [] { Game().UI.openUI(UI::TeamArenaShopView); });
    onClick("btn_tip", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules); });
    // The tap decides at that moment which tab to open, so joining or leaving a team needs no new
    // binding.
    onClick("btn_team",
            [] { controller().openTeamHallView(arena().getHasTeam() ? TeamHallTab::MyTeam : TeamHallTab::Teams); });
    onClick("btn_challenge", [] { Game().UI.openUI(UI::TeamArenaChallengeView); });
    // The paged list calls this for a further page; the answer comes back through onTeams, not
    // through the callback.
    const auto request = [](int page) { controller().reqTeamArenaPageInfo(TeamArena_Info_Type::Main, page); };
    // The only place where _ranking is set. onTeams and the reconnect handler use it without a
    // check, so it has to exist before they run.
    _ranking = PagedList<TeamArenaVo>::create(find<List>("pgv1"), Num_Per_Page, detached(request), &fillRanked);
}

void TeamArenaView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&TeamArenaView::refreshAll, Event::Update_TeamArena_Stage, Event::Update_TeamArena_MyTeam,
                           Event::Update_TeamArena_Attr);
    addGlobalEventHandler(Event::Update_TeamArena_List, &TeamArenaView::onTeams);
    addGlobalEventHandler(Event::Update_TeamArena_Red, &TeamArenaView::refreshRedDots);
    addGlobalEventHandler(Event::RECONNECTED, [this] {
        // A request may have been lost with the connection. A list that already has rows is left
        // alone, which keeps the pages loaded so far.
        if (_ranking->getItems().empty()) requestRanking();
    });
}

void TeamArenaView::active() {
    refreshAll();
    requestRanking();
    // The clock counts down from data the model already holds, so it can run far more often than
    // the ranking, which costs a request each time.
    setTimer(kRankingRefresh, &requestRanking);
    setTimer(1, &TeamArenaView::refreshClock);
}

void TeamArenaView::deactive() {
    // The record of teams applied to lasts only as long as this screen is open.
    controller().getModel().resetApplyTeamList();
}

void TeamArenaView::refreshAll() {
    refreshClock();
    refreshMyTeam();
    refreshButtons();
    refreshStagePicture();
    refreshRedDots();
}

void TeamArenaView::refreshClock() {
    const auto stage = static_cast<int>(arena().getStage());
    find<Label>("lab_time")
        ->setText(lang(atOr(kStages, stage)) + lang(kColon) + TimeUtil::getBuildRemainTime(arena().getTimeLeft()));
    find<StatePicture>("simg_stage")->setState(stage);
    // The rest counts the battles of a team, so without one these labels are left as they are;
    // refreshMyTeam switches to another panel in that case.
    if (!arena().getHasTeam()) return;
    const TeamArenaVo& team = arena().getMyTeamVo();
    find<RichLabel>("rlab_time")->setText(lang(kBattlesLeft, team.getBattleTime(), MAX_BATTLE_TIME));
    const Seconds recovery = secondsUntil(team.getRecoveryTime());
    const auto next = find<RichLabel>("rlab_recovery");
    next->setText(lang(kNextBattle) + TimeUtil::getBuildRemainTime(recovery));
    // Once the wait is over the line would show a spent countdown, so it is hidden.
    next->setVisible(recovery > 0);
}

void TeamArenaView::refreshMyTeam() {
    const auto panel = find<StateContainer>("sc_state");
    // Tested before the team, so after the end even a player with a team sees the closing panel.
    if (arena().getStage() == Stage::End) return panel->setState(kEnded);
    panel->setState(arena().getHasTeam() ? kTeam : kNone);
    if (!arena().getHasTeam())
        return find<RichLabel>("lab_noTeam")->setText(lang(CommonText::kAlignCenter, lang(kNoTeam)));

    const TeamArenaVo& team = arena().getMyTeamVo();
    const Ref<Widget> row = panel->find("wt_team");
    showTeamHeads(*row, team, {.opensCards = true});
    row->find<Label>("lab_teamName")->setText(team.getTeamName());
    row->find<Label>("lab_score")->setText(lang(kScore) + toText(team.getScore()));
    row->find<Label>("lab_fight")->setText(team.getTotleFight());
    // Has to come after the team panel is chosen, since it writes to the team's row and reads the
    // team from the model.
    refreshSign();
}

void TeamArenaView::refreshSign() {
    const TeamArenaVo& team = arena().getMyTeamVo();
    // A rank counts only during battles, for a team that signed up and has a place above 0.
    // Otherwise the label takes its place: red when not signed up, green when signed up before the
    // battles, and the plain "unranked" text when signed up during battles with rank 0.
    const bool isRanked = arena().getIsBattleStage() && team.getIsSign() && team.getRank() > 0;
    const Ref<Widget> row = find("wt_team");
    row->find("wt_rank")->setVisible(isRanked);
    if (isRanked) showRank(*row, team.getRank());

    const auto sign = row->find<Label>("lab_sign");
    sign->setVisible(!isRanked);
    if (!team.getIsSign()) {
        sign->setText(lang(kNotSignedUp));
        sign->setTextColor(ColorUtil::RED);
    } else {
        sign->setText(lang(arena().getIsBattleStage() ? kUnranked : kSignedUp));
        sign->setTextColor(arena().getIsBattleStage() ? kPlain : ColorUtil::GREEN);
    }
}

void TeamArenaView::refreshButtons() {
    // All three are needed to fight. If one is missing, the button leads to the teams instead, and
    // the battle counter is hidden along with the challenge.
    const bool canChallenge = arena().getIsBattleStage() && arena().getHasTeam() && arena().getIsSign();
    const auto buttons = find<StateContainer>("sc_challenge");
    buttons->setVisible(arena().getStage() != Stage::End);
    buttons->setState(canChallenge ? kChallenge : kTeams);
    find("wt_time")->setVisible(canChallenge);
}

void TeamArenaView::refreshRedDots() {
    UIUtil::setRedDocVisible(find("btn_team"),
                             arena().getReceiveInviteRed() || arena().getApplyRed() || arena().getNotTeamRed());
    UIUtil::setRedDocVisible(find("btn_battleAward"), arena().getHasAward());
    UIUtil::setRedDocVisible(find("btn_warReport"), TeamArenaModel::getHasNewVideo());
    // The counter runs up to the highest award step. With steps of 5, 10 and 15 and 7 challenges
    // made, the label reads "7/15". It is redrawn with the red dots because both change when
    // challenges are made or awards are taken.
    int most = 0;
    for (const auto award : ConfigManager::getTeamArenaAwardConfig()) most = std::max(most, award->challenge_num);
    find<Label>("lab_num")->setText(fmt::format("{}/{}", arena().getMyTeamVo().getChallengeTime(), most));
}

void TeamArenaView::onTeams(const SC_GET_TEAM_ARENA_INFO& packet) {
    // The same event also carries lists requested by other screens, such as invitations and
    // searches, which must not end up in the ranking.
    if (packet.type != TeamArena_Info_Type::Main) return;
    // The first page replaces the list, which also serves the periodic refresh; later pages are
    // added to the end.
    if (packet.sub_type == SC_GET_TEAM_ARENA_INFO::kFirstPage)
        _ranking->show(packet.team_list, packet.totle_num);
    else
        _ranking->append(packet.team_list, packet.totle_num);

    // Set only here, so neither empty picture appears while the first answer is still awaited.
    _isEmpty = _ranking->getItems().empty();
    refreshStagePicture();
}

void TeamArenaView::refreshStagePicture() {
    const auto picture = find("img_emptyBg");
    // An empty ranking shows one of two pictures, never both: the stage picture outside the battle
    // stage, the general one during it.
    picture->setVisible(_isEmpty && !arena().getIsBattleStage());
    picture->setPicture(PathUtil::getPngPath(fmt::format("team_arena_stage{}", static_cast<int>(arena().getStage()))));
    find("img_empty")->setVisible(_isEmpty && arena().getIsBattleStage());
}
