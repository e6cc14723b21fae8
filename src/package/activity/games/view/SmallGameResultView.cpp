/*
 * Fills the panel shown after a small game with the score, the day's best and the awards, all
 * taken from the one result packet passed to active().
 */
#include "package/activity/games/view/SmallGameResultView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/common/KnownRows.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/BitmapLabel.h"

namespace {

constexpr TextId kBestToday{603254};

void fillAward(Widget& cell, const ItemCount& award) {
    PropItem::createItem(cell.find("wt_itemIcon"), award, {.isShowTips = false, .isShowName = true, .fit = true});
}

}  // namespace

void SmallGameResultView::setUp() {
    ScreenAdapter::get().scaleToWith(*find("wt_container"));
}

void SmallGameResultView::active(const SC_SMALL_GAME_END_AWARD& result) {
    find<BitmapLabel>("blab_point")->setText(result.score);
    find<Label>("lab_todayHeightest")->setText(lang(kBestToday, result.today_top_score));
    // A tie counts too: 120 points against a top score of 120 show the mark, 119 do not.
    find("img_newRecord")->setVisible(result.score >= result.today_top_score);
    find("wt_score")->restack();
    find<List>("pgv_item")->setItems(knownItems(result.awardList), &fillAward, ScrollPosition::Reset);
}
