#include "package/formation/model/FormationModel.h"

#include "core/NotBuilt.h"

Ref<FormationVo> FormationModel::getFormationByType(Formation_Type) const {
    return notBuilt<Ref<FormationVo>>("formation");
}

std::vector<Ref<HeroVo>> FormationModel::getHeroVoListByFormationType(Formation_Type) const {
    return notBuilt<std::vector<Ref<HeroVo>>>("formation");
}
