#pragma once

#include "core/mvc/BaseView.h"
#include "package/tips/TipsScreens.h"

/// The rules of a feature: a scrolling list of sections, each a heading and a text.
class TipsRuleView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ruleTips.ui";
    using BaseView::BaseView;
    void active(const TipsRuleArgs& args);
};
