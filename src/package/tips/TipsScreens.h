/*
 * Declares the arguments that each screen of this feature is opened with, and ties the two
 * together with SCREEN. Callers fill these structs with braced lists, often by position, as in
 * {tid, options}, so moving or inserting a field changes what those lists mean. Fields left out of
 * a list take the defaults given here.
 */
#pragma once

#include "base/Geometry.h"
#include "core/ui/Screen.h"
#include "package/props/PropsDefine.h"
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
// The five dialogs share one struct, so a caller can change the layer or the look by changing only
// the screen id.
SCREEN(TipsMessageView, TipsDialogArgs)
SCREEN(TipsMessageLowHierarchyView, TipsDialogArgs)
SCREEN(TipsSystemView, TipsDialogArgs)
SCREEN(TipsQuitView, TipsDialogArgs)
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
    // Decides which of the next two fields is read: battleId for Battle, taskId for Chat.
    TipsDefine::ShareType type = TipsDefine::ShareType::Battle;
    BattleId battleId;
    int taskId = 0;
    /// On the screen; the menu's lower left corner goes there.
    Vec2 position;
    // The candidates, in the order of their buttons. The menu itself leaves out those that the
    // player may not use.
    std::vector<ShareChannelType> channels = {ShareChannelType::guild, ShareChannelType::world,
                                              ShareChannelType::cross};
};
SCREEN(ShareBattleView, ShareMenuArgs)

struct TipsSellItemArgs {
    Ref<ItemVo> itemVo;
};
SCREEN(TipsSellItemView, TipsSellItemArgs)

struct ItemTipsArgs {
    int tid = 0;
    ItemTipsOptions options;
};
SCREEN(TipsItemView, ItemTipsArgs)
SCREEN(TipsSkillFashionView, ItemTipsArgs)
SCREEN(TipsSkillFahionItemView, ItemTipsArgs)

struct FragmentTipsArgs {
    /// A stack of the main bag.
    ItemId id;
};
SCREEN(TipsFragmentView, FragmentTipsArgs)
SCREEN(TipsViceFragmentView, FragmentTipsArgs)

struct ViceTipsArgs {
    Ref<ItemVo> item;
    bool isShowBtn = false;
};
SCREEN(TipsViceView, ViceTipsArgs)

struct HeroCompondArgs {
    int tid = 0;
    /// By default the template's first.
    std::optional<int> star;
};
SCREEN(TipHeroCompondView, HeroCompondArgs)

struct AwardPreviewArgs {
    ItemCounts awards;
    std::string caption;
    ITEM_AWARD_STATE state = ITEM_AWARD_STATE::NotGet;
};
SCREEN(AwardPreview, AwardPreviewArgs)
SCREEN(DragonBlesssPreview, ItemCounts)
