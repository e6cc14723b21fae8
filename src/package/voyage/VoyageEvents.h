/*
 * Names the voyage's events, of which VoyageController answers VOYAGE_OPEN_VIEW with a notice.
 */
#pragma once

#include "core/base/EventDispatcher.h"

EVENT(VOYAGE_OPEN_VIEW)
EVENT(VOYAGE_TASK_UPDATE)
