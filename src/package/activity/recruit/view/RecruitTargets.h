#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/recruit/ActivityRecruitScreens.h"
#include "package/common/AwardBoxes.h"

/// The next award for the number of recruits, on a page that includes "ui/recruitTarget.ui".
void showNextTarget(const Widget& panel, const std::vector<ScoreTarget>& targets, int recruits);

/// The base of the popups with all those awards, as chests along a bar.
class RecruitTargetsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityHeroRecruitingBox.ui";
    using BaseView::BaseView;
    void active(const RecruitTargetsArgs& args);

protected:
    struct Look {
        TextId title;
        std::string_view picture;
    };
    virtual Look getLook() const = 0;
    virtual void claim(int targetId) const = 0;

    int getActivityId() const { return _activityId; }
    void show(std::vector<ScoreTarget> targets, int recruits);

private:
    AwardBox makeBox(const ScoreTarget& target);

    Ref<AwardBoxes> _boxes = AwardBoxes::create(find("wt_boxes"));
    double _leastWidth = find("wt_boxes")->getWidth();
    int _activityId = 0;
};
