/*
 * Drives the timers and coroutines by hand and compares what ran, tick by tick, as a string. A
 * tick is a quarter second: the timers go first, then the coroutines, then a dot is written.
 * Letters before the first dot therefore ran in the first tick or earlier. Errors inside callbacks
 * reach the logger, whose messages the fixture counts.
 */
#include "base/Log.h"
#include "core/timer/Async.h"
#include "core/timer/LoginScope.h"
#include "core/timer/TimerManager.h"

namespace {

struct Timers : testing::Test {
    Timers() {
        context.emplace<Logger>().sink = [this](LogLevel, std::string_view) { ++errors; };
    }
    auto note(char letter) {
        return detached([this, letter] { trace += letter; });
    }
    /// What ran, with a dot after each tick of a quarter second.
    std::string tick(int count) {
        for (int i = 0; i < count; ++i, trace += '.') {
            timers.tick(0.25);
            async.sweep(0.25);
        }
        return std::exchange(trace, "");
    }

    // Declared first, so that the services are there before the timers and outlive them.
    Context context;
    TimerManager timers;
    Async async;
    std::string trace;
    int errors = 0;
};

TEST_F(Timers, ADeferredCallRunsInTheSecondTick) {
    timers.delayToNextFrame(detached([this] {
        trace += 'a';
        timers.delayToNextFrame(note('b'));
    }));
    // Asked for before tick 1, a runs in tick 2. It asks for b there, which runs in tick 4.
    EXPECT_EQ(tick(5), ".a..b..");
}

TEST_F(Timers, ATimerFiresOnlyPastItsInterval) {
    timers.addTimer(note('t'), 1, {.count = 3, .onComplete = note('!')});
    // After four ticks the sum is exactly 1, which is not yet past the interval, so the first
    // firing is in tick 5. The surplus of 0.25 is carried over, so the next ones come in ticks 9
    // and 13 and not a tick later each time.
    EXPECT_EQ(tick(14), "....t....t....t!..");
    const auto removed = timers.addTimer(note('t'), 0, {.count = 2, .onComplete = note('!')});
    EXPECT_EQ(tick(1), "t.");
    timers.removeTimer(removed);
    // Removing a timer before its last firing does not call onComplete.
    EXPECT_EQ(tick(1), ".");
}

TEST_F(Timers, SplitsMergeIntoTheWaitingBatches) {
    timers.splitToFrames({note('a'), note('b'), note('c'), note('d'), note('e')}, 2);
    timers.splitToFrames({note('1'), note('2'), note('3')}, 1);
    // The second split does not queue behind the first: its single calls join the batches of two
    // that are already waiting.
    EXPECT_EQ(tick(4), "ab1.cd2.e3..");
}

TEST_F(Timers, AFailingCallCountsAsAFiringAndSparesTheOthers) {
    timers.addTimer(detached([] { fail("broken"); }), 0, {.count = 1, .onComplete = note('!')});
    timers.addLoopTimer(note('l'), 0);
    timers.addEachFrame(note('e'));
    // The failed firing uses up the count of one, so onComplete still runs and the second tick
    // does not try again. Calls for each frame come before the timers.
    EXPECT_EQ(tick(2), "e!l.el.");
    EXPECT_EQ(errors, 1);
}

TEST_F(Timers, CoroutinesWaitForFramesTimesAndConditions) {
    bool ready = false;
    async.run(detached([&]() -> AsyncTask {
        trace += 'a';
        co_await Async::pause();
        trace += 'b';
        co_await Async::waitTime(0.5);
        trace += 'c';
        co_await Async::waitConditionWithTime([] { return true; }, 9);
        trace += 'd';
        co_await Async::waitCondition([&] { return ready; });
        trace += 'e';
    }));
    // The wait of 0.5 ends in the second tick after b, as soon as the time is reached. The
    // condition that already holds costs no tick, so d follows c at once.
    EXPECT_EQ(tick(4), "ab..cd..");
    ready = true;
    EXPECT_EQ(tick(1), "e.");
    EXPECT_EQ(async.getCount(), 0u);
}

TEST_F(Timers, ACoroutineEndsAloneWhenStoppedFailedOrOrphaned) {
    const auto owner = make<Object>();
    const auto looping = [this](char letter, std::function<void()> then) {
        // The captures live in this lambda and not in the coroutine's frame, so Async has to keep
        // the lambda for as long as the coroutine runs.
        return [this, letter, then]() -> AsyncTask {
            for (;; then()) {
                co_await Async::pause();
                trace += letter;
            }
        };
    };
    // The handle is captured by reference and assigned when run returns. The pause at the start of
    // the loop keeps the stop from coming earlier.
    Async::Handle first = async.run(detached(looping('s', [&] { async.stop(first); })));
    async.run(detached(looping('f', [] { fail("broken"); })));
    async.run(owner->whileAlive(looping('o', [&] { owner->destroy(); })));
    async.run(detached(looping('k', [] {})));
    // Every loop writes its letter once, then three of them end in their own way and k alone goes
    // on.
    EXPECT_EQ(tick(2), "sfok.k.");
    EXPECT_EQ(errors, 1);
}

TEST_F(Timers, WhatALoginBeganEndsWithIt) {
    // Begins one of each kind of work, all with the same letter, so that a single survivor would
    // show.
    const auto beginAll = [this](char letter) {
        timers.delayToNextFrame(note(letter));
        timers.splitToFrames({note(letter), note(letter)}, 1);
        timers.addEachFrame(note(letter));
        timers.addLoopTimer(note(letter), 0);
        timers.addTimer(note(letter), 0, {.count = 1, .onComplete = note(letter)});
        async.run(detached([this, letter]() -> AsyncTask {
            co_await Async::pause();
            trace += letter;
        }));
    };
    beginAll('a');
    LoginScope::get().renew();
    timers.delayToNextFrame(note('n'));
    // Work begun as part of an ended login is dropped as well, so x does not appear.
    LoginScope::get().runAsEnded(detached([&] { beginAll('x'); }));
    EXPECT_EQ(tick(3), ".n..");
    EXPECT_EQ(timers.getTimerCount() + async.getCount(), 0u);

    // The callback ends the login that its own timer belongs to, so the completion call no longer
    // runs.
    timers.addTimer(detached([] { LoginScope::get().renew(); }), 0, {.count = 1, .onComplete = note('!')});
    EXPECT_EQ(tick(1), ".");
}

}  // namespace
