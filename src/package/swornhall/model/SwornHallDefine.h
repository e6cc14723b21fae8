#pragma once

#include <array>

#include "core/config/ConfigTable.h"
#include "package/hero/model/HeroDefine.h"

namespace SwornHallDefine {

enum class SwornHallPage { Sowrn = 1, PeachSworn, BreakLv };
enum class SwornHallUpdateType { level_change = 1, exp_change };
enum class PeachSwornType { Sworn = 1, UnSworn };

/// Levels of the hall are shown as hero levels, which go on from here.
inline constexpr int SWORN_BASE_LV = 340;
/// Without that many leaders the hall is incomplete.
inline constexpr int kLeaders = 6;
/// The seats of the peach garden that each leader has, from 1.
inline constexpr std::array kPeachSeats{1, 2};

/// The heroes' ordinary highest level. The hall's own levels are shown as what follows it.
int getHeroLevelCap();
/// The highest level that the hall can ever reach.
int getTotalBreakLv();
/// The display level that opens the science skills.
int getScienceOpenLv();

/// The science skill of a job, as a tab shows it.
struct SkillTab {
    JOB skillType{};
    /// Around the next level, and that level with the highest.
    TextId skillName;
    TextId tabName;
};
inline constexpr std::array<SkillTab, 4> SKILL_TAB{{{JOB::WARRIOR, TextId{608324}, TextId{209}},
                                                    {JOB::MAGE, TextId{608325}, TextId{210}},
                                                    {JOB::MT, TextId{608326}, TextId{211}},
                                                    {JOB::ASSIST, TextId{608327}, TextId{212}}}};
std::string SKILL_TYPE_NAME(JOB type);
int getSkillMaxLvl();
/// In diamonds.
Amount getFirstResetSkillNeedMoney();

}  // namespace SwornHallDefine

using SwornHallDefine::PeachSwornType;
using SwornHallDefine::SwornHallPage;
using SwornHallDefine::SwornHallUpdateType;
