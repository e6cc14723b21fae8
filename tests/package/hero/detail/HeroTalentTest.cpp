/*
 * These scenarios and tests cover a hero's talents: learning one in an empty slot, raising it,
 * forgetting it and recasting it into another. Most steps tap through a view, let the server's
 * answer arrive, and then read the talent id back from the roster, so that both the screen and the
 * model are checked. Views are opened with a hero and a slot, and the recast also takes a talent
 * id. Jades, stars and diamonds come from the fixture's veteran unless a test sets them.
 */
#include "core/mvc/ViewKit.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/PropsScreens.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/tips/TipsScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

/// One of 9 stars with a talent, and one of 13 with two.
const HeroId kHuangZhong{"107"}, kZhaoYun{"101"};
constexpr int kMight = 800101;

class HeroTalents : public HeroFixture {
protected:
    // Reads the roster anew on each call, so it sees what the server has changed since; an empty
    // slot gives 0.
    int talentOf(const HeroId& hero, int slot) const { return roster.getHeroById(hero)->getTalentId(slot); }
    void openPage(const HeroId& hero) {
        heroes.openHeroView(roster.getHeroById(hero));
        game.settle();
        tapAndSettle(game, "btn_uptalent");
    }
};

}  // namespace

SCENARIO(HeroView, .variant = "talents") {
    HeroController::get().openHeroView({.id = kZhaoYun, .tid = 30508});
    game.settle();
    game.tap("btn_uptalent");
}

SCENARIO(HeroGetTalentView) {
    Game().UI.openUI(UI::HeroGetTalentView, {kZhaoYun, 3});
}

SCENARIO(HeroUpTalentView) {
    Game().UI.openUI(UI::HeroUpTalentView, {kZhaoYun, 1});
}

SCENARIO(HeroUpTalentView, .variant = "limit") {
    Game().UI.openUI(UI::HeroUpTalentView, {kHuangZhong, 1});
}

SCENARIO(HeroUpTalentView, .variant = "top") {
    // The update has to reach the client before the view opens, since it replaces the hero of 9
    // stars with one of 13 whose first talent is already 800104.
    game.push(SC_REQUEST_HERO_LIST{.type = HeroListType::Updated,
                                   .heroes = {{.id = HeroId{"107"},
                                               .hero_tid = 30506,
                                               .hero_level = 1,
                                               .hero_star = 13,
                                               .hero_talent_list = {{1, 800104}}}}});
    Game().UI.openUI(UI::HeroUpTalentView, {HeroId{"107"}, 1});
}

SCENARIO(HeroTalentListView) {
    Game().UI.openUI(UI::HeroTalentListView);
}

SCENARIO(ChangeTalentView) {
    Game().UI.openUI(UI::ChangeTalentView, {kZhaoYun, 1, 800103});
    game.settle();
    game.tapText("Ferocity");
}

TEST_F(HeroTalents, ATalentIsLearnedWithItsJade) {
    openPage(kZhaoYun);
    tapAndSettle(game, "wt_talent3");
    // The veteran has two of the three jades for a rare talent.
    game.tapText("Ferocity");
    tapAndSettle(game, "wt_cost.wt_entry1");
    EXPECT_TRUE(game.isOpen(UI::TipsItemView)) << "what the jade is";
    Game().UI.closeUI(UI::TipsItemView);
    // Two jades where three are needed: the button leads to the sources instead of learning.
    game.tap("btn_learn");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    Game().UI.closeUI(UI::ProItemSourceView);

    game.tapText("Might");
    tapAndSettle(game, "btn_learn");
    EXPECT_FALSE(game.isOpen(UI::HeroGetTalentView));
    EXPECT_TRUE(game.isOpen(UI::HeroUnlockSkillTipsView));
    EXPECT_EQ(talentOf(kZhaoYun, 3), kMight);
}

