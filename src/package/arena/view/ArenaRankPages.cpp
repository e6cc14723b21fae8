/*
 * Fills the arena's ranking page and its two award pages. The ranking is requested on opening,
 * drawn from what the rank model already holds, and drawn again when events report new ranks or
 * likes. The award pages share one routine that lists the bands and the player's own awards; each
 * passes it the getter for its kind of award and the text for a player without a rank. The
 * player's own row and rank come from ArenaParts, as on the challenge page.
 */
#include "package/arena/view/ArenaRankPages.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/arena/ArenaController.h"
#include "package/arena/ArenaEvents.h"
#include "package/arena/model/ArenaModel.h"
#include "package/arena/view/ArenaParts.h"
#include "package/common/AwardRow.h"
#include "package/common/Countdown.h"
#include "package/common/EmptyNotice.h"
#include "package/common/HelpButton.h"
#include "package/common/LikeButton.h"
#include "package/common/RankBands.h"
#include "package/common/RankBoard.h"
#include "package/global/KingData.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/RankModel.h"
#include "package/rank/model/vo/RankInfoVo.h"

namespace {

constexpr TextId kUnrankedToday{13002}, kUnranked{12007}, kPaidIn{13009}, kLuckyHelp{606703};

ArenaModel& arena() {
    return ArenaController::get().getModel();
}

// Serves the rows of the list and the player's own row. The caller decides on canLike, because the
// two follow different rules.
void fillRank(Widget& row, const RankInfoVo& rank, bool canLike) {
    row.find<Label>("lbl_fight")->setText(rank.getValueByKey(RankAttrKey::PlayerFight));
    row.find<Label>("lbl_score")->setText(rank.getValueByKey(RankAttrKey::ArenaScore));
    const Ref<Widget> like = row.find("btn_like");
    showLikes(like, rank.getValueByKey(RankAttrKey::Like), canLike);
    like->setClickHandler(detached([id = rank.getPlayerId()] { ArenaController::get().reqArenaLike(id); }));
}

}  // namespace

void ArenaRankView::addAllGlobalEventHandler() {
    // A like changes both the number in a row and whether the player may like again, so it redraws
    // the list just as new ranks do.
    addGlobalEventHandlers(&ArenaRankView::showRanks, Event::RANK_INFO_UPDATE, Event::ARENA_LIKE_INFO_UPDATE);
    addGlobalEventHandler(Event::RANK_MY_INFO_UPDATE, &ArenaRankView::showOwnRow);
}

void ArenaRankView::active() {
    RankController::get().reqRankInfo(RankType::Arena, RankSubtype::All);
    showRanks();
    showOwnRow();
}

void ArenaRankView::showRanks() {
    const auto ranks = RankController::get().getModel().getRankList(RankType::Arena, RankSubtype::All);
    // Null means that no ranking is there yet. The list is then left alone, and RANK_INFO_UPDATE
    // fills it later.
    if (!ranks) return;
    setItemsOrNotice(*find<List>("pgv_rank"), *ranks, [](Widget& row, const Ref<RankInfoVo>& rank) {
        showRankedPlayer(row, rank->getPlayer(), {.opensCard = true});
        fillRank(row, *rank, !arena().hasLiked(rank->getPlayerId()));
    });
}

void ArenaRankView::showOwnRow() {
    const Ref<RankInfoVo> own = ArenaParts::getOwnRank();
    const Ref<Widget> row = find("wt_my_rank");
    // The row is hidden while the player has no entry and comes back when RANK_MY_INFO_UPDATE
    // brings one.
    row->setVisible(own != nullptr);
    if (!own) return;
    // This is a copy, so dropping the level changes only what this row shows and not the stored
    // ranking.
    RankedPlayer player = own->getPlayer();
    player.level.reset();
    showRankedPlayer(*row, player);
    // The player cannot like himself, hence the fixed false.
    fillRank(*row, *own, false);
}

void ArenaAwardPage::bindFrameEvents() {
    bindHelpButton(find("btn_lucky"), kLuckyHelp);
}

// The getter is a pointer to a member of ArenaAwardCfg, called on each band with the merge state.
// A new kind of award thus needs only another getter and another text.
void ArenaAwardPage::showAwardsOf(Awards awards, TextId unranked) {
    const bool isMerged = KingData::get().getIsMergeServer();
    find("btn_lucky")->setVisible(isMerged);
    const auto bands = ConfigManager::getArenaAwardCfg().rows();
    // The filler copies the getter and the merge state, so it holds no reference to the locals of
    // this call.
    find<List>("pgv_rank")->setItems(std::vector(bands.begin(), bands.end()), [=](Widget& row, const auto& band) {
        showRankBand(row, band.min, band.max, BandMedal::OfFirstRank);
        showAwards(row.find("lv_awardList"), (band.*awards)(isMerged));
    });

    const int rank = ArenaParts::getOwnRankNumber();
    // Rank 0 stands for a player who is not ranked. Where no band is found, an empty list is
    // shown, which also replaces awards shown before. With a band from 6 to 10, rank 7 shows the
    // awards of that band.
    const auto band = findRankBand(ConfigManager::getArenaAwardCfg(), rank);
    showRank(*find("wt_own"), rank, unranked);
    showAwards(find("wt_own.lv_awardList"), band ? ((*band).*awards)(isMerged) : ItemCounts{});
}

void ArenaDailyAwardView::active() {
    // The layout is shared with the page that counts down, and here no time is shown. The awards
    // are restacked after the label is hidden, so that the change is taken into account.
    find("lbl_time")->setVisible(false);
    find("wt_awards")->restack();
    showAwardsOf(&ArenaAwardCfg::getDaily, kUnrankedToday);
}

void ArenaRankAwardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ARENA_INFO_UPDATE, &ArenaRankAwardView::showTimeLeft);
}

void ArenaRankAwardView::active() {
    showAwardsOf(&ArenaAwardCfg::getWeekly, kUnranked);
    showTimeLeft();
}

void ArenaRankAwardView::showTimeLeft() {
    const SC_ARENA_INFO* info = arena().getArenaInfoVo();
    // On opening the info may still be missing. The countdown then begins with ARENA_INFO_UPDATE.
    if (!info) return;
    // The countdown takes the seconds left, not a point in time: an end at 1000 with a server time
    // of 400 gives 600. The server's clock is used so that the device's own does not matter.
    startCountdown(
        find<Label>("lbl_time"), info->endTime - serverTime(),
        {.format = detached([](Seconds left) { return lang(kPaidIn, TimeUtil::getBuildRemainTime(left)); })});
}
