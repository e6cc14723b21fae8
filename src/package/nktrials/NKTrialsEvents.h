/*
 * Names the events that tell listeners of changes in the trials.
 */
#pragma once

#include "core/base/EventDispatcher.h"

EVENT(JzTrialInfo)
EVENT(JzTrialFightInfo)
EVENT(JzTrialGetAward)
EVENT(JzTrialFriendSupportPanel)
EVENT(JzTrialFriendSupportUpdate)
EVENT(JzTrialDispatchHero)
