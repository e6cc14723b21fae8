/*
 * Runs three games of face-down cards on the common draw service. A game hands serveDraws a cost,
 * a check that says how many draws a request may make, an order of prizes and an answer that
 * changes the board. The answers index and dereference without checks of their own, relying on
 * that count being right. The first two games cover a full board again by themselves, while the
 * third leaves it open for its last award. Tasks feed the games from the side, through the shared
 * award request or a request of their own.
 */
#include "package/activity/ActivityProtocol.h"
#include "package/activity/pick/FlipCardProtocol.h"
#include "standin/features/Activity.h"
#include "standin/features/Days.h"
#include "standin/features/Draws.h"

// The cards that the player turns over.

namespace standin {
namespace {

// The New Year's cards: a pair pays its prize, and three of a kind pay more.

using Chess = SC_YUNYING_TWICE;

// An empty card has tid 0, which is how the rest of the game tells a covered card.
void cover(Chess& info) {
    for (PrizeCard& card : info.cardList) card = {};
}

void answerChess(Session& session, Chess& info, const CS_YUNYING_TWICE_DRAW& request, const std::vector<int>& places) {
    const PrizeCard prize = info.previewList.at(static_cast<std::size_t>(places.front()));
    // Looked up before the new card is laid down, so it holds the earlier ones: one makes a pair,
    // two make three of a kind. The test of tid leaves out covered cards.
    const auto alike = pick(info.cardList, [&](const PrizeCard& card) { return card.tid && card.id == prize.id; });
    // The draw is used up inside this initializer: with 3 left, both the record and the answer
    // then say 2.
    SC_YUNYING_TWICE_DRAW drawn{.activityId = info.activityId,
                                .remainTimes = --info.times,
                                .pos = request.pos,
                                .cardID = prize.id,
                                .cardTid = prize.tid,
                                .cardNum = prize.num};
    if (!alike.empty()) {
        drawn.awardList.push_back({prize.tid, prize.num});
        // Places on the board are counted from 1 for the client, so a match at index 4 is sent as
        // 5.
        drawn.lastPos = static_cast<int>(alike.back() - info.cardList.data()) + 1;
    }
    // The third card pays the prize a second time, as the pair did, and this on top.
    if (alike.size() == 2) appendAll(drawn.awardList, ItemCounts{{kDiamondTid, 50}, {kCoinTid, 20000}});
    info.cardList.at(static_cast<std::size_t>(request.pos) - 1) = prize;
    giveItems(session, drawn.awardList);
    session.send(drawn);
    // Done after the answer has been sent: when the last covered card is turned, the whole board
    // is covered for the next round.
    if (!findBy(info.cardList, &PrizeCard::tid, 0)) cover(info);
}

void refreshChess(Session& session, const CS_YUNYING_TWICE_REFRESH& request) {
    Chess* info = findDrawInfo<Chess>(session, request.activityId);
    // The cost stands last, so that a player with no refreshes left is not charged. A refresh
    // covers the cards but gives back no draws.
    if (!info || info->refreshTimes <= 0 || !takeCost(session, {{kDiamondTid, info->refreshCost}})) return;
    --info->refreshTimes;
    cover(*info);
    session.send(SC_YUNYING_TWICE_REFRESH{request.activityId, info->refreshTimes});
}

/// Each task also brings two draws.
bool addDraws(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    Chess* info = findDrawInfo<Chess>(session, request.activityId);
    const ActivityProgressVo* task = info ? findGoal(session, request.activityId, request.itemId) : nullptr;
    // The task must still be claimable here, so this has to run before the award is taken.
    if (!task || task->state != ITEM_AWARD_STATE::CanGet) return false;
    info->times += 2;
    session.send(SC_YUNYING_TWICE_TIMES_UPDATE{request.activityId, info->times});
    // False in every case: the claim itself, with its award, is left to the next handler.
    return false;
}

/// Those in progress become easier, once.
bool exchangeTasks(Session& session, const CS_ACTIVITY_YUNYING_TASK_REFRESH& request) {
    SC_ACTIVITY_YUNYING_PROGRESS_INFO* tasks = findGoalRecord(session, request.activityId);
    // The exchange sets the mark and tells in one step whether it was set before. A repeated
    // request changes nothing but counts as handled, while an activity without tasks gives false.
    if (!tasks || std::exchange(tasks->refresh_state, 1) != 0) return tasks;
    // One more step will finish such a task: 3 of 10 becomes 3 of 4. Tasks that are claimable or
    // claimed keep their goal.
    for (ActivityProgressVo& task : tasks->list)
        if (task.state == ITEM_AWARD_STATE::NotGet) task.max_progress = task.cur_progress + 1;
    session.send(*tasks);
    return true;
}

void serveChess(Script& script) {
    // A draw costs no items, as it is paid from info.times. The order names prizes by index in
    // previewList: 0 comes three times, 1 to 4 twice and 5 once, twelve in all. On a board not
    // refreshed midway, the third draw pairs prize 0 and the sixth makes it three.
    serveDraws<CS_YUNYING_TWICE_DRAW, Chess>(
        script, {.cost = [](Session&, const Chess&, const CS_YUNYING_TWICE_DRAW&) { return ItemCounts(); },
                 .times =
                     [](Session&, const Chess& info, const CS_YUNYING_TWICE_DRAW& request) {
                         const PrizeCard* card = tryAt(info.cardList, request.pos - 1);
                         // One draw if any are left and the place is on the board and covered;
                         // answerChess then counts down and uses the place without asking again.
                         return info.times > 0 && card && !card->tid ? 1 : 0;
                     },
                 .order = {0, 1, 0, 2, 1, 0, 3, 2, 3, 4, 5, 4},
                 .answer = &answerChess});
    script.on<CS_YUNYING_TWICE_REFRESH>(refreshChess);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(addDraws);
    script.tryOn<CS_ACTIVITY_YUNYING_TASK_REFRESH>(exchangeTasks);
}

// The spring cards. Every board hides the same ones.

using Spring = SC_SEND_SPRING_PLACE_INFO;

struct SpringState {
    std::map<int, SC_CFG_SPRING_PLACE_BACK> combinations;
    /// On the present board, by their places from 0.
    std::set<int> achieved;
};

constexpr int kHidden[] = {1, 1, 1, 2, 3, 2, 3, 1, 2};

void renew(Session& session, Spring& info) {
    // Only the index survives, because draws and kHidden go by it.
    for (SpringPlaceCard& card : info.cardList) card = {.index = card.index};
    info.playFlag = 1;
    // A new board may earn the same combinations again.
    session.state<SpringState>().achieved.clear();
}

/// Pays each combination that a line has made for the first time.
void payLines(Session& session, const Spring& info) {
    constexpr std::size_t kLineCards = 3, kAwards = 2;
    constexpr int kLines[][kLineCards] = {{0, 1, 2}, {3, 4, 5}, {6, 7, 8}, {0, 3, 6},
                                          {1, 4, 7}, {2, 5, 8}, {0, 4, 8}, {2, 4, 6}};
    SpringState& state = session.state<SpringState>();
    // The table for this activity must have been kept before the first card is turned, as at
    // throws when there is none.
    const SC_CFG_SPRING_PLACE_BACK& table = state.combinations.at(info.activityId);
    for (const auto& line : kLines) {
        std::vector<int> cards;
        for (const int place : line) cards.push_back(info.cardList.at(static_cast<std::size_t>(place)).cardName);
        // Sorting makes the order along the line irrelevant, so the table has to list its cards in
        // ascending order to match.
        std::ranges::sort(cards);
        for (std::size_t i = 0; i < table.comID.size(); ++i) {
            // The table is flat, three cards to a combination: combination 2 is compared with
            // entries 6 to 8.
            if (!std::equal(cards.begin(), cards.end(), &table.cards.at(i * kLineCards))) continue;
            // The insertion fails for a combination already paid on this board, so three lines
            // with the same cards pay once.
            if (!state.achieved.insert(static_cast<int>(i)).second) continue;
            // Awards are flat as well, two to a combination: combination 2 takes entries 4 and 5.
            giveItems(session, {table.awards.at(i * kAwards), table.awards.at(i * kAwards + 1)});
        }
    }
}

// Also sets the price of a draw. With 4 of 9 cards open, turning all makes 5 draws and costs 5; a
// card that is already open gives 0.
int timesInSpring(Session&, const Spring& info, const CS_SPRING_PLACE_DRAW& request) {
    if (request.mode == SpringPlaceDraw::All)
        return static_cast<int>(std::ranges::count(info.cardList, 0, &SpringPlaceCard::cardFlag));
    const SpringPlaceCard* card = findBy(info.cardList, &SpringPlaceCard::index, request.pos);
    return card && card->cardFlag == 0 ? 1 : 0;
}

void answerSpring(Session& session, Spring& info, const CS_SPRING_PLACE_DRAW& request, const std::vector<int>&) {
    SC_SPRING_PLACE_DRAW drawn{.activityId = info.activityId};
    for (SpringPlaceCard& card : info.cardList) {
        // Passes over open cards and, for a single draw, all but the one asked for.
        if (card.cardFlag != 0 || (request.mode == SpringPlaceDraw::One && card.index != request.pos)) continue;
        card.cardFlag = 1;
        card.cardName = kHidden[card.index - 1];
        // A copy goes into the answer, so it still shows the card if the board is renewed below.
        drawn.cardList.push_back(card);
    }
    info.playFlag = 0;
    // Lines are paid once the new cards have their names, and before a full board is renewed,
    // which would wipe both the cards and the record of what was achieved.
    payLines(session, info);
    session.send(drawn);
    if (!findBy(info.cardList, &SpringPlaceCard::cardFlag, 0)) renew(session, info);
}

void resetSpring(Session& session, const CS_RESET_SPRING_PLACE_DRAW& request) {
    Spring* info = findDrawInfo<Spring>(session, request.activityId);
    if (!info || info->resetTime <= 0 || !takeCost(session, {{info->resetCostTid, info->resetCostNum}})) return;
    --info->resetTime;
    renew(session, *info);
    session.send(*info);
}

void renewResets(Session& session) {
    constexpr int kResetsADay = 2;
    for (auto& [activityId, info] : session.state<DrawState<Spring>>().infos) {
        // Set, not added to: resets left over from the day before do not pile up.
        info.resetTime = kResetsADay;
        session.send(info);
    }
}

/// The record says whether a task can be claimed.
void markSpringTasks(Session& session) {
    // This changes only the kept record and sends nothing.
    for (auto& [activityId, info] : session.state<DrawState<Spring>>().infos)
        if (const ActivityGoals* tasks = findGoals(session, activityId)) info.redState = hasClaimable(*tasks) ? 1 : 0;
}

void claimSpringTask(Session& session, const CS_GET_SPRING_PLACE_TASK_AWARD& request) {
    ActivityProgressVo* task = findGoal(session, request.activityId, request.taskId);
    // The award is taken first, so that the mark, the list sent and the dot all go by the task's
    // new state.
    if (!takeAward(task)) return;
    markSpringTasks(session);
    sendGoals(session, request.activityId);
    setRedCount(session, request.activityId, countClaimable(*findGoals(session, request.activityId)));
    payAward(session, contentsOf(task->award_list));
}

void serveSpring(Script& script) {
    giveAtFirst<Spring>(script, 89005, 11);
    keepEach(script, &SC_CFG_SPRING_PLACE_BACK::activityId, &SpringState::combinations);
    // The cost and the number of draws come from the same function, so they agree. One entry is
    // enough for the order, because answerSpring ignores the places and takes the cards from
    // kHidden.
    serveDraws<CS_SPRING_PLACE_DRAW, Spring>(
        script, {.cost = [](Session& session, const Spring& info, const CS_SPRING_PLACE_DRAW& request) -> ItemCounts {
                     return {{info.costTid, timesInSpring(session, info, request)}};
                 },
                 .times = &timesInSpring,
                 .order = {0},
                 .answer = &answerSpring});
    script.on<CS_RESET_SPRING_PLACE_DRAW>(resetSpring);
    onNewDay<&renewResets>(script);
    script.on<CS_GET_SPRING_PLACE_TASK_AWARD>(claimSpringTask);
    script.onDeed([](Session& session, Deed, Amount) { markSpringTasks(session); });
}

// The royal dragon's will.

using Will = SC_YUNYING_YLSJ;

// Card 0 asks for as many pieces as the player can pay for: with 3 scales held and 5 pieces
// covered, 3 are turned. For a named piece the holding is not looked at here; its price of one is
// left to the cost.
int timesOfWill(Session& session, const Will& info, const CS_YUNYING_YLSJ_CARD_AWARD& request) {
    if (request.cardId != 0) {
        const PrizeCard* piece = findBy(info.cardList, &PrizeCard::id, request.cardId);
        return piece && !piece->tid ? 1 : 0;
    }
    // Cast to Amount because std::min needs both arguments of one type.
    const auto covered = static_cast<Amount>(std::ranges::count(info.cardList, ItemTid(), &PrizeCard::tid));
    return static_cast<int>(std::min(heldCount(session, info.costTid), covered));
}

void answerWill(Session& session, Will& info, const CS_YUNYING_YLSJ_CARD_AWARD& request,
                const std::vector<int>& places) {
    // The order given in serveWill, 0 to 4, indexes this list, so the two must be changed
    // together.
    const ItemCounts prizes{{kDiamondTid, 50}, {10001, 30}, {11003, 5}, {kCoinTid, 50000}, {10403, 1}};
    ItemCounts won;
    for (const int place : places) {
        // With card 0, each round finds the next covered piece, since the one before has just
        // received a tid. There is one for every place, as timesOfWill allows no more draws than
        // covered pieces.
        PrizeCard* piece = request.cardId == 0 ? findBy(info.cardList, &PrizeCard::tid, 0)
                                               : findBy(info.cardList, &PrizeCard::id, request.cardId);
        won.push_back(prizes.at(static_cast<std::size_t>(place)));
        piece->tid = won.back().tid;
        piece->num = won.back().num;
    }
    payAward(session, won);
}

void claimGrandAward(Session& session, const CS_YUNYING_YLSJ_LAST_AWARD& request) {
    Will* info = findDrawInfo<Will>(session, request.activityId);
    // Any piece with tid 0 is still covered and holds the award back; a state other than 0 means
    // it was already given.
    if (!info || info->state != 0 || findBy(info->cardList, &PrizeCard::tid, 0)) return;
    info->state = 1;
    session.send(*info);
    payAward(session, {{140510, 1}});
}

void buyScales(Session& session, const CS_YUNYING_YLSJ_BUY& request) {
    Will* info = findDrawInfo<Will>(session, request.activityId);
    if (!info || info->leftBuyTime <= 0 || !takeCost(session, {{kDiamondTid, info->price}})) return;
    --info->leftBuyTime;
    // One purchase brings three of the item that a draw costs.
    payAward(session, {{info->costTid, 3}});
    session.send(*info);
}

bool claimWillTask(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    Will* info = findDrawInfo<Will>(session, request.activityId);
    // Other activities go on to the next handler. From here the answer is true, even for an
    // unknown or unfinished task.
    if (!info) return false;
    ActivityProgressVo* task = findBy(info->list, &ActivityProgressVo::id, request.itemId);
    if (!takeAward(task)) return true;
    payAward(session, contentsOf(task->award_list));
    sendRecord(session, *info, info->list);
    return true;
}

void serveWill(Script& script) {
    // These tasks lie inside the game's own record, not among the common goals, so their counting
    // and sending are set up here.
    countGoals(script, &DrawState<Will>::infos, &Will::list,
               [](Session& session, Will& info) { sendRecord(session, info, info.list); });
    giveAtFirst<Will>(script, 89006, 5);
    serveDraws<CS_YUNYING_YLSJ_CARD_AWARD, Will>(
        script,
        {.cost = [](Session& session, const Will& info, const CS_YUNYING_YLSJ_CARD_AWARD& request) -> ItemCounts {
             return {{info.costTid, timesOfWill(session, info, request)}};
         },
         .times = &timesOfWill,
         .order = {0, 1, 2, 3, 4},
         .answer = &answerWill});
    script.on<CS_YUNYING_YLSJ_LAST_AWARD>(claimGrandAward);
    script.on<CS_YUNYING_YLSJ_BUY>(buyScales);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimWillTask);
}

}  // namespace

void registerActivityFlipCards(Script& script) {
    serveChess(script);
    serveSpring(script);
    serveWill(script);
}

}  // namespace standin
