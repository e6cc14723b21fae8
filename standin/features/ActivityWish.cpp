/*
 * Answers for three separate features that share one SharingState. Other guild members hand out
 * red bags, and opening one records the player's share. A carnival packet is first drawn and then
 * opened, one request for each step. The wish wall is built afresh from the state whenever it is
 * sent; other players' texts and likers follow from their ids, so all that is stored about them is
 * the likes the player gives.
 */
#include "package/activity/ActivityProtocol.h"
#include "package/activity/wish/ActivityWishProtocol.h"
#include "package/activity/wish/RedBagTables.h"
#include "standin/People.h"
#include "standin/Script.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Chat.h"
#include "standin/features/Guild.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"
#include "standin/features/Times.h"

// What the players share: red bags, the red packets of the carnival and the wishes on the wall.

namespace standin {
namespace {

constexpr int kTreasuryBag = 1;
constexpr int kFirstWishText = 1086101, kWishTexts = 6;
// Places on the wall count from 1, so the system's entry stands in the middle of the five.
constexpr int kWallSize = 5, kSystemPlace = 3;
constexpr int kDrawnPacket = 4, kLuckyNumber = 318, kOwnNumber = 207;

struct OwnShare {
    Amount amount = 0;
    std::int64_t time = 0;
};
struct SharingState {
    std::vector<ActivityRedBagVo> bags;
    std::map<int, OwnShare> shares;
    std::map<int, SC_CARNIVAL_RED_PACKET> packets;

