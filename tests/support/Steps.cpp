/*
 * Steps and questions that tests of many features share, built on the finders, taps and virtual
 * time of the test game. The actions let frames run before they return, so a caller can look at
 * the result straight away. The questions read what is shown at that moment and let no time pass.
 */
#include "support/Steps.h"

#include "base/Ranges.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/gm/GMController.h"
#include "package/link/LinkTables.h"
#include "package/mainUI/model/MainUIModel.h"
#include "package/tips/TipsScreens.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "standin/features/Player.h"
#include "support/VisibleWidgets.h"

void tapAndSettle(TestGame& game, std::string_view name, int index) {
    const std::vector<Ref<Widget>> widgets = game.findAll(name);
    // Checked here so that a bad index fails with the number of matches and the screen's text.
    if (!tryAt(widgets, index))
        fail("{} visible widgets are called {}, and none has the index {}. The screen reads:\n{}", widgets.size(), name,
             index, game.screenText());
    game.tap(widgets[index]);
    game.settle();
}

void confirm(TestGame& game) {
    game.settle();
    tapAndSettle(game, "btn_ok");
}

void tapInBag(TestGame& game, BAG_TAB_INDEX tab, const Ref<ItemVo>& item) {
    BagController::get().openBagView(tab);
    game.settle();
    const auto cells = game.find<List>("pgv_items");
    // An item that is not on this tab has no index, and value() then throws.
    const int index = indexOf(BagController::get().getModel().getBagItemListByTab(tab), item).value();
    // The cell is fetched only after the scroll, so that the tap gets the cell now in view.
    cells->scrollToItem(index);
    game.tap(cells->getItem(index));
    game.settle();
}

void openFromTaskGuide(TestGame& game, int linkId) {
    const auto isTo = [linkId](const MainUITaskEntry& entry) { return entry.cfg->jump.value == linkId; };
    // Each entry becomes true or false, and the first true gives the row: false, true, true yields
    // 1.
    const auto shortcut = indexOf(mapped(MainUIModel::getTaskGuideList(), isTo), true);
    require(shortcut, "The task guide has no shortcut to link {}", linkId);
    // The list may be folded away, and the button is tapped only then.
    if (!game.isVisible("pgv_tasks")) tapAndSettle(game, "wt_panel.btn_show");
    const auto list = game.find<List>("pgv_tasks");
    list->scrollToItem(*shortcut);
    game.tap(list->getItem(*shortcut)->find("btn_jump"));
    game.settle();
}

void setPlayer(TestGame& game, AttributeDefine key, Amount value) {
    standin::Player(game.server().session()).set(key, Json(value));
    // Two frames, not a full settle, so an animation that the change starts may still be running.
    game.frames(2);
}

void runCommand(TestGame& game, const std::string& text) {
    GMController::get().reqGMCommand(text);
    game.settle();
}

std::set<UIName> openScreens() {
    std::set<UIName> names;
    for (const Ref<BaseView>& view : Game().UI.getOpenViews())
        if (view->getName() != UI::TipsOneMessageView) names.insert(view->getName());
    return names;
}

std::vector<std::string> textsOf(const TestGame& game, std::string_view name) {
    return mapped(game.findAll(name), [](const Ref<Widget>& widget) { return TestGame::text(widget); });
}

bool hasRedDot(const Ref<Widget>& widget) {
    // The dot is recognised by its widget's name, and a hidden dot does not count.
    return std::ranges::any_of(visibleWidgets(widget),
                               [](const Ref<Widget>& part) { return part->getName() == "setRedDocVisible"; });
}
