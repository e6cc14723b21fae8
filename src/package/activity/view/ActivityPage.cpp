/*
 * Ties an activity page to the hall that is its parent: it takes the activity id from there, hands
 * over its look and counts the time down. Without a hall the page keeps its own id, changes no
 * look and closes only itself.
 */
#include "package/activity/view/ActivityPage.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/view/ActivityViewMaster.h"
#include "package/viewmaster/FrameGeometry.h"

Ref<ActivityViewMaster> ActivityPage::getHall() const {
    return getParent().as<ActivityViewMaster>();
}

void ActivityPage::addFrameEventHandlers() {
    if (!followsRedCount()) return;
    addGlobalEventHandler(Event::Activity_RedNum_Change, [this](const std::vector<int>& ids) {
        if (contains(ids, getActivityId())) requestData();
    });
}

void ActivityPage::setUpFrame() {
    if (const Ref<ActivityViewMaster> hall = getHall()) setActivityId(hall->getCurActivityId());
    refreshLook();
}

void ActivityPage::refreshLook() {
    const Ref<ActivityViewMaster> hall = getHall();
    if (!hall) return;
    HallLook look = getLook();
    // A page with its own time label turns off the hall's, whatever getLook says.
    if (findOptional("rlab_endTime")) look.hasTimeLeft = false;
    hall->showLook(look);
    hall->fitPage(*find("wt_page"));
}

void ActivityPage::closeHall() {
    if (const Ref<ActivityViewMaster> hall = getHall()) return hall->close();
    close();
}

void ActivityPage::activeFrame() {
    showActivity(getActivityId());
    // The layout may lack this label, and then no countdown starts.
    if (const Ref<Label> label = findOptional<Label>("rlab_endTime"))
        countToEnd(label, whileAlive([this, &label = *label] { showTimeLeft(refOf(label), getTimeLeftLine()); }));
}
