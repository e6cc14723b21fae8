#pragma once

#include "core/config/ConfigTable.h"
#include "core/mvc/BaseModel.h"
#include "package/common/AttrMap.h"

class BeautyVo;
struct BeautySkillCfg;

/// The state and rules of beauties.
class BeautyModel : public BaseModel {
public:
    bool isShowBeautyStory() const;
    bool hasBeautyStoryRedPt() const;

    /// The beauty's entry in the book, owned or not; null for an unknown id.
    Ref<BeautyVo> getBookBeautyVo(int beautyId) const;
    AttrMap getTotalAttrList() const;

    /// The beauties that the player owns.
    std::vector<Ref<BeautyVo>> getBeautyList() const;
    /// Tests false for a level that her skill does not have.
    ConfigRow<BeautySkillCfg> getSkillCfgData(int beautyId, int skillLevel) const;
    bool isOpenBeauty(bool showTips = false) const;
    bool hasBeautyRedPt() const;
};
