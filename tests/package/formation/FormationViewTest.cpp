/*
 * Drives the line-up editor as a player would, with taps, drags and long presses, and checks the
 * cells in the packet that a save sends. A test usually sets the server's line-up, opens the
 * editor, edits, and calls save(), which returns the cells by number or nothing when the save was
 * refused. Cell 11 is the substitute's and follows rules of its own throughout. A subclass of the
 * view stands in where sworn brothers or the details of a hero matter, since it fixes the former
 * and records the latter.
 */
#include "FormationTestKit.h"
#include "core/mvc/ModuleDefine.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/formation/view/FormationView.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "standin/Server.h"
#include "standin/features/Formation.h"
#include "support/Steps.h"

// Provides the key UI::SwornFormationView under which the tests open the subclass. The fixture
// still has to add the screen to the modules.
SCREEN(SwornFormationView, FormationArgs)

/// Has heroes 101 and 102 for sworn brothers, and notes whose details were asked for.
class SwornFormationView : public FormationView {
public:
    using FormationView::FormationView;
    HeroList shown;

private:
    void showHero(const Ref<HeroVo>& hero) override { shown.push_back(hero); }
    // The group includes the hero asked about: for 101 it is 101 and 102, for 108 it is empty.
    std::vector<HeroId> getSwornGroup(const HeroId& id) const override {
        const std::vector group{HeroId("101"), HeroId("102")};
        return contains(group, id) ? group : std::vector<HeroId>();
    }
};

namespace {

using namespace formationtest;
using Editor = Formation_Tab_Type;
using testing::ElementsAre;

class FormationEditor : public testing::Test {
protected:
    // Handed to TestGame as registerMore, so the extra screen is known by the time a test asks for
    // it with openUI().
    static void addScreens(ModuleDefine& modules) {
        modules.screensOf<FormationController>().addScreen(UI::SwornFormationView);
    }

    void open(const FormationArgs& args = {}) {
        FormationController::get().openFormationView(args);
        game.settle();
    }
    void openWith(const Cells& cells, const FormationArgs& args = {}) {
        // The line-up has to arrive before the editor opens, because an open tab without a save
        // behind it does not follow the server.
        game.push(SC_FORMATION_UPDATE{{lineUp(Formation_Type::Main, cells)}});
        open(args);
    }
    Ref<Widget> cell(int number) { return game.find(fmt::format("sc{}", number)); }
    Ref<Widget> head(int number) { return cell(number)->find("wt_heroInfo"); }
    Cells save() {
        // Starts the count afresh, so a refused save returns no cells, and the first CS_FORMATION
        // in the sent list is the one of this tap.
        game.clearSent();
        game.tap("btn_save");
        return lastSaved(game);
    }
    std::string powerOf(const std::vector<int>& ids) {
        return std::to_string(sumOf(ids, [](int id) { return hero(id)->getFight(); }));
    }
    std::string badge() { return game.find("btn_formationEff.img_icon")->getPicture(); }

