#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/task/model/vo/TaskVo.h"
#include "package/uncommonstep/UncommonStepProtocol.h"

/// The course of a season: goals with an award for everybody and one for the buyers, and the season's further tasks.
class UncommonStepExperienceView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/uncommonStepExperience.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void onCourse(const SC_GET_DAN_COURSE_INFO& course);
    void refresh();
    void goToBattle();

    void showHead();
    void showRedDots();
    void showPage();
    void showGoals();
    void fillGoal(Widget& row, const TaskVo& goal) const;
    void showTasks();

    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    /// None until the server has answered this opening.
    std::optional<SC_GET_DAN_COURSE_INFO> _course;
};
