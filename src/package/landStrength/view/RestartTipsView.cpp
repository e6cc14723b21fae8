/*
 * Shows what a reset would return and holds the confirm button back during a countdown. Each call
 * of `wait` draws one second and schedules the next, until the button opens. Confirming sends the
 * request for the camp remembered from the arguments and closes the dialog.
 */
#include "package/landStrength/view/RestartTipsView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/EmptyNotice.h"
#include "package/landStrength/LandStrengthController.h"
#include "package/props/PropsController.h"

namespace {

constexpr TextId kTitle{607901}, kMessage{607907}, kWait{222}, kReset{607912};

/// The last second is not shown: the button opens in its place.
constexpr int kSecondsToWait = 10, kLastSecond = 1;

}  // namespace

void RestartTipsView::active(const RestartTipsArgs& args) {
    _camp = args.camp_type;
    showReturns({.title = lang(kTitle),
                 .message = ColorUtil::getColorTxt(lang(kMessage), "#a54d22"),
                 .items = PropsController::createBaseItemVos(args.award_list)});
    showEmptyNotice(*find("pgv_awards"), args.award_list.empty());
    wait(kSecondsToWait);
}

void RestartTipsView::wait(int secondsLeft) {
    // Starting from 10, the button counts from 10 down to 2 and opens after nine delays. The test
    // is for equality, so a start below `kLastSecond` would never end.
    const bool isOver = secondsLeft == kLastSecond;
    setWidgetEnabled(_ok, isOver);
    _ok->setText(isOver ? lang(kReset) : worded("{}({})", lang(kWait), secondsLeft));
    if (!isOver) delayCallback(1, [this, secondsLeft] { wait(secondsLeft - 1); });
}

void RestartTipsView::onOk() {
    LandStrengthController::get().reqRestart(_camp);
    close();
}
