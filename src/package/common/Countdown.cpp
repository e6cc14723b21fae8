/*
 * Shows a time on a label and keeps it current with a repeating engine action on that label.
 * `startCountdown` fixes an end moment on the clock, and each check works out the seconds left
 * from that moment, so late or skipped frames do not add up to an error. The action's tag is the
 * only record of a running countdown: stopping, asking and replacing all go through it.
 */
#include "package/common/Countdown.h"

#include "base/Clock.h"
#include "base/Numbers.h"
#include "core/utils/TimeUtil.h"
#include "platform/engine/Action.h"
#include "platform/qx/Label.h"

namespace {

// Other actions on such a label need other tags, or `stopCountdown` would stop them and
// `isCountingDown` would report them.
constexpr int kActionTag = 7301;
constexpr double kCheckInterval = 0.1;
/// Frame times add up to a little less than the second that they make.
constexpr double kRounding = 1e-3;

// Compares first, since ten checks a second mostly yield the same text.
void show(Label& label, Seconds left, const CountdownOptions& options) {
    const std::string text = options.format ? options.format(left) : TimeUtil::getHMSByTime(left);
    if (text != label.getText()) label.setText(text);
}

}  // namespace

void startCountdown(const Ref<Label>& label, Seconds seconds, CountdownOptions options) {
    stopCountdown(label);
    show(*label, std::max<Seconds>(seconds, 0), options);

    // With 10 seconds and a check at 0.9995, the difference is 8.9995 and rounds up to 9. Without
    // `kRounding` it would be 9.0005 and still show 10.
    const double end = Clock::get().elapsed() + static_cast<double>(seconds) - kRounding;
    // For zero or negative seconds the label shows 0 at once, and `onEnd` follows at the first
    // check.
    const Callback<> check = label->whileAlive([&label = *label, end, options = std::move(options)] {
        const Seconds left = std::max<Seconds>(ceilToInt64(end - Clock::get().elapsed()), 0);
        show(label, left, options);
        if (left > 0) return;
        const Callback<> onEnd = options.onEnd;  // stopping may free this lambda
        label.stopActionByTag(kActionTag);
        onEnd();
    });
    label->runAction(act::repeatForever(act::sequence(act::delay(kCheckInterval), act::call(check))), kActionTag);
}

void stopCountdown(const Ref<Label>& label) {
    label->stopActionByTag(kActionTag);
}

bool isCountingDown(const Label& label) {
    return static_cast<bool>(label.getActionByTag(kActionTag));
}
