#pragma once

#include "package/dup/tower/DupTowerScreens.h"
#include "package/uncommonstep/view/UnLockUncommonRiseView.h"

class UnlockTowerCourseView : public UnLockUncommonRiseView {
public:
    using UnLockUncommonRiseView::UnLockUncommonRiseView;
    void active(const CourseOffer& offer) { showOffer(offer); }
};

/// The trial tower's extra awards, and its course by cleared floors.
class TowerPassAwrdView : public CourseView {
public:
    explicit TowerPassAwrdView(const ViewInit& init);

private:
    void addAllGlobalEventHandler() override;
    int getReached() const override;
    bool isBought() const override;
    CourseTiers getTiers(CourseTab tab) const override;
    ITEM_AWARD_STATE getState(CourseTab tab, int goal) const override;
    bool hasRedDot(CourseTab tab) const override;
    void claim(CourseTab tab, int goal) override;
    CourseOffer getOffer() const override;
    void openMode() override;
};

/// The high tower's awards by stars, and its course.
class HightTowerStarAward : public CourseView {
public:
    explicit HightTowerStarAward(const ViewInit& init);

private:
    void addAllGlobalEventHandler() override;
    int getReached() const override;
    bool isBought() const override;
    CourseTiers getTiers(CourseTab tab) const override;
    ITEM_AWARD_STATE getState(CourseTab tab, int goal) const override;
    bool hasRedDot(CourseTab tab) const override;
    void claim(CourseTab tab, int goal) override;
    CourseOffer getOffer() const override;
    void openMode() override;
};
