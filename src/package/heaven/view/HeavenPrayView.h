#pragma once

#include "package/heaven/HeavenScreens.h"
#include "package/heaven/view/PrayerView.h"

/// Prays to the statue whose pool opened last.
class HeavenPrayView : public PrayerView {
public:
    using PrayerView::PrayerView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void redraw();
    void refreshCosts();
    void pray(PrayKind kind) const;

    /// 0 while none is open.
    int _prayId = 0;
};
