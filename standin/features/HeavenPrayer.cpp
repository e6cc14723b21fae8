/*
 * Answers requests to pray, to claim progress boxes and to read prayer records. The handlers share
 * one HeavenPrayers state, in which openPools adds pools, pray moves their counters and claimBox
 * settles their boxes. A prayer is paid for before any counter changes, and the changed pool is
 * sent ahead of the answer to the prayer or the award of the box.
 */
#include "package/heaven/HeavenProtocol.h"
#include "package/heaven/HeavenTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"
#include "standin/features/Heaven.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"

namespace standin {
namespace {

struct HeavenPrayers {
    SC_HEAVEN_PRAY_INFO info;
    /// The latest first, by pool.
    std::map<int, std::vector<HeavenPrayRecordVo>> own;
    /// Each prayer gives the next of the prizes shown.
    int drawn = 0;
};

/// Gives those that are new.
std::vector<ServerPrayInfo> openPools(Session& session) {
    std::vector<ServerPrayInfo>& pools = session.state<HeavenPrayers>().info.pools;
    // New pools are only appended, so the size before the loop marks where they begin. With 2
    // known pools, the result copies everything from index 2 on.
    const std::size_t known = pools.size();
    for (const auto& [id, row] : allRows<ConfigManager::getHeavenPrayCfg>()) {
        if (findBy(pools, &ServerPrayInfo::pray_id, id) || !isHeavenChapterOpen(session, row.chapter)) continue;
        ServerPrayInfo& pool = pools.emplace_back();
        pool.pray_id = id;
        // The last target is the full length of the progress bar, so a row needs at least one
        // target award.
        pool.max_progress = row.target_award.back().target;
        // Boxes count from 1 while the table's list counts from 0: box 3 belongs to
        // target_award[2]. The code that reads a box's row subtracts 1 for this reason.
        for (int index = 1; index <= std::ssize(row.target_award); ++index) pool.target_awards.push_back({index});
    }
    return {pools.begin() + static_cast<std::ptrdiff_t>(known), pools.end()};
}

// Tries the ways to pay in order and stops at the first that works: a free time, for a single
// prayer only, then the cost item, then diamonds. Coins are given only with a payment in diamonds.
bool pay(Session& session, const CS_HEAVEN_PRAY& request, const HeavenPrayCfg& cfg) {
    HeavenPrayers& prayers = session.state<HeavenPrayers>();
    if (request.kind == PrayKind::One && prayers.info.freeTimes > 0) {
        session.send(SC_HEAVEN_PRAY_TIMES_UPDATE{--prayers.info.freeTimes});
        return true;
    }
    const PrayPrice price = cfg.getPrice(request.kind);
    if (takeCost(session, {{price.costItem, price.count}})) return true;
    if (!takeCost(session, {{kDiamondTid, price.diamonds}})) return false;
    giveItems(session, {{kCoinTid, price.coins}});
    return true;
}

void pray(Session& session, const CS_HEAVEN_PRAY& request) {
    HeavenPrayers& prayers = session.state<HeavenPrayers>();
    ServerPrayInfo* pool = findBy(prayers.info.pools, &ServerPrayInfo::pray_id, request.prayId);
    const HeavenPrayCfg* cfg = findRow<ConfigManager::getHeavenPrayCfg>(request.prayId);
    // Payment is tested last because it takes the cost; an unknown or closed pool must end the
    // request before that.
    if (!pool || !cfg || !pay(session, request, *cfg)) return;

    SC_HEAVEN_PRAY answer{request.prayId, request.kind};
    for (int made = 0; made < countOf(request.kind); ++made) {
        // The certain prize is the first of those shown.
        const bool isCertain = ++pool->cur_pray_times >= cfg->must_num;
        if (isCertain) pool->cur_pray_times = 0;
        // The counter is shared by all pools, and a certain prize does not advance it. With 8
        // prizes shown, the first ordinary prayer gives index 1, the seventh index 7 and the
        // eighth index 0.
        const std::size_t prize = isCertain ? 0 : static_cast<std::size_t>(++prayers.drawn) % cfg->award_show.size();
        answer.awards.push_back(cfg->award_show[prize]);
        auto& records = prayers.own[request.prayId];
        records.insert(records.begin(), {Player(session).name(), answer.awards.back().tid, answer.awards.back().num});
    }
    pool->cur_progress += countOf(request.kind);
    const auto target = [cfg](const HeavenPrayTargetAward& box) { return cfg->target_award.at(box.index - 1).target; };
    // Runs after the progress has grown, so a request for several prayers can reach more than one
    // target at once.
    openReached(pool->target_awards, target, pool->cur_progress);
    giveItems(session, answer.awards);
    session.send(SC_HEAVEN_PRAY_LIST_UPDATE{{*pool}});
    session.send(answer);
}

void claimBox(Session& session, const CS_HEAVEN_PRAY_TARGET_GET& request) {
    ServerPrayInfo* pool = findBy(session.state<HeavenPrayers>().info.pools, &ServerPrayInfo::pray_id, request.prayId);
    HeavenPrayTargetAward* box =
        pool ? findBy(pool->target_awards, &HeavenPrayTargetAward::index, request.index) : nullptr;
    if (!takeAward(box)) return;
    session.send(SC_HEAVEN_PRAY_LIST_UPDATE{{*pool}});
    payAward(session,
             findRow<ConfigManager::getHeavenPrayCfg>(request.prayId)->target_award[request.index - 1].award_list);
}

void beginDay(Session& session) {
    int& freeTimes = session.state<HeavenPrayers>().info.freeTimes;
    // Sets the number rather than adding to it, so a free prayer left from the day before does not
    // add up.
    session.send(SC_HEAVEN_PRAY_TIMES_UPDATE{freeTimes = 1});
}

}  // namespace

void openPrayerPools(Session& session) {
    if (const std::vector<ServerPrayInfo> opened = openPools(session); !opened.empty())
        session.send(SC_HEAVEN_PRAY_LIST_UPDATE{opened});
}

void registerHeavenPrayer(Script& script) {
    keep(script, &HeavenPrayers::info);
    onNewDay<&beginDay>(script);
    script.amend<SC_HEAVEN_PRAY_INFO>([](Session& session, SC_HEAVEN_PRAY_INFO& info) {
        // The returned pools can be ignored here, since the whole state goes into this message on
        // the next line.
        openPools(session);
        info = session.state<HeavenPrayers>().info;
    });
    script.on<CS_HEAVEN_PRAY>(&pray);
    script.on<CS_HEAVEN_PRAY_TARGET_GET>(&claimBox);
    script.amend<SC_HEAVEN_PRAY_DETAIL_RECORD>([](Session& session, SC_HEAVEN_PRAY_DETAIL_RECORD& records) {
        records.own = session.state<HeavenPrayers>().own[records.prayId];
        // The player's own records go ahead of those already in the list. They are copied so that
        // records.own keeps its entries.
        records.all = addRange(std::vector(records.own), records.all);
    });
}

}  // namespace standin
