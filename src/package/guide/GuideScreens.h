#pragma once

#include <optional>

#include "base/Callback.h"
#include "base/Geometry.h"
#include "base/Ids.h"
#include "core/ui/Screen.h"
#include "package/guide/GuidePointer.h"
#include "package/guide/model/GuideDefine.h"

struct GuideStepCfg;

/// Without a target it only blocks touches.
SCREEN(GuideView, GuidePointer)

struct GuideLinesArgs {
    const GuideStepCfg* step = nullptr;
    Callback<> onDone;
};
SCREEN(DaramView, GuideLinesArgs)

struct GuideSceneArgs {
    /// Of the conversation, or of the aside.
    int id = 0;
    Callback<> onDone;
};
SCREEN(GuideTalkView, GuideSceneArgs)
SCREEN(GameStartDramaView, GuideSceneArgs)
SCREEN(GameDramaAside, GuideSceneArgs)

struct GuideShowArgs {
    GuideId guide{};
    TextId description;
    /// Is told where the icon stood on the screen.
    Callback<void(Vec2)> onDone;
};
SCREEN(GuideShowView, GuideShowArgs)

struct TaskToggleArgs {
    int cardId = 0;
};
SCREEN(TaskToggleView, TaskToggleArgs)
