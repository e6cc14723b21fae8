/*
 * Follows the temple's seats: winning one, losing it to a rival, and the question asked before a
 * further challenge when one is already held. Views open from the hub or once a request for a boss
 * or its records is answered. The red dot depends on the pushed panels and on whether the player
 * has visited since, so the order of pushes and openings matters.
 */
#include "package/dup/DupFixture.h"
#include "package/dup/temple/DupTempleController.h"
#include "package/dup/temple/DupTempleScreens.h"
#include "package/dup/temple/model/DupTempleModel.h"
#include "package/global/KingData.h"

using namespace dup_test;

SCENARIO(StarRiverInfoView) {
    DupTempleController::get().openStarRiverDupView();
}
SCENARIO(StarRiverChallengeView) {
    DupTempleController::get().reqTempBossInfo(4);
}
SCENARIO(StarRiverRecordView) {
    DupTempleController::get().reqTempleBossRecord(1);
}

namespace {

TEST(Temple, ASeatIsWonAndTheNextChallengeAsksFirst) {
    TestGame game;
    enterFromHub(game, DUP_TYPE::STAR_TEMPLE);
    tapAndSettle(game, "wt_godhood3");
    // The second checkbox raises the upgrade to 5; the later challenge, with none ticked, sends 1.
    game.tap("cb_upgrade2");
    game.tap("btn_fight");
    EXPECT_EQ(game.lastSent<CS_TEMPLE_CHALLENGE>(), R"({"bossId":3,"upgrade":5})");
    finishBattle(game, BATTLE_TYPE::StarRiverTemple);
    game.advance(12);
    EXPECT_EQ(game.text("wt_attr1.lab_value"), "+3%");
    tapAndSettle(game, "btn_sure");

    tapAndSettle(game, "wt_godhood3");
    EXPECT_EQ(game.text("rlab_evolution"), "Evolution 17");
    // The player's own seat cannot be challenged.
    EXPECT_FALSE(game.isVisible("btn_fight"));
    DupTempleController::get().reqTempBossInfo(5);
    game.settle();
    game.tap("btn_fight");
    // Still the first challenge: as a seat is held, the tap merely asks, and the confirmation
    // sends the second.
    EXPECT_EQ(game.sent<CS_TEMPLE_CHALLENGE>().size(), 1u);
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_TEMPLE_CHALLENGE>(), R"({"bossId":5,"upgrade":1})");
}

TEST(Temple, TheRankMayEqualTheLimit) {
    TestGame game;
    game.server().ignore<CS_TEMPLE_CHALLENGE>();
    // Rank 11 comes first because sent messages add up: none after 11, then one after 10, the
    // limit itself.
    for (const int rank : {11, 10}) {
        game.push(SC_TEMPLE_BOSS_DATA{.bossId = 1, .evolution = 5000, .ownRank = rank});
        game.settle();
        game.tap("btn_fight");
        EXPECT_EQ(game.sent<CS_TEMPLE_CHALLENGE>().size(), rank == 10 ? 1u : 0u);
    }
    EXPECT_EQ(game.find<List>("pgv_activeSkills")->getItemCount(), 0);
}

TEST(Temple, ALostSeatLightsTheDotUntilTheNextVisit) {
    TestGame game;
    const DupTempleModel& model = DupTempleController::get().getModel();
    // The dot is lit while the player holds no seat and has not visited yet.
    EXPECT_TRUE(model.checTempleRedDoc());
    game.push(SC_TEMPLE_PANEL{{{2, KingData::get().getPlayerId(), "Me", 1}}});
    EXPECT_FALSE(model.checTempleRedDoc());
    DupTempleController::get().openStarRiverDupView();
    game.settle();
    // Pushed again because the visit may have brought a panel of its own, and a loss needs a held
    // seat before it.
    game.push(SC_TEMPLE_PANEL{{{2, KingData::get().getPlayerId(), "Me", 1}}});
    EXPECT_FALSE(model.checTempleRedDoc());

    const auto figure = game.find("wt_godhood2.wt_model")->getChildren().at(0);
    game.push(SC_TEMPLE_PANEL{{{2, PlayerId("5"), "Rival", 1}}});
    EXPECT_TRUE(model.checTempleRedDoc());
    EXPECT_EQ(game.text("wt_godhood2.lab_name"), "Rival");
    // Just the holder has changed, so the figure must be the same object and not a rebuilt one.
    EXPECT_EQ(game.find("wt_godhood2.wt_model")->getChildren().at(0), figure);
    DupTempleController::get().openStarRiverDupView();
    // Opening the view puts the dot out at once, without waiting for an answer.
    EXPECT_FALSE(model.checTempleRedDoc());
}

TEST(Temple, TheHeldSeatIsKnownAfterALostLink) {
    TestGame game;
    enterFromHub(game, DUP_TYPE::STAR_TEMPLE);
    tapAndSettle(game, "wt_godhood3");
    game.tap("btn_fight");
    finishBattle(game, BATTLE_TYPE::StarRiverTemple);
    game.advance(12);
    tapAndSettle(game, "btn_sure");
    game.server().cutLinks();
    // Time for the link to come back. The held seat must be known again afterwards, or the
    // challenge would go out without the question.
    game.advance(3);
    DupTempleController::get().reqTempBossInfo(5);
    game.settle();
    game.tap("btn_fight");
    EXPECT_EQ(game.sent<CS_TEMPLE_CHALLENGE>().size(), 1u);
    confirm(game);
    EXPECT_EQ(game.sent<CS_TEMPLE_CHALLENGE>().size(), 2u);
}

TEST(Temple, ARecordPlaysItsFight) {
    TestGame game;
    // Only the request matters here, so the video is never sent back.
    game.server().ignore<CS_BATTLE_VIDEO>();
    enterFromHub(game, DUP_TYPE::STAR_TEMPLE);
    tapAndSettle(game, "wt_godhood1");
    tapAndSettle(game, "btn_record");
    // The second record's button must ask for that record's battle.
    tapAndSettle(game, "btn_look", 1);
    EXPECT_EQ(game.sent<CS_BATTLE_VIDEO>().at(0).battleId.value, "2617003");
}

}  // namespace
