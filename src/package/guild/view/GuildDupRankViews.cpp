/*
 * Draws the damage ranking of a guild boss, the awards for its places and the popup after a
 * victory. The ranking view sends a request in active() and stays empty until UpdateGuildDupRank
 * brings the answer to onRanking(), which sorts it, fills the list, the podium and the player's
 * own row, and collects the ids he has praised. The award view and the popup send no request: one
 * reads the boss's config from the model, the other the battle result it is given.
 */
#include "package/guild/view/GuildDupRankViews.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/AwardRow.h"
#include "package/common/Holdings.h"
#include "package/common/RankBoard.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/GuildTables.h"
#include "package/guild/model/GuildModel.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kPraisedAlready{782}, kUnranked{12007};
constexpr TextId kTotalDamage{790}, kContribution{791}, kCoins{792};
constexpr int kSecondsShown = 5;

// Places count from 1, so callers pass the index plus one.
RankedPlayer playerOf(const GuildDupRankEntry& entry, int rank) {
    return {.rank = rank, .id = entry.player_id, .name = entry.player_name, .head = entry.head, .level = entry.lvl};
}

}  // namespace

void GuildDupRankView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateGuildDupRank, &GuildDupRankView::onRanking);
}

void GuildDupRankView::active(int dupId) {
    _dupId = dupId;
    // onRanking() adds to this set and doesn't empty it, so the praises for the last boss have to
    // go here.
    _praised.clear();
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    find<List>("pgv_rank")->setItemCount(0);
    find("wt_my_rank")->setVisible(false);
    GuildController::get().reqGuildDupRank(dupId);
}

void GuildDupRankView::onRanking(const SC_GUILD_DUP_RANK& answer) {
    // A copy, because the answer is const and the places come from sorting: damages of 300, 900
    // and 500 give place 1 to 900, 2 to 500 and 3 to 300.
    std::vector<GuildDupRankEntry> ranking = answer.harmRankList;
    sortByDescending(ranking, &GuildDupRankEntry::hurt);
    _praised.insert(answer.praiseList.begin(), answer.praiseList.end());

    find<List>("pgv_rank")->setItems(ranking, [this](Widget& row, const GuildDupRankEntry& entry, int index) {
        showRankedPlayer(row, playerOf(entry, index + 1), {.opensCard = true});
        row.find<Label>("lab_harm")->setText(entry.hurt);
        row.find<Label>("lab_praise")->setText(entry.praise);
        row.find("btn_praise")->setGray(_praised.contains(entry.player_id));
        // The id is copied into the handler, since `entry` is a reference that need not outlive
        // this call.
        onClick(row.find("btn_praise"), [this, id = entry.player_id] { praise(id); });
    });
    std::vector<RankedPlayer> players;
    for (const GuildDupRankEntry& entry : ranking)
        players.push_back(playerOf(entry, static_cast<int>(players.size()) + 1));
    showPodium(*find("wt_podium"), players);
    showOwnRow(ranking);
}

// Looks for the player's id in the sorted ranking, so index 3 shows place 4. If he isn't there,
// his name, head and level come from KingData, with the unranked text and a damage of 0.
void GuildDupRankView::showOwnRow(const std::vector<GuildDupRankEntry>& ranking) {
    const KingData& king = KingData::get();
    const Ref<Widget> row = find("wt_my_rank");
    row->setVisible(true);
    const auto place = indexOf(mapped(ranking, &GuildDupRankEntry::player_id), king.getPlayerId());
    if (place) {
        showRankedPlayer(*row, playerOf(ranking[*place], *place + 1), {.opensCard = true});
    } else {
        showRankedPlayer(
            *row,
            {.id = king.getPlayerId(), .name = king.getPlayerName(), .head = king.getHead(), .level = king.getLevel()});
        showRank(*row, 0, kUnranked);
    }
    row->find<Label>("lab_harm")->setText(place ? ranking[*place].hurt : 0);
}

// Marks nothing itself: the button turns grey once a new ranking arrives with this player in its
// praise list. A grey button keeps its handler, and a click on it ends in the tip.
void GuildDupRankView::praise(const PlayerId& playerId) {
    if (_praised.contains(playerId)) return TipsController::get().showTips(kPraisedAlready);
    GuildController::get().reqGuildDupPraise(playerId, _dupId);
}

void GuildDupRankAwardView::active(int dupId) {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    // Null for a boss the model doesn't have; the list then gets no rows.
    const GuildDupVo* boss = GuildController::get().getModel().getGuildDupVo(dupId);
    find<List>("pgv_award")
        ->setItems(boss ? boss->getConfig()->rank_awards : std::vector<GuildDupRankAwardCfg>{},
                   [](Widget& row, const GuildDupRankAwardCfg& band, int index) {
                       constexpr int kMedals = 3;
                       // The medals go by the row, whatever places it covers.
                       index < kMedals ? showRank(row, index + 1)
                                       : showRankBand(row, band.min, band.max, BandMedal::None);
                       showAwards(row.find("wt_items"), band.award);
                   });
}

void GuildDupBattleSuccView::active(const BattleResult& result) {
    showResult(result, "E10001_QM", {210, 60});
    find<Label>("lab_harm")->setText(lang(kTotalDamage, result.battle->getTotalDamage()));
    showAward("rlab_contribute", kContribution, GuildDefine::kContributionTid);
    showAward("rlab_coin", kCoins, Holdings::kCoinTid);
    if (const Ref<HeroBattleVo> best = result.battle->getMvpHero())
        PropHero::createHead(find("wt_hero"), best->getTid(), {.star = best->getStar(), .lv = best->getLev()});
    closeAfter(kSecondsShown);
}

// Hides the line when the result has no item with this tid, so a victory without coins shows no
// line for them instead of a zero.
void GuildDupBattleSuccView::showAward(std::string_view line, TextId text, int tid) {
    const ServerItem* award = findBy(getResult().items, &ServerItem::tid, tid);
    const auto label = find<RichLabel>(line);
    label->setVisible(award != nullptr);
    if (award) label->setText(lang(text, PathUtil::getItemIconPath(tid), award->num));
}

void GuildDupBattleSuccView::onHarmClickHandler() {
    ResultPopup::onHarmClickHandler();
    close();
}
