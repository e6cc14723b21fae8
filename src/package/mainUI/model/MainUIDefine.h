#pragma once

#include <span>

#include "base/Ids.h"
#include "package/common/FeatureState.h"

namespace MainUIDefine {

/// What the player panel shows beside the coins.
enum Currency { MAINUI_DIAMOND = 1, MAINUI_HEROEXP };

struct BottomButton {
    int function_id, icon, link_id;
};

/// The row left of the expand button, and the column above it.
std::span<const BottomButton> BOTTOM_LEFT_DATA();
std::span<const BottomButton> BOTTOM_TOP_DATA();

/// The kinds of help tip; the payload of `MainUI_AddHelpTip`.
namespace Help_Type {
inline constexpr int GUILD_DUP_CONCENTRATE = 1, GUILD_WAR = 2, GUILD_CONTRIBUTE = 3, GUILD_DUP = 4;
inline constexpr int ENDLESS_SELECT_BUFF = 5, Private_Chat = 6, Beauty = 7, Test = 100, NKTRIALS_SELECT_BUFF = 1001;
}  // namespace Help_Type

struct HelpTypeData {
    int id;
    /// None for the test tip.
    TextId nameId;
    /// A tap also withdraws the tip.
    bool clickRemove;
    void (*clickCallBack)();

    std::string getName() const;
};

/// Logs an id that is not known, and gives null.
const HelpTypeData* findHelpTypeData(int id);

struct TaskGuideRow {
    bool (*isShow)();
    std::optional<FeatureState> (*state)();
};

/// The daily plays. A row's place, from 1, is its key in "task_list_config".
std::span<const TaskGuideRow> Task_Guide_Info();

}  // namespace MainUIDefine
