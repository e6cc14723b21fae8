/*
 * Stores what is reported about the excursions and announces most of it by global events. A report
 * is written first and its event fired after, so a listener that reads the model back sees the new
 * values. Floors and cell states are merged into what is known, while the guide list, the portal
 * and the extra attributes are replaced whole. The guides are looked up in the config of the floor
 * under siege, so they depend on the progress report having come first.
 */
#include "package/excursion/model/ExcursionModel.h"

#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "package/common/KnownKeys.h"
#include "package/excursion/ExcursionEvents.h"
#include "package/excursion/ExcursionProtocol.h"
#include "package/excursion/model/vo/ExcursionFloorVo.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"

using ExcursionDefine::GridState;

namespace {

std::optional<GridState> stateIn(const ExcursionModel::GridStates& states, int gridId) {
    const GridState* state = findValue(states, gridId);
    return state ? std::optional(*state) : std::nullopt;
}

}  // namespace

void ExcursionModel::parseExcursionFloorProgressInfo(const SC_EXCURSION_FLOOR_PROGRESS_INFO& info) {
    for (const ExcursionProgress& progress : info.floors) {
        Ref<ExcursionFloorVo> floor = getFloorVo(progress.floor);
        // A known floor is updated in place, so those who hold its object see the new counts. A
        // new one goes to the end, which keeps the order of first report.
        if (!floor) floor = _floorList.emplace_back(make<ExcursionFloorVo>());
        floor->parseServerData(progress);
    }
    _doingFloor = info.doingFloor;
    fireGlobalEvent(Event::EXCURSION_FLOOR_INFO_UPDATE);
    fireGlobalEvent(Event::EXCURSION_RED_PT_UPDATE);
}

Ref<ExcursionFloorVo> ExcursionModel::getFloorVo(int floor) const {
    const auto* found = findBy(_floorList, &ExcursionFloorVo::getFloor, floor);
    return found ? *found : nullptr;
}

void ExcursionModel::parseExcursionGridInfo(const std::vector<ExcursionGridState>& grids) {
    for (const ExcursionGridState& grid : grids) {
        // Both maps are written together, so a cell is known to both or to neither.
        _dicGrid[grid.gridId] = grid.state;
        _dicOldGrid[grid.gridId] = grid.oldState;
    }
    fireGlobalEvent(Event::EXCURSION_GRID_INFO_UPDATE);
}

void ExcursionModel::clearDicGrid() {
    // Needed before another city's cells come in: ids are made from positions alone, so cell 10001
    // exists in both cities and its old state would linger. No event goes out.
    _dicGrid.clear();
    _dicOldGrid.clear();
}

std::optional<GridState> ExcursionModel::getGridState(int gridId) const {
    return stateIn(_dicGrid, gridId);
}

std::optional<GridState> ExcursionModel::getOldGridState(int gridId) const {
    return stateIn(_dicOldGrid, gridId);
}

void ExcursionModel::setPlayerGrid(int gridId, Vec2 map) {
    _playerGridId = gridId;
    _map = map;
}

bool ExcursionModel::hasExcursionRedPt() const {
    if (!_isShowRedPt) return false;
    const int stage = OnHookController::get().getModel().getCurLevel();
    return std::ranges::any_of(_floorList, [stage](const Ref<ExcursionFloorVo>& floor) {
        // A city counts if its config exists, the stage has passed its `story_level` (level 20
        // needs stage 21) and boxes are left, say 3 of 5 taken. One such city is enough.
        const auto city = ConfigManager::getExcursionCfg(floor->getFloor());
        return city && city->isUnlocked(stage) && floor->getBoxGotNum() < floor->getBoxTotalNum();
    });
}

void ExcursionModel::setIsShowRedPt(bool isShown) {
    // Setting the same value again fires nothing, so views may call this each time they open.
    if (std::exchange(_isShowRedPt, isShown) != isShown) fireGlobalEvent(Event::EXCURSION_RED_PT_UPDATE);
}

void ExcursionModel::parseExcursionGuideInfo(std::vector<int> gridIds) {
    _guideGridIdList = std::move(gridIds);
    // The new list starts afresh: a guide that has played plays again if its cell is still listed.
    _playedGuides.clear();
}

bool ExcursionModel::isGuiding(int gridId) const {
    return contains(_guideGridIdList, gridId);
}

const ExcursionGuideCfg* ExcursionModel::findGuide(int gridId) const {
    const auto city = ConfigManager::getExcursionCfg(_doingFloor);
    // Null both for a floor without config and for a cell without a guide.
    return city ? findBy(city->guide_list, &ExcursionGuideCfg::getGridId, gridId) : nullptr;
}

const ExcursionGuideCfg* ExcursionModel::findNextAutoGuide() const {
    const auto city = ConfigManager::getExcursionCfg(_doingFloor);
    if (!city) return nullptr;
    // The order of the reported list decides which guide comes next, not that of the config.
    // Played ones are passed over, so without notePlayedGuide the same guide would be returned
    // again.
    for (const int gridId : _guideGridIdList) {
        if (_playedGuides.contains(gridId)) continue;
        const auto* guide = findIf(city->guide_list, [gridId](const ExcursionGuideCfg& row) {
            // Both conditions are tested on the row, so a guide to be tapped on the same cell does
            // not hide one that plays by itself.
            return row.getGridId() == gridId && row.playsByItself();
        });
        if (guide) return guide;
    }
    return nullptr;
}

void ExcursionModel::parseExcursionPortalInfo(ExcursionDefine::PortalId id) {
    _portalId = id;
    fireGlobalEvent(Event::EXCURSION_PORTAL_INFO_UPDATE);
}

void ExcursionModel::parseExcursionMonsterExtraAttr(const AttrValues& attrs) {
    _gridAttrList = knownAttrs(attrs);
    fireGlobalEvent(Event::EXCURSION_MONSTER_EXTRA_ATTR);
}
