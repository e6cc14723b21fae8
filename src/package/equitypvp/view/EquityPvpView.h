#pragma once

#include "package/viewmaster/FullScreenBgViewMarter.h"

class EquityPvpLadder;
struct EquityInfoChange;

/// The home of the fair-rule contest: the ladder of dans, the player's place on it, and the ways to everything else.
class EquityPvpView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/equitypvp.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::vector<UIName> getBarsInTheWay() const override;
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;
    void onUpdate(double delta) override;

    void requestData();
    void onInfo(const EquityInfoChange& change);
    void showStanding();
    void showScoreBar();
    void showCounts();
    void showTime();
    void showStepIcons(bool areKnown);
    void refreshRedDots();

    void challenge();
    void buyChallenge();
    void showBuff();
    void openRecords();

    Ref<EquityPvpLadder> _ladder;
    /// The player has reached a higher dan; the figure climbs there once the result of a victory closes.
    bool _hasRisen = false;
    bool _showsTime = false;
};
