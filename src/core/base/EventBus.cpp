/*
 * Removes an object's listeners from the bus, event by recorded event.
 */
#include "core/base/EventBus.h"

void GlobalEventListener::removeAllGlobalEventHandler() {
    for (const EventName* event : std::exchange(_heardEvents, {})) EventBus::get().removeEventListener(*event, *this);
}
