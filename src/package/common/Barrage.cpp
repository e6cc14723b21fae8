/*
 * Runs messages across a stream in endless rounds. `start` reads the messages into a queue and
 * sets a repeating action that calls `launchNext`; each call launches one, and once the queue is
 * empty a pause leads back to `start`. Labels that have landed are hidden and used again for later
 * messages.
 */
#include "package/common/Barrage.h"

#include <array>

#include "base/Random.h"
#include "base/Ranges.h"
#include "package/chat/ChatController.h"
#include "package/chat/ChatEvents.h"
#include "package/chat/ChatUtil.h"
#include "package/chat/model/ChatModel.h"
#include "package/chat/model/vo/ChatVo.h"
#include "platform/engine/Action.h"
#include "platform/qx/RichLabel.h"

namespace {

// The repeating launch and the pause between rounds share this tag, so `stop` ends whichever of
// them is running.
constexpr int kRoundTag = 7401;
constexpr double kInterval = 2, kPause = 10;
constexpr int kLeastSize = 25, kMostSize = 30;
/// Seconds.
constexpr int kFastest = 8, kSlowest = 14;
constexpr double kMarginX = 34, kMarginY = 22;
constexpr std::array kColors{Color::hex(0xdd3225), Color::hex(0xf3b23d), Color::hex(0xc081ec), Color::hex(0x81cbff),
                             Color::hex(0x67de45)};

BarrageMessage toMessage(const Ref<ChatVo>& message) {
    return {ChatUtil::decodeChatMsg(*message), message->isSelf()};
}

}  // namespace

Ref<Barrage> Barrage::create(const Ref<Widget>& stream, ChatDefine::channelID channel) {
    const auto barrage = make<Barrage>(stream, [channel] {
        return mapped(ChatController::get().getModel().getChatListByChannelId(channel), toMessage);
    });
    // The handler belongs to the barrage itself, so it holds a plain reference: a `Ref` would keep
    // the barrage alive through its own handler.
    barrage->addGlobalEventHandler(Event::ADD_CHAT_INFO, [&self = *barrage, channel](const ChatAddition& addition) {
        if (addition.channelId == channel) self.add(toMessage(addition.data));
    });
    return barrage;
}

void Barrage::start() {
    // Without this, a second `start` would leave two launchers running at once.
    stop();
    const std::vector<BarrageMessage> messages = _read();
    _waiting.assign(messages.begin(), messages.end());
    const Callback<> next = whileAlive([this] { launchNext(); });
    // The delay comes first, so a round begins with two seconds of waiting.
    _stream->runAction(act::repeatForever(act::sequence(act::delay(kInterval), act::call(next))), kRoundTag);
}

void Barrage::stop() {
    // Labels already in flight have their own actions and fly on to the end.
    _stream->stopActionByTag(kRoundTag);
}

void Barrage::add(BarrageMessage message) {
    // With an empty queue the message is dropped here, as the next round reads its messages anew.
    if (!_waiting.empty()) _waiting.push_front(std::move(message));
}

void Barrage::launchNext() {
    if (!_waiting.empty()) {
        launch(_waiting.front());
        return _waiting.pop_front();
    }
    // The repeating launcher has to go before the pause is set. From the last launch of a round to
    // the first of the next it takes 14 seconds: 2 until the queue is found empty, 10 of pause and
    // 2 before the launch.
    stop();
    const Callback<> again = whileAlive([this] { start(); });
    _stream->runAction(act::sequence(act::delay(kPause), act::call(again)), kRoundTag);
}

void Barrage::launch(const BarrageMessage& message) {
    Random& random = Random::get();
    const Ref<Widget> frame = takeLabel();
    const auto text = frame->find<RichLabel>("lab_text");
    text->setFontSize(random.between(kLeastSize, kMostSize));
    text->setTextColor(kColors[random.between(0, std::ssize(kColors) - 1)]);
    text->setText(message.text);
    frame->find("img_me")->setVisible(message.isOwn);
    // The text is measured after its font size and content are set, as both change its size.
    const Size size = text->getTextSize();
    frame->setSize(size.width + kMarginX, size.height + kMarginY);

    const std::vector<Ref<Widget>> lanes = _stream->findNumbered("wt_lane");
    const double start = _stream->getWidth(), y = lanes[random.between(0, std::ssize(lanes) - 1)]->getPositionY();
    frame->setVisible(true);
    frame->setPosition(start, y);
    // The way grows with the text: on a stream 600 wide, a text of 200 goes from 600 to -800. Long
    // messages thus fly faster than short ones of the same duration.
    const auto flight = act::moveTo(random.between(kFastest, kSlowest), {-start - size.width, y});
    // The frame is captured as a bare pointer, since a `Ref` inside its own action would make it
    // hold itself. It joins `_landed` only after it is hidden, so no label is reused in
    // mid-flight.
    frame->runAction(act::sequence(
        flight, act::hide(), act::call(whileAlive([this, frame = frame.get()] { _landed.push_back(refOf(*frame)); }))));
}

Ref<Widget> Barrage::takeLabel() {
    if (!_landed.empty()) {
        const Ref<Widget> frame = _landed.front();
        // Taken out of the list, the label can't be given to two messages.
        _landed.erase(_landed.begin());
        return frame;
    }
    const Ref<Widget> frame = _stream->find("wt_item")->clone();
    // The clone gets another name so that "wt_item" goes on meaning the template.
    frame->setName("wt_flying");
    _stream->addChild(frame);
    return frame;
}
