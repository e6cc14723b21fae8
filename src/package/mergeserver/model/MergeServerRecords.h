#pragma once

#include "package/common/GameTypes.h"

// What the server tells of the merge-server battle. Servers are known by their ids.

/// Where the battle stands. Any other number counts as over, too.
enum class MergeState { Closed, Battling, Over };

/// A server of the group whose servers are about to be merged.
struct MergeServerRecord {
    int ser = 0;
    /// The server that it is paired with; 0 for none.
    int merser = 0;
    int lv = 0;
    /// 1 once the two are linked.
    int isLink = 0;
    FIELDS(ser, merser, lv, isLink)
};

/// Who holds a city, as its line's own server sees it. Any other number counts as closed, too.
enum class MergeCityState {
    /// Open to attack.
    Contested,
    Taken,
    /// The partner has it.
    Lost,
    Closed,
};

/// One of the ten cities of a line.
struct MergeCity {
    int pos = 0;
    std::string name;
    MergeCityState state = MergeCityState::Closed;
    /// How far its capture has come.
    int progress = 0, maxProgress = 1;
    int isBattling = 0;
    FIELDS(pos, name, state, progress, maxProgress, isBattling)

    bool isHeld() const { return state == MergeCityState::Taken || state == MergeCityState::Lost; }
    /// Rounded down.
    int getPercent() const {
        return maxProgress > 0 ? static_cast<int>(std::int64_t{100} * progress / maxProgress) : 0;
    }
};

struct MergeCityChange {
    int server = 0;
    /// The server at the line's other end.
    int line = 0;
    int pos = 0;
    MergeCityState state{};
    FIELDS(server, line, pos, state)
};

/// One of those who defend a city, the first in the lead.
struct MergeDefender {
    enum State { New, Marked };

    /// His place among them, from 1.
    int pos = 0;
    std::string name;
    int serverId = 0;
    Amount fight = 0;
    int img = 0, imgLv = 0;
    int state = 0;
    FIELDS(pos, name, serverId, fight, img, imgLv, state)
};

/// How far a server has come in linking with its partner.
struct MergeLinkRank {
    static constexpr int kLinked = 100;

    int rank = 0;
    std::string name;
    /// In per cent.
    int value = 0;
    /// The seconds that it took, once linked.
    std::int64_t time = 0;
    FIELDS(rank, name, value, time)
};
