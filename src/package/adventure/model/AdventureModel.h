#pragma once

#include "core/mvc/BaseModel.h"
#include "package/adventure/AdventureTables.h"
#include "package/adventure/model/AdventureInfoVo.h"

struct AdventureTargetState;

struct AdventureOption {
    /// Its number for the server.
    int index = 0;
    const AdventureOptionCfg* cfg = nullptr;
};

/// The adventure floors, and what the hub of the exploration modes tells of them all. Changes that come before the
/// whole adventure are dropped.
class AdventureModel : public BaseModel {
public:
    void parseAdventureInfo(const SC_ADVENTURE_INFO& info);
    void parseAdventureFloorUpdate(int floor);
    void parseAdventureKillNumUpdate(int killNum);
    void parseAdventureChooseHeroUpdate(const HeroId& heroId);
    void parseAdventureGridInfoUpdate(const std::vector<AdventureGrid>& grids);
    void parseAdventureBlessingInfoUpdate(const std::vector<AdventureBlessingInfoVo>& blessings);
    void parseAdventureHeroInfoUpdate(const std::vector<AdventureHeroInfoVo>& heroes);
    void parseAdventureTargetAwardUpdate(const std::vector<AdventureTargetState>& awards);
    void parseAdventureSkipBattle(AdventureDefine::SkipState state);
    void parseAdventureShopInfo(std::vector<AdventureGoodsInfoVo> goods);
    void parseAdventureShopInfoUpdate(const std::vector<AdventureGoodsInfoVo>& goods);

    /// Null before the server has told of it.
    const AdventureInfoVo* getAdventureInfoVo() const { return _info ? &*_info : nullptr; }
    bool isChoosedHeroList() const { return _info && !_info->heroList.empty(); }
    bool isAllHeroDead() const;
    HeroId getChooseHeroId() const { return _info ? _info->chooseHeroId : HeroId(); }
    bool hasTargetAwardCanGet() const;
    bool isGotAllTargetAward() const;
    /// The last boss is beaten.
    bool isPassAllLevel() const;
    int getMaxFloor() const;
    /// The cells of the guards that a blessing can kill.
    std::vector<Ref<AdventureGridInfoVo>> getCurFloorMonsterList() const;

    /// The highest id first.
    const std::vector<AdventureGoodsInfoVo>& getAdventureGoodsList() const { return _goodsList; }

    /// As they are shown; none for an unknown question.
    std::vector<AdventureOption> getOptionList(int questionId);
    /// The order in which each question's options have been shown since the client started. All questions are stirred,
    /// or none, as suits the floor on which the first was read.
    struct OptionOrders {
        std::optional<int> floor;
        std::map<int, std::vector<int>> byQuestion;
    };
    OptionOrders takeOptionOrders() { return std::exchange(_optionOrders, {}); }
    void setOptionOrders(OptionOrders orders) { _optionOrders = std::move(orders); }

    /// While the player waits for a cell to change, its award flashes.
    void setIsShowEventAward(bool isShown) { _isShowEventAward = isShown; }
    bool getIsShowEventAward() const { return _isShowEventAward; }

    // Over all the modes of the hub.
    bool getIsBattling() const;
    bool getHasRedPt() const;
    bool getTypeHasRedPt(AdventureDefine::ExploreViewIndex mode) const;

private:
    std::optional<AdventureInfoVo> _info;
    std::vector<AdventureGoodsInfoVo> _goodsList;
    OptionOrders _optionOrders;
    bool _isShowEventAward = false;
};

/// Notes what has been bought, and adds goods that are new.
void updateGoods(std::vector<AdventureGoodsInfoVo>& goods, const std::vector<AdventureGoodsInfoVo>& changed);
