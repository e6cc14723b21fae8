/*
 * Shows the player's own match or, if he has none, why and what to wait for. Each answer goes
 * through showMatch, which stores the match and switches between the form and the information
 * text. A saved change of the line-up redraws the sides from the stored match without a new
 * request. Whether that match belongs to the current round decides if the saved line-up is shown,
 * if a replay may start by itself and if the line for a player who is out appears.
 */
#include "package/champion/view/ChampionMyMatchView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/champion/ChampionController.h"
#include "package/champion/model/ChampionModel.h"
#include "package/champion/view/TournamentMatch.h"
#include "package/common/Countdown.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationEvents.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/TeamDraft.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/global/KingData.h"

using namespace ChampionDefine;

namespace {

constexpr TextId kNoMatch{37042}, kTakesNoPart{37043}, kIsNear{37044}, kSetUpInTime{37045}, kBeginsIn{37046};
constexpr TextId kDidNotReach{37047};

bool isOwn(const ChampionVsPlayerInfoVo& player) {
    return player.player_id == KingData::get().getPlayerId();
}

// Replaces the formation, heroes and power that came with the match by those saved now. If nothing
// is saved for the type, the side stays as the match gave it.
void showSavedLineUp(MatchSide& side, Formation_Type type) {
    const Ref<FormationVo> saved = FormationController::get().getModel().getFormationByType(type);
    if (!saved) return;
    TeamDraft team;
    // The draft is only a means of turning the saved formation into the heroes that heroesOf can
    // read.
    team.loadHeroes(saved);
    side.formationId = saved->getFormationId();
    side.heroes = heroesOf(team);
    side.power = saved->getFight();
}

}  // namespace

const Tournament& ChampionMyMatchView::getTournament() const {
    return ChampionController::get().getModel();
}

void ChampionMyMatchView::reqMatch(RequestType type) {
    ChampionController::get().reqMyCompetitionInfo(type);
}

void ChampionMyMatchView::openLineUp() {
    FormationController::get().openFormationView2(Formation_Tab_Type::Championships);
}

bool ChampionMyMatchView::isLineUpOpen(const ChampionVsInfoVo& match) const {
    // The line-up counts as open only while the current round is being prepared; from then on the
    // match shows the heroes it came with.
    return isCurrent(match) && getTournament().getStage() == Champion_Battle_Stage::READY;
}

void ChampionMyMatchView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Champion_Update_MyMatchInfo, &ChampionMyMatchView::onUpdateMyMatch);
    addGlobalEventHandler(Event::Champion_Update_Info, [this] { reqMatch(RequestType::Update); });
    // Saving a line-up changes no match, so drawing the sides again is enough.
    addGlobalEventHandler(Event::FORMATION_DATA_UPDATE, &ChampionMyMatchView::refreshSides);
}

void ChampionMyMatchView::bindAllEvents() {
    onClick("btn_watch", &ChampionMyMatchView::watch);
    onClick("btn_see", [this] {
        if (_match) ChampionController::get().reqChampionReport(_match->battle_id);
    });
    onClick("btn_record", [] { ChampionController::get().openChampionMatchLogView(); });
    onClick("btn_formation", [this] { openLineUp(); });
}

void ChampionMyMatchView::setUp() {
    _form = makePart<MatchForm>(find("wt_match"));
}

void ChampionMyMatchView::active() {
    reqMatch(RequestType::Load);
}

void ChampionMyMatchView::deactive() {
    // Ends the countdown that showInfo may have started on this label.
    stopCountdown(find<Label>("rlab_time"));
    _form->stop();
    _awaitsEntrance = true;
}

void ChampionMyMatchView::onUpdateMyMatch(const ChampionMatchAnswer& answer) {
    // Must come first: it sets _match, which the test for a new battle reads.
    showMatch(answer.championVsInfoVo);
    // An old match of a player who is out is turned away by isCurrent before hasNewBattle is
    // asked, so it starts no replay.
    const bool isNews = _match && isCurrent(*_match) && hasNewBattle(*_match, getTournament(), _battle);
    if (answer.type == RequestType::Update && isNews && !isShopOpen()) watch();
}

bool ChampionMyMatchView::isCurrent(const ChampionVsInfoVo& match) const {
    const int round = getTournament().getRound();
    // Before the knockout each match counts as current. From then on the rounds must agree: if the
    // tournament has moved one round past the player's last match, he is out.
    return round < kFirstKnockoutRound || round == match.getRound();
}

void ChampionMyMatchView::showMatch(const std::optional<ChampionVsInfoVo>& match) {
    _match = match;
    find("wt_form")->setVisible(_match.has_value());
    find("wt_info")->setVisible(!_match);
    // The calls below read _match without testing it, so an empty answer must leave here.
    if (!_match) return showInfo();
    refreshSides();
    showFinishLine();
    // The entrance belongs to the first match after opening; later answers change the form without
    // it.
    if (std::exchange(_awaitsEntrance, false)) _form->playEntrance();
}

/// The player stands on the left.
void ChampionMyMatchView::refreshSides() {
    // The line-up event can arrive before a match has, or when there is none.
    if (!_match) return;
    MatchContent content = toMatchContent(*_match, getTournament(), isCurrent(*_match));
    const bool isFirst = isOwn(_match->vs_player_1);
    // The swap must come before the saved line-up is filled in, because that always goes to the
    // left side.
    if (!isFirst) std::swap(content.left, content.right);
    // The second test keeps the saved line-up off a match in which the player is on neither side.
    if (isLineUpOpen(*_match) && (isFirst || isOwn(_match->vs_player_2)))
        showSavedLineUp(content.left, getLineUpType());
    _form->show(content);
}

/// For one who is out.
void ChampionMyMatchView::showFinishLine() {
    const auto line = find<Label>("lab_finishRound");
    // The form stays visible with his last match, and this line is added to it.
    line->setVisible(!isCurrent(*_match));
    // The round he missed is the one after his last match: a last match in round 7 names round 8.
    line->setText(lang(kDidNotReach, getTournament().getRoundName(_match->getRound() + 1)));
}

void ChampionMyMatchView::showInfo() {
    const auto state = find<Label>("lab_state"), time = find<Label>("rlab_time");
    const auto tip = find<RichLabel>("rlab_tip1");
    // Stopped before the text is cleared, as a running countdown would write into the label again.
    stopCountdown(time);
    time->setText("");
    tip->setText("");
    switch (getTournament().getState()) {
        case Champion_State::Close:
        // The championship is over or under way without the player, so there is nothing to count
        // down to.
        case Champion_State::Doing:
            state->setText(lang(kNoMatch));
            tip->setText(lang(kTakesNoPart));
            break;
        case Champion_State::Not:
        // It has not begun, so the player is told to set up his line-up in time and sees the hours
        // left, measured by the server's time.
        case Champion_State::Prepare:
            state->setText(lang(kIsNear));
            tip->setText(lang(kSetUpInTime));
            startCountdown(
                time, getTournament().getTimeStamp() - serverTime(),
                {.format = detached([](Seconds left) { return lang(kBeginsIn, TimeUtil::timestampToHour(left)); })});
            break;
        // In another state the tip and the time stay empty, and the state label keeps its former
        // text.
        default: break;
    }
}

void ChampionMyMatchView::watch() {
    if (_match) BattleController::get().reqBattleVideo(_match->battle_id);
}
