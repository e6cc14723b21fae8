/*
 * Tests the shared editor for several teams through a small sample mode of its own, which saves in
 * the plainest way. The sample screen is not part of the normal modules, so each game that opens
 * it has to be built with addScreens. openTeams pushes the teams and opens the view; the tests
 * then tap or drag, and FormationTeams::save turns the messages back into cells for comparison.
 */
#include "FormationTestKit.h"
#include "core/mvc/ModuleDefine.h"
#include "package/formation/view/MultiFormationView.h"
#include "support/Scenario.h"
#include "support/Steps.h"

SCREEN(SampleTeamsView, MultiFormationArgs)

/// Saves as a mode would. The second team of a defence sits out, and a defence opens on its first team.
class SampleTeamsView : public MultiFormationView {
public:
    using MultiFormationView::makeChoice;
    using MultiFormationView::MultiFormationView;

private:
    bool isDefence() const { return _args.type == Formation_Tab_Type::JZArena_Def_2; }
    bool takesPart(int team) const override { return !isDefence() || team != 1; }
    // The overview is wanted for two or more teams. The default index is set after the base has
    // run, so it stands over whatever the base chose; index 1 is the first team here.
    void initTabData() override {
        _overView = _formationTypeList.size() > 1;
        MultiFormationView::initTabData();
        if (isDefence()) _defaultIndex = 1;
    }
    // Sends nothing while fewer teams are filled than take part. Each team is paired with the type
    // at its own index, so the third team keeps its type when the second sits out.
    void onOverViewSave() override {
        if (getNotEmptyTeamNum() < std::ssize(getPlayingTeams())) return;
        FormationController::get().reqFormation(
            mapped(getPlayingTeams(), [this](int team) { return getTeam(team).toTeam(_formationTypeList[team]); }));
    }
};

namespace {

using namespace formationtest;
using Teams = std::vector<Cells>;

void addScreens(ModuleDefine& modules) {
    modules.screensOf<FormationController>().addScreen(UI::SampleTeamsView);
}

// The teams are pushed before the view opens, so that it finds them in place. The number of teams
// decides how many types are asked for.
void openTeams(TestGame& game, const Teams& teams, FormationArgs editor = {Formation_Tab_Type::JZArena_Atk_2}) {
    const auto types = FormationDefine::getTeamList(editor.type, static_cast<int>(teams.size()));
    for (std::size_t team = 0; team < teams.size(); ++team)
        game.push(SC_FORMATION_UPDATE{{lineUp(types[team], teams[team])}});
    Game().UI.openUI(UI::SampleTeamsView, {editor, types});
    game.settle();
}

SCENARIO(SampleTeamsView, .registerMore = addScreens) {
    openTeams(game, {kMain, {{2, 111}, {4, 109}, {8, 107}}, {{5, 110}}});
}

SCENARIO(SampleTeamsView, .variant = "team", .registerMore = addScreens) {
    openTeams(game, {kMain, {{2, 111}, {4, 109}, {8, 107}}, {{5, 110}}});
    game.tapText("Team 2");
}

class FormationTeams : public testing::Test {
protected:
    // The index counts slots, not cells: 0 is cell 2, 1 is cell 4, 4 is cell 8 and 5 is cell 11 in
    // the formation used here.
    Ref<Widget> slot(int team, int index) {
        return game.find<ListBox>("lv_overview")->getItem(team)->find("lv1")->getChildWidgets().at(index);
    }
    Ref<Widget> head(int team, int index) { return slot(team, index)->find("wt_heroInfo"); }
    // One message can carry up to three lists. Empty ones are dropped, so a position in the result
    // is not always the team's own number.
    Teams save(std::string_view button = "btn_overviewSave") {
        game.clearSent();
        game.tap(button);
        Teams teams;
        for (const CS_FORMATION& sent : game.sent<CS_FORMATION>())
            for (const auto& list : {sent.list, sent.list2, sent.list3})
                if (!list.empty()) teams.push_back(cellsOf(list));
        return teams;
    }

