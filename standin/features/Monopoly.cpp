/*
 * Plays a ring of thirty cells out of the session's state. A throw, either the next of a fixed row
 * or a bought one with a chosen face, moves the player, notes the cell reached and may open a
 * building there; a later request collects that cell's item. Open buildings are fought through a
 * battle plan, whose callback records the outcome and may open the last building. Changes to a
 * board go back as its counters plus the cells that changed.
 */
#include "package/activity/board/ActivityBoardProtocol.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Kept.h"
#include "standin/features/Times.h"

// The monopoly of the artifact's advent. A building opens with the throw that leads to it, and the last one once all
// the others are taken.

namespace standin {
namespace {

using Board = SC_SEND_YUNGYING_ARTIFACT_BEFALL;

/// What comes up, one after the other.
constexpr int kThrows[] = {3, 3, 5, 2, 6, 1, 4};
constexpr int kCells = 30, kDearerBy = 10, kThrowsADay = 6;

// The boards are kept by activity id, but the other fields exist once per session, so the row of
// throws runs on across boards.
struct Monopoly {
    std::map<int, Board> boards;
    int thrown = 0;
    /// The cell whose item has not been taken; 0 for none.
    int reached = 0;
    /// By building: the hit points that its defenders have left, in hundredths.
    std::map<int, int> health;
};

Board* findBoard(Session& session, int activityId) {
    return findValue(session.state<Monopoly>().boards, activityId);
}

ActivityArtifactAdventMonopolyVo* findCell(Board& board, int pos) {
    return findBy(board.cells, &ActivityArtifactAdventMonopolyVo::pos, pos);
}

void sendUpdate(Session& session, const Board& board,
                const std::vector<ActivityArtifactAdventMonopolyVo>& changed = {}) {
    SC_UPDATE_YUNGYING_ARTIFACT_BEFALL update{.unread = board.activityId,
                                              .curPos = board.curPos,
                                              .times = board.times,
                                              .buyTimes = board.buyTimes,
                                              .buyTotalTimes = board.buyTotalTimes,
                                              .buyPrice = board.buyPrice,
                                              .refreshTime = board.refreshTime};
    appendAll(update.cells, changed);
    session.send(update);
}

// The loop moves refreshTime on by whole days until it lies ahead, so several missed days give one
// refill: after three days there are six throws, not eighteen. Throws above six are kept.
void refill(Session& session) {
    for (auto& [activityId, board] : session.state<Monopoly>().boards) {
        if (board.refreshTime > session.now()) continue;
        while (board.refreshTime <= session.now()) board.refreshTime += kDay;
        board.times = std::max(board.times, kThrowsADay);
        sendUpdate(session, board);
    }
}

void move(Session& session, Board& board, int steps) {
    // Cells count from 1 to 30, hence the shift before and after the remainder: from 28, a five
    // gives (28 + 5 - 1) % 30 + 1 = 3.
    board.curPos = (board.curPos + steps - 1) % kCells + 1;
    // There is room for one cell, so an item not yet collected from the previous one is given up
    // here.
    session.state<Monopoly>().reached = board.curPos;
    ActivityArtifactAdventMonopolyVo& cell = *findCell(board, board.curPos);
    // The last building has a type of its own, so landing on it does not open it; that is left to
    // endFight.
    if (cell.type == MonopolyCell::Building && cell.state == MonopolyBuilding::Locked)
        cell.state = MonopolyBuilding::Open;
    sendUpdate(session, board, {cell});
}

void throwDice(Session& session, const CS_DICING& request) {
    Board* board = findBoard(session, request.activityId);
    if (!board || board->times <= 0) return;
    // Counted down before the move, because move sends the counters.
    --board->times;
    // The index is the count before this throw: the eighth has 7 % 7 = 0 and starts the row again
    // with a 3.
    move(session, *board, kThrows[static_cast<std::size_t>(session.state<Monopoly>().thrown++) % std::size(kThrows)]);
}

void throwChosen(Session& session, const CS_CHOOSE_DICING& request) {
    Board* board = findBoard(session, request.activityId);
    if (!board || board->buyTimes <= 0 || request.face < 1 || request.face > 6) return;
    --board->buyTimes;
    move(session, *board, request.face);
}

void buyThrow(Session& session, const CS_BUY_TIMES& request) {
    Board* board = findBoard(session, request.activityId);
    // Payment stands last in the test, so nothing is taken when the board is unknown or no
    // purchase is left.
    if (!board || board->buyTotalTimes <= 0 || !takeCost(session, {{kDiamondTid, board->buyPrice}})) return;
    --board->buyTotalTimes;
    ++board->buyTimes;
    board->buyPrice += kDearerBy;
    sendUpdate(session, *board);
}

void stop(Session& session, const CS_SEND_POS_AWARD& request) {
    Board* board = findBoard(session, request.activityId);
    // The exchange empties reached while comparing, so one landing cannot pay its item twice.
    if (!board || request.pos != std::exchange(session.state<Monopoly>().reached, 0)) return;
    const ActivityArtifactAdventMonopolyVo* cell = findCell(*board, request.pos);
    if (cell->tid) payAward(session, {{cell->tid, cell->num}});
}

/// Five defenders, of whom each building has others.
std::vector<MonopolyDefender> defendersOf(Session& session, int pos) {
    constexpr int kHeroes[] = {10501, 10502, 20501, 30501, 10509, 20510, 30508};
    const int health = getOr(session.state<Monopoly>().health, pos, 100);
    std::vector<MonopolyDefender> defenders;
    for (std::size_t i = 0; i < 5; ++i) {
        // Position 4 has 90000 + 15000 * 4 = 150000 hit points at most, and 75000 after a lost
        // fight. Its heroes start at index 4 and wrap after the seventh: 4, 5, 6, 0, 1.
        const Amount most = 90000 + 15000 * pos;
        defenders.push_back({kHeroes[(static_cast<std::size_t>(pos) + i) % std::size(kHeroes)], 60 + pos, 5,
                             most * health / 100, most});
    }
    return defenders;
}

void sendDefence(Session& session, const CS_SEND_POS_INFO& request) {
    Board* board = findBoard(session, request.activityId);
    const ActivityArtifactAdventMonopolyVo* cell = board ? findCell(*board, request.pos) : nullptr;
    if (!cell || cell->type == MonopolyCell::Plain) return;
    // The awards repeat those in planFight, so the two lists have to be changed together.
    session.send(SC_SEND_POS_INFO{.activityId = request.activityId,
                                  .pos = request.pos,
                                  .name = cell->name,
                                  .des = cell->des,
                                  .fight = 120000 + 9000 * request.pos,
                                  .awardList = {{kDiamondTid, 100}, {10403, 2}, {11003, 5}},
                                  .heroList = {defendersOf(session, request.pos)}});
}

void buyFight(Session& session, const CS_BUY_CHALLENGES_TIMES& request) {
    Board* board = findBoard(session, request.activityId);
    ActivityArtifactAdventMonopolyVo* cell = board ? findCell(*board, request.pos) : nullptr;
    if (!cell || cell->type == MonopolyCell::Plain) return;
    if (!takeCost(session, {{kDiamondTid, cell->challengesPrice}})) return;
    ++cell->challengesTimes;
    cell->challengesPrice += kDearerBy;
    sendUpdate(session, *board, {*cell});
}

// Runs as the award callback of a planned fight, so planFight has already found this board and
// cell. The attempt is used up here, after a win as after a loss, and not when the fight is
// planned.
void endFight(Session& session, int activityId, int pos, bool won) {
    Board& board = *findBoard(session, activityId);
    ActivityArtifactAdventMonopolyVo& cell = *findCell(board, pos);
    --cell.challengesTimes;
    if (!won) {
        // Set, not subtracted: a second defeat leaves the defenders at 50 again.
        session.state<Monopoly>().health[pos] = 50;
        return sendUpdate(session, board, {cell});
    }
    cell.state = MonopolyBuilding::Taken;
    // Copied after the state has changed, so that the update shows the building as taken.
    std::vector<ActivityArtifactAdventMonopolyVo> changed{cell};
    const bool isLeft = findIf(board.cells, [](const ActivityArtifactAdventMonopolyVo& other) {
        return other.type == MonopolyCell::Building && other.state != MonopolyBuilding::Taken;
    });
    auto* last = findBy(board.cells, &ActivityArtifactAdventMonopolyVo::type, MonopolyCell::LastBuilding);
    // When the last building is the one just won, it is Taken by now, and this test keeps it from
    // opening again.
    if (!isLeft && last->state == MonopolyBuilding::Locked) {
        last->state = MonopolyBuilding::Open;
        changed.push_back(*last);
    }
    sendUpdate(session, board, changed);
}

void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    Board* board = findBoard(session, request.id);
    const int pos = parseInt(request.target).value_or(0);
    const ActivityArtifactAdventMonopolyVo* cell = board ? findCell(*board, pos) : nullptr;
    plan.isRefused = !cell || cell->state != MonopolyBuilding::Open || cell->challengesTimes <= 0;
    if (plan.isRefused) return;
    plan.right.units.clear();
    for (const MonopolyDefender& defender : defendersOf(session, pos))
        plan.right.units.push_back(
            fighter(defender.tid, static_cast<int>(plan.right.units.size()) + 1, defender.lv, defender.star));
    plan.award = {{kDiamondTid, 100}, {10403, 2}, {11003, 5}};
    // Keeps the id and the position instead of pointers, so endFight looks both up in the boards
    // as they are by then.
    plan.onAward = [activityId = request.id, pos](Session& session, bool won) {
        endFight(session, activityId, pos, won);
    };
}

}  // namespace

void registerMonopoly(Script& script) {
    keepEach(script, &Board::activityId, &Monopoly::boards);
    script.onHeartbeat(refill);
    script.on<CS_DICING>(throwDice);
    script.on<CS_CHOOSE_DICING>(throwChosen);
    script.on<CS_BUY_TIMES>(buyThrow);
    script.on<CS_SEND_POS_AWARD>(stop);
    script.on<CS_SEND_POS_INFO>(sendDefence);
    script.on<CS_BUY_CHALLENGES_TIMES>(buyFight);
    onBattle(script, BATTLE_TYPE::YunyingArtifactMonoply, planFight);
}

}  // namespace standin
