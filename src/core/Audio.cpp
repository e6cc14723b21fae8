/*
 * Turns an audio id into one of its row's files and plays it on the channel for its type, if the
 * player's switch for that type is on. Music runs apart from the sound channels: a looping row
 * with several files becomes a playlist, in which the end of each track calls `play` for the next.
 * A voice lowers the music for a while. Deferred callbacks are bound to `_lifetime`, so they are
 * skipped once this object is gone, and `_musicChanges` tells them whether the music they belong
 * to is still current.
 */
#include "core/Audio.h"

#include "base/Log.h"
#include "base/Random.h"
#include "core/timer/TimerManager.h"
#include "platform/engine/Director.h"
#include "platform/qx/Widget.h"

namespace {

constexpr std::size_t kSmallSoundBytes = 614400;
constexpr int kEffectsAtOnce = 5;
// Dividing by 100.0 keeps the fraction, which an integer division would lose. 100 gives 1.0, so
// music under a voice plays at 0.5.
constexpr double kDefaultVolume = AudioSwitches::DEFAULT_AUDIO_VOLUME / 100.0;
constexpr double kMusicShareUnderVoice = 0.5;
constexpr double kVoiceSeconds = 5;

AudioPlayerManager& player() {
    return AudioPlayerManager::get();
}

// Calls one manager method for each chosen channel; music is not among them.
void forChannels(AudioChannels channels, void (AudioPlayerManager::*act)(int)) {
    if (channels.effects) (player().*act)(Audio::EffectChannel);
    if (channels.interfaceSounds) (player().*act)(Audio::UIEffectChannel);
    if (channels.voices) (player().*act)(Audio::SoundChannel);
}

SoundHandle playIn(int channel, const AudioPath& sound) {
    return player().playSound(
        sound.path, {.channel = channel, .loop = sound.loop, .priority = sound.priority, .addable = sound.addable});
}

}  // namespace

Audio::Audio() {
    AudioManager& manager = AudioManager::get();
    manager.setSmallSoundSize(kSmallSoundBytes);
    manager.setChannelLimit(EffectChannel, kEffectsAtOnce);
    manager.setChannelLimit(SoundChannel, 1);
    manager.setChannelLimit(UIEffectChannel, 1);
}

std::optional<AudioPath> Audio::toAudioPath(int audioId) const {
    const ConfigRow<AudioCfg> row = ConfigManager::getAudio(audioId);
    if (!row) logError("has no the audio config : {}", audioId);
    if (!row || row->res.empty()) return std::nullopt;
    // Positions count from 1, so the 0 that `_bgIndex` starts with matches no file.
    const int position = Random::get().between(1, static_cast<int>(row->res.size()));
    return AudioPath{.path = fmt::format("sound/{}.ogg", row->res[position - 1]),
                     .loop = row->loop == 1,
                     .loopDelay = row->loopdelay,
                     .addable = row->addable == 1,
                     .priority = row->priority,
                     .type = row->type,
                     .position = position};
}

SoundHandle Audio::play(int audioId) {
    // Id 0 means no sound and is dropped before the lookup, which would log it as missing.
    const std::optional<AudioPath> sound = audioId != 0 ? toAudioPath(audioId) : std::nullopt;
    if (!sound) return {};
    const AudioSwitches& switches = AudioSwitches::get();
    switch (sound->type) {
        case AudioType::Music:
            if (switches.getGameAudioIsMusic()) playMusic(audioId, *sound);
            break;
        case AudioType::Effect:
            if (switches.getGameAudioIsEffect()) return playIn(EffectChannel, *sound);
            break;
        case AudioType::Voice:
            if (!switches.getGameAudioIsSound()) break;
            lowerMusicForVoice();
            return playIn(SoundChannel, *sound);
        case AudioType::Interface:
            if (switches.getGameAudioIsEffect()) return playIn(UIEffectChannel, *sound);
            break;
    }
    return {};
}

