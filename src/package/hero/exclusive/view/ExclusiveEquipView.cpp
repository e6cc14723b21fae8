/*
 * Shows a hero's treasure in one of two states: locked, with two slots of heroes to spend, or
 * unlocked, with its growth, gems and combinations. active() settles the hero, the sworn leader
 * and the starting state, and redraw() then draws everything from them. Taps send requests through
 * the controllers without changing the treasure, and the hero's refill event brings the new state
 * and redraws. A sworn hero's treasure can be looked at, but unlocking and upgrading it are closed
 * off. Red dots are marked as seen partly while drawing and partly in deactive().
 */
#include "package/hero/exclusive/view/ExclusiveEquipView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "core/utils/UIUtil.h"
#include "package/common/AttrRows.h"
#include "package/common/CommonTexts.h"
#include "package/common/HelpButton.h"
#include "package/forge/ForgeEvents.h"
#include "package/hero/HeroBonusTables.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroRecordEvents.h"
#include "package/hero/HeroRedDots.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailEvents.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/exclusive/HeroExclusiveController.h"
#include "package/hero/exclusive/HeroExclusiveEvents.h"
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneEvents.h"
#include "package/hero/stone/model/HeroStoneModel.h"
#include "package/props/view/PropHero.h"
#include "package/props/view/PropItem.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/tips/TipsController.h"

namespace {

// Filled with the name, step and level of an unlocked treasure.
constexpr TextId kNameAndLevel{533212}, kHelp{533221};
constexpr TextId kRaiseLevel{51155}, kRaiseStep{51156};
constexpr TextId kChooseHeroes{12055}, kGemsNeeded{533225};
/// Refusals for a sworn hero, whose treasure follows the leader's.
constexpr TextId kSwornMaterial{602245}, kSwornUnlock{602262};

// Each number names a widget, "wt_unLockCost1" or "wt_unLockCost2", and stands one above the index
// of its cost in the treasure's config.
constexpr std::array kUnlockSlots{1, 2};
/// By gem type, from 1.
constexpr std::array kGemTypeNames{TextId{533206}, TextId{533208}, TextId{533207}};

}  // namespace

void ExclusiveEquipView::bindAllEvents() {
    for (const int slot : kUnlockSlots)
        onClick(fmt::format("wt_unLockCost{}", slot), [this, slot] { openMaterialChooser(slot); });
    for (int hole = 1; hole <= std::ssize(_holes); ++hole) onClick(_holes[hole - 1], [this, hole] { onHoleTap(hole); });
    // The type starts again at 0 for each group, so the marks of a group follow the order of
    // kGemTypeNames. A group may hold no more marks than there are names.
    for (const Ref<Widget>& group : findNumbered("wt_gemGroup"))
        for (int type = 0; const Ref<Widget>& mark : group->findNumbered("wt_gemTypeNode"))
            onClick(mark, [name = kGemTypeNames[type++]] { TipsController::get().showTips(kGemsNeeded, lang(name)); });
    onClick("btn_unLock", &ExclusiveEquipView::unlock);
    onClick("btn_upgrade", &ExclusiveEquipView::upgrade);
    // The treasure is read at the tap, so the list fits the hero shown then, not the one at
    // binding.
    onClick("btn_groupLib", [this] { Game().UI.openUI(UI::ExclusiveGemGroupView, treasure().getId()); });
    onClick("btn_lottery", [] { HeroController::get().openLotteryGemView(); });
    onClick("btn_gemUpgrade", [this] { Game().UI.openUI(UI::EquipExclusiveResetView, _hero); });
    bindHelpButton(find("btn_help"), kHelp);
}

