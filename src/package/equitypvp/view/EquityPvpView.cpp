/*
 * Shows the player's standing in the contest and passes his actions on to the controller. On
 * opening, it draws what the model already holds and then requests fresh data; the answer comes
 * back as UpdateEquityPvpInfo and redraws the page through onInfo. The ladder is a part made in
 * bindAllEvents, and it depends on this view for its frames, its closing and the moment to climb.
 * The first answer after each opening also starts the countdown, which closes the page when the
 * contest ends.
 */
#include "package/equitypvp/view/EquityPvpView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/battle/BattleTables.h"
#include "package/common/AttrTexts.h"
#include "package/common/CommonTexts.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/equitypvp/EquityPVPEvents.h"
#include "package/equitypvp/EquityPVPScreens.h"
#include "package/equitypvp/EquityPVPTables.h"
#include "package/equitypvp/model/EquityPVPModel.h"
#include "package/equitypvp/view/EquityPvpLadder.h"
#include "package/formation/FormationController.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/hero/HeroCalculate.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/task/TaskEvents.h"
#include "package/tips/TipsController.h"
#include "package/viewmaster/FrameGeometry.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kTimeLeft{28030}, kChallengesLeft{614953}, kPurchasesLeft{614954}, kHeroRule{614908};
constexpr TextId kBuff{614956}, kNeedsVip{13305}, kNoPurchasesLeft{785};
/// What the steps are called, one after the other.
constexpr int kFirstStepName = 614944;
constexpr ParamId<RuleSections> kRules{520};
constexpr ParamId<int> kBuffId{518};

constexpr double kShareOfStep = 0.2;

const EquityPVPModel& contest() {
    return EquityPVPController::get().getModel();
}

struct Step {
    int number = 0;
    Amount min = 0, max = 0;
};

// Joins neighbouring dans of the same step into one range. Two rows of step 1, from 0 to 100 and
// from 100 to 200, become one step from 0 to 200. Only the last step is compared, so the table
// must keep the dans of a step together and list the lowest first, as its dan_exp becomes the
// minimum.
std::vector<Step> getSteps() {
    std::vector<Step> steps;
    for (const EquityDanCfg& dan : ConfigManager::getEquityPvpCfg().rows()) {
        if (steps.empty() || steps.back().number != dan.step) steps.push_back({dan.step, dan.dan_exp, dan.max_score});
        steps.back().max = std::max(steps.back().max, dan.max_score);
    }
    return steps;
}

/// How much of the bar the score fills; it is full at the last step.
double getShare(Amount score) {
    // With steps from 0 to 200 and from 200 to 400 and a higher one after them, a score of 300
    // gives 0.2 for the first and half of 0.2 for the second, 0.3 in all. The division can't meet
    // a zero, since it is reached only with a score strictly between min and max.
    const std::vector<Step> steps = getSteps();
    if (!steps.empty() && score >= steps.back().min) return 1;
    double share = 0;
    for (const Step& step : steps) {
        if (score >= step.max)
            share += kShareOfStep;
        else if (score > step.min)
            share += kShareOfStep * static_cast<double>(score - step.min) / static_cast<double>(step.max - step.min);
    }
    return share;
}

}  // namespace

std::string EquityPvpView::getPanelBg() const {
    return PathUtil::getJpgPath("equity_pvbg");
}

std::vector<UIName> EquityPvpView::getBarsInTheWay() const {
    return {UI::MainUIBottomView};
}

