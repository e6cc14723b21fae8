#pragma once

#include "package/activity/ActivityHalls.h"
#include "package/viewmaster/TabViewMaster.h"
#include "platform/qx/Picturebox.h"
#include "platform/qx/RichLabel.h"

class ActivityVo;
struct HallLook;

/// A hall: a tab for each running activity of its type, and below them the banner and the page of the chosen one. Which
/// type that is follows from the name under which the hall was opened. A tab's key is the activity's id.
class ActivityViewMaster : public TabViewMaster {
public:
    static constexpr auto UI_FILENAME = "ui/activityViewMaster.ui";
    explicit ActivityViewMaster(const ViewInit& init);
    void active(const ActivityHallArgs& args);
    void choosePage(int position) override;

    /// 0 when no page is shown.
    int getCurActivityId() const;
    void showLook(const HallLook& look);
    Rect getPageArea() const override;
    void fitPage(Widget& page) const;

private:
    void bindFrameEvents() override;
    void addFrameEventHandlers() override;
    void setUpFrame() override;

    std::vector<TabData> readTabs() override;
    Ref<BaseView> openPage(UIName page) override;
    void setPageVisible(int position, bool visible) override;
    void fillTabCell(int position, Widget& cell, const TabData& tab) override;
    Ref<StateContainer> getTabSwitch(const Ref<Widget>& cell) const override;
    void setTabRed(const Ref<Widget>& cell, TabRed red) override;
    void onTabChosen(int position) override;

    void onOpened();
    void onChanged(const std::vector<int>& ids);
    void onDeleted(const std::vector<int>& ids);
    /// After a hall above this one, which may have taken it.
    void regainPage();

    TabKey getFirstTab() const;
    Ref<ActivityVo> getActivity() const;
    void fitBackground();
    void showArrow();
    void showBanner(const ActivityVo& activity);
    void showTimeLeft();

    const ActivityType _type;
    Ref<Picturebox> _background = find<Picturebox>("img_bg3"), _banner = find<Picturebox>("topMaster_imgBg");
    Ref<Widget> _bannerArea = find("wt_topMaster"), _arrow = find("img_arrow"), _help = find("btn_help"),
                _close = find("btn_close");
    Ref<RichLabel> _timeLeft = find<RichLabel>("topMaster_rlab_endTime");
    bool _hasTimeLeft = true;
};
