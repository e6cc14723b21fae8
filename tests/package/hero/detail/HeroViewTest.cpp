#include "core/Config.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideScreens.h"
#include "package/guide/model/GuideModel.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/detail/view/HeroView.h"
#include "package/hero/recycle/HeroRecycleProtocol.h"
#include "package/ornament/OrnamentEvents.h"
#include "package/swornhall/SwornHallEvents.h"
#include "standin/Server.h"
#include "standin/features/Heroes.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;
using testing::UnorderedElementsAre;

namespace {

/// The hero screen with the veteran's heroes.
class HeroScreen : public HeroFixture {
protected:
    void open(const char* id, std::vector<const char*> list = {}) {
        // The ids are turned into roster heroes in the order given, and that order is the one the
        // page buttons follow. Without a list the screen gets an empty one.
        heroes.openHeroView({.id = HeroId{id}, .list = mapped(list, [this](const char* each) {
                                                   return roster.getHeroById(HeroId{each});
                                               })});
        game.advance(1);
    }
    void chooseTab(std::string_view tab) { game.tap(std::string("lv_pageList.").append(tab)); }
    bool hasTab(std::string_view tab) { return game.isVisible(std::string("lv_pageList.").append(tab)); }
    /// The server reports the hero as changed.
    void change(const char* id, const std::function<void(ServerHero&)>& change) {
        // Works on a copy and puts it back, so the hero must exist in the session. A callback that
        // changes nothing is still useful: the hero is sent again, and the screen and his record
        // are refreshed.
        ServerHero hero = *standin::findHero(game.server().session(), HeroId{id});
        change(hero);
        standin::putHero(game.server().session(), hero);
        // A few frames for the update to reach the client and be drawn.
        game.frames(3);
    }
    /// Opens the hero at that step, and taps where the finger points until the guide ends.
    void followGuide(GuideId id, int step, const char* hero, std::initializer_list<const char*> targets) {
        const GuideController& guide = GuideController::get();
        // The switch and the guide's step have to be in place before the screen opens, as the
        // finger is expected right after.
        Config::get().showGuide = true;
        guide.getModel().updateData(id, step);
        open(hero);
        for (const char* target : targets) {
            // A failed ASSERT leaves this helper but not the test that called it, so the checks
            // after the call still run.
            ASSERT_TRUE(game.isOpen(UI::GuideView)) << target;
            // Taps a point on the screen and not the widget by name, because the guide's view is
            // open at that moment.
            game.tapAt(game.find(target)->getScreenRect().center());
            game.advance(1);
        }
        EXPECT_FALSE(guide.isGuiding(id));
    }
    int indexInChooser(const char* id) const {
        // Rebuilds the picker's order: five-star heroes of Wu without 118, who is being raised,
        // and 128, who fills the fixed slot. They are sorted by template and then by level.
        const HeroList listed =
            sortedBy(roster.getHeroListByStarCamp(5, CAMP::WU, {HeroId{"118"}, HeroId{"128"}}),
                     [](const Ref<HeroVo>& hero) { return std::pair(hero->getTid(), hero->getLevel()); });
        // An id that is not in the list fails here and does not lead to a tap on some other cell.
        return indexOf(mapped(listed, &HeroVo::getId), HeroId{id}).value();
    }
    // Dereferences the lookup, so it is for heroes known to be in the roster. One that may be gone
    // has to be looked up directly.
    const HeroVo& hero(const char* id) const { return *roster.getHeroById(HeroId{id}); }
};

}  // namespace

