/*
 * Shows a skill's name with an icon on an animated ribbon for 1.2 seconds, then hides it. The
 * ribbon is built at the first show and reused until clear destroys it; a later show builds a new
 * one.
 */
#include "package/battle/view/scene/BattleSkillBanner.h"

#include "core/renderobject/SpineAnimationRo.h"
#include "core/utils/UIUtil.h"
#include "platform/engine/Action.h"
#include "platform/qx/RichLabel.h"

namespace {

constexpr auto kRibbon = "E10030_QM";
constexpr Vec2 kRibbonPlace{105, -3};
constexpr double kIconGap = 25, kFadeInTime = 0.2, kShowTime = 1.2;

void fadeIn(Widget& widget) {
    widget.stopAllActions();
    widget.setAlpha(0);
    widget.runAction(act::fadeIn(kFadeInTime));
}

}  // namespace

void BattleSkillBanner::show(std::string_view skillName, std::string_view icon, bool isLeftSide) {
    if (!_ribbon) {
        _ribbon = SpineAnimationRo::create(kRibbon);
        _ribbon->setParent(*_tip->find("img_skillTipBg"));
        _ribbon->setPosition(kRibbonPlace);
    }
    _ribbon->playCustom(isLeftSide ? "action" : "action1", {.loop = false, .setupPose = true});

    const auto name = _tip->find<RichLabel>("lab_skillName");
    name->setText(UIUtil::setRichTextCenter(skillName));
    fadeIn(*name);
    const Ref<Widget> head = _tip->find("img_headIcon");
    head->setPicture(icon);
    // Measured from the name's position with its new text: at x 200, a text 120 wide puts the icon
    // at 200 - 60 - 25 = 115.
    head->setPositionX(name->getPositionX() - name->getTextSize().width / 2 - kIconGap);
    fadeIn(*head);

    _tip->setVisible(true);
    // Drops the timer of an earlier show, which would hide this one too soon.
    _tip->stopAllActions();
    _tip->runAction(act::sequence(act::delay(kShowTime), act::hide()));
}

void BattleSkillBanner::clear() {
    _tip->stopAllActions();
    _tip->setVisible(false);
    if (_ribbon) std::exchange(_ribbon, nullptr)->destroy(true);
}
