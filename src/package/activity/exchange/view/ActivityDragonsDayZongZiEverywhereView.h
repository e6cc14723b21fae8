/*
 * Declares a page whose two tabs share one set of widgets and one list of recipe ids. The tab
 * strip and the recipe list exist from construction, while the ingredient slots and the task list
 * are created in bindAllEvents.
 */
#pragma once

#include "package/activity/exchange/ActivityExchangeProtocol.h"
#include "package/activity/exchange/ActivityExchangeScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/activity/view/GoalList.h"
#include "package/common/CostSlot.h"
#include "package/common/TabStrip.h"
#include "platform/qx/List.h"

/// Recipes that make something of ingredients, and on a second tab the tasks that bring them.
class ActivityDragonsDayZongZiEverywhereView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityDragonsDayZongZiEverywhere.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    // The order matters: these values are the tab positions, and the model remembers them as plain
    // numbers.
    enum Tab { kRecipes, kTasks };

    HallLook getLook() const override;
    TimeLeftLine getTimeLeftLine() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void showTab(int tab);
    void showRecipes(const SC_YUNYING_TASK_AND_EXCHANGE_INFO& info);
    void showRecipeDot();
    void fadeIn();

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<List> _recipes = find<List>("pgv_recipe");
    Ref<CostSlot> _ingredients;
    Ref<GoalList> _tasks;
    // Holds only ids that have a config.
    std::vector<int> _recipeIds;
};
