#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class WrangleModel;

/// This client has no wrangle: each way into it ends in a notice.
class WrangleController : public Controller<WrangleController, WrangleModel> {
public:
    void openView();
    void openWrangleAwardView() { openView(); }
    std::optional<FeatureState> getWrangleState() const { return {}; }
};
