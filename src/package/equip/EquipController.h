#pragma once

#include "core/mvc/BaseController.h"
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
    void openHolyEquipTips(const HolyEquipTipsArgs& args);
    /// Runs `proceed`, after a warning if the change would disturb a plan or another hero.
    void checkChangeHolyEquipManage(const Callback<>& proceed, const HolyPlanChange& change);
};
