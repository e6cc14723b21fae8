/*
 * Checks the rules of the war below its views: routes between cities, which of them can be
 * attacked or entered, which are cut off, what a new stage replaces, the flag tasks and the red
 * dot. The route search runs on a small map made up here, the rest on the model of a test game.
 * Changes reach that model through pushed messages, commands or the controller's requests, and the
 * checks then read its answers.
 */
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/NationalWarSteps.h"
#include "package/nationalwar/model/NationalWarRoutes.h"
#include "standin/Deployment.h"
#include "support/EventLog.h"

using namespace NationalWarSteps;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int kOwn = standin::kServerId, kAlly = kOwn + 3;

// A city has no id of its own here: its position in the list, counted from 1, is the number that
// the neighbours use.
NationalCityCfg cityAt(double x, std::vector<int> near) {
    return {.pos = {x, 0}, .near = std::move(near)};
}

void give(TestGame& game, int cityId, int serverId) {
    // A copy goes back as an update, so all but the owner stays as it was and the model reacts as
    // it would to the server. The id must be a known one, since getCityVo() gives null for others.
    NationalWarCityVo city = *war().getCityVo(cityId);
    city.server_id = serverId;
    game.push(SC_NATIONAL_UPDATE_CITY_LIST{{city}});
}

void standIn(TestGame& game, int cityId) {
    game.push(SC_NATIONAL_UPDATE_LAST_CITY{cityId});
}

}  // namespace

TEST(NationalWarRoutes, LeadThroughPassableCitiesOnly) {
    // 1 - 2 - 4 and 1 - 3 - 4, and beyond that 5. The sixth lies off the map.
    const std::vector<NationalCityCfg> cities{cityAt(1, {2, 3, 6}), cityAt(2, {1, 4}), cityAt(3, {1, 4}),
                                              cityAt(4, {2, 3, 5}), cityAt(5, {4}),    cityAt(-1, {1})};
    const auto route = [&](int from, int to, std::vector<int> open) {
        return findCityRoute(cities, from, to, [&](int city) { return contains(open, city); });
    };
    // A route is listed from the goal backwards and leaves out the start, so its last entry is the
    // first city to enter. The goal itself need not be open: 4 is not among the open ones here.
    // Where both ways are open, the one through 2 is taken.
    EXPECT_THAT(route(1, 4, {2, 3}), ElementsAre(4, 2));
    EXPECT_THAT(route(1, 4, {3}), ElementsAre(4, 3));
    // Now 4 lies on the way instead of being the goal, and as it is closed there is no route to 5.
    EXPECT_THAT(route(1, 5, {2, 3}), IsEmpty());
    EXPECT_THAT(route(1, 5, {3, 4}), ElementsAre(5, 4, 3));
    // Even with all cities open these have no route: the goal is the start, it lies off the map
    // although it borders on 1, or one of the ids, 7 or 0, is not in the list.
    for (const auto& [from, to] : {std::pair{1, 1}, {1, 6}, {1, 7}, {0, 1}})
        EXPECT_THAT(route(from, to, {1, 2, 3, 4, 5, 6}), IsEmpty()) << from << " to " << to;
}

TEST(NationalWarModel, SaysWhichCitiesThePlayerCanStrikeAndEnter) {
    TestGame game(kContests);
    ASSERT_EQ(war().getMyPositionCity(), Xiangyang);
    struct Case {
        City city;
        bool isInReach, canAttack, canMove, isBesieged;
    };
    // The two attack questions differ: getIsCanAttack() is about reach, while getIsICanAttack()
    // demands more. Hanzhong shows it, being in reach and still not open to attack.
    for (const Case& expected : {Case{Wancheng, true, true, false, false},
                                 {Runan, true, true, false, false},
                                 {Xuchang, false, false, false, false},
                                 {Hanzhong, true, false, false, false},
                                 {Tianshui, false, false, false, false},
                                 {Xiangyang, false, false, false, false},
                                 {Chengdu, false, false, true, false},
                                 {Changsha, false, false, true, false},
                                 {Jianye, false, false, false, false},
                                 {Jinyang, false, false, false, true}}) {
        SCOPED_TRACE(war().getCityCfg(expected.city).name);
        EXPECT_EQ(war().getIsCanAttack(expected.city), expected.isInReach);
        EXPECT_EQ(war().getIsICanAttack(expected.city), expected.canAttack);
        EXPECT_EQ(war().getIsCanTransfer(expected.city), expected.canMove);
        EXPECT_EQ(war().getIsBesieged(expected.city), expected.isBesieged);
    }

    // Inside the pocket there is a way; out of it there is none, until the road is taken.
    standIn(game, Jinyang);
    EXPECT_TRUE(war().getIsCanTransfer(Nanpi));
    EXPECT_FALSE(war().getIsCanTransfer(Zitong));
    // These two cities complete the road between Jinyang and the player's capital, which ends the
    // siege and opens the way to Zitong at once.
    for (const City city : {Wancheng, ChangAn}) give(game, city, kOwn);
    EXPECT_FALSE(war().getIsBesieged(Jinyang));
    EXPECT_TRUE(war().getIsCanTransfer(Zitong));

    // Without a capital of its own server every city counts as cut off.
    give(game, Chengdu, 0);
    EXPECT_TRUE(war().getIsBesieged(Zitong));
    EXPECT_FALSE(war().getIsBesieged(Changsha));
}

