#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the Doraduze war.
class DorAduzeModel : public BaseModel {
public:
    /// Whether the main screen shows the entry, and the text under it.
    bool getIsShow() const;
    std::string getUITimeStr() const;

    /// Whether the war has started and not ended.
    bool getDorAduzeIsOpen() const;
    /// Whether the war waits for something that the player can do.
    bool getDorAduzeRed() const;
};
