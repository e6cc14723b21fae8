#pragma once

#include <map>

#include "package/mergeserver/MergeServerScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

/// The servers of the group, with a road between every two that are paired.
class MergeServerView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/mergeServerList.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void showState();
    void showServers();
    void showServer(Widget& node, const MergeServerRecord& server);
    void showMark(const Widget& node, const MergeServerRecord& server);
    void showRoad(int from, int to);
    void onServer(int serverId) const;

    std::vector<Ref<Widget>> _nodes = findNumbered("wt_ser");
    Ref<Widget> _roadLayer = find("wt_road");
    /// By the places of the two servers, the smaller first.
    std::map<std::pair<int, int>, Ref<Widget>> _roads;
    Timer::Handle _refreshTimer = 0;
};

/// What a link with the partner brings, and the way to the line that leads there.
class MergeServerEnterView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mergeserverEnter.ui";
    using BaseView::BaseView;
    void active(const MergeLineArgs& args);

private:
    void bindAllEvents() override;
    void showTime();

    int _partnerId = 0;
};
