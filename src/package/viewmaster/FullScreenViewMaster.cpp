/*
 * Ties a view to the frame's widgets: it binds the close button, fits the frame to the display,
 * lays the optional content between the bars and sets the title pictures.
 */
#include "package/viewmaster/FullScreenViewMaster.h"

#include "core/utils/ScreenAdapter.h"
#include "package/viewmaster/FrameGeometry.h"

// BaseView comes first among the bases, so it is already built when FullScreenFrame receives it.
FullScreenViewMaster::FullScreenViewMaster(const ViewInit& init)
    : BaseView(init), FullScreenFrame(static_cast<const BaseView&>(*this)) {}

void FullScreenViewMaster::bindFrameEvents() {
    onClick(_closeButton, [this] { close(); });
}

void FullScreenViewMaster::setUpFrame() {
    fitToDisplay();
    if (const Ref<Widget> content = findOptional("fullScreen_wt_content"))
        FrameGeometry::cover(*content, FrameGeometry::betweenBars(ScreenAdapter::get().fullScreenTopHeight));
}

void FullScreenViewMaster::setTitle(std::string_view picture) {
    _titlePicture->setPicture(picture);
    _titleBacking->setVisible(!picture.empty());
}

void FullScreenViewMaster::setTitleDes(std::string_view picture) {
    _titleDes->setPicture(picture);
}
