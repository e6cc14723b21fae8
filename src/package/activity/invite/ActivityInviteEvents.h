/*
 * Ties the event that the invite code page hears to the packet it carries.
 */
#pragma once

#include "core/base/EventDispatcher.h"
#include "package/activity/invite/ActivityInviteProtocol.h"

EVENT(UpdateInviteCodeInfo, SC_REFERRAL_CODE_INFO)
