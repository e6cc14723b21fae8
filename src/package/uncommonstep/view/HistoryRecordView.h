/*
 * Leafs through a zone's seasons: _area and _season say what is shown, and _honours holds what the
 * server sent for it.
 */
#pragma once

#include "package/common/Figures.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

/// The hall of honour: the six best of a zone, season by season.
class HistoryRecordView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/history_record.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active(const HistoryRecordArgs& args);

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void onHonours(const SC_GET_CFDWS_GROUP_RANK_INFO& info);
    void turnTo(int season);
    void showSeason();
    void showPlace(int place, const ZoneHonour* player);

    // The layout needs a widget for each, wt_place1 to wt_place6.
    static constexpr int kPlaces = 6;

    int _season = 1, _area = 0;
    // By season; each list starts with the first place.
    std::map<int, std::vector<ZoneHonour>> _honours;
    // Indexed by place - 1. They outlast a redraw, so showPlace and deactive destroy them
    // explicitly.
    std::array<HeroFigure, kPlaces> _figures;
};
