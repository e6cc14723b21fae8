#pragma once

#include "core/base/EventDispatcher.h"

struct MainUIEntryChange {
    int funcId = 0;
};

EVENT(MainUI_Update_Func)
EVENT(MainUI_Activity_Update_Red)
/// The red dot of one entry may have changed.
EVENT(MainUI_Top_Fun_Red_Update, MainUIEntryChange)
EVENT(MainUI_Update_GM)
/// Whether the chat strip shows.
EVENT(UPDATE_MAIN_CHAT_VIEW_VISIBLE, bool)

// The payload is the help tip's kind.
EVENT(MainUI_AddHelpTip, int)
EVENT(MainUI_RemoveHelpTip, int)

struct MainUIHelpTipChange {
    /// The tip that was added, and the one that was removed; 0 is none.
    int id = 0, delId = 0;
};
EVENT(MainUI_UpdateHelpTip, MainUIHelpTipChange)
/// The city has come into view.
EVENT(UpdateMainBottomBtnState)
