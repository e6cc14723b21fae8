#pragma once

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/skyladder/SkyladderProtocol.h"

/// The state and rules of the sky ladder, which can be climbed while its war activity runs.
class SkyladderModel : public BaseModel {
public:
    void parseServerData(const SC_CHALLENGE_INFO& info);
    void parseHeroList(const std::vector<LadderOpponent>& opponents);
    void parseAtrr(const std::vector<TypeValue>& attrs);
    void parseTop3HeroList(const std::vector<LadderHallEntry>& entries);

    bool getIsOpen() const;
    /// Never below 0.
    Seconds getRemainTime() const;

    /// See `hasRank`.
    int getRank() const { return _info.rank; }
    /// The challenges and the purchases left, and the diamonds that the next purchase costs.
    int getCount() const { return _info.count; }
    int getBuyCount() const { return _info.buyCount; }
    Amount getCurBuyPrice() const { return _info.buyCost; }
    const std::vector<LadderOpponent>& getHeroList() const { return _info.heroList; }
    /// 0 for a player who is no opponent now.
    int getRankByPlayerId(const PlayerId& playerId) const;

    /// The hall of the three best, by rank.
    const std::vector<LadderHallEntry>& getTop3HeroList() const { return _top3HeroList; }
    bool getHasTop3Hero() const { return !_top3HeroList.empty(); }
    /// Whether the player has a like to give, and somebody to give it to.
    bool canLike() const;

    bool getIsShowRedPt() const;

private:
    SC_CHALLENGE_INFO _info;
    Timestamp _endTime = 0;
    std::vector<LadderHallEntry> _top3HeroList;
};
