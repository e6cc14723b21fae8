/*
 * Declares the list of stage awards, which holds no award data of its own: redraw() reads it
 * afresh from the model on opening and after the events it listens to.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/onhook/OnHookScreens.h"
#include "platform/qx/List.h"

struct OnHookAwardCfgVo;

/// The awards for passing stages.
class OnHookAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/on_hook_award.ui";
    using BaseView::BaseView;

    void active() { redraw(); }

private:
    void addAllGlobalEventHandler() override;

    void redraw();
    void fillRow(Widget& row, const OnHookAwardCfgVo& award);
    void checkGuide(int firstLevelId);

    Ref<List> _awards = find<List>("pgv_awards");
};
