/*
 * Lets the player turn ingredients into products on one tab and follow tasks on the other. One
 * event delivers the recipe ids, the ingredients and the red dot of the task tab; another delivers
 * the tasks, which are requested when their tab is opened. Whether a recipe can be made is not
 * stored but worked out from the current holdings by findMissing, which the button, its dot and
 * the tab's dot all use. A change of holdings therefore refreshes the cards and the tab's dot.
 */
#include "package/activity/exchange/view/ActivityDragonsDayZongZiEverywhereView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/exchange/ActivityExchangeController.h"
#include "package/activity/exchange/ActivityExchangeEvents.h"
#include "package/activity/exchange/ExchangeTables.h"
#include "package/activity/exchange/model/ActivityExchangeModel.h"
#include "package/activity/view/ActivityViewMaster.h"
#include "package/common/CostLine.h"
#include "package/props/view/PropItem.h"
#include "package/shop/ShopScreens.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kOver{48135};
constexpr auto kTimeColor = "#67de45";
constexpr Color kNameColor{0xa5, 0x4d, 0x22};
constexpr double kRecipesAppear = 0.8, kIngredientsWait = 0.7, kIngredientsAppear = 0.5;

/// The first ingredient that the player is short of.
const ItemCount* findMissing(const ExchangeCfg& recipe) {
    // Null means that nothing is missing, which also holds for a recipe without ingredients. With
    // 3 held of 5 needed, that ingredient is returned.
    return findIf(recipe.need_item, [](const ItemCount& need) { return Holdings::count(need.tid) < need.num; });
}

void makeProduct(int recipeId) {
    const auto recipe = ConfigManager::getExchangeConfig(recipeId);
    // Checked anew at the tap, since holdings may have changed after the card was filled. A
    // shortage leads to the sources of the first missing item instead of the dialog.
    if (const ItemCount* missing = findMissing(*recipe)) return openSourcesOf(*missing);
    Game().UI.openUI(UI::ExchangeTipsView, {recipeId});
}

void fillRecipe(Widget& card, int recipeId) {
    const auto recipe = ConfigManager::getExchangeConfig(recipeId);
    PropItem::createItem(card.find("wt_prop"), ExchangeRules::getProduct(*recipe), {.isShowName = true, .fit = true})
        .setNameEffect(false, kNameColor);
    card.find<Label>("rlab_cost")->setText(costLine(recipe->need_item));
    const Ref<Widget> button = card.find("btn_make");
    UIUtil::setRedDocVisible(button, !findMissing(*recipe));
    button->setClickHandler(detached([recipeId] { makeProduct(recipeId); }));
}

}  // namespace

HallLook ActivityDragonsDayZongZiEverywhereView::getLook() const {
    // The look depends on the chosen tab, so showTab has to call refreshLook after each switch.
    const bool isTasks = _tabs->getChosen() == kTasks;
    return {.background = isTasks ? "" : PathUtil::getPngPath("ActivityDragonsDayZongZiEverywhereView"),
            .hasBanner = false};
}

TimeLeftLine ActivityDragonsDayZongZiEverywhereView::getTimeLeftLine() const {
    return {.ended = kOver, .color = kTimeColor};
}

void ActivityDragonsDayZongZiEverywhereView::bindAllEvents() {
    bindHelp("btn_help");
    // The second amount is ignored: the slots show only what is held, such as x12, not a need.
    _ingredients = CostSlot::create(
        find("wt_ingredients"),
        {.onTap = detached(&openTipsOf), .text = [](Amount held, Amount) { return worded("x{}", toText(held)); }});
    const auto leaveForTask = [this](Goal& goal, const ActivityProgressVo& task) {
        goal.progress.clear();
        goal.count = GoalCount{task.cur_progress, task.max_progress};
        // A goal without a way to go stays without one; wrapping it regardless would give it a
        // handler.
        if (!goal.onGo) return;
        goal.onGo = whileAlive([this, task] {
            // The hall is fetched before the task is followed and closed after it, if there is
            // one.
            const Ref<ActivityViewMaster> hall = getHall();
            follow(task);
            if (hall) hall->close();
        });
    };
    _tasks = GoalList::create(*this, find<List>("pgv_task"), leaveForTask);
}

void ActivityDragonsDayZongZiEverywhereView::addAllGlobalEventHandler() {
    hear(Event::YunyingTaskExchangeData, &ActivityDragonsDayZongZiEverywhereView::showRecipes);
    hear(Event::YunyingTaskExchangeTaskInfo,
         [this](const SC_YUNYING_TASK_AND_EXCHANGE_TASK_INFO& info) { _tasks->show(info.taskList); });
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, [this] {
        _recipes->refreshItems();
        showRecipeDot();
    });
}

void ActivityDragonsDayZongZiEverywhereView::active() {
    _tabs->show({.start = ActivityExchangeController::get().getModel().getLastTab(getActivityId()),
                 .onChosen = whileAlive([this](int tab) { showTab(tab); })});
    fadeIn();
}

void ActivityDragonsDayZongZiEverywhereView::fadeIn() {
    // Both parts start invisible, or there would be nothing to fade in. The ingredients wait 0.7
    // and take 0.5, so they are complete at 1.2, after the recipes at 0.8.
    _recipes->setAlpha(0);
    _recipes->runAction(act::fadeIn(kRecipesAppear));
    const Ref<Widget> ingredients = find("wt_ingredients");
    ingredients->setAlpha(0);
    ingredients->runAction(act::sequence(act::delay(kIngredientsWait), act::fadeIn(kIngredientsAppear)));
}

void ActivityDragonsDayZongZiEverywhereView::showTab(int tab) {
    // Remembered per activity, so that active() can start at this tab next time.
    ActivityExchangeController::get().getModel().setLastTab(getActivityId(), tab);
    for (const char* part : {"wt_recipes", "rlab_endTime", "btn_help"}) find(part)->setVisible(tab == kRecipes);
    find("wt_tasks")->setVisible(tab == kTasks);
    refreshLook();
    if (tab == kTasks) ActivityExchangeController::get().reqYunyingTaskExchangeInfo(getActivityId());
}

void ActivityDragonsDayZongZiEverywhereView::showRecipes(const SC_YUNYING_TASK_AND_EXCHANGE_INFO& info) {
    // Ids without a config are dropped here, because fillRecipe, makeProduct and showRecipeDot
    // dereference the config without checking it.
    _recipeIds =
        filtered(info.exchangeIdList, [](int id) { return static_cast<bool>(ConfigManager::getExchangeConfig(id)); });
    _recipes->setItems(_recipeIds, &fillRecipe);
    // The 0 is a mere filler for the need, which the slot's text leaves out.
    _ingredients->show(mapped(info.exchangeTidList, [](ItemTid tid) { return ItemCount{tid, 0}; }));
    showRecipeDot();
    _tabs->setRedDot(kTasks, info.hasTaskRed);
}

void ActivityDragonsDayZongZiEverywhereView::showRecipeDot() {
    const auto canMake = [](int id) { return !findMissing(*ConfigManager::getExchangeConfig(id)); };
    // One recipe that can be made is enough; an empty list clears the dot.
    _tabs->setRedDot(kRecipes, std::ranges::any_of(_recipeIds, canMake));
}
