/*
 * Plays the animation of a piece of work, blocks further work meanwhile and runs the request once
 * the time is up. It also fits the page into the area its frame leaves for it.
 */
#include "package/forge/view/ForgePage.h"

#include "core/mvc/ViewKit.h"
#include "package/common/Figures.h"
#include "package/forge/view/ForgeView.h"
#include "package/viewmaster/FrameGeometry.h"

namespace {

/// In front of the icons, whatever they hold.
constexpr int kWorkOrder = 10000;

}  // namespace

void ForgePage::forge(const Widget& place, const ForgeWork& work, const Callback<>& request) {
    _isForging = true;
    const Ref<Widget>& page = getRoot();
    // The offset is measured from the middle of the page: on a page of 600 by 800, a place centred
    // at (450, 500) gives (150, 100).
    const Vec2 middle = page->convertToNodeSpace(place.getScreenRect().center());
    const Ref<SpineAnimationRo> effect = playSpineOnce(*page, std::string(work.effect),
                                                       {.action = SpineAnimationRo::ActionName::action_1,
                                                        .offset = middle - page->getSize().center(),
                                                        .order = kWorkOrder});
    Game().Timer.delayCallback(work.seconds, detached([effect] { effect->destroy(); }));
    // The flag belongs to the page, so this callback is bound to its life, unlike the removal of
    // the effect.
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
