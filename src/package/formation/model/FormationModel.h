#pragma once

#include "core/NotBuilt.h"
#include "core/mvc/BaseModel.h"
#include "package/common/GameTypes.h"
#include "package/formation/model/FormationDefine.h"

class FormationVo;

/// The state and rules of line-ups.
class FormationModel : public BaseModel {
public:
    /// Null while none is saved.
    Ref<FormationVo> getFormationByType(Formation_Type type) const;
    std::vector<Ref<HeroVo>> getHeroVoListByFormationType(Formation_Type type = Formation_Type::Main) const;
    bool getHeroFormationRed() const { return notBuilt<bool>("formation"); }
};
