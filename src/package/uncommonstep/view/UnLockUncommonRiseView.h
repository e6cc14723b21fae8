#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/Course.h"
#include "package/uncommonstep/UncommonStepScreens.h"

/// Sells the paid course of a ranked season. Those of other modes are sold by screens that derive from it, and only
/// hand over their offer.
class UnLockUncommonRiseView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/UncommonUnlockRise.ui";
    using BaseView::BaseView;
    void active(const DanCourseSale& sale);

protected:
    void showOffer(const CourseOffer& offer);

private:
    void bindAllEvents() override;

    int _payId = 0;
};
