#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"

/// The break heroes, and how far they let the hall rise.
class SwornLvInfoView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/swornLvInfo.ui";
    using BaseView::BaseView;
    void active();
};

/// Asks whether to raise the hall's level, and shows what that brings.
class SwornLvUpTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/swornLvup.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void confirm();

    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"), {.shortEntry = ShortEntry::Last, .decimals = 2});
};
