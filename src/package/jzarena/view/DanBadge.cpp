/*
 * Sets a badge's picture and adds its looping light only once, so a repeated call just changes the
 * picture.
 */
#include "package/jzarena/view/DanBadge.h"

#include "core/GameMode.h"
#include "core/utils/PathUtil.h"

void showDanBadge(Widget& holder, int dan) {
    constexpr auto kLight = "E70101_QM";
    constexpr double kFullSize = 220;
    holder.find("img_dan")->setPicture(PathUtil::getJZArenaDan(dan));
    UIEffect& effects = Game().UIEffect;
    if (effects.findSpine(holder, kLight)) return;
    // A holder 110 wide gets the light at half size.
    effects.addSpineRo(holder, kLight, {.loop = true, .scale = holder.getWidth() / kFullSize})->setZOrder(-1);
}
