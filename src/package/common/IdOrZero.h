#pragma once

#include "base/Json.h"

/// A field of a request that holds an id or, for none, the number 0.
using IdOrZero = Json;

template <FixedText Kind>
IdOrZero orZero(const Id<Kind>& id) {
    return id ? Json(id.value) : Json(0);
}
