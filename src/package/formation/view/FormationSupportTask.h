/*
 * Declares the task list of a substitute cell and the screen that follows it once its awards are
 * claimed.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/formation/FormationScreens.h"

struct AlternateTask;

/// The tasks that unlock a substitute cell.
class FormationSupportTask : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/formationSupportTask.ui";
    using BaseView::BaseView;
    void active(const FormationSupportTaskArgs& args);

private:
    void addAllGlobalEventHandler() override;
    void setUp() override;
    // Can end by closing the view, so code added after a call must not count on it still being
    // open.
    void redraw();
    void fillTask(Widget& row, const AlternateTask& task);

    // Must be set before `redraw()`, which looks up the cell by it.
    int _id = 0;
};

/// Celebrates the opened substitute cell.
class FormationSupportTaskAward : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/formationSupportTaskAward.ui";
    using BaseView::BaseView;

private:
    void setUp() override;
};
