/*
 * Plays the cells of the adventure's floor, one step for each request. The first request on a
 * reachable cell goes to explore, which settles simple finds at once and leaves the others at
 * Doing, and later requests go to act, which carries on the quiz, the cups, the shop, the box or
 * the fight. Other cells open their neighbours as soon as they are explored, but a fight cell does
 * so only after its monster falls. State is kept in the cell's parameters, so the client and these
 * functions read the same values.
 */
#include "standin/features/Adventure.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Player.h"

namespace standin {
namespace {

using namespace AdventureDefine;

// The key, rune and stone ids are repeated from Adventure.cpp and must agree with it: the key
// bought in the shop there is the one a box takes here.
constexpr int kKey = 10152, kHeroExp = 22, kRune = 10450, kStone = 72001;
constexpr int kAttackRate = 118;
// The quiz walks through the questions with ids 1 to 3, so a larger number needs rows in the table
// that follow on.
constexpr int kQuestions = 3;
/// The cup that is lifted: a victory for the player, whose hand is the first.
constexpr int kLiftedCup = 2;

// Only the first item of the row counts. The event must have a row with at least one item, since
// neither is tested.
ItemCounts awardOf(EventType event) {
    const auto* row = findRow<ConfigManager::getAdventureEventAwardCfg>(static_cast<int>(event));
    return {{row->award_list.front().tid, row->award_list.front().num}};
}

void explore(Session& session, AdventureGrid& grid) {
    if (isFightGrid(grid.grid_id)) {
        // Returns without openWays, which is what makes a monster bar the way.
        grid.state = GridState::Doing;
        return sendGrid(session, grid);
    }
    bool isOver = true;
    switch (grid.event_type) {
        case EventType::Coin: giveItems(session, {{kCoinTid, 20000}}); break;
        case EventType::Stone: giveItems(session, {{kStone, 5}}); break;
        case EventType::Rune: giveItems(session, {{kRune, 3}}); break;
        case EventType::Buff: adventureOf(session).attrs.push_back({kAttackRate, 1550}); break;
        case EventType::Summon: addBlessing(session, BlessingType::SummonMerchant, 1); break;
        case EventType::Hp: addBlessing(session, BlessingType::RecoverHp, 1); break;
        case EventType::Kill: addBlessing(session, BlessingType::KillGuard, 1); break;
        case EventType::None: break;
        // These kinds need a further request, so the cell stays at Doing.
        default: isOver = false;
    }
    // The parameters must be set before the cell is sent, as they tell the client which question
    // to show.
    switch (grid.event_type) {
        case EventType::Answer:
            paramOf(grid, EventParamKey::AnswerId) = 1;
            paramOf(grid, EventParamKey::CurAnswer) = 1;
            paramOf(grid, EventParamKey::RightAnswerNum) = 0;
            paramOf(grid, EventParamKey::AnswerTotalNum) = kQuestions;
            break;
        case EventType::Dialog: paramOf(grid, EventParamKey::AnswerId) = 8; break;
        case EventType::Mystery1: paramOf(grid, EventParamKey::AnswerId) = 6; break;
        case EventType::Mystery2: paramOf(grid, EventParamKey::AnswerId) = 7; break;
        default: break;
    }
    grid.state = isOver ? GridState::Completed : GridState::Doing;
    sendGrid(session, grid);
    // Done even for a cell still at Doing: an unanswered quiz or an unopened box holds nobody up.
    openWays(session, grid.grid_id);
}

/// The quiz goes on with its next question; whoever else has asked is content.
void answer(Session& session, AdventureGrid& grid, int option) {
    const auto* question =
        findRow<ConfigManager::getAdventureAnswerCfg>(static_cast<int>(paramOf(grid, EventParamKey::AnswerId)));
    // Options count from 1. The cost is taken last in the test below, so a choice that does not
    // exist is not charged, and one that cannot be paid leaves the question open.
    const AdventureOptionCfg* chosen = question ? tryAt(question->answer_list, option - 1) : nullptr;
    if (!chosen || (chosen->cost_coin > 0 && !takeCost(session, {{kCoinTid, chosen->cost_coin}}))) return;
    const auto* right = findBy(question->answer_list, &AdventureOptionCfg::is_right, true);
    paramOf(grid, EventParamKey::Option) = option;
    // Turns the pointer back into a number from 1: the third option lies 2 past the start and
    // gives 3. Each question needs an option marked as right.
    paramOf(grid, EventParamKey::RightOption) = right - question->answer_list.data() + 1;
    if (grid.event_type != EventType::Answer) {
        complete(session, grid);
        if (chosen->is_right) payAward(session, awardOf(grid.event_type));
        return;
    }

    paramOf(grid, EventParamKey::RightAnswerNum) += chosen->is_right;
    // CurAnswer starts at 1, so the first two answers move it to 2 and 3, and the third falls
    // through to the end of the quiz.
    if (paramOf(grid, EventParamKey::CurAnswer) < kQuestions) {
        ++paramOf(grid, EventParamKey::CurAnswer);
        ++paramOf(grid, EventParamKey::AnswerId);
        return sendGrid(session, grid);
    }
    complete(session, grid);
    // The floor has to have a row; enterNext keeps to this by raising the floor only to one that
    // has.
    const auto* floor = findRow<ConfigManager::getAdventureFloorCfg>(adventureOf(session).info.floor);
    payAward(session, {{kCoinTid, floor->brains_coin}, {kHeroExp, floor->brains_hero_exp}});
}

void placeStake(Session& session, AdventureGrid& grid, int stake) {
    const std::vector<AdventurePrice> stakes = paramValue(AdventureParam::kStakes);
    const AdventurePrice* price = tryAt(stakes, stake - 1);
    if (!price || !Player(session).take(price->type, price->amount)) return;
    // Stored only once it is paid, counting from 1, so that 0 can mean no stake.
    paramOf(grid, EventParamKey::MorraBet) = stake;
    sendGrid(session, grid);
}

void playHand(Session& session, AdventureGrid& grid, int hand) {
    const Amount stake = paramOf(grid, EventParamKey::MorraBet);
    if (stake == 0) return;
    // The index was tested by placeStake before the stake was stored.
    const AdventurePrice price = paramValue(AdventureParam::kStakes).at(stake - 1);
    const Amount rate = paramValue(AdventureParam::kMorraRates).at(kLiftedCup - 1);
    paramOf(grid, EventParamKey::Option) = hand;
    paramOf(grid, EventParamKey::RightOption) = kLiftedCup;
    complete(session, grid);
    // The rate is in ten-thousandths: a stake of 100 at a rate of 20000 would return 200.
    Player(session).add(price.type, price.amount * rate / 10000);
}

void act(Session& session, AdventureGrid& grid, const CS_ADVENTURE_GRID_OPERATE& request) {
    const int choice = request.values.empty() ? 0 : request.values.front();
    const bool isStake = contains(request.types, EventParamKey::MorraBet);
    if (isFightGrid(grid.grid_id)) {
        const bool isSkipped = adventureOf(session).info.skipState == SkipState::Skip;
        // The cell's id goes with the battle, and planFight finds the cell by it. The state
        // changes only in finishFight.
        return startBattle(session, {BATTLE_TYPE::Adventure, grid.grid_id, "0",
                                     isSkipped ? BATTLE_SKIP_TYPE::Skip : BATTLE_SKIP_TYPE::Normal});
    }
    switch (grid.event_type) {
        case EventType::Shop:
            // Made at the first visit and then kept, so goods already bought stay marked as sold.
            if (grid.mystery_shop_list.empty()) grid.mystery_shop_list = makeGoods(100 + grid.grid_id);
            return sendGrid(session, grid);
        case EventType::Key: complete(session, grid); return payAward(session, {{kKey, 1}});
        case EventType::Box:
            // Without a key the box stays at Doing and can be opened later.
            if (!takeCost(session, {{kKey, 1}})) return;
            complete(session, grid);
            return payAward(session, awardOf(EventType::Box));
        case EventType::Morra: return isStake ? placeStake(session, grid, choice) : playHand(session, grid, choice);
        case EventType::Answer:
        case EventType::Dialog:
        case EventType::Mystery1:
        case EventType::Mystery2: return answer(session, grid, choice);
        default: return;
    }
}

void onOperate(Session& session, const CS_ADVENTURE_GRID_OPERATE& request) {
    Adventure& adventure = adventureOf(session);
    AdventureGrid* grid = adventure.gridAt(request.gridId);
    // Nothing can be explored before the heroes have set out.
    if (!grid || adventure.info.heroes.empty()) return;
    if (grid->state == GridState::CanExplore)
        explore(session, *grid);
    else if (grid->state == GridState::Doing)
        act(session, *grid, request);
    session.send(SC_ADVENTURE_GRID_OPERATE{request.gridId, kSuccess});
}

}  // namespace

void registerAdventureCells(Script& script) {
    script.on<CS_ADVENTURE_GRID_OPERATE>(&onOperate);
}

}  // namespace standin