    TestGame game{{.registerMore = addScreens}};
};

TEST(FormationSamples, ThePlayersPowerAtEntryIsThatOfTheMainLineUp) {
    for (const Boot boot : {Boot::Veteran, Boot::NewPlayer}) {
        TestGame game({.boot = boot});
        FormationController::get().openFormationView();
        game.settle();
        EXPECT_EQ(game.text("blab_fight"), std::to_string(KingData::get().getFight()))
            << "see KING_FIGHT in standin/features/Player.cpp";
    }
}

TEST_F(FormationEditor, TapsChangeTheTeamAndASaveKeepsIt) {
    open();
    EXPECT_THAT(badge(), testing::HasSubstr("1011"));  // Shu and God
    // 105 stands in cell 2 and is tapped out through the list, 104 through his card in cell 5. Of
    // the two free cells, 111 then gets cell 2.
    pick(game, 105);
    game.tap(head(5));
    game.advance(0.3);
    EXPECT_FALSE(head(5)->isVisible());
    EXPECT_FALSE(itemOf(game, 104)->find("img_select")->isVisible());
    pick(game, 111);
    EXPECT_TRUE(itemOf(game, 111)->find("img_select")->isVisible());
    // The power includes the substitute 106, unlike the badge below.
    EXPECT_EQ(game.text("blab_fight"), powerOf({101, 102, 103, 106, 111}));
    EXPECT_THAT(badge(), testing::HasSubstr("1003"));  // Shu alone: the substitute does not count

    const Cells edited{{2, 111}, {4, 101}, {6, 102}, {8, 103}, {11, 106}};
    EXPECT_EQ(save(), edited);
    EXPECT_EQ(game.sent<CS_FORMATION>().at(0).saveFlag, FormationSaveFlag::SaveButton);
    // Closed without a save, so taking out 101 must leave no trace when the editor opens again.
    pick(game, 101);
    game.tap("btn_close");
    open();
    EXPECT_EQ(save(), edited);

    tapAndSettle(game, "btn_formationEff");
    EXPECT_EQ(game.text("wt_activeLine"), "3 Shu:  Attack +10%  HP +10%");
}

TEST_F(FormationEditor, RefusesWhatCannotStand) {
    // A substitute alone is no team, so the first save sends nothing. He still blocks 118, who has
    // the same template as 103.
    openWith({{11, 103}});
    EXPECT_EQ(save(), Cells());
    EXPECT_TRUE(game.shows("needs a hero"));
    pick(game, 118);
    EXPECT_TRUE(game.shows("The same hero"));
    game.tap(cell(5)->find("img_bg"));
    game.settle();
    EXPECT_TRUE(game.shows("Tap a hero in the list"));
    // The first five fill the field beside the substitute, which makes six, and 107 is refused.
    for (const int id : {101, 102, 104, 105, 106, 107}) pick(game, id);
    EXPECT_TRUE(game.shows("The team is full"));
    EXPECT_EQ(save().size(), 6);
}

TEST_F(FormationEditor, AHeroWithoutAFreeCellIsRefused) {
    // With cell 5 as the formation's one place, the team is full at two heroes. The check must
    // look for a free cell, not just compare the head count with the maximum.
    game.setTable("formation_config", R"({"1": {"name": "Lone", "pos": [5]}})");
    openWith({{5, 101}, {11, 102}});
    pick(game, 103);
    EXPECT_TRUE(game.shows("The team is full"));
    EXPECT_EQ(save(), (Cells{{5, 101}, {11, 102}}));
}

TEST_F(FormationEditor, TheListIsDeafWhileACardFlies) {
    openWith({{4, 101}});
    // No wait follows this tap, so the card is still in flight when 103 is tapped. That tap is
    // lost, and the wait inside pick() lets 102 land in cell 5.
    game.tap(itemOf(game, 102)->find("wt_heroInfo"));
    EXPECT_TRUE(game.isVisible("wt_card"));
    pick(game, 103);
    EXPECT_FALSE(game.isVisible("wt_card"));
    EXPECT_EQ(save(), (Cells{{4, 101}, {5, 102}}));
}

TEST_F(FormationEditor, DragsMoveAndExchangeHeroes) {
    openWith({{2, 111}, {4, 101}, {6, 102}});
    // The team goes from 2, 4, 6 to 8, 4, 6; then 101 and 102 change places; then 102 moves from 4
    // to the substitute cell. The last two drags end where no hero can stand and must change
    // nothing.
    game.drag(head(2), cell(8));
    game.drag(head(4), cell(6));
    game.drag(head(4), cell(11));
    game.drag(head(6), cell(1));  // locked
    game.drag(head(6), game.find("btn_save"));
    EXPECT_EQ(head(6)->getAlpha(), 1);
    EXPECT_FALSE(game.isVisible("wt_card"));
    EXPECT_EQ(save(), (Cells{{6, 101}, {8, 111}, {11, 102}}));
    EXPECT_TRUE(game.shows("Line-up saved."));
}

TEST_F(FormationEditor, ALongPressShowsTheHeroUnlessTheFingerMoves) {
    Game().UI.openUI(UI::SwornFormationView);
    game.settle();
    game.longPress(head(4));
    game.longPress(itemOf(game, 108)->find("wt_heroInfo"));
    const Vec2 start = head(8)->getScreenRect().center();
    // Held for a second, a finger that strays 19 units still counts as a long press, while 30
    // units make it a drag. That is why 103 is noted once, not twice.
    game.drag(start, start + Vec2{19, 0}, 1);
    game.drag(start, start + Vec2{30, 0}, 1);
    EXPECT_THAT(Game().UI.getOpenUI(UI::SwornFormationView)->shown, ElementsAre(hero(101), hero(108), hero(103)));
    EXPECT_EQ(save(), kMain);
}

TEST_F(FormationEditor, SwornBrothersStayApartEvenFromTheSubstitute) {
    game.push(SC_FORMATION_UPDATE{{lineUp(Formation_Type::Main, {{11, 102}})}});
    Game().UI.openUI(UI::SwornFormationView);
    game.settle();
    EXPECT_TRUE(itemOf(game, 101)->find("wt_swornIcon")->isVisible());
    pick(game, 101);
    EXPECT_TRUE(game.shows("Sworn brothers"));
    game.tap("btn_onekey");
    EXPECT_THAT(valuesOf(save()), testing::UnorderedElementsAre(102, 103, 104, 105, 106, 107));

    // This setting lifts the ban on sworn brothers while the editor is open, so the next fill may
    // take 101 beside 102.
    game.setTable("format_restrict_config", R"({"0": {"exclbrother": 1}})");
    game.tap("btn_onekey");
    EXPECT_THAT(valuesOf(save()), testing::Contains(101));
}

TEST_F(FormationEditor, TheCampFilterNarrowsTheListButNotTheFill) {
    openWith({{2, 120}, {11, 118}});
    game.tap("wt_property.img5");
    EXPECT_EQ(game.find<List>("pgv_hero")->getItemCount(), 2);
    pick(game, listItem(game, 1));
    EXPECT_EQ(save(), (Cells{{2, 120}, {8, 110}, {11, 118}}));

    game.tap("btn_onekey");  // 103 has the substitute's template
    // The fill replaces 120 and 110 on the field but keeps 118 in the substitute cell, and it
    // passes over the filter that is still set.
    EXPECT_EQ(save(), (Cells{{4, 101}, {5, 102}, {8, 104}, {2, 105}, {6, 106}, {11, 118}}));
}

TEST_F(FormationEditor, AnotherFormationPlacesTheHeroesAnew) {
    game.setTable("formation_config", R"({"1": {"name": "Cross", "pos": [2, 4, 5, 6, 8]},
        "2": {"name": "Wings", "pos": [1, 3, 5, 7, 9]}, "3": {"name": "Late", "need_lev": 500, "pos": [1]}})");
    // Wings lacks cells 2 and 4, so 103 and 111 move to 7 and 1, while the substitute keeps cell
    // 11. Tapping Late is refused for its level and leaves Wings chosen.
    openWith({{2, 103}, {4, 111}, {11, 101}});
    tapAndSettle(game, "btn_formation");
    game.tapText("Wings");
    game.tapText("Late");
    game.tap("btn_ok");
    EXPECT_FALSE(game.isOpen(UI::FormationSelectView));
    EXPECT_TRUE(game.shows("Opens at Lv.500"));
    EXPECT_TRUE(cell(2)->find("wt_lock")->isVisible());
    EXPECT_EQ(save(), (Cells{{1, 111}, {7, 103}, {11, 101}}));
    EXPECT_EQ(game.sent<CS_FORMATION>().at(0).formationId, 2);
}

