/*
 * Runs a list page with one chosen entry. A subclass supplies the ids, fills the rows and shows
 * the details; `startWith` or `refreshList` loads the list, and a tap passes through `onTap` to
 * `choose`, which moves the mark and refreshes the details.
 */
#include "package/ornament/view/OrnamentPageView.h"

#include "core/mvc/ViewKit.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/model/OrnamentModel.h"
#include "platform/engine/Action.h"

namespace {
constexpr double kPulseDelay = 1, kPulseSeconds = 0.8, kPulseScale = 0.9;
}

const OrnamentModel& OrnamentPageView::getModel() {
    return OrnamentController::get().getModel();
}

void OrnamentPageView::startWith(int id) {
    _start = id;
    refreshList();
}

void OrnamentPageView::refreshList() {
    _entries = getEntries();
    const auto fill = [this](Widget& row, int id) {
        fillRow(row, id);
        if (_start == id) choose(id);
        // Marks by id, so a row filled after the choice was made still gets the right mark.
        markRow(row, _chosen == id);
        onClick(row, [this, id] { onTap(id); });
    };
    _list->setItems(_entries, fill, ScrollPosition::Reset);
    refreshChoice();
}

void OrnamentPageView::choose(int id) {
    // Cleared before the early return, so even a tap on the entry already chosen cancels a pending
    // start.
    _start.reset();
    if (_chosen == id) return;
    if (const Ref<Widget> row = findRow(_chosen)) markRow(*row, false);
    _chosen = id;
    if (const Ref<Widget> row = findRow(_chosen)) markRow(*row, true);
    refreshChoice();
}

// Null when there is no id or the id is not listed, so callers must check.
Ref<Widget> OrnamentPageView::findRow(std::optional<int> id) const {
    const std::optional<int> index = id ? indexOf(_entries, *id) : std::nullopt;
    return index ? _list->getItem(*index) : nullptr;
}

void OrnamentPageView::markRow(Widget& row, bool isChosen) {
    row.find("img_choose")->setVisible(isChosen);
}

void OrnamentPageView::showOrnamentState(const Widget& row, const OrnamentVo* ornament) {
    row.find("img_use")->setVisible(ornament && ornament->getState() == OrnamentState::Worn);
    row.find("img_won")->setVisible(ornament && ornament->getState() == OrnamentState::Won);
}

void OrnamentPageView::showPulsing(Widget& mark, bool isChosen) {
    // Ends an earlier pulse, or a repeated call would leave two running on one mark.
    mark.stopAllActions();
    mark.setVisible(isChosen);
    if (!isChosen) return;
    mark.setScale(kPulseScale);
    mark.setAlpha(1);
    const auto beat = [](double scale, const Ref<Action>& fade) {
        return act::spawn(act::scaleTo(kPulseSeconds, scale), fade);
    };
    const Callback<> restart = mark.whileAlive([&mark] {
        mark.setScale(1);
        mark.setAlpha(0);
    });
    // The pulse starts after 1 second; each round has two beats of 0.8 seconds, so it lasts 1.6.
    mark.runAction(
        act::sequence(act::delay(kPulseDelay),
                      act::repeatForever(act::sequence(beat(kPulseScale, act::fadeOut(kPulseSeconds)),
                                                       beat(1, act::fadeIn(kPulseSeconds)), act::call(restart)))));
}
