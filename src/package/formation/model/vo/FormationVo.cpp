#include "package/formation/model/vo/FormationVo.h"

#include "core/NotBuilt.h"

std::vector<Ref<HeroVo>> FormationVo::getHeroVoList() const {
    return notBuilt<std::vector<Ref<HeroVo>>>("formation");
}
