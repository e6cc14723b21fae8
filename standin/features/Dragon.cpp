/*
 * Keeps a player's dragon, its ball slots, the compass searches and the dragon tasks in one
 * DragonState per session, and answers the requests that change them. Balls move between slots and
 * bag through takeBall and putInBag, which carry the evolution level along. Upgrades check the
 * request and take the cost first, and change the state only after that. A search begins with a
 * stone in a compass slot and ends through finishSearch, called by the heartbeat once its time has
 * come or by speedUp. Other features reach in through deeds, which advance the tasks, and through
 * bringDragon, which adds the dragon to a battle team.
 */
#include "standin/features/Dragon.h"

#include "base/Ranges.h"
#include "package/battle/model/BattleDefine.h"
#include "package/dragon/DragonProtocol.h"
#include "package/dragon/DragonTables.h"
#include "package/props/PropsTables.h"
#include "standin/People.h"
#include "standin/Script.h"
#include "standin/Session.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/HeroGrowth.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"

// The dragon with its balls, and the compass.

using namespace DragonDefine;

namespace standin {
namespace {

/// The step that opens the last slot.
constexpr int kLastSlotStep = 3;

struct DragonState {
    SC_DRAGON_INFO dragon;
    SC_DRAGON_COMPASS_INFO compass;
    SC_DRAGON_TASK_LIST tasks;
    // Templates of the balls the player has ever had, each once and in ascending order.
    std::set<int> found;
    // One total for all kinds of stone, which buyStones holds against the quota of the kind being
    // bought.
    Amount stonesBought = 0;
    // Counts the finished searches of all slots together; findBalls picks its finds by it.
    int searches = 0;
};

/// A ball on its way between a slot and the bag.
struct Ball {
    // A tid of 0 means no ball: takeBall gives it when it finds nothing, and putInBag ignores it.
    int tid = 0, evolution = 0;
};

// A template without an item row counts as not evolved.
bool isEvolved(int tid) {
    const ItemCfg* item = findRow<ConfigManager::getItemConfig>(tid);
    return item && item->sub_type == ITEM_SUB_TYPE::Dragon_Envolutioned;
}

// The key type holds either a template number as text, as here, or the id of an item in the bag,
// so the code that reads a key has to know or try which one it is.
DragonBallKey keyOf(int tid) {
    return DragonBallKey(std::to_string(tid));
}

void tellFound(Session& session, int tid) {
    // insert reports whether the template is new, so a ball is announced the first time only.
    if (session.state<DragonState>().found.insert(tid).second) session.send(SC_DRAGON_BALL_ACTIVED_LIST{{tid}});
}

ItemId putInBag(Session& session, Ball ball) {
    if (ball.tid == 0) return {};
    tellFound(session, ball.tid);
    // An evolved ball becomes a stack of its own, because its level has to be stored with it, and
    // the id of that stack is returned. Other balls are handed over as a plain count, and the
    // returned id is empty.
    if (isEvolved(ball.tid))
        return putStack(session, {.tid = ball.tid, .num = 1, .dragon_ball_evolution_lvl = ball.evolution});
    giveItems(session, {{ball.tid, 1}});
    return {};
}

/// By template from those that leave the slots, by item id from the bag, or by template from there.
Ball takeBall(Session& session, std::vector<Ball>& unslotted, const DragonBallKey& key) {
    // Without a key the result is an empty ball, with which setSlots clears the slot.
    if (!key) return {};
    for (auto ball = unslotted.begin(); ball != unslotted.end(); ++ball) {
        if (keyOf(ball->tid) != key) continue;
        // Copied before the erase, which ends the life of the element. Removing it from the list
        // keeps one ball from filling two slots.
        const Ball taken = *ball;
        unslotted.erase(ball);
        return taken;
    }
    const ServerItem* stack = findBy(bagStacks(session), &ServerItem::id, ItemId(key.value));
    const auto isBall = [](const ServerItem& item) {
        const auto* row = findRow<ConfigManager::getItemConfig>(item.tid);
        return row && row->type == ITEM_TYPE::DRAGON_BALL;
    };
    // The key may be a template number that happens to equal the id of some unrelated item, so a
    // hit by id counts only if it is a ball. Otherwise the bag is searched again by template.
    if (!stack || !isBall(*stack))
        stack = findIf(bagStacks(session), [&](const ServerItem& item) { return keyOf(item.tid) == key; });
    if (!stack) return {};
    // Template and level are read before takeFromStack changes the bag that the pointer leads
    // into.
    const Ball taken{stack->tid, stack->dragon_ball_evolution_lvl};
    takeFromStack(session, ItemId(stack->id), 1);
    return taken;
}

void setSlots(Session& session, const CS_DRAGON_SLOT_OPERATE& request) {
    std::vector<DragonSlotInfoVo>& slots = session.state<DragonState>().dragon.slots;
    std::vector<Ball> unslotted;
    // The balls of all the named slots are collected before any slot is overwritten, so that balls
    // can trade places. If slot 1 holds A and slot 2 holds B, a request for B in 1 and A in 2
    // finds both in this list and never touches the bag.
    for (const DragonSlotChange& change : request.slots)
        if (auto* slot = findBy(slots, &DragonSlotInfoVo::slot_id, change.slot_id); slot && slot->dragon_ball_tid != 0)
            unslotted.push_back({slot->dragon_ball_tid, slot->dragon_ball_evolution_lvl});
    for (const DragonSlotChange& change : request.slots) {
        auto* slot = findBy(slots, &DragonSlotInfoVo::slot_id, change.slot_id);
        // Slots that are not open yet are passed over, and nothing is taken for them.
        if (!slot) continue;
        const Ball ball = takeBall(session, unslotted, change.dragon_ball_tid);
        *slot = {slot->slot_id, ball.tid, ball.evolution};
    }
    // Whatever no slot has claimed goes back to the bag, which can be known only after the last
    // change.
    for (const Ball& ball : unslotted) putInBag(session, ball);
    session.send(SC_DRAGON_SLOT_UPDATE{slots});
    session.send(SC_DRAGON_SLOT_OPERATE{request.operation, request.slots.at(0).dragon_ball_tid});
}

void raiseDragon(Session& session, const CS_DRAGON_UPGRADE& request) {
    SC_DRAGON_INFO& dragon = session.state<DragonState>().dragon;
    const auto& rungs = allRows<ConfigManager::getDragonConfig>();
    // The table is read as a ladder: the row after the one with the current step and level is the
    // next rung, so the order of the rows matters.
    const auto rung = std::ranges::find_if(
        rungs, [&](const auto& entry) { return entry.second.step == dragon.step && entry.second.lv == dragon.level; });
    // At the top rung, or on a rung the table does not know, nothing is taken and no answer is
    // sent.
    if (rung == rungs.end() || std::next(rung) == rungs.end()) return;
    const DragonCfg& next = std::next(rung)->second;
    // The price stands in the row that is being reached, not in the current one.
    if (!takeCost(session, addRange(next.item, next.money))) return;
    dragon.step = next.step;
    dragon.level = next.lv;
    // The size check lets the slot open once, though later rungs also satisfy the step. The new
    // slot gets the number kSlots, which fits because it is the last one to open.
    if (next.step >= kLastSlotStep && std::ssize(dragon.slots) < kSlots) {
        dragon.slots.push_back({.slot_id = kSlots});
        session.send(SC_DRAGON_SLOT_UPDATE{{dragon.slots.back()}});
    }
    session.send(SC_DRAGON_UPGRADE{request.kind, next.step, next.lv});
}

DragonSlotInfoVo* findSlotOf(Session& session, int ballTid) {
    // The pointer leads into the slots vector, so it must not be held while a slot is added, as
    // raiseDragon does.
    return findBy(session.state<DragonState>().dragon.slots, &DragonSlotInfoVo::dragon_ball_tid, ballTid);
}

/// Puts another ball in the place of one, in the slot or in the bag. Gives by what the answer names it.
DragonBallKey replaceBall(Session& session, UpgradeType type, int oldTid, int newTid) {
    // The old ball has already left the bag as part of the cost in takeGrowthCost, so only the new
    // one is added. The key is the new stack's id for an evolved ball and empty for others.
    if (type == UpgradeType::Bag) return DragonBallKey(putInBag(session, {newTid}).value);
    // The slot is not tested here: takeGrowthCost must have found it first.
    DragonSlotInfoVo& slot = *findSlotOf(session, oldTid);
    slot.dragon_ball_tid = newTid;
    // The new ball starts without any evolution, whatever level the old one had.
    slot.dragon_ball_evolution_lvl = 0;
    tellFound(session, newTid);
    session.send(SC_DRAGON_SLOT_UPDATE{{slot}});
    return keyOf(newTid);
}

/// The ball itself is used up only when it comes from the bag.
bool takeGrowthCost(Session& session, UpgradeType type, int tid, ItemCounts cost) {
    // Checked before paying, so a request for a ball that is in no slot costs nothing.
    if (type == UpgradeType::Slot && !findSlotOf(session, tid)) return false;
    // The cost was passed by value, so the extra entry does not end up in the shared table.
    if (type == UpgradeType::Bag) cost.push_back({tid, 1});
    return takeCost(session, cost);
}

void raiseBall(Session& session, const CS_DRAGON_BALL_UPGRADE& request) {
    const auto* ball = findRow<ConfigManager::getDragonBallConfig>(request.tid);
    // A next_id of 0 marks a ball that cannot be raised further.
    if (!ball || ball->next_id == 0 || !takeGrowthCost(session, request.type, request.tid, ball->item)) return;
    replaceBall(session, request.type, request.tid, ball->next_id);
    session.send(SC_DRAGON_BALL_UPGRADE{});
}

void unlockEvolution(Session& session, const CS_DRAGON_UNLOCK_EVOLUTION& request) {
    const auto* ball = findRow<ConfigManager::getDragonBallConfig>(request.tid);
    const auto& balls = allRows<ConfigManager::getDragonBallConfig>();
    // The evolved form is the ball of the same type one level higher. An unknown template leaves
    // ball null and matches nothing, so the test below stops before unlock_cost is read through
    // it.
    const auto evolved = std::ranges::find_if(balls, [ball](const auto& entry) {
        return ball && entry.second.type == ball->type && entry.second.lvl == ball->lvl + 1;
    });
    if (evolved == balls.end() || !takeGrowthCost(session, request.type, request.tid, ball->unlock_cost))
        return session.send(SC_DRAGON_UNLOCK_EVOLUTION{});
    // replaceBall runs while the answer is being built, so a slot update goes out ahead of the
    // answer.
    session.send(SC_DRAGON_UNLOCK_EVOLUTION{kSuccess, replaceBall(session, request.type, request.tid, evolved->first)});
}

const DragonEvolutionCfg* findEvolution(int tid, int level) {
    return findRowIf<ConfigManager::getDragonEvolutionConfig>(
        [&](const DragonEvolutionCfg& row) { return row.id == tid && row.lvl == level; });
}

void evolve(Session& session, const CS_DRAGON_EVOLUTION& request) {
    // The cost comes last in the chain, so nothing is paid when the ball has no next level or the
    // dragon's own level is below the row's limit.
    const auto pay = [&session](int tid, int level) {
        const DragonEvolutionCfg* row = findEvolution(tid, level);
        return row && row->next_lvl != 0 && session.state<DragonState>().dragon.level >= row->dragon_lvl_limit &&
               takeCost(session, row->cost);
    };
    bool isDone = false;
    if (request.type == UpgradeType::Slot) {
        // For a ball in a slot the key holds its template number, for one in the bag the id of its
        // stack.
        DragonSlotInfoVo* slot = findSlotOf(session, std::stoi(request.ball.value));
        isDone = slot && pay(slot->dragon_ball_tid, slot->dragon_ball_evolution_lvl);
        if (isDone) {
            ++slot->dragon_ball_evolution_lvl;
            session.send(SC_DRAGON_SLOT_UPDATE{{*slot}});
        }
    } else if (const auto* held = findBy(bagStacks(session), &ServerItem::id, ItemId(request.ball.value))) {
        // Worked on as a copy, since paying takes items from the same bag and may disturb what
        // held points to. The raised copy is then stored.
        ServerItem ball = *held;
        isDone = pay(ball.tid, ball.dragon_ball_evolution_lvl);
        if (isDone) {
            ++ball.dragon_ball_evolution_lvl;
            putStack(session, ball);
        }
    }
    // A refused request is answered too, with 0.
    session.send(SC_DRAGON_EVOLUTION{isDone ? kSuccess : 0});
}

void decompose(Session& session, const CS_DRAGON_BALL_DECOMPOSE& request) {
    const auto* stack = findBy(bagStacks(session), &ServerItem::id, ItemId(request.ball.value));
    ItemCounts yield;
    // Evolved balls are named by stack id and go one at a time, whatever count was asked for. For
    // other balls the key is read as a template number, and the count applies.
    if (stack && isEvolved(stack->tid)) {
        // Looked up before the ball is taken, while the stack can still be read.
        yield = findEvolution(stack->tid, stack->dragon_ball_evolution_lvl)->get_item;
        if (!takeFromStack(session, ItemId(stack->id), 1)) return;
    } else {
        const int tid = std::stoi(request.ball.value);
        const auto* ball = findRow<ConfigManager::getDragonBallConfig>(tid);
        if (!ball || request.count < 1 || !takeCost(session, {{tid, request.count}})) return;
        // Only the first entry of the table's yield is used: 3 balls that give 20 each bring 60.
        yield = {{ball->get_item.at(0).tid, ball->get_item.at(0).num * request.count}};
    }
    payAward(session, yield);
    session.send(SC_DRAGON_BALL_DECOMPOSE{});
}

struct BulkSale {
    ItemCounts balls;
    ItemCount proceeds;
};

// The preview and the sale both use this plan, so they agree as long as the bag does not change in
// between.
BulkSale planSale(Session& session, const std::vector<int>& qualities) {
    BulkSale sale;
    for (const ServerItem& stack : bagStacks(session)) {
        const auto* ball = findRow<ConfigManager::getDragonBallConfig>(stack.tid);
        const auto* item = findRow<ConfigManager::getItemConfig>(stack.tid);
        // Every ball template needs an item row as well, because the quality is read from there.
        if (!ball || !contains(qualities, item->quality)) continue;
        sale.balls.push_back({stack.tid, stack.num});
        // All proceeds are summed under one item, the one named by the last ball counted, so the
        // balls are taken to yield the same thing. 2 balls at 10 and 3 at 20 make 80.
        sale.proceeds = {ball->get_item.at(0).tid, sale.proceeds.num + ball->get_item.at(0).num * stack.num};
    }
    return sale;
}

void previewSale(Session& session, const CS_DRAGON_BALL_ONE_KEY_DECOMPOSE_PREVIEW& request) {
    const BulkSale sale = planSale(session, request.qualities);
    SC_DRAGON_BALL_ONE_KEY_DECOMPOSE_PREVIEW preview{.count = static_cast<int>(sumOf(sale.balls, &ItemCount::num))};
    // With nothing to sell the awards stay empty, instead of showing an entry with no item and a
    // count of 0.
    if (preview.count > 0) preview.awards = {sale.proceeds};
    session.send(preview);
}

void sell(Session& session, const CS_DRAGON_BALL_ONE_KEY_DECOMPOSE& request) {
    const BulkSale sale = planSale(session, request.qualities);
    // The balls are taken in one go, and the proceeds are paid only if that succeeds.
    if (!sale.balls.empty() && takeCost(session, sale.balls)) payAward(session, {sale.proceeds});
}

// The compass.

DragonCompassSlotInfoVo* findCompass(Session& session, int slot) {
    return findBy(session.state<DragonState>().compass.slots, &DragonCompassSlotInfoVo::slot_id, slot);
}

double speedOf(Session& session) {
    // The current compass level must have a row in the speed table.
    return findRow<ConfigManager::getSeekDragonBallSpeedConfig>(session.state<DragonState>().compass.level)->speed;
}

void startSearch(Session& session, const CS_COMPASS_EXPLORE& request) {
    DragonCompassSlotInfoVo* slot = findCompass(session, request.slotId);
    const auto* stone = findRow<ConfigManager::getSeekDragonBallWeightConfig>(request.stoneTid);
    // The stone is paid for last, after the slot is known to be free and the stone to be valid.
    if (!slot || !slot->awaitsStone() || !stone || !takeCost(session, {{request.stoneTid, 1}})) return;
    slot->stone_tid = request.stoneTid;
    // Despite its name the field holds the moment when the search ends, not a duration. A stone
    // worth 3600 at speed 1.5 ends 2400 after now.
    slot->explore_remain_time =
        session.now() + static_cast<std::int64_t>(static_cast<double>(stone->explore_value) / speedOf(session));
    session.send(SC_DRAGON_COMPASS_SLOT_UPDATE{{*slot}});
}

/// The better the stone, the better the ball; every third search finds two.
std::vector<ItemTid> findBalls(Session& session, int stoneTid) {
    const int search = session.state<DragonState>().searches++;
    const std::vector<ItemTid> balls = stoneTid == 10421   ? std::vector<ItemTid>{1002, 1004, 1001, 1003, 1005}
                                       : stoneTid == 10422 ? std::vector<ItemTid>{1006, 1007}
                                                           : std::vector<ItemTid>{1012, 1010, 1014, 1016};
    // The counter starts at 0. The third search has number 2: with the first list it finds 1001
    // and, because 2 % 3 is 2, also the next ball, 1003. The modulo wraps round at the end of a
    // list.
    std::vector<ItemTid> found{balls[search % balls.size()]};
    if (search % 3 == 2) found.push_back(balls[(search + 1) % balls.size()]);
    return found;
}

void finishSearch(Session& session, DragonCompassSlotInfoVo& slot) {
    // The finds depend on the stone, so they are settled before the slot is cleared.
    const std::vector<ItemTid> found = findBalls(session, slot.stone_tid);
    slot.stone_tid = 0;
    slot.explore_remain_time = 0;
    session.send(SC_DRAGON_COMPASS_SLOT_UPDATE{{slot}});
    for (const int tid : found) putInBag(session, {tid});
    session.send(SC_COMPASS_EXPLORE_FINISH{found});
}

void finishDueSearches(Session& session) {
    // The stone marks a slot as busy. Without that test an idle slot, whose end time is 0, would
    // look overdue.
    for (DragonCompassSlotInfoVo& slot : session.state<DragonState>().compass.slots)
        if (slot.stone_tid != 0 && slot.explore_remain_time <= session.now()) finishSearch(session, slot);
}

/// A ticked box takes as many of the item as the search still needs. Those that are missing cost diamonds.
void speedUp(Session& session, const CS_DRAGON_EXPLORE_SPEED& request) {
    DragonCompassSlotInfoVo* slot = findCompass(session, request.slotId);
    const auto* item = findRow<ConfigManager::getItemConfig>(request.itemTid);
    if (!slot || slot->stone_tid == 0 || !item) return;
    const int price = request.itemTid == 10426 ? 20 : request.itemTid == 10427 ? 50 : 150;
    // Faster compasses shrink the gain just as they shrink the search: an item worth 3600 takes
    // off 2400 at speed 1.5.
    const auto gain = static_cast<std::int64_t>(item->value.at(0) / speedOf(session));
    // At least one item is tried even without the tick. With it, 5000 left and a gain of 2400 need
    // three rounds: 2600, 200, then past the end. If neither item nor diamonds suffice the loop
    // stops, and the rounds already paid still count.
    do {
        if (!takeCost(session, {{request.itemTid, 1}}) && !Player(session).take(MoneyType::Diamond, price)) break;
        slot->explore_remain_time -= gain;
    } while (request.flag == 1 && slot->explore_remain_time > session.now());

    session.send(SC_DRAGON_EXPLORE_SPEED{});
    // A search that is now due ends here at once and does not wait for the next heartbeat.
    if (slot->explore_remain_time > session.now()) return session.send(SC_DRAGON_COMPASS_SLOT_UPDATE{{*slot}});
    finishSearch(session, *slot);
}

void hastenSearches(Session& session, double pace) {
    SC_DRAGON_COMPASS_SLOT_UPDATE update;
    for (DragonCompassSlotInfoVo& slot : session.state<DragonState>().compass.slots) {
        if (slot.stone_tid == 0) continue;
        const auto left = static_cast<double>(slot.explore_remain_time - session.now());
        // Only the time still left is scaled. Going from speed 1 to 1.25 gives a pace of 1.25, so
        // 1000 left become 800.
        slot.explore_remain_time = session.now() + static_cast<std::int64_t>(left / pace);
        update.slots.push_back(slot);
    }
    if (!update.slots.empty()) session.send(update);
}

void raiseCompass(Session& session, const CS_DRAGON_COMPASS_UPGRADE& request) {
    int& level = session.state<DragonState>().compass.level;
    const auto need = findRow<ConfigManager::getSeekDragonBallSpeedConfig>(level)->expend;
    // There must be a row for the next level, and the number of heroes must match exactly;
    // otherwise no hero is used up.
    if (!findRow<ConfigManager::getSeekDragonBallSpeedConfig>(level + 1) || std::ssize(request.heroIds) != need.count)
        return;
    consumeHeroes(session, request.heroIds);
    // speedOf reads the current level, so the old speed has to be taken before the level rises in
    // the next statement.
    const double formerSpeed = speedOf(session);
    session.send(SC_DRAGON_COMPASS_UPGRADE{++level});
    hastenSearches(session, speedOf(session) / formerSpeed);
}

void buyStones(Session& session, const CS_COMPASS_BUY& request) {
    Amount& bought = session.state<DragonState>().stonesBought;
    const auto* offer = findRow<ConfigManager::getSeekDragonBallWeightConfig>(request.stoneTid);
    // With a quota of 10 and 8 already bought, asking for 3 is refused as a whole. The coins are
    // taken last, after the other checks have passed.
    if (!offer || request.count < 1 || bought + request.count > offer->quota ||
        !Player(session).take(MoneyType::Coin, offer->copper * request.count))
        return;
    bought += request.count;
    session.send(SC_COMPASS_BUY{bought});
    payAward(session, {{request.stoneTid, request.count}});
}

/// A task names its deed by its only parameter.
void countDeeds(Session& session, Deed deed, Amount amount) {
    SC_DRAGON_TASK_LIST changes;
    for (DragonTaskVo& task : session.state<DragonState>().tasks.tasks) {
        const Json& asked = at(task.param_list.elements(), 0);
        // Tasks that are already complete or paid are left alone, as are those that ask for
        // another deed.
        if (task.state != ITEM_AWARD_STATE::NotGet || asked.asInteger() != static_cast<Amount>(deed)) continue;
        // Progress stops at the goal: if the deed brings it to 7 of 5, 5 is stored.
        const Amount progress = std::min(progressAfter(deed, task.cur_progress, amount), task.max_progress);
        // exchange stores the new progress and gives back the old, so tasks that did not move are
        // left out of the message.
        if (std::exchange(task.cur_progress, progress) == progress) continue;
        if (progress == task.max_progress) task.state = ITEM_AWARD_STATE::CanGet;
        changes.tasks.push_back(task);
    }
    if (!changes.tasks.empty()) session.send(changes);
}

void payTask(Session& session, const CS_DRAGON_GET_TASK_AWARD& request) {
    auto* task = findBy(session.state<DragonState>().tasks.tasks, &DragonTaskVo::task_id, request.taskId);
    // The award has to be claimed before it is paid out, and the task goes back to the client
    // afterwards with its new state.
    if (!takeAward(task)) return;
    payAward(session, task->award_list);
    session.send(SC_DRAGON_TASK_LIST{{*task}});
}

}  // namespace

Dragon ownDragon(Session& session) {
    const SC_DRAGON_INFO& dragon = session.state<DragonState>().dragon;
    return {dragon.level, dragon.slots};
}

// For people who have no DragonState to read, the dragon is derived from their level by whole
// division: level 50 gives a dragon of level 16.
Dragon dragonOf(const Person& person) {
    // The second slot is open and empty, and the last still locked.
    return {person.level / 3, {{1, 1001}, {2, 0}, {3, 1003}}};
}

void bringDragon(BattleTeam& team, const Dragon& dragon) {
    // This kSlots belongs to the function alone and hides the outer one that raiseDragon uses.
    constexpr int kTid = 99001, kSlots = 4;
    std::vector<int> skills;
    for (int slot = 1; slot <= kSlots; ++slot) {
        const DragonSlotInfoVo* place = findBy(dragon.slots, &DragonSlotInfoVo::slot_id, slot);
        const DragonBallCfg* ball =
            place ? findRow<ConfigManager::getDragonBallConfig>(place->dragon_ball_tid) : nullptr;
        // A slot that is missing, empty or holds an unknown ball still adds a 0, so that a skill's
        // place in the list tells its slot: the first entry is slot 1.
        skills.push_back(ball ? ball->skill : 0);
    }
    // A dragon without a single skill does not join the battle.
    if (std::ranges::any_of(skills, std::identity()))
        team.units.push_back({.position = BattleDefine::Dragon_Pos,
                              .tid = kTid,
                              .level = dragon.level,
                              .hp = 1,
                              .type = BattleUnitKind::Dragon,
                              .skills = skills});
}

void registerDragon(Script& script) {
    keep(script, &DragonState::dragon);
    keep(script, &DragonState::compass);
    keep(script, &DragonState::tasks);
    // The templates in the message are merged into the found set, and the message then carries the
    // whole set, sorted and without duplicates.
    script.amend<SC_DRAGON_BALL_ACTIVED_LIST>([](Session& session, SC_DRAGON_BALL_ACTIVED_LIST& list) {
        std::set<int>& found = session.state<DragonState>().found;
        found.insert(list.tids.begin(), list.tids.end());
        list.tids.assign(found.begin(), found.end());
    });
    script.on<CS_DRAGON_SLOT_OPERATE>(setSlots);
    script.on<CS_DRAGON_UPGRADE>(raiseDragon);
    script.on<CS_DRAGON_BALL_UPGRADE>(raiseBall);
    script.on<CS_DRAGON_UNLOCK_EVOLUTION>(unlockEvolution);
    script.on<CS_DRAGON_EVOLUTION>(evolve);
    script.on<CS_DRAGON_BALL_DECOMPOSE>(decompose);
    script.on<CS_DRAGON_BALL_ONE_KEY_DECOMPOSE_PREVIEW>(previewSale);
    script.on<CS_DRAGON_BALL_ONE_KEY_DECOMPOSE>(sell);
    script.on<CS_COMPASS_EXPLORE>(startSearch);
    script.on<CS_DRAGON_EXPLORE_SPEED>(speedUp);
    script.on<CS_DRAGON_COMPASS_UPGRADE>(raiseCompass);
    script.on<CS_COMPASS_BUY>(buyStones);
    script.onEnter([](Session& session) {
        // Sent on entering only if something has been bought.
        if (const Amount bought = session.state<DragonState>().stonesBought) session.send(SC_COMPASS_BUY{bought});
    });
    script.onHeartbeat(finishDueSearches);
    script.onDeed(countDeeds);
    script.on<CS_DRAGON_GET_TASK_AWARD>(payTask);
}

}  // namespace standin
