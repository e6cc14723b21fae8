#pragma once

#include "core/config/ConfigTable.h"
#include "package/dup/model/vo/DupSupport.h"
#include "package/props/PropsDefine.h"

struct ExpeditionCfg;

/// The player's running expedition.
class HeroExpeditionVo : public DupSupport {
public:
    void init() { *this = {}; }

    static int getExpeditionDifficulty();
    static ConfigRow<ExpeditionCfg> getDifficultyCfg(int difficulty);
    /// Empty for a floor that the table lacks.
    static ItemCounts getAwardCfgByFloor(int difficulty, int floor);

    /// The highest difficulty ever cleared; 0 for none.
    int getCurDifficulyLv() const { return _difficultyLV; }
    bool isDifficultyLocked(int difficulty) const { return difficulty > 1 && difficulty - 1 > _difficultyLV; }
    /// 0 while none is chosen.
    int getChooseType() const { return _choosType; }
    /// The next to fight; one past the last when all are cleared.
    int getCurFloor() const { return _curFloor; }
    const std::map<int, ITEM_AWARD_STATE>& getBoxList() const { return _boxList; }
    /// What this expedition has earned.
    const ItemCounts& getAwardList() const { return _awardList; }
    /// Whether its fights may be skipped.
    bool isCanSkip() const { return _difficultyLV >= 1; }

    const Friends& getFirendHeroList() const { return _supportInfo; }
    int getChooseHeroNum() const { return static_cast<int>(getChosenSupports().size()); }
    static int getMaxHireNum() { return 3; }
    bool isChooseMaxNum() const { return getChooseHeroNum() >= getMaxHireNum(); }

    /// The expedition is open and no hero is lent.
    bool isSupport() const;
    /// The same, or a box waits.
    bool checkRedDoc() const;

    int getReviveTime() const { return _reviveTime; }
    int getReviveMaxTime() const { return _reviveMaxTime; }
    /// Diamonds for each hero.
    Amount getRevivePrice() const { return _revivePrice; }

private:
    friend class DupExpeditionModel;

    int _curFloor = 1, _difficultyLV = 0, _choosType = 1;
    std::map<int, ITEM_AWARD_STATE> _boxList;
    ItemCounts _awardList;
    int _reviveTime = 0, _reviveMaxTime = 0;
    Amount _revivePrice = 0;
};
