#pragma once

#include <array>
#include <optional>
#include <span>
#include <string>
#include <string_view>

#include "base/Geometry.h"

/// The vocabulary of heroes. A lookup of a job or a camp without an entry gives an empty text, picture or list.
namespace HeroDefine {

enum class JOB { None = 0, MAGE = 2, WARRIOR = 3, MT = 4, ASSIST = 5 };
inline constexpr std::array kJobs{JOB::MAGE, JOB::WARRIOR, JOB::MT, JOB::ASSIST};

std::string JOB_NAME(JOB job);
std::string JOB_NAME_DESC(JOB job);
std::string JOB_PIC(JOB job);

/// The title of a job's stone array, and the effect behind its stones, if any.
struct StoneArrayLook {
    std::string name;
    std::string effName;
};
StoneArrayLook ZHENFA_DATE(JOB job);

enum class CAMP {
    Any = 0,
    WU = 1,
    WEI = 2,
    SHU = 3,
    GOD = 4,
    DEVIL = 5,
    /// Heroes that only serve as material.
    Common = 10,
    GMHero = 97,
    WorldBoss = 98,
    Dragon = 99,
};
/// The playable camps, as tabs show them.
inline constexpr std::array kCampTabs{CAMP::WEI, CAMP::SHU, CAMP::WU, CAMP::GOD, CAMP::DEVIL};
/// The place of a camp in sorted hero lists, from 1; lower comes first.
int getCampRank(CAMP camp);

std::string CAMP_NAME(CAMP camp);
std::string CAMP_NAME2(CAMP camp);
/// The mark on every hero head and card.
std::string CAMP_FLAG_PIC(CAMP camp);
std::string CAMP_HERO_BG_PIC(CAMP camp);
/// The animation of the relic that strengthens the camp.
std::string CAMP_RELIC(CAMP camp);

/// Keys of the attribute table. They are plain numbers because rows and packets also carry ids without a name.
namespace ATTR {
inline constexpr int ATK = 100, DEF = 101, HP = 102, SPEED = 103;
inline constexpr int CRITICAL = 104, CRITICAL_HARM = 105, CONTROL = 106, CONTROL_DODGE = 107, CRITICAL_DODGE = 108;
inline constexpr int HIT = 109, EVADE = 110, CURE = 111, CURED = 112, HARM_DEEPEN = 113;
inline constexpr int PHYSICS_HARM = 114, MAGIC_HARM = 115, PHYSICS_HARM_DODGE = 116, MAGIC_HARM_DODGE = 117;
inline constexpr int ATK_RATE = 118, DEF_RATE = 119, HP_RATE = 120, SPEED_RATE = 121;
inline constexpr int HURT_AVOID = 124, HIT_WARRIOR_DAMAGE = 129, HIT_ASSIST_DAMAGE = 130;
inline constexpr int NATION_VALIANT = 139, NATION_BRAINS = 140;
inline constexpr int WARRIOR_HURT_DEF = 142, MAGE_HURT_DEF = 143, MT_HURT_DEF = 144, ASSIST_HURT_DEF = 145;
inline constexpr int CRITICAL_HARM_DODGE = 146;
inline constexpr int ADD_WEO_HIT = 171, ADD_WU_HIT = 172, ADD_SHI_HIT = 173, ADD_ALL_HIT = 174;
inline constexpr int ANTI_WEI_CRIT = 175, ANTI_WU_CRIT = 176, ANTI_SHU_CRIT = 177, ANTI_ALL_CRIT = 178;

/// All of the above, ascending.
inline constexpr std::array kAll{100, 101, 102, 103, 104, 105, 106, 107, 108, 109, 110, 111, 112, 113,
                                 114, 115, 116, 117, 118, 119, 120, 121, 124, 129, 130, 139, 140, 142,
                                 143, 144, 145, 146, 171, 172, 173, 174, 175, 176, 177, 178};
}  // namespace ATTR

/// Attributes of magic stones that raise a growth rate. A hero profits from the base group and from that of its job.
namespace HERO_POTENTIAL {
inline constexpr int ATK_POTENTIAL = 151, DEF_POTENTIAL = 152, HP_POTENTIAL = 153, SPEED_POTENTIAL = 154;
inline constexpr int WISDOM_ATK_POTENTIAL = 155, WISDOM_DEF_POTENTIAL = 156;
inline constexpr int WISDOM_HP_POTENTIAL = 157, WISDOM_SPEED_POTENTIAL = 158;
inline constexpr int VALOR_ATK_POTENTIAL = 159, VALOR_DEF_POTENTIAL = 160;
inline constexpr int VALOR_HP_POTENTIAL = 161, VALOR_SPEED_POTENTIAL = 162;
inline constexpr int GUARD_ATK_POTENTIAL = 163, GUARD_DEF_POTENTIAL = 164;
inline constexpr int GUARD_HP_POTENTIAL = 165, GUARD_SPEED_POTENTIAL = 166;
inline constexpr int TAOIST_ATK_POTENTIAL = 167, TAOIST_DEF_POTENTIAL = 168;
inline constexpr int TAOIST_HP_POTENTIAL = 169, TAOIST_SPEED_POTENTIAL = 170;
}  // namespace HERO_POTENTIAL

// Each group runs attack, defence, hit points, speed.
inline constexpr std::array JOB_BASE_POTENTIAL{151, 152, 153, 154};
inline constexpr std::array MAGE_POTENTIAL{155, 156, 157, 158};
inline constexpr std::array WARRIOR_POTENTIAL{159, 160, 161, 162};
inline constexpr std::array MT_POTENTIAL{163, 164, 165, 166};
inline constexpr std::array ASSIST_POTENTIAL{167, 168, 169, 170};
std::span<const int> JOB_POTENTIAL(JOB job);
/// The attribute that a potential raises; none for any other id.
std::optional<int> POTENTIAL_TO_ATTR(int potential);

/// The sub-types of stone items, which are also the slot ids of the stone array.
inline constexpr std::array STONE_TYPE_LIST{1, 2, 3, 4};
/// Where the slots of the stone array stand, in slot order.
std::span<const Vec2> STONE_POS(int openedSlots);

// Slots count from 1.
inline constexpr std::array kEquipSlots{1, 2, 3, 4};
inline constexpr std::array kHolyEquipSlots{1, 2, 3, 4};
inline constexpr std::array kRuneSlots{1, 2};

/// What displacements and star backs are paid with.
inline constexpr int HERO_BACK_TID = 37005;
/// The skin level from which a fighter shows its skin's effect.
inline constexpr int HERO_FASHION_MAXLV = 10;
/// The king's own hero, which most lists leave out.
inline constexpr int KING_HERO_TID = 99999;
/// The level above which the later gift-skill slots open.
inline constexpr int HeroStarMaxLv = 340;
/// The player level from which profiles show the dragon vein.
inline constexpr int DragonOpenLv = 200;

enum class GIFT_SKILL_STATE { NoSee = 1, Lock = 2, Open = 3 };
enum class RED_DOT_TYPE { TALENT = 1 };
/// Where a hero-info screen was opened from; it chooses the fight formula.
enum class Hero_Info_Source_Type { Default = 1, BattleType = 2, EquiytPvp = 6, CrossBoss = 7 };

std::string TOTEM_STEP_NAME(int step);

// Words of per-player keys in the key-value store.
inline constexpr std::string_view DB_KEY_FUSHI = "DB_KEY_FUSHI";
inline constexpr std::string_view DB_KEY_HERO_FIGURE = "DB_KEY_HERO_FIGURE";

}  // namespace HeroDefine

using HeroDefine::CAMP;
using HeroDefine::JOB;
namespace ATTR = HeroDefine::ATTR;
