/*
 * Steps tweens by hand and reads the number that a label shows after each frame. The fixture moves
 * the virtual clock and the scheduler by the same amount, because a tween's delay and its progress
 * both have to see the time pass. A tween does nothing until it is played. The last test checks
 * the easing curves without any widget.
 */
#include "base/Clock.h"
#include "core/Tween/TweenEasing.h"
#include "core/Tween/TweenManager.h"
#include "core/Tween/Tweens.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Director.h"
#include "platform/qx/Label.h"
#include "support/SourceRoot.h"

using testing::ElementsAre;

namespace {

struct TweenTest : testing::Test {
    TweenTest() {
        context.emplace<FileUtils>(sourceRoot() / "content", testing::TempDir());
        context.emplace<Director>();
        label = make<Label>();
    }

    /// What the label shows after each of that many frames.
    std::vector<std::string> run(int frames, double seconds) {
        std::vector<std::string> shown;
        for (int i = 0; i < frames; ++i) {
            clock.advance(seconds);
            Scheduler::get().tick(seconds);
            shown.push_back(label->getText());
        }
        return shown;
    }

    Context context;
    // Initialized before the constructor's body runs, so the virtual clock is in place when
    // Director is created.
    VirtualClock& clock = context.emplace<Clock, VirtualClock>();
    Ref<Label> label;
};

}  // namespace

TEST_F(TweenTest, OnceEndsAfterPassingItsEnd) {
    const auto tween = TweenNumber::begin(label, 0, 10, 1, detached([label = label] { label->setText("done"); }));
    EXPECT_THAT(run(1, 0.5), ElementsAre(""));
    tween->playForward();
    // The first frame shows the start value. The end is shown at exactly 1 second, and the finish
    // callback waits for the frame that goes past it.
    EXPECT_THAT(run(5, 0.5), ElementsAre("0", "5", "10", "done", "done"));
    tween->removeAllFinish();
    tween->playReverse();
    // Backwards from 10: after 0.75 seconds the value is 2.5, shown as 2, and the next frame
    // passes the start and switches the tween off.
    EXPECT_THAT(run(3, 0.75), ElementsAre("10", "2", "0"));
    EXPECT_FALSE(tween->isEnable());
}

TEST_F(TweenTest, LoopsWrapAndPingPongsTurn) {
    const auto tween = TweenNumber::begin(label, 0, 8, 1);
    tween->setTweenStyle(TWEEN_STYLE::Loop);
    tween->playForward();
    // A step is 0.375 * 8 = 3. After 6 comes 9, which wraps to 1.
    EXPECT_THAT(run(5, 0.375), ElementsAre("0", "3", "6", "1", "4"));
    tween->setTweenStyle(TWEEN_STYLE::PingPong);
    // Goes on from 4 to 7. The next step would reach 10 and turns back at 8, giving 6, and at 0 it
    // turns again.
    EXPECT_THAT(run(6, 0.375), ElementsAre("7", "6", "3", "0", "3", "6"));
}

TEST_F(TweenTest, TheDelayCountsWholeSecondsAndNotAgainAfterAPause) {
    const auto tween = TweenNumber::begin(label, 0, 8, 1, nullptr, 0.5);
    tween->playForward();
    // The delay of 0.5 is not over at 0.5 or 0.75 seconds but at the full second. The value then
    // starts with a quarter step, 8 * 0.25 = 2.
    EXPECT_THAT(run(4, 0.25), ElementsAre("", "", "", "2"));
    tween->pause();
    EXPECT_THAT(run(1, 0.25), ElementsAre("2"));
    tween->resume();
    // Progress continues from 2 right away, without another delay.
    EXPECT_THAT(run(1, 0.25), ElementsAre("4"));
}

TEST_F(TweenTest, ACallbackMayDisposeOfTweensAndOneEndsWithItsWidget) {
    const auto panel = make<Widget>();
    panel->setPositionY(400);
    const auto grow = TweenHeightAndPosY::begin(panel, 100, 150, 0);
    const auto count = TweenNumber::begin(label, 0, 8, 1);
    // With a duration of 0 the first tween finishes in its first frame and disposes of the second
    // while the manager is still stepping tweens. The label stays empty, so the second did not
    // run.
    grow->setFinish(detached([count] { count->dispose(); }));
    grow->playForward();
    count->playForward();
    EXPECT_THAT(run(1, 0.25), ElementsAre(""));
    // Growing from 100 to 150 moves the panel by the same 50, from 400 to 350.
    EXPECT_EQ(std::pair(panel->getHeight(), panel->getPositionY()), std::pair(150.0, 350.0));

    panel->destroy();
    run(1, 0.25);
    EXPECT_TRUE(grow->isDestroyed());
    TweenManager::get().destroy();
    // After the manager is destroyed, a new one numbers its tweens from 1 again.
    EXPECT_EQ(TweenAlpha::begin(label, 0, 1, 1)->getTweenId(), 1);
}

TEST(TweenEasing, Curves) {
    using enum TWEEN_METHOD;
    // At one half, 0.293 is 1 - cos(45°) and 0.707 is sin(45°). The Back curves leave the range
    // from 0 to 1 on purpose, so results must not be clamped.
    const std::tuple<TWEEN_METHOD, double, double> cases[] = {
        {EaseIn, 0.5, 0.293},        {EaseOut, 0.5, 0.707},      {EaseInOut, 0.25, 0.091},
        {BackEaseIn, 0.4, -0.068},   {BackEaseOut, 0.47, 1.379}, {BackEaseInOut, 0.26, -0.189},
        {BackEaseInOut, 0.74, 1.189}};
    for (const auto& [method, t, value] : cases) EXPECT_NEAR(TweenEasing::ease(method, t), value, 0.001);
}
