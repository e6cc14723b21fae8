/*
 * Fills the list screens of the merge battle: link progress with its awards, the ranking, the log
 * and the defence record. The overview screen empties its list, asks the controller for the link
 * ranks and is filled when the event of the same name brings the packet, while its awards come
 * straight from the config. The other three lean on the guild war screens and replace just the
 * hooks where this battle differs.
 */
#include "package/mergeserver/view/MergeServerListViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/AwardRow.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/mergeserver/MergeServerEvents.h"
#include "package/mergeserver/MergeServerTables.h"
#include "package/props/view/PropHead.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kNotLinked{601050};
constexpr TextId kRecordTitle{601059}, kRecordLineUp{601010}, kAttacks{601056}, kWhen{601057}, kNoAttacks{601058};

/// The picture of a place goes by the row.
void showPlace(const Widget& row, int index) {
    // Counts from 2001, so row 0 shows common_2001.png and row 2 shows common_2003.png. Nothing
    // here caps the index, so a longer list needs further pictures in the same run.
    row.find("img_rank")->setPicture(fmt::format("common_{}.png", 2001 + index));
}

void fillServer(Widget& row, const MergeLinkRank& server, int index) {
    // One value of the progress field doubles as the sign for a finished link. It switches the row
    // from the bar and a red notice to the linked picture and a green time.
    const bool isLinked = server.value == MergeLinkRank::kLinked;
    showPlace(row, index);
    row.find<Label>("lab_name")->setText(server.name);
    row.find("img_linked")->setVisible(isLinked);
    row.find("wt_progress")->setVisible(!isLinked);
    row.find<ProgressBar>("pb_progress")->setValue(server.value);
    row.find<Label>("lab_progress")->setText(server.value);
    const auto time = row.find<Label>("lab_time");
    time->setText(isLinked ? TimeUtil::getRemainTime12(server.time) : lang(kNotLinked));
    time->setTextColor(isLinked ? ColorUtil::GREEN : ColorUtil::RED);
}

}  // namespace

void MergeServerOvervview::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::MergeServerOvervview, &MergeServerOvervview::showServers);
}

void MergeServerOvervview::active() {
    // Empties the list first, so that rows from an earlier opening don't stand there until the
    // reply comes.
    showServers({});
    MergeServerController::get().reqGetMergeBattleLinkRank();
    const auto awards = ConfigManager::getMergeBattleLinkRankCfg().rows();
    find<List>("pgv_awards")
        ->setItems(std::vector(awards.begin(), awards.end()), [](Widget& row, const auto& place, int index) {
            showPlace(row, index);
            showAwards(row.find("lv_awardList"), place.awards);
        });
    _tabs->show({.onChosen = whileAlive([this](int tab) { showPage(tab); })});
}

void MergeServerOvervview::showPage(int tab) {
    // A tab other than 0 or 1 would hide both pages.
    find("wt_servers")->setVisible(tab == 0);
    find("wt_awards")->setVisible(tab == 1);
}

void MergeServerOvervview::showServers(const SC_GET_MERGE_BATTLE_LINK_RANK& packet) {
    std::vector<MergeLinkRank> servers = packet.servers;
    // Must come before the rows are filled, since the place picture follows the row index and not
    // the rank in the record. The packet is const, hence the copy.
    sortBy(servers, &MergeLinkRank::rank);
    find<List>("pgv_servers")->setItems(std::move(servers), &fillServer);
}

void MergeServerRankView::active(const SC_GET_MERGE_BATTLE_RANK& packet) {
    showRanking(packet.list);
}

// The list may hold fewer than three players; tryAt then yields null and that place gets no head
// here.
void MergeServerRankView::showBest(const std::vector<RankedPlayer>& players) {
    constexpr std::array kHeads{"wt_first.img_head", "wt_second.img_head", "wt_third.img_head"};
    showPodium(*find("wt_podium"), players);
    // Other boards leave the levels out.
    for (int place = 0; place < std::ssize(kHeads); ++place)
        if (const RankedPlayer* player = tryAt(players, place))
            PropHead::createHead(find(at(kHeads, place)), player->head,
                                 {.lv = player->level, .playerId = player->id, .fit = true});
}

void MergeServerLogView::setUp() {
    find("lab_count")->setVisible(false);
    // Lays the rest out again now that the count is hidden.
    getRoot()->restack();
}

void MergeServerLogView::requestLog(GuildWarLogType type) {
    MergeServerController::get().reqGetMergeBattleLog(type);
}

void MergeServerDefRecrodView::setUp() {
    find<Label>("lab_title")->setText(lang(kRecordTitle));
    find<Label>("lab_lineUp")->setText(lang(kRecordLineUp));
    find<Label>("lab_attacks")->setText(lang(kAttacks));
    find<Label>("lab_when")->setText(lang(kWhen));
    find("wt_captions")->setVisible(true);
    getRoot()->restack();
}

TextId MergeServerDefRecrodView::getEmptyNotice() const {
    return kNoAttacks;
}

/// No stars are at stake here.
RecordLine MergeServerDefRecrodView::toLine(const GuildWarDefence& record) const {
    // The qualified call takes the guild war line as a base; an unqualified one would call this
    // override again without end.
    RecordLine line = GuildWarRecordView::toLine(record);
    line.note.clear();
    return line;
}
