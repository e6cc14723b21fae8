/*
 * Draws a member's tower for several screens, and can be called again for the same place whenever
 * its stars change.
 */
#include "package/guild/war/view/GuildWarParts.h"

#include "core/mvc/ViewKit.h"
#include "package/guild/war/model/GuildWarRecords.h"

namespace {

constexpr auto kTower = "guildwar_1017.png", kRuin = "guildwar_1020.png", kSmoke = "E10026_QM";
constexpr double kSmokeAlpha = 0.8, kSmokeScale = 0.8;
/// On the map.
constexpr double kTowerWidth = 120;

}  // namespace

void GuildWarParts::showTower(const Widget& place, const GuildWarTower& tower, Vec2 smokeOffset) {
    place.find("img_tower")->setPicture(tower.isRuin() ? kRuin : kTower);
    const Ref<Widget> hearth = place.find("wt_smoke");
    // Removed in every case: a new call must not add a second smoke to the first, and a place that
    // now holds a standing tower must lose it.
    Game().UIEffect.removeSpine(*hearth, kSmoke);
    if (!tower.isRuin()) return;
    const auto smoke = Game().UIEffect.addSpineRo(*hearth, kSmoke, {.offset = smokeOffset, .loop = true});
    smoke->setAlpha(kSmokeAlpha);
    // Fits the smoke to the place: a width of 60 gives 0.5, so it is scaled by 0.4 across and 0.5
    // in height.
    const double size = hearth->getWidth() / kTowerWidth;
    smoke->setScale(kSmokeScale * size, size);
}
