#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/nktrials/NKTrialsScreens.h"
#include "platform/qx/List.h"

/// The camp whose trial comes next, and when.
class NKTrialsPreviewView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/nktrialsPreviewView.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override {
        onClick("btn_sure", [this] { close(); });
    }
};

/// The first-pass awards that are still ahead, by camp.
class NKTrialsRewardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/nktrialsAward.ui";
    using BaseView::BaseView;
    void active(const NKTrialsRewardArgs& args);

private:
    void bindAllEvents() override {
        onClick("btn_sure", [this] { close(); });
    }
    void showCamp(const JzTrialProgress& progress);

    Ref<TabStrip> _tabs = TabStrip::create(find<List>("pgv_tabs"));
};
