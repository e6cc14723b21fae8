#pragma once

namespace VideoDefine {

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

}  // namespace VideoDefine

using VideoDefine::TeamVideoFunType;
