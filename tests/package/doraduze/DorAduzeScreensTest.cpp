/*
 * Exercises the windows around the war: schedule, camps, fights of a route, bets, ranking and
 * feats. The helpers bring the war to a stage by command and open a window through the controller;
 * scenarios stop there, while tests tap on and compare what is shown with what was sent. Long
 * lists load page by page as they are scrolled, so reading one from end to end also makes the game
 * ask for its pages. Where the order or content of answers matters, the server is told to ignore a
 * request and the test pushes the answer itself.
 */
#include "base/Ranges.h"
#include "core/utils/ServerClock.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/champion/ChampionScreens.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/friend/FriendController.h"
#include "package/friend/FriendProtocol.h"
#include "package/props/PropsScreens.h"
#include "package/task/TaskProtocol.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using namespace DorAduzeDefine;
using testing::ElementsAre;

namespace {

const TestOptions kContests{.season = Season::Contests};

// The card is requested rather than opened; the window comes with the server's answer, hence the
// settling.
void openCard(TestGame& game) {
    FriendController::get().reqPlayerInfo(PlayerId("7001"), Player_Source::DorAduze, CardFunType::DorAduze);
    game.settle();
}

void openCamp(TestGame& game, const std::string& stage, int route) {
    runCommand(game, "doraduze " + stage);
    // The camp is opened only after the new stage has had time to reach the game.
    game.advance(3);
    DorAduzeController::get().openDorAduzeCampView(route);
    game.settle();
}

/// Into the first round of the battle and some steps on, when the invitation to bet has gone.
void toBattle(TestGame& game, int steps = 0) {
    runCommand(game, "doraduze 5");
    for (int step = 0; step < steps; ++step) runCommand(game, "doraduze next");
    // The wait stands after the steps, so popups that they bring have also had their time.
    game.advance(11);
}

void openRoute(int route, SituationTab tab = SituationTab::Fights) {
    DorAduzeController::get().openDorAduzeSituation(route, tab);
}

/// The first of the battle.
void openFight(TestGame& game) {
    // The fight is named by its number together with one of its players. The same number, 1001, is
    // expected in the betting test below.
    DorAduzeController::get().reqBattleInfoByNum(1001, PlayerId("7001"));
    game.settle();
}

void betOnLeft(TestGame& game) {
    tapAndSettle(game, "btn_left");
    tapAndSettle(game, "btn_ok");
}

}  // namespace

SCENARIO(DorAduzeScheduleView, .season = Season::Contests) {
    runCommand(game, "doraduze 4");
    DorAduzeController::get().reqSchedule();
    game.settle();
}
SCENARIO(DorAduzeScheduleView, .variant = "sign-up", .season = Season::Contests) {
    DorAduzeController::get().reqSchedule();
    game.settle();
}
SCENARIO(DorAduzeScheduleView, .variant = "end", .season = Season::Contests) {
    runCommand(game, "doraduze 6");
    DorAduzeController::get().reqSchedule();
    game.settle();
}
SCENARIO(DorAduzeStrategyView) {
    DorAduzeController::get().openDorAduzeStrategyView();
}
SCENARIO(DorAduzeAchievementView, .season = Season::Contests) {
    runCommand(game, "doraduze 6");
    DorAduzeController::get().openDorAduzeAchievementView();
}
SCENARIO(DorAduzePlayerInfoView) {
    openCard(game);
}

SCENARIO(DorAduzeCampView, .season = Season::Contests) {
    openCamp(game, "3", 1);
}
SCENARIO(DorAduzeCampView, .variant = "choices", .season = Season::Contests) {
    runCommand(game, "doraduze 3");
    // The troop joins the camp first, because the button that opens the choices is there for a
    // troop that already has a camp.
    DorAduzeController::get().reqJoinTeam(1);
    game.advance(3);
    DorAduzeController::get().openDorAduzeCampView(1);
    game.settle();
    tapAndSettle(game, "btn_change");
}
SCENARIO(DorAduzeCampView, .variant = "joined", .season = Season::Contests) {
    openCamp(game, "4", 1);
}
SCENARIO(DorAduzeCampView, .variant = "elsewhere", .season = Season::Contests) {
    openCamp(game, "4", 3);
}
SCENARIO(DorAduzeTripsView, .season = Season::Contests) {
    runCommand(game, "doraduze 4");
    // Trips gather as the march goes on; the "empty" variant skips this jump and so has none to
    // show.
    game.jump(700);
    DorAduzeController::get().openDorAduzeTripsView();
    game.advance(4);
}
SCENARIO(DorAduzeTripsView, .variant = "empty", .season = Season::Contests) {
    runCommand(game, "doraduze 4");
    DorAduzeController::get().openDorAduzeTripsView();
    game.advance(4);
}

