#include "package/hero/detail/view/HeroFightUpEffectView.h"

#include "base/Numbers.h"
#include "core/mvc/ViewKit.h"
#include "package/common/AttrTexts.h"
#include "platform/engine/Action.h"

namespace {

constexpr double kShowSeconds = 1.2, kFadeSeconds = 0.6;
constexpr int kCountSteps = 5;
constexpr double kCountSeconds = 0.06;

constexpr double kAttrsInSeconds = 0.5, kAttrsOutSeconds = 1;
constexpr Vec2 kAttrsSlide{30, 0}, kAttrsRise{0, 10};

}  // namespace

void HeroFightUpEffectView::active(const HeroFightUpArgs& args) {
    _args = args;
    Game().UIEffect.addSpineRo(*find("wt_flash"), "E0059_QM");
    find<Label>("blab_oldfight")->setText(args.oldFight);
    count(1);
    _fight->setAlpha(1);
    _fight->runAction(act::sequence(act::delay(kShowSeconds), act::fadeOut(kFadeSeconds),
                                    act::call(whileAlive([this] { close(); }))));
    showAttrs();
}

void HeroFightUpEffectView::deactive() {
    _fight->stopAllActions();
    Game().UIEffect.removeSpine(*find("wt_flash"), "E0059_QM");
    if (!_attrs->isVisible()) return;
    _attrs->stopAllActions();
    _attrs->setPosition(_attrsPlace);
    Game().UIEffect.removeSpine(*_attrs, "E0783_QM");
    for (const Ref<Widget>& label : _attrs->findNumbered("lab")) Game().UIEffect.removeSpine(*label, "E0784_QM");
}

void HeroFightUpEffectView::count(int step) {
    const Amount gained = ceilToInt64(static_cast<double>(_args.addFight) * step / kCountSteps);
    find<Label>("blab_addfight")->setText(fmt::format("+{}", gained));
    _fight->restack();
    if (step < kCountSteps) delayCallback(kCountSeconds, [this, step] { count(step + 1); });
}

void HeroFightUpEffectView::showAttrs() {
    const auto labels = _attrs->findNumbered<Label>("lab");
    std::vector<std::string> gains;
    for (const auto& [attr, gain] : _args.addAttrList)
        if (gain > 0) gains.push_back(fmt::format("{} +{}", getAttrName(attr), static_cast<Amount>(gain)));
    _attrs->setVisible(!gains.empty());
    if (gains.empty()) return;

    for (int index = 0; const Ref<Label>& label : labels) {
        const std::string* gain = tryAt(gains, index++);
        label->setVisible(gain != nullptr);
        if (gain) label->setText(*gain);
        Game().UIEffect.addSpineRo(*label, "E0784_QM");
    }
    Game().UIEffect.addSpineRo(*_attrs, "E0783_QM");
    _attrsPlace = _attrs->getPosition();
    _attrs->setAlpha(0);
    _attrs->runAction(
        act::sequence(act::spawn(act::fadeIn(kAttrsInSeconds), act::moveBy(kAttrsInSeconds, kAttrsSlide)),
                      act::spawn(act::fadeOut(kAttrsOutSeconds), act::moveBy(kAttrsOutSeconds, kAttrsRise))));
}
