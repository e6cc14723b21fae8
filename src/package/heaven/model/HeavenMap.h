#pragma once

#include <array>
#include <vector>

#include "base/Geometry.h"
#include "package/heaven/model/HeavenDefine.h"

/// Where the stages of a chapter stand on its map, and the dots of the path between them.
struct HeavenMap {
    std::array<Vec2, HeavenDefine::DUP_NUM> stages;
    /// From each stage to the next.
    std::array<int, HeavenDefine::DUP_NUM - 1> dotCounts;

    /// Of the path up to that stage, which counts from 1.
    std::vector<Vec2> getDots(int lastStage) const;
};

namespace HeavenDefine {

/// Chapters take these maps in turn.
const HeavenMap& getMap(int chapter);

}  // namespace HeavenDefine
