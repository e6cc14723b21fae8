#pragma once

#include "core/mvc/BaseView.h"
#include "package/dup/endless/DupEndlessController.h"

/// The buffs on offer before a wave, with the health of the line-up.
class EndlessSelectBuffView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/endlessBuff.ui";
    using BaseView::BaseView;
    void active();

protected:
    virtual TrialMode& getTrial() const { return DupEndlessController::get(); }

private:
    void fillBuff(Widget& row, int buffId);
    void showFormation();
};
