/*
 * Shows two lists of battles from records handed to `active`. The collected list keeps its own
 * copy of the arguments, because dropping a record edits that copy and then runs the same fill
 * again, label included. The other list is filled once per `active` and keeps nothing.
 */
#include "package/video/view/VideoListViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/EmptyNotice.h"
#include "package/video/view/VideoCell.h"

namespace {
constexpr TextId kCollected{17651}, kNoRecords{945202}, kNothingCollected{945203};
}

void VideoCollectedView::active(const VideoCollectedArgs& args) {
    _args = args;
    showRecords(ScrollPosition::Reset);
}

void VideoCollectedView::showRecords(ScrollPosition position) {
    find<Label>("lab_tips")->setText(lang(kCollected, _args.count, _args.limit));
    const auto fill = [this](Widget& cell, const Ref<VideoVo>& record) {
        fillVideoCell(cell, record, {.onDropped = whileAlive([this, record] { drop(record); })});
    };
    setItemsOrNotice(*find<List>("pgv_video"), _args.records, fill, kNothingCollected, position);
}

void VideoCollectedView::drop(const Ref<VideoVo>& record) {
    // The label's count is stored apart from the list, so both have to change before the redraw.
    std::erase(_args.records, record);
    --_args.count;
    showRecords(ScrollPosition::Keep);
}

void VideoSelfLogView::active(const std::vector<Ref<VideoVo>>& records) {
    const auto fill = [](Widget& cell, const Ref<VideoVo>& record) { fillVideoCell(cell, record); };
    setItemsOrNotice(*find<List>("pgv_video"), records, fill, kNoRecords, ScrollPosition::Reset);
}
