#pragma once

#include <map>

#include "base/Object.h"
#include "package/adventure/AdventureRecords.h"

struct SC_ADVENTURE_INFO;

/// One cell of the floor. Updates change it in place, so the dialog that it has opened follows them.
class AdventureGridInfoVo : public Object {
public:
    explicit AdventureGridInfoVo(const AdventureGrid& grid) { update(grid); }
    void update(const AdventureGrid& grid);

    int getGridId() const { return _grid.grid_id; }
    AdventureDefine::GridState getState() const { return _grid.state; }
    AdventureDefine::EventType getEventType() const { return _grid.event_type; }
    const AdventureHeroInfoVo& getMonsterInfoVo() const { return _grid.monster_info; }
    /// Empty until the player has looked.
    const std::vector<AdventureGoodsInfoVo>& getMysteryShopList() const { return _grid.mystery_shop_list; }

    std::optional<Amount> getEventParamValueByKey(AdventureDefine::EventParamKey key) const;
    /// For the next question, which shows nothing of the last answer.
    void resetRightOptionParam() { _params.erase(AdventureDefine::EventParamKey::RightOption); }

private:
    AdventureGrid _grid;
    std::map<AdventureDefine::EventParamKey, Amount> _params;
};

/// The adventure as the server has last told it.
struct AdventureInfoVo {
    explicit AdventureInfoVo(const SC_ADVENTURE_INFO& info);

    int floor = 0;
    std::int64_t resetTime = 0;
    int killNum = 0;
    /// Who fights.
    HeroId chooseHeroId;
    AdventureDefine::SkipState skipState{};
    std::vector<Ref<AdventureGridInfoVo>> gridList;
    std::vector<AdventureBlessingInfoVo> blessings;
    std::vector<AdventureHeroInfoVo> heroList;
    /// The claimed ones last; of equals, the nearest first.
    std::vector<ServerAwardState> targetAwardList;

    // Each null when there is none.
    Ref<AdventureGridInfoVo> getGridInfoVo(int gridId) const;
    const AdventureHeroInfoVo* getHeroInfoVo(const HeroId& id) const;
    const AdventureBlessingInfoVo* getBlessingInfoVo(AdventureDefine::BlessingType type) const;

    void sortTargetAwards();
    /// The next award's count of kills or, beyond all of them, the highest.
    int getCurMaxKillNum() const;
    int getMaxKillNum() const;
};
