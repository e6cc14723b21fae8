/*
 * Holds a row's values as texts under their keys, whichever of the three typed lists brought them,
 * and turns them into numbers only on reading.
 */
#include "package/rank/model/vo/RankInfoVo.h"

#include "base/Ranges.h"
#include "base/Text.h"

void RankInfoVo::parseServerData(const ServerRankRow& row) {
    for (const RankNumber& entry : row.attr_list) _values[entry.type] = toText(entry.value);
    for (const RankText& entry : row.string_attr_list) _values[entry.type] = entry.value;
    // Written last, so a large number wins when the same key also comes in another list.
    for (const RankLargeNumber& entry : row.int64_attr_list) _values[entry.type] = entry.value.value;
}

Amount RankInfoVo::getValueByKey(RankAttrKey key) const {
    // Text that is not an integer, such as a name, reads as 0, just like a missing key.
    return parseInteger(getTextByKey(key)).value_or(0);
}

std::string RankInfoVo::getTextByKey(RankAttrKey key) const {
    return getOr(_values, key);
}

RankedPlayer RankInfoVo::getPlayer() const {
    const auto number = [this](RankAttrKey key) { return static_cast<int>(getValueByKey(key)); };
    return {.rank = getRank(),
            .id = getPlayerId(),
            .name = getTextByKey(RankAttrKey::PlayerName),
            .head = number(RankAttrKey::PlayerHead),
            .frame = number(RankAttrKey::PlayerHeadBg),
            .level = number(RankAttrKey::PlayerLevel)};
}
