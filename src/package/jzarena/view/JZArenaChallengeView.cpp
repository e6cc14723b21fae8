/*
 * Holds the two screens before an arena battle. The match for the next dan is announced first by
 * `JZArenaUpgradeMatchView`, whose `confirm` opens `JZArenaChallengeView` with the same opponent
 * and the mark of a promotion fight. There the player's teams are loaded into `_teams` as drafts,
 * and swaps change just these drafts. `startBattle` sends them as the attack formation and then
 * asks for the battle. An update of the formations loads the drafts anew, which drops swaps that
 * were not sent.
 */
#include "package/jzarena/view/JZArenaChallengeView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/common/CommonTexts.h"
#include "package/common/Holdings.h"
#include "package/common/TeamRow.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationEvents.h"
#include "package/global/KingData.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "package/jzarena/model/JZArenaTeamRules.h"
#include "package/jzarena/view/DanBadge.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"

namespace {

constexpr TextId kLevel{37033}, kRank{37056}, kUnranked{12007}, kTotalFight{609056}, kHidden{609061};
constexpr TextId kWinBoth{609065}, kWinTwoOfThree{609055};
constexpr TextId kClosed{609038}, kNoTickets{609047}, kTeamIsEmpty{609076};

JZArenaModel& arena() {
    return JZArenaController::get().getModel();
}

// The common form of opponent and player, so that both panels are filled by the same code. A rank
// of 0 means unranked.
struct PlayerLine {
    std::string name;
    int level = 0, rank = 0, head = 0, frame = 0;
};

void showPlayer(const Widget& panel, const PlayerLine& player) {
    panel.find<Label>("lab_name")->setText(player.name);
    panel.find<Label>("lab_level")->setText(lang(kLevel, player.level));
    panel.find<Label>("lab_rank")->setText(lang(kRank) + (player.rank == 0 ? lang(kUnranked) : toText(player.rank)));
    PropHead::createHead(panel.find("wt_head"), player.head,
                         {.frameId = player.frame, .lv = player.level, .fit = true});
}

TeamHero toTeamHero(const JZArenaHero& hero) {
    return {.tid = hero.tid, .look = {.star = hero.star, .lv = hero.lv, .fashionId = hero.fashion}};
}

// Hiding replaces the fight value with a text and passes the flag on to the row; the heroes are
// handed over either way. A caller that wants the team seen must clear `isHidden` first.
TeamLine toTeamLine(int team, const JZArenaOpponentTeam& content) {
    return {.name = teamName(team),
            .fight = content.isHidden ? lang(kHidden) : toText(content.fight),
            .heroes = mapped(content.heroes, &toTeamHero),
            .isHidden = content.isHidden};
}

}  // namespace

void JZArenaChallengeView::bindAllEvents() {
    onClick("btn_form", [] { FormationController::get().openJZArenaAtkFormationView(); });
    onClick("btn1", [this] { swapTeams(0); });
    onClick("btn2", [this] { swapTeams(1); });
    onClick("cb1", [this] { JZArenaModel::updateSkipState(find<Checkbox>("cb1")->isChecked()); });
    onClick("btn_battle", &JZArenaChallengeView::startBattle);
}

void JZArenaChallengeView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&JZArenaChallengeView::loadTeams, Event::FORMATION_DATA_UPDATE, Event::GAME_START);
}

void JZArenaChallengeView::active(const JZArenaChallengeArgs& args) {
    _args = args;
    // Must be set before `loadTeams`, which makes one draft for each type in it.
    _types = JZArenaController::get().getFormationList();
    const int teams = static_cast<int>(_types.size());
    fitToTeams(*find("wt_form"), {find("wt_enemy"), find("wt_own")}, teams);
    // Each button swaps a team with the one below it, so there is one button fewer than teams: 3
    // teams show both, 2 show the first, 1 shows none. This also keeps `swapTeams` from reaching
    // past the last team.
    find("btn1")->setVisible(teams > 1);
    find("btn2")->setVisible(teams > 2);
    find<Checkbox>("cb1")->setChecked(JZArenaModel::getIsSkipBattle());
    const auto dan = arena().getJZArenaCfg();
    find<Label>("lab_condition")->setText(dan ? lang(dan->condition) : "");
    showOpponent();
    loadTeams();
}

void JZArenaChallengeView::showOpponent() {
    const JZArenaChallengePlayerInfoVo& opponent = _args.opponent;
    const Ref<Widget> panel = find("wt_enemy");
    showPlayer(*panel, {opponent.playerName, opponent.level, opponent.rank, opponent.head, opponent.headFrame});
    const auto rows = panel->findNumbered("wt_team");
    for (int team = 0; team < std::ssize(rows); ++team)
        showTeam(*rows[team], toTeamLine(team, at(opponent.teams, team)));
}

