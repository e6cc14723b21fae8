#include "package/hero/model/vo/HeroDemoVo.h"

void HeroDemoVo::initWithTid(int tid, std::optional<int> star) {
    // Loaded at star 0, so that it has no star-up to offer.
    _star = 0;
    initDataByTid(tid);
    _star = star ? std::min(*star, getMaxStar()) : getInitStar();
    initMaxAttr();
    resetSkillList();
}

void HeroDemoVo::initMaxAttr() {
    _step = getMaxStep();
    _level = getMaxLevel();
}
