/*
 * Shows how the idle income has risen from one stage to the next, then leads the eye to the income
 * panel. show fills the lines, resets what is still running through hide, and starts the fade and
 * the effects: a flash with three streaks, then a spark that flies to the panel and bursts there.
 * The follow-up steps are timed by actions on _effects, so hide can break off the chain at any
 * point.
 */
#include "package/onhook/view/IncomeRiseTip.h"

#include "core/mvc/ViewKit.h"
#include "package/onhook/model/vo/OnHookLevelCfgVo.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kPerMinute{11640};
/// The tutorial goes on at this stage, so the tip makes way for it.
constexpr int kGuidedStage = 2;
constexpr double kShortFade = 2, kLongFade = 10, kSparkSeconds = 0.8;

// The animation destroys itself when it has played, so callers need not keep the returned
// reference.
Ref<SpineAnimationRo> playOnce(Widget& layer, const std::string& id, Vec2 position) {
    const auto effect = SpineAnimationRo::create(id, {.autoDestroy = true});
    effect->setParent(layer);
    effect->setPosition(position);
    return effect;
}

Vec2 centerIn(const Widget& layer, const Widget& widget) {
    return layer.convertToNodeSpace(widget.getScreenRect().center());
}

}  // namespace

IncomeRiseTip::IncomeRiseTip(Ref<Widget> tip, Ref<Widget> incomePanel)
    : _tip(std::move(tip)),
      _incomePanel(std::move(incomePanel)),
      _effects(_tip->getParentWidget()->find("wt_tipEffects")) {}

void IncomeRiseTip::show(const OnHookLevelCfgVo& before, const OnHookLevelCfgVo& now) {
    for (const OnHookDefine::Income kind : OnHookDefine::kIncomes) {
        const auto line = _tip->find(fmt::format("wt_line{}", static_cast<int>(kind) + 1));
        line->find<Label>("lab_name")->setText(before.getIncomeName(kind));
        line->find<Label>("lab_before")->setText(before.getIncome(kind).num);
        line->find<Label>("lab_now")->setText(lang(kPerMinute, now.getIncome(kind).num));
    }
    // Clears the fade, effects and pending spark of an earlier tip, which would otherwise run on
    // into this one.
    hide();
    _tip->setVisible(true);
    Game().UIEffect.runFadeOutAction(*_tip, now.getLevel() == kGuidedStage ? kShortFade : kLongFade);
    playEffects();
}

void IncomeRiseTip::hide() {
    _tip->stopAllActions();
    _tip->setVisible(false);
    _effects->stopAllActions();
    _effects->destroyChildren();
}

void IncomeRiseTip::playEffects() {
    const Vec2 center = centerIn(*_effects, *_tip);
    playOnce(*_effects, "E51202_QM", center + Vec2(0, 10));
    double streakSeconds = 0;
    // Places the streaks a quarter of the tip's height apart: at a height of 200 they sit at -50,
    // 0 and 50 from the center. The duration kept is that of the last one.
    for (const double share : {-0.25, 0.0, 0.25})
        streakSeconds = playOnce(*_effects, "E51201_QM", center + Vec2(0, share * _tip->getHeight()))->getDuration();
    _effects->runAction(act::sequence(act::delay(streakSeconds), act::call(whileAlive([this] { sendSpark(); }))));
}

void IncomeRiseTip::sendSpark() {
    const Vec2 target = centerIn(*_effects, *_incomePanel);
    // Created without autoDestroy, since it has to last for the whole flight; `arrive` destroys
    // it.
    const auto spark = SpineAnimationRo::create("E51204_QM");
    spark->setParent(*_effects);
    spark->setPosition(centerIn(*_effects, *_tip));
    spark->runAction(act::moveTo(kSparkSeconds, target));
    const auto arrive = whileAlive([this, spark, target] {
        spark->destroy();
        playOnce(*_effects, "E51203_QM", target);
    });
    // Uses the same duration as the spark's own move, so the burst appears as the spark reaches
    // the target. If hide comes first, this step is cancelled and the spark goes with the layer's
    // children.
    _effects->runAction(act::sequence(act::delay(kSparkSeconds), act::call(arrive)));
}
