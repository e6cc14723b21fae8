#pragma once

#include "core/base/EventDispatcher.h"

/// The open screens are to point at the current step.
EVENT(GuideNextStep)
EVENT(GuideChange)
/// The stage top bar is to play the talk about the story's awards.
EVENT(STORY_PASS_END)
