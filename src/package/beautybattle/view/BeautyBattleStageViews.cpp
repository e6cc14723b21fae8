/*
 * Runs the panel of a single area, fought against its guards, and the panel of the final between
 * the camps. Opening either one sends a request, and the answer returns as a global event that
 * fills in the scores, awards and log. The contest data is fetched anew through contestData() at
 * each use and can be null, in which case no try is bought or spent. Both fight buttons go through
 * withTry, which goes on, refuses or offers a purchase, and the callbacks given to it decide what
 * opens next.
 */
#include "package/beautybattle/view/BeautyBattleStageViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/BeautyBattleEvents.h"
#include "package/beautybattle/model/BeautyBattleModel.h"
#include "package/beautybattle/view/ContestTexts.h"
#include "package/common/AwardRow.h"
#include "package/common/DiamondQuestion.h"
#include "package/formation/FormationController.h"
#include "package/tips/TipsController.h"
#include "package/video/VideoController.h"

namespace {

constexpr TextId kTriesLeft{614642}, kPurchasesLeft{614643}, kLogEntry{614646};
constexpr TextId kAreaPoints{614636}, kFinalPoints{614645}, kStillFighting{614680}, kMatchStands{614677};
constexpr TextId kRound{614656};
// Round names have consecutive ids, counted up from this one: the third row, place 2, takes
// 603204.
constexpr int kFirstRoundName = 603202;
constexpr int kPointsIcon = 45;

constexpr double kAreaBarWidth = 337, kRoundBarWidth = 245;
/// Of the mark beside the player's own camp.
constexpr double kFirstCampHeight = 108, kSecondCampHeight = 31;

constexpr auto kFirstCampColor = "#e49650", kSecondCampColor = "#6a4d97";

/// In percent. What the rounding leaves goes to the camp ahead.
std::array<Amount, 2> percentsOf(Amount first, Amount second) {
    const Amount total = first + second;
    // With nothing scored there is nothing to divide by, so both shares are 0 and do not add up to
    // 100.
    if (total <= 0) return {};
    // The camp behind is rounded down and the camp ahead gets the remainder of 100, so the two
    // always fit together. With 2 against 1, the second gets 100 * 1 / 3 = 33 and the first 67. A
    // tie falls through to the next line and gives 50 and 50.
    if (second < first) return {100 - 100 * second / total, 100 * second / total};
    return {100 * first / total, 100 - 100 * first / total};
}

void showScores(const Widget& panel, Amount first, Amount second, double barWidth) {
    // Negative scores count as zero, so neither the shares nor the bar widths can go below
    // nothing.
    const std::array scores{std::max<Amount>(first, 0), std::max<Amount>(second, 0)};
    const auto percents = percentsOf(scores[0], scores[1]);
    for (const int camp : {0, 1}) {
        // Camps are counted from 0 here, but their widgets from 1.
        const Ref<Widget> side = panel.find(fmt::format("wt_camp{}", camp + 1));
        side->find<Label>("lab_score")->setText(scores.at(camp));
        side->find<Label>("lab_percent")->setText(fmt::format("{}%", percents.at(camp)));
        const Ref<Widget> bar = side->find("img_bar");
        // A camp without points has its bar hidden instead of shrunk. That also protects the
        // division below, because one positive score makes the sum positive. With 30 against 10
        // and a full width of 337, the first bar becomes 252.75 wide.
        bar->setVisible(scores.at(camp) > 0);
        if (bar->isVisible())
            bar->setWidth(barWidth * static_cast<double>(scores.at(camp)) / static_cast<double>(scores[0] + scores[1]));
    }
}

void showRound(const Widget& row, const ContestRound& round, int current) {
    showScores(row, round.teamSource1, round.teamSource2, kRoundBarWidth);
    // Ids are compared with the running round: lower ones are over, higher ones are still to come.
    // With current at 3, rounds 1 and 2 show their name and perhaps a winner, round 3 the fight
    // mark, its time and the percentages, and rounds 4 and 5 their name and percentages.
    const bool isOver = round.id < current, isRunning = round.id == current;
    row.find("lab_round")->setVisible(!isRunning);
    for (const auto part : {"img_fight", "lab_time"}) row.find(part)->setVisible(isRunning);
    for (const auto percent : {"wt_camp1.lab_percent", "wt_camp2.lab_percent"}) row.find(percent)->setVisible(!isOver);
    // Both comparisons are strict, so a drawn round marks no winner.
    row.find("wt_camp1.img_won")->setVisible(isOver && round.teamSource1 > round.teamSource2);
    row.find("wt_camp2.img_won")->setVisible(isOver && round.teamSource2 > round.teamSource1);
}

}  // namespace

// What both share.

void ContestStageView::bindAllEvents() {
    onClick("btn_add", [this] { buyTry(detached([] { TipsController::get().showTips(ContestTexts::kBought); })); });
}

// Subclasses that add handlers must call this too, or their counters stop following the data.
// showTries gives up when there is no data yet, and these events give it another run.
void ContestStageView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventBeautyBattleDataInit, [this] { showTries(); });
    addGlobalEventHandler(Event::EventBeautyBattleDataUpdate, [this] { showTries(); });
}

