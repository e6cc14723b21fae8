#include "package/fashion/model/vo/SkillFashionVo.h"

#include "core/NotBuilt.h"

int SkillFashionVo::getId() const {
    return notBuilt<int>("fashion");
}

int SkillFashionVo::getLevel() const {
    return notBuilt<int>("fashion");
}

bool SkillFashionVo::getIsForever() const {
    return notBuilt<bool>("fashion");
}

Amount SkillFashionVo::getReturnNum() const {
    return notBuilt<Amount>("fashion");
}
