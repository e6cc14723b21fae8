#pragma once

#include "platform/engine/Action.h"
#include "platform/qx/Widget.h"

inline constexpr double kFoldSeconds = 0.18;

/// Moves an icon of a folding group to its place, fading it in or out; a hidden one takes no touches. What is left of
/// the fade sets the time.
inline void foldIcon(Widget& icon, Vec2 place, bool shown, bool animated) {
    icon.stopAllActions();
    icon.setScale(1);
    icon.setTouchEnabled(shown);
    const double alpha = shown ? 1 : 0, seconds = kFoldSeconds * std::abs(alpha - icon.getAlpha());
    if (animated && seconds > 0) {
        icon.runAction(act::spawn(act::moveTo(seconds, place), act::fadeTo(seconds, alpha * 255)));
        return;
    }
    icon.setPosition(place);
    icon.setAlpha(alpha);
}

/// Makes `icons` hold that many visible copies of the template, beside it.
inline void resizeIcons(std::vector<Ref<Widget>>& icons, std::size_t count, const Widget& prototype) {
    for (; icons.size() > count; icons.erase(icons.begin())) icons.front()->destroy();
    while (icons.size() < count) {
        prototype.getParent()->addChild(icons.emplace_back(prototype.clone()));
        icons.back()->setVisible(true);
    }
}
