/*
 * Opens the rune screens as scenarios and then plays through what can be done with a rune:
 * wearing, recasting, refining and fusing. Both parts share the ids and helpers at the top. The
 * tests act by taps, controller calls and pushed messages, the server double answers unless it is
 * told to ignore a request, and the outcome is read from the models, the requests or the texts. A
 * worn rune lies in the WAREHOUSE package and is named together with its hero, a free one lies in
 * BAG, and a mix-up of the two finds nothing.
 */
#include "package/bag/BagController.h"
#include "package/bag/BagProtocol.h"
#include "package/bag/BagScreens.h"
#include "package/bag/model/BagModel.h"
#include "package/forge/ForgeEvents.h"
#include "package/hero/HeroFixture.h"
#include "package/props/PropsController.h"
#include "package/rune/RuneController.h"
#include "package/rune/RuneEvents.h"
#include "package/rune/RuneProtocol.h"
#include "package/rune/RuneScreens.h"
#include "package/rune/model/RuneDefine.h"
#include "package/rune/model/RuneModel.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallProtocol.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

/// In the veteran's bag: runes of the six grades, a refined one, and a scroll. He wears two, and another nobody's.
const ItemId kGreen{"1066"}, kEpic{"1070"}, kLegendary{"1071"}, kRefined{"1251"}, kPrimordial{"1252"}, kScroll{"1253"};
// Zhao Yun wears it at position 1.
const ItemId kWorn{"2011"};
const HeroId kZhaoYun{"101"};

BagModel& bag() {
    return BagController::get().getModel();
}

// Looked up at each call, so a test reads the hero as the model holds him after the last change.
Ref<HeroVo> zhaoYun() {
    return HeroController::get().getModel().getHeroById(kZhaoYun);
}

void openTips(const ItemId& id) {
    RuneController::get().openRuneTips({.id = id, .btnType = RuneTipsButtons::InBag});
}

class Runes : public HeroFixture {
protected:
    // The rune must be in the package that is asked, because the result is used without a check.
    // Worn runes need WAREHOUSE.
    std::vector<int> skillsOf(const ItemId& id, BAG_TYPE package = BAG_TYPE::BAG) const {
        return bag().getItemVoById(package, id)->getItemRune()->skills;
    }
    int refineLevelOf(const ItemId& id) const { return bag().getBagItemVoById(id)->getItemRune()->plus_lvl; }
    // The award appears some time after the answer, so the clock runs until it is there. If it
    // does not come, the ASSERT leaves just this helper and the test goes on.
    void closeAward() {
        ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GetItemView); }));
        Game().UI.closeUI(UI::GetItemView);
    }
};

}  // namespace

SCENARIO(RuneTipsView) {
    openTips(kLegendary);
}
SCENARIO(RuneTipsView, .variant = "worn") {
    RuneController::get().openRuneTips(
        {.id = kWorn, .vo = zhaoYun(), .btnType = RuneTipsButtons::Worn, .slot = 1, .showUseHeroName = true});
}
SCENARIO(RuneTipsView, .variant = "sworn") {
    // Hands over the rune itself in place of an id, so the tips need not look it up.
    RuneController::get().openRuneTips({.vo = zhaoYun(),
                                        .btnType = RuneTipsButtons::Worn,
                                        .runeVo = bag().getBagItemVoById(kPrimordial),
                                        .isSwornPreview = true});
}
SCENARIO(RuneDiffTipsView) {
    RuneController::get().openRuneDiffTipView(bag().getBagItemVoById(kPrimordial));
}
SCENARIO(RuneChangeView) {
    RuneController::get().openRuneChangeView(kZhaoYun, 1);
}
SCENARIO(RuneFuseItemTipsView) {
    RuneController::get().openRuneFuseItemTipsView(bag().getBagItemVoById(kScroll), true);
}
SCENARIO(RuneFuseView) {
    RuneController::get().openRuneFuseView(bag().getBagItemVoById(kScroll));
}
SCENARIO(RuneFuseSelectView) {
    RuneController::get().openRuneFuseSelectView({{bag().getBagItemVoById(kPrimordial)}});
}
SCENARIO(RuneResetView) {
    // The screen opens with the answer of the server and not with the call, hence the wait.
    RuneController::get().CSGetRuneRecastInfo(BAG_TYPE::BAG, kPrimordial, {});
    game.settle();
}
SCENARIO(RuneResetView, .variant = "rolled") {
    RuneController::get().CSGetRuneRecastInfo(BAG_TYPE::WAREHOUSE, kWorn, kZhaoYun);
    game.settle();
    // One recast gives a result that is not saved yet.
    tapAndSettle(game, "btn_reset");
}
SCENARIO(RuneRefineView) {
    RuneController::get().openRuneRefineView(bag().getBagItemVoById(kRefined));
}
SCENARIO(RuneRefineView, .variant = "empty") {
    // Without a rune the screen starts with its place empty.
    RuneController::get().openRuneRefineView({});
}
SCENARIO(RuneRefineSelectView) {
    RuneController::get().openRuneRefineSelectView({{bag().getBagItemVoById(kRefined)}});
}

