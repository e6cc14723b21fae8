#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/TabStrip.h"
#include "package/equip/EquipScreens.h"
#include "platform/qx/List.h"

/// Exchanges a piece for another of the same star and quality.
class HolyEquipSwitchView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/holyequip_switch.ui";
    using BaseView::BaseView;
    void active(const HolyEquipSwitchArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void chooseTarget() const;
    void showTarget(int tid);
    ItemCounts getCost() const;
    void switchPiece();

    HolyEquipSwitchArgs _args;
    Ref<ItemVo> _source;
    /// 0 until one is chosen.
    int _targetTid = 0;
    Ref<CostSlot> _cost;
};

/// Lists what a piece can be exchanged for, a tab for each slot.
class HolyEquipSwitchChooseView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/holyequip_switch_choose.ui";
    using BaseView::BaseView;
    void active(const Ref<ItemVo>& source);

private:
    void showSlot(int slot);

    Ref<ItemVo> _source;
    Ref<TabStrip> _tabs = TabStrip::create(find<List>("pgv_tabs"));
};
