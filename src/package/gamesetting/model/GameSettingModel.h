#pragma once

#include <map>

namespace GameSettingDefine {

/// A switch is 0 or 1, a volume runs from 0 to `kFullVolume`.
enum class SET {
    AUDIO_MUSIC_SWITCH = 1,
    AUDIO_EFFECT_SWITCH,
    AUDIO_MUSIC_VOLUME,
    AUDIO_EFFECT_VOLUME,
    FIGHT_REPORT_TIPS1,
    FIGHT_REPORT_TIPS2,
    FIGHT_REPORT_TIPS3,
    FAST_SPEEDUP,
};

inline constexpr int kFullVolume = 100;

}  // namespace GameSettingDefine

/// The values of the settings menu. They are neither stored nor sent: every run starts afresh.
class GameSettingModel {
public:
    using SET = GameSettingDefine::SET;

    int getGameSetting(SET id) const { return _setting.at(id); }
    void setGameSetting(SET id, int value) { _setting[id] = value; }

private:
    std::map<SET, int> _setting{{SET::AUDIO_MUSIC_SWITCH, 1},
                                {SET::AUDIO_EFFECT_SWITCH, 1},
                                {SET::AUDIO_MUSIC_VOLUME, GameSettingDefine::kFullVolume},
                                {SET::AUDIO_EFFECT_VOLUME, GameSettingDefine::kFullVolume},
                                {SET::FIGHT_REPORT_TIPS1, 1},
                                {SET::FIGHT_REPORT_TIPS2, 1},
                                {SET::FIGHT_REPORT_TIPS3, 1},
                                {SET::FAST_SPEEDUP, 0}};
};
