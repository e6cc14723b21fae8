#pragma once

#include "base/Callback.h"
#include "platform/qx/Fwd.h"

class VideoVo;

struct VideoCellOptions {
    /// Marks the like button while a like is left.
    bool showsLikeDot = false;
    /// The player has liked the record.
    Callback<> onLiked;
    /// The record has left the collection.
    Callback<> onDropped;
};

/// Fills a row of the record hall's lists, "ui/videoCell.ui": a battle with all that a player can do with it.
void fillVideoCell(Widget& cell, const Ref<VideoVo>& record, const VideoCellOptions& options = {});
