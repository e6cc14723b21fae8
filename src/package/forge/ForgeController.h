#pragma once

#include "core/mvc/BaseController.h"
#include "package/forge/ForgeScreens.h"

class ForgeModel;

/// The forge, where the player turns what he holds into something better.
class ForgeController : public Controller<ForgeController, ForgeModel> {
public:
    /// Opens the forge on that tab, or turns the open forge to it.
    void onOpenView(ForgeTabIndex tab = ForgeTabIndex::Equip);
    void openRecordView();
    void openGemTipsView(const GemTipsArgs& args);

    void reqForgeRecords();
    // Whoever calls these has checked materials, coins and levels.
    void reqForgeEquip(int targetTid, Amount count);
    void reqForgeAllEquip(int subType);
    void reqForgeRune(const std::vector<ItemId>& runes);
    void reqForgeGetSmeltAward();
    void reqForgeGodEquip(const std::vector<ItemId>& treasures, const AttrValues& keptAttrs);
    void reqForgeGem(const std::vector<ItemId>& gems);
    void reqGemDecompose(const ItemId& gem);
    void reqForgeMagicStone(const std::vector<ItemId>& stones);
    /// The answer asks the player whether to go ahead.
    void reqForgeAllFuShiPreview();
    void reqForgeAllFuShi();

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
};