SCENARIO(HeroView) {
    HeroController::get().openHeroView({.id = HeroId{"107"}, .list = HeroController::get().getModel().getHeroList()});
}
SCENARIO(HeroView, .variant = "stars") {
    HeroController::get().openHeroView({.id = HeroId{"107"}});
    game.advance(1);
    game.tap("lv_pageList.btn_upstar");
}
SCENARIO(HeroView, .variant = "holy") {
    HeroController::get().openHeroView({.id = HeroId{"101"}});
    game.advance(1);
    game.tap("btn_holyequip");
}
SCENARIO(HeroView, .variant = "unfolded") {
    HeroController::get().openHeroView({.id = HeroId{"101"}});
    game.advance(1);
    game.tap("btn_state");
    game.tap("btn_showBaseBtn");
}
SCENARIO(HeroView, .variant = "material") {
    HeroController::get().openHeroView({.id = HeroId{"127"}});
}
SCENARIO(HeroView, .variant = "template") {
    HeroController::get().openHeroView({.tid = 30508, .star = 10});
}
SCENARIO(HeroView, .variant = "preview") {
    HeroController::get().openHeroView(
        {.id = HeroId{"114"}, .isSwornPreview = true, .swornHeroId = HeroId{"101"}, .swronPos = 2});
    game.advance(1);
    game.tap("btn_showBaseBtn");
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

TEST_F(HeroScreen, ARiseTellsNoGainThatWouldReadZero) {
    Game().UI.openUI(UI::HeroFightUpEffectView, {.addFight = 239, .addAttrList = {{100, 62.9}, {103, 0.4}}});
    game.frames(1);
    // The fraction is cut off and not rounded: 62.9 reads +62, and 0.4 would read +0, so its line
    // is left out.
    EXPECT_TRUE(game.shows("+62"));
    EXPECT_FALSE(game.shows("+0"));
}

TEST_F(HeroScreen, TheBagLeadsToAHeroWhoGrowsAndThenToTheNextOne) {
    // One step raises the cap from 30 to 40, which gives the long press enough levels to climb.
    change("121", [](ServerHero& hero) { hero.hero_step = 1; });
    tapAndSettle(game, "btn_hero");
    game.tap("wt_camps.img4");
    const std::vector<std::string> levels = textsOf(game, "wt_cell");
    // The second cell from the end, so that there is still a hero to the right to page to later.
    // The texts above serve to count the cells.
    tapAndSettle(game, "wt_cell", static_cast<int>(levels.size()) - 2);
    ASSERT_EQ(game.text("wt_main.lab_name"), hero("121").getName());
    ASSERT_EQ(game.text("lab_level"), "1/40");
    EXPECT_EQ(game.text("wt_levelPage.btn_uplevel"), "Level Up +5");
    // A further firing at the cap offers the step, and so does letting go.
    game.longPress(game.find("wt_levelPage.btn_uplevel"), 8);
    // From level 1 to the cap of 40 are 39 levels: seven requests of 5 make 35, and the last one
    // is cut to the 4 that remain.
    EXPECT_THAT(mapped(game.sent<CS_HERO_LVL_UPGRADE>(), &CS_HERO_LVL_UPGRADE::levels),
                ElementsAre(5, 5, 5, 5, 5, 5, 5, 4));
    EXPECT_EQ(hero("121").getLevel(), 40);
    EXPECT_TRUE(game.isOpen(UI::HeroUpStepTipsView));
    EXPECT_TRUE(game.shows("Level cap: 40"));

    // The skill's name is read while the step dialog is open, since it is needed after that dialog
    // has gone.
    const std::string skill = game.text("lab_skill");
    tapAndSettle(game, "btn_choose");
    EXPECT_EQ(hero("121").getStep(), 2);
    EXPECT_TRUE(game.isOpen(UI::HeroUpStepResultView));
    EXPECT_EQ(game.text("wt_levelPage.lab_level"), "40/50");
    // The skill that the step unlocks is announced when the result closes.
    Game().UI.closeUI(UI::HeroUpStepResultView);
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::HeroUnlockSkillTipsView) && game.shows(skill));
    Game().UI.closeUI(UI::HeroUnlockSkillTipsView);
    game.settle();

    tapAndSettle(game, "btn_pageRight");
    EXPECT_EQ(game.text("wt_main.lab_name"), hero("126").getName());
    // The same button works both ways: the first tap fills four slots, the second empties them.
    for (const int worn : {4, 0}) {
        tapAndSettle(game, "btn_putin");
        EXPECT_EQ(std::ranges::count_if(HeroDefine::kEquipSlots,
                                        [this](int slot) { return hero("126").getEquipTid(slot) != 0; }),
                  worn);
    }
}

TEST_F(HeroScreen, ALevelThatCannotBePaidLeadsToTheSources) {
    open("107");
    EXPECT_EQ(game.text("wt_levelPage.btn_uplevel"), "Level Up +1");
    // When both are short, hero experience goes first.
    using Money = std::pair<AttributeDefine, std::string>;
    // Coins stay at 0 when the second round takes the experience away too, so that round is the
    // one where both are short.
    for (const auto& [money, name] :
         {Money{AttributeDefine::KING_COIN, "Coins"}, {AttributeDefine::KING_HERO_EXP, "Hero EXP"}}) {
        setPlayer(game, money, 0);
        // Nothing about the hero changes; sending him again makes the button read the new amounts.
        change("107", [](ServerHero&) {});
        EXPECT_EQ(game.text("wt_levelPage.btn_uplevel"), "Level Up");
        tapAndSettle(game, "wt_levelPage.btn_uplevel");
        EXPECT_TRUE(game.isOpen(UI::ProItemSourceView) && game.shows(name));
        Game().UI.closeUI(UI::ProItemSourceView);
    }
    // Neither round may have asked the server for a level.
    EXPECT_THAT(game.sent<CS_HERO_LVL_UPGRADE>(), IsEmpty());
}

