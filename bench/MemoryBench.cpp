// What the client keeps in memory. It has come from the logo into the city, and every picture and glyph is really made.

#include <thread>

#include <gtest/gtest-spi.h>

#include "Bench.h"
#include "core/managers/ReadAhead.h"
#include "package/login/LoginController.h"
#include "platform/device/Device.h"
#include "platform/engine/Director.h"
#include "platform/engine/LoaderPool.h"
#include "platform/engine/Scheduler.h"
#include "standin/Server.h"
#include "support/Scenario.h"

namespace {

/// Time for the loader threads, which the virtual clock does not give them.
void waitForPictures(TestGame& game) {
    const auto isDone = [] {
        return ReadAhead::get().isDone() && LoaderPool::get().countPending() == 0 && Director::get().isFrameComplete();
    };
    for (int frames = 0; frames < 2000 && !isDone(); ++frames) {
        game.frames(1);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
}

void enterCity(TestGame& game) {
    Scheduler::get().schedule(detached([](double) { Director::get().draw(); }));
    game.launch();
    game.enter("veteran");
    game.advance(5);
    for (const double way : {600, -600, -600}) game.drag({360 - way / 2, 640}, {360 + way / 2, 640});
    waitForPictures(game);
}

double usedMemory() {
    return static_cast<double>(device::getUsedMemory());
}

Figures inTheCity() {
    TestGame game({.boot = Boot::Started, .backend = Backend::Dry});
    enterCity(game);
    return {usedMemory()};
}

/// Each as a player who has just logged in sees it, one after the other in the same client.
Figures afterEveryScreen() {
    TestGame game({.boot = Boot::Started, .backend = Backend::Dry});
    enterCity(game);
    // A few scenarios count on a fresh account, and fail. And the harness's own records must not be what grows.
    testing::TestPartResultArray failures;
    const testing::ScopedFakeTestPartResultReporter ignored(&failures);
    game.ignoreErrors();
    game.server().recordsRequests = false;
    int opened = 0, failed = 0;
    for (const Scenario& scenario : allScenarios()) {
        const ScenarioOptions& options = scenario.options;
        if (options.boot != Boot::Veteran || options.settings != "{}" || options.registerMore) continue;
        game.server().season = options.season;
        LoginController::get().doBackLogin();
        game.settle();
        game.enter("veteran");
        guard([&] {
            scenario.open(game);
            game.settle();
            waitForPictures(game);
        });
        ++(game.isOpen(scenario.screen) ? opened : failed);
    }
    require(failed * 20 < opened, "{} screens opened, but {} did not", opened, failed);
    return {usedMemory()};
}

}  // namespace

BENCH(memory) {
    constexpr Figures (*kMeasures[])() = {inTheCity, afterEveryScreen};
    const auto results = inOwnProcesses(std::size(kMeasures), [&](int index) { return kMeasures[index](); });
    report("In the city", results[0][0], Unit::MB, under(150));
    report("After opening every screen once", results[1][0], Unit::MB, under(200));
}
