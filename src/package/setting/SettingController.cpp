#include "package/setting/SettingController.h"

#include "core/GameMode.h"
#include "package/login/LoginController.h"
#include "package/maincity/MainCityController.h"
#include "package/maincity/MainCityEvents.h"
#include "package/sdk/SdkInfo.h"
#include "package/sdk/SdkUser.h"
#include "package/setting/SettingDefine.h"
#include "package/setting/SettingScreens.h"
#include "platform/device/KeyValueStore.h"

using namespace SettingDefine;

namespace {

class StoredAudioSwitches : public AudioSwitches {
public:
    bool getGameAudioIsMusic() const override { return read(AUDIO_MUSIC_KEY, DEFAULT_AUDIO_MUSIC); }
    bool getGameAudioIsEffect() const override { return read(AUDIO_EFFECT_KEY, DEFAULT_AUDIO_EFFECT); }
    bool getGameAudioIsSound() const override { return read(AUDIO_SOUND_KEY, DEFAULT_AUDIO_SOUND); }

private:
    static bool read(std::string_view key, bool fallback) { return KeyValueStore::get().getBoolForKey(key, fallback); }
};

void switchChannels(std::string_view key, AudioChannels channels, bool on) {
    KeyValueStore::get().setBoolForKey(key, on);
    on ? Game().Audio.resumeAllEffects(channels) : Game().Audio.stopAllEffects(channels);
}

}  // namespace

void SettingController::init() {
    BaseController::init();
    Context::current().emplace<AudioSwitches, StoredAudioSwitches>();
}

void SettingController::openSettingView() {
    Game().UI.openUI(UI::SettingView);
}

void SettingController::openBugfeedbackView() {
    Game().UI.openUI(UI::BugfeedbackView);
}

void SettingController::openGiftexchangeView() {
    Game().UI.openUI(UI::GiftexchangeView);
}

void SettingController::setAudioMusic(bool on) {
    KeyValueStore::get().setBoolForKey(AUDIO_MUSIC_KEY, on);
    // The screen may have changed since the pause, so the music is chosen anew.
    on ? fireGlobalEvent(Event::MUSIC_CHANGE) : Game().Audio.pauseMusic();
}

void SettingController::setAudioEffect(bool on) {
    switchChannels(AUDIO_EFFECT_KEY, {.effects = true, .interfaceSounds = true}, on);
    MainCityController::get().checkAmbience();
}

void SettingController::setAudioSound(bool on) {
    switchChannels(AUDIO_SOUND_KEY, {.voices = true}, on);
}

void SettingController::initGameAudio() {
    const AudioSwitches& switches = AudioSwitches::get();
    const bool hasMusic = switches.getGameAudioIsMusic();
    KeyValueStore::get().setBoolForKey(AUDIO_MUSIC_KEY, hasMusic);
    // The game starts again after a lost link. What plays goes on then, and does not begin anew.
    if (!hasMusic) Game().Audio.pauseMusic();
    setAudioEffect(switches.getGameAudioIsEffect());
    setAudioSound(switches.getGameAudioIsSound());
}

void SettingController::switchAccount() {
    SdkInfo::get().getSdkInfo().isSdkLogin ? SdkUser::switchAccount() : LoginController::get().doBackLogin();
}
