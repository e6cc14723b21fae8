/*
 * Fills two award windows from the team arena model: goals by the number of challenges, and bands
 * of ranks with the player's own rank. The goals are not kept in the view, so opening the window
 * and the award state event both run the same fill from fresh model data. The rank window draws in
 * two overridable steps, first the bands and then the own row, so a derived window can replace one
 * and keep the other.
 */
#include "package/teamarena/view/TeamArenaAwardViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/GoalRow.h"
#include "package/common/RankBands.h"
#include "package/common/RankBoard.h"
#include "package/props/PropsController.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/teamarena/TeamArenaEvents.h"
#include "package/teamarena/model/TeamArenaModel.h"

namespace {

constexpr TextId kBattles{54075}, kUnranked{12007};

const TeamArenaModel& arena() {
    return TeamArenaController::get().getModel();
}

}  // namespace

void TeamArenaAwardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_TeamArena_AwardState, &TeamArenaAwardView::showAwards);
}

void TeamArenaAwardView::showAwards() {
    const int fought = arena().getMyTeamVo().getChallengeTime();
    const auto fill = [this, fought](Widget& row, const TeamArenaAward& award) {
        const int target = award.challenge_num;
        // The shown count stops at the target: after 7 challenges a goal of 5 reads 5 of 5, and a
        // goal of 10 reads 7 of 10. The claim captures only the target number and needs nothing of
        // the view, while onGo closes the view and is therefore tied to its life.
        showGoal(row, {.title = lang(kBattles, target),
                       .count = GoalCount{std::min(fought, target), target},
                       .awards = PropsController::createBaseItemVos(award.awards),
                       .state = award.state,
                       .onClaim = detached([target] { TeamArenaController::get().reqGetZhlsAward(target); }),
                       .onGo = whileAlive([this] { close(); })});
    };
    find<List>("pgv_pass")->setItems(arena().getAwardList(), fill, ScrollPosition::Reset);
}

void TeamArenaRankAwardView::refreshView() {
    refreshAwardList();
    refreshMyRankInfo();
}

void TeamArenaRankAwardView::refreshAwardList() {
    _awardList = TeamArenaModel::getAwardCfgList();
    find<List>("pgv_rank")->setItems(_awardList, [this](Widget& row, const RankAwardCfg& band) {
        onPgvRankItemAdd(row, band);
    });
}

void TeamArenaRankAwardView::refreshMyRankInfo() {
    const int rank = arena().getMyTeamVo().getRank();
    showMyRank(rank, TeamArenaModel::getRankAwardList(rank));
}

void TeamArenaRankAwardView::onPgvRankItemAdd(Widget& row, const RankAwardCfg& band) {
    // The medal goes by the lower end of the band: one that starts at rank 1 gets it, one from 2
    // to 3 does not.
    showRankBand(row, band.min, band.max, band.min == 1 ? BandMedal::OfFirstRank : BandMedal::None);
    showAwards(row.find("lv_awardList"), band.rank_awards);
}

void TeamArenaRankAwardView::showMyRank(int rank, const ItemCounts& awards) {
    const Ref<Widget> row = find("wt_my_rank");
    row->find<Label>("lbl_rank")->setText(hasRank(rank) ? toText(rank) : lang(kUnranked));
    if (!awards.empty()) showAwards(row->find("lv_awardList"), awards);
}
