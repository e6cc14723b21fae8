#pragma once

/// Where a task or a milestone stands, with the numbers that the server mostly uses.
enum class GoalState { InProgress = 0, Claimable, Claimed };
