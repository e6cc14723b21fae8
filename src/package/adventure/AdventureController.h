#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class AdventureModel;

/// The entry point of adventure floors.
class AdventureController : public Controller<AdventureController, AdventureModel> {
public:
    std::optional<FeatureState> getAdventureState() const;

private:
    void addAllGlobalEventHandler() override;
};
