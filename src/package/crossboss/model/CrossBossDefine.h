#pragma once

namespace CrossBossDefine {

/// The modes of the cross-server hub: the keys of its table.
enum class ViewIndex { CrossBoss = 1, JZArena, Wrangle, NKTrials, JZFight };

}  // namespace CrossBossDefine
