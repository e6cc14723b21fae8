#pragma once

#include <deque>
#include <optional>
#include <string>
#include <vector>

#include "base/Object.h"
#include "platform/engine/audio/AudioManager.h"

/// Names one play of a sound. It is never used again, so acting on a sound that has ended does nothing.
struct SoundHandle {
    int value = 0;

    explicit operator bool() const { return value != 0; }
    bool operator==(const SoundHandle&) const = default;
};

struct MusicOptions {
    bool loop = false;
    /// Seconds of silence between two passes of a looping music.
    double loopDelay = 0;
};

struct SoundOptions {
    int channel = 1;
    bool loop = false;
    /// In a full channel the oldest sound of the lowest priority yields, unless the new one's is lower still.
    int priority = 0;
    /// Whether it may play on top of itself; otherwise it starts over.
    bool addable = true;
};

/// One piece of music, from its start until it ends or is replaced.
class MusicSource {
public:
    MusicSource(std::string path, MusicOptions options) : _path(std::move(path)), _options(options) {}

    const std::string& getPath() const { return _path; }
    const MusicOptions& getOptions() const { return _options; }
    /// The one event is "PlayEnded": a music that does not loop has played to its end.
    void subscribeEvent(std::string_view name, Callback<> handler);
    void removeAllEvents() { _playEnded.clear(); }

private:
    friend class AudioPlayerManager;

    std::string _path;
    MusicOptions _options;
    std::vector<Callback<>> _playEnded;
};

/// Plays the music and the sounds of the channels. Without a device or a file it goes through the same motions in
/// silence: such a sound lasts until the next frame unless it loops, and such a music until it is stopped.
class AudioPlayerManager : public Object, public LazyService<AudioPlayerManager> {
public:
    AudioPlayerManager();

    void playMusic(const std::string& path, MusicOptions options = {});
    /// Null when there is no music.
    MusicSource* getMusicSource() { return _music ? &*_music : nullptr; }
    void pauseMusic() { setMusicPaused(true); }
    void resumeMusic() { setMusicPaused(false); }
    void stopMusic();
    void setMusicVolume(double volume);
    double getMusicVolume() const { return _musicVolume; }

    /// No handle when the channel is full of sounds that matter more.
    SoundHandle playSound(const std::string& path, SoundOptions options = {});
    void preload(const std::string& path);
    bool isPlaying(SoundHandle handle) const;
    void pauseSound(SoundHandle handle);
    void resumeSound(SoundHandle handle);
    void stopSound(SoundHandle handle);

    void pauseChannel(int channel);
    void resumeChannel(int channel);
    void stopChannel(int channel);
    void setChannelVolume(int channel, double volume);
    double getChannelVolume(int channel) const;

    /// The paths of the latest music and sounds that were started, oldest first.
    const std::deque<std::string>& getHistory() const { return _history; }

private:
    struct Sound {
        SoundHandle handle;
        std::string path;
        SoundOptions options;
        std::optional<AudioDevice::Voice> voice;
        bool paused = false;
    };

    void started(const std::string& path);
    void update(double seconds);
    void startMusicPass();
    void updateMusic(double seconds);
    void setMusicPaused(bool paused);
    bool makeRoom(const std::string& path, const SoundOptions& options);
    void setPaused(Sound& sound, bool paused);
    bool hasFinishedOnDevice(const Sound& sound) const;
    template <class Predicate>
    void stopSounds(Predicate selects);

    AudioManager& _manager;
    std::optional<MusicSource> _music;
    bool _musicAudible = false;
    bool _musicPaused = false;
    double _musicSilence = 0;
    double _musicVolume = 1;
    std::vector<Sound> _sounds;
    std::map<int, double> _channelVolumes;
    int _lastHandle = 0;
    std::deque<std::string> _history;
    bool _isTicking = false;
};