void JZArenaChallengeView::loadTeams() {
    _teams = mapped(_types, &loadJZArenaTeam);
    showTeams();
}

void JZArenaChallengeView::showTeams() {
    const KingData& king = KingData::get();
    const Ref<Widget> panel = find("wt_own");
    showPlayer(*panel, {king.kingName, king.getLevel(), arena().getRank(), king.getHead(), king.getHeadFrame()});
    const auto rows = panel->findNumbered("wt_team");
    for (int team = 0; team < std::ssize(_teams); ++team) showTeam(*at(rows, team), toTeamLine(team, _teams[team]));
}

void JZArenaChallengeView::swapTeams(int upper) {
    TeamDraft &first = at(_teams, upper), &second = at(_teams, upper + 1);
    // The whole drafts change places, then the companions are swapped back, so these stay with the
    // position. If team 0 has artifact 7 and team 1 has 9, the heroes move, but position 0 still
    // has 7 and position 1 still has 9.
    std::swap(first, second);
    std::swap(first.artifactId, second.artifactId);
    std::swap(first.beautyId, second.beautyId);
    showTeams();
}

// A closed season ends the screen, while an empty team only toasts, so that the player can still
// fill it.
void JZArenaChallengeView::startBattle() {
    if (arena().getIsNotOpen()) {
        TipsController::get().showTips(kClosed);
        return close();
    }
    if (std::ranges::any_of(_teams, [](const TeamDraft& team) { return team.size() == 0; }))
        return TipsController::get().showTips(kTeamIsEmpty, _teams.size());

    JZArenaTeams blocks;
    for (int team = 0; team < std::ssize(_teams); ++team)
        at(blocks, team) = toJZArenaTeam(_teams[team], arena().getIsHide(_types[team]));
    // Goes out before the battle request, because that request carries no teams of its own.
    JZArenaController::get().reqJZArenaFormation(JZArenaDefine::FormationType::Attack, blocks, false);

    BattleRequest request;
    // An ordinary challenge names its opponent by rank and player id. A promotion fight leaves the
    // request at its defaults.
    if (!_args.isUpBattle) request = {.id = _args.opponent.rank, .target = _args.opponent.playerId.value};
    BattleController::get().reqStartBattle(BATTLE_TYPE::JZ_Arena1, request);
    close();
}

void JZArenaUpgradeMatchView::bindAllEvents() {
    onClick("btn_confirm", &JZArenaUpgradeMatchView::confirm);
}

void JZArenaUpgradeMatchView::active(const JZArenaChallengePlayerInfoVo& opponent) {
    _opponent = opponent;
    const int teams = JZArenaController::get().getTeamNum();
    fitToTeams(*find("wt_form"), {find("wt_enemy")}, teams);
    showDanBadge(*find("wt_dan"), arena().getDan());
    // Counts on there being a next dan; `JZArenaChallengePage::promote` turns the top dan away
    // before it asks for a match.
    showDanBadge(*find("wt_nextDan"), arena().getDan() + 1);

    const auto tip = find<Label>("lab_tip");
    tip->setVisible(teams > 1);
    // 2 teams must both win, and any other number gets the text for two of three. With 1 team the
    // label is hidden, so its text doesn't matter.
    tip->setText(lang(teams == 2 ? kWinBoth : kWinTwoOfThree));
    find<Label>("lab_cost")->setText(teams);

    Amount fight = 0;
    const auto rows = find("wt_enemy")->findNumbered("wt_team");
    for (int team = 0; team < teams; ++team) {
        // A copy, since its flag is cleared to show every team's heroes and fight here.
        // `_opponent` keeps the original flags, so the challenge screen that follows hides those
        // teams again. The total includes the hidden ones.
        JZArenaOpponentTeam content = at(opponent.teams, team);
        fight += content.fight;
        content.isHidden = false;
        showTeam(*at(rows, team), toTeamLine(team, content));
    }
    find<RichLabel>("lab_totalFight")->setText(lang(CommonText::kAlignCenter, lang(kTotalFight, fight)));
}

void JZArenaUpgradeMatchView::confirm() {
    if (arena().getIsNotOpen()) {
        TipsController::get().showTips(kClosed);
        return close();
    }
    // One ticket for each team is needed. When short, the screen stays open.
    if (Holdings::count(ITEM_TID::ArenaChallenge) < JZArenaController::get().getTeamNum())
        return TipsController::get().showTips(kNoTickets);
    Game().UI.openUI(UI::JZArenaChallengeView, {_opponent, true});
    close();
}
