/*
 * Declares the boards that rank players, each a thin layer over the common board that names its
 * layout, its board type and its values. Story, trial tower and fight follow the scope they are
 * opened with; the others stay on one board. Those that override `showOwnValues` treat an unranked
 * player differently from a listed one.
 */
#pragma once

#include "package/rank/view/RankBoardView.h"

/// How far the players have come in the story.
class RankDramaView : public RankBoardView {
public:
    static constexpr auto UI_FILENAME = "ui/rank_drama.ui";
    using RankBoardView::RankBoardView;

private:
    // For `Cross` this gives `CrossDrama`, a separate list in the model that must arrive by
    // itself.
    RankType getRankType() const override { return RankDefine::inScope(RankType::Drama, getScope()); }
    void showValues(const Widget& row, const RankInfoVo& entry) override;
    void showOwnValues(const Widget& row, const RankInfoVo& entry) override;
};

// Ranks players by tower floor, with the time taken beside it.
class RankTrialTowerView : public RankBoardView {
public:
    static constexpr auto UI_FILENAME = "ui/rank_trial_tower.ui";
    using RankBoardView::RankBoardView;

private:
    RankType getRankType() const override { return RankDefine::inScope(RankType::TrialTower, getScope()); }
    void showValues(const Widget& row, const RankInfoVo& entry) override;
    void showOwnValues(const Widget& row, const RankInfoVo& entry) override;
};

// Reuses the trial tower's layout and labels, including the blank own row at rank 0. Only the
// title and the board differ, so a change to the parent's values shows here too.
class RankHightTowerView : public RankTrialTowerView {
public:
    using RankTrialTowerView::RankTrialTowerView;

private:
    void setUp() override;
    // Ignores the scope, as `inScope` knows no counterpart across servers for this type.
    RankType getRankType() const override { return RankType::HIGH_TOWER; }
};

// Shows the arena score, in the own row even at rank 0.
class RankArenaView : public RankBoardView {
public:
    static constexpr auto UI_FILENAME = "ui/rank_arena.ui";
    using RankBoardView::RankBoardView;

private:
    RankType getRankType() const override { return RankType::Arena; }
    void showValues(const Widget& row, const RankInfoVo& entry) override;
};

// Has no `showOwnValues`, so the own row shows the player's strength even when he is not on the
// board.
class RankFightView : public RankBoardView {
public:
    static constexpr auto UI_FILENAME = "ui/rank_fight.ui";
    using RankBoardView::RankBoardView;

private:
    RankType getRankType() const override { return RankDefine::inScope(RankType::Fight, getScope()); }
    void showValues(const Widget& row, const RankInfoVo& entry) override;
};

// Has two values to a row, floor and exploration.
class RankAdventureView : public RankBoardView {
public:
    static constexpr auto UI_FILENAME = "ui/rank_adventure.ui";
    using RankBoardView::RankBoardView;

private:
    RankType getRankType() const override { return RankType::Adventure; }
    void showValues(const Widget& row, const RankInfoVo& entry) override;
    void showOwnValues(const Widget& row, const RankInfoVo& entry) override;
    // Overridden to drop the head's frame wherever this board shows a player.
    RankedPlayer getPlayer(const RankInfoVo& entry) const override;
};
