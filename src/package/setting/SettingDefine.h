#pragma once

#include <string_view>

/// The sound switches in the key-value store.
namespace SettingDefine {

inline constexpr std::string_view AUDIO_MUSIC_KEY = "audio_music_key";
inline constexpr std::string_view AUDIO_EFFECT_KEY = "audio_effect_key";
inline constexpr std::string_view AUDIO_SOUND_KEY = "audio_sound_key";
inline constexpr bool DEFAULT_AUDIO_MUSIC = true, DEFAULT_AUDIO_EFFECT = true, DEFAULT_AUDIO_SOUND = true;

}  // namespace SettingDefine