TEST_F(Runes, ARuneFromTheBagReplacesAWornOneAndIsTakenOff) {
    tapAndSettle(game, "btn_hero");
    tapAndSettle(game, "wt_cell");
    ASSERT_TRUE(game.shows("Zhao Yun"));
    // The fifth slot on the screen is position 1 among the hero's runes.
    tapAndSettle(game, "sc_slot5");
    ASSERT_TRUE(game.isOpen(UI::RuneTipsView));
    tapAndSettle(game, "btn4");
    ASSERT_TRUE(game.isOpen(UI::RuneChangeView));
    // The best first: of the red ones, the one whose template sorts lower.
    tapAndSettle(game, "btn_putin", 0);
    const ItemId worn = zhaoYun()->getRuneVoByPos(1)->getID();
    EXPECT_TRUE(worn == kLegendary || worn == kRefined);
    // The rune that was replaced is back in the bag and not lost.
    EXPECT_TRUE(bag().getBagItemVoById(kWorn));

    tapAndSettle(game, "sc_slot5");
    tapAndSettle(game, "btn3");
    // An empty position gives null, and the rune taken off can be found in the bag again.
    EXPECT_FALSE(zhaoYun()->getRuneVoByPos(1));
    EXPECT_TRUE(bag().getBagItemVoById(worn));
}

TEST_F(Runes, AWornRuneIsRecastAndTheResultSaved) {
    RuneController::get().openRuneTips({.id = kWorn, .vo = zhaoYun(), .btnType = RuneTipsButtons::Worn, .slot = 1});
    tapAndSettle(game, "btn2");
    ASSERT_TRUE(game.isOpen(UI::RuneResetView));
    // There is nothing to save before the first roll.
    EXPECT_FALSE(game.isVisible("btn_save"));
    EXPECT_EQ(game.text("btn_reset"), "Recast");
    EXPECT_TRUE(game.shows("is sure: 2"));
    // The text promised a sure result after two recasts, so two ordinary ones are made and the
    // button then offers the lucky one.
    tapAndSettle(game, "btn_reset");
    tapAndSettle(game, "btn_reset");
    EXPECT_EQ(game.text("btn_reset"), "Lucky Recast");
    tapAndSettle(game, "btn_reset");

    // Listens from here on, so events of the recasts before are not counted with the one from
    // saving.
    events.hear(Event::HERO_INFO_UPDATE);
    tapAndSettle(game, "btn_save");
    // The rune is still worn after the recast, so its new skill is read from the warehouse.
    EXPECT_EQ(skillsOf(kWorn, BAG_TYPE::WAREHOUSE).front(), 800701);
    EXPECT_THAT(events.take(), ElementsAre("HERO_INFO_UPDATE"));
    EXPECT_FALSE(game.isVisible("btn_save"));
}

TEST_F(Runes, ARecastOffersAsManyRollsAsTheRuneCanHold) {
    struct Case {
        ItemId id;
        int attrs, skills;
    };
    // Each attribute and each skill that the rune can hold gets a line of its own: the green rune
    // has 1 + 0 = 1, the legendary one 2 + 2 = 4.
    for (const auto& [id, attrs, skills] :
         {Case{kGreen, 1, 0}, {ItemId{"1067"}, 1, 1}, {kEpic, 1, 2}, {kLegendary, 2, 2}, {kPrimordial, 3, 2}}) {
        // An answer without attributes and skills means that nothing was rolled yet, so the lines
        // show what may come.
        game.push(SC_GET_RUNE_RECAST_INFO{.package_type = BAG_TYPE::BAG, .id = id});
        game.frames(2);
        EXPECT_EQ(std::ranges::count(textsOf(game, "lab_toRoll"), "Random roll "), attrs + skills) << id.value;
        EXPECT_FALSE(game.isVisible("wt_lucky"));
    }
    // A result with fewer skills than it could have leaves the others out.
    game.push(SC_GET_RUNE_RECAST_INFO{
        .package_type = BAG_TYPE::BAG, .id = kLegendary, .attrs = {{100, 10}, {104, 150}}, .skills = {800101}});
    game.frames(2);
    // The 150 of attribute 104 reads as 1.5%, so it is counted in hundredths of a percent.
    EXPECT_TRUE(game.shows("Crit Rate: 1.5%"));
    EXPECT_FALSE(game.shows("Random roll "));
}

