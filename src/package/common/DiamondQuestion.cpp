/*
 * Asks the player before diamonds are spent, and holds back what should follow a purchase until
 * its answer. `askForDiamonds` checks the balance once, either before the question or on
 * agreement, and only then calls `onPaid`. `TryPurchase` keeps one pending step between `begin`
 * and `end`.
 */
#include "package/common/DiamondQuestion.h"

#include "core/config/Lang.h"
#include "package/common/MoneyTexts.h"
#include "package/common/Recharge.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"
#include "platform/net/CNetWork.h"

namespace {

std::string textOf(const std::variant<TextId, std::string>& question, Amount price) {
    const TextId* text = std::get_if<TextId>(&question);
    return text ? lang(*text, diamondIcon(), price) : std::get<std::string>(question);
}

// When there are too few, a toast text wins, then a callback that is set. The default `onShort`
// holds an empty callback, which leads to the question about topping up.
bool checkDiamonds(Amount price, const DiamondQuestionOptions& options) {
    if (KingData::get().getDiamond() >= price) return true;
    if (const TextId* toast = std::get_if<TextId>(&options.onShort))
        TipsController::get().showTips(*toast);
    else if (const auto& onShort = std::get<Callback<>>(options.onShort))
        onShort();
    else
        askToRecharge(options.onRecharge);
    return false;
}

}  // namespace

void askForDiamonds(Amount price, Callback<> onPaid, DiamondQuestionOptions options) {
    if (options.countsFirst && !checkDiamonds(price, options)) return;
    const auto onOk = [price, onPaid = std::move(onPaid), options] {
        // With `countsFirst` the balance was checked before the question and is not checked again
        // here.
        if (options.countsFirst || checkDiamonds(price, options)) onPaid();
    };
    TipsController::get().openCustomTipsMessageView(textOf(options.question, price), detached(onOk), options.dialog);
}

void TryPurchase::begin(Callback<> next) {
    _next = std::move(next);
    // The count of ended connections serves as a mark: if it has grown by the time of `end`, the
    // connection was lost in between and the step is dropped.
    _link = CNetWork::get().getEndedLinks();
}

void TryPurchase::end(bool hasCome) {
    // Emptied before the call and also when the try has not come, so a step runs at most once and
    // may itself begin another purchase.
    const Callback<> next = std::exchange(_next, {});
    if (hasCome && _link == CNetWork::get().getEndedLinks()) next();
}
