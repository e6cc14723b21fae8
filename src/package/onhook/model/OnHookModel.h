#pragma once

#include "core/NotBuilt.h"
#include "core/mvc/BaseModel.h"
#include "package/onhook/model/OnHookDefine.h"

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
    bool isPassLevel(int /*levelId*/) const { return notBuilt<bool>("onhook"); }
    std::string getLevelName(int /*levelId*/) const { return notBuilt<std::string>("onhook"); }
    /// In minutes.
    int getOnHookTime() const { return notBuilt<int>("onhook"); }
    // The counters that pace the income reminders.
    void updateOnhookNoticeTime() { notBuilt("onhook"); }
    void resetNoticOnhookTime() { notBuilt("onhook"); }
    void resetNoticeOvyageTime() { notBuilt("onhook"); }
    bool isNeedOnhookNotice() const { return notBuilt<bool>("onhook"); }
    bool isNeedOvaygeNotice() const { return notBuilt<bool>("onhook"); }
    void setNoticeType(OnHookDefine::GUIDE_TYPE) { notBuilt("onhook"); }
};
