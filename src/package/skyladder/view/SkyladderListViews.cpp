/*
 * Fills three list windows: the ranks, the awards for each band of ranks, and the recorded fights.
 * The rank and record windows get their rows as arguments, while the award window reads the config
 * table and the rank in the model. The first two also serve another contest, and a type in their
 * arguments decides which player card opens or which controller is asked. Turning to the other tab
 * of the records only sends a request; the new list comes in through active().
 */
#include "package/skyladder/view/SkyladderListViews.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/common/RankBands.h"
#include "package/common/RankBoard.h"
#include "package/global/KingData.h"
#include "package/props/view/PropHead.h"
#include "package/skyladder/SkyladderController.h"
#include "package/skyladder/SkyladderTables.h"
#include "package/skyladder/model/SkyladderModel.h"
#include "package/tips/TipsController.h"
#include "package/uncommonstep/UncommonStepController.h"

using SkyladderDefine::RankListType;
using SkyladderDefine::ReportList;

namespace {

constexpr TextId kUnranked{12007}, kNoGuild{849}, kNoGuildYet{28023}, kGuild{22050}, kBestRank{28022}, kRank{17507};
constexpr TextId kSameRank{28024}, kNewRank{28025}, kRankNumber{28026}, kFellTo{28027};
constexpr TextId kAttackWon{13004}, kAttackLost{13005}, kDefenceWon{13006}, kDefenceLost{13007};
constexpr auto kWonPicture = "txt_cn_common_90012.png", kLostPicture = "txt_cn_common_90013.png";
// A record's result is told from the left side, which is the attacker's. Any other value counts as
// a win for the right side.
constexpr int kLeftWon = 1;

// The caller chooses the text for an empty guild name, because the player's own row words it
// differently from the rows of others.
std::string getGuildLine(const std::string& guild, TextId none) {
    return guild.empty() ? lang(none) : worded("{}:{}", lang(kGuild), guild);
}

void fillRank(Widget& row, const LadderRankRow& player, RankListType type) {
    showRankedPlayer(row,
                     {.rank = player.rank,
                      .id = player.player_id,
                      .name = nameWithZone(player.server_id, player.player_name),
                      .head = player.head,
                      .frame = player.head_bg,
                      .level = player.level},
                     {.opensCard = true,
                      .funType = type == RankListType::SkyLadderRank ? CardFunType::Ladder : CardFunType::KingTier});
    row.find<Label>("lbl_fight")->setText(player.power);
    row.find<Label>("lbl_guild")->setText(getGuildLine(player.guild_name, kNoGuild));
}

// Type 0 is an unchanged rank and 1 a new one; every other type is read as a fall. A fall to rank
// 57 gives kFellTo followed by kRankNumber with 57, and a fall to rank 0 gives kFellTo followed by
// kUnranked.
std::string getRankChange(const VideoEntry& record, int rank) {
    switch (record.rank_type) {
        case 0: return lang(kSameRank);
        case 1: return lang(kNewRank, rank);
        default: return lang(kFellTo) + (rank == 0 ? lang(kUnranked) : lang(kRankNumber, rank));
    }
}

void showPlayButton(Widget& row, const BattleId& battleId) {
    // The id is copied into the handler, because the tap comes after the reference to the record
    // has ended.
    row.find("btn_video")->setClickHandler(detached([battleId] { BattleController::get().reqBattleVideo(battleId); }));
}

void showSide(Widget& side, const BattlePlayerInfo& player, bool hasWon) {
    PropHead::createHead(side.find("img_head"), player.player_head, {.fit = true});
    side.find<Label>("lbl_name")->setText(nameWithZone(player.server_id, player.player_name));
    side.find<Label>("lbl_rank")->setText(worded("{}:{}", lang(kRank), player.rank));
    side.find("img_result")->setPicture(hasWon ? kWonPicture : kLostPicture);
}

void fillTop(Widget& row, const VideoEntry& record) {
    const bool leftWon = record.result == kLeftWon;
    showPlayButton(row, record.battle_id);
    row.find<Label>("lbl_time")->setText(TimeUtil::getTimeStrYMDHM(record.time));
    // A side that the record lacks is shown from an empty BattlePlayerInfo, as reading an empty
    // optional would be undefined. The right side gets the negated result, so exactly one side has
    // the picture of the winner.
    showSide(*row.find("wt_left"), record.attack_player_info.value_or(BattlePlayerInfo{}), leftWon);
    showSide(*row.find("wt_right"), record.def_player_info.value_or(BattlePlayerInfo{}), !leftWon);
}

}  // namespace

void SkyladderRankView::active(const SkyladderRankArgs& args) {
    showOwnRow(args);
    setItemsOrNotice(
        *find<List>("pgv_rank"), args.rankList,
        [type = args.rankType](Widget& row, const LadderRankRow& player) { fillRank(row, player, type); }, {},
        ScrollPosition::Reset);
}

void SkyladderRankView::showOwnRow(const SkyladderRankArgs& args) {
    const KingData& king = KingData::get();
    const Ref<Widget> row = find("wt_my_rank");
    // The own row is built from KingData and not from the rank list, so it can be filled for a
    // player who is not in that list. A rank that hasRank() turns down is passed on as 0.
    showRankedPlayer(*row, {.rank = hasRank(args.rank) ? args.rank : 0,
                            .id = king.getPlayerId(),
                            .name = king.getPlayerName(),
                            .head = king.getHead(),
                            .frame = king.getHeadFrame(),
                            .level = king.getLevel()});
    row->find<Label>("lbl_fight")->setText(king.getFight());
    row->find<Label>("lbl_guild")->setText(getGuildLine(king.getHasGuild() ? king.getGuildName() : "", kNoGuildYet));

    const auto best = find<Label>("lbl_bestRank");
    // Two cases are kept apart: without a value there is no best rank to speak of and the label is
    // emptied, while a value that is no rank shows the text for none.
    if (!args.rankMax) return best->setText("");
    best->setText(hasRank(*args.rankMax) ? worded("{}:{}", lang(kBestRank), *args.rankMax) : lang(CommonText::kNone));
}

