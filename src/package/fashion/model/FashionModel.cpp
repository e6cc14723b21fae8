#include "package/fashion/model/FashionModel.h"

#include "base/Ranges.h"
#include "core/NotBuilt.h"
#include "package/fashion/FashionProtocol.h"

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

void FashionModel::parseHeroFashionDirect(const std::vector<ServerSkinPrice>& entries) {
    for (const ServerSkinPrice& entry : entries) _dicFashionDirect[entry.fashion_id] = {entry.pay_id, entry.price};
}

int FashionModel::getFashionPayId(int fashionId) const {
    return getOr(_dicFashionDirect, fashionId).payId;
}

int FashionModel::getFashionPrice(int fashionId) const {
    return getOr(_dicFashionDirect, fashionId).price;
}
