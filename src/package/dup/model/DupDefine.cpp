/*
 * Links hub entries to feature ids and, through the feature table, to the player level that opens
 * them. An entry without a feature id never counts as missing a level.
 */
#include "package/dup/model/DupDefine.h"

#include "package/funcopen/FuncOpenTables.h"
#include "package/global/KingData.h"

namespace DupDefine {

std::optional<int> Dup_FuncId(DUP_TYPE type) {
    switch (type) {
        case DUP_TYPE::ENDLESS: return Func_ID_Endless;
        case DUP_TYPE::HERO_EXPEDITION: return FUNC_ID_HeroExpedition;
        case DUP_TYPE::STAR_TEMPLE: return FUNC_ID_Milky;
        default: return std::nullopt;
    }
}

std::optional<int> getMissingOpenLevel(DUP_TYPE type) {
    const std::optional<int> funcId = Dup_FuncId(type);
    if (!funcId) return std::nullopt;
    const int level = ConfigManager::getModuleOpenCfg(*funcId)->open_level;
    // With an open level of 30, a player at 29 gets 30 and a player at 30 gets an empty result.
    return level > KingData::get().getLevel() ? std::optional(level) : std::nullopt;
}

}  // namespace DupDefine
