#pragma once

#include "package/battle/view/BattleMatchResultViews.h"
#include "package/equitypvp/EquityPVPScreens.h"

/// What follows a contest battle: the new score, and perhaps a new dan.
class EquityPvpBattleResult : public BattleMatchResultView {
public:
    static constexpr auto UI_FILENAME = "ui/equity_result.ui";
    using BattleMatchResultView::BattleMatchResultView;
    void active(const EquityResultArgs& args);

private:
    void bindAllEvents() override;
    void deactive() override;
    void onHarmClickHandler() override;

    void showDans();
    void showScore();
    void showButtons();
    /// To the contest, for whoever has come from there.
    void goBack();
    /// To the contest, or into its next battle. After a promotion it reads "OK", and only closes.
    void goOn();
    /// The contest shows the new dan first.
    bool isPromoted() const { return isWon() && _hasDanChanged; }

    bool _hasDanChanged = false, _comesFromContest = false;
};
