#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

/// The entry point of the element temple.
class EleTempleController : public Controller<EleTempleController> {
public:
    std::optional<FeatureState> getEleTempleState() const;

private:
    void addAllGlobalEventHandler() override;
};