TEST_F(FormationEditor, AnEmptyTabSavesACopyOfTheMainLineUpOnce) {
    // Main has companion 3 and formation 2. The tourney copy takes both, whereas Sky keeps its own
    // companion 4 and gets just the heroes.
    ServerFormation main = lineUp(Formation_Type::Main, {{1, 101}}, 2), empty = lineUp(Formation_Type::Sky, {});
    main.artifact_id = 3;
    empty.artifact_id = 4;
    game.push(SC_FORMATION_UPDATE{{main, empty}});
    open();
    // Not saved yet, so the copies must hold 101 alone, while the pick itself has to survive the
    // tour through the tabs. The second visit to Tourney sends nothing more, and neither does
    // Arena.
    pick(game, 102);
    for (const auto tab : {"Tourney", "Sky Ladder", "Tourney", "Arena", "Campaign"}) game.tapText(tab);

    const auto copies = game.sent<CS_FORMATION>();
    EXPECT_THAT(mapped(copies, &CS_FORMATION::type), ElementsAre(Formation_Type::Championships, Formation_Type::Sky));
    EXPECT_THAT(mapped(copies, &CS_FORMATION::artifactId), ElementsAre(3, 4));
    EXPECT_EQ(copies.at(0).formationId, 2);
    EXPECT_EQ(copies.at(0).saveFlag, FormationSaveFlag::Implicit);
    EXPECT_EQ(cellsOf(copies.at(1).list), (Cells{{1, 101}}));
    EXPECT_EQ(save(), (Cells{{1, 101}, {5, 102}}));

    game.clearSent();
    // Dropping the link makes the client load its line-ups again while the editor is open, which
    // must not count as a new visit to an empty tab.
    game.server().cutLinks();
    game.advance(3);
    EXPECT_TRUE(game.sent<CS_FORMATION>().empty()) << "a copy would undo what was saved since";
}

