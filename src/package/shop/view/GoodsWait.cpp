/*
 * Keeps a button grey from its request until the goods arrive or the wait is given up.
 */
#include "package/shop/view/GoodsWait.h"

#include "core/mvc/ViewKit.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kUnderWay{53019};

/// A little after the request has been given up.
constexpr double kLook = RequestMark::kPatience + 0.1;

}  // namespace

GoodsWait::GoodsWait(const BaseView& screen, Ref<Widget> button) : _button(std::move(button)), _request(screen) {}

bool GoodsWait::isOver() const {
    if (_request.isUnderWay()) TipsController::get().showTips(kUnderWay);
    return !_request.isUnderWay();
}

bool GoodsWait::begin() {
    if (!_request.begin()) return false;
    _button->setGray(true);
    // Asks for the state instead of just clearing the grey, because a newer request may be under
    // way by then.
    performWithDelay(_button, whileAlive([this] { _button->setGray(_request.isUnderWay()); }), kLook);
    return true;
}

void GoodsWait::end() {
    _request.end();
    _button->setGray(false);
}
