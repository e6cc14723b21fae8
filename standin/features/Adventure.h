#pragma once

#include "package/adventure/AdventureProtocol.h"
#include "package/adventure/AdventureTables.h"
#include "standin/Tables.h"

// An account's adventure, for the files that make it: the floor with its heroes, and what waits on the cells.
namespace standin {

class Session;

struct Adventure {
    SC_ADVENTURE_INFO info;
    /// The shop's goods have small ids, those of a called merchant ids from 200 up, and a cell's the hundreds between.
    std::vector<AdventureGoodsInfoVo> goods;
    int merchants = 0;
    AttrValues attrs;

    AdventureGrid* gridAt(int gridId) { return findBy(info.grids, &AdventureGrid::grid_id, gridId); }
    AdventureHeroInfoVo* fighter() { return findBy(info.heroes, &AdventureHeroInfoVo::id, info.chooseHeroId); }
    AdventureBlessingInfoVo& blessing(AdventureDefine::BlessingType type) {
        return *findBy(info.blessings, &AdventureBlessingInfoVo::type, type);
    }
};

/// Begun at the first look.
Adventure& adventureOf(Session& session);

/// The value of a cell's parameter, which is added if there is none.
Amount& paramOf(AdventureGrid& grid, AdventureDefine::EventParamKey key);

/// Some for a merchant; the first id decides which.
std::vector<AdventureGoodsInfoVo> makeGoods(int firstId);

// Each tells the client.
void sendGrid(Session& session, const AdventureGrid& grid);
void complete(Session& session, AdventureGrid& grid);
/// The cells around this one can be reached from now on.
void openWays(Session& session, int gridId);
void addBlessing(Session& session, AdventureDefine::BlessingType type, int count);

}  // namespace standin
