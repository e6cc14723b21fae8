#pragma once

#include "core/mvc/BaseModel.h"

class HeroExpeditionVo;
class TrialTowerVo;

/// The state and rules of the dungeons.
class DupModel : public BaseModel {
public:
    /// Null until it has arrived.
    Ref<TrialTowerVo> getTrialTower() const;
    int getTrialTowerCurLv() const;
    Ref<HeroExpeditionVo> getExpeditionInfo() const;
};
