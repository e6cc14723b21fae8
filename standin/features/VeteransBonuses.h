#pragma once

#include "base/Ranges.h"
#include "base/Text.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

// What the veteran has developed besides his heroes themselves, such as artifacts and relics, raises their attributes.
// The client works it out from everything that he has; here it is as he has it at first. When the sample gives him
// something else, a test of the sample heroes tells what the table lacks.

namespace standin {

/// A rate, in ten-thousandths, raises growth and equipment; the rest is added.
inline constexpr std::array kBonusColumns{ATTR::ATK_RATE,       ATTR::ATK,
                                          ATTR::DEF_RATE,       ATTR::DEF,
                                          ATTR::HP_RATE,        ATTR::HP,
                                          ATTR::SPEED_RATE,     ATTR::SPEED,
                                          ATTR::CRITICAL,       ATTR::CRITICAL_HARM,
                                          ATTR::CONTROL,        ATTR::CONTROL_DODGE,
                                          ATTR::CRITICAL_DODGE, ATTR::HIT,
                                          ATTR::CURE,           ATTR::CURED,
                                          ATTR::HARM_DEEPEN,    ATTR::PHYSICS_HARM,
                                          ATTR::MAGIC_HARM,     ATTR::PHYSICS_HARM_DODGE,
                                          ATTR::HURT_AVOID,     ATTR::CRITICAL_HARM_DODGE};
using Bonuses = std::array<double, kBonusColumns.size()>;

/// The first heroes of his roster, by their ids, and then the others by job and camp.
inline constexpr int kFirstHero = 101, kDeveloped = 15;
inline constexpr std::array<std::pair<JOB, CAMP>, 6> kOthers{{{JOB::MAGE, CAMP::WU},
                                                              {JOB::WARRIOR, CAMP::WU},
                                                              {JOB::WARRIOR, CAMP::SHU},
                                                              {JOB::MT, CAMP::WU},
                                                              {JOB::MT, CAMP::WEI},
                                                              {JOB::ASSIST, CAMP::WU}}};
inline constexpr Bonuses kVeteransBonuses[kDeveloped + kOthers.size()]{
    {10663, 16338.8, 3200, 1218.5, 10184, 131246.7, 300, 104, 2770, 1970, 0, 600, 515, 75, 15, 15, 0, 70, 0, 0, 0, 715},
    {7871, 10488.1, 400, 693.4, 6021, 95607.7, 300, 88.6, 2440, 1970, 0, 600, 415, 75, 15, 15, 0, 70, 0, 0, 0, 715},
    {7190, 10669.4, 200, 377.4, 4030, 122933.7, 300, 60.8, 450, 100, 900, 600, 15, 65, 115, 115, 900, 0, 20, 0, 0, 715},
    {5014, 6625.4, 100, 111.1, 2930, 64394, 300, 49.4, 150, 100, 900, 600, 15, 65, 15, 15, 900, 0, 20, 0, 0, 715},
    {2380, 7636, 1700, 222.3, 5473, 61780.4, 1021, 56.7, 100, 100, 120, 720, 135, 45, 1635, 15, 0, 0, 0, 0, 0, 715},
    {3936, 6022, 100, 131.3, 3202, 49519.6, 100, 51.5, 1650, 1570, 0, 0, 15, 75, 15, 15, 0, 70, 0, 0, 0, 715},
    {4793, 6696.2, 100, 111.1, 1030, 51181.4, 100, 48.5, 150, 100, 700, 0, 15, 65, 15, 15, 700, 0, 20, 0, 0, 715},
    {930, 6676, 100, 191.9, 4316, 60617.8, 712, 56.7, 100, 100, 120, 720, 135, 45, 1385, 15, 0, 0, 0, 0, 0, 715},
    {2829, 5665, 100, 131.3, 1942, 45562.5, 100, 51.5, 850, 1170, 0, 0, 15, 75, 15, 15, 0, 70, 0, 0, 0, 715},
    {430, 5932.6, 100, 191.9, 2412, 47846.2, 504, 55.6, 100, 100, 120, 120, 135, 45, 1385, 15, 0, 0, 0, 0, 0, 715},
    {630, 5961.3, 1615, 95.7, 3037, 47186.7, 100, 47.5, 100, 100, 0, 0, 35, 45, 15, 15, 0, 0, 0, 20, 500, 715},
    {430, 5765.7, 100, 191.9, 1994, 46532.1, 504, 55.6, 100, 100, 120, 120, 135, 45, 1135, 15, 0, 0, 0, 0, 0, 715},
    {430, 5619.7, 1615, 121.2, 3037, 45322.7, 100, 47.5, 100, 100, 0, 0, 35, 45, 15, 15, 0, 0, 0, 20, 0, 715},
    {430, 5765.7, 100, 191.9, 1994, 46624.7, 100, 55.5, 100, 100, 120, 120, 135, 45, 1135, 15, 0, 0, 0, 0, 0, 715},
    {430, 5765.7, 100, 191.9, 430, 46624.2, 100, 55.5, 100, 100, 120, 120, 135, 45, 135, 15, 0, 0, 0, 0, 0, 715},
    {430, 5640.5, 100, 111.1, 430, 45059.7, 100, 48.5, 150, 100, 0, 0, 15, 65, 15, 15, 0, 0, 20, 0, 0, 715},
    {430, 5734.4, 100, 131.3, 430, 45998.4, 100, 51.5, 200, 170, 0, 0, 15, 75, 15, 15, 0, 70, 0, 0, 0, 715},
    {630, 6184.5, 100, 131.3, 430, 49336, 100, 51.5, 200, 170, 0, 0, 15, 75, 15, 15, 0, 70, 0, 0, 0, 715},
    {430, 5515.4, 100, 121.2, 430, 44433.9, 100, 47.5, 100, 100, 0, 0, 35, 45, 15, 15, 0, 0, 0, 20, 0, 715},
    {430, 5619.7, 100, 121.2, 430, 45476.9, 100, 47.5, 100, 100, 0, 0, 35, 45, 15, 15, 0, 0, 0, 20, 0, 715},
    {430, 5765.7, 100, 191.9, 430, 46624.2, 100, 55.6, 100, 100, 120, 120, 135, 45, 135, 15, 0, 0, 0, 0, 0, 715},
};

inline const Bonuses& veteransBonuses(const HeroId& hero, JOB job, CAMP camp) {
    const int place = static_cast<int>(parseInt(hero.value).value_or(0)) - kFirstHero;
    if (place >= 0 && place < kDeveloped) return kVeteransBonuses[place];
    // A camp without a row has the first of the job.
    const std::optional<int> exact = indexOf(kOthers, std::pair(job, camp));
    const std::optional<int> ofJob = indexOf(mapped(kOthers, &std::pair<JOB, CAMP>::first), job);
    return kVeteransBonuses[kDeveloped + exact.value_or(ofJob.value_or(0))];
}

}  // namespace standin
