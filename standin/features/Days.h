#pragma once

#include "standin/Server.h"
#include "standin/features/Times.h"

namespace standin {

/// The number of the day, week or month in which the step was due last.
template <void (*Step)(Session&)>
struct LastTime {
    std::int64_t number = 0;
};

template <void (*Step)(Session&), std::int64_t (*NumberOf)(std::int64_t)>
void onNewNumber(Script& script) {
    script.onHeartbeat([](Session& session) {
        if (isNew(NumberOf(session.now()), session.state<LastTime<Step>>().number)) Step(session);
    });
}

/// Runs the step on each day after the player's first: at midnight, or at his next login.
template <void (*Step)(Session&)>
void onNewDay(Script& script) {
    onNewNumber<Step, &dayOf>(script);
}
/// The same from each Monday on.
template <void (*Step)(Session&)>
void onNewWeek(Script& script) {
    onNewNumber<Step, &weekOf>(script);
}
template <void (*Step)(Session&)>
void onNewMonth(Script& script) {
    onNewNumber<Step, &monthOf>(script);
}

}  // namespace standin
