// The bag screen of the real client, drawn into the null back end, with 30 and with 2,000 stacks on each of two tabs.

#include "Bench.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/recycle/HeroRecycleScreens.h"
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
double tabChange(int stacks) {
    TestGame game;
    openFullBag(game, stacks);
    std::array tabs{game.find("sc_tab3")->find("btn_up"), game.find("sc_tab2")->find("btn_up")};
    return timeOf([&] {
        tabs[0]->fireEvent(WidgetEvent::Clicked);
        game.frames(1);
        std::swap(tabs[0], tabs[1]);
    });
}

/// Ten units a frame, there and back.
double scrollingFrame(int stacks) {
    TestGame game;
    openFullBag(game, stacks);
    BagController::get().openBagView(BAG_TAB_INDEX::CHIP);
    game.settle();
    const Ref<List> cells = game.find<List>("pgv_items");
    Vec2 step{0, 10};
    return timeOf([&] {
        const Vec2 offset = cells->getOffset() + step;
        if (offset.y <= 0 || offset.y >= cells->getMaxOffset().y) step.y = -step.y;
        cells->scrollTo(offset);
        game.frames(1);
    });
}

/// Twenty packets in one frame, each with one changed stack, as when a chest or a long battle pays out.
double burstOfUpdates(UIName screen) {
    TestGame game;
    openFullBag(game, 300);
    if (screen == UI::HeroSacrificeView) Game().UI.openUI(UI::HeroSacrificeView);
    game.settle();
    const ItemId id{"1"};
    ServerItem stack{.id = id, .tid = BagController::get().getModel().getBagItemVoById(id)->getTID()};
    return timeOf([&] {
        stack.num = stack.num % 90 + 1;
        for (int i = 0; i < 20; ++i) game.push(SC_PACKAGE_UPDATE{.updated = {stack}});
        game.frames(1);
    });
}

}  // namespace

BENCH(bag) {
    report("Tab change with 2,000 stacks", tabChange(2000), Unit::Ms, under(2));
    const auto [few, many] = timesOf(scrollingFrame, 30, 2000);
    report("Scrolling frame with 30 stacks", few, Unit::Us);
    report("  with 2,000", many / few, Unit::Times, atMost(1.2));
    report("A frame with 20 updates, the bag being open", burstOfUpdates(UI::BagView), Unit::Ms);
    report("  the sacrifice screen", burstOfUpdates(UI::HeroSacrificeView), Unit::Ms);
}
