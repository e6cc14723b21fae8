#pragma once

#include "core/mvc/BaseView.h"
#include "package/seerplace/SeerPlaceScreens.h"

/// What a summon card can give, in groups.
class SeerRewardPreview : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/seerAwardPreview.ui";
    using BaseView::BaseView;
    void active(const SeerRewardPreviewArgs& args);
};
