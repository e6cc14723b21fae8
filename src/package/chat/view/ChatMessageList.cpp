/*
 * Shows messages as cells in a scroll view while spreading their making over frames. Messages wait
 * in a queue, from which fillSome makes at most ten cells a call; add makes its cell at once only
 * if nothing waits and that allowance is not used up, which keeps the order. After each change
 * place sets all positions anew.
 */
#include "package/chat/view/ChatMessageList.h"

#include "base/Ranges.h"
#include "package/chat/model/vo/ChatVo.h"
#include "package/chat/view/ChatCells.h"

namespace {

constexpr int kCellsPerFrame = 10;
constexpr double kGap = 8, kSlack = 1;

/// Such a message shows itself, whatever the player reads.
bool pullsDown(const ChatVo& message) {
    return message.isSelf() || message.getChannelId() == ChatDefine::channelID::system;
}

}  // namespace

void ChatMessageList::show(const ChatVos& messages) {
    for (const Cell& cell : std::exchange(_cells, {})) cell.widget->destroy();
    _waiting.assign(messages.begin(), messages.end());
    place();
    jumpToBottom();
}

// With 25 messages waiting, three calls make 10, 10 and 5 cells, and the third gives false. The
// count is reset even when nothing waits, so that add may make cells again.
bool ChatMessageList::fillSome() {
    _madeInFrame = 0;
    if (_waiting.empty()) return false;
    // Asked before cells are added, because they lengthen the content and the old offset would no
    // longer be the bottom.
    bool follows = isAtBottom();
    while (_madeInFrame < kCellsPerFrame && !_waiting.empty()) {
        const Ref<ChatVo> message = _waiting.front();
        _waiting.pop_front();
        addCell(message);
        follows |= pullsDown(*message);
    }
    place();
    if (follows) jumpToBottom();
    return !_waiting.empty();
}

ChatMessageList::Arrival ChatMessageList::add(const Ref<ChatVo>& message) {
    if (!_waiting.empty() || _madeInFrame >= kCellsPerFrame) {
        _waiting.push_back(message);
        return pullsDown(*message) || isAtBottom() ? Arrival::InView : Arrival::Below;
    }
    // Measured before the new cell counts. With 50 left below, a cell 80 high scrolls into view;
    // with 120 left the list stays put.
    const double below = _scroll->getMaxOffset().y - _scroll->getOffset().y;
    addCell(message);
    place();
    if (!pullsDown(*message) && below > _cells.back().widget->getHeight()) return Arrival::Below;
    jumpToBottom();
    return Arrival::InView;
}

void ChatMessageList::remove(const Ref<ChatVo>& message) {
    std::erase(_waiting, message);
    const auto cell = std::ranges::find(_cells, message, &Cell::message);
    if (cell == _cells.end()) return;
    // What the player reads stays where it is.
    const Vec2 offset = _scroll->getOffset();
    const double top = _scroll->getInnerSize().height - cell->widget->getBoundingBox().top();
    // Only a cell that starts above the view shifts what is read. At offset 300, removing one 60
    // high takes off 68 with its gap, so the offset becomes 232.
    const double removed = top < offset.y ? cell->widget->getHeight() + kGap : 0;
    cell->widget->destroy();
    _cells.erase(cell);
    place();
    if (removed > 0) _scroll->scrollTo({offset.x, offset.y - removed});
}

void ChatMessageList::refresh(bool (ChatVo::*test)() const) {
    for (const Cell& cell : _cells)
        if (((*cell.message).*test)()) ChatCells::show(*cell.widget, cell.message);
}

bool ChatMessageList::isAtBottom() const {
    return _scroll->getOffset().y >= _scroll->getMaxOffset().y - kSlack;
}

void ChatMessageList::jumpToBottom() {
    _scroll->jumpToBottom();
}

void ChatMessageList::jumpTo(const Ref<ChatVo>& message) {
    const auto cell = std::ranges::find(_cells, message, &Cell::message);
    if (cell != _cells.end()) _scroll->scrollToWidget(*cell->widget);
}

void ChatMessageList::addCell(const Ref<ChatVo>& message) {
    const Ref<Widget> cell = find("wt_templates")->find(ChatCells::getTemplateName(*message))->clone();
    _scroll->getContainer()->addChild(cell);
    cell->setVisible(true);
    _cells.push_back({message, cell});
    ++_madeInFrame;
    guard([&] { ChatCells::show(*cell, message); });
}

void ChatMessageList::place() {
    double height = 0;
    for (const Cell& cell : _cells) height += cell.widget->getHeight() + kGap;
    _scroll->setInnerSize({_scroll->getWidth(), height});
    // Read back from the scroll view, as y grows upwards and the first cell must touch the real
    // top.
    double top = _scroll->getInnerSize().height;
    for (const Cell& cell : _cells) {
        cell.widget->setPosition(_scroll->getWidth() / 2, top - cell.widget->getHeight() / 2);
        top -= cell.widget->getHeight() + kGap;
    }
}
