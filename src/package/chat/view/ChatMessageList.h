#pragma once

#include <deque>

#include "package/chat/model/ChatModel.h"
#include "package/common/ViewPart.h"
#include "platform/qx/ScrollView.h"

/// The messages of one room, the latest at the bottom. They get their cells a few each frame. Cells differ in height
/// and come and go one by one, so the list places them itself.
class ChatMessageList : public ViewPart {
public:
    using ViewPart::ViewPart;

    void show(const ChatVos& messages);
    /// Makes the next cells, once a frame until it gives false: all are there.
    bool fillSome();

    enum class Arrival { InView, Below };
    /// Scrolls to the new message, unless the player reads older ones.
    Arrival add(const Ref<ChatVo>& message);
    void remove(const Ref<ChatVo>& message);
    /// Draws the messages again that pass.
    void refresh(bool (ChatVo::*test)() const);

    bool isEmpty() const { return _cells.empty() && _waiting.empty(); }
    bool isAtBottom() const;
    void jumpToBottom();
    void jumpTo(const Ref<ChatVo>& message);

private:
    struct Cell {
        Ref<ChatVo> message;
        Ref<Widget> widget;
    };

    void addCell(const Ref<ChatVo>& message);
    void place();

    Ref<qx::ScrollView> _scroll = find<qx::ScrollView>("lv_messages");
    std::deque<Cell> _cells;
    std::deque<Ref<ChatVo>> _waiting;
    int _madeInFrame = 0;
};