void EquityPvpView::bindAllEvents() {
    // Made before anything else, because the event handlers, active and onUpdate all use the
    // ladder without checking for it.
    _ladder = makePart<EquityPvpLadder>(find("wt_ladder"));
    _ladder->setOnChallenge(whileAlive([this] { challenge(); }));
    onClick("btn_back", &EquityPvpView::close);
    onClick("btn_award", [] { Game().UI.openUI(UI::EquityPvpTaskView); });
    onClick("btn_overview", [] { Game().UI.openUI(UI::EquityPvpAwardView); });
    onClick("btn_heroList", [] { Game().UI.openUI(UI::EquityPvpHeroLibView); });
    onClick("btn_format", [] { FormationController::get().openEquityPVPFormation(EquityPVPDefine::FormatType::Def); });
    onClick("btn_battleRecord", &EquityPvpView::openRecords);
    onClick("btn_add", &EquityPvpView::buyChallenge);
    onClick("btn_help", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules); });
    onClick("btn_buff", &EquityPvpView::showBuff);
    // The text is worked out when the handler is made, not on the click, so the first icon keeps
    // 614944 and the second 614945. The names must therefore have consecutive ids in the order of
    // the icons.
    for (int step = 0; const Ref<Widget>& icon : findNumbered("wt_rankNode"))
        onClick(icon, [text = TextId(kFirstStepName + step++)] { TipsController::get().showTips(text); });
}

void EquityPvpView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateEquityPvpInfo, &EquityPvpView::onInfo);
    addGlobalEventHandler(Event::UpdateEquityChallengeInfo, &EquityPvpView::showCounts);
    addGlobalEventHandlers(&EquityPvpView::refreshRedDots, Event::TASK_LIST_UPDATE, Event::UpdateEquityPvpRecord);
    addGlobalEventHandler(Event::UPDATE_KINGAVATAR, [this] { _ladder->renewFigure(); });
    addGlobalEventHandler(Event::UpdateEquityResult, [this] {
        // The flag is cleared as it is read, so one rise makes the figure climb once, however many
        // results follow.
        if (std::exchange(_hasRisen, false)) _ladder->climb();
    });
    // With a new connection the contest knows nothing any more.
    addGlobalEventHandler(Event::GAME_START, &EquityPvpView::requestData);
}

void EquityPvpView::setUp() {
    FrameGeometry::fitPage(*find("full_wt_content"), FrameGeometry::belowMoneyBar());
}

void EquityPvpView::active() {
    // Both flags belong to one opening: a rise left over from the last one must not make the
    // figure climb, and the countdown has to start anew.
    _hasRisen = _showsTime = false;
    enableUpdate(true);
    _ladder->show();
    // Until the contest's info has come, the icons show a general picture instead of that of the
    // step.
    showStepIcons(contest().hasInfo());
    showStanding();
    showCounts();
    refreshRedDots();
    requestData();
}

void EquityPvpView::deactive() {
    _ladder->close();
}

void EquityPvpView::onUpdate(double delta) {
    _ladder->update(delta);
}

void EquityPvpView::requestData() {
    EquityPVPController& controller = EquityPVPController::get();
    controller.reqEquityCompetitionInfo();
    // The award info is requested only while the model lacks it, whereas the standing is requested
    // each time.
    if (!contest().hasAwardInfo()) controller.reqPeopleAwardInfo();
}

void EquityPvpView::onInfo(const EquityInfoChange& change) {
    // Only ever set here, never cleared: a second info without a rise may arrive before the result
    // closes, and must not cancel the climb.
    if (change.hasRisen) _hasRisen = true;
    refreshRedDots();
    showStanding();
    showStepIcons(true);
    showCounts();
    _ladder->show();
    // Later infos stop here, otherwise each would add another timer of one second.
    if (std::exchange(_showsTime, true)) return;
    showTime();
    setTimer(1, &EquityPvpView::showTime);
}

// The player's place.

