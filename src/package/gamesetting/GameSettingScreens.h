/*
 * Names the four settings screens for registering and opening them.
 */
#pragma once

#include "core/ui/Screen.h"

SCREEN(GameSettingView)
SCREEN(GameSettingAudioView)
SCREEN(GameSettingSystemView)
SCREEN(GameSettingTimescaleView)
