#pragma once

#include "base/Callback.h"
#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

/// A pack that an activity sells a number of times.
struct Offer {
    /// Empty where the layout says it.
    std::string title;
    ItemCounts contents;
    /// On the button, in rich text.
    std::string price;
    int bought = 0, allowed = 0;
    /// What it is sold for money under; its button then goes the pay road.
    int payId = 0;
    /// In place of that.
    Callback<> onBuy;
    /// For a tap on a pack that is sold out; without it the button takes none.
    Callback<> onSoldOut;

    bool isSoldOut() const { return bought >= allowed; }
};

/// Fills a widget that has the children of "ui/activityOffer.ui", or those of them that it shows.
void showOffer(Widget& row, const Offer& offer);

/// An exchange of some items for others.
struct Exchange {
    /// Rich text.
    std::string title;
    ItemCounts cost, reward;
    int done = 0, allowed = 0;
    /// A reason to refuse it, such as a VIP level that is too low; it tells the player so.
    Callback<bool()> isRefused;
    /// Gets the count that the player has chosen.
    Callback<void(int count)> onExchange;

    int getLeft() const { return allowed - done; }
    /// How often the player can make it now.
    int getMost() const;
};

/// Fills a row that has the children of "ui/activityExchange.ui". A tap asks how often, or says what is missing. Redraw
/// the rows on `HOLDINGS_UPDATE`.
void showExchange(Widget& row, const Exchange& exchange);
