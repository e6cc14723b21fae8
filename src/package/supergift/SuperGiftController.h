#pragma once

#include "core/mvc/BaseController.h"

class SuperGiftModel;

/// The entry point of super gift packs.
class SuperGiftController : public Controller<SuperGiftController, SuperGiftModel> {
public:
    void openSuperGift();
    std::string getFundEndTime() const;
};
