/*
 * Runs the element temples, which share one pool of daily tries. Tries and purchases are counted
 * up in EleTemples, and triesOf works out what is left, so a change to the counts is followed by
 * sendEleTries. planFight spends a try on a single stage, sweepAll spends the rest on one temple,
 * and both use the list of passed stages to choose between the first and the repeat reward. A
 * stage id holds its element, which typeOf takes out.
 */
#include "standin/features/EleTemple.h"

#include "package/eletemple/EleTempleProtocol.h"
#include "package/eletemple/EleTempleTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Vip.h"

namespace standin {
namespace {

constexpr int kPrivilege = 9, kAfterPrivileges = 200;
/// A day's tries, and purchases. The privilege brings one more of each.
constexpr int kTries = 2;
constexpr Amount kFirstPrice = 50;

struct EleTemples {
    // Counted up rather than down, so a privilege gained during the day raises what is left at
    // once.
    int used = 0, bought = 0;
    /// Whatever the weekday.
    bool areAllOpen = false;
    /// The stages passed, by element.
    std::map<int, std::vector<int>> passed;
};

SC_ELEMENT_DUP_TIMES_INFO triesOf(Session& session) {
    const EleTemples& temples = session.state<EleTemples>();
    const bool isPrivileged = hasPrivilege(session, kPrivilege);
    const int aDay = kTries + (isPrivileged ? 1 : 0);
    // With the privilege, one purchase and two tries used: 3 + 1 - 2 = 2 tries, 3 - 1 = 2
    // purchases, and a price of 50 << 1 = 100.
    return {aDay + temples.bought - temples.used, aDay - temples.bought, kFirstPrice << temples.bought,
            isPrivileged ? 1 : 0};
}

// Stage 203 belongs to element 2; enter builds ids the same way.
int typeOf(int dupId) {
    return dupId / 100;
}

void sendTemples(Session& session) {
    const std::int64_t today = session.now() / kDay;
    SC_ELEMENT_DUP_START_INFO packet;
    for (const auto& [type, temple] : allRows<ConfigManager::getEleDupCfg>()) {
        // The boss changes by day: with five in the list, day 12 picks index 2. The list must not
        // be empty.
        const auto boss = static_cast<std::size_t>(today) % temple.boss_list.size();
        const bool isOpen =
            session.state<EleTemples>().areAllOpen || contains(temple.open_day, weekdayOf(session.now()));
        // An open temple carries the end of the day, a closed one 0.
        packet.types.push_back({type, temple.boss_list[boss], isOpen ? (today + 1) * kDay : 0});
    }
    session.send(packet);
}

void sendProgress(Session& session, int type) {
    const std::vector<int>& passed = session.state<EleTemples>().passed[type];
    session.send(SC_ELEMENT_DUP_INFO{type, passed, passed.empty() ? 0 : 1});
}

const EleStageCfg* findStage(int dupId) {
    const EleDupCfg* temple = findRow<ConfigManager::getEleDupCfg>(typeOf(dupId));
    return temple ? findValue(temple->dup_list, dupId) : nullptr;
}

void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    EleTemples& temples = session.state<EleTemples>();
    const EleStageCfg* stage = findStage(request.id);
    plan.isRefused = !stage || triesOf(session).count <= 0;
    if (plan.isRefused) return;
    // Spent before the fight, so a defeat costs a try too.
    ++temples.used;
    sendEleTries(session);

    const int type = typeOf(request.id);
    // Asked before onAward marks the stage, so a first victory still earns the first reward.
    plan.award = stage->getReward(contains(temples.passed[type], request.id));
    plan.consolation = {};
    plan.onAward = [type, dupId = request.id](Session& session, bool won) {
        if (won && insertUnique(session.state<EleTemples>().passed[type], dupId)) sendProgress(session, type);
    };
}

void buyTry(Session& session, const CS_ELEMENT_DUP_BUY_TIMES& request) {
    EleTemples& temples = session.state<EleTemples>();
    // A copy from before the purchase, so the price charged is the current one and not the doubled
    // next.
    const SC_ELEMENT_DUP_TIMES_INFO tries = triesOf(session);
    if (tries.buyCount <= 0 || !takeCost(session, {{kDiamondTid, tries.price}})) return;
    ++temples.bought;
    sendEleTries(session);
    if (request.use != EleTryUse::Stage) return;
    const bool isPassed = contains(temples.passed[typeOf(request.dupId)], request.dupId);
    startBattle(session,
                {BATTLE_TYPE::Ele, request.dupId, "0", isPassed ? BATTLE_SKIP_TYPE::Sweep : BATTLE_SKIP_TYPE::Normal});
}

/// The next stages first, and with the tries that are left the last one again.
void sweepAll(Session& session, const CS_ELEMENT_DUP_ONE_KEY& request) {
    EleTemples& temples = session.state<EleTemples>();
    std::vector<int>& passed = temples.passed[request.type];
    const EleDupCfg* temple = findRow<ConfigManager::getEleDupCfg>(request.type);
    if (!temple || passed.empty()) return;

    ItemCounts awards;
    // With two tries and the last of three stages unpassed, the first turn passes stage 3 for the
    // first reward and the second repeats it for the repeat reward. passed grows within the loop,
    // so the next search moves on.
    for (; triesOf(session).count > 0; ++temples.used) {
        const auto* next = findIf(temple->dup_list, [&](const auto& stage) { return !contains(passed, stage.first); });
        const EleStageCfg& stage = next ? next->second : temple->dup_list.rbegin()->second;
        addItems(awards, stage.getReward(!next));
        if (next) passed.push_back(next->first);
    }
    sendEleTries(session);
    sendProgress(session, request.type);
    if (!awards.empty()) payAward(session, awards);
}

void enter(Session& session) {
    EleTemples& temples = session.state<EleTemples>();
    const bool isVeteran = session.account().kind == AccountKind::Veteran;
    // Elements 1 to 4 start with 4, 3, 2 and 1 stages passed, higher ones with none. Existing
    // progress is left alone.
    if (isVeteran && temples.passed.empty())
        for (const auto& [type, temple] : allRows<ConfigManager::getEleDupCfg>())
            for (int stage = 1; stage <= 5 - type; ++stage) temples.passed[type].push_back(type * 100 + stage);
    sendTemples(session);
    sendEleTries(session);
}

/// Other temples are open, and other bosses are in them.
void beginDay(Session& session) {
    EleTemples& temples = session.state<EleTemples>();
    temples.used = temples.bought = 0;
    sendTemples(session);
    sendEleTries(session);
}

}  // namespace

void sendEleTries(Session& session) {
    session.send(triesOf(session));
}

void registerEleTemple(Script& script) {
    script.onEnter(&enter, kAfterPrivileges);
    onNewDay<&beginDay>(script);
    script.on<CS_ELEMENT_DUP_INFO>(
        [](Session& session, const CS_ELEMENT_DUP_INFO& request) { sendProgress(session, request.type); });
    script.on<CS_ELEMENT_DUP_BUY_TIMES>(&buyTry);
    script.on<CS_ELEMENT_DUP_ONE_KEY>(&sweepAll);
    onBattle(script, BATTLE_TYPE::Ele, &planFight);
    script.onCommand("temple_day", "Fights", {{"Element temple: a new day, all open"}},
                     [](Session& session, const CommandWords&) {
                         // beginDay does not clear this, so the temples stay open on later days.
                         session.state<EleTemples>().areAllOpen = true;
                         beginDay(session);
                     });
}

}  // namespace standin
