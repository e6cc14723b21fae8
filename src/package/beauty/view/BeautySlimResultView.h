#pragma once

#include "core/mvc/BaseView.h"
#include "package/beauty/BeautyScreens.h"

/// Whom the player's energy has slimmed, and by how much.
class BeautySlimResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_slim_result.ui";
    using BaseView::BaseView;
    void active(const std::vector<ServerBeautySlimResult>& results);
};
