/*
 * Keeps the list of current sounds and at most one piece of music, and ties them to the device
 * where there is one. A new sound first gets room in its channel, then a voice, and is then noted
 * in the history, which also starts the updates. Each update drops the sounds that have ended and
 * moves the music on to its next pass or its end.
 */
#include "platform/engine/audio/AudioPlayerManager.h"

#include <algorithm>

#include "base/Error.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Scheduler.h"

namespace {

constexpr std::size_t kHistoryLength = 64;

}  // namespace

void MusicSource::subscribeEvent(std::string_view name, Callback<> handler) {
    require(name == "PlayEnded", "music has no event {}", name);
    _playEnded.push_back(std::move(handler));
}

AudioPlayerManager::AudioPlayerManager() : _manager(AudioManager::get()) {}

void AudioPlayerManager::started(const std::string& path) {
    if (_history.size() == kHistoryLength) _history.pop_front();
    _history.push_back(path);
    // The flag is never cleared, so the first music or sound schedules the update and later ones
    // only join the history.
    if (std::exchange(_isTicking, true)) return;
    Scheduler::get().scheduleUnscaled(whileAlive([this](double seconds) { update(seconds); }));
}

void AudioPlayerManager::update(double seconds) {
    stopSounds([this](const Sound& sound) {
        return sound.voice ? hasFinishedOnDevice(sound) : !sound.options.loop && !sound.paused;
    });
    updateMusic(seconds);
}

void AudioPlayerManager::playMusic(const std::string& path, MusicOptions options) {
    // Besides silencing the old music this clears the pause, so new music does not inherit it. The
    // old handlers go uncalled.
    stopMusic();
    _music.emplace(path, options);
    startMusicPass();
    started(path);
}

void AudioPlayerManager::startMusicPass() {
    const auto file = FileUtils::get().resolve(_music->getPath());
    AudioDevice* device = file ? _manager.openDevice() : nullptr;
    const MusicOptions& options = _music->getOptions();
    if (device) device->setMusicVolume(_musicVolume);
    // The device repeats only music without a delay. Otherwise it plays one pass and `updateMusic`
    // begins the next.
    _musicAudible = device && device->playMusic(*file, options.loop && options.loopDelay <= 0);
    _musicSilence = 0;
}

void AudioPlayerManager::updateMusic(double seconds) {
    if (!_musicAudible || _musicPaused || _manager.getDevice()->isMusicPlaying()) return;
    if (_music->getOptions().loop) {
        // Silence adds up update by update: with a delay of 2 and steps of 0.5 seconds, the fourth
        // silent update starts the next pass, which sets the sum back to 0.
        _musicSilence += seconds;
        if (_musicSilence >= _music->getOptions().loopDelay) startMusicPass();
        return;
    }
    // The handlers are moved out first because `stopMusic` destroys the source that holds them.
    // They run last, so that music started by a handler is not stopped here.
    const std::vector<Callback<>> handlers = std::move(_music->_playEnded);
    stopMusic();
    for (const Callback<>& handler : handlers) guard(handler);
}

void AudioPlayerManager::setMusicPaused(bool paused) {
    _musicPaused = paused;
    if (_musicAudible) _manager.getDevice()->setMusicPaused(paused);
}

void AudioPlayerManager::stopMusic() {
    if (_musicAudible) _manager.getDevice()->stopMusic();
    _music.reset();
    _musicAudible = _musicPaused = false;
}

void AudioPlayerManager::setMusicVolume(double volume) {
    _musicVolume = std::clamp(volume, 0.0, 1.0);
    if (_musicAudible) _manager.getDevice()->setMusicVolume(_musicVolume);
}

SoundHandle AudioPlayerManager::playSound(const std::string& path, SoundOptions options) {
    if (!makeRoom(path, options)) return {};
    Sound sound{.handle = {++_lastHandle}, .path = path, .options = options};
    const auto file = FileUtils::get().resolve(path);
    if (AudioDevice* device = file ? _manager.openDevice() : nullptr) {
        // Preloading comes before playing, so that `MixerDevice::play` finds the entry and waits
        // for that decoding instead of queueing a second one.
        if (_manager.isSmallSound(*file)) device->preload(*file);
        sound.voice = device->play(*file, options.loop, getChannelVolume(options.channel));
    }
    // The device hands out a voice again as soon as it falls silent, which may be since `makeRoom` looked.
    if (sound.voice) std::erase_if(_sounds, [&](const Sound& other) { return other.voice == sound.voice; });
    // A sound that got no voice is listed as well; the next update removes it unless it loops or
    // is paused.
    _sounds.push_back(sound);
    started(path);
    return sound.handle;
}

