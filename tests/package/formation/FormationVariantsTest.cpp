/*
 * Opens the editor in variants with lent heroes, wounds or a condition on the team, and judges
 * them by the team that goes out with the fight. open() shows the editor and lets it settle,
 * pick() taps heroes in or out, and fight() presses the button and returns the heroes saved. An
 * empty result therefore stands for a refused fight.
 */
#include "FormationTestKit.h"
#include "core/utils/ColorUtil.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "platform/qx/Label.h"
#include "platform/qx/ProgressBar.h"

namespace {

using namespace formationtest;
using enum FormationCondition::Kind;
using Editor = Formation_Tab_Type;
using testing::UnorderedElementsAre;

class FormationVariants : public testing::Test {
protected:
    FormationVariants() { game.push(SC_UPDATE_MODULE_LIST{{{10026, 1}}}); }  // the wrangle

    void open(FormationArgs args) {
        // Replaces a callback passed in args. A fight that goes through adds its skip flag to the
        // list.
        args.callBack = detached([this](bool skip) { fights.push_back(skip); });
        FormationController::get().openFormationView(args);
        game.settle();
    }
    int listed() { return game.find<List>("pgv_hero")->getItemCount(); }
    std::vector<int> fight() {
        // Earlier packets are dropped, so a refusal yields an empty list instead of the previous
        // team.
        game.clearSent();
        game.tap("btn_battle");
        return valuesOf(lastSaved(game));
    }

    TestGame game;
    std::vector<bool> fights;
};

TEST_F(FormationVariants, TheTrialListsLentHeroesFirstAndTakesThemAll) {
    lendHeroes(game, Formation_Type::Trial);
    open({.type = Editor::Trial});
    // Places 0 and 1 hold the lent heroes, and the player's own start at 2. After a filter the
    // places count anew within the shorter list.
    for (const int index : {2, 3, 0}) pick(game, listItem(game, index));
    EXPECT_TRUE(listItem(game, 1)->find("img_support")->isVisible());
    EXPECT_FALSE(listItem(game, 2)->find("img_support")->isVisible());
    game.tap("wt_property.img3");
    EXPECT_EQ(listed(), 6);
    pick(game, listItem(game, 1));  // the player's own of that template
    pick(game, listItem(game, 0));
    EXPECT_THAT(fight(), UnorderedElementsAre(103, 105, 106, 901, 902));
    const auto entries = game.sent<CS_FORMATION>().at(0).list;
    EXPECT_EQ(findBy(entries, &FormationEntry::hero_id, HeroId("902"))->player_id, PlayerId("20002"));
}

TEST_F(FormationVariants, TheExpeditionTakesOneFriendAndNoFallenHero) {
    lendHeroes(game, Formation_Type::Expedition);
    open({.type = Editor::Expedition});
    // Hero 901 has 182000 of 364000 life left, which is half.
    EXPECT_EQ(listItem(game, 0)->find<ProgressBar>("wt_pb")->getValue(), 50);
    pick(game, listItem(game, 0));
    pick(game, listItem(game, 1));
    EXPECT_TRUE(game.shows("Only one friend's hero"));
    game.tapAt(listItem(game, 6)->getScreenRect().center());
    game.settle();
    EXPECT_TRUE(game.shows("has fallen"));
    // 903 carries the mark of having helped and stands at the end of the list.
    pick(game, listItem(game, listed() - 1));
    game.settle();
    EXPECT_TRUE(game.shows("already helped"));

    game.tap("cb_skip");
    EXPECT_THAT(fight(), UnorderedElementsAre(101, 102, 103, 901));
    EXPECT_THAT(fights, testing::ElementsAre(true));
}

TEST_F(FormationVariants, TheExcursionStartsEmptyAndTakesSeveralFriends) {
    lendHeroes(game, Formation_Type::Excursion);
    open({.type = Editor::Excursion});
    EXPECT_FALSE(game.isVisible("cb_skip"));
    for (const int index : {0, 1}) pick(game, listItem(game, index));
    EXPECT_THAT(fight(), UnorderedElementsAre(901, 902));
}

TEST_F(FormationVariants, WithoutAConditionTheFillTakesTheFilteredList) {
    open({.type = Editor::JZFight});
    game.tap("btn_category");
    game.tap("btn_job");
    game.tap("wt_property2.img4");
    EXPECT_EQ(listed(), 6);
    // The list is filtered to six heroes, yet the fill picks from outside it here. In the wrangle
    // the same button keeps to the filter, which leaves it two heroes.
    game.tap("btn_onekey");
    EXPECT_THAT(fight(), UnorderedElementsAre(101, 102, 103, 104, 105, 106)) << "but not on the journey";

    open({.type = Editor::Wrangle});
    game.tap("wt_property.img5");
    game.tap("btn_onekey");
    EXPECT_THAT(fight(), UnorderedElementsAre(105, 110));
}

TEST_F(FormationVariants, TheHintShowsWhetherTheConditionHolds) {
    // 104 is of camp 2 but stands in the substitute cell, where he does not count, so none of the
    // one needed is there. Dragging him to cell 5 meets the condition with the same two heroes.
    game.push(SC_FORMATION_UPDATE{{lineUp(Formation_Type::Wrangle, {{4, 101}, {11, 104}})}});
    open({.type = Editor::Wrangle,
          .conditionData = {{AtLeastOfCamp, 2, 1, TextId{608939}}},
          .conditionStr = "Bring Wei"});
    EXPECT_EQ(game.text("lab1"), "Bring Wei");
    EXPECT_EQ(game.find<Label>("lab1")->getTextColor(), ColorUtil::RED);
    EXPECT_THAT(fight(), testing::IsEmpty());
    EXPECT_TRUE(game.shows(fmt::format("{} heroes, at least 1", HeroDefine::CAMP_NAME(CAMP::WEI))));

    game.drag(game.find("sc11.wt_heroInfo"), game.find("sc5"));
    EXPECT_EQ(game.find<Label>("lab1")->getTextColor(), ColorUtil::GREEN);
    EXPECT_THAT(fight(), UnorderedElementsAre(101, 104));
}

TEST_F(FormationVariants, AJourneyOfOneJobFixesTheCategoryAndTestsBothConditions) {
    open({.type = Editor::JZFight,
          .conditionData = {{OnlyJob, 4, 2}},
          .conditionData2 = {{AtMostOfCamp, 3, 0}},
          .condLang = TextId{17633}});
    EXPECT_TRUE(game.isVisible("wt_property2.img4.img_light"));
    game.tap("btn_category");
    EXPECT_FALSE(game.isVisible("wt_category"));
    EXPECT_THAT(fight(), testing::IsEmpty());
    EXPECT_TRUE(game.shows("heroes, at least 2"));

    // The fill heeds the first condition alone: one of the heroes it takes is of the camp that the
    // second allows none of. Tapping that one out leaves four of job 4, which meets both.
    game.tap("btn_onekey");
    EXPECT_NE(game.find<Label>("lab_condition")->getTextColor(), ColorUtil::GREEN);
    EXPECT_THAT(fight(), testing::IsEmpty());
    pick(game, listItem(game, 0));  // the one of Shu
    EXPECT_EQ(game.find<Label>("lab_condition")->getTextColor(), ColorUtil::GREEN);
    EXPECT_THAT(fight(), UnorderedElementsAre(113, 120, 122, 125));
}

}  // namespace
