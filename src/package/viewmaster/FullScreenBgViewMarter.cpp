/*
 * Stretches the background over the display and fits "full_wt_content" between the bars; a layout
 * without that widget is left as it is.
 */
#include "package/viewmaster/FullScreenBgViewMarter.h"

#include "core/utils/PathUtil.h"
#include "core/utils/ScreenAdapter.h"
#include "package/viewmaster/FrameGeometry.h"

std::string FullScreenBgViewMarter::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_2");
}

void FullScreenBgViewMarter::setUpFrame() {
    ScreenAdapter::get().scaleToNoBorder(*_panelBg);
    if (const Ref<Widget> content = findOptional("full_wt_content"))
        FrameGeometry::fitPage(*content, FrameGeometry::betweenBars());
}
