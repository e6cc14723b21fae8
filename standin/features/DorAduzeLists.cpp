/*
 * Each handler here rebuilds its list from the current war state, cuts one page out of it and
 * turns just that page into the entries that are sent. No list is held between requests, so pages
 * asked for at different moments can overlap or skip entries if the war has moved on. Troops and
 * fights are picked by route, and isDecided splits the fights into those under way and those for
 * the history. The counts sent beside a page cover the whole list, so that the client can work out
 * how many pages there are.
 */
#include "base/Ranges.h"
#include "standin/Deployment.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/features/Battle.h"
#include "standin/features/DorAduze.h"
#include "standin/features/Player.h"

// The lists of the Doraduze war, which go by pages: camps, the fights on each route, and who has beaten most.

namespace standin {
namespace doraduze {
namespace {

using namespace DorAduzeDefine;

// The heroes come from the person behind the troop, looked up by player id; the troop itself gives
// the route and the player's info.
DorAduzeTroopInfoVo troopOf(Session& session, const Troop& troop) {
    DorAduzeTroopInfoVo info{troop.route, infoOf(session, troop), {}};
    for (const BattleElement& hero : heroesOf(session, personOf(session, troop.player)))
        info.hero_list.push_back({hero.position, hero.tid, hero.star, hero.level, hero.fashion_id});
    return info;
}

// While the fight is under way both sides show the health they came in with; once it is decided
// they show what healthAfter leaves them.
DorAduzeVsInfoVo pairingOf(Session& session, const Fight& fight) {
    const bool isOver = isDecided(warOf(session), fight);
    const auto side = [&](const PlayerId& player, int before) {
        return infoOf(session, player, isOver ? healthAfter(fight, player) : before);
    };
    // The winner is "0" until the fight is decided. It is given by player id and not by side, so
    // the swap below cannot make it wrong. The swap depends on the number alone: fight 6 is turned
    // round and fight 7 is not, in each reply that shows them.
    DorAduzeVsInfoVo pairing{side(fight.own, fight.ownHealth), side(fight.foe, fight.foeHealth),
                             isOver ? fight.winner : PlayerId("0"), fight.number};
    // The sides come in any order.
    if (fight.number % 3 == 0) std::swap(pairing.player_info_1, pairing.player_info_2);
    return pairing;
}

template <class Entry>
std::vector<Entry> pageOf(const std::vector<Entry>& all, int page) {
    // Pages count from 1 and so do the bounds, with the last one included: if a page held 10
    // entries, page 2 would ask for 11 to 20. The same page size serves the camps, the fights, the
    // waiting troops and the ranking.
    return subTable(all, (page - 1) * Camp_Num_Per_Page + 1, page * Camp_Num_Per_Page);
}

// Only the own side is listed, and by route alone, whether or not a troop still stands.
std::vector<Troop> campOf(Session& session, int route) {
    return filtered(warOf(session).own, [route](const Troop& troop) { return troop.route == route; });
}

std::vector<DorAduzeTroopInfoVo> campPage(Session& session, int route, int page) {
    return mapped(pageOf(campOf(session, route), page),
                  [&session](const Troop& troop) { return troopOf(session, troop); });
}

/// Those under way, or those that are over with the newest first.
std::vector<Fight> fightsOn(Session& session, int route, bool areOver) {
    const War& war = warOf(session);
    std::vector<Fight> fights = filtered(
        war.fights, [&](const Fight& fight) { return fight.route == route && isDecided(war, fight) == areOver; });
    // This relies on war.fights running from the oldest fight to the newest.
    if (areOver) std::ranges::reverse(fights);
    return fights;
}

std::vector<DorAduzeVsInfoVo> pairingsOf(Session& session, const std::vector<Fight>& fights) {
    return mapped(fights, [&session](const Fight& fight) { return pairingOf(session, fight); });
}

/// A page has its oldest fight first.
std::vector<DorAduzeVsInfoVo> historyPage(Session& session, int route, int page) {
    // The page is cut while the newest fight is first, and only then turned round. With fights 1
    // to 5 and two to a page, page 1 is cut as 5, 4 and sent as 4, 5, while page 2 is sent as 2,
    // 3. Turning the list round before the cut would put the oldest fights on page 1.
    std::vector<Fight> fights = pageOf(fightsOn(session, route, true), page);
    std::ranges::reverse(fights);
    return pairingsOf(session, fights);
}

struct Waiting {
    std::vector<Troop> own, foes;
    // The two sides are shown next to each other, so the longer one sets the number of rows: 5 own
    // troops and 3 foes make 5 rows.
    int rows() const { return static_cast<int>(std::max(own.size(), foes.size())); }
};

Waiting waitingOn(Session& session, int route) {
    const War& war = warOf(session);
    const std::vector<Fight> fights = fightsOn(session, route, false);
    // A troop waits if it still stands on the route and no undecided fight names it. The member
    // pointer says which side of a fight to compare, so own troops are checked against Fight::own
    // and foes against Fight::foe.
    const auto idle = [&](const std::vector<Troop>& troops, PlayerId Fight::*side) {
        return filtered(standingOn(troops, route),
                        [&](const Troop& troop) { return !findBy(fights, side, troop.player); });
    };
    return {idle(war.own, &Fight::own), idle(war.foes, &Fight::foe)};
}

DorAduzeSurplusVo waitingPage(Session& session, int route, int page) {
    const Waiting waiting = waitingOn(session, route);
    const auto toInfo = [&session](const Troop& troop) { return infoOf(session, troop); };
    // Both sides are cut with the same page number, which keeps them in step with the common row
    // count.
    return {mapped(pageOf(waiting.own, page), toInfo), mapped(pageOf(waiting.foes, page), toInfo)};
}

// Gives -1 while both sides still have troops standing on the route, 0 when neither has, and
// otherwise the server id of the side that is left.
int winnerOf(const War& war, int route) {
    const int own = countStanding(war.own, route), foes = countStanding(war.foes, route);
    if (own > 0 && foes > 0) return -1;
    // At least one count is zero by now, so equal counts mean that both are.
    if (own == foes) return 0;
    return own > 0 ? kServerId : war.enemyServer;
}

/// The header that a route's situation and its history share. On the second route the enemy is named first.
template <class Situation>
Situation situationOf(Session& session, int route) {
    const War& war = warOf(session);
    const auto countAll = [route](const std::vector<Troop>& troops) {
        return static_cast<int>(std::ranges::count(troops, route, &Troop::route));
    };
    // Only the fields that both answer types have are filled here; the caller adds the fights and
    // whatever else its own answer needs.
    Situation answer;
    answer.team_id = route;
    answer.server_id_1 = kServerId;
    answer.server_id_2 = war.enemyServer;
    answer.max_team_1 = countAll(war.own);
    answer.max_team_2 = countAll(war.foes);
    answer.surplus_team_1 = countStanding(war.own, route);
    answer.surplus_team_2 = countStanding(war.foes, route);
    // The three pairs have to change places together, or the counts would stand beside the wrong
    // server.
    if (route != 2) return answer;
    std::swap(answer.server_id_1, answer.server_id_2);
    std::swap(answer.max_team_1, answer.max_team_2);
    std::swap(answer.surplus_team_1, answer.surplus_team_2);
    return answer;
}

std::vector<Troop> ranking(Session& session) {
    const War& war = warOf(session);
    // Both sides and all routes compete in one list. Troops without a kill are left out, so they
    // count neither in the total nor towards the pages.
    std::vector<Troop> troops =
        filtered(addRange(war.own, war.foes), [](const Troop& troop) { return troop.kills > 0; });
    sortByDescending(troops, &Troop::kills);
    return troops;
}

std::vector<DorAduzeKillInfoVo> rankingPage(Session& session, int page) {
    return mapped(pageOf(ranking(session), page), [&session](const Troop& troop) {
        return DorAduzeKillInfoVo{infoOf(session, troop), troop.kills};
    });
}

void answerCamps(Script& script) {
    script.on<CS_GET_HZ_TEAM_INFO>([](Session& session, const CS_GET_HZ_TEAM_INFO& request) {
        const Troop* own = findOwnTroop(session);
        const int count = static_cast<int>(campOf(session, request.team_id).size());
        // A player without a troop in the war gets 0 as their own route.
        session.send(SC_GET_HZ_TEAM_INFO_BY_STAGE{request.team_id, own ? own->route : 0, count,
                                                  campPage(session, request.team_id, 1)});
    });
    script.on<CS_GET_HZ_TEAM_PAGE_INFO>([](Session& session, const CS_GET_HZ_TEAM_PAGE_INFO& request) {
        const int count = static_cast<int>(campOf(session, request.team_id).size());
        session.send(SC_GET_HZ_TEAM_PAGE_INFO{request.team_id, request.page, count,
                                              campPage(session, request.team_id, request.page)});
    });
}

void answerSituations(Script& script) {
    script.on<CS_GET_HZ_BATTLE_INFO_BY_TROOP>([](Session& session, const CS_GET_HZ_BATTLE_INFO_BY_TROOP& request) {
        const int route = request.team_id;
        auto answer = situationOf<SC_GET_HZ_BATTLE_INFO_BY_TROOP>(session, route);
        // Fetched once, so that the number of fights and the first page agree.
        const std::vector<Fight> fights = fightsOn(session, route, false);
        answer.vs_num = static_cast<int>(fights.size());
        answer.surplus_player_num = waitingOn(session, route).rows();
        answer.vs_list = pairingsOf(session, pageOf(fights, 1));
        answer.surplus_player_list = waitingPage(session, route, 1);
        answer.win_server_id = winnerOf(warOf(session), route);
        session.send(answer);
    });
    script.on<CS_GER_HZ_VS_LIST_BY_PAGE>([](Session& session, const CS_GER_HZ_VS_LIST_BY_PAGE& request) {
        const std::vector<Fight> fights = fightsOn(session, request.team_id, false);
        session.send(SC_GER_HZ_VS_LIST_BY_PAGE{request.team_id, request.page, static_cast<int>(fights.size()),
                                               pairingsOf(session, pageOf(fights, request.page))});
    });
    script.on<CS_GER_HZ_SURPLUS_PLAYER_LIST_BY_PAGE>([](Session& session, const auto& request) {
        session.send(SC_GER_HZ_SURPLUS_PLAYER_LIST_BY_PAGE{request.team_id, request.page,
                                                           waitingOn(session, request.team_id).rows(),
                                                           waitingPage(session, request.team_id, request.page)});
    });
    script.on<CS_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP>([](Session& session, const auto& request) {
        auto answer = situationOf<SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP>(session, request.team_id);
        // Only decided fights count here, while the header still shows how the route stands now.
        answer.vs_num = static_cast<int>(fightsOn(session, request.team_id, true).size());
        answer.vs_list = historyPage(session, request.team_id, 1);
        session.send(answer);
    });
    script.on<CS_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP_BY_PAGE>([](Session& session, const auto& request) {
        const int count = static_cast<int>(fightsOn(session, request.team_id, true).size());
        session.send(SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP_BY_PAGE{
            request.team_id, request.page, count, historyPage(session, request.team_id, request.page)});
    });
    script.on<CS_GET_HZ_BATTLE_INFO_BY_NUM>([](Session& session, const CS_GET_HZ_BATTLE_INFO_BY_NUM& request) {
        // A number that matches no fight gets no answer at all.
        if (const Fight* fight = findBy(warOf(session).fights, &Fight::number, request.battle_num))
            session.send(SC_GET_HZ_BATTLE_INFO_BY_NUM{detailsOf(session, *fight), request.player_id});
    });
    script.on<CS_GET_HZ_PLAYER_KILL_LIST>([](Session& session, const auto&) {
        const Troop* own = findOwnTroop(session);
        // The player's own kills are -1 without a troop in the war, and 0 with a troop that has
        // beaten nobody, though such a troop is missing from the ranking itself.
        session.send(SC_GET_HZ_PLAYER_KILL_LIST{static_cast<int>(ranking(session).size()), rankingPage(session, 1),
                                                own ? own->kills : -1});
    });
    script.on<CS_GET_HZ_PLAYER_KILL_LIST_BY_PAGE>([](Session& session, const auto& request) {
        session.send(SC_GET_HZ_PLAYER_KILL_LIST_BY_PAGE{request.page, static_cast<int>(ranking(session).size()),
                                                        rankingPage(session, request.page)});
    });
}

}  // namespace
}  // namespace doraduze

void registerDorAduzeLists(Script& script) {
    doraduze::answerCamps(script);
    doraduze::answerSituations(script);
}

}  // namespace standin
