#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// Servers count a thousand players, and say 1001 of all others.
constexpr bool hasRank(int rank) {
    return rank != 0 && rank != 1001;
}

/// A band of ranks with one award, the row of most tables of rank awards.
struct RankAwardCfg {
    int min = 0, max = 0;
    ItemCounts rank_awards;
    FIELDS(min, max, rank_awards)
};

/// The row of a table of rank awards whose `min` to `max` holds the rank. Rank 0, the unranked, is in none, unless
/// `least` is 0: then a band may begin there.
template <class Band>
ConfigRow<Band> findRankBand(const ConfigTable<Band>& bands, int rank, int least = 1) {
    return bands.findIf([=](const Band& band) { return rank >= least && band.min <= rank && rank <= band.max; });
}

/// The same for bands that stand within a row; null for none.
template <class Band>
const Band* findRankBand(const std::vector<Band>& bands, int rank, int least = 1) {
    for (const Band& band : bands)
        if (rank >= least && band.min <= rank && rank <= band.max) return &band;
    return nullptr;
}
