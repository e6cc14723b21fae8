/*
 * Keeps ten cities numbered from 1 and folds the server's news into them: a full report replaces
 * whole cities, while a single change touches one city's state. The queries search the same array
 * by number, so the numbers given in the constructor must stay.
 */
#include "package/mergeserver/model/MergeServerLineVo.h"

#include <algorithm>

#include "base/Ranges.h"

namespace {
/// The maximum where the server names none, and the progress of a city that has just been taken.
constexpr int kFullProgress = 3;
}  // namespace

MergeServerLineVo::MergeServerLineVo() {
    for (int pos = 1; MergeCity & city : _cities) city.pos = pos++;
}

void MergeServerLineVo::parseServerData(Amount buffPoints, std::span<const MergeCity> cities) {
    _buffPoints = buffPoints;
    for (const MergeCity& city : cities) {
        MergeCity* own = findBy(_cities, &MergeCity::pos, city.pos);
        if (!own) continue;
        *own = city;
        // With a maximum of 0, getPercent would give 0 whatever the progress.
        if (own->maxProgress == 0) own->maxProgress = kFullProgress;
    }
}

bool MergeServerLineVo::updatePosInfo(int pos, MergeCityState state) {
    MergeCity* city = findBy(_cities, &MergeCity::pos, pos);
    if (!city) return false;
    city->state = state;
    city->isBattling = 0;
    // A change brings no progress with it, so a city that is now held, by either side, is set to
    // full here.
    if (city->isHeld()) city->progress = kFullProgress;
    return true;
}

const MergeCity* MergeServerLineVo::getPosByIndex(int pos) const {
    return findBy(_cities, &MergeCity::pos, pos);
}

bool MergeServerLineVo::isReachable(int pos) const {
    const MergeCity* previous = getPosByIndex(pos - 1);
    // City 1 has none before it, as number 0 finds nothing, and so is open from the start. City 4
    // needs city 3 to be Taken; Lost is not enough.
    return !previous || previous->state == MergeCityState::Taken;
}

bool MergeServerLineVo::isNext(int pos) const {
    const MergeCity* city = getPosByIndex(pos);
    return city && pos <= kOwnCities && city->state == MergeCityState::Contested && isReachable(pos);
}

bool MergeServerLineVo::isComplete() const {
    return std::ranges::all_of(_cities, &MergeCity::isHeld);
}
