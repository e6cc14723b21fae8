#pragma once

#include "core/NotBuilt.h"
#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

class FormationModel;

/// The entry point of line-ups.
class FormationController : public Controller<FormationController, FormationModel> {
public:
    /// The camp bonuses, with those of this group lit.
    void openFormationEffectView(const std::vector<Ref<HeroVo>>& /*heroVoList*/) { notBuiltOpener("formation"); }
};
