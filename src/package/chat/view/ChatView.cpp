/*
 * Ties the tabs, the room strip, the message list and the input to the chat model. The pair of
 * _channel and _room says what is on screen: choosing a tab runs enter, which settles both and
 * redraws the parts, and choosing a room changes only the room. Events about messages are dropped
 * unless they match the pair. The list builds its cells from onUpdate, which is switched on
 * whenever there may be work and switches itself off after it.
 */
#include "package/chat/view/ChatView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/wish/ActivityWishController.h"
#include "package/activity/wish/model/ActivityWishModel.h"
#include "package/chat/ChatController.h"
#include "package/chat/ChatProtocol.h"
#include "package/chat/ChatTables.h"
#include "package/chat/model/vo/ChatVo.h"
#include "package/common/CommonTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/KingData.h"
#include "package/guild/GuildEvents.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kEmptyBelowLevel{11000}, kEmpty{11001}, kEmptyNotices{11003};
constexpr TextId kWriteHere{11002}, kWriteToFriend{11011}, kReadOnly{11096}, kWritesFromLevel{11097},
    kChooseFriend{917005};
constexpr TextId kOpensAtLevel{11004}, kNewMessages{11008}, kMentioned{11009};
/// The tabs from here on are out of sight at first.
constexpr int kFirstHiddenTab = 3;
constexpr double kTabScrollDelay = 0.15;
constexpr Vec2 kDotOffset{12, 10};

ChatModel& model() {
    return ChatController::get().getModel();
}

}  // namespace

void ChatView::bindAllEvents() {
    onClick("btn_send", &ChatView::send);
    onClick("btn_face", [this] { ChatController::get().openFaceView(*_channel); });
    onClick("btn_redBags", [] { ActivityWishController::get().openActivityRedBagListView(); });
    onClick(_newMark, [this] {
        _messages->jumpToBottom();
        noteAllSeen();
    });
    onClick(_mentionMark, &ChatView::findMention);
    bindEvent(find("lv_messages"), WidgetEvent::ContainerMoved, [this] {
        // Scrolling down by hand counts as reading the new messages, just as a tap on the mark
        // does. The test for the mark spares the work on all other moves.
        if (_newMark->isVisible() && _messages->isAtBottom()) noteAllSeen();
    });
}

void ChatView::setUp() {
    _rooms->onChosen = whileAlive([this](const ChatRoomId& room) { enterRoom(room); });
    _mentionMark->find<Label>("lab_btnName")->setText(lang(kMentioned));
}

void ChatView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::CHOOSE_FACE_IMG, [this](const FaceChoice& choice) { _input->add(choice); });
    addGlobalEventHandler(Event::CALL_SOMEONE, &ChatView::mention);
    addGlobalEventHandler(Event::SEND_CHAT_SUCCESS, [this] { _input->clear(); });
    addGlobalEventHandler(Event::ADD_CHAT_INFO, &ChatView::onMessage);
    addGlobalEventHandler(Event::REMOVE_CHAT_INFO, &ChatView::onMessageGone);
    addGlobalEventHandler(Event::UPDATE_CHAT_INFO_NUM, [this](const ChatCount& count) {
        const auto tab = indexOf(_channels, count.channelId);
        // A channel may have no tab, and the chosen one gets no dot here, since its messages are
        // on screen.
        if (tab && count.channelId != _channel) UIUtil::setNumRedDocVisible(_tabs->getTab(*tab), count.num, kDotOffset);
    });
    addGlobalEventHandler(Event::CLEAR_CHAT_INFO, &ChatView::showMessages);
    addGlobalEventHandler(Event::ADD_PRIVATE_CHAT_ROOM, &ChatView::onRoomAdded);
    addGlobalEventHandler(Event::REMOVE_PRIVATE_CHAT_ROOM, &ChatView::onRoomRemoved);
    addGlobalEventHandlers(&ChatView::refreshGuildTab, Event::GuildQuitSuccess, Event::GuildJoinSuccess);
    addGlobalEventHandler(Event::UpdateRedPackageData, [this] {
        _messages->refresh(&ChatVo::isRedBag);
        find("btn_redBags")->setVisible(ActivityWishController::get().getModel().hasActivityRedBag());
    });
}

void ChatView::active(const ChatViewArgs& args) {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    fireGlobalEvent(Event::UPDATE_MAIN_CHAT_VIEW_VISIBLE, false);
    _room = args.room;
    // Without a channel the first tab is accepted unchecked, and _room is set before because enter
    // decides whether to keep it.
    _channel.reset();
    showChannels(args.channel);
    ChatModel::noteVisit();
    find("btn_redBags")->setVisible(ActivityWishController::get().getModel().hasActivityRedBag());
}

