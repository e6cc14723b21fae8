#pragma once

namespace ArenaDefine {

enum class EnterTabIndex { Qualifying = 1, Champion };

/// The outcome of a recorded fight, for the player.
enum class ChallengeResult { AttackSucc = 1, AttackFail, DefenseSucc, DefenseFail };

}  // namespace ArenaDefine
