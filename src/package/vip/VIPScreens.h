#pragma once

#include "package/viewmaster/Tab.h"

/// Its tabs are those of `VIPTab`.
SCREEN(VIPView, TabArgs<>)
SCREEN(VIPRechargeView)
SCREEN(VIPLevelView)
SCREEN(VIPDailyGiftView)
SCREEN(VIPPrivilegeView)

SCREEN(PaySuccessView)
