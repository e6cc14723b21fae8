#pragma once

#include "core/mvc/BaseView.h"
#include "package/rune/RuneScreens.h"
#include "platform/qx/List.h"

/// Puts a rune from the bag on a hero.
class RuneChangeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/rune_change.ui";
    using BaseView::BaseView;
    void active(const RuneChangeArgs& args);

private:
    void bindAllEvents() override;

    Ref<List> _runes = find<List>("pgv1");
};

/// Chooses the rune that takes over the skills of a scroll.
class RuneFuseSelectView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/rune_fuse_select.ui";
    using BaseView::BaseView;
    void active(const RuneSelectArgs& args);

private:
    void bindAllEvents() override;

    Ref<List> _runes = find<List>("pgv1");
};
