#pragma once

#include "core/AudioTables.h"
#include "platform/engine/audio/AudioPlayerManager.h"
#include "platform/qx/Fwd.h"

/// The interface sounds that several features play.
namespace CommonSound {
inline constexpr AudioId kClick{2000}, kTab{2009}, kClose{2209};
}

/// The player's sound switches. The settings feature provides its own; until then all are on.
class AudioSwitches : public LazyService<AudioSwitches> {
public:
    /// A percentage.
    static constexpr int DEFAULT_AUDIO_VOLUME = 100;

    virtual ~AudioSwitches() = default;
    virtual bool getGameAudioIsMusic() const { return true; }
    /// Effects and interface sounds.
    virtual bool getGameAudioIsEffect() const { return true; }
    /// Voices.
    virtual bool getGameAudioIsSound() const { return true; }
};

/// Which voice a hero has. The hero feature provides its own; until then all are mute.
class HeroVoices : public LazyService<HeroVoices> {
public:
    virtual ~HeroVoices() = default;
    /// An audio id; 0 for none.
    virtual int getHeroAudioId(int /*heroTid*/) const { return 0; }
};

/// One file of an audio row, and how to play it.
struct AudioPath {
    std::string path;
    bool loop = false;
    int loopDelay = 0;
    bool addable = false;
    int priority = 0;
    AudioType type{};
    /// Of the file in the row's `res`, from 1.
    int position = 0;
};

/// A choice among the three channels; those that are not named are left out.
struct AudioChannels {
    bool effects = false, interfaceSounds = false, voices = false;
};

/// Plays music, effects, voices and interface sounds by their id in the audio table.
class Audio {
public:
    static constexpr int EffectChannel = 1, SoundChannel = 2, UIEffectChannel = 3;
    static constexpr AudioChannels kAllChannels{true, true, true};

    Audio();
    Audio(const Audio&) = delete;

    /// Draws one of the row's files. An id without a row is logged.
    std::optional<AudioPath> toAudioPath(int audioId) const;
    /// No handle for music, for id 0 and when the sound's switch is off.
    SoundHandle play(int audioId);
    void playHeroSound(int heroTid);
    void preloadEffect(int audioId);
    /// The sound of the widget's click; 0 makes it silent.
    void setBtnAudioId(const Ref<Widget>& widget, int audioId);

    /// Volumes run from 0 to 1.
    void setMusicVolume(double volume);
    double getMusicVolume() const;
    void setEffectVolume(double volume);
    double getEffectVolume() const;

    void pauseEffect(SoundHandle handle);
    void stopEffect(SoundHandle handle);
    void resumeEffect(SoundHandle handle);
    void pauseAllEffects();
    void stopAllEffects(AudioChannels channels = kAllChannels);
    void resumeAllEffects(AudioChannels channels = kAllChannels);
    void pauseMusic();
    void stopMusic();
    void resumeMusic();

private:
    void playMusic(int audioId, AudioPath track);
    void lowerMusicForVoice();

    /// Ends this object's timers and handlers with it.
    Ref<Object> _lifetime = make<Object>();
    int _bgIndex = 0;
    /// Counts starts and stops, so that a playlist's pending track does not undo a later one.
    int _musicChanges = 0;
    Ref<Action> _musicReturn;
};
