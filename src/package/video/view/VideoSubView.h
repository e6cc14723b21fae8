#pragma once

#include "package/common/DropDown.h"
#include "package/video/VideoScreens.h"
#include "package/video/model/VideoDefine.h"
#include "package/viewmaster/TabPageView.h"
#include "platform/qx/List.h"

/// A public list of battles, and the ways to the player's own lists. The arena's can be filtered by rank.
class VideoSubView : public TabPageView {
public:
    using TabPageView::TabPageView;
    static constexpr auto UI_FILENAME = "ui/video_hose.ui";
    void active();
    /// Asks for that list, whose answer comes to `refreshView`.
    void setTabIndex(VideoIndex list);
    /// The list has arrived; one that is no longer on show is dropped.
    void refreshView(VideoIndex list, std::vector<Ref<VideoVo>> records);

private:
    void bindAllEvents() override;
    void deactive() override;

    void toggleFilter();
    void setSelectIndex(int option);
    void showLikes();

    VideoIndex _index = VideoIndex::NewHero;
    std::vector<Ref<VideoVo>> _videoList;
    std::optional<int> _selectedIndex;
    Ref<List> _records = find<List>("pgv_video");
    Ref<Widget> _filter = find("wt_combine");
    Ref<DropDown> _options = DropDown::create(find("wt_listview"));
};
