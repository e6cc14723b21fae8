/*
 * Declares the player panel, which finds its main widgets by name as it is built and keeps the
 * state of a touch on the GM button between events.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/mainUI/model/MainUIDefine.h"
#include "package/mainUI/view/MainUITarget.h"

/// The player panel along the top: head, name, level, fight power and currencies, and the GM's movable button.
class MainUITopleftView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mainui_topleft.ui";
    using BaseView::BaseView;
    void active();

    void udpateDiamondState(MainUIDefine::Currency state);
    MainUITarget getHeadBtn() const { return MainUITarget::centerOf(_head); }
    void onHeadClick();

private:
    // Replaced as a whole when a touch begins, so nothing carries over from the last one.
    struct GmTouch {
        Vec2 start;
        // Null until the first touch; while it runs, the button can't be dragged yet.
        Ref<Action> hold;
        bool isMove = false;
    };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void refreshHead();
    void refreshValues();
    void refreshMarks();
    void moveGmButton(const WidgetEventArgs& touch);

    Ref<Widget> _all = find("wt_all");
    Ref<Widget> _head = find("wt_head");
    Ref<Widget> _gm = find("btn_gm");
    GmTouch _gmTouch;
};
