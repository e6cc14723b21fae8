/*
 * Tests an item id against a fixed list of the beauties' materials.
 */
#include "package/beauty/model/BeautyDefine.h"

#include <array>

#include "base/Ranges.h"

bool BeautyDefine::isBeautyMaterial(int itemTid) {
    constexpr std::array kMaterials{38186, 38188, 38189, 38191, 38192};
    return contains(kMaterials, itemTid);
}
