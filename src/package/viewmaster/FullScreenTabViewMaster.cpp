/*
 * Runs a full-screen view with tabs. `setUpFrame` fits the widgets and picks the tab template
 * once, while `activeFrame` reads title and tab position again at each opening. A chosen tab
 * brings its own description picture unless the screen has one for all. The page area is measured
 * from the tabs, so it is right only after `setTabPositionY` has placed them.
 */
#include "package/viewmaster/FullScreenTabViewMaster.h"

#include "core/utils/ScreenAdapter.h"
#include "package/viewmaster/FrameGeometry.h"
#include "package/viewmaster/ViewMasterEvents.h"
#include "platform/qx/Button.h"
#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr double kDesignHeight = 1280;
constexpr std::string_view kChosenFace = "btn_down", kIdleFace = "btn_up";

}  // namespace

FullScreenTabFrame::FullScreenTabFrame(const ViewInit& init)
    : TabViewMaster(init), FullScreenFrame(static_cast<const BaseView&>(*this)) {}

void FullScreenTabFrame::bindFrameEvents() {
    onClick(_closeButton, [this] { close(); });
}

void FullScreenTabFrame::addFrameEventHandlers() {
    addGlobalEventHandler(Event::UpdateFullScreenTabViewRed,
                          [this](const FullScreenTabRedChange& change) { showRed(change.tabIndex); });
}

void FullScreenTabFrame::setUpFrame() {
    fitToDisplay();
    ScreenAdapter::get().scaleToWith(*_tabArea);
    // Comes after the fitting, so a screen's `setFramSize` works on widgets already placed for the
    // display.
    initUI();
    // `Wide` takes "wt_tabCell_1" and `Narrow` "wt_tabCell_2".
    getTabStrip()->setItemTemplate(findOptional(fmt::format("wt_tabCell_{}", static_cast<int>(getTabItemType()))));
}

void FullScreenTabFrame::activeFrame() {
    setTitle();
    setTabPositionY();
}

void FullScreenTabFrame::setTitle() {
    _titlePicture->setPicture(getTitle());
    if (const std::string picture = getTitleDesJPG(); !picture.empty()) setTitleDesImg(picture);
}

void FullScreenTabFrame::setTitleDesHeight(double height) {
    // The height becomes a vertical scale: 640 gives 0.5.
    _titleDes->setScaleY(height / kDesignHeight);
}

void FullScreenTabFrame::updatePageTitleDesIcon(int position) {
    if (getTitleDesJPG().empty()) setTitleDesImg(getTabDataData(position).titleDesIcon);
}

void FullScreenTabFrame::setTabPositionY() {
    // The offset grows with the display's width scale, the notch does not: -130 at a scale of 1.25
    // with a notch of 40 gives -202.5.
    _tabArea->setPositionY(getTabPositionY() * ScreenAdapter::get().widthScale - ScreenAdapter::get().notchTop);
}

Rect FullScreenTabFrame::getPageArea() const {
    const double tabsBottom = -_tabArea->getBoundingBox().y;
    // `betweenBars` already takes off the money bar, so only the rest is passed as its band: tabs
    // ending 240 below the top, under a bar of 60, make a band of 180.
    return FrameGeometry::betweenBars(tabsBottom - ScreenAdapter::get().moneyBarHeight);
}

void FullScreenTabFrame::fillTabCell(int position, Widget& cell, const TabData& tab) {
    const Ref<Button> idle = cell.find<Button>(kIdleFace);
    idle->setText(tab.tabName);
    cell.find<Button>(kChosenFace)->setText(tab.tabName);
    const Ref<Widget> icon = cell.find("img_tabIcon");
    icon->setVisible(!tab.tabIcon.empty());
    icon->setPicture(tab.tabIcon);
    Game().Audio.setBtnAudioId(idle, getTabSound());
    onClick(idle, [this, position] { choosePage(position); });
}

Ref<StateContainer> FullScreenTabFrame::getTabSwitch(const Ref<Widget>& cell) const {
    return cell->find<StateContainer>("sc1");
}

void FullScreenTabFrame::setTabRed(const Ref<Widget>& cell, TabRed red) {
    // Both marks are set each time, so the one no longer due is hidden. When a count and a flag
    // are both set, the dot wins.
    UIUtil::setRedDocVisible(cell, red.isCount);
    UIUtil::setCustomTagVisible(cell, red.isOn && !red.isCount, "ui/common/exclamation");
}
