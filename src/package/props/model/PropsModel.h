#pragma once

#include <tuple>

#include "core/mvc/BaseModel.h"
#include "package/props/MagicStoneTables.h"

/// Finds the rows of magic stones.
class PropsModel : public BaseModel {
public:
    void init() override;

    ConfigRow<MagicStoneCfg> getMagicStoneByLv(int stoneTid, int level) const;
    ConfigRow<MagicStoneCfg> getMagicStoneByKind(int quality, int level, int kind) const;
    /// The kind of a stone template; 0 for any other item.
    int getStoneTypeByItemTid(int stoneTid) const;

private:
    std::map<std::pair<int, int>, ConfigRow<MagicStoneCfg>> _magicStone;
    std::map<std::tuple<int, int, int>, ConfigRow<MagicStoneCfg>> _magicStoneByKind;
};
