#include "package/beauty/model/BeautyModel.h"

#include "core/NotBuilt.h"

bool BeautyModel::isShowBeautyStory() const {
    return notBuilt<bool>("beauty");
}

bool BeautyModel::hasBeautyStoryRedPt() const {
    return notBuilt<bool>("beauty");
}

Ref<BeautyVo> BeautyModel::getBookBeautyVo(int) const {
    return notBuilt<Ref<BeautyVo>>("beauty");
}

AttrMap BeautyModel::getTotalAttrList() const {
    return notBuilt<AttrMap>("beauty");
}

std::vector<Ref<BeautyVo>> BeautyModel::getBeautyList() const {
    return notBuilt<std::vector<Ref<BeautyVo>>>("beauty");
}

ConfigRow<BeautySkillCfg> BeautyModel::getSkillCfgData(int, int) const {
    return notBuilt<ConfigRow<BeautySkillCfg>>("beauty");
}

bool BeautyModel::isOpenBeauty(bool) const {
    return notBuilt<bool>("beauty");
}

bool BeautyModel::hasBeautyRedPt() const {
    return notBuilt<bool>("beauty");
}
