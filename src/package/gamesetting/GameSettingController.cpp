/*
 * Turns setting values into calls on the audio system. applyToAudio stores nothing, so
 * initGameSetting can replay the model's values through it and a page can preview one that is not
 * yet chosen.
 */
#include "package/gamesetting/GameSettingController.h"

#include "base/Numbers.h"
#include "core/GameMode.h"
#include "package/gamesetting/GameSettingScreens.h"

void GameSettingController::openSetting() {
    Game().UI.openUI(UI::GameSettingView);
}

void GameSettingController::applyToAudio(SET id, int value) {
    Audio& audio = Game().Audio;
    const double volume = fractionOf(value, GameSettingDefine::kFullVolume);
    switch (id) {
        // Any value but 0 counts as on here. Music is only paused and can resume, while effects
        // are stopped.
        case SET::AUDIO_MUSIC_SWITCH: return value ? audio.resumeMusic() : audio.pauseMusic();
        case SET::AUDIO_EFFECT_SWITCH: return value ? audio.resumeAllEffects() : audio.stopAllEffects();
        case SET::AUDIO_MUSIC_VOLUME: return audio.setMusicVolume(volume);
        case SET::AUDIO_EFFECT_VOLUME: return audio.setEffectVolume(volume);
        default: return;
    }
}

void GameSettingController::initGameSetting() const {
    for (const SET id :
         {SET::AUDIO_MUSIC_SWITCH, SET::AUDIO_EFFECT_SWITCH, SET::AUDIO_MUSIC_VOLUME, SET::AUDIO_EFFECT_VOLUME})
        applyToAudio(id, _model.getGameSetting(id));
}
