#pragma once

#include "core/mvc/BaseController.h"
#include "package/bag/BagDefine.h"
#include "package/common/RequestMark.h"
#include "package/equip/EquipArgs.h"

class EquipModel;
struct SC_GET_GOD_RECAST_INFO;
struct SC_ONE_KEY_SELL_PREVIEW;
struct SC_SAVE_GOD_RECAST_INFO;

/// The entry point of equipment.
class EquipController : public Controller<EquipController, EquipModel> {
public:
    // Slots count from 1.
    void openEquipTips(const EquipTipsArgs& args);
    void openEquipChangeView(const HeroId& heroId, int slot, int wornTid = 0);

    void openHolyEquipLibraryView();
    void openHolyEquipTips(const HolyEquipTipsArgs& args);
    /// `held` is what the slot holds now.
    void openHolyEquipChangeView(const HeroId& heroId, int slot, const ItemId& held = {});
    void openHolyEquipManageChangeView(int planId, int slot, const ItemId& held = {});
    /// For a piece in the bag there is neither a hero nor a slot.
    void openHolyEquipSwitchView(const HeroId& heroId, int slot, const ItemId& itemId);
    /// The bulk sale of holy equipment, or of war flags.
    void openHolyEquipSellChooseView(bool isFlag);

    /// Runs `proceed`, after a warning if the change would disturb a loadout or another hero.
    void checkChangeHolyEquipManage(const Callback<>& proceed, const HolyPlanChange& change);
    /// Silences that warning until the day ends, or lets it speak again.
    static void setIsPlanWarningOff(bool isOff);

    // Holy equipment.
    void CSSetGodEquip(const HeroId& heroId, int pos, const ItemId& itemId);
    void CSUnsetGodEquip(const HeroId& heroId, int pos);
    void CSOneKeyUnset(const HeroId& heroId);
    /// The answer opens the recast screen.
    void CSGetGodRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    /// The answer only renews that screen, if it is still open.
    void refreshGodRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    void CSGodRecast(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId, const std::vector<int>& keptAttrs);
    void CSSaveGodRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    void CSSellGodPreview(const ItemId& itemId);
    void CSSellGod(const ItemId& itemId);
    void CSOneKeySellPreview(const std::vector<int>& stars, const std::vector<int>& steps);
    void CSOneKeySell(const std::vector<int>& stars, const std::vector<int>& steps);
    void reqSwitchGodEquip(const HeroId& heroId, int slot, const ItemId& itemId, int targetTid);

    // Its loadouts. A change that would disturb another waits for the player's consent.
    void CSSetManagerInfo(int planId, int pos, const ItemId& itemId);
    void CSUnsetManagerInfo(int planId, int pos);
    void CSSetManagerName(int planId, const std::string& name);
    void CSSaveHeroManager(const HeroId& heroId, int planId);
    void CSUseGodManager(int planId, const HeroId& heroId);
    void CSUnlockGodManager(int planNumber);

private:
    void registerSocketHandler() override;
    void onSCGetGodRecastInfo(const SC_GET_GOD_RECAST_INFO& packet);
    void onSCSaveGodRecastInfo(const SC_SAVE_GOD_RECAST_INFO& packet);
    void onSCOneKeySellPreview(const SC_ONE_KEY_SELL_PREVIEW& packet);

    /// Of a sale of these stars and steps.
    RequestAbout<std::pair<std::vector<int>, std::vector<int>>> _preview;
};
