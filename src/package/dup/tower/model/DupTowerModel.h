#pragma once

#include "core/mvc/BaseModel.h"

class HightTowerVo;
class TrialTowerVo;

/// The player's progress in both towers. The records are null until they have arrived.
class DupTowerModel : public BaseModel {
public:
    Ref<TrialTowerVo> getTrialTower() const;
    Ref<HightTowerVo> getHightTowerVo() const;
    int getTrialTowerCurLv() const;
    bool getTrialTowerRedDoc() const;
};
