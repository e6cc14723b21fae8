/*
 * Fills the lists around a guild war: the pairings, the ranking, the awards by rank and the boxes.
 * The awards come from the config, the others from a packet handed to active. The ranking is
 * sorted once and then feeds the podium, the player's own row and the list, in that order. The box
 * view alone keeps its packet, because its cells and their clicks read the box type and whether
 * the player has opened one; both have to be set before the cells are filled.
 */
#include "package/guild/war/view/GuildWarListViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/AwardRow.h"
#include "package/common/Countdown.h"
#include "package/common/EmptyNotice.h"
#include "package/common/HelpButton.h"
#include "package/global/KingData.h"
#include "package/guild/war/GuildWarController.h"
#include "package/guild/war/GuildWarTables.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kMatchTips{17033}, kNoMatches{17036};
constexpr TextId kFighting{58042}, kDrawn{58043}, kDecided{58044}, kServer{58045}, kGuildRank{17039};
constexpr TextId kNoRanks{821}, kUnranked{12007};
constexpr TextId kBoxTips{17027}, kNoBoxes{17025}, kOpened{17081}, kTimeLeft{17080};
constexpr TextId kWinnerHead{17079}, kLoserHead{17078};
constexpr auto kWinnerBox = "png/guildwar/guildwar_4.png", kLoserBox = "png/guildwar/guildwar_3.png";

// The guild name is a reference into the match, so a side must not outlive the record it was made
// from. It is built for a single call of showSide.
struct MatchSide {
    std::string_view block;
    const std::string& guild;
    int serverId, rank;
    bool hasWon;
};

void showSide(const Widget& row, const MatchSide& side) {
    const Ref<Widget> block = row.find(side.block);
    const std::string zone = LoginController::get().getModel().getServerZone(side.serverId);
    block->find<Label>("lab_guild")->setText(side.guild);
    block->find<Label>("lab_server")->setText(lang(kServer, zone, LoginModel::getServerName(side.serverId)));
    block->find<Label>("lab_guildRank")->setText(lang(kGuildRank, side.rank));
    block->find("img_winner")->setVisible(side.hasWon);
}

std::string resultOf(const GuildWarMatch& match) {
    switch (match.state) {
        case GuildWarMatch::Fighting: return lang(kFighting);
        // A draw is read from the first side's result alone. Any other result counts as decided,
        // and the winner's picture tells who won.
        case GuildWarMatch::Decided: return lang(match.result_1 == GuildWarMatch::Drawn ? kDrawn : kDecided);
        default: return "";
    }
}

void showMatch(const Widget& row, const GuildWarMatch& match) {
    // Results count only once the match is decided, so one still being fought marks no winner.
    // With result_1 at 1 and result_2 at anything else, the first side alone gets the picture.
    const bool isDecided = match.state == GuildWarMatch::Decided && match.result_1 != GuildWarMatch::Drawn;
    row.find<Label>("lab_result")->setText(resultOf(match));
    showSide(row, {"wt_side1", match.guild_name_1, match.server_id_1, match.guild_rank_1,
                   isDecided && match.result_1 == GuildWarMatch::Won});
    showSide(row, {"wt_side2", match.guild_name_2, match.server_id_2, match.guild_rank_2,
                   isDecided && match.result_2 == GuildWarMatch::Won});
}

// Carries what the podium and the common part of a row need. Stars and score have no place in it,
// so fillRank sets those itself.
RankedPlayer toPlayer(const GuildWarRank& entry) {
    return {.rank = entry.rank,
            .id = entry.player_id,
            .name = entry.player_name,
            .head = entry.head,
            .level = entry.player_lvl};
}

void fillRank(Widget& row, const GuildWarRank& entry) {
    showRankedPlayer(row, toPlayer(entry));
    row.find<Label>("lab_stars")->setText(entry.star);
    row.find<Label>("lab_score")->setText(entry.score);
}

}  // namespace

void GuildWarBattleListView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kMatchTips);
}

void GuildWarBattleListView::active(const SC_GET_GUILD_BATTLE_MATCH_LIST& matches) {
    // An empty list is how the packet says that the own guild has no match. The call of front
    // below relies on this check, as it is undefined for an empty vector.
    const bool takesPart = !matches.myList.empty();
    const Ref<Widget> own = find("wt_own");
    own->setVisible(takesPart);
    find("lab_noPart")->setVisible(!takesPart);
    if (takesPart) showMatch(*own, matches.myList.front());
    setItemsOrNotice(*find<List>("pgv_matches"), matches.otherList, &showMatch, kNoMatches, ScrollPosition::Reset);
}

void GuildWarRankView::active(const SC_GET_GUILD_BATTLE_RANK& packet) {
    showRanking(packet.list);
}

