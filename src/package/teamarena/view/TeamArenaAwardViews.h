#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/RankBands.h"
#include "package/teamarena/TeamArenaScreens.h"
#include "platform/qx/List.h"

/// What the team earns by the number of its challenges.
class TeamArenaAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/team_arena_award.ui";
    using BaseView::BaseView;
    void active() { showAwards(); }

private:
    void addAllGlobalEventHandler() override;
    void showAwards();
};

/// What each band of ranks earns, and above all the player's own. The base of the same window of other rankings, which
/// override what differs.
class TeamArenaRankAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/team_arena_rankAward.ui";
    using BaseView::BaseView;
    void active() { refreshView(); }

protected:
    virtual void refreshView();
    virtual void refreshAwardList();
    virtual void refreshMyRankInfo();
    virtual void onPgvRankItemAdd(Widget& row, const RankAwardCfg& band);

    /// 0 and 1001 both stand for no rank. Without awards the cells stay as they are.
    void showMyRank(int rank, const ItemCounts& awards);

    std::vector<RankAwardCfg> _awardList;
};
