#include "package/fashion/model/vo/FashionVo.h"

#include "core/NotBuilt.h"

int FashionVo::getId() const {
    return notBuilt<int>("fashion");
}

int FashionVo::getLevel() const {
    return notBuilt<int>("fashion");
}
