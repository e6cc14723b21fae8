#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/exclusive/HeroExclusiveController.h"
#include "package/hero/exclusive/HeroExclusiveEvents.h"
#include "package/hero/exclusive/HeroExclusiveProtocol.h"
#include "package/hero/exclusive/HeroExclusiveScreens.h"
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"
#include "standin/Server.h"
#include "standin/features/Heroes.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::IsEmpty;
using testing::SizeIs;

namespace {

/// With a treasure at step 1 and two gems; and one whose treasure is still locked.
const HeroId kZhouYu{"103"}, kGuanYu{"102"};

Ref<HeroVo> heroOf(const HeroId& id) {
    return HeroController::get().getModel().getHeroById(id);
}

void changeTreasure(TestGame& game, const HeroId& id, const std::function<void(ServerTreasure&)>& change) {
    // Edits a copy and sends it back as a whole, so the hero must exist in the session.
    ServerHero hero = *standin::findHero(game.server().session(), id);
    // A hero whose treasure is locked may have no entry; one is added so that front() is valid.
    if (hero.hero_treasure.empty()) hero.hero_treasure.emplace_back();
    change(hero.hero_treasure.front());
    standin::putHero(game.server().session(), hero);
    game.frames(3);
}

class ExclusiveTreasure : public HeroFixture {
protected:
    // Looks the treasure up on each call, so a check after a request sees the new state. The hero
    // must be in the roster.
    const EquipExclusiveVo& treasureOf(const HeroId& id) const { return *roster.getHeroById(id)->getExclusiveInfo(); }
    void open(const HeroId& id) {
        Game().UI.openUI(UI::ExclusiveEquipView, {.heroVo = heroOf(id)});
        game.settle();
    }
    /// From the hole's plus to the first gem of that type.
    void setGem(int hole, int type, int row = 0) {
        tapAndSettle(game, fmt::format("wt_gem{}", hole));
        // A hole that is not open yet does not lead to the gem view, and the helper then stops
        // here.
        ASSERT_TRUE(game.isOpen(UI::ExclusiveGemView));
        tapAndSettle(game, fmt::format("wt_gemType{}", type));
        // The row counts from 0 among the gems of the chosen type.
        tapAndSettle(game, "btn_putin", row);
    }
};

}  // namespace

SCENARIO(ExclusiveEquipView) {
    Game().UI.openUI(UI::ExclusiveEquipView, {.heroVo = heroOf(kZhouYu)});
}
SCENARIO(ExclusiveEquipView, .variant = "locked") {
    Game().UI.openUI(UI::ExclusiveEquipView, {.heroVo = heroOf(kGuanYu)});
}
SCENARIO(ExclusiveEquipView, .variant = "full") {
    changeTreasure(game, kZhouYu, [](ServerTreasure& treasure) {
        // The whole entry is replaced and fields not named fall back to their defaults, so the
        // combinations are carried over by hand. The right side is built before the assignment,
        // which is why it can still read the old ones.
        treasure = {.step = 3,
                    .lv = 15,
                    .gem_list = {{1, 91105}, {2, 91405}, {3, 91305}, {4, 91203}},
                    .comb_list = treasure.comb_list};
    });
    game.advance(5);
    Game().UI.openUI(UI::ExclusiveEquipView, {.heroVo = heroOf(kZhouYu)});
}
SCENARIO(ExclusiveEquipView, .variant = "preview") {
    Game().UI.openUI(UI::ExclusiveEquipView, {heroOf(kZhouYu), true, HeroId{"101"}, 1});
}
SCENARIO(ExclusiveGemView) {
    Game().UI.openUI(UI::ExclusiveGemView, {kZhouYu, 1});
}
SCENARIO(ExclusiveGemGroupView) {
    Game().UI.openUI(UI::ExclusiveGemGroupView, 1001);
}
SCENARIO(EquipExclusiveResetView) {
    Game().UI.openUI(UI::EquipExclusiveResetView, heroOf(kZhouYu));
}
SCENARIO(EquipExclusiveResetView, .variant = "drawn") {
    changeTreasure(game, kZhouYu, [](ServerTreasure& treasure) {
        // A recast that has been drawn but not saved, so the view opens on the choice between old
        // and new.
        treasure.recast_comb_list = {{4, {1, 2}}, {17, {2, 2, 3, 3}}};
    });
    Game().UI.openUI(UI::EquipExclusiveResetView, heroOf(kZhouYu));
}

