/*
 * Plays the chat as a player would, by tapping, holding, dragging and typing, and checks the
 * screens and the messages sent. The SCENARIO entries each open one state of a screen. In the
 * tests, words() and receive() bring in messages of another player, while tapElement() and
 * followLink() open what a message links to. Screens and lists need time to build, so the steps
 * are separated by settle(), frames() or advance(); sent messages pile up within a game until
 * clearSent() is called.
 */
#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/chat/ChatController.h"
#include "package/chat/ChatEvents.h"
#include "package/chat/ChatProtocol.h"
#include "package/chat/ChatScreens.h"
#include "package/chat/model/ChatModel.h"
#include "package/chat/model/vo/ChatVo.h"
#include "package/friend/FriendProtocol.h"
#include "package/global/KingData.h"
#include "package/guild/GuildEvents.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/RichLabel.h"
#include "platform/qx/ScrollView.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

using ChatDefine::channelID, ChatDefine::ChatMsgType, ChatDefine::ChatParamType;
using testing::ElementsAre, testing::HasSubstr;

// Does not wait for the view to be built. Callers settle it themselves, or count frames where the
// half-filled list is what they test.
void open(channelID channel) {
    ChatController::get().onOpenChatViewHandler(channel);
}

SCENARIO(ChatView) {
    open(channelID::world);
}
/// With a team that looks for members.
SCENARIO(ChatView, .variant = "contests", .season = Season::Contests) {
    open(channelID::world);
}
SCENARIO(ChatView, .variant = "private") {
    open(channelID::privateChat);
}
SCENARIO(ChatView, .variant = "notices") {
    open(channelID::system);
}
SCENARIO(ChatView, .variant = "guild") {
    open(channelID::guild);
}
SCENARIO(ChatView, .variant = "beginner", .boot = Boot::NewPlayer) {
    open(channelID::province);
}
SCENARIO(FaceImgView) {
    open(channelID::world);
    // The view has to be complete before its emoticon button can be tapped.
    game.settle();
    game.tap("btn_face");
}
SCENARIO(FaceImgView, .variant = "items") {
    ChatController::get().openFaceView(channelID::world);
    game.settle();
    game.tap("sc_tab2");
}
SCENARIO(BulletinFeatureView) {
    game.push(SC_PUSH_LOGIN_NOTICE_LIST{{1, 2}});
}

/// The message of another player.
ServerChatMessage words(std::int64_t id, std::string content = "Hello") {
    return {.id = id,
            .type = ChatMsgType::playerChat,
            .sender_id = PlayerId("7001"),
            .sender_name = "CedarWolf",
            .sender_head = 2,
            .content = std::move(content)};
}

// Delivers the messages as new ones, in a single list for a single room.
void receive(TestGame& game, channelID channel, std::vector<ServerChatMessage> messages,
             const char* room = kPublicChatRoom) {
    game.push(SC_CHAT_LIST{channel, SC_CHAT_LIST::kNew, {{ChatRoomId{room}, std::move(messages)}}});
}

std::string input(const TestGame& game) {
    return game.find<EditBox>("edit_input")->getText();
}

// Taps the first link of a message, which must have one. The message may lie outside the visible
// part of the list, so it is scrolled into view and two frames pass before the link's place on the
// screen is read.
void tapElement(TestGame& game, const Ref<RichLabel>& label) {
    label->scrollIntoView();
    game.frames(2);
    game.tapAt(label->getElementScreenRect(0).center());
    game.settle();
}

// The corner lies outside the dialogs, so a tap there closes the topmost one. Dialogs that lie on
// each other need one call each.
void closeByTapOutside(TestGame& game) {
    game.tapAt({10, 10});
    game.settle();
}

