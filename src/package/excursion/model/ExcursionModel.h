#pragma once

#include <map>
#include <set>

#include "core/mvc/BaseModel.h"
#include "package/excursion/ExcursionTables.h"

class ExcursionFloorVo;
struct ExcursionGridState;
struct SC_EXCURSION_FLOOR_PROGRESS_INFO;
struct SC_EXCURSION_PLAYER_GRID;

/// The progress of the cities and, of the one under siege, the state of its cells. Each cell has a current state, which
/// decides what it shows and does, and an old one for the changes that last.
class ExcursionModel : public BaseModel {
public:
    using GridStates = std::map<int, ExcursionDefine::GridState>;

    void parseExcursionFloorProgressInfo(const SC_EXCURSION_FLOOR_PROGRESS_INFO& info);
    /// In the order in which they were first reported.
    const std::vector<Ref<ExcursionFloorVo>>& getFloorList() const { return _floorList; }
    /// Null for one that was never reported.
    Ref<ExcursionFloorVo> getFloorVo(int floor) const;
    /// 0 for none.
    int getDoingFloor() const { return _doingFloor; }

    /// The other cells keep their states.
    void parseExcursionGridInfo(const std::vector<ExcursionGridState>& grids);
    void clearDicGrid();
    bool hasGridInfo() const { return !_dicGrid.empty(); }
    const GridStates& getDicGrid() const { return _dicGrid; }
    const GridStates& getDicOldGrid() const { return _dicOldGrid; }
    /// None for a cell that was never reported.
    std::optional<ExcursionDefine::GridState> getGridState(int gridId) const;
    std::optional<ExcursionDefine::GridState> getOldGridState(int gridId) const;

    /// Where the player's figure stopped, and how the map was scrolled.
    void setPlayerGrid(int gridId, Vec2 map);
    int getPlayerGridId() const { return _playerGridId; }
    Vec2 getMapPosition() const { return _map; }

    bool hasExcursionRedPt() const;
    /// Off from the first look at the cities until the next login.
    void setIsShowRedPt(bool isShown);

    void parseExcursionGuideInfo(std::vector<int> gridIds);
    const std::vector<int>& getGuideGridIdList() const { return _guideGridIdList; }
    bool isGuiding(int gridId) const;
    /// Null for a cell without one.
    const ExcursionGuideCfg* findGuide(int gridId) const;
    /// The next guide that plays by itself and has not done so since the list came; null when there is none.
    const ExcursionGuideCfg* findNextAutoGuide() const;
    void notePlayedGuide(int gridId) { _playedGuides.insert(gridId); }

    void parseExcursionPortalInfo(ExcursionDefine::PortalId id);
    ExcursionDefine::PortalId getPortalId() const { return _portalId; }
    void parseExcursionMonsterExtraAttr(const AttrValues& attrs);
    /// What the monsters have besides.
    const AttrValues& getGridAttrList() const { return _gridAttrList; }

private:
    std::vector<Ref<ExcursionFloorVo>> _floorList;
    int _doingFloor = 0;
    GridStates _dicGrid, _dicOldGrid;
    int _playerGridId = 0;
    Vec2 _map;
    bool _isShowRedPt = true;
    std::vector<int> _guideGridIdList;
    std::set<int> _playedGuides;
    ExcursionDefine::PortalId _portalId{};
    AttrValues _gridAttrList;
};
