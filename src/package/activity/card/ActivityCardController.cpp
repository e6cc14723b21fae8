/*
 * Passes the month card and pack packets on as global events.
 */
#include "package/activity/card/ActivityCardController.h"

#include "package/activity/card/ActivityCardEvents.h"

void ActivityCardController::registerSocketHandler() {
    relay(Event::UpdateMonthCardInfo);
    relay(Event::UpdateWeekCardInfo);
}
