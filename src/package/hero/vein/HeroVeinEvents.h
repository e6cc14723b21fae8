/*
 * Declares the global events that tell of changed vein and boss data.
 */
#pragma once

#include "core/base/EventDispatcher.h"

EVENT(UpdateDragonDestinyInfo)
EVENT(UpdateDragonBossId)