TEST_F(ExclusiveTreasure, TwoHeroesUnlockItAndItemsRaiseItOverAStep) {
    tapAndSettle(game, "btn_hero");
    game.tap("wt_camps.img4");
    tapAndSettle(game, "wt_cell", 1);
    ASSERT_TRUE(game.shows("Guan Yu"));
    tapAndSettle(game, "btn_state");
    tapAndSettle(game, "btn_equipExlcusive");
    ASSERT_TRUE(game.isOpen(UI::ExclusiveEquipView));
    // Tapped too early on purpose: neither of the two cost slots is filled.
    game.tap("btn_unLock");
    EXPECT_TRUE(toasts("omething is still missing"));

    // Two Ma Chaos: the one that fills the first slot is not offered for the second.
    tapAndSettle(game, "wt_unLockCost1");
    EXPECT_THAT(game.findAll("wt_has"), SizeIs(2));
    tapAndSettle(game, "sc_item", 0);
    tapAndSettle(game, "btn_choose");
    // The view is opened a second time between the two choices, and the first slot must still hold
    // its hero.
    open(kGuanYu);  // once more, which keeps the choice
    tapAndSettle(game, "wt_unLockCost2");
    EXPECT_THAT(game.findAll("wt_has"), SizeIs(1));
    tapAndSettle(game, "sc_item", 0);
    tapAndSettle(game, "btn_choose");
    tapAndSettle(game, "btn_unLock");
    EXPECT_FALSE(treasureOf(kGuanYu).isLock());
    // Both heroes have been spent on the unlocking, so none of that template is left.
    EXPECT_EQ(roster.getHeroVoListByTid(30510).size(), 0u);

    // Four upgrades, for levels 1 to 4, bring the treasure to the end of its first step. There the
    // same button turns into the step-up, and the fifth tap takes it.
    for (int level = 1; level < 5; ++level) tapAndSettle(game, "btn_upgrade");
    EXPECT_EQ(game.text("btn_upgrade"), "Step Up");
    tapAndSettle(game, "btn_upgrade");
    EXPECT_EQ(treasureOf(kGuanYu).getStep(), 1);
    EXPECT_EQ(game.text("btn_upgrade"), "Level Up");
    EXPECT_TRUE(Game().UIEffect.findSpine(*game.find("img_treasure"), "E51119_QM"));

    // The first combination wants a gem of each of two types.
    setGem(1, 1);
    // One gem of the two types is not enough; the second one below completes the pair.
    EXPECT_FALSE(treasureOf(kGuanYu).isActivity(1));
    setGem(2, 2);
    EXPECT_TRUE(treasureOf(kGuanYu).isActivity(1));
    EXPECT_TRUE(Game().UIEffect.findSpine(*game.find("wt_gemGroup1.wt_icon"), "E50021_QM"));
    // The treasure is at step 1, which has opened holes 1 and 2 but not this one.
    game.tap("wt_gem3");
    EXPECT_TRUE(toasts("Opens at step 2"));
}

TEST_F(ExclusiveTreasure, ARecastKeepsTheLockedCombinationAndWaitsToBeSaved) {
    open(kZhouYu);
    tapAndSettle(game, "btn_gemUpgrade");
    // Kept as text for comparison, because a lock has to change the price.
    const std::string cheap = game.text("wt_cost");
    tapAndSettle(game, "wt_curGroup.wt_attrNode2.btn_lock");
    EXPECT_NE(game.text("wt_cost"), cheap);
    // The lock moves from the second combination to the first: the request below names 1 and
    // nothing else.
    tapAndSettle(game, "wt_curGroup.wt_attrNode1.btn_lock");
    // Read before the recast. Combinations are numbered from 1 here but the drawn list counts from
    // 0, so number 1 is compared with at(0) and number 2 with at(1).
    const int locked = treasureOf(kZhouYu).getCombId(1);
    game.tap("btn_reset");
    EXPECT_EQ(game.lastSent<CS_TREASURE_RECAST>(), R"({"heroId":"103","lockedComb":1})");
    EXPECT_TRUE(toasts("Recast complete"));
    ASSERT_TRUE(treasureOf(kZhouYu).hasNewAttr());
    const int drawn = treasureOf(kZhouYu).getResetGroupList().at(1).id;
    EXPECT_EQ(treasureOf(kZhouYu).getResetGroupList().at(0).id, locked);
    // While a draw waits to be saved, no other can be made; saving it brings the button back.
    EXPECT_FALSE(game.isVisible("btn_reset"));

    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(treasureOf(kZhouYu).hasNewAttr());
    EXPECT_EQ(treasureOf(kZhouYu).getCombId(2), drawn);
    EXPECT_TRUE(game.isVisible("btn_reset"));
}

