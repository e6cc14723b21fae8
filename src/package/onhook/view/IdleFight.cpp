/*
 * Runs the looping skirmish: heroes of the main formation hold the lanes, monsters walk in and are
 * struck down, and reward icons fly off at the blows. start fills _heroes, _mannedLanes and
 * _lanes; update then drives the figures, the two placing queues and the waves by frame number.
 * spawnMonster occupies a lane and schedules the attack, playAction steps through its actions, hit
 * shows the damage, and removeMonster frees the lane for a later wave. Delayed steps run as
 * actions on _heroLayer, so onDestroy can cancel them together.
 */
#include "package/onhook/view/IdleFight.h"

#include "base/Numbers.h"
#include "core/mvc/ViewKit.h"
#include "package/battle/model/vo/AttackVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/view/HeroBattleSo.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroTables.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"
#include "platform/engine/Action.h"

using OnHookDefine::MONSTER_MOVE_TIME;

namespace {

/// In percent of the attack value.
constexpr ParamId<int> kDamageSpread{95};

constexpr int kGridCells = 9;
// A lane's cells on the monsters' side are these plus the lane's index.
constexpr int kFirstStopCell = 1, kFirstSpawnCell = 7;
constexpr Vec2 kStopOffset{-100, 0};
constexpr int kHeroPlacingFrames = 3, kMonsterPlacingFrames = 4, kWaveFrames = 50;
constexpr double kSecondsBetweenMonsters = 1.8;
/// A missile is loosed this long before its hit.
constexpr double kMissileLead = 0.25, kEarliestHit = 0.05;

template <class T>
const T& pickAny(const std::vector<T>& choices) {
    // `choices` must not be empty, as the upper bound would become -1; spawnMonster checks both of
    // its lists before picking.
    return at(choices, Random::get().between(0, static_cast<int>(choices.size()) - 1));
}

Ref<HeroBattleSo> makeFigure(const BattleDisplayUnit& unit) {
    const Ref<HeroBattleVo> vo = HeroBattleVo::createVo(unit);
    vo->setHp(100);
    return make<HeroBattleSo>(vo);
}

double firstHitTime(const SkillAction& action) {
    return atOr(action.hitTimes, 0);
}

Amount shownDamage(double attackValue) {
    // The random factor runs from -1 to 1 around the attack value. If the parameter were 20, an
    // attack value of 1000 would show between 800 and 1200, rounded down.
    const double spread = attackValue * ConfigManager::getSystemParam(kDamageSpread) / 100;
    return floorToInt64(attackValue + spread * (2 * Random::get().fraction() - 1));
}

}  // namespace

IdleFight::IdleFight(const Ref<Widget>& field, const OnHookMapArgs& rewards)
    : _heroLayer(field->find("wt_heroLayer")),
      _backLayer(field->find("wt_backLayer")),
      _frontLayer(field->find("wt_frontLayer")),
      _numbers(field->find("wt_flyText")),
      _rewards(make<IdleRewardFlight>(rewards)) {}

void IdleFight::onDestroy() {
    // Comes first, so that no pending spawn or attack step runs once the figures are destroyed.
    _heroLayer->stopAllActions();
    for (const auto& [cell, hero] : _heroes) hero->destroyRo();
    for (int lane = 0; lane < kLanes; ++lane) removeMonster(lane);
    _rewards->destroy();
}

Ref<Widget> IdleFight::marker(int side, int cell) const {
    return _heroLayer->find(fmt::format("wt{}_{}", side, cell));
}

void IdleFight::after(double seconds, Callback<> step) {
    _heroLayer->runAction(act::sequence(act::delay(seconds), act::call(std::move(step))));
}

