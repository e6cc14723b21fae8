/*
 * Serves the daily dungeons, whose fights and sweeps draw on one day's stock of free and paid
 * tries. The player's records lie in `DailyDups`, filled from the panel packet, and `findKind`
 * joins one of them to its table rows before a handler uses it. Fights and sweeps both spend
 * through `useTry`, and a won fight adds its level to the list that sweeps need. A new day sets
 * the counts back.
 */
#include "package/dup/daily/DupDailyProtocol.h"
#include "package/dup/daily/DupDailyTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"

namespace standin {
namespace {

struct DailyDups {
    std::vector<ServerDailyDup> kinds;
};

/// One kind's record beside its rows.
struct Kind {
    // Refers into the session's list, so a change made here is a change to the player's own
    // record. Callbacks that run later look the kind up again instead of keeping this.
    ServerDailyDup& record;
    const DailyDupCfg& cfg;
    const DailyDupTriesCfg& tries;

    int freeLeft() const { return std::max(0, tries.free_times - record.free_times); }
    int paidLeft() const { return std::max(0, tries.buy_times - record.buy_times); }
};

std::optional<Kind> findKind(Session& session, DailyDupType type) {
    ServerDailyDup* record = findBy(session.state<DailyDups>().kinds, &ServerDailyDup::type, type);
    const DailyDupCfg* cfg = findRow<ConfigManager::getDailyDupCfg>(static_cast<int>(type));
    if (!record || !cfg) return std::nullopt;
    const int vip = static_cast<int>(Player(session).get(AttributeDefine::KING_VIP_LEVEL));
    // The key joins kind and VIP level: kind 2 at VIP 3 reads 2 * 1000 + 3 + 1 = 2004. Without
    // such a row there is no `Kind`.
    const DailyDupTriesCfg* tries = findValue(cfg->cost_list, static_cast<int>(type) * 1000 + vip + 1);
    return tries ? std::optional<Kind>({*record, *cfg, *tries}) : std::nullopt;
}

// Free tries go first, and a paid one counts once its diamonds are taken. False leaves the record
// unchanged.
bool useTry(Session& session, const Kind& kind) {
    if (kind.freeLeft() > 0) return ++kind.record.free_times, true;
    if (kind.paidLeft() == 0 || !Player(session).take(MoneyType::Diamond, kind.tries.buy_cost)) return false;
    return ++kind.record.buy_times, true;
}

void planFight(Session& session, DailyDupType type, BattlePlan& plan) {
    const std::optional<Kind> kind = findKind(session, type);
    const DailyDupStageCfg* level = kind ? findValue(kind->cfg.dup_list, plan.dupId) : nullptr;
    // The try is spent as the fight begins, so a lost fight costs one too. The level is checked
    // first, so an unknown one costs nothing.
    plan.isRefused = !level || !useTry(session, *kind);
    if (plan.isRefused) return;
    session.send(SC_DAILY_DUP_UPDATE{{kind->record}});
    plan.award = level->awards;
    plan.onAward = [type, levelId = plan.dupId](Session& session, bool won) {
        if (won) noteDeed(session, Deed::DailyDungeon);
        const std::optional<Kind> kind = findKind(session, type);
        if (kind && won && insertUnique(kind->record.pass_list, levelId))
            session.send(SC_DAILY_DUP_UPDATE{{kind->record}});
    };
}

void onSweepPreview(Session& session, const CS_DAILY_DUP_SWEEP_PREVIEW& request) {
    const std::optional<Kind> kind = findKind(session, request.type);
    if (!kind) return;
    // Covers the paid tries that are left: 2 at 50 diamonds make 100. Free ones add nothing.
    const Amount cost = kind->paidLeft() * kind->tries.buy_cost;
    session.send(SC_DAILY_DUP_SWEEP_PREVIEW{Player(session).held(MoneyType::Diamond) >= cost, request.type,
                                            kind->freeLeft(), kind->paidLeft(), cost});
}

void onSweepAll(Session& session, const CS_DAILY_DUP_SWEEP_ALL& request) {
    const std::optional<Kind> kind = findKind(session, request.type);
    // `max` below needs at least one passed level.
    if (!kind || kind->record.pass_list.empty()) return;
    // Ends when the tries or the diamonds run out, so a player who can't afford the whole sweep
    // still gets the part he paid for.
    int sweeps = 0;
    while (useTry(session, *kind)) ++sweeps;
    if (sweeps == 0) return;
    const ItemCounts award = timesOf(kind->cfg.dup_list.at(std::ranges::max(kind->record.pass_list)).awards, sweeps);
    session.send(SC_DAILY_DUP_UPDATE{{kind->record}});
    payAward(session, award);
    noteDeed(session, Deed::DailyDungeon, sweeps);
}

void beginDay(Session& session) {
    std::vector<ServerDailyDup>& kinds = session.state<DailyDups>().kinds;
    // The passed levels stay, so sweeping is open at once on the new day.
    for (ServerDailyDup& kind : kinds) kind.free_times = kind.buy_times = 0;
    session.send(SC_DAILY_DUP_UPDATE{kinds});
}

}  // namespace

void registerDupDaily(Script& script) {
    keep(script, &SC_DAILY_DUP_PANEL::list, &DailyDups::kinds);
    onNewDay<&beginDay>(script);
    // Kinds are numbered from 1 in the order of the battle types, so that order has to match the
    // values of `DailyDupType`.
    for (int number = 0; const BATTLE_TYPE battleType : DupDefine::kDailyBattleTypes)
        onBattle(script, battleType,
                 [type = static_cast<DailyDupType>(++number)](Session& session, const CS_BATTLE&, BattlePlan& plan) {
                     planFight(session, type, plan);
                 });
    script.on<CS_DAILY_DUP_SWEEP_PREVIEW>(&onSweepPreview);
    script.on<CS_DAILY_DUP_SWEEP_ALL>(&onSweepAll);
}

}  // namespace standin
