#pragma once

#include "core/ui/Screen.h"
#include "package/viewmaster/Tab.h"

class MailVo;

SCREEN(MailView, TabArgs<>)
SCREEN(MailListView)
SCREEN(MailNoticeView)
SCREEN(MailContentView, Ref<MailVo>)
