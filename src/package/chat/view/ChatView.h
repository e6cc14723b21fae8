/*
 * Declares the chat screen, which owns the parts for tabs, rooms, messages and input and holds the
 * state that joins them. The parts do not know each other: what happens in one reaches the others
 * through this class, by callbacks or global events.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/chat/ChatEvents.h"
#include "package/chat/ChatScreens.h"
#include "package/chat/view/ChatInput.h"
#include "package/chat/view/ChatMessageList.h"
#include "package/chat/view/ChatRooms.h"
#include "package/common/TabStrip.h"
#include "platform/qx/List.h"

/// The chat: a tab for each channel, the messages of the chosen one, and what the player writes there.
class ChatView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/chat.ui";
    using BaseView::BaseView;
    // Expects the channel to start in and a room, which counts only for the private channel.
    void active(const ChatViewArgs& args);

private:
    using channelID = ChatDefine::channelID;

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;
    void onUpdate(double delta) override;

    // Channels.
    void showChannels(channelID start);
    /// Toasts why not.
    bool mayEnter(channelID channel) const;
    void fillTab(Widget& tab, channelID channel) const;
    void refreshGuildTab();
    // Runs for each accepted tab and throws away the draft.
    void enter(channelID channel);
    void showInput();

    // Rooms of the private channel.
    void enterRoom(const ChatRoomId& room);
    void showRooms();
    void onRoomAdded(const ChatRoomAddition& addition);
    void onRoomRemoved(const ChatRoomId& room);

    // Messages.
    bool isShown(const ChatAddition& change) const;
    void showMessages();
    void showEmptyNotice();
    void onMessage(const ChatAddition& addition);
    void onMessageGone(const ChatAddition& removal);
    void noteAllSeen();
    void findMention();

    void mention(const PlayerId& playerId);
    void send();

    // In the order of the tabs, so a tab's index is also the index here.
    std::vector<channelID> _channels;
    /// None while the screen opens.
    std::optional<channelID> _channel;
    // The shared public room outside the private channel; empty if that channel has no rooms.
    ChatRoomId _room;
    Ref<TabStrip> _tabs = TabStrip::create(find<List>("pgv_tabs"));
    Ref<ChatRooms> _rooms = makePart<ChatRooms>(find("wt_rooms"));
    Ref<ChatMessageList> _messages = makePart<ChatMessageList>(find("wt_messages"));
    Ref<ChatInput> _input = makePart<ChatInput>(find("wt_input"));
    Ref<Widget> _newMark = find("btn_new"), _mentionMark = find("btn_mention");
};
