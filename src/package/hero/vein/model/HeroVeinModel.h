#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/AttrMap.h"

class DragonDestinyVo;

/// The dragon veins, and the level boss that guards the player's level cap.
class HeroVeinModel : public BaseModel {
public:
    /// Pairs of vein and steps taken. A vein without a row is skipped.
    void initDragonDestinyServerData(const std::vector<TypeValue>& veins);
    void updateDragonDestiny(int id, int steps);
    /// The first vein, which is the one that counts for heroes.
    Ref<DragonDestinyVo> getDragonDestinyInfo() const;
    const AttrMap& getDragonDestinyAttr() const;
    bool isDragonLvUp() const;

    void updateLvOpenBossInfo(int guide, int bossId);
    /// Turns the dot off while the boss is above the player's level.
    void updateDragonRedDoc();
    /// Fires `MainUI_Top_Fun_Red_Update`.
    void setDragonRed(bool isOn);
    bool getIsShowDragonRed() const { return _isShowDragonRed; }
    /// 0 for none.
    int getDragonDestinyBossId() const { return _bossId; }
    void setLvUpBossGuideEnd() { _isGuideDone = true; }
    bool isAlreadyGuideLvOpen() const { return _isGuideDone; }

private:
    const std::map<int, Ref<DragonDestinyVo>>& veins() const;

    mutable std::map<int, Ref<DragonDestinyVo>> _dragonDestinyList;
    bool _isShowDragonRed = true;
    bool _isGuideDone = false;
    int _bossId = 0;
};
