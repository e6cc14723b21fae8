/*
 * Tests the hero card: which sections it shows, where its buttons lead and what it does with data
 * it cannot resolve. The card is filled from a hero object, so the tests differ mainly in the hero
 * they pass: fully grown, young, just updated or owned by nobody. Several tests fill it twice to
 * see that the second hero replaces the first.
 */
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "platform/qx/ScrollView.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

const HeroId kZhaoYun{"101"};

using HeroInfo = HeroFixture;

}  // namespace

SCENARIO(HeroInfoView) {
    HeroController::get().showMyHeroInfo(HeroController::get().getModel().getHeroById(kZhaoYun));
}

SCENARIO(HeroInfoView, .variant = "young") {
    HeroController::get().showMyHeroInfo(HeroController::get().getModel().getHeroById(HeroId{"118"}));
}

SCENARIO(HeroInfoView, .variant = "add-ons") {
    HeroController::get().showMyHeroInfo(HeroController::get().getModel().getHeroById(HeroId{"103"}));
    game.settle();
    // The add-on sections lie at the end of the list, which has to be laid out before it can be
    // scrolled there.
    game.find<ScrollView>("lv_partsList")->jumpToBottom();
}

TEST_F(HeroInfo, TheCardLeadsToTipsAttributesAndComments) {
    HeroDetailController::get().openSelectHeroView({.selectStar = 5, .maxSelectNum = 1});
    game.settle();
    // A long press opens the card, whereas a plain tap in this list selects the hero.
    game.longPress(game.findAll("sc_item").at(0));
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::HeroInfoView));
    tapAndSettle(game, "wt_skill1");
    EXPECT_TRUE(game.isOpen(UI::HeroSkillTipsView));
    // The tips lie above the card, so they are closed before its next button is pressed.
    Game().UI.closeUI(UI::HeroSkillTipsView);
    tapAndSettle(game, "btn_tips");
    EXPECT_TRUE(game.isOpen(UI::HeroAttrTipsView));
    Game().UI.closeUI(UI::HeroAttrTipsView);
    tapAndSettle(game, "btn_commond");
    EXPECT_TRUE(game.isOpen(UI::HeroCommentView));
}

TEST_F(HeroInfo, OnlyWhatAHeroHasGetsASection) {
    heroes.showMyHeroInfo(roster.getHeroById(HeroId{"118"}));
    game.settle();
    EXPECT_TRUE(game.shows("No talents yet"));
    for (const auto section : {"wt_giftNode", "wt_fushi", "wt_viecNode", "wt_exclusiveEquip", "wt_destinyNode"})
        EXPECT_FALSE(game.isVisible(section)) << section;
    // Filling the card again with a grown hero must bring back the sections that were hidden for
    // the young one.
    heroes.showMyHeroInfo(roster.getHeroById(kZhaoYun));
    game.settle();
    EXPECT_FALSE(game.shows("No talents yet"));
    EXPECT_TRUE(game.isVisible("wt_giftNode"));
}

TEST_F(HeroInfo, WhatTheClientDoesNotKnowOfAHeroIsLeftOut) {
    const Ref<HeroVo> hero = roster.getHeroById(HeroId{"118"});
    const int icon = hero->getIcon();
    // Both errors are announced before the push, since the unknown ids can be looked up from then
    // on.
    game.expectError("fashion_config has no config:99");
    game.expectError("skill_data has no config:99");
    // Level, star and template are copied from the hero, so only the talent 99 and the fashion 99
    // are new to the client.
    game.push(SC_REQUEST_HERO_LIST{.type = HeroListType::Updated,
                                   .heroes = {{.id = hero->getId(),
                                               .hero_tid = hero->getTid(),
                                               .hero_level = hero->getLevel(),
                                               .hero_star = hero->getStar(),
                                               .hero_talent_list = {{1, 99}},
                                               .fashion_id = 99}}});
    // With an unknown fashion the icon stays the one he had before.
    EXPECT_EQ(hero->getIcon(), icon);
    heroes.showMyHeroInfo(hero);
    game.settle();
    // The unknown talent is skipped, so the card reads as if he had none, and his power can still
    // be calculated.
    EXPECT_TRUE(game.shows("No talents yet"));
    EXPECT_GT(hero->getFight(), 0);
}

TEST_F(HeroInfo, AHeroThatNobodyOwnsHasNoTotals) {
    heroes.showMyHeroInfo(roster.getHeroById(HeroId{"127"}));
    game.settle();
    // For a hero without an owner the card shows a power of 1 and offers no attribute tips.
    EXPECT_EQ(game.text("blab_fight"), "1");
    EXPECT_FALSE(game.isVisible("btn_tips"));
    // The base card hides the tips for an owned hero too, but his power is a real number and not
    // the 1 from above.
    heroes.showMyBaseHeroInfo(roster.getHeroById(kZhaoYun));
    game.settle();
    EXPECT_FALSE(game.isVisible("btn_tips"));
    EXPECT_NE(game.text("blab_fight"), "1");
}
