#include "package/beauty/model/BeautyModel.h"

#include "core/NotBuilt.h"

bool BeautyModel::isShowBeautyStory() const {
    return notBuilt<bool>("beauty");
}

bool BeautyModel::hasBeautyStoryRedPt() const {
    return notBuilt<bool>("beauty");
}