void ChatView::deactive() {
    enableUpdate(false);
    ChatModel::noteVisit();
    fireGlobalEvent(Event::UPDATE_MAIN_CHAT_VIEW_VISIBLE, true);
}

void ChatView::onUpdate(double) {
    // Stops the updates once the queue is empty; showMessages and onMessage start them again.
    if (!_messages->fillSome()) enableUpdate(false);
}

void ChatView::showChannels(channelID start) {
    _channels = ChatRules::getTabChannels(FuncOpenController::get().isFuncOpen(Func_ID_NationalWar));
    // A channel without a tab falls back to world. World's index is read in either case, so the
    // tab channels must include it.
    const int first = indexOf(_channels, start).value_or(*indexOf(_channels, channelID::world));
    _tabs->show(
        {.titles = mapped(_channels, [](channelID channel) { return reworded(ChatRules::getChannel(channel)->name); }),
         .start = first,
         .accepts = whileAlive([this](int tab) { return !_channel || mayEnter(_channels[tab]); }),
         .onChosen = whileAlive([this](int tab) { enter(_channels[tab]); }),
         .onFill = whileAlive([this](Widget& tab, int index) { fillTab(tab, _channels[index]); })});
    if (first < kFirstHiddenTab) return;
    delayCallback(kTabScrollDelay, [this] {
        const auto list = find<List>("pgv_tabs");
        list->scrollTo(list->getMaxOffset());
    });
}

// Stops at the first reason against entering, in the order level, guild, war. The tests match
// those that gray a tab in fillTab, so a new condition belongs in both.
bool ChatView::mayEnter(channelID channel) const {
    TipsController& tips = TipsController::get();
    const int level = ChatRules::getChannel(channel)->chat_open_level;
    const auto refuse = [&](TextId why) {
        tips.showTips(why, level);
        return false;
    };
    if (KingData::get().getLevel() < level) return refuse(kOpensAtLevel);
    if (channel == channelID::guild && !KingData::get().getHasGuild()) return refuse(CommonText::kJoinGuildFirst);
    if (channel == channelID::NationWar && !NationalWarController::get().getModel().getIsOpening())
        return refuse(CommonText::kActivityNotRunning);
    return true;
}

void ChatView::fillTab(Widget& tab, channelID channel) const {
    const bool isOpen = KingData::get().getLevel() >= ChatRules::getChannel(channel)->chat_open_level &&
                        (channel != channelID::guild || KingData::get().getHasGuild()) &&
                        (channel != channelID::NationWar || NationalWarController::get().getModel().getIsOpening());
    tab.setGray(!isOpen);
    // The chosen channel shows no count even if the model still has one.
    const int count = channel == _channel ? 0 : model().getNewMsgNum(channel);
    UIUtil::setNumRedDocVisible(refOf(tab), count, kDotOffset);
}

// Joining or leaving a guild changes whether the tab is gray, and an open guild channel must
// reload its messages.
void ChatView::refreshGuildTab() {
    if (const auto tab = indexOf(_channels, channelID::guild)) fillTab(*_tabs->getTab(*tab), channelID::guild);
    if (_channel == channelID::guild) showMessages();
}

void ChatView::enter(channelID channel) {
    // Set first, because all the steps below read it. The room has to be settled before the strip
    // and the messages are drawn.
    _channel = channel;
    _input->clear();
    const std::vector<ChatRoomId>& rooms = model().getPrivateChatList();
    if (channel != channelID::privateChat)
        _room = ChatRoomId{kPublicChatRoom};
    else if (!contains(rooms, _room))
        _room = atOr(rooms, 0);
    showInput();
    showRooms();
    showMessages();
    noteAllSeen();
    _mentionMark->setVisible(false);
}

void ChatView::showInput() {
    // The system channel is read-only at any level, so it gets its own notice instead of one that
    // names a level.
    const bool isReadOnly = _channel == channelID::system;
    const bool canWrite = !isReadOnly && ChatRules::canWrite(*_channel, KingData::get().getLevel());
    _input->getRoot()->setVisible(canWrite);
    _input->setPlaceholder(lang(_channel == channelID::privateChat ? kWriteToFriend : kWriteHere));
    const auto notice = find<Label>("lab_notice");
    notice->setVisible(!canWrite);
    notice->setText(isReadOnly ? lang(kReadOnly)
                               : lang(kWritesFromLevel, ChatRules::getChannel(*_channel)->chat_limit_level));
}

void ChatView::enterRoom(const ChatRoomId& room) {
    _room = room;
    _input->clear();
    showRooms();
    showMessages();
}

