#pragma once

#include "package/arena/ArenaTables.h"
#include "package/viewmaster/TabPageView.h"
#include "platform/qx/Label.h"

class RankInfoVo;

/// Everybody in the order of their scores, with likes to give.
class ArenaRankView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_rank.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void showRanks();
    void showOwnRow();
};

/// The awards of each band of ranks, and those for the player's own rank.
class ArenaAwardPage : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/arena_rank_award.ui";
    using TabPageView::TabPageView;

protected:
    using Awards = const ItemCounts& (ArenaAwardCfg::*)(bool isMergedServer) const;
    void showAwardsOf(Awards awards, TextId unranked);

    void bindFrameEvents() override;
};

class ArenaDailyAwardView : public ArenaAwardPage {
public:
    using ArenaAwardPage::ArenaAwardPage;
    void active();
};

/// Those that are paid at the end of the period, with the time until then.
class ArenaRankAwardView : public ArenaAwardPage {
public:
    using ArenaAwardPage::ArenaAwardPage;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void showTimeLeft();
};
