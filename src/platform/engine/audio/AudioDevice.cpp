#include "platform/engine/audio/AudioDevice.h"

#include <array>
#include <cmath>
#include <map>

#include <SDL.h>
#include <SDL_mixer.h>

#include "base/Log.h"

namespace {

constexpr int kVoiceCount = 16;
constexpr int kSampleRate = 44100;
constexpr int kBufferFrames = 1024;

int mixerVolume(double volume) {
    return static_cast<int>(std::lround(volume * MIX_MAX_VOLUME));
}

class MixerDevice : public AudioDevice {
public:
    MixerDevice() { Mix_AllocateChannels(kVoiceCount); }
    ~MixerDevice() override {
        Mix_HaltChannel(-1);
        _voices = {};
        _preloaded.clear();
        _music.reset();
        Mix_CloseAudio();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }

    bool playMusic(const std::filesystem::path& file, bool loop) override {
        _music.reset(Mix_LoadMUS(file.c_str()));
        if (_music && Mix_PlayMusic(_music.get(), loop ? -1 : 1) == 0) return true;
        logWarn("cannot play {}: {}", file.string(), Mix_GetError());
        return false;
    }
    bool isMusicPlaying() const override { return Mix_PlayingMusic() != 0; }
    void setMusicPaused(bool paused) override { paused ? Mix_PauseMusic() : Mix_ResumeMusic(); }
    void setMusicVolume(double volume) override { Mix_VolumeMusic(mixerVolume(volume)); }
    void stopMusic() override { _music.reset(); }

    void preload(const std::filesystem::path& file) override {
        if (Chunk chunk = decode(file)) _preloaded[file] = std::move(chunk);
    }

    std::optional<Voice> play(const std::filesystem::path& file, bool loop, double volume) override {
        const Voice voice = Mix_GroupAvailable(-1);
        if (voice < 0) return std::nullopt;
        _voices.at(voice) = decode(file);
        if (!_voices[voice]) return std::nullopt;
        setVolume(voice, volume);
        if (Mix_PlayChannel(voice, _voices[voice].get(), loop ? -1 : 0) < 0) return std::nullopt;
        return voice;
    }
    bool isPlaying(Voice voice) const override { return Mix_Playing(voice) != 0; }
    void setPaused(Voice voice, bool paused) override { paused ? Mix_Pause(voice) : Mix_Resume(voice); }
    void setVolume(Voice voice, double volume) override { Mix_Volume(voice, mixerVolume(volume)); }
    void stop(Voice voice) override {
        Mix_HaltChannel(voice);
        _voices.at(voice).reset();
    }

private:
    using Chunk = std::shared_ptr<Mix_Chunk>;

    Chunk decode(const std::filesystem::path& file) const {
        if (const auto found = _preloaded.find(file); found != _preloaded.end()) return found->second;
        if (Mix_Chunk* chunk = Mix_LoadWAV(file.c_str())) return Chunk(chunk, Mix_FreeChunk);
        logWarn("cannot play {}: {}", file.string(), Mix_GetError());
        return nullptr;
    }

    std::unique_ptr<Mix_Music, void (*)(Mix_Music*)> _music{nullptr, Mix_FreeMusic};
    std::map<std::filesystem::path, Chunk> _preloaded;
    std::array<Chunk, kVoiceCount> _voices;
};

}  // namespace

std::unique_ptr<AudioDevice> AudioDevice::open() {
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return nullptr;
    if (Mix_OpenAudio(kSampleRate, MIX_DEFAULT_FORMAT, 2, kBufferFrames) == 0) return std::make_unique<MixerDevice>();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    return nullptr;
}
