#pragma once

#include <map>

#include "package/common/RankBoard.h"
#include "package/rank/RankProtocol.h"

/// One row of a leaderboard.
class RankInfoVo {
public:
    explicit RankInfoVo(const ServerRankRow& row) { parseServerData(row); }
    /// Takes over what the row carries and keeps the rest.
    void parseServerData(const ServerRankRow& row);

    bool hasKey(RankAttrKey key) const { return _values.contains(key); }
    /// 0 when the row lacks the key.
    Amount getValueByKey(RankAttrKey key) const;
    /// Empty when it does.
    std::string getTextByKey(RankAttrKey key) const;

    int getRank() const { return static_cast<int>(getValueByKey(RankAttrKey::Rank)); }
    PlayerId getPlayerId() const { return PlayerId(getTextByKey(RankAttrKey::PlayerId)); }
    GuildId getGuildId() const { return GuildId(getTextByKey(RankAttrKey::GuildID)); }
    /// On a guild board, the guild's leader.
    RankedPlayer getPlayer() const;

private:
    /// As texts, since the server may send a number either way.
    std::map<RankAttrKey, std::string> _values;
};
