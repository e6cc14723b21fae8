/*
 * Formats mine powers, picture names and yields for the Taotie screens; nothing here keeps any
 * state.
 */
#include "package/activity/boss/view/TaotieParts.h"

#include "base/Text.h"
#include "core/config/Wording.h"
#include "core/utils/ColorUtil.h"
#include "core/utils/Common.h"
#include "core/utils/PathUtil.h"
#include "package/activity/boss/ActivityBossProtocol.h"
#include "platform/qx/Label.h"

std::string inSmallUnits(Amount power) {
    const Amount unit = Common::getMoneyUnits().small;
    // Whole multiples drop the decimals: with a unit of 1000, 125000 gives "125", while 125500
    // gives "125.50". The casts keep the fraction that integer division would lose.
    return power % unit == 0 ? toText(power / unit)
                             : fmt::format("{:.2f}", static_cast<double>(power) / static_cast<double>(unit));
}

std::string taotieMinePicture(int mineId) {
    return fmt::format("taotie_come_mine_{}.png", mineId);
}

void showTaotieCollect(Widget& row, const TaotieCollect& collect) {
    row.find("img_icon")->setPicture(PathUtil::getItemIconPath(collect.tid));
    row.find<Label>("lab_count")
        ->setText(
            worded(":{}/{}", ColorUtil::getColorTxt(toText(collect.curNum), ColorUtil::STR_GREEN), collect.maxNum));
}
