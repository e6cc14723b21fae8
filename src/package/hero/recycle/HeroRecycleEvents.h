#pragma once

#include "core/base/EventDispatcher.h"

struct SC_HERO_BACK_PREVIEW;

/// A sacrifice was confirmed: its animation plays, and its confirmations close.
EVENT(HERO_SACRIFICE_ACTION)
EVENT(HERO_DISPLACE_UPDATE)
EVENT(HERO_BACK_COMPLETE)
EVENT(HERO_BACK_PREVIEW, SC_HERO_BACK_PREVIEW)
