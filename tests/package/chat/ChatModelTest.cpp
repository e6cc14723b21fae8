/*
 * Checks how ChatModel keeps messages, counts what is new, silences players and recognises
 * adverts, and which levels and pauses ChatRules sets, all without opening a chat screen. The
 * fixture starts a game and empties the model before each test. receive() pushes a list as the
 * server would, and idsIn() reads the room back as bare ids, so the messages take the real path
 * through protocol and controller.
 */
#include "package/chat/ChatController.h"
#include "package/chat/ChatEvents.h"
#include "package/chat/ChatProtocol.h"
#include "package/chat/ChatTables.h"
#include "package/chat/model/ChatModel.h"
#include "package/chat/model/vo/ChatVo.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/guild/GuildEvents.h"
#include "support/EventLog.h"
#include "support/Steps.h"

namespace {

using ChatDefine::channelID, ChatDefine::ChatMsgType;
using testing::ElementsAre, testing::IsEmpty;

class ChatModelTest : public testing::Test {
protected:
    // `game` is a member and thus already built when this body runs. Clearing the model afterwards
    // removes the messages that the start of the game may have brought.
    ChatModelTest() { model().resetData(); }

    static ChatModel& model() { return ChatController::get().getModel(); }

    // Delivers one list for one room, with player 7001 as the sender of each message. `time`
    // matters only where messages are compared with the last visit.
    void receive(channelID channel, std::vector<std::int64_t> ids, int mode = SC_CHAT_LIST::kNew, std::int64_t time = 0,
                 const std::string& room = kPublicChatRoom) {
        SC_CHAT_LIST list{channel, mode, {{ChatRoomId{room}, {}}}};
        for (const std::int64_t id : ids)
            list.rooms[0].chat_list.push_back({.id = id,
                                               .type = ChatMsgType::playerChat,
                                               .sender_id = PlayerId("7001"),
                                               .send_time = time,
                                               .content = "x"});
        game.push(list);
    }
    static std::vector<std::int64_t> idsIn(channelID channel, const std::string& room = kPublicChatRoom) {
        return mapped(model().getChatListByChannelId(channel, ChatRoomId{room}), &ChatVo::getId);
    }

    TestGame game;
};

TEST_F(ChatModelTest, ARoomKeepsItsLatestMessagesInOrder) {
    // The ids arrive out of order and in two lists; the room must sort them across both.
    receive(channelID::world, {3, 1, 2});
    receive(channelID::world, {5, 4});
    EXPECT_THAT(idsIn(channelID::world), ElementsAre(1, 2, 3, 4, 5));

    std::vector<std::int64_t> many(30);
    std::iota(many.begin(), many.end(), 1);
    receive(channelID::system, many);
    // Logging begins after the room has been filled with 30 messages, so it holds only what
    // message 31 causes: its own arrival first, then the removal of the oldest.
    EventLog events;
    events.describe(Event::ADD_CHAT_INFO,
                    [](const ChatAddition& added) { return fmt::format("+{}", added.data->getId()); });
    events.describe(Event::REMOVE_CHAT_INFO,
                    [](const ChatAddition& gone) { return fmt::format("-{}", gone.data->getId()); });
    receive(channelID::system, {31});
    EXPECT_THAT(events.take(), ElementsAre("+31", "-1"));
    EXPECT_EQ(idsIn(channelID::system).size(), 30u);
}

TEST_F(ChatModelTest, WhatIsNewCountsAndNamesTheChannelToOpen) {
    // The opening day counts as day 1, so an age of 31 puts the opening 30 days back.
    const auto setAge = [](int days) {
        GameData::get().openTime = GameData::get().getServerTime() - (days - 1) * 86400;
    };
    ChatModel::noteVisit();
    const std::int64_t visit = ChatModel::getLastVisit();
    // In this mode a message is new only if it was sent after the last visit. Ids 1 and 2 are one
    // second later and count; id 3 has the very time of the visit and does not.
    receive(channelID::guild, {1, 2}, 0, visit + 1);
    receive(channelID::guild, {3}, 0, visit);
    receive(channelID::system, {1});
    receive(channelID::Beauty, {1});
    EXPECT_EQ(model().getNewMsgNum(channelID::guild), 2);
    // The system and Beauty channels received a message each, yet the total stays at the guild's
    // 2.
    EXPECT_EQ(model().getTotalNum(), 2);
    setAge(31);
    EXPECT_EQ(model().getNewMsgChannel(), channelID::guild);

    // News from corssServer goes before news from the guild. At an age of 30 days world goes
    // before both, although the other two still have news.
    receive(channelID::corssServer, {1});
    EXPECT_EQ(model().getNewMsgChannel(), channelID::corssServer);
    receive(channelID::world, {1});
    setAge(30);
    EXPECT_EQ(model().getNewMsgChannel(), channelID::world);

    // Leaving the guild empties its room and drops its count as well, or the total below would not
    // be 0.
    fireGlobalEvent(Event::GuildQuitSuccess);
    EXPECT_THAT(idsIn(channelID::guild), IsEmpty());
    for (const channelID channel : {channelID::corssServer, channelID::world}) model().setChannelNumZore(channel);
    EXPECT_EQ(model().getTotalNum(), 0);
    // With nothing new, the age alone decides: world up to day 30, corssServer from day 31.
    EXPECT_EQ(model().getNewMsgChannel(), channelID::world);
    setAge(31);
    EXPECT_EQ(model().getNewMsgChannel(), channelID::corssServer);
}

TEST_F(ChatModelTest, PlayersAreSilencedButNeverOneself) {
    receive(channelID::world, {1});
    const PlayerId self = KingData::get().getPlayerId();
    game.push(SC_CHAT_LIST{channelID::world, 1, {{ChatRoomId{kPublicChatRoom}, {{.id = 2, .sender_id = self}}}}});
    // The order names the player too, but only the message of 7001 goes; the player's own message
    // 2 stays.
    game.push(SC_DELETE_CHAT_INFO{{self, PlayerId("7001")}});
    EXPECT_THAT(idsIn(channelID::world), ElementsAre(2));
}

TEST_F(ChatModelTest, KnownAdvertsAreRecognised) {
    model().addTextLib("Cheap gold at the old harbour, ask Bo");
    // The text differs from the stored one by a zero for an "o" and by a missing "u", so the
    // comparison has to allow for small changes. One shared word is not enough, as the next line
    // shows.
    EXPECT_TRUE(model().checkIsAds("Cheap g0ld at the old harbor, ask Bo"));
    EXPECT_FALSE(model().checkIsAds("Who is at the harbour?"));
}

TEST_F(ChatModelTest, ChannelsHaveTheirLevelsAndPauses) {
    // The result is what is left of the pause: 3 of 10 seconds have passed, so 7 remain.
    EXPECT_EQ(ChatRules::getWaitSeconds(channelID{7}, 100, 103), 7);
    EXPECT_TRUE(ChatRules::canWrite(channelID::world, 1));
    EXPECT_FALSE(ChatRules::canWrite(channelID::province, 34));
    EXPECT_EQ(ChatRules::getTabChannels(false).size(), 6u);
    EXPECT_EQ(ChatRules::getTabChannels(true).back(), channelID::NationWar);
}

}  // namespace
