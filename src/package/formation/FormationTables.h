#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/CommonRows.h"

/// A pattern of cells on the grid.
struct FormationCfg {
    int id = 0;
    std::string name;
    /// The player level from which it may be chosen.
    int need_lev = 0;
    /// Its five cells, in slot order.
    std::vector<int> pos;
    FIELDS(id, name, need_lev, pos)
};
TABLE(getFormationCfg, "formation_config", FormationCfg)

/// One level of a camp bonus.
struct FormationQualityCfg {
    /// The bonus group: a camp, or 6 for all five.
    int quality = 0;
    /// The heroes that it takes.
    int number = 0;
    TextId des;
    AttrValues attribute;
    FIELDS(quality, number, des, attribute)
};
TABLE(getFormationQualityCfg, "formation_quality_config", FormationQualityCfg)

/// Keyed by editor type.
struct FormatRestrictCfg {
    /// 1 lets sworn brothers stand together.
    int exclbrother = 0;
    FIELDS(exclbrother)
};
TABLE(getFormatRestrictCfg, "format_restrict_config", FormatRestrictCfg)

struct AlternateSkillCfg {
    int skill_id = 0;
    int star = 0;
    FIELDS(skill_id, star)
};

/// A substitute slot of the line-up; keyed by its position.
struct AlternateCfg {
    TextId desc;
    /// The player level from which the slot shows.
    int notice = 0;
    std::vector<AlternateSkillCfg> list;
    std::map<int, UnlockTaskCfg> task_list;
    FIELDS(desc, notice, list, task_list)
};
TABLE(getAlternateCfg, "alternate", AlternateCfg)

namespace AlternateRules {

enum class SlotState { Hidden, Locked, Claimable, Open };

/// What the server reports of a slot.
struct SlotReport {
    bool isUnlocked = false;
    bool hasClaimableTask = false;
};

/// `Claimable` is a locked slot with its red dot. A slot that the server does not list is hidden.
SlotState getSlotState(int position, int playerLevel, std::optional<SlotReport> report);
/// The task's text with its progress, which may pass the target.
std::string getTaskLine(const UnlockTaskCfg& task, Amount count);

}  // namespace AlternateRules
