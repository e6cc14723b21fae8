/*
 * Turns touches on a sender's head into two requests, a mention after a hold and a player card on
 * release. Each bound head gets one shared state that all four touch handlers use: the start sets
 * the time, the area and the hold timer, while moving or leaving can only stop that timer. The
 * release compares the elapsed time and picks the card request by the message's channel.
 */
#include "package/chat/view/ChatHead.h"

#include "base/Clock.h"
#include "core/GameMode.h"
#include "core/utils/ScreenAdapter.h"
#include "package/chat/ChatEvents.h"
#include "package/chat/model/vo/ChatVo.h"
#include "package/friend/FriendController.h"
#include "package/friend/FriendScreens.h"

using ChatDefine::channelID;

namespace {

constexpr double kHold = 1, kLongestTap = 2, kSlipToTheRight = 5;

// The channel decides what the card offers: a private chat opens none, province sets its own flag,
// and the cross-server, world and guild channels ask for a call button. Any other channel sends
// the plain request.
void askForCard(const ChatVo& message) {
    FriendController& friends = FriendController::get();
    switch (message.getChannelId()) {
        case channelID::privateChat: return;
        case channelID::province:
            return friends.reqPlayerInfo(message.getSendPlayerId(), Player_Source::General, CardFunType::Province,
                                         {.isFromProvince = true});
        case channelID::corssServer:
        case channelID::world:
        case channelID::guild:
            return friends.reqPlayerInfo(message.getSendPlayerId(), Player_Source::General, CardFunType::General,
                                         {.isShowCallBtn = true});
        default: return friends.reqPlayerInfo(message.getSendPlayerId());
    }
}

// Holds the head weakly because the head's own handlers hold this object; a strong reference would
// close a circle and neither would be freed.
class HeadTouch : public Object {
public:
    HeadTouch(const Ref<Widget>& head, const Ref<ChatVo>& message) : _head(head), _message(message) {}

    void begin() {
        cancel();
        _began = Clock::get().elapsed();
        if (const Ref<Widget> head = _head.lock()) _area = head->getScreenRect();
        _hold = Game().Timer.delayCallback(kHold, whileAlive([this] {
                                               // The head may have gone or left the running scene
                                               // during the hold, and then nobody is mentioned.
                                               const Ref<Widget> head = _head.lock();
                                               if (head && head->isRunning())
                                                   fireGlobalEvent(Event::CALL_SOMEONE, _message->getSendPlayerId());
                                           }));
    }
    void move(const WidgetEventArgs& touch) {
        // Dividing by the UI scale makes the limit the same on each screen: at scale 2, a slip of
        // 12 counts as 6 and stops the hold. Slips to the left count only once they leave the
        // area.
        const double slip = (touch.point.x - touch.startPoint.x) / ScreenAdapter::get().UIScale;
        if (slip > kSlipToTheRight || !_area.contains(touch.point)) cancel();
    }
    void end() {
        cancel();
        if (Clock::get().elapsed() - _began < kLongestTap) askForCard(*_message);
    }
    void cancel() { Game().Timer.stopDelayCallback(std::exchange(_hold, nullptr)); }

private:
    WeakRef<Widget> _head;
    Ref<ChatVo> _message;
    Ref<Action> _hold;
    double _began = 0;
    /// Where the head was then: it moves with the list.
    Rect _area;
};

}  // namespace

void ChatHead::bindTouches(const Ref<Widget>& head, const Ref<ChatVo>& message) {
    // The widget's handlers keep it.
    const auto state = make<HeadTouch>(head, message);
    const auto on = [&](WidgetEvent event, auto handler) { head->setEventHandler(event, detached(handler)); };
    on(WidgetEvent::TouchBegan, [state] { state->begin(); });
    on(WidgetEvent::TouchMoved, [state](const WidgetEventArgs& touch) { state->move(touch); });
    on(WidgetEvent::TouchEnded, [state] { state->end(); });
    on(WidgetEvent::TouchLeaved, [state] { state->cancel(); });
}

void ChatHead::report(const ChatVo& message) {
    FriendController::get().openAccusationView({message.getSenderName(), message.getSendPlayerId()});
}
