#include "package/video/view/VideoSubView.h"

#include "base/Clock.h"
#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "package/common/EmptyNotice.h"
#include "package/video/VideoController.h"
#include "package/video/model/VideoModel.h"
#include "package/video/view/VideoCell.h"

namespace {

constexpr TextId kLikes{17652}, kNoRecords{945202};
/// The click that opens the filter must not close it again.
constexpr double kOpeningClick = 0.15;

struct RankBand {
    int low, high;
};
/// Of the second option onwards; the first keeps every record.
constexpr RankBand kBands[]{{1, 10}, {11, 50}, {51, 100}, {101, 20000}};

}  // namespace

void VideoSubView::bindAllEvents() {
    onClick("btn_collect", [] { VideoController::get().reqCollectList(); });
    onClick("btn_selfLog", [] { VideoController::get().reqSelfList(); });
    onClick("btn_down", &VideoSubView::toggleFilter);
    const auto options = findNumbered("btn_");
    for (int option = 0; option < std::ssize(options); ++option)
        onClick(options[option], [this, option] { setSelectIndex(option); });
}

void VideoSubView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ClickWidget, &VideoSubView::closeFilterSoon);
}

void VideoSubView::active() {
    _selectedIndex.reset();
    _preOpenTime = 0;
    _filter->setVisible(false);
    _options->setVisible(false);
    find("wt_head")->restack();
    showLikes();
}

void VideoSubView::deactive() {
    _videoList.clear();
    _records->setItemCount(0);
}

void VideoSubView::setTabIndex(VideoIndex list) {
    _index = list;
    VideoController::get().reqVideoData(list);
}

void VideoSubView::refreshView(VideoIndex list, std::vector<Ref<VideoVo>> records) {
    if (list != _index) return;
    _videoList = std::move(records);
    _filter->setVisible(_index == VideoIndex::Arena);
    find("wt_head")->restack();
    _selectedIndex.reset();
    setSelectIndex(0);
    showLikes();
}

void VideoSubView::toggleFilter() {
    _options->setVisible(!_options->isVisible());
    if (_options->isVisible()) _preOpenTime = Clock::get().elapsed();
}

void VideoSubView::closeFilterSoon() {
    TimerManager::get().delayToNextFrame(whileAlive([this] {
        if (!_videoList.empty() && _options->isVisible() && Clock::get().elapsed() - _preOpenTime > kOpeningClick)
            _options->setVisible(false);
    }));
}

void VideoSubView::setSelectIndex(int option) {
    find<Button>("btn_down")->setText(findNumbered<Button>("btn_").at(option)->getText());
    if (std::exchange(_selectedIndex, option) == option) return;
    const RankBand* band = option > 0 ? &kBands[option - 1] : nullptr;
    auto shown = filtered(
        _videoList, [band](const Ref<VideoVo>& record) { return !band || record->getIsInRank(band->low, band->high); });
    const auto onLiked = whileAlive([this] {
        showLikes();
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
