/*
 * Sends F9 under three combinations of debug flag and platform and checks that the profiler starts
 * on release, not on press, and only in a desktop debug build.
 */
#include "core/Config.h"
#include "core/debug/KeybordManager.h"
#include "core/debug/Profiler.h"
#include "platform/engine/Director.h"

TEST(KeybordManager, KeysActOnReleaseInDesktopDebugBuildsOnly) {
    const std::tuple<bool, const char*, bool> cases[] = {
        {true, "desktop", true}, {false, "desktop", false}, {true, "ios", false}};
    for (const auto& [debug, platform, acts] : cases) {
        // A new context for each case keeps a profiler started by one case from showing up in the
        // next.
        Context context;
        Config& config = context.emplace<Config>();
        config.Debug = debug;
        config.platform = platform;
        auto& keys = context.emplace<Director>().input().keys;
        KeybordManager::get().openKeyboard();
        keys.send({.key = KeyCode::F9});
        EXPECT_FALSE(Profiler::get().isRunning());
        keys.send({.key = KeyCode::F9, .pressed = false});
        EXPECT_EQ(Profiler::get().isRunning(), acts);
    }
}
