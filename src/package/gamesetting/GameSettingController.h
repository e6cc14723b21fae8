#pragma once

#include "base/Context.h"
#include "package/gamesetting/model/GameSettingModel.h"

/// The entry point of the settings menu. It has no packets and no number among the features, so it appears on first
/// use, and its screens belong to `SettingController`.
class GameSettingController : public LazyService<GameSettingController> {
public:
    using SET = GameSettingDefine::SET;

    const GameSettingModel& getModel() const { return _model; }
    void openSetting();
    void reqGameSetting(SET id, int value) { _model.setGameSetting(id, value); }

    /// Lets a value be heard, without keeping it. Settings that are not about sound change nothing.
    static void applyToAudio(SET id, int value);
    void initGameSetting() const;

private:
    GameSettingModel _model;
};
