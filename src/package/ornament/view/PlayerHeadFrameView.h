/*
 * Declares a page that lists the head frames and a small dialog that describes a single one. The
 * page fills in the hooks of `OrnamentPageView`, whereas the dialog builds on `BaseView` alone and
 * is given its frame id when it becomes active.
 */
#pragma once

#include "package/ornament/view/OrnamentPageView.h"

/// The rings around the player's head.
class PlayerHeadFrameView : public OrnamentPageView {
public:
    static constexpr auto UI_FILENAME = "ui/playerHeadFrame.ui";
    using OrnamentPageView::OrnamentPageView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    std::vector<int> getEntries() const override;
    void fillRow(Widget& row, int id) override;
    void onTap(int id) override;
    void refreshChoice() override;

    void showTips(int id);
    void changeFrame();
    void activateFrame();
};

/// What one head frame is. Nothing opens it.
class PlayerHeadFrameTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/playerHeadFrameTips.ui";
    using BaseView::BaseView;
    void active(int frameId);
};
