/*
 * Turns a server entry into a seat's contents and answers queries by slot. parseServerData
 * rebuilds everything at once, and the getters then look into the maps it filled. Current and
 * recast pieces are kept in separate maps, so a waiting recast does not replace what is in use.
 */
#include "package/swornhall/model/vo/PeachSwornVo.h"

#include "base/Ranges.h"
#include "package/common/KnownRows.h"
#include "package/hero/model/vo/HeroRuneVo.h"
#include "package/swornhall/SwornHallProtocol.h"

namespace {

std::map<int, Ref<HeroRuneVo>> toRunes(const std::vector<HeroRuneInfo>& entries) {
    std::map<int, Ref<HeroRuneVo>> runes;
    // An entry that knownItems drops leaves its slot without a rune; of two with the same `pos`
    // the later one stays.
    for (const HeroRuneInfo& entry : knownItems(entries, &HeroRuneInfo::item_tid)) {
        const auto rune = make<HeroRuneVo>();
        rune->parseServerData(entry);
        runes[entry.pos] = rune;
    }
    return runes;
}

std::map<int, int> toGems(const std::vector<ServerGem>& entries) {
    std::map<int, int> gems;
    for (const auto& [pos, tid] : knownItems(entries, &ServerGem::item_tid)) gems[pos] = tid;
    return gems;
}

}  // namespace

void PeachSwornVo::parseServerData(const ServerPeachSworn& entry) {
    // Filled aside and moved in whole, so slots missing from the new entry keep no old values, and
    // an exception midway leaves the seat as it was.
    PeachSwornVo filled;
    filled._peachSwornId = entry.id;
    filled._leaderId = entry.leader_id;
    filled._pos = entry.pos;
    filled._curRuneInfo = toRunes(entry.runes);
    filled._refreshRuneInfo = toRunes(entry.recast_runes);
    for (const auto& [pos, done, most] : entry.recast_counts) filled._recasts[pos] = {done, most};
    for (const auto& [pos, skill] : entry.talents) filled._talentList[pos] = skill;
    filled._gemList = toGems(entry.gems);
    filled._gemCache = toGems(entry.recast_gems);
    *this = std::move(filled);
}

Ref<HeroRuneVo> PeachSwornVo::getRuneByPos(int slot) const {
    return getOr(_curRuneInfo, slot);
}

Ref<HeroRuneVo> PeachSwornVo::getResetRuneInfoByPos(int slot) const {
    return getOr(_refreshRuneInfo, slot);
}

PeachSwornVo::Recasts PeachSwornVo::recastsOf(int slot) const {
    // A slot without an entry gives the defaults of Recasts, 0 done and 15 at most.
    return getOr(_recasts, slot);
}

int PeachSwornVo::getTalentInfo(int slot) const {
    return getOr(_talentList, slot);
}

int PeachSwornVo::getGemInfoByPos(int slot) const {
    return getOr(_gemList, slot);
}

int PeachSwornVo::getGemCache(int slot) const {
    return getOr(_gemCache, slot);
}
