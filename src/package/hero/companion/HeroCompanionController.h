#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/AttrMap.h"
#include "package/common/RequestMark.h"

class HeroCompanionModel;
class TotemVo;
struct SC_SELL_ALL_FLAG_PREVIEW;
struct SC_SELL_ALL_VICE_PREVIEW;

/// What stands beside a hero: a totem, a war flag and a vice general.
class HeroCompanionController : public Controller<HeroCompanionController, HeroCompanionModel> {
public:
    void openTotemListView(const Ref<HeroVo>& hero);
    void openTotemDetailView(const Ref<TotemVo>& totem, bool isSwornStage = false);
    void openTotemUpView(const Ref<TotemVo>& totem);
    void openFlagListView(const HeroId& heroId);
    void openFlagAtlasView();
    void openFlagWashView(const Ref<ItemVo>& flag);
    void openFlagUpView(const Ref<ItemVo>& flag);
    void openFlagAttrTipsView(const AttrMap& attrs);

    // War flags. A worn one is named by its wearer, one in the bag by its item.
    /// No item takes the flag off.
    void reqFlagPuton(const HeroId& heroId, int pos, const ItemId& itemId);
    void reqFlagUp(const ItemId& itemId, const HeroId& heroId, int pos);
    void reqFlagWash(const ItemId& itemId, const HeroId& heroId, int pos, const std::vector<int>& keptAttrs = {});
    void reqFlagWashSave(const ItemId& itemId, const HeroId& heroId, int pos);
    void reqFlagSellPreview(const ItemId& itemId);
    void reqFlagSell(const ItemId& itemId);
    void reqFlagAllSellPreview(const std::vector<int>& qualities);
    void reqFlagAllSell(const std::vector<int>& qualities);

    // Totems and vice generals. Type 0, or no item, takes one off.
    void reqTotemPuton(const HeroId& heroId, int type);
    void reqTotemLevup(int type);
    void reqTotemResetPreview(int type);
    void reqTotemReset(int type);
    void reqSetHeroVice(const HeroId& heroId, int pos, const ItemId& itemId);
    void reqUpHGradeeroVice(const HeroId& heroId, int pos, const std::vector<ItemId>& materials);
    void reqSellVicePreview(const ItemId& itemId);
    void reqSellHeroVice(const ItemId& itemId);
    void reqSellAllVicePreview(const std::vector<int>& qualities);
    void reqResloveViceHero(const std::vector<int>& qualities);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void registerFlagHandlers();
    void onSCSellAllFlagPreview(const SC_SELL_ALL_FLAG_PREVIEW& packet);
    void onSCSellAllVicePreview(const SC_SELL_ALL_VICE_PREVIEW& packet);

    // Of sales of these qualities.
    RequestAbout<std::vector<int>> _flagPreview, _vicePreview;
};
