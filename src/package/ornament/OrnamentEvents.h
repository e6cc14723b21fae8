#pragma once

#include "core/base/EventDispatcher.h"

// The player owns other heads, figures, titles or head frames than before, or in another state.
EVENT(UpdateHead)
EVENT(UpdateHeadImage)
EVENT(UpdateTitle)
EVENT(UpateHeadFrame)

/// Whether a title can be activated may have changed.
EVENT(UpdateTitleCanActive)
