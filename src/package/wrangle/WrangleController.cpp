/*
 * Answers a request to open the wrangle with one fixed tip; openWrangleAwardView arrives here too.
 */
#include "package/wrangle/WrangleController.h"

#include "package/tips/TipsController.h"

namespace {
constexpr TextId kClosed{905006};
}

void WrangleController::openView() {
    TipsController::get().showTips(kClosed);
}