SCENARIO(DorAduzeSituationView, .season = Season::Contests) {
    toBattle(game);
    openRoute(1);
}
SCENARIO(DorAduzeSituationView, .variant = "between", .season = Season::Contests) {
    toBattle(game, 2);
    openRoute(1);
}
SCENARIO(DorAduzeSituationView, .variant = "history", .season = Season::Contests) {
    toBattle(game, 3);
    openRoute(1, SituationTab::History);
}
SCENARIO(DorAduzeSituationView, .variant = "won", .season = Season::Contests) {
    toBattle(game, 2);
    // The two steps are the same as in "between"; the third route is already decided by then,
    // while the first goes on.
    openRoute(3);
}
SCENARIO(DorAduzeWarDetailsView, .season = Season::Contests) {
    toBattle(game);
    openFight(game);
}
SCENARIO(DorAduzeWarDetailsView, .variant = "fought", .season = Season::Contests) {
    toBattle(game, 2);
    openFight(game);
}
SCENARIO(DorAduzeReportView) {
    // Stars and level are equal for all heroes, so the rows differ by side, hero and damage alone.
    const auto hero = [](BattleSide side, int tid, Amount hurt) {
        return BattleReportUnit{.side = side, .tid = tid, .star = 5, .level = 60, .hurt = hurt};
    };
    // Hero 20101 fights on both sides, so the report has to tell its units apart by side as well
    // as by id. The damage adds up to 1200 on the left and 700 on the right.
    DorAduzeController::get().openDorAduzeReportView(
        {BattleId("1"),
         "CedarWolf",
         "JadeFox",
         BATTLE_LEFT,
         {hero(BATTLE_LEFT, 20101, 900), hero(BATTLE_LEFT, 20301, 300), hero(BATTLE_RIGHT, 20101, 700)}});
}

SCENARIO(DorAduzeGuessView, .season = Season::Contests) {
    toBattle(game, 3);
    DorAduzeController::get().openDorAduzeGuessView();
}
SCENARIO(DorAduzeGuessView, .variant = "bets", .season = Season::Contests) {
    toBattle(game);
    DorAduzeController::get().openDorAduzeGuessView(GuessTab::Guess);
}
SCENARIO(DorAduzeGuessView, .variant = "fought", .season = Season::Contests) {
    toBattle(game, 2);
    DorAduzeController::get().openDorAduzeGuessView(GuessTab::Guess);
}
SCENARIO(DorAduzeGuessLogView, .season = Season::Contests) {
    toBattle(game);
    // Two bets are laid in two rounds. After the first, three steps take the war on before the
    // second pass opens the window again; the second bet stays in its round, so the log holds an
    // older and a current entry.
    for (int round = 0; round < 2; ++round) {
        DorAduzeController::get().openDorAduzeGuessView(GuessTab::Guess);
        game.settle();
        betOnLeft(game);
        Game().UI.closeUI(UI::DorAduzeGuessView);
        if (round == 0)
            for (int step = 0; step < 3; ++step) runCommand(game, "doraduze next");
        // Popups of the new round get their time to pass, and a reward window that may have opened
        // is closed, so that neither covers the next bet.
        game.advance(11);
        Game().UI.closeUI(UI::GetItemView);
    }
    DorAduzeController::get().openDorAduzeGuessLogView();
}
SCENARIO(DorAduzeGuessBetView, .season = Season::Contests) {
    toBattle(game);
    DorAduzeController::get().openDorAduzeGuessBetView({1.85, "CedarWolf", {}});
}