bool AudioPlayerManager::makeRoom(const std::string& path, const SoundOptions& options) {
    // Ended sounds go before the count, so that they take no place in the channel. A restart stops
    // the same path in this channel only.
    stopSounds([&](const Sound& sound) {
        const bool restarts = !options.addable && sound.options.channel == options.channel && sound.path == path;
        return restarts || hasFinishedOnDevice(sound);
    });
    const Sound* weakest = nullptr;
    int playing = 0;
    for (const Sound& sound : _sounds) {
        if (sound.options.channel != options.channel) continue;
        ++playing;
        // New sounds are appended, so the strict comparison keeps the oldest among equals. With
        // priorities 2, 1, 1 the second sound yields to a newcomer of 1, while a newcomer of 0 is
        // refused.
        if (!weakest || sound.options.priority < weakest->options.priority) weakest = &sound;
    }
    if (playing < _manager.getChannelLimit(options.channel)) return true;
    // There is no weakest sound when the limit is 0 and the channel is empty; the newcomer is
    // refused then too.
    if (!weakest || weakest->options.priority > options.priority) return false;
    stopSound(weakest->handle);
    return true;
}

void AudioPlayerManager::preload(const std::string& path) {
    const auto file = FileUtils::get().resolve(path);
    AudioDevice* device = file ? _manager.openDevice() : nullptr;
    if (device && _manager.isSmallSound(*file)) device->preload(*file);
}

bool AudioPlayerManager::hasFinishedOnDevice(const Sound& sound) const {
    return sound.voice && !_manager.getDevice()->isPlaying(*sound.voice);
}

template <class Predicate>
void AudioPlayerManager::stopSounds(Predicate selects) {
    std::erase_if(_sounds, [&](const Sound& sound) {
        if (!selects(sound)) return false;
        // This would also silence a voice that has since been given to another sound, which is why
        // `playSound` erases such stale records directly.
        if (sound.voice) _manager.getDevice()->stop(*sound.voice);
        return true;
    });
}

void AudioPlayerManager::setPaused(Sound& sound, bool paused) {
    sound.paused = paused;
    if (sound.voice) _manager.getDevice()->setPaused(*sound.voice, paused);
}

bool AudioPlayerManager::isPlaying(SoundHandle handle) const {
    // The list decides, not the device: an ended sound counts until an update or another play
    // removes it.
    const auto sound = std::ranges::find(_sounds, handle, &Sound::handle);
    return sound != _sounds.end() && !sound->paused;
}

void AudioPlayerManager::pauseSound(SoundHandle handle) {
    for (Sound& sound : _sounds)
        if (sound.handle == handle) setPaused(sound, true);
}

void AudioPlayerManager::resumeSound(SoundHandle handle) {
    for (Sound& sound : _sounds)
        if (sound.handle == handle) setPaused(sound, false);
}

void AudioPlayerManager::stopSound(SoundHandle handle) {
    stopSounds([&](const Sound& sound) { return sound.handle == handle; });
}

void AudioPlayerManager::pauseChannel(int channel) {
    for (Sound& sound : _sounds)
        if (sound.options.channel == channel) setPaused(sound, true);
}

void AudioPlayerManager::resumeChannel(int channel) {
    for (Sound& sound : _sounds)
        if (sound.options.channel == channel) setPaused(sound, false);
}

void AudioPlayerManager::stopChannel(int channel) {
    stopSounds([&](const Sound& sound) { return sound.options.channel == channel; });
}

void AudioPlayerManager::setChannelVolume(int channel, double volume) {
    // The volume is remembered even for an idle channel, as `playSound` reads it for each new
    // voice.
    volume = _channelVolumes[channel] = std::clamp(volume, 0.0, 1.0);
    for (const Sound& sound : _sounds)
        if (sound.options.channel == channel && sound.voice) _manager.getDevice()->setVolume(*sound.voice, volume);
}

double AudioPlayerManager::getChannelVolume(int channel) const {
    const auto found = _channelVolumes.find(channel);
    return found == _channelVolumes.end() ? 1 : found->second;
}
