#pragma once

#include "package/activity/gift/ActivityGiftProtocol.h"
#include "package/activity/gift/ActivityGiftScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "platform/qx/List.h"

/// A shelf of packs. The one in the middle is chosen, and shown below with its price.
class ActivityKeepingTheSupremeView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityKeepingTheSupremeView.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void redraw(const SC_YUNYING_SUPER_GIFT_INFO& packs);
    void fillCell(Widget& cell, const ActivityGiftPack& pack, int index);
    void followFinger(Widget& widget);
    void markCell(const Widget& cell, bool isChosen) const;

    void choose(int index);
    void turnTo(int index, double seconds);
    void scrollToChosen(double seconds);
    void onShelfMoved();
    void onReleased();
    /// Where the content begins to lie under the middle of the shelf.
    double getInset() const;
    void showPack();

    Ref<List> _shelf = find<List>("pgv_Line");
    std::vector<ActivityGiftPack> _packs;
    /// From 0.
    std::optional<int> _chosen;
    /// Whether the shelf follows a finger.
    bool _isDragged = false;
};
