#pragma once

#include "package/common/GameTypes.h"

struct ServerTempleRecord;

/// One past challenge of a temple boss.
struct TempleBattleRecordVo {
    explicit TempleBattleRecordVo(const ServerTempleRecord& entry);

    BattleId battleId;
    std::string playerName;
    std::int64_t battleTime;
    int formation;
    Amount fight;
    /// The multiplier chosen.
    int upgrade;
    std::vector<Ref<HeroVo>> heroList;
};
