/*
 * Draws two pages for the chosen kind of ranking, the places themselves and the awards they earn.
 * A choice on either tab strip leads to show(true), which draws what is already at hand and then
 * asks the server if the kind is one of players. The answer arrives in onRankList(), is kept in
 * _rankings by kind and drawn with show(false), so that an answer never sets off another request.
 * Kind 0, the servers, is built from the model instead, and its drawing leaves the own place in
 * _serverRank for the award page.
 */
#include "package/nationalwar/view/NationalWarRankView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/common/RankBoard.h"
#include "package/global/KingData.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kMyServer{606823}, kMyRank{17510};

const NationalWarModel& model() {
    return NationalWarController::get().getModel();
}

}  // namespace

void NationalWarRankView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::NationalWar_RankList, &NationalWarRankView::onRankList);
}

void NationalWarRankView::active() {
    // At least 1, because showAwardTable() takes 1 off for its index: an open number of 0 still
    // gives table 1, at index 0.
    _awardTable = std::max(model().getOpenNum(), 1);
    // Both strips share this and ignore the index they are given, since show() reads kind and page
    // from the strips themselves. The lists go back to the top because their rows now belong to
    // another choice.
    const auto showAndAsk = [this](int) {
        show(true);
        for (const char* list : {"pgv_list", "pgv_award"}) find<List>(list)->jumpToTop();
    };
    const std::vector<std::string> titles =
        mapped(NationalWarDefine::RANK_LIST, [](const auto& kind) { return lang(kind.tabName); });
    _kinds->show({.titles = titles,
                  .sound = CommonSound::kTab,
                  .chosenSound = CommonSound::kTab,
                  .onChosen = whileAlive(showAndAsk)});
    _pages->show({.sound = CommonSound::kTab, .onChosen = whileAlive(showAndAsk)});
    Game().Audio.play(CommonSound::kTab);
}

/// Draws the chosen kind on the chosen page.
void NationalWarRankView::show(bool asksServer) {
    const NationalWarDefine::RankKind& kind = at(NationalWarDefine::RANK_LIST, getKind());
    find<StateContainer>("sc_page")->setState(getPage());
    // Headings go by position: the first label found takes entry 0 of topTabList, the next entry
    // 1.
    for (int column = 0; const Ref<Label>& head : findNumbered<Label>("lab_head"))
        head->setText(lang(at(kind.topTabList, column++)));
    for (const char* flag : {"wt_myRank.lab_ribbon", "wt_myAward.lab_ribbon"})
        find<Label>(flag)->setText(lang(isOfServers() ? kMyServer : kMyRank));

    if (getPage() == Awards) {
        showAwardTable();
        // The award page needs no more than the own rank, so a kind that has come once is not
        // asked for again. The ranking page asks at each choice.
        asksServer = asksServer && !_rankings.contains(getKind());
    } else if (isOfServers()) {
        showServers();
    } else {
        showPlayers();
    }
    // Asked after the drawing, so the last known ranking stands there until the answer replaces
    // it.
    if (asksServer && !isOfServers()) NationalWarController::get().reqNationalWarRank(getKind());
}

void NationalWarRankView::showServers() {
    const int ownServer = model().getMyServerId();
    Entry own{.server = toText(ownServer), .name = KingData::get().getPlayerName(), .value = "0"};
    std::vector<Entry> entries;
    // Cleared first, so that a server missing from the ranking does not keep the place of an
    // earlier drawing.
    _serverRank = 0;
    for (const NationalWarServerVo& server : model().getServerRanking()) {
        const std::string zone = LoginController::get().getModel().getServerZone(server.server_id);
        // The place is the position in the model's list: the size before the push is 0 for the
        // first server, which gives rank 1.
        entries.push_back({.rank = static_cast<int>(entries.size()) + 1,
                           .server = lang(CommonText::kServerZone, zone),
                           .name = toText(model().getCityListByServerId(server.server_id).size()),
                           .value = model().getScoreText(server, ColorUtil::TINT_STR_GREEN)});
        if (server.server_id != ownServer) continue;
        // A copy, which stays valid while the vector grows and after it is moved away below.
        own = entries.back();
        _serverRank = own.rank;
    }
    showEntries(std::move(entries), own);
}

void NationalWarRankView::showPlayers() {
    const SC_NATIONAL_RANK_LIST ranking = getOr(_rankings, getKind());
    std::vector<Entry> entries;
    for (const NationalRankEntry& player : ranking.list)
        entries.push_back({static_cast<int>(entries.size()) + 1, getNationalServerName(player.server_id),
                           player.player_name, toText(player.value)});
    // The own row comes from the rank and value sent beside the list, so the player need not be
    // among its entries.
    showEntries(std::move(entries), {ranking.rank, getNationalServerName(model().getMyServerId()),
                                     KingData::get().getPlayerName(), toText(ranking.value)});
}

void NationalWarRankView::showEntries(std::vector<Entry> entries, const Entry& own) {
    setItemsOrNotice(*find<List>("pgv_list"), std::move(entries), &fillEntry);
    fillEntry(*find("wt_myRank"), own);
}

void NationalWarRankView::fillEntry(const Widget& row, const Entry& entry) {
    showRank(row, entry.rank);
    row.find<Label>("lab_server")->setText(entry.server);
    row.find<Label>("lab_name")->setText(entry.name);
    row.find<RichLabel>("rlab_value")->setText(UIUtil::getCenterText(entry.value));
}

void NationalWarRankView::showAwardTable() {
    // The table is held to the last one configured: with _awardTable 5 and three tables, min(5, 3)
    // - 1 gives index 2. Without a config or tables the bands stay empty, and so do the awards.
    const auto awards = ConfigManager::getNationalWarRankAwardConfig(at(NationalWarDefine::RANK_LIST, getKind()).index);
    std::vector<NationalRankBandCfg> bands;
    if (awards && !awards->reward.empty())
        bands = at(awards->reward, std::min<int>(_awardTable, std::ssize(awards->reward)) - 1).reward;
    // This has to come before the next call, which moves the bands away.
    showOwnAward(bands);
    find<List>("pgv_award")->setItems(std::move(bands), [](Widget& row, const NationalRankBandCfg& band, int index) {
        constexpr int kMedals = 3;
        // The medals go by the row, whatever places it covers.
        index < kMedals ? showRank(row, index + 1) : showRankBand(row, band.rank_begin, band.rank_end);
        showAwards(row.find("lv_awardList"), band.reward);
    });
}

void NationalWarRankView::showOwnAward(const std::vector<NationalRankBandCfg>& bands) {
    const int rank = getOwnRank();
    // Both ends of a band count, so a band from 4 to 10 holds ranks 4 and 10. The pointer leads
    // into bands and is used only within this call.
    const NationalRankBandCfg* own = findIf(
        bands, [rank](const NationalRankBandCfg& band) { return band.rank_begin <= rank && rank <= band.rank_end; });
    showRank(*find("wt_myAward"), rank);
    // Rank 0 means no place, and the test for it keeps a band that might reach down to 0 from
    // paying.
    showAwards(find("wt_myAward.lv_awardList"), own && rank > 0 ? own->reward : ItemCounts());
}

int NationalWarRankView::getOwnRank() const {
    return isOfServers() ? _serverRank : getOr(_rankings, getKind()).rank;
}

void NationalWarRankView::onRankList(const SC_NATIONAL_RANK_LIST& ranking) {
    // Kept even when another kind is on show, so a later choice of this kind has something to draw
    // at once.
    _rankings[ranking.type] = ranking;
    if (!isOfServers() && ranking.type == getKind()) show(false);
}
