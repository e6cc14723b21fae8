/*
 * Fills the result screen of a contest battle and leads on from it. active passes the record to
 * the base class first, since the scores, the rank and the awards are read from it afterwards.
 * showDans has to run before showButtons, because it sets _hasDanChanged, on which isPromoted and
 * so a button's text depend. Whether the contest view is still open decides if the buttons close
 * the screen, lead back to the contest or go straight into the next battle.
 */
#include "package/equitypvp/view/EquityPvpBattleResult.h"

#include "core/mvc/ViewKit.h"
#include "core/ui/InFront.h"
#include "package/common/CommonTexts.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/equitypvp/EquityPVPEvents.h"
#include "package/equitypvp/EquityPVPTables.h"
#include "package/equitypvp/model/EquityPVPModel.h"
#include "package/video/VideoController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kScore{614933}, kRank{614928}, kKind{614929}, kKindName{614930};
constexpr TextId kToContest{614927}, kBackTo{317}, kAgain{614937};
/// Of the record's values.
constexpr int kOldScore = 0, kNewScore = 1, kOwnRank = 2;

void showDan(const Widget& place, const EquityDanCfg& dan) {
    place.find<Label>("lab_dan")->setText(lang(dan.name));
    place.find("img_dan")->setPicture(PathUtil::getPngPath(fmt::format("equity_pvp/equity_stepicon_b{}", dan.step)));
}

/// A link may have covered it.
void openContest() {
    if (Game().UI.getIsOpenUI(UI::EquityPvpView))
        InFront::get().openOnce(UI::EquityPvpView);
    else
        EquityPVPController::get().openEquityPvpView();
}

}  // namespace

void EquityPvpBattleResult::bindAllEvents() {
    onClick("btn_sure", &EquityPvpBattleResult::goBack);
    onClick("btn_back", &EquityPvpBattleResult::goOn);
}

void EquityPvpBattleResult::active(const EquityResultArgs& args) {
    showMatch(args.record);
    find<Picturebox>("img_titleFail")->setPicture("png/battle_fail_title_new.png");
    find<Label>("lab_kind")->setText(lang(kKind, lang(kKindName)));
    showDans();
    showScore();
    showResultAwards(mapped(_match->awardList,
                            [](const ItemCount& item) { return ResultAward{{.tid = item.tid, .num = item.num}}; }));
    showButtons();
    // Whoever leaves the fight for the city closes the contest after it.
    delayCallback(0, &EquityPvpBattleResult::showButtons);
}

void EquityPvpBattleResult::deactive() {
    // Asked before the base class winds down. The null check covers a screen that has no record.
    const bool wasWon = _match && isWon();
    BattleMatchResultView::deactive();
    if (wasWon) fireGlobalEvent(Event::UpdateEquityResult);
}

void EquityPvpBattleResult::showDans() {
    const auto before = EquityPVPModel::getDanByScore(getValue(kOldScore));
    const auto after = EquityPVPModel::getDanByScore(getValue(kNewScore));
    // A fall to a lower dan counts as a change too, which is why isPromoted also asks for a win.
    _hasDanChanged = before.key() != after.key();
    showDan(*find("wt_dan1"), *before);
    showDan(*find("wt_dan2"), *after);
    for (const auto part : {"wt_dan2", "img_danArrow"}) find(part)->setVisible(_hasDanChanged);
    find("wt_dans")->restack();
}

void EquityPvpBattleResult::showScore() {
    const Amount score = getValue(kNewScore), change = score - getValue(kOldScore), rank = getValue(kOwnRank);
    const auto dan = EquityPVPModel::getDanByScore(score);
    find<Label>("lab_score")->setText(lang(kScore, score));
    // Just one of the two parts shows. From 1000 to 1020 it is wt_gain with 20, from 1000 to 985
    // wt_loss with -15; an unchanged score shows as a loss of 0.
    for (const auto& [part, isShown] : {std::pair("wt_gain", change > 0), {"wt_loss", change <= 0}}) {
        find(part)->setVisible(isShown);
        find(part)->find<Label>("lab_change")->setText(change);
        find(part)->restack();
    }
    find("wt_score")->restack();

    // Capped for a score beyond the highest dan: with a maximum of 3000, a score of 3200 fills the
    // bar and reads 3000/3000, while lab_score still says 3200.
    const Amount shown = std::min(score, dan->max_score);
    find<ProgressBar>("pb_score")->setProgress(static_cast<double>(shown), static_cast<double>(dan->max_score));
    find<Label>("lab_progress")->setText(fmt::format("{}/{}", shown, dan->max_score));
    find("rlab_rank")->setVisible(rank > 0);
    find<RichLabel>("rlab_rank")->setText(lang(CommonText::kAlignCenter, lang(kRank, rank)));
}

void EquityPvpBattleResult::showButtons() {
    // Looked up anew on each call, as the contest view may have closed in between. goBack and goOn
    // act on the stored value, so a button does what its text says.
    _comesFromContest = Game().UI.getIsOpenUI(UI::EquityPvpView);
    find<Button>("btn_sure")->setText(_comesFromContest ? lang(kBackTo) + lang(kKindName) : lang(CommonText::kOk));
    find<Button>("btn_back")->setText(lang(!_comesFromContest ? kToContest : isPromoted() ? CommonText::kOk : kAgain));
}

void EquityPvpBattleResult::goBack() {
    _comesFromContest ? leadBack(&openContest) : close();
}

void EquityPvpBattleResult::goOn() {
    if (_comesFromContest && isPromoted()) return close();
    // The flag is copied, so the callback needs nothing of this view when it runs. Whoever did not
    // come from the contest is only shown it, without a new challenge.
    leadBack([fightsAgain = _comesFromContest] {
        openContest();
        if (fightsAgain) EquityPVPController::get().challenge();
    });
}

void EquityPvpBattleResult::onHarmClickHandler() {
    VideoController::get().openTeamHarmListView(TeamVideoFunType::EquityPvp, _match->battle_number);
    close();
}
