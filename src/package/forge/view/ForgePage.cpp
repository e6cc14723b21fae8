#include "package/forge/view/ForgePage.h"

#include "core/mvc/ViewKit.h"
#include "package/forge/view/ForgeView.h"
#include "package/viewmaster/FrameGeometry.h"

void ForgePage::forge(Widget& place, const ForgeWork& work, const Callback<>& request) {
    _isForging = true;
    Game().UIEffect.addSpineRo(place, std::string(work.effect),
                               {.action = SpineAnimationRo::ActionName::action_1, .offset = work.offset});
    Game().Timer.delayCallback(work.seconds, whileAlive([this] { _isForging = false; }));
    Game().Timer.delayCallback(work.seconds, request);
}

void ForgePage::activeFrame() {
    _isForging = false;
    coverPageArea();
}

void ForgePage::coverPageArea() {
    if (const Ref<ForgeView> frame = getParent().as<ForgeView>())
        FrameGeometry::cover(*find("wt_page"), frame->getPageArea());
}
