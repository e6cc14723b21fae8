#pragma once

#include "core/mvc/BaseView.h"
#include "package/equip/EquipScreens.h"

/// Puts another piece of equipment into a hero's slot, or takes off the worn one.
class EquipChangeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/equip_change.ui";
    using BaseView::BaseView;
    void active(const EquipChangeArgs& args);

private:
    void bindAllEvents() override;
    void showWorn();
    void fillRow(Widget& row, const ItemVo& piece);

    EquipChangeArgs _args;
    /// A record of the worn template; null for an empty slot.
    Ref<ItemVo> _worn;
};
