#pragma once

#include "core/mvc/BaseController.h"

/// The entry point of leaderboards.
class RankController : public Controller<RankController> {
public:
    void openRankView(int tabIndex = 1);
};
