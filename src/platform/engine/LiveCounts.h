#pragma once

#include <memory>

#include "base/Context.h"

/// How many nodes and actions of this context are in memory; for the read-out and for leak checks.
class LiveCounts : public LazyService<LiveCounts> {
public:
    /// Each counted object holds a copy, so the count stays safe when an object outlives its context.
    using Token = std::shared_ptr<const void>;

    int nodes() const { return int(_nodes.use_count() - 1); }
    int actions() const { return int(_actions.use_count() - 1); }

    static Token nodeToken() { return Context::tryCurrent() ? get()._nodes : nullptr; }
    static Token actionToken() { return Context::tryCurrent() ? get()._actions : nullptr; }

private:
    Token _nodes = std::make_shared<char>(), _actions = std::make_shared<char>();
};
