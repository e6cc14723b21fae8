/*
 * Walks the totems through their screens: from one hero's belt to another's, up a step and back by
 * a reset, and to the points where growth is refused. A tap on the belt opens the list when it is
 * empty and the totem itself when it is filled, so the tests pick the hero first. Outcomes are
 * read from the model as well as from the screen, because a button can change its meaning from one
 * screen to the next.
 */
#include "package/hero/HeroFixture.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/companion/HeroCompanionScreens.h"
#include "package/hero/companion/model/HeroCompanionModel.h"
#include "package/hero/companion/model/vo/TotemVo.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

/// The first wears the tiger totem, and the second none.
const HeroId kZhaoYun{"101"}, kGuanYu{"102"};
constexpr int kTiger = 1, kTortoise = 2;

HeroCompanionController& companions() {
    return HeroCompanionController::get();
}

Ref<TotemVo> totemOf(int type) {
    // Types start at 1 and the list at 0, so this holds as long as the list follows the order of
    // the types without gaps.
    return companions().getModel().getTotemList().at(type - 1);
}

class Totems : public HeroFixture {
protected:
    /// By the place in the hero bag.
    void openHero(int place) {
        tapAndSettle(game, "btn_hero");
        tapAndSettle(game, "wt_cell", place);
    }
    HeroId wearerOf(int type) const { return totemOf(type)->getHeroId(); }
};

}  // namespace

SCENARIO(TotemListView) {
    companions().openTotemListView(HeroController::get().getModel().getHeroById(kGuanYu));
}

SCENARIO(TotemListView, .variant = "none") {
    Game().doBackLogin();
    game.enter("newcomer");
    companions().openTotemListView(HeroController::get().getModel().getHeroById(HeroId{"101"}));
}

SCENARIO(TotemDetailView) {
    companions().openTotemDetailView(totemOf(kTiger));
}

SCENARIO(TotemDetailView, .variant = "top") {
    game.push(SC_SEND_TOTEM_INFO{.list = {{kTortoise, 7, 3, kZhaoYun}}});
    game.advance(3);
    companions().openTotemDetailView(totemOf(kTortoise));
}

SCENARIO(TotemDetailView, .variant = "lent") {
    companions().openTotemDetailView(totemOf(kTiger), true);
}

SCENARIO(TotemUpView, .variant = "level") {
    companions().openTotemUpView(totemOf(kTortoise));
}

SCENARIO(TotemUpView, .variant = "step") {
    companions().openTotemUpView(totemOf(kTiger));
}

SCENARIO(TotemTipsView) {
    HeroController::get().openTotemTipsView(kTiger, 5, 2, kZhaoYun);
}

TEST_F(Totems, ATotemGoesFromTheBeltOfOneHeroToAnother) {
    openHero(1);
    tapAndSettle(game, "sc_totem");
    // The tiger is worn by another hero, and the tortoise by nobody.
    EXPECT_EQ(game.findAll("btn_change").size(), 1);
    EXPECT_EQ(game.findAll("btn_equip").size(), 1);
    tapAndSettle(game, "btn_equip");
    EXPECT_FALSE(game.isOpen(UI::TotemListView));
    EXPECT_EQ(wearerOf(kTortoise), kGuanYu);

    tapAndSettle(game, "sc_totem");
    tapAndSettle(game, "btn_change");
    EXPECT_TRUE(game.isOpen(UI::TotemListView));
    // The path names the list, since the btn_change tapped just before was on the totem's own
    // screen.
    tapAndSettle(game, "pgv_activeList.btn_change");
    EXPECT_EQ(wearerOf(kTiger), kGuanYu);
    // A hero wears one totem at a time, so taking the tiger from the other hero sets the tortoise
    // free.
    EXPECT_FALSE(wearerOf(kTortoise));

    tapAndSettle(game, "sc_totem");
    tapAndSettle(game, "btn_putdown");
    EXPECT_FALSE(wearerOf(kTiger));
}

TEST_F(Totems, ATotemRisesByAStepAndIsReset) {
    openHero(0);
    tapAndSettle(game, "sc_totem");
    EXPECT_EQ(game.text("btn_levelup"), "Step Up");
    // The first tap leads from the totem to the growth screen, which names the present step and
    // the next. The second tap takes the step, after which a level is due and one step name
    // remains.
    tapAndSettle(game, "btn_levelup");
    EXPECT_FALSE(game.isOpen(UI::TotemDetailView));
    EXPECT_THAT(textsOf(game, "lab_step"), ElementsAre("Mortal", "Spirit"));

    tapAndSettle(game, "btn_levelup");
    EXPECT_EQ(totemOf(kTiger)->getStep(), 2);
    EXPECT_EQ(game.text("btn_levelup"), "Level Up");
    EXPECT_THAT(textsOf(game, "lab_step"), ElementsAre("Spirit"));

    tapAndSettle(game, "btn_reset");
    EXPECT_TRUE(game.shows("Reset this totem?"));
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(totemOf(kTiger)->getStep(), 1);
    EXPECT_EQ(totemOf(kTiger)->getLv(), 1);
    // The reset takes back step and level, but not the wearer.
    EXPECT_EQ(wearerOf(kTiger), kZhaoYun);
}

TEST_F(Totems, OfTwoShortMaterialsTheLastIsSought) {
    // The row for level 4 keeps level 3 from being the last of its step. Both costs are out of
    // reach, and item 10444, second in the list, is the one sought.
    game.setTable("totem_type_config", R"({"1": {"name": 920023, "des": 920023, "totem_attribute": [
        {"step": 1, "lv": 3, "expend": [[1, 999999999999], [10444, 99999]]}, {"step": 1, "lv": 4}]}})");
    const auto totem = make<TotemVo>(1);
    totem->parseServerData({1, 3, 1});
    companions().openTotemUpView(totem);
    game.settle();
    game.tap("btn_levelup");
    EXPECT_TRUE(toasts("short of material"));
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    EXPECT_TRUE(game.shows("Spirit Jade"));
    EXPECT_TRUE(game.sent<CS_TOTEM_UP>().empty());
}

TEST_F(Totems, AtTheTopTheGrowthScreenGivesWayToTheTotem) {
    game.push(SC_SEND_TOTEM_INFO{.list = {{kTortoise, 7, 3, kZhaoYun}}});
    game.advance(3);
    // Growth is asked for a totem that has none left, so its own screen comes up instead. There a
    // mark replaces the button for growing, and the reset is still offered.
    companions().openTotemUpView(totemOf(kTortoise));
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::TotemUpView));
    EXPECT_TRUE(game.isOpen(UI::TotemDetailView));
    EXPECT_TRUE(game.isVisible("img_max"));
    EXPECT_TRUE(game.isVisible("btn_reset"));
    EXPECT_FALSE(game.isVisible("btn_levelup"));
}
