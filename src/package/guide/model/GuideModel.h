#pragma once

#include "base/Geometry.h"
#include "core/mvc/BaseModel.h"
#include "package/guide/GuideTables.h"

class HeroVo;

/// Runs the current guide step by step, and chains to the next. The server stores the progress.
class GuideModel : public BaseModel {
public:
    /// No guide is current any more; the cached step stays.
    void init();
    /// Makes the guide current. One without a row is logged, and none is current then.
    void updateData(GuideId guide, int step = 1);
    /// Runs the current step if the guide is due; else it waits.
    void startGuide();
    void updateStepIndex();
    void setStep(int step) { _step = step; }
    void setGuideEnd() { _step = getMaxStep() + 1; }
    void skipGuide();
    /// Finishes a guide that is past its last step, or tries one again that waits at its first.
    void checkNextGuide();
    void checkStoryGuide();
    void doFinish();

    /// Step 0, the way into the city, counts only when the guide is named.
    bool isGuiding(std::optional<GuideId> guide = {}) const;
    /// Whether the guide is due, and begins once the player has read what is open.
    bool isPutOff() const { return _isPutOff; }
    /// Whether a guide is due or running, or has ended and not yet led to the next.
    bool isBusy() const { return _cfg && (_step > getMaxStep() || isTriggered()); }
    bool isEnd() const { return _cfg && _step >= getMaxStep() - 1; }
    bool checkLevelLimit() const;
    GuideId getGuideId() const { return _id; }
    /// The guide that was current before this one.
    GuideId getOldId() const { return _oldId; }
    /// Counts from 1; 0 while no guide runs.
    int getCurStep() const { return _step; }
    ConfigRow<GuideCfg> getCfg() const { return _cfg; }
    /// Of the current step; null outside the guide.
    const GuideStepCfg* getGuideCfg() const;
    bool getHasSetName() const { return _id > GuideId::SetName; }
    bool isFullScreenClick() const { return getGuideCfg() && getGuideCfg()->is_nextstep; }

    Vec2 getLastFingerPos() const { return _lastPos; }
    void updateLastFigerPos(Vec2 position) { _lastPos = position; }

    /// The next start of this guide resumes at this step.
    void saveCache() { _cache = {_id, _step}; }
    void cleanCache() { _cache = {}; }
    /// 0 unless one is cached for the current guide.
    int getCacheStep() const { return _cache.guide == _id ? _cache.step : 0; }

    /// Whether the first feature guide from that id on has something to show.
    static bool isGuideFuncOpen(GuideId guide);
    /// Whether the guide's feature can be shown on the hero. False for a guide without a test.
    static bool isHeroFor(GuideId guide, const Ref<HeroVo>& hero);
    /// The first such hero in the bag's order, but for the king's own; or null.
    static Ref<HeroVo> findHeroFor(GuideId guide);

private:
    struct CachedStep {
        GuideId guide{};
        int step = 0;
    };
    static constexpr Vec2 kFingerStart{360, 0};

    int getMaxStep() const { return _cfg ? static_cast<int>(_cfg->step.size()) : 0; }
    bool isTriggered() const;
    void doGuideById();
    void playerGuideAudio() const;

    GuideId _id{}, _oldId{};
    int _step = 0;
    bool _isPutOff = false;
    ConfigRow<GuideCfg> _cfg;
    Vec2 _lastPos = kFingerStart;
    CachedStep _cache;
};