TEST_F(Runes, WhatARecastLacksIsLookedForFromItsLastEntry) {
    game.push(SC_GET_RUNE_RECAST_INFO{.package_type = BAG_TYPE::BAG, .id = kPrimordial});
    game.settle();
    // Five coins are too few for a recast. The press then leads to the sources of coins, and no
    // request goes out.
    setPlayer(game, AttributeDefine::KING_COIN, 5);
    tapAndSettle(game, "btn_reset");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView) && game.shows("Coins"));
    EXPECT_THAT(game.sent<CS_RUNE_RECAST>(), IsEmpty());
}

TEST_F(Runes, ARuneIsRefinedUntilItBecomesAnother) {
    tapInBag(game, BAG_TAB_INDEX::SPECIAL, bag().getBagItemVoById(kLegendary));
    tapAndSettle(game, "btn1");
    ASSERT_TRUE(game.isOpen(UI::RuneRefineView));
    // The first refining is asked about before it is sent; the later ones are not.
    game.tap("btn_refine");
    confirm(game);
    ASSERT_TRUE(game.isOpen(UI::RuneDiffTipsView));
    EXPECT_EQ(refineLevelOf(kLegendary), 1);
    Game().UI.closeUI(UI::RuneDiffTipsView);
    // The effect on the attribute is looked for beneath the comparison, which therefore has to be
    // closed first.
    EXPECT_TRUE(Game().UIEffect.findSpine(*game.find("wt_att1"), "RuneRefine_3"));

    // A refined rune asks no more.
    tapAndSettle(game, "btn_refine");
    EXPECT_EQ(refineLevelOf(kLegendary), 2);
    Game().UI.closeUI(UI::RuneDiffTipsView);
    tapAndSettle(game, "btn_refine");
    // The third refining keeps the id but changes the template, so the rune is found under its old
    // id as another one.
    EXPECT_EQ(bag().getBagItemVoById(kLegendary)->getTID(), 10456);
    closeAward();
    // The finished rune has left the screen, and a further press has nothing to work on.
    game.tap("btn_refine");
    EXPECT_TRUE(toasts("Choose a rune"));
}

TEST_F(Runes, TheRefinedRuneIsChosenAmongWornAndFreeOnes) {
    RuneController::get().openRuneRefineView({});
    game.settle();
    tapAndSettle(game, "btn_left");
    // Four worn ones, two Legendary Runes and one Epic Rune in the bag.
    EXPECT_THAT(game.findAll("cb1"), SizeIs(7));
    // The second box is ticked first and then the first. The request below names the first, so a
    // new choice replaces the one before.
    game.tap(game.findAll("cb1")[1]);
    game.tap(game.findAll("cb1")[0]);
    tapAndSettle(game, "btn_sure");
    game.tap("btn_refine");
    confirm(game);
    // A worn rune is refined where it is: the request names its package, its id and its hero.
    EXPECT_EQ(game.lastSent<CS_RUNE_PLUS>(), R"({"bagType":2,"itemId":"2011","heroId":"101"})");
    EXPECT_TRUE(game.isOpen(UI::RuneDiffTipsView));
    Game().UI.closeUI(UI::RuneDiffTipsView);

    tapAndSettle(game, "btn_left");
    // Tapping the chosen rune again takes the choice back, and confirming that empties the screen.
    game.tap(game.findAll("cb1")[0]);
    tapAndSettle(game, "btn_sure");
    EXPECT_TRUE(game.isVisible("img_empty"));
}

