/*
 * Finds the hall of a type in the fixed table, and keeps a map from panel ids to pages.
 */
#include "package/activity/ActivityHalls.h"

#include "base/Error.h"
#include "base/Ranges.h"

const ActivityHall* findActivityHall(ActivityType type) {
    return findBy(kActivityHalls, &ActivityHall::type, type);
}

void ActivityPages::add(int panelId, UIName page) {
    // `emplace` leaves a known panel as it is and returns false, which `require` reports.
    require(_pages.emplace(panelId, page).second, "activity panel {} has two pages", panelId);
}

UIName ActivityPages::find(int panelId) const {
    return getOr(_pages, panelId);
}
