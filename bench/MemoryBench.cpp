// What the client keeps in memory. It has come from the logo into the city, and every picture and glyph is really made.

#include <thread>

#include <gtest/gtest-spi.h>

#include "Bench.h"
#include "core/config/ConfigManager.h"
#include "core/managers/ReadAhead.h"
#include "package/login/LoginController.h"
#include "platform/device/Device.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Director.h"
#include "platform/engine/LoaderPool.h"
#include "platform/engine/Scheduler.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/ScratchFolder.h"
#include "support/SourceRoot.h"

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

/// As many layouts and tables as the finished client will have: copies of those that there are, under other names.
void writeCopies(const std::filesystem::path& package, std::deque<std::string>& names) {
    constexpr int kLayouts = 800, kTables = 350;
    const FileUtils& files = FileUtils::get();
    const std::vector<std::string> sources = files.list("ui");
    const auto copyName = [](int number, const std::string& name) { return fmt::format("copy{}_{}", number, name); };
    for (int count = 0, round = 1; count < kLayouts; ++round)
        for (const std::string& file : sources)
            if (file.ends_with(".ui") && ++count < kLayouts)
                writeFile(package / "ui" / copyName(round, file.substr(file.rfind('/') + 1)), files.read(file));

    std::vector<ConfigTableType> types;
    for (const auto& [name, type] : ConfigTables::get().getTypes()) types.push_back(type);
    for (int count = int(types.size()), round = 1; count < kTables; ++round) {
        for (ConfigTableType type : types) {
            if (++count > kTables) break;
            std::filesystem::path source = sourceRoot() / "content/config" / type.name;
            const std::string& name = names.emplace_back(copyName(round, std::string(type.name)));
            const bool isFolder = is_directory(source);
            if (!isFolder) source += ".json";
            const std::filesystem::path target = package / "config" / (isFolder ? name : name + ".json");
            create_directories(target.parent_path());
            copy(source, target, std::filesystem::copy_options::recursive);
            type.name = name;
            ConfigTables::get().add(type);
        }
    }
}

Figures withTheFinishedClientsContent() {
    const ScratchFolder folder;
    std::deque<std::string> names;
    TestGame game({.boot = Boot::Started, .writableFolder = folder.path(), .backend = Backend::Dry});
    writeCopies(folder / "package", names);
    enterCity(game);
    return {usedMemory()};
}

}  // namespace

BENCH(memory) {
    constexpr Figures (*kMeasures[])() = {inTheCity, withTheFinishedClientsContent, afterEveryScreen};
    const auto results = inOwnProcesses(std::size(kMeasures), [&](int index) { return kMeasures[index](); });
    report("In the city", results[0][0], Unit::MB, under(150));
    report("  with 800 layouts and 350 tables", results[1][0], Unit::MB, under(150));
    report("After opening every screen once", results[2][0], Unit::MB, under(200));
}
