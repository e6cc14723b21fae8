#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/nationalwar/NationalWarScreens.h"

struct SC_NATIONAL_LOGS;

/// What the season is about. It opens with the first look at the map of each war.
class NationalWarStartView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/national_war_start.ui";
    using BaseView::BaseView;
    void active();
};

/// A note of the server's above the map. It fades by itself, and then asks for the next.
class NationalWarNoteView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/national_war_note.ui";
    using BaseView::BaseView;
    void active(const std::string& note);
};

/// What has happened in the war, and what the player himself has done there; the newest first.
class NationalWarLogView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/national_war_log.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void onLog(const SC_NATIONAL_LOGS& log);

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
};
