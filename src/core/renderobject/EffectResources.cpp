/*
 * Turns an effect id into its table row and its shared animation set. A request derives the frame
 * ranges and the container path from the row and starts the load, so whatever needs the frames
 * waits for the set's loaded callback.
 */
#include "core/renderobject/EffectResources.h"

#include "base/Error.h"
#include "core/managers/ResourceLoader.h"
#include "core/renderobject/AnimationRoReleaseUtil.h"

namespace {

// Without directions there is one range from frame 1: a `totalFrame` of 12 gives {1, 12}.
// Otherwise index 0 holds `dir_1` and index 4 holds `dir_5`.
std::vector<FrameRange> frameRangesOf(const EffectCfg& row) {
    if (!row.isDirectional()) return {{1, row.totalFrame}};
    std::vector<FrameRange> ranges;
    for (const std::vector<int>* range : {&row.dir_1, &row.dir_2, &row.dir_3, &row.dir_4, &row.dir_5}) {
        // The size counts the ranges stored so far: after two of them, a short third list is
        // reported as dir_3.
        require(range->size() >= 2, "dir_{} config is nil!", ranges.size() + 1);
        ranges.push_back({(*range)[0], (*range)[1]});
    }
    return ranges;
}

}  // namespace

std::vector<std::string> ResUtil::getEffectResPathList(const std::vector<std::string>& names,
                                                       std::vector<std::string> paths) {
    for (const std::string& name : names) paths.push_back(fmt::format("effect/{0}/{0}.csprite", name));
    return paths;
}

EffectResources EffectResources::request(int effectId, int askedId) {
    const ConfigRow<EffectCfg> row = ConfigManager::getEffect(effectId);
    require(row, "effect has no config:{}", askedId);
    const Ref<FrameAnimationSet> set =
        FrameAnimationCache::get().request({.id = effectId,
                                            .containers = ResUtil::getEffectResPathList({std::to_string(effectId)}),
                                            .priority = ResourceLoader::PRIORITY_EFFECT,
                                            .ranges = frameRangesOf(*row),
                                            .delayPerUnit = row->delay});
    set->load();
    return {effectId, row, set};
}

void EffectResources::resetDelays() const {
    // The first null ends the walk.
    for (int index = 0; FrameAnimationData* animation = set->getAnimation(index); ++index)
        animation->delayPerUnit = config->delay;
}

std::shared_ptr<void> EffectResources::lease() const {
    return AnimationRoReleaseUtil::get().lease(AnimationRoReleaseUtil::Type::Effect, effectId);
}
