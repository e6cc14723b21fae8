/*
 * Answers questions about the dungeons' current state without changing anything: whether the hub
 * shows a red dot, which state each feature is in and whether the high tower is shown. The state
 * getters gather counts from the model, add whether the matching battle is running and leave the
 * verdict to DupStates.
 */
#include "core/config/ConfigManager.h"
#include "package/dup/DupController.h"
#include "package/dup/DupTables.h"
#include "package/dup/model/DupModel.h"
#include "package/dup/model/DupStates.h"
#include "package/dup/model/vo/DailyDupVo.h"
#include "package/dup/model/vo/HeroExpeditionVo.h"
#include "package/dup/model/vo/HightTowerVo.h"
#include "package/dup/model/vo/TrialTowerVo.h"
#include "package/global/KingData.h"

namespace {

constexpr int kRedDotLevel = 15;
constexpr ParamId<int> kFloorsForHighTower{277};

}  // namespace

// Below level 15 the model isn't asked at all; from 15 on, the first type with a dot settles it.
bool DupController::checkDupDoc() const {
    return KingData::get().getLevel() >= kRedDotLevel &&
           std::ranges::any_of(DupDefine::kDupTypes, [this](DUP_TYPE type) { return getModel().hasRedDoc(type); });
}

std::optional<FeatureState> DupController::getDailyDupState(DailyDupType type) const {
    const Ref<DailyDupVo> kind = getModel().getDailyInfoByType(type);
    if (!kind) return std::nullopt;
    const DailyDupTriesCfg& allowed = getModel().getDailyDupMaxTimes(type);
    return DupStates::ofDailyDup({kind->getFreeTimes(), kind->getBuyTimes()}, {allowed.free_times, allowed.buy_times},
                                 isRunning(DupDefine::DailyDupBattleType(type)));
}

std::optional<FeatureState> DupController::getEndlessState() const {
    return DupStates::ofEndless(isRunning(BATTLE_TYPE::EndlessDup));
}

std::optional<FeatureState> DupController::getExpeditionState() const {
    return DupStates::ofExpedition(getModel().getExpeditionInfo()->getCurFloor(),
                                   isRunning(BATTLE_TYPE::HeroExpedition));
}

// Tower 1 is the trial tower, and every other number means the high tower. Either has no state
// while its record is absent.
std::optional<FeatureState> DupController::getTrialTowerState(int tower) const {
    if (tower == 1) {
        const Ref<TrialTowerVo> trial = getModel().getTrialTower();
        if (!trial) return std::nullopt;
        return DupStates::ofTower({trial->getFightTimes(), trial->getBuyTimes()}, isRunning(BATTLE_TYPE::TowerDup));
    }
    const Ref<HightTowerVo> high = getModel().getHightTowerVo();
    if (!high) return std::nullopt;
    return DupStates::ofTower({high->getTimes(), high->getBuyTimes()}, isRunning(BATTLE_TYPE::HightTower));
}

bool DupController::isShowHightTower() const {
    // The current level counts one above the floors compared here: a parameter of 50 is met from
    // level 51.
    return ConfigManager::getSystemParam(kFloorsForHighTower) <= getModel().getTrialTowerCurLv() - 1;
}