TEST_F(Runes, ALentRuneIsKnownByItsPlace) {
    const RuneInfo info{.skills = {800101}};
    // The two lent runes are given by place, template and the same info, with no id, so the place
    // alone tells them apart.
    SwornHallController::get().getModel().udpatePeachInfo(
        {}, {.id = HeroId("102"),
             .leader_id = HeroId("108"),
             .pos = 1,
             .runes = {{1, RuneDefine::RUNE_FUSE_ID, info}, {2, RuneDefine::kRefinableWhileWorn, info}}});
    // Goes from the icon of a row to the recast and returns the place in the last request. The
    // dialogs are closed so that the next list is not covered by them.
    const auto recastPlace = [&](int row) {
        tapAndSettle(game, "wt_icon", row);
        tapAndSettle(game, "wt_peachInfo.btn1");
        tapAndSettle(game, "btn_reset");
        Game().UI.closeAllDialogOpenUI();
        return game.sent<CS_REFRESH_RUNE>().back().pos;
    };
    RuneController::get().openRuneFuseSelectView({});
    game.settle();
    EXPECT_EQ(game.find<StateContainer>("sc1")->getState(), 0) << "nothing is chosen yet";
    EXPECT_EQ(recastPlace(0), 1);
    RuneController::get().openRuneRefineSelectView({});
    game.settle();
    EXPECT_EQ(recastPlace(2), 2) << "after the two of Zhao Yun";
}

TEST_F(Runes, ADoubleTapRefinesOnce) {
    // Holds the answer back, so the second tap falls while the first request is still open.
    game.server().ignore<CS_RUNE_PLUS>();
    RuneController::get().openRuneRefineView(bag().getBagItemVoById(kRefined));
    game.settle();
    game.tap("btn_refine");
    game.tap("btn_refine");
    EXPECT_THAT(game.sent<CS_RUNE_PLUS>(), SizeIs(1));
}

TEST_F(Runes, ARuneAtItsLastLevelCostsNothingAndStays) {
    // Keeps the id and replaces the content. At level 2 this template is at its end, while the
    // legendary rune of the test above still turned into another one from there.
    ServerItem rune{.id = kRefined, .tid = 10454, .num = 1, .rune_info = RuneInfo{.attrs = {{100, 1}}, .plus_lvl = 2}};
    game.push(SC_PACKAGE_UPDATE{.updated = {rune}});
    RuneController::get().openRuneRefineView(bag().getBagItemVoById(kRefined));
    game.settle();
    EXPECT_TRUE(game.isVisible("lab_max"));
    game.tap("btn_refine");
    // The press is dropped before a request is made.
    EXPECT_THAT(game.sent<CS_RUNE_PLUS>(), IsEmpty());
}

TEST_F(Runes, AScrollGivesItsSkillsToARune) {
    const std::vector<int> before = skillsOf(kPrimordial);
    tapInBag(game, BAG_TAB_INDEX::PROP, bag().getBagItemVoById(kScroll));
    tapAndSettle(game, "btn_use");
    ASSERT_TRUE(game.isOpen(UI::RuneFuseView));
    // Without a rune there is no result to look at, and both taps just say what is missing.
    game.tap("wt_newItem.wt_icon");
    EXPECT_TRUE(toasts("see what it becomes"));
    game.tap("btn_ok");
    EXPECT_TRUE(toasts("Choose a rune first."));
    tapAndSettle(game, "wt_selectItem");
    tapAndSettle(game, "btn_select");

    // A look at the result changes nothing yet.
    tapAndSettle(game, "wt_newItem.wt_icon");
    EXPECT_TRUE(game.isOpen(UI::RuneTipsView) && game.shows("Ferocity"));
    Game().UI.closeUI(UI::RuneTipsView);
    EXPECT_EQ(skillsOf(kPrimordial), before);

    // Two taps in a row must spend one scroll, so the second has to be dropped while the first is
    // under way.
    game.tap("btn_ok");
    game.tap("btn_ok");
    EXPECT_THAT(game.sent<CS_RUNE_SKILL_FUSION>(), SizeIs(1));
    closeAward();
    EXPECT_FALSE(game.isOpen(UI::RuneFuseView));
    EXPECT_THAT(skillsOf(kPrimordial), ElementsAre(800703, 800503));
    // The award was closed by hand; three more seconds show that it does not come a second time.
    game.advance(3);
    EXPECT_FALSE(game.isOpen(UI::GetItemView));
}

