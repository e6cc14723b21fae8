/*
 * Fills both halves of a match panel from one record and plays the entrance in which they slide in
 * from opposite edges. `setUp` has to run before the first entrance, since it reads the resting
 * places that the slides move the sides away from. Filling and animating do not depend on each
 * other, so a match can be shown again without another entrance.
 */
#include "package/common/MatchForm.h"

#include "core/GameMode.h"
#include "core/config/Lang.h"
#include "core/utils/PathUtil.h"
#include "package/common/TeamCompanions.h"
#include "package/props/view/PropHead.h"
#include "platform/engine/Action.h"
#include "platform/qx/Label.h"
#include "platform/qx/Picturebox.h"

namespace {

constexpr TextId kLevel{37033}, kDragonLevel{13024};
constexpr auto kClash = "E66669_QM";
constexpr double kClashScale = 0.82;
constexpr double kSlideSeconds = 0.1, kReturnSeconds = 0.06, kOvershoot = 20, kLightSeconds = 0.2;

void showSide(const Widget& panel, const MatchSide& side) {
    PropHead::createHead(panel.find("wt_head"), side.head, {.fit = true});
    panel.find<Label>("lab_name")->setText(side.name);
    panel.find<Label>("lab_lv")->setText(lang(kLevel, side.level));
    panel.find<Label>("lab_fight")->setText(side.power);
    panel.find<Picturebox>("img_formation")->setPicture(PathUtil::getFormationIcon(side.formationId));
    panel.find<Label>("lbl_dragon_lv")->setText(lang(kDragonLevel, side.dragonLevel));
    showDragonSlots(panel, side.dragonSlots, {.showsStars = true});
    showLineUp(panel, side.heroes, side.formationId);
    panel.find("img_success")->setVisible(side.hasWon);
}

/// From beyond the edge, a little past its place and back to it.
void slideIn(Widget& panel, Vec2 rest, double direction) {
    // A slide that is still running would go on pulling at the panel beside the new one.
    panel.stopAllActions();
    // With a rest at x 100 and a width of 300, direction 1 starts at -200 and runs to 120 before
    // settling, and direction -1 starts at 400 and runs to 80.
    panel.setPosition({rest.x - direction * panel.getSize().width, rest.y});
    panel.runAction(act::sequence(
        {act::moveTo(kSlideSeconds, {rest.x + direction * kOvershoot, rest.y}), act::moveTo(kReturnSeconds, rest)}));
}

}  // namespace

void MatchForm::setUp() {
    _left = find("wt_left")->getPosition();
    _right = find("wt_right")->getPosition();
}

void MatchForm::show(const MatchContent& match) const {
    showSide(*find("wt_left"), match.left);
    showSide(*find("wt_right"), match.right);
    find("btn_watch")->setVisible(match.progress != MatchProgress::Awaited);
    find("btn_see")->setVisible(match.progress == MatchProgress::Fought);
    find("lab_running")->setVisible(match.progress == MatchProgress::Running);
}

void MatchForm::playEntrance() const {
    slideIn(*find("wt_left"), _left, 1);
    slideIn(*find("wt_right"), _right, -1);
    const Ref<Widget> light = find("img_light");
    light->stopAllActions();
    light->setOpacity(0);
    // The light waits out the slide of 0.1 seconds, so it begins to brighten as the sides reach
    // their furthest point, and is full at 0.3.
    light->runAction(act::sequence({act::delay(kSlideSeconds), act::fadeIn(kLightSeconds)}));
    Widget& clash = *find("img_vs");
    // Taking the former effect off first leaves one clash here however often the entrance plays.
    Game().UIEffect.removeSpine(clash, kClash);
    Game().UIEffect.addSpineRo(clash, kClash, {.scale = kClashScale});
}

void MatchForm::stop() const {
    Game().UIEffect.removeSpine(*find("img_vs"), kClash);
}