void ContestStageView::setUp() {
    find("wt_content")->setPicture(getSkin().panel("bg1"));
}

// Without data the labels keep whatever they showed before.
void ContestStageView::showTries() {
    const BeautyBattleData* data = contestData();
    if (!data) return;
    find<Label>("lab_tries")->setText(lang(kTriesLeft, data->info.remaindTimes));
    find<Label>("lab_purchases")->setText(lang(kPurchasesLeft, data->info.remaindBuy));
}

// Takes its callback by value because it is moved into the question's answer, which may run after
// this call has returned.
void ContestStageView::buyTry(Callback<> next) {
    const BeautyBattleData* data = contestData();
    if (!data) return;
    // Checked before the question, so that nobody is asked to pay for a purchase that is no longer
    // to be had. The text depends on the panel.
    if (data->info.remaindBuy <= 0) return TipsController::get().showTips(getSoldOutText());
    const auto buy = [next = std::move(next)] {
        contest().reqBeautyBattleBuyTimes();
        next();
    };
    // The price is the one in the data when the question is asked. Going off to recharge closes
    // this panel.
    askForDiamonds(data->info.buyPrice, detached(buy), {.onRecharge = whileAlive([this] { close(); })});
}

// There are three ways out. With 2 tries left, `next` runs at once. With 0 under a skin that is
// not current, only a toast appears. With 0 under the current skin the purchase is offered, and
// buyTry may still refuse it when none is left. Just one of the two callbacks can run in a call.
void ContestStageView::withTry(const Callback<>& next, const Callback<>& afterPurchase) {
    const BeautyBattleData* data = contestData();
    if (!data) return;
    if (data->info.remaindTimes > 0) return next();
    if (!getSkin().isCurrent) return TipsController::get().showTips(ContestTexts::kNoTries);
    buyTry(afterPurchase);
}

// Builds one rich text with a line for each entry. Names are escaped because the label reads
// markup, and a name holding a tag would otherwise change the lines around it. A team other than 1
// is shown as the second camp, unlike in campName, which has a third answer.
void ContestStageView::showLog(const std::vector<ContestLog>& entries) {
    std::string lines;
    for (const ContestLog& entry : entries)
        lines += lang(kLogEntry, escapeRichText(entry.logName),
                      fmt::format("<font color='{}'>{}</font>", entry.logTeam == 1 ? kFirstCampColor : kSecondCampColor,
                                  lang(entry.logTeam == 1 ? ContestTexts::kFirstCamp : ContestTexts::kSecondCamp)),
                      entry.logSource) +
                 "<br/>";
    find<RichLabel>("rlab_log")->setText(lines.empty() ? lang(ContestTexts::kNoLog) : lines);
    find("lv_log")->restack();
}

// An area.

void ActivityBeautyBattlePveView::bindAllEvents() {
    // The base binds the button that buys tries, so leaving this call out would leave that button
    // dead.
    ContestStageView::bindAllEvents();
    onClick("btn_fight", &ActivityBeautyBattlePveView::fight);
}

void ActivityBeautyBattlePveView::addAllGlobalEventHandler() {
    ContestStageView::addAllGlobalEventHandler();
    addGlobalEventHandler(Event::EventBeautyBattleAreaPve, &ActivityBeautyBattlePveView::showArea);
}

void ActivityBeautyBattlePveView::setUp() {
    ContestStageView::setUp();
    find("img_area")->setPicture(getSkin().panel("pic_1"));
}

TextId ActivityBeautyBattlePveView::getSoldOutText() const {
    return ContestTexts::kNoPurchases;
}

// The id is kept because the battle request needs it long after this call. The tries are drawn at
// once from the data at hand, while the rest waits for showArea.
void ActivityBeautyBattlePveView::active(int areaId) {
    _areaId = areaId;
    contest().reqBeautyBattleAreaPve(areaId);
    showTries();
}

// Fills the panel from the server's answer. `team` names the camp written on the panel, while
// `playerTeam` only places the mark beside the player's own camp: at 108 for team 1, at 31 for any
// other value.
void ActivityBeautyBattlePveView::showArea(const SC_BEAUTY_BATTLE_AREA_PVE& area) {
    find<Label>("lab_title")->setText(ContestTexts::areaName(area.diff));
    find<Label>("lab_awards")->setText(ContestTexts::awardsName(area.diff));
    find("lab_most")->setVisible(area.isMax == 1);
    find<RichLabel>("rlab_points")
        ->setText(ContestTexts::pointsLine(kAreaPoints, getSkin().icon(kPointsIcon), area.integral));
    showAwards(find("pgv_awards"), area.awardList);
    showScores(*find("wt_scores"), atOr(area.teamSources, 0), atOr(area.teamSources, 1), kAreaBarWidth);
    find("img_ownCamp")->setPositionY(area.playerTeam == 1 ? kFirstCampHeight : kSecondCampHeight);
    find<Label>("lab_camp")->setText(ContestTexts::campName(area.team));
    showLog(area.logList);
}

