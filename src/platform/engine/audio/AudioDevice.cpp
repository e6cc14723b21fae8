#include "platform/engine/audio/AudioDevice.h"

#include <array>
#include <cmath>
#include <map>
#include <mutex>
#include <span>

#include <SDL.h>
#include <SDL_mixer.h>

#include "base/Error.h"
#include "base/Log.h"
#include "platform/engine/Director.h"
#include "platform/engine/LoaderPool.h"

namespace {

constexpr int kVoiceCount = 16;
constexpr int kSampleRate = 44100;
constexpr int kBufferFrames = 1024;
/// Ahead of all else that the loader threads do.
constexpr int kDecodePriority = -LoaderPool::kLevels;

using Chunk = std::shared_ptr<Mix_Chunk>;

/// The mixer clips what it cannot hold, so it adds up more softly: five hits in one instant are 8 dB above full scale.
constexpr float kMixerShare = 0.375F;

int mixerVolume(double volume) {
    return static_cast<int>(std::lround(volume * kMixerShare * MIX_MAX_VOLUME));
}

/// Gives the mix its loudness back. What lies above half of full scale is pressed together, so that nothing clips.
void amplify(void*, Uint8* stream, int bytes) {
    constexpr float kHalf = 16383;
    for (Sint16& sample : std::span(reinterpret_cast<Sint16*>(stream), bytes / sizeof(Sint16))) {
        const float loud = sample / kMixerShare, beyond = std::abs(loud) - kHalf;
        const float bent = beyond > 0 ? std::copysign(kHalf + kHalf * std::tanh(beyond / kHalf), loud) : loud;
        sample = static_cast<Sint16>(std::lround(bent));
    }
}

/// Decodes one file at a time, on the loader threads, until the device closes.
class Decoder {
public:
    Chunk decode(const std::filesystem::path& file) {
        const std::lock_guard lock(_mutex);
        if (_closed) return nullptr;
        // Mix_LoadWAV itself would leave the file open when it is no sound.
        const std::unique_ptr<SDL_RWops, int (*)(SDL_RWops*)> source{SDL_RWFromFile(file.c_str(), "rb"), SDL_RWclose};
        Mix_Chunk* chunk = Mix_LoadWAV_RW(source.get(), 0);
        const std::string error = chunk ? "" : Mix_GetError();
        SDL_TLSCleanup();  // which SDL does only for threads of its own
        require(chunk, "cannot play {}: {}", file.string(), error);
        return {chunk, Mix_FreeChunk};
    }
    void close() {
        const std::lock_guard lock(_mutex);
        _closed = true;
    }

private:
    std::mutex _mutex;
    bool _closed = false;
};

/// Music is decoded as it plays. The first play of a sound begins when it has been decoded, a frame or two later.
class MixerDevice : public AudioDevice {
public:
    MixerDevice() {
        Mix_AllocateChannels(kVoiceCount);
        Mix_SetPostMix(&amplify, nullptr);
        setMusicVolume(_musicVolume);
        // The game goes on in the background, and with it what it plays.
        Director::get().input().app.listen(_lifetime->whileAlive([this](AppEvent event) {
            if (event == AppEvent::EnterBackground) setMuted(true);
            if (event == AppEvent::EnterForeground) setMuted(false);
            return false;
        }));
    }
    ~MixerDevice() override {
        _decoder->close();
        Mix_HaltChannel(-1);
        _voices = {};
        _preloaded.clear();
        _music.reset();
        Mix_CloseAudio();
        Mix_Quit();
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
    void setMusicVolume(double volume) override {
        _musicVolume = volume;
        Mix_VolumeMusic(_muted ? 0 : mixerVolume(volume));
    }
    void stopMusic() override { _music.reset(); }

    void preload(const std::filesystem::path& file) override {
        if (_preloaded.try_emplace(file).second) decode(file);
    }

    std::optional<Voice> play(const std::filesystem::path& file, bool loop, double volume) override {
        const auto free =
            std::ranges::find_if(_voices, [&](const VoiceState& voice) { return !isPlaying(idOf(voice)); });
        if (free == _voices.end()) return std::nullopt;
        const Voice voice = idOf(*free);
        *free = {.loop = loop};
        setVolume(voice, volume);
        const auto preloaded = _preloaded.find(file);
        if (preloaded != _preloaded.end() && preloaded->second) {
            begin(*free, preloaded->second);
        } else {
            free->awaited = file;
            if (preloaded == _preloaded.end()) decode(file);
        }
        return voice;
    }
    bool isPlaying(Voice voice) const override { return !_voices.at(voice).awaited.empty() || Mix_Playing(voice); }
    void setPaused(Voice voice, bool paused) override {
        _voices.at(voice).paused = paused;
        paused ? Mix_Pause(voice) : Mix_Resume(voice);
    }
    void setVolume(Voice voice, double volume) override { Mix_Volume(voice, mixerVolume(volume)); }
    void stop(Voice voice) override {
        Mix_HaltChannel(voice);
        _voices.at(voice) = {};
    }

private:
    struct VoiceState {
        Chunk chunk;
        /// The file that it begins with once that has been decoded.
        std::filesystem::path awaited;
        bool loop = false, paused = false;
    };

    Voice idOf(const VoiceState& voice) const { return static_cast<Voice>(&voice - _voices.data()); }

    void decode(const std::filesystem::path& file) {
        const auto chunk = std::make_shared<Chunk>();
        const auto end = _lifetime->whileAlive([this, chunk, file] { onDecoded(file, *chunk); });
        LoaderPool::get().enqueue(kDecodePriority,
                                  {.work = [chunk, file, decoder = _decoder] { *chunk = decoder->decode(file); },
                                   .done = end,
                                   .dropped = end});
    }

    void onDecoded(const std::filesystem::path& file, const Chunk& chunk) {
        if (!chunk) _preloaded.erase(file);
        if (const auto preloaded = _preloaded.find(file); preloaded != _preloaded.end()) preloaded->second = chunk;
        for (VoiceState& voice : _voices) {
            if (voice.awaited != file) continue;
            voice.awaited.clear();
            if (chunk) begin(voice, chunk);
        }
    }

    void begin(VoiceState& voice, const Chunk& chunk) {
        voice.chunk = chunk;
        Mix_PlayChannel(idOf(voice), chunk.get(), voice.loop ? -1 : 0);
        if (voice.paused) Mix_Pause(idOf(voice));
    }

    void setMuted(bool muted) {
        _muted = muted;
        Mix_MasterVolume(muted ? 0 : MIX_MAX_VOLUME);
        setMusicVolume(_musicVolume);
    }

    Ref<Object> _lifetime = make<Object>();
    std::unique_ptr<Mix_Music, void (*)(Mix_Music*)> _music{nullptr, Mix_FreeMusic};
    double _musicVolume = 1;
    bool _muted = false;
    std::shared_ptr<Decoder> _decoder = std::make_shared<Decoder>();
    /// Null while they are being decoded.
    std::map<std::filesystem::path, Chunk> _preloaded;
    std::array<VoiceState, kVoiceCount> _voices;
};

}  // namespace

std::unique_ptr<AudioDevice> AudioDevice::open() {
    const bool hasAudio = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0;
    if (hasAudio) Mix_Init(MIX_INIT_OGG);  // before there are threads that decode
    if (hasAudio && Mix_OpenAudio(kSampleRate, MIX_DEFAULT_FORMAT, 2, kBufferFrames) == 0)
        return std::make_unique<MixerDevice>();
    Logger::get().logEvent(LL_INFO, fmt::format("the game is silent, as no sound device opens: {}", SDL_GetError()));
    Mix_Quit();
    if (hasAudio) SDL_QuitSubSystem(SDL_INIT_AUDIO);
    return nullptr;
}
