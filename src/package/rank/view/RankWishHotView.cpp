/*
 * Switches one screen between the ranking and the awards for each rank. The tab strip reports the
 * chosen page to `updateSelect`, which shows that page's area, hides the other and loads the
 * content anew. The ranking goes through the base class, whose row hooks are extended here with
 * likes and a button to the player's wishes; the awards come from the config table. Deleting the
 * activity closes the screen.
 */
#include "package/rank/view/RankWishHotView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityEvents.h"
#include "package/activity/wish/ActivityWishController.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/global/KingData.h"
#include "package/rank/RankTables.h"
#include "package/rank/model/vo/RankInfoVo.h"

namespace {

constexpr int kWishActivity = 542;
constexpr double kScrollTime = 0.1;

void scrollToTop(List& list) {
    // An empty list has no item 0 to scroll to.
    if (list.getItemCount() > 0) list.scrollToItem(0, kScrollTime);
}

void fillAward(Widget& row, const ConfigRow<WishWellAwardCfg>& band) {
    showRankBand(row, band->min, band->max);
    showAwards(row.find("lv_awardList"), band->awards);
}

}  // namespace

void RankWishHotView::bindAllEvents() {
    onClick("btn_myVov", [] { ActivityWishController::get().openWishLikeView(KingData::get().getPlayerId()); });
}

void RankWishHotView::addAllGlobalEventHandler() {
    // The base handlers are kept, and the one for the activity is added to them.
    RankBoardView::addAllGlobalEventHandler();
    addGlobalEventHandler(Event::DeleteActivity, &RankWishHotView::onActivityDelete);
}

void RankWishHotView::onActivityDelete(const std::vector<int>& ids) {
    // One event can name several activities, so the list is searched and other deletions leave the
    // screen open.
    if (contains(ids, kWishActivity)) close();
}

void RankWishHotView::active() {
    _tabs->show({.start = kRanking, .onChosen = whileAlive([this](int page) { updateSelect(page); })});
}

void RankWishHotView::updateSelect(int page) {
    find("wt_ranking")->setVisible(page == kRanking);
    find("wt_awards")->setVisible(page == kAwards);
    if (page == kRanking)
        refreshView();
    else
        updateRankAward();
}

void RankWishHotView::updateRankAward() {
    _awards->setItems(mapped(ConfigManager::getWishWellAwardsCfg(), std::identity()), &fillAward);
    scrollToTop(*_awards);
}

void RankWishHotView::refreshRankList() {
    RankBoardView::refreshRankList();
    scrollToTop(*_ranks);
}

void RankWishHotView::showEntry(Widget& row, const RankInfoVo& entry) {
    RankBoardView::showEntry(row, entry);
    // The id is copied because `entry` is a reference and the press comes later.
    onClick(row.find("btn_lookWish"),
            [id = entry.getPlayerId()] { ActivityWishController::get().openWishLikeView(id); });
}

void RankWishHotView::showValues(const Widget& row, const RankInfoVo& entry) {
    row.find<RichLabel>("lab_fight")
        ->setText(lang(CommonText::kAlignCenter, entry.getValueByKey(RankAttrKey::LikeNum)));
}

// Rank 0 means unranked: the likes stay blank and the button to the player's own wishes is hidden.
// The name comes from `KingData`, not from the entry, so it is shown in either case.
void RankWishHotView::showOwnValues(const Widget& row, const RankInfoVo& entry) {
    const bool isRanked = entry.getRank() != 0;
    row.find<Label>("lbl_name")->setText(KingData::get().getPlayerName());
    row.find<Label>("lab_fight")->setText(isRanked ? toText(entry.getValueByKey(RankAttrKey::LikeNum)) : "");
    row.find("btn_myVov")->setVisible(isRanked);
}
