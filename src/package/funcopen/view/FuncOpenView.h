/*
 * Declares a full-screen view with a fixed title, whose head picture is drawn on activation and on
 * a global event through one method.
 */
#pragma once

#include "package/funcopen/FuncOpenScreens.h"
#include "package/viewmaster/FullScreenViewMaster.h"

/// Tells the player that a feature has opened.
class FuncOpenView : public FullScreenViewMaster {
public:
    static constexpr auto UI_FILENAME = "ui/funcopen.ui";
    using FullScreenViewMaster::FullScreenViewMaster;
    void active() { showHead(); }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override { setTitle("funcopen_title.png"); }
    void showHead();
};
