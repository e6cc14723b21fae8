/*
 * Decides how a substitute slot appears and words its task progress, from its arguments and the
 * slot table alone.
 */
#include "package/formation/FormationTables.h"

#include "core/config/Lang.h"
#include "core/config/Wording.h"

AlternateRules::SlotState AlternateRules::getSlotState(int position, int playerLevel,
                                                       std::optional<SlotReport> report) {
    const auto slot = ConfigManager::getAlternateCfg(position);
    // Comes before the unlock test: with a notice of 30, a level 29 player does not see even an
    // unlocked slot.
    if (!slot || !report || playerLevel < slot->notice) return SlotState::Hidden;
    if (report->isUnlocked) return SlotState::Open;
    return report->hasClaimableTask ? SlotState::Claimable : SlotState::Locked;
}

std::string AlternateRules::getTaskLine(const UnlockTaskCfg& task, Amount count) {
    return worded("{}({}/{})", lang(task.desc), count, task.value);
}
