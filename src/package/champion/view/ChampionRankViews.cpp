/*
 * Fills the ranking page of a tournament and the table of what each rank brings. Opening the
 * ranking only asks for it; the answer comes as a global event, is kept in the view, and rows are
 * drawn from that kept list. Likes work on the same list, so a count has to be stored there before
 * a redraw can show it. The dialog variant changes no flow, only the texts and the place rule it
 * returns from getLook. The award table needs no request and reads its bands from the
 * configuration on each opening.
 */
#include "package/champion/view/ChampionRankViews.h"

#include "core/mvc/ViewKit.h"
#include "package/arena/ArenaController.h"
#include "package/arena/ArenaEvents.h"
#include "package/arena/model/ArenaModel.h"
#include "package/champion/ChampionController.h"
#include "package/champion/ChampionEvents.h"
#include "package/champion/ChampionTables.h"
#include "package/common/AwardRow.h"
#include "package/common/EmptyNotice.h"
#include "package/common/HelpButton.h"
#include "package/common/LikeButton.h"
#include "package/global/KingData.h"

namespace {

constexpr TextId kNobody{821}, kScore{37051}, kNobodyYet{37014}, kPlainScore{37013};
constexpr TextId kMergedHelp{606703};
constexpr int kMedals = 3;

// Takes the score as finished rich text, so that the list rows and the player's own row can share
// it.
void showValues(const Widget& row, Amount power, const std::string& score) {
    row.find<Label>("lbl_fight")->setText(power);
    row.find<RichLabel>("rlab_score")->setText(score);
}

}  // namespace

ChampionRankView::Look ChampionRankView::getLook() const {
    return {.nobody = kNobody, .score = kScore};
}

ChampionRankView::Look ArenaChampionRankView::getLook() const {
    return {.nobody = kNobodyYet, .score = kPlainScore, .countsPlaces = true};
}

void ChampionRankView::reqRanking() {
    ChampionController::get().reqChampionRank();
}

void ChampionRankView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Champion_Rank_List, &ChampionRankView::onUpdateRankList);
    addGlobalEventHandler(Event::ARENA_LIKE_INFO_UPDATE, &ChampionRankView::onLikeInfoUpdate);
    // Stores the new count only. The rows take it up the next time onLikeInfoUpdate hands the list
    // over.
    addGlobalEventHandler(Event::Champion_Update_Worship, [this](const ChampionWorship& worship) {
        onUpdateWorship(worship.player_id, worship.worship_count);
    });
}

void ChampionRankView::active() {
    _ranks->jumpToTop();
    // Draws the own row from what is kept, so it is filled before the answer to reqRanking comes.
    updateMyRankInfo();
    reqRanking();
}

void ChampionRankView::onUpdateRankList(const std::vector<ChampionRankEntry>& rankList) {
    _rankList = rankList;
    const auto* own = findBy(_rankList, &ChampionRankEntry::player_id, KingData::get().getPlayerId());
    // A copy, because the pointer leads into _rankList and would dangle once the next answer
    // replaces that list.
    _myRankInfo = own ? std::optional(*own) : std::nullopt;
    updateMyRankInfo();
    showEmptyNotice(*_ranks, _rankList.empty(), getLook().nobody);
    // Fills the rows as well: this is the one place that passes _rankList to the list widget.
    onLikeInfoUpdate();
}

void ChampionRankView::onLikeInfoUpdate() {
    _ranks->setItems(_rankList,
                     [this](Widget& row, const ChampionRankEntry& entry, int index) { fillRow(row, entry, index); });
}

void ChampionRankView::onUpdateWorship(const PlayerId& player, Amount count) {
    // A player outside the kept ranking is passed over.
    if (ChampionRankEntry* entry = findBy(_rankList, &ChampionRankEntry::player_id, player))
        entry->worship_count = count;
}

RankedPlayer ChampionRankView::toRankedPlayer(const ChampionRankEntry& entry, int index) const {
    const int place = index + 1;
    // Among the first three the place counts, so that tied players do not share a medal: ranks 1,
    // 1, 3 show as 1, 2, 3. Further down the entry's own rank stands: rank 9 at index 4 shows 9,
    // or 5 where the look counts places.
    const bool hasMedal = entry.rank <= kMedals && place <= kMedals;
    return {.rank = hasMedal || getLook().countsPlaces ? place : entry.rank,
            .id = entry.player_id,
            .name = entry.player_name,
            .head = entry.player_head,
            .level = entry.player_lvl};
}

void ChampionRankView::fillRow(Widget& row, const ChampionRankEntry& entry, int index) const {
    showRankedPlayer(row, toRankedPlayer(entry, index), {.opensCard = true});
    showValues(row, entry.player_fight, lang(getLook().score, entry.score));
    const Ref<Widget> like = row.find("btn_like");
    showLikes(like, entry.worship_count, !ArenaController::get().getModel().hasLiked(entry.player_id));
    // Captures the id by value, since the click comes later, when the entry may already have been
    // replaced.
    like->setClickHandler(detached([id = entry.player_id] { ChampionController::get().reqWorshipPlayer(id); }));
}

void ChampionRankView::updateMyRankInfo() {
    const KingData& king = KingData::get();
    // Without a rank a default entry supplies the score and the likes. Name, head, level and power
    // come from KingData either way, so they do not depend on the ranking's answer.
    const ChampionRankEntry own = _myRankInfo.value_or(ChampionRankEntry());
    const Ref<Widget> row = find("wt_my_rank");
    showRankedPlayer(
        *row, {.rank = own.rank, .name = king.getPlayerName(), .head = king.getHead(), .level = king.getLevel()});
    // Has to follow showRankedPlayer, which was given the default entry's rank.
    if (!_myRankInfo) row->find<Label>("lbl_rank")->setText("");
    showValues(*row, king.getFight(), lang(getLook().score, own.score));
    showLikes(row->find("btn_like"), own.worship_count, false);
}

void ChampionRankAwardView::bindAllEvents() {
    bindHelpButton(find("btn_tip"), kMergedHelp);
}

void ChampionRankAwardView::active() {
    const bool isMerged = KingData::get().getIsMergeServer();
    find("btn_tip")->setVisible(isMerged);
    const auto bands = ConfigManager::getChampionAwardsCfg().rows();
    const auto fill = [isMerged](Widget& row, const ChampionAwardCfg& band, int index) {
        const int place = index + 1;
        showRank(row, place);
        // From the fourth band on, the text is the band's own label and not its position in the
        // table.
        if (place > kMedals) row.find<Label>("lbl_rank")->setText(band.getLabel());
        ItemCounts awards = band.getAwards(isMerged);
        // Reverses a local copy, so the configured order stays as it is for the next row or
        // opening.
        std::ranges::reverse(awards);
        showAwards(row.find("lv_awardList"), awards);
    };
    find<List>("pgv_rank")->setItems(std::vector(bands.begin(), bands.end()), fill);
}
