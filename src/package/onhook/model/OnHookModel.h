#pragma once

#include <map>
#include <optional>

#include "core/mvc/BaseModel.h"
#include "package/onhook/model/vo/OnHookAwardCfgVo.h"
#include "package/onhook/model/vo/OnHookInfoVo.h"
#include "package/onhook/model/vo/OnHookLevelCfgVo.h"
#include "package/onhook/model/vo/OnHookVideoVo.h"
#include "package/onhook/model/vo/OnHookVipVo.h"

/// The state and rules of story stages and idle income.
class OnHookModel : public BaseModel {
public:
    using Stages = std::vector<Ref<OnHookLevelCfgVo>>;

    /// When the connection is lost. All that the server has sent stays.
    void resetData();

    // The chain of stages.
    /// Null for an id without a row.
    Ref<OnHookLevelCfgVo> getLevelCfgVo(int levelId) const;
    std::string getLevelName(int levelId) const;
    int getMaxLevel() const { return chain().maxLevel; }
    std::string getChapterName(int chapterId) const;
    /// The hero templates of the current stage's enemies.
    std::vector<int> getCurLevelMonsterTidList() const;
    /// The chapters with boss drops, up to the one after the player's.
    std::vector<int> getBossDropList() const;
    Stages getBossDropListById(int chapterId) const;
    /// The next few stages that add idle drops, from the current one on.
    Stages getShowOnHookDropList() const;

    // Progress.
    void parseOnHookInfo(int levelId);
    /// These two are null until the progress has arrived.
    Ref<OnHookInfoVo> getOnHookInfoVo() const { return _onHookInfoVo; }
    Ref<OnHookLevelCfgVo> getCurLevelCfgVo() const;
    std::optional<int> getCurLevelId() const;
    bool isPassLevel(int levelId) const { return _onHookInfoVo && levelId < _onHookInfoVo->getCurLevelId(); }
    /// The number of the current stage; 0 until the progress has arrived.
    int getCurLevel() const;
    /// The same, but 1 until then.
    int getStoryPassLv() const;
    int getClearedCount() const { return getStoryPassLv() - 1; }
    int getCurChapterId() const;
    void parseOnHookChapterState(int state) { _chapterState = state; }
    /// A chapter has opened that the player has yet to be shown.
    bool isOpenNewState() const { return _chapterState == 1; }

    // Quick fights.
    void parseOnHookVip(const OnHookVipVo& allowance);
    const std::optional<OnHookVipVo>& getOnHookVipVo() const { return _onHookVipVo; }
    /// 0 for a purchase without a row.
    Amount getNeedDiamond(int fastFightVip, int purchase) const;
    /// Whether this player has been through the guide to the quick-fight privilege.
    bool isFastFightGiftDone() const;
    void setFastFightGiftDone();

    // Pass awards.
    void parseOnHookAwardStateInfo(const std::vector<StagePassAwardState>& states);
    /// Claimable ones first and claimed ones last.
    std::vector<OnHookAwardCfgVo> getAwardCfgList() const;
    std::optional<OnHookDefine::AwardState> getOnHookAwardState(int levelId) const;
    bool hasGetAward() const;

    // The extra awards along the story.
    void updateStoryExtraAward(const std::vector<StoryExtraAward>& awards);
    /// Also until their list has arrived.
    bool checkAllGot() const { return !getNextAwardState(); }
    /// The first that is unclaimed.
    std::optional<StoryExtraAward> getNextAwardState() const;
    /// Of the hero, or of the first item.
    static std::string getExtraAwardName(const StoryExtraAward& award);

    // Idle time, as the server last reported it.
    void parseOnHookTime(int minutes, Amount voyage);
    /// In minutes.
    int getOnHookTime() const { return _onHookTime; }
    Amount getOnHookVoyage() const { return _onHookVoyage; }
    /// Whether the earnings summary may still pop up in this run.
    bool isShowOnHookTip() const { return _isShowOnHookTip; }
    void setIsShowOnHookTip(bool isShown) { _isShowOnHookTip = isShown; }
    /// Whether the game has started, so that the idle time can be asked for.
    bool isOnHook() const { return _onhookState; }
    void setHookState(bool isOn) { _onhookState = isOn; }

    // Battle records.
    void parseOnHookVideo(const std::vector<StageVideoRecord>& records);
    const std::optional<std::vector<OnHookVideoVo>>& getVideoList() const { return _videoList; }

    // The counters that pace the income reminders.
    void updateOnhookNoticeTime();
    int getOnhookNoticeTime() const { return _reminders.idleTicks; }
    void resetNoticOnhookTime() { _reminders.idleTicks = 0; }
    void resetNoticeOvyageTime() { _reminders.voyageTicks = 0; }
    bool isNeedOnhookNotice() const { return _reminders.idleTicks > OnHookDefine::OnHookIntervalTime; }
    bool isNeedOvaygeNotice() const { return _reminders.voyageTicks > OnHookDefine::VoyageIntervalTime; }
    void setNoticeType(OnHookDefine::GUIDE_TYPE kind) { _reminders.due = kind; }
    OnHookDefine::GUIDE_TYPE getNoticeType() const { return _reminders.due; }
    /// Whether that reminder was due; it no longer is.
    bool takeNotice(OnHookDefine::GUIDE_TYPE kind);

private:
    struct Chain {
        std::map<int, Ref<OnHookLevelCfgVo>> stages;
        /// By chapter.
        std::map<int, Stages> bossDrops;
        Stages idleDrops;
        int maxLevel = 0;
    };

    /// Both are due from the first tick.
    struct Reminders {
        int idleTicks = OnHookDefine::OnHookIntervalTime, voyageTicks = OnHookDefine::VoyageIntervalTime;
        OnHookDefine::GUIDE_TYPE due = OnHookDefine::GUIDE_TYPE::None;
    };

    const Chain& chain() const;

    mutable std::optional<Chain> _chain;
    Ref<OnHookInfoVo> _onHookInfoVo;
    std::optional<OnHookVipVo> _onHookVipVo;
    std::optional<std::map<int, OnHookDefine::AwardState>> _awardStateList;
    std::optional<std::vector<StoryExtraAward>> _storyExtraAwardList;
    std::optional<std::vector<OnHookVideoVo>> _videoList;
    Reminders _reminders;
    int _onHookTime = 0;
    Amount _onHookVoyage = 0;
    int _chapterState = 0;
    bool _isShowOnHookTip = true, _onhookState = false;
};
