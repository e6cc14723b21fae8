#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class CrossBossModel;

/// The entry point of the cross-server boss.
class CrossBossController : public Controller<CrossBossController, CrossBossModel> {
public:
    void openMainView();

    std::optional<FeatureState> getCrossBossState() const;

    void openView();
    void openEntranceView();
    bool isEntranceViewOpen() const;
};
