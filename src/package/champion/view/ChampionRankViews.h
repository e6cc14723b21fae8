#pragma once

#include "core/mvc/BaseView.h"
#include "package/champion/ChampionScreens.h"
#include "package/common/RankBoard.h"
#include "package/viewmaster/BetweenBarsView.h"
#include "platform/qx/List.h"

/// The ranking of a tournament, as a page of its hall. The players like each other there.
class ChampionRankView : public BetweenBarsView {
public:
    static constexpr auto UI_FILENAME = "ui/champion_rank.ui";
    using BetweenBarsView::BetweenBarsView;
    void active();

protected:
    // The championship's; another tournament has its own.
    void addAllGlobalEventHandler() override;
    virtual void reqRanking();
    virtual void fillRow(Widget& row, const ChampionRankEntry& entry, int index) const;
    virtual void updateMyRankInfo();

    RankedPlayer toRankedPlayer(const ChampionRankEntry& entry, int index) const;
    void onUpdateRankList(const std::vector<ChampionRankEntry>& rankList);
    /// None while the player is not ranked.
    const std::optional<ChampionRankEntry>& getMyRankInfo() const { return _myRankInfo; }

    struct Look {
        TextId nobody, score;
        /// Rows count their places, whatever rank the entries name.
        bool countsPlaces = false;
    };
    virtual Look getLook() const;

private:
    void onLikeInfoUpdate();
    void onUpdateWorship(const PlayerId& player, Amount count);

    Ref<List> _ranks = find<List>("pgv_rank");
    std::vector<ChampionRankEntry> _rankList;
    std::optional<ChampionRankEntry> _myRankInfo;
};

/// The same as a dialog.
class ArenaChampionRankView : public ChampionRankView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_champion_rank.ui";
    using ChampionRankView::ChampionRankView;

private:
    Look getLook() const override;
};

/// What each final rank brings.
class ChampionRankAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_champion_rank_award.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
};
