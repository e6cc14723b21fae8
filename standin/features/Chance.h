#pragma once

#include "base/Error.h"
#include "base/Random.h"
#include "standin/Server.h"

namespace standin {

/// The server's own source of chance, since the client's belongs to another program. Every server begins with the same
/// seed, so that a test repeats.
inline Random& chanceOf(Session& session) {
    return session.server().state<Random>();
}

/// So many of the list's elements, in any order.
template <class T>
std::vector<T> pickSome(Session& session, std::vector<T> list, int count) {
    for (int i = 0; i < count; ++i)
        std::swap(at(list, i), at(list, chanceOf(session).between(i, static_cast<int>(list.size()) - 1)));
    list.resize(count);
    return list;
}

}  // namespace standin
