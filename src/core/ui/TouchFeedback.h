#pragma once

/// Gives every pressable widget its press and release animation and its click sound. A widget opts out with the
/// parameters "scale_disabled" and `UI_PARAM::AudioDisable`, and in with "scale_force" and "audio_id".
void installTouchFeedback();
