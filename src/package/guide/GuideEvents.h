#pragma once

#include "core/base/EventDispatcher.h"

EVENT(GuideNextStep)
EVENT(GuideChange)
/// The stage top bar is to play the talk about the story's awards.
EVENT(STORY_PASS_END)
