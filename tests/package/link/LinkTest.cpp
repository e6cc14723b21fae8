#include "package/arena/ArenaEvents.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/link/LinkController.h"
#include "package/link/LinkRoutes.h"
#include "package/link/LinkTables.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"
#include "support/EventLog.h"
#include "support/TestGame.h"

namespace {

TEST(Link, ALockedLinkTellsHowToUnlockIt) {
    TestGame game({.boot = Boot::NewPlayer});
    const Heard openings(Event::ARENA_OPEN_VIEW);
    LinkController::get().openView(LinkId::ArenaChallenge);
    EXPECT_TRUE(game.shows("Unlocks at Lv.8"));
    EXPECT_EQ(openings.count(), 0);

    game.push(SC_UPDATE_MODULE_LIST{{{Func_ID_Arena, 1}}});
    fireGlobalEvent(Event::LINK_OPEN_VIEW, {LinkId::ArenaChallenge});
    EXPECT_EQ(openings.count(), 1);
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
    EXPECT_FALSE(game.isOpen(UI::TipsMessageView));
}

TEST(Link, EveryRowHasExactlyOneRoute) {
    TestGame game;
    for (const auto row : ConfigManager::getJumpCfg()) {
        const LinkArgs link{row->id};
        EXPECT_EQ(followHeroLink(link) + followShopLink(link) + followFeatureLink(link) + followActivityLink(link), 1)
            << row->id;
        game.frames(1);
        Game().UI.closeAllDialogOpenUI();
    }
}

}  // namespace