TEST_F(HeroScreen, PagesThroughTheOpenersListAndKeepsThePage) {
    // 107 stands second of four, so one step to the left reaches the beginning of the list, where
    // the left button disappears.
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
    // The fourth and last hero has a star tab again, yet the level page is kept and the right
    // button is gone.
    game.tap("btn_pageRight");
    EXPECT_TRUE(game.isVisible("wt_levelPage"));
    EXPECT_FALSE(game.isVisible("btn_pageRight"));
}

TEST_F(HeroScreen, AHeroThatHasLeftTheRosterStaysAsItWas) {
    open("121", {"120", "121", "122"});
    standin::takeHeroes(game.server().session(), {HeroId{"121"}});
    game.frames(3);
    // The event comes after the removal has arrived, so the screen has to handle it without a
    // roster entry for its hero.
    fireGlobalEvent(Event::UpateHeadFrame);
    EXPECT_EQ(game.text("lab_level"), "1/30");
    // It has left the list too: the next step begins with the first that remains.
    game.tap("btn_pageRight");
    // The list ran 120, 121, 122, so simply moving on from the old position would have given 122.
    EXPECT_EQ(game.text("wt_main.lab_name"), hero("120").getName());
}

TEST_F(HeroScreen, AStarUpTakesTheHeroesThatThePlayerChooses) {
    open("118");
    chooseTab("btn_upstar");
    // The one copy is chosen already. The other slot is the player's to fill.
    EXPECT_THAT(textsOf(game, "lab_num"), ElementsAre("1/1", "0/3"));
    game.tap("wt_normal.btn_upstar");
    EXPECT_TRUE(toasts("still missing"));
    EXPECT_THAT(game.sent<CS_HERO_STAR_UPGRADE>(), IsEmpty());

    // Among the five-star heroes of Wu one stands in a line-up; he can be taken out of it and then be chosen.
    tapAndSettle(game, "wt_res2");
    // 115 is listed twice because he is the one in a line-up: his first tap brings the question
    // and frees him, the second chooses him. That makes three heroes for 0/3.
    for (const char* id : {"114", "115", "115", "119"}) {
        tapAndSettle(game, "sc_item", indexInChooser(id));
        if (game.shows("Sky")) confirm(game);
    }
    tapAndSettle(game, "btn_choose");
    EXPECT_THAT(textsOf(game, "lab_num"), ElementsAre("1/1", "3/3"));

    tapAndSettle(game, "wt_normal.btn_upstar");
    const auto request = game.sent<CS_HERO_STAR_UPGRADE>().at(0);
    EXPECT_THAT(request.fixedMaterials, ElementsAre(HeroId{"128"}));
    // The order of the free slot's heroes does not matter here, so they are compared as a set.
    EXPECT_THAT(request.otherMaterials, UnorderedElementsAre(HeroId{"114"}, HeroId{"115"}, HeroId{"119"}));
    EXPECT_EQ(hero("118").getStar(), 6);
    EXPECT_TRUE(game.isOpen(UI::HeroUpStarResultView));
    // The heroes given as material are used up and leave the roster.
    EXPECT_FALSE(roster.getHeroById(HeroId{"114"}));
}

TEST_F(HeroScreen, TheAutomaticChoiceSparesLockedHeroesAndThoseOfOtherSlots) {
    // The last number of a hero entry is how many are wanted: two of 30510 and one other, which
    // the page shows as 1/2 and 0/1. The 20,000 appears as 20K.
    game.setTable("hero_star_config", R"({"1": {"hero_id": 20501, "star": 6, "fixed_hero": [[30510, 5, 2]],
        "other_hero": [[5, 3, 1]], "cost": [[10001, 20000]]}})");
    change("116", [](ServerHero& hero) { hero.is_lock = 1; });
    // Three heroes can fill the first slot: 116, who is locked, 117 at level 3 and 140 at level 7.
    // Two are wanted and the lowest come first, so 116 and 117 are considered, 116 is spared, and
    // 140 is not moved up: 1/2.
    change("117", [](ServerHero& hero) { hero.hero_level = 3; });
    standin::putHero(game.server().session(),
                     {.id = HeroId{"140"}, .hero_tid = 30510, .hero_level = 7, .hero_star = 5});
    // 113 himself stays as he is; sending him again makes his record take up the new table row.
    change("113", [](ServerHero&) {});
    open("113");
    chooseTab("btn_upstar");
    // The locked one is the lowest, and no higher one stands in for him; but there are enough to fill the slot.
    EXPECT_THAT(textsOf(game, "lab_num"), ElementsAre("1/2", "0/1", "12K/20K"));
    EXPECT_TRUE(hasRedDot(game.find("wt_res1")));

    // The third is given to the other slot, and stays there when the page chooses again.
    tapAndSettle(game, "wt_res2");
    tapAndSettle(game, "sc_item", 1);
    tapAndSettle(game, "btn_choose");
    // Choosing the tab again makes the page repeat its automatic choice, which must not take back
    // the hero just given away.
    chooseTab("btn_upstar");
    EXPECT_THAT(textsOf(game, "lab_num"), ElementsAre("1/2", "1/1", "12K/20K"));
    tapAndSettle(game, "wt_res1");
    // Of the three candidates one now belongs to the other slot, so two are offered.
    EXPECT_EQ(game.findAll("wt_has").size(), 2);
}

