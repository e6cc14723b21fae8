#pragma once

#include "core/mvc/BaseView.h"
#include "package/tips/TipsScreens.h"

/// Shows what a chest or a milestone holds. Nothing is claimed here.
class AwardPreview : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/endlessChapterAward.ui";
    using BaseView::BaseView;
    void active(const AwardPreviewArgs& args);

private:
    void bindAllEvents() override;
};

/// The rewards of the dragon's blessing.
class DragonBlesssPreview : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/dragonBlessAward.ui";
    using BaseView::BaseView;
    void active(const ItemCounts& awards);

private:
    void bindAllEvents() override;
};
