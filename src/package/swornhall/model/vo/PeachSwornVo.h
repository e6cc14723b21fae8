#pragma once

#include <map>

#include "package/common/GameTypes.h"

class HeroRuneVo;
struct ServerPeachSworn;

/// A seat of the peach garden, and what was recast for the hero on it. Slots count from 1.
class PeachSwornVo {
public:
    /// Frees the seat.
    void initData() { *this = {}; }
    void parseServerData(const ServerPeachSworn& entry);

    /// The hero on it, if any.
    const HeroId& getId() const { return _peachSwornId; }
    const HeroId& getLeaderId() const { return _leaderId; }
    /// 0 while it is free.
    int getPos() const { return _pos; }

    Ref<HeroRuneVo> getRuneByPos(int slot) const;
    /// The recast rune that waits to be saved, or null.
    Ref<HeroRuneVo> getResetRuneInfoByPos(int slot) const;
    int getResetNumByPos(int slot) const { return recastsOf(slot).done; }
    /// With that many recasts a rare skill is sure.
    int getResetMaxNum(int slot) const { return recastsOf(slot).most; }
    // 0 for none.
    int getTalentInfo(int slot) const;
    int getGemInfoByPos(int slot) const;
    /// The recast gem that waits to be saved.
    int getGemCache(int slot) const;

private:
    struct Recasts {
        int done = 0, most = 15;
    };
    Recasts recastsOf(int slot) const;

    HeroId _peachSwornId, _leaderId;
    int _pos = 0;
    std::map<int, Ref<HeroRuneVo>> _curRuneInfo, _refreshRuneInfo;
    std::map<int, Recasts> _recasts;
    std::map<int, int> _talentList, _gemList, _gemCache;
};
