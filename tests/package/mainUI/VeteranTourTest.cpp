#include "core/config/Lang.h"
#include "package/common/Holdings.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/funcopen/MainUIFuncData.h"
#include "package/global/KingData.h"
#include "package/guide/GuideScreens.h"
#include "package/link/LinkDefine.h"
#include "package/link/LinkTables.h"
#include "package/mainUI/MainUIController.h"
#include "package/mainUI/model/MainUIModel.h"
#include "package/maincity/view/CityBuildings.h"
#include "platform/qx/List.h"
#include "support/Steps.h"
#include "support/TestGame.h"

namespace {

/// Taps a control of the main screen, and returns to the city after `look`.
void visit(TestGame& game, std::string_view door, const std::function<void()>& look) {
    SCOPED_TRACE(door);
    game.tap(door);
    game.settle();
    look();
    Game().UI.closeUI(UI::GuideTalkView);  // of a first visit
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

TEST(VeteranTour, EveryFeatureHasItsWayInFromTheCity) {
    struct Tap {
        std::string_view control;
        int index = 0;
    };
    struct Way {
        std::vector<Tap> taps;
        std::string_view screen;
    };
    const Way ways[] = {
        {{{"btn_summon"}}, "RecruitView"},
        {{{"btn_mix"}}, "HeroFuseView"},
        {{{"btn_displace"}}, "HeroDisplaceView"},
        {{{"btn_sacrifice"}}, "HeroSacrificeView"},
        {{{"btn_forge"}}, "ForgeView"},
        {{{"btn_mall"}}, "DialogTabShopView"},
        {{{"btn_spriteShop"}}, "ElfShopView"},
        {{{"btn_xianzhi"}}, "SeerPlaceView"},
        {{{"btn_beauty"}}, "BeautyView"},
        {{{"btn_pk"}}, "ArenaView"},
        {{{"btn_swornHall"}, {"btn_science"}}, "SwornSkillView"},
        {{{"btn_swornHall"}, {"btn_land"}}, "LandStrengthView"},
        {{{"btn_lottery"}, {"wt_prayer"}}, "FushiLotteryView"},
        {{{"btn_hero"}, {"btn_formation"}}, "FormationView"},
        {{{"btn_hero"}, {"wt_cell"}, {"btn_state"}, {"btn_fashion"}}, "FashionView"},
        {{{"btn_hero"}, {"wt_cell"}, {"btn_state"}, {"btn_skillFashion"}}, "SkillFashionView"},
        {{{"btn_hero"}, {"wt_cell"}, {"btn_state"}, {"btn_excluvise"}}, "HeroExclusiveView"},
        {{{"btn_hero"}, {"wt_cell"}, {"btn_state"}, {"btn_zhenfa"}}, "ZhenFaView"},
        {{{"btn_hero"}, {"wt_cell"}, {"btn_state"}, {"btn_destiny"}}, "HeroDestinyView"},
        {{{"btn_hero"}, {"wt_cell", 2}, {"btn_state"}, {"btn_equipExlcusive"}}, "ExclusiveEquipView"},
        {{{"btn_union"}, {"btn_dup"}}, "GuildDupView"},
        {{{"btn_union"}, {"btn_war"}}, "GuildWarView"},
        {{{"btn_artifact"}}, "ArtifactView"},
        {{{"btn_experience"}, {"wt_dupNode"}}, "DailyDupView"},
        {{{"btn_experience"}, {"wt_dupNode", 1}}, "EndlessView"},
        {{{"btn_experience"}, {"wt_dupNode", 2}}, "HeroExpeditionEnterView"},
        {{{"btn_experience"}, {"wt_dupNode", 3}}, "StarRiverInfoView"},
        {{{"btn_challenge"}, {"btn_go"}, {"btn_dragonDestiny"}}, "DragonVeinView"},
        {{{"wt_head"}, {"btn_title"}}, "OrnamentView"},
        {{{"wt_head"}, {"btn_sysSet"}}, "SettingView"},
        {{{"wt_diamond"}}, "VIPView"},
        {{{"btn_chat"}}, "ChatView"},
        {{{"btn_func1"}}, "TaskView"},
        {{{"btn_func7"}}, "VideoView"},
        {{{"btn_func13"}}, "FriendView"},
        {{{"btn_func14"}}, "MailView"},
        {{{"btn_func15"}}, "RankView"},
        {{{"btn_func10002"}}, "WelfareView"},
    };
    TestGame game;
    for (const Way& way : ways) {
        SCOPED_TRACE(way.screen);
        for (const Tap& tap : way.taps) tapAndSettle(game, tap.control, tap.index);
        EXPECT_TRUE(game.isOpen({way.screen}));
        Game().UI.closeAllDialogOpenUI();
        game.settle();
    }

    // The ladders have only the shortcuts at the side of the city.
    constexpr std::pair<int, std::string_view> kShortcuts[] = {{LinkId::Ladder, "SkyladderView"},
                                                               {LinkId::JZArena, "JZArenaView"}};
    for (const auto& [link, screen] : kShortcuts) {
        openFromTaskGuide(game, link);
        EXPECT_TRUE(game.isOpen({screen}));
        Game().UI.closeAllDialogOpenUI();
        game.settle();
    }
}

TEST(VeteranTour, WhatWasBoughtRaisedAndClaimedIsThereAfterLoggingInAgain) {
    constexpr int kRecruitOrder = 10401;
    TestGame game;
    const auto leave = [&game] {
        Game().UI.closeAllDialogOpenUI();
        game.settle();
    };
    const Amount orders = Holdings::count(kRecruitOrder), power = KingData::get().getFight();
    tapAndSettle(game, "btn_mall");
    game.tapText("Recruit Order");
    game.settle();
    tapAndSettle(game, "btn_buy");
    leave();
    tapAndSettle(game, "btn_hero");
    tapAndSettle(game, "wt_cell");
    tapAndSettle(game, "wt_levelPage.btn_uplevel");
    leave();
    tapAndSettle(game, "btn_func10002");
    const std::size_t claimed = game.findAll("img_received").size();
    tapAndSettle(game, "wt_item", 8);
    leave();

    const auto check = [&] {
        EXPECT_EQ(Holdings::count(kRecruitOrder), orders + 1);
        EXPECT_GT(KingData::get().getFight(), power);
        EXPECT_EQ(game.text("lab_score"), std::to_string(KingData::get().getFight()));
        tapAndSettle(game, "btn_func10002");
        game.tapText("Sign-In");
        game.settle();
        EXPECT_EQ(game.findAll("img_received").size(), claimed + 1);
        leave();
    };
    check();
    Game().doBackLogin();
    game.advance(1);
    game.enter("veteran");
    game.settle();
    check();
}

TEST(VeteranTour, TheCornerButtonsFollowTheLinksOfTheirOwnFeatures) {
    TestGame game({.boot = Boot::Loaded});
    for (const auto buttons : {MainUIDefine::BOTTOM_LEFT_DATA(), MainUIDefine::BOTTOM_TOP_DATA()})
        for (const auto& button : buttons)
            EXPECT_EQ(int(ConfigManager::getJumpCfg(button.link_id)->func_open), button.function_id);
}

TEST(VeteranTour, TheTopBarShowsThePowerOfTheLineUp) {
    for (const Boot boot : {Boot::NewPlayer, Boot::Veteran}) {
        TestGame game({.boot = boot});
        const auto lineUp =
            static_cast<double>(FormationController::get().getModel().getFormationFight(Formation_Type::Main));
        EXPECT_NEAR(static_cast<double>(KingData::get().getFight()), lineUp, lineUp / 100)
            << "the sample player in standin/features/Player.cpp has another power";
    }
}

/// The buildings, tabs and icons that can be tapped.
std::vector<std::string> doorsOf(const TestGame& game) {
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
    return doors;
}

TEST(VeteranTour, NoDoorIsDeadAndEachSeasonFitsTwoRows) {
    constexpr int kTwoRows = 14;
    std::set<std::string> visited;
    for (std::size_t season = 0; season < standin::kSeasonNames.size(); ++season) {
        SCOPED_TRACE(standin::kSeasonNames[season]);
        TestGame game({.season = static_cast<Season>(season)});
        game.advance(1);
        EXPECT_LE(std::ranges::count_if(Mainui_Top_List,
                                        [&](int funcId) { return game.isVisible(fmt::format("btn_func{}", funcId)); }),
                  kTwoRows);
        for (const std::string& door : doorsOf(game)) {
            if (!visited.insert(door).second) continue;
            game.advance(4);  // the last toast goes
            const std::size_t views = Game().UI.getOpenViews().size();
            visit(game, door, [&] {
                const bool isAnswered = std::ranges::any_of(std::array{12739, 48031},
                                                            [&](int toast) { return game.shows(lang(TextId{toast})); });
                EXPECT_TRUE(isAnswered || Game().UI.isFullScreenOpen() || Game().UI.getOpenViews().size() > views)
                    << "neither a screen nor a toast";
            });
        }
    }
    EXPECT_GT(visited.size(), 25u);
}

}  // namespace
