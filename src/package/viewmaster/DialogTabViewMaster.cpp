/*
 * Joins the tab handling of `TabViewMaster` to the widgets of `DialogFrame`. `setUpFrame` readies
 * the tab template and the form before the opening effect starts. A tap on a tab's idle face goes
 * to `choosePage`, and the chosen tab then gives the dialog its title. Red marks are asked for by
 * a tab's key, which is turned into a position first.
 */
#include "package/viewmaster/DialogTabViewMaster.h"

#include "package/viewmaster/ViewMasterEvents.h"
#include "platform/qx/Button.h"
#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr double kTabBandHeight = 90;
// In this layout the chosen tab wears "btn_up"; the full-screen tabs have the two names the other
// way round.
constexpr std::string_view kChosenFace = "btn_up", kIdleFace = "btn_down";

}  // namespace

// `TabViewMaster` is the first base, so the view exists by the time `DialogFrame` searches it.
DialogTabFrame::DialogTabFrame(const ViewInit& init) : TabViewMaster(init), DialogFrame(*this, kTabBandHeight) {}

void DialogTabFrame::bindFrameEvents() {
    onClick(getCloseButton(), [this] {
        close();
        onBtnCloseCallback();
    });
}

void DialogTabFrame::addFrameEventHandlers() {
    addGlobalEventHandler(Event::UpdateDialogTabViewRed,
                          [this](const DialogTabRedChange& change) { showRed(change.tabIndex); });
}

void DialogTabFrame::setUpFrame() {
    prepareStrip();
    setUpForm();
    setOpenEffect(getOpenEffectType());
}

void DialogTabFrame::prepareStrip() {
    const Ref<Widget> cell = find("sc_tabCell");
    cell->setWidth(getTabItemWidth());
    for (const std::string_view face : {kChosenFace, kIdleFace}) cell->find(face)->setWidth(getTabItemWidth());
    cell->restack();
    getTabStrip()->setItemTemplate(cell);
}

void DialogTabFrame::fillTabCell(int position, Widget& cell, const TabData& tab) {
    const Ref<Button> chosen = cell.find<Button>(kChosenFace), idle = cell.find<Button>(kIdleFace);
    chosen->setText(tab.tabName);
    idle->setText(tab.tabName);
    // A refill clears the grey set by `setTabBtnGray`; a screen that wants to keep it can apply it
    // again in `onTabRefresh`, which runs last.
    idle->setGray(false);
    Game().Audio.setBtnAudioId(chosen, 0);
    Game().Audio.setBtnAudioId(idle, CommonSound::kTab);
    onClick(idle, [this, position] { choosePage(position); });
    onTabRefresh(position, cell, tab);
}

Ref<StateContainer> DialogTabFrame::getTabSwitch(const Ref<Widget>& cell) const {
    return cell.as<StateContainer>();
}

void DialogTabFrame::setTabRed(const Ref<Widget>& cell, TabRed red) {
    // Both faces carry the mark, so it stays visible when the tab changes between chosen and idle.
    for (const std::string_view face : {kChosenFace, kIdleFace}) UIUtil::setRedDocVisible(cell->find(face), red.isOn);
}

void DialogTabFrame::onPageOpened(BaseView& page) {
    if (!awaitsStartTab()) return;
    // Growing applies to the page's "wt_page" alone. Any other effect of the dialog,
    // `NO_OPEN_EFFECT` included, slides the whole page in from the left.
    if (getOpenEffectType() == MIN_TO_MAX)
        openUIEffectAction(page.find("wt_page"), MIN_TO_MAX);
    else
        openUIEffectAction(page.getRoot(), LEFT_TO_RIGHT);
}

void DialogTabFrame::showRed(TabKey key) {
    const std::optional<int> position = getTabIndexToIndex(key);
    // A key that no tab has must stop here: passed on, its empty position would refresh all tabs.
    if (position || !key) refreshRed(position);
}

void DialogTabFrame::setTabBtnGray(int position, bool gray) {
    if (const Ref<Widget> cell = getTabCell(position)) cell->find(kIdleFace)->setGray(gray, false);
}

Rect DialogTabFrame::getPageArea() const {
    const Rect content = find("wt_content")->getBoundingBox();
    // Centre less half the size is the form's corner, to which the content's offset is added. A
    // centre of (360, 640), a form of 700 by 900 and an offset of (20, 100) give (30, 290).
    const Vec2 origin = _formCenter - getForm()->getContentSize().center() + content.origin();
    return {origin.x, origin.y, content.width, content.height};
}
