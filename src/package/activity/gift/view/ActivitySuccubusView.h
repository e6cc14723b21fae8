#pragma once

#include "package/activity/gift/ActivityGiftProtocol.h"
#include "package/activity/gift/ActivityGiftScreens.h"
#include "package/activity/view/ActivityPage.h"

/// A skin won in two steps: the player buys a pack, and then clears the pieces that cover the skin's picture.
class ActivitySuccubusView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activitySuccubus.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void showPack(const SC_YUNYING_MMYJ_PAY_PANEL& pack);
    void showPieces(const ActivityGoals& goals);
    /// Leaves one of the two panels on the page.
    void showStep(bool isBought);

    std::vector<Ref<Widget>> _pieces = findNumbered("imgPiece");
    bool _isBought = false, _hasAnswer = false;
    int _payId = 0, _skinTid = 0;
};
