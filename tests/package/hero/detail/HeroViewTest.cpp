#include "package/fashion/FashionEvents.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/recycle/HeroRecycleProtocol.h"
#include "package/swornhall/SwornHallEvents.h"
#include "standin/Server.h"
#include "standin/features/Heroes.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

/// The hero screen with the veteran's heroes.
class HeroScreen : public HeroFixture {
protected:
    void open(const char* id, std::vector<const char*> list = {}) {
        heroes.openHeroView({.id = HeroId{id}, .list = mapped(list, [this](const char* each) {
                                                   return roster.getHeroById(HeroId{each});
                                               })});
        game.advance(1);
    }
    void chooseTab(std::string_view tab) { game.tap(std::string("lv_pageList.").append(tab)); }
    bool hasTab(std::string_view tab) { return game.isVisible(std::string("lv_pageList.").append(tab)); }
    /// The server reports the hero as changed.
    void change(const char* id, const std::function<void(ServerHero&)>& change) {
        ServerHero hero = *standin::findHero(game.server().session(), HeroId{id});
        change(hero);
        standin::putHero(game.server().session(), hero);
        game.frames(3);
    }
    const HeroVo& hero(const char* id) const { return *roster.getHeroById(HeroId{id}); }
};

}  // namespace

SCENARIO(HeroView) {
    HeroController::get().openHeroView({.id = HeroId{"107"}, .list = HeroController::get().getModel().getHeroList()});
}
SCENARIO(HeroUpStepTipsView) {
    Game().UI.openUI(UI::HeroUpStepTipsView, HeroId{"114"});
}
SCENARIO(HeroUpStepResultView) {
    Game().UI.openUI(UI::HeroUpStepResultView, HeroId{"113"});
}
SCENARIO(HeroUpStarResultView) {
    Game().UI.openUI(UI::HeroUpStarResultView, HeroId{"107"});
}
SCENARIO(HeroFightUpEffectView) {
    Game().UI.openUI(UI::HeroFightUpEffectView,
                     {.oldFight = 84'817, .addFight = 1'250, .addAttrList = {{100, 120}, {102, 860.5}, {103, 0}}});
}

TEST_F(HeroScreen, AHeldButtonRaisesTheLevelToItsCapAndThenOffersTheStep) {
    open("121");
    ASSERT_EQ(game.text("lab_level"), "1/30");
    EXPECT_EQ(game.text("wt_levelPage.btn_uplevel"), "Level Up +5");
    // Six times five levels from 1 reach the cap of 30. A further firing offers the step, and so does letting go.
    game.longPress(game.find("wt_levelPage.btn_uplevel"), 8);
    EXPECT_THAT(mapped(game.sent<CS_HERO_LVL_UPGRADE>(), &CS_HERO_LVL_UPGRADE::levels), ElementsAre(5, 5, 5, 5, 5, 4));
    EXPECT_EQ(hero("121").getLevel(), 30);
    EXPECT_TRUE(game.isOpen(UI::HeroUpStepTipsView));
    EXPECT_TRUE(game.shows("Level cap: 30"));

    tapAndSettle(game, "btn_choose");
    EXPECT_EQ(hero("121").getStep(), 1);
    EXPECT_TRUE(game.isOpen(UI::HeroUpStepResultView));
    EXPECT_EQ(game.text("wt_levelPage.lab_level"), "30/40");
}

TEST_F(HeroScreen, ALevelThatCannotBePaidLeadsToTheSources) {
    open("107");
    EXPECT_EQ(game.text("wt_levelPage.btn_uplevel"), "Level Up +1");
    // When both are short, hero experience goes first.
    using Money = std::pair<AttributeDefine, std::string>;
    for (const auto& [money, name] :
         {Money{AttributeDefine::KING_COIN, "Coins"}, {AttributeDefine::KING_HERO_EXP, "Hero EXP"}}) {
        setPlayer(game, money, 0);
        change("107", [](ServerHero&) {});
        EXPECT_EQ(game.text("wt_levelPage.btn_uplevel"), "Level Up");
        tapAndSettle(game, "wt_levelPage.btn_uplevel");
        EXPECT_TRUE(game.isOpen(UI::ProItemSourceView) && game.shows(name));
        Game().UI.closeUI(UI::ProItemSourceView);
    }
    EXPECT_THAT(game.sent<CS_HERO_LVL_UPGRADE>(), IsEmpty());
}

