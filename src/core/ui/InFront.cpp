#include "core/ui/InFront.h"

#include "core/GameMode.h"
#include "core/mvc/BaseView.h"
#include "core/mvc/ModuleDefine.h"

namespace {

int layerOf(const BaseView& view) {
    return view.getUIDefineData().order;
}

/// Not a page, the tutorial, or what hides nothing, such as the bars, a toast or the messages that fly over a hall.
bool canClose(const BaseView& view) {
    return !view.getParent() && !view.getUIDefineData().coversNothing && layerOf(view) < UI_ORDER_GUIDE;
}

/// The lowest of the screens that the player was led to, apart from what shows over the city.
std::optional<int> findOrder(const std::vector<UIName>& opened) {
    std::optional<int> order;
    for (const UIName name : opened) {
        const Ref<BaseView> view = Game().UI.getOpenUI(name);
        if (!view || layerOf(*view) < UI_ORDER_FULL_SCREEN_1) continue;
        order = std::min(order.value_or(view->getOrder()), view->getOrder());
    }
    return order;
}

void closeAbove(int order, const std::vector<UIName>& spared) {
    std::vector<Ref<BaseView>> views = Game().UI.getOpenViews();
    std::ranges::sort(views, std::greater(), [](const Ref<BaseView>& view) { return view->getOrder(); });
    for (const Ref<BaseView>& view : views) {
        const bool isSpared = std::ranges::find(spared, view->getName()) != spared.end();
        if (view->isShow() && view->getOrder() > order && !isSpared && canClose(*view)) view->closeUI();
    }
}

}  // namespace

void InFront::open(const std::function<void()>& step) {
    std::vector<UIName> opened;
    {
        struct Step {
            std::vector<UIName>*& current;
            std::vector<UIName>* outer;
            ~Step() { current = outer; }
        } const running{_opened, std::exchange(_opened, &opened)};
        step();
    }
    const std::optional<int> order = findOrder(opened);
    if (!order) return;
    // Twice, for a remembered screen comes back as the one closes to which it has led.
    for (int time = 0; time < 2; ++time) closeAbove(*order, opened);
}

void InFront::openOnce(UIName screen) {
    Game().UI.getIsOpenUI(screen) ? onOpening(screen) : (void)Game().UI.openUI(screen);
}