TEST(Chat, AJourneyFromTheButtonToATalk) {
    TestGame game;
    const Ref<Widget> button = game.find("btn_chat");
    const Vec2 before = button->getPosition();
    const Vec2 start = button->getScreenRect().center();
    // The button can be moved about: the finger travels about 360 (200 across and 300 down), and
    // the release must not count as a tap that opens the chat.
    game.drag(start, start + Vec2(200, 300), 0.6);
    EXPECT_GT((button->getPosition() - before).length(), 200);
    EXPECT_FALSE(game.isOpen(UI::ChatView));
    tapAndSettle(game, "btn_chat");
    ASSERT_TRUE(game.isOpen(UI::ChatView));
    // The small chat of the main screen gives way while the full view is open.
    EXPECT_FALSE(game.isOpen({"MainUIChatView"}));
    tapAndSettle(game, "sc_tab3");

    // An emoticon and an item.
    game.tap("btn_face");
    game.settle();
    game.tap(game.findAll("img_face").at(1));
    tapAndSettle(game, "sc_tab2");
    game.tap(game.findAll("wt_item").front());
    game.settle();
    closeByTapOutside(game);  // the item's tip
    // The second tap closes the emoticon panel, so that btn_send can be reached.
    closeByTapOutside(game);
    tapAndSettle(game, "btn_send");
    // The second emoticon has number 12, as the numbers begin at 11. The item is written with its
    // id and name but no count; the count of 3 appears only in the message as shown.
    EXPECT_EQ(game.sent<CS_CHAT_SEND>().back().content, "#12{11004,Red Envelope}");
    EXPECT_EQ(input(game), "");

    const auto own = game.findAll("wt_own").back()->find<RichLabel>("rlab_text");
    EXPECT_EQ(own->getPlainText(), "[Red Envelope*3]");
    tapElement(game, own);
    EXPECT_TRUE(game.isOpen({"TipsItemView"}));
    closeByTapOutside(game);

    // A mention, by holding a head; too soon after the last message.
    game.longPress(game.findAll("wt_other").back()->find("wt_head"), 2.5);
    EXPECT_THAT(input(game), testing::StartsWith("@"));
    game.settle();
    // The message is refused because the pause since the last one is not over, and what was typed
    // must stay in the box.
    tapAndSettle(game, "btn_send");
    EXPECT_TRUE(game.shows("before you write again"));
    EXPECT_THAT(input(game), testing::StartsWith("@"));

    game.server().cutLinks();
    // Private rooms in the model are taken as the sign that the chat has its data after the lost
    // link. The test stops here if they do not come, since writing would then prove nothing.
    ASSERT_TRUE(game.advanceUntil([&] { return !ChatController::get().getModel().getPrivateChatList().empty(); }));
    game.advance(10);
    game.type("edit_input", "Here I am again");
    tapAndSettle(game, "btn_send");
    EXPECT_TRUE(game.shows("Here I am again"));
    // The talk goes on: after a while an answer arrives that mentions the player, whose name is
    // AzureDragon.
    game.advance(6);
    EXPECT_TRUE(game.shows("@AzureDragon"));
}

TEST(Chat, MessagesShowOnceAndInOrderWhileTheListStillFills) {
    TestGame game;
    // Removes the messages the game began with, so that the list holds only those made here.
    ChatController::get().getModel().resetData();
    std::vector<ServerChatMessage> full;
    for (int id = 1; id <= 60; ++id) full.push_back(words(id, fmt::format("No. {}.", id)));
    receive(game, channelID::world, full);
    open(channelID::world);
    // Three frames are too few to build 60 cells. Messages 61 and 62 thus arrive while the list is
    // still being filled, when a message could easily show twice or in the wrong place.
    game.frames(3);
    receive(game, channelID::world, {words(61, "No. 61."), words(62, "No. 62.")});
    game.frames(6);
    const Ref<Widget> container = game.find<qx::ScrollView>("lv_messages")->getContainer();
    std::vector<std::string> shown;
    for (const Ref<Widget>& cell : container->getChildWidgets())
        shown.push_back(TestGame::text(cell->find("rlab_text")));
    // The list keeps 60 messages, so the two new ones push out numbers 1 and 2. The first cell is
    // then No. 3 and the last No. 62. The size is asserted first because the loop reads by index.
    ASSERT_EQ(shown.size(), 60u);
    for (int i = 0; i < 60; ++i) EXPECT_EQ(shown[i], fmt::format("No. {}.", i + 3));
}

