#pragma once

#include "core/mvc/BaseController.h"
#include "package/uncommonstep/model/UncommonStepDefine.h"

class UncommonStepModel;

/// The entry point of ranked seasons.
class UncommonStepController : public Controller<UncommonStepController, UncommonStepModel> {
public:
    void openUncommonStepView(std::optional<UncommonStepDefine::MATCH_TYPE> page = {});
    void openKingUncommonStep();
    void openUncommonStepExperienceView();
};
