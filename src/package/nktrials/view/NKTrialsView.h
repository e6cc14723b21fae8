#pragma once

#include "package/viewmaster/FullScreenBgViewMarter.h"

/// The way into the trial of the present camp, with its ranking, the next first-pass award and the support taken.
class NKTrialsView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/nktrials.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void showHeader();
    void showTopThree();
    void showOwnRank();
    void showFirstPass();
    void showButtons();
};