TEST_F(HeroTalents, AffordableThenSuitableThenExclusiveTalentsComeFirst) {
    // Prices are equal inside both groups, one 11018 for two talents and three 11015 for the
    // others. Price can therefore separate the groups but cannot order the talents within them.
    game.setTable("natural_skill_data", R"({"800101": {"cost": [[11018, 1]]}, "800201": {"cost": [[11018, 1]]},
        "800301": {"cost": [[11015, 3]]}, "800701": {"cost": [[11015, 3]]}, "800801": {"cost": [[11015, 3]]}})");
    Game().UI.openUI(UI::HeroGetTalentView, {kZhaoYun, 3});
    game.settle();
    // The name is looked up inside each cell, so the list follows the order of the cells.
    const std::vector<std::string> names = mapped(
        game.findAll("wt_talentItem"), [](const Ref<Widget>& cell) { return TestGame::text(cell->find("lab_name")); });
    EXPECT_THAT(names, ElementsAre("Might", "Vigour", "Ferocity", "Warding", "Bulwark"));
}

TEST_F(HeroTalents, ATalentIsRaisedOnceTheHeroHasTheStars) {
    Game().UI.openUI(UI::HeroUpTalentView, {kHuangZhong, 1});
    game.settle();
    // At 9 stars this hero is held back, so a limit mark takes the place of the button.
    EXPECT_FALSE(game.isVisible("btn_up"));
    EXPECT_TRUE(game.isVisible("img_limit"));

    Game().UI.openUI(UI::HeroUpTalentView, {kZhaoYun, 1});
    game.settle();
    tapAndSettle(game, "btn_up");
    EXPECT_EQ(talentOf(kZhaoYun, 1), 800304);
    EXPECT_TRUE(game.isOpen(UI::HeroUnlockSkillTipsView));

    // The view is opened again to show the talent just raised, which has no further level.
    Game().UI.openUI(UI::HeroUpTalentView, {kZhaoYun, 1});
    game.settle();
    EXPECT_FALSE(game.isVisible("btn_up"));
    EXPECT_EQ(game.text("lab_title"), "Highest Level");
}

TEST_F(HeroTalents, ForgettingCostsDiamonds) {
    const auto askToForget = [this] {
        Game().UI.openUI(UI::HeroUpTalentView, {kHuangZhong, 1});
        game.settle();
        tapAndSettle(game, "btn_forget");
        confirm(game);
    };
    // 39 and 40 enclose the price: one diamond short is refused before anything is sent, and
    // exactly 40 is enough.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 39);
    askToForget();
    EXPECT_TRUE(game.shows("enough diamonds"));
    EXPECT_TRUE(game.sent<CS_HERO_TALENT_FORGET>().empty());
    // The notice has to go before the second attempt, which opens the talent view anew.
    Game().UI.closeUI(UI::TipsMessageView);

    setPlayer(game, AttributeDefine::KING_DIAMOND, 40);
    askToForget();
    EXPECT_EQ(talentOf(kHuangZhong, 1), 0);
    EXPECT_FALSE(game.isOpen(UI::HeroUpTalentView));
}

TEST_F(HeroTalents, ARecastIntoADearerTalentCostsTheDifference) {
    Game().UI.openUI(UI::ChangeTalentView, {kZhaoYun, 1, 800103});
    game.settle();
    game.tap("btn_choose");
    EXPECT_TRUE(toasts("has this talent already"));

    // Of level 3, which holds 7 jades in all: at 30 in place of 10.
    game.tapText("Ferocity");
    // Seven jades at a difference of 30 - 10 = 20 make 140.
    EXPECT_THAT(textsOf(game, "lab_count").at(0), testing::EndsWith("/140"));
    game.tapText("Vigour");
    EXPECT_THAT(textsOf(game, "lab_count").at(0), testing::EndsWith("/5"));

    // The answer is about the talent that was asked for, not about the one that is looked at meanwhile.
    game.tap("btn_choose");
    // The taps here do not settle, so the selection moves on before the answer is dealt with.
    game.tapText("Might");
    fireGlobalEvent(Event::UpdatePeachSwornHero, {.id = kZhaoYun});
    // With the recast done, the price is gone and the view shows Vigour, although Might was tapped
    // last.
    EXPECT_FALSE(game.isVisible("wt_cost"));
    EXPECT_EQ(game.text("wt_talent.lab_name"), "Vigour");
}
