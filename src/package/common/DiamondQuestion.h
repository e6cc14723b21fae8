#pragma once

#include <variant>

#include "package/tips/TipsDefine.h"

struct DiamondQuestionOptions {
    /// A text around the icon of diamonds and the price, or the whole question. Usually it offers another try.
    std::variant<TextId, std::string> question = TextId{28007};
    /// The diamonds are counted before the question, not when the player agrees.
    bool countsFirst = false;
    /// A toast for a player who has too few, or what happens then. Usually he is asked whether to top up.
    std::variant<Callback<>, TextId> onShort;
    /// He goes to top up: the moment to close what he leaves.
    Callback<> onRecharge;
    TipsDialogOptions dialog;
};

/// Asks whether the player pays that many diamonds. `onPaid` runs once he has agreed, and can:
///
///     askForDiamonds(price, detached([] { ladder().reqBuy(); }));
///     askForDiamonds(price, detached([] { ladder().reqBuy(); }), {.onShort = CommonText::kNotEnoughDiamonds});
void askForDiamonds(Amount price, Callback<> onPaid, DiamondQuestionOptions options = {});

/// The purchase of a try for a fight, say, that can only begin once the try has come. A member of the controller:
///
///     _purchase.begin(fight);                             // in `onPaid`, with the request
///     _purchase.end(count > before);                      // in the handler of the answer
class TryPurchase {
public:
    /// A plain purchase has no `next`.
    void begin(Callback<> next);
    /// Goes on if the try has come, unless the connection was lost meanwhile.
    void end(bool hasCome);

private:
    Callback<> _next;
    int _link = 0;
};