void ExclusiveEquipView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::SELECT_STUFF_HERO, &ExclusiveEquipView::onMaterialChosen);
    addGlobalEventHandler(Event::UPDATE_HEOR_INFO, &ExclusiveEquipView::onHeroRefilled);
    addGlobalEventHandler(Event::GAME_START, [this] {
        if (_hero->getExclusiveInfo()) redraw();
    });
    // This screen gives way when the forge opens.
    addGlobalEventHandler(Event::FORGE_OPEN_VIEW, [this] { close(); });
    // Free draws change without the hero changing, so the dot alone is redrawn.
    addGlobalEventHandler(Event::HERO_GEMSTONE_FREETIMES_UPDATE, &ExclusiveEquipView::showPrayerDot);
}

void ExclusiveEquipView::active(const ExclusiveEquipViewArgs& args) {
    // treasure() dereferences the hero's treasure, so a hero without one must not get past here.
    if (!args.heroVo || !args.heroVo->getExclusiveInfo()) return close();
    _args = args;
    _hero = args.heroVo;
    // In a preview the caller names the leader. For a hero who is truly sworn, the leader is
    // looked up and replaces whatever the caller passed.
    if (!args.isSwornPreview && _hero->isPeachSwornHero())
        _args.leaderId = SwornHallController::get().getModel().getSwornLeadHeroId(_hero->getId());
    // Stays null for a hero who is not sworn, and also when the roster no longer has the leader.
    _leader = isSworn() ? findHero(_args.leaderId) : nullptr;
    // Reset so that the step-up effect of showUpgrade cannot play on opening, whatever the last
    // hero was offered.
    _offeredStepUp = false;
    _activeGroups.clear();
    redraw();
}

// Marks the gem and unlock dots as seen when the player leaves, so they stay visible while the
// screen is open. The event then tells other views to look at their dots again.
void ExclusiveEquipView::deactive() {
    // The view may have closed in active() before it had a hero.
    if (!_hero) return;
    // The list is emptied as it is read, so a second call does not mark the same holes again.
    for (const int hole : std::exchange(_dottedHoles, {}))
        _hero->setExclusiveEquipRedDocInvalid(HeroVo::TreasureDot::Gem, hole);
    if (HeroRedDots::isExclusiveEquipUnLockRedDoc(*_hero))
        _hero->setExclusiveEquipRedDocInvalid(HeroVo::TreasureDot::Unlock);
    fireGlobalEvent(Event::HERO_EXCLUSIVE_EQUIP_REDDOC);
}

bool ExclusiveEquipView::isSworn() const {
    // Covers both a hero who is sworn and the preview of one who is not yet.
    return _args.isSwornPreview || _hero->isPeachSwornHero();
}

const EquipExclusiveVo& ExclusiveEquipView::treasure() const {
    return *_hero->getExclusiveInfo();
}

void ExclusiveEquipView::onHeroRefilled(const HeroRefill& refill) {
    // Refills of other heroes are ignored.
    if (!_hero || refill.id != _hero->getId()) return;
    const Ref<HeroVo> hero = findHero(refill.id);
    if (!hero || !hero->getExclusiveInfo()) return;
    // The present roster object replaces the old one before drawing, since every part reads
    // through `_hero`.
    _hero = hero;
    redraw();
}

void ExclusiveEquipView::redraw() {
    const EquipExclusiveVo& item = treasure();
    const bool isLocked = item.isLock();
    find("wt_unLockNode")->setVisible(isLocked);
    find("wt_upgradeNode")->setVisible(!isLocked);
    find("btn_help")->setVisible(!isLocked);
    find("lab_swornTips")->setVisible(isSworn());
    // A preview offers no recast, while a hero who is truly sworn keeps the button.
    find("btn_gemUpgrade")->setVisible(!_args.isSwornPreview);

    // Step and level are left out of the name while the treasure is locked, as it has neither yet.
    const std::string name =
        isLocked ? item.getName() : lang(kNameAndLevel, item.getName(), item.getStep(), item.getLv());
    find<RichLabel>("rlab_name")->setText(lang(CommonText::kAlignCenter, name));
    find<Label>("lab_des")->setText(item.getDesc());
    find("img_treasure")
        ->setPicture(ExclusiveTreasureRules::getPicturePath(*ConfigManager::getExclusiveTreasureCfg(item.getId())));

    find("wt_body")->restack();
    showHoles();
    // Holes are drawn in both states; the rest belongs to one state or the other.
    if (isLocked) {
        showUnlock();
    } else {
        showAttrs();
        showUpgrade();
        showGroups();
        find("wt_buttons")->restack();
    }
    showPrayerDot();
}