void ChatView::showRooms() {
    const bool isPrivate = _channel == channelID::privateChat;
    _rooms->getRoot()->setVisible(isPrivate);
    // Follows the change of visibility, so that the column is laid out with or without the strip.
    find("wt_column")->restack();
    if (isPrivate) _rooms->show(model().getPrivateChatList(), _room);
}

void ChatView::onRoomAdded(const ChatRoomAddition& addition) {
    const bool isPrivate = _channel == channelID::privateChat;
    if (addition.isLaunchBySelf && !isPrivate) {
        // Chosen before the tab, because the switch leads to enter, which keeps this room if it is
        // in the list. In the other order, enter would judge the old room.
        _room = addition.roomId;
        return _tabs->choose(*indexOf(_channels, channelID::privateChat));
    }
    // A room the player opened is entered at once. One opened by someone else is entered only if
    // no room is shown; otherwise just the strip changes and the draft stays.
    if (addition.isLaunchBySelf || (isPrivate && !_room)) return enterRoom(addition.roomId);
    showRooms();
}

void ChatView::onRoomRemoved(const ChatRoomId& room) {
    if (_channel != channelID::privateChat) return;
    // When the room on screen goes, the first remaining one takes its place. In other channels
    // nothing is done, since enter checks the room against the list anyway.
    if (room == _room) return enterRoom(atOr(model().getPrivateChatList(), 0));
    showRooms();
}

bool ChatView::isShown(const ChatAddition& change) const {
    return change.channelId == _channel && change.roomId == _room;
}

void ChatView::showMessages() {
    // An event can ask for this before any tab is chosen.
    if (!_channel) return;
    _messages->show(model().getChatListByChannelId(*_channel, _room));
    showEmptyNotice();
    // The list has only queued the messages so far; the cells come with the updates.
    enableUpdate(true);
}

void ChatView::showEmptyNotice() {
    const int level = ChatRules::getChannel(*_channel)->chat_limit_level;
    const auto notice = find<Label>("lab_empty");
    // Messages that still wait for their cells count too, so the notice does not flash up while
    // the list is being filled.
    find("wt_empty")->setVisible(_messages->isEmpty());
    notice->setText(!ChatRules::canWrite(*_channel, KingData::get().getLevel())
                        ? lang(kEmptyBelowLevel, level)
                        : lang(_channel == channelID::system ? kEmptyNotices : kEmpty));
}

void ChatView::onMessage(const ChatAddition& addition) {
    if (!isShown(addition)) return;
    const auto arrival = _messages->add(addition.data);
    // Needed even if the cell was made at once: the next fillSome resets the count of cells made,
    // and without it later messages would pile up in the queue.
    enableUpdate(true);
    find("wt_empty")->setVisible(false);
    if (arrival == ChatMessageList::Arrival::Below) {
        _newMark->find<Label>("lab_btnName")->setText(lang(kNewMessages, model().getNewMsgNum(*_channel)));
        return _newMark->setVisible(true);
    }
    noteAllSeen();
    if (addition.data->isCallSelf()) _mentionMark->setVisible(true);
}

void ChatView::onMessageGone(const ChatAddition& removal) {
    if (!isShown(removal)) return;
    _messages->remove(removal.data);
    showEmptyNotice();
}

// Clears the three signs of unread messages together: the mark, the model's count and the dot on
// the tab. It needs a chosen channel that has a tab.
void ChatView::noteAllSeen() {
    _newMark->setVisible(false);
    model().setChannelNumZore(*_channel);
    UIUtil::setNumRedDocVisible(_tabs->getTab(*indexOf(_channels, *_channel)), 0);
}

void ChatView::findMention() {
    _mentionMark->setVisible(false);
    Ref<ChatVo> last;
    for (const Ref<ChatVo>& message : model().getChatListByChannelId(*_channel, _room)) {
        if (!message->isCallSelf()) continue;
        // All mentions are cleared, but the list goes only to the last: of three, the first two
        // are passed over.
        message->resetCallSelf();
        last = message;
    }
    if (last) _messages->jumpTo(last);
}

void ChatView::mention(const PlayerId& playerId) {
    // The name comes from a message of that player in this room; without one, nothing is written.
    if (const Ref<ChatVo> message = model().getChatVoByPlayerId(*_channel, _room, playerId))
        _input->mention(message->getSenderName(), playerId);
}

void ChatView::send() {
    // The private channel may have no room.
    if (!_room) return TipsController::get().showTips(kChooseFriend);
    // The input knows neither channel nor room, so both are added here. The text stays in the box
    // until SEND_CHAT_SUCCESS clears it, and so survives a failed request.
    auto message = _input->compose(ChatRules::getChannel(*_channel)->chat_limit_level);
    if (!message) return;
    message->channel = *_channel;
    message->room = _room;
    ChatController::get().reqSendChatInfo(*message);
}
