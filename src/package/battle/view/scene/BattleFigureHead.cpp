/*
 * Draws the display above one figure from its unit and lets short tips rise from it. redraw fills
 * in everything, while refreshHp and refreshBuffList bring single parts up to date after a change.
 * Tips are queued by addTip and released one at a time by update, which therefore has to be called
 * regularly. The display is a copy of a template in the front layer and stays there until remove
 * is called.
 */
#include "package/battle/view/scene/BattleFigureHead.h"

#include "base/Ranges.h"
#include "core/utils/PathUtil.h"
#include "package/battle/model/vo/BattleBuffVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/view/scene/BattleSceneParts.h"
#include "platform/engine/Action.h"
#include "platform/qx/Label.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr auto kSubstituteMark = "txt_cn_common_90014.png";
constexpr Color kEnemyBar = Color::hex(0xe8483a);
// The trail waits 0.5 s and then shrinks at a steady pace: a whole bar takes 2 s, half a bar 1 s.
constexpr double kLeastTrailedFall = 0.01, kTrailDelay = 0.5, kTrailSecondsPerBar = 2;
constexpr double kTipInterval = 0.3;
constexpr Vec2 kTipStart{50, -BattleDefine::HERO_BODY_HEIGHT / 2};
constexpr int kTipOrder = 100;

}  // namespace

BattleFigureHead::BattleFigureHead(Widget& frontLayer, Ref<HeroBattleVo> unit)
    : _unit(std::move(unit)),
      _item(cloneBeside(*frontLayer.find("wt_tempHead"), fmt::format("headItem{}", _unit->getId()))),
      _tipTemplate(frontLayer.find("wt_buffTip")),
      _trail(_item->find("pb_hpBarAni")),
      _hpBar(_item->find<ProgressBar>("pb_hpBar")),
      _buffIcons{_item->find("img_buffIcon1"), _item->find("img_buffIcon2"), _item->find("img_buffIcon3")} {
    _item->setVisible(false);
    // From 0 the first refreshHp can only raise the trail, so it jumps into place without an
    // animation.
    _trail->setScaleX(0);
    if (!_unit->getIsLeftSide()) _hpBar->setBarTint(kEnemyBar);
}

void BattleFigureHead::redraw() {
    _item->find<Label>("lab_lv")->setText(_unit->getLev());
    _item->find("img_career")->setPicture(_unit->getHeroCampIcon());
    _item->find("img_help")->setPicture(_unit->getIsFromeAlternate() ? kSubstituteMark : "");
    refreshHp();
    refreshBuffList();
}

void BattleFigureHead::refreshHp() {
    _hpBar->setProgress(static_cast<double>(_unit->getHp()), static_cast<double>(_unit->getHpMax()));
    // With the trail at 0.8 and the bar now at 0.5 the fall is 0.3, which takes 0.6 s after the
    // delay. Healing gives a negative fall, and the trail jumps up at once.
    const double target = _hpBar->getRatio(), fall = _trail->getScaleX() - target;
    // A fall that is still running is dropped, and the new one goes on from where the trail
    // stands.
    _trail->stopAllActions();
    if (fall < kLeastTrailedFall) return _trail->setScaleX(target);
    _trail->runAction(act::sequence(act::delay(kTrailDelay), act::scaleTo(fall * kTrailSecondsPerBar, target, 1)));
}

void BattleFigureHead::refreshBuffList() {
    // One that leaves at once does so without an event.
    const auto staying = filtered(_unit->getBuffList(), [](const auto& buff) { return !buff->getAutoDel(); });
    for (int slot = 0; const Ref<Widget>& icon : _buffIcons) {
        const Ref<BattleBuffVo> buff = atOr(staying, slot++);
        // A buff that hides its icon still takes up its slot and leaves a gap. Slots beyond the
        // end of the list are hidden.
        icon->setVisible(buff && buff->getShowDetailIcon());
        if (icon->isVisible()) icon->setPicture(PathUtil::getBuffIcon(buff->getIcon()));
    }
}

void BattleFigureHead::addTip(std::string text, Color color) {
    if (!text.empty()) _tips.push_back({std::move(text), color});
}

void BattleFigureHead::update(double delta) {
    _sinceTip += delta;
    // The time also grows while no tip waits, so after a pause of 0.3 s a new tip rises at the
    // next update.
    if (_sinceTip < kTipInterval || _tips.empty()) return;
    _sinceTip = 0;
    fly(_tips.front());
    // Only after fly, which reads the tip by reference from the queue.
    _tips.pop_front();
}

void BattleFigureHead::fly(const Tip& tip) {
    const Ref<Widget> copy = cloneBeside(*_tipTemplate, fmt::format("bufftips_{}", ++_tipCount));
    // As a child of the display the tip moves and hides along with it.
    _item->addChild(copy, kTipOrder);
    copy->setPosition(kTipStart);
    copy->setScale(0.6);
    const auto label = copy->find<Label>("lab_name");
    label->setTextColor(tip.color);
    label->setText(tip.text);
    // Rises 40 in 0.4 s while it grows, then 70 more in 1 s while it shrinks and fades. That is
    // longer than the interval between tips, so several can be seen at once.
    copy->runAction(act::sequence(act::spawn(act::moveBy(0.4, {0, 40}), act::scaleTo(0.3, 1.3)),
                                  act::spawn(act::moveBy(1, {0, 70}), act::scaleTo(1, 0.6), act::fadeOut(1)),
                                  act::removeSelf()));
}
