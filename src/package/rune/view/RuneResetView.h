#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"
#include "package/rune/RuneProtocol.h"
#include "package/rune/RuneScreens.h"

/// Rolls the attributes and skills of a rune anew. The result waits beside the present ones until it is saved or rolled
/// again. The server's information opens the screen and keeps it up to date.
class RuneResetView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/rune_reset.ui";
    using BaseView::BaseView;
    void active(const SC_GET_RUNE_RECAST_INFO& info);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void redraw();
    void showPresent(const ItemVo& rune);
    void showPending(const ItemVo& rune);
    void recast();

    SC_GET_RUNE_RECAST_INFO _info;
    /// The second entry of the price is paid in coins, whatever its item.
    int _coinTid = 0;
    RequestMark _recasting{*this};
    Ref<CostSlot> _cost;
};
