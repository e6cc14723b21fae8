// The chat with a full room, in which every kind of message comes up.

#include "Bench.h"
#include "base/Ranges.h"
#include "package/chat/ChatController.h"
#include "package/chat/ChatProtocol.h"
#include "package/chat/model/ChatModel.h"
#include "package/chat/model/vo/ChatVo.h"
#include "support/TestGame.h"

namespace {

using ChatDefine::channelID, ChatDefine::ChatMsgType, ChatDefine::ChatParamType;

constexpr int kMessages = 60, kFurtherMessages = 30, kFramesOfAnOpening = 30;

// Everything follows from the number, so each run gets the same room. The kind is chosen by number
// % 9, so the numbers 1 to 60 bring up each of the nine kinds at least six times. Every message
// has a sender of its own, from 7001 on.
ServerChatMessage messageOf(int number) {
    ServerChatMessage message{.id = number,
                              .type = ChatMsgType::playerChat,
                              .sender_id = PlayerId(std::to_string(7000 + number)),
                              .sender_name = "CedarWolf",
                              .sender_vip = 3,
                              .sender_head = 1 + number % 6,
                              .sender_head_bg = 1,
                              .title_id = number % 3};
    switch (number % 9) {
        // The cases 0, 1 and 8 keep the type playerChat from above; the others replace it.
        case 0:
            message.content = "Good evening #11, who is in for the star river tonight? I am late again #12 #13";
            break;
        case 1:
            message.content = "Look: {11103,Imperial Casket}";
            message.params = {{ChatParamType::itemType, "{id=11103,num=1}"}};
            break;
        case 2:
            message.type = ChatMsgType::fight;
            message.tid = TextId{917121};
            message.params = {
                {ChatParamType::txtType, "A"}, {ChatParamType::txtType, "B"}, {ChatParamType::vedio, "7"}};
            break;
        case 3:
            message.type = ChatMsgType::heroInfo;
            message.tid = TextId{917122};
            message.hero_mapping_list = {{.hero_tid = 30501, .hero_level = 200, .hero_star = 10}};
            break;
        case 4:
            message.type = ChatMsgType::system;
            message.tid = TextId{917106};
            message.params = {{ChatParamType::txtType, "The star river"},
                              {ChatParamType::fightStarRiver, "Go there"},
                              {ChatParamType::systemType, "2"}};
            break;
        case 5:
            message.type = ChatMsgType::System_RedBag;
            message.params = {{ChatParamType::redbagId, "5"}, {ChatParamType::redbagTid, "1"}};
            break;
        case 6: message.type = ChatMsgType::Team_Radio; break;
        case 7:
            message.type = ChatMsgType::UncommonStep;
            message.tid = TextId{917123};
            break;
        // Only the remainder 8 comes here: a player's message whose text is given by an id and
        // parameters instead of content.
        default: message.tid = TextId{917124}; message.params = {{ChatParamType::Fashion, "4"}};
    }
    return message;
}

// Sends the numbers from `from` up to, but not including, from + count in a single packet for the
// world channel. A number is also the message's id, so callers have to go on where the last call
// ended.
void receive(TestGame& game, int from, int count) {
    SC_CHAT_LIST list{channelID::world, SC_CHAT_LIST::kNew, {{ChatRoomId{kPublicChatRoom}, {}}}};
    for (int number = from; number < from + count; ++number) list.rooms[0].chat_list.push_back(messageOf(number));
    game.push(list);
}

/// The longest frame of an opening, and the time that a further message adds to one.
Figures talk() {
    TestGame game;
    ChatController::get().getModel().resetData();
    receive(game, 1, kMessages);
    // The work and the frame after it are timed together, so the handling of a packet counts as
    // well as the drawing of its result.
    const auto frame = [&game](auto&& work) {
        const double start = wallTime();
        work();
        game.frames(1);
        return wallTime() - start;
    };
    // The first frame includes the call that opens the chat. The 29 after it are watched too, as
    // an opening may leave work to later frames.
    double longest = frame([] { ChatController::get().onOpenChatViewHandler(channelID::world); });
    for (int i = 1; i < kFramesOfAnOpening; ++i) longest = std::max(longest, frame([] {}));

    double further = 0, quiet = 0;
    for (int i = 1; i <= kFurtherMessages; ++i) {
        // Continues with the numbers 61 to 90, one message to a frame.
        further += frame([&] { receive(game, kMessages + i, 1); });
        // Each message is followed by a frame without one, and the difference is what the message
        // costs. If the 30 frames with messages take 45 ms and the 30 quiet ones 30 ms, a message
        // adds 0.5 ms. Taking turns lets both kinds meet the same load on the machine.
        quiet += frame([] {});
    }
    return {longest, (further - quiet) / kFurtherMessages};
}

}  // namespace

BENCH(chat) {
    // A process of its own for each run keeps the opening cold; in a second run here, whatever the
    // first had loaded would be there already.
    const Figures figures = bestOf(5, [] { return inOwnProcess(talk); });
    report("The longest frame of opening the chat with 60 messages", figures[0], Unit::Ms, atMost(8));
    report("A further message", figures[1], Unit::Ms, under(1));
}
