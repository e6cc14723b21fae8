#pragma once

#include "base/Ref.h"
#include "core/base/EventDispatcher.h"

class MailVo;

EVENT(MAIL_OPEN_VIEW)
EVENT(MAIL_OPEN_CONTENT_VIEW, Ref<MailVo>)

/// Mails have come, changed or gone.
EVENT(MAIL_UPDATE)
/// This mail has been read or emptied.
EVENT(MAIL_STATE_UPDATE, Ref<MailVo>)
EVENT(MAIL_UNREAD_NUM_UPDATE)
