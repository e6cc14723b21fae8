#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of chat.
class ChatModel : public BaseModel {
public:
    /// The unread messages.
    int getTotalNum() const;
};
