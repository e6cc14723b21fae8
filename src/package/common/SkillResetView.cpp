#include "package/common/SkillResetView.h"

#include "core/mvc/ViewKit.h"
#include "package/props/PropsController.h"

namespace {

constexpr TextId kReset{222};
constexpr int kSecondsToWait = 5;

}  // namespace

void SkillResetView::startWait(std::string title) {
    _title = std::move(title);
    showOffer("", {});
    wait(kSecondsToWait);
}

void SkillResetView::showOffer(std::string message, const ItemCounts& items) {
    showReturns({.title = _title, .message = std::move(message), .items = PropsController::createBaseItemVos(items)});
}

void SkillResetView::wait(int secondsLeft) {
    const auto ok = find<Button>("btn_ok");
    setWidgetEnabled(ok, secondsLeft == 0);
    ok->setText(secondsLeft == 0 ? lang(kReset) : fmt::format("{} ({})", lang(kReset), secondsLeft));
    if (secondsLeft > 0) delayCallback(1, [this, secondsLeft] { wait(secondsLeft - 1); });
}
