/*
 * Runs three recruiting events, each on an info record that findDrawInfo looks up by activity id
 * and the handlers change in place. Every event hands serveDraws a price, a number of draws, a
 * fixed order of places and an answer function. The answer turns places into heroes or prizes,
 * raises the event's counters and sends what was won. In the king and star events the total of
 * recruits also opens target awards, which are claimed by requests of their own and counted for
 * the red dot.
 */
#include "package/activity/ActivityProtocol.h"
#include "package/activity/recruit/ActivityRecruitProtocol.h"
#include "package/props/PropsTables.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Draws.h"
#include "standin/features/Heroes.h"
#include "standin/features/Times.h"

// The events that recruit heroes with an item of their own.

namespace standin {
namespace {

/// Opens the awards for that many recruits, and counts those to claim.
template <class Targets>
int countRecruits(Targets& targets, int recruits) {
    // Opening comes before counting, so that a target reached by the latest recruits is already in
    // the number returned.
    openReached(
        targets, [](const auto& target) { return target.need; }, recruits);
    return countClaimable(targets);
}

/// A visit is noted here, and ends the red dot as any other does.
template <class Info>
bool noteVisit(Session& session, const CS_ACTIVITY_YUNYING_HIT& request) {
    // The result is false even when the event was found, so the request is not reported as taken;
    // the star and the god event both listen for this message.
    if (Info* info = findDrawInfo<Info>(session, request.activityId)) info->hitState = 1;
    return false;
}

// Any kind but Ten, the free one included, is a single draw.
int drawsOf(EventRecruit kind) {
    return kind == EventRecruit::Ten ? 10 : 1;
}

// The king recruit.

using King = SC_YUNYING_KING_RECRUIT_INFO;

// The places in the king's order index this array, so they must stay within 0 to 7.
constexpr int kKingHeroes[] = {20401, 10511, 30303, 10404, 20510, 10303, 30401, 20301};

void answerKing(Session& session, King& info, const CS_YUNYING_KING_RECRUIT&, const std::vector<int>& places) {
    SC_YUNYING_KING_RECRUIT won{.activityId = info.activityId};
    // The entry holds the result of giveHero first and the tid second; the star recruit's entries
    // are the other way round.
    for (const int place : places) won.heroList.push_back({giveHero(session, kKingHeroes[place]), kKingHeroes[place]});
    // The total must grow before countRecruits reads it, or the targets reached by this very draw
    // would not open with it. From a total of 8, a ten draw has the targets checked against 18.
    info.totleNum += static_cast<int>(places.size());
    setRedCount(session, info.activityId, countRecruits(info.targetList, info.totleNum));
    session.send(won);
}

void claimKing(Session& session, const CS_YUNYING_KING_RECRUIT_TARGET_AWARD& request) {
    King* info = findDrawInfo<King>(session, request.activityId);
    // An unknown event or target reaches takeAward as null. The lines below rely on its refusing
    // that, since they use both pointers unchecked.
    ScoreTarget* target = info ? findBy(info->targetList, &ScoreTarget::id, request.targetId) : nullptr;
    if (!takeAward(target)) return;
    setRedCount(session, info->activityId, countRecruits(info->targetList, info->totleNum));
    payAward(session, target->awards);
    session.send(*info);
}

void serveKing(Script& script) {
    giveAtFirst<King>(script, 38133, 15);
    serveDraws<CS_YUNYING_KING_RECRUIT, King>(
        script, {.cost = [](Session&, const King& info, const CS_YUNYING_KING_RECRUIT& request) -> ItemCounts {
                     // Needs at least one entry in costList. At a price of 1, a ten draw costs 10
                     // and any other kind 1.
                     return {{info.costList.front().tid, info.costList.front().num * drawsOf(request.recruitType)}};
                 },
                 .times = [](Session&, const King&,
                             const CS_YUNYING_KING_RECRUIT& request) { return drawsOf(request.recruitType); },
                 .order = {0, 2, 5, 3, 7, 1, 6, 2, 4, 5, 7},
                 .answer = &answerKing});
    script.on<CS_YUNYING_KING_RECRUIT_TARGET_AWARD>(claimKing);
    script.on<CS_KING_RECRUIT_HIT>([](Session& session, const CS_KING_RECRUIT_HIT& request) {
        if (King* info = findDrawInfo<King>(session, request.activityId)) info->hitState = 1;
    });
}

// The star recruit.

using Star = SC_YUNYING_STAR_RECRUIT_INFO;

/// A place of the order that stands for the hero of the player's wish.
constexpr int kWished = 0;
// The 0 in front fills the place of kWished, so that a place can index the array directly;
// answerStar takes targetId there instead.
constexpr int kStarHeroes[] = {0, 10404, 20401, 30303, 10303, 30401, 20301};
constexpr int kFiveStarsWithin = 10;

void sendStar(Session& session, Star& info) {
    // A free recruit in hand counts like a claimable award: 2 open targets and 1 free recruit make
    // 3.
    setRedCount(session, info.activityId, countRecruits(info.targetList, info.totleNum) + info.freeNum);
    session.send(info);
}

void answerStar(Session& session, Star& info, const CS_YUNYING_STAR_RECRUIT& request, const std::vector<int>& places) {
    if (request.recruitType == EventRecruit::Free) {
        // No check is made here, because the times in serveStar already come to 0 when no free
        // recruit is left.
        --info.freeNum;
        info.freeTime = session.now() + kDay;
    }
    SC_YUNYING_STAR_RECRUIT won{.activityId = info.activityId};
    for (const int place : places) {
        const int tid = place == kWished ? info.targetId.value : kStarHeroes[place];
        won.heroList.push_back({tid, giveHero(session, tid)});
        // Counts down to the wished hero and starts again with it: from 10, nine other heroes
        // bring it to 1, and the wished one sets it back to 10. Doing this for each place keeps it
        // right when the wished hero falls inside a ten draw.
        info.maxNum = place == kWished ? kFiveStarsWithin : info.maxNum - 1;
    }
    info.totleNum += static_cast<int>(places.size());
    setRedCount(session, info.activityId, countRecruits(info.targetList, info.totleNum) + info.freeNum);
    session.send(won);
}

void claimStar(Session& session, const CS_YUNYING_STAR_RECRUIT_TARGET_AWARD& request) {
    Star* info = findDrawInfo<Star>(session, request.activityId);
    StarRecruitTarget* target = info ? findBy(info->targetList, &StarRecruitTarget::id, request.targetId) : nullptr;
    if (!takeAward(target)) return;
    payAward(session, {{target->tid, target->num}});
    sendStar(session, *info);
}

void sellStarItems(Session& session, const CS_YUNYING_STAR_RECRUIT_BUY& request) {
    Star* info = findDrawInfo<Star>(session, request.activityId);
    // The count is held between 1 and buyNum before it is multiplied into a price, so a negative
    // one cannot turn the price round. With buyNum 20 and a price of 100, a count of 5 costs 500
    // and leaves 15.
    if (!info || request.count <= 0 || request.count > info->buyNum) return;
    if (!takeCost(session, {{kDiamondTid, info->buyCostNum * request.count}})) return;
    info->buyNum -= request.count;
    giveItems(session, {{info->costTid, request.count}});
    session.send(SC_YUNYING_STAR_RECRUIT_BUY_BACK{request.activityId, 1});
    sendStar(session, *info);
}

void chooseStar(Session& session, const CS_YUNYING_STAR_RECRUIT_SELECT& request) {
    Star* info = findDrawInfo<Star>(session, request.activityId);
    // The payment is tried last, so an unknown event costs nothing, and the wish changes only once
    // it is paid for.
    if (!info || !takeCost(session, {{kDiamondTid, info->selectCostNum}})) return;
    info->targetId = request.heroTid;
    session.send(SC_YUNYING_STAR_RECRUIT_SELECT_BACK{request.activityId, 1});
    sendStar(session, *info);
}

// Called on the heartbeat, so it sends a record only when recover returns true, not at each beat.
void renewFreeStars(Session& session) {
    for (auto& [activityId, info] : session.state<DrawState<Star>>().infos)
        if (recover(session.now(), info.freeNum, info.freeTime, kDay, 1)) sendStar(session, info);
}

void serveStar(Script& script) {
    // One too few for ten.
    giveAtFirst<Star>(script, 88001, 9);
    serveDraws<CS_YUNYING_STAR_RECRUIT, Star>(
        script, {.cost = [](Session&, const Star& info, const CS_YUNYING_STAR_RECRUIT& request) -> ItemCounts {
                     // A free recruit has no price that could stop it; the times below do, with 0
                     // draws once freeNum is used up.
                     if (request.recruitType == EventRecruit::Free) return {};
                     return {{info.costTid, drawsOf(request.recruitType)}};
                 },
                 .times =
                     [](Session&, const Star& info, const CS_YUNYING_STAR_RECRUIT& request) {
                         return request.recruitType == EventRecruit::Free && info.freeNum <= 0
                                    ? 0
                                    : drawsOf(request.recruitType);
                     },
                 .order = {1, 3, 4, 2, 6, 3, 5, 4, 6, kWished},
                 .answer = &answerStar});
    script.onHeartbeat(renewFreeStars);
    script.on<CS_YUNYING_STAR_RECRUIT_TARGET_AWARD>(claimStar);
    script.on<CS_YUNYING_STAR_RECRUIT_BUY>(sellStarItems);
    script.on<CS_YUNYING_STAR_RECRUIT_SELECT>(chooseStar);
    script.tryOn<CS_ACTIVITY_YUNYING_HIT>(noteVisit<Star>);
}

// The god recruit.

using God = SC_SEND_GOD_RECRUIT_INFO;

/// The first stands for the chosen hero.
constexpr int kFirstCandidate = 28989;
// Places 0 to 9 of the god order index this list. The entry at 0 is shown in the table but not
// paid as it stands: answerGod gives the hero for it.
const ItemCounts& godPrizes() {
    static const ItemCounts prizes{{kFirstCandidate, 1}, {kDiamondTid, 200}, {10403, 2},  {10001, 50},
                                   {11102, 1},           {11003, 10},        {1, 100000}, {10403, 1},
                                   {10001, 20},          {kDiamondTid, 50}};
    return prizes;
}

// Entries are numbered from 1, as the size of the list is read before each push.
void sendGodPrizes(Session& session, const CS_CFG_GOD_RECRUIT& request) {
    const God* info = findDrawInfo<God>(session, request.activityId);
    SC_CFG_GOD_RECRUIT_BACK table{.activityId = request.activityId};
    for (const ItemCount& prize : godPrizes())
        table.awardList.push_back({static_cast<int>(table.awardList.size()) + 1, prize.tid, prize.num});
    // Without an info record the table keeps kFirstCandidate in front; otherwise it shows the
    // player's choice.
    if (info) table.awardList.front().tid = info->targetId;
    session.send(table);
}

// The targetId is the tid of an item, and the hero is the first value in that item's row, so the
// row must exist and hold one. The prizes are gathered first and given in one call.
void answerGod(Session& session, God& info, const CS_GOD_RECRUIT&, const std::vector<int>& places) {
    SC_GOD_RECRUIT_BACK won{.activityId = info.activityId};
    for (const int place : places) {
        // The hero comes with a prize.
        if (place == 0)
            won.heroID = giveHero(session, findRow<ConfigManager::getItemConfig>(info.targetId)->value.front());
        // Place 0 takes the prize at 1, the 200 diamonds, beside the hero; any other place takes
        // its own.
        won.awardList.push_back(godPrizes()[std::max(place, 1)]);
    }
    giveItems(session, won.awardList);
    info.recruitTime += static_cast<int>(places.size());
    session.send(won);
}

void chooseGod(Session& session, const CS_SELECT_GOD_HERO& request) {
    God* info = findDrawInfo<God>(session, request.activityId);
    if (!info || !takeCost(session, {{kDiamondTid, info->selectCostNum}})) return;
    info->targetId = request.targetTid;
    session.send(SC_SELECT_GOD_HERO_BACK{request.activityId, request.targetTid, 1});
}

void serveGods(Script& script) {
    giveAtFirst<God>(script, 88002, 22);
    serveDraws<CS_GOD_RECRUIT, God>(
        script, {.cost = [](Session&, const God& info, const CS_GOD_RECRUIT& request) -> ItemCounts {
                     return {{info.recruitCostTid, request.times}};
                 },
                 .times = [](Session&, const God&, const CS_GOD_RECRUIT& request) { return request.times; },
                 .order = {3, 1, 5, 2, 8, 4, 6, 7, 0, 9, 3},
                 .answer = &answerGod});
    script.on<CS_CFG_GOD_RECRUIT>(sendGodPrizes);
    script.on<CS_SELECT_GOD_HERO>(chooseGod);
    script.tryOn<CS_ACTIVITY_YUNYING_HIT>(noteVisit<God>);
}

}  // namespace

void registerActivityRecruit(Script& script) {
    serveKing(script);
    serveStar(script);
    serveGods(script);
}

}  // namespace standin
