#pragma once

#include <optional>

#include "base/Ids.h"

class TeamDraft;
struct LevelBossCfg;

/// The texts of the conditions that a team fails. Of several of one kind, the last counts.
struct UnmetConditions {
    std::optional<TextId> star, jobOrCamp;
};

/// What a level boss asks of each team that faces him. The substitute counts for nothing.
UnmetConditions checkCondition(const TeamDraft& team, const LevelBossCfg& boss);
