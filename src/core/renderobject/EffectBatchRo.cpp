/*
 * Draws the copies of one effect through a single batch node, to which appending and separating
 * are forwarded while the batch is alive.
 */
#include "core/renderobject/EffectBatchRo.h"

#include "platform/engine/animation/FrameSprite.h"

// The base is initialised before `_resources`, so the lease is taken before `resources` is moved
// from.
EffectBatchRo::EffectBatchRo(EffectResources resources)
    : BaseRo(make<FrameBatch>(resources.set, resources.lease())), _resources(std::move(resources)) {
    if (getConfig()->isAdditive()) setAlphaAdd();
}

Ref<EffectBatchRo> EffectBatchRo::create(int effectId, Callback<> onLoaded) {
    const auto batch = make<EffectBatchRo>(EffectResources::request(effectId, effectId));
    batch->getAnimationSet()->addLoadedCallback(batch->whileAlive([&batch = *batch, onLoaded] {
        // Earlier timing is undone first, so a delay that `onLoaded` sets is kept.
        batch._resources.resetDelays();
        onLoaded();
    }));
    return batch;
}

void EffectBatchRo::appendEffect(const Ref<FrameSprite>& sprite, int order) {
    if (isAlive()) nodeAs<FrameBatch>()->append(sprite, order);
}

void EffectBatchRo::separateEffect(FrameSprite& sprite) {
    if (isAlive()) nodeAs<FrameBatch>()->setSeparated(sprite, true);
}

void EffectBatchRo::unseparateEffect(FrameSprite& sprite) {
    if (isAlive()) nodeAs<FrameBatch>()->setSeparated(sprite, false);
}
