/*
 * Drives the bag screen from the chosen tab, which decides the grid's spacing, the buttons beneath
 * it and the stacks listed. Opening the view builds the list of open tabs first, because strip
 * positions, red dots and the guide all read it. Choosing a tab leads through the strip's callback
 * to showPage, which sets up the whole page, while a bag update refreshes the stacks alone. The
 * stacks are not kept here, so a refresh or a guided tap reads them from the model again.
 */
#include "package/bag/view/BagView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/bag/view/BagActions.h"
#include "package/bag/view/BagCell.h"
#include "package/guide/GuideController.h"

namespace {

/// The strip scrolls so that this many tabs stand before the chosen one.
constexpr int kTabsBeforeChosen = 2;
constexpr double kStripScrollTime = 0.1;
/// Chips need room for the bar beneath them.
constexpr Vec2 kCellGap{5, 0}, kChipGap{5, 20};

constexpr int kGuideChipTabStep = 2, kGuideFirstCellStep = 3;

const BagModel& bag() {
    return BagController::get().getModel();
}

}  // namespace

void BagView::bindAllEvents() {
    onClick("btn_left", [this] { step(-1); });
    onClick("btn_right", [this] { step(+1); });
}

void BagView::addAllGlobalEventHandler() {
    // The second comes after a reconnection.
    addGlobalEventHandlers([this] { refreshSoon(0, &BagView::showItems); }, Event::bagUpdate, Event::initPackage);
    addGlobalEventHandler(Event::UpdateMainUIBagBtnRed, &BagView::showTabDots);
}

void BagView::active(const BagViewArgs& args) {
    openUIEffectAction(_form, LEFT_TO_RIGHT);
    showTabs(args.tabIndex);
    delayCallback(0, &BagView::scrollToChosenTab);
    showTabDots();
    checkGuide();
}

void BagView::deactive() {
    _cells->setItemCount(0, ScrollPosition::Reset);
}

// The list of tabs is taken once per opening, so a tab that unlocks meanwhile appears when the
// view is next opened. It must be filled before positionOf looks up the start.
void BagView::showTabs(BAG_TAB_INDEX start) {
    _tabList = getOpenBagTabs();
    _tabs->show({.titles = mapped(_tabList, [](const BagTab& tab) { return lang(tab.tabName); }),
                 .start = positionOf(start),
                 .sound = CommonSound::kTab,
                 .onChosen = whileAlive([this] { showPage(); })});
}

// With tabs of index 1, 2 and 4 open, tab 4 is found at position 2. Locked tab 3 gives 3 - 1 = 2
// and so also lands on tab 4, while tab 5 gives 4, past the end, and falls back to PROP.
int BagView::positionOf(BAG_TAB_INDEX tab) const {
    if (const auto position = indexOf(mapped(_tabList, &BagTab::tabIndex), tab)) return *position;
    // For a locked tab, whichever stands where its index would put it.
    const int position = static_cast<int>(tab) - 1;
    return tryAt(_tabList, position) ? position : positionOf(BAG_TAB_INDEX::PROP);
}

// Stops at either end instead of wrapping: from position 0, a step of -1 gives -1, where the list
// has no tab. A tab must already be chosen, since value() throws without one.
void BagView::step(int direction) {
    const int position = _tabs->getChosen().value() + direction;
    if (!tryAt(_tabList, position)) return;
    Game().Audio.play(CommonSound::kTab);
    _tabs->choose(position);
    scrollToChosenTab();
}

// With position 5 chosen, item 3 is scrolled to; positions 0 and 1 would give a negative item and
// are held at 0.
void BagView::scrollToChosenTab() {
    _tabRow->scrollToItem(std::max(0, _tabs->getChosen().value() - kTabsBeforeChosen), kStripScrollTime);
}

