#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"
#include "package/equip/EquipProtocol.h"
#include "package/equip/EquipScreens.h"
#include "package/equip/HolyEquipTables.h"

/// Rolls the random attributes of a piece anew, but for those that the player locks. The result waits on the server
/// until it is saved or rolled again.
class HolyEquipWashView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/holyequip_wash.ui";
    using BaseView::BaseView;
    void active(const SC_GET_GOD_RECAST_INFO& info);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void showItem();
    void showAttr(int line) const;
    void showCost();
    void showLockPrice() const;
    void recast();

    /// The types of the attributes that the next roll leaves alone.
    std::vector<int> getLocked() const;
    Amount getLockPrice() const;
    /// What the player has too little of, if anything.
    std::optional<int> findShort() const;

    SC_GET_GOD_RECAST_INFO _info;
    Ref<ItemVo> _item;
    ConfigRow<HolyEquipCfg> _cfg;
    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"), {.onTap = detached(&openTipsOf)});
    /// Until its result shows.
    RequestMark _recasting{*this};
};
