#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/common/GameTypes.h"
#include "package/common/RequestMark.h"

class AdventureModel;
struct SC_ADVENTURE_ATTR_BUFF_INFO;
struct SC_ADVENTURE_INFO;

namespace AdventureDefine {
enum class BlessingType;
enum class EventParamKey;
}  // namespace AdventureDefine

/// The entry point of adventure floors.
class AdventureController : public Controller<AdventureController, AdventureModel> {
public:
    /// Goes on with a fight that still runs.
    void openGodView();
    void openShopView();
    std::optional<FeatureState> getAdventureState() const;

    void reqAdventureChooseHeroList(const std::vector<HeroId>& heroIds);
    void reqAdventureChooseHero(const HeroId& heroId);
    /// Explores a cell, or does there whatever needs no choice: fights, takes the key, opens the box.
    void reqAdventureGridOperate(int gridId);
    /// The same with a choice: an option, or a stake.
    void reqAdventureGridOperate(int gridId, AdventureDefine::EventParamKey key, int choice);
    void reqAdventureHeal(const HeroId& heroId);
    void reqAdventurePoison(int gridId);
    void reqAdventureMerchant();
    void reqBuyPoison(Amount count);
    void reqAdventureBuyGoods(int goodsId);
    void reqAdventureAttrBuffInfo();
    void reqAdventureGetTargetAward();
    void reqAdventureEnterNext();
    /// Switches the skipping of fights on or off.
    void reqAdventureSkipBattle();

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void backLogin() override;
    void onSCAdventureInfo(const SC_ADVENTURE_INFO& packet);
    void onSCAdventureAttrBuffInfo(const SC_ADVENTURE_ATTR_BUFF_INFO& packet);
    void closeAllView();

    /// Of the cell that was tapped last. A second tap would already do what the first has only revealed.
    RequestMark _operating;
    int _operatedGrid = 0;
    /// A second tap would spend another bell.
    RequestMark _summoning;
};
