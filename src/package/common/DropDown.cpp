/*
 * Opens a panel of options sized to their number and reports the chosen one. `create` hides the
 * panel and listens to clicks anywhere, so a list should come from there and not from the
 * constructor alone. A click on an option goes to `choose`; any other reaches only `closeSoon`.
 */
#include "package/common/DropDown.h"

#include "base/Clock.h"
#include "core/CoreEvents.h"
#include "core/timer/TimerManager.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"

namespace {

/// The click that opens the list must not close it again.
constexpr double kOpeningClick = 0.15;

}  // namespace

Ref<DropDown> DropDown::create(const Ref<Widget>& panel) {
    const auto dropDown = make<DropDown>(panel);
    dropDown->close();
    dropDown->addGlobalEventHandler(Event::ClickWidget, &DropDown::closeSoon);
    return dropDown;
}

// The height is noted before `open` first changes it, and stays the upper limit for good.
DropDown::DropDown(const Ref<Widget>& panel) : _panel(panel), _mostHeight(panel->getHeight()) {}

void DropDown::open(DropDownContent content) {
    _openedAt = Clock::get().elapsed();
    _onChosen = std::move(content.onChosen);
    _panel->setVisible(true);

    const auto list = _panel->find<List>("lv_list");
    // Must be measured before the panel is resized. With a frame of 20 and rows of 40, three
    // options need 140; ten would need 420 and are cut to `_mostHeight`, leaving the rest to
    // scrolling.
    const double frame = _panel->getHeight() - list->getHeight();
    const auto rows = static_cast<double>(content.options.size());
    _panel->setHeight(std::min(_mostHeight, frame + rows * list->getItemTemplate()->getHeight()));
    const auto fill = [this, chosen = content.chosen](Widget& row, const std::string& option, int index) {
        row.find<Label>("lab_name")->setText(option);
        // Without a choice the optional is empty and equals no index, so no row bears the tick.
        row.find("img_choose")->setVisible(index == chosen);
        row.setClickHandler(whileAlive([this, index] { choose(index); }));
    };
    list->setItems(std::move(content.options), fill, ScrollPosition::Reset);
    if (content.chosen) list->scrollToItem(*content.chosen);
}

void DropDown::choose(int option) {
    // Closing comes first; after the callback it would hide a list that the choice has just opened
    // again.
    close();
    // The choice may open the list again, with other options.
    const auto onChosen = _onChosen;
    // Calls the copy, since an `open` within it replaces `_onChosen` while the callback is still
    // running.
    onChosen(option);
}

void DropDown::close() {
    _panel->setVisible(false);
}

bool DropDown::isOpen() const {
    return _panel->isVisible();
}

// Waiting a frame lets an `open` from the same click set `_openedAt` first. The check then finds
// less than `kOpeningClick` gone by and leaves the list open.
void DropDown::closeSoon() {
    if (!isOpen()) return;
    TimerManager::get().delayToNextFrame(whileAlive([this] {
        if (Clock::get().elapsed() - _openedAt > kOpeningClick) close();
    }));
}
