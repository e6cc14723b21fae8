#pragma once

#include <array>

namespace OnHookDefine {

enum class AwardState { NotGet = 0, CanGet, Got };
enum class GetAwardType { Normal = 1, FastFight };
enum class DropTabIndex { Boss = 1, OnHook };
enum class VideoType { LowestFight = 1, FastestTime, Recently, Own };

/// What a stage earns by the minute, in the order of its row.
enum class Income { Exp = 0, HeroExp, Gold, Voyage };
inline constexpr std::array kIncomes{Income::Exp, Income::HeroExp, Income::Gold, Income::Voyage};

/// The items whose icons fly out of a struck monster.
inline constexpr std::array FLY_REWARD_ID_LIST{1, 3, 5, 7, 22};
/// The seconds for which a monster of the idle fight walks.
inline constexpr double MONSTER_MOVE_TIME = 1.6;

/// Which income the player is being reminded of.
enum class GUIDE_TYPE { None, Onhook, Ovyage };
// The most reminders of a day.
inline constexpr int OnHookNoticeTime = 6, VoyageNoticeTime = 3;
// The ticks until a reminder is due again.
inline constexpr int OnHookIntervalTime = 480, VoyageIntervalTime = 300;

}  // namespace OnHookDefine
