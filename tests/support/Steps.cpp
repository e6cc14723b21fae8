#include "support/Steps.h"

#include "base/Ranges.h"
#include "standin/Server.h"
#include "standin/features/Player.h"
#include "support/VisibleWidgets.h"

void tapAndSettle(TestGame& game, std::string_view name, int index) {
    const std::vector<Ref<Widget>> widgets = game.findAll(name);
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

void setPlayer(TestGame& game, AttributeDefine key, Amount value) {
    standin::Player(game.server().session()).set(key, Json(value));
    game.frames(2);
}

std::vector<std::string> textsOf(const TestGame& game, std::string_view name) {
    return mapped(game.findAll(name), [](const Ref<Widget>& widget) { return TestGame::text(widget); });
}

bool hasRedDot(const Ref<Widget>& widget) {
    return std::ranges::any_of(visibleWidgets(widget),
                               [](const Ref<Widget>& part) { return part->getName() == "setRedDocVisible"; });
}
