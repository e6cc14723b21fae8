#pragma once

#include "core/renderobject/EffectTables.h"
#include "platform/engine/animation/FrameAnimationSet.h"

namespace ResUtil {

/// Appends the sprite container of each effect to `paths`.
std::vector<std::string> getEffectResPathList(const std::vector<std::string>& names,
                                              std::vector<std::string> paths = {});

}  // namespace ResUtil

/// The row and the animation set of one effect, as effects and batches share them.
struct EffectResources {
    /// Throws when there is no row, naming `askedId`. A set that failed to load is tried again.
    static EffectResources request(int effectId, int askedId);

    /// Undoes the timing that earlier users of the set have given it.
    void resetDelays() const;
    /// Counts as a user of the set for as long as it is held.
    std::shared_ptr<void> lease() const;

    int effectId = 0;
    ConfigRow<EffectCfg> config;
    Ref<FrameAnimationSet> set;
};
