/*
 * Shows one public list of battles at a time, with a filter for the arena's. `setTabIndex` notes
 * the wanted list and asks the controller for it; `refreshView` stores the answer and selects the
 * first filter, and that selection is what fills the rows. The stored records stay unfiltered, so
 * each choice starts again from the whole list.
 */
#include "package/video/view/VideoSubView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/EmptyNotice.h"
#include "package/video/VideoController.h"
#include "package/video/model/VideoModel.h"
#include "package/video/view/VideoCell.h"

namespace {

constexpr TextId kLikes{17652}, kNoRecords{945202};

struct RankFilter {
    TextId caption;
    // A `high` of 0 means no filter, whatever `low` is.
    int low, high;
};
/// The first keeps every record, also those of players without a rank.
constexpr std::array kFilters{RankFilter{TextId{945210}, 0, 0}, RankFilter{TextId{945211}, 1, 10},
                              RankFilter{TextId{945212}, 11, 50}, RankFilter{TextId{945213}, 51, 100},
                              RankFilter{TextId{945214}, 101, 20000}};

}  // namespace

void VideoSubView::bindAllEvents() {
    onClick("btn_collect", [] { VideoController::get().reqCollectList(); });
    onClick("btn_selfLog", [] { VideoController::get().reqSelfList(); });
    onClick("btn_down", &VideoSubView::toggleFilter);
}

void VideoSubView::active() {
    _selectedIndex.reset();
    _filter->setVisible(false);
    _options->close();
    find("wt_head")->restack();
    showLikes();
}

void VideoSubView::deactive() {
    _videoList.clear();
    _records->setItemCount(0);
}

void VideoSubView::setTabIndex(VideoIndex list) {
    // Noted before the request, since `refreshView` compares the answer with it.
    _index = list;
    VideoController::get().reqVideoData(list);
}

void VideoSubView::refreshView(VideoIndex list, std::vector<Ref<VideoVo>> records) {
    // If the arena is asked for and then the champions, a late arena answer fails this test and
    // leaves the page as it is.
    if (list != _index) return;
    _videoList = std::move(records);
    _filter->setVisible(_index == VideoIndex::Arena);
    find("wt_head")->restack();
    // Without this, choosing 0 while 0 is already chosen would return early in `setSelectIndex`
    // and leave the previous records on show.
    _selectedIndex.reset();
    setSelectIndex(0);
    showLikes();
}

void VideoSubView::toggleFilter() {
    if (_options->isOpen()) return _options->close();
    // The captions keep the order of `kFilters`, so the chosen option is directly an index into
    // it.
    _options->open({.options = mapped(kFilters, [](const RankFilter& filter) { return lang(filter.caption); }),
                    .chosen = _selectedIndex,
                    .onChosen = whileAlive([this](int option) { setSelectIndex(option); })});
}

void VideoSubView::setSelectIndex(int option) {
    const RankFilter& filter = kFilters.at(option);
    find<Button>("btn_down")->setText(lang(filter.caption));
    // Stores the new choice and compares the old one. An empty choice equals no option, so 0 after
    // a reset fills the list, while a second 0 stops here.
    if (std::exchange(_selectedIndex, option) == option) return;
    auto shown = filtered(_videoList, [&filter](const Ref<VideoVo>& record) {
        return filter.high == 0 || record->getIsInRank(filter.low, filter.high);
    });
    const auto onLiked = whileAlive([this] {
        showLikes();
        // A like always changes the label, but the rows only need refreshing when the last like is
        // spent, as the dots on all of them must then go.
        if (VideoController::get().getModel().getLikeIsLimit()) _records->refreshItems();
    });
    const auto fill = [onLiked](Widget& cell, const Ref<VideoVo>& record) {
        fillVideoCell(cell, record, {.showsLikeDot = true, .onLiked = onLiked});
    };
    setItemsOrNotice(*_records, std::move(shown), fill, kNoRecords, ScrollPosition::Reset);
}

void VideoSubView::showLikes() {
    const VideoModel& model = VideoController::get().getModel();
    find<Label>("lab_curLikes")->setText(lang(kLikes, model.getCurLikeNum(), model.getLikeLimit()));
}
