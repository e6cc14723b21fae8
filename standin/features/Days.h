#pragma once

#include "standin/Server.h"
#include "standin/features/Times.h"

namespace standin {

template <void (*Step)(Session&)>
struct LastDay {
    std::int64_t day = 0;
};

/// Runs the step on each day after the player's first: at midnight, or at his next login.
template <void (*Step)(Session&)>
void onNewDay(Script& script) {
    script.onHeartbeat([](Session& session) {
        if (isNewDay(session.now(), session.state<LastDay<Step>>().day)) Step(session);
    });
}

}  // namespace standin
