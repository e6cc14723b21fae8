#pragma once

#include "package/activity/exchange/ExchangeRecords.h"
#include "package/activity/view/OfferRow.h"

struct StoreRowActions {
    Callback<void(int count)> onExchange;
    /// Whether the player wants to be reminded of it from now on.
    Callback<void(bool)> onRemind;
};

/// Fills a row of "ui/activityExchange.ui" that has the box "cb_remind" besides.
void showStoreRow(Widget& row, const ActivityExchangeVo& exchange, const StoreRowActions& actions,
                  const ExchangeTraits& traits = {});