TEST_F(Runes, AFusionClosedEarlyStillShowsItsRuneOnce) {
    RuneController::get().openRuneFuseView(bag().getBagItemVoById(kScroll));
    // The answer is pushed without a request, which is enough to start the end of the fusion.
    game.push(SC_RUNE_SKILL_FUSION{.heroId = HeroId{"0"}, .itemId = kPrimordial});
    // Lets the view take in the answer, then closes it before it has shown the award itself. The
    // award has to come all the same, and once.
    game.frames(2);
    Game().UI.closeUI(UI::RuneFuseView);
    closeAward();
    game.advance(3);
    EXPECT_FALSE(game.isOpen(UI::GetItemView));
}

TEST_F(Runes, TheTipsOfferWhatSuitsTheRune) {
    openTips(kPrimordial);
    game.settle();
    // Comparing the whole list proves that a single button of this name is shown.
    EXPECT_THAT(textsOf(game, "btn2"), ElementsAre("Recast"));
    EXPECT_FALSE(game.isVisible("btn1"));

    openTips(kRefined);
    game.settle();
    EXPECT_EQ(game.text("lab_name"), "Legendary Rune +1");
    // A refined rune keeps the button, but the tap is refused with a message and closes the tips.
    game.tap("btn2");
    EXPECT_TRUE(toasts("cannot be recast"));
    EXPECT_FALSE(game.isOpen(UI::RuneTipsView));

    openTips(kEpic);
    game.settle();
    // For an epic rune the first button leads to the forge, which is seen here by its event.
    events.hear(Event::FORGE_OPEN_VIEW);
    game.tap("btn1");
    EXPECT_THAT(events.take(), ElementsAre("FORGE_OPEN_VIEW"));

    openTips(kEpic);
    game.settle();
    game.tap("btn3");
    confirm(game);
    // After the question is confirmed the rune is gone from the bag, and its tips close with it.
    EXPECT_FALSE(bag().getBagItemVoById(kEpic));
    EXPECT_FALSE(game.isOpen(UI::RuneTipsView));
}

TEST_F(Runes, TheComparisonDoublesPlainAttributesUntilTheFirstRefining) {
    // The rune is built from a server item and not put in the bag, so its level can be chosen
    // freely.
    const auto show = [&](int level) {
        const ServerItem rune{
            .id = ItemId{"9"},
            .tid = 10455,
            .num = 1,
            .rune_info = RuneInfo{.attrs = {{100, 100}, {104, 150}}, .skills = {800101}, .plus_lvl = level}};
        RuneController::get().openRuneDiffTipView(PropsController::createServerItemVo(rune));
        game.settle();
        return textsOf(game, "lab_value");
    };
    // At level 0 the plain 100 is shown doubled as 200, while the percentage stays at 1.5%. At
    // level 2 the doubling is behind it, and the plain value is shown as it is.
    EXPECT_THAT(show(0), ElementsAre("200", "1.5%"));
    EXPECT_TRUE(game.shows("Refining once doubles"));
    EXPECT_TRUE(game.shows("8%"));
    EXPECT_THAT(show(2), ElementsAre("100", "1.5%"));
    EXPECT_FALSE(game.shows("Refining once doubles"));
}

TEST_F(Runes, TheStepsOfARuneAreSortedAndLeaveOutEmptyRows) {
    // Rows 1 and 4 are complete and stand in the wrong order to prove the sorting by lvl. Row 2
    // has no base and row 3 no result, so both drop out. Row 5 has no lvl and still counts.
    game.setTable("rune_plus_config", R"({"1": {"rune_base": 10455, "plus_item_tid": 10456, "lvl": 2},
        "2": {"plus_item_tid": 10456, "lvl": 9}, "3": {"rune_base": 10455, "lvl": 9},
        "4": {"rune_base": 10455, "plus_item_tid": 10456, "lvl": 1}, "5": {"rune_base": 10454, "plus_item_tid": 10455}})");
    const RuneModel& model = RuneController::get().getModel();
    EXPECT_THAT(mapped(model.getDefaultRuneRefine(), [](const auto& row) { return row->lvl; }), ElementsAre(1, 2));
    // Two complete rows share the base 10455, which is listed once, and the order follows the rows
    // and not the size of the number.
    EXPECT_THAT(model.getRefinableRunes(), ElementsAre(10455, 10454));
    // 10456 is a result and no base, so it has no steps, and the answer is an empty list.
    EXPECT_THAT(model.getRuneRefine(10456), IsEmpty());
}
