#include "package/props/PropsTables.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Draws.h"
#include "standin/features/Player.h"

// The pages that draw from a pool of prizes.

namespace standin {
namespace {

using Fish = SC_YUNYING_DIVINE_INFO;
using WeekFish = SC_YUNYING_WEEK_DIVINE_INFO;

template <class Info>
ItemCounts costOfFish(const Info& info, const CS_YUNYING_DIVINE&) {
    return {{info.divineTid, 1}};
}

template <class Info>
ItemCount drawFish(Session& session, Info& info, const std::vector<int>& places) {
    const auto& prize = info.divineList.at(static_cast<std::size_t>(places.front()));
    const ItemCount item{prize.tid, prize.num};
    info.recordList.push_back(recordOfDraw(session, item));
    return item;
}

template <class Info>
bool sellFish(Session& session, const Payment& payment) {
    for (auto& [activityId, info] : session.state<DrawState<Info>>().infos) {
        if (info.directID != payment.payId || info.isBuy) continue;
        info.isBuy = true;
        payAward(session, info.giftList);
        session.send(info);
        return true;
    }
    return false;
}

/// Whoever has the pack has tickets too.
template <class Info>
void giveTickets(Script& script) {
    script.amend<Info>([](Session& session, const Info& info) {
        if (info.isBuy && !findDrawInfo<Info>(session, info.activityId)) giveItems(session, {{info.divineTid, 3}});
    });
}

void serveFish(Script& script) {
    giveTickets<WeekFish>(script);
    serveDraws<CS_YUNYING_DIVINE, Fish>(
        script, {.cost = &costOfFish<Fish>,
                 .order = {1, 3, 0, 2, 5, 4},
                 .answer = [](Session& session, Fish& info, const CS_YUNYING_DIVINE&, const std::vector<int>& places) {
                     payAward(session, {drawFish(session, info, places)});
                 }});
    serveDraws<CS_YUNYING_DIVINE, WeekFish>(
        script,
        {.cost = &costOfFish<WeekFish>,
         .order = {2, 0, 4, 1, 3},
         .answer = [](Session& session, WeekFish& info, const CS_YUNYING_DIVINE&, const std::vector<int>& places) {
             const ItemCounts won{drawFish(session, info, places)};
             giveItems(session, won);
             session.send(SC_YUNYING_WEEK_DIVINE_ITEM{won});
         }});
    for (const int payId : {8701, 8702}) addPayGoods(script, payId, 3000);
    script.onPaid(&sellFish<Fish>);
    script.onPaid(&sellFish<WeekFish>);
}

}  // namespace

DrawRecord recordOfDraw(Session& session, const ItemCount& prize) {
    const ItemCfg* item = findRow<ConfigManager::getItemConfig>(prize.tid);
    return {.player_name = Player(session).name(),
            .tid = prize.tid,
            .item_name = item ? item->name : "",
            .time = session.now(),
            .num = prize.num};
}

void registerActivityLottery(Script& script) {
    serveFish(script);
}

}  // namespace standin
