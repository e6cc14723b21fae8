// Battles of the real client, drawn into the null back end.

#include <ctime>
#include <numeric>

#include <benchmark/benchmark.h>
#include <malloc.h>

#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/global/GameData.h"
#include "platform/engine/LiveCounts.h"
#include "standin/features/Battle.h"
#include "support/TestGame.h"

namespace {

SC_BATTLE sixAgainstSix(std::uint64_t seed) {
    constexpr std::array kCells{1, 2, 3, 4, 6, 8};
    constexpr std::array kLeft{30501, 30509, 30508, 30506, 40502, 30510};
    constexpr std::array kRight{20501, 50509, 20401, 20510, 20507, 50401};
    standin::BattlePlan plan{.type = BATTLE_TYPE::PVP};
    for (std::size_t i = 0; i < kCells.size(); ++i) {
        plan.left.units.push_back(standin::fighter(kLeft[i], kCells[i], 200, 10));
        plan.right.units.push_back(standin::fighter(kRight[i], kCells[i], 200, 10));
    }
    SC_BATTLE battle = standin::scriptBattle(plan, seed);
    battle.battleId = BattleId(std::to_string(seed));
    battle.battleStartTime = GameData::get().getServerTime();
    return battle;
}

/// Gives the processor milliseconds of each frame, from the scene's opening to its closing.
std::vector<double> playWholeFight(TestGame& game, std::uint64_t seed) {
    const SC_BATTLE battle = sixAgainstSix(seed);
    game.push(battle);
    game.push(SC_BATTLE_LOG{battle.battleId});
    std::vector<double> frames;
    while (game.isOpen(UI::BattleScene)) {
        const std::clock_t start = std::clock();
        game.frames(1);
        frames.push_back(1000.0 * static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC);
    }
    return frames;
}

/// The first fight of a run also draws the sample art, so it is told apart from those after it.
void battleFrame(benchmark::State& state) {
    TestGame game;
    state.counters["firstWorstMs"] = std::ranges::max(playWholeFight(game, 1));
    std::vector<double> frames;
    for (auto _ : state) frames = playWholeFight(game, 1);
    state.counters["frames"] = static_cast<double>(frames.size());
    state.counters["meanMs"] = std::accumulate(frames.begin(), frames.end(), 0.0) / static_cast<double>(frames.size());
    state.counters["worstMs"] = std::ranges::max(frames);
    state.counters["worstFrame"] = static_cast<double>(std::ranges::max_element(frames) - frames.begin());
}
BENCHMARK(battleFrame)->Iterations(1)->Unit(benchmark::kMillisecond);

/// What 200 fights leave behind, once ten have filled the caches.
void battlesInARow(benchmark::State& state) {
    TestGame game;
    BattleController::get().getModel().setIsTimeScaleX2(true);
    std::uint64_t seed = 0;
    const auto play = [&](int fights) {
        while (fights-- > 0) playWholeFight(game, ++seed);
        game.advance(5);
        game.clearSent();
        return std::pair(LiveCounts::get().nodes(), static_cast<double>(mallinfo2().uordblks));
    };
    const auto [nodesBefore, bytesBefore] = play(10);
    for (auto _ : state) {
        const auto [nodes, bytes] = play(200);
        state.counters["moreNodes"] = nodes - nodesBefore;
        state.counters["moreKiB"] = (bytes - bytesBefore) / 1024;
    }
}
BENCHMARK(battlesInARow)->Iterations(1)->Unit(benchmark::kSecond);

/// Reading a log of that many attacks, all of which are already past.
void battleCatchUp(benchmark::State& state) {
    TestGame game;
    SC_BATTLE battle = sixAgainstSix(1);
    const std::vector<BattleLogEntry> log = std::exchange(battle.logList, {});
    while (std::ssize(battle.logList) < state.range(0))
        battle.logList.push_back(log[battle.logList.size() % log.size()]);
    battle.battleStartTime -= 1'000'000;
    for (auto _ : state) BattleController::get().getModel().parseBattleServerData(battle);
    state.SetComplexityN(state.range(0));
}
BENCHMARK(battleCatchUp)
    ->RangeMultiplier(4)
    ->Range(256, 16384)
    ->Complexity(benchmark::oN)
    ->Unit(benchmark::kMillisecond);

}  // namespace
