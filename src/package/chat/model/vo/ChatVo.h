#pragma once

#include "base/Object.h"

/// A chat message.
class ChatVo : public Object {
public:
    /// Whether the player wrote it.
    bool isSelf() const;
};