// A battle still running is ruled out first, so that the player is not offered a try that could
// not be used now.
void ActivityBeautyBattlePveView::fight() {
    if (BattleController::get().getIsInBattleTime(BATTLE_TYPE::YunyingBeautyBattle))
        return TipsController::get().showTips(kStillFighting);
    const Callback<> next = whileAlive([this] { openLineUp(); });
    // The same step follows in both cases: a player who agrees to buy goes straight on to the
    // line-up.
    withTry(next, next);
}

// Opens the formation screen and leaves the battle request to its callback, so no battle is asked
// for until that screen reports back. The callback ignores the flag it is given and reads _areaId
// when it runs.
void ActivityBeautyBattlePveView::openLineUp() {
    const auto start = [this](bool) {
        BattleController::get().reqStartBattle(BATTLE_TYPE::YunyingBeautyBattle, {.id = _areaId});
        close();
    };
    FormationController::get().openFormationView2(Formation_Tab_Type::ActivityBeautyBattle_1, whileAlive(start));
    // Leaves the area's id in the shared contest data, where it remains after this panel has
    // closed. The data is fetched again here, and a null is simply passed over.
    if (BeautyBattleData* data = contestData()) data->pveStageId = _areaId;
}

// The final.

void ActivityBeautyBattlePvpView::bindAllEvents() {
    ContestStageView::bindAllEvents();
    const auto openMatch = [] { contest().openBeautyBattleMatchView(); };
    onClick("btn_fight", [this, openMatch] {
        const auto leaveForMatch = [this, openMatch] {
            openMatch();
            close();
        };
        // With a try in hand the match opens and this panel closes. After a purchase only the
        // match opens, by a callback that holds nothing of this view, and the panel is not closed
        // here.
        withTry(whileAlive(leaveForMatch), detached(openMatch));
    });
    onClick("btn_lineUps", &ActivityBeautyBattlePvpView::openLineUps);
    onClick("btn_records", [] { VideoController::get().openLshyTeamVideo(); });
}

void ActivityBeautyBattlePvpView::addAllGlobalEventHandler() {
    ContestStageView::addAllGlobalEventHandler();
    addGlobalEventHandler(Event::EventBeautyBattleAreaPvp, &ActivityBeautyBattlePvpView::showFinal);
}

TextId ActivityBeautyBattlePvpView::getSoldOutText() const {
    return ContestTexts::kNoTries;
}

// The final has no area, so the id is ignored. Clearing the handle makes the next answer start a
// countdown timer.
void ActivityBeautyBattlePvpView::active(int) {
    _timer = 0;
    contest().reqBeautyBattleAreaPvp();
    showTries();
}

void ActivityBeautyBattlePvpView::showFinal(const SC_BEAUTY_BATTLE_AREA_PVP& final) {
    // Copied because the countdown reads the rounds again at every tick, when the packet is long
    // gone.
    _rounds = final.roundData;
    find<Label>("lab_count1")->setText(atOr(final.counts, 0));
    find<Label>("lab_count2")->setText(atOr(final.counts, 1));
    // Here both skins have the same icon.
    find<RichLabel>("rlab_points")
        ->setText(ContestTexts::pointsLine(kFinalPoints, kPlainContestSkin.icon(kPointsIcon), final.integral));
    showAwards(find("pgv_awards"), final.awardList);
    showLog(final.logList);

    const auto rows = findNumbered("wt_round");
    // Rows and rounds are matched by position, not by id. Rows beyond the rounds sent are hidden:
    // with five rows and three rounds, the last two disappear. tryAt gives null for those, so they
    // are not filled.
    for (int place = 0; place < std::ssize(rows); ++place) {
        rows[place]->find<Label>("lab_round")->setText(lang(kRound, lang(TextId{kFirstRoundName + place})));
        rows[place]->setVisible(place < std::ssize(_rounds));
        if (const ContestRound* round = tryAt(_rounds, place)) showRound(*rows[place], *round, final.curRound);
    }
    // A handle of 0 means that no timer has been started. Later answers keep the one in use, so
    // timers do not pile up. The direct call after it fills in the times without waiting for the
    // first tick.
    if (_timer == 0) _timer = setTimer(1, &ActivityBeautyBattlePvpView::showCountdowns);
    showCountdowns();
}

// Stops at the shorter of the two lists, since either may be longer than the other. A round whose
// time is not positive leaves its label alone.
void ActivityBeautyBattlePvpView::showCountdowns() {
    const auto rows = findNumbered("wt_round");
    for (int place = 0; place < std::min(std::ssize(rows), std::ssize(_rounds)); ++place)
        if (_rounds[place].time > 0)
            rows[place]->find<Label>("lab_time")->setText(TimeUtil::getHMSByTime(secondsUntil(_rounds[place].time)));
}

void ActivityBeautyBattlePvpView::openLineUps() {
    const BeautyBattleData* data = contestData();
    // Line-ups cannot be opened while battleTime still lies ahead of the server's clock; the
    // player gets a toast instead.
    if (data && data->battleTime > serverTime()) return TipsController::get().showTips(kMatchStands);
    FormationController::get().openBeautyBattleFormationView();
}
