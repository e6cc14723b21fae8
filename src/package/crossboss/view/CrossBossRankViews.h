#pragma once

#include "package/common/TabStrip.h"
#include "package/crossboss/CrossBossProtocol.h"
#include "package/crossboss/CrossBossScreens.h"
#include "package/rank/view/RankBoardView.h"

/// Who has dealt the most damage to each boss. It opens with today's.
class CrossBossRankView : public RankBoardView {
public:
    static constexpr auto UI_FILENAME = "ui/cross_boss_rank.ui";
    using RankBoardView::RankBoardView;
    void active();

private:
    /// Before a boss is chosen, a board that nobody asks for.
    RankType getRankType() const override;
    void showEntry(Widget& row, const RankInfoVo& entry) override;
    void showValues(const Widget& row, const RankInfoVo& entry) override;
    void choose(int bossId);

    int _bossId = 0;
    Ref<TabStrip> _tabs = TabStrip::create(find<List>("pgv_boss"));
};

/// The three players who have dealt the most damage to a boss, with their teams.
class CrossBossTopThreeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/cross_boss_top_three.ui";
    using BaseView::BaseView;
    void active(const CrossBossArgs& args);

private:
    void addAllGlobalEventHandler() override;
    void showPlayers(const SC_CROSS_BOSS_SHOW_PLAYER& answer);
};

/// What the ranks of the day earn, and the player's own on the board of today's boss.
class CrossBossAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/cross_boss_award.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void showOwnAward();
};