// Takes its own copy, as the list is sorted here and moved away at the end.
void GuildWarRankView::showRanking(std::vector<GuildWarRank> list) {
    sortBy(list, &GuildWarRank::rank);
    showBest(mapped(list, &toPlayer));
    // The entry points into `list`, so this has to be done before the move below. It is null when
    // the player is not ranked.
    showOwnRow(findBy(list, &GuildWarRank::player_id, KingData::get().getPlayerId()));
    setItemsOrNotice(*find<List>("pgv_rank"), std::move(list), &fillRank, kNoRanks, ScrollPosition::Reset);
}

// Private but virtual: a derived ranking can replace the podium, and showRanking still calls it at
// the right moment. It gets all players in the order of rank, not just the best.
void GuildWarRankView::showBest(const std::vector<RankedPlayer>& players) {
    showPodium(*find("wt_podium"), players, EmptyPlace::Hidden);
}

void GuildWarRankView::showOwnRow(const GuildWarRank* entry) {
    const KingData& king = KingData::get();
    const Ref<Widget> row = find("wt_my_rank");
    showRankedPlayer(*row, {.id = king.getPlayerId(), .name = king.getPlayerName(), .head = king.getHead()});
    // Name and head come from the player's own data, so the row is filled even without an entry.
    // Rank 0 then goes with the text for the unranked, and stars and score stay empty.
    showRank(*row, entry ? entry->rank : 0, kUnranked);
    row->find<Label>("lab_stars")->setText(entry ? toText(entry->star) : "");
    row->find<Label>("lab_score")->setText(entry ? toText(entry->score) : "");
}

void GuildWarAwardListView::active() {
    const auto rows = ConfigManager::getGuildBattleRankCfg().rows();
    find<List>("pgv_awards")
        ->setItems(std::vector(rows.begin(), rows.end()), [](Widget& row, const auto& band, int index) {
            // Rows 0 to 2 show the ranks 1 to 3; from row 3 on, the band's own first and last
            // place are shown.
            constexpr int kMedals = 3;
            // The medals go by the row, whatever places it covers.
            index < kMedals ? showRank(row, index + 1) : showRankBand(row, band.min, band.max, BandMedal::None);
            showAwards(row.find("lv_awardList"), band.award);
        });
}

void GuildWarBoxListView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kBoxTips);
}

void GuildWarBoxListView::active(const SC_GET_GUILD_BATTLE_BOX& boxes) {
    // Stored before anything is drawn, since fillBox takes the box type from here and not from its
    // arguments.
    _boxes = boxes;
    const PlayerId& self = KingData::get().getPlayerId();
    // Both conditions are needed: a box counts as the player's only if it bears his id and is
    // opened.
    _hasOpen = findIf(_boxes.box_list, [&self](const GuildWarBox& box) {
        return box.player_id == self && box.state == GuildWarBox::Opened;
    });

    const bool hasBoxes = !_boxes.box_list.empty();
    const auto head = find<Label>("lab_head"), time = find<Label>("lab_time");
    head->setVisible(hasBoxes);
    head->setText(lang(_boxes.type == GuildWarBoxType::Winner ? kWinnerHead : kLoserHead));
    // The view can be filled again with a new packet. A countdown left running from before would
    // write over the text set next.
    stopCountdown(time);
    time->setText(hasBoxes && _hasOpen ? lang(kOpened) : "");
    // Runs only while there is a box to open and the player has opened none. It starts from the
    // time left by the server's clock, so the device's own clock does not matter.
    if (hasBoxes && !_hasOpen)
        startCountdown(
            time, _boxes.time - serverTime(),
            {.format = detached([](Seconds left) { return lang(kTimeLeft, TimeUtil::getHMSByTime(left)); })});
    const auto fill = [this](Widget& cell, const GuildWarBox& box) { fillBox(cell, box); };
    setItemsOrNotice(*find<List>("pgv_boxes"), _boxes.box_list, fill, kNoBoxes);
}

void GuildWarBoxListView::fillBox(Widget& cell, const GuildWarBox& box) {
    const bool isClosed = box.state == GuildWarBox::Closed;
    const auto picture = cell.find<Picturebox>("img_box");
    const Ref<Widget> item = cell.find("wt_item");
    picture->setVisible(isClosed);
    picture->setPicture(_boxes.type == GuildWarBoxType::Winner ? kWinnerBox : kLoserBox);
    // The box is copied into the handler, because the parameter is a reference that may be gone
    // when the click comes.
    onClick(picture, [this, box] { onBox(box); });
    cell.find<Label>("lab_name")->setText(isClosed ? "" : box.player_name);
    // Clears the cell instead of leaving it alone, so that an item drawn into it earlier does not
    // stay beside a closed box.
    if (isClosed)
        PropCell::clear(item);
    else
        PropItem::createItem(item, ItemCount{box.item_tid, box.item_num}, {.fit = true});
}

void GuildWarBoxListView::onBox(const GuildWarBox& box) const {
    // The flag is read at the click and changes only when active gets a packet. The request itself
    // marks nothing as opened.
    if (_hasOpen) return TipsController::get().showTips(kOpened);
    GuildWarController::get().reqOpenGuildBattleBox(box.box_id);
}
