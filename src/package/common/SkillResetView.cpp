/*
 * Shows a confirmation in two stages: at first only the title with a locked OK, then the text and
 * the returned items once the subclass passes its offer to `showOffer`. The lock counts down by
 * itself and doesn't wait for the offer.
 */
#include "package/common/SkillResetView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/MoneyTexts.h"
#include "package/common/SkillStepsView.h"
#include "package/props/PropsController.h"

namespace {

constexpr TextId kReset{222};
constexpr int kSecondsToWait = 5;

}  // namespace

void SkillResetView::active(JOB type) {
    _type = type;
    // Clears the last opening's offer, and does so before asking, so that it can't wipe out a new
    // answer.
    showReturned("", {});
    wait(kSecondsToWait);
    askForOffer(type);
}

void SkillResetView::showOffer(Amount price, const ItemCounts& items) {
    const SkillJob* job = findBy(kSkillJobs, &SkillJob::type, _type);
    const std::string name = job ? lang(job->name) : "";
    const Terms terms = getTerms();
    // The price alone tells a first reset, whose text leaves the price out.
    const bool isFirst = price == ConfigManager::getSystemParam(terms.firstPrice);
    showReturned(isFirst ? lang(terms.firstReset, diamondIcon(), name) : lang(terms.reset, diamondIcon(), price, name),
                 items);
}

void SkillResetView::showReturned(std::string message, const ItemCounts& items) {
    showReturns({.title = lang(getTerms().title),
                 .message = std::move(message),
                 .items = PropsController::createBaseItemVos(items),
                 .keepsOrder = true});
}

void SkillResetView::onOk() {
    reset(_type);
    close();
}

void SkillResetView::wait(int secondsLeft) {
    const auto ok = find<Button>("btn_ok");
    setWidgetEnabled(ok, secondsLeft == 0);
    ok->setText(secondsLeft == 0 ? lang(kReset) : worded("{}({})", lang(kReset), secondsLeft));
    // Calls itself once a second: 5, 4, 3, 2, 1, and at 0 the button is enabled and loses its
    // number.
    if (secondsLeft > 0) delayCallback(1, [this, secondsLeft] { wait(secondsLeft - 1); });
}
