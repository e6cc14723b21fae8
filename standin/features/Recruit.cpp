/*
 * Draws heroes from the recruiting pools in a fixed sequence and not by chance. recruit lets pay
 * settle the cost, then finds a star for each draw and has nextHero choose a hero of that star.
 * The counters in RecruitState carry the sequences from one request to the next. Free draws wait
 * on two timers, which the heartbeat checks.
 */
#include "core/config/ConfigManager.h"
#include "package/hero/HeroTables.h"
#include "package/recruit/RecruitProtocol.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"
#include "standin/features/Times.h"

using namespace RecruitDefine;

namespace standin {
namespace {

constexpr int kTen = 10;
constexpr std::int64_t kNormalWait = 8 * kHour, kAdvancedWait = 48 * kHour;
constexpr Amount kScoreForEach = 10;
// In both lists, index 1 holds the price of one draw and index 2 that of ten.
constexpr ParamId<std::vector<Amount>> kFriendPrices{10}, kDiamondPrices{12};
constexpr ParamId<Amount> kScorePrice{19};

/// The stars of the draws, over and over. The first ten has two heroes of five stars, the next one.
constexpr std::array kStarsOfTen{3, 5, 4, 3, 3, 5, 3, 4, 3, 3, 3, 4, 3, 3, 4, 3, 3, 5, 4, 3};
constexpr std::array kStarsOfOne{5, 5, 3, 4, 3, 4};

struct RecruitState {
    // 0 means that the free draw is ready. Any other value is the time at which it will be.
    std::int64_t normalFreeAt = 0, advancedFreeAt = 0;
    // A draw of ten moves tens on by ten, so the third one repeats the stars of the first.
    std::size_t ones = 0, tens = 0;
    /// How many heroes of each star have been drawn.
    std::map<int, std::size_t> drawn;
};

SC_RECRUIT_INFO poolsOf(const RecruitState& state) {
    return {{{RECRUIT_TYPE_NORMAL, state.normalFreeAt}, {RECRUIT_TYPE_ADVANCE, state.advancedFreeAt}}};
}

bool takeFreeDraw(Session& session, RecruitType pool) {
    RecruitState& state = session.state<RecruitState>();
    std::int64_t& freeAt = pool == RECRUIT_TYPE_NORMAL ? state.normalFreeAt : state.advancedFreeAt;
    if (freeAt != 0) return false;
    freeAt = session.now() + (pool == RECRUIT_TYPE_NORMAL ? kNormalWait : kAdvancedWait);
    session.send(poolsOf(state));
    return true;
}

void renewFreeDraws(Session& session) {
    RecruitState& state = session.state<RecruitState>();
    // Worked out ahead of the condition, so that both timers are checked at each heartbeat. Two
    // calls joined by || would leave out the second when the first is due.
    const bool isNormalDue = isDue(session.now(), state.normalFreeAt);
    if (isDue(session.now(), state.advancedFreeAt) || isNormalDue) session.send(poolsOf(state));
}

/// Diamonds stand in for the advanced tickets that are missing.
bool takeAdvancedCost(Session& session, int count) {
    const Amount tickets = std::min<Amount>(count, heldCount(session, Advanced_Id));
    const Amount price = paramValue(kDiamondPrices)[count == 1 ? 1 : 2];
    ItemCounts cost;
    if (tickets > 0) cost.push_back({Advanced_Id, tickets});
    // The missing share of the price, rounded down: if ten cost 2000 and 3 tickets are held, 2000
    // * 7 / 10 = 1400 diamonds are due.
    if (tickets < count) cost.push_back({kDiamondTid, price * (count - tickets) / count});
    return takeCost(session, cost);
}

bool pay(Session& session, const CS_RECRUIT_HERO& request, int count) {
    if (request.kind == RECRUIT_EXTRACT_FREE) return takeFreeDraw(session, request.pool);
    switch (request.pool) {
        case RECRUIT_TYPE_NORMAL: return takeCost(session, {{Normal_Id, count}});
        case RECRUIT_TYPE_FRIEND:
            return takeCost(session, {{FRIEND_ITEM_ID, paramValue(kFriendPrices)[count == 1 ? 1 : 2]}});
        case RECRUIT_TYPE_ADVANCE: return takeAdvancedCost(session, count);
        case RECRUIT_TYPE_SCORE: return Player(session).take(MoneyType::Recruit_Integral, paramValue(kScorePrice));
        default: return false;
    }
}

/// The heroes of that star take turns. Those who are yet to come only speak in the story.
int nextHero(RecruitState& state, int star) {
    std::vector<int> tids;
    for (const auto& [tid, hero] : allRows<ConfigManager::getHeroConfig>())
        if (hero.init_star == star && hero.begin_time.empty() && hero.camp_type >= CAMP::WU &&
            hero.camp_type <= CAMP::DEVIL)
            tids.push_back(tid);
    // Steps of 5 keep draws in a row apart: with 12 heroes the indexes go 0, 5, 10, 3. The count
    // belongs to the star and is shared by the pools. At least one hero must fit, as the size is
    // the divisor.
    return tids[state.drawn[star]++ * 5 % tids.size()];
}

void recruit(Session& session, const CS_RECRUIT_HERO& request) {
    const int count = request.kind == RECRUIT_EXTRACT_TEN ? kTen : 1;
    if (!pay(session, request, count)) return;
    // Draws that are paid with the score earn none.
    if (request.pool != RECRUIT_TYPE_SCORE) Player(session).add(MoneyType::Recruit_Integral, count * kScoreForEach);

    RecruitState& state = session.state<RecruitState>();
    SC_RECRUIT_HERO result{request.pool};
    for (int i = 0; i < count; ++i) {
        // A single draw for score keeps this 5 and leaves the sequence of single draws where it
        // is.
        int star = 5;
        if (count > 1)
            star = kStarsOfTen[state.tens++ % kStarsOfTen.size()];
        else if (request.pool != RECRUIT_TYPE_SCORE)
            star = kStarsOfOne[state.ones++ % kStarsOfOne.size()];
        const int tid = nextHero(state, star);
        result.heroes.push_back({giveHero(session, tid), tid});
    }
    session.send(result);
    noteDeed(session, Deed::Recruit, count);
}

}  // namespace

void registerRecruit(Script& script) {
    script.on<CS_RECRUIT_HERO>(recruit);
    script.onHeartbeat(renewFreeDraws);
    script.onEnter([](Session& session) { session.send(poolsOf(session.state<RecruitState>())); }, 100);
}

}  // namespace standin
