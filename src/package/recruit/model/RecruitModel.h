#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/common/GameTypes.h"
#include "package/recruit/model/RecruitDefine.h"

struct ServerRecruitPool;

/// The free draws, the prices and the one request that may be under way.
class RecruitModel : public BaseModel {
public:
    /// Pools that are absent from the list keep what they had.
    void parseRecruitServerData(const std::vector<ServerRecruitPool>& pools);
    /// Only the server makes a draw free again, not the clock.
    bool getNormalIsFree() const { return isFree(RecruitDefine::RECRUIT_TYPE_NORMAL); }
    bool getAdvanceIsFree() const { return isFree(RecruitDefine::RECRUIT_TYPE_ADVANCE); }
    /// Whether both are free.
    bool getIsFree() const { return getNormalIsFree() && getAdvanceIsFree(); }
    bool getShowRed() const { return getNormalIsFree() || getAdvanceIsFree(); }
    /// Until the next free draw; empty for a pool that the server has not named.
    std::string getNormalTimeStr() const { return getTimeStr(RecruitDefine::RECRUIT_TYPE_NORMAL); }
    std::string getAdvanceTimeStr() const { return getTimeStr(RecruitDefine::RECRUIT_TYPE_ADVANCE); }

    /// What one draw, or ten, take in tickets or points. None for the score pool, whose price is no item.
    static std::optional<ItemCount> getCost(RecruitDefine::RecruitType pool, bool isTen);
    /// The price of an advanced draw, or of ten, without a ticket.
    static Amount getDiamondPrice(bool isTen);
    static Amount getScorePrice();
    static bool canPayScore();

    /// True while no draw is unanswered.
    bool getRecruitState() const { return _recruitState; }
    void setRecruitState(bool isReady) { _recruitState = isReady; }

    /// Whether this player skips the animations of a draw.
    static bool getSkipState();
    static void setSkipState(bool skips);

    void clearData();

private:
    bool isFree(RecruitDefine::RecruitType pool) const;
    std::string getTimeStr(RecruitDefine::RecruitType pool) const;

    /// When each pool's draw is free again; 0 for now.
    std::map<RecruitDefine::RecruitType, Timestamp> _freeEndTimes;
    bool _recruitState = true;
};
