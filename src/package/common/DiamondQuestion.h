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
///
/// It sends the request. What can only begin when the new try has come waits for the answer.
void askForDiamonds(Amount price, Callback<> onPaid, DiamondQuestionOptions options = {});
