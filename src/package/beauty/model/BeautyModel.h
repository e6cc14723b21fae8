#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/AttrMap.h"

class BeautyVo;

/// The state and rules of beauties.
class BeautyModel : public BaseModel {
public:
    bool isShowBeautyStory() const;
    bool hasBeautyStoryRedPt() const;

    /// The beauty's entry in the book, owned or not; null for an unknown id.
    Ref<BeautyVo> getBookBeautyVo(int beautyId) const;
    AttrMap getTotalAttrList() const;
};
