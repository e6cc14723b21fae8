/*
 * Answers the client's requests about friends from lists kept in the session's Social state, which
 * socialOf fills when it is first asked. Changes to a single entry mostly go through put and drop,
 * which alter the list and send the matching SC_FRIEND_UPDATE together, so that the client's copy
 * stays in step. What needs somebody else to act only queues an id in the state, and letOthersAct
 * works the queues off at a heartbeat. beginDay resets the marks of the day and sends the friends
 * and the gifts whole.
 */
#include "standin/features/Friends.h"

#include "base/Ranges.h"
#include "package/friend/FriendProtocol.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/features/Days.h"
#include "standin/features/Player.h"

// The player's lists: friends in every state, gifts, applications and blocked players. Whoever is asked agrees after a
// while, and a friend who gets a gift sends one in return.

namespace standin {
namespace {

using enum FriendListType;

constexpr Amount kCoinsForGift = 2000, kPointsOfGift = 5;
constexpr std::size_t kProposals = 8;

// Reach it through socialOf: a fresh one has no lists yet, and an empty map is the sign that it
// must still be filled.
struct Social {
    std::map<FriendListType, ServerFriends> lists;
    // Gifts given since the last beginDay. The client is told the new number after each gift.
    int giveTimes = 0;
    /// Those who have been asked, and those who owe a gift; they act at the next heartbeat.
    std::vector<PlayerId> asked, givers;
    // Counts on without wrapping. propose takes the remainder by the number of people, so that a
    // request goes on where the last one stopped.
    std::size_t firstProposal = 0;
};

ServerFriend entryOf(Session& session, const Person& person) {
    // The hash of the name picks the absence, so a person keeps the same one from call to call.
    // Three of the seven places are zero and mean online; a remainder of 3 means last seen three
    // hours ago. The zeros are written as long because the array deduces one type from its
    // elements.
    constexpr std::array kAbsences{0L, 0L, 4 * kMinute, 3 * kHour, 0L, 2 * kDay, 10 * kDay};
    const auto absence = kAbsences.at(std::hash<std::string>{}(person.name) % kAbsences.size());
    return {.id = person.id,
            .name = person.name,
            .level = person.level,
            .fight = person.power,
            .head_id = person.head,
            .head_bg = person.frame,
            .offline_time = session.now() - absence,
            .is_online = absence == 0};
}

Social& socialOf(Session& session) {
    Social& social = session.state<Social>();
    if (!social.lists.empty()) return social;
    const auto add = [&](FriendListType list, int first, int last) {
        // Indexing creates the list even for a new player, whose lists stay empty. The map is then
        // no longer empty, so the next call does not fill it again.
        ServerFriends& entries = social.lists[list];
        if (session.account().kind == AccountKind::NewPlayer) return;
        // Both ends count: 0 to 11 makes twelve friends. The gifts come from 1 to 5 and so from
        // friends, while applicants and blocked players are people outside that range.
        for (int i = first; i <= last; ++i) entries.push_back(entryOf(session, people().at(i)));
    };
    add(FRIEND, 0, 11);
    add(GIFT, 1, 5);
    add(APPLY, 14, 17);
    add(BLACK, 30, 31);
    // Of twelve friends, 0, 3, 6 and 9 have had their gift already. A new player's empty list is
    // passed over.
    for (std::size_t i = 0; i < social.lists[FRIEND].size(); i += 3) social.lists[FRIEND][i].is_give = true;
    // The check is needed because back() of an empty list is undefined. The last gift starts as
    // taken, so it pays nothing and goes when beginDay next runs.
    if (!social.lists[GIFT].empty()) social.lists[GIFT].back().is_get = social.lists[GIFT].back().is_give = true;
    return social;
}

// Null if the id is not on the list. The pointer leads into the list's vector, so adding to that
// list or erasing from it makes the pointer invalid.
ServerFriend* findEntry(Session& session, FriendListType list, const PlayerId& id) {
    return findBy(socialOf(session).lists[list], &ServerFriend::id, id);
}

// An id that is already on the list has its entry replaced, so putting somebody twice does not
// list him twice. The client hears of an update in that case and of an addition otherwise.
void put(Session& session, FriendListType list, const ServerFriend& entry) {
    if (ServerFriend* known = findEntry(session, list, entry.id)) {
        *known = entry;
        return session.send(SC_FRIEND_UPDATE{.list = list, .updated = {entry}});
    }
    socialOf(session).lists[list].push_back(entry);
    session.send(SC_FRIEND_UPDATE{.list = list, .added = {entry}});
}

void drop(Session& session, FriendListType list, const PlayerId& id) {
    const ServerFriend* entry = findEntry(session, list, id);
    if (!entry) return;
    // The erasure below destroys what entry points to, and the client still needs the whole entry.
    // Comparing with the copy's id also keeps the comparison steady while the elements move.
    const ServerFriend gone = *entry;
    std::erase_if(socialOf(session).lists[list], [&](const ServerFriend& each) { return each.id == gone.id; });
    session.send(SC_FRIEND_UPDATE{.list = list, .deleted = {gone}});
}

void answer(Session& session, const PlayerId& id, FriendAnswer reply) {
    // Without an application there is nothing to answer, so a reply that arrives twice makes no
    // second friend.
    if (!findEntry(session, APPLY, id)) return;
    drop(session, APPLY, id);
    if (reply == FriendAnswer::Agree) put(session, FRIEND, entryOf(session, personOf(id)));
}

void answerAll(Session& session, FriendAnswer reply) {
    // answer erases from the list of applications, so the loop runs over ids gathered beforehand
    // and not over the list itself.
    for (const PlayerId& id : mapped(socialOf(session).lists[APPLY], &ServerFriend::id)) answer(session, id, reply);
}

/// Marks the gift on both lists, and tells what the player gets for it.
Amount give(Session& session, const PlayerId& id) {
    Social& social = socialOf(session);
    for (const FriendListType list : {FRIEND, GIFT}) {
        if (const ServerFriend* entry = findEntry(session, list, id)) {
            // put finds the entry again by its id and writes this copy over it, so the mark
            // reaches the list and the client in one step.
            ServerFriend changed = *entry;
            changed.is_give = true;
            put(session, list, changed);
        }
    }
    // The gift in return waits here for letOthersAct. An id that is queued twice still ends as one
    // entry, since put replaces.
    social.givers.push_back(id);
    session.send(SC_UPDATE_GIVE_TIMES{++social.giveTimes});
    Player(session).add(MoneyType::Coin, kCoinsForGift);
    return kCoinsForGift;
}

void giveToAll(Session& session, const CS_ALL_FRIEND_POINT&) {
    SC_ALL_FRIEND_POINT answer{.result = kSuccess};
    Amount coins = 0;
    // Runs over a copy, because give writes to the list itself. Friends who are marked already are
    // passed over: with four of twelve marked, eight gifts bring 16000 coins.
    for (const ServerFriend& entry : ServerFriends(socialOf(session).lists[FRIEND]))
        if (!entry.is_give) coins += give(session, entry.id);
    answer.gains = {{coins}};
    session.send(answer);
}

void takeGift(Session& session, const CS_GET_FRIEND_POINT& request) {
    ServerFriend* gift = findEntry(session, GIFT, request.playerId);
    // A gift pays once. It stays on the list with its mark, so a second request finds is_get set
    // and gets false for an answer.
    const bool isThere = gift && !gift->is_get;
    if (isThere) {
        gift->is_get = true;
        Player(session).add(MoneyType::Friend_Point, kPointsOfGift);
    }
    session.send(SC_GET_FRIEND_POINT{isThere, request.playerId});
}

void takeAllGifts(Session& session, const CS_GET_ALL_POINT&) {
    ServerFriends& gifts = socialOf(session).lists[GIFT];
    // Must be counted before the list is cleared. Gifts that were taken singly are not paid again:
    // of five with one taken, four bring 20 points.
    const auto waiting = std::ranges::count(gifts, false, &ServerFriend::is_get);
    gifts.clear();
    Player(session).add(MoneyType::Friend_Point, waiting * kPointsOfGift);
    session.send(SC_GET_ALL_POINT{kSuccess});
}

bool isKnown(Session& session, const PlayerId& id) {
    return findEntry(session, FRIEND, id) || findEntry(session, BLACK, id) || findEntry(session, APPLY, id);
}

void propose(Session& session, const CS_RECOMMEND_FRIEND&) {
    std::size_t& next = socialOf(session).firstProposal;
    SC_RECOMMEND_FRIEND answer;
    // Tries nobody twice in one request, so it ends after one round even if fewer than eight fit.
    // With a veteran's lists as first filled, it passes over 0 to 11 and 14 to 17, proposes 12, 13
    // and 18 to 23, and goes on from 24 next time.
    for (std::size_t tried = 0; tried < people().size() && answer.friends.size() < kProposals; ++tried) {
        const Person& person = people().at(next++ % people().size());
        if (!isKnown(session, person.id)) answer.friends.push_back(entryOf(session, person));
    }
    session.send(answer);
}

void search(Session& session, const CS_FIND_FRIEND_BY_NAME& request) {
    SC_FIND_FRIEND_BY_NAME answer;
    for (const Person& person : people())
        if (isFoundBy(person.name, request.name)) answer.friends.push_back(entryOf(session, person));
    session.send(answer);
}

void block(Session& session, const CS_ADD_BLACK& request) {
    for (const FriendListType list : {FRIEND, GIFT, APPLY}) drop(session, list, request.playerId);
    put(session, BLACK, entryOf(session, personOf(request.playerId)));
}

void letOthersAct(Session& session) {
    Social& social = socialOf(session);
    // The exchange empties the queue and hands its ids to the loop, so each request is carried out
    // once.
    for (const PlayerId& id : std::exchange(social.asked, {})) put(session, FRIEND, entryOf(session, personOf(id)));
    for (const PlayerId& id : std::exchange(social.givers, {})) {
        ServerFriend gift = entryOf(session, personOf(id));
        // Only somebody who was given something owes a gift, so the entry shows that as well.
        gift.is_give = true;
        put(session, GIFT, gift);
    }
}

/// Everybody can be given something again, and what was taken yesterday is off the list.
void beginDay(Session& session) {
    Social& social = socialOf(session);
    social.giveTimes = 0;
    // Gifts that have not been taken stay and can still be taken. This comes before the sending
    // below, so the client gets the shortened list.
    std::erase_if(social.lists[GIFT], [](const ServerFriend& gift) { return gift.is_get; });
    for (const FriendListType list : {FRIEND, GIFT}) {
        for (ServerFriend& entry : social.lists[list]) entry.is_give = false;
        session.send(SC_GET_ONE_LIST{list, social.lists[list]});
    }
    session.send(SC_UPDATE_GIVE_TIMES{social.giveTimes});
}

}  // namespace

// Goes through findEntry, so this too may be the call that first fills the lists.
bool isBlocked(Session& session, const PlayerId& id) {
    return findEntry(session, BLACK, id) != nullptr;
}

void registerFriends(Script& script) {
    script.onEnter([](Session& session) {
        Social& social = socialOf(session);
        session.send(SC_FRIEND_LIST{social.lists[FRIEND], social.lists[GIFT], social.lists[APPLY], social.lists[BLACK],
                                    social.giveTimes});
    });
    onNewDay<&beginDay>(script);
    script.onHeartbeat(&letOthersAct);

    script.on<CS_GET_ONE_LIST>([](Session& session, const CS_GET_ONE_LIST& request) {
        session.send(SC_GET_ONE_LIST{request.list, socialOf(session).lists[request.list]});
    });
    script.on<CS_ADD_FRIEND>([](Session& session, const CS_ADD_FRIEND& request) {
        // Only notes the id; the friend appears when letOthersAct next runs. Whoever is a friend
        // already is not asked.
        if (!findEntry(session, FRIEND, request.playerId)) insertUnique(socialOf(session).asked, request.playerId);
    });
    script.on<CS_ADD_FRIEND_REPLY>([](Session& session, const CS_ADD_FRIEND_REPLY& request) {
        answer(session, request.playerId, request.answer);
    });
    script.on<CS_ONE_KEY_AGREE_ADD_FRIEND>(
        [](Session& session, const CS_ONE_KEY_AGREE_ADD_FRIEND&) { answerAll(session, FriendAnswer::Agree); });
    script.on<CS_ONE_KEY_REFUSE_ADD_FRIEND>(
        [](Session& session, const CS_ONE_KEY_REFUSE_ADD_FRIEND&) { answerAll(session, FriendAnswer::Refuse); });
    script.on<CS_DELETE_FRIEND>(
        [](Session& session, const CS_DELETE_FRIEND& request) { drop(session, FRIEND, request.playerId); });
    script.on<CS_ADD_BLACK>(&block);
    script.on<CS_DELETE_BLACK>(
        [](Session& session, const CS_DELETE_BLACK& request) { drop(session, BLACK, request.playerId); });
    script.on<CS_RECOMMEND_FRIEND>(&propose);
    script.on<CS_FIND_FRIEND_BY_NAME>(&search);

    script.on<CS_GIVE_FRIEND_POINT>([](Session& session, const CS_GIVE_FRIEND_POINT& request) {
        const Amount coins = give(session, request.playerId);
        session.send(SC_FRIEND_POINT{.result = kSuccess, .coins = coins});
    });
    script.on<CS_ALL_FRIEND_POINT>(&giveToAll);
    script.on<CS_GET_FRIEND_POINT>(&takeGift);
    script.on<CS_GET_ALL_POINT>(&takeAllGifts);
}

}  // namespace standin
