#pragma once

#include <string>
#include <vector>

#include "package/battle/model/BattleDefine.h"
#include "platform/qx/Fwd.h"

class VideoVo;

struct BattleRecordOptions {
    /// A draw has a mark of its own. Otherwise the right side counts as the winner.
    bool marksDraw = false;
    /// In rich text, in place of the players' names.
    std::string leftName, rightName;
};

/// Fills a row that has the children of "ui/battleRecord.ui", or of "ui/battleSides.ui" with a header and buttons of
/// its own: when the battle was, its two sides with their heroes on the grid, its statistics and its replay.
/// Substitutes show where a side has a `wt_hero11`.
void showBattleRecord(Widget& row, const Ref<VideoVo>& battle, const BattleRecordOptions& options = {});

/// Fills "ui/matchRecord.ui" with the battles of a match: who fought, how many of them the left side won, and a row for
/// each. A draw counts with the losses. Without any battle the header stays as it was.
void showMatchRecord(Widget& panel, const std::vector<Ref<VideoVo>>& battles, const BattleRecordOptions& options = {});