    TestGame game{{.registerMore = addScreens}};
};

TEST_F(FormationTeams, TheOverviewPlacesIntoTheFirstTeamThatCanTakeTheHero) {
    openTeams(game, {{{2, 101}}, {{4, 102}}});
    EXPECT_FALSE(game.isVisible("btn2"));
    // 116 joins the first team at cell 4. 117 skips that team and goes to the second, 103 takes
    // cell 5 of the first, and picking 101, who already stands there, takes him out.
    for (const int id : {116, 117, 103, 101}) pick(game, id);
    game.tap(head(1, 1));
    game.advance(0.3);
    EXPECT_EQ(save(), (Teams{{{4, 116}, {5, 103}}, {{2, 117}}}));
    // Once 102 has been tapped away, 117 alone makes up the second team's total.
    EXPECT_EQ(game.text(game.findAll("lab_totleFight").at(1)), std::to_string(hero(117)->getFight()));
}

TEST_F(FormationTeams, TheOverviewRefusesWhenNoTeamCan) {
    openTeams(game, {kMain, {{2, 116}, {4, 108}, {5, 109}, {6, 110}, {8, 111}}});
    pick(game, 117);
    EXPECT_TRUE(game.shows("The same hero"));
    // 112 takes the last place, cell 11 of the second team, so nothing is left for 113.
    pick(game, 112);
    pick(game, 113);
    EXPECT_TRUE(game.shows("The team is full"));
    EXPECT_EQ(save().at(1).at(11), 112);
}

TEST_F(FormationTeams, DragsMoveHeroesBetweenTeamsThatShareNoTemplate) {
    openTeams(game, {{{2, 101}, {4, 116}}, {{2, 102}, {4, 104}}, {{2, 117}, {4, 105}}});
    // Dropping on an occupied slot exchanges the two heroes: 101 and 102 change teams.
    game.drag(head(0, 0), slot(1, 0));
    game.drag(head(1, 1), slot(2, 5));
    game.drag(head(0, 1), slot(0, 4));
    game.drag(head(0, 0), slot(2, 3));
    // The refused fourth drag leaves the teams as the three before it made them.
    EXPECT_TRUE(game.shows("The same hero"));
    EXPECT_EQ(save(), (Teams{{{2, 102}, {8, 116}}, {{2, 101}}, {{2, 117}, {4, 105}, {11, 104}}}));
}

TEST_F(FormationTeams, ArtifactsFollowTheirTeamsAndBeautiesStay) {
    openTeams(game, {{{2, 101}}, {{2, 102}}, {{2, 103}}});
    const auto view = Game().UI.getOpenUI(UI::SampleTeamsView);
    using enum Formation_Type;
    view->makeChoice(JZArena_Atk_1, &TeamDraft::artifactId).onChosen(4, {});
    view->makeChoice(JZArena_Atk_2, &TeamDraft::beautyId).onChosen(7, {});
    // Made after the first two choices, so that it already knows artifact 4 belongs to the first
    // team. Naming that team in onChosen takes the artifact away from it.
    const TeamCompanionChoice choice = view->makeChoice(JZArena_Atk_2, &TeamDraft::artifactId);
    EXPECT_EQ(choice.idByTeam.at(JZArena_Atk_1), 4);
    choice.onChosen(4, JZArena_Atk_1);

    // Exchanges the second and third teams. Artifact 4 moves along with hero 102, while beauty 7
    // stays with the second place.
    game.tap("btn2");
    EXPECT_EQ(save(), (Teams{{{2, 101}}, {{2, 103}}, {{2, 102}}}));
    const CS_FORMATION sent = game.sent<CS_FORMATION>().at(0);
    EXPECT_EQ(std::tuple(sent.artifactId, sent.artifactId2, sent.artifactId3), std::tuple(0, 0, 4));
    EXPECT_EQ(std::tuple(sent.beautyId2, sent.beautyId3), std::tuple(7, 0));
}

TEST_F(FormationTeams, AnArtifactIsTakenFromAnotherTeam) {
    openTeams(game, {{{2, 101}}, {{2, 102}}});
    const auto chooseFirst = [&](int team) {
        tapAndSettle(game, "wt_artifact", team);
        tapAndSettle(game, "btn_choose");
    };
    chooseFirst(0);
    chooseFirst(1);
    // The second team picks the artifact the first one holds, which has to be confirmed before it
    // changes hands.
    confirm(game);
    save();
    const CS_FORMATION sent = game.sent<CS_FORMATION>().at(0);
    EXPECT_EQ(std::pair(sent.artifactId, sent.artifactId2), std::pair(0, 1));
}

TEST_F(FormationTeams, ATeamNeverShownStillKeepsItsHeroesUnlessItSitsOut) {
    openTeams(game, {{}, {{2, 102}}, {{2, 101}}}, {Formation_Tab_Type::JZArena_Def_2});
    game.tapAt(itemOf(game, 101)->getScreenRect().center());
    game.settle();
    EXPECT_TRUE(game.shows("In team 3"));
    // The fill may take 102, whose team sits out, but not 101, who belongs to the third team
    // although that tab was not opened.
    game.tap("btn_onekey");
    EXPECT_FALSE(game.isVisible("btn_save"));
    // Leads past the second team straight to the third, which is the last.
    game.tap("btn_next");
    EXPECT_FALSE(game.isVisible("btn_next"));
    const Teams saved = save("btn_save");
    ASSERT_EQ(saved.size(), 2);
    EXPECT_THAT(valuesOf(saved[0]), testing::UnorderedElementsAre(102, 103, 104, 105, 106));
    EXPECT_EQ(saved[1], (Cells{{2, 101}}));
}

TEST_F(FormationTeams, ASingleTeamHasNoOverview) {
    bool hasFought = false;
    openTeams(game, {{{2, 101}}}, {Formation_Tab_Type::JZArena_Atk_2, detached([&] { hasFought = true; })});
    EXPECT_FALSE(game.isVisible("wt_overview"));
    EXPECT_FALSE(game.isVisible("btn_next"));
    game.tap("btn_battle");
    EXPECT_TRUE(hasFought);
}

}  // namespace
