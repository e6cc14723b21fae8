#pragma once

#include "core/base/EventDispatcher.h"
#include "package/common/GameTypes.h"

EVENT(UpdateArtifact)
EVENT(UpdateArtifactMagic)
/// Something that a red dot depends on has changed.
EVENT(ArtifactRed)
/// An artifact wears another form, or none.
EVENT(ArtifactMagicChange)

// Each names the artifact, and the second the form, whose tasks have changed.
EVENT(UpdateArtifactTask, int)
EVENT(UpdateArtifactMagicTask, int)

// What the server announces of an artifact.
EVENT(ArtifactActiveSucc, int)
EVENT(ArtifactUpLvlSucc, int)
EVENT(ArtifactSkillUpLvlSucc, int)

// Of the leading artifact.
EVENT(ArtifactLuckyAdd)
EVENT(ArtifactLvlChange)
/// It has reached that refine level.
EVENT(RefineLvChagne, int)

/// What a smelting has brought.
EVENT(ArtifactMagicSmelt, ItemCounts)
