/*
 * Tests the audio device by what it puts out: SDL writes its output to a file, and the loudness of
 * the newly written samples tells whether a sound was heard. Output and decoding run alongside the
 * test, so runWhile alternates director frames with short real pauses until a condition ends. The
 * fixture sets SDL's environment variables before it opens the device and removes them after
 * closing it.
 */
#include <cstdlib>
#include <cstring>
#include <thread>

#include "platform/engine/EngineFixture.h"
#include "platform/engine/LoaderPool.h"
#include "platform/engine/audio/AudioDevice.h"
#include "support/SourceRoot.h"

namespace {

/// The real output, recorded into a file in place of a loudspeaker.
class AudioDeviceTest : public EngineFixture {
protected:
    AudioDeviceTest() {
        // SDL reads these when the device opens, so they have to be set before that. The short
        // delay lets the recording run faster than real time.
        setenv("SDL_AUDIODRIVER", "disk", 1);
        setenv("SDL_DISKAUDIOFILE", recording.c_str(), 1);
        setenv("SDL_DISKAUDIODELAY", "1", 1);
        LoaderPool::get().setThreaded(true);
        device = AudioDevice::open();
    }
    ~AudioDeviceTest() override {
        // Closes the output first, so that nothing is still writing to the recording when the
        // fixture's folder is cleared away.
        device.reset();
        for (const char* name : {"SDL_AUDIODRIVER", "SDL_DISKAUDIOFILE", "SDL_DISKAUDIODELAY"}) unsetenv(name);
    }

    static std::filesystem::path sound(std::string_view name) {
        return sourceRoot() / "content/sound" / fmt::format("{}.ogg", name);
    }

    void runWhile(const std::function<bool()>& condition) {
        // Gives up after 5000 frames instead of hanging, and the check after the loop then reports
        // the failure. The sleep gives the other threads time to work, which director frames alone
        // would not.
        for (int frame = 0; frame < 5000 && condition(); ++frame) {
            director.frame(0.01);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        EXPECT_FALSE(condition());
    }

    /// Plays it to its end, as many times at once, and tells how loud the recording has become.
    int loudestOf(std::string_view name, int plays = 1) {
        // The recording keeps growing through a test, so only what is written after this point
        // counts.
        const auto before = std::filesystem::file_size(recording);
        std::optional<AudioDevice::Voice> voice;
        // Keeps just the last voice. The plays are started together with the same sound, so when
        // the last one is over the others are too.
        for (int play = 0; play < plays; ++play) voice = device->play(sound(name), false, 1);
        runWhile([&] { return device->isPlaying(voice.value()); });
        const std::string written = readFile(recording).value_or("").substr(before);
        std::vector<std::int16_t> samples(written.size() / sizeof(std::int16_t));
        std::memcpy(samples.data(), written.data(), samples.size() * sizeof(std::int16_t));
        int loudest = 0;
        // Widening each sample to int first matters for -32768, whose absolute value does not fit
        // into 16 bits.
        for (const int sample : samples) loudest = std::max(loudest, std::abs(sample));
        return loudest;
    }
    bool isHeard(std::string_view name) { return loudestOf(name) > 0; }

    const std::filesystem::path recording = root / "recording.raw";
    std::unique_ptr<AudioDevice> device;
};

}  // namespace

TEST_F(AudioDeviceTest, ASoundPlaysOnceItIsDecodedUnlessItWasStoppedBefore) {
    ASSERT_TRUE(device);
    EXPECT_TRUE(isHeard("use_click"));
    device->preload(sound("ui_close"));
    // Asked for while the sound may still be decoding. After the stop, the finished decoding must
    // not start it, yet the decoded sound has to remain usable for the next play.
    const auto waiting = device->play(sound("ui_close"), true, 1);
    device->stop(waiting.value());
    runWhile([] { return LoaderPool::get().countPending() > 0; });
    EXPECT_FALSE(device->isPlaying(waiting.value()));
    EXPECT_TRUE(isHeard("ui_close"));

    write("broken.ogg", "no sound");
    // The second round checks that a file known to be broken still ends its voice and is
    // complained about again.
    for (int play = 0; play < 2; ++play) {
        device->preload(root / "broken.ogg");
        const auto broken = device->play(root / "broken.ogg", true, 1);
        runWhile([&] { return device->isPlaying(broken.value()); });
        expectComplaint("cannot play");
    }
}

TEST_F(AudioDeviceTest, HitsAtOnceAreLouderThanOneAndDoNotClip) {
    ASSERT_TRUE(device);
    const int one = loudestOf("hit_heavy");
    EXPECT_NEAR(one, 0.45 * INT16_MAX, 0.05 * INT16_MAX) << "a single sound is as loud as its file";
    // Five plain copies would add up to about 2.25 times the full range. The result has to be
    // clearly louder than one, above roughly 22000, and still stay below 32767.
    const int five = loudestOf("hit_heavy", 5);
    EXPECT_GT(five, 1.5 * one);
    EXPECT_LT(five, INT16_MAX);
}

TEST_F(AudioDeviceTest, NothingIsHeardInTheBackground) {
    ASSERT_TRUE(device);
    director.input().app.send(AppEvent::EnterBackground);
    device->setMusicVolume(1);
    // The music is accepted in the background but must stay silent, or the click below would seem
    // to be heard.
    EXPECT_TRUE(device->playMusic(sound("music_war"), false));
    EXPECT_FALSE(isHeard("use_click"));
    director.input().app.send(AppEvent::EnterForeground);
    // Stopped before the last check, so that what is heard there can only be the click.
    device->stopMusic();
    EXPECT_TRUE(isHeard("use_click"));
}
