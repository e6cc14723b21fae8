#include "package/activity/ActivityController.h"
#include "package/activity/model/ActivityDefine.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/gm/GMController.h"
#include "package/gm/GMProtocol.h"
#include "package/gm/GMScreens.h"
#include "package/gm/model/GMModel.h"
#include "package/login/LoginController.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/ScratchFolder.h"
#include "support/Steps.h"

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
    // Modules appear in the order of their first mention, B before A, while the unfiltered
    // commands keep the order of the list.
    EXPECT_EQ(texts("lab_txt"), "B;A;");
    EXPECT_EQ(texts("lab_gmName"), "first;second;third;");

    game.tapText("B");
    EXPECT_EQ(texts("lab_gmName"), "first;third;");
    game.tapText("third");
    game.tap("btn_send");
    // The example goes out untouched, blanks included.
    EXPECT_EQ(game.lastSent<CS_GM_COMMAND>(), R"({"text":" three "})");
    EXPECT_TRUE(game.shows("Unknown command."));
    game.press(KeyCode::F1);
    EXPECT_FALSE(game.isOpen(UI::GMView));
}

TEST(GM, TheStandInRunsWhatItsFeaturesRegister) {
    TestGame game;
    game.frames(3);
    GMController::get().openGMView();
    // Brings the tab into reach of the tap. A module named Heroes must be registered, as its index
    // is dereferenced.
    game.find<List>("lv_tab")->scrollToItem(*indexOf(GMController::get().getModel().getModuleList(), "Heroes"));
    game.tapText("Heroes");
    game.tapText("Taishi Ci of ten stars");
    game.tap("btn_send");
    EXPECT_TRUE(game.shows("Done."));
    const std::pair<const char*, const char*> failures[] = {{"add_hero 10505 ten", "Word 2 must be a number."},
                                                            {"add_hero 1 10", "Unknown hero."},
                                                            {"guild_war 5", "A war has no phase 5."}};
    for (const auto& [text, answer] : failures) {
        runCommand(game, text);
        EXPECT_TRUE(game.advanceUntil([&] { return game.shows(answer); }, 5)) << answer;
    }
}

TEST(GM, AnotherSeasonBeginsWithTheNextLogin) {
    TestGame game;
    const auto isRunning = [](int activity) { return ActivityController::get().getActivityIsOpen(activity); };
    runCommand(game, "season summer");
    // A dropped link alone leads back into the running season, so SevenGoal stays open. The
    // command takes effect with the logout and new login below.
    game.server().cutLinks();
    game.advance(3);
    EXPECT_TRUE(isRunning(ActivityDefine::SevenGoal) && !isRunning(ActivityDefine::ACTIVITY_ID_KEEPINGTHESUPREME));
    LoginController::get().doBackLogin();
    game.advance(1);
    game.enter("veteran");
    EXPECT_TRUE(!isRunning(ActivityDefine::SevenGoal) && isRunning(ActivityDefine::ACTIVITY_ID_KEEPINGTHESUPREME));
}

TEST(GM, F12DumpsTheRecentBattleIfThereIsOne) {
    TestGame game({.settings = R"({"Debug": true})"});
    game.press(KeyCode::F12);
    EXPECT_FALSE(game.shows("The log lies"));

    // The dump needs a battle and its log: this message makes battle 7 known, the next one brings
    // the log for the same id.
    game.push(SC_BATTLE{.battleId = BattleId("7"), .battleType = BATTLE_TYPE::Story, .isResend = BattleResend::Resent});
    game.push(SC_BATTLE_LOG{BattleId("7")});
    const ScratchFolder folder;
    const std::filesystem::path home = std::filesystem::current_path();
    // The dump is written to the working directory, so the scratch folder takes that place for
    // this one key press, and the old directory is back before the checks.
    std::filesystem::current_path(folder.path());
    game.press(KeyCode::F12);
    std::filesystem::current_path(home);
    EXPECT_TRUE(std::filesystem::exists(folder / "7.txt"));
    EXPECT_TRUE(game.shows("The log lies"));
}
