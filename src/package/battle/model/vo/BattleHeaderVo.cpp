/*
 * Stores a fight's header and answers questions that mix it with player settings and battle
 * tables. setHeader must run first; it replaces missing player info with defaults, so the getters
 * need no checks.
 */
#include "package/battle/model/vo/BattleHeaderVo.h"

#include "base/Numbers.h"
#include "base/Text.h"
#include "core/config/Lang.h"
#include "package/arena/ArenaController.h"
#include "package/arena/model/ArenaModel.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"

namespace {
constexpr TextId kSkipHalf{17636}, kSkip{17637};
}

void BattleHeaderVo::setHeader(SC_BATTLE header) {
    _header = std::move(header);
    _left = _header.attack_player_info.value_or(BattlePlayerInfo{});
    _right = _header.def_player_info.value_or(BattlePlayerInfo{});
}

// Integers are taken directly, other numbers are converted and texts are parsed. Any other kind of
// value gives nothing.
std::optional<Amount> BattleHeaderVo::getExtNumber(const std::vector<Json>& dataList, int index) {
    const Json value = atOr(dataList, index);
    if (value.isInteger()) return value.asInteger();
    if (value.isNumber()) return toInt64(value.asNumber());
    return value.isText() ? parseInteger(value.asText()) : std::nullopt;
}

int BattleHeaderVo::getMaxRoundNum() const {
    constexpr int kShortJzArenaRounds = 10;
    // A missing value is not equal to 0, so the short limit needs both values present.
    if (is(BATTLE_TYPE::JZ_Arena1) && getExtNumber(_header.dataList, 0) == 2 && getExtNumber(_header.dataList, 1) == 0)
        return kShortJzArenaRounds;
    return BattleController::get().getModel().getMaxRounds(getBattleType());
}

bool BattleHeaderVo::getIsSkipBattle() const {
    // A live PVP fight follows the player's own arena setting; its replay goes by the header.
    if (is(BATTLE_TYPE::PVP) && !getIsReplay()) return ArenaController::get().getModel().getSkipBattle();
    return _header.skiptype != BATTLE_SKIP_TYPE::Normal;
}

std::string BattleHeaderVo::getSkipTxt() const {
    return lang(getSkipsToHalfTime() && !is(BATTLE_TYPE::DorAduze) ? kSkipHalf : kSkip);
}
