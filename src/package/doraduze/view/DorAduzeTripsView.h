#pragma once

#include <deque>

#include "core/mvc/BaseView.h"
#include "package/common/ScrollingPicture.h"
#include "package/doraduze/DorAduzeProtocol.h"

class HeroBattleSo;

/// The player's troop on its march: the road, what it has met there, and the claim of what it found.
class DorAduzeTripsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/doraduze_trips.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;
    void onUpdate(double delta) override;

    void onLog(const SC_GET_HZ_HAPPY_ENCOUNTER_LOG& log);
    void showClock();
    void createFigures();
    void placeNext();
    void claim() const;

    ScrollingPicture _back{find("img_bg1"), find("img_bg2"), 0.75}, _front{find("img_fg1"), find("img_fg2"), 2};
    SC_GET_HZ_HAPPY_ENCOUNTER_LOG _log;
    std::vector<Ref<HeroBattleSo>> _figures;
    /// Those that are still to be drawn.
    std::deque<Ref<HeroBattleSo>> _queue;
    int _frame = 0, _dots = 0;
    Timer::Handle _clock = 0;
};
