/*
 * Walks through the game as a player would, mostly with an advanced account, and checks that the
 * ways from the main screen lead somewhere. Most tests share one pattern: tap a chain of controls,
 * letting the screen settle after each tap, look at what is open, and close the dialogs before the
 * next chain starts. One test also spends and claims things, logs in again and compares items and
 * screen texts with those before. The last one collects the doors from the running game itself,
 * season by season, in place of a written list.
 */
#include <regex>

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
#include "package/nationalwar/NationalWarScreens.h"
#include "package/props/PropsTables.h"
#include "platform/qx/List.h"
#include "support/Steps.h"
#include "support/TestGame.h"

namespace {

/// Of a countdown, or of how long ago something was.
const std::regex kClock(R"(\d+:\d+(:\d+)?|\d+[dhms]\b)");

/// Taps a control of the main screen, and returns to the city after `look`.
void visit(TestGame& game, std::string_view door, const std::function<void()>& look) {
    // Names the door in the failures of the checks inside look too, since they run within this
    // scope.
    SCOPED_TRACE(door);
    game.tap(door);
    game.settle();
    look();
    Game().UI.closeUI(UI::GuideTalkView);  // of a first visit
    Game().UI.closeAllDialogOpenUI();
    game.settle();
    // The next door may be a building, which needs the city on show.
    game.tap("btn_city");
}

/// How many the player has of everything.
std::map<int, Amount> allHoldings() {
    std::map<int, Amount> held;
    // Items the player has none of are listed as well. The maps therefore have the same keys, and
    // a first piece shows up as a changed number, 0 becoming 1.
    for (const auto item : ConfigManager::getItemConfig()) held[item->id] = Holdings::count(item->id);
    return held;
}

// One step of a way. The index picks among controls of the same name and counts from 0, so wt_cell
// with 2 is the third cell.
struct Tap {
    std::string_view control;
    int index = 0;
};
using Taps = std::vector<Tap>;

void follow(TestGame& game, const Taps& taps) {
    // The screen settles after each tap, because the next control may belong to a screen that this
    // tap opens.
    for (const Tap& tap : taps) tapAndSettle(game, tap.control, tap.index);
}

void leave(TestGame& game) {
    // Closes the dialogs without tapping the city button, unlike visit, so the next way starts
    // from what is then on show.
    Game().UI.closeAllDialogOpenUI();
    game.settle();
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
    // Both doors are tried from the city, as visit returns there after the check.
    for (const Door& door : kDoors) visit(game, door.control, [&] { EXPECT_TRUE(game.isOpen({door.screen})); });

    // From one tab straight to the next, which takes the place of the last.
    for (const Door& tab : kTabs) {
        game.tap(tab.control);
        game.settle();
        // Comparing addresses tells the rows apart, so one of the three screens is expected and
        // the other two must be closed. After btn_experience, DupView is open while BagView and
        // OnHookView are not.
        for (const Door& other : kTabs) EXPECT_EQ(game.isOpen({other.screen}), &other == &tab) << tab.control;
        EXPECT_FALSE(MainUIController::get().isInCity()) << tab.control;
    }
    Game().UI.closeAllDialogOpenUI({{"OnHookView"}});  // the idle earnings greet the veteran
    tapAndSettle(game, "btn_city");
    EXPECT_TRUE(game.isVisible("btn_summon"));
}

TEST(VeteranTour, EveryFeatureHasItsWayInFromTheCity) {
    struct Way {
        Taps taps;
        std::string_view screen;
    };
    // Written by hand, outermost control first, so a new feature is not covered until it gets a
    // row. Rows with the same beginning differ by index: under btn_kuafu, wt_war 0 leads to
    // SkyladderView and wt_war 4 to NationalWarView.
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
        {{{"btn_lottery"}, {"wt_prayer", 1}}, "LotteryGemView"},
        {{{"btn_lottery"}, {"wt_prayer", 2}}, "HeavenPrayView"},
        {{{"btn_challenge"}, {"btn_go"}, {"btn_dragonDestiny"}}, "DragonVeinView"},
        {{{"btn_challenge"}, {"btn_excursion"}}, "ExcursionView"},
        {{{"btn_tower"}}, "TrialTowerView"},
        {{{"btn_tower"}, {"btn_highTower"}}, "HightTowerView"},
        {{{"btn_mijing"}, {"wt_adventure"}}, "AdventureChooseHeroView"},
        {{{"btn_mijing"}, {"wt_adventure", 1}}, "EleTempleView"},
        {{{"btn_mijing"}, {"wt_adventure", 3}}, "HeavenView"},
        {{{"btn_crossboss"}, {"wt_item"}}, "CrossBossMainView"},
        {{{"btn_crossboss"}, {"wt_item", 1}}, "JZArenaView"},
        {{{"btn_crossboss"}, {"wt_item", 2}}, "NKTrialsView"},
        {{{"btn_crossboss"}, {"wt_item", 3}}, "JzFightView"},
        {{{"btn_kuafu"}, {"wt_war"}}, "SkyladderView"},
        {{{"btn_kuafu"}, {"wt_war", 1}}, "UncommonStepView"},
        {{{"btn_kuafu"}, {"wt_war", 2}}, "DorAduzeView"},
        {{{"btn_kuafu"}, {"wt_war", 3}}, "TeamArenaView"},
        {{{"btn_kuafu"}, {"wt_war", 4}}, "NationalWarView"},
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
        follow(game, way.taps);
        // EXPECT and not ASSERT, so that one broken way does not keep the later ones from being
        // tried.
        EXPECT_TRUE(game.isOpen({way.screen}));
        leave(game);
    }
}

