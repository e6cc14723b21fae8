/*
 * Builds the record of a scripted battle in the packet form that parseServerData takes. The
 * constructor of a small writer places six fighters at full hit points; each talk or strike then
 * adds one log entry under the current round. Hit points carry over from strike to strike, so the
 * order of the calls is the order of the fight, and the round changes only through nextRound.
 */
#include "core/utils/ServerClock.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/guide/model/GuideDefine.h"

namespace {

// The values count from 1 and go into the packet as the fighters' ids, both in elementList and in
// the log.
enum Unit { GuanYu = 1, ZhangFei, ZhugeLiang, LuBu, DongZhuo, Diaochan };

constexpr int kLevel = 200, kStar = 13;
constexpr Amount kHp = 900'000;

struct Fighter {
    Unit unit;
    BattleSide side;
    int position, tid;
};

constexpr Fighter kFighters[] = {
    {GuanYu, BATTLE_LEFT, 1, 30509}, {ZhangFei, BATTLE_LEFT, 3, 30501},  {ZhugeLiang, BATTLE_LEFT, 8, 30506},
    {LuBu, BATTLE_RIGHT, 2, 50509},  {DongZhuo, BATTLE_RIGHT, 7, 50510}, {Diaochan, BATTLE_RIGHT, 9, 50507},
};

/// Writes the log, and keeps the hit points that it reports.
class Playwright {
public:
    Playwright() {
        for (const Fighter& each : kFighters) {
            _battle.elementList.push_back({each.unit, each.side, each.position, each.tid, kLevel, kStar, kHp, kHp});
            _hp[each.unit] = kHp;
        }
    }

    void nextRound() { ++_round; }

    void talk(Unit speaker, int talkId) {
        _battle.logList.push_back(
            {speaker, 0, _round, {{speaker, HURT_TYPE::Talk, talkId, 0, HURT_UPDATE_TYPE::No_update}}});
    }

    void strike(Unit attacker, int skill, std::initializer_list<Unit> targets, Amount damage,
                HURT_TYPE type = HURT_TYPE::Normal) {
        BattleLogEntry& attack = _battle.logList.emplace_back(attacker, skill, _round);
        for (const Unit target : targets) {
            // What is left stops at 0. Dong Zhuo falls from 900,000 to 397,300 by the hit of
            // 502,700, and the next one of 468,900 leaves 0, not -71,600.
            _hp[target] = std::max<Amount>(_hp[target] - damage, 0);
            attack.list.push_back({target, type, damage, _hp[target]});
        }
    }

    const SC_BATTLE& battle() const { return _battle; }

private:
    SC_BATTLE _battle{.battleId = BattleId("drama"), .battleStartTime = serverTime(), .battleType = BATTLE_TYPE::Drama};
    std::map<Unit, Amount> _hp;
    int _round = 1;
};

}  // namespace

// The brothers all but win at the pass, until Lu Bu rises against them.
Ref<OneBattleDataVo> GuideDefine::getDramaBattleData2() {
    constexpr int kChallenge = 101, kLuBuRages = 102, kRetreat = 103;
    Playwright play;
    play.talk(LuBu, kChallenge);
    play.strike(ZhangFei, 309101, {LuBu}, 214'600);
    play.strike(DongZhuo, 515101, {GuanYu, ZhangFei}, 188'300);
    play.strike(ZhugeLiang, 304301, {LuBu, DongZhuo, Diaochan}, 502'700, HURT_TYPE::Crit);
    play.strike(GuanYu, 301301, {DongZhuo, Diaochan}, 468'900);
    play.nextRound();
    play.talk(LuBu, kLuBuRages);
    // All three live through this. Guan Yu and Zhang Fei come in with 711,700 and keep 11,701, and
    // Zhuge Liang drops from 900,000 to 200,001. A higher damage here or in round 1 can change who
    // is left.
    play.strike(LuBu, 514301, {GuanYu, ZhangFei, ZhugeLiang}, 699'999, HURT_TYPE::Crit);
    play.talk(ZhugeLiang, kRetreat);

    const auto record = make<OneBattleDataVo>();
    record->parseServerData(play.battle());
    return record;
}
