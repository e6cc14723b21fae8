#pragma once

#include "package/common/GameTypes.h"

namespace ArtifactDefine {

enum class ArtifactState {
    Locked,
    /// Its unlock tasks are running.
    Activating,
    Activated,
};

/// Levels end here, however many rows there are.
inline constexpr int ARTIFACT_MAX_LVL = 70;

/// Requests to develop name no artifact. This is the one that leads: its growth is announced, and its attributes count.
inline constexpr int kLeadingId = 1;

/// The item that inlays a seal, and what each seal adds.
int getTraceNeedItem();
AttrValues getTraceAttrList();

}  // namespace ArtifactDefine

using ArtifactDefine::ArtifactState;
