/*
 * Looks up the widgets that the dialogs share and applies the screen's choices to them. The
 * constructor only finds widgets; the virtual getters are read later, in `setUpForm`, because a
 * call during construction would not reach a screen's override.
 */
#include "package/viewmaster/DialogFrame.h"

#include "core/utils/PathUtil.h"
#include "core/utils/ScreenAdapter.h"
#include "platform/qx/Label.h"

DialogFrame::DialogFrame(const BaseView& view, double extraHeight)
    : _panelBg(view.find("dialog_img_bg")),
      _form(view.find("wt_form")),
      _formBg(view.find("dialog_img_bg2")),
      _closeButton(view.find("dialog_btn_close")),
      _formTitle(view.find<Label>("dialog_lab_title")),
      _extraHeight(extraHeight) {}

std::string DialogFrame::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_2");
}

void DialogFrame::setUpForm() {
    ScreenAdapter::get().scaleToNoBorder(*_panelBg);
    setPanelBg(getPanelBg());
    setFormHeight(getHeight());
    setCloseBtnShow(getIsShowCloseBtn());
}

void DialogFrame::setPanelBg(std::string_view picture) {
    _panelBg->setPicture(picture);
}

void DialogFrame::setTitle(std::string_view title) {
    _formTitle->setText(title);
}

void DialogFrame::setFormHeight(double height) {
    _form->setHeight(height);
    // A tab dialog of height 900 with its 90 extra gets an inner background of 990.
    _formBg->setHeight(height + _extraHeight);
    _form->restack();
}

void DialogFrame::setCloseBtnShow(bool shown) {
    _closeButton->setVisible(shown);
}
