#pragma once

#include <array>
#include <span>

#include "package/mergeserver/model/MergeServerRecords.h"

/// The road between two servers, with ten cities. The players of the server whose line it is take the first five, in
/// order; the others are the partner's.
class MergeServerLineVo {
public:
    static constexpr int kCities = 10, kOwnCities = 5;

    MergeServerLineVo();
    /// Cities that are not among them stay as they are.
    void parseServerData(Amount buffPoints, std::span<const MergeCity> cities);
    /// False for a city that the line does not have.
    bool updatePosInfo(int pos, MergeCityState state);

    Amount getBuffPoint() const { return _buffPoints; }
    /// By number; null for one that the line does not have.
    const MergeCity* getPosByIndex(int pos) const;
    const std::array<MergeCity, kCities>& getPosList() const { return _cities; }
    std::span<const MergeCity> getSelfPosList() const { return std::span(_cities).first(kOwnCities); }
    /// Whether the player's server has taken the city before it.
    bool isReachable(int pos) const;
    /// Whether it is the one to attack now.
    bool isNext(int pos) const;
    /// Whether every city is held by one of the two servers.
    bool isComplete() const;

private:
    std::array<MergeCity, kCities> _cities;
    Amount _buffPoints = 0;
};
