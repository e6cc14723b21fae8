/*
 * Declares a screen that holds no state but its list: the rows are built from the config table in
 * active() and refilled by fillEntry() whenever news arrives.
 */
#pragma once

#include "package/dup/model/DupDefine.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/List.h"

/// The hub, from which the player enters the four dungeons.
class DupView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/dupView.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::string getPanelBg() const override;
    void addAllGlobalEventHandler() override;
    void fillEntry(Widget& row, DUP_TYPE type);
    void checkGuide();

    Ref<List> _entries = find<List>("pgv_dupList");
};
