#include "package/beauty/model/BeautyDefine.h"

#include <fmt/format.h>

#include "core/NotBuilt.h"

std::string BeautyDefine::getBattleHeadURL(int beautyTid) {
    return fmt::format("png/beauty/beauty_battle_head_{}.png", beautyTid);
}

bool BeautyDefine::isBeautyMaterial(int) {
    return notBuilt<bool>("beauty");
}
