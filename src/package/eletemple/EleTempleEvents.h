/*
 * Names the event that opens the temple and those its model fires.
 */
#pragma once

#include "core/base/EventDispatcher.h"

EVENT(OpenEleTempleView)
EVENT(EleTempleServerDataInit)
EVENT(EleTempleCountChange)
EVENT(EleTempleDupProgressChange)
