#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/dup/tower/DupTowerProtocol.h"

struct BattleResult;
class DupTowerModel;

/// The entry point of the trial tower and the high tower.
class DupTowerController : public Controller<DupTowerController, DupTowerModel> {
public:
    // The trial tower.
    void openTrialTower();
    bool isTrialTowerViewOpen() const;
    void openTowerFloorView(int floor);
    void openTowerAwardView();
    /// The course, for players who have come far enough.
    void openTowerWarKey();

    void reqTowerBuyTimes(TowerPurchase kind, int floor = 0) { sendMsg(CS_TOWER_BUY_TIMES{kind, floor}); }
    void reqTowerPassInfo(int floor) { sendMsg(CS_TOWER_PASS_INFO{floor}); }
    void reqTowerVideo(int floor) { sendMsg(CS_TOWER_VIDEO{floor}); }
    void reqTowerExtraGet(int floor) { sendMsg(CS_TOWER_EXTRA_GET{floor}); }
    void reqGetCourseAward(int numCustoms) { sendMsg(CS_TOWER_GET_COURSE_AWARD{numCustoms}); }

    // The high tower, which opens to those who have climbed the other.
    void openHightTowerView();
    void openHightTowerInfoView(int floor);
    void openHightTowerShop();
    void openHightTowerStarAward();
    void openHightTowerWarKey();
    void openHightTowerBattleSuccView(const BattleResult& result);
    void openHightTowerChallengeSuccView(const BattleResult& result);
    void openHightTowerChallengeFailView(const BattleResult& result);

    void reqHighTowerBuyTimes(TowerPurchase kind, int floor) { sendMsg(CS_HIGH_TOWER_BUY_TIMES{kind, floor}); }
    void reqHighTowerPassInfo(int floor) { sendMsg(CS_HIGH_TOWER_PASS_INFO{floor}); }
    void reqHighTowerVideo(int floor) { sendMsg(CS_HIGH_TOWER_VIDEO{floor}); }
    void reqHighTowerStarGet(int index) { sendMsg(CS_HIGH_TOWER_STAR_GET{index}); }
    void reqHighTowerShopBuy(int goodsId, Amount count) { sendMsg(CS_HIGH_TOWER_SHOP_BUY{goodsId, count}); }
    void reqGetHighTowerCourseAward(int starCustoms) { sendMsg(CS_HIGH_TOWER_GET_COURSE_AWARD{starCustoms}); }

    /// For the task guide: 1 is the trial tower, any other value the high tower.
    std::optional<FeatureState> getTrialTowerState(int tower) const;
    /// Whether the player sees the high tower, be it locked.
    bool isShowHightTower() const;
    /// Whether he may go in.
    bool isHightTowerOpen() const;

private:
    void registerSocketHandler() override;
    void disconnect() override;

    void registerTrialTowerHandlers();
    void registerHightTowerHandlers();
};
