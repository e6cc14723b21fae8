/*
 * Keeps a row of slots in step with the picker below it. A tap on a slot and the quick-fill button
 * change nothing here themselves: they go to the picker, whose `onChange` leads to `showChosen`,
 * which redraws the slots and adds up the fight value. `open` has to come first, as it sizes
 * `_placed` to the slots.
 */
#include "package/common/HeroSlotsView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CampFilter.h"
#include "package/hero/Roster.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kFull{30020}, kNobodyChosen{30056};
constexpr auto kEmptySlot = "common_1005.png";

}  // namespace

void HeroSlotsView::bindFrameEvents() {
    CampFilter::bind(*find("wt_camps"), whileAlive([this](CAMP camp) {
        if (camp != _camp) show(camp, getChosen());
    }));
    onClick("btn_embattle", [this] {
        if (std::ssize(getChosen()) == getSlotCount()) return TipsController::get().showTips(kFull);
        _picker->chooseMore();
    });
    onClick("btn_enter", [this] {
        if (getChosen().empty()) return TipsController::get().showTips(kNobodyChosen);
        onConfirm();
    });
}

void HeroSlotsView::open(const std::vector<HeroId>& chosen) {
    _placed.assign(_slots.size(), {});
    show(CAMP::Any, subTable(chosen, 1, getSlotCount()));
}

void HeroSlotsView::show(CAMP camp, std::vector<HeroId> chosen) {
    _camp = camp;
    CampFilter::show(*find("wt_camps"), camp);
    HeroPickerContent content = getContent(camp);
    content.chosen = std::move(chosen);
    content.limit = getSlotCount();
    content.limitToast = kFull;
    // Replaces whatever `getContent` put there; a mode refuses heroes by `findEngagement` and
    // `accepts` instead.
    content.ties = {};
    content.onChange = whileAlive([this] { showChosen(); });
    _picker->show(std::move(content));
}

void HeroSlotsView::showChosen() {
    const std::vector<HeroId>& chosen = getChosen();
    // Whoever is no longer chosen frees his slot, and the others stay put: with A, B, C in the
    // slots and B let go, C keeps the third.
    for (HeroId& placed : _placed)
        if (!contains(chosen, placed)) placed = {};
    // Newcomers then take the first free slot, in the example the second. There is one for each of
    // them because the picker's limit is the slot count.
    for (const HeroId& id : chosen)
        if (!contains(_placed, id)) *findBy(_placed, std::identity(), HeroId()) = id;

    Amount fight = 0;
    for (std::size_t index = 0; index < _slots.size(); ++index) {
        const Ref<HeroVo> hero = findHero(_placed[index]);
        _slots[index]->setPicture(hero ? "" : kEmptySlot);
        PropCell::clear(_slots[index]);
        if (hero) PropHero::createHead(_slots[index], *hero);
        if (hero) fight += hero->getFight();
        // The id is captured by value, since `_placed` changes with the next choice.
        onClick(_slots[index], [this, id = _placed[index]] {
            if (id) _picker->setChosen(filtered(getChosen(), [&id](const HeroId& other) { return other != id; }));
        });
    }
    showFight(fight);
}
