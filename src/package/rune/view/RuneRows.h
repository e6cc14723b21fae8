#pragma once

#include "package/common/GameTypes.h"
#include "package/props/ItemAddOnRecords.h"
#include "package/rune/RuneScreens.h"
#include "platform/qx/Fwd.h"

// How every screen shows a rune.

/// The icon in its frame, with a glow from orange on. It needs a holder that list rows refill or that stays the same.
void showRuneIcon(const Ref<Widget>& holder, const Ref<ItemVo>& rune, const Callback<>& onTap = {});
/// Its attributes and skills; nothing for an item that is no rune.
RuneInfo runeInfoOf(const ItemVo& rune);
/// "Attack: 120"
std::string runeAttrLine(const AttrValue& attr);
/// Fills a row of "ui/runeRow.ui": attributes, links to the skills, and the icon, which leads to the rune's tips.
void showRuneRow(const Widget& row, const RuneAndWearer& entry);
/// "Wearer: Zhao Yun"
std::string wearerLine(const Ref<HeroVo>& wearer);

/// Opens the reward display on a rune that has changed.
void presentRune(const ItemVo& rune);
