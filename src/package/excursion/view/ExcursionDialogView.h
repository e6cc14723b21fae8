#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/SpokenLines.h"
#include "package/excursion/ExcursionScreens.h"

/// One speaker's turn in what the guides of a map have to say.
class ExcursionDialogView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/guideHelper.ui";
    using BaseView::BaseView;
    void active(const ExcursionDialogArgs& args);

private:
    /// Shows the figure, and gives the speaker's name.
    std::string showSpeaker(const ExcursionDialogCfg& entry);

    Ref<SpokenLines> _lines = makePart<SpokenLines>(getRoot());
};