void IdleFight::start() {
    const auto lineUp = FormationController::get().getModel().getFormationByType(Formation_Type::Main);
    if (!lineUp) return;
    for (const auto& [cell, hero] : lineUp->getHeroVoDic()) {
        if (cell < 1 || cell > kGridCells) continue;
        const auto figure = makeFigure({.id = cell,
                                        .pos = cell,
                                        .position = marker(BATTLE_LEFT, cell)->getPosition(),
                                        .tid = hero->getTid(),
                                        .fashionId = hero->getFashionId(),
                                        .star = hero->getStar(),
                                        .fashionLv = hero->getFashionLv()});
        _heroes[cell] = figure;
        _heroQueue.push_back(figure);
        // Cells count from the front, so a lane's first hero is its foremost.
        const int lane = (cell - 1) % kLanes;
        // The first hero met in a lane becomes its striker, so this relies on the dictionary being
        // walked in rising cell order. With heroes in cells 2, 5 and 6, cell 2 takes lane 1, cell
        // 5 finds that lane manned and stands by, and cell 6 takes lane 2.
        if (insertUnique(_mannedLanes, lane))
            _lanes[lane] = {.striker = figure, .attackValue = HeroCalculate::calAttr(*hero, HeroDefine::ATTR::ATK)};
    }
    spawnMonster();
}

void IdleFight::update(int frame, double delta) {
    if (frame % kHeroPlacingFrames == 0) placeNext(_heroQueue);
    for (const auto& [cell, hero] : _heroes) hero->update(delta);
    if (frame % kMonsterPlacingFrames == 0) placeNext(_monsterQueue);
    for (const Lane& lane : _lanes)
        if (lane.monster) lane.monster->update(delta);
    if (frame % kWaveFrames == 0) sendWave();
    _numbers.update(delta);
}

void IdleFight::placeNext(std::deque<Ref<HeroBattleSo>>& queue) {
    if (queue.empty()) return;
    const Ref<HeroBattleSo> figure = queue.front();
    queue.pop_front();
    // A monster can be removed from its lane while it still waits in the queue. It is dropped
    // here, and this turn places nobody.
    if (figure->isDestroyed()) return;
    figure->createRo(_heroLayer, _backLayer, _frontLayer);
    figure->show();
    figure->playRun();
    if (figure->getVo()->getIsLeftSide()) return;
    // Maps the spawn cell to the stop cell of the same lane: a monster from cell 8 walks to cell 8
    // - 7 + 1 = 2.
    const int stopCell = figure->getVo()->getPos() - kFirstSpawnCell + kFirstStopCell;
    figure->moveTo(marker(BATTLE_RIGHT, stopCell)->getPosition() + kStopOffset, {.time = MONSTER_MOVE_TIME});
}

void IdleFight::sendWave() {
    // A new wave waits until no lane holds a monster, so a lane that is not cleared holds back the
    // waves after it.
    if (_mannedLanes.empty() || findIf(_lanes, [](const Lane& lane) { return lane.monster != nullptr; })) return;
    const int count = Random::get().between(1, static_cast<int>(_mannedLanes.size()));
    // For three monsters the delays fall within 0 to 1, 1.8 to 2.8 and 3.6 to 4.6 seconds. The
    // lane is chosen when the delay is over, not here.
    for (int i = 0; i < count; ++i)
        after(kSecondsBetweenMonsters * i + Random::get().fraction(), whileAlive([this] { spawnMonster(); }));
}

void IdleFight::spawnMonster() {
    if (_mannedLanes.empty()) return;
    // The draw includes lanes that already have a monster; such a draw sends nobody and is not
    // repeated, so a wave may turn out smaller than planned. The monster list is fetched anew for
    // each spawn and thus follows the player's current stage.
    const int lane = pickAny(_mannedLanes);
    const std::vector<int> tids = OnHookController::get().getModel().getCurLevelMonsterTidList();
    if (_lanes[lane].monster || tids.empty()) return;

    const int cell = kFirstSpawnCell + lane;
    const auto monster = makeFigure({.id = cell,
                                     .pos = cell,
                                     .position = marker(BATTLE_RIGHT, cell)->getPosition(),
                                     .tid = pickAny(tids),
                                     .side = BATTLE_RIGHT});
    _lanes[lane].monster = monster;
    _monsterQueue.push_back(monster);
    prepareAttack(lane);
}

