#pragma once

#include "core/mvc/BaseView.h"
#include "package/mainUI/model/MainUIDefine.h"

/// The buttons above the right end of the bottom bar, which fold into their expand button.
class MainUIBottomRightView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mainui_bottomRight.ui";
    using BaseView::BaseView;
    void active() { redraw(); }

private:
    using Buttons = std::vector<Ref<Widget>>;

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void redraw();
    void fill(Buttons& buttons, const std::vector<MainUIDefine::BottomButton>& entries);
    void place(bool animated);
    void refreshMarks();

    Ref<Widget> _group = find("wt1");
    Ref<Widget> _more = find("btn_more");
    Buttons _leftItem, _topItem;
    /// By function id.
    std::map<int, Ref<Widget>> _itemDic;
    bool _show = true;
};
