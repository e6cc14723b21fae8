/*
 * Builds the made-up data that the skill editor plays: a battle of five heroes a side plus a
 * dragon, and log entries for single attacks in it. makeBattle sends its units through the battle
 * model as a server's header would go, then abandons the record and sets the models. makeAttack
 * relies on the unit ids that makeUnits hands out.
 */
#include "package/battle/editor/SkillPreview.h"

#include "base/Ranges.h"
#include "core/utils/ServerClock.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/SkillDisplay.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"

namespace {

constexpr int kSideSize = 5;
constexpr int kHeroTid = 30508, kDragonTid = 99995, kDragonId = 100;
constexpr Amount kTotal = 10000;

BattleElement makeUnit(int id, BattleSide side, int position) {
    return {.id = id,
            .side = side,
            .position = position,
            .tid = kHeroTid,
            .level = 10,
            .hp = 100,
            .hurt = kTotal,
            .cure = kTotal};
}

std::vector<BattleElement> makeUnits() {
    std::vector<BattleElement> units;
    // Both sides stand on the odd places 1 to 9, while the right side's ids follow the left's:
    // number 3 gives units 3 and 8, both at place 5.
    for (int number = 1; number <= kSideSize; ++number) {
        units.push_back(makeUnit(number, BATTLE_LEFT, 2 * number - 1));
        units.push_back(makeUnit(number + kSideSize, BATTLE_RIGHT, 2 * number - 1));
    }
    BattleElement& dragon = units.emplace_back(makeUnit(kDragonId, BATTLE_LEFT, BattleDefine::Dragon_Pos));
    dragon.tid = kDragonTid;
    dragon.level = 1;
    dragon.type = BattleUnitKind::Dragon;
    return units;
}

/// The last of the pool is the likeliest.
int drawTarget(std::vector<int>& pool) {
    // A draw beyond the pool's size is cut down to its last place: with two left, 2 and above all
    // give the second. The pool must not be empty, or this would point before its start.
    const auto drawn = pool.begin() + std::min<long>(Random::get().between(1, kSideSize + 1), std::ssize(pool)) - 1;
    const int target = *drawn;
    pool.erase(drawn);
    return target;
}

}  // namespace

Ref<OneBattleDataVo> SkillPreview::makeBattle(int leftModel, int rightModel) {
    const auto battle = BattleController::get().getModel().parseBattleServerData({.battleId = BattleId("007"),
                                                                                  .battleStartTime = serverTime(),
                                                                                  .result = 1,
                                                                                  .battleType = BATTLE_TYPE::PVP,
                                                                                  .totalSeconds = 60,
                                                                                  .elementList = makeUnits()});
    battle->abandon();
    for (const Ref<HeroBattleVo>& unit : battle->getHeroList()) {
        const int model = unit->getIsLeftSide() ? leftModel : rightModel;
        // A chosen model applies to heroes only; the dragon, and heroes of a side with model 0,
        // fall back to their own tid.
        unit->setEditorModelId(unit->getIsHero() && model != 0 ? model : unit->getTid());
    }
    return battle;
}

BattleLogEntry SkillPreview::makeAttack(const SkillDisplay& display, const Aim& aim) {
    BattleLogEntry entry{.id = aim.attackerId, .skill_id = display.id, .round = 1};
    // At most five, so drawTarget never meets an empty pool.
    const int targets = display.posType == ATTACK_POS_TYPE::Target ? 1 : std::min(aim.targetCount, kSideSize);
    // Added to a place from 1 to 5: attacker 2 gets 5 and so strikes units 6 to 10, attacker 7
    // gets 0 and strikes 1 to 5.
    const int firstEnemy = aim.attackerId > kSideSize ? 0 : kSideSize;
    std::vector<int> pool{1, 2, 3, 4, 5};
    for (int count = 0; count < targets; ++count) {
        const int target = firstEnemy + (aim.fixedTarget > 0 ? aim.fixedTarget : drawTarget(pool));
        for (int hit = 0; hit < display.getHitCount(); ++hit)
            entry.list.push_back({target, HURT_TYPE::Crit, Random::get().between(5000, 10000), kTotal});
    }
    return entry;
}