void EquityPvpView::showStanding() {
    // The dan is used without a check, so the table must have one for every score, including the
    // one held before the first info.
    const auto dan = EquityPVPModel::getDanByScore(contest().getScore());
    const Ref<Widget> flag = find("wt_topFlag");
    flag->find<Label>("lab_myRank")->setText(lang(dan->name));
    flag->find<Label>("lab_myScore")->setText(contest().getScore());
    flag->find("img_rankIcon")
        ->setPicture(PathUtil::getPngPath(fmt::format("equity_pvp/equity_stepicon_b{}", dan->step)));
    // The star limit of the dan gives the highest step, and both together give the highest level
    // that the hero rule names.
    const int level =
        HeroCalculate::calMaxLevelByStarAndStep(dan->hero_star, HeroCalculate::calMaxStepByStar(dan->hero_star));
    find<Label>("lab_heroInfo")->setText(lang(kHeroRule, dan->hero_star, level));
    find("btn_buff")->setVisible(contest().isShowBuff());
    showScoreBar();

    const Ref<Widget> marker = find("wt_marker");
    marker->find<Label>("lab_rankInfo")->setText(lang(dan->name));
    // The marker takes over the height of its step's icon unchanged, so both must be measured from
    // the same origin.
    marker->setPositionY(find(fmt::format("wt_rankNode{}", dan->step))->getPositionY());
}

void EquityPvpView::showScoreBar() {
    find<ProgressBar>("sw_curProg")->setProgress(getShare(contest().getScore()), 1);
}

void EquityPvpView::showStepIcons(bool areKnown) {
    for (int step = 1; const Ref<Widget>& icon : findNumbered("wt_rankNode")) {
        icon->setPicture(areKnown ? PathUtil::getPngPath(fmt::format("equity_pvp/equity_stepicon_{}", step))
                                  : fmt::format("name_king_{}.png", step));
        ++step;
    }
}

void EquityPvpView::showCounts() {
    // Called on opening too, when the counts may not be known yet; the labels are then left alone.
    if (!contest().hasInfo()) return;
    find<RichLabel>("lab_fightTimes")
        ->setText(lang(CommonText::kAlignRight, lang(kChallengesLeft, contest().getChallengeCount())));
    find<RichLabel>("rlab_buyTime")
        ->setText(lang(CommonText::kAlignRight, lang(kPurchasesLeft, contest().getBuyCount())));
}

void EquityPvpView::showTime() {
    // An end time equal to the server's time already counts as over.
    if (contest().getEndTime() <= serverTime()) return close();
    find<RichLabel>("lab_time")->setText(lang(CommonText::kAlignCenter, lang(kTimeLeft, contest().getEndTimeStr())));
}

void EquityPvpView::refreshRedDots() {
    UIUtil::setRedDocVisible(find("btn_award"), EquityPVPModel::hasTaskCanCommit());
    UIUtil::setRedDocVisible(find("btn_battleRecord"), contest().isNewRecord());
}

// What the buttons do.

void EquityPvpView::challenge() {
    // When the controller turns the challenge down, the shake draws the eye to the line-up button.
    if (!EquityPVPController::get().challenge()) UIUtil::statrItemShakeAction(find("btn_format"), true, false);
}

void EquityPvpView::buyChallenge() {
    if (!contest().hasInfo()) return;
    // A purchase is made only while some are left. With none left, the tip names a better VIP
    // level if there is one, and otherwise says that there are no more purchases.
    if (contest().getBuyCount() > 0) return EquityPVPController::get().buyChallenge();
    if (const auto vip = EquityPVPModel::findBetterVip()) return TipsController::get().showTips(kNeedsVip, *vip);
    TipsController::get().showTips(kNoPurchasesLeft);
}

void EquityPvpView::openRecords() {
    EquityPVPController::get().reqEquityCompetitionLog();
    EquityPVPController::get().getModel().setNewRecord(false);
}

void EquityPvpView::showBuff() {
    const auto buff = ConfigManager::getBuffCfg(ConfigManager::getSystemParam(kBuffId));
    std::vector<std::string> values;
    // Each attribute adds three texts in a row, icon, name and value, so two attributes fill six
    // places of the buff text in that order.
    for (const AttrValue& attr : buff->values)
        appendAll(values, std::vector{getAttrIconPath(attr.type), getAttrName(attr.type),
                                      HeroCalculate::getAttrStr(attr.type, static_cast<double>(attr.value))});
    TipsController::get().openHelpTipsView(lang(CommonText::kAlignCenter, langTable(kBuff, values)), *find("btn_buff"));
}
