/*
 * Tests the exclusive slots of a hero's equipment: unlocking with another hero as material,
 * raising with items, resetting, and the limits that stop a raise. The buttons act on the selected
 * slot while the answer comes later, so several tests select another slot in between. Levels are
 * read from the roster, and the celebration screen is awaited instead of settled for.
 */
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroEquipVo.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

/// In red equipment of six stars with slots at 1, 1, 0 and 0; and one whose slots are locked.
const HeroId kZhaoYun{"101"}, kZhugeLiang{"102"};

void open(TestGame& game, const HeroId& hero) {
    Game().UI.openUI(UI::HeroExclusiveView, {.hero = HeroController::get().getModel().getHeroById(hero)});
    game.settle();
}

class HeroExclusiveSlots : public HeroFixture {
protected:
    // Slots count from 1, and the equipment must exist. The skill with the same index belongs to
    // the slot, which the first test uses to see both rise together.
    int levelOf(const HeroId& hero, int slot) const {
        return roster.getHeroById(hero)->getEquip(slot)->getExclusiveLv();
    }
    int skillLevelOf(const HeroId& hero, int slot) const {
        return roster.getHeroById(hero)->getSkillByIndex(slot)->getLevel();
    }
};

}  // namespace

SCENARIO(HeroExclusiveView) {
    open(game, kZhaoYun);
}

SCENARIO(HeroExclusiveView, .variant = "locked") {
    open(game, kZhugeLiang);
}

SCENARIO(HeroExclusiveGradeupView) {
    Game().UI.openUI(UI::HeroExclusiveGradeupView, {kZhaoYun, 1});
}

// Slot 3 of this hero is at level 0, so the celebration is for an opened slot and not for a raised
// one.
SCENARIO(HeroExclusiveGradeupView, .variant = "unlocked") {
    Game().UI.openUI(UI::HeroExclusiveGradeupView, {kZhaoYun, 3});
}

SCENARIO(ExclusivePreview) {
    HeroDetailController::get().openExclusiviePreview(HeroController::get().getModel().getHeroById(kZhaoYun), 1);
}

TEST_F(HeroExclusiveSlots, AHeroUnlocksASlotAndItemsRaiseIt) {
    open(game, kZhugeLiang);
    // Pressed before a hero is chosen as material, so it only gives a toast.
    game.tap("btn_unLock");
    EXPECT_TRUE(toasts("Choose a hero"));
    tapAndSettle(game, "wt_costNode");
    tapAndSettle(game, "sc_item", 0);
    tapAndSettle(game, "btn_choose");
    game.tap("btn_unLock");
    // Celebrated also when a slot is selected that is still locked.
    game.tap("sc_slot2");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::HeroExclusiveGradeupView); }));
    // Unlocking brings the slot to level 0; the first paid upgrade makes it 1.
    EXPECT_EQ(levelOf(kZhugeLiang, 1), 0);
    Game().UI.closeUI(UI::HeroExclusiveGradeupView);
    // Slot 2 is still selected from above, and the upgrade would otherwise go there.
    game.tap("sc_slot1");

    // Taken before the upgrade, so the check needs only the gain of one and not the absolute skill
    // level.
    const int before = skillLevelOf(kZhugeLiang, 1);
    tapAndSettle(game, "btn_upgrade");
    EXPECT_EQ(levelOf(kZhugeLiang, 1), 1);
    EXPECT_EQ(skillLevelOf(kZhugeLiang, 1), before + 1);

    tapAndSettle(game, "btn_reset");
    game.advance(5);
    confirm(game);
    // A reset goes back to level 0, the level the slot had right after unlocking.
    EXPECT_EQ(levelOf(kZhugeLiang, 1), 0);
}

TEST_F(HeroExclusiveSlots, TheCelebrationShowsTheSlotThatWasRaised) {
    open(game, kZhaoYun);
    game.tap("sc_slot2");
    game.tap("btn_upgrade");
    // Selected while the upgrade of slot 2 may still be under way. The celebration must show the
    // skill of slot 2, not that of slot 4.
    game.tap("sc_slot4");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::HeroExclusiveGradeupView); }));
    EXPECT_TRUE(game.shows(roster.getHeroById(kZhaoYun)->getSkillByIndex(2)->getName()));
    game.advance(4);
}

TEST_F(HeroExclusiveSlots, AHeroIsNotOfferedAsHisOwnMaterial) {
    game.push(SC_REQUEST_HERO_LIST{
        .type = HeroListType::Updated,
        .heroes = {{.id = HeroId{"116"}, .hero_tid = 30510, .hero_star = 5, .hero_equip_list = {{1, 40117}}}}});
    open(game, HeroId{"116"});
    tapAndSettle(game, "wt_costNode");
    // One other hero fits as material. A second entry would mean that the hero himself is offered.
    EXPECT_EQ(game.findAll("wt_has").size(), 1);
}

TEST_F(HeroExclusiveSlots, TheEquipmentsStarsLimitTheLevel) {
    // Each entry holds slot, equipment and exclusive level. Slot 1 is at 3 and its equipment does
    // not allow 4, slot 2 has a level but no equipment (0), and slot 3 is at the top level 5.
    game.push(SC_REQUEST_HERO_LIST{.type = HeroListType::Updated,
                                   .heroes = {{.id = kZhaoYun,
                                               .hero_tid = 30508,
                                               .hero_star = 13,
                                               .hero_equip_list = {{1, 40112, 3}, {2, 0, 2}, {3, 40317, 5}}}}});
    open(game, kZhaoYun);
    game.tap("btn_upgrade");
    EXPECT_TRUE(toasts("Level 4 needs"));
    game.tap("sc_slot2");
    game.tap("btn_upgrade");
    EXPECT_TRUE(toasts("Put equipment on"));
    game.tap("sc_slot3");
    // At the top the button is gone, along with the preview of a next level, so there is nothing
    // to refuse with a toast.
    EXPECT_FALSE(game.isVisible("btn_upgrade"));
    EXPECT_TRUE(game.isVisible("wt_fullBg"));
    EXPECT_FALSE(game.isVisible("wt_skillNode2"));
    EXPECT_TRUE(game.sent<CS_UPGRADE_EXCLUSIVE_EQUIPS>().empty());
}

TEST_F(HeroExclusiveSlots, TwoQuickTapsPayOnce) {
    // The request stays unanswered, so the second tap falls into the time of waiting and must send
    // nothing.
    game.server().ignore<CS_UPGRADE_EXCLUSIVE_EQUIPS>();
    open(game, kZhaoYun);
    game.tap("btn_upgrade");
    game.tap("btn_upgrade");
    EXPECT_EQ(game.sent<CS_UPGRADE_EXCLUSIVE_EQUIPS>().size(), 1);
}
