/*
 * Declares the award windows of the two towers and the popup that offers a paid course.
 * TowerCourseView fulfils most of CourseView's interface from a TowerVo, so a subclass only has to
 * name its tower and supply the requests and texts that differ.
 */
#pragma once

#include "package/dup/tower/DupTowerScreens.h"
#include "package/dup/tower/model/vo/TowerVo.h"
#include "package/uncommonstep/view/UnLockUncommonRiseView.h"

// Adds only the entry point, which passes the offer on to the base's showOffer().
class UnlockTowerCourseView : public UnLockUncommonRiseView {
public:
    using UnLockUncommonRiseView::UnLockUncommonRiseView;
    void active(const CourseOffer& offer) { showOffer(offer); }
};

/// The awards and the course of a tower.
class TowerCourseView : public CourseView {
public:
    using CourseView::CourseView;

protected:
    // Refers to the model's own record and is asked anew for each answer, so the window holds no
    // copy that could go stale.
    virtual const TowerVo& getTower() const = 0;

private:
    // Must be in the same unit as the goals: cleared floors for one tower, stars for the other.
    int getReached() const override { return getTower().getReached(); }
    bool isBought() const override { return getTower().isBuy(); }
    CourseTiers getTiers(CourseTab tab) const override;
    ITEM_AWARD_STATE getState(CourseTab tab, int goal) const override;
    bool hasRedDot(CourseTab tab) const override;
};

/// The trial tower's, by cleared floors.
class TowerPassAwrdView : public TowerCourseView {
public:
    explicit TowerPassAwrdView(const ViewInit& init);

private:
    void addAllGlobalEventHandler() override;
    const TowerVo& getTower() const override;
    void claim(CourseTab tab, int floor) override;
    CourseOffer getOffer() const override;
    void openMode() override;
};

/// The high tower's, by stars.
class HightTowerStarAward : public TowerCourseView {
public:
    explicit HightTowerStarAward(const ViewInit& init);

private:
    void addAllGlobalEventHandler() override;
    const TowerVo& getTower() const override;
    void claim(CourseTab tab, int stars) override;
    CourseOffer getOffer() const override;
    void openMode() override;
};