TEST(VeteranTour, EachShortcutOfTheTaskGuideLeadsToItsPlay) {
    TestGame game({.season = Season::Contests});
    const std::vector<MainUITaskEntry> entries = MainUIModel::getTaskGuideList();
    // A floor for the list, since with no entries the loop below would pass without checking a
    // thing.
    EXPECT_GT(entries.size(), 20u);
    for (const MainUITaskEntry& entry : entries) {
        SCOPED_TRACE(lang(entry.cfg->name));
        // An entry names a jump and not a screen, so the check asks for a set of open screens that
        // differs from the one before the jump. The set is taken anew for each entry, after the
        // last one was left.
        const std::set<UIName> city = openScreens();
        openFromTaskGuide(game, entry.cfg->jump);
        EXPECT_NE(openScreens(), city);
        // The national war may put up a start screen, and a guide besides. Both are closed here,
        // or they could stand in the way of the next entry.
        if (game.isOpen(UI::NationalWarStartView)) tapAndSettle(game, "btn_close");
        Game().UI.closeUI(UI::NationalWarGuideView);
        leave(game);
    }
}

TEST(VeteranTour, WhatWasBoughtRaisedAndClaimedIsThereAfterLoggingInAgain) {
    // A way to a screen, and the control there that buys, raises or claims. The two are kept apart
    // because the way is walked again later without the final tap.
    struct Use {
        Taps way;
        std::string_view control;
        int index = 0;
    };
    // The uses are grouped by season, and each season gets a game of its own, because an event's
    // icon may be there in one season and missing in another.
    const std::pair<Season, std::vector<Use>> tours[] = {
        {Season::Opening,
         {{{{"btn_mall"}, {"wt_item"}}, "btn_buy"},
          {{{"btn_hero"}, {"wt_cell"}}, "wt_levelPage.btn_uplevel"},
          {{{"btn_func10002"}}, "wt_item", 8},
          {{{"btn_tower"}, {"btn_award"}}, "btn_claim"},
          {{{"btn_tower"}, {"btn_highTower"}, {"btn_starAward"}}, "btn_claim"},
          {{{"btn_experience"}, {"wt_dupNode", 1}}, "btn_claim"},
          {{{"btn_crossboss"}, {"wt_item", 2}}, "btn_claim"}}},
        {Season::Contests,
         {{{{"btn_kuafu"}, {"wt_war", 1}, {"wt_convention.btn_experience"}}, "btn_claim"},
          {{{"btn_mergeSever"}, {"btn_shop"}, {"wt_item", 2}}, "btn_buy"},
          {{{"btn_union"}, {"btn_war"}, {"btn_feats"}}, "btn_claim"},
          {{{"btn_crossboss"}, {"wt_item", 1}, {"btn_upAward"}}, "btn_claim"},
          {{{"btn_func10051"}, {"btn_award"}}, "btn_claim"}}},
        {Season::Legends, {{{{"btn_func10056"}}, "btn_one"}, {{{"btn_func10042"}}, "btn_claim"}}},
        {Season::Games, {{{{"btn_func10038"}}, "img_task1"}}},
    };
    for (const auto& [season, uses] : tours) {
        TestGame game({.season = season});
        for (const Use& use : uses) {
            SCOPED_TRACE(testing::PrintToString(use.way.back().control));
            // Buying takes something away and claiming adds something, so the check below asks for
            // a difference and not for a gain. The count is renewed for each use, or a later one
            // could pass through the change made by an earlier one.
            const std::map<int, Amount> before = allHoldings();
            follow(game, use.way);
            tapAndSettle(game, use.control, use.index);
            EXPECT_NE(allHoldings(), before);
            leave(game);
        }
        // What is open in the bare city, taken once the last use was left. The screens in this set
        // are passed over by look, so that the text of the main screen does not get into the
        // pages.
        const std::set<UIName> city = openScreens();
        // Walks the ways once more without the final tap, and returns one string for each use,
        // with the text of the screens found there. Run before and after the new login, it catches
        // differences that the counts of items do not show.
        const auto look = [&] {
            std::vector<std::string> pages;
            for (const Use& use : uses) {
                follow(game, use.way);
                // The reference stays valid for the whole round, because the vector does not grow
                // again until the next one begins.
                std::string& page = pages.emplace_back();
                for (const UIName screen : openScreens())
                    if (!city.contains(screen)) page += TestGame::text(Game().UI.getOpenUI(screen)->getRoot());
                // Clocks run on between the two looks. A text like Ends in 2:15:09 and the later
                // Ends in 2:14:58 both become the bare Ends in, and an age such as 3h is dropped
                // as well.
                page = std::regex_replace(page, kClock, "");
                leave(game);
            }
            return pages;
        };
        // Counted before the first look, so opening the screens must leave the holdings as they
        // are, and not just the new login.
        const std::map<int, Amount> held = allHoldings();
        const std::vector<std::string> pages = look();
        Game().doBackLogin();
        game.advance(1);
        game.enter("veteran");
        game.settle();
        EXPECT_EQ(allHoldings(), held);
        EXPECT_THAT(look(), testing::ElementsAreArray(pages));
    }
}

