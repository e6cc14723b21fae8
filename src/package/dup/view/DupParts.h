#pragma once

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

/// Small pieces that several dungeon screens draw.
namespace DupParts {

std::string getBannerPath(std::string_view name);
/// For item cells that only say what kind of award there is.
ItemCounts withoutCounts(const std::vector<ItemTid>& tids);
/// Rich text: the item's icon and the amount.
std::string iconAndAmount(const ItemCount& item);

enum class ButtonLook { Brown, Green };
void setButtonLook(Widget& button, ButtonLook look);

struct HeroHealth {
    int tid = 0, star = 0, level = 0;
    Amount hp = 0, maxHp = 0;
    bool isSubstitute = false;
};
/// Fills a cell of "ui/dupHeroHealth.ui".
void showHeroHealth(Widget& cell, const HeroHealth& hero);

}  // namespace DupParts
