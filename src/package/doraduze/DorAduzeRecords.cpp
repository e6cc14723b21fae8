/*
 * Prepares two kinds of war records for display: a fight turned to one player's side, and a march
 * log entry as rich text.
 */
#include "package/doraduze/DorAduzeRecords.h"

#include "base/Ranges.h"
#include "base/Text.h"
#include "core/config/Lang.h"
#include "core/config/Wording.h"
#include "core/utils/TimeUtil.h"
#include "package/doraduze/DorAduzeTables.h"
#include "package/props/PropsController.h"

namespace {

constexpr TextId kUneventful{52120};

// One item as name and count, in the colour of its quality.
std::string toGain(const Ref<ItemVo>& item) {
    return fmt::format("<font color = '{}'>{}</font>", TINT_ITEM_COLOR_STR_TEXT[item->getQuality()],
                       worded("{}x{}", item->getName(), item->getNum()));
}

}  // namespace

// The player must be one of the two, since any id but the first side's swaps them. The winner is
// kept as an id, so the swap leaves it right.
DorAduzeBattleInfoVo DorAduzeBattleInfoVo::seenBy(const PlayerId& player) const {
    DorAduzeBattleInfoVo fight = *this;
    if (player1.player_info.player_id != player) std::swap(fight.player1, fight.player2);
    return fight;
}

std::pair<std::string, std::string> DorAduzeTripsVo::getContentStr() const {
    const std::string time = fmt::format("[{}]", TimeUtil::getRemainTime16(timestamp));
    // Id 0 has no event to look up, so this must come before the table is read.
    if (id == 0) return {time, lang(kUneventful)};
    const std::vector<std::string> gains = mapped(PropsController::createServerItemVos(item_list), &toGain);
    return {time, lang(ConfigManager::getHZHappyEncounterConfig(id)->event) + join(gains, reworded(","))};
}
