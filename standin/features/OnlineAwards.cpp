/*
 * Makes the online awards claimable one by one and pays them out on request. Each heartbeat looks
 * at the first award that is still NotGet and turns it to CanGet once nextDue is reached; a claim
 * takes it from there. Both parts of the state are tied to their packets with keep.
 */
#include "base/Ranges.h"
#include "package/activity/ActivityRecords.h"
#include "package/activity/online/ActivityOnlineProtocol.h"
#include "standin/Script.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"

// The awards for time spent online, which come due one after another.

namespace standin {
namespace {

using enum ITEM_AWARD_STATE;

constexpr std::int64_t kWait = 300;

struct OnlineState {
    std::vector<ServerAwardState> awards;
    std::int64_t nextDue = 0;
};

void checkDue(Session& session) {
    OnlineState& state = session.state<OnlineState>();
    ServerAwardState* next = findBy(state.awards, &ServerAwardState::state, NotGet);
    if (!next || session.now() < state.nextDue) return;
    next->state = CanGet;
    // The wait starts anew from now, not from the old due time, so a late heartbeat releases one
    // award and not several in a row.
    state.nextDue = session.now() + kWait;
    session.send(SC_ONLINE_REWARDS_STATE{{*next}});
    session.send(SC_ONLINE_REWARDS_GET_TIME{state.nextDue});
}

void claimAward(Session& session, const CS_ONLINE_REWARDS_GET_AWARD& request) {
    ServerAwardState* award = findBy(session.state<OnlineState>().awards, &ServerAwardState::index, request.index);
    if (!takeAward(award)) return;
    session.send(SC_ONLINE_REWARDS_STATE{{*award}});
    payAward(session, contentsOf(award->award_list));
}

}  // namespace

void registerOnlineAwards(Script& script) {
    keep(script, &SC_ONLINE_REWARDS_STATE::list, &OnlineState::awards);
    keep(script, &SC_ONLINE_REWARDS_GET_TIME::time, &OnlineState::nextDue);
    script.on<CS_ONLINE_REWARDS_GET_AWARD>(claimAward);
    script.onHeartbeat(checkDue);
}

}  // namespace standin
