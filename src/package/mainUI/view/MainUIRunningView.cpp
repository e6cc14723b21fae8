/*
 * Queues announcements and scrolls them across a band one at a time. A global event feeds add(),
 * which turns a message into text and puts it at the end of the queue. showNext() takes the front
 * one, and the end of its scroll calls showNext() again until the queue is empty. _systemIsRunning
 * tells add() whether that chain is going, so that a new message starts it just when it has
 * stopped.
 */
#include "package/mainUI/view/MainUIRunningView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/chat/ChatEvents.h"
#include "package/chat/ChatUtil.h"
#include "package/sdk/SdkInfo.h"
#include "platform/engine/Action.h"

using ChatDefine::ChatParamType;

namespace {

/// Design units a second.
constexpr double kSpeed = 80;
constexpr double kNotch = 50;
constexpr int kMostWaiting = 100;

std::string toMarkup(const ChatParam& argument) {
    const auto& [type, param] = argument;
    switch (type) {
        case ChatParamType::txtType: return escapeRichText(param);
        case ChatParamType::itemType: return ChatUtil::decodeItemInfo(param);
        case ChatParamType::vedio: return ChatUtil::decodeVedioChat(param);
        case ChatParamType::ItemTid: return ChatUtil::decodeItemTid(param);
        default: return ChatUtil::decodeLink(type, param);
    }
}

}  // namespace

void MainUIRunningView::setUp() {
    const Ref<Widget> all = find("wt_all");
    ScreenAdapter::get().scaleToWith(*all);
    if (SdkInfo::get().getIsIphoneBorder()) all->setPositionY(all->getPositionY() - kNotch);
    _band->setVisible(false);
}

void MainUIRunningView::bindAllEvents() {
    bindEvent(_text, WidgetEvent::ElementClicked, [](const WidgetEventArgs& link) { ChatUtil::handleMsg(link); });
}

void MainUIRunningView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::AddRunningMsg, &MainUIRunningView::add);
}

void MainUIRunningView::add(const RunningMessage& message) {
    _systemMsgList.push_back(message.content.empty() ? langTable(message.tid, mapped(message.params, toMarkup))
                                                     : message.content);
    // The text on screen has left the queue already and doesn't count; a 101st waiting message
    // pushes out the oldest.
    if (std::ssize(_systemMsgList) > kMostWaiting) _systemMsgList.pop_front();
    if (!_systemIsRunning) showNext();
}

void MainUIRunningView::showNext() {
    // active() can come here in mid-scroll; without this the old scroll's callback would start a
    // second chain.
    _text->stopAllActions();
    _systemIsRunning = !_systemMsgList.empty();
    _band->setVisible(_systemIsRunning);
    if (!_systemIsRunning) return;

    _text->setText(
        fmt::format("<text valign=center align = left>{}</text>", ChatUtil::forDarkGround(_systemMsgList.front())));
    _systemMsgList.pop_front();
    // Carries the text from the band's width to minus its own: a band of 600 and a text of 200
    // give 800 units, or 10 seconds.
    const double way = _band->getWidth() + _text->getTextSize().width;
    _text->setPositionX(_band->getWidth());
    _text->runAction(
        act::sequence(act::moveBy(way / kSpeed, {-way, 0}), act::call(whileAlive([this] { showNext(); }))));
}
