#pragma once

#include <optional>

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/activity/timegift/TimeGiftRecords.h"

/// Gifts on offer, by ascending id. One whose time is over stays until the server takes it away.
class GiftOffers {
public:
    /// False until the first packet.
    bool hasArrived() const { return _gifts.has_value(); }
    const std::vector<ActivityGiftInfoVo>& getList() const;
    /// Of the gift that ends last; 0 without one.
    Timestamp getEndTime() const;
    Seconds getTimeLeft() const { return secondsUntil(getEndTime()); }

    void replace(std::vector<ActivityGiftInfoVo> gifts);
    void update(const std::vector<ActivityGiftInfoVo>& added, const std::vector<TimeGiftChange>& changed,
                const std::vector<int>& removed);

private:
    std::optional<std::vector<ActivityGiftInfoVo>> _gifts;
};

class ActivityTimeGiftModel : public BaseModel {
public:
    GiftOffers& timed() { return _timed; }
    GiftOffers& forever() { return _forever; }
    const GiftOffers& getOffers(bool isForever) const { return isForever ? _forever : _timed; }

    // For the icons of the main screen.
    const std::vector<ActivityGiftInfoVo>& getActivityGiftList() const { return _timed.getList(); }
    const std::vector<ActivityGiftInfoVo>& getForeverGiftList() const { return _forever.getList(); }
    std::string getTimeLimitGiftTimeStr() const;
    std::string getForeverGiftTimeStr() const;

    /// The star of a hero that has earned a gift which the player has yet to be shown; 0 for none.
    int getHeroStar() const { return _heroStar; }
    void setHeroStar(int star) { _heroStar = star; }

private:
    GiftOffers _timed, _forever;
    int _heroStar = 0;
};
