#pragma once

#include <map>
#include <set>

#include "core/mvc/BaseModel.h"
#include "package/common/AttrMap.h"
#include "package/common/OwnedRecords.h"
#include "package/dragon/DragonRecords.h"
#include "package/dragon/DragonTables.h"

/// The state and rules of the team dragon, its compass and its dragon balls.
class DragonModel : public BaseModel {
public:
    // Each of these fires its event.
    void parseDragonInfo(int step, int level, const std::vector<DragonSlotInfoVo>& slots);
    void parseDragonSlotUpdate(const std::vector<DragonSlotInfoVo>& slots);
    void parseDragonUpgrade(int step, int level);
    void parseDragonTaskList(const std::vector<DragonTaskVo>& tasks);
    void parseDragonBallActivedList(const std::vector<ItemTid>& tids);
    void parseDragonCompassInfo(int level, const std::vector<DragonCompassSlotInfoVo>& slots);
    void parseDragonCompassSlotUpdate(const std::vector<DragonCompassSlotInfoVo>& slots);
    void parseDragonCompassUpgrade(int level);

    /// The player level that opens the dragon.
    int getDragonUnlockLv() const;
    const std::vector<DragonTaskVo>& getDragonTaskVoList() const { return _taskList; }
    /// Whether the dragon has joined the player.
    bool isUnlockAllTask() const;

    // The dragon.
    int getDragonStep() const { return _dragonStep; }
    int getDragonLevel() const { return _dragonLevel; }
    ConfigRow<DragonCfg> getCurDragonCfg() const { return DragonRules::getRung(_dragonStep, _dragonLevel); }
    /// The next one, whose cost an upgrade takes; none at the top.
    ConfigRow<DragonCfg> getDragonCfg() const { return DragonRules::getNextRung(_dragonStep, _dragonLevel); }
    bool isAtTopOfStep() const { return _dragonLevel == DragonRules::getTopLevel(_dragonStep); }
    AttrMap getDragonAttrDic() const;

    // Its slots. One that is still closed is null.
    const std::vector<Ref<DragonSlotInfoVo>>& getDragonSlotList() const { return _dragonSlots.list(); }
    Ref<DragonSlotInfoVo> getDragonSlotInfoVo(int slot) const { return _dragonSlots.find(slot); }
    /// The first that holds such a ball.
    Ref<DragonSlotInfoVo> getDragonSlotInfoVo2(int ballTid) const;
    /// A ball that this client does not know: its slot looks empty, but holds it until another takes the place. Else 0.
    int getUnknownBall(int slot) const { return getOr(_unknownBalls, slot); }
    bool isActived(int ballTid) const { return _activedBalls.contains(ballTid); }

    // The compass.
    int getCompassLevel() const { return _compassLevel; }
    Ref<DragonCompassSlotInfoVo> getCompassSlotInfoVo(int slot) const { return _compassSlots.find(slot); }
    DragonRules::Exploration getExploration(const DragonCompassSlotInfoVo& slot) const;
    Amount getStoneHasBuyNum() const { return _stonesBought; }
    void setStoneHasBuyNum(Amount bought) { _stonesBought = bought; }

    // What could be done now, for red dots.
    bool checkIsShowHeroBagRed() const;
    bool checkUpgradeDragonBall() const;
    struct InlayChoice {
        bool exists = false;
        /// The best ball of the slotted one's kind that beats it; 0 for an empty slot.
        int bestTid = 0;
        explicit operator bool() const { return exists; }
    };
    InlayChoice checkInlayDragonBall(int slot) const;
    bool checkInlayAllDragonBall() const;
    bool getDragonBallEvoRed() const;
    bool getDragonBallCanEvo(int slot) const;

private:
    void fillDragonSlots(std::vector<DragonSlotInfoVo> slots);

    int _dragonStep = 0, _dragonLevel = 0;
    OwnedRecords<int, DragonSlotInfoVo> _dragonSlots;
    std::map<int, int> _unknownBalls;
    int _compassLevel = 0;
    OwnedRecords<int, DragonCompassSlotInfoVo> _compassSlots;
    std::vector<DragonTaskVo> _taskList;
    std::set<int> _activedBalls;
    Amount _stonesBought = 0;
};
