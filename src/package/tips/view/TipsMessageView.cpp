/*
 * Fills a confirmation dialog from its arguments and handles the ways out of it. `active` copies
 * the arguments first, because the labels, the countdown and the button handlers all read that
 * copy later. While a countdown runs, the OK button is disabled and shows the number.
 */
#include "package/tips/view/TipsMessageView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "platform/device/KeyValueStore.h"
#include "platform/qx/Checkbox.h"

namespace {

constexpr double kCallbackDelay = 0.1;

std::string textOr(const std::string& text, TextId fallback) {
    return text.empty() ? lang(fallback) : text;
}

}  // namespace

void TipsMessageView::bindAllEvents() {
    onClick(_ok, [this] { answer(_args.okCallBack); });
    onClick(_cancel, [this] { answer(_args.options.cancelCallBack); });
    bindEvent(_message, WidgetEvent::ElementClicked, &TipsMessageView::onClickElement);
}

void TipsMessageView::active(const TipsDialogArgs& args) {
    _args = args;
    const TipsDialogOptions& options = _args.options;
    find<Label>("lab_title")->setText(textOr(options.title, CommonText::kNotice));
    _message->setText(_args.msg);
    _cancel->setText(textOr(options.cancelLabel, CommonText::kCancel));
    _cancel->setVisible(options.isShowCancel);
    find("btn_close")->setVisible(options.isShowClose);
    showPictures(options.bgType);
    startCountdown(options.disableSecond);
    getRoot()->restack();
}

void TipsMessageView::showPictures(int bgType) {
    // Type 2 gives `tips_bg2.png` and `tips_line_2.png`; type 0 puts back the pictures that the
    // fields read at construction.
    _form->setPicture(bgType ? fmt::format("tips_bg{}.png", bgType) : _usualBackground);
    _underline->setPicture(bgType ? fmt::format("tips_line_{}.png", bgType) : _usualUnderline);
}

// With 3, the label counts 3, then 2, and the second tick brings 1, which enables the button and
// stops the timer. With 0 or 1 it is ready at once and no timer starts.
void TipsMessageView::startCountdown(int seconds) {
    _countdown = seconds;
    showCountdown();
    if (_ok->isEnabled()) return;
    setTimer(1, [this] {
        --_countdown;
        showCountdown();
        if (_ok->isEnabled()) clearAllTimer();
    });
}

void TipsMessageView::showCountdown() {
    const bool isReady = _countdown <= 1;
    const std::string label = textOr(_args.options.okLabel, CommonText::kOk);
    _ok->setText(isReady ? label : worded("{}({})", label, _countdown));
    setWidgetEnabled(_ok, isReady);
}

void TipsMessageView::answer(const Callback<>& callback) {
    // The game's timer, since the view's own ends with it. Closing may bring the next question, with other callbacks.
    if (callback) Game().Timer.delayCallback(kCallbackDelay, callback);
    // A forced dialog stays open after either answer.
    if (!_args.options.forceOpen) close();
}

void TipsMessageView::onClickElement(const WidgetEventArgs& element) {
    TipsController::get().handlerTipsClick(element.value);
    // The handler may already have ended this view, so closing is only for one that still lives.
    if (!isDestroyed()) close();
}

void TipsMessageCheckBoxView::deactive() {
    KeyValueStore::get().setStringForKey(_storeKey, find<Checkbox>("cb1")->isChecked() ? "1" : "0");
}
