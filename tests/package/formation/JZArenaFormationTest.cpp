/*
 * Checks the arena's attack and defence editors by pushing teams as server updates, opening a
 * view, tapping through it and reading the save message. The scenarios stop once a view is in the
 * wanted state, while the tests go on to compare messages, texts and visibility. Teams are pushed
 * before the view opens, and the tests settle before they touch a widget.
 */
#include "../jzarena/JZArenaTestKit.h"
#include "FormationTestKit.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

using namespace formationtest;
using namespace jzarenatest;
using enum Formation_Type;

// Team i goes to the type numbered first + i, so the types of one family need consecutive values:
// from JZArena_Def_1, the second team lands in JZArena_Def_2.
void putTeams(TestGame& game, Formation_Type first, const std::vector<Cells>& teams) {
    for (int team = 0; team < std::ssize(teams); ++team)
        game.push(SC_FORMATION_UPDATE{{lineUp(Formation_Type{static_cast<int>(first) + team}, teams[team])}});
}

void openTabs(Formation_Tab_Type type, const std::vector<Formation_Type>& teams, FormationFightCallback onFight = {}) {
    Game().UI.openUI(UI::JZArenaFormationView, {{.type = type, .callBack = std::move(onFight)}, teams});
}

SCENARIO(JZArenaAtkFormationView) {
    FormationController::get().openJZArenaAtkFormationView();
}

SCENARIO(JZArenaDefFormationView) {
    game.push(infoAt(3));
    putTeams(game, JZArena_Def_1, {kMain, {{2, 111}, {4, 109}, {8, 107}}, {{5, 110}}});
    FormationController::get().openJZArenaDefFormationView();
}

SCENARIO(JZArenaFormationView) {
    putTeams(game, JZArena_Def_1, {kMain, {{2, 111}, {4, 109}, {8, 107}}});
    openTabs(Formation_Tab_Type::JZArena_Def_2, {JZArena_Def_1, JZArena_Def_2});
    game.tapText("Team 2");
}

class JZArenaTeamsTest : public testing::Test {
protected:
    // Clearing the log first ties the result to this tap. A refused save gives a default-built
    // message, which isSent tells apart; of several messages the last one counts.
    CS_JZ_ARENA_FORMATION save(std::string_view button = "btn_overviewSave") {
        game.clearSent();
        tapAndSettle(game, button);
        const auto sent = game.sent<CS_JZ_ARENA_FORMATION>();
        return sent.empty() ? CS_JZ_ARENA_FORMATION{} : sent.back();
    }
    static bool isSent(const CS_JZ_ARENA_FORMATION& save) { return save.kind != FormationType{}; }

    TestGame game;
};

TEST_F(JZArenaTeamsTest, AttackTeamsAreSavedTogetherBeforeTheFight) {
    putTeams(game, JZArena_Atk_1, {{{2, 101}, {11, 103}}, {}});
    bool hasFought = false;
    FormationController::get().openJZArenaAtkFormationView({}, detached([&] { hasFought = true; }));
    game.settle();
    EXPECT_TRUE(game.shows("Not open yet")) << "the place of the third team";
    EXPECT_FALSE(game.isVisible("btn2"));
    // The second team is still empty, so the save is refused and the notice names team 2.
    EXPECT_FALSE(isSent(save()));
    EXPECT_TRUE(game.shows("Every team needs a hero. Teams: 2"));

    game.tapText("Team 2");
    game.settle();
    pick(game, 102);
    EXPECT_TRUE(game.isVisible("btn_onekey"));
    // With a hero in both teams, one message carries them together, the callback runs and the view
    // closes.
    const CS_JZ_ARENA_FORMATION sent = save("btn_battle");
    EXPECT_EQ(sent.kind, FormationType::Attack);
    EXPECT_THAT(sent.positions1, testing::ElementsAre(2, 11));
    EXPECT_THAT(sent.heroIds2, testing::ElementsAre(HeroId("102")));
    // The third team is not open, yet the message still describes it, with formation 1 and no
    // heroes.
    EXPECT_EQ(std::tuple(sent.formationId3, sent.heroIds3.size(), sent.fromDefenceEditor), std::tuple(1, 0, false));
    EXPECT_TRUE(hasFought);
    EXPECT_FALSE(game.isOpen(UI::JZArenaAtkFormationView));
}

TEST_F(JZArenaTeamsTest, WithoutASeasonNothingIsSaved) {
    game.push(SC_JZ_ARENA_INFO{});
    FormationController::get().openJZArenaAtkFormationView();
    game.settle();
    EXPECT_FALSE(isSent(save("btn_save")));
    EXPECT_FALSE(game.isOpen(UI::JZArenaAtkFormationView));
}

TEST_F(JZArenaTeamsTest, ADefenceHidesAsManyTeamsAsItsRankAllows) {
    game.push(infoAt(3, 0));
    putTeams(game, JZArena_Def_1, {{{2, 101}}, {{2, 102}}, {{2, 103}}});
    FormationController::get().openJZArenaDefFormationView();
    game.settle();
    const auto hidden = [](const CS_JZ_ARENA_FORMATION& save) {
        return std::tuple(save.isHidden1, save.isHidden2, save.isHidden3);
    };
    // One hidden team is chosen under the first info. The info pushed next raises the demand to
    // two, so the save is refused.
    tapAndSettle(game, "cb1", 0);
    game.push(infoAt(3, 10));
    EXPECT_FALSE(isSent(save()));
    EXPECT_TRUE(game.shows("Too few hidden teams. Hide 2."));
    tapAndSettle(game, "cb1", 1);
    tapAndSettle(game, "cb1", 2);
    tapAndSettle(game, "btn2");
    // The first team was ticked earliest but comes back as visible, which keeps the number hidden
    // at two. The tap on btn2 has exchanged the second and third teams, so 103 now leads the
    // second.
    const CS_JZ_ARENA_FORMATION sent = save();
    EXPECT_EQ(hidden(sent), std::tuple(false, true, true));
    EXPECT_EQ(sent.heroIds2.front(), HeroId("103"));
    EXPECT_TRUE(sent.fromDefenceEditor);
}

TEST_F(JZArenaTeamsTest, AnEmptyDefenceOpensOnItsFirstTeam) {
    FormationController::get().openJZArenaDefFormationView();
    game.settle();
    EXPECT_FALSE(game.isVisible("wt_overview"));
    EXPECT_TRUE(game.isVisible("btn_next"));
}

TEST_F(JZArenaTeamsTest, TheTabbedEditorKeepsAHeroInOneTeam) {
    putTeams(game, JZArena_Def_1, {{{2, 101}}, {}});
    openTabs(Formation_Tab_Type::JZArena_Def_2, {JZArena_Def_1, JZArena_Def_2});
    game.settle();
    EXPECT_FALSE(game.isVisible("btn_save"));
    tapAndSettle(game, "btn_next");
    // Hero 101 already stands in team 1, so the tap brings a notice, team 2 stays empty and the
    // save is refused.
    game.tapAt(itemOf(game, 101)->getScreenRect().center());
    game.settle();
    EXPECT_TRUE(game.shows("In team 1"));
    EXPECT_FALSE(isSent(save("btn_save")));
    EXPECT_TRUE(game.shows("You need 2 teams"));
    game.tap("btn_onekey");
    const CS_JZ_ARENA_FORMATION sent = save("btn_save");
    EXPECT_EQ(sent.kind, FormationType::Defence);
    EXPECT_FALSE(contains(sent.heroIds2, HeroId("101")));
    EXPECT_EQ(sent.heroIds2.size(), 5);
}

}  // namespace
