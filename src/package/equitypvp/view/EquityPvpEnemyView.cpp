/*
 * Shows the opponent that was found beside the player's own teams, and lets the player reorder
 * these, ask for another opponent or attack. active reads the formation types first, because
 * loadTeams makes the drafts in _teams from them; showTeams draws the drafts and saveTeams sends
 * them to the server. New line-ups or contest info load the drafts again. The controller's count
 * reaches onCount every second, and at MatchTime the screen attacks and closes by itself.
 */
#include "package/equitypvp/view/EquityPvpEnemyView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleTables.h"
#include "package/common/AttrTexts.h"
#include "package/common/TeamRow.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/equitypvp/EquityPVPEvents.h"
#include "package/equitypvp/EquityPVPTables.h"
#include "package/equitypvp/model/EquityPVPModel.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationEvents.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/global/KingData.h"
#include "package/hero/HeroCalculate.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"

namespace {

using namespace EquityPVPDefine;

constexpr TextId kScore{614933}, kLevel{58077}, kStartsIn{614934}, kRematchesLeft{56019};
constexpr TextId kTeamIsEmpty{609076}, kStarting{52045}, kNoRematches{614935};
constexpr ParamId<int> kBuffId{518};
// During this wait a second attack is refused and the countdown is stopped.
constexpr double kStartSeconds = 1.5;

const EquityPVPModel& contest() {
    return EquityPVPController::get().getModel();
}

struct PlayerLine {
    std::string name;
    Amount score = 0;
    int level = 1, head = 1, frame = 1;
    ConfigRow<EquityDanCfg> dan;
};

void showPlayer(const Widget& panel, const PlayerLine& player) {
    panel.find<Label>("lab_name")->setText(player.name);
    panel.find<Label>("lab_score")->setText(lang(kScore, player.score));
    panel.find<Label>("lab_level")->setText(lang(kLevel, player.level));
    PropHead::createHead(panel.find("wt_head"), player.head,
                         {.frameId = player.frame, .lv = player.level, .fit = true});
    // Without a dan row the name, score, level and head are still shown, and the dan's widgets
    // stay as they were.
    if (!player.dan) return;
    panel.find<Label>("lab_dan")->setText(lang(player.dan->name));
    panel.find("img_dan")->setPicture(
        PathUtil::getPngPath(fmt::format("equity_pvp/equity_stepicon_b{}", player.dan->step)));
}

TeamLine toTeamLine(int team, const EquityTeam& content) {
    return {.name = teamName(team),
            .fight = toText(content.power),
            .formationId = content.formationId,
            .heroes = mapped(content.list, [](const EquityHero& hero) {
                return TeamHero{.tid = hero.tid,
                                .look = {.star = hero.star, .lv = hero.lv, .fashionId = hero.fashion},
                                .cell = hero.pos};
            })};
}

TeamLine toFairTeamLine(int team, const TeamDraft& content) {
    const auto [level, refineLevel] = EquityPVPController::get().getCupEquityArtifactInfo();
    TeamLine line = toTeamLine(team, content);
    // The power is worked out here for the contest: each placed hero is rated with the artifact
    // levels from getCupEquityArtifactInfo, and the ratings are added up. Heroes of 1200 and 900
    // make 2100.
    line.fight = toText(sumOf(content.getPlaced(), [&](const TeamDraft::Placed& placed) {
        return HeroCalculate::calEquityPvpFight(*placed.hero, level, refineLevel);
    }));
    line.formationId = content.formationId;
    return line;
}

TeamDraft loadTeam(Formation_Type type) {
    const Ref<FormationVo> saved = FormationController::get().getModel().getFormationByType(type);
    TeamDraft team;
    team.loadHeroes(saved);
    // With nothing saved for the type there is no formation to ask, and the draft keeps its
    // default artifact.
    if (saved) team.artifactId = saved->getArtifactID();
    return team;
}

}  // namespace

