/*
 * Lays a page over its frame's page area, but only under a TabViewMaster parent.
 */
#include "package/viewmaster/TabPageView.h"

#include "package/viewmaster/FrameGeometry.h"
#include "package/viewmaster/TabViewMaster.h"

void TabPageView::coverPageArea() {
    if (const Ref<TabViewMaster> frame = getFrame<TabViewMaster>()) FrameGeometry::cover(*_page, frame->getPageArea());
}