void IdleFight::removeMonster(int lane) {
    // The lane is emptied before the figure is destroyed, and a second call for the same lane does
    // nothing.
    if (const auto monster = std::exchange(_lanes[lane].monster, nullptr)) monster->destroyRo();
}

void IdleFight::prepareAttack(int lane) {
    const HeroBattleSo& striker = *_lanes[lane].striker;
    const auto hero = ConfigManager::getHeroConfig(striker.getVo()->getTid());
    if (!hero) return;
    AttackVo attack;
    attack.initSkillAction(hero->regular_atk);
    // Held by a shared reference because the delayed steps and callbacks below use it long after
    // this method has returned.
    const Ref<const SkillDisplay> display = make<SkillDisplay>(attack.getDisplay());

    // The blow is to land as the monster arrives.
    double lead = sumOf(display->actions, &firstHitTime);
    if (lead == 0) lead = striker.getActionDuration();
    // Starting at the move time minus the lead makes the blow meet the arrival. If the move time
    // were 3 seconds, a lead of 0.5 would start the attack at 2.5. A lead of 4 would give a
    // negative delay, so the attack starts at two thirds of the walk, at 2.
    const double delay = lead < MONSTER_MOVE_TIME ? MONSTER_MOVE_TIME - lead : MONSTER_MOVE_TIME * 2 / 3;
    after(delay, whileAlive([this, lane, display] { playAction(lane, display, 0); }));
}

// Plays the action at `index` and, when it is done, calls itself with the next index. Running past
// the last action ends the attack: the striker goes back to running, and a monster struck without
// a missile is removed only now, so that it can take the hits of several actions.
void IdleFight::playAction(int lane, const Ref<const SkillDisplay>& attack, int index) {
    HeroBattleSo& striker = *_lanes[lane].striker;
    const bool isMissile = attack->effectType == ATTACK_EFFECT_TYPE::Fly;
    const SkillAction* action = tryAt(attack->actions, index);
    if (!action) {
        striker.playRun();
        // A missile has taken its monster already, unless the attack has no action at all.
        if (!isMissile || index == 0) removeMonster(lane);
        return;
    }
    // A missile's hit is moved forward by 0.25 seconds but not below 0.05: a first hit at 0.6
    // becomes 0.35, one at 0.2 becomes 0.05.
    const double hitTime =
        isMissile ? std::max(firstHitTime(*action) - kMissileLead, kEarliestHit) : firstHitTime(*action);
    striker.doAttackAction({
        .action = action->name,
        .hitTimes = {hitTime},
        .time = action->time,
        .onHit = whileAlive([this, lane, attack, index, isMissile] { hit(lane, attack->actions[index], isMissile); }),
        .onDone = whileAlive([this, lane, attack, index] { playAction(lane, attack, index + 1); }),
    });
    if (!isMissile) striker.playEffect(action->effectName, {.action = action->effectSubAction});
}

void IdleFight::hit(int lane, const SkillAction& action, bool kills) {
    // The lane can be empty already, for instance when a missile attack has a second action. No
    // damage is shown then, but the reward icons below still fly.
    if (const Ref<HeroBattleSo> monster = _lanes[lane].monster) {
        const HurtVo hurt({.id = monster->getVo()->getId(), .value = shownDamage(_lanes[lane].attackValue)},
                          _lanes[lane].striker->getVo()->getId());
        monster->playHurt(hurt, {.effect = action.hitEffect});
        _numbers.playHurtFlyNum(hurt, *monster);
        // Comes after the hurt animation and the number, which both need the figure.
        if (kills) removeMonster(lane);
    }
    // Starts from the marker of the lane's stop cell, not from the figure, which may be gone by
    // now.
    _rewards->flyFrom(*marker(BATTLE_RIGHT, kFirstStopCell + lane));
}
