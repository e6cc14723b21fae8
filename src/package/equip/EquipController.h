#pragma once

#include "core/mvc/BaseController.h"
#include "package/bag/BagDefine.h"
#include "package/common/GameTypes.h"

class EquipModel;

struct EquipTipsArgs {
    int tid = 0;
    /// The wearer.
    Ref<HeroVo> vo;
    std::string btnLabel1;
    Callback<> btnCallback1;
    std::string btnLabel2;
    Callback<> btnCallback2;
    bool isPeachSwornHero = false;
};

/// Where a piece of holy equipment is looked at, which decides the buttons of its tips.
enum class HolyEquipSource { Preview, Worn, Bag, Plan, Information };

struct HolyEquipTipsArgs {
    ItemId id;
    int tid = 0;
    HolyEquipSource source = HolyEquipSource::Preview;
    Ref<HeroVo> heroVo;
    Callback<> changeCB, putOffCB;
    Ref<ItemVo> itemVo;
    bool isSwornPreview = false;
};

struct HolyPlanChange {
    enum class Mode { SetPosition = 1, SaveFromHero, PutOnHero };

    int planId = 0;
    int position = 0;
    ItemId itemId;
    HeroId heroId;
    Mode mode = Mode::SetPosition;
};

/// The entry point of equipment.
class EquipController : public Controller<EquipController, EquipModel> {
public:
    void openHolyEquipLibraryView();
    /// The bulk sale of holy equipment, or of war flags.
    void openHolyEquipSellChooseView(bool isFlag);

    void openEquipTips(const EquipTipsArgs& args);
    /// Slots count from 1.
    void openEquipChangeView(const HeroId& heroId, int slot, int wornTid = 0);
    void openHolyEquipChangeView(const HeroId& heroId, int slot);
    void openHolyEquipTips(const HolyEquipTipsArgs& args);
    /// Runs `proceed`, after a warning if the change would disturb a plan or another hero.
    void checkChangeHolyEquipManage(const Callback<>& proceed, const HolyPlanChange& change);

    // Holy equipment. A change that would disturb a loadout plan waits for the player's consent.
    void CSSetGodEquip(const HeroId& heroId, int pos, const ItemId& itemId);
    void CSUnsetGodEquip(const HeroId& heroId, int pos);
    void CSOneKeyUnset(const HeroId& heroId);
    void CSGetGodRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    void CSGodRecast(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId, const std::vector<int>& keptAttrs);
    void CSSaveGodRecastInfo(BAG_TYPE bagType, const ItemId& itemId, const HeroId& heroId);
    void CSSellGodPreview(const ItemId& itemId);
    void CSSellGod(const ItemId& itemId);
    void CSOneKeySellPreview(const std::vector<int>& stars, const std::vector<int>& steps);
    void CSOneKeySell(const std::vector<int>& stars, const std::vector<int>& steps);
    void CSSetManagerInfo(int planId, int pos, const ItemId& itemId);
    void CSUnsetManagerInfo(int planId, int pos);
    void CSSetManagerName(int planId, const std::string& name);
    void CSSaveHeroManager(const HeroId& heroId, int planId);
    void CSUseGodManager(int planId, const HeroId& heroId);
    void CSUnlockGodManager(int planNumber);

private:
    void registerSocketHandler() override;
};
