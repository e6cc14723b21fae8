/*
 * Keeps two lists of purchasable gifts in the session state, one timed and one lasting, and works
 * off purchases against them. A level gift enters the timed list through `offerLevelGift`, at once
 * or from a later heartbeat if it was held back. A payment looks for its pay id in the timed list
 * first and then in the lasting one. Another heartbeat step drops the timed gifts whose end has
 * come.
 */
#include "standin/features/TimeGifts.h"

#include "base/Ranges.h"
#include "package/activity/timegift/ActivityTimeGiftProtocol.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Guide.h"
#include "standin/features/Kept.h"
#include "standin/features/Times.h"

// The gifts for what the player has reached. A purchase takes one away, and the last one the whole offer.

namespace standin {
namespace {

constexpr TextId kLevelGift{943401};
constexpr int kLevelPay = 430, kLevelStep = 5;
constexpr std::int64_t kLevelGiftSeconds = 7200;

using Gifts = std::vector<ActivityGiftInfoVo>;

/// The data file fills both at the first entry.
struct TimeGiftState {
    Gifts timed, forever;
    /// Its gift is held back while the player learns the game.
    int heldBackLevel = 0;
};

/// Leaves the gift with one purchase less, or takes it from the list.
template <class Update>
bool sell(Session& session, Gifts& gifts, int payId) {
    ActivityGiftInfoVo* gift = findBy(gifts, &ActivityGiftInfoVo::pay_id, payId);
    if (!gift) return false;
    // Taken before the erasure below, after which `gift` no longer points at this gift.
    const ItemCounts contents = contentsOf(gift->award_list);
    Update update;
    // From 2 the count becomes 1 and the client hears of a change; from 1 it becomes 0 and the
    // gift goes.
    if (--gift->buy_time > 0) {
        update.changed.push_back(
            {.gift_id = gift->gift_id, .end_time = gift->end_time, .buy_time = gift->buy_time, .price = gift->price});
    } else {
        update.removed.push_back(gift->gift_id);
        gifts.erase(gifts.begin() + (gift - gifts.data()));
    }
    session.send(update);
    payAward(session, contents);
    return true;
}

void takeEndedGifts(Session& session) {
    Gifts& gifts = session.state<TimeGiftState>().timed;
    SC_UPDATE_TIME_LIMIT_GIFT update;
    // The ids are gathered before the gifts are erased. An end time of 0 never counts as over.
    for (const ActivityGiftInfoVo& gift : gifts)
        if (isOver(session.now(), gift.end_time)) update.removed.push_back(gift.gift_id);
    if (update.removed.empty()) return;
    std::erase_if(gifts, [&session](const ActivityGiftInfoVo& gift) { return isOver(session.now(), gift.end_time); });
    session.send(update);
}

}  // namespace

void offerLevelGift(Session& session, int oldLevel, int newLevel) {
    // Rounds down to a multiple of five: from 9 to 16 gives 15, and 10 is passed over. From 15 to
    // 16 gives 15 again, which is not above the old level.
    const int level = newLevel / kLevelStep * kLevelStep;
    if (level <= oldLevel) return;
    TimeGiftState& state = session.state<TimeGiftState>();
    // Cleared before the gift is offered, so the heartbeat offers it once. A higher level reached
    // meanwhile replaces the one held back.
    state.heldBackLevel = isLearning(session) ? level : 0;
    if (state.heldBackLevel != 0) return;
    const ActivityGiftInfoVo gift{
        .gift_id = 1000 + level,
        .type = TimeLimitGiftType::Level,
        .end_time = session.now() + kLevelGiftSeconds,
        .buy_time = 1,
        .price = 6,
        .award_list = {{.tid = 3, .num = 60}, {.tid = 10403, .num = 1}, {.tid = 1, .num = 50000}},
        .pay_id = kLevelPay,
        .name = kLevelGift,
        .key = {level}};
    state.timed.push_back(gift);
    session.send(SC_UPDATE_TIME_LIMIT_GIFT{.added = {gift}});
}

void registerTimeGifts(Script& script) {
    keep(script, &SC_TIME_LIMIT_GIFT_INFO::list, &TimeGiftState::timed);
    keep(script, &SC_FOREVER_GIFT_INFO::list, &TimeGiftState::forever);
    for (const auto& [payId, amount] : {std::pair(kLevelPay, 600),
                                        {431, 3000},
                                        {432, 6800},
                                        {433, 1200},
                                        {434, 3000},
                                        {435, 12800},
                                        {436, 1800},
                                        {437, 600},
                                        {438, 3000},
                                        {439, 1200}})
        addPayGoods(script, payId, amount);
    script.onHeartbeat(takeEndedGifts);
    // With nothing held back, the level 0 is not above the old level 0, and the call ends there.
    script.onHeartbeat(
        [](Session& session) { offerLevelGift(session, 0, session.state<TimeGiftState>().heldBackLevel); });
    script.onPaid([](Session& session, const Payment& payment) {
        TimeGiftState& gifts = session.state<TimeGiftState>();
        // `sell` changes nothing when it returns false, so the second list is tried only if the
        // first lacks the pay id.
        return sell<SC_UPDATE_TIME_LIMIT_GIFT>(session, gifts.timed, payment.payId) ||
               sell<SC_UPDATE_FOREVER_GIFT>(session, gifts.forever, payment.payId);
    });
}

}  // namespace standin
