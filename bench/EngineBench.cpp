/*
 * Times the engine's nodes, sprites and texts without the game, through Google Benchmark's own
 * state loop. Each benchmark sets up a Stage, which provides the cache, the file access and the
 * director, and openGrid then fills the running scene with cells. They cover opening and
 * destroying a grid, a frame in which nothing changes, and a start with a cache that is already
 * full.
 */
#include <benchmark/benchmark.h>

#include "base/ContentCache.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Director.h"
#include "platform/engine/Sprite.h"
#include "platform/engine/TextNode.h"
#include "support/SourceRoot.h"

namespace {

/// The engine alone, with the null back end.
struct Stage : Context {
    // A cache that is passed in outlives the stage and serves the next one; by default each stage
    // starts with an empty one.
    explicit Stage(std::shared_ptr<ContentCache> cache = std::make_shared<ContentCache>()) {
        provide(std::move(cache));
        emplace<FileUtils>(sourceRoot() / "content", sourceRoot() / "build/bench-writable");
        emplace<Director>();
    }
};

Ref<Node> openGrid(int cells) {
    const auto grid = make<Node>();
    for (int i = 0; i < cells; ++i) {
        const auto cell = make<Node>();
        // Five cells to a row, 140 apart, with the rows going down: cell 7 is at 360, 1060.
        cell->setPosition(80 + i % 5 * 140, 1200 - i / 5 * 140);
        cell->addChild(make<Sprite>("ui/common/quality_blue.png"));
        cell->addChild(make<Sprite>("ui/common/star_gold.png"));
        cell->addChild(make<TextNode>(fmt::format("Item {}", i)));
        grid->addChild(cell);
    }
    Director::get().getRunningScene()->addChild(grid);
    return grid;
}

void engineOpenAndClose30Cells(benchmark::State& state) {
    Stage stage;
    for (auto _ : state) {
        const auto grid = openGrid(30);
        Director::get().frame(0);
        // Otherwise the grids would pile up in the scene and each round would draw more than the
        // last.
        grid->destroy();
    }
}
BENCHMARK(engineOpenAndClose30Cells)->Unit(benchmark::kMicrosecond);

void engineIdleFrame30Cells(benchmark::State& state) {
    Stage stage;
    openGrid(30);
    for (auto _ : state) Director::get().frame(1.0 / 60);
}
BENCHMARK(engineIdleFrame30Cells)->Unit(benchmark::kMicrosecond);

void engineStartWithWarmCache(benchmark::State& state) {
    // Made outside the loop, so only the first round has to fill it.
    const auto cache = std::make_shared<ContentCache>();
    for (auto _ : state) {
        Stage stage(cache);
        openGrid(1);
    }
}
BENCHMARK(engineStartWithWarmCache)->Unit(benchmark::kMicrosecond);

}  // namespace
