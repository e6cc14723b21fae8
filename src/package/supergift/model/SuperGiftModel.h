#pragma once

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/supergift/model/vo/SuperGiftVo.h"

/// The gift packs, and how long they are sold.
class SuperGiftModel : public BaseModel {
public:
    /// Gifts that the list does not name stay as they were, and so does the end without a new one.
    void parseSuperGiftServerData(std::optional<Timestamp> endTime, const std::vector<SuperGiftVo>& changed);

    /// Those first that the player has the level for.
    std::vector<SuperGiftVo> getSuperGiftList() const;
    /// Null for an unknown gift.
    const SuperGiftVo* getSuperGiftVoByID(int id) const;
    /// The time left; negative after the end.
    Seconds getSuperGiftEndTime() const { return _endTime - serverTime(); }
    /// For the dot of the main screen's icon.
    bool getSuperGiftIsCanFreeReceive() const;

private:
    void take(SuperGiftVo gift);

    std::vector<SuperGiftVo> _gifts;
    Timestamp _endTime = 0;
};
