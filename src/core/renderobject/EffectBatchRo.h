#pragma once

#include "core/renderobject/EffectAnimationRo.h"

/// Draws many copies of one frame-animation effect together. The copies go with it.
class EffectBatchRo : public BaseRo {
public:
    static Ref<EffectBatchRo> create(int effectId, Callback<> onLoaded = {});
    explicit EffectBatchRo(EffectResources resources);

    Ref<EffectAnimationRo> createEffectRo() { return EffectAnimationRo::new_batch(*this); }
    void appendEffect(const Ref<FrameSprite>& sprite, int order = 0);
    /// Takes a copy's sprite out of the joint drawing, and puts it back.
    void separateEffect(FrameSprite& sprite);
    void unseparateEffect(FrameSprite& sprite);

    const EffectResources& getResources() const { return _resources; }
    const Ref<FrameAnimationSet>& getAnimationSet() const { return _resources.set; }
    int getEffectID() const { return _resources.effectId; }
    ConfigRow<EffectCfg> getConfig() const { return _resources.config; }

private:
    EffectResources _resources;
};
