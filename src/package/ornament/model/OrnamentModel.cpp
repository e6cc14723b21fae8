#include "package/ornament/model/OrnamentModel.h"

#include "core/NotBuilt.h"

std::map<int, Ref<TitleVo>> OrnamentModel::getTitleList() const {
    return notBuilt<std::map<int, Ref<TitleVo>>>("ornament");
}

std::map<int, Ref<PlayerFrameVo>> OrnamentModel::getHeadFrameVoList() const {
    return notBuilt<std::map<int, Ref<PlayerFrameVo>>>("ornament");
}

bool OrnamentModel::getHasTitleCanActive() const {
    return notBuilt<bool>("ornament");
}
