/*
 * Plays the screen where heroes are resolved for shards, displaced into another hero, or set back
 * in stars, and the reset on a hero's own screen. The scenarios bring the screens into states
 * worth a picture. The tests tap through the same steps and then compare the roster, the bag and
 * the sent requests. Where the timing of an answer matters, the server is told to ignore a request
 * and the test pushes the answer itself.
 */
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/recycle/HeroRecycleController.h"
#include "package/hero/recycle/HeroRecycleScreens.h"
#include "standin/Server.h"
#include "standin/features/Heroes.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

// giveGreatHeroes adds 140 and 141. The other two have to be in the fixture's roster already.
const HeroId kSunCe{"109"}, kXiahouDun{"140"}, kTaishiCi{"141"}, kZhugeLiang{"107"};
constexpr int kResolveItem = 37008;

/// The veteran's own are all in his line-ups.
void giveGreatHeroes(TestGame& game) {
    // The heroes are put into the server's session, not into the roster, so the game has to settle
    // before a test can find them by id.
    standin::Session& session = game.server().session();
    standin::putHero(session, {.id = kXiahouDun, .hero_tid = 20501, .hero_level = 230, .hero_star = 11});
    standin::putHero(session, {.id = kTaishiCi, .hero_tid = 10505, .hero_level = 140, .hero_star = 10});
    game.settle();
}

class HeroDisplace : public HeroFixture {
protected:
    HeroDisplace() { giveGreatHeroes(game); }
    /// From the city.
    void open(int tab) {
        tap("btn_displace");
        // The screen opens on tab 1, so that tab needs no tap.
        if (tab > 1) tap(fmt::format("sc_tab{}", tab));
    }
    void tap(std::string_view name, int index = 0) { tapAndSettle(game, name, index); }
    /// In the chooser behind the slot.
    void choose(std::initializer_list<int> cells) {
        tap("wt_slot");
        for (const int cell : cells) tap("pgv1.sc_item", cell);
        tap("btn_choose");
    }
    // The confirmation leaves time to reflect, so the clock has to move before the answer.
    void agreeInTime() {
        game.advance(5);
        confirm(game);
    }
};

}  // namespace

SCENARIO(HeroDisplaceView) {
    const auto choose = [&game] {
        tapAndSettle(game, "wt_slot");
        tapAndSettle(game, "sc_item");
        tapAndSettle(game, "btn_choose");
    };
    giveGreatHeroes(game);
    HeroController::get().openHeroDisplaceView(1);
    game.settle();
    choose();
    game.shot("HeroDisplaceView-resolve");
    tapAndSettle(game, "sc_tab2");
    // On this tab a hero is picked from the list first, and the slot then takes the fodder for
    // him.
    tapAndSettle(game, "sc_item");
    choose();
    game.shot("HeroDisplaceView-displace");
    tapAndSettle(game, "sc_tab3");
    game.shot("HeroDisplaceView-nobody");
    choose();
}

SCENARIO(HeroDisplaceChooseView) {
    giveGreatHeroes(game);
    Game().UI.openUI(UI::HeroDisplaceChooseView,
                     {.source = HeroDisplaceChooseArgs::Source::Fodder, .chooseId = kXiahouDun});
}

SCENARIO(HeroDisplaceResultView) {
    giveGreatHeroes(game);
    Game().UI.openUI(UI::HeroDisplaceResultView, {kXiahouDun, 20507});
}

SCENARIO(HeroBackTipsView) {
    giveGreatHeroes(game);
    // The first entry is the hero himself, down to 9 stars at level 205. The second has an empty
    // id because it stands for a hero that is yet to be given: 5 stars, level 1.
    const std::vector<ReturnedHero> heroes{{kXiahouDun, 20501, 9, 205}, {{}, 20501, 5, 1}};
    Game().UI.openUI(UI::HeroBackTipsView, {heroes, {{.tid = 11, .num = 500}}, kXiahouDun, 2});
}

SCENARIO(HeroResetView) {
    // Asking for the preview is enough, since its answer opens the screen.
    HeroRecycleController::get().CSHeroBackPreview(HeroBackKind::Reset, kZhugeLiang);
}

TEST_F(HeroDisplace, AResolvedHeroLeavesHisShards) {
    open(1);
    tap("btn_resolve");
    EXPECT_TRUE(toasts("Choose a hero"));
    choose({0});
    tap("btn_resolve");
    EXPECT_FALSE(roster.getHeroById(kSunCe));
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    EXPECT_EQ(BagController::get().getModel().getBagItemNumByTID(kResolveItem), 7);
}

TEST_F(HeroDisplace, WhoHasLeftTheRosterIsNoLongerChosen) {
    // Without an answer the hero stays in the slot, and the test can deliver his removal and the
    // result while another tab is showing.
    game.server().ignore<CS_HERO_RESOLVE>();
    open(1);
    choose({0});
    tap("btn_resolve");
    tap("sc_tab2");
    game.push(SC_REMOVE_HERO{{kSunCe}});
    game.push(SC_HERO_RESOLVE{1});
    tap("sc_tab1");
    // Forgets the first request, so that the check for none speaks of the second tap.
    game.clearSent();
    tap("btn_resolve");
    EXPECT_TRUE(toasts("Choose a hero"));
    EXPECT_TRUE(game.sent<CS_HERO_RESOLVE>().empty());
}

