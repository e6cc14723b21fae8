#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class WorldBossModel;

/// This client has no world boss: each way into it ends in a notice.
class WorldBossController : public Controller<WorldBossController, WorldBossModel> {
public:
    void openView();
    void openShopView() { openView(); }
    std::optional<FeatureState> getWorldBossState() const { return {}; }
};
