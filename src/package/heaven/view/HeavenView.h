#pragma once

#include "package/heaven/HeavenScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/List.h"

class HeavenVo;

/// The chapters of the heaven dungeon, and the ways to its prayer and shop.
class HeavenView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/heaven_main.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    std::string getPanelBg() const override;

    void showCount();
    void showPrayDot();
    void showChapters();
    void scrollToLast();

    Ref<List> _chapters = find<List>("pgv_chapters");
    bool _hasScrolled = false;
};
