/*
 * Plays sounds by id through the audio classes and checks which track starts, when it starts and
 * how loud the music is. The music tests plug in a fake device and then write its musicPlays flag
 * to end a pass by hand. Time moves through advance, so the gaps between passes are measured
 * exactly. The other tests run without the fake and look at handles, volume and history.
 */
#include "core/Audio.h"
#include "core/renderobject/RenderFixture.h"
#include "platform/engine/LiveCounts.h"

namespace {

/// Plays until the test says that the music has ended.
struct FakeDevice : AudioDevice {
    // Counts the pass and reports success in one step: the count is at least 1 after the
    // increment, so it converts to true.
    bool playMusic(const std::filesystem::path&, bool) override { return musicPlays = ++passes; }
    bool isMusicPlaying() const override { return musicPlays; }
    void setMusicPaused(bool) override {}
    void setMusicVolume(double) override {}
    void stopMusic() override { musicPlays = false; }
    void preload(const std::filesystem::path&) override {}
    std::optional<Voice> play(const std::filesystem::path&, bool, double) override { return std::nullopt; }
    bool isPlaying(Voice) const override { return false; }
    void setPaused(Voice, bool) override {}
    void setVolume(Voice, double) override {}
    void stop(Voice) override {}

    bool musicPlays = false;
    int passes = 0;
};

class AudioTest : public RenderFixture {
protected:
    FakeDevice& plugDevice() {
        for (const char* name : {"music_world", "music_world1", "music_zhucheng"})
            write(fmt::format("sound/{}.ogg", name), "");
        // The manager owns the device, so the returned reference is good for as long as this
        // device stays plugged in.
        AudioManager::get().setDevice(std::make_unique<FakeDevice>());
        return static_cast<FakeDevice&>(*AudioManager::get().getDevice());
    }

    Audio audio;
    AudioPlayerManager& player = AudioPlayerManager::get();
};

}  // namespace

TEST_F(AudioTest, APlaylistNeverRepeatsATrackAndStaysStopped) {
    FakeDevice& device = plugDevice();
    audio.play(1002);
    for (int track = 0; track < 8; ++track) {
        device.musicPlays = false;
        advance(0.2);
    }
    // One pass from play and one for each of the eight tracks that were ended make nine.
    EXPECT_EQ(device.passes, 9);
    EXPECT_EQ(std::ranges::adjacent_find(player.getHistory()), player.getHistory().end());

    // The stop falls into the gap after a track has ended and before the next begins, so it has to
    // cancel the pending start too.
    device.musicPlays = false;
    advance(0.05);
    audio.stopMusic();
    advance(0.2);
    EXPECT_FALSE(player.getMusicSource());
}

TEST_F(AudioTest, ALoopingMusicRestsBetweenItsPasses) {
    FakeDevice& device = plugDevice();
    audio.play(1003);
    device.musicPlays = false;
    // The rest lies between 1.9 and 2.1 seconds, hence one pass before and two after.
    advance(1.9);
    EXPECT_EQ(device.passes, 1);
    advance(0.2);
    EXPECT_EQ(device.passes, 2);
}

TEST_F(AudioTest, VoicesKeepTheMusicLowUntilFiveSecondsAfterTheLast) {
    ConfigTables::get().replace("audio", Json::parse(R"({"1": {"type": 2, "res": ["voice"]}})"));
    const int actions = LiveCounts::get().actions();
    audio.play(1);
    advance(3);
    // The second voice begins 3 seconds after the first. A wait still counted from the first would
    // raise the volume before the 4.9 seconds below are over.
    const SoundHandle voice = audio.play(1);
    audio.stopAllEffects({.effects = true, .interfaceSounds = true});
    EXPECT_TRUE(player.isPlaying(voice));
    advance(4.9);
    EXPECT_EQ(audio.getMusicVolume(), 0.5);
    advance(0.2);
    EXPECT_EQ(audio.getMusicVolume(), 1);
    EXPECT_EQ(LiveCounts::get().actions(), actions);
}

TEST_F(AudioTest, AFullChannelYieldsByPriority) {
    const SoundHandle click = audio.play(2000);
    const SoundHandle unlock = audio.play(2208);
    EXPECT_FALSE(audio.play(2209));
    EXPECT_FALSE(player.isPlaying(click));
    EXPECT_TRUE(player.isPlaying(unlock));
}

TEST_F(AudioTest, NothingPlaysForIdZeroAnUnknownIdOrASwitchThatIsOff) {
    struct NoEffects : AudioSwitches {
        bool getGameAudioIsEffect() const override { return false; }
    };
    context.emplace<AudioSwitches, NoEffects>();
    // Five ids leave a single entry in the history, and a complaint is expected for 77 alone.
    for (const int id : {0, 77, 2000, 2011, 1001}) audio.play(id);
    expectComplaint("has no the audio config : 77");
    EXPECT_THAT(player.getHistory(), testing::ElementsAre("sound/music_denglu.ogg"));
}
