#pragma once

#include "core/base/EventBus.h"

/// One reaction to any of several events, whatever their payloads.
template <class... Payload>
void addGlobalEventHandlers(GlobalEventListener& listener, const Callback<>& reaction,
                            const EventKey<Payload>&... events) {
    (listener.addGlobalEventHandler(events, reaction), ...);
}
