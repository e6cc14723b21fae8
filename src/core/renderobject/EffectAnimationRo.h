#pragma once

#include "core/renderobject/BaseRo.h"
#include "core/renderobject/EffectResources.h"

class EffectBatchRo;
class FrameSprite;

struct EffectCallbacks {
    /// Its frames have loaded. If they are there already, it runs before the effect is handed out.
    Callback<> onLoaded;
    /// Its pack has arrived and it has been rebuilt.
    Callback<> onDownloaded;
};

struct EffectPlay {
    bool loop = false;
    /// When a play that does not loop has ended.
    Callback<> onDone;
    /// The effect is destroyed after `onDone`.
    bool autoRelease = false;
};

/// A frame-animation effect, described by a row of the effect table. While its pack is missing it shows the row's
/// replacement. Directions are those of `SceneDefine`; an effect with one animation ignores them.
class EffectAnimationRo : public BaseRo {
public:
    /// What is played for a direction.
    struct Facing {
        int direction;
        bool flipX;
    };

    static Ref<EffectAnimationRo> create(int effectId, EffectCallbacks callbacks = {});
    /// A copy that draws in the batch.
    static Ref<EffectAnimationRo> new_batch(EffectBatchRo& batch, Callback<> onLoaded = {});
    EffectAnimationRo(int effectId, EffectCallbacks callbacks);

    void removeSelf() { destroy(); }
    /// The effect that is shown: the replacement's id while the pack is missing.
    int getAnimationCacheID() const { return _resources.effectId; }

    /// Without a direction it does nothing.
    void playAnimation(std::optional<int> direction, EffectPlay play = {});
    void replayAnimation() { playAnimation(_direction, _play); }
    void stopAnimation();
    void pauseAction();
    void resumeAction();

    bool isLoaded() const;
    /// Replaces `onLoaded`; it runs at once if the effect has loaded.
    void setLoadCallback(Callback<> callback);
    void addLoadedCallback(Callback<> callback);
    /// Keeps the set in the cache after its last user.
    void setReservedForRemove(bool reserved);

    /// The timing belongs to the set, and so to all effects of this id.
    double getTotalTime(int direction) const;
    void setTotalTime(int direction, double seconds);
    void resetTotalTime(int direction);
    double getDelayPerUnit() const { return _resources.config->delay; }
    /// These may be null.
    FrameAnimationData* getAnimationDataByDir(int direction) const;
    FrameAnimationData* getCurrentAnimationData() const;
    std::optional<Rect> getBoundingBox() const;

    void setAnimationFlip(bool flip) override;
    /// A left-facing direction plays its right-facing one, mirrored only after `setIsCanFlipX`.
    Facing getFlipX(int direction) const;
    bool isFlipX() const { return _isFlipX; }
    void setIsCanFlipX(bool can) { _isCanFlipX = can; }

    /// Rebuilds it with the real effect, keeping its place and its play.
    void extDownloadCallback();

    /// These are for a batch's copies.
    Ref<EffectBatchRo> getBatchRo() const { return _batchRo.lock(); }
    void reAppendToBatchRo();
    void separateEffect();
    void unseparateEffect();

protected:
    void onDestroy() override;

private:
    Ref<FrameSprite> sprite() const;
    int chooseShownEffect();
    void build(EffectResources resources);
    void stopWaitingForPack();
    void notifyWhenLoaded();

    int _realId;
    EffectResources _resources;
    EffectCallbacks _callbacks;
    std::string _awaitedPack;
    std::optional<int> _direction;
    EffectPlay _play;
    bool _isFlipX = false, _isCanFlipX = false;
    WeakRef<EffectBatchRo> _batchRo;
};
