#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/formation/TeamCompanionChoice.h"

// An `int` is the artifact's id.

/// Without an id it opens on the artifact that the player is working on.
SCREEN(ArtifactView, std::optional<int>)
SCREEN(ArtifactListView)
SCREEN(ArtifactTipsView, int)

// The two pages beneath the figure.
SCREEN(ArtifactUnlockView, int)
SCREEN(ArtifactUpLvlView, int)

SCREEN(ArtifactActivateSuccView, int)
SCREEN(ArtifactTraceView, int)
SCREEN(ArtifactUpLvlSuccView)
SCREEN(ArtifactRefineAttrView, int)

SCREEN(ArtifactWearsView, TeamCompanionChoice)
SCREEN(ArtifactWearsView2, TeamCompanionChoice)

struct ArtifactMagicArgs {
    /// The artifact that is to wear a form, if the screen was opened for one.
    std::optional<int> artifactID;
};
SCREEN(ArtifactMagicView, ArtifactMagicArgs)

struct ArtifactMagicTipsArgs {
    int id = 0;
    bool isShowBtn = false;
    /// Uses the item.
    Callback<> callBack;
};
SCREEN(ArtifactMagicTipsView, ArtifactMagicTipsArgs)

/// Takes the form.
SCREEN(ArtifactMagicAwardView, int)
SCREEN(ArtifactSmeltView)
