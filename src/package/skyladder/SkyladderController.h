#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class SkyladderModel;

/// The entry point of the sky ladder.
class SkyladderController : public Controller<SkyladderController, SkyladderModel> {
public:
    void openUI();
    void openShopUI();

    std::optional<FeatureState> getSkyLadderState() const;
};
