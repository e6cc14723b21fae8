// A grid of cells with two pictures and a label each, 30 of them in view, drawn into the null back end.

#include <benchmark/benchmark.h>

#include "AllocationCount.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Director.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"
#include "platform/qx/UIRoot.h"
#include "platform/qx/WidgetManager.h"
#include "support/SourceRoot.h"

namespace {

constexpr double kFrame = 1.0 / 60;

struct WidgetStage : Context {
    WidgetStage() {
        emplace<FileUtils>(sourceRoot() / "content", sourceRoot() / "build/bench-writable")
            .addSearchPath(sourceRoot() / "bench/content");
        emplace<Director>();
        emplace<WidgetManager>();
    }
};

Ref<UIRoot> openGrid(int cells) {
    const auto screen = WidgetManager::get().getRootWidget()->createChild<UIRoot>("grid");
    screen->load("ui/gridBench.ui");
    std::vector<int> items(cells);
    std::iota(items.begin(), items.end(), 1000);
    screen->find<List>("pgv_cells")->setItems(std::move(items), [](Widget& cell, int item) {
        cell.find("img_frame")->setPicture(item % 2 ? "ui/common/quality_blue.png" : "ui/common/quality_red.png");
        cell.find<Label>("lab_count")->setText(item);
    });
    Director::get().frame(kFrame);
    return screen;
}

/// Loading, filling, the first frame and closing.
void gridOpen(benchmark::State& state) {
    WidgetStage stage;
    for (auto _ : state) openGrid(int(state.range(0)))->destroy();
}
BENCHMARK(gridOpen)->Arg(30)->Arg(2000)->Unit(benchmark::kMicrosecond);

void gridIdleFrame(benchmark::State& state) {
    WidgetStage stage;
    openGrid(int(state.range(0)));
    const std::size_t before = allocationCount();
    for (auto _ : state) Director::get().frame(kFrame);
    if (allocationCount() != before) state.SkipWithError("an idle frame allocates");
}
BENCHMARK(gridIdleFrame)->Arg(30)->Arg(2000)->Unit(benchmark::kMicrosecond);

/// To and fro over the whole content, ten units a frame. The view is a row lower, so that 30 cells can move too.
void gridScrollingFrame(benchmark::State& state) {
    WidgetStage stage;
    const auto list = openGrid(int(state.range(0)))->find<List>("pgv_cells");
    list->setHeight(list->getHeight() - list->getItemSize().height);
    double step = 10;
    for (auto _ : state) {
        const double next = list->getOffset().y + step;
        if (next <= 0 || next >= list->getMaxOffset().y) step = -step;
        list->scrollTo({0, next});
        Director::get().frame(kFrame);
    }
}
BENCHMARK(gridScrollingFrame)->Arg(30)->Arg(2000)->Unit(benchmark::kMicrosecond);

}  // namespace
