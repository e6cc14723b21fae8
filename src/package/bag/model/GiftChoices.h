#pragma once

#include "package/props/GiftTables.h"

/// The choices of a box that share a tab.
struct GiftPage {
    std::string tabName;
    std::vector<GiftChoiceCfg> choices;
};

/// What a choice box offers the player at the present player level and world level.
namespace GiftChoices {

bool hasPages(const GiftCfg& gift);
/// Those that the player may see, in the order of the row.
std::vector<GiftChoiceCfg> getListed(const GiftCfg& gift);
/// The same by tab, the tabs in the order of their first choice.
std::vector<GiftPage> getPages(const GiftCfg& gift);
/// The levels that the player lacks for it; none when it can be chosen.
std::optional<std::string> getLockText(const GiftChoiceCfg& choice);

}  // namespace GiftChoices
