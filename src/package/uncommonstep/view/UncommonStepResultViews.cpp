/*
 * Fills the popup that follows a regular season fight: the dan before and after, then either the
 * progress bars or the matches of a series, then two before-and-after rows and the awards. The
 * numbers are looked up by key in the stored result, so the two concrete views first store it and
 * then call showSeason, which does the drawing for both.
 */
#include "package/uncommonstep/view/UncommonStepResultViews.h"

#include "core/mvc/ViewKit.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "package/uncommonstep/view/SeasonParts.h"
#include "platform/qx/StatePicture.h"

using UncommonStepDefine::DAN_RESULT_KEY;
using enum UncommonStepDefine::DAN_RESULT_KEY;

// Keeps a missing key apart from one whose value is 0, which the series needs: a match with value
// 0 is listed, a missing one is not. getValue drops that difference and reads both as 0.
std::optional<Amount> UncommonStepResultView::findValue(DAN_RESULT_KEY key) const {
    const TypeValue* value = findBy(getResult().attrs, &TypeValue::type, static_cast<int>(key));
    return value ? std::optional(value->value) : std::nullopt;
}

int UncommonStepResultView::getValue(DAN_RESULT_KEY key) const {
    return static_cast<int>(findValue(key).value_or(0));
}

void UncommonStepResultView::showSeason(bool isWon) {
    const int before = getValue(DanBefore), after = getValue(DanAfter);
    // This comes from the model, not the result, and matters only for a defeat. A win from dan 5
    // to 6 shows the series and a win that stays at 5 the bars; a defeat that stays at 5 shows the
    // series if the list has entries, and a fall to 4 the bars.
    const bool isSeries = !UncommonStepController::get().getModel().getPromotionList().empty();
    // A victory shows the series that it has ended, a defeat the one that goes on.
    const bool showsSeries = isWon ? before != after : before == after && isSeries;

    find("img_ground")->setPicture(resultGround(isWon));
    find("img_titleFail")->setVisible(!isWon);
    showDan("wt_danBefore", before);
    find("img_danArrow")->setVisible(before != after);
    find("wt_danAfter")->setVisible(before != after);
    if (before != after) showDan("wt_danAfter", after);
    find("wt_dans")->restack();

    find("wt_bars")->setVisible(!showsSeries);
    find("wt_series")->setVisible(showsSeries);
    if (showsSeries) {
        std::vector<SeriesMatch> matches;
        // The keys are walked as plain integers, so the match keys have to stay consecutive, in
        // the order of play.
        for (int key = static_cast<int>(FirstMatch); key <= static_cast<int>(LastMatch); ++key)
            if (const auto match = findValue(DAN_RESULT_KEY{key}))
                matches.push_back(SeriesMatch{static_cast<int>(*match)});
        showSeries(*find("wt_series"), matches, !isWon);
    } else {
        showBars(after);
    }
    showChange("wt_change1", ScoreBefore, ScoreAfter, isWon);
    showChange("wt_change2", RankBefore, RankAfter, isWon);
    showResultAwards(getPlainAwards());
}

void UncommonStepResultView::showDan(std::string_view name, int dan) {
    const Ref<Widget> block = find(name);
    const auto row = ConfigManager::getArenaEliteCfg(dan);
    // A dan without a config row keeps the picture already there, but its name is still set.
    if (row) block->find("img_icon")->setPicture(DanRules::getPicturePath(row->icon));
    block->find<Label>("lab_name")->setText(DanRules::getName(dan));
}

void UncommonStepResultView::showBars(int dan) {
    const auto row = ConfigManager::getArenaEliteCfg(dan);
    if (!row) return;
    // With dan_exp 100, buffer_exp 50, Exp 120 and BufferExp 130, the bar stops at 100, the buffer
    // stands at 130 of 150, and the label still reads 120/100.
    const int exp = getValue(Exp), most = row->dan_exp + row->buffer_exp;
    showSeasonBars(*find("wt_bars"), *row,
                   {.value = static_cast<double>(std::min(exp, row->dan_exp)),
                    .buffer = std::min(getValue(BufferExp), most),
                    .bufferMax = most,
                    .label = fmt::format("{}/{}", exp, row->dan_exp)});
}

void UncommonStepResultView::showChange(std::string_view name, DAN_RESULT_KEY before, DAN_RESULT_KEY after,
                                        bool isWon) {
    const Ref<Widget> row = find(name);
    row->find<Label>("lab_before")->setText(getValue(before));
    row->find<Label>("lab_after")->setText(getValue(after));
    // The arrow follows the outcome of the fight; the two numbers are not compared.
    row->find<StatePicture>("simg_arrow")->setState(isWon ? 0 : 1);
}

void UncommonStepSuccView::active(const BattleResult& result) {
    showResult(result, "E10001_QM", {200, 50});
    showSeason(true);
}

void UncommonStepFailView::active(const BattleResult& result) {
    setResult(result);
    showSeason(false);
}
