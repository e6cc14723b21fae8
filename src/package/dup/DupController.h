#pragma once

#include "core/NotBuilt.h"
#include "core/mvc/BaseController.h"
#include "package/battle/model/BattleDefine.h"
#include "package/common/FeatureState.h"
#include "package/dup/model/DupDefine.h"

struct BattleResult;
struct ServerItem;
class DupModel;

/// The entry point of the dungeons.
class DupController : public Controller<DupController, DupModel> {
public:
    void openDailyDupView(std::optional<DailyDupType> type = {});
    void openEndlessView(bool showRunningBattle = false);
    void openHeroExpeditionView();
    void openStarRiverDupView();
    void openTrialTower();
    void openTowerWarKey();
    void openHightTowerView();
    void openHightTowerWarKey();

    // Result screens.
    void openDamageBattleSuccView(const BattleResult& result);
    void openTempleBattleSuccView(const BattleResult& result);
    void openTowerBattleSuccView(const BattleResult& result);
    void openHightTowerBattleSuccView(const BattleResult& result);
    void openHightTowerChallengeSuccView(const BattleResult& result);
    void openHightTowerChallengeFailView(const BattleResult& result);
    void openEndlessBattleSuccView(const BattleResult& result, std::optional<BATTLE_TYPE> type = {});
    void openJzFightBattleSuccView(const BattleResult& result, const std::vector<ServerItem>& firstPassItems);

    void openTowerAwardView();
    bool isDupViewOpen() const;
    void closeDupView();
    void openDupView() { notBuiltOpener("dup"); }
    void openEndlessSelectBuffView() { notBuiltOpener("dup"); }
    bool checkDupDoc() const { return notBuilt<bool>("dup"); }
    bool isShowHightTower() const { return notBuilt<bool>("dup"); }
    std::optional<FeatureState> getDailyDupState(DupDefine::DailyDupType) const {
        return notBuilt<std::optional<FeatureState>>("dup");
    }
    std::optional<FeatureState> getEndlessState() const { return notBuilt<std::optional<FeatureState>>("dup"); }
    std::optional<FeatureState> getExpeditionState() const { return notBuilt<std::optional<FeatureState>>("dup"); }
    /// 1 is the trial tower, 2 the high tower.
    std::optional<FeatureState> getTrialTowerState(int /*tower*/) const {
        return notBuilt<std::optional<FeatureState>>("dup");
    }
};
