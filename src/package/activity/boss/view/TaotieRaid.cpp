/*
 * Plays an endless skirmish on a scene widget. The constructor builds all the soldiers from a
 * fixed table but draws none of them; update then reveals them one at a time as its frame count
 * grows. Each one appears, waits, runs to its goal and from there strikes again and again, every
 * strike starting the next from its own end. The index into the table is also the index into the
 * list of soldiers, so both must keep the same order.
 */
#include "package/activity/boss/view/TaotieRaid.h"

#include "base/Ranges.h"
#include "package/battle/model/vo/AttackVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/view/HeroBattleSo.h"
#include "package/hero/HeroTables.h"
#include "platform/engine/Action.h"
#include "platform/qx/Widget.h"

namespace {

struct Soldier {
    int tid = 0;
    Vec2 start, goal;
};
/// In the order in which they appear.
constexpr Soldier kSoldiers[] = {{30101, {40, 50}, {240, 120}},   {20101, {40, 180}, {200, 180}},
                                 {30101, {40, 300}, {200, 240}},  {20101, {700, 50}, {450, 120}},
                                 {30101, {700, 180}, {480, 180}}, {30101, {700, 300}, {490, 250}}};
constexpr double kMiddle = 370;

// Counted in calls of update, not in seconds: with the count starting at 1, the soldiers appear on
// calls 25, 50 and so on up to 150.
constexpr int kFramesBetween = 25;
constexpr double kEntrance = 0.5, kWay = 3.5;

std::string attackActionOf(int tid) {
    const auto hero = ConfigManager::getHeroConfig(tid);
    // An unknown hero or one without actions yields an empty name.
    if (!hero) return {};
    AttackVo attack;
    attack.initSkillAction(hero->regular_atk);
    const auto& actions = attack.getDisplay().actions;
    return actions.empty() ? "" : actions.front().name;
}

}  // namespace

TaotieRaid::TaotieRaid(Ref<Widget> scene) : _scene(std::move(scene)) {
    for (const Soldier& soldier : kSoldiers) {
        // The side follows from the start alone: x = 40 is left of 370, x = 700 is right of it.
        const bool isFromLeft = soldier.start.x < kMiddle;
        const Ref<HeroBattleVo> unit = HeroBattleVo::createVo(
            {.position = soldier.start, .tid = soldier.tid, .side = isFromLeft ? BATTLE_LEFT : BATTLE_RIGHT});
        unit->setHp(100);
        _soldiers.push_back(make<HeroBattleSo>(unit));
    }
}

void TaotieRaid::onDestroy() {
    // Entrances still waiting run on the scene, so they are stopped before the soldiers that they
    // would move are taken down.
    _scene->stopAllActions();
    for (const Ref<HeroBattleSo>& soldier : _soldiers) soldier->destroyRo();
}

void TaotieRaid::update(double delta) {
    for (const Ref<HeroBattleSo>& soldier : _soldiers)
        if (soldier->isPlaced()) soldier->update(delta);
    if (_frame % kFramesBetween == 0 && _revealed < std::ssize(_soldiers)) reveal(_revealed++);
    ++_frame;
}

void TaotieRaid::reveal(int index) {
    const Ref<HeroBattleSo>& soldier = at(_soldiers, index);
    soldier->createRoInUI(_scene);
    soldier->show();
    soldier->playRelive();
    // The run waits half a second so that the entrance started above can play first.
    _scene->runAction(act::sequence(act::delay(kEntrance), act::call(whileAlive([this, index] {
                                        const Ref<HeroBattleSo>& runner = at(_soldiers, index);
                                        runner->playRun();
                                        runner->moveTo(
                                            kSoldiers[index].goal,
                                            {.time = kWay, .onDone = whileAlive([this, index] { strike(index); })});
                                    }))));
}

void TaotieRaid::strike(int index) {
    at(_soldiers, index)
        ->doAttackAction(
            {.action = attackActionOf(kSoldiers[index].tid), .onDone = whileAlive([this, index] { strike(index); })});
}