void ExclusiveEquipView::showPrayerDot() {
    UIUtil::setRedDocVisible(find("btn_lottery"), HeroStoneController::get().getModel().hasFressTimes());
}

void ExclusiveEquipView::showUnlock() {
    for (const int slot : kUnlockSlots) showUnlockSlot(slot);
}

void ExclusiveEquipView::showUnlockSlot(int slot) {
    const Ref<Widget> box = find(fmt::format("wt_unLockCost{}", slot)), icon = box->find("wt_icon");
    const ExclusiveHeroCostCfg& cost = getUnlockCost(slot);
    // A cost with a template asks for that very hero. Otherwise any hero of the owner's camp and
    // the given star will do, and an item picture stands for it.
    if (cost.tid != 0)
        PropHero::createHead(icon, cost.tid, {.star = cost.star});
    else if (const auto item = HeroTableRules::getAnyHeroItem(static_cast<int>(_hero->getCamp()), cost.star))
        PropItem::createItem(icon, ItemCount{*item, 1}, {.isShowTips = false, .fit = true});
    // Reads as chosen against needed, so one hero of three shows "1/3".
    box->find<Label>("lab_num")->setText(fmt::format("{}/{}", getMaterials(slot).size(), cost.num));
    icon->setGray(!isFull(slot));
    // The icon is grey then, and would take the dot with it.
    UIUtil::setRedDocVisible(box->find("wt_place"), !isFull(slot) && HeroRedDots::isExclusiveEquipUnLockRedDoc(*_hero),
                             {.offset = Vec2(10, 10) * ScreenAdapter::get().UIScale});
}

const ExclusiveHeroCostCfg& ExclusiveEquipView::getUnlockCost(int slot) const {
    // The config has to list a cost for both unlock slots.
    return at(treasure().getUnlockCost(), slot - 1);
}

// The key under which a slot's choice is stored: the template, or the star when any hero will do.
// A cost of template 0 and star 5 gives 5. The chooser's answer is compared with this key in
// onMaterialChosen.
int ExclusiveEquipView::getMaterialKey(int slot) const {
    const ExclusiveHeroCostCfg& cost = getUnlockCost(slot);
    return cost.tid != 0 ? cost.tid : cost.star;
}

std::vector<HeroId> ExclusiveEquipView::getMaterials(int slot) const {
    // Gives an empty list when nothing has been chosen for the slot, and adds no entry to the map.
    return getOr(getOr(_materials, slot), getMaterialKey(slot));
}

bool ExclusiveEquipView::isFull(int slot) const {
    // A cost that needs no heroes counts as full from the start.
    return std::ssize(getMaterials(slot)) >= getUnlockCost(slot).num;
}

void ExclusiveEquipView::openMaterialChooser(int slot) {
    if (isSworn()) return TipsController::get().showTips(kSwornMaterial);
    // The dot goes at the tap, but showUnlockSlot sets it again when a choice comes back and the
    // slot is still not full.
    UIUtil::setRedDocVisible(find(fmt::format("wt_unLockCost{}", slot))->find("wt_place"), false);
    const ExclusiveHeroCostCfg& cost = getUnlockCost(slot);
    // The chooser gets the choices of both slots, and `index` tells which of them it is filling.
    HeroDetailController::get().openSelectHeroView({.selectHeroId = cost.tid,
                                                    .selectCamp = _hero->getCamp(),
                                                    .selectStar = cost.star,
                                                    .maxSelectNum = cost.num,
                                                    .heroId = _hero->getId(),
                                                    .list = _materials,
                                                    .index = slot});
}

