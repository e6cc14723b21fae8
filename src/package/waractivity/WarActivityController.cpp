/*
 * Writes each war of a packet into the model and only then fires one WarActivityChange, so
 * listeners find the whole packet applied.
 */
#include "package/waractivity/WarActivityController.h"

#include "package/waractivity/WarActivityEvents.h"
#include "package/waractivity/model/WarActivityModel.h"

void WarActivityController::registerSocketHandler() {
    handle<SC_WAR_ACTIVITY_LIST>([this](const SC_WAR_ACTIVITY_LIST& packet) {
        for (const WarActivityVo& activity : packet.list) getModel().update(activity);
        fireGlobalEvent(Event::WarActivityChange);
    });
}