namespace {

TEST(DorAduzeScreens, AHeroOnAPlayersCardIsAskedForInTheNameOfTheWar) {
    TestGame game;
    openCard(game);
    ASSERT_TRUE(game.isOpen(UI::DorAduzePlayerInfoView));
    tapAndSettle(game, "wt_hero");
    // The source of the card has to travel on with the request for the hero. Substrings are
    // matched, so other fields of the message are free to change.
    EXPECT_THAT(game.lastSent<CS_GET_HERO_INFO>(), testing::AllOf(testing::HasSubstr(R"("playerId":"7001")"),
                                                                  testing::HasSubstr(R"("source":3,"funType":3)")));

    // No guild is set in this answer, and the card must say so instead of leaving the label of the
    // previous player.
    game.push(
        SC_GET_PLAYER_INFO{.id = PlayerId("5"), .name = "Hermit", .head_id = 10101, .source = Player_Source::DorAduze});
    EXPECT_EQ(game.text("lab_guild"), "None");
}

TEST(DorAduzeScreens, AFeatIsClaimedOnceAndThenStandsLast) {
    TestGame game(kContests);
    runCommand(game, "doraduze 6");
    DorAduzeController::get().openDorAduzeView();
    game.advance(4);
    EXPECT_TRUE(game.isVisible("img_leftWin"));
    tapAndSettle(game, "btn_achievement");
    const std::vector<std::string> before = textsOf(game, "lab_title");
    EXPECT_TRUE(hasRedDot(game.find("sc_tab1")));
    tapAndSettle(game, "btn_claim");
    EXPECT_EQ(game.sent<CS_TASK_COMMIT>().size(), 1U);
    // Closing one reward window may bring up another, so they are closed until none is left.
    while (game.isOpen(UI::GetItemView)) {
        Game().UI.closeUI(UI::GetItemView);
        game.settle();
    }
    const std::vector<std::string> after = textsOf(game, "lab_title");
    // An equal number of titles shows that the claimed feat has moved to the end and was not
    // dropped.
    ASSERT_EQ(after.size(), before.size());
    EXPECT_EQ(after.back(), before.at(1));  // beneath the heading
    EXPECT_TRUE(game.isVisible("lab_claimed"));
    EXPECT_FALSE(hasRedDot(game.find("sc_tab1")));
}

TEST(DorAduzeScreens, TheScheduleFollowsTheWar) {
    TestGame game(kContests);
    DorAduzeController::get().reqSchedule();
    game.settle();
    EXPECT_EQ(textsOf(game, "lab_clock").size(), 1U);
    runCommand(game, "doraduze next");
    EXPECT_TRUE(game.shows("Not taking part"));
    EXPECT_EQ(game.text("lab_clock"), "2h 0m 0s left");
    // The stage had exactly two hours left, so the jump lands on its end and the 1.1 seconds after
    // it carry the clock across.
    game.jump(2 * 3600);
    game.advance(1.1);
    EXPECT_THAT(game.text("lab_clock"), testing::StartsWith("21h")) << "the next stage has begun";
    // Before the server has answered.
    game.server().ignore<CS_GET_HZ_STAGE_INFO>();
    game.server().ignore<CS_GET_HZ_SCHEDULE>();
    // The clock has to run on the pushed end time alone: of 60 seconds 59 are left after 1.1
    // seconds.
    game.push(SC_PUSH_HZ_STAGE{Stage::March, serverTime() + 60});
    game.advance(1.1);
    EXPECT_EQ(game.text("lab_clock"), "0h 0m 59s left");
    // A stage message with nothing set stands for no running war: no clock is shown, but the six
    // stages are still listed.
    game.push(SC_PUSH_HZ_STAGE{});
    game.settle();
    EXPECT_TRUE(textsOf(game, "lab_clock").empty());
    EXPECT_EQ(textsOf(game, "lab_name").size(), 6U);
}

/// The names of all rows of a list, in their order, as the player sees them who scrolls it through.
std::vector<std::string> namesIn(TestGame& game, std::string_view listName) {
    const auto list = game.find<List>(listName);
    std::vector<std::string> names;
    // Rows get their content when they come into view, so each is scrolled to and given three
    // frames. A row that is still without content adds an empty name, which keeps the positions
    // right and lets comparisons notice the gap.
    for (int row = 0; row < list->getItemCount(); ++row) {
        list->scrollToItem(row);
        game.frames(3);
        const Ref<Widget> item = list->getItem(row);
        names.push_back(item && item->isVisible() ? item->find<Label>("lab_name")->getText() : "");
    }
    // Back at the top, so that the caller's next tap finds the first rows again.
    list->scrollToItem(0);
    return names;
}

// The pages are given in the order they were asked for, with repeats, so a page that is requested
// twice fails the comparison.
template <class Request>
std::vector<int> pagesOf(const TestGame& game) {
    return mapped(game.sent<Request>(), &Request::page);
}

/// Each camp, straight from the server.
std::vector<std::string> campOf(TestGame& game, int route) {
    // Closing the view first makes the next opening load the camp afresh instead of showing rows
    // it already holds.
    Game().UI.closeUI(UI::DorAduzeCampView);
    DorAduzeController::get().openDorAduzeCampView(route);
    game.settle();
    return namesIn(game, "pgv1");
}

TEST(DorAduzeScreens, ATroopJoinsACampAndLeavesItForAnother) {
    TestGame game(kContests);
    runCommand(game, "doraduze 3");
    DorAduzeController::get().openDorAduzeView();
    game.advance(4);
    tapAndSettle(game, "btn_myCamp1");
    EXPECT_EQ(game.text("lab_count"), "Troops in this camp: 70");
    tapAndSettle(game, "btn_join");
    tapAndSettle(game, "btn_onekey");
    tapAndSettle(game, "btn_save");
    ASSERT_TRUE(game.isOpen(UI::DorAduzeCampView));
    EXPECT_EQ(game.text("lab_count"), "Troops in this camp: 71");
    EXPECT_TRUE(game.isVisible("btn_change"));

    // The first page came with the opening of the view. With the record cleared, the scrolling
    // must account for pages 2 and 3 and nothing else.
    game.clearSent();
    const std::vector<std::string> joined = namesIn(game, "pgv1");
    EXPECT_EQ(std::ranges::count(joined, "AzureDragon"), 1);
    // As many different names as troops: no page may be shown twice or overlap with another.
    EXPECT_EQ(std::set(joined.begin(), joined.end()).size(), 71U);
    EXPECT_THAT(pagesOf<CS_GET_HZ_TEAM_PAGE_INFO>(game), ElementsAre(2, 3));

    tapAndSettle(game, "btn_change");
    // The camp the troop is already in is not among the choices.
    EXPECT_FALSE(game.shows("To Ridge Camp"));
    game.tapText("To River Camp");
    game.settle();
    EXPECT_EQ(game.lastSent<CS_HZ_JOIN_TEAM>(), R"({"team_id":2})");
    // The view is still on the first camp, whose count falls back from 71 to 70.
    EXPECT_EQ(game.text("lab_count"), "Troops in this camp: 70");
    EXPECT_TRUE(game.isVisible("img_elsewhere"));
    EXPECT_TRUE(contains(campOf(game, 2), "AzureDragon"));
    tapAndSettle(game, "btn_change");
    game.tapText("Leave the Camp");
    game.settle();
    // Leaving is the same request as joining, with 0 in place of a camp.
    EXPECT_EQ(game.lastSent<CS_HZ_JOIN_TEAM>(), R"({"team_id":0})");
    EXPECT_TRUE(game.isVisible("btn_join"));
}

TEST(DorAduzeScreens, NoTroopIsLostBetweenTwoPagesWhenTheOwnOneLeaves) {
    TestGame game(kContests);
    runCommand(game, "doraduze 3");
    DorAduzeController::get().reqJoinTeam(1);
    DorAduzeController::get().openDorAduzeCampView(1);
    game.settle();
    const auto list = game.find<List>("pgv1");
    // Row 32 lies beyond the first page, so the second is loaded and the third is not.
    list->scrollToItem(32);
    game.settle();
    // Two of the three pages are there.
    DorAduzeController::get().reqJoinTeam(kNoRoute);
    // When the own troop leaves, those behind it move up by one, and the first troop of the third
    // page becomes the last of the second. Asking for just the third page would then skip it, so
    // the scrolled list is compared with one loaded afresh.
    game.settle();
    const std::vector<std::string> shown = namesIn(game, "pgv1");
    EXPECT_EQ(shown, campOf(game, 1));
    EXPECT_EQ(shown.size(), 70U);
}

TEST(DorAduzeScreens, ATroopThatHasSetOutStays) {
    TestGame game(kContests);
    openCamp(game, "4", 1);
    tapAndSettle(game, "btn_change");
    EXPECT_TRUE(game.shows("have set out"));
    // The message takes the place of the choices, so there is nothing to pick from once the march
    // has begun.
    EXPECT_FALSE(game.isVisible("wt_choices"));
}

TEST(DorAduzeScreens, ALatecomerFollowsTheTroopsThatHaveSetOut) {
    TestGame game(kContests);
    DorAduzeController::get().reqSign();
    // Three steps lead from the sign-up to the march. Joining a first camp must still work there,
    // although changing camps no longer does.
    for (int stage = 0; stage < 3; ++stage) runCommand(game, "doraduze next");
    DorAduzeController::get().openDorAduzeCampView(2);
    game.settle();
    tapAndSettle(game, "btn_join");
    tapAndSettle(game, "btn_onekey");
    tapAndSettle(game, "btn_save");
    EXPECT_EQ(game.text("lab_count"), "Troops in this camp: 25");
    EXPECT_TRUE(game.isVisible("btn_change"));
}

TEST(DorAduzeScreens, ARoutesFightsAreScrolledAndWatched) {
    TestGame game(kContests);
    toBattle(game);
    DorAduzeController::get().openDorAduzeView();
    game.advance(4);
    tapAndSettle(game, "btn_myCamp1");
    game.clearSent();
    // Reading the names scrolls through the list, and that is what makes the game ask for the
    // second page.
    const std::vector<std::string> fighters = namesIn(game, "pgv_fights");
    EXPECT_EQ(std::set(fighters.begin(), fighters.end()).size(), 58U);
    EXPECT_THAT(pagesOf<CS_GER_HZ_VS_LIST_BY_PAGE>(game), ElementsAre(2));

    for (const auto head : {"pgv_waiting.wt_head", "pgv_fights.wt_head"}) {
        tapAndSettle(game, head);
        ASSERT_TRUE(game.isOpen(UI::DorAduzePlayerInfoView));
        Game().UI.closeUI(UI::DorAduzePlayerInfoView);
        game.settle();
    }
    // A tap on a head must open the player's card without also counting as a tap on the fight
    // behind it.
    EXPECT_TRUE(game.sent<CS_GET_HZ_BATTLE_INFO_BY_NUM>().empty());
    tapAndSettle(game, "pgv_fights.wt_eff");
    ASSERT_TRUE(game.isOpen(UI::DorAduzeWarDetailsView));
    EXPECT_EQ(game.text("wt_left.lab_name"), fighters.front());
    EXPECT_FALSE(game.isVisible("img_result"));
    // The details stay open during these steps, so the result has to reach a window that is
    // already showing the fight.
    runCommand(game, "doraduze next");
    runCommand(game, "doraduze next");
    // The result comes by itself.
    EXPECT_TRUE(game.isVisible("img_result"));
    EXPECT_EQ(game.text("wt_left.lab_name"), fighters.front());
    tapAndSettle(game, "btn_see");
    EXPECT_TRUE(game.isOpen(UI::BattleScene));
}

TEST(DorAduzeScreens, ARouteShowsTheOwnPlayerOnTheLeftAndTheNewestFightsFirst) {
    TestGame game(kContests);
    toBattle(game);
    // The own server's id decides which fighter is the own one, so it is read from the model
    // rather than written down here.
    const int own = DorAduzeController::get().getModel().getServerId();
    game.server().ignore<CS_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP>();
    game.server().ignore<CS_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP_BY_PAGE>();
    openRoute(1, SituationTab::History);
    game.settle();
    // The foe always comes first in these records, so a view that shows them as they arrive would
    // have him on the left. Each number serves both as the fight's number and as the own player's
    // id, which lets the checks below recognise a fight by its name.
    const auto fights = [own](int first, int count) {
        std::vector<DorAduzeVsInfoVo> page;
        for (int number = first; number < first + count; ++number)
            page.push_back({{.server_id_1 = own + 1, .player_id = PlayerId("9"), .player_name = "Foe", .head_id = 1},
                            {.server_id_1 = own,
                             .player_id = PlayerId(std::to_string(number)),
                             .player_name = fmt::format("No. {}", number),
                             .head_id = 1},
                            PlayerId("9"),
                            number});
        return page;
    };
    // This answer belongs to another route than the one on show. Its fight, No. 99, must not get
    // into the list.
    game.push(SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP{.team_id = 2, .vs_num = 1, .vs_list = fights(99, 1)});
    game.push(SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP{.team_id = 1, .vs_num = 45, .vs_list = fights(1, 30)});
    const auto list = game.find<List>("pgv_history");
    list->scrollToItem(20);
    game.settle();
    // The second page of route 1 holds the remaining 15 of 45 fights, numbers 31 to 45.
    const SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP_BY_PAGE second{1, 2, 45, fights(31, 15)};
    game.push(second);
    game.push(second);  // a late repetition
    const std::vector<std::string> names = namesIn(game, "pgv_history");
    // Had the repeated page been added again there would be 60 rows, and the fight of the other
    // route would make one more.
    ASSERT_EQ(names.size(), 45U);
    // Each page is turned round by itself and the pages keep their order: rows 0 to 29 show No. 30
    // down to No. 1, and rows 30 to 44 show No. 45 down to No. 31.
    EXPECT_EQ(names.front(), "No. 30");
    EXPECT_EQ(names[29], "No. 1");
    EXPECT_EQ(names[30], "No. 45");
    EXPECT_EQ(names.back(), "No. 31");
    tapAndSettle(game, "img1");
    // The first row is fight 30, and it is asked for with the id of the own player, not with the
    // foe's 9.
    EXPECT_EQ(game.lastSent<CS_GET_HZ_BATTLE_INFO_BY_NUM>(), R"({"battle_num":30,"player_id":"30"})");
}

TEST(DorAduzeScreens, ABetGoesOnTheFightThatWasShownAndStandsForTheRound) {
    TestGame game(kContests);
    toBattle(game);
    DorAduzeController::get().openDorAduzeGuessView();
    game.settle();
    EXPECT_TRUE(hasRedDot(game.find("sc_tab2")));
    game.tap(game.find("sc_tab2")->find("btn_up"));
    game.settle();
    // Looking at the tab is enough to clear its dot; no bet is needed.
    EXPECT_FALSE(hasRedDot(game.find("sc_tab2")));
    tapAndSettle(game, "btn_left");
    // Another round opens behind the dialog.
    game.push(SC_GET_HZ_GUESS_INFO{.round = 9, .stage = DorAduze_Battle_Stage::GUESS, .battle_num = 9001});
    tapAndSettle(game, "btn_ok");
    // The dialog has to keep the fight it was opened for. Reading the latest round at this point
    // would send 9001.
    EXPECT_EQ(game.sent<CS_HZ_PLAYER_GUESS>().at(0).battle_num, 1001);
    EXPECT_EQ(game.text("lab_value"), "310");
    // Fresh information from the server must still show the bet, so it does not depend on what the
    // window remembers.
    DorAduzeController::get().reqGuessInfo();
    game.settle();
    EXPECT_TRUE(game.shows("Your Bet"));
    tapAndSettle(game, "btn_right");
    EXPECT_TRUE(game.shows("already bet"));
    runCommand(game, "doraduze next");
    // The replay opens by itself as the betting ends. It is closed here and the same information
    // is requested again, to see that a fight already shown does not open a second time.
    EXPECT_TRUE(game.isOpen(UI::BattleScene));
    BattleController::get().closeBattleScene();
    DorAduzeController::get().reqGuessInfo();
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::BattleScene)) << "it is the fight whose replay was closed";
    tapAndSettle(game, "btn_left");
    EXPECT_TRUE(game.shows("Bets are closed"));
    game.tapAt({360, 1165});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::DorAduzeGuessView));
}

TEST(DorAduzeScreens, TheRankingSaysWhetherThePlayerTakesPart) {
    TestGame game(kContests);
    toBattle(game);
    DorAduzeController::get().openDorAduzeGuessView();
    game.settle();
    EXPECT_TRUE(game.isVisible("lab_tip"));
    // A count of 3 means that the player takes part: the tip goes and the own row shows the
    // number. With -1 he does not, so the own row is hidden and the note about the missing sign-up
    // stands in its place.
    game.push(SC_GET_HZ_PLAYER_KILL_LIST{.my_kill_num = 3});
    EXPECT_FALSE(game.isVisible("lab_tip"));
    EXPECT_EQ(game.text("wt_my.lab_kills"), "3");
    game.push(SC_GET_HZ_PLAYER_KILL_LIST{.my_kill_num = -1});
    EXPECT_FALSE(game.isVisible("wt_my"));
    EXPECT_TRUE(game.isVisible("lab_noSign"));
}

}  // namespace
