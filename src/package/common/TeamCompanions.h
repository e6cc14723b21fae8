#pragma once

#include <vector>

#include "package/dragon/DragonRecords.h"
#include "platform/qx/Fwd.h"

// What goes with anybody's team: his artifact, his beauty and his dragon.

/// The place of an artifact or a beauty, "ui/companionSlot.ui".
enum class CompanionLook { Locked, Empty, Filled };
void showCompanionLook(const Widget& slot, CompanionLook look);

struct TeamArtifact {
    int id = 0;
    /// The magic form that it wears; 0 for none.
    int formId = 0;
};
/// The form with its mark, or the artifact itself. One without a row leaves the slot empty.
void showArtifact(const Widget& slot, const TeamArtifact& artifact);

struct DragonSlotOptions {
    /// The balls themselves, whose tip a tap opens; otherwise the skill that each gives.
    bool showsBalls = false;
    /// The ball's stars, beside its skill.
    bool showsStars = false;
    bool showTips = true;
};
/// Fills the slots "wt_skill1" to "wt_skill4" of "ui/dragonRow.ui" or "ui/dragonSkills.ui". One without a record is
/// locked.
void showDragonSlots(const Widget& dragon, const std::vector<DragonSlotInfoVo>& slots,
                     const DragonSlotOptions& options = {});
/// The same for a dragon of which only the skills are known, in the order of its slots. One without a skill is locked.
void showDragonSkills(const Widget& dragon, const std::vector<int>& skills);
