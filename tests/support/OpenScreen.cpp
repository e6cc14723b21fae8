/*
 * Boots a test client, lets a scenario open its screen and then finds the widgets on it that a
 * test can touch. The constructor notes which views are open at that moment, and `closeNewcomers`
 * later measures against that list.
 */
#include "support/OpenScreen.h"

#include "platform/qx/UIRoot.h"
#include "support/VisibleWidgets.h"

TestOptions optionsOf(const Scenario& scenario, Size screen) {
    return {.boot = scenario.options.boot,
            .screen = screen,
            .season = scenario.options.season,
            .settings = std::string(scenario.options.settings),
            .registerMore = scenario.options.registerMore};
}

OpenScreen::OpenScreen(const Scenario& scenario, Size size) : game(optionsOf(scenario, size)) {
    scenario.open(game);
    game.settle();
    // Comes after `settle`, so that an opening that takes a while has finished.
    view = Game().UI.getOpenUI(scenario.screen);
    require(view, "the scenario does not leave {} open", scenario.screen.name);
    for (const Ref<BaseView>& open : Game().UI.getOpenViews()) _openAtFirst.push_back(open->getName());
}

std::vector<Ref<Widget>> OpenScreen::widgets() const {
    return visibleWidgets(view->getRoot());
}

std::map<std::string, Ref<Widget>> OpenScreen::controls() const {
    std::map<std::string, Ref<Widget>> byName;
    // `emplace` keeps the first widget of a name and ignores later ones.
    for (const Ref<Widget>& widget : widgets())
        if (isControl(widget)) byName.emplace(widget->describe(), widget);
    return byName;
}

void OpenScreen::closeNewcomers() {
    // Compares names only, so a first view that a tap has closed is not brought back.
    for (const Ref<BaseView>& open : Game().UI.getOpenViews())
        if (open->isShow() && !contains(_openAtFirst, open->getName())) Game().UI.closeUI(open->getName());
    game.settle();
}

bool isControl(const Ref<Widget>& widget) {
    // Buttons and edit boxes count even without a handler, so that a check for silent buttons gets
    // to see them.
    const bool listens = widget->hasClickHandler() || widget->hasEventHandler(WidgetEvent::ValueChanged) ||
                         widget->getType() == "Button" || widget->getType() == "EditBox";
    return listens && widget->isTouchEnabled() && widget->isEnabledInTree() && !widget.as<UIRoot>();
}

std::string nameOf(const Scenario& scenario) {
    const std::string_view variant = scenario.options.variant;
    return fmt::format("{}{}{}", scenario.screen.name, variant.empty() ? "" : "_", variant);
}