TEST_F(FormationEditor, TheBonusesLeaveOutTheSubstituteAlsoAfterALostLink) {
    openWith({{2, 111}, {4, 101}, {11, 102}});
    const auto bonuses = [&] {
        tapAndSettle(game, "btn_formationEff");
        const std::vector<std::string> lines = textsOf(game, "wt_activeLine");
        Game().UI.closeUI(UI::FormationEffectView);
        return lines;
    };
    // 111 and 101 give one bonus. If the reload after the lost link counted 102 in cell 11 as
    // well, the lines would differ.
    const std::vector<std::string> before = bonuses();
    EXPECT_EQ(before.size(), 1u);
    game.server().cutLinks();
    game.advance(3);
    EXPECT_EQ(bonuses(), before);
}

TEST_F(FormationEditor, OnlyASavedTabFollowsTheServer) {
    open();
    // With the server silent, the packets pushed here are the only news that the editor gets after
    // its save.
    game.server().ignore<CS_FORMATION>();
    const SC_FORMATION_UPDATE corrected{{lineUp(Formation_Type::Main, {{5, 110}})}};
    game.push(corrected);
    // The first correction came before any save, so the tab still holds kMain. This save makes the
    // tab ready to follow, yet a full list does not move it; the next update does.
    EXPECT_EQ(save(), kMain);
    game.push(SC_FORMATION_LIST{corrected.list});
    EXPECT_TRUE(head(4)->isVisible());
    game.push(corrected);
    EXPECT_EQ(save(), (Cells{{5, 110}}));
}

TEST_F(FormationEditor, AnUnmetConditionRefusesTheFightButNeverTheSave) {
    int fights = 0, saves = 0;
    const FormationCampCondition threeShu{CAMP::SHU, 3};
    // 102 is the third hero of Shu but stands in the substitute cell. The trials therefore see two
    // of three and refuse, while the Main editor below counts him and lets the fight go on.
    const Cells team{{2, 111}, {4, 101}, {11, 102}};
    const auto onFight = detached([&] { ++fights; });
    openWith(team, {.type = Editor::NKTrials, .callBack = onFight, .campCondition = threeShu});
    // Drops whatever opening the editor sent, so the empty list further down speaks of the fight
    // button alone.
    game.clearSent();
    EXPECT_FALSE(game.isVisible("btn_save"));
    game.tap("btn_battle");
    EXPECT_THAT(game.screenText(), testing::ContainsRegex("Field at least 3.*Field at least 3")) << "line and toast";
    EXPECT_THAT(game.text("lab_condition"), testing::StartsWith("Field at least 3"));
    EXPECT_EQ(fights, 0);
    EXPECT_TRUE(game.sent<CS_FORMATION>().empty());
    game.tap("btn_close");

    open({.type = Editor::Main, .callBack = onFight, .campCondition = threeShu});  // here the substitute counts
    game.tap("btn_battle");
    EXPECT_EQ(fights, 1);

    // Five of Wei are far from met, but a save does not ask for the condition: it goes out, calls
    // back and closes the editor.
    open({.type = Editor::Main, .saveCallBack = detached([&] { ++saves; }), .campCondition = {{CAMP::WEI, 5}}});
    EXPECT_EQ(save(), team);
    EXPECT_EQ(saves, 1);
    EXPECT_FALSE(game.isOpen(UI::FormationView));
}

TEST_F(FormationEditor, TheFightIsMadeFromTheLineUpJustSaved) {
    openWith({{4, 101}}, {.type = Editor::Main, .callBack = detached([] {
                                                    // The battle is requested from the callback, after
                                                    // the save went out. Both 101 and the freshly picked
                                                    // 111 must stand on the left side.
                                                    BattleController::get().reqStartBattle(BATTLE_TYPE::CompareDup);
                                                })});
    pick(game, 111);
    game.tap("btn_battle");
    EXPECT_FALSE(game.isOpen(UI::FormationView));
    EXPECT_EQ(game.sent<CS_FORMATION>().at(0).saveFlag, FormationSaveFlag::Implicit);
    game.settle();
    const auto fight = BattleController::get().getModel().getRecentBattleVo();
    EXPECT_THAT(mapped(fight->getSidesHerosCfg().left, &HeroVo::getTid), testing::UnorderedElementsAre(30501, 30508));
}

