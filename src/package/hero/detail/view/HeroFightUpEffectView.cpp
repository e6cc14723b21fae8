/*
 * Plays the rise in fight power: the gain counts up in steps beside the old value, the attribute
 * gains are shown, and the panel fades and then closes itself. deactive() stops whatever is still
 * running if the view closes earlier.
 */
#include "package/hero/detail/view/HeroFightUpEffectView.h"

#include "base/Numbers.h"
#include "core/mvc/ViewKit.h"
#include "package/common/AttrTexts.h"
#include "platform/engine/Action.h"

namespace {

constexpr double kShowSeconds = 1.2, kFadeSeconds = 0.6;
constexpr int kCountSteps = 5;
constexpr double kCountSeconds = 0.06;

}  // namespace

void HeroFightUpEffectView::active(const HeroFightUpArgs& args) {
    _args = args;
    Game().UIEffect.addSpineRo(*find("wt_flash"), "E0059_QM");
    find<Label>("blab_oldfight")->setText(args.oldFight);
    count(1);
    // An earlier run ends faded out, so the panel is made opaque again.
    _fight->setAlpha(1);
    _fight->runAction(act::sequence(act::delay(kShowSeconds), act::fadeOut(kFadeSeconds),
                                    act::call(whileAlive([this] { close(); }))));

    // Only whole numbers are shown, so less than one would read "+0".
    std::vector<std::string> gains;
    for (const auto& [attr, gain] : args.addAttrList)
        if (gain >= 1) gains.push_back(fmt::format("{} +{}", getAttrName(attr), static_cast<Amount>(gain)));
    _attrs->show(gains);
}

void HeroFightUpEffectView::deactive() {
    _fight->stopAllActions();
    Game().UIEffect.removeSpine(*find("wt_flash"), "E0059_QM");
    _attrs->stop();
}

void HeroFightUpEffectView::count(int step) {
    // Rounding up keeps small gains visible, and the last step gives the full sum: 12 runs through
    // +3, +5, +8, +10 and +12.
    const Amount gained = ceilToInt64(static_cast<double>(_args.addFight) * step / kCountSteps);
    find<Label>("blab_addfight")->setText(fmt::format("+{}", gained));
    _fight->restack();
    if (step < kCountSteps) delayCallback(kCountSeconds, [this, step] { count(step + 1); });
}
