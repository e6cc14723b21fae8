#pragma once

#include "package/battle/BattleScreens.h"
#include "package/common/ResultPopup.h"
#include "package/video/model/vo/VideoVsRecord.h"

/// What follows a match of several fights. The attacking side stands as the player's own.
class BattleMatchResultView : public ResultPopup {
public:
    using ResultPopup::ResultPopup;

protected:
    /// Call it first in `active`.
    void showOutcome(bool isWon);
    void showMatch(const Ref<VideoVsRecord>& match);
    /// The names and heads of both sides.
    void showSides();
    /// Of `data_list`, from 0; 0 when it is missing.
    Amount getValue(int index) const;
    bool isWon() const { return _match->win_side == BATTLE_LEFT; }

    void deactive() override;

    Ref<VideoVsRecord> _match;
};

/// Of the Nine Provinces arena.
class BattleJzArenaSuccView : public BattleMatchResultView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_jzArena_succ.ui";
    using BattleMatchResultView::BattleMatchResultView;
    void active(const MatchResultArgs& args);

private:
    void bindAllEvents() override;
    void onHarmClickHandler() override;
    void showRank(std::string_view side, Amount rankBefore, Amount rankAfter, int dan);
};

/// Of the match for its next dan.
class BattleJzArenaStepupView : public BattleMatchResultView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_jzArena_stepup.ui";
    using BattleMatchResultView::BattleMatchResultView;
    void active(const MatchResultArgs& args);

private:
    void setUp() override;
    void deactive() override;
    void showNextDan(int dan);

    Vec2 _currentPlace, _nextPlace;
    EffectLayers _effects;
};

class BattleTeamArenaSuccView : public BattleMatchResultView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_teamArena_succ.ui";
    using BattleMatchResultView::BattleMatchResultView;
    void active(const MatchResultArgs& args);

private:
    void bindAllEvents() override;
    void onHarmClickHandler() override;
    /// `first` is the place of the side's first value.
    void showChanges(std::string_view side, int first);
};

/// Of the Beauty Battle: a match of three fights, or below a single one.
class BattleLshySuccView : public BattleMatchResultView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_lshyTeam_succ.ui";
    using BattleMatchResultView::BattleMatchResultView;
    void active(const MatchResultArgs& args);

protected:
    void showContest(bool isWon, BATTLE_TYPE type, Amount points);

    void bindAllEvents() override;

private:
    void onHarmClickHandler() override;
};

class BattleLshySuccPveView : public BattleLshySuccView {
public:
    using BattleLshySuccView::BattleLshySuccView;
    void active(const BattleResult& result);

private:
    // NOLINTNEXTLINE(bugprone-parent-virtual-call): a single fight has no list of fights to open
    void onHarmClickHandler() override { ResultPopup::onHarmClickHandler(); }
};
