/*
 * Tells a tap on the chat button from a drag, and keeps the button inside its band. Touching
 * starts a short timer; once it has fired, enough movement turns the touch into a drag, and a drag
 * never opens the chat. endTouch resets this state between touches. The starting place and each
 * dragged place go through placeButton, which does the clamping.
 */
#include "package/mainUI/view/MainUIChatView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "core/utils/UIUtil.h"
#include "package/chat/ChatController.h"
#include "package/chat/ChatEvents.h"
#include "package/chat/model/ChatModel.h"
#include "package/global/KingData.h"
#include "package/mainUI/MainUIController.h"

namespace {

// The button is hidden at level 9 and appears at level 10.
constexpr int kLastLevelWithout = 9;
constexpr double kLongTouch = 0.1, kMoveDis = 40;
/// What the bars leave above and below the band.
constexpr double kTopGap = 30, kBottomGap = 171;
/// Where the button rests: at the left edge, with its middle this far below the top. Few screens have content there.
constexpr double kRestsBelowTop = 352;
constexpr Vec2 kCountOffset{8, 8};

}  // namespace

void MainUIChatView::setUp() {
    const ScreenAdapter& screen = ScreenAdapter::get();
    screen.scaleToWith(*_band);
    const double top = screen.adjustDesignSize.height - screen.notchTop;
    const double foot = kBottomGap * screen.widthScale + screen.notchBottom;
    _band->setPositionY(foot);
    // The band is itself scaled, so screen distances are divided by widthScale to get its own
    // units. With scale 1, no notch, a design height of 1280 and a top bar of 100, the band starts
    // at 171, is 979 high, and the button rests at 757.
    _band->setHeight((top - screen.mainuiTopHeight - kTopGap - foot) / screen.widthScale);
    placeButton({0, (top - kRestsBelowTop - foot) / screen.widthScale});
}

void MainUIChatView::bindAllEvents() {
    bindEvent(_button, WidgetEvent::TouchBegan, &MainUIChatView::beginTouch);
    bindEvent(_button, WidgetEvent::TouchMoved, &MainUIChatView::drag);
    bindEvent(_button, WidgetEvent::TouchEnded, [this] {
        // The click must come before endTouch, which clears the _isMove that it checks.
        click();
        endTouch();
    });
    bindEvent(_button, WidgetEvent::TouchLeaved, &MainUIChatView::endTouch);
}

void MainUIChatView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&MainUIChatView::redraw, Event::UPDATE_CHAT_INFO_ALL_NUM, Event::UPDATE_LEVEL);
}

void MainUIChatView::redraw() {
    _button->setVisible(KingData::get().getLevel() > kLastLevelWithout);
    UIUtil::setNumRedDocVisible(_button, ChatController::get().getModel().getTotalNum(), kCountOffset);
}

void MainUIChatView::beginTouch() {
    // A timer left from an earlier touch would otherwise mark this one as long too soon.
    endTouch();
    _touchTimer = delayCallback(kLongTouch, [this] { _isLongTouch = true; });
}

void MainUIChatView::drag(const WidgetEventArgs& touch) {
    const Vec2 way = (touch.point - touch.startPoint) / ScreenAdapter::get().UIScale;
    // The larger axis counts: (30, 30) is still a tap, (41, 0) a drag. Once set, _isMove stays set
    // even if the finger returns to its start.
    _isMove |= _isLongTouch && std::max(std::abs(way.x), std::abs(way.y)) > kMoveDis;
    if (_isMove) placeButton(_band->convertToNodeSpace(touch.point));
}

void MainUIChatView::click() const {
    if (MainUIController::refuseDuringDrama() || _isMove) return;
    ChatController& chat = ChatController::get();
    chat.onOpenChatViewHandler(chat.getNewMsgChannel());
}

void MainUIChatView::endTouch() {
    // deactive comes here too, so a hold cut short by closing the view leaves no timer running.
    stopDelayCallback(std::exchange(_touchTimer, nullptr));
    _isLongTouch = _isMove = false;
}

// Sideways the whole button stays inside: 80 wide in a band of 720, its x runs from 40 to 680, so
// the 0 given by setUp becomes 40.
void MainUIChatView::placeButton(Vec2 point) {
    const double half = _button->getWidth() / 2;
    _button->setPosition(std::clamp(point.x, half, _band->getWidth() - half),
                         std::clamp(point.y, 0.0, _band->getHeight()));
}
