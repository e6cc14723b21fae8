/*
 * Holds the stage getters that need more than the stage's own row: the item table and the player's
 * attributes.
 */
#include "package/onhook/model/vo/OnHookLevelCfgVo.h"

#include "package/global/KingData.h"
#include "package/props/PropsTables.h"

std::string OnHookLevelCfgVo::getIncomeName(OnHookDefine::Income kind) const {
    const auto item = ConfigManager::getItemConfig(getIncome(kind).tid);
    return item ? item->name : "";
}

bool OnHookLevelCfgVo::overflowsVoyage(Amount gain) const {
    // Strictly greater, so a gain that lands exactly on the cap does not count as overflow.
    return gain + KingData::get().getAttrValue(AttributeDefine::KING_VOYAGE) > getMaxVoyage();
}
