/*
 * Keeps the chat rooms of a session and fills them with what the player sends, what others reply
 * and what the data file brings. A sent message passes the cooldown and the price in onSend, is
 * signed and posted, and leaves a debt in Talk that the next heartbeat pays with a stock reply.
 * Shares and notices from other features skip those checks and go straight to post, which numbers,
 * stores and sends a message. The data file's lists pass through enter instead, which signs them
 * and merges them with the rooms kept in Talk.
 */
#include "standin/features/Chat.h"

#include "base/Ranges.h"
#include "base/Text.h"
#include "package/battle/BattleProtocol.h"
#include "package/chat/ChatTables.h"
#include "package/fashion/FashionProtocol.h"
#include "package/global/GlobalTables.h"
#include "package/hero/HeroProtocol.h"
#include "package/task/TaskTables.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Friends.h"
#include "standin/features/Guide.h"
#include "standin/features/Guild.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"
#include "standin/features/Power.h"

// Players who chat, answer and mention the player. What was written before he came is in data/chat.json.

namespace standin {
namespace {

using ChatDefine::channelID, ChatDefine::ChatMsgType, ChatDefine::ChatParamType;

/// Of what flies over a tournament.
const ItemCounts kCommentPrice{{1, 500}};
// Sent as the last field of SC_CHAT_ERROR when the price can't be paid; a message that comes too
// soon puts the time of the last one there.
constexpr int kRefused = 2, kTooFewCoins = 13023;
constexpr TextId kSharedBattle{917121}, kSharedHero{917122}, kSharedSeason{917123}, kSharedFashion{917124};
constexpr TextId kSharedTask{917125};
constexpr TextId kBoxOpened{917102}, kOnTheMarket{917105}, kEventBegins{917106};
// For a channel without a row in the chat table.
constexpr int kDefaultCooldown = 10;
/// In heartbeats, of which there is one every five seconds.
constexpr int kChatterEvery = 6, kHearsayEvery = 60;

/// The first players are the ones who talk.
constexpr int kTalkers = 12;

constexpr std::array kChatter{
    "Who is up for the star river tonight? #25",     "Three red bags in a row, what a day! #31",
    "Has anybody beaten floor 80 without a healer?", "Selling nothing, just saying hello #11",
    "The lanterns in the city look lovely #38",      "My best hero finally has his tenth star #29"};
constexpr std::array kAnswers{"well said! #28", "ha, good one #12", "I am in #30", "see you in the arena #34"};

// The session's chat. Told outlives an entry, so that a message from the data file is stored once,
// while sent is emptied at each entry, so that the rooms are shown in full again.
struct Talk {
    std::map<channelID, std::map<ChatRoomId, std::vector<ServerChatMessage>>> rooms;
    /// The data file's messages that have come, and whose channels have been sent at this entry.
    std::set<std::tuple<channelID, ChatRoomId, std::int64_t>> told;
    std::set<channelID> sent;
    std::map<channelID, std::int64_t> lastSent;
    // New messages are numbered from 100001 on, which keeps them apart from the data file's as
    // long as those stay at or below 100000.
    std::int64_t lastId = 100'000;
    // Spoken moves on with each reply and each piece of chatter; it picks the next line, the next
    // talker and the next hearsay.
    int heartbeats = 0, spoken = 0;
    /// Who owes the player an answer, and where.
    struct Answer {
        channelID channel{};
        ChatRoomId room;
        PlayerId from;
    };
    // Filled by onSend and emptied by goOn.
    std::vector<Answer> answers;
};

// Fills in the sender's side of a message and leaves its content, type and number alone, so it can
// be applied to a message again.
void signAs(ServerChatMessage& message, const Person& person) {
    message.sender_id = person.id;
    message.sender_name = person.name;
    const ProvinceCfg* province = findRow<ConfigManager::getProvinceCfg>(person.province);
    // The city's name needs both the province and the city to be in the tables; otherwise it stays
    // empty.
    const ProvinceCityCfg* city = province ? findValue(province->city_list, person.city) : nullptr;
    message.sender_posname = city ? city->city_name : "";
    message.sender_vip = person.vip;
    message.sender_head = person.head;
    message.sender_head_bg = person.frame;
    message.sender_head_sex = person.sex;
    message.title_id = person.title;
    message.server_id = person.server;
}

/// Among those who can be met there.
std::optional<Person> talker(Session& session, channelID channel, int number) {
    // The default for channels other than the guild's and the province's. It needs at least twelve
    // people in the list.
    std::vector<Person> talkers(people().begin(), people().begin() + kTalkers);
    const Player player(session);
    if (channel == channelID::guild) {
        talkers = mapped(guildMembers(session), [](const GuildMemberVo& member) { return personOf(member.player_id); });
        // The player is a member of his own guild, but mustn't answer himself.
        std::erase_if(talkers, [&](const Person& member) { return member.id == player.id(); });
    } else if (channel == channelID::province) {
        const int home = player.asPerson().province;
        talkers = filtered(people(), [home](const Person& person) { return person.province == home; });
    }
    // The number may be any count from zero up, since it wraps: with twelve talkers, 14 gives the
    // third. Nobody is found if the guild has no other member or nobody else lives in the
    // province.
    return talkers.empty() ? std::nullopt : std::optional(talkers[number % talkers.size()]);
}

void signAsPlayer(Session& session, ServerChatMessage& message) {
    signAs(message, Player(session).asPerson());
}

// Expects a message that is already signed, since the block list is asked about its sender. One
// from a blocked sender is dropped before it takes a number or enters the room.
void post(Session& session, channelID channel, const ChatRoomId& room, ServerChatMessage message) {
    if (isBlocked(session, message.sender_id)) return;
    Talk& talk = session.state<Talk>();
    message.id = ++talk.lastId;
    message.send_time = session.now();
    // Creates the channel and the room if they don't exist yet.
    auto& messages = talk.rooms[channel][room];
    messages.push_back(message);
    const auto* row = findRow<ConfigManager::getChatCfg>(static_cast<int>(channel));
    // One message came in, so dropping the oldest one is enough to stop the room growing past the
    // table's limit. Without a row nothing is dropped.
    if (row && std::ssize(messages) > row->cache_num) messages.erase(messages.begin());
    session.send(SC_CHAT_LIST{channel, SC_CHAT_LIST::kNew, {{room, {message}}}});
}

// The cooldown is tested before the price is taken, and lastSent is set after both, so a message
// that comes too soon costs nothing and a refused one doesn't start a new wait.
void onSend(Session& session, const CS_CHAT_SEND& request) {
    Talk& talk = session.state<Talk>();
    const auto* row = findRow<ConfigManager::getChatCfg>(static_cast<int>(request.channel));
    const std::int64_t cooldown = row ? row->cd : kDefaultCooldown;
    // A channel never used counts as last used at zero. With a cooldown of 10 and a last message
    // at 1000, one at 1009 is refused and one at 1010 goes through.
    if (const auto last = getOr(talk.lastSent, request.channel); session.now() < last + cooldown)
        return session.send(SC_CHAT_ERROR{request.channel, SC_CHAT_ERROR::kTooSoon, last});
    const bool isComment = request.channel == channelID::champion || request.channel == channelID::Uncommon;
    // The price is really taken here, so nothing after this line may refuse the message.
    if (isComment && !takeCost(session, kCommentPrice))
        return session.send(SC_CHAT_ERROR{request.channel, kRefused, kTooFewCoins});
    talk.lastSent[request.channel] = session.now();
    session.send(SC_CHAT_ERROR{request.channel, SC_CHAT_ERROR::kAccepted});

    ServerChatMessage message{.type = ChatMsgType::playerChat,
                              .content = request.content,
                              .params = request.params,
                              .item_list = request.items};
    signAsPlayer(session, message);
    post(session, request.channel, request.room, message);

    // Without a possible talker there is no reply at all, even to a mention, because this returns
    // before the mentions are read.
    const std::optional<Person> hearer = talker(session, request.channel, talk.spoken);
    if (!hearer) return;
    PlayerId from = hearer->id;
    // A private room carries the id of the other player, as CS_CREATE_CHAT_ROOM sets it up.
    if (request.channel == channelID::privateChat) from = PlayerId(request.room.value);
    for (const auto& [type, param] : request.params)
        if (type == ChatParamType::callSomeone) from = PlayerId(param.substr(param.find('#') + 1));
    talk.answers.push_back({request.channel, request.room, from});
}

// Pays one debt. In a private room the bare line is enough; elsewhere the player's name goes
// before it, and the same mention goes into the params with his id after a #, the form that onSend
// reads.
void answer(Session& session, const Talk::Answer& owed) {
    const Player player(session);
    const std::string mention = "@" + player.name();
    const char* text = kAnswers[session.state<Talk>().spoken++ % kAnswers.size()];
    ServerChatMessage message{.type = ChatMsgType::playerChat, .content = text};
    if (owed.channel != channelID::privateChat) {
        message.content = fmt::format("{} {}", mention, text);
        message.params = {{ChatParamType::callSomeone, fmt::format("{}#{}", mention, player.id())}};
    }
    signAs(message, personOf(owed.from));
    post(session, owed.channel, owed.room, message);
}

// Wraps the number, so 6 gives the third notice. The first three name a text of the tables and its
// params, while the last one brings its own text.
SC_HEARSAY hearsay(int number) {
    const std::array<SC_HEARSAY, 4> kHearsays{
        {{kBoxOpened, {{ChatParamType::txtType, "LadyPlum"}, {ChatParamType::itemType, "{id=11103,num=2}"}}},
         {kEventBegins, {{ChatParamType::txtType, "The star river"}, {ChatParamType::fightStarRiver, "Take part"}}},
         {kOnTheMarket, {{ChatParamType::ItemTid, "11104"}}},
         {.content = "<font color='#cf342b'>The market has new goods at midnight.</font>"}}};
    return kHearsays[number % kHearsays.size()];
}

void goOn(Session& session) {
    Talk& talk = session.state<Talk>();
    // Heartbeats aren't counted until the first room exists, so nobody talks before the chat has
    // begun.
    if (talk.rooms.empty()) return;
    ++talk.heartbeats;
    // The debts are moved out before the loop, so each is paid once and the list is free for new
    // ones.
    for (const Talk::Answer& owed : std::exchange(talk.answers, {})) answer(session, owed);
    // Every sixth heartbeat, which is every thirty seconds.
    if (talk.heartbeats % kChatterEvery == 0) {
        ServerChatMessage message{.type = ChatMsgType::playerChat,
                                  .content = kChatter[talk.spoken++ % kChatter.size()]};
        signAs(message, talker(session, channelID::world, talk.spoken).value());
        post(session, channelID::world, ChatRoomId{kPublicChatRoom}, message);
    }
    // Every five minutes, and not while the player is still in the guide. Hearsay is sent without
    // being kept in a room, so a later entry doesn't repeat it.
    if (talk.heartbeats % kHearsayEvery == 0 && !isLearning(session)) session.send(hearsay(talk.spoken));
}

// Gives a message of the data file its sender's current looks. The player's own are signed as his,
// and one without a sender stays as it is.
void sign(Session& session, ServerChatMessage& message) {
    if (message.sender_id == Player(session).id()) return signAsPlayer(session, message);
    if (!message.sender_id) return;
    const Person sender = personOf(message.sender_id);
    signAs(message, sender);
    // Whoever shows a hero has him on his card, too.
    const std::vector<ServerOtherHero> heroes = heroesOf(sender);
    // A shown hero whom the sender doesn't have stays as the file describes him. The attributes
    // are those of the last hero that was found.
    for (ServerOtherHero& shown : message.hero_mapping_list)
        if (const auto* hero = findBy(heroes, &ServerOtherHero::hero_tid, shown.hero_tid)) {
            shown = *hero;
            message.attr_list = attributesOf(*hero);
        }
}

/// The data file's messages are signed and kept when they first come. Of each channel an entry tells all that there is
/// by then, and after that only what another of the file's rules adds.
void enter(Session& session, SC_CHAT_LIST& list) {
    Talk& talk = session.state<Talk>();
    auto& rooms = talk.rooms[list.channel];
    for (ChatRoomMessages& room : list.rooms) {
        // The emplace both asks and remembers: it fails for a message already told, which is then
        // removed from the list.
        std::erase_if(room.chat_list, [&](const ServerChatMessage& message) {
            return !talk.told.emplace(list.channel, room.room_id, message.id).second;
        });
        for (ServerChatMessage& message : room.chat_list) sign(session, message);
        // Stored before the list is replaced below, so that the full history includes the new
        // messages.
        appendAll(rooms[room.room_id], room.chat_list);
    }
    // The first list of a channel since the entry is swapped for everything kept in its rooms,
    // live messages included. Later lists keep just what was new in them.
    if (talk.sent.insert(list.channel).second)
        list.rooms = mapped(rooms, [](const auto& room) { return ChatRoomMessages{room.first, room.second}; });
    // Blocked senders are taken out of the outgoing list alone. Their messages stay in the rooms
    // and show up at a later entry if the block is lifted.
    for (ChatRoomMessages& room : list.rooms)
        std::erase_if(room.chat_list, [&](const auto& message) { return isBlocked(session, message.sender_id); });
}

void shareHero(Session& session, const CS_SHARE_HERO& request) {
    const auto hero = findHero(session, request.heroId);
    if (!hero) return;
    postInChat(session, request.channel,
               {.type = ChatMsgType::heroInfo,
                .tid = kSharedHero,
                .hero_mapping_list = {showHero(session, *hero)},
                .attr_list = attributesOf(session, *hero)});
}

void shareBattle(Session& session, const CS_BATTLE_SHARE& request) {
    // Null for a battle that isn't recorded; the share then still goes out, with the player's own
    // name against "the enemy". A side without player info is called the same.
    const SC_BATTLE* battle = findValue(recordedBattles(session), request.battleId);
    const auto nameOf = [&](const std::optional<BattlePlayerInfo>& player) {
        return player ? player->player_name : std::string("the enemy");
    };
    postInChat(
        session, request.channel,
        {.type = ChatMsgType::fight,
         .tid = kSharedBattle,
         .params = {{ChatParamType::txtType, battle ? nameOf(battle->attack_player_info) : Player(session).name()},
                    {ChatParamType::txtType, battle ? nameOf(battle->def_player_info) : "the enemy"},
                    {ChatParamType::vedio, request.battleId.value}}});
}

// A season step needs no attributes. Other shares are taken as a task whose id is the first
// attribute; without one the id is 0, and a task that isn't in the table is dropped silently.
void shareRecord(Session& session, const CS_CHAT_SHARE& request) {
    if (request.type == ChatDefine::ShareType::UncommonStep)
        return postInChat(session, request.channel, {.type = ChatMsgType::UncommonStep, .tid = kSharedSeason});
    const TaskCfg* task =
        findRow<ConfigManager::getTaskCfg>(request.attrs.empty() ? 0 : static_cast<int>(request.attrs.front().value));
    if (!task) return;
    // A title such as "Win {0} fights" with the value 5 becomes "Win 5 fights".
    const std::string title = replaceAll(textOf(task->title), "{0}", toText(task->value));
    postInChat(session, request.channel,
               {.type = ChatMsgType::shareTask, .tid = kSharedTask, .params = {{ChatParamType::txtType, title}}});
}

}  // namespace

// Whatever sender the caller filled in is overwritten. Neither the cooldown nor the price of
// onSend applies, and nobody owes a reply.
void postInChat(Session& session, channelID channel, ServerChatMessage message) {
    signAsPlayer(session, message);
    post(session, channel, ChatRoomId{kPublicChatRoom}, std::move(message));
}

// If the player has blocked this sender, nothing is posted.
void postInChat(Session& session, channelID channel, const Person& sender, ServerChatMessage message) {
    signAs(message, sender);
    post(session, channel, ChatRoomId{kPublicChatRoom}, std::move(message));
}

// The type is set here, whatever the caller passed, and no sender is signed.
void announceInChat(Session& session, channelID channel, ServerChatMessage message) {
    message.type = ChatMsgType::system;
    post(session, channel, ChatRoomId{kPublicChatRoom}, std::move(message));
}

void sayInChat(Session& session, channelID channel, const Person& speaker, std::string text) {
    postInChat(session, channel, speaker, {.type = ChatMsgType::playerChat, .content = std::move(text)});
}

// Told is left alone, so the data file's guild messages that were already told don't come back
// with the next list.
void forgetGuildChat(Session& session) {
    if (auto* rooms = findValue(session.state<Talk>().rooms, channelID::guild)) rooms->clear();
}

void registerChat(Script& script) {
    // Must run before the entry's first chat list reaches enter, or that list would hold just the
    // new messages instead of the whole history.
    script.onEnter([](Session& session) { session.state<Talk>().sent.clear(); }, 0);
    script.amend<SC_CHAT_LIST>(enter);
    script.onHeartbeat(goOn);
    script.on<CS_CHAT_SEND>(onSend);
    script.on<CS_SHARE_HERO>(shareHero);
    script.on<CS_BATTLE_SHARE>(shareBattle);
    script.on<CS_CHAT_SHARE>(shareRecord);
    script.on<CS_SHARE_FASHION>([](Session& session, const CS_SHARE_FASHION& request) {
        postInChat(session, request.channel,
                   {.type = ChatMsgType::playerChat,
                    .content = "-",
                    .tid = kSharedFashion,
                    .params = {{ChatParamType::Fashion, std::to_string(request.fashionId)}}});
    });
    script.on<CS_JOIN_GUILD>([](Session& session, const CS_JOIN_GUILD& request) {
        postInChat(session, channelID::guild, {.type = ChatMsgType::playerChat, .content = request.welcome});
    });
    script.on<CS_CREATE_CHAT_ROOM>([](Session& session, const CS_CREATE_CHAT_ROOM& request) {
        // The room is named after the other player, and onSend relies on this to know who should
        // reply.
        const ChatRoomId room(request.player.value);
        // The index alone creates an empty room; one that exists keeps its messages.
        session.state<Talk>().rooms[channelID::privateChat][room];
        session.send(SC_CREATE_CHAT_ROOM{room});
    });
    script.on<CS_DEL_ROOM>([](Session& session, const CS_DEL_ROOM& request) {
        // Drops the history with the room. A later message to the same room makes it anew in post.
        session.state<Talk>().rooms[channelID::privateChat].erase(request.room);
        session.send(SC_DEL_ROOM{.room = request.room});
    });
}

}  // namespace standin
