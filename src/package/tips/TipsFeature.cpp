#include "core/mvc/ModuleDefine.h"
#include "package/tips/TipsController.h"
#include "package/tips/view/ShareBattleView.h"
#include "package/tips/view/TipsHelpView.h"
#include "package/tips/view/TipsMessageView.h"
#include "package/tips/view/TipsOneMessageView.h"
#include "package/tips/view/TipsRuleView.h"

void registerTipsFeature(ModuleDefine& modules) {
    auto tips = modules.addController<TipsController>(ModuleID::Tips);
    tips.addScreen(UI::TipsOneMessageView, {.style = UIStyle::NONE, .order = UI_ORDER_TOAST, .coversNothing = true});
    tips.addScreen(UI::TipsMessageView, {.order = UI_ORDER_TIP});
    tips.addScreen(UI::TipsMessageCheckBoxView, {.order = UI_ORDER_TIP});
    tips.addScreen(UI::TipsMessageLowHierarchyView, {.order = UI_ORDER_DIALOG});
    tips.addScreen(UI::TipsSystemView, {.order = UI_ORDER_SYSTEM});
    tips.addScreen(UI::TipsHelpView, {.style = UIStyle::PROP, .order = UI_ORDER_TIP});
    tips.addScreen(UI::TipsRuleView, {.order = UI_ORDER_TIP, .touchClose = true});
    tips.addScreen(UI::ShareBattleView, {.style = UIStyle::PROP, .order = UI_ORDER_TIP});
}
