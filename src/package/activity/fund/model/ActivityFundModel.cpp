/*
 * Keeps the monthly funds from the last packet and answers questions about claims and the
 * remaining offer.
 */
#include "package/activity/fund/model/ActivityFundModel.h"

#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/fund/MonthFundTables.h"
#include "package/common/KnownKeys.h"
#include "package/mainUI/MainUIEvents.h"

Timestamp FundVo::getEndDay() const {
    return _fund.time + 30 * TimeUtil::kDay;
}

void ActivityFundModel::updateFundInfo(const SC_MONTH_FUND& funds) {
    _endTime = funds.endTime;
    // The packet holds the full list, so a fund that it no longer names disappears. Ids without a
    // config row are left out.
    _fundList.clear();
    for (const ServerFund& fund : funds.fundList)
        if (isKnownRow(ConfigManager::getMonthFundConfig, fund.id)) _fundList.insert_or_assign(fund.id, FundVo(fund));
    fireGlobalEvent(Event::MainUI_Activity_Update_Red);
}

const FundVo* ActivityFundModel::getFundInfoById(int fundId) const {
    return findValue(_fundList, fundId);
}

int ActivityFundModel::getOpenFundID() const {
    // The map is ordered by id, so the first entry has the lowest.
    return _fundList.empty() ? 1 : _fundList.begin()->first;
}

bool ActivityFundModel::checkFundRedDoc() const {
    return std::ranges::any_of(_fundList, [](const auto& entry) { return entry.second.isGet(); });
}

std::string ActivityFundModel::getFundEndTime() const {
    const bool isOffered =
        std::ranges::any_of(_fundList, [](const auto& entry) { return !entry.second.isAlreadBuy(); });
    const Seconds left = _endTime - serverTime();
    // With no funds at all any_of is false, so the text is empty then too.
    return isOffered && left > 0 ? TimeUtil::getRemainTime18(left) : "";
}
