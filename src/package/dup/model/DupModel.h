#pragma once

#include "core/NotBuilt.h"
#include "core/mvc/BaseModel.h"
#include "package/dup/model/DupDefine.h"

class HeroExpeditionVo;
class TrialTowerVo;

/// The state and rules of the dungeons.
class DupModel : public BaseModel {
public:
    /// Null until it has arrived.
    Ref<TrialTowerVo> getTrialTower() const;
    int getTrialTowerCurLv() const;
    Ref<HeroExpeditionVo> getExpeditionInfo() const;
    bool isDailyDupOpen(DupDefine::DailyDupType) const { return notBuilt<bool>("dup"); }
    bool getTrialTowerRedDoc() const { return notBuilt<bool>("dup"); }
};
