#pragma once

#include <set>

#include "standin/Session.h"

// For what a data file begins and an account goes on with.
namespace standin {

/// The packets that are state by now.
struct KeptPackets {
    std::set<int> ids;
};

/// Keeps the packet of the first entry as state, which later ones send in its place.
template <Packet T, class State>
void keep(Script& script, T State::*kept) {
    script.amend<T>([kept](Session& session, T& packet) {
        T& state = session.state<State>().*kept;
        if (session.state<KeptPackets>().ids.insert(T::kPacketId).second) state = packet;
        packet = state;
    });
}

/// The same for one field of the packet, such as its list.
template <Packet T, class Field, class State, class Kept>
void keep(Script& script, Field T::*field, Kept State::*kept) {
    script.amend<T>([field, kept](Session& session, T& packet) {
        Kept& state = session.state<State>().*kept;
        if (session.state<KeptPackets>().ids.insert(T::kPacketId).second) state = packet.*field;
        packet.*field = state;
    });
}

}  // namespace standin
