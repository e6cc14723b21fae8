#pragma once

#include "core/mvc/BaseView.h"

struct MainUIHelpTipChange;

/// A small figure that shows while something waits for the player; a tap on it lists what.
class MainUIHelpTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mainui_help_tips.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;
    void showList(bool open);
    void redraw();
    void fillList();
    void onTipsChanged(const MainUIHelpTipChange& change);

    Ref<Widget> _figure = find("effectGirl");
    Ref<Widget> _bubble = find("wt_tips");
    Ref<Widget> _list = find("wt_tipList");
    std::vector<Ref<Widget>> _tipBtnList;
    bool _showHelpTip = false;
};
