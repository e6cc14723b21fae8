/*
 * Checks that links bring the player to their places: locked and unknown ones only explain
 * themselves, and open ones clear away what would hide the place. Single cases come first, then
 * two sweeps, one over the rows of the link table and one over the links that other tables name. A
 * sweep closes what a link has opened before it follows the next, so that each starts from the
 * same screens.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityHalls.h"
#include "package/arena/ArenaEvents.h"
#include "package/bag/BagScreens.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/champion/ChampionScreens.h"
#include "package/chat/ChatUtil.h"
#include "package/forge/ForgeScreens.h"
#include "package/friend/FriendController.h"
#include "package/friend/FriendScreens.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/link/LinkController.h"
#include "package/link/LinkRoutes.h"
#include "package/link/LinkTables.h"
#include "package/nationalwar/NationalWarScreens.h"
#include "package/skyladder/SkyladderScreens.h"
#include "package/teamarena/TeamArenaScreens.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"
#include "package/vip/VIPProtocol.h"
#include "platform/qx/WidgetEvent.h"
#include "support/EventLog.h"
#include "support/References.h"
#include "support/Steps.h"

namespace {

TEST(Link, ALockedLinkTellsHowToUnlockIt) {
    TestGame game({.boot = Boot::NewPlayer});
    // Counts from here on, so it has to exist before the first link is followed.
    const Heard openings(Event::ARENA_OPEN_VIEW);
    LinkController::get().openView(LinkId::ArenaChallenge);
    EXPECT_TRUE(game.shows("Unlocks at Lv.8"));
    EXPECT_EQ(openings.count(), 0);

    game.push(SC_UPDATE_MODULE_LIST{{{Func_ID_Arena, 1}}});
    // The same link, this time through the global event, which must lead to the same place as the
    // direct call.
    fireGlobalEvent(Event::LINK_OPEN_VIEW, {LinkId::ArenaChallenge});
    EXPECT_EQ(openings.count(), 1);
}

/// A fight that runs, and the friends above it.
void coverTheScreen(TestGame& game) {
    BattleController::get().reqStartBattle(BATTLE_TYPE::Story);
    // The fight gets a second to come up, so that the friends open above it and not below.
    game.advance(1);
    FriendController::get().openFriendView();
    game.settle();
    // A failure here leaves only this helper; the calling test goes on.
    ASSERT_TRUE(game.isOpen(UI::BattleScene) && game.isOpen(UI::FriendView));
}

TEST(Link, WhatWouldHideAPlaceClosesUnlessThePlaceIsLocked) {
    const UIName welfare = findActivityHall(ActivityType::WelfareType)->screen;
    // Each way has a name for the failure message, the screen it should reach and a function that
    // goes there. The functions capture nothing, which lets them be stored as plain pointers.
    const std::tuple<const char*, UIName, void (*)()> ways[] = {
        {"a link", UI::BagView, [] { LinkController::get().openView(LinkId::Bag); }},
        {"a notice in the chat", UI::SkyladderView, [] { ChatUtil::handleMsg({.value = "13#"}); }},
        {"the diamonds", welfare, [] { ActivityController::get().openWelfareViewByCharge(); }},
        {"a tab of the forge", UI::ForgeView, [] { LinkController::get().openView(LinkId::ForgeEquip); }},
        {"a shop on a map", UI::NationalWarView, [] { LinkController::get().openView(LinkId::NationalShop); }},
        {"an arena's shop", UI::TeamArenaView, [] { LinkController::get().openView(LinkId::TeamArenaShop); }},
    };
    for (const auto& [name, place, go] : ways) {
        SCOPED_TRACE(name);
        TestGame game;
        game.push(SC_DAILY_DEAL_INFO{});
        setPlayer(game, AttributeDefine::KING_WEEK_WELFARE_STATE, 1);
        // In the second round the place is already open beneath the fight and the friends, so it
        // has to be uncovered and not just opened.
        for (const char* time : {"at first", "while it is open"}) {
            coverTheScreen(game);
            go();
            game.settle();
            EXPECT_TRUE(game.isOpen(place)) << time;
            EXPECT_FALSE(game.isOpen(UI::BattleScene) || game.isOpen(UI::FriendView)) << time;
        }
        coverTheScreen(game);
        // Now the place is locked. The lock must be checked before anything is closed, or the
        // player would lose the running fight for a mere hint.
        game.push(SC_UPDATE_MODULE_LIST{{{Func_ID_NationalWar, 0}}});
        LinkController::get().openView(LinkId::NationalWar);
        game.settle();
        EXPECT_TRUE(game.isOpen(UI::BattleScene) && game.isOpen(UI::FriendView));
    }
}

TEST(Link, AnUnknownLinkOnlyToasts) {
    TestGame game;
    LinkController::get().openView(98765);
    EXPECT_TRUE(game.shows("This is not open yet"));
}

TEST(Link, AMainPlaceClosesTheDialogsAboveIt) {
    TestGame game;
    TipsController::get().openCustomTipsMessageView("Stay?");
    LinkController::get().openView(LinkId::DramaDup);
    // Checked without settling: the dialog has to be gone as soon as the link is followed.
    EXPECT_FALSE(game.isOpen(UI::TipsMessageView));
}

TEST(Link, AnOpenHallKeepsTheMessagesThatFlyOverIt) {
    TestGame game;
    // The second round follows the link while the hall is open, and clearing the way must not take
    // the messages with it.
    for (int time = 0; time < 2; ++time) {
        LinkController::get().openView(LinkId::Champion);
        game.settle();
        EXPECT_TRUE(game.isOpen(UI::BarrageView)) << time;
    }
}

TEST(Link, EveryRowHasExactlyOneRoute) {
    TestGame game;
    for (const auto row : ConfigManager::getJumpCfg()) {
        // All four are called, and each adds 1 if it knows the link. A sum of 0 means a row
        // without a route, and 2 means that two of them claim it.
        const LinkArgs link{row->id};
        EXPECT_EQ(followHeroLink(link) + followShopLink(link) + followFeatureLink(link) + followActivityLink(link), 1)
            << row->id;
        game.frames(1);
        Game().UI.closeAllDialogOpenUI();
    }
}

/// Item sources, icons, tasks, the calendar and the like: whatever the tables send the player to.
std::map<int, std::string> linksInTables() {
    std::map<int, std::string> links;
    forEachReference([&links](std::string_view table, int key, const std::string& place) {
        // A key of 0 stands for no link. Of several places that name the same link, emplace keeps
        // the first, which is enough for the failure message.
        if (table == "jump_config" && key != 0) links.emplace(key, place);
    });
    return links;
}

TEST(Link, EachPlaceThatTheTablesNameIsReachedInItsSeason) {
    // Three have no screen and one is for new players; the purchases are made on an open page, and two links need to
    // be told what to show.
    const std::set<int> notPlaces{LinkId::Voyage,
                                  LinkId::WorldBoss,
                                  LinkId::Wrangle,
                                  LinkId::ChoosableGift,
                                  LinkId::HeroInfo,
                                  LinkId::AdvanceLog,
                                  LinkId::RecordOfGeneralsBuyGoods,
                                  LinkId::WiseCounselViewBuyGoods};
    // Lives outside the loop: each season strikes out the links that arrived, and the next one
    // tries only those that are left.
    std::map<int, std::string> links;
    for (std::size_t season = 0; season < standin::kSeasonNames.size(); ++season) {
        SCOPED_TRACE(standin::kSeasonNames[season]);
        TestGame game({.season = static_cast<Season>(season)});
        game.advance(1);
        // Filled once, inside the first running game; filling it again would bring back the links
        // already reached.
        if (season == 0) links = linksInTables();
        // The screens before any link, against which each arrival is measured.
        const std::set<UIName> city = openScreens();
        std::erase_if(links, [&](const auto& link) {
            if (notPlaces.contains(link.first)) return true;
            // A dialog is put in the way on purpose, to see whether the link closes it.
            TipsController::get().openCustomTipsMessageView("Stay?");
            LinkController::get().openView(link.first);
            game.settle();
            // The dialog is taken out of the set first, so that it cannot pass for an arrival
            // itself. Any other difference from the start counts as one.
            std::set<UIName> reached = openScreens();
            const bool isCovered = reached.erase(UI::TipsMessageView) > 0;
            const bool hasArrived = reached != city;
            // The dialog may stay if the link opens something small. It is an error only when a
            // new full screen has opened and the dialog still lies over it.
            EXPECT_FALSE(isCovered && std::ranges::any_of(reached,
                                                          [&city](UIName screen) {
                                                              return !city.contains(screen) &&
                                                                     Game().UI.getOpenUI(screen)->isFullScreen();
                                                          }))
                << link.second << " leads behind a dialog with the link " << link.first;
            // The next link must find the starting screens again, or a leftover would count as its
            // arrival.
            Game().UI.closeAllDialogOpenUI();
            game.settle();
            return hasArrived;
        });
    }
    // What is left was reached in none of the seasons.
    for (const auto& [link, place] : links) ADD_FAILURE() << place << " leads nowhere with the link " << link;
}

}  // namespace
