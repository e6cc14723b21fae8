/*
 * Keeps the last reported seat of each boss and works out from them whether the player holds one
 * and whether the red mark shows. The mark rests on two flags, one for a temple not yet visited
 * and one for a seat seen held, and setInitState settles both.
 */
#include "package/dup/temple/model/vo/StarRiverTemple.h"

#include "base/Ranges.h"
#include "package/dup/model/DupDefine.h"
#include "package/dup/temple/DupTempleTables.h"
#include "package/global/KingData.h"

bool StarRiverTempleInfoVo::isSelf() const {
    // The first test keeps a free seat from matching.
    return _entry.player_id && _entry.player_id == KingData::get().getPlayerId();
}

void StarRiverTemple::parseServerData(const std::vector<ServerTempleSeat>& seats) {
    for (const ServerTempleSeat& seat : seats) _dupInfo[seat.boss_id] = StarRiverTempleInfoVo(seat);
}

StarRiverTempleInfoVo StarRiverTemple::getDupInfo(int bossId) const {
    return getOr(_dupInfo, bossId);
}

ConfigRow<TempleSkillCfg> StarRiverTemple::getSkillList(int bossId, int evolution) {
    return ConfigManager::getTempleSkillCfg().findIf([=](const TempleSkillCfg& row) {
        // Both ends belong to the span.
        return row.type == bossId && row.min_evolution <= evolution && evolution <= row.max_evolution;
    });
}

bool StarRiverTemple::hasOtherGodHood() const {
    return std::ranges::any_of(_dupInfo, [](const auto& seat) { return seat.second.isSelf(); });
}

bool StarRiverTemple::checkRedDoc() {
    if (DupDefine::getMissingOpenLevel(DUP_TYPE::STAR_TEMPLE)) return false;
    const bool holds = hasOtherGodHood();
    // Returns without touching the flags, so the mark stays until a visit or a regained seat.
    if (!holds && (_initOpenStarRiver || _hasGodHood)) return true;
    // Noting a held seat here is what lets a later check notice its loss.
    _hasGodHood = holds;
    return false;
}

void StarRiverTemple::setInitState(bool isUnvisited) {
    _initOpenStarRiver = isUnvisited;
    _hasGodHood = false;
}
