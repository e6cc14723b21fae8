/*
 * Shows a treasure's present combinations beside the recast ones, and sends the requests to recast
 * and to save. Nothing is changed locally: a request goes out, and the hero's next refill brings
 * the result and redraws the screen. The locked slot is kept here alone and sets both the price
 * and the combination id sent with a recast. `_recasting` marks a recast from its tap until a
 * refill brings new combinations.
 */
#include "package/hero/exclusive/view/EquipExclusiveResetView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/common/HelpButton.h"
#include "package/hero/HeroRecordEvents.h"
#include "package/hero/Roster.h"
#include "package/hero/exclusive/HeroExclusiveController.h"
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"
#include "package/hero/exclusive/view/GemGroup.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kHelp{533222}, kRecastDone{12740};
/// The second group carries a skill.
constexpr int kSkillGroup = 2;

}  // namespace

void EquipExclusiveResetView::bindAllEvents() {
    // Each callback captures the slot's value before it is raised, so the first group gets 1 and
    // the second 2.
    for (int slot = 1; const Ref<Widget>& group : _groups)
        onClick(group->find("btn_lock"), [this, slot = slot++] { toggleLock(slot); });
    // "Cancel" discards what was drawn by drawing again.
    for (const auto button : {"btn_reset", "btn_cancle"}) onClick(button, &EquipExclusiveResetView::recast);
    onClick("btn_ok", [this] { HeroExclusiveController::get().reqSaveExclusiveAttr(_hero->getId()); });
    onClick("btn_gemGroupPreview", [this] { Game().UI.openUI(UI::ExclusiveGemGroupView, treasure().getId()); });
    bindHelpButton(find("btn_help"), kHelp);
}

void EquipExclusiveResetView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UPDATE_HEOR_INFO, &EquipExclusiveResetView::onHeroRefilled);
    addGlobalEventHandler(Event::GAME_START, [this] {
        if (_hero->getExclusiveInfo()) redraw();
    });
}

void EquipExclusiveResetView::active(const Ref<HeroVo>& hero) {
    // Everything below relies on a hero with a treasure, so the view closes without one.
    if (!hero || !hero->getExclusiveInfo()) return close();
    _hero = hero;
    // A lock does not carry over to the next opening.
    _lockedSlot = 0;
    redraw();
}

const EquipExclusiveVo& EquipExclusiveResetView::treasure() const {
    return *_hero->getExclusiveInfo();
}

void EquipExclusiveResetView::onHeroRefilled(const HeroRefill& refill) {
    if (!_hero || refill.id != _hero->getId()) return;
    // Taken from the roster again, so the view shows the hero as it is after the refill.
    const Ref<HeroVo> hero = findHero(refill.id);
    if (!hero || !hero->getExclusiveInfo()) return;
    _hero = hero;
    // The message appears once for a recast. Ending the mark keeps later refills, such as one
    // after a save, from repeating it.
    if (treasure().hasNewAttr() && _recasting.isUnderWay()) {
        _recasting.end();
        TipsController::get().showTips(kRecastDone);
    }
    redraw();
}

void EquipExclusiveResetView::redraw() {
    const EquipExclusiveVo& item = treasure();
    find<Label>("lab_name")->setText(item.getName());
    find("img_treasure")
        ->setPicture(ExclusiveTreasureRules::getIconPath(*ConfigManager::getExclusiveTreasureCfg(item.getId())));
    // Exactly one of the two button groups shows: recast while nothing waits, save or discard
    // while something does.
    find("wt_resetNode")->setVisible(!item.hasNewAttr());
    find("wt_saveNode")->setVisible(item.hasNewAttr());
    for (std::size_t index = 0; index < _groups.size(); ++index)
        showGemGroup(*_groups[index], item, tryAt(item.getGroupList(), index));
    showNewGroups();
    showPrice();
}

// While no recast waits, placeholders stand in for the new groups, and the second is told that it
// carries a skill.
void EquipExclusiveResetView::showNewGroups() {
    const EquipExclusiveVo& item = treasure();
    for (int slot = 1; const Ref<Widget>& group : _newGroups) {
        if (item.hasNewAttr())
            showGemGroup(*group, item, tryAt(item.getResetGroupList(), slot - 1));
        else
            showUnknownGemGroup(*group, slot == kSkillGroup);
        ++slot;
    }
}

void EquipExclusiveResetView::showPrice() {
    // At most one group matches the locked slot, and with 0 none does.
    for (int slot = 1; const Ref<Widget>& group : _groups)
        group->find("btn_lock")->setPicture(slot++ == _lockedSlot ? "hero_info_5.png" : "hero_info_6.png");
    _cost->show(ExclusiveTreasureRules::getRecastCost(*ConfigManager::getExclusiveTreasureCfg(treasure().getId()),
                                                      _lockedSlot != 0));
}

void EquipExclusiveResetView::toggleLock(int slot) {
    // Tapping the locked slot again frees it; tapping the other moves the lock. With slot 2
    // locked, a tap on 2 gives 0 and a tap on 1 gives 1.
    _lockedSlot = slot == _lockedSlot ? 0 : slot;
    showPrice();
}

void EquipExclusiveResetView::recast(const qx::WidgetEventArgs& tap) {
    // Payment is checked before the mark begins, so a recast that cannot be paid for does not
    // leave a request under way.
    if (!_cost->pay() || !_recasting.begin(tap.widget)) return;
    const std::optional<int> lockedComb =
        _lockedSlot != 0 ? std::optional(treasure().getCombId(_lockedSlot)) : std::nullopt;
    HeroExclusiveController::get().reqResetExclusiveAttr(_hero->getId(), lockedComb);
}