TEST_F(ExclusiveTreasure, AfterALostLinkTheRecastShowsWhatWaitsToBeSaved) {
    Game().UI.openUI(UI::EquipExclusiveResetView, heroOf(kZhouYu));
    game.settle();
    // The draw reaches the server, and its answer is lost.
    HeroExclusiveController::get().reqResetExclusiveAttr(kZhouYu, {});
    // Cut right after the request, before the test lets time pass in which the answer could
    // arrive.
    game.server().cutLinks();
    // The button to save appears by itself once the link is back, without the view being opened
    // again.
    EXPECT_TRUE(game.advanceUntil([this] { return game.isVisible("btn_ok"); }));
}

TEST_F(ExclusiveTreasure, ShortOfCoinsForARecastThePlayerIsLedToTheirSources) {
    // 9,500 of the 30,000 needed, so the tap ends at the sources and no request goes out.
    setPlayer(game, AttributeDefine::KING_COIN, 9'500);
    Game().UI.openUI(UI::EquipExclusiveResetView, heroOf(kZhouYu));
    game.settle();
    EXPECT_NE(game.text("wt_cost").find("9,500/30K"), std::string::npos) << game.text("wt_cost");
    tapAndSettle(game, "btn_reset");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView) && game.shows("Coins"));
    Game().UI.closeUI(UI::ProItemSourceView);
    EXPECT_THAT(game.sent<CS_TREASURE_RECAST>(), IsEmpty());

    // Exactly the price is enough. The view is still open, so the tap has to go by the present
    // amount.
    setPlayer(game, AttributeDefine::KING_COIN, 30'000);
    game.tap("btn_reset");
    EXPECT_THAT(game.sent<CS_TREASURE_RECAST>(), SizeIs(1));
}

TEST_F(ExclusiveTreasure, AtTheTopNothingIsPaidAndDotsAreSeenOnce) {
    // Step 3 and level 15 are the top, so the mark replaces the costs. The third hole is open and
    // empty, which gives the dot.
    changeTreasure(game, kZhouYu, [](ServerTreasure& treasure) {
        treasure.step = 3;
        treasure.lv = 15;
    });
    open(kZhouYu);
    EXPECT_TRUE(game.isVisible("img_max"));
    EXPECT_FALSE(game.isVisible("wt_costNode"));
    EXPECT_TRUE(hasRedDot(game.find("wt_gem3")));
    // Listening starts between opening and closing, so the one event comes from the closing, and
    // that is what counts the dot as seen.
    events.hear(Event::HERO_EXCLUSIVE_EQUIP_REDDOC);
    Game().UI.closeUI(UI::ExclusiveEquipView);
    EXPECT_THAT(events.take(), SizeIs(1));
    open(kZhouYu);
    EXPECT_FALSE(hasRedDot(game.find("wt_gem3")));
}

TEST_F(ExclusiveTreasure, ASwornPreviewOnlyLooks) {
    // A preview of Guan Yu in position 1 under Zhou Yu as leader, with Guan Yu's own treasure
    // still locked.
    Game().UI.openUI(UI::ExclusiveEquipView, {heroOf(kGuanYu), true, kZhouYu, 1});
    game.settle();
    game.tap("wt_unLockCost1");
    EXPECT_TRUE(toasts("follows the sworn leader"));
    game.tap("btn_unLock");
    EXPECT_TRUE(toasts("still locked"));
    EXPECT_FALSE(game.isVisible("btn_gemUpgrade"));
    Game().UI.closeUI(UI::ExclusiveEquipView);

    // Step 2 unlocks the treasure and opens the third hole, so the tap there can report the
    // leader's missing gem and not the missing step.
    changeTreasure(game, kGuanYu, [](ServerTreasure& treasure) {
        treasure.step = 2;
        treasure.lv = 10;
    });
    Game().UI.openUI(UI::ExclusiveEquipView, {heroOf(kGuanYu), true, kZhouYu, 1});
    game.settle();
    EXPECT_FALSE(game.isVisible("btn_upgrade"));
    game.tap("wt_gem1");
    EXPECT_TRUE(toasts("lent by your sworn leader"));
    // The leader has two gems, and one of them fills hole 1; hole 3 has none to lend.
    game.tap("wt_gem3");
    EXPECT_TRUE(toasts("has no gem here"));
    EXPECT_FALSE(game.isOpen(UI::ExclusiveGemView));
}
