#pragma once

#include "core/mvc/BaseView.h"
#include "package/mainUI/model/MainUIModel.h"

/// The task guide: a panel that slides in from the left and lists the daily plays that are left.
class MainUIMidLeftView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mainui_midleft.ui";
    using BaseView::BaseView;
    void active();

    void showEntries(std::vector<MainUITaskEntry> entries);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void refresh();
    void slide(double seconds);

    Ref<Widget> _panel = find("wt_panel");
    Ref<Widget> _arrow = find("img_arrow");
    const double _restingX = _panel->getPositionX();
    bool _isShowPanel = false;
};
