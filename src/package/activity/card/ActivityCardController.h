#pragma once

#include "core/mvc/BaseController.h"

/// The cards that pay for days, and the packs that are sold as cards.
class ActivityCardController : public Controller<ActivityCardController> {
private:
    void registerSocketHandler() override;
};
