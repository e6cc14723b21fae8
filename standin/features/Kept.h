#pragma once

#include <map>
#include <optional>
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

/// For a packet that answers the player's first look: there is no state before it.
template <Packet T, class State>
void keep(Script& script, std::optional<T> State::*kept) {
    script.amend<T>([kept](Session& session, T& packet) {
        std::optional<T>& state = session.state<State>().*kept;
        if (!state) state = packet;
        packet = *state;
    });
}

/// The same for a packet that there is for each activity or each shop, which `key` names.
template <Packet T, class Key, class State>
void keepEach(Script& script, Key T::*key, std::map<Key, T> State::*kept) {
    script.amend<T>([key, kept](Session& session, T& packet) {
        packet = (session.state<State>().*kept).try_emplace(packet.*key, packet).first->second;
    });
}

}  // namespace standin
