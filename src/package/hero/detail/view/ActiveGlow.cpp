/*
 * Creates two looping glows when first shown, then switches them together and can play a one-time
 * flare on both.
 */
#include "package/hero/detail/view/ActiveGlow.h"

#include "core/GameMode.h"

using Motion = SpineAnimationRo::ActionName;

void ActiveGlow::show(bool visible) {
    if (!_frameGlow) {
        _frameGlow = Game().UIEffect.addSpineRo(*_frame, "E50123_QM", {.loop = true});
        _iconGlow = Game().UIEffect.addSpineRo(*_icon, "E50120_QM", {.loop = true, .scale = 1.2});
    }
    _frameGlow->setVisible(visible);
    _iconGlow->setVisible(visible);
}

void ActiveGlow::flare() {
    if (!_frameGlow) return;
    show(true);
    SpineAnimationRo& frame = *_frameGlow->animation;
    // The handler keeps the icon alive through this Ref, while whileAlive guards the plain
    // reference to the frame.
    const Ref<SpineAnimationRo> icon = _iconGlow->animation;
    icon->playCustom(Motion::action, {.loop = false});
    frame.playCustom(Motion::action_1, {.loop = false});
    frame.registerOneLoopCompleteHandler(frame.whileAlive([&frame, icon] {
        // Unregistered first, as the motion started next would otherwise call the handler again.
        frame.unregisterOneLoopCompleteHandler();
        frame.playCustom(Motion::action);
        icon->playCustom(Motion::action);
    }));
}
