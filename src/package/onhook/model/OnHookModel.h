#pragma once

#include "core/mvc/BaseModel.h"

class LevelCfgVo;
class OnHookInfoVo;
class ItemAwardStateVo;

/// The state and rules of story stages and idle income.
class OnHookModel : public BaseModel {
public:
    /// The number of the current stage; 0 until the progress has arrived.
    int getCurLevel() const;
    /// Null until it has arrived.
    Ref<OnHookInfoVo> getOnHookInfoVo() const;
    Ref<LevelCfgVo> getLevelCfgVo(int levelId) const;

    // The extra awards along the story.
    bool checkAllGot() const;
    /// The first that is unclaimed, or null.
    Ref<ItemAwardStateVo> getNextAwardState() const;
};
