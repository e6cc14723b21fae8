/*
 * Fills the ranking dialog: a frame with two tabs, the list of players and the awards by rank. The
 * trial supplies the page names, the title, the rank type and the bands, so the code here names no
 * particular trial. The list page draws at once from what the rank model holds and again when
 * either rank event arrives. The award page is drawn from configuration alone.
 */
#include "package/dup/endless/view/EndlessRankViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/EmptyNotice.h"
#include "package/common/RankBoard.h"
#include "package/global/KingData.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/RankModel.h"
#include "package/rank/model/vo/RankInfoVo.h"

namespace {

constexpr TextId kRanking{22074}, kAwards{12003}, kNobodyYet{12082};

void fillAward(Widget& row, const TrialRankCfg& band) {
    showRankBand(row, band.min, band.max);
    showAwards(row.find("lv_awardList"), band.award);
}

}  // namespace

std::vector<EndlessRankMasterView::Tab> EndlessRankMasterView::getTabList() {
    // The order here is the order of the tabs, and the dialog opens on the first.
    const TrialTraits::Screens& screens = getTrial().getTraits().screens;
    return {{.pageName = screens.rankList, .tabName = lang(kRanking)},
            {.pageName = screens.rankAwards, .tabName = lang(kAwards)}};
}

void EndlessRankMasterView::bindAllEvents() {
    onClick("dialog_img_bg", [this] { close(); });
}

// The tab name is ignored, so the title stays the same when the player switches tabs.
void EndlessRankMasterView::setTitle(std::string_view /*tabName*/) {
    DialogTabViewMaster::setTitle(lang(getTrial().getTraits().texts.rankTitle));
}

std::string EndlessRankMasterView::getPanelBg() const {
    return "png/bigbg_51.png";
}

void EndlessRankView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::RANK_INFO_UPDATE, &EndlessRankView::refreshRankList);
    addGlobalEventHandler(Event::RANK_MY_INFO_UPDATE, &EndlessRankView::refreshMyRank);
}

void EndlessRankView::active() {
    refreshRankList();
    refreshMyRank();
}

void EndlessRankView::showWaves(const Widget& row, Amount waves) const {
    row.find<RichLabel>("lab_wave")->setText(lang(getTrial().getTraits().texts.wavesPassed, waves));
}

void EndlessRankView::refreshRankList() {
    const auto fill = [this](Widget& row, const Ref<RankInfoVo>& entry) {
        showRankedPlayer(row, entry->getPlayer(), {.opensCard = true});
        showWaves(row, entry->getValueByKey(RankAttrKey::TrailPassFloor));
        row.find<Label>("lab_fight")->setText(entry->getValueByKey(RankAttrKey::PlayerFight));
    };
    // A null list leaves the page as it is, without a notice; an empty one shows that nobody is
    // ranked yet. RANK_INFO_UPDATE brings another call.
    const auto list = RankController::get().getModel().getRankList(getTrial().getRankType(), RankSubtype::All);
    if (list) setItemsOrNotice(*find<List>("pgv_rank"), *list, fill, kNobodyYet);
}

void EndlessRankView::refreshMyRank() {
    const KingData& king = KingData::get();
    const Ref<RankInfoVo> entry = RankController::get().getModel().getMyRankInfoVo(getTrial().getRankType());
    const Ref<Widget> own = find("wt_my_rank");
    // Name, head and level come from the player's own data, so the row can be drawn without a rank
    // entry; the rank is then 0.
    showRankedPlayer(*own, {.rank = entry ? entry->getRank() : 0,
                            .name = king.getPlayerName(),
                            .head = king.getHead(),
                            .level = king.getLevel()});
    // One who has no row yet stands before the first wave.
    showWaves(*own, entry ? entry->getValueByKey(RankAttrKey::TrailPassFloor) : 1);
    // Taken from the player's current data, unlike the other rows, which show the value stored
    // with the ranking.
    own->find<Label>("lab_fight")->setText(king.getFight());
}

void EndlessRankAwardView::active() {
    // Sorted by the lower bound, so the best ranks stand on top whatever order the bands arrive
    // in.
    find<List>("pgv_award")->setItems(sortedBy(getTrial().getRankBands(), &TrialRankCfg::min), &fillAward);
}
