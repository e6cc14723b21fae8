/*
 * Turns the spinner while the client waits, and changes the text once if the wait lasts longer
 * than kPatience.
 */
#include "package/login/view/DisconnectView.h"

#include "core/config/Lang.h"

namespace {

constexpr TextId kConnecting{9007}, kStillConnecting{930031};
constexpr double kStepTime = 0.03, kStepDegrees = 10, kPatience = 3;

}  // namespace

void DisconnectView::active() {
    _tip->setText(lang(kConnecting));
    delayCallback(kPatience, [this] { _tip->setText(lang(kStillConnecting)); });
    // 36 steps of 10 degrees make a full turn in about 1.1 seconds.
    setTimer(kStepTime, [this] { _spinner->setRotation(std::fmod(_spinner->getRotation() + kStepDegrees, 360)); });
}
