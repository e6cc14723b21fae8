/*
 * Gives the result screens their common frame: buttons, scaling, title effects, award list and
 * closing countdown. The frame hooks look up their widgets as optional, so a layout may leave out
 * any of those. Derived screens call the protected helpers and store their result in `_result`,
 * which the statistics button reads and closing clears.
 */
#include "package/battle/view/BattleResultView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/battle/BattleScreens.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kClosesIn{17647};
constexpr int kCountDownSeconds = 5;

}  // namespace

void BattleResultView::bindFrameEvents() {
    onClick(findOptional("btn_sure"), &BattleResultView::close);
    onClick(findOptional("btn_harm"), &BattleResultView::onHarmClickHandler);
}

void BattleResultView::setUpFrame() {
    if (const auto container = findOptional("wt_container")) ScreenAdapter::get().scaleToWith(*container);
}

// Empties the list and drops the result, so that a closed screen keeps neither award cells nor the
// battle record.
void BattleResultView::deactiveFrame() {
    if (const auto awards = findOptional<List>("pgv_item")) awards->setItemCount(0);
    removeTitleEffect(_titleEffectList);
    _result = {};
}

void BattleResultView::playVictoryTitle(Widget& anchor, Vec2 offset) {
    // Removes an earlier title first, so that a repeated call does not stack two effects.
    removeTitleEffect(_titleEffectList);
    _titleEffectList = addUITitleEffect(anchor, "E10001_QM", offset);
}

void BattleResultView::showDefeatTitle(Widget& picture) {
    picture.setPicture("png/battle_fail_title.png");
}

void BattleResultView::showAwardList(const std::vector<Ref<ItemVo>>& awards, BattleAwardOptions options) {
    const auto fill = [options](Widget& cell, const Ref<ItemVo>& award) {
        PropItem::createItem(cell.find("wt_icon"), award,
                             {.isShowTips = options.isShowTips, .isShowName = options.isShowName, .fit = true});
    };
    // The list goes back to its start, whatever position an earlier set of awards left it in.
    find<List>("pgv_item")->setItems(awards, fill, ScrollPosition::Reset);
}

// The label shows 4 at once, then 3, 2, 1 and 0 on the next four ticks; the fifth tick closes the
// screen, 5 seconds after the start.
void BattleResultView::startCountDown(const Ref<Label>& label) {
    _timerIndex = kCountDownSeconds;
    label->setText(lang(kClosesIn, _timerIndex - 1));
    setTimer(1, [this, label] {
        if (--_timerIndex <= 0) return close();
        label->setText(lang(kClosesIn, _timerIndex - 1));
    });
}

void BattleResultView::onHarmClickHandler() {
    // Without a battle record there are no statistics to open, and the click does nothing.
    if (_result.battle) Game().UI.openUI(UI::BattleHarmView, {.battle = _result.battle});
}