void SkyladderRankAwardView::active() {
    const auto bands = ConfigManager::getSkyladderAwardCfg();
    // The rows are copied because sorting must not touch the config table, and the list then runs
    // from the best band to the worst.
    std::vector<RankAwardCfg> rows(bands.rows().begin(), bands.rows().end());
    sortBy(rows, &RankAwardCfg::min);
    find<List>("pgv_rank")->setItems(std::move(rows), [](Widget& row, const RankAwardCfg& band) {
        showRankBand(row, band.min, band.max, BandMedal::OfFirstRank);
        showAwards(row.find("lv_awardList"), band.rank_awards);
    });

    const int rank = SkyladderController::get().getModel().getRank();
    const bool isRanked = hasRank(rank);
    showRank(*find("wt_own"), isRanked ? rank : 0, kUnranked);
    // 0 stands for an unranked player here as well. Where no band is found, the row is given an
    // empty set of awards, so nothing from an earlier opening stays in it.
    const auto band = findRankBand(bands, isRanked ? rank : 0, 0);
    showAwards(find("wt_own.lv_awardList"), band ? band->rank_awards : ItemCounts{});
}

void SkyLadderVideoView::active(const SkyLadderVideoArgs& args) {
    // Has to be set before the tabs are shown: chooseList() compares with it, and the tab of the
    // list that has just arrived must not ask for that list again.
    _index = args.index;
    _funType = args.funType;
    std::vector<VideoEntry> records = args.videoList;
    sortByDescending(records, &VideoEntry::time);

    const bool isOwn = _index == ReportList::Own;
    const auto own = find<List>("pgv_my"), top = find<List>("pgv_god");
    const auto fillOwnRow = [this](Widget& row, const VideoEntry& record) { fillOwn(row, record); };
    // Both lists are set at each opening, and the one that these records do not belong to is
    // emptied, so it cannot show old rows under the other tab.
    setItemsOrNotice(*own, isOwn ? records : std::vector<VideoEntry>{}, fillOwnRow, {}, ScrollPosition::Reset);
    setItemsOrNotice(*top, isOwn ? std::vector<VideoEntry>{} : records, &fillTop, {}, ScrollPosition::Reset);
    // Tabs count from 0 and ReportList from 1. Own, which is 1, starts on tab 0, and tab 1 turns
    // into Top, which is 2.
    _tabs->show({.start = static_cast<int>(_index) - 1,
                 .onChosen = whileAlive([this](int tab) { chooseList(ReportList{tab + 1}); })});
}

// Switches the visible list at once, then asks the server if the records held are not of that
// list. _index stays as it is here and changes only in active(), so turning back before the answer
// arrives sends nothing.
void SkyLadderVideoView::chooseList(ReportList list) {
    find("wt_my")->setVisible(list == ReportList::Own);
    find("wt_god")->setVisible(list == ReportList::Top);
    if (list == _index) return;
    if (_funType == TeamVideoFunType::Dianfeng)
        UncommonStepController::get().reqGetZzdwsLog(static_cast<int>(list));
    else
        SkyladderController::get().reqVideoList(list);
}

void SkyLadderVideoView::fillOwn(Widget& row, const VideoEntry& record) {
    // value_or() returns a copy, so both sides are kept in locals that the references own and
    // opponent can bind to.
    const BattlePlayerInfo left = record.attack_player_info.value_or(BattlePlayerInfo{});
    const BattlePlayerInfo right = record.def_player_info.value_or(BattlePlayerInfo{});
    const bool isAttacker = left.player_id == KingData::get().getPlayerId();
    const BattlePlayerInfo &own = isAttacker ? left : right, &opponent = isAttacker ? right : left;
    // True when the attacker's win and the player's being the attacker agree. With result 1 an
    // attacking player has won and a defending one has lost; with any other result the defending
    // player has won, since false equals false.
    const bool hasWon = (record.result == kLeftWon) == isAttacker;

    showPlayButton(row, record.battle_id);
    onClick(row.find("btn_share"), [id = record.battle_id](const qx::WidgetEventArgs& tap) {
        // The position is read at the tap and not when the row is filled, because the list may
        // have scrolled in between. The share view goes one button width to the left of the
        // centre: a button 60 wide with its centre at x 300 gives 240, at the same height.
        const Rect button = tap.widget->getScreenRect();
        TipsController::get().openShareView(id, button.center() - Vec2(button.width, 0));
    });
    row.find<Label>("lbl_time")->setText(TimeUtil::getTimeStrYMDHM(record.time));
    // The rank comes from the player's own side of the record, whichever side that was.
    row.find<Label>("lbl_change")->setText(getRankChange(record, own.rank));
    const auto result = row.find<Label>("lbl_result");
    result->setText(lang(isAttacker ? (hasWon ? kAttackWon : kAttackLost) : (hasWon ? kDefenceWon : kDefenceLost)));
    result->setTextColor(hasWon ? ColorUtil::TINT_GREEN : ColorUtil::TINT_RED);

    PropHead::createHead(row.find("img_head"), opponent.player_head, {.fit = true});
    row.find<Label>("lbl_name")->setText(nameWithZone(opponent.server_id, opponent.player_name));
    row.find<Label>("lbl_fight")->setText(opponent.power);
}
