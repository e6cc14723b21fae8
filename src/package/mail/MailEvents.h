#pragma once

#include "core/base/EventDispatcher.h"

EVENT(MAIL_OPEN_VIEW)
EVENT(MAIL_UNREAD_NUM_UPDATE)
