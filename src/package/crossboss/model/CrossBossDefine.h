#pragma once

namespace CrossBossDefine {

/// The modes of the cross-server hub: the keys of its table.
enum class ViewIndex { CrossBoss = 1, JZArena, Wrangle, NKTrials, JZFight };

/// How far the day of today's boss has come.
enum class BossState { Ahead, Open, Counting, Over };

}  // namespace CrossBossDefine
