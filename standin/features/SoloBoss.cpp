/*
 * Keeps one boss record per activity in the session and changes it in place. A battle request goes
 * through planFight, which spends an attempt and leaves a callback; once the fight is over, that
 * callback counts a win and opens the targets reached. Claims, hits and the daily renewal work on
 * the same records, and the red count is sent again after a win or a claim. The ring keeps no
 * progress here: it only hands its price, its order of places and its answer to the shared draw
 * code.
 */
#include "package/activity/ActivityProtocol.h"
#include "package/activity/boss/ActivityBossProtocol.h"
#include "package/battle/BattleProtocol.h"
#include "package/onhook/OnHookTables.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Draws.h"

// The boss whom the player beats level by level, and the ring of prizes beside him.

namespace standin {
namespace {

using Ring = SC_YUNYING_DIAL;

struct SoloBosses {
    std::map<int, SC_YUNYING_BOSS> bosses;
};

// Points into the session's map, so changes through it last; null when the activity has no boss
// here.
SC_YUNYING_BOSS* findBoss(Session& session, int activityId) {
    return findValue(session.state<SoloBosses>().bosses, activityId);
}

void tellRedCount(Session& session, const SC_YUNYING_BOSS& boss) {
    setRedCount(session, boss.activityId, countClaimable(boss.target_list));
}

/// The client hears what has changed only.
void passLevel(Session& session, SC_YUNYING_BOSS& boss) {
    // The id moves on only while a level is left. With max_boss_level 3, the first two wins step
    // to the next boss and the third leaves boss_id on the last one. Boss ids must therefore be
    // consecutive.
    if (++boss.pass_boss_level < boss.max_boss_level) ++boss.boss_id;
    SC_ACTIVITY_YUNYING_TARGET_UPDATE news{boss.activityId, {}};
    for (ActivityTargetAwardInfoVo& target : boss.target_list) {
        // After the fifth win a target of 5 opens and one of 6 waits; targets already open or
        // taken are not announced again.
        if (target.state != ITEM_AWARD_STATE::NotGet || target.target > boss.pass_boss_level) continue;
        target.state = ITEM_AWARD_STATE::CanGet;
        news.list.push_back(target);
    }
    if (!news.list.empty()) session.send(news);
    tellRedCount(session, boss);
}

void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    SC_YUNYING_BOSS* boss = findBoss(session, request.id);
    plan.isRefused = !boss || boss->times >= boss->limit || boss->pass_boss_level >= boss->max_boss_level;
    if (plan.isRefused) return;
    // The attempt is spent before the fight, so a loss costs one too.
    ++boss->times;
    // Counts the wins so far: the first fight uses 80 and 70 as they stand, and after three wins
    // they are 110 and 100.
    const int level = boss->pass_boss_level;
    plan.right = {BattlePlayerInfo{.player_name = findRow<ConfigManager::getMonsterCfg>(boss->boss_id)->name},
                  {fighter(50401, 5, 80 + 10 * level, 8), fighter(50402, 1, 70 + 10 * level, 6),
                   fighter(50403, 3, 70 + 10 * level, 6)}};
    plan.award = {{91001, 2}, {1, 50000}};
    // The id is captured by value because the request is only a reference, and the boss is looked
    // up afresh when the fight ends.
    plan.onAward = [id = request.id](Session& session, bool won) {
        SC_YUNYING_BOSS& boss = *findBoss(session, id);
        if (won) passLevel(session, boss);
        session.send(SC_YUNYING_BOSS_UPDATE{id, boss.boss_id, boss.pass_boss_level, boss.times});
    };
}

bool claimTarget(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    SC_YUNYING_BOSS* boss = findBoss(session, request.activityId);
    // False means that the activity has no boss here; a target that can't be claimed still returns
    // true.
    if (!boss) return false;
    auto* target = findBy(boss->target_list, &ActivityTargetAwardInfoVo::index, request.itemId);
    if (!takeAward(target)) return true;
    session.send(SC_ACTIVITY_YUNYING_TARGET_UPDATE{request.activityId, {*target}});
    tellRedCount(session, *boss);
    payAward(session, contentsOf(target->award_list));
    return true;
}

void renewFights(Session& session) {
    for (auto& [id, boss] : session.state<SoloBosses>().bosses) {
        // Only the attempts start again; levels passed and targets taken stay.
        boss.times = 0;
        session.send(boss);
    }
}

void serveRing(Script& script) {
    giveAtFirst<Ring>(script, 91001, 23);
    serveDraws<CS_YUNYING_DIAL_DRAW, Ring>(
        script, {.cost = [](Session&, const Ring& ring, const CS_YUNYING_DIAL_DRAW& request) -> ItemCounts {
                     return {{ring.cost_tid, request.times}};
                 },
                 .times = [](Session&, const Ring&, const CS_YUNYING_DIAL_DRAW& request) { return request.times; },
                 .order = {4, 1, 11, 7, 2, 9, 5, 3, 10, 0, 8, 6},
                 .answer =
                     [](Session& session, Ring& ring, const CS_YUNYING_DIAL_DRAW&, const std::vector<int>& places) {
                         SC_YUNYING_DIAL_DRAW won{.activityId = ring.activityId};
                         for (const int place : places) {
                             const ActivityDialItemVo& prize = ring.item_list.at(static_cast<std::size_t>(place));
                             // Places count from 0 in item_list but from 1 in the message, so
                             // place 4 is sent as 5.
                             won.list.push_back(place + 1);
                             won.award_list.push_back({.tid = prize.tid, .num = prize.num});
                         }
                         giveItems(session, contentsOf(won.award_list));
                         session.send(won);
                     }});
    script.on<CS_YUNYING_BOSS_HIT>([](Session& session, const CS_YUNYING_BOSS_HIT& request) {
        SC_YUNYING_BOSS* boss = findBoss(session, request.activityId);
        if (!boss) return;
        boss->hit_state = 1;
        session.send(*boss);
    });
}

}  // namespace

void registerSoloBoss(Script& script) {
    keepEach(script, &SC_YUNYING_BOSS::activityId, &SoloBosses::bosses);
    onBattle(script, BATTLE_TYPE::YUNYING_BOSS, &planFight);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(&claimTarget);
    script.onCommand("solo_boss", "Bosses", {{"The solo boss has new fights", ""}},
                     [](Session& session, const CommandWords&) { renewFights(session); });
    onNewDay<&renewFights>(script);
    serveRing(script);
}

}  // namespace standin