TEST_F(HeroScreen, ARefusedStarUpCanBeTriedAgainAtOnce) {
    // The row asks for no heroes and no coins, so nothing can be missing and the tap goes straight
    // to the server.
    game.setTable("hero_star_config", R"({"1": {"hero_id": 20501, "star": 6}})");
    // Takes the place of the usual handler: it answers with the hero's id and changes nothing in
    // the session, so he keeps his stars.
    game.server().on<CS_HERO_STAR_UPGRADE>([](standin::Session& session, const CS_HERO_STAR_UPGRADE& request) {
        session.send(SC_HERO_STAR_UPGRADE{request.heroId});
    });
    change("113", [](ServerHero&) {});
    open("113");
    chooseTab("btn_upstar");
    for (int requests : {1, 2}) {
        tapAndSettle(game, "wt_normal.btn_upstar");
        // The second round counts 2 just when the first answer has released the button.
        EXPECT_EQ(std::ssize(game.sent<CS_HERO_STAR_UPGRADE>()), requests);
    }
}

TEST_F(HeroScreen, ALockedStarTabTellsWhatItWaitsFor) {
    // Three ranges are involved: at level 110 the tab is hidden, at 130 it is shown gray and a tap
    // explains the wait, and at 150 it would open.
    setPlayer(game, AttributeDefine::KING_LEVEL, 130);
    open("103");
    EXPECT_TRUE(game.find("lv_pageList.btn_upstar")->isGray());
    chooseTab("btn_upstar");
    EXPECT_TRUE(toasts("Reach level 150 for 12 stars."));
    EXPECT_TRUE(game.isVisible("wt_levelPage"));

    setPlayer(game, AttributeDefine::KING_LEVEL, 110);
    // Sends the hero again so that the tabs are laid out for the lower level.
    change("103", [](ServerHero&) {});
    EXPECT_FALSE(hasTab("btn_upstar"));
}

TEST_F(HeroScreen, OneKeyPutsOnTheBestEquipmentAndTakesItOff) {
    // One piece is worn already, in slot 2. The request may therefore name just 1, 3 and 4, while
    // taking off names all four.
    change("114", [](ServerHero& hero) { hero.hero_equip_list = {{2, 40118}}; });
    open("114");
    EXPECT_EQ(game.text("btn_putin"), "Best Gear");
    game.tap("btn_putin");
    const auto put = game.sent<CS_SET_HERO_EQUIP>();
    // ASSERT and not EXPECT, as the next line reads the first element.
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
    // Nobody of the sworn hall can be reset.
    open("107");
    EXPECT_FALSE(game.isVisible("btn_resetHero"));
    // While folded, the state button carries the dot for what is hidden behind it; once unfolded
    // it no longer does.
    EXPECT_TRUE(hasRedDot(game.find("btn_state")));
    game.tap("btn_state");
    EXPECT_EQ(game.text("lab_state"), "Hide");
    EXPECT_TRUE(game.isVisible("btn_resetHero"));
    EXPECT_FALSE(hasRedDot(game.find("btn_state")));
    // An empty change redraws the screen, which puts the buttons back to folded.
    change("107", [](ServerHero&) {});
    EXPECT_EQ(game.text("lab_state"), "Show");
    EXPECT_FALSE(game.isVisible("btn_resetHero"));

    // Hero 120 has the reset button alone, so it is shown at once and there is no state button.
    open("120");
    EXPECT_FALSE(game.isVisible("btn_state"));
    game.tap("btn_resetHero");
    EXPECT_THAT(game.sent<CS_HERO_BACK_PREVIEW>(), SizeIs(1));
}

