#pragma once

#include "package/common/MatchingView.h"

struct UncommonFightCountdown;

/// Finds an opponent for the regular season. The model keeps him and the countdown to the fight, also when the player
/// closes the screen.
class UncommonstepMatchingView : public MatchingView {
public:
    explicit UncommonstepMatchingView(const ViewInit& init);
    void active() { open(); }

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void onMatch() override;
    const MatchedPlayer* findPlayer() const override;
    void startFight() override;
    void onState(State state) override;
    void onSearchEnd(bool found) override;
    int getOwnDan() const override;
    double getStepSeconds() const override;

    void searchOpponent();
    void showCounts();
    void showPromotion();
    void showCountdown(const UncommonFightCountdown& countdown);
    void onNewLink();
};