    // 0 means none yet; drawn wishes run from 1 to 6.
    int drawnWish = 0, postedWish = 0;
    /// Whose wishes are on the wall.
    int firstOnWall = 0;
    std::map<PlayerId, int> likes;
};

SharingState& stateOf(Session& session) {
    return session.state<SharingState>();
}

// Red bags.

/// Another member of the guild, whose bags they are.
std::optional<Person> memberAt(Session& session, std::size_t number) {
    // The number wraps round the other members: with 4 of them, 6 gives the third. A guild without
    // others gives nullopt, which the callers must check.
    const std::vector<GuildMemberVo> others = filtered(
        guildMembers(session), [own = Player(session).id()](const auto& member) { return member.player_id != own; });
    return others.empty() ? std::nullopt : std::optional(personOf(others[number % others.size()].player_id));
}

void handOutRedBag(Session& session) {
    std::vector<ActivityRedBagVo>& bags = stateOf(session).bags;
    const std::optional<Person> member = memberAt(session, bags.size());
    if (!member) return;
    const Person& giver = *member;
    // The id follows from the number of bags, 51 for the first and 53 when two are there. The list
    // must therefore only grow, or an id would come twice.
    const int id = 51 + static_cast<int>(bags.size());
    bags.push_back({id, kTreasuryBag, RedBagState::NotOpen, {giver.name}});
    // The list goes out before the chat line, which refers to the new bag by its id.
    session.send(SC_GET_ACTIVITY_RED_BAG_INFO{bags});
    using ChatDefine::ChatParamType;
    postInChat(session, ChatDefine::channelID::guild, giver,
               {.type = ChatDefine::ChatMsgType::System_RedBag,
                .params = {{ChatParamType::redbagId, toText(id)},
                           {ChatParamType::redbagTid, toText(kTreasuryBag)},
                           {ChatParamType::redBagSendName, giver.name}}});
}

void openRedBag(Session& session, const CS_OPEN_ACTIVITY_RED_BAG& request) {
    SharingState& state = stateOf(session);
    ActivityRedBagVo* bag = findBy(state.bags, &ActivityRedBagVo::id, request.redBagId);
    if (!bag) return;
    const std::int64_t now = session.now();
    // Only a bag that is NotOpen pays, and it turns to Got, so opening it again just shows the
    // share. The 30 recorded and the 30 given must be kept equal.
    if (bag->state == RedBagState::NotOpen) {
        bag->state = RedBagState::Got;
        state.shares[bag->id] = {30, now};
        giveItems(session, {{findRow<ConfigManager::getActivityRedBagCfg>(bag->tid)->item_tid, 30}});
        session.send(SC_GET_ACTIVITY_RED_BAG_INFO{state.bags});
    } else if (bag->state == RedBagState::Got) {
        // A bag may arrive as Got with no share recorded. It then gets one of 25 from two hours
        // ago, without payment; try_emplace leaves a recorded share as it is.
        state.shares.try_emplace(bag->id, OwnShare{25, now - 2 * kHour});
    }
    const OwnShare own = getOr(state.shares, bag->id);
    SC_OPEN_ACTIVITY_RED_BAG answer{bag->id, own.amount, own.time, now + 5 * kHour, {}};
    // Up to three members follow with falling amounts: 40, 28 and 16, taken 10, 20 and 30 minutes
    // ago.
    for (int place = 0; place < 3; ++place) {
        if (const auto person = memberAt(session, bag->id + 3 * place))
            answer.shares.push_back({person->name, person->head, 40 - 12 * place, now - 10 * kMinute * (place + 1)});
    }
    session.send(answer);
}

// The carnival.

void drawPacket(Session& session, const CS_GET_RED_PACKET_TYPE& request) {
    SC_CARNIVAL_RED_PACKET* packet = findValue(stateOf(session).packets, request.activityId);
    // An award_type of 0 marks a packet not yet drawn. Drawing sets packet_stage to 1, which
    // openPacket asks for and raises to 2, so an opened packet does not pay again.
    if (!packet || packet->award_type != 0) return;
    packet->award_type = kDrawnPacket;
    packet->packet_stage = 1;
    session.send(*packet);
}

void openPacket(Session& session, const CS_OPEN_RED_PACKET& request) {
    SC_CARNIVAL_RED_PACKET* packet = findValue(stateOf(session).packets, request.activityId);
    if (!packet || packet->packet_stage != 1) return;
    packet->packet_stage = 2;
    packet->award_item_tid = kDiamondTid;
    packet->award_num = 88;
    packet->self_luck_num = kOwnNumber;
    packet->system_luck_id = kLuckyNumber;
    packet->system_luck_name = people()[4].name;
    giveItems(session, {{packet->award_item_tid, packet->award_num}});
    session.send(*packet);
}

// The wish wall.

bool isOwn(Session& session, const PlayerId& playerId) {
    return playerId == Player(session).id();
}

TextId wishText(int wish) {
    // The remainder keeps any number within the six texts: 1 to 5 take the second to the sixth,
    // and 6 takes the first, as 0 does.
    return TextId(kFirstWishText + wish % kWishTexts);
}

SC_PLAYER_WISH_INFO wishOf(Session& session, const PlayerId& playerId) {
    const SharingState& state = stateOf(session);
    // The id read as a number, or 0 if it is none, settles the text and the likers, so another
    // player's wish stays the same each time it is asked for.
    const int number = parseInt(playerId.value).value_or(0);
    SC_PLAYER_WISH_INFO wish{.activityId = 542, .playerId = playerId, .langId = wishText(number)};
    const Player player(session);
    if (isOwn(session, playerId)) {
        wish.playerName = player.name();
        wish.headId = static_cast<int>(player.get(AttributeDefine::KING_HEAD));
        wish.frameId = static_cast<int>(player.get(AttributeDefine::KING_PLAYER_HEAD_FRAME));
        wish.langId = wishText(state.postedWish);
    } else {
        const Person person = personOf(playerId);
        wish.playerName = person.name;
        wish.headId = person.head;
        wish.frameId = person.frame;
    }
    // A number of 7 gives 7 % 4 = 3 likers, the people at 7, 12 and 17, wrapped round the list,
    // with 3, 2 and 1 likes.
    for (int place = 0; place < number % 4; ++place) {
        const Person& liker = people()[(number + 5 * place) % people().size()];
        wish.likeList.push_back({liker.id, liker.name, liker.head, liker.frame, 3 - place});
    }
    if (const int own = getOr(state.likes, playerId))
        wish.likeList.push_back({player.id(), player.name(), static_cast<int>(player.get(AttributeDefine::KING_HEAD)),
                                 static_cast<int>(player.get(AttributeDefine::KING_PLAYER_HEAD_FRAME)), own});
    return wish;
}

void fillWall(Session& session, SC_YUNYING_WISH_WELL& wall) {
    const SharingState& state = stateOf(session);
    wall.wishId = state.postedWish;
    // The wall to amend may come with wishes of its own; they are replaced, not added to.
    wall.wishList.clear();
    for (int place = 1; place <= kWallSize; ++place) {
        if (place == kSystemPlace) {
            wall.wishList.push_back({PlayerId("0"), "Everybody", wishText(0), 99});
            continue;
        }
        // Once posted, the player's wish takes place 1 from the person who would stand there. The
        // others follow firstOnWall: from 0, places 2, 4 and 5 show the people at 2, 4 and 5, and
        // from 5 those at 7, 9 and 10, wrapped round the list.
        const bool isOwnPlace = place == 1 && state.postedWish != 0;
        const PlayerId id =
            isOwnPlace ? Player(session).id() : people()[(state.firstOnWall + place) % people().size()].id;
        const SC_PLAYER_WISH_INFO wish = wishOf(session, id);
        wall.wishList.push_back({id, wish.playerName, wish.langId, wish.countLikes()});
    }
}

void sendWall(Session& session, int activityId) {
    SC_YUNYING_WISH_WELL wall{.activityId = activityId};
    fillWall(session, wall);
    session.send(wall);
}

void drawWish(Session& session, const CS_REFRESH_WISH& request) {
    int& drawn = stateOf(session).drawnWish;
    // Goes round from 1 to 6: 0 gives 1, and 6 gives 1 again. The result is never 0, which stands
    // for no wish.
    drawn = drawn % kWishTexts + 1;
    session.send(SC_REFRESH_WISH{request.activityId, drawn, wishText(drawn)});
}

void postWish(Session& session, const CS_WISH_WELL& request) {
    SharingState& state = stateOf(session);
    if (state.postedWish != 0 || request.wishId != state.drawnWish) return;
    // Set before sendWall, as fillWall reads it to put the wish in place 1.
    state.postedWish = request.wishId;
    sendWall(session, request.activityId);
    payAward(session, {{kDiamondTid, 50}});
}

}  // namespace

void registerActivityWish(Script& script) {
    keep(script, &SC_GET_ACTIVITY_RED_BAG_INFO::list, &SharingState::bags);
    script.onEnter(Season::Spring, [](Session& session) {
        // Entering again hands out nothing once bag 53 is there, the one that follows two others.
        if (!findBy(stateOf(session).bags, &ActivityRedBagVo::id, 53)) handOutRedBag(session);
    });
    script.onCommand("red_bag", "Events", {{"Hand out a red bag", ""}},
                     [](Session& session, const CommandWords&) { handOutRedBag(session); });
    script.on<CS_OPEN_ACTIVITY_RED_BAG>(openRedBag);
    script.on<CS_GET_ACTIVITY_RED_BAG_INFO>([](Session& session, const CS_GET_ACTIVITY_RED_BAG_INFO&) {
        session.send(SC_GET_ACTIVITY_RED_BAG_INFO{stateOf(session).bags});
    });

    keepEach(script, &SC_CARNIVAL_RED_PACKET::activityId, &SharingState::packets);
    script.on<CS_GET_RED_PACKET_TYPE>(drawPacket);
    script.on<CS_OPEN_RED_PACKET>(openPacket);

    script.amend<SC_YUNYING_WISH_WELL>(fillWall);
    script.on<CS_CHANGE_ALL_WISH>([](Session& session, const CS_CHANGE_ALL_WISH& request) {
        // Moving on by a whole wall brings other people into view until the list wraps round.
        stateOf(session).firstOnWall += kWallSize;
        sendWall(session, request.activityId);
    });
    script.on<CS_REFRESH_WISH>(drawWish);
    script.on<CS_WISH_WELL>(postWish);
    script.on<CS_PLAYER_WISH_INFO>(
        [](Session& session, const CS_PLAYER_WISH_INFO& request) { session.send(wishOf(session, request.playerId)); });
    script.on<CS_WISH_WELL_PRAISE>([](Session& session, const CS_WISH_WELL_PRAISE& request) {
        if (isOwn(session, request.playerId)) return;
        // The first like creates the entry at 0 and makes it 1. The answer is this one wish, not
        // the whole wall.
        ++stateOf(session).likes[request.playerId];
        session.send(wishOf(session, request.playerId));
    });
}

}  // namespace standin
