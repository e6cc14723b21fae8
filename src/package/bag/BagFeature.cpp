#include "core/mvc/ModuleDefine.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/bag/view/BagView.h"

void registerBagFeature(ModuleDefine& modules) {
    auto bag = modules.addController<BagController>(ModuleID::Bag);
    bag.addScreen(
        UI::BagView,
        {.style = UIStyle::FULLSCREEN, .order = UI_ORDER_FULL_SCREEN_1, .disableCache = true, .hidesMainCity = true});
}
