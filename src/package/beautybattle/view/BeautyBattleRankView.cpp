/*
 * Shows a rank board for each camp and a third tab with the awards by rank. choose() switches
 * between them and requests the ranks of the chosen camp, while the award bands are requested once
 * on opening and drawn when their event arrives.
 */
#include "package/beautybattle/view/BeautyBattleRankView.h"

#include "core/mvc/ViewKit.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/BeautyBattleEvents.h"
#include "package/beautybattle/model/BeautyBattleModel.h"
#include "package/beautybattle/view/ContestTexts.h"
#include "package/common/AwardRow.h"
#include "package/rank/RankController.h"
#include "package/rank/model/vo/RankInfoVo.h"

void ActivityBeautyBattleRankView::addAllGlobalEventHandler() {
    // The override would otherwise replace the base class's registrations.
    RankBoardView::addAllGlobalEventHandler();
    addGlobalEventHandler(Event::EventBeautyBattleRankAward, &ActivityBeautyBattleRankView::showBands);
}

void ActivityBeautyBattleRankView::setUp() {
    find("wt_content")->setPicture(getSkin().panel("bg1"));
}

void ActivityBeautyBattleRankView::active() {
    const BeautyBattleData* data = contestData();
    // Starts on the player's own camp, or on the first if there is no data.
    _tabs->show({.start = data && data->playerTeam == 2 ? kSecondCamp : kFirstCamp,
                 .onChosen = whileAlive([this](int tab) { choose(tab); })});
    contest().reqBeautyBattleRankAward();
}

RankType ActivityBeautyBattleRankView::getRankType() const {
    return _tab == kFirstCamp ? RankType::BeautyBattle_1 : RankType::BeautyBattle_2;
}

void ActivityBeautyBattleRankView::choose(int tab) {
    // Set before the requests, because getRankType() derives the board from _tab.
    _tab = tab;
    find("wt_board")->setVisible(tab != kAwards);
    find("wt_awards")->setVisible(tab == kAwards);
    if (tab == kAwards) return;
    // Clears the other camp's rows, which would otherwise stay until the answer arrives.
    find<List>("pgv_rank")->setItemCount(0);
    refreshView();
    RankController::get().reqMyRankInfo(getRankType());
    RankController::get().reqRankInfo(getRankType(), RankSubtype::All);
}

void ActivityBeautyBattleRankView::showValues(const Widget& row, const RankInfoVo& entry) {
    // Rank 0 means unranked, so the score is left blank.
    row.find<Label>("lab_score")->setText(entry.getRank() == 0 ? "" : toText(entry.getValueByKey(RankAttrKey::Score)));
}

void ActivityBeautyBattleRankView::showBands(const std::vector<ActivityRankAward>& bands) {
    find<List>("pgv_bands")->setItems(bands, [](Widget& row, const ActivityRankAward& band) {
        showRankBand(row, band.min_rank, band.max_rank, BandMedal::OfFirstRank);
        showAwards(row.find("lv_awardList"), band.award_list);
    });
}
