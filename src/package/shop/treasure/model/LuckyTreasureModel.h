#pragma once

#include <map>

#include "base/Ranges.h"
#include "core/mvc/BaseModel.h"
#include "package/shop/treasure/LuckyTreasureProtocol.h"

/// The awards and the luck of both wheels.
class LuckyTreasureModel : public BaseModel {
public:
    void parseLuckyTreasureServerData(const std::vector<LuckyTreasureVo>& list);
    void parseLuckyTreasureReward(const SC_EXTRACT_TREASURE& draw);
    void refreshLuckyTreasure(const SC_REFRESH_TREASURE& ring);
    void updateFreeTime(const SC_UPDATE_FREE_TIME& change);
    void updateRecordInfo(const SC_UPDATE_RECORD_INFO& change);
    void updateLuckAward(const SC_GET_LUCK_AWARD& change);
    /// Null until the server has told of it.
    const LuckyTreasureVo* getLuckyTreasureVo(LuckyTreasure type) const { return findValue(_treasures, type); }
    /// Whether a luck award can be claimed: of one wheel, or of any.
    bool getShowRedById(LuckyTreasure type) const;
    bool getShowRed() const;

private:
    std::map<LuckyTreasure, LuckyTreasureVo> _treasures;
};
