/*
 * Checks which bars are shown as screens cover and uncover one another. The two contest screens in
 * kOwners need the room of the bottom bar, so it goes while one of them is in front, returns with
 * whatever covers it, and goes again when the cover closes. The tests bring this about by links,
 * fights, the bag and a lost connection, and settle the game after a step before they look.
 */
#include "package/bag/BagController.h"
#include "package/bag/BagScreens.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/equitypvp/EquityPVPScreens.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/JzFightScreens.h"
#include "package/link/LinkController.h"
#include "package/link/LinkDefine.h"
#include "package/mainUI/MainUIScreens.h"
#include "standin/Server.h"
#include "support/Steps.h"

namespace {

/// The screens that need the room of the bottom bar.
constexpr std::pair<UIName, void (*)()> kOwners[] = {
    {UI::EquityPvpView, [] { EquityPVPController::get().openEquityPvpView(); }},
    {UI::JzFightView, [] { JzFightController::get().openView(); }},
};

class Bars : public testing::Test {
protected:
    // Takes a plain function pointer, so a lambda passed here must not capture anything.
    void go(void (*step)()) {
        step();
        game.settle();
    }
    void openBag() {
        go([] { BagController::get().openBagView(); });
    }
    void closeBag() {
        go([] { Game().UI.closeUI(UI::BagView); });
    }
    bool hasBottomBar() const { return game.isOpen(UI::MainUIBottomView); }

    TestGame game{{.season = Season::Contests}};
};

TEST_F(Bars, ThePlayerGetsAwayFromWhereverALinkLeads) {
    for (const auto& [owner, open] : kOwners) {
        for (const int link : {LinkId::Bag, LinkId::Hero, LinkId::Guild, LinkId::Artifact, LinkId::DramaDup,
                               LinkId::ShopSpirit, LinkId::LuckyTreasure}) {
            SCOPED_TRACE(fmt::format("from {} by the link {}", owner.name, link));
            // The second time, the place may lie open beneath.
            for (int time = 0; time < 2; ++time) {
                go(open);
                EXPECT_FALSE(hasBottomBar());
                LinkController::get().openView(link);
                game.settle();
                EXPECT_TRUE(hasBottomBar());
            }
        }
        // Going to the city has to close the contest and not merely cover it, or the player would
        // find it again beneath.
        tapAndSettle(game, "btn_city");
        EXPECT_FALSE(game.isOpen(owner));
    }
}

TEST_F(Bars, AFightLeavesTheBottomBarToTheScreenBeneathIt) {
    // The bar is expected during the fight in both uses; what differs is the state it must return
    // to. A failed ASSERT_TRUE leaves this lambda, not the test.
    const auto fight = [this] {
        BattleController::get().reqStartBattle(BATTLE_TYPE::Story);
        game.settle();
        ASSERT_TRUE(game.isOpen(UI::BattleScene));
        EXPECT_TRUE(hasBottomBar());
        Game().UI.closeUI(UI::BattleScene);
        game.settle();
    };
    for (const auto& [owner, open] : kOwners) {
        SCOPED_TRACE(owner.name);
        go(open);
        fight();
        EXPECT_FALSE(hasBottomBar());
        // The contest stays open beneath the bag, so after the second fight the bar must follow
        // the bag and not the contest.
        openBag();
        fight();
        EXPECT_TRUE(hasBottomBar());
        EXPECT_EQ(game.find("btn_bag")->getPositionY(), 64) << "the tab of the place in front";
        closeBag();
        EXPECT_FALSE(hasBottomBar());
        Game().UI.closeUI(owner);
    }
}

TEST_F(Bars, ANewLinkLeavesTheBottomBarToWhatCoversTheContest) {
    const auto loseLink = [this] {
        game.server().cutLinks();
        game.advance(3);
    };
    go(kOwners[0].second);
    openBag();
    // The contest lies beneath the bag while the link comes back, and its return must not take the
    // bar away from the bag.
    loseLink();
    EXPECT_TRUE(hasBottomBar());
    closeBag();
    EXPECT_FALSE(hasBottomBar());
    // The reverse case: with the contest in front again, a new link must not bring the bar back.
    loseLink();
    EXPECT_FALSE(hasBottomBar());
}

TEST_F(Bars, HeroExperienceTakesThePlaceOfDiamondsOnlyWhileTheHeroIsInFront) {
    HeroController::get().openHeroView(roster().getHeroList().front());
    game.settle();
    EXPECT_TRUE(game.isVisible("wt_heroExp"));
    // The hero screen stays open beneath the bag, so it is the screen in front that decides, not
    // which ones are open.
    openBag();
    EXPECT_TRUE(game.isVisible("wt_diamond"));
    closeBag();
    EXPECT_TRUE(game.isVisible("wt_heroExp"));
}

}  // namespace
