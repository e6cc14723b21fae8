/*
 * Runs two kinds of activity: recipes whose ingredients come from tasks, and a boat with boxes to
 * open and parts to exchange. Their infos are kept by activity id, and a set of tasks shares its
 * id with its recipes, so a change in the tasks can update the red mark on the recipes. Requests
 * shared with other features return false when the id isn't one of these.
 */
#include "base/Error.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/exchange/ActivityExchangeProtocol.h"
#include "package/activity/exchange/ExchangeTables.h"
#include "package/shop/ShopProtocol.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"

// The activities of the dragon boat festival: recipes with the tasks that bring ingredients, and the boat in parts.

namespace standin {
namespace {

using enum ITEM_AWARD_STATE;

struct FestivalState {
    std::map<int, SC_YUNYING_TASK_AND_EXCHANGE_INFO> recipes;
    std::map<int, SC_YUNYING_TASK_AND_EXCHANGE_TASK_INFO> tasks;
    std::map<int, SC_YUNYING_BOAT_COLLECT_INFO> boats;
};

void sendTasks(Session& session, SC_YUNYING_TASK_AND_EXCHANGE_TASK_INFO& tasks) {
    sendRecord(session, tasks, tasks.taskList);
    // `at` throws if no recipes are kept under this id, so they must be there before the tasks are
    // sent.
    SC_YUNYING_TASK_AND_EXCHANGE_INFO& recipes = session.state<FestivalState>().recipes.at(tasks.activityId);
    // std::exchange stores the new mark and returns the old one, so the recipes go out only when
    // it changes: from false to true they are sent, from true to true not.
    if (const bool hasRed = hasClaimable(tasks.taskList); std::exchange(recipes.hasTaskRed, hasRed) != hasRed)
        session.send(recipes);
}

/// True for a recipe of such an activity.
bool makeProduct(Session& session, const CS_EXCHANGE& request) {
    for (const auto& [activityId, recipes] : session.state<FestivalState>().recipes) {
        if (!contains(recipes.exchangeIdList, request.exchangeId)) continue;
        const ExchangeCfg* recipe = findRow<ConfigManager::getExchangeConfig>(request.exchangeId);
        // The count is checked first, so zero or less never reaches the price. Needing 2 of an
        // item, a count of 3 takes 6. A refusal still returns true, since the recipe belongs here.
        if (request.count <= 0 || !takeCost(session, timesOf(recipe->need_item, request.count))) return true;
        payAward(session, timesOf(recipe->target_item, request.count));
        session.send(recipes);
        return true;
    }
    return false;
}

bool claimTask(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    SC_YUNYING_TASK_AND_EXCHANGE_TASK_INFO* tasks = findValue(session.state<FestivalState>().tasks, request.activityId);
    if (!tasks) return false;
    ActivityTask* task = findBy(tasks->taskList, &ActivityTask::id, request.itemId);
    if (!takeAward(task)) return true;
    payAward(session, task->award_list);
    // Sent after the claim, so that the red mark goes out with the last claimable task.
    sendTasks(session, *tasks);
    return true;
}

ItemCounts awardOfBox(int boxId) {
    // Grows with the box id: box 3 holds 120 diamonds and 6 of the other item.
    return {{kDiamondTid, 40L * boxId}, {11003, 2L * boxId}};
}

void openBox(Session& session, const CS_YUNYING_BOAT_COLLECT_BOX_GAIN& request) {
    SC_YUNYING_BOAT_COLLECT_INFO* boat = findValue(session.state<FestivalState>().boats, request.activityId);
    BoatCollectBox* box = boat ? findBy(boat->boxList, &BoatCollectBox::id, request.boxId) : nullptr;
    if (!box) return;
    const ItemCounts award = awardOfBox(request.boxId);
    // Without a claim the request just shows what the box holds. A claim needs a box not yet taken
    // and a target within the total ever collected, which exchanges do not lower.
    if (request.isClaim) {
        if (box->state == Got || box->target > boat->historyCollectNum) return;
        box->state = Got;
        payAward(session, award);
        setRedCount(session, request.activityId, redCount(session, request.activityId) - 1);
    }
    session.send(SC_YUNYING_BOAT_COLLECT_BOX_GAIN{request.activityId, request.boxId, request.isClaim, award});
}

BoatCollectExchange* findBoatExchange(Session& session, int activityId, int exchangeId) {
    SC_YUNYING_BOAT_COLLECT_INFO* boat = findValue(session.state<FestivalState>().boats, activityId);
    return boat ? findBy(boat->exchangeList, &BoatCollectExchange::id, exchangeId) : nullptr;
}

/// The entries of that exchange, which lie behind those of the ones before it.
ItemCounts itemsOf(std::span<const ItemCount> items, const std::vector<int>& counts, std::ptrdiff_t place) {
    // The entries of all exchanges lie in one flat list. With counts 2, 1, 3, place 2 skips 2 + 1
    // entries and takes the next 3.
    for (std::ptrdiff_t before = 0; before < place; ++before) takeFirst(items, counts[before]);
    return takeFirst(items, counts[place]);
}

void exchangeForBoat(Session& session, const CS_YUNYING_BOAT_COLLECT_EXCHANGE& request) {
    BoatCollectExchange* row = findBoatExchange(session, request.activityId, request.exchangeId);
    // With a limit of 10 and 7 used, 3 more are allowed and 4 are refused outright.
    if (!row || request.count <= 0 || request.count > row->max_time - row->time) return;
    const SC_YUNYING_BOAT_COLLECT_INFO& boat = session.state<FestivalState>().boats.at(request.activityId);
    // `row` points into this same exchangeList, so the difference is its index. The count lists
    // must keep the order of the exchanges, or a row would get another's price.
    const std::ptrdiff_t place = row - boat.exchangeList.data();
    if (!takeCost(session, timesOf(itemsOf(boat.needList, boat.needItemNum, place), request.count))) return;
    row->time += request.count;
    const ItemCounts award = timesOf(itemsOf(boat.awardList, boat.awardItemNum, place), request.count);
    session.send(SC_YUNYING_BOAT_COLLECT_EXCHANGE{request.activityId, row->id, request.count, award.front().tid,
                                                  award.front().num});
    payAward(session, award);
}

void collectForBoat(Session& session, const CommandWords& words) {
    for (auto& [activityId, boat] : session.state<FestivalState>().boats) {
        // The total opens boxes and stays, while the items given below can be spent.
        boat.historyCollectNum += words.number(0);
        giveItems(session, {{boat.tid, words.number(0)}});
        session.send(boat);
    }
}

}  // namespace

void registerActivityRecipes(Script& script) {
    keepEach(script, &SC_YUNYING_TASK_AND_EXCHANGE_INFO::activityId, &FestivalState::recipes);
    countGoals(script, &FestivalState::tasks, &SC_YUNYING_TASK_AND_EXCHANGE_TASK_INFO::taskList, sendTasks);
    keepEach(script, &SC_YUNYING_TASK_AND_EXCHANGE_TASK_INFO::activityId, &FestivalState::tasks);
    keepEach(script, &SC_YUNYING_BOAT_COLLECT_INFO::activityId, &FestivalState::boats);
    script.tryOn<CS_EXCHANGE>(makeProduct);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimTask);
    script.onCommand("paper_boats", "Events", {{"Dragon boat: collect 50 paper boats", "50"}}, &collectForBoat);
    script.on<CS_YUNYING_BOAT_COLLECT_BOX_GAIN>(openBox);
    script.on<CS_YUNYING_BOAT_COLLECT_EXCHANGE>(exchangeForBoat);
    script.on<CS_YUNYING_BOAT_COLLECT_EXCHANGE_REMIND>(
        [](Session& session, const CS_YUNYING_BOAT_COLLECT_EXCHANGE_REMIND& request) {
            if (auto* row = findBoatExchange(session, request.activityId, request.exchangeId))
                row->state = request.remindState;
        });
}

}  // namespace standin
