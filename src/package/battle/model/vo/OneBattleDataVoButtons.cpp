/*
 * Decides whether the skip and close buttons are offered, from the rules in the battle type's
 * traits. Replays have rules of their own. Nothing is stored: each call reads the player's level,
 * VIP level, tower progress or the server's age afresh, so the answer can change during a fight.
 */
#include "core/config/ConfigManager.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/dup/expedition/DupExpeditionController.h"
#include "package/dup/expedition/model/DupExpeditionModel.h"
#include "package/dup/expedition/model/vo/HeroExpeditionVo.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"

namespace {

constexpr ParamId<int> kHeavenSkipVip{365}, kWorldBossSkipVip{367}, kSeasonSkipVip{369}, kElementSkipLevel{482};
// Both are the last values that still refuse: floor 151 and day 30 do not allow skipping, floor
// 152 and day 31 do.
constexpr int kLastUnskippableFloor = 151, kLastUnskippableDay = 30;

bool hasVip(ParamId<int> level) {
    return KingData::get().getVipLevel() >= ConfigManager::getSystemParam(level);
}

bool expeditionAllowsSkip() {
    // Without expedition data there is no skipping.
    const auto expedition = DupExpeditionController::get().getModel().getExpeditionInfo();
    return expedition && expedition->isCanSkip();
}

}  // namespace

bool OneBattleDataVo::getCanSkip() const {
    using enum BattleSkipRule;
    switch (getIsReplay() ? getTraits().replaySkip : getTraits().skip) {
        case Never: return false;
        case Always: return true;
        // Once the jump to half time has been made, the button is withdrawn.
        case Once: return !_hasPassHalfRound;
        case OnceHighInTower:
            return !_hasPassHalfRound &&
                   DupTowerController::get().getModel().getTrialTowerCurLv() > kLastUnskippableFloor;
        case ExpeditionAllows: return expeditionAllowsSkip();
        case HeavenVip: return hasVip(kHeavenSkipVip);
        case WorldBossVip: return hasVip(kWorldBossSkipVip);
        case SeasonVip: return hasVip(kSeasonSkipVip);
        case ElementLevel: return KingData::get().getLevel() >= ConfigManager::getSystemParam(kElementSkipLevel);
        case OldServer: return GameData::get().getOpenDays() > kLastUnskippableDay;
    }
    return false;
}

bool OneBattleDataVo::getCanClose() const {
    // A live fight can be closed only if it is of a compare type; the close rule applies to
    // replays alone.
    if (!getIsReplay()) return getIsCompareType();
    const BattleCloseRule rule = getTraits().replayClose;
    return rule == BattleCloseRule::Always || (rule == BattleCloseRule::OutsideList && !getIsInVideoList());
}
