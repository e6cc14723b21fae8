/*
 * Tests the gift page of a hero: what a node answers when tapped, and how the skill of an open
 * gift level is exchanged. What is open depends on the hero's level and on the player's level, so
 * the tests use toasts to tell the reasons apart.
 */
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

const HeroId kZhaoYun{"101"};

/// At a level that only the sworn hall allows, with gift skills 1 to 3 in use; 4 and 5 are still hidden.
void growZhaoYun(TestGame& game) {
    game.push(SC_REQUEST_HERO_LIST{.type = HeroListType::Updated,
                                   .heroes = {{.id = kZhaoYun,
                                               .hero_tid = 30508,
                                               .hero_level = 380,
                                               .hero_step = 6,
                                               .hero_star = 13,
                                               .talent_skill_list = {{1, 810001}, {2, 810102}, {3, 810201}}}}});
}

// Does not settle after the last tap; callers do so with their next step where they need it.
void openGiftPage(TestGame& game) {
    HeroController::get().openHeroView({.id = kZhaoYun, .tid = 30508});
    game.settle();
    game.tap("btn_holygift");
}

using HeroGifts = HeroFixture;

}  // namespace

SCENARIO(HeroView, .variant = "gifts") {
    growZhaoYun(game);
    openGiftPage(game);
}

SCENARIO(HeroGiftChangeView) {
    Game().UI.openUI(UI::HeroGiftChangeView, HeroController::get().getModel().getHeroById(kZhaoYun));
}

TEST_F(HeroGifts, ANodeTellsItsSkillOrWhatItWaitsFor) {
    openGiftPage(game);
    tapAndSettle(game, "wt_gift1");
    EXPECT_TRUE(game.isOpen(UI::HeroSkillTipsView));
    Game().UI.closeUI(UI::HeroSkillTipsView);
    tapAndSettle(game, "wt_gift2");
    // Here Zhao Yun keeps the level from the fixture, below 360, so nodes 2 and 4 each name the
    // level they wait for.
    EXPECT_TRUE(toasts("level 360"));
    tapAndSettle(game, "wt_gift4");
    EXPECT_TRUE(toasts("level 400"));
    // Lowering the player's level to 159 turns the same node from waiting into hidden, so the
    // player's level is looked at before the hero's.
    setPlayer(game, AttributeDefine::KING_LEVEL, 159);
    tapAndSettle(game, "wt_gift4");
    EXPECT_TRUE(toasts("still hidden"));
    // Of the five nodes only the first is open, which leaves four locks.
    EXPECT_EQ(game.findAll("img_lock").size(), 4);
}

TEST_F(HeroGifts, AnotherSkillOfAnOpenLevelIsChosen) {
    openGiftPage(game);
    tapAndSettle(game, "btn_changeGift");
    // The skill in use is selected at first, so choosing it at once changes nothing.
    game.tap("btn_choose");
    EXPECT_TRUE(toasts("uses this skill already"));

    game.tap(game.findAll("wt_giftSkill").at(1));
    game.tap("btn_choose");
    EXPECT_EQ(game.lastSent<CS_CHANGE_TALENT_SKILL>(), R"({"heroId":"101","giftLevel":1,"skillId":810002})");
    EXPECT_TRUE(toasts("has changed"));
    EXPECT_EQ(roster.getHeroById(kZhaoYun)->getGiftSkillId(1), 810002);

    // The fourth skill belongs to a gift level that opens at 360. It is refused with a toast, and
    // the number of requests stays at one.
    game.tap(game.findAll("wt_giftSkill").at(3));
    game.tap("btn_choose");
    EXPECT_TRUE(toasts("level 360"));
    EXPECT_EQ(game.sent<CS_CHANGE_TALENT_SKILL>().size(), 1);
}
