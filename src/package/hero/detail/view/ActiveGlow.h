#pragma once

#include "core/UIEffect.h"

/// Marks the choice that is in force: a glow around its frame, and one around its icon.
class ActiveGlow {
public:
    /// `frame` is a place behind what the frame holds.
    ActiveGlow(Ref<Widget> frame, Ref<Widget> icon) : _frame(std::move(frame)), _icon(std::move(icon)) {}

    void show(bool visible);
    /// The shown choice has just come into force. Nothing happens before the first `show`.
    void flare();

private:
    Ref<Widget> _frame, _icon;
    Ref<SpineWidget> _frameGlow, _iconGlow;
};
