#pragma once

#include <functional>

#include "package/video/model/vo/VideoVo.h"
#include "platform/qx/List.h"

/// The lists that show the heroes of both sides next to each other. A row has the blocks `wt_my_hero` and
/// `wt_opponent_hero`, each with a square `img_bg` for the hero's card.
namespace BattleSideRows {

inline constexpr VideoUnitFilter kHeroesOnly{.artifacts = false, .dragons = false};

/// Shows the rest of one block; `row` counts from 0.
using FillBlock = std::function<void(Widget& block, const Ref<HeroBattleVo>& unit, int row)>;

/// As many rows as the longer side has units. A row's `simg_item_bg` shows on every second one.
void show(List& list, VideoSides sides, FillBlock fill, ScrollPosition position);
void showNames(const Widget& root, std::string_view left, std::string_view right);

}  // namespace BattleSideRows