TEST_F(FormationEditor, TheCellsLieAsOnTheBattleField) {
    const auto lieOf = [&](std::string_view prefix) {
        const auto at = [&](int number) {
            return game.find(fmt::format("{}{}", prefix, number))->getScreenRect().center();
        };
        std::vector<bool> lie;
        // Cells are numbered in columns of three, so n and n + 3 are neighbours across and n and n
        // + 1 down; 3 and 6 are skipped because the next number starts another column. Comparing
        // directions instead of coordinates lets the two screens differ in scale.
        for (int number = 1; number <= 6; ++number) lie.push_back(at(number).x > at(number + 3).x);
        for (const int number : {1, 2, 4, 5, 7, 8}) lie.push_back(at(number).y < at(number + 1).y);
        return lie;
    };
    open({.type = Editor::Main,
          .callBack = detached([] { BattleController::get().reqStartBattle(BATTLE_TYPE::CompareDup); })});
    const std::vector<bool> inEditor = lieOf("sc");
    game.tap("btn_battle");
    game.advance(1);
    EXPECT_EQ(inEditor, lieOf("wt1_"));
}

TEST_F(FormationEditor, ABossLineUpHasBasePowerAndNoCompanions) {
    game.push(SC_FORMATION_UPDATE{{lineUp(Formation_Type::CrossBoss_2, {{4, 101}})}});
    open({.type = Editor::CrossBoss_2});
    EXPECT_GT(std::stoll(game.text("blab_fight")), 0);
    // The power shown here is less than the hero's usual one, so it cannot be a plain sum of
    // getFight().
    EXPECT_LT(std::stoll(game.text("blab_fight")), hero(101)->getFight());
    EXPECT_TRUE(game.isVisible("btn_artifact.img_lock"));
    game.tap("btn_artifact");
    EXPECT_TRUE(game.shows("Companions cannot join"));
}

TEST_F(FormationEditor, OnlyMatchMakingShowsTheCountdown) {
    for (const bool matching : {true, false}) {
        open({.type = Editor::Stage, .matching = matching});
        // Both rounds fire the same event, so the matching flag alone decides whether the seconds
        // appear.
        fireGlobalEvent(Event::UpdateFightEndTimer, {7});
        EXPECT_EQ(game.shows("starts in 7s"), matching);
    }
}

TEST_F(FormationEditor, ClaimingTheLastTaskOpensTheSubstituteCell) {
    // States 1 and 2 both count as done, so these four give 3/4. They are put into the server's
    // session because the claim below goes to that server.
    standin::putSubstituteCells(game.server().session(), lockedSubstitute({2, 1, 0, 2}).list);
    openWith({{2, 105}, {4, 101}, {5, 104}, {6, 102}, {8, 103}});
    pick(game, 106);
    EXPECT_TRUE(game.shows("The team is full"));
    EXPECT_TRUE(lineUps().getAlternateRed());
    game.tap("sc11.wt_lock");
    game.settle();
    EXPECT_EQ(game.text("lab_progress"), "3/4");

    // Task 2003 is now done too. Task 2002, in state 1, is the one left to claim, hence a single
    // award request.
    standin::putSubstituteCells(game.server().session(), lockedSubstitute({2, 1, 2, 2}).list);
    game.settle();
    EXPECT_EQ(game.text("lab_progress"), "Complete");
    tapAndSettle(game, "btn_get");
    EXPECT_EQ(game.sent<CS_GET_ALTERNATE_AWARD>().size(), 1);
    EXPECT_FALSE(game.isOpen(UI::FormationSupportTask));
    ASSERT_TRUE(game.isOpen(UI::FormationSupportTaskAward));
    // Closes the award but keeps the editor, which must accept 106 in the newly opened cell
    // without being opened again.
    Game().UI.closeAllDialogOpenUI({UI::FormationView});
    pick(game, 106);
    EXPECT_EQ(save(), kMain);
}

TEST(FormationNewPlayer, HasOneHeroAndLockedTabs) {
    TestGame game({.boot = Boot::NewPlayer});
    FormationController::get().openFormationView();
    game.settle();
    EXPECT_FALSE(game.isVisible("sc11"));
    EXPECT_FALSE(game.isVisible("btn_alternateTip"));
    // The locked tab must not become the current one: the save that follows still goes out for
    // Main.
    game.tapText("Arena");
    EXPECT_TRUE(game.shows("to unlock the Arena line-up"));
    game.tap("btn_save");
    EXPECT_EQ(game.sent<CS_FORMATION>().at(0).type, Formation_Type::Main);
    EXPECT_EQ(lastSaved(game), (Cells{{4, 101}}));
}

}  // namespace
