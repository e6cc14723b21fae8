#pragma once

#include "base/Json.h"

namespace standin {

/// What the texts beginning with "$" in a data file stand for; see docs/standin.md.
struct Placeholders {
    std::int64_t now = 0;
    std::string account;
    Json request;

    static bool occurIn(const Json& json);
    /// Throws for one that means nothing.
    Json fill(Json json) const;
};

}  // namespace standin
