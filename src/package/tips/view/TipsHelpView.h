#pragma once

#include "core/mvc/BaseView.h"
#include "package/tips/TipsScreens.h"
#include "platform/qx/RichLabel.h"

/// An explanation in a bubble that fits its text, below and to the left of what it explains.
class TipsHelpView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/tipsHelp.ui";
    using BaseView::BaseView;
    void active(const TipsHelpArgs& args);

private:
    Ref<Widget> _bubble = find("wt_mesNode");
    Ref<RichLabel> _text = find<RichLabel>("rlab_msg");
    const double _maxTextWidth = _text->getWidth();
};
