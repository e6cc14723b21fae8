#pragma once

#include "package/props/ItemRecords.h"
#include "package/props/MagicStoneTables.h"

// Magic stones.
namespace standin {

const MagicStoneCfg* findStoneRow(int tid, int level);
/// A fresh stone with attributes in the middle of their ranges. `pick` chooses which.
ServerItem carveStone(int tid, int pick);

}  // namespace standin
