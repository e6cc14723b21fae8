/*
 * Checks the scripted battles that stand in for a server's answers, first as plain data and then
 * through the real controller and model. planOf builds the line-ups, scriptBattle turns a plan and
 * a seed into a log, and the tests read hits and final hp out of that log.
 */
#include "package/battle/BattleFixture.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"

namespace {

// Mirrors both sides on the same cells, so leftWins is what tells them apart. Size may be at most
// 6, the length of kCells, which is indexed unchecked.
standin::BattlePlan planOf(int size, bool leftWins) {
    constexpr std::array kCells{2, 4, 6, 7, 9, 11};
    standin::BattlePlan plan{.leftWins = leftWins};
    for (int i = 0; i < size; ++i) {
        plan.left.units.push_back(standin::fighter(30508, kCells[i]));
        plan.right.units.push_back(standin::fighter(20510, kCells[i]));
    }
    return plan;
}

TEST(BattleStandIn, AFullFightShowsEveryKindOfHitButTalk) {
    for (const bool leftWins : {true, false}) {
        std::set<int> kinds;
        for (const BattleLogEntry& entry : standin::scriptBattle(planOf(6, leftWins), 1).logList)
            for (const BattleHit& hit : entry.list) kinds.insert(static_cast<int>(hit.type));
        for (int kind = 0; kind <= static_cast<int>(HURT_TYPE::CureBj); ++kind)
            EXPECT_TRUE(kinds.contains(kind)) << kind;
    }
}

TEST(BattleStandIn, OnlyTheWinnersAreLeftStanding) {
    for (int seed = 0; seed < 36; ++seed) {
        // Seed parity picks the winner and seed / 2 % 6 + 1 the size: seed 15 gives 7 % 6 + 1 = 2
        // units a side with the left winning. The 36 seeds cover the twelve pairs three times.
        const SC_BATTLE battle = standin::scriptBattle(planOf(seed / 2 % 6 + 1, seed % 2), seed);
        std::map<int, Amount> hp;
        for (const BattleLogEntry& entry : battle.logList)
            for (const BattleHit& hit : entry.list) hp[hit.id] = hit.hp;
        std::set<int> standing;
        // A unit without a hit has no entry in hp and counts as standing.
        for (const BattleElement& unit : battle.elementList)
            if (!hp.contains(unit.id) || hp[unit.id] > 0) standing.insert(unit.side);
        EXPECT_THAT(standing, testing::ElementsAre(battle.result)) << seed;
    }
}

using BattleJourney = BattleFixture;

TEST_F(BattleJourney, AVictoryPaysADefeatDoesNotAndEitherCanBeWatchedAgain) {
    game.server().on<CS_BATTLE>(&standin::startBattle);
    for (const bool wins : {true, false}) {
        game.server().state<standin::BattleOverrides>().leftWins = wins;
        // Taken before the fight starts, since the last check of the pass compares the purse with
        // it.
        const Amount coins = standin::heldCount(game.server().session(), 1);
        controller.reqStartBattle(BATTLE_TYPE::Chamption);
        game.frames(2);
        const auto battle = model.getBattleDataVo(BATTLE_TYPE::Chamption);
        EXPECT_GT(battle->getAttackList().size(), 24);
        battle->doBattleFinish();
        game.settle();
        EXPECT_TRUE(battle->getHasGetedAward());
        EXPECT_EQ(battle->getSelfIsWin(), wins);
        EXPECT_EQ(standin::heldCount(game.server().session(), 1) > coins, wins);
    }

    const auto lost = model.getRecentBattleVo();
    controller.reqBattleVideo(lost->getId());
    game.frames(2);
    EXPECT_TRUE(model.getRecentBattleVo()->getIsReplay());
    EXPECT_EQ(model.getRecentBattleVo()->getTotalDamage(), lost->getTotalDamage());
}

}  // namespace
