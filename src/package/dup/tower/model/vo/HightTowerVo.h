#pragma once

#include "package/dup/tower/model/vo/HightTowerRecords.h"
#include "package/dup/tower/model/vo/TowerVo.h"

struct SC_HIGH_TOWER_INFO;

/// Whether a list of the server replaces the one before, or only what it names.
enum class ListChange { Whole, Part };

/// The player's progress in the high tower, with its masters and its shop.
class HightTowerVo : public TowerVo {
public:
    HightTowerVo();

    void parseServerData(const SC_HIGH_TOWER_INFO& packet);
    void updatePassList(const std::vector<TypeValue>& stars, ListChange change);
    void updateStarInfo(const std::vector<ServerAwardState>& awards, ListChange change);
    void updateShopList(const std::vector<HightTowerGoodVo>& goods, ListChange change);
    /// Nobody stops being a master but for the next one.
    void updateMasterInfo(const std::vector<HightTowerMasterVo>& masters);

    /// In all, as the server counts them.
    int getTotalStarNum() const { return getReached(); }
    /// Of that floor.
    int getPassStarNumById(int floor) const;
    /// Whether some cleared floor lacks stars.
    bool lacksStars() const;
    /// The cleared floors that have just so many stars.
    std::vector<int> getFloorsWithStars(int stars) const;
    /// Null for a floor without one.
    const HightTowerMasterVo* getMaster(int floor) const;

    bool hasAward() const override;

    /// A tab of the shop: the next goods that the player lacks stars for, and then those that he can buy.
    std::vector<HightTowerGoodVo> getShopList(HightTowerGoodVo::Limit limit) const;

private:
    /// By floor.
    std::map<int, int> _stars;
    std::map<int, HightTowerMasterVo> _masters;
    /// In the server's order.
    std::vector<HightTowerGoodVo> _shop;
};
