/*
 * Sells packs that are stored as goals of an activity: for money, for diamonds or for free. All
 * three ways end in handOver, which moves the pack's progress, closes it when it is used up and
 * pays the award. The week and the month fill their gift pages again, and the new day renews the
 * errands and clears the sum of the day's payments.
 */
#include "base/Ranges.h"
#include "package/activity/ActivityProtocol.h"
#include "standin/features/Activity.h"
#include "standin/features/Days.h"
#include "standin/features/Player.h"

// The packs that are announced as goals, and the day's payments.

namespace standin {
namespace {

using enum ITEM_AWARD_STATE;

constexpr int kErrands = 7, kWeeklyGifts = 12, kMonthlyGifts = 13, kFestival = 650;
constexpr AttributeDefine kPaidToday = AttributeDefine::KING_PAY_TODAY_TOTAL_MONEY;
/// The parameter with a diamond pack's price.
constexpr int kDiamondParam = 4;

/// A page of packs, the parameter that names a pack's goods, and whether its progress is what is left.
struct PackPage {
    // The payment id sits in a pack's parameters under a key that differs by page, so each page
    // names its key.
    int activityId = 0, payIdParam = 0;
    bool countsLeft = false;
};
constexpr PackPage kPackPages[] = {{6, 10}, {kWeeklyGifts, 10, true}, {kMonthlyGifts, 10, true}, {kFestival, 1, true}};

void handOver(Session& session, const PackPage& page, ActivityProgressVo& pack) {
    // Progress runs either up to the maximum or down to 0, and at its end the pack turns to
    // NotGet, which stops further takings. A pack with 1 left goes to 0 and closes; one that
    // counts up to 3 closes at the third purchase.
    pack.cur_progress += page.countsLeft ? -1 : 1;
    if (pack.cur_progress == (page.countsLeft ? 0 : pack.max_progress)) pack.state = NotGet;
    sendGoals(session, page.activityId);
    payAward(session, contentsOf(pack.award_list));
}

bool deliverPack(Session& session, const Payment& payment) {
    for (const PackPage& page : kPackPages) {
        ActivityGoals* packs = findGoals(session, page.activityId);
        // A page whose goals the session does not have is skipped, and the search goes on with the
        // next.
        if (!packs) continue;
        const auto isPaid = [&](const ActivityProgressVo& pack) {
            return pack.getParamValue(page.payIdParam) == payment.payId;
        };
        if (ActivityProgressVo* pack = findIf(*packs, isPaid)) return handOver(session, page, *pack), true;
    }
    return false;
}

bool buyForDiamonds(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    if (request.activityId != kFestival) return false;
    ActivityProgressVo* pack = findGoal(session, kFestival, request.itemId);
    // A festival pack that is not priced in diamonds is declined here; it is sold through
    // deliverPack instead.
    if (!pack || pack->getParamKey() != kDiamondParam) return false;
    // The state is tested first, so a pack that is used up costs no diamonds. The page passed on
    // is made up for this call: handOver does not read the payment key, so 0 will do.
    if (pack->state == CanGet && takeCost(session, {{kDiamondTid, pack->getParamValue(kDiamondParam)}}))
        handOver(session, {kFestival, 0, true}, *pack);
    return true;
}

constexpr int kPriceParam = 1;

/// A pack without a price, where the progress is what is left.
bool takeFreePack(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    const PackPage* page = findBy(kPackPages, &PackPage::activityId, request.activityId);
    ActivityProgressVo* pack = findGoal(session, request.activityId, request.itemId);
    // Festival packs are excluded although they count what is left, because buyForDiamonds deals
    // with their requests.
    if (!page || !page->countsLeft || page->activityId == kFestival || !pack) return false;
    // The request is ours, but a pack with a price is not given away, and one that is used up
    // gives nothing.
    if (pack->state != CanGet || pack->getParamValue(kPriceParam) != 0) return true;
    setRedCount(session, request.activityId, redCount(session, request.activityId) - 1);
    handOver(session, *page, *pack);
    return true;
}

void countToday(Session& session, Deed deed, Amount money) {
    constexpr Amount kMoneyUnit = 100;
    if (deed != Deed::Payment) return;
    Player player(session);
    // The attribute is held in hundredths of the deed's money: a payment of 30 adds 3000.
    player.set(kPaidToday, player.get(kPaidToday) + money * kMoneyUnit);
}

void beginDay(Session& session) {
    Player(session).set(kPaidToday, 0);
    if (ActivityGoals* errands = findGoals(session, kErrands)) {
        renewGoals(*errands);
        sendGoals(session, kErrands);
        setRedCount(session, kErrands, 0);
    }
}

/// All packs are there again.
template <int ActivityId>
void renewGifts(Session& session) {
    // The activity is a template argument because the weekly and monthly hooks take a plain
    // function of the session, with no room for an id.
    ActivityGoals* packs = findGoals(session, ActivityId);
    if (!packs) return;
    for (ActivityProgressVo& pack : *packs) {
        // On these pages progress is what is left, so full progress means that nothing has been
        // taken.
        pack.cur_progress = pack.max_progress;
        pack.state = CanGet;
    }
    sendGoals(session, ActivityId);
    // Only packs without a price count towards the red mark, and takeFreePack takes one off again
    // for each pack taken.
    setRedCount(session, ActivityId, static_cast<int>(std::ranges::count_if(*packs, [](const ActivityProgressVo& pack) {
                    return pack.getParamValue(kPriceParam) == 0;
                })));
}

}  // namespace

void registerActivityGoals(Script& script) {
    for (const auto& [payId, amount] : {std::pair(471, 600),
                                        {472, 3000},
                                        {473, 6800},
                                        {474, 600},
                                        {475, 3000},
                                        {476, 6800},
                                        {477, 12800},
                                        {478, 6800},
                                        {479, 600}})
        addPayGoods(script, payId, amount);
    script.onPaid(deliverPack);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(buyForDiamonds);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(takeFreePack);
    script.onDeed(countToday);
    countFromEntry(script, kErrands);
    onNewDay<&beginDay>(script);
    onNewWeek<&renewGifts<kWeeklyGifts>>(script);
    onNewMonth<&renewGifts<kMonthlyGifts>>(script);
}

}  // namespace standin
