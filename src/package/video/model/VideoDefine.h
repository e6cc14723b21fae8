#pragma once

namespace VideoDefine {

/// The public lists of the record hall, in the order of its tabs.
enum class VideoIndex {
    NewHero = 1,
    WeekHot,
    Arena,
    Champion,
    Compare,
    GuildWar,
    ArenaLadder,
    UncommonStep,
};

/// The kinds of battle list.
enum class TeamVideoFunType {
    VideoHouse = 1,
    Collect = 2,
    SelfList = 3,
    Uncommon = 4,
    Tianti = 5,
    TeamArena = 6,
    Dianfeng = 7,
    Jz = 8,
    BlackDragon = 9,
    Lshy = 10,
    EquityPvp = 11,
    DragonDestiny = 12,
};

/// What a player does with a record.
enum class VideoAction { Collect = 1, Drop, Like };

}  // namespace VideoDefine

using VideoDefine::TeamVideoFunType;
using VideoDefine::VideoAction;
using VideoDefine::VideoIndex;
