/*
 * Keeps what the exchange pages share, and announces a red dot flag only when its value really
 * changes.
 */
#include "package/activity/exchange/model/ActivityExchangeModel.h"

#include "base/Ranges.h"
#include "package/activity/exchange/ActivityExchangeEvents.h"

const ActivityShopInfo* ActivityExchangeModel::getActivityShopInfoById(int activityId) const {
    return findValue(_shops, activityId);
}

void ActivityExchangeModel::setShowBuyRedPt(bool shows) {
    // The new value is stored before the event fires, so handlers already read it.
    if (std::exchange(_showsBuyRedPt, shows) != shows) fireGlobalEvent(Event::Update_GroupBuyRedPt);
}

void ActivityExchangeModel::setShowExchangeRedPt(bool shows) {
    if (std::exchange(_showsExchangeRedPt, shows) != shows) fireGlobalEvent(Event::Update_GroupExchangeRedPt);
}
