/*
 * Finds the widgets of the titled full-screen frames and places them for the display.
 * `fitToDisplay` and `initUI` are separate steps for the derived frame to call once it is built,
 * as `setFramSize` is virtual.
 */
#include "package/viewmaster/FullScreenFrame.h"

#include "core/utils/PathUtil.h"
#include "core/utils/ScreenAdapter.h"

namespace {

constexpr double kTitleInset = 15;

}  // namespace

FullScreenFrame::FullScreenFrame(const BaseView& view)
    : _panelBg(view.find("fullScreen_img_bg")),
      _titlePicture(view.find("fullScreen_img_titleName_pictxt")),
      _titleBacking(view.findOptional("fullScreen_img_closeBg")),
      _titleDes(view.find("fullScreen_img_titleDes")),
      _closeButton(view.find("fullScreen_btn_close")) {}

void FullScreenFrame::initUI() {
    setFramSize();
    setPanelBg(PathUtil::getJpgPath("com_fullscreen_bg"));
}

void FullScreenFrame::fitToDisplay() {
    const ScreenAdapter& screen = ScreenAdapter::get();
    // Negative is downwards here: under a money bar of 60 the picture goes to -75 and the button
    // to -60.
    _titlePicture->setPositionY(-kTitleInset - screen.moneyBarHeight);
    _closeButton->setPositionY(-screen.moneyBarHeight);
    if (_titleBacking) _titleBacking->setPositionY(-screen.moneyBarHeight);
    screen.scaleToNoBorder(*_panelBg);
    screen.scaleToWith(*_titleDes);
}
