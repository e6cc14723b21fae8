#pragma once

#include <string>

#include "base/Callback.h"
#include "package/common/GameTypes.h"

/// Where a link in a dialog's message leads.
enum class TipsElementClickType { example = 1, JumpToBagChip, JumpToEleSpecial };

enum class ShareChannelType { guild = 1, world, cross };

namespace TipsDefine {
/// What the share menu shares: a battle record, or a task to the chat.
enum class ShareType { Battle = 1, Chat };
}  // namespace TipsDefine

/// What a confirmation may have besides its message and the action of its OK button. An empty text keeps the default.
struct TipsDialogOptions {
    std::string title, okLabel, cancelLabel;
    bool isShowCancel = true;
    Callback<> cancelCallBack;
    bool isShowClose = false;
    /// OK is disabled while its label counts down from this number to 1.
    int disableSecond = 0;
    /// Picks another background and underline; 0 for the usual ones.
    int bgType = 0;
    /// OK and cancel leave the dialog open.
    bool forceOpen = false;
};

struct TipsLinkOptions {
    /// "#139020"; by default the colour of the text around it.
    std::string color;
    bool sameLine = false;
};

struct ItemTipsOptions {
    /// The tip may offer actions.
    bool isShowBtn = false;
    /// The action of its use button.
    Callback<> callback;
    /// The player's stack; null when only the template is shown.
    Ref<ItemVo> itemVo;
    /// Only what lies in the bag can be sold.
    bool isInBag = true;
};

/// A section of the rule panel; `[heading, text]` in a system parameter.
struct RuleSection {
    TextId heading, text;
    FIELDS(heading, text)
};
using RuleSections = std::vector<RuleSection>;