TEST(Chat, NewMessagesWaitBelowWhileThePlayerReadsOlderOnes) {
    TestGame game;
    open(channelID::world);
    game.settle();
    const auto list = game.find<qx::ScrollView>("lv_messages");
    // At the top the player counts as reading older messages. What arrives must then be announced
    // by a count and leave the list where it is.
    list->jumpToTop();
    // The high id places this message after those already in the room.
    receive(game, channelID::world, {words(900'000, "News!")});
    EXPECT_TRUE(game.shows("New messages: 1"));
    EXPECT_EQ(list->getOffset().y, 0);
    // The button leads to the newest message and marks the channel as read, so both the button and
    // the count are gone.
    tapAndSettle(game, "btn_new");
    EXPECT_TRUE(game.shows("News!"));
    EXPECT_FALSE(game.isVisible("btn_new"));
    EXPECT_EQ(ChatController::get().getModel().getNewMsgNum(channelID::world), 0);

    // Too many for one frame.
    list->jumpToTop();
    std::vector<ServerChatMessage> burst;
    for (int id = 1; id <= 15; ++id) burst.push_back(words(900'000 + id));
    receive(game, channelID::world, burst);
    // The cells are built over several frames, yet the count must already be 15 and the list must
    // not have moved.
    game.frames(3);
    EXPECT_TRUE(game.shows("New messages: 15"));
    EXPECT_EQ(list->getOffset().y, 0);
    tapAndSettle(game, "btn_new");

    ServerChatMessage mention = words(900'101, "@AzureDragon, look");
    // The parameter joins the name and the id of the mentioned player with "#". With the player's
    // own id in it, the message counts as a mention of the player.
    mention.params = {{ChatParamType::callSomeone, "@AzureDragon#" + KingData::get().getPlayerId().value}};
    // Two messages follow the mention, so it is not the newest one and btn_mention has to lead to
    // it.
    receive(game, channelID::world, {mention, words(900'102), words(900'103)});
    game.frames(2);
    tapAndSettle(game, "btn_mention");
    EXPECT_FALSE(game.isVisible("btn_mention"));
    EXPECT_TRUE(game.shows("@AzureDragon, look"));
}

TEST(Chat, AHeadAsksForTheCardMentionsOrDoesBoth) {
    TestGame game;
    open(channelID::guild);
    game.settle();
    // The head is looked up anew for each use, since the list may have changed in between.
    const auto head = [&] { return game.findAll("wt_head").back(); };
    // How long the head is held decides: a short press only asks for the card, a middle one does
    // both, and a long one only mentions.
    const struct {
        double seconds;
        bool mentions, asks;
    } cases[] = {{0.2, false, true}, {1.5, true, true}, {2.5, true, false}};
    for (const auto& [seconds, mentions, asks] : cases) {
        game.clearSent();
        // The server leaves the request unanswered, so no card opens over the list and the next
        // case can press the head again.
        game.server().ignore<CS_GET_PLAYER_INFO>();
        game.type("edit_input", "x");
        game.longPress(head(), seconds);
        // The mention takes the place of the "x" that stood in the box and is not added to it.
        EXPECT_EQ(input(game), mentions ? "@SilkRiver" : "x") << seconds;
        EXPECT_EQ(game.sent<CS_GET_PLAYER_INFO>().size(), asks ? 1u : 0u) << seconds;
    }

    // A finger that leaves the head only scrolls.
    game.clearSent();
    game.type("edit_input", "x");
    const Vec2 start = head()->getScreenRect().center();
    // The finger is down for 1.5 seconds, as in the case above that does both, but it moves 300
    // upwards and leaves the head, so neither happens.
    game.drag(start, start - Vec2(0, 300), 1.5);
    EXPECT_EQ(input(game), "x");
    EXPECT_TRUE(game.sent<CS_GET_PLAYER_INFO>().empty());
}

TEST(Chat, WhatCannotBeSentIsRefusedAndStays) {
    TestGame game;
    open(channelID::world);
    game.settle();
    // Sends `text` and expects the reason to be shown and the text to remain for the player to
    // change. The wait comes first because an earlier toast could otherwise be taken for the new
    // one.
    const auto sendFails = [&](std::string_view text, std::string_view reason) {
        game.advance(3);  // until the last toast is gone
        game.type("edit_input", text);
        game.tap("btn_send");
        EXPECT_TRUE(game.shows(reason)) << text;
        EXPECT_EQ(input(game), text);
    };
    sendFails("", "Please write something.");
    // Six emoticons are one more than allowed.
    sendFails("#11#12#13#14#15#16", "5 emoticons at most");
    // Emoticons chosen from the panel are not added either once the text is full; seven attempts
    // leave it unchanged.
    for (int i = 0; i < 7; ++i) fireGlobalEvent(Event::CHOOSE_FACE_IMG, {ChatDefine::FaceType::enjoy, 11});
    EXPECT_EQ(input(game), "#11#12#13#14#15#16");
    // Level 19 is one short of what the world channel asks.
    setPlayer(game, AttributeDefine::KING_LEVEL, 19);
    sendFails("Hi", "from level 20");
    // Nothing has been cleared since the start, so this covers each refusal above.
    EXPECT_TRUE(game.sent<CS_CHAT_SEND>().empty());

    // This channel can be opened below its level but shows the condition in place of the send
    // button. The next tab asks for level 50 and turns the player away with a message.
    tapAndSettle(game, "sc_tab1");
    EXPECT_FALSE(game.isVisible("btn_send"));
    EXPECT_TRUE(game.shows("from level 35"));
    game.advance(3);
    game.tap("sc_tab2");
    EXPECT_TRUE(game.shows("Reach level 50 first."));
    EXPECT_FALSE(game.isVisible("btn_send"));
}

TEST(Chat, PrivateRoomsOpenCloseAndFollowTheServer) {
    TestGame game;
    ChatController::get().openPrivateView(PlayerId("7005"));
    game.settle();
    EXPECT_TRUE(game.shows("Shall we try the team league together?"));
    // There was no room with 7003, so one is added and nobody has written in it yet. Each room has
    // its own delete button, which makes three with 7002 and 7005.
    ChatController::get().openPrivateView(PlayerId("7003"));
    game.settle();
    EXPECT_EQ(game.findAll("btn_delete").size(), 3u);
    EXPECT_TRUE(game.shows("Be the first to write"));

    // The first button belongs to the room opened last, as the message sent shows. The room goes
    // only after the question has been confirmed.
    game.tap("btn_delete");
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_DEL_ROOM>(), R"({"room":"7003"})");
    EXPECT_EQ(game.findAll("btn_delete").size(), 2u);
    // The server can close rooms as well, without any question. After these two none is left, so
    // the view offers to add a friend and btn_send has nobody to write to.
    game.push(SC_DEL_ROOM{.room = ChatRoomId("7002")});
    game.push(SC_DEL_ROOM{.room = ChatRoomId("7005")});
    game.settle();
    EXPECT_TRUE(game.isVisible("btn_add"));
    game.tap("btn_send");
    EXPECT_TRUE(game.shows("Choose a friend to write to first."));
    tapAndSettle(game, "btn_add");
    EXPECT_FALSE(game.isOpen(UI::ChatView));
}

/// Taps the link in the message that begins so.
void followLink(TestGame& game, std::string_view words) {
    for (const Ref<Widget>& cell : game.find<qx::ScrollView>("lv_messages")->getContainer()->getChildWidgets()) {
        // Cells without a message text are passed over. The first match from the top wins.
        const auto text = cell->findOptional<RichLabel>("rlab_text");
        if (text && text->getPlainText().starts_with(words)) return tapElement(game, text);
    }
    // Reached only if no message begins so. FAIL ends this function but not the test that called
    // it.
    FAIL() << words;
}

TEST(Chat, EachNoticeLeadsToWhatItAnnounces) {
    constexpr std::pair<std::string_view, std::string_view> kNotices[] = {
        {"The guild war", "GuildWarView"},
        {"The sky ladder", "SkyladderView"},
        {"The team league", "TeamArenaView"},
        {"The contest of the supreme dan", "UncommonChamptionMatchView"},
        {"The battle of the merged", "MergeServerView"},
        {"The hunt across the realms", "CrossBossMainView"},
        {"The Nine Provinces arena", "JZArenaView"},
        {"The contest of equals", "EquityPvpView"},
        {"The star river", "StarRiverInfoView"},
    };
    TestGame game({.season = Season::Contests});
    for (const auto& [words, screen] : kNotices) {
        // Each link closes the chat, so it is opened again for every notice, and the dialogs of
        // the last round are closed at the end of the loop.
        open(channelID::system);
        game.settle();
        followLink(game, words);
        EXPECT_TRUE(game.isOpen({screen})) << words;
        EXPECT_FALSE(game.isOpen(UI::ChatView)) << words << " is hidden by the chat";
        Game().UI.closeAllDialogOpenUI();
        game.settle();
    }
}

TEST(Chat, WhatPlayersShareOpensFromItsLink) {
    TestGame game;
    open(channelID::world);
    game.settle();
    followLink(game, "Look at my hero");
    EXPECT_TRUE(game.isOpen({"HeroInfoView"}));
    Game().UI.closeUI({"HeroInfoView"});
    followLink(game, "This rune is a beauty");
    EXPECT_TRUE(game.shows("Legendary Rune"));
    closeByTapOutside(game);
    followLink(game, "My ranked season");
    // The message does not hold the shared season itself: the link first asks the server for it by
    // channel, room and message, and the view opens when the answer is there.
    EXPECT_EQ(game.lastSent<CS_GET_CHAT_EXTRA_CONTENT>(), R"({"channel":"3","room":"1","message":"8"})");
    game.settle();
    EXPECT_TRUE(game.isOpen({"UncommonStepSharePersonalView"}));
    Game().UI.closeUI({"UncommonStepSharePersonalView"});

    ChatController::get().reqChatShare(ChatDefine::ShareType::UncommonStep, channelID::world, {{2, 3}});
    game.settle();
    // The player's newest own message is the one just shared.
    tapElement(game, game.findAll("wt_own").back()->find<RichLabel>("rlab_text"));
    game.settle();
    EXPECT_TRUE(game.isOpen({"UncommonStepSharePersonalView"})) << "the player's own";
    Game().UI.closeUI({"UncommonStepSharePersonalView"});

    BattleController::get().reqBattleShare(channelID::world, BattleId("700002"));
    game.settle();
    tapElement(game, game.findAll("wt_own").back()->find<RichLabel>("rlab_text"));
    // The link carries the shared battle's id, and the request also names the channel in which it
    // was found.
    EXPECT_EQ(game.lastSent<CS_BATTLE_VIDEO>(), R"({"battleId":"700002","source":3,"channel":3})");
    EXPECT_TRUE(game.isOpen({"BattleScene"}));
}

TEST(Chat, GreetingPicturesFollowEachOtherAndStayAwayWhenAsked) {
    TestGame game;
    // An empty list must open nothing.
    game.push(SC_PUSH_LOGIN_NOTICE_LIST{{}});
    game.advance(1);
    EXPECT_FALSE(game.isOpen(UI::BulletinFeatureView));
    game.push(SC_PUSH_LOGIN_NOTICE_LIST{{2, 1, 3}});
    game.advance(1);
    // Picture 2 is the first in the list, so the tick applies to it alone. Each close brings up
    // the next picture, and after the third none is left.
    game.tap("cb_notToday");
    for (int closed = 0; closed < 3; ++closed) {
        EXPECT_TRUE(game.isOpen(UI::BulletinFeatureView));
        tapAndSettle(game, "btn_close");
    }
    EXPECT_FALSE(game.isOpen(UI::BulletinFeatureView));
    EXPECT_EQ(game.lastSent<CS_CLOSE_TODAY_LOGIN_NOTICE>(), R"({"resource":2})");
    // The other two pictures were closed without the tick and must not be reported.
    EXPECT_EQ(game.sent<CS_CLOSE_TODAY_LOGIN_NOTICE>().size(), 1u);
}

}  // namespace
