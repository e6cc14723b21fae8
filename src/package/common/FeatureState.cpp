/*
 * Turns the day's tries into a stage, a count and a notice, where the first condition that fits
 * decides.
 */
#include "package/common/FeatureState.h"

#include <fmt/format.h>

namespace {

constexpr TextId kReady{614401}, kCanBuy{614402}, kInBattle{614403}, kDone{614409};

std::string countOf(int part, int whole) {
    return fmt::format("({}/{})", part, whole);
}

}  // namespace

FeatureState stateOfTries(const DailyTries& tries, bool isInBattle) {
    using enum FeatureState::Stage;
    // A battle replaces the words only; with tries left the stage remains `CanAct`.
    const auto notice = [isInBattle](TextId text) { return isInBattle ? kInBattle : text; };
    // Counts what is used, not what is left: 2 left of 5 reads (3/5).
    const std::string fights = countOf(tries.allowed - tries.left, tries.allowed);
    if (tries.left > 0) return {CanAct, fights, notice(kReady)};
    if (tries.purchasesLeft <= 0) return {Done, fights, notice(kDone)};
    if (isInBattle && tries.countsFightsInBattle) return {Waiting, fights, kInBattle};
    // Here the count is of purchases: with 2 left of 3 a day it reads (1/3).
    return {Waiting, countOf(tries.purchasesADay - tries.purchasesLeft, tries.purchasesADay), notice(kCanBuy)};
}
