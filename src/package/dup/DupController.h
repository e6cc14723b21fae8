#pragma once

#include "core/mvc/BaseController.h"
#include "package/dup/model/DupDefine.h"

/// The entry point of the dungeons.
class DupController : public Controller<DupController> {
public:
    void openDailyDupView(std::optional<DailyDupType> type = {});
    void openEndlessView(bool showRunningBattle = false);
    void openHeroExpeditionView();
    void openStarRiverDupView();
    void openTrialTower();
    void openTowerWarKey();
    void openHightTowerView();
    void openHightTowerWarKey();
};
