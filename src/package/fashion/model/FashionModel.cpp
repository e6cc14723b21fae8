#include "package/fashion/model/FashionModel.h"

#include "core/NotBuilt.h"

bool FashionModel::getFashionLiuBeiRed() const {
    return notBuilt<bool>("fashion");
}

std::vector<Ref<FashionVo>> FashionModel::getFashionListByHeroId(int) const {
    return notBuilt<std::vector<Ref<FashionVo>>>("fashion");
}

std::vector<Ref<SkillFashionVo>> FashionModel::getSkillFashionListByHeroTid(int) const {
    return notBuilt<std::vector<Ref<SkillFashionVo>>>("fashion");
}

bool FashionModel::getCanActivateSkinRedById(int) const {
    return notBuilt<bool>("fashion");
}

bool FashionModel::getCanUpLvRedById(int) const {
    return notBuilt<bool>("fashion");
}

bool FashionModel::getSkillFashionUpLvRedById(int) const {
    return notBuilt<bool>("fashion");
}

bool FashionModel::getCanUpLvRed() const {
    return notBuilt<bool>("fashion");
}

bool FashionModel::getSkillFashionCanUpLvRed() const {
    return notBuilt<bool>("fashion");
}

std::vector<int> FashionModel::getHeroAllFashionIDs(int) const {
    return notBuilt<std::vector<int>>("fashion");
}
