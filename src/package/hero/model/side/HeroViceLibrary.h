#pragma once

#include <set>
#include <vector>

/// The vice generals that the player has ever obtained, by item template.
class HeroViceLibrary {
public:
    void reset() { _viceLibList.clear(); }
    void setViceLib(const std::vector<int>& tids) { _viceLibList = {tids.begin(), tids.end()}; }
    bool checkAlreadyGet(int tid) const { return _viceLibList.contains(tid); }

private:
    std::set<int> _viceLibList;
};
