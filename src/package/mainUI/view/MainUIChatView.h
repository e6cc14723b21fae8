#pragma once

#include "core/mvc/BaseView.h"

/// The chat button, with the count of new messages. The player can hold it and drag it to another place.
class MainUIChatView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mainui_chat.ui";
    using BaseView::BaseView;
    void active() { redraw(); }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override { endTouch(); }

    void redraw();
    void beginTouch();
    void drag(const WidgetEventArgs& touch);
    void click() const;
    void endTouch();
    /// As near to a point of the band as the button may stand.
    void placeButton(Vec2 point);

    /// The band in which the button may stand.
    Ref<Widget> _band = find("wt_all");
    Ref<Widget> _button = find("btn_chat");
    Ref<Action> _touchTimer;
    bool _isLongTouch = false, _isMove = false;
};
