#pragma once

#include "package/common/CourseView.h"
#include "package/jzfight/JzFightProtocol.h"
#include "package/jzfight/JzFightScreens.h"

/// The stars won on each floor, with the way to it.
class JzFightPassStarView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_fight_pass_star.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void fillFloor(Widget& row, const JourneyFloorStars& stars);
};

/// What the first victory over each city brings, and how far the player has come.
class JzFightFistPassAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/jz_fight_firstpass_award.ui";
    using BaseView::BaseView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void showCities(const SC_JOURNEY_FLOOR_INFO& floor);
};

/// The journey's course, by stars.
class JzFightTargetView : public CourseView {
public:
    explicit JzFightTargetView(const ViewInit& init);

private:
    void addAllGlobalEventHandler() override;
    int getReached() const override;
    bool isBought() const override;
    CourseTiers getTiers(CourseTab tab) const override;
    ITEM_AWARD_STATE getState(CourseTab tab, int stars) const override;
    bool hasRedDot(CourseTab tab) const override;
    void claim(CourseTab tab, int stars) override;
    CourseOffer getOffer() const override;
    void openMode() override;
};