void Audio::playMusic(int audioId, AudioPath track) {
    // A playlist plays each track unlooped, as a looped one would not give way to the next. The
    // draw is repeated until it differs from the last track: after position 2 of three files, only
    // 1 or 3 is accepted. With a single file that loop could never end, hence the size test.
    const bool isPlaylist = track.loop && ConfigManager::getAudio(audioId)->res.size() > 1;
    while (isPlaylist && track.position == _bgIndex) track = *toAudioPath(audioId);
    player().playMusic(track.path, {.loop = track.loop && !isPlaylist, .loopDelay = double(track.loopDelay)});
    ++_musicChanges;

    MusicSource* source = player().getMusicSource();
    if (!source || !isPlaylist) return;
    _bgIndex = track.position;
    // The count is captured after the increment above. A later start or stop changes it, and this
    // callback then does nothing. Going through `play` checks the music switch again for each
    // track.
    const auto playNext = _lifetime->whileAlive([this, audioId, change = _musicChanges] {
        if (change == _musicChanges) play(audioId);
    });
    source->subscribeEvent("PlayEnded", detached([playNext] { TimerManager::get().delayToNextFrame(playNext); }));
}

void Audio::lowerMusicForVoice() {
    setMusicVolume(kMusicShareUnderVoice * kDefaultVolume);
    const Ref<Node> scene = Director::get().getRunningScene();
    // A new voice restarts the wait: with voices at 0 and 3 seconds, the music rises at 8, not at
    // 5.
    if (_musicReturn) scene->stopAction(_musicReturn);
    const auto raise = [this] {
        // Forgotten once it has run, so that the next voice does not stop a finished action.
        _musicReturn = nullptr;
        setMusicVolume(kDefaultVolume);
    };
    _musicReturn = performWithDelay(scene, _lifetime->whileAlive(raise), kVoiceSeconds);
}

void Audio::playHeroSound(int heroTid) {
    // A hero without a voice yields id 0, which `play` ignores.
    if (heroTid != 0) play(HeroVoices::get().getHeroAudioId(heroTid));
}

void Audio::preloadEffect(int audioId) {
    // Music is decoded as it plays.
    if (const auto sound = toAudioPath(audioId); sound && sound->type != AudioType::Music)
        player().preload(sound->path);
}

void Audio::setBtnAudioId(const Ref<Widget>& widget, int audioId) {
    // The id is stored on the widget as text; nothing is played or looked up here.
    if (widget) widget->setParameter("audio_id", std::to_string(audioId));
}

void Audio::setMusicVolume(double volume) {
    player().setMusicVolume(volume);
}

double Audio::getMusicVolume() const {
    return player().getMusicVolume();
}

void Audio::setEffectVolume(double volume) {
    for (const int channel : {EffectChannel, SoundChannel, UIEffectChannel}) player().setChannelVolume(channel, volume);
}

double Audio::getEffectVolume() const {
    // One channel can speak for all three, since `setEffectVolume` sets them alike.
    return player().getChannelVolume(EffectChannel);
}

void Audio::pauseEffect(SoundHandle handle) {
    player().pauseSound(handle);
}

void Audio::stopEffect(SoundHandle handle) {
    player().stopSound(handle);
}

void Audio::resumeEffect(SoundHandle handle) {
    player().resumeSound(handle);
}

void Audio::pauseAllEffects() {
    forChannels(kAllChannels, &AudioPlayerManager::pauseChannel);
}

void Audio::stopAllEffects(AudioChannels channels) {
    forChannels(channels, &AudioPlayerManager::stopChannel);
}

void Audio::resumeAllEffects(AudioChannels channels) {
    forChannels(channels, &AudioPlayerManager::resumeChannel);
}

void Audio::pauseMusic() {
    player().pauseMusic();
}

void Audio::stopMusic() {
    // Cancels a playlist track that is already waiting for the next frame. Pausing leaves the
    // count alone, so a resumed playlist still moves on.
    ++_musicChanges;
    player().stopMusic();
}

void Audio::resumeMusic() {
    player().resumeMusic();
}
