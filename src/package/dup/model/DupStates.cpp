/*
 * Turns counts of tries, floors and purchases into the stage, progress text and wording that the
 * task guide shows for a dungeon. The daily dungeon tests its cases in order and the first that
 * fits decides, while the tower hands its numbers to stateOfTries. Nothing is stored here, so the
 * caller passes fresh counts each time.
 */
#include "package/dup/model/DupStates.h"

#include "package/dup/expedition/DupExpeditionTables.h"

namespace DupStates {
namespace {

using enum FeatureState::Stage;

constexpr TextId kCanFight{614401}, kCanBuy{614402}, kRunning{614403}, kDone{614409};
constexpr int kTowerTries = 5, kTowerPurchases = 3;

std::string count(int part, int whole) {
    return fmt::format("({}/{})", part, whole);
}

}  // namespace

FeatureState ofDailyDup(Tries used, Tries allowed, bool isRunning) {
    // Bought tries count on both sides: 2 of 2 free and 1 paid used reads (3/3).
    const std::string fought = count(used.free + used.paid, allowed.free + used.paid);
    if (used.free < allowed.free) return {CanAct, fought, isRunning ? kRunning : kCanFight};
    // Tested before isRunning, so a day with nothing left to buy is Done even during its last
    // battle.
    if (used.paid >= allowed.paid) return {Done, fought, kDone};
    if (isRunning) return {Waiting, fought, kRunning};
    return {Waiting, count(used.paid, allowed.paid), kCanBuy};
}

FeatureState ofEndless(bool isRunning) {
    return {CanAct, "", isRunning ? kRunning : kCanFight};
}

FeatureState ofExpedition(int curFloor, bool isRunning) {
    // The current floor is not cleared yet: floor 1 gives 0.
    const std::string cleared = count(curFloor - 1, DupDefine::kExpeditionFloors);
    if (curFloor > DupDefine::kExpeditionFloors) return {Done, cleared, isRunning ? kRunning : kDone};
    return {CanAct, cleared, isRunning ? kRunning : kCanFight};
}

FeatureState ofTower(Tries left, bool isRunning) {
    // kTowerTries includes the purchases: with 3 left to buy 2 tries are allowed, with none left
    // all 5.
    return stateOfTries({.left = left.free,
                         .allowed = kTowerTries - left.paid,
                         .purchasesLeft = left.paid,
                         .purchasesADay = kTowerPurchases},
                        isRunning);
}

}  // namespace DupStates
