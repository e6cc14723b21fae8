#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of beauties.
class BeautyModel : public BaseModel {
public:
    bool isShowBeautyStory() const;
    bool hasBeautyStoryRedPt() const;
};
