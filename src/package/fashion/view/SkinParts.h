#pragma once

#include <functional>

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

// What the screens of hero skins and of skill skins have in common.

/// An attribute, and what the next level adds to it.
struct SkinAttr {
    AttrValue attr;
    Amount gain = 0;
};

/// Two to a row. The list, whose rows are of "ui/skinAttr.ui", becomes as high as they need.
void showSkinAttrs(const Ref<List>& list, std::vector<SkinAttr> attrs);

struct SkinCells {
    std::vector<int> ids;
    int selected = 0;
    std::function<int(int id)> icon;
    std::function<bool(int id)> isOwned;
    Callback<void(int id)> onTap;
};
/// The icons to choose from; the rows are of "ui/skinCell.ui".
void showSkinCells(const Ref<List>& list, SkinCells cells);

/// Where a skin is to be had: the shop that `shopLink` leads to, or else an activity.
void openSkinSource(int itemTid, int shopLink);
