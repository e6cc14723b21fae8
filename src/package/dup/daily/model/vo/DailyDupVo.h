#pragma once

#include "package/dup/daily/DupDailyProtocol.h"

struct DailyDupCfg;
struct DailyDupTriesCfg;

/// One kind of daily dungeon today.
class DailyDupVo {
public:
    DailyDupVo() = default;
    explicit DailyDupVo(const ServerDailyDup& entry) { parseServerData(entry); }
    void parseServerData(const ServerDailyDup& entry);

    DailyDupType getType() const { return _entry.type; }
    const DailyDupCfg& getCfg() const;
    /// At the player's VIP level.
    const DailyDupTriesCfg& getTriesCfg() const;

    // The tries used.
    int getFreeTimes() const { return _entry.free_times; }
    int getBuyTimes() const { return _entry.buy_times; }
    int getFightTime() const { return _entry.free_times + _entry.buy_times; }

    int getTriesLeft() const;
    /// In diamonds; 0 while a free try is left.
    Amount getNextTryPrice() const;
    /// An estimate, in diamonds, of all the tries left.
    Amount getSweepAllPrice() const;

    bool isPass(int levelId) const;
    bool isSweep() const { return _maxDupId != 0; }
    int getCommendDupId() const;
    bool checkRedDoc() const;

private:
    ServerDailyDup _entry;
    int _maxDupId = 0;
};
