#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class CrossBossModel;

/// The entry point of the cross-server boss and of the hub that leads to it.
class CrossBossController : public Controller<CrossBossController, CrossBossModel> {
public:
    void openMainView();

    std::optional<FeatureState> getCrossBossState() const;

    void openView();
    /// The hub of the cross-server modes.
    void openEntranceView();
    bool isEntranceViewOpen() const;
};
