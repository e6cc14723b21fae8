#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of mail.
class MailModel : public BaseModel {
public:
    int getUnreadMailNum() const;
};
