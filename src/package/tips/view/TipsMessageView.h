#pragma once

#include "core/mvc/BaseView.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"
#include "platform/qx/Button.h"
#include "platform/qx/RichLabel.h"

/// A confirmation: a message over an OK and a cancel button. It grows with its message.
class TipsMessageView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/tipsMsg.ui";
    using BaseView::BaseView;
    void active(const TipsDialogArgs& args);

private:
    void bindAllEvents() override;
    void showPictures(int bgType);
    void startCountdown(int seconds);
    void showCountdown();
    void answer(const Callback<>& callback);
    void onClickElement(const WidgetEventArgs& element);

    Ref<Widget> _form = find("img_bg"), _underline = find("img_underLine");
    Ref<RichLabel> _message = find<RichLabel>("rlab1_message");
    Ref<Button> _ok = find<Button>("btn_ok"), _cancel = find<Button>("btn_cancel");
    const std::string _usualBackground = _form->getPicture(), _usualUnderline = _underline->getPicture();
    TipsDialogArgs _args;
    int _countdown = 0;
};

// These two differ only in the layer that they are registered on.
class TipsMessageLowHierarchyView : public TipsMessageView {
    using TipsMessageView::TipsMessageView;
};

class TipsSystemView : public TipsMessageView {
    using TipsMessageView::TipsMessageView;
};

/// What the Back key asks. As a screen of its own it replaces no other question, such as a kick's.
class TipsQuitView : public TipsMessageView {
    using TipsMessageView::TipsMessageView;
};

/// A confirmation with a "do not ask again" box, which is stored however the dialog ends.
class TipsMessageCheckBoxView : public TipsMessageView {
public:
    static constexpr auto UI_FILENAME = "ui/tipsCheckBoxMsg.ui";
    using TipsMessageView::TipsMessageView;

private:
    void deactive() override;

    /// Taken now, since a return to login forgets the player before it closes the screens.
    const std::string _storeKey = TipsController::getCheckBoxKey();
};
