#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class DorAduzeModel;

/// The entry point of the Doraduze war.
class DorAduzeController : public Controller<DorAduzeController, DorAduzeModel> {
public:
    void openDorAduzeView();

    std::optional<FeatureState> getDorAduzeState() const;
};