TEST(VeteranTour, TheCornerButtonsFollowTheLinksOfTheirOwnFeatures) {
    // The loaded tables are enough, as nothing is tapped. Two settings have to agree here: the
    // feature that a button belongs to and the one that its link opens. Otherwise a button could
    // appear with one feature and lead to another.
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
        // One percent is allowed either way: for a line-up of 200,000, the bar may show from
        // 198,000 to 202,000.
        EXPECT_NEAR(static_cast<double>(KingData::get().getFight()), lineUp, lineUp / 100)
            << "the sample player in standin/features/Player.cpp has another power";
    }
}

/// The buildings, tabs and icons that can be tapped.
std::vector<std::string> doorsOf(const TestGame& game) {
    // These four are listed without asking whether they are visible. Buildings and icons join
    // below only if they show at this moment, so the result depends on the season of the game.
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
    constexpr std::array kWithoutEvents{Season::Legends, Season::Treasures};
    // Kept across the seasons, so that a door is tapped in the first season that has it and
    // skipped in the later ones.
    std::set<std::string> visited;
    for (std::size_t season = 0; season < standin::kSeasonNames.size(); ++season) {
        SCOPED_TRACE(standin::kSeasonNames[season]);
        TestGame game({.season = static_cast<Season>(season)});
        game.advance(1);
        EXPECT_LE(std::ranges::count_if(Mainui_Top_List,
                                        [&](int funcId) { return game.isVisible(fmt::format("btn_func{}", funcId)); }),
                  kTwoRows);
        // Checked in both directions: the icon must be missing in the two seasons named above and
        // visible in the rest.
        EXPECT_EQ(game.isVisible("btn_func10001"), !contains(kWithoutEvents, static_cast<Season>(season)))
            << "no icon without a page";
        for (const std::string& door : doorsOf(game)) {
            if (!visited.insert(door).second) continue;
            // A toast still on show from the door before would otherwise count as the answer of
            // this one.
            game.advance(4);  // the last toast goes
            // Has to be counted before the tap. The difference reveals a door that adds a view
            // without filling the whole screen.
            const std::size_t views = Game().UI.getOpenViews().size();
            visit(game, door, [&] {
                // A door may also refuse to open, but it has to say so with one of these two
                // toasts.
                const bool isAnswered = std::ranges::any_of(std::array{12739, 48031},
                                                            [&](int toast) { return game.shows(lang(TextId{toast})); });
                EXPECT_TRUE(isAnswered || Game().UI.isFullScreenOpen() || Game().UI.getOpenViews().size() > views)
                    << "neither a screen nor a toast";
            });
        }
    }
    // Doors that do not show are never tapped, so the loop alone would also succeed with hardly
    // any of them. This sets a least number for all seasons together.
    EXPECT_GT(visited.size(), 25u);
}

}  // namespace
