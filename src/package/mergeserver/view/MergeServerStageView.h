#pragma once

#include "core/mvc/BaseView.h"
#include "package/mergeserver/MergeServerEvents.h"
#include "package/mergeserver/MergeServerScreens.h"
#include "platform/qx/ScrollView.h"

struct BattleTypeNotice;

/// The line between the player's server and its partner, as a long map with the cities on it.
class MergeServerStageView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mergeserverview.ui";
    using BaseView::BaseView;
    void active(const MergeLineArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void requestData();
    void placeSpots();
    void showLine();
    void showServers();
    void showCity(const MergeCity& city);
    void showNextMark(Widget& node, bool isNext);
    void showCompletion();
    void scrollOnce();
    void showScores();
    void onCity(int city) const;
    void onCityChanged(const MergeCityNotice& notice);
    void onBattleEnd(const BattleTypeNotice& notice);
    void onState();

    int _partnerId = 0;
    bool _hasScrolled = false;
    Ref<ScrollView> _map = find<ScrollView>("lv_map");
    std::vector<Ref<Widget>> _cities = findNumbered("img_cityIcon");
    Ref<Widget> _middle = find("wt_middleNode"), _light = find("wt_effect");
    /// Where the mark rests that floats over the city to attack.
    double _nextMarkY = _cities.front()->find("img_next")->getPositionY();
};
