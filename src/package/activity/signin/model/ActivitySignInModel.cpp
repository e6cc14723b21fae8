/*
 * Keeps the state of each login day and the place of the furthest one reached, and answers whether
 * gifts are waiting.
 */
#include "package/activity/signin/model/ActivitySignInModel.h"

#include "base/Ranges.h"
#include "package/activity/ActivityController.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/activity/signin/ActivitySignInProtocol.h"

using enum ITEM_AWARD_STATE;

void ActivitySignInModel::updateSevenLogin(std::vector<SevenLoginDay> days) {
    std::ranges::stable_sort(days, {}, &SevenLoginDay::day);
    _maxGiftId = 0;
    // Counts places in the sorted report, not day numbers: if days 3, 4 and 5 come as Got, CanGet
    // and NotGet, the result is 2. It starts from 0 with each report, while the states of days
    // left out remain.
    for (int place = 1; const SevenLoginDay& day : days) {
        _sevenDayLogin[day.day] = day.status;
        if (day.status == CanGet || day.status == Got) _maxGiftId = place;
        ++place;
    }
}

ITEM_AWARD_STATE ActivitySignInModel::getSevenDayAwardState(int day) const {
    return getOr(_sevenDayLogin, day);
}

bool ActivitySignInModel::isLoginGift() const {
    return contains(valuesOf(_sevenDayLogin), CanGet);
}

bool ActivitySignInModel::hasFirstDayAward() const {
    return getSevenDayAwardState(1) == CanGet;
}

bool ActivitySignInModel::hasSingAward() const {
    const auto welfare = ActivityController::get().getModel().getDataListByType(ActivityType::WelfareType);
    return !welfare.empty() && welfare.front()->getRedNum() > 0;
}
