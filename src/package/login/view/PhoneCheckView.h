#pragma once

#include "core/mvc/BaseView.h"
#include "platform/qx/RichLabel.h"

/// Has the server manager send a code to the player's phone, and check it.
class PhoneCheckView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/phonecode.ui";
    using BaseView::BaseView;
    void active() { _message->setText(""); }

private:
    void bindAllEvents() override;
    void onBtnGetCode();
    void onBtnSendCode();

    Ref<RichLabel> _message = find<RichLabel>("rlab_errormsg");
};
