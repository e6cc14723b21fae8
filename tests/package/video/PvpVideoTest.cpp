/*
 * Checks what the client does with a pushed list of PvP matches, depending on its kind, its mode
 * and whether it holds fights. With mode 0 a known kind is played at once: the controller keeps
 * the match and requests its first fight. With mode 1 the list was asked for, and it is announced
 * as an event instead.
 */
#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/video/VideoEvents.h"
#include "package/video/VideoProtocol.h"
#include "standin/Server.h"
#include "support/EventLog.h"
#include "support/TestGame.h"

namespace {

VideoVsRecord matchOf(std::vector<BattleId> fights) {
    return {.video_id_list = std::move(fights)};
}

class PvpVideo : public testing::Test {
protected:
    // Leaves the request for a replay unanswered, so that the tests can look at the kept match and
    // the request without a battle starting.
    PvpVideo() { game.server().ignore<CS_BATTLE_VIDEO>(); }
    // Null until a match has been taken up for playing, which the tests use as proof that a packet
    // was passed over.
    const Ref<VideoVsRecord>& played() const { return BattleController::get().getCurBattleVideoListData(); }

    TestGame game;
    EventLog events;
};

}  // namespace

TEST_F(PvpVideo, OnlyAFoughtMatchWithFightsIsPlayed) {
    using enum BattleListType;
    // Two known kinds fail here on mode 1, and the unknown kind 99 fails in spite of mode 0. The
    // two pushes after the loop have the right kind and mode, but no fight and no match.
    for (const auto& [kind, mode] : {std::pair{DragonDestiny, 1}, {EquityPvp, 1}, {BattleListType{99}, 0}})
        game.push(SC_GET_PVP_VIDEO{kind, mode, {matchOf({BattleId("1")})}});
    game.push(SC_GET_PVP_VIDEO{DragonDestiny, 0, {matchOf({})}});
    game.push(SC_GET_PVP_VIDEO{DragonDestiny, 0});
    EXPECT_FALSE(played());

    game.push(SC_GET_PVP_VIDEO{DragonDestiny, 0, {matchOf({BattleId("1")})}, {{3, 50}}});
    ASSERT_TRUE(played());
    EXPECT_EQ(played()->awardList, (ItemCounts{{3, 50}}));
    EXPECT_EQ(game.sent<CS_BATTLE_VIDEO>().back().battleId, BattleId("1"));
}

TEST_F(PvpVideo, AMatchWithoutFightsToShowAnswersItsRequest) {
    // The silent server leaves the first battle request pending, and that blocks a second one. A
    // match without fights counts as its answer and frees the way for the third. The lambda clears
    // the sent packets first, so each result speaks for its own call.
    game.server().isSilent = true;
    const auto ask = [&] {
        game.clearSent();
        BattleController::get().reqStartBattle(BATTLE_TYPE::JZ_Arena1);
        return !game.sent<CS_BATTLE>().empty();
    };
    EXPECT_TRUE(ask());
    EXPECT_FALSE(ask());
    game.push(SC_GET_PVP_VIDEO{BattleListType::JzArena, 0, {matchOf({})}});
    EXPECT_TRUE(ask());
}

TEST_F(PvpVideo, TheBlackDragonsSecondFightComesAsAMatch) {
    game.push(
        SC_GET_PVP_VIDEO{BattleListType::ActivityDragon, 0, {matchOf({BattleId("1")}), matchOf({BattleId("2")})}});
    // The two records, with one fight each, are joined into one match in the order of the packet.
    EXPECT_EQ(played()->video_id_list, (std::vector{BattleId("1"), BattleId("2")}));
}

TEST_F(PvpVideo, AnAskedListGoesToItsScreen) {
    events.hear(Event::UpdateTeamArenaVideoList);
    events.hear(Event::UpdateLshyVideoList);
    game.push(SC_GET_PVP_VIDEO{BattleListType::TeamArena, 1, {matchOf({BattleId("1")})}});
    game.push(SC_GET_PVP_VIDEO{BattleListType::Lshy, 1, {matchOf({BattleId("1")})}});
    EXPECT_EQ(events.take().size(), 2u);
    EXPECT_FALSE(played());
}
