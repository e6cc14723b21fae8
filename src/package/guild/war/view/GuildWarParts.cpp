#include "package/guild/war/view/GuildWarParts.h"

#include "core/mvc/ViewKit.h"
#include "package/guild/war/model/GuildWarRecords.h"

namespace {

constexpr auto kTower = "guildwar_1017.png", kRuin = "guildwar_1020.png", kSmoke = "E10026_QM";
constexpr double kSmokeAlpha = 0.8, kSmokeScale = 0.8;
/// On the map.
constexpr double kTowerWidth = 120;

}  // namespace

void GuildWarParts::showTower(Picturebox& picture, const GuildWarTower& tower, Vec2 smokeOffset) {
    picture.setPicture(tower.isRuin() ? kRuin : kTower);
    Game().UIEffect.removeSpine(picture, kSmoke);
    if (!tower.isRuin()) return;
    const auto smoke = Game().UIEffect.addSpineRo(picture, kSmoke, {.offset = smokeOffset, .loop = true});
    smoke->setAlpha(kSmokeAlpha);
    const double size = picture.getWidth() / kTowerWidth;
    smoke->setScale(kSmokeScale * size, size);
}
