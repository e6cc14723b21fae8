#pragma once

#include <array>

#include "package/activity/gift/ActivityGiftProtocol.h"
#include "package/activity/gift/ActivityGiftScreens.h"
#include "package/activity/view/ActivityPage.h"

/// Three packs on a carousel that buttons and swipes turn. The one in front is shown below with its price.
class ActivityCustomizedGiftView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityCustomizedGiftView.ui";
    using ActivityPage::ActivityPage;

private:
    static constexpr int kCards = 3;
    /// Where a card stands, and how it looks there.
    struct Pose {
        Vec2 position;
        double scale = 1, opacity = 1;
    };

    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void redraw(const SC_YUNYING_SUPER_GIFT_INFO& packs);
    void showPack();

    static void apply(Widget& card, const Pose& pose);
    void turn(int by);
    void arrange(double seconds);
    /// Of the front, the right or the left place, counted from 0.
    Pose getPose(int place) const;
    /// The place of a card while `front` is in front.
    static int placeOf(int card, int front) { return (card - front + kCards) % kCards; }
    void onTouchBegan();
    void onTouchMoved(const WidgetEventArgs& touch);
    void onTouchEnded(const WidgetEventArgs& touch);

    std::vector<Ref<Widget>> _cards = findNumbered("wt_card");
    Ref<Widget> _area = find("wt_touch");
    std::vector<ActivityGiftPack> _packs;
    int _front = 0;
    /// The cards as a touch found them.
    std::array<Pose, kCards> _touched;
    /// A button has turned the carousel under the finger.
    bool _hasTurned = false;
};
