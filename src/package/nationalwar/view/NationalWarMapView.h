#pragma once

#include <map>

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"

/// The whole war at a glance: a small map of who holds what, the ranking of the servers and its rewards.
class NationalWarMapView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/national_war_map.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;

    void buildMap();
    void showMap();
    void showCity(int cityId);
    void showServers();
    void showPage(int page);

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    /// Of the map that is built; 0 before the first.
    int _season = 0;
    std::map<int, Ref<Widget>> _points, _areas;
};
