/*
 * Declares the screen that lists the exploration modes and refreshes their rows on events.
 */
#pragma once

#include "package/adventure/AdventureTables.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/List.h"

/// The hub of the exploration modes.
class AdventureView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/adventure.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void fillMode(Widget& row, ConfigRow<HubEntryCfg> mode);

    // Looked up while the view is constructed, so the layout has to be loaded by then.
    Ref<List> _modes = find<List>("pgv_adventure");
};
