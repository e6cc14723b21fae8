/*
 * Builds the temple's rank window with a tab for the ranking and one for its awards. The ranking
 * page asks the server for fresh data, shows what the rank model holds meanwhile, and runs the
 * same refresh methods again when the rank events arrive. The award page needs no request: it
 * reads the config and whether the player's server is merged.
 */
#include "package/eletemple/view/EleTempleRankViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/EmptyNotice.h"
#include "package/common/HelpButton.h"
#include "package/common/RankBoard.h"
#include "package/eletemple/EleTempleTables.h"
#include "package/global/KingData.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/RankModel.h"
#include "package/rank/model/vo/RankInfoVo.h"

namespace {

constexpr TextId kRanking{11624}, kAwards{12003}, kMergedServerHelp{606703};

// Serves the rows of the list and the player's own row, so both layouts need these two labels.
void showValues(const Widget& row, const RankInfoVo& entry) {
    row.find<Label>("lab_fight")->setText(entry.getValueByKey(RankAttrKey::PlayerFight));
    row.find<Label>("lab_layer")->setText(entry.getValueByKey(RankAttrKey::EletempleLayer));
}

void fillRank(Widget& row, const Ref<RankInfoVo>& entry) {
    showRankedPlayer(row, entry->getPlayer(), {.opensCard = true});
    showValues(row, *entry);
}

void fillAward(Widget& row, const ConfigRow<EleRankCfg>& band) {
    showRankBand(row, band->min, band->max, BandMedal::OfFirstRank);
    showAwards(row.find("lv_awardList"), band->getAward(KingData::get().getIsMergeServer()));
}

}  // namespace

std::vector<EleTempleRankMastView::Tab> EleTempleRankMastView::getTabList() {
    return {{.pageName = UI::EleRankSubView, .tabName = lang(kRanking)},
            {.pageName = UI::EleRankAwardView, .tabName = lang(kAwards)}};
}

std::string EleTempleRankMastView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_2");
}

void EleRankSubView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::RANK_INFO_UPDATE, &EleRankSubView::refreshRankList);
    addGlobalEventHandler(Event::RANK_MY_INFO_UPDATE, &EleRankSubView::refreshMyRank);
}

void EleRankSubView::active() {
    RankController::get().reqMyRankInfo(RankType::EleTemple);
    RankController::get().reqRankInfo(RankType::EleTemple, RankSubtype::All);
    // The stored ranking is shown without waiting for the answers to the requests above.
    refreshRankList();
    refreshMyRank();
}

void EleRankSubView::refreshRankList() {
    const auto list = RankController::get().getModel().getRankList(RankType::EleTemple, RankSubtype::All);
    // A missing list leaves the page as it is; an empty one is passed on, so that the notice can
    // take its place.
    if (list) setItemsOrNotice(*find<List>("pgv_rank"), *list, &fillRank);
}

void EleRankSubView::refreshMyRank() {
    const Ref<RankInfoVo> entry = RankController::get().getModel().getMyRankInfoVo(RankType::EleTemple);
    // Until the player's own entry is known, the row keeps its present look.
    if (!entry) return;
    const Ref<Widget> own = find("wt_my_rank");
    // A copy, so that dropping the level for this row leaves the model's entry as it was.
    RankedPlayer player = entry->getPlayer();
    player.level.reset();
    showRankedPlayer(*own, player);
    showValues(*own, *entry);
}

void EleRankAwardView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kMergedServerHelp);
}

void EleRankAwardView::active() {
    // Collects the rows of the table into a list that can be sorted. Ordered by `min`, the best
    // ranks come first, whatever order the table has.
    const auto bands = mapped(ConfigManager::getEleAwardCfg(), std::identity());
    find<List>("pgv_award")->setItems(sortedBy(bands, [](const auto& band) { return band->min; }), &fillAward);
    // The help text concerns merged servers, where `fillAward` shows other awards, so the button
    // is hidden elsewhere.
    find("btn_help")->setVisible(KingData::get().getIsMergeServer());
}
