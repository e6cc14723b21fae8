#include "core/ui/InFront.h"

#include "core/GameMode.h"
#include "core/mvc/BaseView.h"
#include "core/mvc/ModuleDefine.h"

namespace {

constexpr int kLayerDistance = UI_ORDER_TIP - UI_ORDER_DIALOG;

/// Not a page, the bars, the tutorial or a toast.
bool canClose(const BaseView& view) {
    const int layer = view.getUIDefineData().order;
    return !view.getParent() && layer != UI_ORDER_MAIN_BAR && layer < UI_ORDER_GUIDE;
}

void closeAbove(UIName screen, int order) {
    std::vector<Ref<BaseView>> views = Game().UI.getOpenViews();
    std::ranges::sort(views, std::greater(), [](const Ref<BaseView>& view) { return view->getOrder(); });
    for (const Ref<BaseView>& view : views) {
        // A screen may lie in another layer than its own for a while, such as one beneath its fight.
        const bool isAbove = std::max(view->getOrder(), view->getOriginalOrder()) >= order;
        if (isAbove && view->isShow() && view->getName() != screen && canClose(*view)) view->closeUI();
    }
}

}  // namespace

void InFront::open(const std::function<void()>& step) {
    run(step, true);
}

void InFront::run(const std::function<void()>& step, bool isLeading) {
    struct Leading {
        bool& current;
        bool outer;
        ~Leading() { current = outer; }
    } const leading{_isLeading, std::exchange(_isLeading, isLeading)};
    step();
}

void InFront::openOnce(UIName screen) {
    Game().UI.getIsOpenUI(screen) ? onOpening(screen) : (void)Game().UI.openUI(screen);
}

void InFront::onOpening(UIName screen) {
    if (_isLeading) uncover(screen);
}

void InFront::uncover(UIName screen) {
    const int layer = ModuleDefine::get().getScreens().at(screen.name).order;
    if (layer < UI_ORDER_FULL_SCREEN_1) return;  // what shows over the city may open at any time
    // Twice, for a remembered screen comes back as the one closes to which it has led. The city may come back, too.
    for (int time = 0; time < 2; ++time) run([&] { closeAbove(screen, layer + kLayerDistance); }, false);
}