void EquityPvpEnemyView::bindAllEvents() {
    onClick("btn_fight", &EquityPvpEnemyView::attack);
    onClick("btn_format", [] { FormationController::get().openEquityPVPFormation(EquityPVPDefine::FormatType::Atk); });
    onClick("btn_match", &EquityPvpEnemyView::matchAgain);
    // Button n, counted from 0, swaps team n with team n + 1. The handler takes its own copy of
    // the number, since upper runs on with the loop.
    for (int upper = 0; const Ref<Widget>& swap : findNumbered("wt_change"))
        onClick(swap, [this, team = upper++] { swapTeams(team); });
}

void EquityPvpEnemyView::addAllGlobalEventHandler() {
    // A reload replaces the drafts, so a swap that saveTeams has refused is lost with the next
    // update.
    addGlobalEventHandler(Event::FORMATION_DATA_UPDATE, &EquityPvpEnemyView::loadTeams);
    // After a lost link the dan, by which the heroes are as strong as they are, comes after the line-ups.
    addGlobalEventHandler(Event::UpdateEquityPvpInfo, [this] {
        showSelf();
        loadTeams();
    });
    addGlobalEventHandler(Event::EquityPvpBattleBeginCount, &EquityPvpEnemyView::onCount);
    addGlobalEventHandler(Event::GAME_ENTER_BACK, &EquityPvpEnemyView::close);
    addGlobalEventHandler(Event::GAME_START, [this] {
        if (_hasAttacked) close();  // the fight was lost with the link
    });
}

void EquityPvpEnemyView::active() {
    _isStarting = _hasAttacked = false;
    // Has to come before loadTeams, which makes one draft for each type.
    _types = EquityPVPController::get().getFormationList();
    const int teams = static_cast<int>(_types.size());
    fitToTeams(*find("wt_form"), {find("wt_enemy")}, static_cast<int>(contest().getMatchInfo().teams.size()));
    fitToTeams(*find("wt_form"), {find("wt_own")}, teams);
    // One button fewer than teams: with 2 teams the first shows (1 < 2) and the second does not (2
    // < 2). This keeps swapTeams from reaching past the last draft.
    for (int upper = 1; const Ref<Widget>& swap : findNumbered("wt_change")) swap->setVisible(upper++ < teams);

    showEnemy();
    showSelf();
    showBuff();
    loadTeams();
    const int rematches = contest().getMatchInfo().rematches;
    find<Label>("lab_match")->setText(lang(kRematchesLeft, rematches));
    find("btn_match")->setGray(rematches == 0);
    // The opponent may have been found a while ago: after 40 seconds, 140 of the 180 are left.
    // onCount carries on from there.
    showTimeLeft(MatchTime - EquityPVPController::get().getMatchTime());
}

void EquityPvpEnemyView::showEnemy() {
    const EquityMatch& match = contest().getMatchInfo();
    const Ref<Widget> panel = find("wt_enemy");
    // The match itself holds only the opponent's id and score. His name, level and head come from
    // the candidate with that id, his dan from the score. If no candidate has the id, the teams
    // are shown all the same.
    if (const EquityCandidate* enemy = findBy(match.candidates, &EquityCandidate::id, match.enemyId))
        showPlayer(*panel, {enemy->name, match.enemyScore, enemy->lv, enemy->headId, enemy->frame,
                            EquityPVPModel::getDanByScore(match.enemyScore)});
    const auto rows = panel->findNumbered("wt_team");
    for (int team = 0; team < std::ssize(match.teams); ++team)
        showTeam(*at(rows, team), toTeamLine(team, match.teams[team]));
}

void EquityPvpEnemyView::showSelf() {
    const KingData& king = KingData::get();
    showPlayer(*find("wt_own"), {king.kingName, contest().getScore(), king.getLevel(), king.getHead(),
                                 king.getHeadFrame(), contest().getDanCfg()});
}

void EquityPvpEnemyView::showBuff() {
    const Ref<Widget> box = find("wt_buff");
    box->setVisible(contest().isShowBuff());
    if (!box->isVisible()) return;
    const auto lineOf = [](const AttrValue& attr) {
        return getAttrName(attr.type) + " +" + HeroCalculate::getAttrStr(attr.type, static_cast<double>(attr.value));
    };
    const auto buff = ConfigManager::getBuffCfg(ConfigManager::getSystemParam(kBuffId));
    box->find<RichLabel>("rlab_buff")->setText(join(mapped(buff->values, lineOf), "<br/>"));
}