void ExclusiveEquipView::onMaterialChosen(const StuffHeroChoice& choice) {
    // Other screens choose heroes too.
    if (!_hero || !treasure().isLock() || !contains(kUnlockSlots, choice.index)) return;
    // An answer for a different hero or star than the slot now asks for is dropped.
    if (choice.pos != getMaterialKey(choice.index)) return;
    // The new list replaces the former choice rather than adding to it.
    _materials[choice.index][choice.pos] = choice.list;
    showUnlock();
}

// Both slots must be full before the request goes out. The view stays in its locked state until
// the hero's refill shows that the treasure is open.
void ExclusiveEquipView::unlock() {
    if (isSworn()) return TipsController::get().showTips(kSwornUnlock);
    if (!isFull(1) || !isFull(2)) return TipsController::get().showTips(kChooseHeroes);
    HeroExclusiveController::get().reqHeroUnlockExclusive(_hero->getId(), getMaterials(1), getMaterials(2));
}

void ExclusiveEquipView::showAttrs() {
    const EquipExclusiveVo& item = treasure();
    // Null at the top, and then no row shows a gain.
    const auto* next = ExclusiveTreasureRules::getNextLevel(*ConfigManager::getExclusiveTreasureCfg(item.getId()),
                                                            item.getStep(), item.getLv());
    const AttrMap& attrs = item.getAttrList();
    find<List>("pgv_attrs")
        ->setItems(std::vector(attrs.begin(), attrs.end()), [next](Widget& row, AttrMap::Entry attr) {
            showAttrRow(row, attr.type, HeroCalculate::getAttrStr(attr.type, attr.value));
            // A rung raises one attribute, and its value is the gain itself, because getAttrs adds
            // the rungs up. A type that the next rung gives for the first time already has a row,
            // at 0, to show the gain in.
            const bool isRaised = next && next->type == attr.type;
            row.find<Label>("lab_gain")
                ->setText(isRaised ? "+" + HeroCalculate::getAttrStr(next->type, static_cast<double>(next->value))
                                   : "");
        });
}

void ExclusiveEquipView::showUpgrade() {
    const EquipExclusiveVo& item = treasure();
    const ItemCounts cost = item.getUpgradeCost();
    _cost->show(cost);
    // An empty cost means that there is nothing left to grow, so the mark for the maximum takes
    // the place of the cost and the button goes.
    find("wt_costNode")->setVisible(!cost.empty());
    find("img_max")->setVisible(cost.empty());

    const bool offersStepUp = item.isShowStepBtn();
    const Ref<Button> button = find<Button>("btn_upgrade");
    button->setVisible(!isSworn() && !cost.empty());
    button->setText(lang(offersStepUp ? kRaiseStep : kRaiseLevel));
    // Read before the dot is marked as seen, so this drawing still shows it.
    const bool hasDot = HeroRedDots::isExclusiveEquipUpgradeRedDoc(*_hero);
    UIUtil::setRedDocVisible(button, hasDot);
    if (hasDot) _hero->setExclusiveEquipRedDocInvalid(HeroVo::TreasureDot::Upgrade);

    // Plays the effect when the last drawing offered a step-up and this one does not, which is how
    // a finished step-up is noticed. Going from (1, 10) to (2, 10) plays it if step 2 has a level
    // 11. The exchange stores the new offer on every drawing, so the effect does not repeat.
    if (std::exchange(_offeredStepUp, offersStepUp) && !offersStepUp)
        Game().UIEffect.addSpineRo(*find("img_treasure"), "E51119_QM")->animation->setTimeScale(1.2);
}

void ExclusiveEquipView::upgrade() {
    // Without payment nothing is sent and the dot stays.
    if (!_cost->pay()) return;
    // Hidden at once, without waiting for the refill that redraws the button.
    UIUtil::setRedDocVisible(find("btn_upgrade"), false);
    HeroExclusiveController::get().reqExclusiveLvUp(_hero->getId());
}
