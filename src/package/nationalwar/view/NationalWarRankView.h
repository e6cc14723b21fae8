#pragma once

#include <map>

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/nationalwar/NationalWarProtocol.h"

/// The rankings of the war, the servers' and those of the players, and on another page what each of them pays.
class NationalWarRankView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/national_war_rank.ui";
    using BaseView::BaseView;
    void active();

private:
    enum Page { Ranking, Awards };
    /// In words, as a row shows it.
    struct Entry {
        int rank = 0;
        std::string server, name, value;
    };

    void addAllGlobalEventHandler() override;

    void show(bool asksServer);
    void showServers();
    void showPlayers();
    void showEntries(std::vector<Entry> entries, const Entry& own);
    void showAwardTable();
    void showOwnAward(const std::vector<NationalRankBandCfg>& bands);
    void onRankList(const SC_NATIONAL_RANK_LIST& ranking);

    static void fillEntry(const Widget& row, const Entry& entry);

    bool isOfServers() const { return getKind() == 0; }
    int getKind() const { return _kinds->getChosen().value_or(0); }
    Page getPage() const { return static_cast<Page>(_pages->getChosen().value_or(Ranking)); }
    int getOwnRank() const;

    Ref<TabStrip> _pages = TabStrip::create(findNumbered("sc_tab"));
    Ref<TabStrip> _kinds = TabStrip::create(find<List>("pgv_tab"));
    /// The last of each kind that has come.
    std::map<int, SC_NATIONAL_RANK_LIST> _rankings;
    /// That of the player's server when its ranking was last drawn.
    int _serverRank = 0;
    /// Which of a kind's award tables holds, from 1.
    int _awardTable = 1;
};
