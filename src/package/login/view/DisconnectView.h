#pragma once

#include "core/mvc/BaseView.h"
#include "platform/qx/Label.h"

/// A spinner over everything, while the client waits for the network.
class DisconnectView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/disconnect.ui";
    using BaseView::BaseView;
    void active();

private:
    Ref<Widget> _spinner = find("img_juhua");
    Ref<Label> _tip = find<Label>("lab_tips");
};
