#pragma once

#include <set>

#include "package/activity/pick/ActivityPickScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"

class DrawCourse;
class RunningLight;

/// The player wishes for eight items, and a light runs over them for each draw. The draws also fill a bar towards the
/// best award.
class ActivityWishTreasureView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityWishTreasureView.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onInfo(const SC_WISH_TREASURE_INFO& info);
    void showWishes();
    void showBest();
    void choose();
    void draw(DrawKind kind);
    void onDrawn(const SC_WISH_TREASURE_DRAW& drawn);
    void runTo(int itemId);

    std::vector<Ref<Widget>> _slots = findNumbered("wt_slot");
    Ref<RunningLight> _light;
    Ref<DrawCourse> _draw;
    Ref<CostSlot> _held;
    RequestMark _claim{*this};
    SC_WISH_TREASURE_INFO _info;
    /// The id of the item in each slot.
    std::vector<int> _wishes;
    bool _hasWished = false;
};

/// Chooses the eight wishes.
class ActivityWishTreasureOptionalView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityWishTreasureOptionalView.ui";
    using BaseView::BaseView;
    void active(const WishTreasureOptionalArgs& args);

private:
    void bindAllEvents() override;
    void showItems();
    void toggle(int itemId);

    SC_WISH_TREASURE_INFO _info;
    std::set<int> _chosen;
};
