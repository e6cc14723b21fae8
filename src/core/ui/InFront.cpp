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

/// The screens that hide what lies at that order, the highest first.
std::vector<Ref<BaseView>> findAbove(int order, const std::vector<UIName>& spared) {
    std::vector<Ref<BaseView>> views = Game().UI.getOpenViews();
    std::erase_if(views, [&](const Ref<BaseView>& view) {
        return view->getOrder() <= order || std::ranges::find(spared, view->getName()) != spared.end() ||
               !canClose(*view);
    });
    std::ranges::sort(views, std::greater(), [](const Ref<BaseView>& view) { return view->getOrder(); });
    return views;
}

}  // namespace

void InFront::open(const std::function<void()>& step, std::vector<UIName> spared) {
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
    spared.insert(spared.end(), opened.begin(), opened.end());

    _returned = {};
    for (const Ref<BaseView>& view : findAbove(*order, spared))
        if (view->isShow()) view->closeUI();
    // The remembered screen comes back as the one closes to which it has led. What else closing has opened, such as
    // the result of a match, is for the player to read.
    for (const Ref<BaseView>& view : findAbove(*order, spared))
        if (view->getName() == _returned) view->closeUI();
}

void InFront::openOnce(UIName screen) {
    Game().UI.getIsOpenUI(screen) ? onOpening(screen) : (void)Game().UI.openUI(screen);
}
