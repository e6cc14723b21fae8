#pragma once

#include "base/Geometry.h"
#include "core/ui/Screen.h"
#include "package/tips/TipsDefine.h"

struct TipsToastArgs {
    std::string msg;
};
SCREEN(TipsOneMessageView, TipsToastArgs)

struct TipsDialogArgs {
    std::string msg;
    Callback<> okCallBack;
    TipsDialogOptions options;
};
SCREEN(TipsMessageView, TipsDialogArgs)
SCREEN(TipsMessageLowHierarchyView, TipsDialogArgs)
SCREEN(TipsSystemView, TipsDialogArgs)
SCREEN(TipsMessageCheckBoxView, TipsDialogArgs)

struct TipsHelpArgs {
    std::string text;
    /// On the screen; the bubble's upper right corner goes there.
    Vec2 position;
};
SCREEN(TipsHelpView, TipsHelpArgs)

struct TipsRuleArgs {
    std::string title;
    RuleSections sections;
};
SCREEN(TipsRuleView, TipsRuleArgs)

struct ShareMenuArgs {
    TipsDefine::ShareType type = TipsDefine::ShareType::Battle;
    BattleId battleId;
    int taskId = 0;
    /// On the screen; the menu's lower left corner goes there.
    Vec2 position;
    std::vector<ShareChannelType> channels = {ShareChannelType::guild, ShareChannelType::world,
                                              ShareChannelType::cross};
};
SCREEN(ShareBattleView, ShareMenuArgs)

struct TipsSellItemArgs {
    Ref<ItemVo> itemVo;
};
SCREEN(TipsSellItemView, TipsSellItemArgs)
