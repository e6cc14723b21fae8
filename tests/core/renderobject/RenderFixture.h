/*
 * Prepares the context that the effect and render object tests share: it registers the audio and
 * effect tables, replaces the effect table with small known entries, and writes pictures and
 * sprite containers to match. Tests then move timers and engine together through advance().
 */
#pragma once

#include "core/AudioTables.h"
#include "core/Config.h"
#include "core/config/ConfigManager.h"
#include "core/renderobject/EffectTables.h"
#include "core/timer/TimerManager.h"
#include "platform/engine/EngineFixture.h"
#include "support/SourceRoot.h"

/// The engine with timers, the shipped content and three frame effects: 1 plain, 2 directional, 3 in a pack.
class RenderFixture : public EngineFixture {
protected:
    RenderFixture() {
        FileUtils::get().addSearchPath(sourceRoot() / "content");
        context.emplace<Config>();
        context.emplace<TimerManager>();
        ConfigTables::get().add(ConfigManager::getAudio);
        ConfigTables::get().add(ConfigManager::getEffect);
        // Entry 4 lacks dir_2 and gets no container below; a test relies on its creation failing.
        ConfigTables::get().replace("effect", Json::parse(R"({
            "1": {"totalFrame": 2, "delay": 0.25, "scalex": 2, "offsetX": 7, "blend_mode": 1},
            "2": {"dirtype": 1, "delay": 0.25, "dir_1": [1, 1], "dir_2": [1, 1], "dir_3": [2, 2], "dir_4": [1, 1], "dir_5": [1, 2]},
            "3": {"totalFrame": 2, "delay": 0.25, "ext": "ext1", "replaceId": 1},
            "4": {"dirtype": 1, "dir_1": [1, 1]}})"));
        write("a.png", Image::blank(8, 4).encodePng());
        write("b.png", Image::blank(2, 2).encodePng());
        for (const int id : {1, 2, 3})
            write(fmt::format("effect/{0}/{0}.csprite", id),
                  R"({"picture": "a.png", "frames": [[0, 0, 4, 4], [4, 0, 4, 4]]})");
    }

    void advance(double seconds) {
        constexpr double kFrame = 0.05;
        // Rounding is needed because 0.7 / 0.05 comes out just under 14 in binary and would be cut
        // to 13 frames. Timers run before the engine in each frame.
        for (long frames = std::lround(seconds / kFrame); frames > 0; --frames) {
            TimerManager::get().tick(kFrame);
            director.update(kFrame);
        }
    }
};
