/*
 * Sells and pays out two kinds of fund kept in FundsState: monthly funds with an award for each
 * day, and a growth fund with awards for levels. A payment marks the fund as bought; for a monthly
 * fund, beginDay then works out the current day and claimDay pays it. The growth fund opens its
 * levels when its record is amended, and claimLevel pays them once it is bought. Either record may
 * be absent, so the handlers test for it.
 */
#include "base/Ranges.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/fund/ActivityFundProtocol.h"
#include "package/activity/fund/MonthFundTables.h"
#include "standin/Script.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"

namespace standin {
namespace {

constexpr int kGrowthFund = 14;

struct FundsState {
    std::optional<SC_MONTH_FUND> monthly;
    std::optional<SC_FUND_INFO> growth;
};

void claimDay(Session& session, const CS_MONTH_FUND_AWARD& request) {
    std::optional<SC_MONTH_FUND>& funds = session.state<FundsState>().monthly;
    ServerFund* fund = funds ? findBy(funds->fundList, &ServerFund::id, request.fundId) : nullptr;
    // The day must be the current one, so an award missed yesterday cannot be claimed today.
    if (!fund || fund->status != FundState::Claimable || fund->day != request.day) return;
    fund->status = FundState::Claimed;
    session.send(*funds);
    // Days count from 1 and the list from 0: day 3 pays entry 2.
    payAward(session, findRow<ConfigManager::getMonthFundConfig>(fund->id)->list.at(fund->day - 1).awards);
}

/// Each day has an award of its own. Whoever has had the last can buy the fund again.
void beginDay(Session& session) {
    std::optional<SC_MONTH_FUND>& funds = session.state<FundsState>().monthly;
    if (!funds) return;
    for (ServerFund& fund : funds->fundList) {
        if (fund.status == FundState::NotBought) continue;
        // Calendar days count, not hours: a fund bought late yesterday is on day 2 today. Working
        // from the time of purchase also keeps the day right if the player was away for several.
        fund.day = static_cast<int>(dayOf(session.now()) - dayOf(fund.time)) + 1;
        fund.status = FundState::Claimable;
        // With a list of 30 days, day 31 clears the fund. The id and pay_id are carried over,
        // because sellFund needs them to find it again.
        if (fund.day > std::ssize(findRow<ConfigManager::getMonthFundConfig>(fund.id)->list))
            fund = {.id = fund.id, .pay_id = fund.pay_id};
    }
    session.send(*funds);
}

/// The player may have risen since he last looked.
void openLevels(Session& session, SC_FUND_INFO& fund) {
    const Amount level = Player(session).get(AttributeDefine::KING_LEVEL);
    for (GrowthFundAward& award : fund.awardInfoList)
        if (award.award_state == ITEM_AWARD_STATE::NotGet && award.need_level <= level)
            award.award_state = ITEM_AWARD_STATE::CanGet;
    // The kept copy must have the opened levels too, as claimLevel reads its states and not those
    // of the record amended here.
    session.state<FundsState>().growth = fund;
}

bool claimLevel(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    if (request.activityId != kGrowthFund) return false;
    std::optional<SC_FUND_INFO>& fund = session.state<FundsState>().growth;
    GrowthFundAward* award = fund ? findBy(fund->awardInfoList, &GrowthFundAward::id, request.itemId) : nullptr;
    // Levels open whether or not the fund is bought, but they pay only when sellFund has set
    // fundState to 1.
    if (!award || award->award_state != ITEM_AWARD_STATE::CanGet || fund->fundState != 1) return true;
    award->award_state = ITEM_AWARD_STATE::Got;
    session.send(*fund);
    payAward(session, {{kDiamondTid, award->base_num + award->extra_num}});
    return true;
}

bool sellFund(Session& session, const Payment& payment) {
    FundsState& state = session.state<FundsState>();
    // The growth fund is tried first. If neither kind has this payId, false leaves the payment to
    // others.
    if (state.growth && state.growth->payId == payment.payId) {
        state.growth->fundState = 1;
        session.send(*state.growth);
        return true;
    }
    ServerFund* fund = state.monthly ? findBy(state.monthly->fundList, &ServerFund::pay_id, payment.payId) : nullptr;
    if (!fund) return false;
    // The first day can be claimed straight after the purchase, without waiting for a new day.
    fund->day = 1;
    fund->status = FundState::Claimable;
    // All later days are reckoned from this moment in beginDay.
    fund->time = session.now();
    session.send(*state.monthly);
    return true;
}

}  // namespace

void registerActivityFunds(Script& script) {
    keep(script, &FundsState::monthly);
    keep(script, &FundsState::growth);
    script.amend<SC_FUND_INFO>(openLevels);
    onNewDay<&beginDay>(script);
    script.on<CS_MONTH_FUND_AWARD>(claimDay);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimLevel);
    addPayGoods(script, 455, 9800);
    addPayGoods(script, 456, 19800);
    addPayGoods(script, 457, 9800);
    script.onPaid(sellFund);
}

}  // namespace standin
