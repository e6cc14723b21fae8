/*
 * Gives forge pages their slots for chosen items and one shared `_choice` object, which the
 * chooser screen receives when a slot is tapped. When that screen closes, the page redraws from
 * the choice. Changes made through `choose()` and `clearChoice()` also end in `redraw()`, which
 * the concrete page defines.
 */
#include "package/forge/view/ForgeSlotPage.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

void ForgeSlotPage::bindFrameEvents() {
    // The handler reads `_choice` at the tap, not at binding, so it hands over the object made by
    // the latest activation.
    for (const Ref<Widget>& slot : _slots) onClick(slot, [this] { Game().UI.openUI(_chooser, _choice); });
}

void ForgeSlotPage::addFrameEventHandlers() {
    addGlobalEventHandler(Event::UI_CLOSE, [this](const UIChange& closed) {
        if (closed.name == _chooser) redraw();
    });
}

void ForgeSlotPage::activeFrame() {
    ForgePage::activeFrame();
    _choice = make<ForgeChoice>();
}

void ForgeSlotPage::showSlots() {
    for (int index = 0; const Ref<Widget>& slot : _slots) {
        const ItemId* id = tryAt(getChosen(), index++);
        const Ref<Widget> holder = slot->find("wt_icon");
        // A slot stays empty both when fewer ids are chosen than there are slots and when the bag
        // no longer has the item.
        if (const Ref<ItemVo> item = id ? BagController::get().getModel().getBagItemVoById(*id) : nullptr)
            PropItem::createItem(holder, item, {.isShowTips = false, .isShowNum = false, .fit = true});
        else
            PropItem::clear(holder);
    }
}

void ForgeSlotPage::showTarget(int tid) {
    const Ref<Widget> holder = find("wt_target");
    if (tid != 0)
        PropItem::createItem(holder, ItemCount{tid, 1}, {.isShowNum = false, .fit = true});
    else
        PropItem::clear(holder);
}

void ForgeSlotPage::choose(std::vector<ItemId> ids, TextId whenEmpty) {
    if (ids.empty()) return TipsController::get().showTips(whenEmpty);
    _choice->ids = std::move(ids);
    redraw();
}

void ForgeSlotPage::clearChoice() {
    _choice->ids.clear();
    redraw();
}

void ForgeSlotPage::forgeChosen(const ForgeWork& work, const Callback<>& request) {
    forge(*find("wt_target"), work, request);
    // Only the ids used for this work are dropped, from a copy taken at the start. If A, B and C
    // were used and the choice has since become C and D, D remains.
    Game().Timer.delayCallback(work.seconds, whileAlive([this, used = getChosen()] {
                                   std::erase_if(_choice->ids, [&](const ItemId& id) { return contains(used, id); });
                                   redraw();
                               }));
}
