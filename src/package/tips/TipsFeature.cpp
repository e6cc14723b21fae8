/*
 * Registers the tips controller and gives each of its screens a style, an order and a closing
 * rule. The order decides which screen lies on top of which, so the same kind of dialog is
 * registered under several ids that differ in their layer. A screen that names no order takes the
 * default one.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/tips/TipsController.h"
#include "package/tips/view/AwardPreview.h"
#include "package/tips/view/ShareBattleView.h"
#include "package/tips/view/TipHeroCompondView.h"
#include "package/tips/view/TipsFragmentView.h"
#include "package/tips/view/TipsHelpView.h"
#include "package/tips/view/TipsItemView.h"
#include "package/tips/view/TipsMessageView.h"
#include "package/tips/view/TipsOneMessageView.h"
#include "package/tips/view/TipsRuleView.h"
#include "package/tips/view/TipsSellItemView.h"
#include "package/tips/view/TipsSkillFashionView.h"
#include "package/tips/view/TipsViceView.h"

void registerTipsFeature(ModuleDefine& modules) {
    auto tips = modules.addController<TipsController>(ModuleID::Tips);
    // A toast must not take the place of what is under it, hence no style, an order of its own and
    // coversNothing.
    tips.addScreen(UI::TipsOneMessageView, {.style = UIStyle::NONE, .order = UI_ORDER_TOAST, .coversNothing = true});
    tips.addScreen(UI::TipsMessageView, {.order = UI_ORDER_TIP});
    tips.addScreen(UI::TipsMessageCheckBoxView, {.order = UI_ORDER_TIP});
    // Takes the same arguments as TipsMessageView; the lower order is what lets later dialogs
    // cover it.
    tips.addScreen(UI::TipsMessageLowHierarchyView, {.order = UI_ORDER_DIALOG});
    tips.addScreen(UI::TipsSystemView, {.order = UI_ORDER_SYSTEM});
    tips.addScreen(UI::TipsQuitView, {.order = UI_ORDER_SYSTEM});
    tips.addScreen(UI::TipsHelpView, {.style = UIStyle::PROP, .order = UI_ORDER_TIP});
    // The rule panel lies on the tip layer, yet closes at a touch like the item tips below.
    tips.addScreen(UI::TipsRuleView, {.order = UI_ORDER_TIP, .touchClose = true});
    tips.addScreen(UI::ShareBattleView, {.style = UIStyle::PROP, .order = UI_ORDER_TIP});

    // These lie among the dialogs, so that what they open covers them.
    tips.addScreen(UI::TipsItemView, {.touchClose = true});
    tips.addScreen(UI::TipsSellItemView, {.touchClose = true});
    tips.addScreen(UI::TipsFragmentView, {.touchClose = true});
    tips.addScreen(UI::TipsViceView, {.touchClose = true});
    tips.addScreen(UI::TipsViceFragmentView, {.touchClose = true});
    tips.addScreen(UI::TipHeroCompondView, {.touchClose = true});
    tips.addScreen(UI::TipsSkillFashionView, {.touchClose = true});
    tips.addScreen(UI::AwardPreview, {.touchClose = true});
    tips.addScreen(UI::DragonBlesssPreview, {.touchClose = true});
    // Nothing opens this one.
    tips.addScreen(UI::TipsSkillFahionItemView, {.touchClose = true});
}