TEST_F(HeroScreen, AStepThatLacksOnlyCoinsLeadsToTheStones) {
    // Without a step the cap is 30, so at level 30 the level button opens the step dialog.
    change("121", [](ServerHero& hero) { hero.hero_level = 30; });
    setPlayer(game, AttributeDefine::KING_COIN, 100);
    open("121");
    tapAndSettle(game, "wt_levelPage.btn_uplevel");
    tapAndSettle(game, "btn_choose");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView) && game.shows("Advance Stone"));
    // The sources open on top of the dialog, which stays, so the player comes back to the step.
    EXPECT_TRUE(game.isOpen(UI::HeroUpStepTipsView));
}

TEST_F(HeroScreen, TheDotOfAnEmptyTalentIsSeenOnce) {
    open("109");
    ASSERT_TRUE(hasRedDot(game.find("btn_uptalent")));
    // Listening begins after the screen has opened, so that just the events of the two tab changes
    // are counted.
    events.hear(Event::UpdateMainUIHeroBtnRed);
    chooseTab("btn_uptalent");
    chooseTab("btn_uplevel");
    // Of the two tab changes, one is a visit to the talents, and that alone accounts for the
    // single event.
    EXPECT_THAT(events.take(), SizeIs(1));
    EXPECT_FALSE(hasRedDot(game.find("btn_uptalent")));
}

TEST_F(HeroScreen, SlotsThatCannotBeFilledSayWhy) {
    open("114");
    game.tap("sc_slot5");
    EXPECT_TRUE(toasts("Opens at level 100"));
    // The second reason comes from the hero, not the slot: 127 serves as material and cannot wear
    // anything.
    open("127");
    game.tap("sc_slot1");
    EXPECT_TRUE(toasts("Not open yet"));
    game.advance(6);
    EXPECT_EQ(game.find("sc_slot1")->getScale(), 1) << "all slots grow for a while";
}

TEST_F(HeroScreen, AGuideUnfoldsTheAddOnsAndEndsAtItsOwn) {
    // The first tap unfolds the buttons, because the guide's second target is hidden until then.
    followGuide(GuideId::DestinyGuide, 3, "101", {"btn_state", "btn_destiny"});
    EXPECT_TRUE(game.isOpen(UI::HeroDestinyView));
}

TEST_F(HeroScreen, TheWayToBecomeStrongerEndsAtTheNextBattle) {
    // The first tap is a real level-up, which the count below confirms; the second one ends the
    // guide.
    followGuide(GuideId::ToBeStronger, 4, "107", {"wt_levelPage.btn_uplevel", "btn_challenge"});
    EXPECT_THAT(game.sent<CS_HERO_LVL_UPGRADE>(), SizeIs(1));
}

TEST_F(HeroScreen, ATemplateIsOnlyLookedAt) {
    // There is no hero id here, just a template and a star, so nothing in the roster stands behind
    // the screen and the buttons for growing are absent.
    heroes.openHeroView({.tid = 30508, .star = 10});
    game.advance(1);
    EXPECT_EQ(game.text("lab_level"), "255/255");
    EXPECT_FALSE(game.isVisible("wt_equip"));
    EXPECT_FALSE(hasTab("btn_uplevel"));
    EXPECT_FALSE(game.isVisible("btn_showBaseBtn"));
    EXPECT_TRUE(game.isVisible("btn_collect"));
}

TEST_F(HeroScreen, ThePreviewOfASwornHeroShowsWhatItsLeaderLends) {
    // A leader without a piece lends none.
    for (const auto* id : {"101", "107"}) change(id, [](ServerHero& hero) { hero.hero_equip_list = {}; });
    heroes.openHeroView({.id = HeroId{"107"}, .isSwornPreview = true, .swornHeroId = HeroId{"101"}, .swronPos = 2});
    game.advance(1);
    EXPECT_FALSE(hasTab("btn_upstar"));
    EXPECT_FALSE(game.isVisible("btn_putin"));
    const std::string before = game.text("blab_fight");
    // Right leader and hero but position 3, while the screen was opened for position 2, so the 555
    // is ignored. The same message for position 2 is taken over.
    fireGlobalEvent(Event::PeachSwornPreviewInfo, {HeroId{"101"}, 3, HeroId{"107"}, 555});
    EXPECT_EQ(game.text("blab_fight"), before);
    fireGlobalEvent(Event::PeachSwornPreviewInfo, {HeroId{"101"}, 2, HeroId{"107"}, 555});
    EXPECT_EQ(game.text("blab_fight"), "555");
    EXPECT_FALSE(hasRedDot(game.find("sc_slot1")));
    game.tap("sc_slot1");
    EXPECT_TRUE(toasts("This slot waits for the sworn leader's gear"));
}
