#pragma once

#include "package/common/GameTypes.h"

class HeroBattleVo;

struct VideoSides {
    std::vector<Ref<HeroBattleVo>> left, right;
};

/// Which units are listed besides the heroes.
struct VideoUnitFilter {
    bool artifacts = true, dragons = true, beauties = false;
};

/// A stored battle.
class VideoVo {
public:
    std::string getLeftName() const;
    std::string getRightName() const;
    VideoSides getSidesHeros(const VideoUnitFilter& filter = {}) const;
    Amount getMaxDamage() const;
    Amount getMaxCure() const;
};
