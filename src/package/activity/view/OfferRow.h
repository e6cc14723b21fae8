#pragma once

#include <optional>

#include "base/Callback.h"
#include "package/common/GameTypes.h"
#include "package/props/model/vo/ItemVo.h"
#include "platform/qx/Fwd.h"

/// A pack that an activity sells a number of times.
struct Offer {
    /// Empty where the layout says it.
    std::string title;
    ItemVos contents;
    /// On the button, in rich text.
    std::string price;
    int bought = 0, allowed = 0;
    /// By default how often it was bought.
    std::string limit;
    /// For a pack that its limit does not close.
    std::optional<bool> isOnSale;
    /// What it is sold for money under; its button then goes the pay road.
    int payId = 0;
    /// In place of that.
    Callback<> onBuy;
    /// For a tap on a pack that is sold out; without it the button takes none.
    Callback<> onSoldOut;

    bool isSoldOut() const { return isOnSale ? !*isOnSale : bought >= allowed; }
};

/// Fills a widget that has the children of "ui/activityOffer.ui", or those of them that it shows.
void showOffer(Widget& row, const Offer& offer);

/// Points of an activity.
struct ScoreCost {
    Amount price = 0, held = 0;
};

/// An exchange of items, or of points, for others.
struct Exchange {
    /// Rich text.
    std::string title;
    ItemCounts cost;
    /// In place of items.
    std::optional<ScoreCost> score;
    ItemCounts reward;
    int done = 0, allowed = 0;
    /// The lowest that may make it.
    int vipLevel = 0;
    /// Gets the count that the player has chosen.
    Callback<void(int count)> onExchange;

    int getLeft() const { return allowed - done; }
    /// How often the player can make it now.
    int getMost() const;
};

enum class ExchangeGray { UsedUp, UsedUpOrShort, Impossible };

/// How the exchanges of a page differ from those of others.
struct ExchangeTraits {
    /// When the button is grey. It takes taps all the same, and says what is missing.
    ExchangeGray gray = ExchangeGray::Impossible;
    /// The question how often names all that is allowed, not what is left of it.
    bool namesWholeLimit = false;
    /// Without that question a tap makes one exchange, and the server tells whether it could.
    bool asksHowOften = true;
    /// Around what is left, and what is allowed; without it the number stands alone.
    TextId left{25189};
    /// Toasts.
    TextId usedUp{25193}, tooFew{25187};
    /// On a button that takes no more taps once the exchange is used up.
    TextId usedUpCaption;
};

/// Fills a row that has the children of "ui/activityExchange.ui". A tap asks how often, or says what is missing. Redraw
/// the rows on `HOLDINGS_UPDATE`.
void showExchange(Widget& row, const Exchange& exchange, const ExchangeTraits& traits = {});
