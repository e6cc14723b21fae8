#pragma once

#include <deque>
#include <functional>
#include <string>
#include <vector>

#include "core/base/EventBus.h"
#include "package/chat/model/ChatDefine.h"
#include "platform/qx/Fwd.h"

struct BarrageMessage {
    /// Rich text.
    std::string text;
    bool isOwn = false;
};

/// Sends the messages of a chat channel across the screen, from right to left. One sets off every two seconds, the
/// oldest first, and after a pause they all fly again.
///
///     Ref<Barrage> _barrage = Barrage::create(find("wt_barrage"), channelID::champion);   // "ui/barrageStream.ui"
///
/// Call `start` when the screen opens, and `stop` when it closes. A hidden stream flies on.
class Barrage : public GlobalEventListener {
public:
    using Reader = std::function<std::vector<BarrageMessage>()>;

    [[nodiscard]] static Ref<Barrage> create(const Ref<Widget>& stream, ChatDefine::channelID channel);
    /// For messages from elsewhere: `read` gives those of each round.
    Barrage(Ref<Widget> stream, Reader read) : _stream(std::move(stream)), _read(std::move(read)) {}

    void start();
    void stop();
    /// A new message overtakes those that wait. When none does, it comes with the next round.
    void add(BarrageMessage message);

private:
    void launchNext();
    void launch(const BarrageMessage& message);
    Ref<Widget> takeLabel();

    Ref<Widget> _stream;
    Reader _read;
    std::deque<BarrageMessage> _waiting;
    /// Hidden labels that have landed.
    std::vector<Ref<Widget>> _landed;
};
