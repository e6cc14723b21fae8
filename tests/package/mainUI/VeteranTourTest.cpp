#include "core/config/Lang.h"
#include "package/funcopen/MainUIFuncData.h"
#include "package/link/LinkTables.h"
#include "package/mainUI/MainUIController.h"
#include "package/mainUI/model/MainUIModel.h"
#include "package/maincity/view/CityBuildings.h"
#include "support/Steps.h"
#include "support/TestGame.h"

namespace {

/// Taps a control of the main screen, and returns to the city after `look`.
void visit(TestGame& game, std::string_view door, const std::function<void()>& look) {
    SCOPED_TRACE(door);
    game.tap(door);
    game.settle();
    look();
    Game().UI.closeAllDialogOpenUI();
    game.settle();
    game.tap("btn_city");
}

TEST(VeteranTour, TheBarsAndBuildingsLeadToTheirScreens) {
    struct Door {
        std::string_view control, screen;
    };
    constexpr Door kDoors[] = {
        {"wt_head", "KingInfoView"},
        {"wt_coin", "ExchangeCoinView"},
    };
    constexpr Door kTabs[] = {
        {"btn_bag", "BagView"},
        {"btn_experience", "DupView"},
        {"btn_challenge", "OnHookView"},
    };
    TestGame game;
    for (const Door& door : kDoors) visit(game, door.control, [&] { EXPECT_TRUE(game.isOpen({door.screen})); });

    // From one tab straight to the next, which takes the place of the last.
    for (const Door& tab : kTabs) {
        game.tap(tab.control);
        game.settle();
        for (const Door& other : kTabs) EXPECT_EQ(game.isOpen({other.screen}), &other == &tab) << tab.control;
        EXPECT_FALSE(MainUIController::get().isInCity()) << tab.control;
    }
    Game().UI.closeAllDialogOpenUI({{"OnHookView"}});  // the idle earnings greet the veteran
    tapAndSettle(game, "btn_city");
    EXPECT_TRUE(game.isVisible("btn_summon"));
}

TEST(VeteranTour, TheCornerButtonsFollowTheLinksOfTheirOwnFeatures) {
    TestGame game({.boot = Boot::Loaded});
    for (const auto buttons : {MainUIDefine::BOTTOM_LEFT_DATA(), MainUIDefine::BOTTOM_TOP_DATA()})
        for (const auto& button : buttons)
            EXPECT_EQ(int(ConfigManager::getJumpCfg(button.link_id)->func_open), button.function_id);
}

TEST(VeteranTour, NoDoorIsDead) {
    TestGame game;
    std::vector<std::string> doors{"wt_diamond", "btn_hero", "btn_union", "btn_artifact"};
    for (const CityBuilding& building : cityBuildings())
        if (game.isVisible(building.name)) doors.emplace_back(building.name);
    const auto addIcon = [&](int funcId) {
        if (const std::string icon = fmt::format("btn_func{}", funcId); game.isVisible(icon)) doors.push_back(icon);
    };
    for (const int funcId : Mainui_Top_List) addIcon(funcId);
    for (const int funcId : Mainui_Right_List) addIcon(funcId);
    for (const auto& button : MainUIModel::getLeftList()) addIcon(button.function_id);
    for (const auto& button : MainUIModel::getTopList()) addIcon(button.function_id);
    ASSERT_GT(doors.size(), 25);

    for (const std::string& door : doors) {
        game.advance(4);  // the last toast goes
        const std::size_t views = Game().UI.getOpenViews().size();
        visit(game, door, [&] {
            const bool isAnswered = std::ranges::any_of(std::array{999001, 12739, 48031},
                                                        [&](int toast) { return game.shows(lang(TextId{toast})); });
            EXPECT_TRUE(isAnswered || Game().UI.isFullScreenOpen() || Game().UI.getOpenViews().size() > views)
                << "neither a screen nor a toast";
        });
    }
}

}  // namespace
