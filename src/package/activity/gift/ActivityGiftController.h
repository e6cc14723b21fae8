#pragma once

#include "core/mvc/BaseController.h"

/// The pages that sell packs for money.
class ActivityGiftController : public Controller<ActivityGiftController> {
private:
    void registerSocketHandler() override;
};
