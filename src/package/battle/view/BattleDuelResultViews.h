#pragma once

#include "package/battle/BattleScreens.h"
#include "package/common/ResultPopup.h"

/// What follows a fight for a place: both players with what it changed for them, and the way back to the mode. It
/// serves the arena, the sky ladder and the king tier.
class BattleDuelResultView : public ResultPopup {
public:
    using ResultPopup::ResultPopup;

protected:
    void showDuel();
    void goBackToMode();

    void bindAllEvents() override;
    void deactive() override;
    bool isScoreArena() const;

private:
    /// `standing` is the player's score or rank.
    void showSide(std::string_view name, int head, int level, const std::string& player, const std::string& standing);
};

class BattleArenaSuccView : public BattleDuelResultView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_arena_succ.ui";
    using BattleDuelResultView::BattleDuelResultView;
    void active(const BattleResult& result);

private:
    /// The change of a player's score or rank beside it; nothing for none.
    void showChange(std::string_view side, RESULT_ATTR_KEY scoreChange, RESULT_ATTR_KEY rankChange);
    void checkGuide();
};

class BattleArenaFailView : public BattleDuelResultView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_arena_fail.ui";
    using BattleDuelResultView::BattleDuelResultView;
    void active(const BattleResult& result);
};