// Relies on the strip having the order of _tabList. Tabs without anything to compose are set to
// false as well, which clears a dot from an earlier call.
void BagView::showTabDots() {
    for (int position = 0; const BagTab& tab : _tabList) {
        const bool canCompose = (tab.tabIndex == BAG_TAB_INDEX::CHIP && bag().getChipItemIsCompose()) ||
                                (tab.tabIndex == BAG_TAB_INDEX::VICE_HERO && bag().getViceChipIsCompose());
        _tabs->setRedDot(position++, canCompose);
    }
}

void BagView::showPage() {
    // The scroll is reset here and not in showItems, because showItems also serves bag updates,
    // where the player has not changed tab.
    _cells->setItemCount(0, ScrollPosition::Reset);
    _cells->setItemSpacing(getSelectBagType() == BAG_TAB_INDEX::CHIP ? kChipGap : kCellGap);
    showActions();
    showItems();
}

void BagView::showActions() {
    const std::vector<BagAction> actions = getBagActions(getSelectBagType());
    // Hiding all the buttons first removes those of the previous tab; the loop then shows the ones
    // this tab names.
    for (const Ref<Node>& button : _actions->getChildren()) button->setVisible(false);
    for (const BagAction& action : actions) {
        const Ref<Button> button = _actions->find<Button>(action.button);
        button->setVisible(true);
        button->setText(lang(action.caption));
        onClick(button, action.run);
    }
    _actions->setVisible(!actions.empty());
    // Comes after the visibility changes, so that the layout counts only what is shown now.
    _page->restack();
}

void BagView::showItems() {
    ItemVos items = bag().getBagItemListByTab(getSelectBagType());
    // Pads a short list with null items, which become empty cells. If the minimum were 20, 7
    // stacks would be followed by 13 nulls, while 25 stacks would stay 25. Hence the null test
    // before a tap is bound.
    items.resize(std::max<std::size_t>(items.size(), BAG_MIN_CELL_NUM));
    _cells->setItems(std::move(items), [this](Widget& cell, const Ref<ItemVo>& item) {
        fillBagCell(cell, item);
        if (item) onClick(cell.find("wt_item"), [item] { BagController::get().clickedBagItem(item); });
    });
}

/// The tutorial has the player turn to the chips and tap the first of them.
void BagView::checkGuide() {
    const GuideController& guide = GuideController::get();
    if (!guide.isGuiding(GuideId::BagGuide)) return;

    if (guide.getCurStep() == kGuideChipTabStep) {
        const int chips = positionOf(BAG_TAB_INDEX::CHIP);
        pointAt(_tabs->getTab(chips), false, whileAlive([this, chips] {
                    Game().Audio.play(CommonSound::kTab);
                    // The step has to advance before checkGuide runs again, or the guide would
                    // point at the tab a second time instead of going on to the first cell.
                    GuideController::get().updateStepIndex();
                    _tabs->choose(chips);
                    checkGuide();
                }));
    } else if (guide.getCurStep() == kGuideFirstCellStep) {
        pointAt(_cells->getItem(0), true, whileAlive([this] {
                    GuideController::get().updateStepIndex();
                    // Read at the time of the tap, since the stacks may have changed while the
                    // finger was showing. With no stacks, only the step moves on.
                    const ItemVos items = bag().getBagItemListByTab(getSelectBagType());
                    if (!items.empty()) BagController::get().clickedBagItem(items.front());
                }));
    }
}

// The form is taken to rest at x 0 of its parent. If it is still at -300 in an unscaled parent,
// slideLeft is 300, and a target whose centre is now at 100 is pointed at where it will be, 400.
void BagView::pointAt(const Ref<Widget>& target, bool mask, Callback<> onTap) {
    // The form may still be sliding in; the finger points at where the target will come to rest.
    const Vec2 slideLeft =
        _form->getParent()->convertToWorldSpace({0, _form->getPositionY()}) - _form->getScreenPosition();
    GuideController::get().openGuideView({.target = target,
                                          .position = target->getScreenRect().center() + slideLeft,
                                          .onTap = std::move(onTap),
                                          .mask = mask});
}
