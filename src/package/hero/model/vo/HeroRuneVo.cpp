/*
 * Loads the item's row before taking over the rune's info, then strips unknown parts from the
 * stored copy, not from the entry.
 */
#include "package/hero/model/vo/HeroRuneVo.h"

#include "package/common/KnownKeys.h"
#include "package/hero/HeroRecords.h"

void HeroRuneVo::parseServerData(const HeroRuneInfo& entry) {
    initItemConfig(entry.item_tid);
    _runeInfo = entry.rune_info;
    leaveOutUnknown(*_runeInfo);
}
