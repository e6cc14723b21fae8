// Battles of the real client, drawn into the null back end.

#include "Bench.h"
#include "base/Log.h"
#include "package/arena/ArenaController.h"
#include "package/arena/model/ArenaModel.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/global/GameData.h"
#include "platform/device/Device.h"
#include "platform/engine/Director.h"
#include "platform/engine/LiveCounts.h"
#include "standin/Server.h"
#include "standin/features/Battle.h"
#include "support/TestGame.h"

namespace {

// Both sides stand on the same six cells. The seed drives the script and also becomes the battle's
// id, so equal seeds give the same battle and different seeds never share an id.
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
    // The battle starts at the present server time, so its attacks still lie ahead and have to be
    // played out; catchUpPerAttack moves this back to get the opposite.
    battle.battleStartTime = GameData::get().getServerTime();
    return battle;
}

void startFight(TestGame& game, std::uint64_t seed) {
    const SC_BATTLE battle = sixAgainstSix(seed);
    ArenaController::get().getModel().setSkipBattle(false);
    game.push(battle);
    game.push(SC_BATTLE_LOG{battle.battleId});
    // The callers loop while this scene is open. Without the check they would end at once, and
    // framesOfAFight would hand an empty list to a mean and a maximum.
    require(game.isOpen(UI::BattleScene), "the fight is not shown");
}

/// The time of each frame of a client's first fight, from the scene's opening to its closing.
Figures framesOfAFight() {
    TestGame game;
    startFight(game, 1);
    Figures frames;
    // One figure for each frame, in order. The seed is fixed, so every run plays the same fight
    // and bestOf can compare the runs frame by frame.
    while (game.isOpen(UI::BattleScene)) {
        const double start = wallTime();
        game.frames(1);
        frames.push_back(wallTime() - start);
    }
    return frames;
}

/// Reading a log whose attacks are all past.
double catchUpPerAttack(int attacks) {
    TestGame game;
    SC_BATTLE battle = sixAgainstSix(1);
    // The scripted entries become a pattern that is repeated until the log is long enough: with
    // 100 of them, entry 100 is entry 0 again. The pattern must not be empty, as the index is
    // taken modulo its size.
    const std::vector<BattleLogEntry> log = std::exchange(battle.logList, {});
    while (std::ssize(battle.logList) < attacks) battle.logList.push_back(log[battle.logList.size() % log.size()]);
    battle.battleStartTime -= 1'000'000;
    // Only the parsing is timed, not the making of the log. Divided by the attacks, a linear cost
    // gives about the same figure for 512 and 8,192, while a quadratic one gives 16 times as much.
    return timeOf([&] { BattleController::get().getModel().parseBattleServerData(battle); }) / attacks;
}

}  // namespace

BENCH(battle) {
    // The minimum is taken for each frame before the worst one is sought, so a stall that hit a
    // frame in just one of the five runs drops out.
    const Figures frames = bestOf(5, [] { return inOwnProcess(framesOfAFight); });
    report("Mean frame of 6 against 6", std::reduce(frames.begin(), frames.end()) / std::ssize(frames), Unit::Ms,
           under(0.5));
    report("Worst frame", std::ranges::max(frames), Unit::Ms, under(4));

    const auto [shortLog, longLog] = timesOf(catchUpPerAttack, 512, 8192);
    report("Catching up, for each of 512 attacks", shortLog, Unit::Ns);
    report("  for each of 8,192", longLog / shortLog, Unit::Times, kLinear);
}

BENCH(battlesInARow) {
    TestGame game;
    // Or the harness's own records would be what grows.
    game.server().recordsRequests = false;
    Logger::get().verbose = false;

    // The count runs on from one call of play to the next, so no battle id comes twice: the first
    // call uses 1 to 20, the second 21 to 220.
    std::uint64_t seed = 0;
    const auto play = [&](int fights) {
        while (fights-- > 0) {
            startFight(game, ++seed);
            // Every attack is shown, but in long frames that are not drawn.
            while (game.isOpen(UI::BattleScene)) {
                // The clock and the director take the same step, so the battle's start time and
                // the scene's own time stay together.
                game.clock().advance(0.25);
                Director::get().update(0.25);
            }
        }
        // What ends shortly after a scene gets time to go before the nodes and bytes are counted.
        game.advance(5);
        game.clearSent();
        return std::pair(LiveCounts::get().nodes(), device::getHeapInUse());
    };
    // The first 20 battles fill the caches, so that the difference shows only what later battles
    // leave behind.
    const auto [nodesBefore, bytesBefore] = play(20);
    const auto [nodes, bytes] = play(200);
    report("More live nodes after 200 battles", nodes - nodesBefore, Unit::Count, kNone);
    report("More heap in use", static_cast<double>(bytes - bytesBefore), Unit::KB, under(50));
}
