#pragma once

#include "core/ui/Screen.h"
#include "package/battle/BattleResult.h"
#include "package/dup/DupProtocol.h"
#include "package/dup/model/vo/TempleBattleRecordVo.h"

SCREEN(DupView)

struct DailyDupArgs {
    /// By default, the first kind that has a free try left.
    std::optional<DailyDupType> type;
};
SCREEN(DailyDupView, DailyDupArgs)

SCREEN(EndlessView)
SCREEN(EndlessBattleView)
SCREEN(EndlessChatpterAward)
SCREEN(EndlessRewardView)
SCREEN(EndlessSelectBuffView)
SCREEN(EndlessSupportView)
SCREEN(EndlessFriendListView)
SCREEN(EndlessSelfListView)

SCREEN(HeroExpeditionEnterView)
SCREEN(HeroExpeditionInfoView)
SCREEN(HeroExpeditionEnemyView, SC_EXPEDITION_FLOOR_INFO)
SCREEN(ExpeditionSupportView)

struct ExpeditionReviveArgs {
    std::vector<HeroId> fallen;
};
SCREEN(ExpeditionReViveView, ExpeditionReviveArgs)

SCREEN(StarRiverInfoView)
SCREEN(StarRiverChallengeView, SC_TEMPLE_BOSS_DATA)

struct StarRiverRecordArgs {
    std::vector<TempleBattleRecordVo> records;
};
SCREEN(StarRiverRecordView, StarRiverRecordArgs)

struct DupResultArgs {
    BattleResult result;
    /// Given only when the result has no record.
    std::optional<BATTLE_TYPE> battleType;
};
SCREEN(EndlessBattleSuccView, DupResultArgs)
SCREEN(TowerBattleSuccView, DupResultArgs)
SCREEN(DamageBattleSuccView, BattleResult)
/// The result's extra items are the first-pass awards.
SCREEN(JzFightBattleSuccView, BattleResult)
SCREEN(TempleBattleSuccView, BattleResult)
