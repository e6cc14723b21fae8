#pragma once

#include "package/activity/lottery/ActivityLotteryScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"

class DrawCourse;
class RunningLight;
class SpineAnimationRo;

/// Eight cards sway in two rows, and a light runs over them for each draw. They can be exchanged for others.
class ActivityDivineView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityDivineView.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void playEntrance();
    /// In place of the button, for a moment.
    void playButton(int index);

    void onInfo(const SC_TAI_BAI_DRAW_INFO& info);
    void showCards();
    void showCost();
    void showRedDots();

    bool isRefreshing() const { return _isExchanging || _refresh.isUnderWay(); }
    /// False, and the player is told why, while a draw or a refresh is under way.
    bool checkIdle() const;
    void draw(int index);
    void onDrawn(const SC_TAI_BAI_DRAW_BACK& drawn);
    void runLight(const std::vector<int>& places);
    void showHits(const std::vector<int>& places);
    void clearMarks();
    void onRevealed();

    void refresh();
    void onRefreshed(const SC_TAI_BAI_DRAW_REFRESH_BACK& answer);
    void exchangeCards();
    void buy();

    std::vector<Ref<Widget>> _cards = findNumbered("wt_card");
    std::vector<Vec2> _places;
    Ref<RunningLight> _light;
    Ref<DrawCourse> _draw;
    Ref<CostSlot> _held;
    std::vector<Ref<SpineAnimationRo>> _hits;
    Ref<SpineAnimationRo> _buttonEffects[2];
    RequestMark _refresh{*this};
    bool _isExchanging = false, _hasDrawn = false;
    SC_TAI_BAI_DRAW_INFO _info;
};

/// All prizes that the cards may show.
class ActivityDivineAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityDivineAwardView.ui";
    using BaseView::BaseView;
    void active(const ActivityDivineAwardArgs& args);

private:
    void addAllGlobalEventHandler() override;
};
