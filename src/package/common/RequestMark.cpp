/*
 * Notices the end of a request by comparison instead of by callbacks. A `Wait` stores the screen's
 * opening count, the number of ended links and the error count as they stood at `begin`, and it is
 * under way while all three are unchanged and `kPatience` has not run out. `isUnderWay` compares
 * afresh on each call, while the button has to look again by timer.
 */
#include "package/common/RequestMark.h"

#include "base/Clock.h"
#include "core/mvc/BaseView.h"
#include "core/timer/Timer.h"
#include "package/login/LoginController.h"
#include "package/tips/TipsController.h"
#include "platform/net/CNetWork.h"

namespace {

/// How soon a button shows an end that nobody announces.
constexpr double kLook = 0.1;

}  // namespace

struct RequestMark::Wait {
    const BaseView* screen;
    int opening = getOpening(), link = CNetWork::get().getEndedLinks(), errors = LoginController::get().getErrorCount();
    double begunAt = Clock::get().elapsed();

    // Without a screen both sides of the comparison are 0, so a new opening never ends the wait.
    int getOpening() const { return screen ? screen->getOpeningCount() : 0; }
    bool isUnderWay() const {
        return opening == getOpening() && link == CNetWork::get().getEndedLinks() &&
               errors == LoginController::get().getErrorCount() && Clock::get().elapsed() - begunAt < kPatience;
    }
};

bool RequestMark::begin(const Ref<Widget>& button) {
    if (!checkOver()) return false;
    _wait = std::make_shared<Wait>(_screen);
    _button = button;
    if (button) greyWhile(_wait, *button);
    return true;
}

// Looks again every `kLook` seconds. The mark is held weakly, so `end` or a newer `begin` drops
// the old wait and its chain of looks stops there.
void RequestMark::greyWhile(const std::weak_ptr<const Wait>& mark, Widget& button) {
    const auto wait = mark.lock();
    if (!wait) return;  // the answer has freed the button
    button.setGray(wait->isUnderWay());
    if (wait->isUnderWay())
        performWithDelay(refOf(button), button.whileAlive([mark, &button] { greyWhile(mark, button); }), kLook);
}

void RequestMark::end() {
    const Ref<Widget> button = _button.lock();
    if (_wait && button) button->setGray(false);
    _wait.reset();
}

bool RequestMark::isUnderWay() const {
    return _wait && _wait->isUnderWay();
}

bool RequestMark::checkOver() const {
    if (isUnderWay()) TipsController::get().showTips(_toast);
    return !isUnderWay();
}
