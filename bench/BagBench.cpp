// The bag screen of the real client, drawn into the null back end, with 30 and with 2,000 stacks on each of two tabs.

#include <benchmark/benchmark.h>

#include "base/Ranges.h"
#include "base/Text.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "platform/qx/List.h"
#include "support/TestGame.h"

namespace {

void openFullBag(TestGame& game, int stacksPerTab) {
    SC_PACKAGE_DATA package;
    for (const ITEM_TYPE type : {ITEM_TYPE::PROP, ITEM_TYPE::CHIP}) {
        const auto rows =
            filtered(ConfigManager::getItemConfig().rows(), [type](const ItemCfg& row) { return row.type == type; });
        for (int n = 0; n < stacksPerTab; ++n)
            package.items.push_back({.id = ItemId{toText(package.items.size() + 1)},
                                     .tid = rows[n * 7 % rows.size()].id,
                                     .num = n % 90 + 2});
    }
    BagController::get().getModel().clearData();
    game.push(package);
    BagController::get().openBagView();
    game.settle();
}

/// From the tap to the end of the frame that shows the other tab.
void bagTabChange(benchmark::State& state) {
    TestGame game;
    openFullBag(game, int(state.range(0)));
    const Ref<Widget> tabs[] = {game.find("sc_tab3")->find("btn_up"), game.find("sc_tab2")->find("btn_up")};
    for (std::size_t turn = 0; auto _ : state) {
        tabs[turn++ % 2]->fireEvent(WidgetEvent::Clicked);
        game.frames(1);
    }
}
BENCHMARK(bagTabChange)->Arg(30)->Arg(2000)->Unit(benchmark::kMicrosecond);

/// Ten units a frame, there and back.
void bagScrollFrame(benchmark::State& state) {
    TestGame game;
    openFullBag(game, int(state.range(0)));
    BagController::get().openBagView(BAG_TAB_INDEX::CHIP);
    game.settle();
    const Ref<List> cells = game.find<List>("pgv_items");
    Vec2 step{0, 10};
    for (auto _ : state) {
        const Vec2 offset = cells->getOffset() + step;
        if (offset.y <= 0 || offset.y >= cells->getMaxOffset().y) step.y = -step.y;
        cells->scrollTo(offset);
        game.frames(1);
    }
}
BENCHMARK(bagScrollFrame)->Arg(30)->Arg(2000)->Unit(benchmark::kMicrosecond);

}  // namespace
