#pragma once

#include "package/viewmaster/DialogViewMaster.h"

/// The way into the endless trial, with the ranking, the next first-pass award and the support taken.
class EndlessView : public DialogViewMaster {
public:
    static constexpr auto UI_FILENAME = "ui/endless.ui";
    using DialogViewMaster::DialogViewMaster;
    void active();

private:
    std::string getTitleName() const override;
    double getHeight() const override { return 900; }
    bool getIsShowCloseBtn() const override { return false; }
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void showTopThree(bool isKnown);
    void showOwnRank(int rank);
    void showFirstPass();
    void showButtons();
};
