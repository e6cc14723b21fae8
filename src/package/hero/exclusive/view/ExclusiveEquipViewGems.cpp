/*
 * Draws the combinations and gem holes of a hero's exclusive treasure and decides what a tap on a
 * hole does. Each redraw compares the combinations with the state kept from the previous one, so
 * that a newly gained one gets an effect. Drawing a hole also notes its red dot, which a later tap
 * clears before it opens the gem's tips, the gem chooser or, for a sworn hero, a hint.
 */
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/forge/ForgeController.h"
#include "package/hero/HeroRedDots.h"
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"
#include "package/hero/exclusive/view/ExclusiveEquipView.h"
#include "package/hero/exclusive/view/GemGroup.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropItem.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kOpensWithLevel{53301}, kOpensWithStep{51119};
/// An empty hole of a sworn hero: its leader has a gem there, or none either.
constexpr TextId kLentByLeader{608315}, kLeaderHasNone{602252};

constexpr int kClosed = 0, kEmpty = 1, kFilled = 2;
constexpr double kPulseSeconds = 0.8, kPulseScale = 0.8;

// Runs until it is stopped: 0.8 s down to 80 percent, then 0.8 s back to full size.
void pulse(Widget& icon) {
    icon.runAction(
        act::repeatForever(act::sequence(act::scaleTo(kPulseSeconds, kPulseScale), act::scaleTo(kPulseSeconds, 1))));
}

}  // namespace

void ExclusiveEquipView::showGroups() {
    const EquipExclusiveVo& item = treasure();
    for (int slot = 1; const Ref<Widget>& group : findNumbered("wt_gemGroup")) {
        showGemGroup(*group, item, tryAt(item.getGroupList(), slot - 1));
        // `isKnown` must be read before `_activeGroups[slot]` below creates the entry. The
        // exchange stores the new state and yields the old one, so the effect plays only when a
        // slot goes from inactive to active between two redraws, not on the first.
        const bool isActive = item.isActivity(slot), isKnown = _activeGroups.contains(slot);
        if (!std::exchange(_activeGroups[slot++], isActive) && isKnown && isActive)
            Game().UIEffect.addSpineRo(*group->find("wt_icon"), "E50021_QM", {.scale = 0.3});
    }
}

void ExclusiveEquipView::showHoles() {
    for (int hole = 1; hole <= std::ssize(_holes); ++hole) showHole(hole);
}

int ExclusiveEquipView::getShownGem(int hole) const {
    const int lent = _args.isSwornPreview
                         ? SwornHallController::get().getModel().getGemResetInfo(_args.leaderId, _args.pos, hole)
                         : 0;
    // A lent gem of 0 means that there is none for this hole, so the treasure's own gem is shown.
    return lent != 0 ? lent : treasure().getEquipId(hole);
}

bool ExclusiveEquipView::hasLeaderGem(int hole) const {
    const Ref<EquipExclusiveVo> lent = _leader ? _leader->getExclusiveInfo() : nullptr;
    return lent && !lent->isEmpty(hole);
}

void ExclusiveEquipView::showHole(int hole) {
    const EquipExclusiveVo& item = treasure();
    const Ref<StateContainer>& box = _holes[hole - 1];
    box->setVisible(!item.isLock());
    const bool isOpen = item.isOpenEquip(hole);
    box->setState(!isOpen ? kClosed : item.isEmpty(hole) ? kEmpty : kFilled);
    const bool hasDot = HeroRedDots::checkGemRedDocByIndex(*_hero, hole);
    UIUtil::setRedDocVisible(box, hasDot);
    if (hasDot) _dottedHoles.insert(hole);

    if (!isOpen) {
        // Hole 1 comes with level 1, each later hole with the step one below its number: hole 3
        // names step 2.
        box->find<Label>("lab_lock")->setText(hole == 1 ? lang(kOpensWithLevel, 1) : lang(kOpensWithStep, hole - 1));
    } else if (item.isEmpty(hole)) {
        const Ref<Widget> icon = box->find("img_input");
        // The icon is reused by redraws. Without this reset a second endless pulse would run on
        // top of the first, starting from whatever size that had reached.
        icon->stopAllActions();
        icon->setScale(1);
        icon->setPicture(!isSworn()           ? "ui/common/button_plus.png"
                         : hasLeaderGem(hole) ? "common_90120.png"
                                              : "exclusive_empty_icon.png");
        if (!isSworn()) pulse(*icon);
    } else {
        PropItem::createItem(box->find("wt_item"), ItemCount{getShownGem(hole), 1},
                             {.isShowTips = false, .isShowNum = false, .fit = true});
    }
}

void ExclusiveEquipView::onHoleTap(int hole) {
    if (!treasure().isOpenEquip(hole)) return TipsController::get().showTips(kOpensWithStep, hole - 1);
    // `erase` gives 1 only for a hole that `showHole` noted, so further taps skip this until a
    // redraw shows a dot again.
    if (_dottedHoles.erase(hole)) {
        _hero->setExclusiveEquipRedDocInvalid(HeroVo::TreasureDot::Gem, hole);
        UIUtil::setRedDocVisible(_holes[hole - 1], false);
    }
    openHole(hole);
}

void ExclusiveEquipView::openHole(int hole) {
    if (!treasure().isEmpty(hole))
        return ForgeController::get().openGemTipsView({.btnType = GemTipsButtons::Inlaid,
                                                       .tid = getShownGem(hole),
                                                       .heroId = _hero->getId(),
                                                       .pos = hole,
                                                       .isSwornPreview = _args.isSwornPreview});
    if (!isSworn()) return (void)Game().UI.openUI(UI::ExclusiveGemView, {_hero->getId(), hole});
    TipsController::get().showTips(hasLeaderGem(hole) ? kLentByLeader : kLeaderHasNone);
}
