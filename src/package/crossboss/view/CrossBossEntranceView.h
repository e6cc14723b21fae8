/*
 * Declares the hub view. Opening it draws the list and then looks for a guide to show; later
 * events only draw the list again.
 */
#pragma once

#include "package/crossboss/CrossBossTables.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/List.h"

/// The hub of the modes in which players of several servers meet.
class CrossBossEntranceView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/cross_boss_entrance.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override {
        onClick("btn_back", [this] { close(); });
    }
    void addAllGlobalEventHandler() override;
    void redraw();
    void fillMode(Widget& row, ConfigRow<HubEntryCfg> mode);
    void checkGuide();

    // Looked up once when the view is built, then shared by redraw() and checkGuide().
    Ref<List> _list = find<List>("pgv_list");
};
