#pragma once

#include "base/Json.h"
#include "package/common/FighterRecord.h"
#include "package/excursion/model/ExcursionDefine.h"

/// A hero of a monster's line-up as it is now, or a mercenary.
using ExcursionHero = FighterRecord;

enum class ExcursionSiege {
    /// Begins one, or goes back into the one under way.
    Enter = 1,
    End = 2,
};

struct CS_EXCURSION_SIEGE {
    int floor = 0;
    ExcursionSiege mode{};
    PACKET(CS_EXCURSION_SIEGE, 58001, floor, mode)
};
struct SC_EXCURSION_SIEGE {
    int floor = 0;
    /// What has happened.
    ExcursionSiege result{};
    PACKET(SC_EXCURSION_SIEGE, 58002, floor, result)
};

struct ExcursionProgress {
    int floor = 0, boxGotNum = 0, boxTotalNum = 0;
    FIELDS(floor, boxGotNum, boxTotalNum)
};
struct SC_EXCURSION_FLOOR_PROGRESS_INFO {
    Columns<ExcursionProgress> floors;
    /// Under siege; 0 for none.
    int doingFloor = 0;
    PACKET(SC_EXCURSION_FLOOR_PROGRESS_INFO, 58003, floors, doingFloor)
};

struct ExcursionGridState {
    int gridId = 0;
    ExcursionDefine::GridState oldState{}, state{};
    FIELDS(gridId, oldState, state)
};
struct SC_EXCURSION_GRID_INFO {
    Columns<ExcursionGridState> grids;
    PACKET(SC_EXCURSION_GRID_INFO, 58004, grids)
};

struct CS_EXCURSION_GRID_DETAIL_INFO {
    int gridId = 0;
    PACKET(CS_EXCURSION_GRID_DETAIL_INFO, 58005, gridId)
};
struct SC_EXCURSION_GRID_DETAIL_INFO {
    int gridId = 0;
    ExcursionDefine::ObjectType elementType{};
    std::vector<ExcursionHero> heroes;
    /// The trophies to choose from.
    std::vector<int> buffIds;
    PACKET(SC_EXCURSION_GRID_DETAIL_INFO, 58006, gridId, elementType, heroes, buffIds)
};

struct CS_EXCURSION_GRID_OPERATE {
    int gridId = 0;
    std::vector<ExcursionDefine::GridOperateKey> keys;
    /// One for each key: a trophy's number, or the id of a mercenary.
    std::vector<Json> values;
    PACKET(CS_EXCURSION_GRID_OPERATE, 58007, gridId, keys, values)
};
struct SC_EXCURSION_GRID_OPERATE {
    int gridId = 0;
    ExcursionDefine::ObjectType elementType{};
    PACKET(SC_EXCURSION_GRID_OPERATE, 58008, gridId, elementType)
};

struct CS_EXCURSION_BUFF_DATA {
    PACKET(CS_EXCURSION_BUFF_DATA, 58009)
};
/// The trophies held.
struct SC_EXCURSION_BUFF_DATA {
    std::vector<int> buffIds;
    PACKET(SC_EXCURSION_BUFF_DATA, 58010, buffIds)
};

struct CS_EXCURSION_SYNC_PLAYER_GRID {
    int gridId = 0;
    /// How far the map is scrolled.
    double mapX = 0, mapY = 0;
    PACKET(CS_EXCURSION_SYNC_PLAYER_GRID, 58011, gridId, mapX, mapY)
};
struct SC_EXCURSION_PLAYER_GRID {
    int gridId = 0;
    double mapX = 0, mapY = 0;
    PACKET(SC_EXCURSION_PLAYER_GRID, 58012, gridId, mapX, mapY)
};

/// Tells which guides the player has seen.
struct CS_EXCURSION_GUIDE {
    std::vector<int> gridIds;
    PACKET(CS_EXCURSION_GUIDE, 58013, gridIds)
};
struct SC_EXCURSION_GUIDE_INFO {
    std::vector<int> gridIds;
    PACKET(SC_EXCURSION_GUIDE_INFO, 58014, gridIds)
};

struct SC_EXCURSION_PORTAL_INFO {
    ExcursionDefine::PortalId portalId{};
    PACKET(SC_EXCURSION_PORTAL_INFO, 58015, portalId)
};
struct SC_EXCURSION_MONSTER_EXTRA_ATTR {
    Columns<AttrValue> attrs;
    PACKET(SC_EXCURSION_MONSTER_EXTRA_ATTR, 58016, attrs)
};
