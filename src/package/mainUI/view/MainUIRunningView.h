#pragma once

#include <deque>

#include "core/mvc/BaseView.h"
#include "platform/qx/RichLabel.h"

struct RunningMessage;

/// The marquee: announcements scroll across it one after the other. Opening it again drops the one that does.
class MainUIRunningView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mainui_running.ui";
    using BaseView::BaseView;
    void active() { showNext(); }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void add(const RunningMessage& message);
    void showNext();

    std::deque<std::string> _systemMsgList;
    bool _systemIsRunning = false;
    Ref<Widget> _band = find("wt_content1");
    Ref<RichLabel> _text = find<RichLabel>("rlab1");
};
