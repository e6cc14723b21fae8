#pragma once

#include <cstddef>
#include <filesystem>
#include <memory>
#include <optional>

/// The sound hardware: one music track and a number of voices. It knows files and nothing of the game's rules.
class AudioDevice {
public:
    /// Names one playing sound for as long as `isPlaying` says so.
    using Voice = int;

    /// The machine's sound output; null when it has none.
    static std::unique_ptr<AudioDevice> open();
    virtual ~AudioDevice() = default;

    /// Replaces the music. False when the file cannot be played.
    virtual bool playMusic(const std::filesystem::path& file, bool loop) = 0;
    virtual bool isMusicPlaying() const = 0;
    virtual void setMusicPaused(bool paused) = 0;
    virtual void setMusicVolume(double volume) = 0;
    virtual void stopMusic() = 0;

    /// Decodes a sound and keeps it for later plays.
    virtual void preload(const std::filesystem::path& file) = 0;
    virtual std::optional<Voice> play(const std::filesystem::path& file, bool loop, double volume) = 0;
    virtual bool isPlaying(Voice voice) const = 0;
    virtual void setPaused(Voice voice, bool paused) = 0;
    virtual void setVolume(Voice voice, double volume) = 0;
    virtual void stop(Voice voice) = 0;
};
