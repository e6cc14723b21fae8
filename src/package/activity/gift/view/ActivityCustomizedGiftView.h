#pragma once

#include "package/activity/gift/ActivityGiftProtocol.h"
#include "package/activity/gift/ActivityGiftScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/Carousel.h"

/// Three packs on a carousel that buttons and swipes turn. The one in front is shown below with its price.
class ActivityCustomizedGiftView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityCustomizedGiftView.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void redraw(const SC_YUNYING_SUPER_GIFT_INFO& packs);
    void showPack();

    std::vector<Ref<Widget>> _cards = findNumbered("wt_card");
    Ref<Carousel> _carousel;
    std::vector<ActivityGiftPack> _packs;
};
