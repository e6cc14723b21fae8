#include "package/gm/GMController.h"
#include "package/gm/GMProtocol.h"
#include "package/gm/GMScreens.h"
#include "support/Scenario.h"

SCENARIO(GMView) {
    game.frames(3);
    GMController::get().openGMView();
}

TEST(GM, TheConsoleGroupsTheLatestListAndSendsTheChosenExample) {
    TestGame game({.settings = R"({"Debug": true})"});
    game.frames(3);
    game.push(SC_GM_LIST{{{"B", "first", "one"}, {"A", "second", "two"}, {"B", "third", " three "}}});
    const auto texts = [&](std::string_view name) {
        std::string all;
        for (const Ref<Widget>& label : game.findAll(name)) all += game.text(label) + ";";
        return all;
    };
    game.press(KeyCode::F1);
    game.settle();
    EXPECT_EQ(texts("lab_txt"), "B;A;");
    EXPECT_EQ(texts("lab_gmName"), "first;second;third;");

    game.tapText("B");
    EXPECT_EQ(texts("lab_gmName"), "first;third;");
    game.tapText("third");
    game.tap("btn_send");
    EXPECT_EQ(game.lastSent<CS_GM_COMMAND>(), R"({"text":" three "})");
    EXPECT_TRUE(game.shows("Unknown command."));
    game.press(KeyCode::F1);
    EXPECT_FALSE(game.isOpen(UI::GMView));
}