TEST_F(HeroScreen, PagesThroughTheOpenersListAndKeepsThePage) {
    open("107", {"104", "107", "127", "111"});
    chooseTab("btn_upstar");
    game.tap("btn_pageLeft");
    EXPECT_EQ(game.text("wt_main.lab_name"), hero("104").getName());
    EXPECT_FALSE(game.isVisible("btn_pageLeft"));
    EXPECT_TRUE(game.isVisible("wt_starPage"));

    // A hero that only serves as material has no tabs, so the level page shows; and it stays with the next hero.
    game.tap("btn_pageRight");
    game.tap("btn_pageRight");
    EXPECT_EQ(game.text("blab_fight"), "1");
    EXPECT_FALSE(hasTab("btn_upstar"));
    game.tap("btn_pageRight");
    EXPECT_TRUE(game.isVisible("wt_levelPage"));
    EXPECT_FALSE(game.isVisible("btn_pageRight"));
}

TEST_F(HeroScreen, AHeroThatHasLeftTheRosterStaysAsItWas) {
    open("121", {"120", "121", "122"});
    standin::takeHeroes(game.server().session(), {HeroId{"121"}});
    game.frames(3);
    fireGlobalEvent(Event::UpateHeadFrame);
    EXPECT_EQ(game.text("lab_level"), "1/30");
    // It has left the list too: the next step begins with the first that remains.
    game.tap("btn_pageRight");
    EXPECT_EQ(game.text("wt_main.lab_name"), hero("120").getName());
}

TEST_F(HeroScreen, OneKeyPutsOnTheBestEquipmentAndTakesItOff) {
    change("114", [](ServerHero& hero) { hero.hero_equip_list = {{2, 40118}}; });
    open("114");
    EXPECT_EQ(game.text("btn_putin"), "Best Gear");
    game.tap("btn_putin");
    const auto put = game.sent<CS_SET_HERO_EQUIP>();
    ASSERT_THAT(put, SizeIs(1));
    EXPECT_THAT(mapped(put[0].entries, &HeroEquipChoice::pos), ElementsAre(1, 3, 4));
    EXPECT_FALSE(hasRedDot(game.find("btn_putin")));

    EXPECT_EQ(game.text("btn_putin"), "Take All Off");
    game.tap("btn_putin");
    EXPECT_EQ(game.lastSent<CS_UNSET_HERO_EQUIP>(), R"({"heroId":"114","positions":[1,2,3,4]})");
    EXPECT_EQ(hero("114").getEquipTid(1), 0);
    EXPECT_EQ(game.text("btn_putin"), "Best Gear");
}

TEST_F(HeroScreen, ALoneButtonNeedsNoFoldingAndARedrawFolds) {
    open("101");
    EXPECT_FALSE(game.isVisible("btn_resetHero"));
    EXPECT_TRUE(hasRedDot(game.find("btn_state")));
    game.tap("btn_state");
    EXPECT_EQ(game.text("lab_state"), "Hide");
    EXPECT_TRUE(game.isVisible("btn_resetHero"));
    EXPECT_FALSE(hasRedDot(game.find("btn_state")));
    change("101", [](ServerHero&) {});
    EXPECT_EQ(game.text("lab_state"), "Add-ons");
    EXPECT_FALSE(game.isVisible("btn_resetHero"));

    open("120");
    EXPECT_FALSE(game.isVisible("btn_state"));
    game.tap("btn_resetHero");
    EXPECT_THAT(game.sent<CS_HERO_BACK_PREVIEW>(), SizeIs(1));
}

TEST_F(HeroScreen, ATemplateIsOnlyLookedAt) {
    heroes.openHeroView({.tid = 30508, .star = 10});
    game.advance(1);
    EXPECT_EQ(game.text("lab_level"), "255/255");
    EXPECT_FALSE(game.isVisible("wt_equip"));
    EXPECT_FALSE(hasTab("btn_uplevel"));
    EXPECT_FALSE(game.isVisible("btn_showBaseBtn"));
    EXPECT_TRUE(game.isVisible("btn_collect"));
}

TEST_F(HeroScreen, ThePreviewOfASwornHeroShowsTheFightPowerThatWasAskedFor) {
    heroes.openHeroView({.id = HeroId{"107"}, .isSwornPreview = true, .swornHeroId = HeroId{"101"}, .swronPos = 2});
    game.advance(1);
    EXPECT_FALSE(hasTab("btn_upstar"));
    EXPECT_FALSE(game.isVisible("btn_putin"));
    const std::string before = game.text("blab_fight");
    fireGlobalEvent(Event::PeachSwornPreviewInfo, {HeroId{"101"}, 3, HeroId{"107"}, 555});
    EXPECT_EQ(game.text("blab_fight"), before);
    fireGlobalEvent(Event::PeachSwornPreviewInfo, {HeroId{"101"}, 2, HeroId{"107"}, 555});
    EXPECT_EQ(game.text("blab_fight"), "555");
}