TEST_F(HeroDisplace, AHeroFedWithOthersBecomesAnother) {
    open(2);
    EXPECT_EQ(game.text("lab_fodder"), "0/5");
    tap("btn_displace");
    EXPECT_TRUE(toasts("Choose a hero"));
    tap("img2");
    tap("sc_item", 0);
    // The number needed depends on the hero: 5 is shown while nobody is chosen, 2 for this one.
    EXPECT_EQ(game.text("lab_fodder"), "0/2");
    choose({0});
    EXPECT_EQ(game.text("lab_fodder"), "1/2");
    tap("btn_displace");
    EXPECT_TRUE(toasts("More heroes are needed"));

    // Two heroes of one template; the next in the list is another.
    tap("wt_slot");
    tap("pgv1.sc_item", 0);
    tap("pgv1.sc_item", 2);
    EXPECT_TRUE(toasts("all be the same one"));
    tap("pgv1.sc_item", 1);
    tap("btn_choose");
    tap("btn_displace");
    agreeInTime();
    EXPECT_TRUE(game.isOpen(UI::HeroDisplaceResultView));
    // The cell that was refused has left no trace in the request.
    EXPECT_THAT(game.sent<CS_HERO_DISPLACE>().at(0).materials, ElementsAre(HeroId{"118"}, HeroId{"128"}));
    // He keeps his id and changes his template, from 10505 to 10506.
    EXPECT_EQ(roster.getHeroById(kTaishiCi)->getTid(), 10506);
    // Tapping the result away brings back the empty screen, hence 5 again.
    game.tapAt({360, 1240});
    EXPECT_EQ(game.text("lab_fodder"), "0/5");
}

TEST_F(HeroDisplace, AStarBackShowsFirstWhatItReturns) {
    open(3);
    // The button is hidden as long as the slot is empty, which is also how the test ends.
    EXPECT_FALSE(game.isVisible("btn_back"));
    choose({1});
    EXPECT_EQ(game.text("lab_star"), "1");
    EXPECT_EQ(game.text("lab_levelAfter"), "Lv.205");
    tap("btn_back");
    // This accepts the preview, and the confirmation still follows.
    tap("btn_ok");
    agreeInTime();
    // Two stars fewer than the 11 he was given.
    EXPECT_EQ(roster.getHeroById(kXiahouDun)->getStar(), 9);
    EXPECT_EQ(game.findAll("pgv_rewardList.img5").size(), 3u) << "the heroes that two stars became, and souls";
    EXPECT_FALSE(game.isOpen(UI::HeroBackTipsView));
    EXPECT_FALSE(game.isVisible("btn_back"));
}

TEST_F(HeroDisplace, AStarBackWaitsForThePreviewOfItsOwnHero) {
    game.server().ignore<CS_HERO_BACK_PREVIEW>();
    open(3);
    choose({0});
    // With a hero in the slot, the chooser is reached through the hero who stands there.
    tap("wt_stand");
    tap("pgv1.sc_item", 1);
    tap("btn_choose");
    // A late answer about the first hero must not open the preview of the second.
    game.push(SC_HERO_BACK_PREVIEW{HeroBackKind::StarBack, {{kTaishiCi, 10505, 9, 140}}});
    tap("btn_back");
    EXPECT_FALSE(game.isOpen(UI::HeroBackTipsView));
    const auto requests = game.sent<CS_HERO_BACK_PREVIEW>();
    // Each choice asked once, and the tap on the button asked no more.
    EXPECT_THAT(mapped(requests, &CS_HERO_BACK_PREVIEW::heroId), ElementsAre(kTaishiCi, kXiahouDun));
    game.push(SC_HERO_BACK_PREVIEW{HeroBackKind::StarBack, {{kXiahouDun, 20501, 9, 205}}});
    tap("btn_back");
    EXPECT_TRUE(game.isOpen(UI::HeroBackTipsView));
}

TEST_F(HeroDisplace, AHeroIsResetFromHisScreen) {
    heroes.openHeroView({.id = kZhugeLiang, .list = roster.getHeroList()});
    game.settle();
    game.tapText("Show");
    tap("btn_resetHero");
    ASSERT_TRUE(game.isOpen(UI::HeroResetView));
    EXPECT_TRUE(game.shows("Resets left: 3/3"));
    tap("btn_ok");
    EXPECT_EQ(roster.getHeroById(kZhugeLiang)->getLevel(), 1);

    // The first reset has gone through. Without diamonds the second is refused before it is sent,
    // so the count stays at one.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 0);
    Game().UI.closeUI(UI::GetItemView);
    HeroRecycleController::get().CSHeroBackPreview(HeroBackKind::Reset, kSunCe);
    game.settle();
    tap("btn_ok");
    EXPECT_TRUE(toasts("Not enough diamonds"));
    EXPECT_EQ(game.sent<CS_HERO_BACK>().size(), 1u);
}