TEST(NationalWarModel, ANewStageEndsEventsAndANewSeasonBringsItsOwnCities) {
    TestGame game(kContests);
    EXPECT_EQ(war().getEventCityList().size(), 4U);
    // Of the two markets the one where he can buy comes first, though the other has the lower id.
    give(game, Puyang, kOwn);
    give(game, Zitong, kAlly);
    EXPECT_EQ(war().getRandomShopEvent()->id, Puyang);

    const EventLog log;
    run(game, End);
    EXPECT_THAT(war().getEventCityList(), IsEmpty());
    // The entry for a single city outlives the list and still names its event, so the entry alone
    // does not tell that an event is running.
    EXPECT_EQ(war().getEventCityVo(Zitong)->eventId, 1);
    EXPECT_FALSE(war().getIsCanAttack(Wancheng));

    // A stage replaces what was known and does not add to it: one city is left, and the ally, who
    // is missing from the new list of servers, gets index 0.
    game.push(SC_NATIONAL_WAR_STAGE{.stage = NationalWarDefine::Stage::IsOpen,
                                    .cities = {{.id = 2, .server_id = kOwn}},
                                    .servers = {{.server_id = kOwn}},
                                    .season = 2,
                                    .myServerId = kOwn});
    EXPECT_EQ(war().getCities().size(), 1U);
    EXPECT_EQ(war().getServerIndex(kAlly), 0);
    // A city that no stage has named stays unknown, and one without a row holds nobody.
    game.push(SC_NATIONAL_UPDATE_CITY_LIST{{{.id = 7}}});
    EXPECT_EQ(war().getCityVo(7), nullptr);
    EXPECT_TRUE(war().getIsFull(*war().getCityVo(2)));
}

TEST(NationalWarModel, FlagTasksShowTheGroupOfTheFirstUnclaimedOne) {
    TestGame game(kContests);
    EXPECT_THAT(war().getFlagTaskList(), ElementsAre(1, 2));
    EXPECT_TRUE(war().getFlagTaskRed());
    // Listens only from here on, so the claim below has to account for exactly one event.
    EventLog events(Event::NationalWar_Red);
    NationalWarController::get().reqNationalFlagTaskAward(2);
    game.settle();
    EXPECT_THAT(war().getFlagTaskList(), ElementsAre(3, 4));
    EXPECT_THAT(events.take(), ElementsAre("NationalWar_Red")) << "the city's red dot counts these tasks, too";

    // With the tasks finished the final award can be claimed, and the red dot is out once that has
    // been taken as well.
    run(game, FinishFlagTasks);
    EXPECT_EQ(war().getFlagTaskShowType(), 5);
    EXPECT_TRUE(war().getFlagFinalAwardCanReceive());
    NationalWarController::get().reqNationalFlagTaskFinalAward();
    game.settle();
    EXPECT_TRUE(war().getFlagFinalAwardIsReceive());
    EXPECT_FALSE(war().getFlagTaskRed());
}

TEST(NationalWarModel, TheRedDotOutlivesTheWarButNoSuspension) {
    TestGame game(kContests);
    // One game passes through the stages in turn, so the dot has to follow them both ways: out in
    // Prepare, and back at End with nothing else done in between.
    EXPECT_TRUE(war().getShowRed());
    run(game, Prepare);
    EXPECT_FALSE(war().getShowRed());
    run(game, End);
    EXPECT_TRUE(war().getShowRed());
    run(game, Suspend);
    EXPECT_FALSE(war().getShowRed());
}
