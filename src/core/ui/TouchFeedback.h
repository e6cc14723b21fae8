#pragma once

#include "platform/qx/Fwd.h"

/// Gives every pressable widget its press and release animation and its click sound. A widget opts out with the
/// parameters "scale_disabled" and `UI_PARAM::AudioDisable`, and in with "scale_force" and "audio_id".
void installTouchFeedback();
/// Whether a press shrinks it, and the release brings it back to a scale of 1.
bool movesWhenPressed(const Widget& widget);