void EquityPvpEnemyView::loadTeams() {
    // Keeps the order of the types, so that _teams[i] belongs to _types[i]. saveTeams relies on
    // this when it pairs them again.
    _teams = mapped(_types, &loadTeam);
    showTeams();
}

void EquityPvpEnemyView::showTeams() {
    const auto rows = find("wt_own")->findNumbered("wt_team");
    for (int team = 0; team < std::ssize(_teams); ++team) showTeam(*at(rows, team), toFairTeamLine(team, _teams[team]));
}

void EquityPvpEnemyView::showTimeLeft(int secondsLeft) {
    // A count beyond MatchTime reads 0 instead of a negative number.
    find<Label>("lab_time")->setText(lang(kStartsIn, std::max(secondsLeft, 0)));
}

void EquityPvpEnemyView::onCount(int seconds) {
    showTimeLeft(MatchTime - seconds);
    // At 179 the label reads 1 and nothing else happens; from 180 on the attack is made. The
    // screen then closes even if an empty team kept the attack from going out.
    if (seconds < MatchTime) return;
    attack();
    close();
}

void EquityPvpEnemyView::swapTeams(int upper) {
    TeamDraft &first = at(_teams, upper), &second = at(_teams, upper + 1);
    std::swap(first, second);
    // The first swap exchanges the whole drafts, this one hands the artifacts back. The heroes
    // change places while each artifact stays with its position: teams A with artifact 1 and B
    // with artifact 2 become B with 1 and A with 2.
    std::swap(first.artifactId, second.artifactId);
    showTeams();
    saveTeams();
}

bool EquityPvpEnemyView::saveTeams() {
    // One empty team stops the save for all of them. Nothing is sent, and attack goes no further
    // either.
    if (std::ranges::any_of(_teams, [](const TeamDraft& team) { return team.size() == 0; })) {
        TipsController::get().showTips(kTeamIsEmpty, _teams.size());
        return false;
    }
    std::vector<FormationTeam> blocks;
    for (int team = 0; team < std::ssize(_teams); ++team) blocks.push_back(_teams[team].toTeam(_types[team]));
    // The request has kMaxTeams blocks whatever the player's dan allows, so the places beyond his
    // own teams are filled with empty ones.
    blocks.resize(FormationDefine::kMaxTeams, TeamDraft().toTeam({}));
    FormationController::get().reqFormation(blocks);
    return true;
}

void EquityPvpEnemyView::attack() {
    // The line-ups go out before the fight is requested. As this also comes before the check of
    // _isStarting, pressing again during the wait sends them once more and then only shows the
    // tip.
    if (!saveTeams()) return;
    if (_isStarting) return TipsController::get().showTips(kStarting);
    // _isStarting ends with the wait, while _hasAttacked stays set until the screen is activated
    // anew. By it the GAME_START handler knows that a fight had been asked for.
    _isStarting = _hasAttacked = true;
    // Where no fight comes of it, the countdown goes on: it is the only sure way out.
    delayCallback(kStartSeconds, [this] {
        _isStarting = false;
        EquityPVPController::get().starBattleCount();
    });
    // Stopped before the request, so that onCount does not attack a second time while the answer
    // is awaited. The callback above starts the count again.
    EquityPVPController::get().killBattleCount();
    BattleController::get().reqStartBattle(BATTLE_TYPE::EquityPvp);
}

void EquityPvpEnemyView::matchAgain() {
    // The server's number of rematches is checked here as well as for the grey look of the button,
    // so no request is made without one left.
    if (contest().getMatchInfo().rematches == 0) return TipsController::get().showTips(kNoRematches);
    EquityPVPController::get().reqEquityCompetitionMatch(MatchType::Again);
    Game().UI.openUI(UI::EquityPvpMatchView);
    close();
}
