// A grid of cells with two pictures and a label each, 30 of them in view. Its glyphs are placed as in a window.

#include "Bench.h"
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
        emplace<Director>(DirectorOptions{.backend = Backend::Dry});
        emplace<WidgetManager>();
    }
};

void frame() {
    Director::get().frame(kFrame);
}

Ref<UIRoot> openGrid(int cells) {
    const auto screen = WidgetManager::get().getRootWidget()->createChild<UIRoot>("grid");
    screen->load("ui/gridBench.ui");
    std::vector<int> items(cells);
    std::iota(items.begin(), items.end(), 1000);
    screen->find<List>("pgv_cells")->setItems(std::move(items), [](Widget& cell, int item) {
        cell.find("img_frame")->setPicture(item % 2 ? "ui/common/quality_blue.png" : "ui/common/quality_red.png");
        cell.find<Label>("lab_count")->setText(item);
    });
    frame();
    return screen;
}

/// Until the loader threads have made its pictures.
Ref<UIRoot> openWholeGrid(int cells) {
    const Ref<UIRoot> screen = openGrid(cells);
    while (!Director::get().isFrameComplete()) frame();
    return screen;
}

/// Loading, filling, the first frame and closing.
double opening(int cells) {
    WidgetStage stage;
    openWholeGrid(cells)->destroy();
    return timeOf([&] { openGrid(cells)->destroy(); });
}

double idleFrame(int cells) {
    WidgetStage stage;
    openWholeGrid(cells);
    return timeOf(frame);
}

/// To and fro over the whole content, ten units a frame. The view is a row lower, so that 30 cells can move too.
double scrollingFrame(int cells) {
    WidgetStage stage;
    const auto list = openWholeGrid(cells)->find<List>("pgv_cells");
    list->setHeight(list->getHeight() - list->getItemSize().height);
    double step = 10;
    return timeOf([&] {
        const double next = list->getOffset().y + step;
        if (next <= 0 || next >= list->getMaxOffset().y) step = -step;
        list->scrollTo({0, next});
        frame();
    });
}

void reportBothSizes(std::string_view what, double (*timeFor)(int cells), Goal goalFor30) {
    const auto [few, many] = timesOf(timeFor, 30, 2000);
    report(fmt::format("{}, 30 cells", what), few, Unit::Us, goalFor30);
    report("  2,000 cells", many / few, Unit::Times, atMost(1.2));
}

}  // namespace

BENCH(grid) {
    reportBothSizes("Opening", opening, atMost(240));
    reportBothSizes("Scrolling frame", scrollingFrame, atMost(14));
    reportBothSizes("Idle frame", idleFrame, atMost(14));
    WidgetStage stage;
    openWholeGrid(2000);
    report("  allocations", allocationsOf(frame), Unit::Count, kNone);
}
