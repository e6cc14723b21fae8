#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of the merge-server battle.
class MergeServerController : public Controller<MergeServerController> {
public:
    void openMergeView();
    void openMergeShop();
};
