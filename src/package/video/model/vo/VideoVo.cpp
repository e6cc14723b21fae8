#include "package/video/model/vo/VideoVo.h"

#include "core/NotBuilt.h"

std::string VideoVo::getLeftName() const {
    return notBuilt<std::string>("video");
}

std::string VideoVo::getRightName() const {
    return notBuilt<std::string>("video");
}

VideoSides VideoVo::getSidesHeros(const VideoUnitFilter&) const {
    return notBuilt<VideoSides>("video");
}

Amount VideoVo::getMaxDamage() const {
    return notBuilt<Amount>("video");
}

Amount VideoVo::getMaxCure() const {
    return notBuilt<Amount>("video");
}
