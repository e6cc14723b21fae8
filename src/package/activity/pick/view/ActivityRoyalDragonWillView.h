#pragma once

#include "package/activity/pick/ActivityPickScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/activity/view/ActivityTaskView.h"
#include "package/common/RequestMark.h"

class CardBoard;

/// A picture lies under covered pieces, each of which gives an award. Whoever has uncovered them all gets a grand one.
class ActivityRoyalDragonWillView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityRoyalDragonWillView.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onInfo(const SC_YUNYING_YLSJ& info);
    void addPieces(int count);
    void showButton();
    void showPieces();
    /// Those that are still covered, from 1.
    std::vector<int> getCovered() const;
    bool isComplete() const;

    /// How many pieces the player can pay for, besides those under way. One who can pay for none is led to the sources.
    int checkHeld() const;
    void uncover(int piece);
    void uncoverAll();
    void onButton();

    Ref<CardBoard> _board;
    SC_YUNYING_YLSJ _info;
    RequestMark _claim{*this};
};

/// The tasks that bring what the pieces cost, which diamonds buy too.
class ActivityRoyalDragonWillTaskView : public ActivityTaskView {
public:
    static constexpr auto UI_FILENAME = "ui/activityRoyalDragonWillTaskView.ui";
    using ActivityTaskView::ActivityTaskView;
    void active(const RoyalDragonTasksArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void redraw(const SC_YUNYING_YLSJ& info);
    void buy();

    SC_YUNYING_YLSJ _info;
    RequestMark _buying{*this};
};
